/*
 * Checks the rules of Formula with worked numbers, mostly on both sides of a limit where a formula
 * changes. Formula is static and reads its tables and the role from the shared app, so the tables
 * are put there once before the tests, and a test that depends on the role gives its own first.
 * Cases that pass all their values as arguments need no role.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { BuildEnum } from "#core/enum/BuildEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { GeneralAvatarTypeEnum } from "#core/enum/GeneralEnum";
import { DEV_STRENGTH, EFFECT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { GeneralStrength } from "#utils/GeneralPower";
import { giveRole, giveTables } from "#utils/testing";
import { Formula } from "./Formula";

/**
 * Makes a row of the rank table from pairs of kind and value. Their order is kept, since Formula
 * reads the first right alone.
 */
const rank = (
	ident: number,
	needExp: number,
	...right: [number, number][]
) => ({
	ident,
	needExp,
	Function: right.map(([funcType, value]) => ({ funcType, value })),
});

// Small tables with just the rows that the tests reach. In the ranks, kind 3 stands for fields and
// kind 4 for mines; rank 2 has its 7 fields in second place on purpose, to show that they do not
// count.
beforeAll(() =>
	giveTables({
		Types: {
			CDGold: [{ Type: { [CDTimeEnum.MILITARY]: { value: 5 } } }],
			MaxLimit: [{ Type: { 13: { value: 3 } } }],
		},
		PrestigeCfg: {
			PrestigeCfg: {
				1: rank(1, 10, [3, 2]),
				2: rank(2, 10, [1, 9], [3, 7]),
				3: rank(3, 10, [3, 4]),
				4: rank(4, 10, [4, 5]),
			},
		},
		PointGeneralLvUp: { PointGeneralLvUp: { 2: { effectAttack: 20 } } },
		General: { General: { 27: { icon: "General/lu_zhi.png" } } },
		MajestyHead: { Head: { 5: { icon: "Head/crown.jpg" } } },
	}),
);

/** A role whose buildings have these levels. */
function giveCity(level: number, buildings: Record<number, number> = {}) {
	giveRole({
		level,
		mainCity: {
			// A building that is not listed has level 0, which Formula takes as not built.
			getBuildLevelById: (id) => buildings[id] ?? 0,
			// The type serves as the id too. For a missing building the id is -1, which then finds
			// level 0 above.
			getBuildIdByBuildType: (type) => (type in buildings ? type : -1),
		},
	});
}

it("prices building levels", () => {
	// 10 * 10 * 10 * 10 / 110 is 90.9, rounded down to 90 and added to the cost of 500.
	expect(Formula.buildLevelUpMoney(10, 9, 500)).toBe("590");
	expect(Formula.buildLevelUpMoney(1, 0, 0)).toBe("0");
	// The five levels are rounded one by one and the cost counts five times: 590 + 609 + 628 + 649
	// + 671.
	expect(Formula.buildLevelUp5Money(10, 9, 500)).toBe("3147");
});

// One gold ends 5 minutes, or 300 s, and a part begun costs a whole gold, so 301 s cost 2.
it.each([
	[0, 0],
	[1, 1],
	[300, 1],
	[301, 2],
	[7200, 24],
])("ends a cool-down of %i s for %i gold", (seconds, gold) => {
	expect(Formula.getKillCDGold(CDTimeEnum.MILITARY, seconds)).toBe(gold);
	// The table has no row for this kind, so it costs nothing however long it lasts.
	expect(Formula.getKillCDGold(CDTimeEnum.TRAVEL, seconds)).toBe(0);
});

// The price rises by 50 after three purchases: 1 to 3 give 50 and 4 gives 100. At 28 it reaches 50
// + 50 * 9 = 500 and stays there.
it.each([
	[0, 0],
	[1, 50],
	[3, 50],
	[4, 100],
	[28, 500],
	[90, 500],
])("sells orders after %i purchases for %i gold", (bought, gold) => {
	expect(Formula.getBuyOrderCost(bought)).toBe(gold);
});

