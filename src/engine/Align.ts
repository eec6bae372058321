import { Component } from "./Component";
import { heightOf, leftPart, lowerPart, widthOf } from "./footprint";
import { type Box, Scene, SceneNode } from "./SceneNode";

type Margin = number | null;

/**
 * Keeps its node at the edges of the parent or of the screen, also when these
 * change their size. Opposite margins stretch it. After a change of its fields
 * call `alignNow`.
 */
export class Align extends Component {
	/** What the margins are measured from. */
	to: "parent" | "screen" = "parent";
	/** Distances from the edges; null: that edge doesn't matter. */
	left: Margin = null;
	right: Margin = null;
	top: Margin = null;
	bottom: Margin = null;
	/** How far the node's middle lies right of and above the other's. */
	middleX: Margin = null;
	middleY: Margin = null;

	private followed: SceneNode | null = null;

	override onAdd(): void {
		this.node.on("added", this.arrive);
		this.node.on("removed", this.arrive);
		this.node.on(SceneNode.SIZE_CHANGED, this.react);
		this.atEnd(() => this.follow(null));
	}

	override setFields(fields: Readonly<Record<string, unknown>>): void {
		super.setFields(fields);
		this.arrive();
	}

	override onEnable(): void {
		this.arrive();
	}

	alignNow(): void {
		const { node } = this;
		const frame = this.frame();
		if (!frame) return;
		const across = between(frame.x, frame.width, widthOf(node), [
			this.left,
			this.right,
			this.middleX,
		]);
		const up = between(frame.y, frame.height, heightOf(node), [
			this.bottom,
			this.top,
			this.middleY,
		]);
		node.resize(
			across?.size === undefined
				? node.width
				: across.size / Math.abs(node.scale.x),
			up?.size === undefined ? node.height : up.size / Math.abs(node.scale.y),
		);
		if (across) node.x = across.from + leftPart(node);
		if (up) node.y = up.from + lowerPart(node);
	}

	private readonly arrive = () => {
		this.follow(
			this.to === "parent" ? this.node.parentNode : sceneOf(this.node),
		);
		this.react();
	};

	private readonly react = () => {
		if (this.isValid && this.enabled) this.alignNow();
	};

	private follow(target: SceneNode | null): void {
		if (target === this.followed) return;
		this.followed?.off(SceneNode.SIZE_CHANGED, this.react);
		target?.on(SceneNode.SIZE_CHANGED, this.react);
		this.followed = target;
	}

	/** The box to align with, in the parent's units. */
	private frame(): Box | null {
		const { followed } = this;
		const parent = this.node.parentNode;
		if (!followed || !parent) return null;
		const { width, height } = followed;
		if (followed === parent) return parent.ownBox();
		const low = parent.fromWorld({ x: 0, y: 0 });
		const high = parent.fromWorld({ x: width, y: height });
		return {
			x: low.x,
			y: low.y,
			width: high.x - low.x,
			height: high.y - low.y,
		};
	}
}

interface Span {
	readonly from: number;
	/** Set only when both edges hold the node. */
	readonly size?: number;
}

function between(
	start: number,
	length: number,
	own: number,
	[low, high, middle]: readonly [Margin, Margin, Margin],
): Span | null {
	if (low !== null && high !== null)
		return { from: start + low, size: Math.max(0, length - low - high) };
	if (low !== null) return { from: start + low };
	if (high !== null) return { from: start + length - high - own };
	if (middle !== null) return { from: start + (length - own) / 2 + middle };
	return null;
}

function sceneOf(node: SceneNode): Scene | null {
	let at: SceneNode | null = node;
	while (at && !(at instanceof Scene)) at = at.parentNode;
	return at;
}
