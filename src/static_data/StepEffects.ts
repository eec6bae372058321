import { DataTable } from "./DataTable";
import type { List, StepEffectsTable } from "./Tables";

/** An attribute and what is added to it. */
export class StepEffect {
	constructor(
		/** An `EFFECT_TYPE`. */
		public EffectType: number,
		public Value = 0,
	) {}
}

interface Steps {
	readonly minRank: number;
	getMinLevel(rank: number): number;
	getMaxLevel(rank: number): number;
}

type Attributes = readonly [number, number, number];

const LAST_LEVEL = 9;

/** What things give that rise by ranks and levels: three attributes of their own, and more by their kind. */
export abstract class StepEffects extends DataTable<StepEffectsTable> {
	/** The ranks and levels that count. */
	protected abstract readonly steps: Steps;

	/** The three base attributes of one step, called by their types. */
	getAttr(
		rank: number,
		level: number,
		...types: Attributes
	): StepEffect[] | undefined {
		return this.base(rank, level)?.map(
			({ effectType, value }) =>
				new StepEffect(types[effectType - 1] ?? 0, value),
		);
	}

	/** What a kind gives besides at one step. */
	getEff(kind: number, rank: number, level: number): StepEffect[] | undefined {
		return this.data.Eff?.[kind]?.Rank[rank]?.Level[level]?.Eff.map(
			({ effectType, value }) => new StepEffect(effectType, value),
		);
	}

	/** All that one step gives, each attribute once. */
	getLevelData(
		kind: number,
		rank: number,
		level: number,
		...types: Attributes
	): StepEffect[] {
		return merge([
			...(this.getAttr(rank, level, ...types) ?? []),
			...(this.getEff(kind, rank, level) ?? []),
		]);
	}

	/** All that the steps up to this one give together. */
	getTotalAttrs(
		kind: number,
		rank: number,
		level: number,
		...types: Attributes
	): StepEffect[] {
		const all: StepEffect[] = [];
		for (let r = this.steps.minRank; r <= rank; r++) {
			const last = this.steps.getMaxLevel(r);
			const end = r === rank ? Math.min(level, last) : last;
			for (let l = this.steps.getMinLevel(r); l <= end; l++)
				all.push(...this.getLevelData(kind, r, l, ...types));
		}
		return merge(all);
	}

	/** Sums of the three base attributes, counted once a rank, and of all other effects by type. */
	getEffectsByRankLvlType(
		kind: number,
		rank: number,
		level: number,
	): { readonly attrs: number[]; readonly effs: Map<number, number> } {
		const attrs = [0, 0, 0];
		const effs = new Map<number, number>();
		for (let r = 1; r <= rank; r++) {
			for (const { effectType, value } of this.base(r, 0) ?? [])
				attrs[effectType - 1] = (attrs[effectType - 1] ?? 0) + value;
			for (let l = 0; l <= (r === rank ? level : LAST_LEVEL); l++)
				for (const { EffectType, Value } of this.getEff(kind, r, l) ?? [])
					effs.set(EffectType, (effs.get(EffectType) ?? 0) + Value);
		}
		return { attrs, effs };
	}

	/** Its effect types 1 to 3 stand for the three attributes of whatever rises. */
	private base(
		rank: number,
		level: number,
	): List<{ readonly effectType: number; readonly value: number }> | undefined {
		return this.data.Attr?.[0]?.Rank[rank]?.Level[level]?.Attr;
	}
}

/** Adds up effects of one type, in the order in which types first appear. */
function merge(effects: readonly StepEffect[]): StepEffect[] {
	const sums = new Map<number, StepEffect>();
	for (const { EffectType, Value } of effects) {
		const sum = sums.get(EffectType);
		if (sum) sum.Value += Value;
		else sums.set(EffectType, new StepEffect(EffectType, Value));
	}
	return [...sums.values()];
}
