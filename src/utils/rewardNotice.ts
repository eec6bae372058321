import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Goods } from "./Goods";
import { goodsText } from "./goodsText";

/** Shows a toast about goods that the player has gained. Without an amount, `ident` is the amount of a resource. */
export function showReward(kind: number, ident: number, amount = 0): void {
	const info = Goods.getCostInfoNew(kind, ident, amount);
	app.ui.showHyperText(
		goodsText(info, `${info.name}*${info.num}`),
		HYPER_TEXT_TYPE.GET_REWAED,
	);
}
