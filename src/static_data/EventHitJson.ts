import { TableReader } from "./TableReader";
import type { EventHitRow } from "./Tables";

/** The kinds of events that a run consists of. */
export const stepsOf = (row: EventHitRow): readonly number[] =>
	[row.event1, row.event2, row.event3, row.event4, row.event5].filter(
		(type) => type > 0,
	);

/** Runs of awakening events that bring more together than one by one. */
export class EventHitJson extends TableReader<EventHitRow> {
	private readonly chains = this.rows.map(stepsOf);

	/** Kinds of events that carry a run on. */
	getNextHitEffectTypes(run: readonly number[]): ReadonlySet<number> {
		return new Set(
			this.chains.flatMap((chain) => {
				const follows = run.every((type, place) => chain[place] === type);
				const next = chain[run.length];
				return follows && next ? [next] : [];
			}),
		);
	}
}
