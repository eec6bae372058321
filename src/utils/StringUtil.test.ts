/*
 * Fixes the exact output of the text helpers: UTF-8 in both directions, cutting by bytes,
 * placeholders, shortened numbers, labels and rich-text tags. Most cases are tables of input and
 * expected text and need no setup. The tests for large numbers and labels first put their own
 * staticData into the shared app, because the wording comes from the game's texts.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { StringUtil } from "./StringUtil";

describe("bytes", () => {
	it.each([
		["", []],
		["a", [0x61]],
		["\u0000", [0]],
		["é", [0xc3, 0xa9]],
		["А", [0xd0, 0x90]],
		["\u0219", [0xc8, 0x99]],
		["中", [0xe4, 0xb8, 0xad]],
		["\ud83d", [0xed, 0xa0, 0xbd]],
		["😀", [0xf0, 0x9f, 0x98, 0x80]],
		["a😀中", [0x61, 0xf0, 0x9f, 0x98, 0x80, 0xe4, 0xb8, 0xad]],
	])("turns %j into bytes and back", (text, bytes) => {
		// The three checks belong together: stringToBytes sizes its array by stringUTFLen, so a
		// wrong length would cut the bytes or leave zeros at the end. Half a surrogate pair also
		// has to survive the way back.
		expect([...StringUtil.stringToBytes(text)]).toEqual(bytes);
		expect(StringUtil.stringUTFLen(text)).toBe(bytes.length);
		expect(StringUtil.bytesToString(bytes)).toBe(text);
	});

	it.each([[[0x80, 0x61]], [[0xf8, 0x61]], [[0xff, 0x61]]])(
		"goes on after a byte that starts nothing: %j",
		(bytes) => {
			// Only the bad byte is replaced and passed over, so the 0x61 after it is still read as
			// "a".
			expect(StringUtil.bytesToString(bytes)).toBe("\ufffda");
		},
	);

	it("reads on after a character that is cut off or out of range", () => {
		// 0xe4 asks for two more bytes but only one is left, so it alone becomes the mark and 0x62
		// is read afresh.
		expect(StringUtil.bytesToString([0x61, 0xe4, 0x62])).toBe("a\ufffdb");
		// These four bytes are complete but decode to 0x1fffff, above the last code point
		// 0x10ffff, so they are consumed together and give a single mark.
		expect(StringUtil.bytesToString([0xf7, 0xbf, 0xbf, 0xbf, 0x61])).toBe(
			"\ufffda",
		);
	});

	// The limit counts bytes, not characters: "中a" takes 3 + 1 = 4, and the next character would
	// make 7. The dots come on top of the limit, so a dotted text may be longer than the maximum.
	it.each([
		["中a中", 4, "中a", "中a..."],
		["中a中", 2, "", "..."],
		["中a中", 7, "中a中", "中a中"],
		["a😀", 4, "a", "a..."],
		["a😀", 5, "a😀", "a😀"],
	])("cuts %j to %i bytes", (text, max, cut, dotted) => {
		expect(StringUtil.subStringByLen(text, max)).toBe(cut);
		expect(StringUtil.strEllipsis(text, max)).toBe(dotted);
	});

	it("writes a battle-report id as folder, time and number", () => {
		// Handed out in reading order and written in reverse; the fifth, 12, is written in hex and
		// padded to "0c". The short read before them goes to the end.
		const bytes = [9, 5, 13, 25, 12, 24];
		const buffer = {
			readUShort: () => 123,
			readUChar: () => bytes.shift() ?? 0,
		};
		expect(StringUtil.getReportStr(buffer)).toBe("240c25130509123");
	});
});

describe("placeholders", () => {
	// One pass fills everything, so an argument that looks like a placeholder, or like the
	// replacement pattern "$&", stays as it is. After "{0}" the next "%s" takes argument 1, and a
	// missing argument leaves nothing.
	it.each([
		["{0}/{1}", [3, 10], "3/10"],
		["{0}/{1}", [5], "5/"],
		["{1}{0}", ["x", "{0}"], "{0}x"],
		["{00}{0", ["$&"], "$&{0"],
		["{2}", [1], ""],
		["{x} {}", [1], "{x} {}"],
		["%s/%s", ["%s", 2], "%s/2"],
		["第{0}名：%s", ["一", "一袋粮"], "第一名：一袋粮"],
		["是否花费%d元宝", [20], "是否花费20元宝"],
	])("fills %j with %j", (template, args, text) => {
		expect(StringUtil.format(template, ...args)).toBe(text);
	});
});

describe("large numbers", () => {
	beforeEach(() => {
		const units: Record<string, string> = {
			"playerinfo.count1": "万",
			"playerinfo.count2": "亿",
		};
		Object.assign(app, {
			staticData: { localText: { getLangByKey: (key: string) => units[key] } },
		});
	});

	// Decimals are cut towards zero, not rounded: 19999 is 1.9999 units and shows 1, and -123456
	// shows -12.34. Zeros at the end drop out because the result is a plain number, so 120000
	// gives 12.
	it.each([
		[9999, 0, "9999"],
		[-20, 2, "-20"],
		[12.5, 0, "12.5"],
		[10000, 0, "1万"],
		[19999, 0, "1万"],
		[123456, 2, "12.34万"],
		[-123456, 2, "-12.34万"],
		[120000, 2, "12万"],
		// 20500 / 10000 * 100 lies just below 205.
		[20500, 2, "2.05万"],
		[99999999, 0, "9999万"],
		[100000000, 0, "1亿"],
		[1234567890, 1, "12.3亿"],
	])("shows %d with %i decimals as %s", (value, decimals, text) => {
		expect(StringUtil.toLocalNumeric(value, decimals)).toBe(text);
	});
});

it("puts the game's texts into the labels of a tree", () => {
	Object.assign(app, {
		staticData: { localText: { getLangById: (id: string) => `text ${id}` } },
	});
	const label = { text: "#4144#" };
	const others = ["##", "#a#", "# 1 #", "1#2#"].map((text) => ({ text }));
	// The outer component has no text and must be skipped without harm; the labels are reached
	// only through the child node.
	StringUtil.convertLanguage({
		components: [{ path: "#1#" }],
		nodes: [{ components: [label, ...others], nodes: [] }],
	});
	expect(label.text).toBe("text 4144");
	expect(others.map(({ text }) => text)).toEqual([
		"##",
		"#a#",
		"# 1 #",
		"1#2#",
	]);
});

it("fills a text up to its width", () => {
	expect(StringUtil.fillString("7", 2, "0")).toBe("07");
	expect(StringUtil.fillString("123", 2, "0")).toBe("123");
	expect(StringUtil.fillString("7", 3, "0", true)).toBe("700");
});

it("writes a date without leading zeros", () => {
	const date = new Date(2024, 2, 5, 4, 7, 9);
	expect(StringUtil.timeFormat(date)).toBe("2024-3-5 4:7:9");
	// Each mark is replaced once, at its first place, so the second "MM" remains. Month index 2 is
	// March and shows as 3.
	expect(StringUtil.timeFormat(date, "MM/DD MM")).toBe("3/5 MM");
});

it("knows the values of an enum", () => {
	expect(StringUtil.checkIsEnumKey(Kind, 101)).toBe(true);
	expect(StringUtil.checkIsEnumKey(Kind, 102)).toBe(false);
});

it("writes rich-text tags as the renderer reads them", () => {
	expect(StringUtil.rich("a")).toBe("<color=#ffffff>a</c>");
	// The leading zero of the colour has to be kept, or the tag would hold only five digits.
	expect(StringUtil.rich("a", 0x01c0ff)).toBe("<color=#01c0ff>a</c>");
	expect(StringUtil.richOutLine("a")).toBe(
		"<outline color=#000000 width=1>a</outline>",
	);
	expect(StringUtil.goldstr(30)).toBe(
		'<img src="res_2"  height=50 width=50/><color=#bd6632>*30</c>',
	);
});
