/*
 * Indexes casts by originItemId, then answers whether an item has a cast at all and whether the
 * role's level, resources and castItemList cover it now.
 */
import { app } from "#framework/app";
import { Goods } from "#utils/Goods";
import { DataTable } from "./DataTable";
import type { Tables } from "./Tables";

type Cast = Tables["ItemCast"]["Cast"][number];

/** What equipment can be cast into. */
export class ItemCastJson extends DataTable<Tables["ItemCast"]> {
	private readonly casts = new Map(
		this.data.Cast?.map((cast) => [cast.originItemId, cast]),
	);

	getItemByOriginalId(itemId: number): Cast | undefined {
		return this.casts.get(itemId);
	}

	judgeCanCast(itemId: number): boolean {
		return this.casts.has(itemId);
	}

	/** Whether the role has the level, the materials and the goods for it. */
	judgeAccountCanCast(itemId: number): boolean {
		const cast = this.casts.get(itemId);
		if (!cast || app.role.level < cast.levelLimit) return false;
		// An id of 0 means that no material is asked for in that place.
		const materials = [cast.itemId1, cast.itemId2].filter((id) => id > 0);
		return (
			Goods.getResourceNum(cast.costType) >= cast.costValue &&
			materials.every((id) => {
				const stack = app.role.equipment.castItemList.get(id);
				// The same item in both places needs two in one stack: ids 7 and 7 give 2, ids 7
				// and 9 give 1 each.
				const need = materials.filter((other) => other === id).length;
				return stack && stack.expireTime <= 0 && stack.leftNum >= need;
			})
		);
	}
}
