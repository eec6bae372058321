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
const LEAST_HEIGHT = 48;
const WIDE = { fontSize: 22, paddingX: 70, paddingY: 10, least: 420 };
const NARROW = { ...WIDE, paddingX: 48, least: 0 };
const SMALL = { fontSize: 18, paddingX: 30, paddingY: 4, least: 0 };

interface Room {
	readonly width: number;
	readonly height?: number;
}

/** A floating message of coloured runs. */
export class HyperTextItem extends Component {
	/** Those on the screen. */
	static readonly shown = new Set<HyperTextItem>();

	/** Its text in one line of the smallest letters. */
	private line = { width: 0, height: 1 };

	override onEnable(): void {
		HyperTextItem.shown.add(this);
	}

	override onDisable(): void {
		HyperTextItem.shown.delete(this);
	}

	show(content: string, type: HYPER_TEXT_TYPE): void {
		const text = this.node.part("text", RichText);
		text.color = COLORS[type] ?? colors.title;
		text.setFields({ text: content, fontSize: SMALL.fontSize, maxWidth: 0 });
		const { width, height } = text.node;
		this.line = { width, height };
		this.node.part("bg", Frame).frame = GROUNDS[type] ?? "toast";
		this.fit(WIDE);
	}

	/** How wide its room must be for it to be no higher than so much. */
	leastWidth(height = Infinity): number {
		const { paddingX, paddingY, fontSize } = SMALL;
		const lines = Math.floor((height - paddingY * 2) / this.line.height);
		return this.line.width / Math.max(1, lines) + fontSize + paddingX * 2;
	}

	/** Covers as little as possible: never wider than its room, and in smaller letters where it would be higher. */
	narrow({ width, height = Infinity }: Room): void {
		this.fit(NARROW, width);
		if (this.node.height > height) this.fit(SMALL, width);
	}

	private fit(
		{ fontSize, paddingX, paddingY, least }: typeof WIDE,
		room = Infinity,
	): void {
		const { node } = this;
		const text = node.part("text", RichText);
		const maxWidth = Math.min(WIDEST_TEXT, room - paddingX * 2);
		text.setFields({ fontSize, maxWidth });
		node.resize(
			Math.max(least, text.node.width + paddingX * 2),
			Math.max(LEAST_HEIGHT, text.node.height + paddingY * 2),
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
