import { breakLines, PICTURE } from "./lineBreaks";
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

/** A letter or a picture, and the run that it belongs to. */
interface Letter {
	readonly run: Run;
	readonly text: string;
	readonly width: number;
}

/** Runs of a text, broken into lines. */
export class RichLines {
	readonly pieces: Piece[] = [];
	readonly widths: number[] = [];
	readonly heights: number[] = [];

	constructor(
		runs: readonly Run[],
		private readonly page: Page,
	) {
		const letters = runs.flatMap((run) => this.lettersOf(run));
		const lines = breakLines(
			letters.map(({ text }) => text),
			letters.map(({ width }) => width),
			page.room,
		);
		for (const [from, to] of lines) this.addLine(letters.slice(from, to));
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

	private lettersOf(run: Run): Letter[] {
		if ("image" in run) return [{ run, text: PICTURE, width: run.width }];
		return [...run.text].map((text) => ({
			run,
			text,
			width: text === "\n" ? 0 : characterWidth(this.page.font, text),
		}));
	}

	/** Letters of one run are drawn in one go. */
	private addLine(letters: readonly Letter[]): void {
		const line = this.widths.length;
		let end = 0;
		let height = this.page.lineHeight;
		let last: Run | null = null;
		for (const { run, text, width } of letters) {
			const piece = run === last ? this.pieces.at(-1) : null;
			if (piece) {
				piece.text += text;
				piece.width += width;
			} else {
				const picture = "image" in run ? run : null;
				if (picture) height = Math.max(height, picture.height);
				this.pieces.push({
					look: run.look,
					line,
					x: end,
					text: picture ? "" : text,
					image: picture?.image ?? "",
					width,
					height: picture?.height ?? this.page.size,
				});
			}
			last = run;
			end += width;
		}
		this.widths.push(end);
		this.heights.push(height);
	}
}
