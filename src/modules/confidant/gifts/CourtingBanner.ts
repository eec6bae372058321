/*
 * Offers rare treasures to a beauty and sends the chosen one to her as a gift. `show` remembers
 * which treasure she loves, wires the button and asks for the list; the answer fills the
 * `TreasureList`. That list reports choices and new counts back, and the button is redrawn from
 * them. A tap runs `giveOne`, which looks up the choice afresh.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { famousOf } from "#cache/confidant/FamousData";
import { CONFIDANT_RELATE_TYPE as Relation } from "#core/enum/ConfidantEnum";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf } from "#core/view/lookup";
import { receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { TreasureList } from "./TreasureList";

/** Gives her one of the chosen treasure, if the role holds it. */
export function giveOne(person: ConfidantData, gifts: TreasureList): void {
	const gift = gifts.chosen;
	if (!gift) warn(gifts.refusal);
	else if (gift.count <= 0) warn(lang("wifeandson.redfamous.lack", gift.name));
	else {
		const { id } = person;
		const { ident } = gift;
		const { searches } = app.role.confidant;
		const inVain = `${lang("confidant.hint.text12")}，是否继续？`;
		spend(() => ({
			question: gainsNothing(person) ? inVain : undefined,
			target: [id, ident].join(),
			// A gift is a talk with a treasure's `ident` in second place; a plain talk passes 0
			// there.
			run: () => searches.sendConfidantTalk(id, ident, 1),
		}));
	}
}

/** A confidant may still grow happier at her highest level; nobody sees whether the wife does. */
const gainsNothing = ({
	isAtTop,
	dearLv,
	happyLv,
	relateType,
}: ConfidantData) =>
	isAtTop && (relateType === Relation.WIFE || happyLv >= dearLv);

/** The rare treasures with which a beauty of the terrace is won at first. */
export class CourtingBanner extends Component {
	private favourite = 0;

	override onLoad(): void {
		this.gifts.onChoose(() => this.drawButton());
		receive(this, P.S_2_C_CONFIDANT_RED_FAMOUS_INFO, ({ famous }) => {
			this.gifts.show(famousOf(famous), this.favourite);
			// Filling the list does not report a choice, so the button has to be redrawn here.
			this.drawButton();
		});
	}

	show(person: ConfidantData): void {
		// Must be set before the request, because the handler of the answer reads it.
		this.favourite = person.famousType;
		onTaps(this.node, { btnSend: () => giveOne(person, this.gifts) });
		this.drawButton();
		send(P.C_2_S_CONFIDANT_RED_FAMOUS_INFO, {});
	}

	private drawButton(): void {
		// False without a choice, for a chosen treasure that has left the list, and for a count of
		// 0.
		partOf(this.node, "btnSend", PushButton).isReady =
			!!this.gifts.chosen?.count;
	}

	private get gifts(): TreasureList {
		return this.node.part("giftScroll", TreasureList);
	}
}
