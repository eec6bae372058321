import { mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { report } from "#engine/fault";
import type { SavedGame } from "./Game";

/** Keeps the game in one JSON file, or nowhere when there is no path. A crash while it writes leaves the file of before. */
export class SaveFile {
	private written = "";

	constructor(private readonly path?: string) {}

	/** The saved game; nothing when there is none yet. A file that can't be read is put aside, never overwritten. */
	read(): SavedGame | undefined {
		if (!this.path) return undefined;
		let text: string;
		try {
			text = readFileSync(this.path, "utf8");
		} catch {
			return undefined;
		}
		try {
			const game: SavedGame = JSON.parse(text);
			this.written = text;
			return game;
		} catch (error) {
			report(`reading ${this.path}, which is kept aside`, error);
			renameSync(this.path, `${this.path}.broken`);
			return undefined;
		}
	}

	/** Writes the game if it has changed. */
	write(game: SavedGame): void {
		if (!this.path) return;
		const text = JSON.stringify(game);
		if (text === this.written) return;
		mkdirSync(dirname(this.path), { recursive: true });
		writeFileSync(`${this.path}.new`, text);
		renameSync(`${this.path}.new`, this.path);
		this.written = text;
	}
}
