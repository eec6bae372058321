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

/** Seconds until the first line makes way for one that has no room, from one to the next, and for moving. */
const FIRST_LINE = 1.5;
const LINE = 1;
const MOVE = 0.2;

interface Room {
	readonly width: number;
	readonly height?: number;
}

/** A floating message of coloured runs. */
export class HyperTextItem extends Component {
	/** Its text in one line of the smallest letters. */
	private line = { width: 0, height: 1 };

	/** The part of a long text that its room leaves no place for; it rolls in while the toast stands. */
	private hidden = 0;
	private age = 0;

	override update(seconds: number): void {
		this.age += seconds;
		this.roll();
	}

	show(content: string, type: HYPER_TEXT_TYPE): void {
		const text = this.node.part("text", RichText);
		text.color = COLORS[type] ?? colors.title;
		text.setFields({ text: content, fontSize: SMALL.fontSize, maxWidth: 0 });
		const { width, height } = text.node;
		this.line = { width, height };
		this.age = 0;
		this.node.part("bg", Frame).frame = GROUNDS[type] ?? "toast";
		this.fit(WIDE);
	}

	/** How wide its room must be for it to be no higher than so much. */
	leastWidth(height = Infinity): number {
		const { paddingX, fontSize } = SMALL;
		return this.line.width / this.linesIn(height) + fontSize + paddingX * 2;
	}

	/** Covers as little as possible: never more than its room, and in smaller letters where it would be higher. */
	narrow({ width, height = Infinity }: Room): void {
		this.fit(NARROW, width);
		if (this.node.height > height) this.fit(SMALL, width, height);
	}

	/** Seconds that the hidden lines take to come up. */
	get rollTime(): number {
		return (this.hidden / this.line.height) * LINE;
	}

	private roll(): void {
		const { hidden, line } = this;
		const turns = Math.max(0, this.age - FIRST_LINE) / LINE;
		const lines = Math.floor(turns) + Math.min(1, (turns % 1) / MOVE);
		this.node.need("text").y =
			Math.min(lines * line.height, hidden) - hidden / 2;
	}

	/** How many of the smallest letters' lines a toast of this height has. */
	private linesIn(height: number): number {
		const room = height - SMALL.paddingY * 2;
		return Math.max(1, Math.floor(room / this.line.height));
	}

	private fit(
		{ fontSize, paddingX, paddingY, least }: typeof WIDE,
		width = Infinity,
		height = Infinity,
	): void {
		const { node } = this;
		const text = node.part("text", RichText);
		const maxWidth = Math.min(WIDEST_TEXT, width - paddingX * 2);
		text.setFields({ fontSize, maxWidth });
		const room = this.linesIn(height) * this.line.height;
		const shown = Math.min(text.node.height, room);
		this.hidden = text.node.height - shown;
		this.roll();
		node.resize(
			Math.max(least, text.node.width + paddingX * 2),
			Math.max(this.hidden ? 0 : LEAST_HEIGHT, shown + paddingY * 2),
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
