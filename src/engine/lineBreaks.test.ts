/*
 * Tests line breaking in two ways: a table of texts with the lines they should give, and 10,000
 * random texts that must keep all their signs and stay within their room.
 */
import { expect, test } from "vitest";
import { Dice } from "#sandbox/Dice";
import { sum } from "#utils/sum";
import { breakLines, PICTURE, wrapText } from "./lineBreaks";

/**
 * Latin letters and digits mostly count half, Chinese ones whole, so room is told in Chinese
 * letters.
 */
const widthOf = (letter: string) => (letter.charCodeAt(0) < 256 ? 0.5 : 1);

// A bar marks a line break. In 主城达到110级开放 the number keeps its measure: 4 + 1.5 + 1 is more than
// 5, so 110级 moves down as a whole.
test.each([
	["攻占了五座城", 4, "攻占了|五座城"],
	["攻占三座城（益州人）", 6, "攻占三座城|（益州人）"],
	["攻占三座城，大胜", 5, "攻占三座|城，大胜"],
	["又得12345678银两", 6, "又得|12345678银两"],
	["主城达到110级开放", 5, "主城达到|110级开放"],
	["请奇人异士喝酒（百级）", 10, "请奇人异士|喝酒（百级）"],
	["酒馆奇人（主城升至百级）", 8, "酒馆奇人（主城|升至百级）"],
	["收获银币*5800", 6, "收获|银币*5800"],
	["收获银币 五千八百", 4, "收获银币|五千八百"],
	["收获￼五千", 3, "收获|￼五千"],
	["攻占三座城", 4, "攻占三|座城"],
	["城池归于我军，大胜。", 9, "城池归于|我军，大胜。"],
	["是（我军），持续1回合。", 10, "是（我军），|持续1回合。"],
	["百姓都说是主公的功劳。", 7, "百姓都说是|主公的功劳。"],
	["李傕郭汜兵临城下，天子蒙尘。", 4, "李傕郭汜|兵临城|下，天子|蒙尘。"],
	["Zhuge Liang 的武将", 5.5, "Zhuge Liang|的武将"],
	["可迁往任一更高级的地区", 8, "可迁往任一|更高级的地区"],
	["有几句心得，愿与主公共参。", 9, "有几句心得，愿与|主公共参。"],
	["一\n\n二三", 1, "一||二|三"],
	["攻占三城 ", 4, "攻占三城"],
	["攻占了三座城", 0, "攻占了三座城"],
	["恭喜玩家Æsirżółw得胜", 7, "恭喜玩家|Æsirżółw得胜"],
	["恭喜👨‍👩‍👧得胜了", 6, "恭喜|👨‍👩‍👧|得胜了"],
	["e\u0301e\u0301", 1, "e\u0301|e\u0301"],
])("breaks %s at %i letters", (text, room, lines) => {
	expect(wrapText(text, widthOf, room)).toBe(lines.replaceAll("|", "\n"));
});

test("loses no sign and keeps to its room, whatever players write", () => {
	const signs = [
		...`主公的攻占城，。（）“”*12 %ab\n${PICTURE}\u0301\u200D👩🏽🇨`,
	];
	const dice = new Dice("texts");
	for (let i = 0; i < 10_000; i++) {
		const letters = Array.from(
			{ length: dice.whole(1, 40) },
			() => dice.pick(signs) ?? "",
		);
		const room = dice.whole(10, 14);
		const lines = breakLines(letters, letters.map(widthOf), room).map(
			([from, to]) => letters.slice(from, to),
		);
		// Spaces are left out on both sides, as a space at a break and the line breaks themselves
		// belong to no line.
		const seen = lines.flat().join("").replace(/\s/g, "");
		expect(seen).toBe(letters.join("").replace(/\s/g, ""));
		for (const line of lines)
			expect(sum(line, widthOf), line.join("")).toBeLessThanOrEqual(room);
	}
});
