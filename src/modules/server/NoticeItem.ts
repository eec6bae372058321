import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { ListItem } from "#engine/ListItem";

/** Something that the operator has to tell. */
export interface Notice {
	readonly title: string;
	readonly content: string;
}

/** One notice, as high as its text. */
export class NoticeItem extends ListItem<Notice> {
	override setData({ title, content }: Notice): void {
		this.node.part("head/title", Label).text = title;
		this.node.part("content", Label).text = content;
		this.node.get(Layout)?.updateNow();
	}
}
