/*
 * Shows how many arena duels the role has fought and lists its achievements. The popup reads both
 * from app.role.arena and redraws when the achievement event fires; it sends no request itself.
 * One record goes to each row, which turns the record's state into the look of its icon and a
 * word. The popup keeps no copy of the data, so a redraw shows what the cache holds at that
 * moment.
 */
import type { ArenaAchievement } from "#cache/Arena";
import { AchievementStatus } from "#core/enum/ArenaEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { ChildPopup } from "#core/view/ChildPopup";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { RecordList } from "#modules/contest/RecordList";
import { lang } from "#static_data/lang";

/**
 * A state without an entry here counts as not reached: its row gets a grey icon and the quiet
 * text.
 */
const STATES: Readonly<Record<number, { text: string; color: string }>> = {
	[AchievementStatus.FINISHED]: { text: "已达成", color: colors.gain },
	[AchievementStatus.GOT_REWARD]: { text: "已发奖", color: colors.title },
};

/** The role's achievements in the arena. */
export class ArenaAchievementView extends ChildPopup {
	override onLoad(): void {
		listen(this, EventEnum.ARENA_ACHIEVEMENT_REWARD_UPDATE, () => this.draw());
		// Each role has some; until they come, there is nothing to say.
		if (app.role.arena.achievementList.length) this.draw();
	}

	private draw(): void {
		const { battleCount, achievementList } = app.role.arena;
		this.node.part("bg/count/value", Label).text = battleCount;
		this.node
			.part("bg/list", RecordList)
			.of(ArenaAchievementItem)
			.setData(achievementList);
	}
}

export class ArenaAchievementItem extends ListItem<ArenaAchievement> {
	override setData({ type, ach_id, state }: ArenaAchievement): void {
		const { node } = this;
		const look = STATES[state];
		node.part("icon", Sprite).grey = !look;
		// The text key joins both numbers, so type 2 with ach_id 3 reads
		// athletics.achievement.2.3.
		node.part("name", Label).text = lang(
			`athletics.achievement.${type}.${ach_id}`,
		);
		node
			.part("state", Label)
			.setFields(look ?? { text: "未达成", color: colors.quiet });
	}
}
