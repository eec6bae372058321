import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { MessageId, MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { type Reply, reply } from "./Reply";
import type { Role } from "./Role";

/** Stands where a message tells something that the sandbox doesn't know. */
const NONE = Kind.EMPTY;

/** Soldiers of the reserve are kept like goods, though they are no kind of them. */
export const SOLDIERS = -1;

/** The message that tells a role how much of some kinds of goods it holds now. */
export interface Stock {
	readonly kinds: readonly number[];
	readonly record: (role: Role) => Reply;
}

/** A message of plain amounts: for each field the kind of goods that it tells. */
function amounts<Id extends MessageId>(
	id: Id,
	fields: Readonly<Record<keyof MessageValues<Id> & string, number>>,
): Stock {
	const entries = Object.entries<number>(fields);
	return {
		kinds: entries.map(([, kind]) => kind),
		record: (role) => ({
			id,
			values: Object.fromEntries(
				entries.map(([field, kind]) => [field, role.amount(kind)]),
			),
		}),
	};
}

/** Which message tells which goods. Goods without one are told with the whole warehouse. */
export const stocks: readonly Stock[] = [
	amounts(P.S_2_C_UPDATE_BENEFIT, {
		money: Kind.COIN,
		goldenCoins: Kind.GOLD,
		geste: Kind.MILITARY,
		food: Kind.FOOD,
		militoryOrder: Kind.ORDERS,
		insignia_num: Kind.ARMYSOUL,
		soul_num: Kind.SOULWILL,
		soldier_num: SOLDIERS,
		silver_cross: NONE,
		athletics_integral: Kind.ARENA_INTEGRAL,
	}),
	amounts(P.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, {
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
	}),
	amounts(P.S_2_C_RESOURCES_INFO, {
		cashGift: Kind.CASH_GIFT,
		rewardBook: Kind.IRON_VOUCHER,
		yuanDan: NONE,
		cloth: Kind.CLOTH,
		snowLotus: Kind.SNOW_LOTUS,
		ganoderma: Kind.GANODERMA,
		polygonumMultiflorum: Kind.POLYGONUM_MULTIFLORUM,
		weaponstone: Kind.EW_STONE,
		appointToken: Kind.EX_APPOINT_TICKET,
		jiuXi: Kind.JIU_XI,
		tigerAmulet: Kind.TIGER_AMULET,
		blueLotus_num: Kind.BLUELOTUS,
		flatPeach_num: Kind.FLATPEACH,
		ginsengFruit_num: Kind.GINSENGFRUIT,
		soulJade: Kind.SOULJADE,
	}),
	amounts(P.S_2_C_GENERAL_SOUL_TAVERN_ATTRI, {
		leader: Kind.LEADERTAVERN,
		attack: Kind.STRENGTHTAVERN,
		mentality: Kind.INTELLECTTAVERN,
		soldierNum: Kind.SOLDIERSTAVERN,
	}),
	amounts(P.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT, {
		credit: Kind.EXPLOIT,
	}),
	{
		kinds: [Kind.PURPLE_JADE, Kind.ORANGE_JADE],
		record: (role) =>
			reply(P.S_2_C_SHOW_JADES_NUM, {
				jades_mum: [Kind.PURPLE_JADE, Kind.ORANGE_JADE].map((kind) =>
					role.amount(kind),
				),
			}),
	},
	{
		kinds: [Kind.MATERIAL],
		record: (role) =>
			reply(P.S_2_C_MATERIALS_COUNT, {
				materail_ary: role
					.items(Kind.MATERIAL)
					.map(([material_type, material_num]) => ({
						material_type,
						material_num,
					})),
			}),
	},
	{
		kinds: [Kind.STONE],
		record: (role) =>
			reply(P.S_2_C_MATERIALS_DEITYSTONES_INFO, {
				// A client keeps the count of a stone that isn't named.
				materials: Object.values(table("Material").Material)
					.filter(({ type }) => type === Kind.STONE)
					.map(({ ident }) => ({
						mType: ident,
						mCount: role.amount(Kind.STONE, ident),
					})),
			}),
	},
	{
		kinds: [Kind.SKILL_CARD],
		record: (role) =>
			reply(P.S_2_C_SKILL_CARD_INFO, {
				items: role
					.items(Kind.SKILL_CARD)
					.map(([material_type, material_count]) => ({
						material_type,
						material_count,
					})),
			}),
	},
	{
		kinds: [Kind.ATTSTONE],
		record: (role) =>
			reply(P.S_2_C_ATT_STONE_INFO, {
				attStone: role
					.items(Kind.ATTSTONE)
					.map(([ident, count]) => ({ ident, count })),
			}),
	},
];

/** Tells all that a role holds at once, and stands in for goods that have no message of their own. */
export const warehouse: Stock = {
	kinds: [],
	record: (role) =>
		reply(P.S_2_C_LOAD_RESOURCE_WAREHOUSE, {
			data: JSON.stringify(role.warehouse),
		}),
};
