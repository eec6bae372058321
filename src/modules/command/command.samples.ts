/*
 * Opens each pop-up of the command module with data fit to show it, keyed by the view's name. The
 * entries take their troops, skills and tasks from the role's loaded state, so they need a role
 * that has them; needed stands guard over each lookup that may find nothing.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { chooseTroop } from "#modules/general/soldiers/eliteTroops";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

const troops = () => [...app.role.command.soldiersMap.values()];
const troop = () => needed(troops()[0]);

/**
 * Returns a skill with its next level, in the order in which the two skill views take them.
 */
function skills() {
	const skill = needed(troop().skillsArray[0]);
	return [skill, troop().getNextSkillInfo(skill)] as const;
}

export default {
	// A tab of the common window.
	COMMAND_INFO_VIEW: null,
	COMMAND_SOLDIER_DESC_HELP_VIEW: () =>
		openView(V.COMMAND_SOLDIER_DESC_HELP_VIEW, troop()),
	COMMAND_LEVEL_SPEED_VIEW: () =>
		openView(
			V.COMMAND_LEVEL_SPEED_VIEW,
			needed(troops().find(({ timeLeft }) => timeLeft)),
		),
	COMMAND_RESET_REWARD_VIEW: () =>
		openView(V.COMMAND_RESET_REWARD_VIEW, troop()),
	COMMAND_CUR_SKILL_VIEW: () => openView(V.COMMAND_CUR_SKILL_VIEW, ...skills()),
	COMMAND_SKILL_UPGRADE_VIEW: () =>
		openView(V.COMMAND_SKILL_UPGRADE_VIEW, ...skills()),
	COMMAND_NEXT_SKILL_VIEW: () => {
		let [skill] = skills();
		// Climbs level by level until the skill reports its maximum, which the view's text states.
		while (!skill.maxStatus) skill = troop().getNextSkillInfo(skill);
		openView(V.COMMAND_NEXT_SKILL_VIEW, skill, "已达最高等级");
	},
	COMMAND_SOLIDER_SELECT_VIEW: () =>
		chooseTroop(needed(app.role.general.mainGeneral)),
	COMMAND_DISPATCH_HERO_VIEW: async () => {
		// The tasks come in answer to this request, so the list is read after its closing message.
		send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, {});
		await answer(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END);
		openView(
			V.COMMAND_DISPATCH_HERO_VIEW,
			needed(app.role.command.tasksList[1]),
		);
	},
} satisfies Samples;
