import { ViewModule as V } from "#core/enum/ViewModule";
import { NodePool } from "#engine/NodePool";
import { resources } from "#engine/Resources";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";

/** Keeps floating messages, which come and go all the time, so that they need not be made anew. */
export class ViewPool {
	private pool?: NodePool;

	/** Makes the first ones before they are needed. */
	async initPool(count = 4): Promise<void> {
		const nodes = [];
		for (let i = 0; i < count; i++) nodes.push(await this.createHyperText());
		for (const node of nodes) this.delHyperText(node);
	}

	/** A floating message without content. */
	async createHyperText(): Promise<SceneNode> {
		this.pool ??= new NodePool(
			await resources.take(V.HYPER_TEXT_ITEM, "prefab"),
		);
		return this.pool.get();
	}

	/** Takes back a floating message that has faded. */
	delHyperText(node: SceneNode): void {
		// Its icons would stay loaded.
		for (const text of node.all(RichText)) text.text = "";
		this.pool?.put(node);
	}

	clear(): void {
		this.pool?.clear();
	}
}
