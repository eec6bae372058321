import { colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { StaticDataUtil } from "#utils/StaticDataUtil";
import { StringUtil } from "#utils/StringUtil";

/** What a tip tells of goods: picture, name, what they are good for, how many there are. */
export class GoodsTipsItem extends Component {
	init(kind: number, ident: number, num = 0): void {
		const goods = StaticDataUtil.getCostInfo(kind, ident);
		this.drawHead(goods);
		this.describe(goods.content || goods.name);
		this.write("count", lang("dialog.attStone.text2") + amount(num));
	}

	protected drawHead({ type, ident, name, color, icon }: CostInfoData): void {
		const label = this.write("head/texts/res_name", name);
		label.color = colorText(color);
		const cell = this.node.part("head/icon_parent", ItemCell);
		cell.quality = StaticDataUtil.getQualityByType(type, ident);
		cell.picture = icon;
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

export const amount = (num: number) => StringUtil.toLocalNumeric(num, 2);
