import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";

/** The name of an area and the page on show, between the buttons that turn it. */
export class AreaPager extends Component {
	onTurn(back: () => void, on: () => void): void {
		this.node.part("front_page", Button).onClick(back);
		this.node.part("next_page", Button).onClick(on);
	}

	show(areaId: number, page: number, last: number): void {
		const { node } = this;
		node.part("area", Label).text =
			app.staticData.worldMap.getWorldName(areaId);
		node.part("page_num", Label).text = `${page}/${last}`;
		node.need("front_page").active = page > 1;
		node.need("next_page").active = page < last;
	}
}
