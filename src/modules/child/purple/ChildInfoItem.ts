import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import { ItemCell } from "#core/look/ItemCell";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { PurpleAchievementRow } from "#static_data/Tables";

/** An achievement won by digging; it is explained while a finger rests on it. */
export class ChildInfoItem extends ListItem<number> {
	private achievement = 0;

	override onLoad(): void {
		const { node } = this;
		node.onTouch("start", () => this.explain(true));
		node.onTouch("end", () => this.explain(false));
		node.onTouch("cancel", () => this.explain(false));
	}

	override setData(id: number): void {
		this.achievement = id;
		this.node.part("icon", ItemCell).picture =
			`${MavoPath.CHILD_UI}purple/CJ_${id}`;
	}

	private explain(status: boolean): void {
		events.emit(EventEnum.CHILD_PURPLE_SHOW_ACHIEVE, {
			status,
			data: app.staticData.purpleAchievement.getItemById(this.achievement),
		});
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_PURPLE_SHOW_ACHIEVE]: {
			readonly status: boolean;
			readonly data?: PurpleAchievementRow;
		};
	}
}
