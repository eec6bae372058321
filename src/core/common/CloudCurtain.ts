import { MavoPath } from "#config/MavoPath";
import { EffectNode } from "#engine/EffectNode";

/** Clouds that close over a place, and part again. */
export class CloudCurtain extends EffectNode {
	/** They stay closed until they part. */
	close(onEnd: () => void): void {
		this.playClip("QT193_2", onEnd);
	}

	part(): void {
		this.playClip("QT193_1", () => {
			this.node.active = false;
		});
	}

	private playClip(name: string, onEnd: () => void): void {
		this.path = MavoPath.EFFECT_NEW_WORLD + name;
		this.onFinish(onEnd).play();
	}
}
