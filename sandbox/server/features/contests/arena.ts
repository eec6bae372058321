/*
 * Keeps a ladder of players on which roles duel for ranks, buy further duels and collect rewards
 * by rank. The ladder is one shared array of ids, where position 0 is rank 1; a role's rank is
 * looked up there and not stored with it. `join` must put a role on the ladder before it can duel
 * or earn. Duels run through `compete`, which swaps ranks and files the battle. `settle` books the
 * rewards that are due by the rank held at that moment, so it has to run before a duel changes the
 * rank.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { AchievementStatus } from "#core/enum/ArenaEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import type { ArenaBattleInfo } from "#network/protocol/arena";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { ValuesOf } from "#network/protocol/RecordType";
import {
	challengePrice,
	LAST_RANK,
	MAX_CHALLENGE_TIMES,
	maxBuyTimes,
	nextSettlement,
} from "#utils/arenaRules";
import { Feature } from "../../Feature";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import type { Goods } from "../../goods";
import { type Player, playerOf, rivals } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { mailRewards } from "../activities/rewards";
import { influenceGenerals } from "../generals/influences";
import { memberOf } from "../generals/roster";
import {
	champion,
	duel,
	entrant,
	homeOf,
	inBothEditions,
	NO_REPORT,
} from "./duels";

type Battle = ValuesOf<typeof ArenaBattleInfo>;

const COOL_DOWN = 45;
const COOL_DOWN_PRICE = 10;
const RIVALS = 3;
/** Rivals are offered from so many ranks above the role's. */
const REACH = 8;
/**
 * Battles against these ranks are filed for everybody to see, and wins over them from below are
 * announced. `join` uses the number to keep newcomers at a distance.
 */
const TOP_RANKS = 3;
const BATTLES_KEPT = 20;
/**
 * When more rewards than this wait, the oldest are dropped.
 */
const REWARDS_KEPT = 7;
const TOP_DUEL_SECONDS = 3600;
/** A newcomer starts behind the rivals who have this share of its level. */
const START_SHARE = 0.7;

/** By type from 1: what is counted, and its goals. */
const ACHIEVEMENTS = [
	{
		title: "竞技场挑战",
		count: (role: Role) => role.count("fight in the arena"),
		goals: [1, 10, 50, 200],
	},
	{
		title: "竞技场获胜",
		count: (role: Role) => role.count("win in the arena"),
		goals: [1, 10, 50, 200],
	},
];

/** The ladder of duels. Its two editions share the ranks; the cross-server one shows rivals from other servers. */
export const arena = new Feature("arena", {
	// `battles` has the latest last, while the shared `topBattles` has the latest first; their
	// cuts to BATTLES_KEPT differ accordingly.
	fresh: () => ({
		fighter: 0,
		coolsUntil: 0,
		battles: [] as Battle[],
		/** The ranks whose rewards wait. */
		waiting: [] as number[],
		/** When the next reward is earned. */
		settlesAt: 0,
		/** "type id" of the achievements that were paid. */
		achieved: [] as string[],
	}),
	// Buying a duel lowers `used` again, so it doesn't tell how many were fought. `bought` only
	// grows and sets the next price.
	today: () => ({ used: 0, bought: 0 }),
	shared: () => ({
		ladder: rivals.map(({ id }) => id),
		isCross: false,
		topBattles: [] as Battle[],
	}),
});

/** From 1; 0 for a role that has not come yet. */
export const arenaRankOf = ({ game, id }: Role): number =>
	arena.ofAll(game).ladder.indexOf(id) + 1;

// If the chosen fighter is the general that is replaced, the choice passes to the new one.
influenceGenerals("arena", {
	follow: (role, from, to) => {
		const state = arena.of(role);
		if (state.fighter === from) state.fighter = to;
	},
});

const statusOf = (game: Game) => [
	reply(P.S_2_C_ATHLETICS_STATUS, {
		is_local: 1,
		status: 0,
		master_address: "",
	}),
	reply(P.S_2_C_ATHLETICS_STATUS, {
		is_local: 0,
		status: !arena.ofAll(game).isCross,
		master_address: "",
	}),
];

arena.onArrival(({ game }) => statusOf(game));

arena.code("ARENA", (game) => {
	const all = arena.ofAll(game);
	// The ranks stay as they are; the switch affects the status that is sent and the home servers
	// shown in `rivalsOf`.
	all.isCross = !all.isCross;
	for (const role of game.players) role.sendAll(statusOf(game));
});

const onBoth = inBothEditions(arena);

