/*
 * Shows one window for two rewards, that for time online and that for time away, told apart by the
 * kind given to init. An online reward may still have to wait: a countdown rewrites the note and
 * frees the button at its end, while an offline one is ready at once. A tap sends the request, and
 * the window closes when the answer for its own kind arrives.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { EventEnum } from "#core/enum/EventEnum";
import {
	REWARD_DIALOG_TYPE as Reward,
	SHOW_DOWN_TIME_TYPE,
} from "#core/enum/TypeEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { followLevels, receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { OnlineCounter } from "#modules/menu/OnlineCounter";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { offlineAmount } from "#rules/timeRewardRules";
import type { CostInfoData } from "#utils/CostInfoData";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { describeRewards } from "#utils/describeRewards";
import { Goods } from "#utils/Goods";
import { warn } from "#utils/ui";

/** The reward for having stayed, or for having been away. */
export class RewardDialogView extends PopView {
	private kind: number = Reward.ONLINE;

	/**
	 * Must come before onLoad, which takes the title, the wait and the rewards from the kind.
	 */
	override init(kind: number): void {
		this.kind = kind;
	}

	override onLoad(): void {
		const isOnline = this.kind === Reward.ONLINE;
		this.node.part("bg", PopupFrame).title = isOnline ? "在线奖励" : "离线收益";
		followLevels(this, () =>
			this.node.part("bg/body/rewards", GoodsRow).show(this.rewards()),
		);
		this.button.onClick(() => {
			// The wait is read at the tap, not when the button was drawn. While seconds are left,
			// the tap brings the same note as a warning and sends nothing.
			if (this.left) warn(this.noteFor(this.left));
			else send(P.C_2_S_ONLINE_REWARD, { rewardType: this.kind });
		});
		receive(this, P.S_2_C_ONLINE_REWARD_OK, ({ rewardType }) => {
			// Both kinds share this answer, so one meant for the other kind must not close this
			// window.
			if (rewardType !== this.kind) return;
			// The next one, if there is one, brings the button back.
			if (isOnline) events.emit(EventEnum.HIDE_BTN_ONLINE_REWARD);
			this.disposeSelf();
		});
		this.node.part("bg/body/note", Countdown).run(() => this.left, {
			format: (left) => this.noteFor(left),
			onEnd: () => this.drawButton(),
		});
		// The button's first state is set here, as onEnd sets it again just when the countdown is
		// over.
		this.drawButton();
	}

	private get button(): PushButton {
		return this.node.part("bg/body/btnDraw", PushButton);
	}

	private get index() {
		return app.role.activity.getOnlineRewardIndexData(this.kind);
	}

	/** Seconds until it can be drawn. */
	private get left(): number {
		return this.kind === Reward.ONLINE ? OnlineCounter.left : 0;
	}

	private noteFor(left: number): string {
		// Time away has no countdown, so its note tells the hours instead and ignores the seconds
		// given.
		if (this.kind === Reward.OFFLINE)
			return `主公离开了${this.index?.leaveTime ?? 0}小时，城中积攒了这些`;
		const time = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.COLON);
		return left ? `再过 ${time} 可领取` : "主公辛劳，请收下这些";
	}

	private drawButton(): void {
		this.button.isReady = !this.left;
	}

	private rewards(): CostInfoData[] {
		const { index } = this;
		// Without data for this kind the row is shown empty.
		if (!index) return [];
		const { onlineRewardJson } = app.staticData;
		if (this.kind === Reward.ONLINE)
			return describeRewards(
				onlineRewardJson.getOnlineInfoById(index.ident)?.Reward ?? [],
			);
		// The table holds base values; offlineAmount turns each into the amount for the hours away
		// and the role's present level, which is why the row is filled through followLevels.
		const goods = onlineRewardJson.getOfflineRewardsById(index.ident) ?? [];
		return goods.map(({ costType, value }) =>
			Goods.getCostInfo(
				costType,
				offlineAmount(value, index.leaveTime, app.role.level),
			),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.REWARD_DIALOG_VIEW]: RewardDialogView;
	}
}
