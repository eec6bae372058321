import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { BuildEnum } from "#core/enum/BuildEnum";
import { EQUIP_ACTION } from "#core/enum/ItemEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { Price, Pricing } from "#rules/intensifyCost";
import { lang } from "#static_data/lang";
import type { GoodsPrice } from "#utils/price";

export function pricingOf(item: EquipmentData): Pricing {
	const { types } = app.staticData;
	return {
		quality: item.qualityType,
		increase: item.effectIncrease,
		costCoefficient: types.getItemType(item.type).costCoefficient ?? 0,
		coef: types.getItemQuality(item.qualityType).coef,
		roleLevel: app.role.level,
	};
}

/** No item is strengthened beyond the level of the shop. */
export const levelCap = (): number =>
	app.role.mainCity.getBuildLevelById(BuildEnum.SHOP);

/** Silver and orange jade as a price to check or show. */
export const asGoods = ({ coin, jade }: Price): [GoodsPrice, GoodsPrice] => [
	{ kind: Kind.COIN, amount: coin, refusal: lang("dialog.intensify.error2") },
	{
		kind: Kind.ORANGE_JADE,
		amount: jade,
		refusal: lang("superbusiness.orangelack"),
	},
];

/** Asks the server to change an item's level; demotions always name one level. */
export function changeLevel(
	dbId: number,
	action: EQUIP_ACTION,
	levels = 1,
): void {
	const request = send(
		P.C_2_S_EQUIPMENT_ACTION,
		{
			ep_db_id: dbId,
			action_id: action,
			is_force: 1,
			up_level: levels,
		},
		{ countsTaps: true },
	);
	if (action === EQUIP_ACTION.UPGRADE)
		app.role.equipment.levelsAsked.add({ dbId, levels }, request);
}