describe("caps", () => {
	// The first three levels end a piece of the formula, and 151 is the first on the last piece, a
	// polynomial of the fourth degree.
	it.each([
		[100, 100_000_000],
		[130, 190_000_000],
		[150, 500_000_000],
		[151, 526_329_702],
	])("holds silver in a store of level %i", (level, silver) => {
		expect(Formula._getMaxCoin(level)).toBe(silver);
		// The wharf is left out, so the role's cap equals that of the store alone.
		giveCity(1, { [BuildEnum.COIN_STORE]: level });
		expect(Formula.getMaxCoin()).toBe(silver);
	});

	it("counts the wharf once it stands", () => {
		// A store of level 0 still holds 30,000,000, and the wharf of level 100 adds 100,000,000.
		// A wharf of level 0 would add nothing.
		giveCity(1, { [BuildEnum.COIN_STORE]: 0, [BuildEnum.CARGO_WHARF]: 100 });
		expect(Formula.getMaxCoin()).toBe(130_000_000);
	});

	// The haven counts only from level 130: at 99 and 100 its 10 levels change nothing, while at
	// 130 they give 10,000 * (200 * 140 - 18,000).
	it.each([
		[99, 10, 19_840_000],
		[100, 10, 20_000_000],
		[130, 10, 100_000_000],
		[201, 0, 223_000_000],
	])("holds food at level %i with a haven of %i", (level, haven, food) => {
		giveCity(level, { [BuildEnum.HAVEN]: haven });
		expect(Formula.foodUpLimit()).toBe(food);
	});

	// A level adds 4,000 up to 100, then 20,000 up to 200, then 200,000 up to 250; above that the
	// amount stays the same.
	it.each([
		[100, 400_000],
		[200, 2_400_000],
		[250, 12_400_000],
		[300, 12_400_000],
	])("lets a market of level %i trade food", (level, food) => {
		expect(Formula.getTradeFoodNum(level)).toBe(food);
	});

	it.each([
		[220, 50],
		[221, 51],
		[225, 55],
	])("keeps flags at level %i", (level, flags) => {
		giveCity(level);
		expect(Formula.maxFlagNum()).toBe(flags);
	});
});

// The limits are inclusive, so 80 still has the first price and 81 the second. Level 1000 is past
// the last limit of 999 and gives 0.
it.each([
	[80, 100],
	[81, 200],
	[180, 400],
	[181, 1000],
	[1000, 0],
])("develops a city of level %i for %i silver", (level, price) => {
	giveCity(1, { [BuildEnum.MAIN_CITY]: level });
	expect(Formula.devCost(DEV_STRENGTH.SILVER)).toBe(price);
	expect(Formula.devCost(DEV_STRENGTH.GOLD)).toBe(100);
});

it("reads fields and mines from the rank, by its first right alone", () => {
	giveRole({});
	// Without prestigeInfo both counts fall back to 1.
	expect([Formula.getFieldNums(), Formula.getOreNums()]).toEqual([1, 1]);
	giveRole({ prestigeInfo: { exp: 15 } });
	expect(Formula.getFieldNums()).toBe(2);
	giveRole({ prestigeInfo: { exp: 1000 } });
	// Rank 4 says nothing of fields, so the 4 of rank 3 stays in force.
	expect([Formula.getFieldNums(), Formula.getOreNums()]).toEqual([4, 5]);
	// Rank 2 would come first with its 7 fields if its second right counted.
	expect(Formula.getNextFieldOfficial(2)?.ident).toBe(3);
	expect(Formula.getNextFieldOfficial(4)).toBeUndefined();
	expect(Formula.getNextOreOfficial(1)?.ident).toBe(4);
});

// Level 10 gives 20 * 11 + 50 = 270. Level 100 would give 2520 and is held at 2500; past 800 it
// grows by 8 a level.
it.each([
	[0, 20],
	[10, 270],
	[100, 2500],
	[800, 2500],
	[801, 2508],
])("fills level %i of the lord with %i experience", (level, exp) => {
	expect(Formula.getMasterTotalExp(level)).toBe(exp);
});

it("takes a general's experience from the table's rate", () => {
	// The level squared times the 3 from the MaxLimit table.
	expect(Formula.getGeneralUpgradeExp(10)).toBe(300);
});

// The cap rises by 500 at levels that end in 1, from 151 on, and reaches its end at 261.
it.each([
	[150, 500],
	[151, 1000],
	[261, 6500],
	[400, 6500],
])("caps the blessing at level %i at %i", (level, blessing) => {
	expect(Formula.getBlessLevel(level)).toBe(blessing);
});

// At level 240 the base is 1600 * 23 = 36,800, so a blessing of the same size makes half of the
// whole and adds 1.2 / 2 to the 0.5. Above 270 the blessing passed in is not read.
it.each([
	[150, 0, 0.8],
	[200, 0, 0.6],
	[240, 0, 0.5],
	[240, 36_800, 1.1],
	[270, 0, 120 / 270],
	[272, 0, 120 / 270 + 7798.8 / 48_099],
])("blesses level %i with %i at a rate", (level, blessing, rate) => {
	expect(Formula.getBlessRate(level, blessing)).toBeCloseTo(rate, 10);
});

