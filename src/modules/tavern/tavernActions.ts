/*
 * Turns the tavern's deeds into actions that can be offered, asked about and run, priced from the
 * counts in the cached tavern. The counts are read when an action is built, so the next deed needs
 * a new action. Running one sends the request, with a sound for some, and leaves the counts as
 * they are. The same prices serve to reckon a whole run in advance.
 */
import type { TavernNpcData } from "#cache/tavern/TavernNpcData";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	DRINK_PRICE,
	freeDrinks,
	freeSearches,
	SEARCH_PRICE,
	talkPrice,
} from "#rules/tavernRules";
import { lang } from "#static_data/lang";
import { discounted } from "#utils/discounted";
import { priceOfSteps, searchesFor } from "#utils/runs";
import type { PaidAction } from "#utils/spend";

/**
 * Narrows the price to a plain amount of gold, where another paid action may name a different kind
 * of goods.
 */
export type TavernAction = PaidAction & { readonly price: number };

const { TAVERN } = DISCOUNT_TYPE;
const cost = (price: number) => discounted(price, TAVERN);
/** Gold for the next one after so many today. */
const searchCost = (searches: number) =>
	searches < freeSearches(app.role.level) ? 0 : cost(SEARCH_PRICE);
const drinkCost = (drinks: number) =>
	drinks < freeDrinks(app.role.level) ? 0 : cost(DRINK_PRICE);
const talkCost = (talks: number) => cost(talkPrice(talks));

const FREE_SOUND = "24-Talk1.mp3";
const PAID_SOUND = "25-Talk2.mp3";

export function searching(): TavernAction {
	const price = searchCost(app.role.tavern.searchCount);
	const run = () => {
		sound.playEffect(PAID_SOUND);
		send(P.C_2_S_TAVERN_LOOK_FOR_OTHER_CITY, {});
	};
	// A free search still has a question, but not the tip that goes with spending.
	if (!price) return { price, question: lang("dialog.tavern.text8"), run };
	const question = lang("dialog.tavern.lookForOtherCity", price);
	return { price, question, consumeTip: ConsumeTipEnum.FIND_OTHER_PEOPLE, run };
}

export function drinking(): TavernAction {
	const price = drinkCost(app.role.tavern.drinkCount);
	const run = () => send(P.C_2_S_TAVERN_INVITE_FOR_DRINK, {});
	if (!price) return { price, question: lang("dialog.tavern.text9"), run };
	const question = lang("dialog.tavern.drink", price);
	return { price, question, consumeTip: ConsumeTipEnum.TRAVEL_DRINK_TIPS, run };
}

export const invitingGod = (): TavernAction => ({
	price: 0,
	run: () => send(P.C_2_S_TAVERN_REQUEST_IMMORTAL, {}),
});

export function talking({ npcId: id, npcType }: TavernNpcData): TavernAction {
	const price = talkCost(app.role.tavern.talkCount);
	return {
		price,
		question: price ? lang("dialog.tavern.talkNpc", price) : undefined,
		askFirst: true,
		consumeTip: ConsumeTipEnum.TAVERN_TALK,
		run: () => {
			sound.playEffect(price ? PAID_SOUND : FREE_SOUND);
			send(P.C_2_S_TAVERN_TALK_WITH_NPC, { id, npcType });
		},
	};
}

/** Gold that the talks of a run take at most, with the search for guests. */
export function runPrice(talks = app.role.tavern.autoCount): number {
	const { isDrink, talkCount, drinkCount, searchCount, autoGeneralList } =
		app.role.tavern;
	// For the generals whom the player has listed, a run talks twice with a guest who brings goods, and he may be the last.
	const most = talks + Number(autoGeneralList.length > 0);
	// Steps of the run come on top of the present count, so what is left of the free ones still
	// lowers the sum.
	const search = (done: number) =>
		isDrink ? drinkCost(drinkCount + done) : searchCost(searchCount + done);
	// With talkCount 20, one talk and a listed general, the talks are priced at counts 20 and 21.
	// The searches are reckoned from talks alone, since the extra talk is with a guest who is
	// already there.
	return (
		priceOfSteps(most, (done) => talkCost(talkCount + done)) +
		priceOfSteps(searchesFor(talks), search)
	);
}
