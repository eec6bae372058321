import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { colors, colorText } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import type { FrameName } from "#core/look/frames";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";

/** A part of a toast with a colour of its own. */
export interface HyperTextData {
	readonly text: string;
	readonly color?: string | number;
}

export type ToastContent = string | readonly (string | HyperTextData)[];

const COLORS: Partial<Record<HYPER_TEXT_TYPE, string>> = {
	[HYPER_TEXT_TYPE.WARNING]: "#ffe3c4",
};
const GROUNDS: Partial<Record<HYPER_TEXT_TYPE, FrameName>> = {
	[HYPER_TEXT_TYPE.WARNING]: "toast_warning",
};
const PADDING_X = 70;
const PADDING_Y = 10;
const LEAST_WIDTH = 420;
const LEAST_HEIGHT = 48;

/** A floating message of coloured runs. */
export class HyperTextItem extends Component {
	show(content: ToastContent, type: HYPER_TEXT_TYPE, gap: string): void {
		const text = this.node.part("text", RichText);
		text.color = COLORS[type] ?? colors.title;
		text.text = typeof content === "string" ? content : join(content, gap);
		this.node.part("bg", Frame).frame = GROUNDS[type] ?? "toast";
		this.fit(LEAST_WIDTH);
	}

	/** Takes the width that the text needs, and no less than another one. */
	fit(leastWidth: number): void {
		const { node } = this;
		const text = node.part("text", RichText).node;
		node.resize(
			Math.max(leastWidth, text.width + PADDING_X * 2),
			Math.max(LEAST_HEIGHT, text.height + PADDING_Y * 2),
		);
		node.part("bg", Frame).node.resize(node.width, node.height);
	}
}

const join = (runs: readonly (string | HyperTextData)[], gap: string) =>
	runs.map((run) => (typeof run === "string" ? run : colored(run))).join(gap);

function colored({ text, color }: HyperTextData): string {
	if (color === undefined) return text;
	return `<color=${colorText(color)}>${text}</c>`;
}
