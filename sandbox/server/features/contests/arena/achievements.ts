/*
 * Turns a role's counts of arena duels and wins into a fixed list of goals and mails gold for
 * those newly reached. The list is rebuilt from the counts at each use; what is stored is the list
 * of paid keys in the role's arena state, which both payment and the client's listing read.
 * Payment must run after the deeds of a duel are recorded.
 */
import { AchievementStatus } from "#core/enum/ArenaEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../../Feature";
import { reply } from "../../../Reply";
import type { Role } from "../../../Role";
import { mailRewards } from "../../activities/rewards";
import { arena } from "./ladder";

/** By type from 1: what is counted, and its goals. The texts "athletics.achievement…" name them. */
const ACHIEVEMENTS = [
	{
		deed: "挑战",
		count: (role: Role) => role.count("fight in the arena"),
		goals: [1, 10, 50, 200],
	},
	{
		deed: "获胜",
		count: (role: Role) => role.count("win in the arena"),
		goals: [1, 10, 50, 200],
	},
];

/** Pays for many duels and wins. */
export const arenaAchievements = new Feature("arena achievements");

/**
 * Both ids count from 1 by position, so inserting or reordering entries would give paid keys
 * another meaning. Ten wins is the second goal of the second type: key "2 2", text "获胜10次".
 */
const achievementsOf = (role: Role) =>
	ACHIEVEMENTS.flatMap(({ deed, count, goals }, kind) =>
		goals.map((goal, step) => ({
			type: kind + 1,
			ach_id: step + 1,
			key: `${kind + 1} ${step + 1}`,
			text: `${deed}${goal}次`,
			isReached: count(role) >= goal,
		})),
	);

export function payAchievements(role: Role): void {
	const { achieved } = arena.of(role);
	for (const { key, ach_id, text, isReached } of achievementsOf(role)) {
		if (!isReached || achieved.includes(key)) continue;
		// Stored with the payment, so later calls skip it. Goal 50 is the third step and brings 30
		// gold.
		achieved.push(key);
		mailRewards(role, "竞技成就", `竞技场${text}，特此嘉奖。`, [
			[Kind.GOLD, 0, 10 * ach_id],
		]);
	}
}

arenaAchievements.on(P.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO, (role) => {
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

arenaAchievements.measure(ARENA_FIGHTS, (role) =>
	role.count("fight in the arena"),
);
