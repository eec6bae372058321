import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import type { PayloadOf } from "#framework/events";
import { FirstPassItem } from "./FirstPassItem";

type Players = PayloadOf<"SUPREMACY_ON_FIRST_INFO">["players"];

/** Names that show without the list of all. */
const SHOWN = 3;

/** Those who reached a stage's target first: three names, and a list of all that opens over the blocks below. */
export class FirstPlayers extends Component {
	private players: Players = [];

	override onLoad(): void {
		this.node.part("first_list_bg/arrow_btn", Button).onClick(() => {
			if (this.players.length > SHOWN) this.open(!this.list.node.active);
		});
	}

	show(players: Players): void {
		this.players = players;
		this.node.active = players.length > 0;
		this.node.need("first_list_bg/arrow_btn").active = players.length !== 1;
		for (let place = 1; place <= SHOWN; place++)
			this.node.part(`first_list_bg/name_${place}`, Label).text =
				players[place - 1]?.name ?? "";
	}

	/** The open list lies over its neighbours, which stay where they are. */
	open(isOpen: boolean): void {
		const { node, list } = this;
		const layout = node.parentNode?.get(Layout);
		if (layout) layout.enabled = !isOpen;
		node.zIndex = isOpen ? 2 : 0;
		list.node.active = isOpen;
		if (isOpen) list.setData(this.players);
	}

	private get list() {
		return this.node.part("list", DataScrollList).of(FirstPassItem);
	}
}
