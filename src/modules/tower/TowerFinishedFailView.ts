/*
 * Shows the result of a tower fight in one popup that serves both a pass and a loss. init picks
 * the body: a pass lists its rewards and counts down to the next floor, while a loss offers to
 * continue, free at first and for a price afterwards. Continuing only sends a request, and the
 * popup closes once the server answers with ret 0. Leaving by a button also tells the server and
 * hides the fight view, whereas the end of the countdown closes just this popup and announces the
 * next floor.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { GoodsRow } from "#core/common/GoodsRow";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MavoCostEnum } from "#core/enum/MavoCostEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { PopView } from "#core/view/PopView";
import { receive, tellOutcome } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	CONTINUE_PRICE,
	type FloorReward,
	FREE_CONTINUES,
} from "#rules/towerRules";
import { lang } from "#static_data/lang";
import { describeRewards } from "#utils/describeRewards";
import { canPay } from "#utils/price";
import { tellRefusal } from "#utils/refusal";
import { spend } from "#utils/spend";

type PassRecord = Pick<
	ReceivedRecord<typeof P.S_2_C_PASS_TRIALS_TOWER_LAYER>,
	"layReward"
>;

const SECONDS_TO_NEXT_FLOOR = 3;

/** Follows a lost fight, with the offer to continue, or a passed floor, with its rewards. */
export class TowerFinishedFailView extends PopView {
	/** `failures` are those on the floor before this result. */
	override init(
		isPassed: boolean,
		record: PassRecord | null,
		failures: number,
		_isAuto = false,
		floor = 0,
	): void {
		this.node.need("bg/body/passed").active = isPassed;
		this.node.need("bg/body/failed").active = !isPassed;
		const buttons = this.node.part("bg/body/buttons", ConfirmRow);
		if (isPassed) {
			buttons.setFields({ single: true, confirmText: "#2214#" });
			buttons.confirm.kind = "patina";
			// After a pass the single button leaves the tower. Going on to the next floor is the
			// countdown's work.
			buttons.onConfirm(() => this.exit());
			// A pass without a record is shown with an empty reward list.
			this.showPassed(record?.layReward ?? [], floor);
		} else {
			buttons.onConfirm(() => this.goOn(failures)).onCancel(() => this.exit());
			this.showFailed(failures);
		}
	}

	override onLoad(): void {
		// A refusal leaves the popup open, so the player can still try again or leave.
		receive(this, P.S_2_C_CONTINUE_RUSH_TOWER, ({ ret }) => {
			if (ret === 0) this.disposeSelf();
		});
		tellOutcome(P.S_2_C_CONTINUE_RUSH_TOWER, ({ ret }) => {
			// Lack of gold is named as the reason only if the price can't be paid at this moment;
			// any other refusal passes no reason of its own.
			if (ret)
				tellRefusal(canPay(CONTINUE_PRICE) ? undefined : "seatrade.nogold");
		});
	}

	private showPassed(rewards: readonly FloorReward[], floor: number): void {
		this.node
			.part("bg/body/passed/reward_list", GoodsRow)
			.show(describeRewards(rewards));
		const countdown = this.node.part("bg/body/passed/left_time", Countdown);
		// The top floor has no next one, so a fixed text replaces the countdown and
		// TOWER_ENTER_NEXT_FLOOR is not sent.
		if (floor >= MavoCostEnum.TOWER_MAX_LAYER)
			countdown.stop("已登上试炼塔顶层");
		else
			countdown.run(SECONDS_TO_NEXT_FLOOR, {
				format: (seconds) => lang("tower.enter.notice40", seconds),
				onEnd: () => {
					this.disposeSelf();
					events.emit(EventEnum.TOWER_ENTER_NEXT_FLOOR, { is_force: 0 });
				},
			});
	}

	private showFailed(failures: number): void {
		// Clamped, because failures can outnumber the free continues. If FREE_CONTINUES were 2,
		// failures of 0, 1, 2 and 3 would leave 2, 1, 0 and 0. The price line appears at 0.
		const free = Math.max(0, FREE_CONTINUES - failures);
		this.node.part("bg/body/failed/lb_free_times_val", Label).text = free;
		const price = this.node.part("bg/body/failed/cost_gold", GoodsLine);
		price.node.active = !free;
		price.showPrice(CONTINUE_PRICE);
	}

	private goOn(failures: number): void {
		const run = () => send(P.C_2_S_CONTINUE_RUSH_TOWER, {});
		// The test `failures < FREE_CONTINUES` holds exactly when showFailed counts a free
		// continue, so a price is charged only where one was shown. Keep the two in step.
		spend(() =>
			failures < FREE_CONTINUES
				? { run }
				: {
						price: CONTINUE_PRICE,
						isOnlyNamed: true,
						run,
						question: `${lang("dialog.general.error14")}${CONTINUE_PRICE}${lang("dialog.achievement.jinbi")}`,
						consumeTip: ConsumeTipEnum.CONTINUE_RUSH_TOWER,
					},
		);
	}

	private exit(): void {
		// Leaving is sent first, so that the tower info is asked for after the leave request.
		send(P.C_2_S_LEAVE_TRIALS_TOWER, {});
		send(P.C_2_S_LOAD_TRIALS_TOWER_INFO, {});
		this.disposeSelf();
		app.ui.hide(V.TOWER_FIGHT_VIEW);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.TOWER_FINISHED_VIEW]: TowerFinishedFailView;
		[V.TOWER_FINISHED_FAIL_VIEW]: TowerFinishedFailView;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.TOWER_ENTER_NEXT_FLOOR]: { is_force: number };
	}
}
