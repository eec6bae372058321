/*
 * Opens the battle views with stored reports, one entry for each view or variant of it. Some
 * entries go through the role's battle methods, while the result view gets a report that is loaded
 * here first.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { BattleReport } from "#utils/BattleReport";
import { BattleUtil } from "#utils/BattleUtil";
import { openView } from "#utils/ui";

/** Reports that every sandbox world has. */
const WON = "1001010000001";
const LOST = "1001010000002";
const TEAM = "1001010000003";

async function showResult(id: string): Promise<void> {
	// A report that is missing or can't be played reaches `needed` as undefined, so the view never
	// receives it.
	const report = await BattleReport.load(BattleUtil.getBattlePath(id));
	openView(
		V.BATTLE_RESULT_VIEW,
		needed(report?.isPlayable() ? report : undefined),
	);
}

export default {
	BATTLE_VIEW: () => app.role.battle.showBattle(WON),
	BATTLE_RESULT_VIEW: () => showResult(WON),
	"BATTLE_RESULT_VIEW.lost": () => showResult(LOST),
	BATTLE_GROUP_VIEW: () => app.role.battle.showBattleGroup(TEAM),
	"BATTLE_GROUP_VIEW.duels": async () => {
		app.role.battle.showBattleGroup(TEAM);
		// The buttons exist only once the view is open, so the clicks have to wait for it.
		const { node } = await until(() => app.ui.getView(V.BATTLE_GROUP_VIEW));
		node.part("buttons/result_btn", Button).click();
		node.part("buttons/report_btn", Button).click();
	},
	ARENA_CHALLENGE_UI: () =>
		app.role.battle.showBattleChallenge(WON, undefined, LOST),
	LOADING_REPORT_VIEW: null,
} satisfies Samples;
