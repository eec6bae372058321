/*
 * Fights together with other lords, as leader in the knights' tower and as a guest in raids. Both
 * habits go the same way: pick a foe within the role's level, gather, let the time of the fight
 * pass, then note the outcome under a place name and leave the team. That name ties the steps
 * together, since `beaten` and `hasLost` are asked for it before the next attempt. The waits are
 * part of the order, because the others act only while time passes.
 */
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FREE_KNIGHT_ATTACKS } from "#rules/knightTowerRules";
import { table } from "#sandbox/content/pack";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { openTeams } from "#sandbox/server/features/raid/membership";
import {
	foesOf,
	progressOf,
	raidPartyOf,
} from "#sandbox/server/features/raid/parties";
import { hasLost, noteOutcome } from "../Player";
import type { Habit } from "./Habit";

/** Seconds in which others join a team, reach a lane, and fight a raid out. */
const GATHERING = 30;
const WALK = 10;
const MOST_WALKS = 40;
const RAID = 900;

/**
 * Serves as the key in `beaten` and for `hasLost`, so boss and level must both be in it.
 */
const knightsFoe = (boss: number, level: number) =>
	`knights' boss ${boss}, level ${level}`;

/** Leads a team against the first boss of the knights' tower that he has not beaten. */
export const leadKnights: Habit = (player) => {
	const { role, ask, beaten } = player;
	const { Boss, Troop } = table("KingTower");
	const troop = Object.values(Troop).find(({ bossId, level }) => {
		// A boss without a row gets the limit Infinity and thus never counts as open.
		const isOpen = (Boss[bossId]?.lvLimit ?? Infinity) <= role.level;
		return isOpen && !beaten.has(knightsFoe(bossId, level));
	});
	if (!troop) return;
	const { bossId: ident, level: chaos_level } = troop;
	const place = knightsFoe(ident, chaos_level);
	// The search above doesn't skip lost fights, so he stays at this foe and tries no later one
	// meanwhile.
	if (hasLost(player, place)) return;
	ask(P.C_2_S_KNIGHT_TOWER_TEAM_CREATE, {
		ident,
		chaos_level,
		limit_level: 0,
		server_limit: 0,
	});
	player.wait(GATHERING);
	// The result may come during any step of the walk, so the start and all the walking happen
	// while he listens.
	const end = player.hear(P.S_2_C_KNIGHT_TOWER_RESULT, () => {
		ask(P.C_2_S_KNIGHT_TOWER_TEAM_START, {});
		for (let walk = 0; walk < MOST_WALKS; walk++) {
			// Attacks stop after the free ones; the remaining rounds only let time pass, up to 40
			// * 10 = 400 seconds in all.
			if (walk < FREE_KNIGHT_ATTACKS) {
				ask(P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE, { channel: 1 });
				ask(P.C_2_S_KNIGHT_TOWER_TEAM_ATTACK, {});
			}
			player.wait(WALK);
		}
	});
	// If no result was heard, `end` is undefined and the fight counts as lost.
	noteOutcome(player, place, Boolean(end?.result));
	if (end?.result) beaten.add(place);
	ask(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, {});
};

/** Joins a team of other lords for each raid, until he has seen all its foes fall. */
export const joinRaid: Habit = (player) => {
	const { role, ask, beaten } = player;
	for (const { ident: battleID, need_level } of Object.values(
		table("RaidCfg").RaidCfg,
	)) {
		const place = `raid ${battleID}`;
		if (need_level > role.level || beaten.has(place)) continue;
		if (hasLost(player, place)) continue;
		ask(P.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ, { battleID });
		// Membership is looked up before each request, so the first team that takes him ends the
		// asking.
		for (const { id } of openTeams(role.game, battleID))
			if (!raidPartyOf(role))
				ask(P.C_2_S_CROSSBATTLE_JOINTEAM_REQ, { teamId: id });
		ask(P.C_2_S_CROSSBATTLE_READY_REQ, { isReady: 1 });
		player.wait(GATHERING);
		const [first] = lineUp(role);
		if (first)
			ask(P.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ, {
				generalId: first.member.id,
			});
		player.wait(RAID);
		// Each foe is one bit of `beaten`: with three foes all are down at 2 ** 3 - 1 = 7, while 5
		// means that the second still stands.
		const all = 2 ** foesOf(battleID).length - 1;
		const isWon = progressOf(role, battleID).beaten === all;
		noteOutcome(player, place, isWon);
		if (isWon) beaten.add(place);
		ask(P.C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ, {});
	}
};
