/*
 * Sells the cards of the tower in a fixed order, one at a time. The state holds the ident of the
 * latest card bought; recruit compares a request with it, checks floor and price, and hands out an
 * item or a general. Its number goes back to the client as the result, 0 for success.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { cardsFor, isItemCard, RECRUITED_BEFORE } from "#rules/towerRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { knowsGeneral, offerGeneral } from "../generals/changes";
import { floorsPassed } from "./tower";

/** The tower's generals and items, bought one after the other for weapon soul. */
export const towerCards = new Feature("tower cards", {
	fresh: () => ({ latest: 0 }),
});

towerCards.on(P.C_2_S_LOAD_TOWER_RECRUIT_INFO, (role) =>
	reply(P.S_2_C_LOAD_TOWER_RECRUIT_INFO, {
		latestRecGeneralId: towerCards.of(role).latest,
		passLayerId: floorsPassed(role),
		soul: role.amount(Kind.SOULWILL),
	}),
);

towerCards.on(P.C_2_S_RECRUIT_TOWER_GENERAL, (role, { generalId: ident }) =>
	reply(P.S_2_C_RECRUIT_TOWER_GENERAL, { ret: recruit(role, ident) }),
);

const REFUSED = 1;

function recruit(role: Role, ident: number): number {
	const state = towerCards.of(role);
	// A repeated request ends here, before anything is paid.
	if (ident <= state.latest) return RECRUITED_BEFORE;
	const cards = cardsFor(
		role.country,
		Object.values(table("GeneralCardCfg").GeneralCardCfg),
	);
	// Cards can't be skipped: with latest 3 and cards 2, 4 and 5, just 4 is for sale.
	const card = cards.find((one) => one.ident > state.latest);
	if (card?.ident !== ident || floorsPassed(role) < card.preLayerId)
		return REFUSED;
	const isItem = isItemCard(card);
	// A general whom the role knows already costs nothing, and opens the next card.
	const num = !isItem && knowsGeneral(role, card.generalId) ? 0 : card.needSoul;
	if (!role.pay({ type: Kind.SOULWILL, num })) return REFUSED;
	// Moves on only after payment, so a refusal leaves the same card next.
	state.latest = ident;
	if (isItem) role.gain({ type: Kind.EQUIPMENT, id: card.eqId, num: 1 });
	else offerGeneral(role, card.generalId);
	return 0;
}
