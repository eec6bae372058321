/*
 * Runs the arena's duels: it offers rivals, checks and fights challenges, sells extra attempts and
 * an end to the cool-down, and keeps battle lists. Requests come in pairs, one per edition, and
 * share a handler. Entering joins the ladder and draws an offer, and a challenge is accepted only
 * against the latest offer. Challenges and the hourly duels of the top ranks both go through
 * compete, which swaps the ranks and records the battle.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	challengePrice,
	MAX_CHALLENGE_TIMES,
	maxBuyTimes,
} from "#rules/arenaRules";
import { Feature } from "../../../Feature";
import { playerArmy } from "../../../fight/playerArmy";
import type { Game } from "../../../Game";
import { type Player, playerOf } from "../../../players";
import { reply } from "../../../Reply";
import type { Role } from "../../../Role";
import { prestigeFor } from "../../gains";
import { memberOf } from "../../generals/roster";
import {
	champion,
	duel,
	entrant,
	homeNameOf,
	inBothEditions,
	NO_REPORT,
} from "../duels";
import { payAchievements } from "./achievements";
import {
	type ArenaBattle,
	arena,
	arenaRankOf,
	join,
	REACH,
	TOP_RANKS,
} from "./ladder";
import { settle } from "./rewards";

const COOL_DOWN = 45;
const COOL_DOWN_PRICE = 10;
const RIVALS = 3;
const BATTLES_KEPT = 20;
const TOP_DUEL_SECONDS = 3600;

/** Challenges to better ranks, and those among the holders of the top ones. */
export const arenaDuels = new Feature("arena duels");

const onBoth = inBothEditions(arenaDuels);

/** Draws new rivals; those of the offer before can't be challenged any more. */
function offerRivals(role: Role) {
	const { game } = role;
	const { ladder, isCross } = arena.ofAll(game);
	// Index of the first candidate, eight places above the role: rank 20 gives 11, so the slice
	// holds ranks 12 to 19. Near the top it stops at 0, and rank 5 gets ranks 1 to 8 without
	// itself, some of them worse than its own.
	const from = Math.max(0, arenaRankOf(role) - 1 - REACH);
	const near = ladder.slice(from, from + REACH).filter((id) => id !== role.id);
	const offered = game.dice.shuffled(near).slice(0, RIVALS);
	arena.of(role).offered = offered;
	return offered
		.map((id) => {
			const player = entrant(game, id, !isCross);
			const { name, imgType, imgId, level, power, country } = player;
			return {
				id: {
					server_id: homeNameOf(game, player, !isCross),
					acc_id: id,
					acc_name: name,
				},
				img_type: imgType,
				img_id: imgId,
				level,
				power,
				country,
				rank: ladder.indexOf(id) + 1,
			};
		})
		.sort((a, b) => a.rank - b.rank);
}

const championOf = (player: Player) =>
	champion(player, player.role ? arena.of(player.role).fighter : 0);

/** The fighters decide; where one side has none, the armies do. A win against a better rank swaps the two. */
function compete(
	game: Game,
	attacker: Player,
	defender: Player,
	secondsAgo = 0,
): ArenaBattle {
	const all = arena.ofAll(game);
	const [from, to] = [
		all.ladder.indexOf(attacker.id),
		all.ladder.indexOf(defender.id),
	];
	// Single fighters meet only when both sides have one; otherwise both bring armies, so a
	// fighter never faces an army. The same flag picks which of the two report ids is filled.
	const byFighters = [attacker, defender].every(championOf);
	const { isWon, reportId } = duel(
		game,
		attacker,
		defender,
		(player) => (byFighters && championOf(player)) || playerArmy(player),
	);
	const battle = {
		atk_acc_id: attacker.id,
		atk_name: attacker.name,
		atk_rank: from + 1,
		def_name: defender.name,
		def_rank: to + 1,
		is_win: isWon,
		battle_time: clock.serverUTCTime - secondsAgo,
		general_report_id: byFighters ? reportId : NO_REPORT,
		player_report_id: byFighters ? NO_REPORT : reportId,
	};
	// Positions are indexes, so a smaller one is better. Rank 12 beating rank 9 exchanges indexes
	// 11 and 8; a loss, or a win over a worse rank, leaves the ladder as it is. The battle above
	// keeps the ranks from before the swap.
	if (isWon && to < from)
		[all.ladder[from], all.ladder[to]] = [defender.id, attacker.id];
	if (to < TOP_RANKS)
		all.topBattles = [battle, ...all.topBattles].slice(0, BATTLES_KEPT);
	// Top battles are kept newest first but a role's own newest last, so the one list is cut at
	// its end and the other at its start.
	for (const { role } of [attacker, defender])
		if (role)
			arena.of(role).battles = [...arena.of(role).battles, battle].slice(
				-BATTLES_KEPT,
			);
	return battle;
}

