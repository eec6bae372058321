/*
 * Supplies the heading and the goals for city levels, which the base class turns into rows. A goal
 * compares the role's level with its own and offers a button that draws the reward by index.
 */
import type { GoalState } from "#cache/activity/goals";
import { MavoPath } from "#config/MavoPath";
import { BtnTypeEnum } from "#core/enum/ActivityEnum";
import { app } from "#framework/app";
import type { PanelHead } from "#modules/activity/CommonActivityPartBase";
import { drawButton, GOAL_COLUMNS } from "#modules/activity/goalRows";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { CountedGoalsView } from "./CountedGoalsView";

/** Rewards for levels of the main city. */
export class LevelUpActivityView extends CountedGoalsView {
	protected override readonly firstIdent = 0;

	protected override head(): PanelHead {
		return {
			banner: `${MavoPath.UI}common/a/img_banner_4`,
			text: lang("allactivity.uplevelcontent1"),
			columns: GOAL_COLUMNS,
		};
	}

	protected override goal(
		level: number,
		index: number,
		{ isReached, isDrawn }: GoalState,
	) {
		// The request names the goal by its index, not by its level. If its outcome stays in
		// doubt, the state is asked for again, so that the button doesn't go on showing an old
		// one.
		const draw = () =>
			send(P.C_2_S_ACTIVITY_LV_TARGET_REWARD, { index })?.ifInDoubt(() =>
				this.ask(),
			);
		// In the operation, shows must come after the spread, or a value from drawButton would
		// replace it.
		return {
			title: `${lang("allactivity.zhuchengdadao")}${level}${lang("allactivity.ji")}`,
			progress: [app.role.level, level] as const,
			operation: {
				...drawButton(isReached, isDrawn, draw),
				shows: isReached ? BtnTypeEnum.BTN : BtnTypeEnum.ING,
			},
		};
	}
}
