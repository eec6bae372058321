/*
 * Fills a row from the `WAY_KINDS` entry for the way's type, which supplies both texts and what a
 * click on the button does.
 */
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { lang } from "#static_data/lang";
import { type ItemWay, WAY_KINDS } from "./itemWays";

/** One way to an item. */
export class ItemWayItem extends ListItem<ItemWay> {
	override setData(way: ItemWay): void {
		const kind = WAY_KINDS[way.type];
		// A type without an entry leaves the row untouched.
		if (!kind) return;
		this.node.part("name", Label).text = lang(kind.text);
		const button = this.node.part("go_btn", PushButton);
		button.text = lang(kind.button);
		button.onClick(() => kind.go(way));
	}
}
