/*
 * Shows one material of a reinforcement's price, with the amount held against the amount needed
 * and a button that opens the ways to get it. The stock is read anew on each call and isn't kept,
 * so whoever shows the row has to call setData again when goods change. The helpers beside the row
 * read the same stock and open the same ways.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { REWARD_GOODS_TYPE as Kind, SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ownedOfNeeded } from "#core/look/amounts";
import { Button } from "#engine/Button";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import type { ReinforcedSoldierRow } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { openView } from "#utils/ui";

export type MaterialCost = NonNullable<ReinforcedSoldierRow["Item"][number]>;

const stockOf = ({ ident }: MaterialCost) =>
	app.role.material.getMaterialCountById(ident);

/**
 * Holding exactly the amount needed is enough: 5 of 5 passes, 4 of 5 doesn't.
 */
export const canDo = (cost: MaterialCost) => stockOf(cost) >= cost.num;

export const showSources = ({ ident }: MaterialCost) =>
	openView(V.ITEM_WAY_VIEW, ident, SWEEP_POP_TYPE.ELITE);

/** A material that a reinforcement takes, and the way to more of it. */
export class GeneralArmyIntensifyCostItem extends ListItem<MaterialCost> {
	override setData(cost: MaterialCost): void {
		const { node } = this;
		node
			.part("goods", GoodsItem)
			.setData(Goods.getCostInfoNew(Kind.MATERIAL, cost.ident, 1));
		node.part("count", RichText).text = ownedOfNeeded(stockOf(cost), cost.num);
		node.part("btnGetWay", Button).onClick(() => showSources(cost));
	}
}
