/*
 * Carries the options of a series of explorations between an assistant's entry and a config
 * object. `jsonToConfig` fills the config from the entry and `configToJson` writes it back; each
 * changes its second argument in place and returns it. Both walk `SLOTS`, so a switch is read from
 * the very slot it was written to, while the two numbers use s0 and s5 outside that table.
 */
import type { AssistantData } from "#cache/assistant/AssistantData";
import { BuyStrategy, SilkStrategy } from "#core/enum/AncientCityEnum";

/** Where the assistant's entry keeps each option. */
const SLOTS = [
	[BuyStrategy.BUY_TIMES, "s1"],
	[BuyStrategy.ENTER_SECRET, "s3"],
	[BuyStrategy.BUY_SECRET, "s4"],
	[BuyStrategy.AGREE_CHALLENGE, "s6"],
	[BuyStrategy.BUY_JADE_MERCHANT, "s7"],
	[BuyStrategy.BUY_GOLD_MERCHANT, "s8"],
] as const;

/** How a series of explorations answers what it meets. */
export class AncientCityOneKeyConfig {
	times = 1;
	/** A `SilkStrategy`: how the final reward is raised. */
	silk: number = SilkStrategy.NEVER;
	private readonly chosen = new Set<BuyStrategy>();

	getBuyStrategy(strategy: BuyStrategy): boolean {
		return this.chosen.has(strategy);
	}

	setBuyStrategy(strategy: BuyStrategy, isOn: boolean): void {
		if (isOn) this.chosen.add(strategy);
		else this.chosen.delete(strategy);
	}
}

export function jsonToConfig(
	setting: AssistantData,
	config: AncientCityOneKeyConfig,
): AncientCityOneKeyConfig {
	// An unset slot gives null, which `Number` turns into 0, so the initial 1 doesn't survive
	// here.
	config.times = Number(setting.get("s0"));
	config.silk = Number(setting.get("s5"));
	// Strategies whose slot is unset are switched off, even if the config had them on before.
	for (const [strategy, slot] of SLOTS)
		config.setBuyStrategy(strategy, Boolean(setting.get(slot)));
	return config;
}

export function configToJson(
	config: AncientCityOneKeyConfig,
	setting: AssistantData,
): AssistantData {
	setting.set("s0", config.times);
	setting.set("s5", config.silk);
	for (const [strategy, slot] of SLOTS)
		setting.set(slot, config.getBuyStrategy(strategy));
	return setting;
}
