/*
 * Turns picture paths that end in a bare code into painters. Each row of `codes` joins a pattern,
 * whose first group captures the code, with a painter and a way to look the code up.
 * `codedPainters` wraps every row into a function of path and scale: it runs the pattern again,
 * lets `meaningOf` translate the captured code, and hands the result to the painter. To add a
 * picture is therefore to add a row, with any further groups in its pattern left uncaptured so
 * that the code stays the first one.
 */
import type { Canvas } from "@napi-rs/canvas";
import { paintMood } from "./faces";
import { paintRim } from "./kit/frames";
import {
	generalName,
	goodsPicture,
	sealName,
	stageName,
	weaponName,
	womanName,
} from "./names";
import { inWords } from "./numerals";
import {
	lettering,
	letterSeal,
	paintLamp,
	paintMedal,
	paintSign,
	paintThing,
	plated,
	soulSeal,
} from "./things";
import { isMaterial } from "./words";

/** What a code means: by number in a list of words, by itself in a table, or by a row of the game's tables. */
type Meaning =
	| string
	| Readonly<Record<string, string>>
	| ((code: string) => string | undefined);

/** Paints what a code means: a word that names a thing, a text, a quality. */
type PaintMeaning = (meaning: string, scale: number) => Canvas;

/**
 * These three only fix the last argument of `lettering` or `plated`, so that they fit the two
 * arguments a row's painter gets. Rows that name `lettering` itself leave that argument out.
 */
const small: PaintMeaning = (text, scale) => lettering(text, scale, 26);
const nameplate: PaintMeaning = (text, scale) => plated(text, scale, 24);
const large: PaintMeaning = (text, scale) => lettering(text, scale, 46);
/** "glyph/material" */
const sign: PaintMeaning = (meaning, scale) => {
	// "peaks/jade" gives the glyph "peaks" and the material "jade". Glyph names may hold hyphens
	// but no spaces, because the word lists are split at spaces before a word arrives here.
	const [glyph = "", made = ""] = meaning.split("/");
	// A material that `isMaterial` refuses becomes steel instead of reaching `paintSign`.
	return paintSign(
		{ glyph, material: isMaterial(made) ? made : "steel" },
		scale,
	);
};
/**
 * The grade arrives as text and must be numeric; the rows that use this painter capture a single
 * digit.
 */
const rim: PaintMeaning = (grade, scale) => paintRim(Number(grade), scale);

const same = (code: string) => code;
/**
 * For pictures numbered one below their grade: code "0" asks for the rim of grade 1. The sum goes
 * back to text because a meaning is always a string.
 */
const next = (code: string) => String(Number(code) + 1);

/**
 * The place of a word is its code, counted from 0, so "3" means "martial" and "10" means
 * "defence". Inserting or removing a word shifts the codes of all that follow. Lists whose codes
 * start at 1 hold the place of 0 with "_", and a word is written twice where two codes share a
 * picture.
 */
const attributes =
	"general attack guard martial shield stratagem confuse morale sharp counter defence";
/**
 * Counted from 0 as well: "1" is "spear" and "8" is "general".
 */
const arms =
	"soldiers spear cavalry archer thunder catapult tiger dragon general";

