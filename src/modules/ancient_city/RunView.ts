/*
 * Drives an exploration by answering events with the next request: entering a scene or moving
 * leads to `move`, a troop is passed by a detour and a treasure leads to the next layer.
 * Subclasses supply the move and the ending, and switch the run on and off through `isRunning`.
 * Steps are registered with `whileRunning`, whereas the tally and the log use plain `listen` and
 * so take in results even when the run has stopped.
 */
import { AncientCity } from "#cache/AncientCity";
import {
	AncientBattleType,
	AncientRewardType,
} from "#core/enum/AncientCityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { ScrollView } from "#engine/ScrollView";
import type { PayloadOf } from "#framework/events";
import { afterQuestions } from "#utils/runs";
import { OneKeyLog } from "./OneKeyLog";
import { Prospect } from "./Prospect";
import { RewardTally } from "./RewardTally";
import { enterNextLayer, warnOfLostJade } from "./steps";

/** A window that walks through explorations by itself, round every troop, with a log and a tally. */
export abstract class RunView extends PopView {
	logLine: Element | null = null;

	protected readonly state = AncientCity.instance;
	/** Otherwise it takes no step; what still arrives is counted. */
	protected isRunning = false;

	protected abstract move(): void;

	/** The last layer is passed. */
	protected abstract endExploration(): void;

	override onLoad(): void {
		const { state } = this;
		this.node.part("bg/scene/city", Label).text = state.city?.name ?? "";
		this.whileRunning(EventEnum.ON_ANCIENT_ENTER_SCENE, () => this.move());
		this.whileRunning(EventEnum.ON_ANCIENT_MOVE, () => this.move());
		this.whileRunning(EventEnum.ON_ANCIENT_MEET_NPC, () =>
			state.msg.detourReq(),
		);
		this.whileRunning(EventEnum.ON_ANCIENT_TREASURE, enterNextLayer);
		listen(this, EventEnum.ON_ANCIENT_REWARD, () => {
			const { reward_type, rewards = [] } = state.rewards ?? {};
			this.tally.add(rewards);
			if (rewards.length)
				this.node
					.part("bg/no_gains", Prospect)
					.giveWay(this.node.part("bg/heading/title", Label));
			if (reward_type === AncientRewardType.CUR && rewards.length)
				this.write((line) => line.initNpc());
		});
		// Kept apart from the listener above because ending the exploration must wait for
		// questions and a live run, while counting must not. It needs a `CUR` reward that arrives
		// at the end.
		this.whileRunning(EventEnum.ON_ANCIENT_REWARD, () => {
			if (state.rewards?.reward_type === AncientRewardType.CUR && state.isAtEnd)
				this.endExploration();
		});
		listen(this, EventEnum.ON_ANCIENT_BATTLE_RES, ({ battle_type, res }) => {
			if (battle_type === AncientBattleType.PLAYER)
				this.write((line) => line.initPlayer(true, res));
		});
		warnOfLostJade(this);
		// The state is one instance shared with the other windows, so it is reset when this one is
		// done with it.
		this.atEnd(() => state.reset());
	}

	get tally(): RewardTally {
		return this.node.part("bg/gains/content", RewardTally);
	}

	/** Listens for an event while the run lasts, which waits behind questions. */
	protected whileRunning<E extends EventEnum>(
		event: E,
		job: (payload: PayloadOf<E>) => void,
	): void {
		listen(this, event, (payload) =>
			afterQuestions(() => {
				// Tested inside the delayed job and not on arrival: the run may stop while a
				// question is open, and the step must then be dropped.
				if (this.isRunning) job(payload);
			}, this),
		);
	}

	protected write(fill: (line: OneKeyLog) => void): void {
		// Without a template for lines nothing is logged, and the `empty` node stays as it is.
		if (!this.logLine) return;
		const log = this.node.part("bg/log", ScrollView);
		this.node.need("bg/empty").active = false;
		fill(log.content.addChild(instantiate(this.logLine)).ensure(OneKeyLog));
		// The layout has to take in the new line before the scroll, or the view would stop at the
		// old bottom.
		log.content.ensure(Layout).updateNow();
		log.scrollToBottom();
	}

	/**
	 * Lets a new run start in the same window without mixing its gains and log with those of the
	 * last one.
	 */
	protected clear(): void {
		this.tally.clear();
		this.node.need("bg/log/content").clear();
	}
}
