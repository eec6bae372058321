/*
 * Shows the goods of one reward and a button whose text, look and red point follow the reward's
 * state. `fill` sets the goods and `show` the state, independently of each other; `isWaiting`
 * reads the button, so it is right only after `show`.
 */
import { SupremacyRewardState } from "#core/enum/SupremacyEnum";
import { PushButton } from "#core/look/PushButton";
import { RedPoint } from "#core/look/RedPoint";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { lang } from "#static_data/lang";
import type { SupremacyRow } from "#static_data/Tables";
import { SupremacyRewardItem } from "./SupremacyRewardItem";

const TEXTS: Readonly<Record<SupremacyRewardState, string>> = {
	[SupremacyRewardState.REACH]: "dialog.achievement.get",
	[SupremacyRewardState.FINISH]: "command.dispatch.13",
	[SupremacyRewardState.UNREACH]: "supremacy.task.text_7",
};

/** One of a stage's two rewards, and the button that takes it. */
export class StageReward extends Component {
	/** Prefab of one kind of goods. */
	_itemPfb: Element | null = null;

	onTake(job: () => void): void {
		this.button.onClick(job);
	}

	/** The button can be tapped and brings something. */
	get isWaiting(): boolean {
		return this.button.node.active && this.button.interactable;
	}

	/**
	 * The old goods are cleared first, so calling it without rewards empties the row. Without a
	 * prefab nothing is added.
	 */
	fill(rewards: SupremacyRow["GlobalRewards"][number]["Reward"] = []): void {
		const container = this.node.need("rewards");
		container.clear();
		for (const { costType, value, num } of rewards)
			if (this._itemPfb)
				container
					.addChild(instantiate(this._itemPfb))
					.ensure(SupremacyRewardItem)
					.init(Number(costType), Number(value), Number(num) || Number(value));
	}

	/** Without a state the stage has no such reward yet. */
	show(state: SupremacyRewardState | null, isOpen: boolean): void {
		const { button, node } = this;
		const isTaken = state === SupremacyRewardState.FINISH;
		node.need("finished").active = isTaken;
		// Hidden in three cases: no such reward, a stage not open yet, or a reward already taken.
		button.node.active = state !== null && isOpen && !isTaken;
		// The texts have no entry for null, and the button is hidden by now.
		if (state === null) return;
		button.text = lang(TEXTS[state]);
		button.interactable = state === SupremacyRewardState.REACH;
		button.node.part("red_point", RedPoint).shown =
			state === SupremacyRewardState.REACH;
	}

	private get button(): PushButton {
		return this.node.part("take_btn", PushButton);
	}
}
