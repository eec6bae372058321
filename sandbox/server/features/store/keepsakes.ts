/*
 * Trades a general's keepsakes for the general himself, once per kind of keepsake, and sells spare
 * ones for silver. The ids in `merged` serve both to refuse a repeat and to tell the client what
 * has been exchanged.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { TOKEN_MERGE_LEVEL } from "#rules/storeRules";
import { table } from "#sandbox/content/pack";
import { GeneralJsonData } from "#static_data/GeneralJsonData";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import { knowsGeneral, offerGeneral } from "../generals/changes";
import { generalRow } from "../generals/Member";

/** Silver for one keepsake; its description tells it. */
const PRICE = 20_000;

/** A general's keepsakes bring him to the role once; spare ones are sold. */
export const keepsakes = new Feature("keepsakes", {
	fresh: () => ({ merged: [] as number[] }),
});

keepsakes.on(P.C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, (role) =>
	reply(P.S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, {
		tokens: keepsakes.of(role).merged,
	}),
);

keepsakes.on(P.C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, (role, { ident }) => {
	const { merged } = keepsakes.of(role);
	const row = table("Token").Token[ident];
	// Payment stands last in the chain, so keepsakes are taken only when level, country and the
	// other conditions hold.
	const isMerged =
		row &&
		role.level >= TOKEN_MERGE_LEVEL &&
		!merged.includes(ident) &&
		new GeneralJsonData(generalRow(row.generalId)).country === role.country &&
		!knowsGeneral(role, row.generalId) &&
		role.pay({ type: Kind.TOKEN, id: ident, num: row.compNum });
	if (!isMerged) return undefined;
	// Recorded for good, so the exchange stays closed even if the role should no longer know the
	// general.
	merged.push(ident);
	offerGeneral(role, row.generalId);
	return reply(P.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, {
		ident,
		num: role.amount(Kind.TOKEN, ident),
	});
});

keepsakes.on(P.C_2_S_GENERAL_EXTRA_TOKEN_SELL, (role, { ident, num }) => {
	if (!ident || !role.pay({ type: Kind.TOKEN, id: ident, num }))
		return undefined;
	// Three keepsakes bring 60,000; the answer then carries the number left, not the number sold.
	role.gain({ type: Kind.COIN, num: PRICE * num });
	return reply(P.S_2_C_GENERAL_EXTRA_TOKEN_SELL, {
		ident,
		num: role.amount(Kind.TOKEN, ident),
	});
});
