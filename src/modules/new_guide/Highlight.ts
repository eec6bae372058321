import { Component } from "#engine/Component";
import type { Box, SceneNode } from "#engine/SceneNode";

/** Lies round a node of another view and follows it when it moves or grows. */
export class Highlight extends Component {
	/** How much larger than the target it is. */
	margin: readonly [number, number] = [24, 26];
	/** Hears of every new place. */
	onMove: (target: Box) => void = () => {};

	private target: SceneNode | null = null;
	private place = "";

	/** Null points at nothing. */
	follow(target: SceneNode | null): void {
		this.target = target;
		this.place = "";
		this.update();
	}

	override update(): void {
		const { target, node } = this;
		if (!target?.isValid || !node.parentNode) return;
		const { x, y, width, height } = boxWithPrice(target);
		const place = [x, y, width, height].map(Math.round).join();
		if (place === this.place) return;
		this.place = place;
		const low = node.parentNode.fromWorld({ x, y });
		const [across, up] = this.margin;
		node.position.set(low.x + width / 2, low.y + height / 2);
		node.resize(width + across, height + up);
		this.onMove({ x: low.x, y: low.y, width, height });
	}
}

/** A button's price stands outside its box, and is lit with it. */
function boxWithPrice(target: SceneNode): Box {
	const own = target.boxInWorld();
	const price = target.find("price")?.boxInWorld() ?? own;
	const [x, y] = [Math.min(own.x, price.x), Math.min(own.y, price.y)];
	return {
		x,
		y,
		width: Math.max(own.x + own.width, price.x + price.width) - x,
		height: Math.max(own.y + own.height, price.y + price.height) - y,
	};
}
