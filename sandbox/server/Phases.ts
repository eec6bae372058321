import { clock } from "#engine/clock";
import type { Feature } from "./Feature";
import type { Game } from "./Game";

/** One phase of one round. */
export interface Phase<Name> {
	readonly name: Name;
	/** Counts the cycles, from 0. */
	readonly round: number;
	/** Server seconds. */
	readonly start: number;
	readonly end: number;
}

export interface Cycle<Name> {
	/** The gift code, in capitals, that ends the running phase. */
	readonly code: string;
	readonly phases: readonly (readonly [name: Name, seconds: number])[];
	/** Called once for each phase, in order, also for those that passed while nobody looked. */
	readonly onBegin?: (game: Game, phase: Phase<Name>) => void;
	/** While false, time stands still for this cycle. */
	readonly runs?: (game: Game) => boolean;
}

interface Progress {
	/** Server seconds at which round 0 would have begun without codes and pauses. */
	origin: number;
	/** The last phase that has begun, counted over all rounds. */
	step: number;
	pausedAt?: number;
}

/**
 * The phases of a contest, which repeat from the world's beginning on. The
 * present one is computed from the time, so it holds over restarts and skips.
 */
export class Phases<const Name> {
	private readonly key: string;
	/** Seconds from a round's start to each phase's start, and to the round's end. */
	private readonly offsets = [0];
	private length = 0;
	private isCatchingUp = false;

	constructor(
		feature: Pick<Feature, "code" | "every">,
		private readonly cycle: Cycle<Name>,
	) {
		this.key = `phases of ${cycle.code}`;
		for (const [, seconds] of cycle.phases) {
			this.length += seconds;
			this.offsets.push(this.length);
		}
		feature.code(cycle.code, (game) => this.end(game));
		// A cycle costs nothing until somebody has asked for it.
		feature.every(1, (game) => {
			if (game.saved.shared[this.key]) this.at(game);
		});
	}

	/** The running phase; inside `onBegin`, the one that begins. */
	at(game: Game): Phase<Name> {
		const progress = this.progressOf(game);
		const isStill = game.isStill && progress.step >= 0;
		if (!this.isCatchingUp && !isStill) this.catchUp(game, progress);
		return this.phaseOf(progress);
	}

	/** Ends the running phase now; the next one gets its full time. */
	end(game: Game): void {
		const { end } = this.at(game);
		const progress = this.progressOf(game);
		progress.origin -= end - clock.serverUTCTime;
		this.at(game);
	}

	/** Ends phases until this one runs. */
	goTo(game: Game, name: Name): void {
		for (const _ of this.cycle.phases)
			if (this.at(game).name !== name) this.end(game);
	}

	private progressOf({ saved }: Game): Progress {
		const pausedAt = this.cycle.runs && saved.begun;
		saved.shared[this.key] ??= { origin: saved.begun, step: -1, pausedAt };
		return saved.shared[this.key] as Progress;
	}

	private catchUp(game: Game, progress: Progress): void {
		const now = clock.serverUTCTime;
		progress.origin += now - (progress.pausedAt ?? now);
		progress.pausedAt = this.cycle.runs?.(game) === false ? now : undefined;

		const count = this.cycle.phases.length;
		const elapsed = Math.max(0, now - progress.origin);
		const first = Math.floor(elapsed / this.length) * count;
		const inRound = elapsed % this.length;
		const due = first + this.offsets.findLastIndex((at) => at <= inRound);
		this.isCatchingUp = true;
		try {
			while (progress.step < due) {
				const next = progress.step + 1;
				// A round that has begun is finished; whole rounds that nobody saw are left out.
				progress.step = next % count ? next : first;
				game.act(this.key, () =>
					this.cycle.onBegin?.(game, this.phaseOf(progress)),
				);
			}
		} finally {
			this.isCatchingUp = false;
		}
	}

	private phaseOf({ origin, step }: Progress): Phase<Name> {
		const { phases } = this.cycle;
		const [round, index] = [
			Math.floor(step / phases.length),
			step % phases.length,
		];
		const [name, seconds] = phases[index] as (typeof phases)[number];
		const start = origin + round * this.length + (this.offsets[index] ?? 0);
		return { name, round, start, end: start + seconds };
	}
}
