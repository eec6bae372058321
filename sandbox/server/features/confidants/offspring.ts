import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_SEX_TYPE } from "#core/enum/ChildEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { generalTypeOf } from "#rules/childRules";
import { table } from "#sandbox/content/pack";
import { GeneralJson } from "#static_data/GeneralJson";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { type Child, childRecord, isBorn, newChild } from "../children/Child";
import { childLimit, household } from "./household";

/** Three seasons. */
const PREGNANCY = 3 * CommonConfig.DAY;
/** The wife expects a child after so many talks at the latest. */
const MOST_TALKS = 3;
const BIRTH_CHECK_SECONDS = 5;

const generals = new GeneralJson(table("General"), "General");

/** The generals that a child of this sex can become. */
export const looksOf = (sex: number): readonly number[] =>
	generals
		.getChildHeadsDataByType(generalTypeOf(sex))
		.map(({ ident }) => ident);

/** The role's children, born and unborn. */
export const offspring = new Feature("offspring", {
	version: 2,
	fresh: () => ({
		children: [] as Child[],
		/** With the wife, since the last pregnancy. */
		talks: 0,
	}),
});

/** The child who is born at this position, if it is in one of the sections; without any, in whichever. */
export const childAt = (
	role: Role,
	pos: number,
	...sections: number[]
): Child | undefined =>
	offspring
		.of(role)
		.children.find(
			(child) =>
				child.pos === pos &&
				isBorn(child) &&
				(!sections.length || sections.includes(child.stage)),
		);

/** The child who has become this general. */
export const childOf = (role: Role, generalId: number): Child | undefined =>
	offspring.of(role).children.find((child) => child.generalId === generalId);

const mayShare = (skill: number): boolean =>
	Object.values(table("Coexist").Coexist).some(
		({ skillId }) => skillId === skill,
	);

/** Another child than the one at this position has the skill, and it is none of those that several may have. */
export const isSiblingsSkill = (
	role: Role,
	pos: number,
	skillId: number,
): boolean =>
	!mayShare(skillId) &&
	offspring
		.of(role)
		.children.some((other) => other.pos !== pos && other.skillId === skillId);

const childCount = (role: Role): number =>
	offspring.of(role).children.filter(isBorn).length;

export const isPregnant = (role: Role): boolean =>
	!offspring.of(role).children.every(isBorn);

export function pregnancyAfterTalk(role: Role): Reply[] {
	const state = offspring.of(role);
	const { dice } = role.game;
	if (isPregnant(role) || state.children.length >= childLimit(role)) return [];
	// Each child needs a look of its own.
	const sexes = Object.values(CHILD_SEX_TYPE).filter(
		(sex) =>
			state.children.filter((child) => child.sex === sex).length <
			looksOf(sex).length,
	);
	const sex = dice.pick(sexes);
	if (sex === undefined || !dice.chance(++state.talks / MOST_TALKS)) return [];
	state.talks = 0;
	const bornAt = clock.serverUTCTime + PREGNANCY;
	state.children.push(newChild(role, state.children.length, sex, bornAt));
	return [reply(P.S_2_C_CONFIDANT_PREGNANCY, {}), childrenRecord(role)];
}

offspring.on(P.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, childrenRecord);

offspring.every(BIRTH_CHECK_SECONDS, (game) => {
	for (const role of game.players)
		for (const child of offspring.of(role).children) {
			if (child.isAnnounced || !isBorn(child)) continue;
			child.isAnnounced = true;
			role.sendAll([familyRecord(role), childrenRecord(role)]);
		}
});

export const familyRecord = (role: Role): Reply =>
	reply(P.S_2_C_CONFIDANT_SYS_INFO, {
		wifeId: household.of(role).wife || -1,
		childrenNum: childCount(role),
	});

function childrenRecord(role: Role): Reply {
	const childs = offspring.of(role).children.map(childRecord);
	return reply(P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, { childs });
}
