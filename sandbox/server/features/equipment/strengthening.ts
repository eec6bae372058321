/*
 * Raises and lowers the level of equipment through a single request. The handler finds the item,
 * act picks the change, and the Price that comes back is both the result and the refund to report,
 * with null for a refusal. Costs and refunds come from the same pricing data, and are worked out
 * from the old level before the new one is stored. After a change the wearer's values are sent.
 */
import { BuildEnum } from "#core/enum/BuildEnum";
import { EQUIP_ACTION as Action } from "#core/enum/ItemEnum";
import { isEquipment } from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	demotionRefund,
	type Price,
	type Pricing,
	upgradeCost,
} from "#rules/intensifyCost";
import { table } from "#sandbox/content/pack";
import { type Item, isLocked, rowOf } from "../../bag/Item";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { buildingLevel } from "../city";
import { itemOf, items } from "../items";
import { sendWearers } from "./wearing";

/** Kinds of chapter tasks. */
const STRENGTHENINGS = 2;
const BEST_LEVEL = 13;
/**
 * An upgrade that succeeds returns this and not null, which would be reported as a failure.
 */
const NO_REFUND: Price = { coin: 0, jade: 0 };

/** Equipment gains levels for silver and orange jade, and gives them back. */
export const strengthening = new Feature("strengthening");

strengthening.measure(STRENGTHENINGS, (role) => role.count("strengthen"));
// The 0 gives an empty bag a best level of 0; Math.max of nothing is -Infinity.
strengthening.measure(BEST_LEVEL, (role) =>
	Math.max(0, ...items.of(role).list.map(({ level }) => level)),
);

strengthening.on(P.C_2_S_EQUIPMENT_ACTION, (role, request) => {
	const { ep_db_id, action_id, up_level } = request;
	const item = itemOf(role, ep_db_id);
	// Equipment that expires can be neither raised nor lowered.
	const isFit = item && isEquipment(rowOf(item)) && !item.expiresAt;
	const refund = isFit ? act(role, item, action_id, up_level) : null;
	if (item && refund) sendWearers(role, item.general);
	return reply(P.S_2_C_EQUIPMENT_ACTION, {
		ret: refund ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
		ep_db_id,
		action_id,
		packet_para: 0,
		ep_level: item?.level ?? 0,
		jade: refund?.jade ?? 0,
		add_money: refund?.coin ?? 0,
	});
});

/** Returns what the role got back, or null when the action is refused. */
function act(role: Role, item: Item, action: number, levels: number) {
	if (action === Action.UPGRADE) return upgrade(role, item, levels);
	if (action === Action.DEMOTION) return demote(role, item, item.level - 1);
	// A full demotion goes down to level 1, not 0, and unknown actions are refused.
	return action === Action.DEMOTION_ALL ? demote(role, item, 1) : null;
}

function upgrade(role: Role, item: Item, levels: number): Price | null {
	const level = item.level + levels;
	// Without the lower bound, a request for 0 or fewer levels could pass as an upgrade. The
	// shop's level caps the result: at shop level 60, an item of level 58 can gain 2 but not 3.
	if (levels < 1 || level > buildingLevel(role, BuildEnum.SHOP)) return null;
	const price = upgradeCost(pricingOf(role, item), item.level, level);
	if (!role.pay(...asGoods(price))) return null;
	item.level = level;
	// Counts levels, not requests, so one upgrade by 5 adds 5 to the task.
	role.did("strengthen", levels);
	return NO_REFUND;
}

function demote(role: Role, item: Item, level: number): Price | null {
	// Level 1 is the floor, so a single demotion never goes below it.
	if (item.level <= 1 || isLocked(item)) return null;
	const refund = demotionRefund(pricingOf(role, item), item.level, level);
	item.level = level;
	role.gain(...asGoods(refund));
	return refund;
}

function pricingOf(role: Role, item: Item): Pricing {
	const { qualityType: quality, type } = rowOf(item);
	const { Item: kinds, ItemQuality: qualities } = table("Types");
	// Found by quality and type together; without such a row the increase is 0.
	const row = Object.values(table("Intensify").Intensify).find(
		({ qualityType, itemType }) => qualityType === quality && itemType === type,
	);
	return {
		quality,
		increase: row?.increase ?? 0,
		costCoefficient: kinds[0]?.Type[type]?.costCoefficient ?? 0,
		coef: qualities[0]?.Type[quality]?.coef,
		roleLevel: role.level,
	};
}

const asGoods = ({ coin, jade }: Price) => [
	{ type: Kind.COIN, num: coin },
	{ type: Kind.ORANGE_JADE, num: jade },
];
