/*
 * The panel takes the guards of the chosen tab, groups them by kind and gives each kind a row with
 * its count. It redraws when the tab changes, and whenever its owner calls refresh. A tap on a row
 * only emits an event with the kind and the list, and leaves the reaction to whoever listens.
 */
import type { HolyGuard } from "#cache/HolyBattle";
import { EventEnum } from "#core/enum/EventEnum";
import { PortraitCell } from "#core/look/PortraitCell";
import { ShortList } from "#core/look/ShortList";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { groupBy } from "#static_data/indexes";
import { picturePath } from "#utils/picturePath";

/** How many guards of each kind still stand, today or this week. */
export class HolyBattleLeftPanel extends Component {
	override onLoad(): void {
		this.tabs.onChange(() => this.refresh());
	}

	private get tabs(): ToggleGroup {
		return this.node.part("btn_group", ToggleGroup);
	}

	refresh(): void {
		// The tab's index serves directly as the list number, so the order of the tabs has to
		// match the numbering that guardsOf expects.
		const dayWeek = this.tabs.index;
		const kinds = groupBy(
			app.role.holyBattle.guardsOf(dayWeek),
			({ guardType }) => guardType,
		);
		this.node
			.part("list", ShortList)
			.of(HolyGuardKindRow)
			.setData([...kinds.values()].map((guards) => ({ guards, dayWeek })));
	}
}

interface GuardKind {
	readonly guards: readonly HolyGuard[];
	readonly dayWeek: number;
}

/** The guards of one kind; a tap shows the first who stands. */
export class HolyGuardKindRow extends ListItem<GuardKind> {
	override setData({ guards, dayWeek }: GuardKind): void {
		// The first guard stands for the whole kind: name, portrait and event all come from him,
		// alive or not.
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
		// Shows the living out of all: with 2 of 5 guards alive it reads "2/5".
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
