import { AppointType } from "#core/enum/AppointEnum";
import { BuildEnum } from "#core/enum/BuildEnum";
import { INTENSIFY_JADE_LV } from "#core/enum/ItemEnum";
import { isEquipment } from "#core/enum/itemKinds";
import { REWARD_GOODS_TYPE as Kind, TECH_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import { talkPrice } from "#rules/tavernRules";
import { techCap, techOpenLevel } from "#rules/techRules";
import { table } from "#sandbox/content/pack";
import { rowOf } from "#sandbox/server/bag/Item";
import { buildingLevel } from "#sandbox/server/features/city";
import { techLevel } from "#sandbox/server/features/estate/research";
import { tavern } from "#sandbox/server/features/estate/tavern";
import { roster } from "#sandbox/server/features/generals/roster";
import { orders } from "#sandbox/server/features/orders";
import { freeDrawsLeft } from "#sandbox/server/features/store/draws";
import { shop } from "#sandbox/server/features/store/shop";
import type { TechRow } from "#static_data/Tables";
import type { Habit } from "./Habit";

/** Level of a formation at which its last place opens. */
const LAST_PLACE = 30;

/** A formation with more places first, then always the lowest technology, until the merit is spent. */
export const study: Habit = ({ role, ask }) => {
	const { techId } =
		table("Formation").Formation[roster.of(role).defaultFormation] ?? {};
	const rank = (row: TechRow) => {
		const level = techLevel(role, row);
		return row.ident === techId && level < LAST_PLACE ? 0 : 1 + level;
	};
	const rows = Object.values(table("Tech").Tech).filter(
		(row) => row.type === TECH_TYPE.COMMON && techOpenLevel(row) <= role.level,
	);
	for (;;) {
		const open = rows.filter(
			(row) =>
				techLevel(role, row) <
				techCap(row, buildingLevel(role, BuildEnum.MILITARY)),
		);
		const [next] = open.sort((a, b) => rank(a) - rank(b));
		if (!next) return;
		const level = techLevel(role, next);
		ask(P.C_2_S_TECHNOLOGY_INTERSIFY, { id: next.ident, level });
		if (techLevel(role, next) === level) return;
	}
};

export const harvest: Habit = ({ ask }) => ask(P.C_2_S_FRAM_HARVEST, {});

export const buyOrders: Habit = ({ role, ask }) => {
	if (!Formula.getBuyOrderCost(orders.of(role).bought))
		ask(P.C_2_S_BUY_MILITARY_ORDERS, {});
};

/** The part of what he has that a player spends on one thing, and how many levels equipment may be old. */
const SPENT = 1 / 3;
const OLD = 20;

/** Buys for silver and food; gold goes elsewhere. */
export const shopping: Habit = ({ role, ask }) => {
	ask(P.C_2_S_SHOP_ITEM_INFO, {});
	for (const id of shop.of(role).offered) {
		const row = table("ShopItem").ShopItem[id];
		if (!row || row.buyType === Kind.GOLD) continue;
		if (row.buyCost > SPENT * role.amount(row.buyType)) continue;
		const isGear =
			row.resourceType === Kind.EQUIPMENT &&
			isEquipment(rowOf({ kind: row.value }));
		if (!isGear || row.openLevel > role.level - OLD)
			ask(P.C_2_S_SHOP_ITEM_BUY, { id });
	}
};

/** The day's free talks with the guests of the tavern; who is courted often joins him. */
export const visitTavern: Habit = ({ role, ask }) => {
	ask(P.C_2_S_TAVERN_LOAD_TAVERN_INFO, {});
	for (const { npcId: id, npcType } of tavern.of(role).guests ?? [])
		if (!talkPrice(tavern.of(role).talks))
			ask(P.C_2_S_TAVERN_TALK_WITH_NPC, { id, npcType });
};

const TIERS = [
	AppointType.BT_SILVER,
	AppointType.BT_GOLD,
	AppointType.BT_FINAL,
];

export const drawFree: Habit = ({ role, ask }) => {
	for (const cost_type of TIERS)
		for (let left = freeDrawsLeft(role, cost_type); left > 0; left--)
			ask(P.C_2_S_APPOINT_ITEM, { cost_type, is_auto: 0 });
};

/** Strengthening takes jade from some level on; with so much of it nobody looks for more. */
const ENOUGH_JADE = 10_000;
/** Nobody taps for longer. */
const TENFOLD_DRAWS = 10;

/** Turns silver into jade for strengthening. */
export const drawJade: Habit = ({ role, ask }) => {
	if (role.level < INTENSIFY_JADE_LV.BEGIN_LV) return;
	for (let i = 0; i < TENFOLD_DRAWS; i++)
		if (role.amount(Kind.ORANGE_JADE) < ENOUGH_JADE)
			ask(P.C_2_S_APPOINT_ITEM, {
				cost_type: AppointType.BT_SILVER,
				is_auto: 1,
			});
};