/** The holder of a top rank is challenged by the next one, unless that is a role. */
function topDuel(
	game: Game,
	rank: number,
	secondsAgo = 0,
): ArenaBattle | undefined {
	const { ladder, isCross } = arena.ofAll(game);
	const [defender, attacker] = ladder
		.slice(rank - 1, rank + 1)
		.map((id) => entrant(game, id, !isCross));
	return attacker && defender && !attacker.role
		? compete(game, attacker, defender, secondsAgo)
		: undefined;
}

/** The attacker replays the duel anyway. */
function announce(game: Game, battle?: ArenaBattle): void {
	// Only a win over a top rank that also improved the attacker's rank is told: rank 4 beating 2
	// passes, rank 1 beating 3 does not, as 3 exceeds min(3, 1).
	if (
		!battle?.is_win ||
		Number(battle.def_rank) > Math.min(TOP_RANKS, Number(battle.atk_rank))
	)
		return;
	for (const role of game.players)
		if (role.id !== battle.atk_acc_id)
			role.send(P.S_2_C_ATHLETICS_BATTLE_RESULT, { battle });
}

arenaDuels.every(TOP_DUEL_SECONDS, (game) => {
	if (arena.ofAll(game).topBattles.length)
		announce(game, topDuel(game, game.dice.whole(1, TOP_RANKS)));
});

onBoth(
	P.C_2_S_ENTER_ATHLETICS,
	P.C_2_S_ENTER_CROSS_SERVER_ATHLETICS,
	(role) => {
		const all = arena.ofAll(role.game);
		const state = arena.of(role);
		join(role);
		// An empty list is given a past: ranks 3, 2 and 1 are fought for in turn, dated 4.5, 3 and
		// 1.5 hours back. Going down to 1 keeps the list newest first, and the hourly duels run
		// only once the list has entries.
		if (!all.topBattles.length)
			for (let rank = TOP_RANKS; rank > 0; rank--)
				topDuel(role.game, rank, 1.5 * rank * TOP_DUEL_SECONDS);
		return [
			reply(P.S_2_C_ENTER_ATHLETICS, {
				rank: arenaRankOf(role),
				integral: role.amount(Kind.ARENA_INTEGRAL),
				challenge_times: state.used,
				buy_times: state.bought,
				cd_time: state.coolsUntil > clock.serverUTCTime ? state.coolsUntil : 0,
				fight_general_id: state.fighter,
				challangers: offerRivals(role),
				battles: state.battles,
			}),
			reply(P.S_2_C_ATHLETICS_BATTLE_SAVE_LIST, { battles: all.topBattles }),
		];
	},
);

onBoth(
	P.C_2_S_ATHLETICS_CHANGE_PLAYER,
	P.C_2_S_CROSS_SERVER_ATHLETICS_CHANGE_PLAYER,
	(role) =>
		reply(P.S_2_C_ATHLETICS_CHANGE_PLAYER, { challangers: offerRivals(role) }),
);

