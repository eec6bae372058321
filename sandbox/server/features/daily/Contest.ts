import { CommonConfig } from "#core/config/CommonConfig";
import { clock } from "#engine/clock";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Place } from "../../players";
import { everybody, ranking } from "../../players";
import type { Role } from "../../Role";
import type { ActivityFeature } from "../activities/ActivityFeature";
import { type Listed, mailRewards } from "../activities/rewards";
import type { Round } from "../activities/schedule";

const { DAY } = CommonConfig;
/** The part of their final score that the sample people have when a round begins. */
const HEAD_START = 0.3;

interface Entry {
	round: Round | null;
	score: number;
	isPaid: boolean;
}

/** When scores stand: a day before the round ends. */
const closeOf = ({ endTime }: Round) => endTime - DAY;

/** The ranking of an activity. A role's score outlives its round until its rank is paid, by mail. */
export class Contest extends Feature<Entry> {
	constructor(
		private readonly activity: ActivityFeature,
		/** About what the best of the sample people reaches. */
		private readonly best: number,
		private readonly prizeOf: (
			places: readonly Place[],
			role: Role,
		) => Listed | undefined,
	) {
		super(`contest ${activity.type}`, {
			fresh: () => ({ round: null, score: 0, isPaid: false }),
		});
		this.every(10, (game) => {
			for (const role of game.players) this.payIfDue(role);
		});
	}

	/** Whether the role can still score. */
	isOpen(role: Role): boolean {
		const round = this.activity.roundOf(role);
		return round !== undefined && clock.serverUTCTime <= closeOf(round);
	}

	/** The role's score in the round that runs for it. */
	scoreOf(role: Role): number {
		const { round, score } = this.of(role);
		return round?.startTime === this.activity.roundOf(role)?.startTime
			? score
			: 0;
	}

	add(role: Role, points: number): void {
		this.payIfDue(role);
		const score = this.scoreOf(role) + points;
		const round = this.activity.roundOf(role) ?? null;
		Object.assign(this.of(role), { round, score, isPaid: false });
	}

	/** Everybody who has scored, the best first. */
	places(role: Role, round = this.activity.roundOf(role)): Place[] {
		if (!round) return [];
		const { startTime } = round;
		const passed =
			(clock.serverUTCTime - startTime) / (closeOf(round) - startTime);
		const part = HEAD_START + (1 - HEAD_START) * Math.min(1, passed);
		return ranking(everybody(role.game), (player) => {
			if (!player.role) {
				const dice = new Dice(`${this.name} ${startTime} ${player.id}`);
				return Math.floor(dice.next() ** 8 * this.best * part);
			}
			const entry = this.of(player.role);
			return (entry.round?.endTime ?? 0) > startTime ? entry.score : 0;
		}).filter(({ value }) => value > 0);
	}

	private payIfDue(role: Role): void {
		const entry = this.of(role);
		if (
			!entry.round ||
			entry.isPaid ||
			clock.serverUTCTime <= closeOf(entry.round)
		)
			return;
		entry.isPaid = true;
		const prize = this.prizeOf(this.places(role, entry.round), role);
		const { title } = this.activity;
		if (prize)
			mailRewards(
				role,
				`${title}排名奖励`,
				`主公在${title}中名列前茅，特此嘉奖。`,
				prize,
			);
	}
}
