import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { BackActivityTable } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";

/** A day's box or a task. */
type Row = Pick<BackActivityTable["Day"][number], "Reward">;

export const rewardsOf = (row?: Row): CostInfoData[] =>
	(row?.Reward ?? []).map(({ costType, value, rate, num }) =>
		Goods.getCostInfo(costType, value, rate, num),
	);

export function toastRewardsOf(row?: Row): void {
	for (const info of rewardsOf(row))
		app.ui.showHyperText(
			lang("lucydial.getreward") + goodsText(info),
			HYPER_TEXT_TYPE.GET_REWAED,
		);
}
