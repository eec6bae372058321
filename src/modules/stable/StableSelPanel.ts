/*
 * Fills the recycling list of the picker with the stable's horses and marks the selected one.
 */
import type { HorseData } from "#cache/stable/HorseData";
import { Component } from "#engine/Component";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { StableSelItem } from "./StableSelItem";

/** Lets the player choose which horse the stable shows. */
export class StableSelPanel extends Component {
	show(selected: HorseData): void {
		const list: RecyclingList<HorseData> = this.node.part(
			"body",
			RecyclingList<HorseData>,
		);
		// Horses are compared by identity, so the mark appears only if the caller passes the very
		// object that the list holds.
		list.onRow((row, horse) =>
			row.ensure(StableSelItem).show(horse, horse === selected),
		);
		list.setData(app.role.stable.getShowList());
	}
}
