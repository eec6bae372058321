import { drawGoods } from "#core/common/drawGoods";
import { colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { CostInfoData } from "#utils/CostInfoData";

/** A tip with picture and name above its text. */
export abstract class HeadedTipsItem extends Component {
	protected drawHead(goods: CostInfoData): void {
		const label = this.write("head/texts/res_name", goods.name);
		label.color = colorText(goods.color);
		drawGoods(this.node.part("head/icon_parent", ItemCell), goods);
	}

	/** The line below the name. */
	protected set level(text: string) {
		this.write("head/texts/level", text);
	}

	protected describe(text: string): void {
		this.node.part("des", RichText).text = text;
	}

	/** A line without a text takes no room. */
	protected write(path: string, text: string): Label {
		const label = this.node.part(path, Label);
		label.text = text;
		label.node.active = text !== "";
		return label;
	}
}
