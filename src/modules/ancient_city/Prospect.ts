import { AncientCity } from "#cache/AncientCity";
import { GoodsRow } from "#core/common/GoodsRow";
import { Component } from "#engine/Component";
import type { Label } from "#engine/Label";
import { goodsOfRow } from "./steps";

/** What waits at the end of the present city. */
export class Prospect extends Component {
	override onLoad(): void {
		const treasure = AncientCity.instance.city?.Treasure ?? [];
		this.node
			.part("treasure", GoodsRow)
			.show(treasure.map((row) => goodsOfRow(row)));
	}

	/** What has been won takes its place, under a heading of its own. */
	giveWay(heading: Label): void {
		this.node.active = false;
		heading.text = "本次所得";
	}
}
