import { CommonConfig } from "#core/config/CommonConfig";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	FORCE_OF_SOUL_LEVEL,
	SOUL_NAMES,
	SOULS,
	type Soul,
} from "#rules/soulRules";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { SoulsJson } from "#static_data/SoulsJson";
import { sum } from "#utils/sum";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { influenceGenerals } from "../generals/influences";
import { sendPower } from "../generals/power";

/** Where each soul's points count in a fight. */
const EFFECTS: Readonly<Record<Soul, number>> = {
	dragon: EFFECT_TYPE.PHYSICS_ATTACK,
	tiger: EFFECT_TYPE.PLAN_ATTACK,
	suzaku: EFFECT_TYPE.TACTICS_ATTACK,
	basaltic: EFFECT_TYPE.PHYSICS_DEFENSE,
	roc: EFFECT_TYPE.TACTICS_DEFENSE,
};
/** What is poured goes to the souls in so many portions at most. */
const PORTIONS = 20;
/** What a role with a past has poured into each soul, for every level since they opened. */
const PAST_UNITS = 40;

/** The five souls, which strengthen all generals. */
export const souls = new Feature("souls", {
	fresh: () => ({ dragon: 0, tiger: 0, suzaku: 0, basaltic: 0, roc: 0 }),
});

const levels = new SoulsJson(table("Souls"), "Souls");

const forceOf = (role: Role, soul: Soul) =>
	FORCE_OF_SOUL_LEVEL * levels.getSoulLevel(SOULS[soul], souls.of(role)[soul]);

const soulsRecord = (role: Role) =>
	reply(P.S_2_C_GENERAL_SOUL_INFO, { ...souls.of(role), astrology: 0 });

influenceGenerals("souls", {
	forAll: (role) =>
		SOUL_NAMES.map((soul) => ({
			effectType: EFFECTS[soul],
			value: forceOf(role, soul),
		})),
	power: (role) => ({
		souls: sum(SOUL_NAMES, (soul) => forceOf(role, soul)),
	}),
});

souls.past((role) => {
	const since = role.level - CommonConfig.GENERAL_SOUL_OPEN_LEVEL;
	if (since > 0) pour(role, since * PAST_UNITS * SOUL_NAMES.length);
});

souls.on(P.C_2_S_GENERAL_SOUL_INFO, soulsRecord);

souls.on(P.C_2_S_GENERAL_SOUL_LEVELUP, (role, { value }) => {
	const price = {
		type: Kind.SOULWILL,
		num: value * CommonConfig.SOUL_MULIPLE_COUNT,
	};
	// Every answer counts as a success, so there is none for a refusal.
	if (
		role.level < CommonConfig.GENERAL_SOUL_OPEN_LEVEL ||
		value < 1 ||
		!role.pay(price)
	)
		return undefined;
	pour(role, value);
	sendPower(role);
	return reply(P.S_2_C_GENERAL_SOUL_LEVEL_UP, {
		...souls.of(role),
		extraExp: 0,
	});
});

function pour(role: Role, units: number): void {
	const state = souls.of(role);
	const dice = new Dice(`${role.id} ${Object.values(state)}`);
	const portion = Math.ceil(units / PORTIONS);
	for (let left = units; left > 0; left -= portion)
		state[dice.pick(SOUL_NAMES) ?? "dragon"] += Math.min(left, portion);
}
