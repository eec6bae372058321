import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";

export interface RankSkill {
	readonly title: string;
	readonly note: string;
	readonly desc: string;
	/** The others are dim. */
	readonly isInForce: boolean;
}

/** What the skill of a weapon, a soul seal or a book does at one rank. */
export class RankSkillRow extends ListItem<RankSkill> {
	override setData({ title, note, desc, isInForce }: RankSkill): void {
		this.node.ensure(RowFrame).isChosen = isInForce;
		this.node.part("name", Label).text = title;
		this.node.part("level", Label).text = note;
		this.node
			.part("desc", RichText)
			.setFields({ text: desc, color: isInForce ? colors.body : colors.quiet });
	}
}
