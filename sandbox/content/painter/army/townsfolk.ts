import {
	downward,
	fade,
	filled,
	lined,
	type Pen,
	type Point,
	stroke,
	traceCircle,
	traceOval,
} from "../brush";
import { cloth, figureInk } from "../palette";
import { ball, limb, metals, pole, shape, skin } from "./limbs";
import type { Dye } from "./troop";

export type Heading = "up" | "down" | "left" | "right";
type HeadDress =
	"topknot" | "bun" | "scarf" | "straw" | "official" | "hood" | "helmet";
type Load = "baskets" | "basket" | "pack" | "spear" | "tablet";

/** Somebody of the city: what they wear and what they carry. */
export interface Townsman {
	readonly robe: Dye;
	readonly sash?: string;
	readonly head: HeadDress;
	readonly load?: Load;
}

const hair = "#2b1c16";
/** So far before somebody who is seen from the side, a spear leaves his face free. */
const SPEAR_BEFORE = 16;

interface Walk {
	readonly pen: Pen;
	readonly who: Townsman;
	readonly heading: Heading;
	/** -1 to 1 and back, once a double step. */
	readonly swing: number;
	readonly bob: number;
}

const sideways = ({ heading }: Walk) =>
	heading === "left" || heading === "right";

function drawBasket(pen: Pen, x: number, y: number, goods: string) {
	traceOval(pen, x, y - 6, 10, 5);
	filled(pen, goods);
	shape(
		pen,
		[
			[x - 11, y - 5],
			[x + 11, y - 5],
			[x + 8, y + 8],
			[x - 8, y + 8],
		],
		"#b98a55",
	);
}

/** A carrying pole with a basket at either end. */
function drawBaskets({ pen, heading, bob, swing }: Walk, front: boolean) {
	const along = heading === "left" || heading === "right" ? 34 : 26;
	const y = -56 + bob;
	if (front) pole(pen, [-along, y + 3], [along, y + 3 + swing], 2.4, "#9c6a3a");
	for (const to of [-1, 1]) {
		const x = to * along;
		const low = -24 - to * swing * 1.5;
		for (const line of [-6, 6]) {
			pen.beginPath();
			pen.moveTo(x, y + 4);
			pen.lineTo(x + line, low - 5);
			lined(pen, 0.9, figureInk);
		}
		drawBasket(pen, x, low, to < 0 ? "#d9563c" : "#7fa85a");
	}
}

function drawPack({ pen, bob }: Walk, x: number) {
	shape(
		pen,
		[
			[x - 12, -36 + bob],
			[x - 13, -58 + bob],
			[x, -66 + bob],
			[x + 12, -58 + bob],
			[x + 12, -36 + bob],
		],
		"#8f6a3f",
	);
	stroke(
		pen,
		[
			[x - 12, -48 + bob],
			[x, -45 + bob],
			[x + 12, -48 + bob],
		],
		[2, 3, 2],
		"#d9b56c",
		4,
	);
}

function drawFeet(walk: Walk) {
	const { pen, swing } = walk;
	if (sideways(walk)) {
		for (const to of [-1, 1]) {
			const x = to * swing * 11;
			limb(
				pen,
				[
					[0, -24],
					[x * 0.6, -12],
					[x, -3],
				],
				6,
				"#4a382c",
			);
			traceOval(pen, x + 3, -2, 6, 3);
			filled(pen, "#2a1d17");
		}
		return;
	}
	for (const to of [-1, 1]) {
		traceOval(pen, to * 6, -2 - Math.max(0, to * swing) * 4, 5, 3.4);
		filled(pen, "#2a1d17");
	}
}

function drawRobe(walk: Walk) {
	const { pen, who, swing, bob } = walk;
	const [colour, shade, light] = who.robe;
	const side = sideways(walk);
	const half = side ? 10 : 12;
	const trail = side ? Math.abs(swing) * 4 : 0;
	shape(
		pen,
		[
			[-half - 3 - trail, -7],
			[-half, -32 + bob],
			[-half + 1, -57 + bob],
			[0, -61 + bob],
			[half - 1, -57 + bob],
			[half, -32 + bob],
			[half + 3 + trail, -7],
			[0, -4],
		],
		downward(pen, -60, -4, [colour, shade]),
		1.6,
	);
	if (walk.heading === "down")
		stroke(
			pen,
			[
				[-5, -60 + bob],
				[2, -48 + bob],
				[4, -8],
			],
			[2, 3, 2],
			light,
			5,
		);
	stroke(
		pen,
		[
			[-half, -35 + bob],
			[0, -33 + bob],
			[half, -35 + bob],
		],
		[3, 4, 3],
		who.sash ?? light,
		4,
	);
}

function drawArms(walk: Walk) {
	const { pen, who, swing, bob } = walk;
	const [colour, shade] = who.robe;
	const arm = (shoulder: Point, hand: Point, tone: string) => {
		limb(
			pen,
			[shoulder, [(shoulder[0] + hand[0]) / 2 + 1, -43 + bob], hand],
			7,
			tone,
		);
		ball(pen, ...hand, 2.8, skin);
	};
	if (sideways(walk)) {
		const hand: Point =
			who.load === "spear"
				? [SPEAR_BEFORE, -38 + bob]
				: [3 - swing * 11, -31 + bob];
		arm([0, -54 + bob], hand, colour);
		return;
	}
	for (const to of [-1, 1])
		arm(
			[to * 11, -54 + bob],
			[to * 15, -32 + to * swing * 4 + bob],
			to < 0 ? colour : shade,
		);
}

