import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { stopTweens, tween } from "#engine/Tween";
import { lang } from "#static_data/lang";

const DOT_TIME = 0.2;

/** Covers the game while the connection is being opened again. */
export class ReconnectUI extends Component {
	/** Begins to count dots behind the hint. */
	showConnecting(): void {
		const label = this.node.part("bg/text", Label);
		const show = (dots: string) => () => {
			label.text = lang("reconnect.hint2") + dots;
		};
		show("")();
		stopTweens(label.node);
		tween(label.node)
			.delay(DOT_TIME)
			.call(show("."))
			.delay(DOT_TIME)
			.call(show(".."))
			.delay(DOT_TIME)
			.call(show("..."))
			.repeat()
			.start();
	}
}
