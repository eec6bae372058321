/*
 * Leads the player through up to three boxes before a card is taken: the warning about the last
 * card, the purchase of an awakening, and the question about the card itself. Each stage gets the
 * next one as its callback, so control runs from `buy` to `take` to `run`, and a stage that is not
 * agreed to ends the chain there. `questionOf` chooses the wording of the last box by the kind of
 * event.
 */
import type { ChildData } from "#cache/child/ChildData";
import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_AWAKE_EVENT_TYPE } from "#core/enum/ChildEnum";
import { ConsumeTipEnum as Tip } from "#core/enum/ConsumeTipEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { MessageBox } from "#utils/MessageBox";
import { type PaidAction, spend } from "#utils/spend";
import { type AwakeData, type AwakeOffer, goldPrice } from "./AwakeOffer";

/** Asks whatever the card calls for, and runs the job once the player has agreed and can pay. */
export function askForCard(
	card: AwakeData,
	offer: AwakeOffer,
	child: ChildData,
	run: () => void,
): void {
	const take = () =>
		spend({
			...questionOf(card, offer, child),
			price: offer.priceOf(card),
			askFirst: true,
			run,
		});
	const buy = () => {
		const price = offer.awakeningPrice;
		if (!price) take();
		else
			spend({
				price: goldPrice(price),
				question: lang("child.hint.text8", price),
				consumeTip: Tip.AWAKEN_BUY_TIMES,
				askFirst: true,
				run: take,
			});
	};
	const { CHILD_AWAKE_MAX_PROGRESS, CHILD_AWAKE_PER_VALUE } = CommonConfig;
	// True when one more card fills the bar: with a maximum of 600 and 12 a card, from 588 on.
	const isLast =
		offer.value >= CHILD_AWAKE_MAX_PROGRESS - CHILD_AWAKE_PER_VALUE;
	// A card without a `row` skips this warning, however full the bar is.
	if (card.row && isLast)
		MessageBox.Show(lang("wifeandson.awaken.lastawake"), null, buy);
	else buy();
}

type Question = Pick<PaidAction, "question" | "consumeTip">;

/**
 * Gives an empty object for a skill that takes no gold; spread into `take`, it simply adds no
 * question.
 */
function questionOf(
	card: AwakeData,
	offer: AwakeOffer,
	child: ChildData,
): Question {
	const costs = lang("wifeandson.awaken.text26", card.gold);
	switch (card.eventType) {
		case CHILD_AWAKE_EVENT_TYPE.SPECIAL:
			// The remark about the limit comes only if the gold suffices; otherwise the usual
			// question with the costs is put.
			return child.awakeSoldierNum >= CommonConfig.ADD_SOLIDER_LIMIT &&
				app.role.gold >= card.gold
				? { question: lang("child.hint.text15") }
				: { question: costs, consumeTip: Tip.AWAKEN_SPECIAL_EVENT };
		case CHILD_AWAKE_EVENT_TYPE.SKILL:
			if (!card.gold) return {};
			return app.role.child.getOtherHasSkill(offer.skillId)
				? {
						question: lang("child.hint.text16"),
						consumeTip: Tip.AWAKEN_IGNORE_OWN_SKILL,
					}
				: { question: costs, consumeTip: Tip.AWAKEN_PADIPATA };
		default:
			return offer.extraOf(CHILD_AWAKE_EVENT_TYPE.SKILL)
				? ignoringRare()
				: {
						question: lang("wifeandson.awaken.text28", costText(card)),
						consumeTip: Tip.AWAKEN_BUY_RESOURCE_IGNORE_RESOURCE,
					};
	}
}

/** Asked before a rare card is given up. */
export const ignoringRare = (): Question => ({
	question: lang("wifeandson.awaken.text32"),
	consumeTip: Tip.AWAKEN_IGNORE_RARE_CARD,
});

export const costText = ({ costList }: AwakeData): string =>
	costList
		.map(({ kind, amount }) => Goods.getCostInfoNew(kind, 0, amount).desc)
		.join("，");
