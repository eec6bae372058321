/*
 * Checks how goods are described, pictured, graded and counted, using small made-up tables and one
 * role. The tables are loaded once and the role is set anew before each test; the expected values
 * follow from both, so changing a row, the level of 30 or a stock changes results further down.
 * Several rows are odd on purpose, to reach the fallbacks for empty pictures, empty qualities and
 * rows that do not exist.
 */
import { beforeAll, beforeEach, expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { CostInfoData } from "./CostInfoData";
import { Goods } from "./Goods";
import { giveRole, giveTables } from "./testing";

/**
 * These match the `ItemQuality` rows below: 1 is white, 2 blue, and 5 red with its own light
 * shade.
 */
const WHITE = 0xffffff;
const BLUE = 0x3366ff;
const RED = 0xff3333;
const LIGHT_RED = 0xff9999;

/**
 * The two pictures differ in name, so a test can tell whether `icon96` or `icon` was taken.
 */
const kind = (name: string, quality: number | string = 1) => ({
	name,
	quality,
	desc: `${name}!`,
	icon96: `Cost/${name}.png`,
	icon: `Cost/small_${name}.png`,
});

// Gold has an empty `icon96` and so must fall back to `icon`. The name "$&" is a replacement
// pattern in JavaScript's `replace`; it has to come out literally in "武将$&".
beforeAll(() =>
	giveTables({
		Types: {
			Cost: [
				{
					Type: {
						[Kind.COIN]: kind("silver", 2),
						[Kind.GOLD]: { ...kind("gold", 5), icon96: "" },
						[Kind.EQUIPMENT]: kind("equipment"),
						[Kind.GENERAL]: kind("general", ""),
						[Kind.MATERIAL]: kind("material", 2),
						[Kind.ATTACK]: kind("stamp"),
						[Kind.RARE]: kind("treasure"),
						[Kind.ATTSTONE]: kind("stone"),
						[Kind.EX_DRAWING]: kind("drawing"),
						[Kind.CITYFACADE]: kind("skin"),
						[Kind.ELITE_FORCE1]: kind("drill"),
						[Kind.FOOD]: kind("food", 0),
					},
				},
			],
			ItemQuality: [
				{
					Type: {
						1: { color: "0xffffff", colerlight: "0xffffff" },
						2: { color: "0x3366ff", colerlight: "0x6699ff" },
						4: { color: "0x33ff33", colerlight: "0x99ff99" },
						5: { color: "0xff3333", colerlight: "0xff9999" },
					},
				},
			],
		},
		Text: {
			Key: {
				"etched.text6": { text: "级攻击" },
				"etched.text9": { text: "级强攻" },
				"dialog.tavern.text24": { text: "武将{0}" },
				"dialog.ancientCity.text37": { text: "《{0}》" },
				"playerinfo.count1": { text: "万" },
			},
		},
		Items: {
			Items: {
				1: {
					name: "sword",
					icon: "Item/sword.png",
					qualityType: 5,
					Content: [{ content: "a sharp one" }],
				},
				2: { name: "stick", icon: "Item/stick.png", qualityType: 1 },
			},
		},
		General: { General: { 27: { name: "$&", icon: "General/27.png" } } },
		Material: { Material: { 3: { name: "wood", icon: "Item/Wood.png" } } },
		Etcheds: {
			Etched: {
				[Kind.ATTACK]: {
					type: Kind.ATTACK,
					Level: {
						1: { ident: 1, level: 1, quality: 1, icon: "s1.png", value: 1 },
						2: { ident: 2, level: 2, quality: 2, icon: "s2.png", value: 2 },
						3: { ident: 3, level: 3, quality: 3, icon: "s3.png", value: 3 },
					},
				},
			},
		},
		Famous: { Famous: { 1: { name: "cup", icon: "Famous/cup.png" } } },
		AttStone: {
			AttStone: {
				1: { name: "ruby", icon: "r.png", qualityType: 5, content: "warm" },
			},
		},
		ExclusiveWeaponDrawing: {
			ExclusiveWeaponDrawing: { 1: { name: "plan", icon: "p.png", desc: "" } },
		},
		CityFacade: { CityFacade: { 2: { name: "snow", file: "snow" } } },
	}),
);

beforeEach(() =>
	giveRole({
		level: 30,
		money: 1_234_567,
		gold: 88,
		rewardResource: { meatNum: 5, wineNum: 7 },
		material: {
			// The two counters use different factors, 10 and 2, so a result shows which of them
			// was asked.
			getMaterialCountByMaterialId: (id) => 10 * id,
			getResourceCount: (...[kind, id = 0]: number[]) =>
				kind === Kind.CLOTH ? 12 : 2 * id,
		},
	}),
);

// For resources the number is the amount: 500 silver, count 2, at level 30 gives 500 * 30 * 2 =
// 30000. A multiplier other than 1 switches the level off and is not applied itself, hence 500 * 2
// = 1000. Gold stays at 50 because it is not scaled by level here. For items the number is a row,
// and count times multiplier is the amount, so 3 * 2 gives "wood*6". Equipment and drawings keep
// `num` at 1 whatever the amount. A missing row leaves the texts empty but keeps the content and
// colour of the kind.
it.each<[Parameters<typeof Goods.getCostInfo>, Partial<CostInfoData>]>([
	[
		[Kind.COIN, 500],
		{
			name: "silver",
			num: 500,
			desc: "silver*500",
			icon: "images/Cost/silver.png",
			color: BLUE,
			content: "silver!",
		},
	],
	[[Kind.COIN, 500, 2, 1, true], { num: 30000, ident: 500 }],
	[[Kind.COIN, 500, 2, 2, true], { num: 1000 }],
	[[Kind.COIN, 3, 0.5], { num: 1.5, desc: "silver*1" }],
	[
		[Kind.GOLD, 50, 1, 1, true],
		{ num: 50, icon: "images/Cost/small_gold.png" },
	],
	[
		[Kind.MATERIAL, 3, 3, 2],
		{ num: 6, desc: "wood*6", icon: "images/Item/Wood.png", color: BLUE },
	],
	[
		[Kind.EQUIPMENT, 1, 5],
		{
			num: 1,
			desc: "sword",
			color: RED,
			originColor: "#ff3333",
			content: "a sharp one",
		},
	],
	[[Kind.EQUIPMENT, 1, 1, 1, false, true], { color: LIGHT_RED }],
	[[Kind.GENERAL, 27], { desc: "武将$&", color: WHITE }],
	[[Kind.ATTACK, 1], { name: "1级攻击", icon: "images/Item/s1.png" }],
	[[Kind.ATTACK, 2], { name: "2级强攻", desc: "2级强攻*1" }],
	[[Kind.RARE, 1, 4], { name: "cup", desc: "《cup》*4", num: 4 }],
	[[Kind.EX_DRAWING, 1, 9], { num: 1, desc: "plan*9", color: 0x33ff33 }],
	[[Kind.CITYFACADE, 2], { icon: "images/MapBg/AreaIcon/snow_1" }],
	[
		[Kind.MATERIAL, 404, 7],
		{ name: "", desc: "", icon: "", num: 1, content: "material!", color: BLUE },
	],
	[[9999, 7], { name: "", num: 1, content: null, ident: 7, type: 9999 }],
])("describes %j", (goods, info) => {
	// Compares the listed fields only, so a case names just what it is about.
	expect(Goods.getCostInfo(...goods)).toMatchObject(info);
});

// Here gold does scale with the level, 50 * 30 = 1500, unlike in `getCostInfo`. Silver gives 10 *
// 30 * 2 = 600, and equipment with amount 0 counts as one piece.
it.each<[Parameters<typeof Goods.getCostInfoNew>, Partial<CostInfoData>]>([
	[[Kind.EQUIPMENT, 1, 0], { num: 1, desc: "sword" }],
	[[Kind.COIN, 0, 80], { num: 80, desc: "silver*80" }],
	[[Kind.GOLD, 0, 50, 1, 1, true], { num: 1500 }],
	[[Kind.COIN, 0, 10, 2, 1, true], { num: 600, desc: "silver*600" }],
	[[Kind.MATERIAL, 3, 4], { num: 4, desc: "wood*4", ident: 3 }],
])("describes %j with its amount apart", (goods, info) => {
	expect(Goods.getCostInfoNew(...goods)).toMatchObject(info);
});

it("gives resources of activities once a level when told so", () => {
	const num = (...reward: [number, number, number]) =>
		Goods.getActivityCostData(reward).num;
	expect(num(Kind.COIN, 0, 100)).toBe(100);
	// Any number but 0 in the middle asks for the level: 100 * 30 = 3000.
	expect(num(Kind.COIN, 1, 100)).toBe(3000);
	// Only `num` takes the amount; `desc` was already written for a count of 1.
	expect(Goods.getActivityCostData([Kind.MATERIAL, 3, 3])).toMatchObject({
		num: 3,
		desc: "wood*1",
	});
});

// The texts are picture, name, count, item mark and description. Plain materials get their path in
// lower case, while the drill keeps its capitals and shows its number, 3, as the count. The mark
// depends on the kind alone, so equipment without a row still has "1".
it.each([
	[Kind.MATERIAL, 3, ["images/item/wood.png", "wood", "1", "1", "wood"]],
	[
		Kind.EQUIPMENT,
		1,
		["images/Item/sword.png", "sword", "1", "1", "a sharp one"],
	],
	[Kind.ATTSTONE, 1, ["images/r.png", "ruby", "1", "1", "warm"]],
	[Kind.ELITE_FORCE1, 3, ["images/Item/Wood.png", "wood", "3", "1", "wood"]],
	[
		Kind.COIN,
		12500,
		["images/Cost/silver.png", "silver", "1.2万", "0", "silver!"],
	],
	[Kind.EQUIPMENT, 404, ["", "", "", "1", ""]],
])("lists reward %i, %i", (type, ident, texts) => {
	const list = (...flags: boolean[]) =>
		Goods.getRewardIconPathAndNameAndCount(type, ident, ...flags);
	expect(list(true, true)).toEqual(texts);
	// Without the flags the mark and the description are left out.
	expect(list()).toEqual(texts.slice(0, 3));
});

it("finds pictures", () => {
	// This kind has no row in the cost table, which ends the search before any item is looked up.
	expect(Goods.getIconFile(Kind.WEAPON)).toBe("");
	expect(Goods.getIconFile(Kind.EQUIPMENT, 1)).toBe("images/Item/sword.png");
	expect(Goods.getIconFile(Kind.COIN)).toBe("images/Cost/small_silver.png");
	// The kind exists but the stamp does not; the kind's own picture does not stand in for it.
	expect(Goods.getIconFile(Kind.ATTACK, 404)).toBe("");
});

it("grades items by themselves, else by their kind", () => {
	expect(Goods.getQualityByType(Kind.EQUIPMENT, 1)).toBe(5);
	expect(Goods.getQualityByType(Kind.EQUIPMENT)).toBe(1);
	// Materials have no quality of their own, so row 3 takes the 2 of its kind.
	expect(Goods.getQualityByType(Kind.MATERIAL, 3)).toBe(2);
	// Drawings have a fixed quality, so even a row that does not exist gives 4.
	expect(Goods.getQualityByType(Kind.EX_DRAWING, 404)).toBe(4);
	expect(Goods.getQualityByType(9999, 3)).toBe(1);
});

it("names stamps by the codes of mails too", () => {
	expect(Goods.getEtchName(Kind.ATTACK, 0)).toBe("");
	expect(Goods.getEtchName(Kind.ATTACK, 2)).toBe("2级强攻");
	// Code 53 stands for an improved attack stamp. The name is improved even when the stamp is
	// unknown, and then lacks its level.
	expect(Goods.getEtchName(53, 404)).toBe("级强攻");
	expect(Goods.getEtchName(53, 1)).toBe("1级强攻");
	// By its kind, `getEtchName` calls the stamp of quality 2 improved but not the one of quality
	// 3, whereas `getCostInfo` uses the improved name for quality 3 as well.
	expect(Goods.getEtchName(Kind.ATTACK, 3)).toBe("3级攻击");
	expect(Goods.getCostInfo(Kind.ATTACK, 3).name).toBe("3级强攻");
});

it("takes quality 0 as it stands, and an empty one for 1", () => {
	const kinds = [Kind.FOOD, Kind.GENERAL];
	expect(kinds.map((one) => Goods.getQualityByType(one))).toEqual([0, 1]);
});

it("knows the role's stocks", () => {
	expect(Goods.getResourceNum(Kind.GOLD)).toBe(88);
	expect(Goods.getResourceNum(Kind.MEAT)).toBe(5);
	expect(Goods.getResourceNum(Kind.CLOTH)).toBe(12);
	// Without a row the id is 0, and 2 * 0 gives 0; row 3 gives 2 * 3 = 6.
	expect(Goods.getResourceNum(Kind.TOKEN)).toBe(0);
	expect(Goods.getResourceNum(Kind.TOKEN, 3)).toBe(6);
	// Counted as a material by its row, 10 * 3, and not through `getResourceCount`.
	expect(Goods.getResourceNum(Kind.MILITARY_BOOK_FRAGS, 3)).toBe(30);
	expect(Goods.getMaterialNumById(Kind.WINE)).toBe(7);
	expect(Goods.getMaterialNumById(Kind.GOLD)).toBe(-1);
	// 1,234,567 is 123.4567 times ten thousand; the decimals are cut, since rounding would give
	// 123.46.
	expect(Goods.getResTypeValue(Kind.COIN)).toBe("123.45万");
	// Kinds other than silver and gold give "0" without a look at the stock.
	expect(Goods.getResTypeValue(Kind.FOOD)).toBe("0");
});
