/*
 * Holds the game's JSON data to its own promises: numbers that point to other rows, texts that
 * state amounts, chains that must end, and maps that must match what is painted. The tests read
 * files or tables, gather whatever breaks a rule, and compare that list with an empty one, so that
 * a failure names the offenders together instead of stopping at the first. Several rules share the
 * reference checker and the small fault collector set up before the tests.
 */
import { readdirSync, readFileSync } from "node:fs";
import { expect, it } from "vitest";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { foodOf, silverOf } from "#sandbox/server/features/campaigns/spoils";
import type { FoeTroop } from "#sandbox/server/fight/foes";
import { fileNameOf } from "#utils/fileNameOf";
import { sum } from "#utils/sum";
import matrix from "./activities/EIGHT_MATRIX.json";
import { campaignMap, table, towerMap } from "./pack";
import { Dice, type Point } from "./painter/brush";
import { sceneOf } from "./painter/places/maps/landscape";
import { rivers } from "./painter/places/maps/seasonTerrain";
import people from "./people.json";
import { References } from "./References";

/**
 * The slash at the end matters: without it, relative paths would resolve against the parent
 * folder.
 */
const folder = new URL("./", import.meta.url);
const read = (path: string): unknown =>
	JSON.parse(readFileSync(new URL(path, folder), "utf8"));
/**
 * Goes into subfolders too and returns names without ".json", which callers add again for reading.
 * Backslashes become slashes, so that names are the same on Windows.
 */
const filesOf = (path: string) =>
	readdirSync(new URL(path, folder), { recursive: true, encoding: "utf8" })
		.map((file) => file.replaceAll("\\", "/"))
		.filter((file) => file.endsWith(".json"))
		.map((file) => file.slice(0, -".json".length));

/** The floors above repeat the guards of these. */
const FLOORS = 20;
/** From this one on the day's tasks are open. */
const LIVENESS_LEVEL = 40;
/** The `type` of those that can only be done on the season map. */
const ABROAD = 2;

const references = new References(table);

/** Lines that tell what is amiss, each once. */
class Faults {
	/**
	 * Being a set, it keeps one line for a fault that is met in several places.
	 */
	readonly lines = new Set<string>();

	/**
	 * Doesn't throw, unlike the test library's function of that name: a test must compare `lines`
	 * with an empty list at its end. Any truthy value passes, so a looked-up row can be handed
	 * over as it is.
	 */
	expect(isFine: unknown, fault: string): void {
		if (!isFine) this.lines.add(fault);
	}
}

/**
 * Arrays count as objects here, which the recursive walks below rely on; null has to be excluded
 * because its typeof is "object" as well.
 */
const isObject = (value: unknown): value is Record<string, unknown> =>
	typeof value === "object" && value !== null;

it("names only things that exist", () => {
	const lost: string[] = [];
	for (const file of filesOf("tables/"))
		references.check(read(`tables/${file}.json`), [file], (place, what) =>
			lost.push(`${place.join(" ")}: no ${what}`),
		);
	expect(lost).toEqual([]);
});

/** What can only be done on screens that this client doesn't have. */
const CLOSED_DEEDS = /征收|巡逻|熔炼|重铸|游历|国策|工坊生产|开发城池/;
/** They name the closed screens themselves, by number. */
const SCREEN_NAMES = new Set(["MainCityDialogConfig", "Types"]);

it("promises and asks for nothing that is closed", () => {
	const texts = filesOf("tables/")
		.filter((file) => !SCREEN_NAMES.has(file))
		.flatMap((file) => textsIn(read(`tables/${file}.json`)));
	// Without this, a wrong folder or filter that yields no texts would let the next check pass.
	expect(texts.length).toBeGreaterThan(0);
	expect(texts.filter((text) => CLOSED_DEEDS.test(text))).toEqual([]);
});

/**
 * Walks nested objects and lists and keeps string values, not keys. The test above can use it
 * although it is declared later, since tests run after the whole module has been evaluated.
 */
