import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { StringUtil } from "#utils/StringUtil";
import { colors } from "./colors";

/** What something takes beside what the player has; too little of it is red. */
export class Cost extends Component {
	get picture(): string {
		return this.node.part("picture", Sprite).path;
	}

	set picture(path: string) {
		this.node.part("picture", Sprite).path = path;
	}

	/** Tells whether there is enough. */
	show(owned: number, needed: number): boolean {
		const isEnough = owned >= needed;
		const tone = isEnough ? colors.title : colors.shortage;
		this.node.part("text", RichText).text =
			`<color=${tone}>${short(owned)}</c>/${short(needed)}`;
		return isEnough;
	}
}

const short = (amount: number) => StringUtil.toLocalNumeric(amount, 2);
