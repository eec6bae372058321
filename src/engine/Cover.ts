import { Component } from "./Component";
import { SceneNode } from "./SceneNode";

/** Scales its node evenly until it covers the whole parent. */
export class Cover extends Component {
	/** How far it leaves the middle when it is wider than the parent: 1 shows its left end, -1 its right one. */
	lean = 0;
	/** The same when it is higher: 1 shows its upper end, -1 its lower one. */
	lift = 0;
	private followed: SceneNode | null = null;

	override onAdd(): void {
		this.node.on(SceneNode.SIZE_CHANGED, this.fit);
		this.atEnd(() => this.follow(null));
	}

	override onEnable(): void {
		this.follow(this.node.parentNode);
		this.fit();
	}

	private follow(parent: SceneNode | null): void {
		this.followed?.off(SceneNode.SIZE_CHANGED, this.fit);
		parent?.on(SceneNode.SIZE_CHANGED, this.fit);
		this.followed = parent;
	}

	private readonly fit = () => {
		const { followed, node } = this;
		if (!followed || !node.width || !node.height) return;
		const across = followed.width / node.width;
		const up = followed.height / node.height;
		const scale = Math.max(across, up);
		node.scale.set(scale);
		node.x = (this.lean * (scale * node.width - followed.width)) / 2;
		node.y = (-this.lift * (scale * node.height - followed.height)) / 2;
	};
}
