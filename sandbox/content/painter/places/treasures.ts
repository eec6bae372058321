import { Dice } from "../brush";
import { glow } from "../kit/shapes";
import type { Painter } from "../painters";
import { cloth } from "../palette";
import { famousLook } from "../treasures/famousWeapons";
import { fileOf, type Sign, signOf } from "../words";
import { drawSteed } from "./army/steed";
import { relic } from "./effects/marks";
import { TURN } from "./effects/motion";
import { frameSheet } from "./frames";

/** Coats and cloths of the bloodlines. */
const horses = {
	hequ: ["#8a6243", cloth.ochre],
	dawan: ["#a9713f", cloth.teal],
	baihu: ["#e6ded0", cloth.azure],
	jingfan: ["#5c4434", cloth.plum],
	zhuahuang: ["#d9c49a", cloth.cinnabar],
	jueying: ["#3b302c", cloth.cinnabar],
	dilu: ["#b9aa98", cloth.malachite],
	chitu: ["#a5381f", cloth.ochre],
} as const;

/** Where a swing of so many frames begins, so that each looks like another one and shares its place. */
const halfFrame = (frames: number) => 0.5 / frames;

/** A saddled horse that shifts its weight. */
export const horse: Painter = (path, scale) => {
	const [breed = "", number] = fileOf(path).split("_");
	const grade = Number(number) || 2;
	const [, [coat, dye] = horses.hequ] =
		Object.entries(horses).find(([name]) => breed.startsWith(name)) ?? [];
	return frameSheet(
		{
			path,
			scale,
			width: 330,
			height: 290,
			x: 165,
			y: 145,
			movements: { play: 8 },
		},
		(pen, { time }) => {
			const sway = Math.sin((time + halfFrame(8)) * TURN);
			pen.translate(-10, 134);
			if (grade > 4) glow(pen, 12, -110, 150, "#ffd66e", 0.7 + 0.15 * sway);
			drawSteed(pen, coat, dye, sway, grade);
		},
	);
};

const BLADES = ["steel", "azure", "gilt", "plum", "jade"] as const;

/** An exclusive weapon. Of one without a look of its own the name tells the kind, and chance the blade. */
export function famousWeapon(name: string): Sign {
	const look = famousLook(name);
	if (look) return look;
	const sign = signOf(name) ?? { glyph: "broadsword", material: "steel" };
	return sign.material === "steel"
		? { ...sign, material: new Dice(name).pick(BLADES) }
		: sign;
}

/** It shines in its own light. */
export const shiningWeapon: Painter = (path, scale) => {
	const name = fileOf(path).replace(/_shine$/, "");
	const motion = relic(famousWeapon(name), "#ffd66e");
	return frameSheet(
		{
			path,
			scale,
			width: 260,
			height: 260,
			x: 130,
			y: 130,
			movements: { play: 12 },
		},
		(pen, { time }) => {
			pen.scale(1.3, 1.3);
			motion(pen, time + halfFrame(12));
		},
	);
};
