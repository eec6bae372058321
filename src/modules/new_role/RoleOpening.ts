import { Component } from "#engine/Component";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";

const WRITING = 0.9;
const REST = 0.7;
/** Nobody waits longer for pictures. */
const PATIENCE = 4;

/** Old verses are written one after the other over the evening sky. Each child of "verses" is one. */
export class RoleOpening extends Component {
	/** Emitted on the node when the last verse has been read. */
	static readonly ENDED = "opening-ended";

	private hasBegun = false;

	override start(): void {
		const verses = this.verses;
		const begin = () => this.play();
		const check = () => {
			if (verses.every(({ texture }) => texture)) begin();
		};
		for (const { node } of verses) node.once(Sprite.SHOWN, check);
		this.scheduleOnce(begin, PATIENCE);
		check();
	}

	private get verses(): Sprite[] {
		return this.node.need("verses").all(Sprite);
	}

	private play(): void {
		if (this.hasBegun) return;
		this.hasBegun = true;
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
