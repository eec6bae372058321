import { Converter, CustomConverter } from "opencc-js/cn2t";

/** Made at its first use: reading its dictionaries is slow. */
let convert: ((text: string) => string) | undefined;

/** Names and phrases that the general rules take for others; the longest one wins. */
const mend = CustomConverter([
	["淩統", "凌統"],
	["徹裡吉", "徹里吉"],
	["鐘會", "鍾會"],
	["分鐘會", "分鐘會"],
	["徵", "征"],
	["徵收", "徵收"],
	["幷州", "并州"],
	["曆練", "歷練"],
	["下游戲", "下遊戲"],
	["天干風", "天乾風"],
	["團長鬚", "團長須"],
	["割須", "割鬚"],
	["船劃到", "船划到"],
	["於小鸞", "于小鸞"],
	["竹裡館", "竹里館"],
	["那捲", "那卷"],
	["簪嫋", "簪裊"],
	["迴歸", "回歸"],
	["天后方可", "天後方可"],
	["鼓舞后再", "鼓舞後再"],
	["子醜寅", "子丑寅"],
	["幽並遊俠", "幽并遊俠"],
	["尚書檯", "尚書臺"],
	["蘆葦盪", "蘆葦蕩"],
	["船隻載", "船只載"],
	["谷里熱", "谷裡熱"],
	["條路里", "條路裡"],
	["踏鬥", "踏斗"],
	["亦系", "亦繫"],
	["制弓", "製弓"],
	["制鞍", "製鞍"],
	["制甲", "製甲"],
]);

/** The text as readers of the traditional-Chinese edition expect it. */
export function traditional(text: string): string {
	convert ??= Converter({ from: "cn", to: "tw" });
	return mend(convert(text));
}
