import type { NewGuideRow } from "#static_data/Tables";

/** Steps that lead a returning player back to the one at which he stopped. */
export class TempRelyData {
	readonly stepKeys: readonly string[];
	/** Texts that take the place of the steps' own. */
	readonly stepDescs: ReadonlyMap<string, string>;
	curStepKey: string;

	constructor(
		/** The step that all this leads to. */
		readonly baseStepKey: string,
		{ tempRelys, tempRelyDesc }: NewGuideRow,
	) {
		const texts = (tempRelyDesc ?? "").split(";");
		this.stepKeys = tempRelys.split(";");
		this.stepDescs = new Map(
			this.stepKeys.flatMap((key, i) => (texts[i] ? [[key, texts[i]]] : [])),
		);
		this.curStepKey = this.stepKeys[0] ?? "";
	}

	get isLastStep(): boolean {
		return this.curStepKey === this.stepKeys.at(-1);
	}

	/** Moves on to the following step, if there is one. */
	getNextKey(): string {
		const next = this.stepKeys[this.stepKeys.indexOf(this.curStepKey) + 1];
		this.curStepKey = next ?? this.curStepKey;
		return this.curStepKey;
	}
}
