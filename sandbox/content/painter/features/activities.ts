import { ACTIVITY_TYPE as Type } from "../../../../src/core/enum/TypeEnum";
import {
	Dice,
	fade,
	outward,
	type Pen,
	picture,
	sideways,
	traceNotched,
} from "../brush";
import { drawGlyph } from "../glyph";
import type { Painter, PictureRule } from "../painters";
import { bronze, material } from "../palette";
import { Landscape, sceneOf } from "../places/maps/landscape";

type Sign = readonly [glyph: string, made: keyof typeof material];

/** What stands for each activity, in its list entry and on its banner. */
const SIGNS: Readonly<Record<number, Sign>> = {
	[Type.ACCUMULATE]: ["ingot", "gilt"],
	[Type.FESTIVAL]: ["firework-rocket", "cinnabar"],
	[Type.MAIN_CITY_LEVEL]: ["hall", "gilt"],
	[Type.LOGIN_REWARD]: ["calendar", "silk"],
	[Type.TOWER_RANK]: ["pagoda", "jade"],
	[Type.DISCOUNTS]: ["price-tag", "cinnabar"],
	[Type.EXCHANGE_ACTIVITY_NEW]: ["scales", "bronze"],
	[Type.CONSUME_NEW]: ["swap-bag", "gilt"],
	[Type.EX_DROP]: ["treasure-map", "silk"],
	[Type.PAY]: ["coin", "gilt"],
	[Type.EPIPHANY]: ["lotus", "jade"],
	[Type.GENERAL_DECOMPOSE_DISCOUNT]: ["vest", "steel"],
	[Type.TIMING_SALARY]: ["sundial", "bronze"],
	[Type.SEVENSTAR_BOX]: ["locked-chest", "gilt"],
	[Type.SEVENSTAR_SPIN]: ["compass", "gilt"],
	[Type.DAILYRECHARGE]: ["ingot", "gilt"],
	[Type.SUCCESSIVE_RECHARGE_NEW]: ["calendar", "gilt"],
	[Type.SUPPRESS]: ["crossed-swords", "steel"],
	[Type.REBATE_SHOP]: ["present", "cinnabar"],
	[Type.CHEATING_BOAT]: ["sailboat", "wood"],
	[Type.LATERN]: ["asian-lantern", "cinnabar"],
	[Type.SACRIFICE]: ["ding", "bronze"],
};

/** Banners whose names don't end in their activity's type. */
const CODED: Readonly<Record<string, number>> = {
	"ui/common/a/img_banner_3": Type.ACCUMULATE,
	"ui/common/a/img_banner_4": Type.MAIN_CITY_LEVEL,
	"ui/common/a/ui_a_3091": Type.LOGIN_REWARD,
	"ui/common/a/a517": Type.EPIPHANY,
	"images/activity/img_banner_100": Type.EXCHANGE_ACTIVITY_NEW,
};

const SHADE = "#1b1210";

function drawSign(pen: Pen, path: string, x: number, y: number, size: number) {
	const type = CODED[path] ?? Number(/\d+$/.exec(path)?.[0]);
	const [glyph, made] = SIGNS[type] ?? ["present", "gilt"];
	drawGlyph(pen, glyph, x, y, size, material[made], {
		outline: Math.max(1.5, size / 40),
		shadow: size / 24,
	});
}

function drawGlow(pen: Pen, x: number, y: number, radius: number) {
	pen.fillStyle = outward(pen, x, y, radius, [
		fade("#fff0b8", 0.8),
		fade("#ffc85c", 0),
	]);
	pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
}

/** A landscape in a frame; `over` draws on it. */
const view =
	(
		[width, height]: readonly [number, number],
		horizon: number,
		over?: (pen: Pen, path: string) => void,
	): Painter =>
	(path, scale) =>
		picture(width, height, scale, (pen) => {
			pen.save();
			traceNotched(pen, 1, 1, width - 2, height - 2, 8);
			pen.clip();
			const dice = new Dice(path);
			const frame = { width, height, horizon, landmark: horizon / 380 };
			const land = new Landscape(pen, dice, sceneOf(path, dice), frame);
			land.drawFar();
			land.drawGround();
			land.drawLandmark();
			land.drawMist();
			land.drawTexture();
			over?.(pen, path);
			pen.restore();
			traceNotched(pen, 1, 1, width - 2, height - 2, 8);
			pen.lineWidth = 2;
			pen.strokeStyle = bronze.normal;
			pen.stroke();
		});

/** Dark on the left, where the texts stand. */
const banner = view([1060, 170], 140, (pen, path) => {
	pen.fillStyle = sideways(pen, 0, 900, [
		fade(SHADE, 0.92),
		fade(SHADE, 0.74),
		fade(SHADE, 0),
	]);
	pen.fillRect(0, 0, 900, 170);
	drawGlow(pen, 930, 86, 120);
	drawSign(pen, path, 930, 86, 130);
});

const icon: Painter = (path, scale) =>
	picture(52, 52, scale, (pen) => drawSign(pen, path, 26, 25, 44));

export const rules: readonly PictureRule[] = [
	[/^ui\/activity\/icon_\d+$/, icon],
	[/^ui\/activity\/banner_\d+$/, banner],
	[new RegExp(`^(${Object.keys(CODED).join("|")})$`), banner],
];
