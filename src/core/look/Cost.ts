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
		this.node.part("text", RichText).text = ownedOfNeeded(owned, needed);
		return owned >= needed;
	}
}

/** "owned/needed" as rich text. */
export function ownedOfNeeded(
	owned: number,
	needed: number,
	write = shortAmount,
): string {
	const tone = owned >= needed ? colors.title : colors.shortage;
	return `<color=${tone}>${write(owned)}</c>/${write(needed)}`;
}

export const shortAmount = (amount: number): string =>
	StringUtil.toLocalNumeric(amount, 2);

/** The most characters of an amount that a chip at the top of a window holds, or a small cell. */
const CHIP_ROOM = 7;

/** The same where room is short: decimals give way before the unit is cut off. */
export function chipAmount(amount: number): string {
	const exact = shortAmount(amount);
	return exact.length > CHIP_ROOM ? StringUtil.toLocalNumeric(amount) : exact;
}
