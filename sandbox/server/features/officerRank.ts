/*
 * Works out a role's officer rank from its prestige, lets that rank influence the power of
 * generals, and hands out one general for each rank reached. The rank is never stored, so it
 * follows prestige by itself. A tick compares the prestige with what was last sent and writes to
 * the client when they differ.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { offerGeneral } from "./generals/changes";
import { influenceGenerals } from "./generals/influences";

const CHECK_SECONDS = 1;

/** The officer rank that prestige brings, and the generals who come with it. */
export const officerRank = new Feature("officerRank", {
	fresh: () => ({
		/** Ranks whose general has been called. */
		called: [] as number[],
		/** The prestige that the player was sent last. */
		sent: 0,
	}),
});

export function rankOf(role: Role) {
	// Each rank's needExp is paid in table order until the prestige runs short. With needs of 10,
	// 20 and 30, a prestige of 25 leaves 15, then -5, which gives the second rank. Whoever can pay
	// for all of them gets the last.
	let left = role.amount(Kind.PRESTIGE);
	const ranks = Object.values(table("PrestigeCfg").PrestigeCfg);
	const rank = ranks.find(({ needExp }) => {
		left -= needExp;
		return left < 0;
	});
	return rank ?? (ranks.at(-1) as (typeof ranks)[number]);
}

influenceGenerals("officer rank", {
	power: (role) => ({ officerRate: rankOf(role).atkDamageRate }),
});

export function prestigeRecord(role: Role) {
	const state = officerRank.of(role);
	// Noting the amount here, whoever asked for the record, keeps the tick from sending it again.
	state.sent = role.amount(Kind.PRESTIGE);
	return reply(P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, {
		exp: state.sent,
		point: state.sent,
		recruits: state.called,
	});
}

officerRank.onArrival(prestigeRecord);
officerRank.on(P.C_2_S_BATTLE_PROTECT_INFO, prestigeRecord);

officerRank.every(CHECK_SECONDS, (game) => {
	for (const role of game.players)
		if (officerRank.of(role).sent !== role.amount(Kind.PRESTIGE))
			role.sendAll(prestigeRecord(role));
});

officerRank.on(P.C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, (role, { index }) => {
	const { called } = officerRank.of(role);
	const general = table("PrestigeCfg").PrestigeCfg[index]?.Recruit?.find(
		({ countryType }) => countryType === role.country,
	);
	// The rank must be reached, have a general for the role's country and not have been called
	// before.
	if (!general || index > rankOf(role).ident || called.includes(index))
		return undefined;
	called.push(index);
	offerGeneral(role, general.generalId);
	return reply(P.S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL, {
		general_id: general.generalId,
		index,
	});
});
