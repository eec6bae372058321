/*
 * Draws one entry of the material list into a cell and a name label, setting pieces apart from
 * whole drawings by quality, picture suffix and a badge.
 */
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { picturePath } from "#utils/picturePath";
import { bearerName, type WeaponMaterial } from "./weaponMaterials";

/** A drawing, or the pieces of one, in the list of weapon materials. */
export class EquipmentWeaponIconItem extends ListItem<WeaponMaterial> {
	override setData({ row, isPieces, num }: WeaponMaterial): void {
		this.node.part("cell", ItemCell).setFields({
			quality: isPieces ? QUALITY_TYPE.QUALITY_2 : QUALITY_TYPE.QUALITY_4,
			picture: picturePath(row.icon) + (isPieces ? "_01" : ""),
			level: isPieces ? "碎片" : "",
			count: num,
		});
		// `bearerName` gives a string in each case, so `??` would never reach the fallback.
		this.node.part("name", Label).text = bearerName(row) || "通用";
	}
}
