import { Cache } from "#cache/Cache";

/** The tavern and its guests. */
export class Tavern extends Cache {
	constructor() {
		super("Tavern");
	}

	parseTavernData(_settings: Readonly<Record<string, unknown>>): void {}

	saveTavernData(_settings: Record<string, unknown>): void {}
}
