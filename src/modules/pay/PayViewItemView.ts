import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";

/** A privilege of a VIP level. */
export class PayViewItemView extends ListItem<{ readonly content: string }> {
	override setData({ content }: { readonly content: string }): void {
		this.node.part("text", Label).text = content;
	}
}
