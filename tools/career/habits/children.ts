/*
 * Sends, for each child of a player, the requests that belong to the section its life has reached.
 * bringUp looks the child's stage up in LIFE and calls the entry found there, several times a
 * visit, so a request that changes the stage lets the next step run another entry. The entries
 * change no state themselves: they read the role and the child and send through ask. The sequence
 * therefore relies on the effect of a request being visible in the shared server state as soon as
 * ask returns.
 */
import {
	CHILD_PURPLE_TRAIN_TYPE,
	CHILD_REBUILD_TYPE as Rebuild,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { CITY_DIG } from "#rules/childCityRules";
import { lessonOf } from "#rules/childDrillRules";
import { table } from "#sandbox/content/pack";
import type { Child } from "#sandbox/server/features/children/Child";
import { cities } from "#sandbox/server/features/children/cities";
import {
	childOf,
	looksOf,
	offspring,
} from "#sandbox/server/features/confidants/offspring";
import { generalRow } from "#sandbox/server/features/generals/Member";
import { lineUp, membersOf } from "#sandbox/server/features/generals/roster";
import type { Player } from "../Player";
import { canSpare } from "./army";
import type { Habit } from "./Habit";

/** Steps in a child's life at each visit. */
const STEPS = 5;
const DIGS = 3;

/**
 * Falls back to 0 when nobody is in the line-up, so the request still carries a number.
 */
const teacherOf = ({ role }: Player) => lineUp(role)[0]?.member.id ?? 0;

/** The finer a general, the more herbs his drills take; children can't teach. Insights come first, which take the same. */
function drillTeacherOf({ role }: Player): number | undefined {
	// Sorted by rising quality, so the first row is the lowest quality that has a lesson at all;
	// own children drop out before the rows are looked up.
	const [cheapest] = membersOf(role)
		.filter(({ id }) => !childOf(role, id))
		.map(({ id }) => generalRow(id))
		.filter(({ qualityType }) => lessonOf(qualityType))
		.sort((a, b) => a.qualityType - b.qualityType);
	// With no fitting general the lookup uses quality 0, but the result is undefined either way,
	// because there is no ident to return.
	const { herbs = [] } = lessonOf(cheapest?.qualityType ?? 0) ?? {};
	return canSpare(role, herbs) ? cheapest?.ident : undefined;
}

/** What brings a child on, by the section of its life. */
const LIFE: Partial<
	Record<number, (player: Player, child: Child, pos: number) => void>
> = {
	[Section.ZERO]: ({ ask }, _child, pos) =>
		ask(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos }),
	[Section.ONE]: ({ ask }, _child, pos) =>
		ask(P.C_2_S_GENERAL_SCHOOL_CHILD_CREATE, { pos, name: `阿${pos}` }),
	// The teacher goes first because the training request names only the place and the project,
	// not who teaches.
	[Section.TWO]: (player, _child, pos) => {
		const teacherId = teacherOf(player);
		player.ask(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
		player.ask(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, { pos, projectPos: 0 });
	},
	[Section.THREE]: ({ ask }, { sex }, pos) => {
		for (const generalId of looksOf(sex))
			ask(P.C_2_S_GENERAL_SCHOOL_CHILD_HEAD, { pos, generalId });
	},
	[Section.FOUR]: (player, _child, pos) => {
		const teacherId = teacherOf(player);
		player.ask(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
		player.ask(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4, { pos, ident: 1 });
	},
	[Section.FIVE]: ({ role, ask }, _child, pos) => {
		// The first skill row of the role's own country wins; without one, skillId 0 is sent.
		const skill = Object.values(table("ChildSkill").ChildSkill).find(
			({ countryId }) => countryId === role.country,
		);
		ask(P.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, {
			pos,
			skillId: skill?.skillId ?? 0,
			isOld: 0,
		});
	},
	[Section.SIX]: ({ ask }, _child, pos) =>
		ask(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, { pos, bAttri: Rebuild.AWAKE }),
	[Section.SEVEN]: ({ ask }, _child, pos) =>
		ask(P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, { pos, index: 0 }),
	[Section.EIGHT]: ({ ask }, { skillId }, pos) =>
		ask(P.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE, { pos, skillId }),
	[Section.NINE]: ({ ask }, _child, pos) =>
		ask(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH, { pos }),
	[Section.TEN]: ({ role, ask }, _child, pos) => {
		// Reads the offers at the moment of choosing and takes the first; no career at this place,
		// or an empty list, gives cityId 0.
		const [cityId = 0] = cities.of(role).careers[pos]?.offers ?? [];
		ask(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { pos, cityId });
	},
	[Section.ELEVEN]: ({ ask }, { skillId }, pos) => {
		// All digs come before the quarter ends. A child that stays in this section for all 5
		// steps sends 5 × 3 = 15 dig requests in one visit.
		for (let dig = 0; dig < DIGS; dig++)
			ask(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, {
				pos,
				status: CITY_DIG.FREE,
			});
		ask(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, { pos });
		ask(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, { pos, skillId });
	},
	[Section.TWELVE]: ({ ask }, _child, pos) =>
		ask(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos }),
	[Section.THIRTEEN]: (player, { purple }, pos) => {
		const { ask } = player;
		const teacherId = drillTeacherOf(player);
		if (teacherId)
			ask(P.C_2_S_PURPLE_CHILD_POLITICS_DRILL, {
				pos,
				teacherId,
				attriType: CHILD_PURPLE_TRAIN_TYPE.LEADER,
			});
		if (purple?.searchNum) ask(P.C_2_S_PURPLE_CHILD_DIG, { pos });
		// A skill is matched to a weapon through the general who owns it: the weapon's generalId
		// leads to his row, and that row's skillId must equal the child's. Several matches mean
		// several requests.
		for (const skillId of purple?.skillIds ?? [])
			for (const { ident, generalId } of Object.values(
				table("ExclusiveWeapon").ExclusiveWeapon,
			))
				if (generalRow(generalId).skillId === skillId)
					ask(P.C_2_S_PURPLE_CHILD_SELECT_SKILL, {
						pos,
						skillId,
						weaponId: ident,
					});
	},
};

/** Brings each child on as far as it gets today. */
export const bringUp: Habit = (player) => {
	// The stage is read again at every step, not once per child. A stage without an entry in LIFE
	// does nothing.
	const { children } = offspring.of(player.role);
	for (const child of children)
		for (let step = 0; step < STEPS; step++)
			LIFE[child.stage]?.(player, child, child.pos);
};
