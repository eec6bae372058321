/*
 * Draws the part of a task that the board and the picking view share. The fixed facts and the
 * wanted types are drawn by separate calls, because the types are lit anew whenever the party
 * changes while the rest stays. Neither call runs the other, so a caller needs both for a full
 * picture.
 */
import type { DispatchTaskInfo } from "#cache/command/DispatchTaskInfo";
import { MavoPath } from "#config/MavoPath";
import { GoodsItem } from "#core/common/GoodsItem";
import { ItemCell } from "#core/look/ItemCell";
import { Stars } from "#core/look/Stars";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { materialInfo, wishLook } from "#modules/command/materials";
import { raisedReward, TALLY } from "#rules/troopRules";
import { lang } from "#static_data/lang";

/** The names of the pictures of soldier types, before the type. */
export const TYPE_PICTURES = {
	board: `${MavoPath.COMMAND_UI}ui_d_986_`,
	choice: `${MavoPath.COMMAND_UI}ui_d_989_`,
};
const WISH_QUALITY = 5;
const UNLIT_OPACITY = 160;

/** A task's name, grade, rewards and wanted soldier types. */
export class TaskSummary extends Component {
	/**
	 * Read when the types are drawn, so a change shows only after the next showTypes.
	 */
	typePictures = TYPE_PICTURES.board;

	show(task: DispatchTaskInfo, wish: number, officeLevel = 0): void {
		const { node } = this;
		// The first number is the amount of TALLY and the second that of the wish reward. A
		// missing one counts as 0.
		const [tallies = 0, notes = 0] = task.rewardNums.map((num) =>
			raisedReward(num, officeLevel),
		);
		node.part("name", Label).text = task.name;
		node.part("grade", Stars).show(task.ident);
		node
			.part("first", GoodsItem)
			.setData(materialInfo({ id: TALLY, num: tallies }));
		node.part("second", ItemCell).setFields({
			quality: WISH_QUALITY,
			picture: wishLook(wish).icon,
			count: notes,
		});
		node.part("chance", Label).text =
			`${task.rewardRate.toFixed(1)}%\n${lang("command.dispatch.4")}`;
	}

	/** `lit`: for each place, whether its type is brought. */
	showTypes({ generals }: DispatchTaskInfo, lit: readonly boolean[]): void {
		// Goes by the nodes, not by the places: a node beyond the task's places gets type 0 and is
		// hidden.
		for (const [i, node] of this.node.need("types").nodes.entries()) {
			const type = generals[i]?.needType ?? 0;
			node.active = type > 0;
			// A place without an entry in lit counts as not brought, so it is dimmed and grey.
			node.opacity = lit[i] ? 255 : UNLIT_OPACITY;
			node.ensure(Sprite).setFields({
				path: type ? this.typePictures + type : "",
				grey: !lit[i],
			});
		}
	}
}
