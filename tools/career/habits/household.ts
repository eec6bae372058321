import { CommonConfig } from "#core/config/CommonConfig";
import { CONFIDANT_BREAK_TYPE as Deal } from "#core/enum/ConfidantEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	household,
	isBeauty,
} from "#sandbox/server/features/confidants/household";
import { search } from "#sandbox/server/features/confidants/search";
import { dispatches } from "#sandbox/server/features/estate/dispatches";
import { lineUp, membersOf } from "#sandbox/server/features/generals/roster";
import type { Habit } from "./Habit";

/** Searches before he must rest. */
const SEARCHES = 5;

/** Looks around, has the day's free talks with the beauties whom he meets, and asks them to stay in touch. */
export const meetPeople: Habit = ({ role, ask }) => {
	ask(P.C_2_S_CONFIDANT_INFO, {});
	for (let i = 0; i < SEARCHES; i++) {
		ask(P.C_2_S_CONFIDANT_SEARCH, {});
		for (const npcId of search.of(role).present.filter(isBeauty)) {
			if (search.of(role).talks >= CommonConfig.CONFIDANT_TOTAL_TALKS) return;
			ask(P.C_2_S_CONFIDANT_TALK, { npcId, ident: 0, num: 0 });
			ask(P.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, {
				npcId,
				op: Deal.BE_CONFIDANT,
			});
		}
	}
};

/** Visits the wife and the confidants, and marries the first whose family agrees. */
export const court: Habit = ({ role, ask }) => {
	const { wife, confidants } = household.of(role);
	for (const npcId of [wife, ...confidants]) {
		if (!npcId) continue;
		ask(P.C_2_S_CONFIDANT_TALK, { npcId, ident: 0, num: 0 });
		ask(P.C_2_S_CONFIDANT_MARRY, { ret: 1 });
	}
};

/** Generals who don't fight go on the errands of the military office, one each. */
export const sendOut: Habit = ({ role, ask }) => {
	ask(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD, { rate: 1 });
	const fighting = lineUp(role).map(({ member }) => member);
	const idle = membersOf(role).filter((member) => !fighting.includes(member));
	for (const { id, ends } of dispatches.of(role).tasks)
		if (!ends)
			ask(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, {
				id,
				general_id1: idle.pop()?.id ?? 0,
				general_id2: 0,
				general_id3: 0,
				general_id4: 0,
			});
};

/** A ship with full loads of the four goods that every wharf has. */
export const sail: Habit = ({ ask }) =>
	ask(P.C_2_S_SEA_TRADE_START, {
		portId: 0,
		isDownWind: 0,
		goods: [0, 1, 2, 3].map((goodId) => ({
			goodId,
			goodNums: CommonConfig.SEA_TRADE_GOOD_MAX_NUM,
		})),
	});
