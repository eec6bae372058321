import { CHILD_SECTION } from "#core/enum/ChildEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { lockTime } from "../confidants/household";

/** What a newborn has, and what a restudy begins with. */
export const UNTRAINED = {
	leader: 20,
	attack: 20,
	mentality: 20,
	leaderIncrease: 0.5,
	attackIncrease: 0.5,
	mentalityIncrease: 0.5,
};
export type Talent = keyof typeof UNTRAINED;

/** A child as the save file holds it; most fields are those of its record. */
export type Child = ReturnType<typeof newChild>;

export function newChild(role: Role, pos: number, sex: number, bornAt: number) {
	const { Hobby, TemperaType } = table("Types");
	const anyOf = (rows: object = {}) =>
		Number(role.game.dice.pick(Object.keys(rows)));
	return {
		pos,
		sex,
		/** In server seconds. */
		bornAt,
		/** The role has been told of the birth. */
		isAnnounced: false,
		name: "",
		stage: CHILD_SECTION.ZERO as number,
		characterId: anyOf(TemperaType[0]?.Type),
		hobbyId: anyOf(Hobby[0]?.Type),
		...UNTRAINED,
		teacherId: 0,
		/** The first teacher of each schooling costs nothing. */
		isTeacherFree: true,
		trainNum: 0,
		/** The hobbies on the four cards. */
		projects: [] as number[],
		isBlessed: false,
		/** Won in the lessons of the series. */
		soldiers: 0,
		generalId: 0,
		occupationId: 0,
		skillId: 0,
		oldOccupationId: 0,
		oldSkillId: 0,
		awakeSoldierNums: 0,
		rebuildSign: 0,
		weaponId: 0,
		/** As that of a confidant's bond. */
		lock: 0,
	};
}

export const isBorn = ({ bornAt }: Child) => bornAt <= clock.serverUTCTime;

export const childRecord = (child: Child) => ({
	...child,
	birthTime: Math.max(0, child.bornAt - clock.serverUTCTime),
	lockTime: lockTime(child),
});

export const childInfo = (child: Child): Reply =>
	reply(P.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child: childRecord(child) });
