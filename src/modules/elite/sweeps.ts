/*
 * Works out what sweeps bring and lets the player choose how many to make. offerSweeps opens the
 * number window, whose callbacks compute the tip and the goods again for each number. On
 * confirmation the number passes through spend to the caller's sweep function, which does the
 * sending.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { sweptAmount } from "#rules/campaignRules";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { EliteMaxInfo } from "#utils/EliteMaxInfo";
import { Goods } from "#utils/Goods";
import { spend } from "#utils/spend";
import { openView } from "#utils/ui";

/** What so many sweeps of an elite campaign bring. */
export function sweptGoods(ident: number, times: number): CostInfoData[] {
	// A campaign without a row or without rewards gives an empty list.
	const rewards = app.staticData.eliteCard.getItemById(ident)?.Reward ?? [];
	// The amount for one sweep depends on the role's level and is multiplied by times: 50 for one
	// sweep makes 150 for three.
	return rewards.map((reward) =>
		Goods.getCostInfoNew(
			reward.costType,
			reward.value,
			times * sweptAmount(reward, app.role.level),
		),
	);
}

/** Lets the player choose how many of the attacks left sweep an elite campaign. */
export function offerSweeps(
	ident: number,
	left: number,
	sweep: (times: number) => void,
): void {
	const name = app.staticData.eliteCfg.getItemById(ident)?.name ?? "";
	openView(
		V.ELITE_MAX_VIEW,
		new EliteMaxInfo({
			type: EliteMaxInfo.AT_ONCE,
			title: lang("dialog.supercampaign.text34"),
			max_value: left,
			tips_callback: ({ cur_value }) =>
				`扫荡${name} ${cur_value} 次，剩余 ${left} 次`,
			goods_callback: ({ cur_value }) => sweptGoods(ident, cur_value),
			// Takes the number from the info and ignores its text form, so nothing has to be
			// parsed.
			ok_callback: (_text, { cur_value }) =>
				spend(() => ({
					target: `sweeping ${name}`,
					run: () => sweep(cur_value),
				})),
		}),
	);
}