const textsIn = (value: unknown): string[] =>
	isObject(value)
		? Object.values(value).flatMap(textsIn)
		: typeof value === "string"
			? [value]
			: [];

it("calls each skill the same in both of its tables", () => {
	const other = table("HegemonySkill").Skill;
	const skills = Object.values(table("Skill").Skill);
	// A skill missing from the other table has no name there and is reported too.
	expect(
		skills.filter(({ ident, name }) => other[ident]?.name !== name),
	).toEqual([]);
});

it("leads no chain of generals, campaigns or chapters astray", () => {
	const faults = new Faults();
	const generals = table("General").General;
	for (const { ident } of Object.values(generals)) {
		// Begins anew for each general. With 1 → 2 → 3 → 1 the set holds 1, 2 and 3 when 1 comes
		// up again, and the break ends a walk that would otherwise never stop.
		const passed = new Set([ident]);
		let next = generals[ident]?.nextId;
		for (; next && next > 0; next = generals[next]?.nextId) {
			faults.expect(!passed.has(next), `general ${ident} grows into himself`);
			if (passed.has(next)) break;
			passed.add(next);
		}
	}
	const campaigns = table("CampaignCfg").Campaign;
	// A parent of 0 marks a campaign that needs no predecessor; any other number must be a row of
	// the table.
	for (const { ident, parentId } of Object.values(campaigns))
		faults.expect(
			parentId === 0 || campaigns[parentId],
			`campaign ${ident} follows none`,
		);
	const chapters = Object.keys(table("TaskSection").TaskSection);
	// Chapters must be numbered from 1 without a gap: keys 1, 2, 4 fail, because the third should
	// be "3".
	expect(chapters).toEqual(chapters.map((_, index) => String(index + 1)));
	expect([...faults.lines]).toEqual([]);
});

it("gives each formation a shape of its own", () => {
	// Reduces a formation to the places that are filled, that is, whose entry isn't zero or empty.
	const shapes = Object.values(table("Formation").Formation).map((row) =>
		Object.keys(row.new_location).filter((place) => row.new_location[+place]),
	);
	expect(shapes.filter(({ length }) => length !== 5)).toEqual([]);
	// Lists are joined into strings first, since a set would treat two equal arrays as different.
	// Numeric keys come in ascending order, so the same places give the same string.
	expect(new Set(shapes.map(String)).size).toBe(shapes.length);
});

it("tells of guards where they stand in their formation", () => {
	const { Formation } = table("Formation");
	const faults = new Faults();
	// Reads each digit as a place of its own, whatever stands between them: "1,3,5" gives 1, 3 and
	// 5.
	const placesOf = (armys: string) => (armys.match(/\d/g) ?? []).map(Number);
	const check = (formation: number, places: readonly number[], who: string) => {
		const plan = Formation[formation]?.new_location;
		// An unknown formation has no plan, so any place in it is a fault; a troop without places
		// passes.
		faults.expect(
			places.every((place) => plan?.[place]),
			`${who} leaves the formation`,
		);
	};
	for (let floor = 1; floor <= FLOORS; floor++)
		for (const troop of Object.values(towerMap(floor).Troop ?? {})) {
			const places = placesOf(troop.armys);
			const who = `${troop.ident} of floor ${floor}`;
			check(troop.formationId, places, who);
			const standing = troop.Army.map(({ index }) => index);
			// Compared as strings, the places told and the places where soldiers stand must agree
			// in order as well as in number.
			faults.expect(String(standing) === String(places), `${who} differs`);
		}
	for (const { ident, Layer } of Object.values(table("AncientCity").City))
		for (const { Troop } of Object.values(Layer))
			for (const { name, armys, formationId } of Object.values(Troop))
				check(formationId, placesOf(armys), `${name} of city ${ident}`);
	expect([...faults.lines]).toEqual([]);
});

