import {
	Dice,
	downward,
	inked,
	lined,
	type Pen,
	picture,
	points,
	trace,
	traceNotched,
} from "../../brush";
import { drawRays, sparks } from "../../kit/shapes";
import { giltLetters, write } from "../../letters";
import type { Painter } from "../../painters";
import { bronze, cinnabar, type Material } from "../../palette";
import { drawPortrait } from "../../portrait/portrait";
import { drawTreasure } from "../../treasures/treasure";
import { fileOf, numberOf } from "../../words";
import { Landscape, sceneOf } from "./landscape";

interface Notice {
	readonly title: string;
	readonly line: string;
	readonly hero: string;
	/** The first one is the largest. */
	readonly prizes: readonly (readonly [glyph: string, Material])[];
}

const FEAST: Notice = {
	title: "盛典",
	line: "群英会聚 好礼相赠",
	hero: "liubei",
	prizes: [
		["present", "gilt"],
		["swap-bag", "azure"],
		["crystal-cluster", "jade"],
		["ingot", "gilt"],
	],
};

const NOTICES: Readonly<Record<string, Notice>> = {
	first_recharge: {
		...FEAST,
		title: "首充大礼",
		line: "首次充值 名将来投",
		hero: "zhaoyun",
	},
	star_box: {
		title: "七星宝匣",
		line: "七星续命 匣中藏珍",
		hero: "zhugeliang",
		prizes: [
			["locked-chest", "gilt"],
			["crystal-cluster", "azure"],
			["oyster-pearl", "silk"],
			["emerald", "jade"],
		],
	},
	survey: {
		title: "有奖问卷",
		line: "广开言路 纳谏有赏",
		hero: "liubei",
		prizes: [
			["scroll-unfurled", "silk"],
			["present", "cinnabar"],
			["swap-bag", "jade"],
			["ingot", "gilt"],
		],
	},
};

/** The cloth behind them: its left edge leans. */
const CLOTH = points("352,-6 830,-6 830,510 288,510");
/** The middle of the side that holds words and prizes. */
const RIGHT = 570;
const PRIZE_PLACES = [
	[0, 310, 190],
	[-140, 385, 108],
	[140, 385, 108],
	[0, 420, 112],
] as const;

const FRAME = { width: 820, height: 500, horizon: 210 };

const TALL = { width: 404, height: 570, horizon: 330, landmark: 0.8 };

/** How far the landmark stands to the right of the middle. */
const ASIDE = 84;

/** Who stands for each stage of the server's history, from the first on. */
const STAGE_HEROES = [
	"zhangjiao",
	"sunjian",
	"lvbu",
	"yuanshao",
	"zhouyu",
	"zhugeliang",
	"caocao",
	"machao",
	"guanyu",
	"zhangfei",
	"zhaoyun",
	"jiangwei",
	"liubei",
];

/** A stage of the server's history: its hero, and where it plays. */
export const stageView: Painter = (path, scale) =>
	picture(TALL.width, TALL.height, scale, (pen) => {
		traceNotched(pen, 0, 0, TALL.width, TALL.height, 14);
		pen.clip();
		const dice = new Dice(path);
		// What stands on the horizon is seen beside his head, not on it.
		const wide = { ...TALL, width: TALL.width + 2 * ASIDE };
		const view = new Landscape(pen, dice, sceneOf(path, dice), wide);
		view.draw();
		const stage = numberOf(path);
		const hero = STAGE_HEROES[stage - 1] ?? "liubei";
		drawPortrait(pen, `images/general/${hero}`, 202 - ASIDE / 2, 330, 1.3);
	});

/** A picture that tells of an event: a hero before a view, what can be won, and its name. */
export const poster: Painter = (path, scale) => {
	const notice = NOTICES[fileOf(path)] ?? FEAST;
	const { width, height } = FRAME;
	return picture(width, height, scale, (pen) => {
		pen.save();
		traceNotched(pen, 3, 3, width - 6, height - 6, 16);
		pen.clip();
		const dice = new Dice(path);
		const scene = { ...sceneOf(path, dice), landmark: undefined };
		const view = new Landscape(pen, dice, scene, FRAME);
		view.draw();
		drawPrizes(pen, notice);
		// So low that the frame ends above the belt.
		drawPortrait(pen, `images/general/${notice.hero}`, 180, 228, 1.49);
		pen.restore();
		traceNotched(pen, 3, 3, width - 6, height - 6, 16);
		lined(pen, 5, bronze.gilt);
		drawWords(pen, notice);
	});
};

/** They shine before a red cloth that hangs over the view's right side. */
function drawPrizes(pen: Pen, { prizes }: Notice) {
	const { width, height } = FRAME;
	const hem = () => trace(pen, CLOTH);
	pen.save();
	hem();
	pen.clip();
	drawRays(pen, [RIGHT, 330], [width, height], "#a83020", "#ffd98a");
	sparks(pen, "prizes", [width, height], "#ffd98a");
	pen.restore();
	hem();
	lined(pen, 3, bronze.gilt);
	for (const [i, [glyph, made]] of prizes.entries()) {
		const [x, y, size] = PRIZE_PLACES[i] ?? PRIZE_PLACES[0];
		drawTreasure(pen, { glyph, material: made }, RIGHT + x, y, size);
	}
}

function drawWords(pen: Pen, { title, line }: Notice) {
	write(pen, title, RIGHT, 88, {
		font: "title",
		size: 92,
		spacing: 8,
		align: "center",
		...giltLetters,
		outline: 6,
	});
	traceNotched(pen, RIGHT - 165, 152, 330, 46, 8);
	inked(pen, downward(pen, 152, 198, cinnabar.fill), 2, bronze.gilt);
	write(pen, line, RIGHT, 175, {
		size: 28,
		spacing: 2,
		align: "center",
		colour: "#fff4cf",
	});
}
