/*
 * Pins down how listed words are found and masked, which characters a name may hold, and when a
 * mini-game's host decides instead of the list. Cases with listed words get a fresh filter from
 * filterOf, while app and runtime are shared by all tests.
 */
import { afterEach, expect, it } from "vitest";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { SensitiveWords } from "./SensitiveWords";

function filterOf(...lines: string[]): SensitiveWords {
	const words = new SensitiveWords();
	// makeSensitiveMap only returns the tree; without this assignment the filter would stay empty.
	words.sensitiveMap = words.makeSensitiveMap(lines);
	return words;
}

// The last test poses as a mini-game, and that pose must not leak into another test.
afterEach(() => runtime.pose());

// Matching heeds case but masking does not, hence "ab AB" gives one find and two masks. In "abx"
// the failure at "x" sends the search back to just after "a", where "b" is found too.
it.each([
	[["ab\r"], "xaby", ["ab"], "x**y"],
	[["a b"], "ab", ["ab"], "**"],
	[["ab"], ",ab", ["ab"], ",**"],
	[["ab"], "a,b", ["a,b"], "***"],
	[["ab"], "aab", ["ab"], "a**"],
	[["ab"], "AB", [], "AB"],
	[["ab"], "ab AB", ["ab"], "** **"],
	[["ab", "b"], "abx", ["ab", "b"], "**x"],
	[["ab", "abcd"], "abcd", ["ab"], "**cd"],
	[["a+b"], "a(+b a(+b", ["a(+b"], "**** ****"],
	[["", " "], "nothing listed", [], "nothing listed"],
])("with %j finds in %j %j", (lines, text, sensitives, str) => {
	expect(filterOf(...lines).checkSensitiveWord(text)).toEqual({
		flag: sensitives.length > 0,
		sensitives,
		str,
	});
});

// An empty line plants nothing, so "ab" can still fill the tree; the call with "cd" then gets that
// same tree back.
it("keeps the first list that holds words", () => {
	const words = filterOf("");
	words.sensitiveMap = words.makeSensitiveMap(["ab"]);
	words.sensitiveMap = words.makeSensitiveMap(["cd"]);
	expect(words.checkSensitiveWord("ab cd").str).toBe("** cd");
});

it.each([
	["", true],
	["abc_1 中文 한국 éß", true],
	["μι", true],
	["甲😀", false],
	["سلام", false],
	["Жук", false],
])("tells whether a name may hold %j", (name, allowed) => {
	// The Greek letters pass only because the pattern ignores case: they share capitals with
	// U+00B5 and U+0345, which lie inside the ranges.
	expect(new SensitiveWords().checkUnicode(name)).toBe(allowed);
});

it("lets the host of a mini-game decide", async () => {
	const words = filterOf("ab");
	app.minGameCtl = { msgSecCheck: async (text) => text !== "bad" };
	expect((await words.checkAsyncSensitiveWord("ab")).str).toBe("**");
	runtime.pose({ kind: "minigame", os: "android" });
	expect(await words.checkAsyncSensitiveWord("ab")).toEqual({
		flag: false,
		sensitives: [],
		str: "ab",
	});
	expect(await words.checkAsyncSensitiveWord("bad")).toEqual({
		flag: true,
		sensitives: ["bad"],
		str: "bad",
	});
});
