/*
 * Draws the icon of one dig achievement and broadcasts touches on it. setData looks up the id and
 * keeps the result, and the touch handler emits that result with the touch status for whichever
 * view listens.
 */
import { CHILD_ACHIEVE_ITEM_TYPE } from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ItemCell } from "#core/look/ItemCell";
import { whileTouched } from "#core/view/whileTouched";
import { ListItem } from "#engine/ListItem";
import { events } from "#framework/events";
import { achievementOf } from "#modules/child/achievements/achievement";

/** An achievement won by digging; it is explained while a finger rests on it. */
export class ChildInfoItem extends ListItem<number> {
	/**
	 * Unset until the first setData, so the event may carry no data.
	 */
	private shown?: ReturnType<typeof achievementOf>;

	override onLoad(): void {
		whileTouched(this.node, (status) =>
			events.emit(EventEnum.CHILD_PURPLE_SHOW_ACHIEVE, {
				status,
				data: this.shown,
			}),
		);
	}

	override setData(id: number): void {
		// Replaced with each new id, so a reused row reports the achievement it shows now.
		this.shown = achievementOf(id, CHILD_ACHIEVE_ITEM_TYPE.PURPLE);
		this.node.part("icon", ItemCell).picture = this.shown.picture;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_PURPLE_SHOW_ACHIEVE]: {
			/** A finger rests on the achievement. */
			readonly status: boolean;
			readonly data?: { readonly name: string; readonly desc: string };
		};
	}
}
