/*
 * Draws a chest as a list row with its threshold, its rewards and its state. The state and the
 * action for opening are handed in, so the same row serves both a live list and a mere
 * description.
 */
import { listedRewards } from "#cache/activity/rewards";
import type { ChestEntry } from "#cache/activity/SevenStarBox";
import { GoodsRow } from "#core/common/GoodsRow";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";

export const SEVENSTAR_BOX_CHEST_STARE = {
	CLOSE: 0,
	CAN_OPEN: 1,
	HAS_OPEN: 2,
} as const;
export type SEVENSTAR_BOX_CHEST_STARE =
	(typeof SEVENSTAR_BOX_CHEST_STARE)[keyof typeof SEVENSTAR_BOX_CHEST_STARE];

export interface Chest {
	readonly entry: ChestEntry;
	/**
	 * Without a state the row shows neither the opened mark nor the button.
	 */
	readonly state?: SEVENSTAR_BOX_CHEST_STARE;
	readonly open?: () => void;
}

/** A chest of the seven stars: its threshold and what is in it. */
export class SevenStarBoxChestItem extends ListItem<Chest> {
	override setData({ entry, state, open }: Chest): void {
		const { node } = this;
		// An entry is a flat list: the first value is not used here, the second is the threshold
		// and the rest are rewards.
		const [, threshold, ...rewards] = entry;
		const { CAN_OPEN, HAS_OPEN } = SEVENSTAR_BOX_CHEST_STARE;
		node.ensure(RowFrame).isChosen = state === CAN_OPEN;
		node.part("threshold", Label).text = threshold;
		node.part("rewards", GoodsRow).show(listedRewards(rewards));
		node.need("opened").active = state === HAS_OPEN;
		node.need("btn_open").active = state === CAN_OPEN;
		node.part("btn_open", Button).onClick(open ?? null);
	}
}
