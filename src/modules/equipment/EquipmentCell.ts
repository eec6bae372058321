/*
 * Turns one item into the look of a grid cell. The method show derives quality, picture, level,
 * count and state from the item and hands three optional corner pictures to mark. A cell can be
 * shown again with another item, so each value is written on every call, with 0 or an empty string
 * when the item lacks it.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { MavoPath } from "#config/MavoPath";
import { isFlag, isStacked, isWearable } from "#core/enum/itemKinds";
import { shortAmount } from "#core/look/amounts";
import { ItemCell } from "#core/look/ItemCell";
import { Sprite } from "#engine/Sprite";

const MARK_PART = 0.3;
const MARK_INSET = 3;

/** The cell of one of the role's items: its level or count, a flag's marks, a padlock. */
export class EquipmentCell extends ItemCell {
	/** Without an item the cell is empty. */
	show(item: EquipmentData | null | undefined, isSelected = false): void {
		const flag = item && isFlag(item) ? item : null;
		this.quality = item?.qualityType ?? 0;
		this.picture = item?.icon ?? "";
		// A wearable item without a dbId shows no level.
		this.level = item?.dbId && isWearable(item) ? `+${item.level}` : "";
		this.count = item && isStacked(item) ? shortAmount(item.leftNum) : "";
		this.state = isSelected ? "selected" : "normal";
		const { ITEMS_UI } = MavoPath;
		const attribute = flag && `${ITEMS_UI}ui_d_1016_${flag.effectType}`;
		const soldiers = flag && `${ITEMS_UI}ui_d_989_${flag.battleFlagEffect}`;
		this.mark("icon1", attribute, 1, -1);
		this.mark("icon2", soldiers, -1, -1);
		this.mark("lock", item?.isLocked ? "images/MenuIcon/locked" : null, 1, 1);
	}

	/** A small picture in a corner. */
	private mark(name: string, path: string | null, x: 1 | -1, y: 1 | -1): void {
		// Without a picture, a node left by an earlier item must still have its path emptied.
		if (!path && !this.node.find(name)) return;
		const sprite = this.piece(name, Sprite);
		const side = this.node.width * MARK_PART;
		// With a width of 100 the side is 30 and the reach 35 - 3 = 32.
		const reach = (this.node.width - side) / 2 - MARK_INSET;
		sprite.node.resize(side, side);
		sprite.path = path ?? "";
		sprite.node.position.set(x * reach, y * reach);
		sprite.node.zIndex = 3;
	}
}