it("gives each guest of the tavern a face of his own", () => {
	const icons = Object.values(table("NPCDialog").Dialog).map(
		({ icon }) => icon,
	);
	// indexOf finds the first appearance, so only repetitions remain: of a, b, a the last a is
	// kept.
	const shared = icons.filter((icon, i) => icons.indexOf(icon) !== i);
	expect(shared).toEqual([]);
});

it("has a map for each campaign, and something that drops at each source", () => {
	const faults = new Faults();
	const files = table("MapCfg").Campaign[0]?.Map ?? {};
	// Gives undefined for a number without a file, which callers treat as a missing map.
	const mapOf = (id: number) => {
		const file = files[id]?.file;
		return file ? campaignMap(file) : undefined;
	};
	for (const { ident, mapId } of Object.values(table("CampaignCfg").Campaign))
		faults.expect(mapOf(mapId), `campaign ${ident} has no map`);
	const { Item, Skill } = table("DropList");
	// Items and skills are checked alike. Drops of another campaign type pass unchecked; for
	// "Campaign" both the map and the object on it must exist.
	for (const { Drop } of [...Object.values(Item), ...Object.values(Skill)])
		for (const { campaignType, mapId, objId } of Drop)
			faults.expect(
				campaignType !== "Campaign" || mapOf(mapId)?.Object[objId],
				`nobody drops anything at ${mapId}/${objId}`,
			);
	expect([...faults.lines]).toEqual([]);
});

it("lets scouts tell how strong the foe is, and what silver and food he has", () => {
	const { Campaign } = table("CampaignCfg");
	const files = table("MapCfg").Campaign[0]?.Map ?? {};
	const faults = new Faults();
	for (const { mapId } of Object.values(Campaign)) {
		const { Object: foes, Troop } = campaignMap(files[mapId]?.file ?? "");
		for (const foe of Object.values(foes)) {
			const { name, level, type, troops, Talk = [] } = foe;
			const text = Talk[0]?.content ?? "";
			// Only foes whose first line of talk mentions a scout make claims that can be
			// compared.
			if (!text.includes("斥候")) continue;
			// "约1.2万人，胜得银币300、粮食200" gives 1.2, the sign for ten thousand, 300 and 200. If the
			// wording doesn't match, the parts are undefined, turn into NaN and fail both
			// comparisons below.
			const [, told, unit, silver, food] =
				/约([\d.]+)(万?)人，胜得银币(\d+)、粮食(\d+)/.exec(text) ?? [];
			faults.expect(
				Number(silver) === type * silverOf(level) &&
					Number(food) === type * foodOf(level),
				`${name} has other silver or food than the scout tells`,
			);
			// 1.2 with the sign for ten thousand is 12,000 men; without it the number counts as it
			// stands.
			const heard = Number(told) * (unit ? 10_000 : 1);
			const troop = Troop[troops] as FoeTroop | undefined;
			const men = sum(troop?.Army ?? [], (one) => one.soldierNum);
			// The scout may round: 12,000 passes for 11,000 real men, as the difference of 1,000
			// is within their tenth, 1,100.
			faults.expect(
				Math.abs(heard - men) <= men / 10,
				`${name} has ${men} men, not ${heard}`,
			);
		}
	}
	expect([...faults.lines]).toEqual([]);
});

it("knows the areas that a lord chooses between for different things", () => {
	const known = Object.values(table("WorldMap").Object)
		.filter(({ maxLevel }) => maxLevel)
		.map(
			({ maxLevel, initCountryType, cityFeature }) =>
				`${maxLevel} ${initCountryType} ${cityFeature}`,
		);
	// Level, country type and city feature together must be unique among the areas that have a
	// maximum level.
	expect(new Set(known).size).toBe(known.length);
});