function join(role: Role): void {
	// A role that has a rank keeps it, so callers may join it without asking first.
	if (arenaRankOf(role)) return;
	const { ladder } = arena.ofAll(role.game);
	const stronger = rivals.filter(
		({ level }) => level > role.level * START_SHARE,
	);
	// At level 100, with 40 rivals above level 70, the newcomer gets rank 41, and whoever stood
	// there or behind moves down by one. The minimum of 11 means rank 12 at best on a ladder that
	// long; from there REACH ends at rank 4, so the top three can't be challenged at once.
	ladder.splice(Math.max(stronger.length, TOP_RANKS + REACH), 0, role.id);
	// Follows the insertion, as the rank is read from the ladder. One reward waits from the start,
	// and the new settlesAt keeps `settle` from counting evenings since 0.
	Object.assign(arena.of(role), {
		waiting: [arenaRankOf(role)],
		settlesAt: nextSettlement(clock.serverUTCTime),
	});
}

// Rivals and duels

function rivalsOf(role: Role) {
	const { game } = role;
	const { ladder, isCross } = arena.ofAll(game);
	// Rank 12 has index 11, so the slice takes indices 3 to 10, which are ranks 4 to 11. Near the
	// top it starts at 0 and reaches the role itself, which is filtered out, and ranks below it.
	const from = Math.max(0, arenaRankOf(role) - 1 - REACH);
	const near = ladder.slice(from, from + REACH).filter((id) => id !== role.id);
	return game.dice
		.shuffled(near)
		.slice(0, RIVALS)
		.map((id) => {
			const player = entrant(game, id);
			const { name, imgType, imgId, level, power, country } = player;
			return {
				id: {
					server_id: homeOf(game, player, !isCross),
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
function compete(game: Game, attacker: Player, defender: Player): Battle {
	const all = arena.ofAll(game);
	// Both players must be on the ladder. The positions are read before the duel, so the battle
	// carries the ranks from before a swap, and `announce` relies on that.
	const [from, to] = [
		all.ladder.indexOf(attacker.id),
		all.ladder.indexOf(defender.id),
	];
	// If either side lacks a fighter, both use their armies. The report id then goes into the
	// player field, and the general field gets NO_REPORT.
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
		battle_time: clock.serverUTCTime,
		general_report_id: byFighters ? reportId : NO_REPORT,
		player_report_id: byFighters ? NO_REPORT : reportId,
	};
	// When rank 9 beats rank 4, the two trade places and those between stay. A win over a worse
	// rank moves nobody.
	if (isWon && to < from)
		[all.ladder[from], all.ladder[to]] = [defender.id, attacker.id];
	// Filed by the defender's rank, whether the attack succeeds or not.
	if (to < TOP_RANKS)
		all.topBattles = [battle, ...all.topBattles].slice(0, BATTLES_KEPT);
	for (const { role } of [attacker, defender])
		if (role)
			arena.of(role).battles = [...arena.of(role).battles, battle].slice(
				-BATTLES_KEPT,
			);
	return battle;
}

/** The holder of a top rank is challenged by the next one, unless that is a role. */
function topDuel(game: Game, rank: number): Battle | undefined {
	// For rank 2 the slice holds indices 1 and 2, so the second defends against the third. A role
	// isn't made to attack here, but it may be attacked.
	const [defender, attacker] = arena
		.ofAll(game)
		.ladder.slice(rank - 1, rank + 1)
		.map((id) => entrant(game, id));
	return attacker && defender && !attacker.role
		? compete(game, attacker, defender)
		: undefined;
}

/** The attacker replays the duel anyway. */
function announce(game: Game, battle?: Battle): void {
	// Lets through wins over a top rank from a worse one: 5 over 2 is announced, but 2 over 3
	// isn't, since 3 is more than min(3, 2).
	if (
		!battle?.is_win ||
		Number(battle.def_rank) > Math.min(TOP_RANKS, Number(battle.atk_rank))
	)
		return;
	for (const role of game.players)
		if (role.id !== battle.atk_acc_id)
			role.send(P.S_2_C_ATHLETICS_BATTLE_RESULT, { battle });
}

arena.every(TOP_DUEL_SECONDS, (game) => {
	// Nothing happens until a first top battle has been filed, which entering the arena sees to.
	if (arena.ofAll(game).topBattles.length)
		announce(game, topDuel(game, game.dice.whole(1, TOP_RANKS)));
});

onBoth(
	P.C_2_S_ENTER_ATHLETICS,
	P.C_2_S_ENTER_CROSS_SERVER_ATHLETICS,
	(role) => {
		const all = arena.ofAll(role.game);
		const state = arena.of(role);
		// Must precede the reply, whose rank and rivals are read from the ladder.
		join(role);
		// Fills the empty list from the third rank up to the first. A fourth who wins all three
		// duels thus ends as the first.
		if (!all.topBattles.length)
			for (let rank = TOP_RANKS; rank > 0; rank--) topDuel(role.game, rank);
		return [
			reply(P.S_2_C_ENTER_ATHLETICS, {
				rank: arenaRankOf(role),
				integral: role.amount(Kind.ARENA_INTEGRAL),
				challenge_times: state.used,
				buy_times: state.bought,
				cd_time: state.coolsUntil > clock.serverUTCTime ? state.coolsUntil : 0,
				fight_general_id: state.fighter,
				challangers: rivalsOf(role),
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
		reply(P.S_2_C_ATHLETICS_CHANGE_PLAYER, { challangers: rivalsOf(role) }),
);

onBoth(
	P.C_2_S_ATHLETICS_CHALLENGE_PLAYER,
	P.C_2_S_CROSS_SERVER_ATHLETICS_CHALLENGE_PLAYER,
	(role, { acc_id }) => {
		const { game } = role;
		const state = arena.of(role);
		const own = arenaRankOf(role);
		const rank = arena.ofAll(game).ladder.indexOf(Number(acc_id)) + 1;
		// A function, so that it reads the figures when the reply is made: unchanged after a
		// refusal, raised after a duel.
		const counts = () =>
			reply(P.S_2_C_ATHLETICS_CHALLENGE_PLAYER, {
				challenge_times: state.used,
				cd_time: state.coolsUntil,
			});
		// An id that is not on the ladder gives rank 0 and is refused, as is a role without a
		// rank. Worse ranks may be challenged without limit; upwards, rank 20 gets no further than
		// 12.
		const isInReach = own && rank && rank !== own && rank >= own - REACH;
		if (
			!isInReach ||
			state.used >= MAX_CHALLENGE_TIMES ||
			state.coolsUntil > clock.serverUTCTime
		)
			return counts();

		state.used++;
		role.did("fight in the arena");
		state.coolsUntil = clock.serverUTCTime + COOL_DOWN;
		// Evenings that have passed are booked by the old rank, before a win can improve it.
		settle(role);
		const battle = compete(game, playerOf(role), entrant(game, Number(acc_id)));
		role.gain({ type: Kind.PRESTIGE, num: battle.is_win ? role.level : 10 });
		if (battle.is_win) role.did("win in the arena");
		// Needs the deeds noted above, or this duel would be missing from the counts.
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
		// Open only to a role that has used up its duels. Lowering `used` by one then frees a
		// single duel, and the cool-down is lifted with it.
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
		// Gold is asked for only while the cool-down runs; after it, the request succeeds for
		// free.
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
		// 0 removes the fighter. A general that the role doesn't have is ignored, and the reply
		// names the fighter that was kept.
		if (!general_id || memberOf(role, general_id)) state.fighter = general_id;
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

// Rewards

/** Points, and goods as [kind, amount, 1 for "times the role's level"]. */
function rewardOf(rank: number) {
	// Rank 1 gets LAST_RANK steps; LAST_RANK and everyone behind it get one. One step comes to 50
	// points, 200 coins and 1 prestige for each level, and 5 gold.
	const steps = LAST_RANK + 1 - Math.min(rank, LAST_RANK);
	return {
		points: 40 + 10 * steps,
		goods: [
			[Kind.COIN, 150 + 50 * steps, 1],
			[Kind.PRESTIGE, Math.ceil(steps / 4), 1],
			[Kind.GOLD, 5 * steps, 0],
		] as const,
	};
}

/** Books the evenings that have passed, by the role's present rank. */
function settle(role: Role): void {
	const state = arena.of(role);
	const rank = arenaRankOf(role);
	// Without a rank the loop doesn't start, which matters because settlesAt is 0 before `join`.
	// Adding 1 steps past the evening just booked. Three missed evenings at rank 5 append 5, 5, 5.
	for (
		;
		rank && state.settlesAt <= clock.serverUTCTime;
		state.settlesAt = nextSettlement(state.settlesAt + 1)
	)
		state.waiting = [...state.waiting, rank].slice(-REWARDS_KEPT);
}

function waitingRewards(role: Role): Reply {
	// A role of sufficient level thus gets its rank even if it has not opened the arena.
	if (role.level >= CommonConfig.ARENA_OPEN_LEVEL) join(role);
	settle(role);
	const entries = arena.of(role).waiting.map((rank) => {
		const { points, goods } = rewardOf(rank);
		// Joining turns each triple into its parts with commas between, so an entry reads
		// rank,points:a,b,c;a,b,c;a,b,c.
		return `${rank},${points}:${goods.join(";")}`;
	});
	return reply(P.S_2_C_ATHLETICS_VIEW_REWARD, { reward: entries.join("#") });
}

onBoth(
	P.C_2_S_ATHLETICS_VIEW_REWARD,
	P.C_2_S_CROSS_SERVER_ATHLETICS_VIEW_REWARD,
	waitingRewards,
);

arena.every(5, (game) => {
	// The test keeps the list from being sent every time: `waitingRewards` moves settlesAt on, so
	// the next check passes over the role until another evening is due.
	for (const role of game.players)
		if (arenaRankOf(role) && arena.of(role).settlesAt <= clock.serverUTCTime)
			role.sendAll(waitingRewards(role));
});

onBoth(
	P.C_2_S_ATHLETICS_DRAW_REWARD,
	P.C_2_S_CROSS_SERVER_ATHLETICS_DRAW_REWARD,
	(role) =>
		reply(P.S_2_C_ATHLETICS_DRAW_REWARD, {
			res: drawReward(role).length ? 1 : 0,
		}),
);

/** Pays the reward that has waited longest, and returns it. */
function drawReward(role: Role): Goods[] {
	// Ranks start at 1, so a missing one means that nothing waits. The reward follows the booked
	// rank, but the role's level at the time of drawing.
	const rank = arena.of(role).waiting.shift();
	if (!rank) return [];
	const { points, goods } = rewardOf(rank);
	const reward = [
		{ type: Kind.ARENA_INTEGRAL, num: points },
		...goods.map(([type, num, byLevel]) => ({
			type,
			num: byLevel ? num * role.level : num,
		})),
	];
	role.gain(...reward);
	return reward;
}

export function arenaRewardsWaiting(role: Role): number {
	// Without this, evenings that have passed since the last booking would be left out of the
	// count.
	settle(role);
	return arena.of(role).waiting.length;
}

/** Pays all rewards that wait, and returns them. */
export function drawArenaRewards(role: Role): Goods[] {
	// The length is taken once, before the first draw, so the shrinking list doesn't end the
	// drawing early.
	const rewards = Array.from({ length: arenaRewardsWaiting(role) }, () =>
		drawReward(role),
	);
	// A role without a rank has drawn nothing, but this call may put it on the ladder with its
	// first reward waiting.
	role.sendAll(waitingRewards(role));
	return rewards.flat();
}

onBoth(
	P.C_2_S_ATHLETICS_GET_CONFIG,
	P.C_2_S_CROSS_SERVER_ATHLETICS_GET_CONFIG,
	() => {
		// Lists ranks 1 to LAST_RANK; those behind have no entry, though `rewardOf` pays them like
		// the last one.
		const byRank = (part: "goods" | "points") =>
			Object.fromEntries(
				Array.from({ length: LAST_RANK }, (_, i) => [
					i + 1,
					rewardOf(i + 1)[part],
				]),
			);
		return reply(P.S_2_C_GET_ATHLETICS_CONFIG, {
			config: JSON.stringify({
				reward: byRank("goods"),
				integral: byRank("points"),
			}),
		});
	},
);

arena.on(P.C_2_S_ATHLETICS_GET_INTEGRAL, (role) =>
	reply(P.S_2_C_ATHLETICS_GET_INTEGRAL, {
		exchange_times: 0,
		integral: role.amount(Kind.ARENA_INTEGRAL),
	}),
);

// Achievements

const achievementsOf = (role: Role) =>
	ACHIEVEMENTS.flatMap(({ title, count, goals }, kind) =>
		goals.map((goal, step) => ({
			type: kind + 1,
			ach_id: step + 1,
			key: `${kind + 1} ${step + 1}`,
			title,
			goal,
			isReached: count(role) >= goal,
		})),
	);

function payAchievements(role: Role): void {
	const { achieved } = arena.of(role);
	// Goals reached together are paid in separate letters, from 10 gold for the first step to 40
	// for the fourth. Noting the key keeps later duels from paying it again.
	for (const { key, ach_id, title, goal, isReached } of achievementsOf(role)) {
		if (!isReached || achieved.includes(key)) continue;
		achieved.push(key);
		mailRewards(role, "竞技成就", `${title}满${goal}次，特此嘉奖。`, [
			[Kind.GOLD, 0, 10 * ach_id],
		]);
	}
}

arena.on(P.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO, (role) => {
	// A goal shows as done once it has been paid, and that happens after a duel.
	const { achieved } = arena.of(role);
	return reply(P.S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO, {
		achievement_list: achievementsOf(role).map(({ type, ach_id, key }) => ({
			type,
			ach_id,
			state: achieved.includes(key)
				? AchievementStatus.GOT_REWARD
				: AchievementStatus.UNFINISHED,
		})),
		battle_count: role.count("fight in the arena"),
	});
});

/** Chapter tasks that count duels. */
const ARENA_FIGHTS = 97;

// Uses the same count as the achievements, so lost duels count as well.
arena.measure(ARENA_FIGHTS, (role) => role.count("fight in the arena"));

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"fight in the arena": true;
	}
}
