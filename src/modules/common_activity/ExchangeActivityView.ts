/*
 * Lists exchange offers as rows of required goods, rewards and a button, and carries out the
 * exchange that the player taps. rows() builds the rows from the rules, the goods owned and the
 * exchanges already made, so each event that may change these leads to a redraw. A tap goes
 * through refusalOf again before exchanging() describes the price and the question. Only the run
 * of that action hands the offer's index and the units to give to app.role.activity.exchanges.
 */
import {
	type Offers,
	ownedOf,
	requiresOf,
	rewardsOf,
	unitsOf,
} from "#cache/activity/exchanges";
import { goalsOf } from "#cache/activity/goals";
import { MavoPath } from "#config/MavoPath";
import { OperationTypeNum } from "#core/enum/ActivityEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import type { RewardRow } from "#modules/activity/CommonActivityRewardItemView";
import { amountText } from "#modules/activity/RewardCell";
import { whileRulesHold } from "#modules/activity/watchRules";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";

/** Goods for goods, each offer a limited number of times. */
export class ExchangeActivityView extends CommonActivityPartBase<Offers> {
	protected override _addEvents(): void {
		onGoodsChange(this, this.redraw);
		listen(this, EventEnum.EQUIP_ADD_NEW_EQUIPMENT, this.redraw);
		listen(this, EventEnum.EQUIP_DELETE_FINISHED, this.redraw);
		receive(this, P.S_2_C_SEA_FEST_EXCHANGE_GIFT, () => this.redraw());
	}

	protected override head(): PanelHead {
		return {
			banner: `${MavoPath.ACTIVITY_UI}img_banner_100`,
			text: lang("allactivity.haixian.exchange.text1"),
			columns: [
				lang("allactivity.exchangeneed"),
				lang("allactivity.exchangegift"),
				lang("allactivity.operation"),
			],
		};
	}

	protected override rows(rules: Offers): RewardRow[] {
		return goalsOf(rules).map(([key, offer]) => {
			// The rules' keys are text, while countOf and make take the index as a number.
			const index = Number(key);
			const requires = requiresOf(offer);
			return {
				requires: requires.map((info) => ({ info, text: countText(info) })),
				rewards: rewardsOf(offer),
				note: `${timesText()}： ${lang("dialog.smelting.text12", madeOf(index), offer.count)}`,
				operation: {
					label: OperationTypeNum.EXCHANGE,
					refusal: refusalOf(index, offer),
					// The refusal is worked out once more here, because goods or counts may have
					// changed since the row was drawn. A text refuses, and only without one is
					// there an action to pay for.
					run: () =>
						spend(
							whileRulesHold(
								ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW,
								() => refusalOf(index, offer) ?? this.exchanging(index, offer),
							),
						),
				},
			};
		});
	}

	private exchanging(index: number, offer: Offers[number]): PaidAction {
		const requires = requiresOf(offer);
		// Every entry ends with a space, because the question joins them without a separator.
		const given = requires.map(
			({ type, ident, name, num }) =>
				`${StringUtil.rich(name, app.staticData.types.getQualityColorLight(Goods.getQualityByType(type, ident)))}${StringUtil.rich(`*${num}`, colors.title)} `,
		);
		return {
			price: requires.map(({ type, ident, num }) => ({
				kind: type,
				ident,
				amount: num,
			})),
			isOnlyNamed: true,
			question: `${lang("superbusiness.exchangegoods")} ${given.join("")}${lang("allactivity.exchangegift")}？`,
			consumeTip: ConsumeTipEnum.SEAFOOD_ACTIVITY_EXCHANGE,
			target: index,
			// The price tells only kinds and amounts, but make needs the dbId of each unit. They
			// are looked up when the action runs, so they fit the bag as it is then and not as it
			// was when the question was put.
			run: () =>
				app.role.activity.exchanges.make(
					index,
					unitsOf(requires).map(({ dbId }) => dbId),
				),
		};
	}
}

const timesText = () =>
	lang("athletics.exchange.text4") + lang("redEnvelopeList:text05");

const madeOf = (index: number) => app.role.activity.exchanges.countOf(index);

/** Why the exchange can't be made, if there is a reason. */
function refusalOf(index: number, offer: Offers[number]): string | undefined {
	// The limit is checked before the goods, so an offer used 3 times out of 3 says so even when
	// goods are short as well.
	if (madeOf(index) >= offer.count) return `${timesText()}已用完`;
	const short = requiresOf(offer).find((info) => ownedOf(info) < info.num);
	// Only the first good that is short is named. When find returns nothing, the result is
	// undefined, which means that there is no refusal.
	return short && `${short.name}不足`;
}

/**
 * A resource shows just the amount needed, any other good shows owned/needed. With 3 owned and 2
 * needed the text is 3/2 in the gain colour; owning exactly enough counts as enough too.
 */
function countText(info: CostInfoData): string {
	const owned = ownedOf(info);
	const text = Goods.getIsRes(info.type)
		? amountText(info.num)
		: `${StringUtil.toLocalNumeric(owned)}/${info.num}`;
	return StringUtil.rich(
		text,
		owned >= info.num ? colors.gain : colors.shortage,
	);
}
