/*
 * Turns a tap on the row at the end of a list into the purchase of another general slot. The offer
 * is worked out by moreSlots when spend asks for it, so it follows the current rank and slot
 * count.
 */
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { maySlotBeBought, slotPrice } from "#rules/generalRules";
import { lang } from "#static_data/lang";
import { type PaidAction, spend } from "#utils/spend";

/** Ends a list of generals, and sells room for more of them. */
export class GeneralHeadAddItem extends Button {
	override onLoad(): void {
		this.onClick(() => spend(moreSlots));
	}
}

function moreSlots(): PaidAction | string {
	const { general } = app.role;
	const { ownOfficer } = app.staticData.prestigeConfig;
	// Returning a text instead of an action means that there is nothing to buy.
	if (!maySlotBeBought(ownOfficer?.ident))
		return lang("general.generallist.text4");
	const price = slotPrice(general.getGenralMaxNum());
	return {
		price,
		refusal: lang("general.generallist.text2", price),
		question: lang("general.addpos.1", price),
		run: () => send(P.C_2_S_ADD_GENERAL_NUMS, {}),
	};
}
