import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";

/** A figure whose children are its animations, of which one shows at a time. */
export class MultiMovieUnit extends Component {
	/** `onEnd` follows an animation that is no loop. */
	play(name: string, onEnd?: () => void): void {
		for (const movie of this.node.all(EffectNode)) {
			movie.node.active = false;
			if (movie.node.label === name) movie.onFinish(onEnd ?? null).play();
		}
	}
}
