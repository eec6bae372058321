/*
 * Shows the day's recharge goal, its rewards and how far the player has come, with one button to
 * pay and one to collect. The panel stores nothing: initData reads the rules from the activity and
 * the gold and state from dailyRecharge each time, and every event that matters leads back to it.
 * A new recharge asks the server for the activity again, and the status update then redraws the
 * panel. Collecting sends a request, and its answer shows the rewards.
 */
import { dailyRecharge } from "#cache/activity/recharges";
import { keyedRewards, toastRewards } from "#cache/activity/rewards";
import { MavoPath } from "#config/MavoPath";
import { GoodsRow } from "#core/common/GoodsRow";
import { RECHARGE_DRAW_STATE } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { ActivityBanner } from "#modules/activity/ActivityBanner";
import { ActivityPanel } from "#modules/activity/ActivityPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";

interface Rules {
	/** Gold to recharge. */
	readonly value: number;
	readonly reward: object;
}

const TYPE = ACTIVITY_TYPE.DAILYRECHARGE;
const MOST_CELLS = 6;

/** One reward a day for recharging enough on that day. */
export class EveryDayActivityView extends ActivityPanel {
	override onLoad(): void {
		const load = () => send(P.C_2_S_ACTIVITY_INFO, { activityType: TYPE });
		this.node.part("buttons/pay", Button).onClick(() => app.role.pay.goToPay());
		this.node.part("buttons/get", Button).onClick(() => this.get());
		listen(this, EventEnum.ACTIVITY_DAY, () => this.initData());
		listen(this, EventEnum.ACTIVITY_STATUS_INFO_UPDATE, ({ activity_type }) => {
			// The event is shared by all activities, so those of other types are left alone.
			if (activity_type !== TYPE) return;
			this.initData();
		});
		receive(this, P.S_2_C_GET_RECHARGE_REWARD, () => this.showDrawn());
		listen(this, EventEnum.NEW_RECHARGE_UPDATE, load);
		load();
	}

	override initData(): void {
		const { node } = this;
		// Until the rules are there, the goal is 0 and the rewards are empty, and the lines below
		// have to cope with that.
		const { value = 0, reward = {} } = rules() ?? {};
		const { gold, state } = dailyRecharge();
		const isDrawn = state === RECHARGE_DRAW_STATE.REWARD_GETED;
		node
			.part("banner", ActivityBanner)
			.show(TYPE, "每日充值达到指定数额，即可领取当日豪礼");
		node
			.part("rewards", GoodsRow)
			.show(keyedRewards(reward).slice(0, MOST_CELLS));
		// The cells are marked after the row has been shown, so that the mark falls on the cells
		// of the present rewards.
		for (const cell of node.need("rewards").all(ItemCell))
			cell.state = isDrawn ? "taken" : "normal";
		// The goal is set in picture digits: 648 fills the first three sprites with 6, 4 and 8 and
		// hides the rest. Without a goal all of them are hidden.
		const digits = value > 0 ? String(value) : "";
		for (const [i, digit] of node.need("header/digits").all(Sprite).entries()) {
			digit.node.active = i < digits.length;
			if (i < digits.length)
				digit.path = `${MavoPath.IMAGES_UI}Activity/ui_d_1109_${digits[i]}`;
		}
		node.part("progress", ProgressBar).progress = Math.min(
			1,
			gold / (value || 1),
		);
		node.part("tips", Label).text = lang("every.day.recharge.text8", gold);
		// Paying is offered until the goal is reached, and not at all while the goal is still 0.
		node.need("buttons/pay").active = gold < value;
		node.part("buttons/get", PushButton).setFields({
			isReady: state === RECHARGE_DRAW_STATE.HAS_REWARD,
			text: isDrawn
				? lang("every.day.recharge.text5")
				: lang("every.day.recharge.text3"),
		});
	}

	private get(): void {
		// The button acts in the other states too: with nothing recharged yet it offers the way to
		// the payment, and once the reward is taken the question comes out as null.
		if (dailyRecharge().state === RECHARGE_DRAW_STATE.HAS_REWARD)
			send(P.C_2_S_GET_RECHARGE_REWARD, {});
		else
			ask(() =>
				dailyRecharge().state === RECHARGE_DRAW_STATE.NOT_CHARGE
					? {
							question: lang("every.day.recharge.text4"),
							run: () => app.role.pay.goToPay(),
						}
					: null,
			);
	}

	private showDrawn(): void {
		// The toast is filled from the rules, because the receiver takes nothing from the answer
		// itself.
		toastRewards(keyedRewards(rules()?.reward ?? {}));
		this.initData();
	}
}

/**
 * Can stand below the class because it is called from methods, which run after the whole module
 * has been evaluated.
 */
const rules = () => app.role.activity.getActivityInfo<Rules>(TYPE);
