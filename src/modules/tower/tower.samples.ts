/*
 * Opens the tower's windows with sample arguments, partly invented and partly read from the role
 * and the static data of the running app, so both must be loaded before an entry is called.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { FREE_CONTINUES } from "#rules/towerRules";
import { openView } from "#utils/ui";

const nextFloor = () => app.role.towerTierCount + 1;

export default {
	TOWER_FIGHT_VIEW: () => openView(V.TOWER_FIGHT_VIEW, nextFloor(), 0),
	TOWER_REFRESH_VIEW: () => openView(V.TOWER_REFRESH_VIEW, nextFloor(), 1),
	TOWER_FINISHED_FAIL_VIEW: () =>
		openView(V.TOWER_FINISHED_FAIL_VIEW, false, null, FREE_CONTINUES),
	TOWER_FINISHED_VIEW: () => {
		const { Reward } = needed(app.staticData.towerConfig.getItemById(1));
		openView(V.TOWER_FINISHED_VIEW, true, { layReward: [...Reward] }, 0);
	},
	TOWER_RESULT_SOUL_VIEW: () => {
		// The role's own soul serves as "before"; "after" is a copy raised by 650 and 350, so the
		// role's data stays untouched.
		const before = needed(app.role.general.generalSoul);
		const { dragon, roc } = before;
		openView(
			V.TOWER_RESULT_SOUL_VIEW,
			{ ...before, dragon: dragon + 650, roc: roc + 350, extraExp: 0 },
			before,
		);
	},
} satisfies Samples;
