/*
 * Matches a role with a rival of about its level, fights the duel and books points, credit and
 * daily counts from the result. Points decide the standings, in which sample players have points
 * derived from their level and id. The first battle of a week sets `weekEnd`; once that time has
 * passed, `closeWeek` mails the rank reward and clears the weekly part. It has to run before a new
 * battle is booked, which is why the match handler calls it as well as the timer. Other handlers
 * pay rewards for daily battles and for the week's best points.
 */
import { MatchTypeEnum } from "#core/enum/TournamentEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { ValuesOf } from "#network/protocol/RecordType";
import type { TournamentBattleInfo } from "#network/protocol/tournament";
import { creditLimit, endOfWeek } from "#rules/tournamentRules";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Army } from "../../fight/Army";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import {
	everybody,
	type Player,
	playerOf,
	rankIn,
	ranking,
	rivalsNear,
} from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { drop, mailRewards } from "../activities/rewards";
import { armyOf } from "../generals/army";
import { contestant, duel, homeNameOf, NO_REPORT } from "./duels";

/**
 * Points of a role that has not fought yet.
 */
const START = 1000;
const WIN = 25;
const LOSS = 15;
const CREDIT = { won: 20, lost: 8 };
/** Matches run from a day until a good two hours before the season's start, so it always lies this far ahead. */
const SEASON_AHEAD = 12 * 3600;
const LOG_KEPT = 20;
const CHUNK = 50;
/**
 * Stands beside 0 for a win and 1 for a loss in the battle's result.
 */
const REFUSED = 2;

/** Matched battles for points. Points last; credit, grade rewards and ranks count by the week, battles by the day. */
export const tournament = new Feature("tournament", {
	fresh: () => ({
		points: START,
		best: START,
		credit: 0,
		/** The highest points of the grades whose rewards are drawn. */
		grades: [] as number[],
		/** When the week of the last battle ends, in milliseconds; 0 once it is rewarded. */
		weekEnd: 0,
		log: [] as ValuesOf<typeof TournamentBattleInfo>[],
		attack: null as Army | null,
		defence: null as Army | null,
	}),
	today: () => ({ battles: 0, wins: 0, drawn: [] as number[] }),
});

/**
 * The dice are seeded with the id, so a player without a role keeps the same points from one
 * request to the next. At level 50 they lie between 960 and 1080.
 */
const pointsOf = ({ role, id, level }: Player) =>
	role
		? tournament.of(role).points
		: 760 + 4 * level + new Dice(`points ${id}`).whole(0, 120);

const standings = (game: Game) =>
	ranking(
		everybody(game).map((player) => contestant(game, player, false)),
		pointsOf,
	);

const rankAmong = ({ game, id }: Role) => rankIn(standings(game), id);

/** 0 for a role that has never fought. */
export const tournamentRankOf = (role: Role): number =>
	tournament.of(role).log.length ? rankAmong(role) : 0;

/**
 * The rank is passed in, so that a caller with many players ranks everybody just once.
 */
function infoOf(game: Game, player: Player, rank: number) {
	const { id, name, country, imgType, imgId, level, power } = player;
	return {
		acc_id: id,
		name,
		server_name: homeNameOf(game, player, false),
		country_id: country,
		img_type: imgType,
		img_id: imgId,
		level,
		power,
		rank,
		integral: pointsOf(player),
	};
}

const listed = (
	rewards: readonly { costType: number; ident: number; num: number }[],
) => rewards.map(({ costType, ident, num }) => [costType, ident, num]);

function standingOf(role: Role) {
	const { points, credit, wins, battles } = tournament.of(role);
	return {
		cur_integral: points,
		cur_credit: credit,
		win_num: wins,
		battle_num: battles,
	};
}

