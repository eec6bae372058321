import { app } from "#framework/app";
import type { CostInfoData } from "#utils/CostInfoData";
import { GoodsTipsItem } from "./GoodsTipsItem";

/** Tells of materials, by what their own table says. */
export class MaterialTipsItem extends GoodsTipsItem {
	protected override contentOf({ ident }: CostInfoData): string | null {
		const row = app.staticData.material.getItemById(ident);
		return row?.Content?.[0]?.content ?? null;
	}
}
