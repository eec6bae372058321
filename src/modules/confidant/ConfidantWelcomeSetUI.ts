/*
 * Shows the beauties who may greet the player as a row of cards, with the present one picked. The
 * button sends the picked id, and the view closes only when the server's answer arrives.
 */
import { PickList } from "#core/look/PickList";
import { onTaps, partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { receiveOwn } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { ConfidantCard, centreRows } from "./ConfidantCard";

/**
 * In cards: two make the row 384 wide, while four or more stop at 672.
 */
const MOST_SEEN = 3.5;

/** Chooses who greets the player in the city. */
export class ConfidantWelcomeSetUI extends PopView {
	override onLoad(): void {
		const { confidant } = app.role;
		// An id whose person isn't known yields an empty array and so drops out of the row.
		const persons = [...confidant.welcome.welcomeGirlMap.keys()].flatMap(
			(id) => confidant.personOf(id) ?? [],
		);
		const list = partOf(this.node, "beauties", PickList).of(ConfidantCard);
		centreRows(list, persons.length, MOST_SEEN);
		list.show(persons, ({ id }) => id === confidant.welcome.welcomeId);

		onTaps(this.node, {
			btnSure: () => {
				// With nothing picked no request is sent, and the view stays open.
				const id = list.picked?.id;
				if (id) send(P.C_2_S_CONFIDANT_SET_WELCOME, { id });
			},
		});
		receiveOwn(this, P.S_2_C_CONFIDANT_SET_WELCOME, () => this.disposeSelf());
	}
}
