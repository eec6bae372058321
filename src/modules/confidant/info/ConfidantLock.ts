/*
 * Shows the state of a person's lock, lets the player turn it and shares her. The sign of
 * `expireTime` carries the state, from which both the button's text and the question follow.
 * `show` keeps the person; the lock event and the end of the countdown then redraw from her
 * current `expireTime`.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { SHOW_TYPE } from "#core/enum/ChatEnum";
import { CONFIDANT_RELATE_TYPE as Relation } from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { Countdown } from "#core/look/Countdown";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";

/** The name of her lock's state, and the question before it is changed. */
function textsOf({ expireTime, relateType }: ConfidantData) {
	const isWife = relateType === Relation.WIFE;
	// Above 0 a time is running, and the question is the same for the wife and a confidant. Below
	// 0 and at exactly 0 are two further states, each with its own question for the wife.
	if (expireTime > 0)
		return { state: "confidant.hint.text8", question: "confidant.hint.text24" };
	if (expireTime < 0)
		return {
			state: "confidant.hint.text6",
			question: isWife ? "confidant.hint.text23" : "confidant.hint.text22",
		};
	return {
		state: "confidant.hint.text7",
		question: isWife ? "confidant.hint.text21" : "confidant.hint.text20",
	};
}

/** The request only turns the lock, so it must still be as the player has seen it. */
function askToTurnLock(person: ConfidantData): void {
	// Kept from the moment of the tap. If the time runs out before the function is called, the
	// question found then is another one and the result is null, so nothing is turned.
	const { question } = textsOf(person);
	const { id } = person;
	ask(() =>
		textsOf(person).question === question
			? {
					question: lang(question),
					target: id,
					// The request names the person but not the wanted state. If its outcome is in
					// doubt, her data is loaded again instead of sending it twice.
					run: () =>
						send(P.C_2_S_CONFIDANT_BIND, { npcId: id })?.ifInDoubt(() =>
							app.role.confidant.getPersonalInfo(id),
						),
				}
			: null,
	);
}

/** Locks a confidant or the wife against parting, and shares her. Hidden for anybody else. */
export class ConfidantLock extends Component {
	private person?: ConfidantData;

	override onLoad(): void {
		listen(this, EventEnum.CONFIDANT_LOCKSTATUS_UPDATE, () =>
			this.updateLockTime(),
		);
	}

	show(person: ConfidantData): void {
		const { node } = this;
		this.person = person;
		node.active = person.relateType !== Relation.NPC;
		onTaps(node, {
			lockBtn: () => askToTurnLock(person),
			showBtn: () =>
				app.ui.share(person.id, node.need("showBtn"), SHOW_TYPE.CONFIDANT),
		});
		this.updateLockTime();
	}

	private updateLockTime(): void {
		const { node, person } = this;
		// The event may come before the first `show`.
		if (!person) return;
		node.part("lockBtn", PushButton).text = lang(textsOf(person).state);
		const time = node.part("lockTime", Countdown);
		// Without a running time, a countdown from an earlier state must be stopped.
		if (person.expireTime <= 0) time.stop();
		else
			time.run(() => person.expireTime, { onEnd: () => this.updateLockTime() });
	}
}
