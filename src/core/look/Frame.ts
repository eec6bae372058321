/*
 * Setting `frame` looks the name up in the table and dresses the sprite with its path, borders and
 * bleed, the latter multiplied by `grows`.
 */
import { Sprite } from "#engine/Sprite";
import { type FrameName, frames } from "./frames";

/** A picture of the look, stretched to its node as the look's table tells. */
export class Frame extends Sprite {
	private name: FrameName | null = null;

	get frame(): FrameName | null {
		return this.name;
	}

	set frame(name: FrameName | null) {
		if (name === this.name) return;
		this.name = name;
		if (!name) {
			this.path = "";
			return;
		}
		const { path, size, bleed, borders, grows } = frames[name];
		// A node with either side set keeps its size, so a later frame doesn't resize it.
		if (!this.node.width && !this.node.height) this.node.resize(...size);
		const stretches = borders.some((border) => border > 0);
		const [left, top, right, bottom] = bleed;
		this.dress(path, stretches ? borders : null, [
			left * grows,
			top * grows,
			right * grows,
			bottom * grows,
		]);
	}
}
