import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { offspring } from "#sandbox/server/features/confidants/offspring";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { looksOf } from "#utils/childRules";
import type { Player } from "../Player";
import type { Habit } from "./Habit";

const LESSONS_A_DAY = 3;

/** Brings each child on by what is free today. */
export const bringUp: Habit = (player) => {
	for (const { pos } of offspring.of(player.role).children)
		for (let lesson = 0; lesson < LESSONS_A_DAY; lesson++) teach(player, pos);
};

function teach({ role, ask }: Player, pos: number): void {
	const child = offspring.of(role).children.find((one) => one.pos === pos);
	const teacherId = lineUp(role)[0]?.member.id ?? 0;
	switch (child?.stage) {
		case Section.ZERO:
		case Section.ONE:
			ask(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
			ask(P.C_2_S_GENERAL_SCHOOL_CHILD_CREATE, { pos, name: `阿${pos}` });
			break;
		case Section.TWO:
			ask(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
			ask(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, { pos, projectPos: 0 });
			break;
		case Section.THREE:
			for (const generalId of looksOf(child.sex))
				ask(P.C_2_S_GENERAL_SCHOOL_CHILD_HEAD, { pos, generalId });
			break;
		case Section.FOUR:
			ask(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
			ask(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4, { pos, ident: 1 });
			break;
		case Section.FIVE: {
			const skill = Object.values(table("ChildSkill").ChildSkill).find(
				({ countryId }) => countryId === role.country,
			);
			ask(P.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, {
				pos,
				skillId: skill?.skillId ?? 0,
				isOld: 0,
			});
		}
	}
}
