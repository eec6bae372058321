import { Frame } from "./Frame";
import type { FrameName } from "./frames";
import { ItemCell } from "./ItemCell";

const RIMS: readonly FrameName[] = [
	"cell_rim_1",
	"cell_rim_2",
	"cell_rim_3",
	"cell_rim_4",
	"cell_rim_5",
	"cell_rim_6",
	"cell_rim_7",
	"cell_rim_8",
];

export const rimOf = (quality: number): FrameName | null =>
	RIMS[quality - 1] ?? null;

/** A cell that a face fills, under the rim of its quality. */
export class PortraitCell extends ItemCell {
	protected override readonly picturePart = 0.92;

	override get quality(): number {
		return super.quality;
	}

	override set quality(quality: number) {
		super.quality = quality;
		const rim = this.piece("rim", Frame);
		rim.node.zIndex = 1;
		rim.frame = rimOf(quality);
		this.fit();
	}
}
