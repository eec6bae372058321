/*
 * Draws a day's card: title, goods, highlight, and the one of three nodes that fits the day's
 * state. A tap on the button runs the function that came with the day's data.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { SEVEN_LOGIN_REWARD } from "#core/enum/TypeEnum";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { RewardDay } from "./DayRewardsView";

/** What the card shows in each state of its day, by the name of the node. */
const OFFERS: readonly (readonly [string, number])[] = [
	["btnTake", SEVEN_LOGIN_REWARD.CAN_GET],
	["taken", SEVEN_LOGIN_REWARD.GOT],
	["later", SEVEN_LOGIN_REWARD.CAN_NOT_GET],
];

/** One day's rewards. */
export class DayCard extends ListItem<RewardDay> {
	override setData({ day, state, goods, take }: RewardDay): void {
		const { node } = this;
		// Days count from 1, so day 3 takes the character at index 2. Beyond 7 charAt gives an
		// empty text.
		node.part("day", Label).text = `第${"一二三四五六七".charAt(day - 1)}天`;
		node.part("rewards", GoodsRow).show(goods);
		node.ensure(RowFrame).isChosen = state === SEVEN_LOGIN_REWARD.CAN_GET;
		// Has to follow the filling of the row, so that the cells marked are those of this day's
		// goods.
		if (state === SEVEN_LOGIN_REWARD.GOT)
			for (const cell of node.all(ItemCell)) cell.state = "taken";
		for (const [name, shown] of OFFERS)
			node.need(name).active = shown === state;
		node.part("btnTake", Button).onClick(take);
	}
}
