import {
	type Offers,
	ownedOf,
	requiresOf,
	rewardsOf,
	unitsOf,
} from "#cache/activity/exchanges";
import { MavoPath } from "#config/MavoPath";
import { OperationTypeNum } from "#core/enum/ActivityEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import type { RewardRow } from "#modules/activity/CommonActivityRewardItemView";
import { goalsOf } from "#modules/activity/goalRows";
import { amountText } from "#modules/activity/RewardCell";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { MessageBox } from "#utils/MessageBox";
import { StringUtil } from "#utils/StringUtil";

/** Goods for goods, each offer a limited number of times. */
export class ExchangeActivityView extends CommonActivityPartBase<Offers> {
	protected override _addEvents(): void {
		onGoodsChange(this, this.redraw);
		listen(this, EventEnum.EQUIP_ADD_NEW_EQUIPMENT, this.redraw);
		receive(this, P.S_2_C_SEA_FEST_EXCHANGE_GIFT, () => this.answered());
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
			const index = Number(key);
			const requires = requiresOf(offer);
			const made =
				app.role.activity.seaFestLimitNum.find(({ ident }) => ident === index)
					?.num ?? 0;
			const short = requires.find((info) => ownedOf(info) < info.num);
			const times =
				lang("athletics.exchange.text4") + lang("redEnvelopeList:text05");
			return {
				requires: requires.map((info) => ({ info, text: countText(info) })),
				rewards: rewardsOf(offer),
				note: `${times}： ${lang("dialog.smelting.text12", made, offer.count)}`,
				operation: {
					label: OperationTypeNum.EXCHANGE,
					refusal:
						made >= offer.count
							? `${times}已用完`
							: short && `${short.name}不足`,
					run: () => this.ask(index, requires),
				},
			};
		});
	}

	private ask(index: number, requires: readonly CostInfoData[]): void {
		const given = requires.map(
			({ type, ident, name, num }) =>
				`${StringUtil.rich(name, app.staticData.types.getQualityColorLight(Goods.getQualityByType(type, ident)))}${StringUtil.rich(`*${num}`, colors.title)} `,
		);
		const question = `${lang("superbusiness.exchangegoods")} ${given.join("")}${lang("allactivity.exchangegift")}？`;
		MessageBox.Show(question, {
			consumeTip: ConsumeTipEnum.SEAFOOD_ACTIVITY_EXCHANGE,
			success: () =>
				this.request.run(() =>
					send(P.C_2_S_SEA_FEST_EXCHANGE_GIFT, {
						index,
						ep_id: unitsOf(requires).map(({ dbId }) => dbId),
					}),
				),
		});
	}
}

function countText(info: CostInfoData): string {
	const owned = ownedOf(info);
	const text = Goods.getIsRes(info.type)
		? amountText(info.num)
		: `${owned}/${info.num}`;
	return StringUtil.rich(
		text,
		owned >= info.num ? colors.gain : colors.shortage,
	);
}
