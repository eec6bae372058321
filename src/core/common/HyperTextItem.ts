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
/** A longer text has several lines. */
const WIDEST_TEXT = 1000;
const PADDING_Y = 10;
const LEAST_HEIGHT = 48;
const WIDE = { paddingX: 70, least: 420 };
const NARROW = { paddingX: 48, least: 0 };

/** A floating message of coloured runs. */
export class HyperTextItem extends Component {
	/** Those on the screen. */
	static readonly shown = new Set<HyperTextItem>();

	override onEnable(): void {
		HyperTextItem.shown.add(this);
	}

	override onDisable(): void {
		HyperTextItem.shown.delete(this);
	}

	show(content: string, type: HYPER_TEXT_TYPE): void {
		const text = this.node.part("text", RichText);
		text.color = COLORS[type] ?? colors.title;
		text.maxWidth = WIDEST_TEXT;
		text.text = content;
		this.node.part("bg", Frame).frame = GROUNDS[type] ?? "toast";
		this.fit(WIDE);
	}

	/** Covers as little as possible, and is never wider than its room. */
	narrow(room: number): void {
		const widest = Math.min(WIDEST_TEXT, room - 2 * NARROW.paddingX);
		this.node.part("text", RichText).maxWidth = widest;
		this.fit(NARROW);
	}

	private fit({ paddingX, least }: typeof WIDE): void {
		const { node } = this;
		const text = node.part("text", RichText).node;
		node.resize(
			Math.max(least, text.width + paddingX * 2),
			Math.max(LEAST_HEIGHT, text.height + PADDING_Y * 2),
		);
		node.part("bg", Frame).node.resize(node.width, node.height);
	}
}

/** The content as one rich text. */
export const richText = (content: ToastContent, gap: string): string =>
	typeof content === "string"
		? content
		: content
				.map((run) => (typeof run === "string" ? run : colored(run)))
				.join(gap);

function colored({ text, color }: HyperTextData): string {
	if (color === undefined) return text;
	return `<color=${colorText(color)}>${text}</c>`;
}
