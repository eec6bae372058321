import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";

/** The name of a lord who reached a stage's target early. */
export class FirstPassItem extends ListItem<{ readonly name: string }> {
	override setData({ name }: { readonly name: string }): void {
		this.node.part("name", Label).text = name;
	}
}
