/** Stands for a picture among the letters of a text. */
export const PICTURE = "\uFFFC";

/** Two neighbours that are drawn as one sign: an accent on its letter, parts of an emoji. */
const ONE_SIGN =
	/\S[\p{M}\p{Emoji_Modifier}\u200D]|\u200D\S|\p{Regional_Indicator}{2}/u;

/** Two neighbours that stay on one line. */
const JOINED = new RegExp(
	[
		ONE_SIGN.source,
		// No line begins with a closing mark or ends with an opening one.
		"\\S[，。！？、；：）》」』】”’…,.!?;:)%×*]",
		"[（《「『【“‘(×*]\\S",
		// Words and numbers stay whole; a number keeps its measure, a picture what it stands for.
		"[\\p{Script=Latin}\\p{Script=Greek}\\p{Script=Cyrillic}\\d_.,%+/:~-]{2}",
		"\\d\\p{Script=Han}",
		// Players are called so everywhere; in "主公共参" the browser finds another word.
		"主公",
		`${PICTURE}[^\\s${PICTURE}]`,
	].join("|"),
	"u",
);

const BRACKETS: Readonly<Record<string, string>> = {
	"（": "）",
	"(": ")",
	"《": "》",
	"「": "」",
	"『": "』",
	"【": "】",
	"“": "”",
	"‘": "’",
};

/** So many letters in brackets stay on one line, unless they fill it nearly. */
const LONGEST_NOTE = 12;
const NOTE_PART = 0.8;

/** A word has two letters as a rule. */
const WORD = 2;

const CLAUSE_END = /[，。；！？]/;

/** Finds the words of a Chinese text; old browsers can't, and break it anywhere. */
const segmenter = globalThis.Intl?.Segmenter
	? new Intl.Segmenter("zh", { granularity: "word" })
	: undefined;

/** Belongs to the word before. */
const PARTICLE = /^[的了着吧吗呢]$/;

/** Belongs to the word behind. */
const DEGREE = /^[更最很太]$/;

/** Letters that stay on one line. */
interface Part {
	readonly from: number;
	readonly to: number;
	readonly width: number;
}

/** Breaks letters of these widths into lines, each from one letter up to another. `room` 0 is endless. */
export function breakLines(
	letters: readonly string[],
	widths: readonly number[],
	room: number,
): [from: number, to: number][] {
	const lines: [number, number][] = [];
	for (let from = 0, to = 0; from <= letters.length; from = to + 1) {
		to = letters.indexOf("\n", from);
		if (to < 0) to = letters.length;
		for (const line of wrap(letters, widths, from, to, room))
			lines.push([line[0]?.from ?? from, line.at(-1)?.to ?? from]);
	}
	return lines;
}

/** The text with a line break wherever its next word would reach over the edge. */
export function wrapText(
	text: string,
	widthOf: (letter: string) => number,
	room: number,
): string {
	const letters = [...text];
	return breakLines(letters, letters.map(widthOf), room)
		.map(([from, to]) => letters.slice(from, to).join(""))
		.join("\n");
}

/** Lines of a paragraph. Words are torn only where that saves a line. */
function wrap(
	letters: readonly string[],
	widths: readonly number[],
	from: number,
	to: number,
	room: number,
): Part[][] {
	const fill = (words?: ReadonlySet<number>) =>
		fillLines(partsOf(letters, widths, from, to, room, words), letters, room);
	let lines = fill();
	if (lines.length === 1) return lines;
	const whole = fill(wordsOf(letters, from, to));
	if (whole.length === lines.length) lines = whole;
	keepCompany(lines, letters, widths, room);
	return lines;
}

/** Where words begin; nothing in a browser that can't tell. */
function wordsOf(
	letters: readonly string[],
	from: number,
	to: number,
): ReadonlySet<number> | undefined {
	if (!segmenter) return undefined;
	const words = new Set<number>();
	let at = from;
	let before = "";
	for (const { segment } of segmenter.segment(
		letters.slice(from, to).join(""),
	)) {
		if (!PARTICLE.test(segment) && !DEGREE.test(before)) words.add(at);
		at += [...segment].length;
		before = segment;
	}
	return words;
}

