import type { HolyGuard } from "#cache/HolyBattle";
import { EventEnum } from "#core/enum/EventEnum";
import { EHolyBattleDayWeek } from "#core/enum/HolyBattleEnum";
import { PortraitCell } from "#core/look/PortraitCell";
import { ShortList } from "#core/look/ShortList";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { groupBy } from "#static_data/indexes";
import { picturePath } from "#utils/picturePath";

/** How many guards of each kind still stand, today or this week. */
export class HolyBattleLeftPanel extends Component {
	private dayWeek: number = EHolyBattleDayWeek.DAY;

	override onLoad(): void {
		for (const [dayWeek, tab] of this.node
			.need("btn_group")
			.all(Toggle)
			.entries())
			tab.onToggle(({ isOn }) => {
				if (!isOn) return;
				this.dayWeek = dayWeek;
				this.refresh();
			});
	}

	refresh(): void {
		const kinds = groupBy(
			app.role.holyBattle.guardsOf(this.dayWeek),
			({ guardType }) => guardType,
		);
		this.node
			.part("list", ShortList)
			.of(HolyGuardKindRow)
			.setData(
				[...kinds.values()].map((guards) => ({
					guards,
					dayWeek: this.dayWeek,
				})),
			);
	}
}

/** The guards of one kind; a tap shows the first who stands. */
export class HolyGuardKindRow extends ListItem<{
	guards: readonly HolyGuard[];
	dayWeek: number;
}> {
	override setData({
		guards,
		dayWeek,
	}: {
		guards: readonly HolyGuard[];
		dayWeek: number;
	}): void {
		const [first] = guards;
		const row =
			first && app.staticData.holyBattleEnemy.getItemById(first.enemyId);
		if (!first || !row) return;
		const { node } = this;
		node.part("spIcon", PortraitCell).setFields({
			picture: picturePath(row.headIcon),
			quality: 4,
		});
		node.part("name", Label).text = row.name;
		node.part("left", Label).text =
			`${guards.filter(({ alive }) => alive).length}/${guards.length}`;
		node.ensure(Button).onClick(() =>
			events.emit(EventEnum.HOLY_BATTLE_TOUCH_ENEMY_BAR, {
				type: first.guardType,
				dayWeek,
			}),
		);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.HOLY_BATTLE_TOUCH_ENEMY_BAR]: { type: number; dayWeek: number };
	}
}
