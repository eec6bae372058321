import type { TavernNpcData } from "#cache/tavern/TavernNpcData";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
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
		node.ensure(Button).onClick(() => this.showTalk(null));
	}
}
