import type { Component } from "./Component";
import { callRow } from "./callRow";
import { type Element, instantiate } from "./jsx-runtime";
import type { SceneNode } from "./SceneNode";

/**
 * Keeps nodes of one kind for later. Their listeners stay; a component that
 * holds an element forgets it in its `clearData`.
 */
export class NodePool {
	private readonly nodes: SceneNode[] = [];

	constructor(
		private readonly kind: Element | SceneNode,
		/** The pool ends with this component. */
		owner?: Component,
	) {
		owner?.atEnd(() => this.clear());
	}

	/** How many nodes wait. */
	get size(): number {
		return this.nodes.length;
	}

	/** A detached node, a new one if none waits. */
	get(): SceneNode {
		return this.nodes.pop() ?? instantiate(this.kind);
	}

	put(node: SceneNode): void {
		if (!node.isValid || this.nodes.includes(node)) return;
		callRow(node, "clearData");
		node.removeFromParent();
		this.nodes.push(node);
	}

	clear(): void {
		for (const node of this.nodes.splice(0)) node.destroy();
	}
}
