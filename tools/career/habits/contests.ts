/*
 * Enters the player for contests and fights the guards and fronts that still stand. Both fights
 * skip a place where hasLost reports a defeat and hand each result to noteOutcome, so the place
 * string must be the same in both calls.
 */
import { ChallengeTypeEnum } from "#core/enum/ChallengeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FRONTS } from "#rules/frontRules";
import { hasLost, noteOutcome } from "../Player";
import type { Habit } from "./Habit";

/** Takes part in whatever contest lets him in at the moment. */
export const compete: Habit = ({ ask }) => {
	for (const cup_type of Object.values(ChallengeTypeEnum))
		ask(P.C_2_S_JOIN_CHALLENGE_CUP, { cup_type });
	ask(P.C_2_S_COMPETITION_SIGNUP, {});
	ask(P.C_2_S_TOURNAMENT_ENTER_MATCH, {});
};

/**
 * 0 picks the day's guards and 1 the week's; the same number goes out as dayWeek.
 */
const DAY_AND_WEEK = [0, 1];

/** The stone guards that stand in his way to the holy land. */
export const fightGuards: Habit = (player) => {
	const { ask } = player;
	const guards = player.hear(P.S_2_C_HOLY_BATTLE_INFO, () =>
		ask(P.C_2_S_HOLY_BATTLE_INFO, {}),
	);
	for (const dayWeek of DAY_AND_WEEK) {
		const list = dayWeek ? guards?.weekGuards : guards?.dayGuards;
		// The index counts dead guards too, since the request names a guard by his position in the
		// full list. Filtering the list first would shift it.
		for (const [index, { enemyId, alive }] of (list ?? []).entries()) {
			const place = `holy guard ${enemyId}`;
			if (!alive || hasLost(player, place)) continue;
			const result = player.hear(P.S_2_C_HOLY_BATTLE_ATTACK_GUARD, () =>
				ask(P.C_2_S_HOLY_BATTLE_ATTACK_GUARD, { dayWeek, index, isDouble: 0 }),
			);
			noteOutcome(player, place, !result?.alive);
		}
	}
};

/** The fronts of the eight troops that are open and still stand. */
export const breakFronts: Habit = (player) => {
	const { ask } = player;
	const look = () =>
		player.hear(P.S_2_C_EIGHT_TROOS_ENTRY, () =>
			ask(P.C_2_S_EIGHT_TROOS_ENTRY, { level: 0 }),
		);
	const { isOpen, level = 0 } = look() ?? {};
	if (!isOpen) return;
	for (let fronts = 1; fronts <= FRONTS; fronts++) {
		const place = `front ${fronts} of difficulty ${level}`;
		// Asks for the entry anew, as passFronts may have grown since the last front. A lost front
		// is passed over, not the end of the round.
		if (look()?.passFronts.includes(fronts) || hasLost(player, place)) continue;
		ask(P.C_2_S_EIGHT_TROOS_BATTLE, {
			level,
			fronts,
			bShow: 0,
			instanceId: 0,
			npcId: 0,
		});
		// Victory is read from a fresh entry; no answer counts as a defeat.
		const isBroken = look()?.passFronts.includes(fronts) ?? false;
		noteOutcome(player, place, isBroken);
	}
	ask(P.C_2_S_EIGHT_TROOS_REWARD_ONEKEY, { level });
};