/** Rewards the rank of a week that has ended. */
function closeWeek(role: Role): void {
	const state = tournament.of(role);
	// Zero means that no battle waits for its reward. As the reset below sets it back to zero, a
	// second call does nothing.
	if (!state.weekEnd || clock.date.getTime() < state.weekEnd) return;
	// The rank is the one at the time of closing, which may be later than the end of the week.
	const rank = rankAmong(role);
	// The first row that reaches the rank wins, so the rows must rise by their limit: with limits
	// 1, 10 and 50, rank 7 takes the row of 10. A rank beyond the last limit gets no mail.
	const row = Object.values(table("QxRankReward").QxRankReward).find(
		({ rewardRankLimit }) => rank <= rewardRankLimit,
	);
	if (row)
		mailRewards(
			role,
			"群雄争霸排名奖励",
			`主公上周位列第${rank}名，特此嘉奖。`,
			listed(row.Reward),
		);
	// Points carry over. The best starts again from them, so a peak of the past week doesn't open
	// grades in the new one.
	Object.assign(state, {
		weekEnd: 0,
		credit: 0,
		grades: [],
		best: state.points,
	});
}

tournament.every(60, (game) => {
	for (const role of game.players) closeWeek(role);
});

tournament.on(P.C_2_S_TOURNAMENT_LOAD, (role) => {
	// Comes before the record is read, or the answer would show the credit and best points of a
	// week that is over.
	closeWeek(role);
	const { best, drawn } = tournament.of(role);
	return reply(P.S_2_C_TOURNAMENT_LOAD, {
		...standingOf(role),
		start_time: clock.serverUTCTime + SEASON_AHEAD,
		max_integral: best,
		rank: rankAmong(role),
		draw_index: drawn,
	});
});

tournament.on(P.C_2_S_TOURNAMENT_SAVE_FORMATION, (role, { is_attack }) => {
	tournament.of(role)[is_attack ? "attack" : "defence"] = armyOf(role);
	return reply(P.S_2_C_TOURNAMENT_SAVE_FORMATION, { is_attack });
});

tournament.on(P.C_2_S_TOURNAMENT_ENTER_MATCH, (role) => {
	const { game } = role;
	const { dice } = game;
	const state = tournament.of(role);
	const own = playerOf(role);
	// With nobody near that level, the role's own player serves as the model for the foe.
	const rival = dice.pick(rivalsNear(role.level * 0.9, 8)) ?? own;
	const foe = contestant(game, rival, false);
	const is_attack = dice.chance(0.5);
	// A side for which no formation was saved fights with the present army.
	const army = (is_attack ? state.attack : state.defence) ?? armyOf(role);
	const [attacker, defender] = is_attack ? [own, foe] : [foe, own];
	// Taken before the duel, so both ranks in the answer are those from before the battle.
	const places = standings(game);
	const match = {
		report_address: "",
		atk_player: infoOf(game, attacker, rankIn(places, attacker.id)),
		def_player: infoOf(game, defender, rankIn(places, defender.id)),
	};
	// An empty army is turned away before anything is counted: no points, no battle of the day, no
	// entry in the log.
	if (!army.fighters.length)
		return reply(P.S_2_C_TOURNAMENT_BATTLE_RESULT, {
			...match,
			ret: REFUSED,
			report_id: NO_REPORT,
		});

	// `book` moves `weekEnd` to the current week. Without closing first, the reward of the past
	// week would be lost and its credit would count against the new limit.
	closeWeek(role);
	const { isWon, reportId } = duel(game, attacker, defender, (player) =>
		player === own ? army : playerArmy(player),
	);
	// The duel reports from the attacker's side. A defending role wins when the attacker has lost,
	// as false === false gives true.
	const is_win = isWon === is_attack;
	const integral = book(role, is_win);
	state.log = [
		...state.log,
		{
			timestamp: clock.serverUTCTime,
			name: foe.name,
			server_name: homeNameOf(game, foe, false),
			is_attack,
			is_win,
			integral,
			report_id: reportId,
		},
	].slice(-LOG_KEPT);
	return [
		reply(P.S_2_C_TOURNAMENT_BATTLE_RESULT, {
			...match,
			ret: is_win ? 0 : 1,
			report_id: reportId,
		}),
		reply(P.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY, standingOf(role)),
	];
});

