/*
 * Takes the server's records of what the role owns and spreads the amounts over two places: fields
 * of the role, and the warehouse in role.material. Each table pairs a record's fields with kinds
 * of goods, and the shared store function walks through it to update the warehouse and then emits
 * one event. Stones and credit go to the warehouse without that function, since stones are kept as
 * counts by type and credit is a single number. New amounts replace old ones; they are not added.
 */
import type { Stacks } from "#cache/Material";
import type { Role } from "#cache/Role";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

type Benefit = ReceivedRecord<typeof P.S_2_C_UPDATE_BENEFIT>;
type Resources = ReceivedRecord<typeof P.S_2_C_RESOURCES_INFO>;
type Treasures = ReceivedRecord<
	typeof P.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO
>;
type TavernPoints = ReceivedRecord<typeof P.S_2_C_GENERAL_SOUL_TAVERN_ATTRI>;
type Stones = ReceivedRecord<typeof P.S_2_C_MATERIALS_DEITYSTONES_INFO>;

/** Fields whose amounts also go into the warehouse, with the kinds of goods that they are. */
const BENEFITS = {
	soul_num: Kind.SOULWILL,
	insignia_num: Kind.ARMYSOUL,
	athletics_integral: Kind.ARENA_INTEGRAL,
} as const;
const RESOURCES = {
	cashGift: Kind.CASH_GIFT,
	rewardBook: Kind.IRON_VOUCHER,
	appointToken: Kind.EX_APPOINT_TICKET,
	cloth: Kind.CLOTH,
	ganoderma: Kind.GANODERMA,
	snowLotus: Kind.SNOW_LOTUS,
	polygonumMultiflorum: Kind.POLYGONUM_MULTIFLORUM,
	jiuXi: Kind.JIU_XI,
	blueLotus_num: Kind.BLUELOTUS,
	flatPeach_num: Kind.FLATPEACH,
	ginsengFruit_num: Kind.GINSENGFRUIT,
	tigerAmulet: Kind.TIGER_AMULET,
	weaponstone: Kind.EW_STONE,
	soulJade: Kind.SOULJADE,
} as const;
const TREASURES = {
	bun_num: Kind.BUN,
	meat_num: Kind.MEAT,
	wine_num: Kind.WINE,
	reward_order: Kind.KAOSHANG,
	pearl: Kind.PEARL,
	jade: Kind.JADE,
	censer: Kind.CENSER,
	amber: Kind.AMBER,
	sapphire: Kind.SAPPHIRE,
	langyaJade: Kind.LANGYA_JADE,
} as const;
const TAVERN_POINTS = {
	leader: Kind.LEADERTAVERN,
	attack: Kind.STRENGTHTAVERN,
	mentality: Kind.INTELLECTTAVERN,
	soldierNum: Kind.SOLDIERSTAVERN,
} as const;
/**
 * Jades arrive as a bare list, so these names belong to the object that takeJades builds.
 */
const JADES = { orange: Kind.ORANGE_JADE, purple: Kind.PURPLE_JADE } as const;

export function takeBenefit(role: Role, record: Benefit): void {
	// Worked out before the fields below are overwritten, or both differences would be 0. With 500
	// money held and 420 received, the change is -80.
	const change = {
		money: record.money - role.money,
		gold: record.goldenCoins - role.gold,
	};
	role.money = record.money;
	role.gold = record.goldenCoins;
	role.geste = record.geste;
	role.food = record.food;
	role.militaryOrder = record.militoryOrder;
	role.insigniaNum = record.insignia_num;
	role.weaponSoul = record.soul_num;
	// Without charInfo these two amounts are dropped, while the rest of the record still counts.
	if (role.charInfo) {
		role.charInfo.soldier_num = record.soldier_num;
		role.charInfo.silver_cross = record.silver_cross;
	}
	// Sent before the warehouse is updated, so a listener should take the new amounts from the
	// role.
	events.emit(EventEnum.CHARACTER_RES_UPDATE, change);
	store(role, BENEFITS, record);
}

/**
 * Purple comes first in the list. A missing count is 0: [3] means three purple and no orange.
 */
export function takeJades(role: Role, [purple = 0, orange = 0]: number[]) {
	role.purpleJade = purple;
	role.orangeJade = orange;
	events.emit(EventEnum.UPDATE_JADES_VAL);
	store(role, JADES, { orange, purple });
}

export function takeResources(role: Role, record: Resources): void {
	role.resourcesInfo = record;
	role.cloth = record.cloth;
	store(role, RESOURCES, record);
}

export function takeTreasures(role: Role, record: Treasures): void {
	store(role, TREASURES, record);
}

export function takeTavernPoints(role: Role, record: TavernPoints): void {
	store(role, TAVERN_POINTS, record);
}

/** The record names only the stones whose counts have changed. */
export function takeStones(role: Role, record: Stones): void {
	// Kept even when it names no stones; the warehouse then stays untouched.
	role.materialsDeityStonesInfo = record;
	if (!record.materials.length) return;
	const held = role.material.getItemById(Kind.STONE);
	// A plain number holds no counts by type, so the map starts empty then. Otherwise it is a
	// copy, and the held list isn't changed in place.
	const stones = new Map(typeof held === "number" ? [] : held);
	// Held [[1, 5], [2, 3]] and a record with count 7 for type 2 give [[1, 5], [2, 7]]. A count of
	// 0 stays as an entry.
	for (const { mType, mCount } of record.materials) stones.set(mType, mCount);
	const stacks: Stacks = [...stones];
	role.material.updateResourceById(Kind.STONE, stacks);
}

export function takeCredit(role: Role, credit: number): void {
	role.merit = credit;
	events.emit(EventEnum.ON_CITY_DEFENSE_CREDIT_UPDATE, credit);
	role.material.updateResourceById(Kind.EXPLOIT, credit);
}

/** Puts the amounts into the warehouse and tells of them once. */
function store<Name extends string>(
	{ material }: Role,
	kinds: Readonly<Record<Name, number>>,
	amounts: NoInfer<Readonly<Record<Name, number>>>,
): void {
	// The table leads, not the record, so other fields of the record are passed over. Name is
	// inferred from the table alone, so a record that lacks one of its fields doesn't compile.
	for (const name in kinds)
		material.updateResourceById(kinds[name], amounts[name], false);
	events.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
}

declare module "#framework/events" {
	interface EventPayloads {
		/** By how much silver and gold have changed. */
		[EventEnum.CHARACTER_RES_UPDATE]: {
			/**
			 * Signed: negative after spending.
			 */
			readonly money: number;
			readonly gold: number;
		};
		[EventEnum.ON_CITY_DEFENSE_CREDIT_UPDATE]: number;
	}
}
