import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { secondsUntil } from "../../gameTime";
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

/** The awakening of a grown child. */
export interface Awakening {
	/** Up to `CHILD_AWAKE_MAX_PROGRESS`. */
	value: number;
	/** The three events on offer. */
	cards: number[];
	/** The fourth card: a skill, below 0 a special event, or none. */
	extra: number;
	/** Events of the run that may bring more together. */
	chain: number[];
	/** Found on the way. */
	skills: number[];
	/** What stopping it returns to. */
	before: Readonly<Record<Talent | "awakeSoldierNums", number>>;
}

/** The drill of a child back from its city. */
export interface Purple {
	/** What it was before; the drill adds to the child's own values. */
	readonly red: Readonly<
		Record<Talent | "soldiers" | "skillId" | "generalId", number>
	>;
	trainTotalNum: number;
	/** Free digs that are left. */
	searchNum: number;
	searchTotalNum: number;
	/** Digs since the last achievement. */
	achievementTotalNum: number;
	/** Since the last skill. */
	fruitlessDigs: number;
	skillIds: number[];
	achievements: number[];
	/** The server second from which the weapon can be changed again. */
	weaponCd: number;
}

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
		stage: Section.ZERO as number,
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
		awakening: null as Awakening | null,
		purple: null as Purple | null,
		/** As that of a confidant's bond. */
		lock: 0,
	};
}

/** What the child is capable of now, for a time when it is to return to that. */
export const talentsOf = ({
	leader,
	attack,
	mentality,
	leaderIncrease,
	attackIncrease,
	mentalityIncrease,
}: Child): Record<Talent, number> => ({
	leader,
	attack,
	mentality,
	leaderIncrease,
	attackIncrease,
	mentalityIncrease,
});

export const isBorn = ({ bornAt }: Child) => bornAt <= clock.serverUTCTime;

export const childRecord = (child: Child) => ({
	...child,
	birthTime: secondsUntil(child.bornAt),
	lockTime: lockTime(child),
});

export const childInfo = (child: Child): Reply =>
	reply(P.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child: childRecord(child) });
