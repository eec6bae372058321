/*
 * Offers the day's log-in reward on one card per rate and sends the draw for the rate chosen. The
 * window reads limits and rewards from the role's activity data on every draw, and redraws on the
 * log-in reward event and when goods change. Each card shows itself and hands its tap back to the
 * window, which decides between a question about VIP and a paid draw.
 */
import {
	loginRewardAt,
	type RewardData,
	type VipLimitData,
} from "#cache/activity/loginReward";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { fillPlaces } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { canPay } from "#utils/price";
import { type PaidAction, spend } from "#utils/spend";
import { openView } from "#utils/ui";

/** The day's log-in reward, to be drawn at one of up to three rates. */
export class LoginRewardUI extends PopView {
	override onLoad(): void {
		listen(this, EventEnum.MENU_BTN_LOGIN_REWARD, () => this.draw());
		onGoodsChange(this, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { limits, rewards } = app.role.activity.getLoginRewardDatas();
		const cards = this.node.all(LoginRateCard);
		// The last limit within reach gets the gilt button. The slice keeps the choice among rates
		// that have a card: with three cards and the first two within reach, the second is gilt.
		const best = limits.slice(0, cards.length).findLast(isWithinReach);
		fillPlaces(cards, limits, (card, limit) =>
			card.show(limit, rewards, limit === best, () =>
				spend(() => this.drawing(limit)),
			),
		);
	}

	private drawing({ rate, vipLv, vipCost }: VipLimitData): PaidAction {
		// A VIP level too low comes before any price: the question leads to the pay window and
		// nothing is drawn.
		if (app.role.vipLevel < vipLv)
			return {
				question: lang("login.reward.viplv", vipLv, rate),
				run: () => openView(V.PAY_VIEW),
			};
		return {
			price: vipCost,
			refusal: lang("train.auto.train.text4"),
			target: rate,
			run: () => {
				send(P.C_2_S_ACTIVITY_DAILY_REWARD_DRAW, { rate });
				this.disposeSelf();
			},
			// Asks the activity data whether the reward is still offered; once it is not, the draw
			// counts as dealt with.
			onDealt: () => !app.role.activity.checkShowLoginReward(),
		};
	}
}

/** One rate: what it brings, and what it takes. */
export class LoginRateCard extends Component {
	show(
		limit: VipLimitData,
		rewards: readonly RewardData[],
		isBest: boolean,
		draw: () => void,
	): void {
		const { node } = this;
		const { rate } = limit;
		// Takes in both the VIP level and the gold, so a card can be unready though its VIP level
		// is met.
		const isOpen = isWithinReach(limit);
		node
			.part("goods", GoodsLine)
			.show(rewards.map((reward) => loginRewardAt(reward, rate)));
		node.part("lbGold", Label).setFields({
			text: conditionOf(limit),
			color: isOpen ? colors.title : colors.shortage,
		});
		node
			.part("btnReward", Button)
			.onClick(() => openView(V.LOGIN_REWARD_DETAIL_VIEW, rewards, rate));
		node
			.part("btnGet", PushButton)
			.onClick(draw)
			.setFields({
				text: lang("loginreward.dialog.text19", rate),
				kind: isBest ? "gilt" : "patina",
				isReady: isOpen,
			});
	}
}

const isWithinReach = ({ vipLv, vipCost }: VipLimitData) =>
	app.role.vipLevel >= vipLv && canPay(vipCost);

/**
 * Names one condition, the VIP level first while it is missing, then the cost. With vipLv 0 and
 * vipCost 20 the text names the 20; with both 0 it says that anybody may draw.
 */
function conditionOf({ vipLv, vipCost }: VipLimitData): string {
	if (app.role.vipLevel < vipLv) return lang("vip.error.text1", vipLv);
	if (vipCost > 0) return lang("city.shape.text13", vipCost);
	return vipLv ? `VIP${vipLv}专享` : "人人可领";
}
