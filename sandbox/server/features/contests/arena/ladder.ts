import { clock } from "#engine/clock";
import type { ArenaBattleInfo } from "#network/protocol/arena";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { ValuesOf } from "#network/protocol/RecordType";
import { nextSettlement } from "#rules/arenaRules";
import { Feature } from "../../../Feature";
import type { Game } from "../../../Game";
import { rivals } from "../../../players";
import { reply } from "../../../Reply";
import type { Role } from "../../../Role";
import { influenceGenerals } from "../../generals/influences";

export type ArenaBattle = ValuesOf<typeof ArenaBattleInfo>;

/** Their holders are known to all. */
export const TOP_RANKS = 3;
/** Rivals are offered from so many ranks above the role's. */
export const REACH = 8;
/** A newcomer starts behind the rivals who have this share of its level. */
const START_SHARE = 0.7;

/** The ladder of duels. Its two editions share the ranks; the cross-server one shows rivals from other servers. */
export const arena = new Feature("arena", {
	fresh: () => ({
		fighter: 0,
		coolsUntil: 0,
		/** Who may be challenged: the rivals of the latest offer. */
		offered: [] as number[],
		battles: [] as ArenaBattle[],
		/** The ranks whose rewards wait. */
		waiting: [] as number[],
		/** When the next reward is earned. */
		settlesAt: 0,
		/** "type id" of the achievements that were paid. */
		achieved: [] as string[],
	}),
	today: () => ({ used: 0, bought: 0 }),
	shared: () => ({
		ladder: rivals.map(({ id }) => id),
		isCross: false,
		topBattles: [] as ArenaBattle[],
	}),
});

/** From 1; 0 for a role that has not come yet. */
export const arenaRankOf = ({ game, id }: Role): number =>
	arena.ofAll(game).ladder.indexOf(id) + 1;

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
	all.isCross = !all.isCross;
	for (const role of game.players) role.sendAll(statusOf(game));
});

export function join(role: Role): void {
	if (arenaRankOf(role)) return;
	const { ladder } = arena.ofAll(role.game);
	const stronger = rivals.filter(
		({ level }) => level > role.level * START_SHARE,
	);
	ladder.splice(Math.max(stronger.length, TOP_RANKS + REACH), 0, role.id);
	Object.assign(arena.of(role), {
		waiting: [arenaRankOf(role)],
		settlesAt: nextSettlement(clock.serverUTCTime),
	});
}
