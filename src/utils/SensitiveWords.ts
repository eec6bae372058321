import { app } from "#framework/app";
import { runtime } from "#framework/runtime";

/** What a check for listed words found. */
export interface SensitiveVo {
	readonly flag: boolean;
	/** The matched texts, each once, with the punctuation inside them. */
	readonly sensitives: readonly string[];
	/** The text with every match masked by "*". */
	readonly str: string;
}

/** A tree of characters; a word ends where `laster` is set. */
export interface WordTree {
	laster: boolean;
	readonly next: Map<string, WordTree>;
}

/** Keeps listed words out of names and chat, and foreign characters out of names. */
export class SensitiveWords {
	sensitiveMap = leaf();

	/** The tree of these words, one a line; a tree that holds words already stays as it is. */
	makeSensitiveMap(lines: readonly string[]): WordTree {
		if (this.sensitiveMap.next.size) return this.sensitiveMap;
		const root = leaf();
		for (const line of lines) {
			const word = line.replace(/[\r\n ]/g, "");
			if (word) plant(root, word);
		}
		return root;
	}

	/** Looks for listed words; punctuation before them is passed over, inside them it belongs to the match. */
	checkSensitiveWord(text = "", start = 0): SensitiveVo {
		const found = this.search(text, start);
		return {
			flag: found.length > 0,
			sensitives: found,
			str: mask(text, found),
		};
	}

	/** Inside a mini-game the host decides, elsewhere the listed words. */
	async checkAsyncSensitiveWord(text = "", start = 0): Promise<SensitiveVo> {
		if (!runtime.isMiniGame) return this.checkSensitiveWord(text, start);
		const accepted = await app.minGameCtl.msgSecCheck(text);
		return { flag: !accepted, sensitives: accepted ? [] : [text], str: text };
	}

	/** Whether names may hold every character of the text. */
	checkUnicode(text: string): boolean {
		return NAME.test(text);
	}

	private search(text: string, from: number): string[] {
		const found: string[] = [];
		let node: WordTree | undefined = this.sensitiveMap;
		let match = "";
		let start = -1;
		for (let i = from; i < text.length; i++) {
			const unit = text.charAt(i);
			const skipped = PUNCTUATION.has(unit);
			if (skipped && !match) continue;
			if (!skipped) node = node.next.get(unit);

			if (!node) {
				// The next word may begin inside the one that has just failed.
				if (start >= 0 && start < text.length - 1) i = start;
				start = -1;
				match = "";
				node = this.sensitiveMap;
				continue;
			}
			match += unit;
			if (start < 0) start = i;
			if (node.laster && !found.includes(match)) {
				found.push(match);
				match = "";
				node = this.sensitiveMap;
			}
		}
		return found;
	}
}

const PUNCTUATION: ReadonlySet<string> = new Set(
	"`~!@#$^&*()=|{}':;,[].<>/? 《》！￥…（）—【】‘；：”“。，、？",
);

/** Latin, its accents, and the scripts of East Asia. */
const NAME_RANGES = [
	[0x0000, 0x024f],
	[0x0300, 0x036f],
	[0x1dc0, 0x1eff],
	[0x20d0, 0x20ff],
	[0x2e80, 0x9fff],
	[0xac00, 0xd7af],
] as const;

/** Without regard to case: a few letters outside share their capitals with letters inside. */
const NAME = new RegExp(
	`^[${NAME_RANGES.map(([from, to]) => `${String.fromCharCode(from)}-${String.fromCharCode(to)}`).join("")}]*$`,
	"i",
);

function leaf(): WordTree {
	return { laster: false, next: new Map() };
}

function plant(root: WordTree, word: string): void {
	let node = root;
	for (let i = 0; i < word.length; i++) {
		const unit = word.charAt(i);
		const next = node.next.get(unit) ?? leaf();
		node.next.set(unit, next);
		node = next;
	}
	node.laster = true;
}

function mask(text: string, found: readonly string[]): string {
	return found.reduce((masked, word) => {
		const literal = word.replace(/[\\^$.*+?()[\]{}|]/g, "\\$&");
		return masked.replace(new RegExp(literal, "gi"), "*".repeat(word.length));
	}, text);
}
