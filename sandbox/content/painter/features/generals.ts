import { Dice, downward, fade, picture, traceCircle } from "../brush";
import type { Painter, PictureRule } from "../painters";
import { drawMountain } from "../places/nature/mountain";
import { personOf } from "../portrait/people";
import { drawPerson } from "../portrait/portrait";

const [WIDTH, HEIGHT] = [312, 416];
const MIST = "#efe2c0";

/** A general from the chest up, on silk with mountains and a red sun. */
const scroll: Painter = (path, scale) =>
	picture(WIDTH, HEIGHT, scale, (pen) => {
		const { seed, traits } = personOf(path.replace("generalscroll", "general"));
		const dice = new Dice(`${seed}scroll`);
		pen.fillStyle = downward(pen, 0, HEIGHT, ["#e9dab2", "#e3cf9f", "#cdb07a"]);
		pen.fillRect(0, 0, WIDTH, HEIGHT);
		pen.fillStyle = fade("#d8503a", 0.85);
		traceCircle(pen, dice.between(225, 255), dice.between(55, 80), 32);
		pen.fill();
		drawMountain(pen, 60, 250, 300, 160, dice.next(), { gold: 0.5 });
		drawMountain(pen, 272, 262, 260, 128, dice.next(), { gold: 0.5 });
		pen.fillStyle = downward(pen, 170, 330, [
			fade(MIST, 0),
			fade(MIST, 0.85),
			fade(MIST, 0),
		]);
		pen.fillRect(0, 170, WIDTH, 160);
		pen.translate(WIDTH / 2, 205);
		pen.scale(1.4, 1.4);
		drawPerson(pen, traits, seed);
	});

export const rules: readonly PictureRule[] = [
	[/^images\/generalscroll\//, scroll],
];
