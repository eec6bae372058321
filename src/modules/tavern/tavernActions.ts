import type { TavernNpcData } from "#cache/tavern/TavernNpcData";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { discounted } from "#utils/discounted";
import type { PaidAction } from "#utils/spend";
import {
	DRINK_PRICE,
	freeDrinks,
	freeSearches,
	SEARCH_PRICE,
	talkPrice,
} from "#utils/tavernRules";

export type TavernAction = PaidAction & { readonly price: number };

const { TAVERN } = DISCOUNT_TYPE;
const FREE_SOUND = "24-Talk1.mp3";
const PAID_SOUND = "25-Talk2.mp3";

export function searching(): TavernAction {
	const { tavern, level } = app.role;
	const run = () => {
		sound.playEffect(PAID_SOUND);
		send(P.C_2_S_TAVERN_LOOK_FOR_OTHER_CITY, {});
	};
	if (tavern.searchCount < freeSearches(level))
		return { price: 0, question: lang("dialog.tavern.text8"), run };
	const price = discounted(SEARCH_PRICE, TAVERN);
	const question = lang("dialog.tavern.lookForOtherCity", price);
	return { price, question, consumeTip: ConsumeTipEnum.FIND_OTHER_PEOPLE, run };
}

export function drinking(): TavernAction {
	const { tavern, level } = app.role;
	const run = () => send(P.C_2_S_TAVERN_INVITE_FOR_DRINK, {});
	if (tavern.drinkCount < freeDrinks(level))
		return { price: 0, question: lang("dialog.tavern.text9"), run };
	const price = discounted(DRINK_PRICE, TAVERN);
	const question = lang("dialog.tavern.drink", price);
	return { price, question, consumeTip: ConsumeTipEnum.TRAVEL_DRINK_TIPS, run };
}

export const invitingGod = (): TavernAction => ({
	price: 0,
	run: () => send(P.C_2_S_TAVERN_REQUEST_IMMORTAL, {}),
});

export function talking({ npcId: id, npcType }: TavernNpcData): TavernAction {
	const price = discounted(talkPrice(app.role.tavern.talkCount), TAVERN);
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
