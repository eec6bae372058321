/*
 * Lists the foes of the role's raid, one scrolled row for each, with portrait, name and droppable
 * flags. The rows take what foesOf returns when the view loads.
 */
import type { RaidFoe } from "#cache/CrossBattle";
import { PortraitCell } from "#core/look/PortraitCell";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";
import { DropFlagItem } from "./DropFlagItem";

/** What the foes of the raid can drop. */
export class PreDropFlagView extends PopView {
	override onLoad(): void {
		this.node
			.part("bg/body/foes", DataScrollList)
			.of(DropNpcFlagItem)
			.setData(app.role.crossBattle.foesOf());
	}
}

/** A foe with the flags that he can drop. */
export class DropNpcFlagItem extends ListItem<RaidFoe> {
	override setData(foe: RaidFoe): void {
		const { node } = this;
		node.part("head", PortraitCell).picture = picturePath(foe.headIcon);
		node.part("npc_name", Label).text = foe.name;
		// The row has a fixed set of flag nodes, matched to Reward by index: with two rewards, the
		// nodes from index 2 on are hidden.
		for (const [i, flag] of node.all(DropFlagItem).entries()) {
			const reward = foe.Reward[i];
			flag.node.active = reward !== undefined;
			if (reward) flag.initNormal(reward.value);
		}
	}
}
