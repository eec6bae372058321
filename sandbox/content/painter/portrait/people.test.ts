import { expect, test } from "vitest";
import { table } from "../../pack";
import { personOf } from "./people";

test("only Guan Yu wears a green cap, which is famous; on others it mocks a deceived husband", () => {
	const tables = ["General", "NPCDialog", "Patrol", "Women", "WomenTalk"];
	const rows = JSON.stringify(tables.map((name) => table(name as "General")));
	const faces = new Set(rows.match(/General\/\w+(?=\.\w+")/g));
	expect(faces.size).toBeGreaterThan(100);
	const green = [...faces].filter((face) => {
		const { hat, cloth } = personOf(`images/${face.toLowerCase()}`).traits;
		return hat === "wrap" && /malachite|teal/.test(cloth);
	});
	expect(green).toEqual(["General/guanyu"]);
});

test.each([
	[
		"sons",
		"xiahouyuan xiahouba, mateng machao, caocao caozhang, sunjian sunce, guanyu guanping, zhangfei zhangbao, luxun lukang, simayi simashi, yuanshao yuantan, yuanshao yuanshang, caoren caotai, guanyu guanxing, guanyu guansuo",
	],
	[
		"nephews",
		"mateng madai, caocao caozhen, zhangji zhangxiu, xiahouyuan xiahoushang, sunjian sunhuan",
	],
	[
		"younger brothers",
		"sunce sunquan, guanping guanxing, zhugejin zhugeliang, maliang masu, menghuo mengyou, yuantan yuanshang, zhangjiao zhangbao_turban, zhangbao_turban zhangliang",
	],
	[
		"pupils",
		"luzhi liubei, zhugeliang jiangwei, wangyue shia, sage_shuijing zhugeliang",
	],
])("%s look younger", (kin, pairs) => {
	const wrong = pairs.split(", ").filter((pair) => {
		const [older, younger] = pair
			.split(" ")
			.map((name) => personOf(`images/general/${name}`).traits);
		if (!older || !younger) return true;
		const lacksBeard = older.beard === "none" && younger.beard !== "none";
		// Beside his elder's, a full beard makes a young man as old as him.
		const isBearded =
			/sons|nephews/.test(kin) && /short|full|long|five/.test(younger.beard);
		return older.age <= younger.age || lacksBeard || isBearded;
	});
	expect(wrong).toEqual([]);
});
