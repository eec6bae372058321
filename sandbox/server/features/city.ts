import { BuildEnum } from "#core/enum/BuildEnum";
import { LevelLimitTypeEnum } from "#core/enum/GameEnum";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { type Reply, reply } from "../Reply";
import type { Role } from "../Role";
import { freeQueue, queueList, work } from "./buildQueues";
import { hasBeaten } from "./campaigns/progress";
import { mayLevel } from "./cityLock";
import { gainOf } from "./gains";

const { MAIN_CITY, COIN_STORE, BARN, MINT, NAVY_HALL, MANSION } = BuildEnum;

const BUILDING_TASK = 11;

/** Buildings that grow with another one. */
const FOLLOWS: Readonly<Record<number, number>> = {
	[COIN_STORE]: MAIN_CITY,
	[BARN]: MAIN_CITY,
	[MINT]: NAVY_HALL,
};

/** The main city: its buildings and their levels. */
export const city = new Feature("city", {
	fresh: (role) => ({
		/** Levels of buildings by id; the main city's own is the role's. */
		levels: levelsAtFirst(role),
		/** Where it stands. */
		area: areasFor(role.country, role.level)[0] ?? role.country,
	}),
	version: 2,
});

/** A role that comes with a past has not neglected its city. */
function levelsAtFirst({ level }: Role): Record<number, number> {
	const grown = Object.values(rows()).filter((row) => row.level < level - 9);
	return Object.fromEntries(
		grown.map(({ ident }) => [ident, level - 1 - ((ident * 5) % 9)]),
	);
}

/** Areas hold cities back from this level on; above it campaigns do. */
const FREE_LEVEL = 100;

/** The areas for a city of this level. Each country has its own, one tier above the other; those of no country are the last. */
export function areasFor(country: number, level: number): number[] {
	const top = Math.min(level, FREE_LEVEL - 1);
	const open = Object.values(table("WorldMap").Object).filter(
		({ initCountryType: owner, maxLevel }) =>
			(owner === country || !owner) && maxLevel > top,
	);
	return open
		.filter(({ maxLevel }) => maxLevel === open[0]?.maxLevel)
		.map(({ ident }) => ident);
}

const rows = () => table("CastleMapH5").CastleMapH5;

/** A building's level; 0 as long as the role's own is too low for it. */
export function buildingLevel(role: Role, id: number): number {
	if (id === MAIN_CITY) return role.level;
	const grownWith = FOLLOWS[id];
	if (grownWith !== undefined) return buildingLevel(role, grownWith);
	const row = rows()[id];
	if (!row || row.level > role.level) return 0;
	return city.of(role).levels[id] ?? 1;
}

const buildingOf = (role: Role, id: number) => ({
	id,
	build_type: rows()[id]?.type ?? id,
	cur_level: buildingLevel(role, id),
});

/** The client adds the buildings without levels by itself. */
const isNamed = (id: number) => id < MANSION;

city.onArrival((role) =>
	reply(P.S_2_C_CITY_INFOS, {
		build_list: Object.values(rows())
			.filter(({ ident, level }) => isNamed(ident) && level <= role.level)
			.map(({ ident }) => buildingOf(role, ident)),
	}),
);

city.measure(BUILDING_TASK, buildingLevel);

city.on(P.C_2_S_CITY_LVLUP, (role, { build_id }) => {
	const queue = freeQueue(role);
	const isDone = queue && mayGrow(role, build_id) && payFor(role, build_id);
	if (isDone) work(queue, secondsFor(role, build_id));
	const news = isDone ? grow(role, build_id) : [];
	const answer = reply(P.S_2_C_CITY_LVLUP, {
		result: isDone ? 0 : 1,
		build_id,
		level: isDone ? buildingLevel(role, build_id) : 0,
	});
	return isDone ? [queueList(role), answer, ...news] : answer;
});

/** Raises the building, and tells of others that have changed with it. */
export function grow(role: Role, id: number): Reply[] {
	const grown = FOLLOWS[id] ?? id;
	if (grown === MAIN_CITY) role.saved.level++;
	else city.of(role).levels[grown] = buildingLevel(role, grown) + 1;
	return Object.values(rows())
		.map(({ ident }) => ident)
		.filter((other) => other !== id && isNamed(other))
		.filter(
			(other) =>
				other === grown ||
				FOLLOWS[other] === grown ||
				(grown === MAIN_CITY && rows()[other]?.level === role.level),
		)
		.map((other) =>
			reply(P.S_2_C_CITY_INFO, { build_info: buildingOf(role, other) }),
		);
}

function mayGrow(role: Role, id: number): boolean {
	const level = buildingLevel(role, id);
	const row = rows()[id];
	if (!row?.buildTime || !level) return false;
	if (id === MAIN_CITY) return mayMainCityGrow(role);
	return level < role.level && (!row.maxLevel || level < row.maxLevel);
}

function mayMainCityGrow(role: Role): boolean {
	const limits = table("LevelLimit").LevelLimit;
	const area = table("WorldMap").Object[city.of(role).area];
	const hasRoom =
		role.level >= FREE_LEVEL || role.level < (area?.maxLevel ?? 0);
	const isFree =
		limits[role.level + 1] !== undefined && hasRoom && mayLevel(role);
	return isFree && !openConditions(role).length;
}

/** What the main city still lacks for its next level. */
export const openConditions = (role: Role) =>
	(table("LevelLimit").LevelLimit[role.level]?.Condition ?? []).filter(
		({ type, value0, value1 }) =>
			type === LevelLimitTypeEnum.CAMPAIGN
				? !hasBeaten(role, value1)
				: buildingLevel(role, value0) < value1,
	);

function payFor(role: Role, id: number): boolean {
	const row = rows()[id];
	if (!row) return false;
	const level = buildingLevel(role, id);
	const price = Formula.buildLevelUpMoney(row.coefficient, level, row.cost);
	return role.pay({ type: Kind.COIN, num: Number(price) });
}

function secondsFor(role: Role, id: number): number {
	const { coefficient = 0, buildTime = 0 } = rows()[id] ?? {};
	const level = buildingLevel(role, id);
	const speed = 1 + gainOf(role, EFFECT_TYPE.BUILDING_TIME);
	return Math.round(
		Formula.buildLevelUpTime(coefficient, level, buildTime) / speed,
	);
}

city.on(P.C_2_S_LOAD_MAIN_INFO, () => reply(P.S_2_C_LOAD_MAIN_INFO, {}));