it("joins all cities of the season map that can be fought for", () => {
	const { Object: cities, Path: roads } = table("RedLandMap");
	const joined = new Set([101]);
	// Spreads from city 101 along the roads in both directions until a pass adds nothing. Several
	// passes are needed because roads come in any order: with 103–104 listed before 101–103, the
	// first pass reaches 103 and only the second 104.
	for (let size = 0; size !== joined.size; ) {
		size = joined.size;
		for (const { fromCity, toCity } of Object.values(roads))
			if (joined.has(fromCity) || joined.has(toCity))
				joined.add(fromCity).add(toCity);
	}
	// Resource lands, the raid and the tower are entered without a road.
	const lost = Object.values(cities).filter(
		({ ident, cityType }) =>
			![1, 6, 7].includes(cityType) && !joined.has(ident),
	);
	expect(lost).toEqual([]);
});

it("has every text that tables and start screens name", () => {
	const { Key, Id } = table("Text");
	const early = table("PreLoaded");
	// A text of "#" alone counts as not filled in.
	expect(Object.values(early.Key).filter(({ text }) => text === "#")).toEqual(
		[],
	);
	expect(Object.values(early.Id).filter(({ text }) => text === "#")).toEqual(
		[],
	);
	const { Dialog } = table("MainCityDialogConfig");
	// A dialog's description may be a key of either text table, while the colours below must
	// belong to `Key`.
	expect(Dialog.filter(({ desc }) => !(desc in Key || desc in Id))).toEqual([]);
	const colored = Object.keys(read("texts/colors.json") as object);
	expect(colored.filter((key) => !(key in Key))).toEqual([]);
});

it("gives in activities only goods that exist", () => {
	const faults = new Faults();
	// Searches an activity to any depth. A list of exactly three numbers is taken for goods, with
	// the kind first and the goods' number at `numberAt`, so a triple with another meaning would
	// be checked as goods too.
	const lostIn = (value: unknown, numberAt: number): string[] => {
		if (!isObject(value)) return [];
		const isGoods =
			Array.isArray(value) &&
			value.length === 3 &&
			value.every((part) => typeof part === "number");
		return isGoods
			? references.lostGoods(value[0], value[numberAt])
			: Object.values(value).flatMap((part) => lostIn(part, numberAt));
	};
	const byName: Readonly<Record<string, number>> = ACTIVITY_TYPE;
	for (const name of filesOf("activities/")) {
		const activity = read(`activities/${name}.json`);
		if (!isObject(activity)) continue;
		// The file's name must be a name in ACTIVITY_TYPE, and its `type` the value found there.
		faults.expect(byName[name] === activity.type, `${name} has a wrong type`);
		// Its goods tell the amount before the number.
		const lost = lostIn(activity.text, name === "LOGIN" ? 2 : 1);
		faults.expect(!lost.length, `${name}: no ${lost}`);
	}
	expect([...faults.lines]).toEqual([]);
});

it("leaves no reward, goods or weapons out of reach", () => {
	const faults = new Faults();
	const { days, text } = matrix;
	// With one draw a day, an activity shorter than its number of cells could never open them all.
	faults.expect(days >= text.common.length, "a draw a day misses cells");

	const { ItemList, LivenessList } = table("Liveness");
	// Counts only tasks open at level 40 that don't need the season map; their credits together
	// must reach the last chest.
	const daily = Object.values(ItemList[0]?.LivenessTask ?? {}).filter(
		({ needlevel, type }) => needlevel <= LIVENESS_LEVEL && type !== ABROAD,
	);
	const chests = Object.values(LivenessList[0]?.Liveness ?? {});
	faults.expect(
		sum(daily, ({ credit }) => credit) >= (chests.at(-1)?.credit ?? 0),
		"the day's last chest is out of reach",
	);

	// The first city sets the measure: each merchant needs at least one item whose level limit
	// isn't above the city's.
	const [city] = Object.values(table("AncientCity").City);
	for (const merchant of ["AncientTrade", "AncientGoldTrade"] as const)
		faults.expect(
			Object.values(table(merchant).Item).some(
				({ levelLimit }) => levelLimit <= (city?.levelLimit ?? 0),
			),
			`${merchant} has nothing for the first ancient city`,
		);

	// Translates the shop's equipment into item types, so that the three weapon kinds below can be
	// looked for.
	const kinds = Object.values(table("TimeLimitShop").Item)
		.filter(({ resourceType }) => resourceType === Kind.EQUIPMENT)
		.map(({ value }) => table("Items").Items[value]?.type);
	for (const kind of [
		ITEM_TYPE.ITEM_HIDDEN_WEAPON,
		ITEM_TYPE.ITEM_ARTIFACT,
		ITEM_TYPE.ITEM_ARMOUR,
	])
		faults.expect(kinds.includes(kind), `nobody sells solo weapons ${kind}`);
	expect([...faults.lines]).toEqual([]);
});