const grades = () => Object.values(table("QxIntegralReward").Rewards);

/** Counts a battle and returns the points won or lost. */
function book(role: Role, isWon: boolean): number {
	const state = tournament.of(role);
	// A loss takes no more than there is: from 10 points it takes 10, not 15, so points stay at
	// zero or above.
	const change = isWon ? WIN : -Math.min(LOSS, state.points);
	state.points += change;
	state.best = Math.max(state.best, state.points);
	state.battles++;
	state.wins += Number(isWon);
	state.weekEnd = endOfWeek(clock.date);
	// Looks for the grade after the points have changed. The rows must rise by `integralMin` for
	// the last match to be the highest grade reached.
	const grade = grades().findLast(
		({ integralMin }) => integralMin <= state.points,
	);
	// With a limit of 100 and 90 already earned, a win pays 10 instead of 20. A loss of points can
	// lead to a grade with a lower limit than the credit earned; the room is then negative, and
	// the maximum below turns it into 0.
	const room = creditLimit(grade?.toplimit ?? 0, role.level) - state.credit;
	const num = Math.max(0, Math.min(room, isWon ? CREDIT.won : CREDIT.lost));
	state.credit += num;
	role.gain({ type: Kind.EXPLOIT, num });
	return change;
}

tournament.on(P.C_2_S_TOURNAMENT_LOAD_LOG, (role) =>
	reply(P.S_2_C_TOURNAMENT_LOAD_LOG, {
		battles: tournament.of(role).log.toReversed(),
		report_address: "",
	}),
);

// The list goes out in parts between a begin and an end message: 120 players make parts of 50, 50
// and 20.
tournament.on(P.C_2_S_TOURNAMENT_LOAD_RANK, ({ game, id }) => {
	const places = standings(game);
	const players = places.map(({ player, rank }) => infoOf(game, player, rank));
	return [
		reply(P.S_2_C_TOURNAMENT_LOAD_RANK_BEGIN, {}),
		...Array.from({ length: Math.ceil(players.length / CHUNK) }, (_, i) =>
			reply(P.S_2_C_TOURNAMENT_LOAD_RANK, {
				players: players.slice(i * CHUNK, (i + 1) * CHUNK),
			}),
		),
		reply(P.S_2_C_TOURNAMENT_LOAD_RANK_END, { my_rank: rankIn(places, id) }),
	];
});

tournament.on(P.C_2_S_TOURNAMENT_DRAW_REWARD, (role, { ident }) => {
	const { drawn, wins, battles } = tournament.of(role);
	const row = table("QxMatchReward").QxMatchReward[ident];
	if (
		!row ||
		drawn.includes(ident) ||
		(row.matchType === MatchTypeEnum.VICTORY ? wins : battles) < row.matchNum
	)
		return undefined;
	// The array is the one in the role's record, so pushing to it is what marks the reward as
	// drawn.
	drawn.push(ident);
	return [
		drop(role, listed(row.Reward)),
		reply(P.S_2_C_TOURNAMENT_DRAW_REWARD, { ident }),
	];
});

// A grade is named by its `integralLimit` but earned by its `integralMin`. The week's best points
// are compared, so a later loss doesn't take back a grade once reached.
tournament.on(P.C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD, (role, { integral }) => {
	const state = tournament.of(role);
	const row = grades().find(({ integralLimit }) => integralLimit === integral);
	if (!row || state.grades.includes(integral) || state.best < row.integralMin)
		return undefined;
	state.grades.push(integral);
	return [
		drop(role, listed(row.Reward)),
		reply(P.S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD, { integral }),
	];
});

tournament.on(P.C_2_S_TOURNAMENT_DRAW_INTEGRAL_INFO, (role) =>
	reply(P.S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO, {
		draw_index: tournament.of(role).grades,
	}),
);
