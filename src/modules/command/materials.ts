/*
 * Turns material ids and amounts into the forms that item cells, prices and wishes need.
 */
import { MavoPath } from "#config/MavoPath";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { Materials } from "#rules/troopRules";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import type { GoodsPrice } from "#utils/price";

const { MATERIAL } = Kind;

export const countOf = (id: number) =>
	app.role.material.getMaterialCountByMaterialId(id);

export function materialInfo({ id, num }: Materials): CostInfoData {
	// The amount is written onto the object that getCostInfo returned, and that same object is
	// handed on.
	return Object.assign(Goods.getCostInfo(MATERIAL, id, num), { num });
}

/**
 * The refusal text is made with the amount asked for, not with what is lacking: a price of 5 says
 * 5 even if the role has 4.
 */
export const materialPrice = ({ id, num }: Materials): GoodsPrice => ({
	kind: MATERIAL,
	ident: id,
	amount: num,
	refusal: lang("command.tip19", num),
});

/** Name and picture of a wish: a material, or 0 for any. */
export const wishLook = (id: number): Pick<CostInfoData, "name" | "icon"> =>
	id
		? materialInfo({ id, num: 1 })
		: {
				name: lang("rich.house.random"),
				icon: `${MavoPath.IMAGES_UI}material/jrbd_020`,
			};