it("fills the world with lords whose names are allowed", () => {
	const faults = new Faults();
	// Empty lines must go, since every name includes the empty string and would be refused.
	const refused = readFileSync(new URL("texts/words.cn.txt", folder), "utf8")
		.split("\n")
		.filter(Boolean);
	for (const { name, generals } of people.people) {
		// A refused word counts anywhere inside a name, not only as the whole of it.
		faults.expect(!refused.some((word) => name.includes(word)), name);
		const lost = references.lost("general", generals);
		faults.expect(!lost.length, `${name}: no ${lost}`);
	}
	expect(new Set(people.people.map(({ name }) => name)).size).toBe(
		people.people.length,
	);
	expect([...faults.lines]).toEqual([]);
});

it("sends armies by boat only where the painted map has water", () => {
	const ashore = Object.values(table("RedLandMap").Path).flatMap(
		({ Point: stops, Line }) =>
			Object.entries(stops).filter(([i, { x, y }]) => {
				// Distance is measured to the points that make up a river's course, not to the
				// lines between them, and must be under 30.
				const isWet = ([u, v]: Point) => Math.hypot(x - u, y - v) < 30;
				// A stop is a fault if the line of the same index has path type 1 and no river
				// passes near.
				return (
					Line[i]?.pathType === 1 &&
					!rivers.some(([, course]) => course.some(isWet))
				);
			}),
	);
	expect(ashore).toEqual([]);
});

it("moors ships at a campaign's camps where the painted map has water, and only there", () => {
	const maps = (["instance", "elite"] as const).flatMap((kind) =>
		filesOf(`tables/${kind}/`).map((file) => campaignMap(file, kind)),
	);
	const wrong = maps.filter(({ background, ships }) => {
		const { ground } = sceneOf(fileNameOf(background), new Dice("any"));
		// Two booleans that differ are a fault either way: water without ships, or ships without
		// water.
		return (ground === "water") !== (ships === 1);
	});
	expect(wrong.map(({ background }) => background)).toEqual([]);
	// On a shared map they would lie on the islands of another campaign's camps.
	const onWater = maps.filter(({ ships }) => ships);
	// Two maps with ships may not share a background.
	expect(new Set(onWater.map(({ background }) => background)).size).toBe(
		onWater.length,
	);
});

it.each(["instance", "elite", "raid"] as const)(
	"lets the foe who is challenged lead one of his armies (%s)",
	(kind) => {
		// Foe and general are matched by their icon, not by number, so another general with the
		// same face will do.
		const iconOf = (id: number) => table("General").General[id]?.icon;
		const strangers = filesOf(`tables/${kind}/`)
			.map((file) => campaignMap(file, kind))
			.flatMap((map) =>
				Object.values(map.Object).filter(({ troops, headIcon }) => {
					// A foe without a troop, or with an empty one, gets length 0 and is passed
					// over; otherwise at least one general of the army must wear the foe's icon.
					const army = map.Troop[troops]?.Army ?? [];
					return (
						army.length &&
						!army.some(({ generalId }) => iconOf(generalId) === headIcon)
					);
				}),
			);
		expect(strangers.map(({ name }) => name)).toEqual([]);
	},
);
