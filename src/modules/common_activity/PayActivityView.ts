/*
 * Shows the recharge goals from the role's own record and lets the player draw their rewards.
 * Opening the panel or a new recharge asks the server for the record, and its answer redraws the
 * rows. A draw goes out with the goal's gold amount, and its answer leads to a redraw too.
 */
import { AHEAD, goalStates, type RechargeGoals } from "#cache/activity/goals";
import { listedRewards } from "#cache/activity/rewards";
import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { colors } from "#core/look/colors";
import { listen, receive, tellOutcome } from "#core/view/subscriptions";
import { app } from "#framework/app";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import { drawButton, type Goal, sortedGoals } from "#modules/activity/goalRows";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { toast } from "#utils/ui";

/** Rewards for all that is recharged during the activity. Its rules are a record of its own. */
export class PayActivityView extends CommonActivityPartBase<RechargeGoals> {
	protected override get rules(): RechargeGoals | null {
		return app.role.activity.rechargeGoals;
	}

	protected override get isKnown(): boolean {
		// Null alone means that there is no record yet; a record with an empty list of goals still
		// counts as known.
		return this.rules !== null;
	}

	/** The record of a former round names other rewards. */
	protected override load(): void {
		this.ask();
	}

	protected override ask(): void {
		send(P.C_2_S_PAY_ACTIVITY_LOAD, {});
	}

	protected override _addEvents(): void {
		receive(this, P.S_2_C_PAY_ACTIVITY_LOAD, () => this.redraw());
		// The event only prompts a request. The new total appears when the answer to it redraws
		// the panel.
		listen(this, EventEnum.NEW_RECHARGE_UPDATE, () => this.ask());
		tellOutcome(P.S_2_C_PAY_ACTIVITY_DRAW_REWARD, ({ ret }) => {
			if (ret === ServerRetEnum.SUCCESS) toast(lang("chargereward.getsuc"));
		});
		receive(this, P.S_2_C_PAY_ACTIVITY_DRAW_REWARD, () => this.redraw());
	}

	protected override head(record: RechargeGoals | null): PanelHead {
		const reset = record?.reset
			? StringUtil.rich(lang("chargereward.resetStr"), colors.shortage)
			: "";
		return {
			banner: `${MavoPath.UI}common/a/img_banner_3`,
			text: lang("chargereward.activity_msg") + reset,
			span: { startTime: record?.start_time, endTime: record?.end_time },
		};
	}

	protected override rows({
		total_gold,
		pay_activity_info,
	}: RechargeGoals): Goal[] {
		const states = goalStates(this._activityType);
		// States are matched to goals by index before sorting, because sorting moves rows away
		// from their places in the record. A goal without a state counts as AHEAD. The draw
		// request names the goal by gold, so it holds wherever the row ends up.
		return sortedGoals(
			pay_activity_info.map(({ gold, reward_info }, index) => {
				const { isReached, isDrawn } = states[index] ?? AHEAD;
				return {
					title: `${lang("chargereward.charge")}\n(${total_gold}/${gold})`,
					rewards: listedRewards(JSON.parse(reward_info)),
					isReached,
					isDrawn,
					operation: drawButton(isReached, isDrawn, () =>
						send(P.C_2_S_PAY_ACTIVITY_DRAW_REWARD, { gold })?.ifInDoubt(() =>
							this.ask(),
						),
					),
				};
			}),
		);
	}
}
