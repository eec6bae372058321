/*
 * Checks the people's traits for what a viewer would read into them: a green cap on the wrong
 * head, or sons, nephews, brothers and pupils who look older than their elders. Both tests look
 * people up by picture path and gather the offenders in a list, so a failure names them.
 */
import { expect, test } from "vitest";
import { table } from "../../pack";
import type { Cloth } from "../palette";
import { personOf } from "./people";
import type { Hat } from "./traits";

test("only Guan Yu wears a green cap, which is famous; on others it mocks a deceived husband", () => {
	const tables = ["General", "NPCDialog", "Patrol", "Women", "WomenTalk"];
	const rows = JSON.stringify(tables.map((name) => table(name as "General")));
	// The lookahead leaves out the file extension, and the set counts a face once however often
	// the tables name it.
	const faces = new Set(rows.match(/General\/\w+(?=\.\w+")/g));
	expect(faces.size).toBeGreaterThan(100);
	const green = [...faces].filter((face) => {
		const { traits } = personOf(`images/${face.toLowerCase()}`);
		// A hat that is not listed here yields an empty string below, which does not count as
		// green.
		const colours: { [hat in Hat]?: Cloth } = {
			wrap: traits.cloth,
			"silk cap": traits.cloth,
			"small cap": traits.trim,
		};
		return /malachite|teal/.test(colours[traits.hat] ?? "");
	});
	expect(green).toEqual(["General/guanyu"]);
});

/** With a full beard, a young man would look as old as his elder. */
const YOUNG = /none|thin|goat/;
const ANY = /./;

test.each([
	[
		"sons",
		YOUNG,
		"xiahouyuan xiahouba, mateng machao, caocao caozhang, sunjian sunce, guanyu guanping, zhangfei zhangbao, luxun lukang, simayi simashi, yuanshao yuantan, yuanshao yuanshang, caoren caotai, guanyu guanxing, guanyu guansuo",
	],
	[
		"nephews",
		YOUNG,
		"mateng madai, caocao caozhen, zhangji zhangxiu, xiahouyuan xiahoushang, sunjian sunhuan",
	],
	[
		"younger brothers",
		ANY,
		"sunce sunquan, guanping guanxing, zhugejin zhugeliang, maliang masu, menghuo mengyou, yuantan yuanshang, zhangjiao zhangbao_turban, zhangbao_turban zhangliang",
	],
	[
		"pupils",
		ANY,
		"luzhi liubei, zhugeliang jiangwei, wangyue shia, sage_shuijing zhugeliang",
	],
])("%s look younger", (_, beards, pairs) => {
	const wrong = pairs.split(", ").filter((pair) => {
		const [older, younger] = pair
			.split(" ")
			.map((name) => personOf(`images/general/${name}`).traits);
		// A pair without two names counts as wrong, so a slip in the lists cannot pass.
		if (!older || !younger) return true;
		return (
			older.age <= younger.age ||
			!beards.test(younger.beard) ||
			(older.beard === "none" && younger.beard !== "none")
		);
	});
	expect(wrong).toEqual([]);
});