onBoth(
	P.C_2_S_ATHLETICS_CHALLENGE_PLAYER,
	P.C_2_S_CROSS_SERVER_ATHLETICS_CHALLENGE_PLAYER,
	(role, { acc_id }) => {
		const { game } = role;
		const state = arena.of(role);
		const own = arenaRankOf(role);
		const { ladder, isCross } = arena.ofAll(game);
		const rank = ladder.indexOf(Number(acc_id)) + 1;
		const counts = () =>
			reply(P.S_2_C_ATHLETICS_CHALLENGE_PLAYER, {
				challenge_times: state.used,
				cd_time: state.coolsUntil,
			});
		// Ranks are checked again because the ladder may have moved since the offer. From rank 20
		// the best allowed is 12; worse ranks pass too, while a role or rival not on the ladder
		// has rank 0 and fails.
		const isInReach = own && rank && rank !== own && rank >= own - REACH;
		if (
			!isInReach ||
			!state.offered.includes(Number(acc_id)) ||
			state.used >= MAX_CHALLENGE_TIMES ||
			state.coolsUntil > clock.serverUTCTime
		)
			return counts();

		state.used++;
		role.did("fight in the arena");
		state.coolsUntil = clock.serverUTCTime + COOL_DOWN;
		// Past evenings are booked by the present rank, so this must come before the duel can
		// change it.
		settle(role);
		const foe = entrant(game, Number(acc_id), !isCross);
		const battle = compete(game, playerOf(role), foe);
		role.gain(prestigeFor(role, battle.is_win ? role.level : 10));
		if (battle.is_win) role.did("win in the arena");
		payAchievements(role);
		announce(game, battle);
		return [
			counts(),
			reply(P.S_2_C_ATHLETICS_BATTLE_DATA, { rank: arenaRankOf(role), battle }),
			reply(P.S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE, {
				exp: role.amount(Kind.PRESTIGE),
			}),
		];
	},
);

onBoth(
	P.C_2_S_ATHLETICS_BUY_TIMES,
	P.C_2_S_CROSS_SERVER_ATHLETICS_BUY_TIMES,
	(role) => {
		const state = arena.of(role);
		// Attempts are sold only once all are used. The price follows how many were bought before,
		// and a purchase lowers the used count by one instead of raising the limit.
		const mayBuy =
			state.used >= MAX_CHALLENGE_TIMES &&
			state.bought < maxBuyTimes(role.saved.vip);
		if (!mayBuy || !role.payGold(challengePrice(state.bought)))
			return undefined;
		state.bought++;
		state.used--;
		state.coolsUntil = 0;
		return reply(P.S_2_C_ATHLETICS_BUY_TIMES, { challenge_times: state.used });
	},
);

onBoth(
	P.C_2_S_ATHLETICS_COOL_DOWN,
	P.C_2_S_CROSS_SERVER_ATHLETICS_COOL_DOWN,
	(role) => {
		const state = arena.of(role);
		// With no wait left payGold isn't called, so the request is free and still answered.
		if (
			state.coolsUntil > clock.serverUTCTime &&
			!role.payGold(COOL_DOWN_PRICE)
		)
			return undefined;
		state.coolsUntil = 0;
		return reply(P.S_2_C_ATHLETICS_COOL_DOWN, {});
	},
);

onBoth(
	P.C_2_S_ATHLETICS_SAVE,
	P.C_2_S_CROSS_SERVER_ATHLETICS_SAVE,
	(role, { general_id }) => {
		const state = arena.of(role);
		// An id of 0 skips the roster check and clears the choice.
		if (general_id && !memberOf(role, general_id)) return undefined;
		state.fighter = general_id;
		return reply(P.S_2_C_ATHLETICS_SAVE, { general_id: state.fighter });
	},
);

onBoth(
	P.C_2_S_ATHLETICS_GET_SERVER_TIME,
	P.C_2_S_CROSS_SERVER_ATHLETICS_GET_SERVER_TIME,
	() =>
		reply(P.S_2_C_ATHLETICS_GET_SERVER_TIME, {
			server_time: clock.serverUTCTime,
		}),
);

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"fight in the arena": true;
	}
}
