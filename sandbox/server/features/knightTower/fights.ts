/*
 * Runs a team's fight against a boss from its start to its result. The state lives in
 * `team.fight`, which exists only while the fight lasts, and its soldiers are one pool that all
 * members wear down. An attack takes two steps, for roles and sample lords alike: choosing a lane,
 * then striking, which clears the lane again. Roles take these steps by message; a regular check
 * moves the lords, ends a fight whose time is up and starts teams that a lord leads.
 */
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	FREE_KNIGHT_ATTACKS,
	knightAttackPrice,
	LANES,
} from "#rules/knightTowerRules";
import { Feature } from "../../Feature";
import { bossArmy } from "../../fight/bossArmy";
import { fight } from "../../fight/fight";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import { secondsUntil } from "../../gameTime";
import { goodsOf } from "../../goods";
import {
	isLedByLord,
	lordsIn,
	playersIn,
	rolesIn,
	sendToParty,
} from "../../parties";
import { type Player, playerOf } from "../../players";
import { reply } from "../../Reply";
import {
	bossRow,
	type KnightFighter,
	type KnightParty,
	knightTeams,
	partyOf,
	removeParty,
	troopRow,
} from "./teams";

const FIGHT_SECONDS = 180;
/** A sample lord who leads starts when nobody has joined for so long. */
const START_SECONDS = 5;
/** A sample lord's way down a lane, and his rest after an attack. */
const WALK_SECONDS = 3;
const REST_SECONDS = 20;
/** One attack meets this part of the boss's soldiers, so that no lord beats him alone at once. */
const SHARE = 0.1;

/** The fights of the knights' tower. They cost no soldiers. */
export const knightFights = new Feature("knight fights");

// A role that arrives during a fight learns the time left, its own number of attacks and the
// boss's remaining soldiers; without a fight nothing is sent.
knightFights.onArrival((role) => {
	const team = partyOf(role);
	if (!team?.fight) return undefined;
	return reply(P.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT, {
		ident: team.boss,
		chaos_level: team.level,
		down_time: secondsUntil(team.fight.end),
		fight_num: team.fight.fighters[role.id]?.attacks ?? 0,
		boss_soldier_num: team.fight.soldiers,
	});
});

knightFights.on(P.C_2_S_KNIGHT_TOWER_TEAM_START, (role) => {
	const team = partyOf(role);
	// The first member is the leader, and nobody else can start the fight by message.
	if (team?.members[0] === role.id) start(role.game, team);
	return undefined;
});

knightFights.on(P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO, (role) => {
	const team = partyOf(role);
	return (
		team?.fight && movesRecord(role.game, team, playersIn(role.game, team))
	);
});

knightFights.on(P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE, (role, { channel }) => {
	const team = partyOf(role);
	const fighter = team?.fight?.fighters[role.id];
	// Lanes count from 1, because 0 marks a fighter who has chosen none.
	if (!team || !fighter || channel < 1 || channel > LANES) return undefined;
	// A role that is on its way already pays nothing more.
	if (fighter.channel || role.payGold(knightAttackPrice(fighter.attacks))) {
		// The first choice stands: a role in lane 1 that asks for lane 3 stays in 1. The gold was
		// paid for this move, so the attack itself costs nothing.
		fighter.channel ||= channel;
		sendToParty(
			role.game,
			team,
			movesRecord(role.game, team, [playerOf(role)]),
		);
	}
	return undefined;
});

knightFights.on(P.C_2_S_KNIGHT_TOWER_TEAM_ATTACK, (role) => {
	const team = partyOf(role);
	const fighter = team?.fight?.fighters[role.id];
	// Without a lane there is no attack, so each one needs its own move before it.
	if (team && fighter?.channel)
		strike(role.game, team, playerOf(role), fighter);
	return undefined;
});

knightFights.every(1, (game) => {
	const now = clock.serverUTCTime;
	for (const team of knightTeams.ofAll(game).teams) {
		if (team.fight) {
			followPlayers(game, team);
			if (now >= team.fight.end) finish(game, team, false);
			else moveLords(game, team);
		} else if (
			team.changed &&
			now >= team.changed + START_SECONDS &&
			isLedByLord(game, team)
		)
			start(game, team);
	}
});

/**
 * Does nothing if a fight is already running, if the boss's troop has no row or no soldiers, or if
 * the team is too small. Callers needn't check these.
 */
