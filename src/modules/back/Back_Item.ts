/*
 * Fills a row of the task list from the static table, which gives name, rewards and total, and
 * from the player's record, which gives the progress. The row keeps no state of its own and
 * doesn't follow the record, so a change shows only after another setData.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { WAIT } from "#utils/refusal";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";
import { rewardsOf } from "./backRewards";

/** A task of a player who has come back. */
export class Back_Item extends ListItem<number> {
	override setData(ident: number): void {
		const { node } = this;
		const task = app.staticData.backJson.getTaskListByIdent(ident);
		// An ident that the table doesn't know leaves the row as it was.
		if (!task) return;
		const { total } = task;
		const { backActivityEventInfo: record } = app.role;
		const entry = record?.backEvent.find((event) => event.ident === ident);
		const isDrawn = Boolean(entry?.is_draw);
		// A drawn task counts as complete whatever its stored count, and a task without an entry
		// stands at 0. With a total of 5 and a count of 3 the row reads 3/5 in the shortage
		// colour; once drawn, it reads 5/5 without colour.
		const progress = isDrawn ? total : (entry?.count ?? 0);
		const isDone = progress >= total;
		const count = StringUtil.rich(
			String(progress),
			isDone ? colors.gain : colors.shortage,
		);
		node.part("name", Label).text = task.name;
		node.part("rewards", GoodsRow).show(rewardsOf(task));
		node.part("progress", RichText).text =
			`(${isDrawn ? total : count}/${total})`;
		node.need("alreadyGet").active = isDrawn;
		const button = node.part("getBtn", PushButton);
		button.node.active = !isDrawn;
		button.isReady = isDone;
		// An unfinished task still reacts to the tap, with a warning: to wait while there is no
		// record yet, otherwise that the task isn't done.
		button.onClick(() =>
			isDone
				? send(P.C_2_S_BACK_ACTIVITY_DRAW_EVENT_REWARD, { ident })
				: warn(record ? "任务尚未完成" : WAIT),
		);
	}
}
