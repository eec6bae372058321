import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { Goods } from "#utils/Goods";
import { qualityColor } from "#utils/qualityColor";
import { openView } from "#utils/ui";
import { EquipmentCell } from "./EquipmentCell";

/** One of the things that go into a cast. */
export class CastSlot extends Component {
	showSource(item: EquipmentData): void {
		this.draw(item.name, qualityColor(item.qualityType)).show(item);
	}

	showCurrency(kind: number): void {
		const { name, icon } = Goods.getCostInfo(kind, 0);
		const cell = this.draw(name, "#ffffff");
		cell.show(null);
		cell.picture = icon;
	}

	/** The cell stays empty while the role has too few; without a material the slot is hidden. */
	showMaterial(id: number, need: number): void {
		const { equipment, dropListJson } = app.staticData;
		const row = id > 0 ? equipment.getItemById(id) : undefined;
		this.node.active = row !== undefined;
		if (!row) return;
		this.draw(row.name, qualityColor(row.qualityType)).show(
			usableStack(id, need),
		);
		const get = this.node.part("getNode", Button);
		get.node.active = Boolean(
			row.cost || dropListJson.dropItemMap.get(id)?.length,
		);
		get.onClick(() => {
			sound.playEffect("33-Attack1.mp3");
			openView(V.ITEM_WAY_VIEW, id, SWEEP_POP_TYPE.CAST_ITEM_TYPE);
		});
	}

	private draw(text: string, color: string): EquipmentCell {
		this.node.active = true;
		this.node.need("getNode").active = false;
		this.node.part("lbName", Label).setFields({ text, color });
		return this.node.part("icon", EquipmentCell);
	}
}

/** The role's stack of a material, if it is kept for good and holds enough. */
export function usableStack(id: number, need: number): EquipmentData | null {
	const stack = app.role.equipment.castItemList.get(id);
	return stack && !stack.isTemporary && stack.leftNum >= need ? stack : null;
}
