import { isCondition } from "#rules/frontRules";
import { roadMarks } from "#utils/roadMarks";
import type { Point } from "../../brush";
import { fileOf } from "../../words";

/** Size of campaign and area maps: five to three, like the space in which tables count places. */
export const MAP = { width: 1600, height: 960 } as const;

const tables = Object.entries(
	import.meta.glob<string>(
		[
			"../../../tables/{instance,elite,raid,Area}/*.json",
			"../../../tables/{RedLandAreaMap,AreaRes}.json",
			"../../../tables/redlandres/RLRes1.json",
		],
		{ eager: true, import: "default", query: "?raw" },
	),
);

interface Place {
	readonly ident: number;
	readonly x: number;
	readonly y: number;
	/** The place from which a road leads here. */
	readonly premiseObjectId?: number;
	/** For one of the eight formations; the client moves those further. */
	readonly fronts?: number;
	/** The formations to which roads lead from there: "1|3". */
	readonly condition?: string;
}

interface Field {
	readonly nx: number;
	readonly ny: number;
}

const rowsOf = <Row>(text: string): readonly Row[] =>
	Object.values(
		(JSON.parse(text) as { Object: Readonly<Record<string, Row>> }).Object,
	);

const rowsIn = <Row>(table: string): readonly Row[] =>
	tables
		.filter(([file]) => file.endsWith(`/${table}.json`))
		.flatMap(([, text]) => rowsOf<Row>(text));

/** How far the client moves what stands on a map from its place in the table. */
const shiftOf = (folder: string, { fronts }: Place): Point => {
	if (fronts) return [135, 138];
	if (/raid/.test(folder)) return [76, 70];
	return /Area/.test(folder) ? [0, 14] : [50, 54];
};

/** The fields of an area lie on the map of its cities, counted in another picture. */
const fields = (): Point[] =>
	rowsIn<Field>("AreaRes").map(({ nx, ny }) => [
		MAP.width / 2 + (nx - 427) * 1.03,
		MAP.height / 2 + (ny - 248) * 0.87,
	]);

/** The map under the season's lands, which no table names. Both pages have the same places. */
const SEASON_LANDS = /^qy227/;

const seasonLands = (): Point[] =>
	rowsIn<Place>("RLRes1").map(({ x, y }) => [
		MAP.width / 2 + (x - 460) * 1.2,
		MAP.height / 2 + (y - 270) * 1.2,
	]);

type Road = readonly [from: Point, to: Point, isStraight: boolean];

const isJoined = (start: Place, end: Place) =>
	end.premiseObjectId === start.ident ||
	(start.fronts && (isCondition(start, end) || isCondition(end, start)));

/** Roads join places so far above their middle. */
const RISE = 14;

/** The stones with which the client, whose maps count upwards, marks a road. */
export const stonesOf = ([[x, y], [u, v], isStraight]: Road): Point[] =>
	roadMarks({ x, y: -y }, { x: u, y: -v }, isStraight).map((stone) => [
		stone.x,
		-stone.y - RISE,
	]);

export interface Sites {
	/** Half the width of the ground that one of the places needs. */
	readonly half: number;
	/** The middle of each camp, city or field, whichever tables share the map. */
	readonly places: readonly Point[];
	readonly roads: readonly Road[];
	/** Menus lie over its lower right corner, where only scraps of a roof would look out. */
	readonly hasMenus?: boolean;
}

/** What the client puts on a map. */
export function sitesOn(path: string): Sites {
	const name = `${fileOf(path)}.`;
	if (SEASON_LANDS.test(name))
		return { half: 100, places: seasonLands(), roads: [] };
	const places: Point[] = [];
	const roads: Road[] = [];
	for (const [file, text] of tables) {
		if (!text.includes(name)) continue;
		const known = new Map<Place, Point>();
		for (const row of rowsOf<Place>(text)) {
			const [right, down] = shiftOf(file, row);
			const place: Point = [
				(row.x / 1000) * MAP.width + right,
				(row.y / 600) * MAP.height + down,
			];
			for (const [start, from] of known)
				if (isJoined(start, row))
					roads.push([from, place, Boolean(row.fronts)]);
			known.set(row, place);
		}
		places.push(...known.values());
	}
	if (!/^qy/.test(name)) return { half: 76, places, roads };
	return {
		half: 108,
		places: [...places, ...fields()],
		roads,
		hasMenus: true,
	};
}