function drawFace({ pen, heading }: Walk, y: number) {
	if (heading === "up") return;
	const eyes = heading === "down" ? [-4, 4] : [5.5];
	for (const x of eyes) {
		traceCircle(pen, x, y + 1, 1.4);
		filled(pen, figureInk);
	}
}

function drawHeadDress({ pen, who, heading }: Walk, y: number) {
	const back = heading === "up";
	const cap = (low: number, colour: string) =>
		shape(
			pen,
			[
				[-11.5, y + low],
				[-10, y - 8],
				[0, y - 13],
				[10, y - 8],
				[11.5, y + low],
				[0, y + (back ? low + 6 : -4)],
			],
			colour,
		);
	switch (who.head) {
		case "topknot":
			cap(0, hair);
			ball(pen, 0, y - 15, 4.5, hair);
			break;
		case "bun":
			cap(4, hair);
			for (const x of [-7, 7]) ball(pen, x, y - 13, 5, hair);
			ball(pen, heading === "left" ? 8 : -8, y - 8, 2.4, "#d9536a");
			break;
		case "scarf":
			cap(0, who.robe[1]);
			break;
		case "hood":
			cap(9, "#3a3436");
			break;
		case "helmet":
			cap(2, metals.iron[0]);
			stroke(
				pen,
				[
					[0, y - 13],
					[-4, y - 20],
					[-11, y - 18],
				],
				[2, 4.6, 1],
				who.robe[0],
				5,
			);
			break;
		case "straw":
			shape(
				pen,
				[
					[-20, y - 3],
					[-8, y - 11],
					[0, y - 17],
					[8, y - 11],
					[20, y - 3],
					[0, y + 1],
				],
				"#d8b765",
			);
			break;
		case "official":
			cap(0, "#2f2828");
			shape(
				pen,
				[
					[-6, y - 9],
					[-6, y - 19],
					[6, y - 19],
					[6, y - 9],
				],
				"#2f2828",
			);
			for (const to of [-1, 1])
				stroke(
					pen,
					[
						[to * 9, y - 7],
						[to * 15, y - 9],
						[to * 21, y - 7],
					],
					[2, 3.4, 2],
					"#2f2828",
					4,
				);
	}
}

/** Somebody about 90 high, feet at 0, 0; `time` runs from 0 to 1 through a double step. */
export function drawTownsman(
	pen: Pen,
	who: Townsman,
	heading: Heading,
	time = 0.25,
) {
	const swing = Math.sin(time * Math.PI * 2);
	const walk: Walk = { pen, who, heading, swing, bob: -Math.abs(swing) * 2 };
	const { bob } = walk;
	const back = heading === "up";
	traceOval(pen, 0, 0, 19, 5.5);
	filled(pen, fade("#2d1c10", 0.3));
	pen.save();
	if (heading === "left") pen.scale(-1, 1);
	if (who.load === "pack" && !back) drawPack(walk, sideways(walk) ? -11 : 0);
	if (who.load === "baskets" && back) drawBaskets(walk, true);
	drawFeet(walk);
	drawRobe(walk);
	if (who.load === "pack" && back) drawPack(walk, 0);
	const y = -71 + bob;
	ball(pen, 0, y, 10.5, skin);
	drawFace(walk, y);
	drawHeadDress(walk, y);
	if (who.load === "spear") {
		const x = sideways(walk) ? SPEAR_BEFORE : 17;
		pole(pen, [x, -2], [x, -104 + bob]);
		shape(
			pen,
			[
				[x - 3, -102 + bob],
				[x, -118 + bob],
				[x + 3, -102 + bob],
			],
			"#dfe6e6",
		);
	}
	drawArms(walk);
	if (who.load === "baskets" && !back) drawBaskets(walk, true);
	if (who.load === "basket")
		drawBasket(pen, back ? -14 : 14, -30 + bob, "#e8eef0");
	if (who.load === "tablet" && !back)
		shape(
			pen,
			[
				[8, -30 + bob],
				[8, -52 + bob],
				[13, -52 + bob],
				[13, -30 + bob],
			],
			"#f1e3bb",
		);
	pen.restore();
}

/** Those who have a picture of their own, by its name. */
export const townsfolk: Readonly<Record<string, Townsman>> = {
	npc1: { robe: cloth.azure, head: "helmet", load: "spear" },
	npc2: { robe: cloth.ochre, head: "straw", load: "baskets" },
	npc3: { robe: cloth.ink, head: "hood", load: "pack" },
	npc4: { robe: cloth.teal, sash: "#d9536a", head: "bun", load: "basket" },
	smsr: { robe: cloth.plum, sash: "#e2b962", head: "scarf", load: "pack" },
	nwg: {
		robe: cloth.cinnabar,
		sash: "#e2b962",
		head: "official",
		load: "tablet",
	},
};
