/*
 * Draws the box of a log-in day in one of three states: the point shows for "due" and "drawn",
 * can_open for "due" alone, and exactly one of the open and closed pictures is visible.
 */
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { lang } from "#static_data/lang";

export type BoxState = "ahead" | "due" | "drawn";

/** The box of one log-in day. */
export class BackBox extends Component {
	show(days: number, state: BoxState): void {
		const { node } = this;
		node.part("num", Label).text = lang("oldplayer.back.text1", days);
		node.need("point").active = state !== "ahead";
		node.need("can_open").active = state === "due";
		node.need("box_open").active = state === "drawn";
		node.need("box_close").active = state !== "drawn";
	}
}
