/*
 * Draws the states of a tab on its child nodes. It knows no other tabs, so their owner must also
 * unset `isChosen` on the old one.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";

/** One tab of a window. */
export class TabButton extends Button {
	/**
	 * There is no getter: reading it back gives undefined.
	 */
	set text(text: string) {
		this.node.part("text", Label).text = text;
	}

	set isChosen(isChosen: boolean) {
		this.node.part("ground", Frame).frame = isChosen
			? "tab_open"
			: "tab_closed";
		this.node.part("text", Label).color = isChosen
			? colors.title
			: colors.quiet;
	}

	showRedPoint(shown: boolean): void {
		this.node.part("red_point", RedPoint).shown = shown;
	}
}