// The rate drops from level 9 to level 10, since the bonus of 0.012 ends there. It stops growing
// at level 99.
it.each([
	[0, 0.014],
	[9, 0.032],
	[10, 0.022],
	[30, 0.043],
	[70, 0.169],
	[99, 0.256],
	[300, 0.256],
])("rates nobility %i", (level, rate) => {
	expect(Formula.getNobilityRate(level)).toBeCloseTo(rate, 10);
});

it("finds portraits", () => {
	const { INIT_GENERAL, BUY_IMG } = GeneralAvatarTypeEnum;
	// Id 0 means the default portrait, 27, which comes from the general table whatever the type.
	expect(Formula.generalIcon(BUY_IMG, 0)).toBe("images/General/lu_zhi");
	expect(Formula.generalIcon(BUY_IMG, 5)).toBe("images/Head/crown");
	// The type decides the table: 5 is a head of the lord and no general, so nothing is found.
	expect(Formula.generalIcon(INIT_GENERAL, 5)).toBeUndefined();
});

describe("power of a general", () => {
	// All strengths are zero, so a case shows only what its own fields add.
	const nobody: GeneralStrength = {
		leader: 0,
		attack: 0,
		mental: 0,
		tavern_add_attack: 0,
		tavern_add_leader: 0,
		tavern_add_mentality: 0,
		leader_atk: 0,
		leader_atk_def: 0,
		policy_atk: 0,
		policy_atk_def: 0,
		attack_atk: 0,
		attack_atk_def: 0,
		crit_rate: 0,
		beat_back_rate: 0,
		dec_injury_rate: 0,
		transfer_soldier_times: 0,
		skill_level: 0,
		max_soldiers: 0,
		sworn_addon: new Map(),
	};
	const none = { forceValue: 0, forceRate: 0 };
	// Has the fields that Formula collects as gains, all at zero, so that nothing of the role's
	// adds to a general's power.
	const role = {
		level: 0,
		pointLevel: 0,
		confidant: none,
		medal: none,
		tech: none,
		militaryBook: none,
		cityShape: none,
		stable: {
			horseForceValue: {
				horse_general_attr: 0,
				horse_eq_attr: 0,
				horse_ext_attr: 0,
				horse_rate_attr: 0,
			},
		},
		general: { soulForceValue: 0, getGeneralById: () => undefined },
	};

	// The officers' rate is held at 0 to keep it out of the sums, and console.debug is silenced
	// because Formula logs the powers it computes.
	beforeEach(() => {
		vi.spyOn(console, "debug").mockImplementation(() => {});
		vi.spyOn(
			app.staticData.prestigeConfig,
			"getOfficerForceRate",
		).mockReturnValue(0);
	});

	it("is 0 for a general that the role has not", () => {
		giveRole(role);
		expect(Formula.computeGeneralPower(1)).toBe(0);
	});

	it.each([
		[{ skill_level: 9 }, 180],
		[{ skill_level: 10 }, 280],
		[{ skill_level: 25 }, 660],
		[{ leader: 5, tavern_add_leader: 2, max_soldiers: 250 }, 8],
		[{ leader_atk: 300, attack_atk_def: 299 }, 3],
		[{ leader: 100, transfer_soldier_times: 9 }, 180],
		[
			{
				sworn_addon: new Map([
					[EFFECT_TYPE.LEADER, 10],
					[EFFECT_TYPE.ALL_ATTACK, 50],
					[EFFECT_TYPE.CRIT_PROBABILITY, 8],
				]),
			},
			13,
		],
	])("counts %o as %i", (gifts, power) => {
		// The general is passed in, so the role's getGeneralById is not asked; the role is still
		// needed for the gains.
		giveRole(role);
		expect(Formula.computeGeneralPower(1, { ...nobody, ...gifts })).toBe(power);
	});

	it("grows with what the role has achieved", () => {
		// The role's militaryBook is zero, so the sums in fightForceAttrs take its place. Point
		// level 2 finds effectAttack 20, which becomes the rate of 0.2. The result, 148 * 1.7 =
		// 251.6, is expected as 251.
		giveRole({
			...role,
			level: 100,
			pointLevel: 2,
			medal: { forceValue: 1500, forceRate: 1 },
			general: {
				soulForceValue: 150,
				fightForceAttrs: { bookRate: 0.6, bookVal: 300 },
			},
		});
		// 100 + (1500 + 150 + 300) / 150 + 35, times 1 + 0.5 + 0.2 / 2 + 0.6 / 6
		expect(Formula.computeGeneralPower(1, { ...nobody, leader: 100 })).toBe(
			251,
		);
	});
});
