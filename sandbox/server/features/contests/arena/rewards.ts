/*
 * Books a role's rank at each settlement and later pays it out as points and goods. Views and
 * counts settle first, then work on the role's waiting ranks; amounts are derived from a rank only
 * when they are shown or drawn. Drawing takes the oldest rank first. A timer tells the game's
 * players when a new reward is due.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { LAST_RANK, nextSettlement } from "#rules/arenaRules";
import { Feature } from "../../../Feature";
import type { Goods } from "../../../goods";
import { type Reply, reply } from "../../../Reply";
import type { Role } from "../../../Role";
import { inBothEditions } from "../duels";
import { arena, arenaRankOf, join } from "./ladder";

const REWARDS_KEPT = 7;

/** Each evening pays the ranks. */
export const arenaRewards = new Feature("arena rewards");

const onBoth = inBothEditions(arenaRewards);

/** Points, and goods as [kind, amount, 1 for "times the role's level"]. */
function rewardOf(rank: number) {
	// Rank 1 gets LAST_RANK steps; LAST_RANK and all worse ranks get 1. One step makes 50 points,
	// 200 coins and 1 prestige per level, and 5 gold.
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
export function settle(role: Role): void {
	const state = arena.of(role);
	const rank = arenaRankOf(role);
	// Rank 0 books nothing. Each pass searches from one second after the evening just booked, so
	// the loop ends once the next one lies ahead, and a second call adds nothing. After nine
	// missed evenings the latest seven stay.
	for (
		;
		rank && state.settlesAt <= clock.serverUTCTime;
		state.settlesAt = nextSettlement(state.settlesAt + 1)
	)
		state.waiting = [...state.waiting, rank].slice(-REWARDS_KEPT);
}

function waitingRewards(role: Role): Reply {
	if (role.level >= CommonConfig.ARENA_OPEN_LEVEL) join(role);
	settle(role);
	const entries = arena.of(role).waiting.map((rank) => {
		const { points, goods } = rewardOf(rank);
		return `${rank},${points}:${goods.join(";")}`;
	});
	return reply(P.S_2_C_ATHLETICS_VIEW_REWARD, { reward: entries.join("#") });
}

onBoth(
	P.C_2_S_ATHLETICS_VIEW_REWARD,
	P.C_2_S_CROSS_SERVER_ATHLETICS_VIEW_REWARD,
	waitingRewards,
);

arenaRewards.every(5, (game) => {
	// Building the reply settles the role, which moves settlesAt ahead, so the next tick stays
	// silent.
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
	// Taken off the list before it is paid, so no entry is paid twice. Amounts flagged by level
	// use the level at drawing, not the one on the evening it was earned.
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
	settle(role);
	return arena.of(role).waiting.length;
}

/** Pays all rewards that wait, and returns them. */
export const drawArenaRewards = (role: Role): Goods[] =>
	Array.from({ length: arenaRewardsWaiting(role) }, () =>
		drawReward(role),
	).flat();

onBoth(
	P.C_2_S_ATHLETICS_GET_CONFIG,
	P.C_2_S_CROSS_SERVER_ATHLETICS_GET_CONFIG,
	() => {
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

arenaRewards.on(P.C_2_S_ATHLETICS_GET_INTEGRAL, (role) =>
	reply(P.S_2_C_ATHLETICS_GET_INTEGRAL, {
		exchange_times: 0,
		integral: role.amount(Kind.ARENA_INTEGRAL),
	}),
);
