import { Cache } from "#cache/Cache";

/** The role's confidants, wife and friends. */
export class Confidant extends Cache {
	forceValue = 0;
	forceRate = 0;
	/** Talks done today. */
	talkNum = 0;
	breakBookNum = 0;
	readonly autoCache = {
		saveTavernData(_settings: Record<string, unknown>): void {},
	};

	constructor() {
		super("Confidant");
	}
}