/** Pictures whose names are mere codes: where they lie, with the code as first group; the painter; the meaning. */
const codes: readonly (readonly [RegExp, PaintMeaning, Meaning])[] = [
	// Goods
	[/(?:icon|restype)\/res_(\d+)$/, paintThing, goodsPicture],
	[/\/hittank\/(\d+)_\d+$/, paintThing, goodsPicture],
	[
		/\/d784_(\d+)$/,
		paintThing,
		"bun bun meat wine wine pearl pearl fine_jade censer amber sapphire langya_jade snow_lotus ganoderma fleeceflower voucher gifts flat_peach blue_lotus ginseng_fruit",
	],
	[
		/childtrain\/xl0(\d+)$/i,
		paintThing,
		{
			25: "book",
			30: "spear",
			34: "stratagem",
			37: "catapult",
			48: "scroll",
			49: "box",
		},
	],
	[
		/child\/cj_(\d+)$/,
		sign,
		{
			54: "lantern-flame/cinnabar",
			55: "trade/gilt",
			56: "wheat/gilt",
			57: "defensive-wall/bronze",
			58: "crossed-swords/steel",
			59: "urgent-letter/silk",
			561: "quill-ink/jade",
			562: "pagoda/cinnabar",
			563: "flower-emblem/plum",
		},
	],
	[
		/child\/affair_(\d)$/,
		sign,
		"_ scales/gilt cash/gilt grain-bundle/straw stone-wall/bronze spears/steel urgent-letter/silk pagoda/cinnabar",
	],
	[
		/child\/purple\/cj_(\d+)$/,
		sign,
		"_ peaks/jade open-treasure-chest/gilt scroll-unfurled/silk broadsword/steel book-cover/azure gears/bronze",
	],
	[/\/c496_(\d+)$/, paintThing, "_ feast"],
	// A wish that chance decides.
	[/material\/jrbd_(020)$/, sign, { "020": "present/azure" }],
	[
		/item\/hidden_(\d+)$/,
		sign,
		"_ stone-pile thrown-daggers sewing-needle caltrops broadhead-arrow flying-dagger spiked-ball crescent-blade nails crossbow/bronze",
	],
	[
		/item\/artifact_(\d+)$/,
		sign,
		"_ ringing-bell/bronze yin-yang/silk vertical-banner/plum asian-lantern/gilt drum/cinnabar pagoda/jade feather-fan/silk seal/cinnabar tattered-banner/cinnabar ding/bronze",
	],
	[
		/item\/armour_(\d+)$/,
		sign,
		"_ bracers/wood knee-pad/wood mirror-mirror/bronze mail-shirt/steel helm/wood vest/gilt turtle-shell/ink lamellar/gilt shoulder-armor/jade robe/azure",
	],
	[
		/common\/d\/d92([6-9])(?:_1)?$/,
		paintThing,
		{ 6: "silver_box", 7: "gold_box", 8: "silver_box", 9: "gold_box" },
	],
	// What the market sells, by size.
	[
		/activity\/lb00(\d)$/,
		sign,
		{
			3: "swap-bag/cinnabar",
			4: "bundle/azure",
			5: "hamper/plum",
			6: "locked-chest/wood",
			7: "chests/jade",
			8: "wagon/wood",
		},
	],
	[/\/d70([56])$/, paintThing, { 5: "gold_box", 6: "box" }],

	// Frames by quality
	[/icon\/(?:d1028|frame_general)_(\d)$/, rim, same],
	[/challenge\/ui_d_14_(\d)$/, rim, next],

	// Countries
	[/country\/ui_country(\d)$/, letterSeal, { 1: "魏", 2: "吴", 3: "蜀" }],
	[/command\/ui_d_828_(\d)$/, letterSeal, "群 蜀 吴 魏 群"],
	[/arena\/d69([6-8])$/, letterSeal, { 6: "蜀", 7: "魏", 8: "吴" }],

	// The chat: its channels, and what can be put into a text
	[
		/common\/icon\/1(\d\d)$/,
		letterSeal,
		{
			"00": "告",
			"01": "世",
			"02": "国",
			"03": "军",
			"04": "地",
			"05": "私",
			"07": "战",
			"08": "营",
			10: "盟",
			12: "队",
			13: "天",
			14: "邦",
			15: "军",
		},
	],
	[/common\/icon\/face_(1\d)$/, paintMood, same],
	[
		/common\/icon\/face_(2\d)$/,
		sign,
		{
			20: "fist/straw",
			21: "high-five/straw",
			22: "thumb-up/straw",
			23: "shaking-hands/straw",
			24: "mailed-fist/cinnabar",
			25: "jeweled-chalice/gilt",
			26: "rose/cinnabar",
			27: "hearts/cinnabar",
			28: "merit-tablet/cinnabar",
			29: "hand/straw",
		},
	],

	// Attributes, kinds of soldiers, marks
	[
		/(?:(?:ui_d_1016|ui_d_4025|d1275)_|tech\/kj10)(\d+)$/,
		paintMedal,
		attributes,
	],
	[/(?:icon_arms|ui_d_989|ui_d_986|d1274)_(\d+)$/, paintMedal, arms],
	[
		/icon_equipment(\d?)$/,
		paintMedal,
		{ "": "shield", 1: "equipment", 2: "armour" },
	],
	[
		/corp_battle\/gn_(\d+)$/,
		paintMedal,
		{ "02": "farm", 28: "city", 29: "mine" },
	],

	[
		/ui_(?:d_3021|star_1)_(\d)$/,
		paintThing,
		{ 0: "iron_round_star", 1: "round_star", 2: "iron_round_star" },
	],

	[/server\/d14(\d\d)$/, paintLamp, { 14: "#5fd06f", 16: "#8b8075" }],

	// Names and titles
	[/\/(seal_name_\w+)$/, lettering, sealName],
	[/\/soul_seal_([a-z]+)$/, soulSeal, generalName],
	[/exclusiveweaponname\/d1131_(\d+)$/, lettering, weaponName],
	[
		/tongque\/ui_d_1008_(\d+)$/,
		lettering,
		(code) => womanName(Number(code) + 98),
	],
	[/supremacy\/ui_d_3008_(\d+)$/, large, stageName],
	[/ui_matchtitle_(\d)$/, large, "_ 本服初赛 本服决赛 跨服初赛 跨服决赛"],
	[
		/challenge\/ui_d_10(\d\d)$/,
		lettering,
		{ 78: "落选", 81: "已报名", 83: "群英会", 84: "未报名" },
	],
	[/common\/d\/ui_bg_1(\d\d)$/, large, { 18: "进攻", 19: "防守", 21: "轮空" }],
	[/corp_battle\/d14(\d\d)$/, small, { 50: "交战", 98: "待战", 99: "未开" }],
	[/holybattle\/ui_d_1044_(\d)$/, nameplate, "_ 魔将 石将 守卫 护法 圣使"],
	[
		/stable\/ui_horsename_(\d+)$/,
		lettering,
		"_ 河曲 大宛 白鹄 惊帆 爪黄飞电 绝影 的卢 赤兔",
	],
	[/stable\/ui_order1_(10)$/, small, () => "圆满"],
	[/stable\/ui_order1?_(\d+)$/, small, (code) => `${inWords(Number(code))}阶`],
	[
		/common\/d\/ui_d_3031_(\d)$/,
		small,
		(code) => `${9.5 - Number(code) / 2}折`,
	],
	[/(?:ui_vip|ui_d_1109)_(\d)$/, large, same],
];

