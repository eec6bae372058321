import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { CostInfoData } from "./CostInfoData";
import { Goods } from "./Goods";
import { goodsIcon } from "./goodsText";

/** Shows a toast about goods that the player has gained, behind a text such as "获得". */
export function showGain(
	info: Pick<CostInfoData, "icon" | "name" | "num">,
	intro = "",
	num: number | string = info.num,
): void {
	app.ui.showHyperText(
		`${intro}${goodsIcon(info)}${info.name}*${num}`,
		HYPER_TEXT_TYPE.GET_REWAED,
	);
}

/** The same by the goods' kind. Without an amount, `ident` is the amount of a resource. */
export const showReward = (kind: number, ident: number, amount = 0): void =>
	showGain(Goods.getCostInfoNew(kind, ident, amount));
