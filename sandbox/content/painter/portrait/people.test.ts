import { expect, test } from "vitest";
import { table } from "../../pack";
import { personOf } from "./people";

test("only Guan Yu wears a green cap, which is famous; on others it mocks a deceived husband", () => {
	const tables = ["General", "NPCDialog", "Patrol", "Women", "WomenTalk"];
	const rows = JSON.stringify(tables.map((name) => table(name as "General")));
	const faces = new Set(rows.match(/General\/\w+(?=\.\w+")/g));
	expect(faces.size).toBeGreaterThan(100);
	const green = [...faces].filter((face) => {
		const { hat, cloth, trim } = personOf(
			`images/${face.toLowerCase()}`,
		).traits;
		const colour = { wrap: cloth, "small cap": trim }[String(hat)] ?? "";
		return /malachite|teal/.test(colour);
	});
	expect(green).toEqual(["General/guanyu"]);
});

/** Beside his elder's, a full beard would make a young man as old as him. */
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
		if (!older || !younger) return true;
		const lacksBeard = older.beard === "none" && younger.beard !== "none";
		const isAsOld = older.age <= younger.age || !beards.test(younger.beard);
		return isAsOld || lacksBeard;
	});
	expect(wrong).toEqual([]);
});
