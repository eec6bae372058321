import type { Run, RunLook } from "./richMarkup";
import { characterWidth } from "./TextLook";

/** A part of a line that is drawn in one go: letters or a picture. */
export interface Piece {
	readonly look: RunLook;
	readonly line: number;
	readonly x: number;
	text: string;
	readonly image: string;
	width: number;
	readonly height: number;
}

/** How wide and how high lines may be, and what they are written with. */
interface Page {
	/** Lines break at this width; 0 never. */
	readonly room: number;
	readonly lineHeight: number;
	readonly size: number;
	/** Size and families, as a canvas takes them. */
	readonly font: string;
}

const NOT_FIRST = /[，。！？、；：）》」』”’…,.!?;:)%]/;
const NOT_LAST = /[（《「『“‘【(]/;
const WORD = /[\w.,%+-]/;

/**
 * Runs of a text, broken into lines: between any two Chinese characters, never
 * inside a word or a number, never before a closing mark or after an opening one.
 */
export class RichLines {
	readonly pieces: Piece[] = [];
	readonly widths = [0];
	readonly heights: number[];

	constructor(
		runs: readonly Run[],
		private readonly page: Page,
	) {
		this.heights = [page.lineHeight];
		for (const run of runs)
			if ("image" in run) this.addImage(run);
			else this.addText(run);
	}

	get width(): number {
		return Math.max(0, ...this.widths);
	}

	get height(): number {
		return this.heights.reduce((sum, height) => sum + height, 0);
	}

	/** How far a line's middle lies below the upper edge. */
	middleOf(line: number): number {
		const above = this.heights.slice(0, line);
		return (
			above.reduce((sum, height) => sum + height, 0) +
			(this.heights[line] ?? 0) / 2
		);
	}

	private get line(): number {
		return this.widths.length - 1;
	}

	/** Width of the last line. */
	private get end(): number {
		return this.widths[this.line] ?? 0;
	}

	private set end(end: number) {
		this.widths[this.line] = end;
	}

	private addImage({ look, image, width, height }: Run & Picture): void {
		if (!this.fits(width)) this.breakLine();
		this.put(look, height, image).width = width;
		this.heights[this.line] = Math.max(this.heights[this.line] ?? 0, height);
		this.end += width;
	}

	private addText({ look, text }: Run & { readonly text: string }): void {
		let piece: Piece | null = null;
		for (const part of this.partsOf(text)) {
			const width = part === "\n" ? 0 : widthOf(this.page.font, part);
			const breaks = part === "\n" || !this.fits(width);
			if (breaks) {
				this.breakLine();
				piece = null;
				if (part === "\n" || part === " ") continue;
			}
			piece ??= this.put(look, this.page.size);
			piece.text += part;
			piece.width += width;
			this.end += width;
		}
	}

	/** A word that is longer than a line breaks anywhere. */
	private partsOf(text: string): string[] {
		const { room, font } = this.page;
		return [...inseparable(text)].flatMap((part) =>
			room && widthOf(font, part) > room ? [...part] : [part],
		);
	}

	/** What is too wide for any line has one of its own. */
	private fits(width: number): boolean {
		const { room } = this.page;
		return !this.end || !room || this.end + width <= room;
	}

	private breakLine(): void {
		this.widths.push(0);
		this.heights.push(this.page.lineHeight);
	}

	private put(look: RunLook, height: number, image = ""): Piece {
		const { line, end: x } = this;
		const piece = { look, line, x, text: "", image, width: 0, height };
		this.pieces.push(piece);
		return piece;
	}
}

interface Picture {
	readonly image: string;
	readonly width: number;
	readonly height: number;
}

/** Cuts a text into parts that stay on one line. */
function* inseparable(text: string): Generator<string> {
	const letters = [...text];
	for (let from = 0, to = 0; from < letters.length; from = to) {
		to = from + 1;
		if (letters[from] !== "\n") {
			while (
				NOT_LAST.test(letters[to - 1] ?? "") &&
				/./.test(letters[to] ?? "")
			)
				to++;
			if (WORD.test(letters[to - 1] ?? ""))
				while (WORD.test(letters[to] ?? "")) to++;
			while (NOT_FIRST.test(letters[to] ?? "")) to++;
		}
		yield letters.slice(from, to).join("");
	}
}

function widthOf(font: string, text: string): number {
	let width = 0;
	for (const character of text) width += characterWidth(font, character);
	return width;
}