function fillLines(
	parts: readonly Part[],
	letters: readonly string[],
	room: number,
): Part[][] {
	let line: Part[] = [];
	let used = 0;
	const lines = [line];
	for (const part of parts) {
		const breaks = line.length > 0 && room > 0 && used + part.width > room;
		if (breaks) {
			line = [];
			used = 0;
			lines.push(line);
		}
		// The space at which a line breaks is not seen.
		if (breaks && letters[part.from] === " ") continue;
		line.push(part);
		used += part.width;
	}
	// Nothing has followed it.
	if (!line.length && lines.length > 1) lines.pop();
	return lines;
}

/** A word that is alone on the last line takes those before it along, as long as the last line stays the shorter one. */
function keepCompany(
	lines: readonly Part[][],
	letters: readonly string[],
	widths: readonly number[],
	room: number,
): void {
	const [before, last] = lines.slice(-2);
	if (!before || !last) return;
	const count = (parts: readonly Part[]) =>
		parts
			.flatMap(({ from, to }) => letters.slice(from, to))
			.filter((letter) => /[\p{L}\p{N}]/u.test(letter)).length;
	const alone = count(last);
	if (alone > WORD) return;
	const total = alone + count(before);
	let start = before.length;
	while (start > 1 && alone + count(before.slice(start)) < 2 * WORD) {
		const together = alone + count(before.slice(start - 1));
		if (together > total - together) break;
		start--;
	}
	if (start === before.length) return;
	// A clause that begins just before goes as a whole.
	const clause = before.findIndex(
		({ from }, at) =>
			at > 0 &&
			at < start &&
			count(before.slice(at, start)) <= WORD &&
			CLAUSE_END.test(letters[from - 1] ?? ""),
	);
	const company = before.slice(clause > 0 ? clause : start);
	// With the space at which the lines have parted.
	const width = widths
		.slice(company[0]?.from, last.at(-1)?.to)
		.reduce((sum, one) => sum + one, 0);
	if (width > room) return;
	before.length -= company.length;
	last.unshift(...company);
}

function partsOf(
	letters: readonly string[],
	widths: readonly number[],
	start: number,
	end: number,
	room: number,
	words?: ReadonlySet<number>,
): Part[] {
	const parts: Part[] = [];
	const widthOf = (from: number, to: number) => {
		let width = 0;
		for (let at = from; at < to; at++) width += widths[at] ?? 0;
		return width;
	};
	const add = (from: number, to: number) => {
		const width = widthOf(from, to);
		if (!room || width <= room) {
			parts.push({ from, to, width });
			return;
		}
		// A torn word still keeps its comma.
		if (words) {
			parts.push(...partsOf(letters, widths, from, to, room));
			return;
		}
		// What is longer than a line breaks behind any sign.
		for (let start = from, end = from; start < to; start = end) {
			do end++;
			while (end < to && ONE_SIGN.test(`${letters[end - 1]}${letters[end]}`));
			parts.push({ from: start, to: end, width: widthOf(start, end) });
		}
	};
	/** Behind a short note in brackets that begins here, or behind this letter. */
	const behind = (at: number) => {
		const closing = BRACKETS[letters[at] ?? ""];
		const close = closing ? letters.indexOf(closing, at) + 1 : 0;
		const isNote = close && close <= end && close - at <= LONGEST_NOTE + 2;
		return isNote && widthOf(at, close) <= room * NOTE_PART ? close : at + 1;
	};
	const isJoined = (at: number) =>
		// A space stands alone, as it vanishes where a line breaks.
		(words?.has(at) === false && letters[at - 1] !== " ") ||
		JOINED.test(`${letters[at - 1]}${letters[at]}`);
	for (let from = start, to = start; from < end; from = to) {
		to = behind(from);
		while (to < end && isJoined(to)) to = behind(to);
		add(from, to);
	}
	return parts;
}
