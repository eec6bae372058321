import { Component } from "#engine/Component";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";
import { whenShown } from "#utils/whenShown";

const WRITING = 0.9;
const REST = 0.7;

/** Old verses are written one after the other over the evening sky. Each child of "verses" is one. */
export class RoleOpening extends Component {
	/** Emitted on the node when the last verse has been read. */
	static readonly ENDED = "opening-ended";

	override start(): void {
		whenShown(this, this.verses, () => this.play());
	}

	private get verses(): Sprite[] {
		return this.node.need("verses").all(Sprite);
	}

	private play(): void {
		const writing = tween(this.node).delay(0.4);
		for (const verse of this.verses)
			writing.together(
				tween(verse.node, verse).to(WRITING, { fill: 1 }, ease.sineInOut),
			);
		writing
			.delay(REST)
			.call(() => this.node.emit(RoleOpening.ENDED))
			.start();
	}
}
