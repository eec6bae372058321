import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { Draggable } from "#engine/Draggable";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { lang } from "#static_data/lang";

/** Sizes of a dragged weapon. */
const CARRIED = 1.2;
const OVER_SLOT = 0.8;

/** A solo weapon in the list or in a slot. */
export class EquipmentSoloWeaponItem extends EquipmentCell {
	override show(
		item: EquipmentData | null | undefined,
		isSelected = false,
	): void {
		super.show(item, isSelected);
		this.level = item ? item.jsonLevel + lang("eq.lvl") : "";
		this.count = item?.isTemporary ? "待领取" : "";
	}

	/** Lets the weapon be carried to one of the targets, or away from them all. */
	dragTo(
		item: EquipmentData | undefined,
		targets: () => readonly SceneNode[],
		onDrop: (target: SceneNode | null) => void,
	): void {
		this.node.ensure(Draggable).offer(
			item
				? {
						ghost: () => {
							const ghost = new SceneNode("moveSp");
							ghost.resize(this.node.width, this.node.height);
							ghost.add(Sprite).path = item.icon;
							ghost.scale.set(CARRIED);
							return ghost;
						},
						targets,
						onOver: (target, ghost) =>
							ghost.scale.set(target ? OVER_SLOT : CARRIED),
						onDrop,
					}
				: null,
		);
	}
}
