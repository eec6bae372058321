/*
 * Fills a list with the names of the attributes that the enchant table holds for an item type, one
 * prefab instance per name.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";

/** Lists all that refining can give an item of one type. */
export class RefineAttrsHelpPopUI extends PopView {
	/** Prefab of an attribute's name. */
	itemNode: Element | null = null;

	override init(itemType: number): void {
		const attributes = app.staticData.enchantJson.enchantMap1.get(itemType);
		// An unknown type, or a prefab that isn't set, leaves the list as it is.
		if (!attributes || !this.itemNode) return;
		const list = this.node.need("bg/body/layout");
		for (const { name } of attributes.values())
			list.addChild(instantiate(this.itemNode)).part("lb", RichText).text =
				name;
	}
}

/**
 * Extends the shared interface in the types only.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.REFINE_ATTRS_HELP_VIEW]: RefineAttrsHelpPopUI;
	}
}
