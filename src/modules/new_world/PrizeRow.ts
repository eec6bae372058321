/*
 * Shows one reward row: its name as the title, and a cell for each of the goods that
 * describeRewards reads from it.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { SceneNode } from "#engine/SceneNode";
import type { SeasonRewardRow } from "#static_data/Tables";
import { describeRewards } from "#utils/describeRewards";

const CELL = 68;

/** What a rank or a captured city brings. */
export class PrizeRow extends ListItem<SeasonRewardRow> {
	override setData({ name, Reward }: SeasonRewardRow): void {
		this.node.part("title", Label).text = name;
		for (const goods of describeRewards(Reward)) {
			// Each cell is a bare node, so it gets its size here before GoodsItem is added and
			// filled.
			const cell = this.node.need("goods").addChild(new SceneNode());
			cell.resize(CELL, CELL);
			cell.add(GoodsItem).setData(goods);
		}
	}
}
