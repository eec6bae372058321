import { ViewModule as V } from "#core/enum/ViewModule";
import { instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";

/** Keeps nodes that come and go all the time, so that they need not be made anew. */
export class ViewPool {
	private readonly spare: SceneNode[] = [];

	/** Makes the first toasts before they are needed. */
	async initPool(count = 4): Promise<void> {
		const nodes = [];
		for (let i = 0; i < count; i++) nodes.push(await this.createHyperText());
		for (const node of nodes) this.delHyperText(node);
	}

	/** A floating message without content. */
	async createHyperText(): Promise<SceneNode> {
		const spare = this.spare.pop();
		if (spare) return spare;
		const id = V.HYPER_TEXT_ITEM;
		return instantiate(
			resources.peek(id, "prefab") ?? (await resources.take(id, "prefab")),
		);
	}

	/** Takes back a floating message that has faded. */
	delHyperText(node: SceneNode): void {
		node.removeFromParent();
		// Its icons would stay loaded.
		for (const text of node.all(RichText)) text.text = "";
		this.spare.push(node);
	}

	clear(): void {
		for (const node of this.spare.splice(0)) node.destroy();
	}
}
