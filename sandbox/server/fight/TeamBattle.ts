/*
 * Fights out a battle between two parties of armies as a series of duels. Each pass of `fight`
 * gives every lane one duel: `duel` finds the two teams, lets a `Clash` decide, stores its report
 * and has `book` note the survivors and who must leave. Soldiers lost stay lost for the next duel.
 * When one party has no team left, the result and a report of the whole battle are made from the
 * collected duels.
 */
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { MOST_LANES } from "#rules/battleRules";
import type { Dice } from "#sandbox/Dice";
import type { BattleDuel } from "#utils/BattleReportGroup";
import { type Army, afterFight, type Party } from "./Army";
import { Clash, type Outcome } from "./Clash";
import { groupFile, reportFile, type Setting } from "./reportFiles";

export interface TeamRules extends Setting {
	/** An army leaves the battle after so many wins. */
	readonly mostWins?: number;
}

export interface TeamOutcome {
	readonly result: BattleResultEnum;
	readonly isWon: boolean;
	/** Of the whole battle; replay it as a `GROUP`. */
	readonly reportId: string;
	readonly duels: readonly (BattleDuel & Outcome)[];
	/** For each army of the two parties, the soldiers left by place. */
	readonly attackersLeft: readonly ReadonlyMap<number, number>[];
	readonly defendersLeft: readonly ReadonlyMap<number, number>[];
}

interface Team {
	readonly index: number;
	readonly army: Army;
	/**
	 * Starts with the full numbers and is updated after each duel, while `army` stays as it came.
	 */
	readonly left: Map<number, number>;
	wins: number;
	isOut: boolean;
}

/** Who holds a lane: the winner of its last duel, or nobody. */
interface Lane {
	attacker?: Team;
	defender?: Team;
}

const { WIN, FAIL, EVEN } = BattleResultEnum;

/** Duels in up to three lanes. A winner stays and meets the next foe; after a draw both leave. */
export class TeamBattle {
	private readonly attackers: readonly Team[];
	private readonly defenders: readonly Team[];
	private readonly lanes: readonly Lane[];
	private readonly duels: (BattleDuel & Outcome)[] = [];

	constructor(
		private readonly parties: readonly [attackers: Party, defenders: Party],
		private readonly rules: TeamRules,
		private readonly dice: Dice,
		private readonly store: (file: Uint8Array) => string,
	) {
		this.attackers = parties[0].armies.map(teamOf);
		this.defenders = parties[1].armies.map(teamOf);
		// Only the attackers' number counts: two attacking armies open two lanes at most, however
		// many defenders there are.
		const length = Math.min(MOST_LANES, this.attackers.length);
		this.lanes = Array.from({ length }, () => ({}));
	}

	fight(): TeamOutcome {
		const { attackers, defenders, lanes, duels } = this;
		const stand = (teams: readonly Team[]) => teams.some(({ isOut }) => !isOut);
		// Ends because every duel puts at least one team out, and while both parties stand the
		// first lane always finds a pair.
		while (stand(attackers) && stand(defenders))
			for (const lane of lanes) this.duel(lane);
		// Matters only when nobody is left standing. If the last attacker wins the last duel but
		// leaves because of `mostWins`, the battle is still won. Without any duel it is a draw.
		const lastResult = duels.at(-1)?.result ?? EVEN;
		const undecided = stand(attackers) ? WIN : lastResult;
		const result = stand(defenders) ? FAIL : undecided;
		return {
			result,
			isWon: result === WIN,
			reportId: this.store(groupFile(result, this.parties, duels)),
			duels,
			attackersLeft: attackers.map(({ left }) => left),
			defendersLeft: defenders.map(({ left }) => left),
		};
	}

	private duel(lane: Lane): void {
		const attacker = lane.attacker ?? this.next(this.attackers, "attacker");
		const defender = lane.defender ?? this.next(this.defenders, "defender");
		if (!attacker || !defender) return;
		// Fallen fighters are left out and the others enter with the soldiers they have left.
		const armyOf = ({ army, left }: Team) => afterFight(army, left);
		const clash = new Clash(armyOf(attacker), armyOf(defender), this.dice);
		const { outcome } = clash;
		this.duels.push({
			...outcome,
			reportId: this.store(reportFile(clash, this.rules)),
			attackIdx: attacker.index,
			defenseIdx: defender.index,
		});
		// A draw is a win for neither, so both teams go out.
		this.book(attacker, outcome.attacker.left, outcome.result === WIN);
		this.book(defender, outcome.defender.left, outcome.result === FAIL);
		// A winner borrowed from another lane must give up that place, or it would hold two lanes
		// and could be called up there after it is out.
		for (const other of this.lanes) {
			if (other.attacker === attacker) other.attacker = undefined;
			if (other.defender === defender) other.defender = undefined;
		}
		lane.attacker = attacker.isOut ? undefined : attacker;
		lane.defender = defender.isOut ? undefined : defender;
	}

	/** The first team that waits; when none does, a winner of another lane. */
	private next(teams: readonly Team[], place: keyof Lane): Team | undefined {
		const standing = teams.filter(({ isOut }) => !isOut);
		const waits = (team: Team) =>
			this.lanes.every((lane) => lane[place] !== team);
		// With one defender left and three lanes, the same defender meets the attackers of all
		// lanes in turn for as long as he wins.
		return standing.find(waits) ?? standing[0];
	}

	private book(team: Team, left: ReadonlyMap<number, number>, hasWon: boolean) {
		// Merged and not replaced: those who fell in earlier duels are missing from `left` here
		// and must keep their 0.
		for (const [pos, soldiers] of left) team.left.set(pos, soldiers);
		// Only a win raises the count. With `mostWins` 2 a team stays after its first win and
		// leaves after the second; 0 or nothing means no limit.
		team.isOut = !hasWon || ++team.wins >= (this.rules.mostWins || Infinity);
	}
}

const teamOf = (army: Army, index: number): Team => ({
	index,
	army,
	left: new Map(army.fighters.map(({ pos, soldiers }) => [pos, soldiers])),
	wins: 0,
	isOut: false,
});