function start(game: Game, team: KnightParty): void {
	const soldiers = troopRow(team)?.soldierNum;
	if (
		team.fight ||
		!soldiers ||
		team.members.length < (bossRow(team.boss)?.minCount ?? 0)
	)
		return;
	const now = clock.serverUTCTime;
	// Due times are spread by place in the team, so that the lords don't all move at once: the
	// first member is due after 3 seconds, the second after 6, the third after 9. Roles have one
	// too, but only lords act on it.
	const fighters = Object.fromEntries(
		team.members.map((id, i) => [
			id,
			{
				channel: 0,
				attacks: 0,
				due: now + (i + 1) * WALK_SECONDS,
				isAway: false,
			},
		]),
	);
	team.fight = { end: now + FIGHT_SECONDS, soldiers, fighters };
	sendToParty(game, team, [
		reply(P.S_2_C_KNIGHT_TOWER_TEAM_START, {
			down_time: FIGHT_SECONDS,
			boss_soldier_num: soldiers,
		}),
		movesRecord(game, team, playersIn(game, team)),
	]);
}

const movesRecord = (
	game: Game,
	team: KnightParty,
	players: readonly Player[],
) =>
	reply(P.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, {
		knight_move_info_ary: players.map(({ id, name }) => ({
			name,
			server_id: game.saved.server,
			channel: team.fight?.fighters[id]?.channel ?? 0,
			time: 0,
		})),
	});

/** Tells the team who has gone offline, and who is back. */
function followPlayers(game: Game, team: KnightParty): void {
	for (const { id, name, role } of playersIn(game, team)) {
		const fighter = team.fight?.fighters[id];
		// A sample player has no role and therefore never counts as away. The comparison with the
		// stored value below lets a notice go out only when the state changes.
		const isAway = role !== undefined && !game.online.has(id);
		if (!fighter || fighter.isAway === isAway) continue;
		fighter.isAway = isAway;
		const notice = isAway
			? P.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE_BATTLE
			: P.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT_NOTICE;
		sendToParty(
			game,
			team,
			reply(notice, { name, server_id: game.saved.server }),
		);
	}
}

/** Sample lords make their free attacks. */
function moveLords(game: Game, team: KnightParty): void {
	const now = clock.serverUTCTime;
	for (const lord of lordsIn(game, team)) {
		const fighter = team.fight?.fighters[lord.id];
		// A lord stops for good once his free attacks are used up; he never pays for more.
		if (!fighter || fighter.due > now || fighter.attacks >= FREE_KNIGHT_ATTACKS)
			continue;
		// Must be set before the strike, which clears the lane that decides between rest and walk.
		// A lord first due at 3 seconds chooses a lane then, strikes at 6, rests until 26 and
		// strikes again at 29.
		fighter.due = now + (fighter.channel ? REST_SECONDS : WALK_SECONDS);
		if (fighter.channel) strike(game, team, lord, fighter);
		else {
			fighter.channel = game.dice.whole(1, LANES);
			sendToParty(game, team, movesRecord(game, team, [lord]));
		}
	}
}

function strike(
	game: Game,
	team: KnightParty,
	player: Player,
	fighter: KnightFighter,
): void {
	const troop = troopRow(team);
	if (!troop || !team.fight) return;
	// The boss fights with a tenth of his full strength, rounded up, or with what is left if that
	// is less. Of 1000 soldiers 100 meet each attack, but only 40 when 40 remain.
	const boss = bossArmy({
		name: bossRow(team.boss)?.name ?? "",
		level: troop.bossLevel,
		soldierId: troop.soldierId,
		soldiers: Math.min(
			team.fight.soldiers,
			Math.ceil(troop.soldierNum * SHARE),
		),
	});
	const { defender, reportId } = fight(game, playerArmy(player), boss, {
		fieldType: ReportFieldTypeEnum.PVE_KNIGHT_TOWER,
	});
	// Sends the fighter back to choose a lane again, and the higher count sets the price of a
	// role's next move.
	fighter.channel = 0;
	fighter.attacks++;
	// Only the boss's losses are carried over to the next attack.
	team.fight.soldiers -= defender.lost;
	const { server } = game.saved;
	sendToParty(
		game,
		team,
		reply(P.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK, {
			boss_soldier_num: team.fight.soldiers,
			server_id: server,
			name: player.name,
			report_id: reportId,
			main_server_id: server,
		}),
	);
	// Comes after the attack record, so that the team hears of the last blow before the result.
	if (team.fight.soldiers <= 0) finish(game, team, true);
}

function finish(game: Game, team: KnightParty, isWon: boolean): void {
	// A defeat pays nothing, but the result is still sent and the deed still counts.
	const rewards = isWon ? (troopRow(team)?.Reward ?? []) : [];
	delete team.fight;
	removeParty(game, team);
	for (const role of rolesIn(game, team)) {
		// Each role gets the full reward; it isn't divided among the team.
		role.gain(...goodsOf(rewards));
		// A later defeat doesn't undo an earlier victory.
		knightTeams.of(role).hasWon ||= isWon;
		role.did("fight in the knight tower");
		role.send(P.S_2_C_KNIGHT_TOWER_RESULT, {
			result: isWon,
			reward_ary: rewards.map(({ costType, value, num }) => ({
				cost_type: costType,
				value,
				num,
			})),
		});
	}
}

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"fight in the knight tower": true;
	}
}
