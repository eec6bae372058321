import { CommonConfig } from "#core/config/CommonConfig";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { childLimit } from "./household";

/** Three seasons. */
const PREGNANCY = 3 * CommonConfig.DAY;
/** The wife expects a child after so many talks at the latest. */
const MOST_TALKS = 3;

interface Child {
	readonly pos: number;
	/** A `CHILD_SEX_TYPE`. */
	readonly sex: number;
	/** In server seconds. */
	readonly bornAt: number;
}

/** The role's children, born and unborn. */
export const offspring = new Feature("offspring", {
	fresh: () => ({
		children: [] as Child[],
		/** With the wife, since the last pregnancy. */
		talks: 0,
	}),
});

const isBorn = ({ bornAt }: Child) => bornAt <= clock.serverUTCTime;

export const childCount = (role: Role): number =>
	offspring.of(role).children.filter(isBorn).length;

export const isPregnant = (role: Role): boolean =>
	!offspring.of(role).children.every(isBorn);

export function pregnancyAfterTalk(role: Role): Reply[] {
	const state = offspring.of(role);
	const { dice } = role.game;
	if (isPregnant(role) || state.children.length >= childLimit(role)) return [];
	if (!dice.chance(++state.talks / MOST_TALKS)) return [];
	state.talks = 0;
	state.children.push({
		pos: state.children.length,
		sex: dice.whole(0, 1),
		bornAt: clock.serverUTCTime + PREGNANCY,
	});
	return [reply(P.S_2_C_CONFIDANT_PREGNANCY, {}), childrenRecord(role)];
}

offspring.on(P.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, childrenRecord);

/** Fields that are left out are sent as 0. */
function childrenRecord(role: Role): Reply {
	const childs = offspring.of(role).children.map(({ pos, sex, bornAt }) => ({
		pos,
		sex,
		birthTime: Math.max(0, bornAt - clock.serverUTCTime),
	}));
	return { id: P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, values: { childs } };
}
