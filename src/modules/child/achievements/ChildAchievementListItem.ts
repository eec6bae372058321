import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";

export interface Feat {
	readonly picture: string;
	readonly name: string;
	readonly desc: string;
	/** What it has added, for a row with a label "gain". */
	readonly gain?: string;
}

/** An achievement, or something that has happened in a city. */
export class ChildAchievementListItem extends ListItem<Feat> {
	override setData({ picture, name, desc, gain = "" }: Feat): void {
		const { node } = this;
		node.part("icon", ItemCell).picture = picture;
		node.part("name", Label).text = name;
		node.part("desc", Label).text = desc;
		node.part("gain", Label).text = gain;
	}
}
