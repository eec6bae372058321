import {
	existsSync,
	mkdirSync,
	readFileSync,
	renameSync,
	writeFileSync,
} from "node:fs";
import { dirname } from "node:path";
import { report } from "#engine/fault";

/** Keeps a state in one JSON file, or nowhere when there is no path. A crash while it writes leaves the file of before. */
export class SaveFile<State extends object> {
	private written = "";

	constructor(private readonly path?: string) {}

	/**
	 * The saved state, or the fresh one when there is none yet. A file that is no JSON, or
	 * lacks a field of the fresh state, is put aside and never overwritten.
	 */
	read(fresh: State): State {
		if (!this.path || !existsSync(this.path)) return fresh;
		const text = readFileSync(this.path, "utf8");
		try {
			const state = JSON.parse(text);
			for (const [name, value] of Object.entries(fresh))
				if (kindOf(state?.[name]) !== kindOf(value))
					throw new Error(`"${name}" is missing or of another kind`);
			this.written = text;
			return state;
		} catch (error) {
			let aside = `${this.path}.broken`;
			while (existsSync(aside)) aside += "~";
			renameSync(this.path, aside);
			report(`${this.path} is damaged; it is kept as ${aside}`, error);
			return fresh;
		}
	}

	/** Writes the state if it has changed. */
	write(state: State): void {
		if (!this.path) return;
		const text = JSON.stringify(state);
		if (text === this.written) return;
		mkdirSync(dirname(this.path), { recursive: true });
		writeFileSync(`${this.path}.new`, text);
		renameSync(`${this.path}.new`, this.path);
		this.written = text;
	}
}

const kindOf = (value: unknown) => Object.prototype.toString.call(value);
