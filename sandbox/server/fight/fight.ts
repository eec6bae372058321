import { REWARDS_SHOWN } from "#core/enum/BattleReportEnum";
import { BattleReportTypeEnum } from "#core/enum/GameEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { storeReport } from "../features/reports";
import type { Game } from "../Game";
import type { Goods } from "../goods";
import { type Reply, reply } from "../Reply";
import type { Army, Party } from "./Army";
import { Clash, type Outcome } from "./Clash";
import { reportFile, type Setting } from "./reportFiles";
import { TeamBattle, type TeamOutcome, type TeamRules } from "./TeamBattle";

export interface Rules extends Setting {
	/** Rounds after which the fight is a draw; left out, 20. */
	readonly mostRounds?: number;
	/** No role takes part. Such reports are kept apart, so that they never push out a player's. */
	readonly isAmongRivals?: boolean;
	/** What the report shows as the attacker's rewards. The caller hands them out. */
	readonly rewards?: (outcome: Outcome) => readonly Goods[];
}

export interface Fought extends Outcome {
	readonly reportId: string;
	readonly rewards: readonly Goods[];
}

/** Why a fight is refused; each has its text in the client. */
export const Refusal = {
	NO_GENERALS: 1,
	TEAM_GONE: 2,
	COOLING_DOWN: 3,
	NO_SOLDIERS: 4,
	NO_ORDERS: 5,
	OUT_OF_REACH: 6,
	LEVEL_TOO_LOW: 7,
	PROTECTED: 8,
	FOE_IS_FIGHTING: 9,
	OTHER: 10,
} as const;

/** Lets two armies fight and stores the report. It changes nothing else: costs, losses and rewards are the caller's. */
export function fight(
	game: Game,
	attacker: Army,
	defender: Army,
	rules: Rules,
): Fought {
	const clash = new Clash(attacker, defender, game.dice, rules.mostRounds);
	const rewards = rules.rewards?.(clash.outcome) ?? [];
	// The result view shows its rewards only when the last one is of a kind that it shows.
	const isShown = ({ type }: Goods) => Number(REWARDS_SHOWN.has(type));
	const listed = rewards.toSorted((a, b) => isShown(a) - isShown(b));
	const reportId = storeReport(
		game,
		reportFile(clash, rules, listed),
		rules.isAmongRivals,
	);
	return { ...clash.outcome, reportId, rewards };
}

/** Lets two parties fight in duels, and stores all reports. */
export function fightTeams(
	game: Game,
	attackers: Party,
	defenders: Party,
	rules: TeamRules,
): TeamOutcome {
	const store = (file: Uint8Array) => storeReport(game, file);
	return new TeamBattle(
		[attackers, defenders],
		rules,
		game.dice,
		store,
	).fight();
}

/** The message that makes the client replay a report. */
export const replayOf = (
	report_id: string,
	battle_type: BattleReportTypeEnum = BattleReportTypeEnum.SINGLE,
): Reply =>
	reply(P.S_2_C_BATTLE_RES, { report_id, server_id: "", battle_type });

export const refuseFight = (
	failed_res: (typeof Refusal)[keyof typeof Refusal],
): Reply => reply(P.S_2_C_BATTLE_FAILED, { failed_res });