/**
 * A code without a meaning is passed on unchanged, so the painter gets the bare code as its word
 * and has to cope with it.
 */
function meaningOf(meaning: Meaning, code: string): string {
	// A function may compute its text: in the row ending in 折, code 3 gives 9.5 - 1.5, so "8折".
	if (typeof meaning === "function") return meaning(code) ?? code;
	// The entries of the split list are pairs of index and word, which turns the list into the
	// same kind of table as a written one.
	const known =
		typeof meaning === "string"
			? Object.fromEntries(meaning.split(" ").entries())
			: meaning;
	// The key is compared as text, so "08" and "8" differ. That is why tables for codes with
	// leading zeros quote their keys.
	return known[code] ?? code;
}

/**
 * Keeps the order of the rows, which matters where two patterns match one path: "ui_order1_10"
 * fits both the row for 10 and the general one after it, and a search from the top finds the
 * special one first. The patterns carry no global flag, so `exec` starts afresh on each call. A
 * path that does not match yields no group, and the fallback keeps that from throwing.
 */
export const codedPainters = codes.map(
	([pattern, paint, meaning]) =>
		[
			pattern,
			(path: string, scale: number) =>
				paint(meaningOf(meaning, pattern.exec(path)?.[1] ?? ""), scale),
		] as const,
);
