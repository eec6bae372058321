import { app } from "#framework/app";
import { MathUtil } from "#utils/MathUtil";

/** A flag's effect as the server sends it. */
export interface FlagEffectRecord {
	readonly effect_type: number;
	readonly effect_value: number;
}

/** What a war flag adds to an army in battle. */
export class FlagEffectData {
	effectType = 0;
	/** A fraction: 0.07 is 7 %. */
	effectVal = 0;

	constructor(record?: FlagEffectRecord) {
		if (record) this.updateFlagInfo(record);
	}

	get effectName(): string {
		return app.staticData.types.getFlagEffectById(this.effectType)?.name ?? "";
	}

	/** The sign before the number; a negative one has its own. */
	get effectRegulation(): string {
		return this.effectVal < 0 ? "" : "+";
	}

	get percent(): number {
		return MathUtil.roundDecimal(100 * this.effectVal);
	}

	updateFlagInfo({ effect_type, effect_value }: FlagEffectRecord): void {
		this.effectType = effect_type;
		this.effectVal = effect_value;
	}
}
