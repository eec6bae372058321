import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";

/** Goods of which the player counts some out for a break. */
export interface BreakMaterial {
	readonly goods: CostInfoData;
	readonly held: () => number;
	chosen: number;
}

/** The material, and a function that returns how many its kind still lacks. */
type Counted = readonly [BreakMaterial, missing: () => number];

/** Counts out one material, no more than is held and than is still missing. */
export class OrangeGeneralSkillBreakItemCell extends ListItem<Counted> {
	private material?: BreakMaterial;

	override onLoad(): void {
		onGoodsChange(this, () => this.drawHeld());
	}

	override setData([material, missing]: Counted): void {
		const picker = this.node.part("picker", NumberPicker);
		const choose = (wanted: number) => {
			material.chosen = Math.min(
				wanted,
				material.held(),
				material.chosen + missing(),
			);
			if (picker.value !== material.chosen) picker.value = material.chosen;
			events.emit(EventEnum.GENERAL_ORANGL_GENERAL_REFRESH_COST);
		};
		this.node.part("cell", GoodsItem).setData(material.goods);
		this.material = material;
		this.drawHeld();
		picker.onChange((wanted) => {
			if (wanted > material.held())
				app.ui.showHyperText(lang("soulseal.txt.20140"));
			choose(wanted);
		});
		this.node.part("btnMax", Button).onClick(() => choose(material.held()));
	}

	private drawHeld(): void {
		const held = this.material?.held() ?? 0;
		this.node.part("held", Label).text = lang("soulseal.txt.20134") + held;
		this.node.part("btnMax", PushButton).enable(held > 0, "patina");
		this.node.need("picker").opacity = held > 0 ? 255 : 110;
	}
}
