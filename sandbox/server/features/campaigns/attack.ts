import type { SandboxMap } from "#sandbox/content/SandboxTables";
import { Clash, type Outcome } from "../../fight/Clash";
import { fight, Refusal, refuseFight, replayOf } from "../../fight/fight";
import { foeArmy, type Might } from "../../fight/foes";
import type { Setting } from "../../fight/reportFiles";
import type { Reply } from "../../Reply";
import type { Role } from "../../Role";
import { armyOf, spendSoldiers } from "../generals/army";
import type { Foe } from "./maps";
import { dropNotice, reward, spoilsOf } from "./spoils";

/** A foe of a map, and how he is fought. */
export interface Attack extends Setting {
	readonly map: SandboxMap;
	readonly foe: Foe;
	readonly isShown: boolean;
	readonly might?: Might;
	/** Multiplies the drops. */
	readonly bonus?: number;
}

/** The refusal, when the role has nobody to send into a fight. */
export function checkArmy(role: Role): Reply | undefined {
	const { fighters } = armyOf(role);
	if (!fighters.length) return refuseFight(Refusal.NO_GENERALS);
	return fighters.some(({ soldiers }) => soldiers > 0)
		? undefined
		: refuseFight(Refusal.NO_SOLDIERS);
}

/** Fights, books losses and spoils, and sends the replay and the drops. What it costs is the caller's matter. */
export function attack(role: Role, plan: Attack): Outcome {
	const { map, foe, isShown, might, bonus } = plan;
	const troop = map.Troop[foe.troops];
	if (!troop) throw new Error(`foe ${foe.ident} has no troop`);
	const armies = [armyOf(role), foeArmy(troop, might)] as const;
	const spoils = spoilsOf(role, foe, bonus);
	const rewards = ({ isWon }: Outcome) => (isWon ? spoils : []);
	const shown = isShown && fight(role.game, ...armies, { ...plan, rewards });
	const outcome = shown || new Clash(...armies, role.game.dice).outcome;
	spendSoldiers(role, armies[0], outcome.attacker.left);
	if (outcome.isWon) reward(role, foe, spoils);
	if (shown) role.sendAll(replayOf(shown.reportId));
	role.sendAll(dropNotice(rewards(outcome), outcome.result));
	return outcome;
}
