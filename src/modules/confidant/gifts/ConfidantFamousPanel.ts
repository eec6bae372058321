/*
 * Shows how close a person is and which treasures the role holds, and gives her one at a time or
 * opens the window for many. On loading it asks for the treasures; the answer fills the list and
 * settles a choice, and each choice redraws the details and the buttons. When the server reports a
 * change of this person, the bar follows and the treasures are asked for again, so their counts
 * keep up with the gifts.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { famousOf } from "#cache/confidant/FamousData";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { drawHead } from "#modules/confidant/ConfidantHeadItem";
import { DearBar } from "#modules/confidant/info/DearBar";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView, warn } from "#utils/ui";
import { drawTreasure } from "./ConfidantFmousItem";
import { giveOne } from "./CourtingBanner";
import { TreasureList } from "./TreasureList";

/** The treasures that the role holds, to be given one by one or many at once. */
export class ConfidantFamousPanel extends PopView {
	/**
	 * Set by init, which has to run before onLoad, as that hands the person to its handlers.
	 */
	private person!: ConfidantData;

	override init(person: ConfidantData): void {
		this.person = person;
	}

	override onLoad(): void {
		const { node, person, gifts } = this;
		const bar = partOf(node, "dear", DearBar);
		drawHead(node.need("bg/body/who"), person);
		bar.show(person);
		gifts.hidesSpent = true;
		gifts.onChoose(() => this.drawChosen());
		onTaps(node, {
			btnSend: () => giveOne(person, gifts),
			btnOneKey: () => this.giveMany(),
		});
		receive(this, P.S_2_C_CONFIDANT_FAMOUS_INFO, ({ famous }) => {
			// Treasures that have run out are dropped here, so they can be neither shown as held
			// nor chosen below.
			const held = famousOf(famous).filter(({ count }) => count > 0);
			const loved = held.find(({ ident }) => ident === person.famousType);
			gifts.show(held, person.famousType);
			// A choice already made comes first, then the kind she likes, then the first one held.
			// With nothing held the ident is 0.
			gifts.choose((gifts.chosen ?? loved ?? held[0])?.ident ?? 0);
		});
		listen(this, EventEnum.CONFIDANT_PERSON_INFO_UPDATE, ({ id }) => {
			// The event is sent for other people as well, whose changes do not concern this panel.
			if (id !== person.id) return;
			bar.follow(person);
			send(P.C_2_S_CONFIDANT_FAMOUS_INFO, {});
		});
		// After a gift whose answer was lost.
		listen(this, EventEnum.CONFIDANT_INFO_UPDATE, () =>
			app.role.confidant.getPersonalInfo(person.id),
		);
		send(P.C_2_S_CONFIDANT_FAMOUS_INFO, {});
	}

	private get gifts(): TreasureList {
		return partOf(this.node, "treasures", TreasureList);
	}

	/**
	 * With nothing chosen both buttons are not ready and the details are hidden, so the drawing
	 * below can rely on a treasure.
	 */
	private drawChosen(): void {
		const { chosen, treasures } = this.gifts;
		showNodes(this.node, { nothing: !treasures.length });
		partOf(this.node, "btnSend", PushButton).isReady = !!chosen;
		partOf(this.node, "btnOneKey", PushButton).isReady = !!chosen;
		const detail = this.node.need("bg/body/shelf/detail/chosen");
		detail.active = !!chosen;
		if (!chosen) return;
		drawTreasure(detail, chosen);
		detail.part("words", Label).text = chosen.Content?.[0]?.content ?? "";
		detail.part("effect", Label).text = `亲密经验 +${chosen.effectVal}`;
	}

	private giveMany(): void {
		// The list itself words the reason why nothing can be given.
		const { chosen, treasures, refusal } = this.gifts;
		if (!chosen) warn(refusal);
		else openView(V.CONFIDANT_ONE_KEY_FAMOUS, chosen, treasures, this.person);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CONFIDANT_FAMOUS_PANEL]: ConfidantFamousPanel;
	}
}
