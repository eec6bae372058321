import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { CostInfoData } from "./CostInfoData";
import { Goods } from "./Goods";
import { goodsIcon } from "./goodsText";
import { toastGain } from "./ui";

/** A reward as a draw's answer names it. */
interface DrawnReward {
	readonly cost_type: number;
	readonly item_id: number;
	readonly value: number;
}

/** Shows a toast about goods that the player has gained, behind a text such as "获得". */
export function showGain(
	info: Pick<CostInfoData, "icon" | "name" | "num">,
	intro = "",
	num: number | string = info.num,
): void {
	toastGain(`${intro}${goodsIcon(info)}${info.name}*${num}`);
}

/** The same by the goods' kind. Without an amount, `ident` is the amount of a resource. */
export const showReward = (kind: number, ident: number, amount = 0): void =>
	showGain(Goods.getCostInfoNew(kind, ident, amount));

/** Goods that were drawn. The server names equipment by its database id. */
export function describeDrawn({
	cost_type,
	item_id,
	value,
}: DrawnReward): CostInfoData {
	const ident =
		cost_type === Kind.EQUIPMENT
			? (app.role.equipment.allEquipList.get(item_id)?.id ?? 0)
			: item_id;
	const info = Goods.getCostInfoNew(cost_type, ident, value);
	info.name ||= app.staticData.types.getCostTypeAttrById(cost_type, "name");
	return info;
}
