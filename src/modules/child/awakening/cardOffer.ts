/*
 * Works out what a card costs and which questions stand before it, without asking or paying
 * anything itself. `offerOf` gathers the questions in the order in which they are to be put: the
 * warning about the last card, the price of a bought awakening, then the card's own from
 * `questionOf`, which goes by the kind of event. The result is handed to the caller as part of a
 * paid action.
 */
import type { ChildData } from "#cache/child/ChildData";
import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_AWAKE_EVENT_TYPE } from "#core/enum/ChildEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import type { PaidAction, Question } from "#utils/spend";
import type { AwakeData, AwakeOffer } from "./AwakeOffer";

/** What taking the card costs, and whatever the player is asked before. */
export function offerOf(
	card: AwakeData,
	offer: AwakeOffer,
	child: ChildData,
): Pick<PaidAction, "price" | "questions"> {
	const awakeningPrice = offer.awakeningPrice();
	const { CHILD_AWAKE_MAX_PROGRESS, CHILD_AWAKE_PER_VALUE } = CommonConfig;
	// Compares with the bar as it stands before this card: at 12 a card and 600 in all, 588 is
	// already the last.
	const isLast =
		offer.value >= CHILD_AWAKE_MAX_PROGRESS - CHILD_AWAKE_PER_VALUE;
	const questions: Question[] = [];
	if (card.row && isLast)
		questions.push({ question: lang("wifeandson.awaken.lastawake") });
	if (awakeningPrice)
		questions.push({
			question: lang("child.hint.text8", awakeningPrice),
			consumeTip: ConsumeTipEnum.AWAKEN_BUY_TIMES,
		});
	const own = questionOf(card, offer, child);
	// The sum is named only if both parts cost gold: 20 for the awakening and 50 for the card add
	// a line with 70.
	const all =
		awakeningPrice && card.gold
			? `\n共需${awakeningPrice + card.gold}元宝`
			: "";
	// Added last, so the sum stands in the final question; a card with no question of its own
	// shows no sum.
	if (own) questions.push({ ...own, question: own.question + all });
	return { price: offer.priceOf(card), questions };
}

function questionOf(
	card: AwakeData,
	offer: AwakeOffer,
	child: ChildData,
): Question | null {
	const costs = lang("wifeandson.awaken.text26", card.gold);
	switch (card.eventType) {
		case CHILD_AWAKE_EVENT_TYPE.SPECIAL:
			return child.awakeSoldierNum >= CommonConfig.ADD_SOLIDER_LIMIT &&
				app.role.gold >= card.gold
				? { question: lang("child.hint.text15") }
				: { question: costs, consumeTip: ConsumeTipEnum.AWAKEN_SPECIAL_EVENT };
		case CHILD_AWAKE_EVENT_TYPE.SKILL:
			// A skill that takes no gold is asked about by nobody, so the list may stay empty.
			if (!card.gold) return null;
			return app.role.child.getOtherHasSkill(offer.skillId)
				? {
						question: lang("child.hint.text16"),
						consumeTip: ConsumeTipEnum.AWAKEN_IGNORE_OWN_SKILL,
					}
				: { question: costs, consumeTip: ConsumeTipEnum.AWAKEN_PADIPATA };
		default:
			// With a skill among the extras, an ordinary event means giving it up; that warning
			// then replaces the one about the costs.
			return offer.extraOf(CHILD_AWAKE_EVENT_TYPE.SKILL)
				? ignoringRare()
				: {
						question: lang("wifeandson.awaken.text28", costText(card)),
						consumeTip: ConsumeTipEnum.AWAKEN_BUY_RESOURCE_IGNORE_RESOURCE,
					};
	}
}

/** Asked before a rare card is given up. */
export const ignoringRare = (): Question => ({
	question: lang("wifeandson.awaken.text32"),
	consumeTip: ConsumeTipEnum.AWAKEN_IGNORE_RARE_CARD,
});

/**
 * An empty list gives an empty text.
 */
export const costText = ({ costList }: AwakeData): string =>
	costList
		.map(({ kind, amount }) => Goods.getCostInfoNew(kind, 0, amount).desc)
		.join("，");
