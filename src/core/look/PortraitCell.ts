import { ItemCell } from "./ItemCell";

/** A cell that a face fills, under the rim of its quality. */
export class PortraitCell extends ItemCell {
	protected override readonly isPortrait = true;
}
