import { colors } from "#core/look/colors";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { Sprite } from "#engine/Sprite";

/** The table has only texts; the first of these words in one chooses its picture. */
const SIGNS = Object.entries({
	军令: "orders",
	操练: "drill",
	建造: "hammer",
	竞技: "battle",
	古城: "ruins",
	战役: "campaign",
	马: "horse",
	试炼: "tower",
	酒馆: "tavern",
	委任: "appoint",
	狩猎: "hunting",
});

/** A privilege of a VIP level; its numbers stand out. */
export class PayViewItemView extends ListItem<{ readonly content: string }> {
	override setData({ content }: { readonly content: string }): void {
		const sign = SIGNS.find(([word]) => content.includes(word))?.[1] ?? "crown";
		this.node.part("medal/sign", Sprite).replaceBy(`images/MenuIcon/${sign}`);
		this.node.part("text", RichText).text = escapeMarkup(content).replace(
			/\d+%?/g,
			`<color=${colors.gain}>$&</c>`,
		);
	}
}
