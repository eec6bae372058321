/*
 * Puts a general back to his first form and refunds his development, either for a token or for
 * gold during an activity. Both ways check everything first, then take the payment, and end in
 * `demote`, which reckons the refund and hands it to `startAnew`. The activity also keeps count of
 * gold recharged and spent, since its offer has to be earned by both. Its state remembers which
 * generals have used the offer.
 */
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	type DemotionTerms,
	demotedGeneralRefund,
	demotionOffer,
	firstForm,
} from "#rules/demotionRefund";
import { table } from "#sandbox/content/pack";
import file from "../../../content/activities/GENERAL_DECOMPOSE_DISCOUNT.json";
import { rowOf } from "../../bag/Item";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "../activities/ActivityFeature";
import type { Member } from "../generals/Member";
import { memberOf, roster } from "../generals/roster";
import { tokenOf, useUp } from "../items";
import {
	developmentOf,
	mayStartAnew,
	refundTables,
	startAnew,
} from "../store/inheritance";

/** Returns a general to level 1 and his first quality for a token. A refusal gets no answer. */
export const demotion = new Feature("demotion");

/** The same for gold, once for each general that the activity lists. */
export const demotionDays = new ActivityFeature(
	ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT,
	{
		// `generalId` lists the generals already demoted here, `payNum` adds up recharged gold and
		// `consumeNum` gold spent.
		fresh: () => ({ generalId: [] as number[], payNum: 0, consumeNum: 0 }),
	},
);

function demote(role: Role, member: Member, terms: DemotionTerms) {
	// Reckoned from the development that he still has, before `startAnew` is called.
	const refund = demotedGeneralRefund(
		developmentOf(role, member),
		terms,
		refundTables(),
	);
	return startAnew(
		role,
		member,
		firstForm(member.id, table("General").General),
		refund,
	);
}

demotion.on(
	P.C_2_S_REBUILD_GENERAL_BY_ITEM,
	(role, { ep_db_id, general_id }) => {
		const token = tokenOf(role, ep_db_id, ITEM_TYPE.ITEM_CAST_TOKEN);
		const member = memberOf(role, general_id);
		// Every check comes before `useUp`, so a refusal costs no token.
		if (!token || !member || !mayStartAnew(role, member)) return undefined;
		useUp(role, token, 1);
		// The rate of the refund comes from the token's own row, whereas the activity takes it
		// from its offer.
		const general = demote(role, member, {
			rate: rowOf(token).effectValue,
			hasToken: true,
		});
		return reply(P.S_2_C_REBUILD_GENERAL_BY_ITEM, {
			ep_db_id,
			remove_general_id: general_id,
			main_general_id: roster.of(role).mainGeneral,
			general,
		});
	},
);

const standing = (role: Role) =>
	reply(P.S_2_C_REBUILD_GENERAL_INFO, demotionDays.of(role));

demotionDays.on(P.C_2_S_REBUILD_GENERAL_INFO, standing);

// The sum grows in any case, but the client is told only if the activity asks for recharged gold
// at all.
demotionDays.onDeed("recharge", (role, gold) => {
	demotionDays.of(role).payNum += gold;
	return file.text.paygold ? standing(role) : undefined;
});

demotionDays.onDeed("pay gold", (role, gold) => {
	demotionDays.of(role).consumeNum += gold;
	return file.text.costgold ? standing(role) : undefined;
});

demotionDays.on(P.C_2_S_REBUILD_GENERAL, (role, { generalId }) => {
	const state = demotionDays.of(role);
	const member = memberOf(role, generalId);
	const { isListed, rate, price } = demotionOffer(file.text, generalId);
	// Both thresholds must be met, and one of 0 is met from the start: with 0 and 500 it takes 500
	// gold spent.
	const isEarned =
		state.payNum >= file.text.paygold && state.consumeNum >= file.text.costgold;
	// `payGold` is tried last, so gold is taken only when all other conditions hold.
	if (
		!member ||
		!isListed ||
		!isEarned ||
		state.generalId.includes(generalId) ||
		!mayStartAnew(role, member) ||
		!role.payGold(price)
	)
		return undefined;
	// Entered before `standing` is built, so the second reply already lists him.
	state.generalId.push(generalId);
	const info = demote(role, member, { rate, hasToken: false });
	return [
		reply(P.S_2_C_REBUILD_GENERAL, {
			info,
			rmGeneralId: generalId,
			mainGeneral: roster.of(role).mainGeneral,
		}),
		standing(role),
	];
});
