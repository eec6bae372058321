import { Component } from "#engine/Component";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";

/** How far pictures beside and above each other are apart, of their own size. */
const [ACROSS, UP] = [0.62, 0.4];

/** The same picture several times, piled up. */
export class Heap extends Component {
	/** Each is as large as in a heap of `most`. */
	show(path: string, count: number, most: number): void {
		const { node } = this;
		const widest = lowestRow(most);
		const share = 1 / (1 + ACROSS * (widest - 1));
		const [width, height] = [node.width * share, node.height * share];
		const rows: number[] = [];
		for (let left = count, row = lowestRow(count); left > 0; row--) {
			rows.push(Math.min(row, left));
			left -= row;
		}
		// Whatever lies lower stands before the others.
		for (const [row, length] of [...rows.entries()].reverse())
			for (let i = 0; i < length; i++) {
				const copy = node.addChild(new SceneNode("picture"));
				copy.resize(width, height);
				copy.x = (i - (length - 1) / 2) * width * ACROSS;
				copy.y = (row - (rows.length - 1) / 2) * height * UP;
				copy.add(Sprite).path = path;
			}
	}
}

/** Each row holds one less than the one below it. */
const lowestRow = (count: number) =>
	Math.ceil((Math.sqrt(8 * count + 1) - 1) / 2);
