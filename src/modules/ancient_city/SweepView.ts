/*
 * Runs one paid exploration with the steps of `RunView`, pausing where the player has to decide. A
 * single button serves throughout: `nextStep` works out whether it opens the ending, resumes the
 * run, buys explorations or pays for a new sweep. `draw(true)` locks the button and the closing of
 * the frame while a step is under way, and `draw(false)` releases both.
 */
import { PayButton } from "#core/common/PayButton";
import { AncientMode, AncientRewardType } from "#core/enum/AncientCityEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { listen, onRise } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { SWEEP_FEE, SweepKind } from "#rules/ancientRules";
import { lang, langById } from "#static_data/lang";
import { type PaidAction, whileOpen } from "#utils/spend";
import { RunView } from "./RunView";
import { costQuestion, openEnding, openMeetings, paidStep } from "./steps";

/** One exploration for a fee; only players, merchants and the ending are put to the player. */
export class SweepView extends RunView {
	override onLoad(): void {
		super.onLoad();
		const { state } = this;
		state.mode = AncientMode.AUTO;
		this.node.part("bg/title", Label).text = lang("dialog.ancientCity.text93");
		openMeetings(this, () => this.isRunning);
		// A stall need not end the sweep: while the exploration is still under way the run stays
		// live and the button offers to go on.
		this.whileRunning(EventEnum.ON_ANCIENT_STALLED, () => {
			this.isRunning = state.isUnderWay;
			this.draw(false);
		});
		listen(this, EventEnum.ON_ANCIENT_BUY_TIMES, () => this.draw(false));
		// `closable` doubles as the record of whether the sweep is busy, so this redraw keeps the
		// present lock.
		onRise(this, () => this.draw(!this.frame.closable));
		const end = () => {
			this.isRunning = false;
			this.draw(false);
		};
		listen(this, EventEnum.ON_ANCIENT_REWARD, () => {
			if (state.rewards?.reward_type === AncientRewardType.FINAL) end();
		});
		listen(this, EventEnum.ON_ANCIENT_ENTER, end);
		listen(this, EventEnum.ON_ANCIENT_RESET, end);
		this.draw(false);
	}

	private get frame(): PopupFrame {
		return this.node.part("bg", PopupFrame);
	}

	protected move(): void {
		this.draw(true);
		this.state.msg.moveReq();
	}

	/**
	 * `isRunning` is left as it is; `end` clears it when the final reward arrives or one of the
	 * other ending events comes.
	 */
	protected endExploration(): void {
		openEnding();
		this.draw(false);
	}

	/** Whenever the sweep waits for the player, he can go on with it or leave. */
	private draw(isBusy: boolean): void {
		const { node, state } = this;
		// A sweep that has started but has no layer yet still shows the explorations left.
		const isInside = this.isRunning && state.layer > 0;
		this.frame.closable = !isBusy;
		const button = node.part("bg/btn_start", PayButton);
		button.setFields({
			interactable: !isBusy,
			text: isInside && !isBusy ? "继续" : langById(4764),
		});
		button.offer(whileOpen(this, () => this.nextStep()));
		node.part("bg/progress/value", Label).text = isInside
			? `第${lang(`number.num${state.layer}`)}层`
			: `剩余${state.leftTimes}次`;
	}

	private nextStep(): PaidAction {
		const { state } = this;
		// Must come before the test of `isRunning`, which can still be true at the end; the button
		// would otherwise send a move instead of opening the ending.
		if (state.isAtEnd) return { run: openEnding };
		if (this.isRunning) return { run: () => state.msg.once(() => this.move()) };
		if (state.leftTimes <= 0) return { run: () => state.buyExploreTime() };
		return paidStep(
			SWEEP_FEE,
			costQuestion("dialog.ancientCity.text100", SWEEP_FEE),
			ConsumeTipEnum.ANCIENT_CITY_3,
			() => this.sweep(),
		);
	}

	private sweep(): void {
		// Set before the request, because `whileRunning` drops events while it is false and the
		// first step would be lost.
		this.isRunning = true;
		this.clear();
		this.draw(true);
		this.state.msg.sweepReq(this.state.curCityId, SweepKind.SWEEP);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ANCIENT_CITY_SWEEP]: SweepView;
	}
}
