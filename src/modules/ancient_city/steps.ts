import { AncientCity } from "#cache/AncientCity";
import type { AncientReward } from "#cache/ancient_city/AncientCityMsg";
import type { AncientBattleType } from "#core/enum/AncientCityEnum";
import type { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { AncientTradeRow, Reward } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { picturePath } from "#utils/picturePath";
import { StringUtil } from "#utils/StringUtil";
import type { PaidAction } from "#utils/spend";
import { openView, warn } from "#utils/ui";

/** What the views of the ancient city share. */

export const goodsOfReward = ({ cost_type, id, value }: AncientReward) =>
	Goods.getCostInfoNew(cost_type, id, value);

export const goodsOfRow = ({ costType, value, num }: Reward, times = 1) =>
	Goods.getCostInfo(costType, value, (num || 1) * times);

/** The goods that a merchant offers to the role. */
export function goodsOnOffer(
	table: "AncientTrade" | "AncientGoldTrade",
): AncientTradeRow[] {
	return Object.values(app.staticData.getByName(table)?.json.Item ?? {}).filter(
		({ levelLimit }) => levelLimit <= app.role.level,
	);
}

/** The portrait of who guards a layer; without one, of who guards the present one. */
export function guardPicture(layer = AncientCity.instance.layer): string {
	const { curCityId } = AncientCity.instance;
	return picturePath(app.staticData.ancientCity.getNpc(curCityId, layer)?.icon);
}

/** A step of an exploration that the player pays gold for. */
export function paidStep(
	price: number,
	question: string,
	consumeTip: ConsumeTipEnum,
	step: () => void,
): PaidAction {
	const { msg, layer } = AncientCity.instance;
	const run = () => msg.once(step);
	return { price, question, consumeTip, target: layer, run };
}

/** "… costs 5 gold, go on?" */
export const costQuestion = (key: string, price: number): string =>
	`${lang(key)}${StringUtil.goldstr(price)}，${lang("notice.delcdtime2")}`;

/** There is none behind the last one, unless its secret room is repaired. */
export function enterNextLayer(): void {
	const { msg, curCityId, layer, isAtEnd } = AncientCity.instance;
	if (!isAtEnd) msg.enterSceneReq(curCityId, layer + 1);
}

/** Opens the window that waits behind the last layer. */
export function openEnding(): void {
	if (AncientCity.instance.hasRoomAhead) openView(V.ANCIENT_CITY_SECRET_ROOM);
	else openView(V.ANCIENT_CITY_FINAL_REWARD);
}

/** Puts players and merchants to the player, while the view leads the exploration. */
export function openMeetings(view: Component, leads: () => boolean): void {
	const windows = [
		[EventEnum.ON_ANCIENT_MEET_PLAYER, V.ANCIENT_CITY_PLAYER],
		[EventEnum.ON_ANCIENT_MEET_MERCHANT, V.ANCIENT_CITY_MERCHANT],
		[EventEnum.ON_ANCIENT_MEET_GOLD_MERCHANT, V.ANCIENT_CITY_GOLD_MERCHANT],
	] as const;
	for (const [event, window] of windows)
		listen(view, event, () => {
			if (leads()) openView(window);
		});
}

/** Runs the job with the outcome of each fight of this kind, once its replay has closed. */
export function afterFight(
	view: Component,
	kind: AncientBattleType,
	job: (isWon: boolean) => void,
): void {
	let outcome: boolean | undefined;
	listen(view, EventEnum.ON_ANCIENT_BATTLE_RES, ({ battle_type, res }) => {
		if (battle_type === kind) outcome = res;
	});
	listen(view, EventEnum.BATTLE_SINGLE_EXIT, () => {
		const isWon = outcome;
		outcome = undefined;
		if (isWon !== undefined) job(isWon);
	});
}

export function warnOfLostJade(view: Component): void {
	listen(view, EventEnum.ON_ANCIENT_LOSE_JADE, ({ cost_type }) => {
		const { name } = Goods.getCostInfo(cost_type, 1);
		warn(lang("dialog.ancientCity.text64", name, 1));
	});
}
