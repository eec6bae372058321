import type { TavernNpcData } from "#cache/tavern/TavernNpcData";
import { Backdrop } from "#core/view/Backdrop";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { TavernNpcItem } from "./TavernNpcItem";

/** What a guest says and gives. A tap anywhere closes it. */
export class TavernTalkPanel extends Component {
	/** Nobody hides it. */
	showTalk(guest: TavernNpcData | null): void {
		const { node } = this;
		node.active = guest !== null;
		if (!guest) return;
		node.part("guest", TavernNpcItem).setData(guest);
		node.part("guest/words", Label).text = guest.talkDesc;
		const close = () => this.showTalk(null);
		node.need("guest").ensure(Button).onClick(close);
		const backdrop = node.ensure(Backdrop);
		backdrop.onTap = close;
		// The button that stops automatic talks stays within reach.
		backdrop.enabled = !app.role.tavern.isAuto;
	}
}
