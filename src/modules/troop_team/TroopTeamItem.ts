import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { ToggleGroup } from "#engine/ToggleGroup";

/** A few choices side by side, of which one is ticked. */
export class TroopTeamItem extends ToggleGroup {
	/** Prefab of one choice. */
	choice: Element | null = null;
	private keys: readonly number[] = [];

	setData(keys: readonly number[], names: readonly string[]): void {
		this.keys = keys;
		this.node.clear();
		if (!this.choice) return;
		for (const name of names)
			this.node.addChild(instantiate(this.choice)).part("text", Label).text =
				name;
		this.index = 0;
	}

	getCurKey(): number {
		return this.keys[this.index] ?? 0;
	}
}
