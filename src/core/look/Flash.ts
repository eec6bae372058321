import { EffectNode } from "#engine/EffectNode";

/** A rising light that shows a success; call `play`. Before and after, nothing is seen. */
export class Flash extends EffectNode {
	override sample = 18;
	override playOnLoad = false;

	override onAdd(): void {
		super.onAdd();
		this.path = "effect/ui/czsj";
		this.onFinish(() => this.stop());
	}
}
