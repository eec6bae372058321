/*
 * Shows a reward for each general named by the activity and lets the player draw it. Two answers
 * are needed: the rules, which the base class asks for, and the list of generals, which has a
 * request of its own. Rules, states and generals are joined by position, so their order must
 * agree.
 */
import { AHEAD, goalStates, goalsOf } from "#cache/activity/goals";
import { keyedRewards, toastRewards } from "#cache/activity/rewards";
import { MavoPath } from "#config/MavoPath";
import { receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import type { RewardRow } from "#modules/activity/CommonActivityRewardItemView";
import { drawButton, GOAL_COLUMNS } from "#modules/activity/goalRows";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";

/** General → rewards by their kind. */
type Rules = Readonly<Record<number, object>>;

/** Rewards for having certain generals. */
export class EpiphanyActivityView extends CommonActivityPartBase<Rules> {
	protected override get isKnown(): boolean {
		// Without the list of generals, `rows` would find no ids and come out empty.
		return super.isKnown && app.role.activity.generalGoals !== null;
	}

	/** Those drawn in a former round can be had again. */
	protected override load(): void {
		this.ask();
	}

	protected override ask(): void {
		// Tests only the base class's part, so that a missing list of generals alone doesn't fetch
		// the rules again.
		if (!super.isKnown) super.ask();
		send(P.C_2_S_LOAD_EPIPHANY_INFO, {});
	}

	protected override _addEvents(): void {
		receive(this, P.S_2_C_LOAD_EPIPHANY_INFO, () => this.redraw());
		receive(this, P.S_2_C_GET_EPIPHANY_REWARD, ({ id }) => {
			this.redraw();
			// The draw is shown at once, and the fresh list then redraws the panel through the
			// handler above.
			send(P.C_2_S_LOAD_EPIPHANY_INFO, {});
			for (const info of keyedRewards(this.rules?.[id] ?? {}))
				toastRewards([info]);
		});
	}

	protected override head(): PanelHead {
		return {
			banner: `${MavoPath.UI}common/a/a517`,
			text: lang("allactivity.epiphqny.hero.text1"),
			columns: GOAL_COLUMNS,
		};
	}

	protected override rows(rules: Rules): RewardRow[] {
		const states = goalStates(this._activityType);
		// A place without a general is left out, but the others keep their index: ids 11, none, 13
		// give two rows, which use states 0 and 2.
		return goalsOf(rules).flatMap(([, rewards], place) => {
			const id = app.role.activity.generalGoals?.[place]?.id;
			if (!id) return [];
			const { isReached, isDrawn } = states[place] ?? AHEAD;
			return {
				general: id,
				rewards: keyedRewards(rewards),
				operation: drawButton(isReached, isDrawn, () =>
					send(P.C_2_S_GET_EPIPHANY_REWARD, { id })?.ifInDoubt(() =>
						this.ask(),
					),
				),
			};
		});
	}
}
