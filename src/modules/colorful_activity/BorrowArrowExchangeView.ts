/*
 * Lists the goods that the boat's points can buy and sends the purchases. The view keeps no state
 * of its own: every draw rebuilds the offers from app.role.borrowArrow, and the events just cause
 * another draw. Taking an offer opens a number picker that works with the index, price and
 * remainder of that draw, and the confirmed number goes through spend to the server. The success
 * event then shows the goods and draws again.
 */
import { listedRewards } from "#cache/activity/rewards";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { onNewRules, whileRulesHold } from "#modules/activity/watchRules";
import { showOffers } from "#modules/colorful_activity/PointsOffer";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { NumberOpener } from "#utils/NumberOpener";
import { showReward } from "#utils/rewardNotice";
import { StringUtil } from "#utils/StringUtil";
import { ask, spend, whileOpen } from "#utils/spend";
import { warn } from "#utils/ui";

const load = () => send(P.C_2_S_BORROW_ARROWS_EXCHANGE_INFOS, {});

/** Goods for the points that the boat has brought. */
export class BorrowArrowExchangeView extends PopView {
	override onLoad(): void {
		for (const event of [
			EventEnum.BORROW_ARROW_UPDATE,
			EventEnum.BORROW_ARROW_EXCHANGE_UPDATE,
		] as const)
			listen(this, event, () => this.draw());
		listen(this, EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS, ({ id, count }) => {
			// The event's id is read as a position in the exchange rules, the same index that the
			// purchase sends.
			const [goods] = listedRewards(
				app.role.borrowArrow.rules.exchange?.[id]?.rewards ?? [],
			);
			// One purchase may hold several pieces: 3 purchases of 5 pieces each are shown as 15.
			if (goods) showReward(goods.type, goods.ident, count * goods.num);
			this.draw();
		});
		onNewRules(this, ACTIVITY_TYPE.CHEATING_BOAT, () => {
			this.draw();
			load();
		});
		this.draw();
		load();
	}

	private draw(): void {
		const { rules, exchanged, intergate } = app.role.borrowArrow;
		const offers = (rules.exchange ?? []).flatMap(
			({ exchangeCount, military: price, rewards = [] }, index) => {
				const [goods] = listedRewards(rewards);
				// Purchases are counted by the offer's position in the rules, and a missing entry
				// means none so far. A limit of 10 with 3 bought leaves 7.
				const left = exchangeCount - (exchanged.get(index) ?? 0);
				// An offer without goods becomes an empty array, which flatMap drops. The others
				// keep their index from the rules and not their place on the screen, because the
				// request needs the former.
				return goods
					? {
							goods,
							price,
							left,
							take: () => this.offer(index, goods, price, left),
						}
					: [];
			},
		);
		showOffers(this.node, intergate, offers);
	}

	private offer(
		index: number,
		goods: CostInfoData,
		price: number,
		left: number,
	): void {
		const boat = app.role.borrowArrow;
		const buying = whileRulesHold(
			ACTIVITY_TYPE.CHEATING_BOAT,
			(num: number) => ({
				target: [index, num].join(),
				run: () => send(P.C_2_S_BORROW_ARROWS_EXCHANGE_AWARD, { index, num }),
			}),
		);
		NumberOpener.ShowNew(
			Math.min(left, Math.floor(boat.intergate / price)),
			(num) => {
				if (left < 1) warn(lang("exWeapon.text13"));
				else if (!num || boat.intergate < num * price)
					warn(lang("borrow.arrow.text2"));
				else spend(() => buying(num));
			},
			(num) =>
				lang("borrow.arrow.exchange", num * price, goods.name, num * goods.num),
			(picker) => {
				picker.min = 1;
				picker.onMin();
			},
			(picker) =>
				ask(
					whileOpen(picker, () => ({
						question: `${lang("military.exchange.max.tip")}[${StringUtil.rich(goods.name, goods.color)}]`,
						consumeTip: ConsumeTipEnum.MILITARY_EXCHANGE,
						run: () => picker.funMax(),
					})),
				),
		);
	}
}
