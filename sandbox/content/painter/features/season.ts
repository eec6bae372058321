import worldMap from "../../tables/WorldMap.json";
import { drawFlag } from "../army/flag";
import {
	downward,
	fade,
	filled,
	inked,
	lined,
	type Pen,
	type Point,
	picture,
	points,
	trace,
	traceCircle,
	traceOval,
	traceSoft,
} from "../brush";
import type { Painter, PictureRule } from "../painters";
import { cloth, countryDyes } from "../palette";
import { lettering } from "../things";
import { numberOf } from "../words";

/** By country; the first is that of cities which belong to none. */
const LETTERS = "群蜀吴魏";
/** The minimap's spots beyond those of towns and capitals: first capitals, lands, the raid, the tower. */
const LANDMARKS = ["#ffd84d", "#f6ead0", "#a57aa6", "#a57aa6"];
const INK = "#2b1a14";
const LEGION_DYES = Object.values(cloth);
const LEGION_LETTERS = "汉虎龙鹰狼麟凤熊玄日月风雷山河忠义勇武";
/** The areas that guilds fight for, in the order of their name pictures. */
const AREAS = [11, 21, 12, 13, 22, 20, 31, 27, 29, 33, 32, 30];
const FIRST_AREA = 256;

const countryFlag: Painter = (path, scale) => {
	const country = numberOf(path);
	const dye = countryDyes[country] ?? cloth.ochre;
	return picture(56, 84, scale, (pen) =>
		drawFlag(pen, 6, 82, 72, dye, { letter: LETTERS[country] }),
	);
};

/** The ground of a city, in the colour of its owner. */
const realm: Painter = (path, scale) => {
	const [colour, , pale] = countryDyes[numberOf(path)] ?? cloth.ochre;
	return picture(250, 140, scale, (pen) => {
		traceOval(pen, 125, 70, 120, 66);
		inked(pen, fade(colour, 0.5), 4, colour);
		traceOval(pen, 125, 70, 114, 61);
		lined(pen, 1.5, pale);
	});
};

function drawLegionFlag(pen: Pen, path: string, foot: Point, height: number) {
	const at = numberOf(path) - 1;
	const dye = LEGION_DYES[at % LEGION_DYES.length] ?? cloth.ochre;
	drawFlag(pen, ...foot, height, dye, { letter: LEGION_LETTERS[at] });
}

/** Its pole is cut off: lists show the cloth. */
const legionFlag: Painter = (path, scale) =>
	picture(128, 128, scale, (pen) => drawLegionFlag(pen, path, [14, 200], 176));

/** The same flag as it stands in a landscape. */
const plantedFlag: Painter = (path, scale) =>
	picture(160, 290, scale, (pen) => {
		traceOval(pen, 44, 279, 38, 7);
		filled(pen, fade(INK, 0.28));
		drawLegionFlag(pen, path, [18, 278], 238);
		traceSoft(pen, points("2,282 6,272 16,267 28,270 36,282 18,286"));
		inked(pen, downward(pen, 267, 286, ["#b9a98a", "#7d6d55"]), 1.6, INK);
	});

/** Points to the right. */
const pathArrow: Painter = (_, scale) =>
	picture(12, 14, scale, (pen) => {
		trace(pen, [
			[1, 1],
			[11, 7],
			[1, 13],
			[4, 7],
		]);
		inked(pen, "#ffffff", 1, INK);
	});

const spot: Painter = (path, scale) => {
	const kind = numberOf(path);
	const colour = LANDMARKS[kind - 8] ?? countryDyes[kind % 4]?.[0] ?? INK;
	const radius = kind < 4 ? 6 : 9;
	return picture(22, 22, scale, (pen) => {
		traceCircle(pen, 11, 11, radius);
		inked(pen, colour, 1.6, "#fff6df");
	});
};

const areas: Readonly<Record<string, { name: string }>> = worldMap.Object;

const areaName: Painter = (path, scale) =>
	lettering(
		areas[AREAS[numberOf(path) - FIRST_AREA] ?? 0]?.name ?? "",
		scale,
		34,
	);

export const rules: readonly PictureRule[] = [
	[/^ui\/new_world\/flag_\d$/, countryFlag],
	[/^ui\/new_world\/realm_\d$/, realm],
	[/^ui\/new_world\/path_arrow$/, pathArrow],
	[/^ui\/new_world\/spot_\d+$/, spot],
	[/legionicon\/ghjt\d+$/, legionFlag],
	[/^images\/place\/ghjt\d+$/, plantedFlag],
	[/^ui\/corp_battle\/f2\d\d$/, areaName],
];
