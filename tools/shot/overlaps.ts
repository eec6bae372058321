import { Text } from "pixi.js";
import { ViewBase } from "#core/view/ViewBase";
import { common } from "#engine/boxes";
import type { Box, SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { HurtTxt } from "#modules/battle/army/HurtTxt";
import { holds } from "./boxes";

/** Part of the letters' size by which a text's box is higher than what is seen, above and below. */
const AIR = 0.2;
/** Texts may touch each other so far. */
const TOUCH = 2;

interface Drawn {
	readonly node: SceneNode;
	readonly box: Box;
	/** A picture has none. */
	readonly text: string;
}

/** Finds texts of a window that are written over each other. */
export class Overlaps {
	/** In the order in which they are drawn. */
	private readonly drawn: Drawn[] = [];

	/** Takes in what the node draws, as far as it is seen through this window. */
	add(node: SceneNode, opening: Box): void {
		// The numbers of a fight float over everything.
		if (node.get(HurtTxt)) return;
		for (const child of node.children) {
			if (!(child instanceof Text) || !child.text.trim()) continue;
			const box = common(inkOf(child, node), opening);
			if (box) this.drawn.push({ node, box, text: child.text });
		}
		if (node.get(Sprite)?.texture && node.alpha === 1) {
			const box = common(node.boxInWorld(), opening);
			if (box) this.drawn.push({ node, box, text: "" });
		}
	}

	get found(): string[] {
		return this.drawn.flatMap((lower, i) =>
			lower.text
				? this.drawn
						.slice(i + 1)
						.flatMap((upper, j) => this.faultOf(lower, upper, i + 1, i + 1 + j))
				: [],
		);
	}

	private faultOf(
		lower: Drawn,
		upper: Drawn,
		from: number,
		to: number,
	): string[] {
		if (!upper.text || upper.node === lower.node) return [];
		const both = common(lower.box, upper.box);
		if (!both || both.width <= TOUCH || both.height <= TOUCH) return [];
		// The map moves below the HUD.
		if (upper.node.getAbove(ViewBase) !== lower.node.getAbove(ViewBase))
			return [];
		// A window or a plate between them hides the lower one.
		const isHidden = this.drawn
			.slice(from, to)
			.some(({ text, box }) => !text && holds(box, both));
		if (isHidden) return [];
		return [
			`texts overlap: "${lower.text}" in ${lower.node.path} and "${upper.text}" in ${upper.node.path}`,
		];
	}
}

/** Where its letters are seen. */
function inkOf(text: Text, node: SceneNode): Box {
	const { x, y, width, height, anchor } = text;
	const size = Number(text.style.fontSize) * Math.abs(text.scale.y);
	const left = x - anchor.x * width + 1;
	const lower = y - (1 - anchor.y) * height + AIR * size;
	const from = node.toWorld({ x: left, y: lower });
	const to = node.toWorld({
		x: left + width - 2,
		y: lower + height - 2 * AIR * size,
	});
	return {
		x: Math.min(from.x, to.x),
		y: Math.min(from.y, to.y),
		width: Math.abs(to.x - from.x),
		height: Math.abs(to.y - from.y),
	};
}
