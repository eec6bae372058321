import { faceName } from "#cache/chat/chatText";
import { app } from "#framework/app";
import { StringUtil } from "#utils/StringUtil";

/** Bytes of a message. */
const LONGEST = 249;

/** Numbers of the pictures that can be put into a text. */
export const FACES: readonly number[] = Array.from(
	{ length: 20 },
	(_, i) => 10 + i,
);

/** What is sent of a typed text: without markup and listed words, its faces as numbers. */
export function cleaned(text: string): string {
	let words = app.staticData.checkSensitiveWord(
		text.replace(/[&*[\]]/g, ""),
	).str;
	for (const id of FACES) {
		const name = faceName(id);
		if (name) words = words.replaceAll(name, `&${id}`);
	}
	for (const tag of ["color", "size", "font"]) words = words.replace(tag, "");
	return StringUtil.subStringByLen(words, LONGEST);
}
