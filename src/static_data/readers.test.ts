/*
 * Tests the table readers on two kinds of data: the tables that `loadTestTables` gives, kept in
 * `data` for all tests, and small hand-made ones whose answers can be worked out by eye. What many
 * readers answer depends on the role, so `role` sets one up before each test and again inside
 * those that need another. Tests of skill texts also swap `app.staticData` for a small table and
 * put `data` back afterwards.
 */
import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import { ColorConfig } from "#core/config/ColorConfig";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { COLOR_STYLE, COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { sum } from "#utils/sum";
import { giveRole } from "#utils/testing";
import { CommonTypeJson } from "./CommonTypeJson";
import { GeneralJson } from "./GeneralJson";
import { GeneralJsonData } from "./GeneralJsonData";
import { RedLandMapJson } from "./RedLandMapJson";
import { SkillJson } from "./SkillJson";
import { SkillUpgradeJson } from "./SkillUpgradeJson";
import type { StaticData } from "./StaticData";

let data: StaticData;

/** A role of Shu that has only this much. */
function role(parts: Parameters<typeof giveRole>[0]): void {
	// `parts` is spread last and replaces whole entries without merging them: who passes
	// `supremacy` or `general` must give everything in it that the reader under test asks for.
	const general = { generalList: new Map(), recruitList: new Map() };
	const supremacy = { isSupremacySkill: false, isClosed: () => false };
	giveRole({ countryId: COUNTRY_TYPE.SHU, supremacy, general, ...parts });
}

/** Rows as a table has them, each below its `ident`. */
const rows = (...list: readonly { readonly ident: number }[]) =>
	Object.fromEntries(list.map((row) => [row.ident, row]));

beforeAll(async () => {
	data = await loadTestTables();
});
// A country or supremacy flag set by one test would otherwise change the answers in the next.
beforeEach(() => role({}));

describe("generals", () => {
	// The three rows form a chain, 11 to 12 to 30, in one family. The last digit is the quality,
	// so 12 has quality 2 and 30 has quality 0.
	const form = (ident: number, nextId: number) => ({
		ident,
		nextId,
		familyKey: 30,
		qualityType: ident % 10,
	});
	const reader = new GeneralJson(
		{ General: rows(form(11, 12), form(12, 30), form(30, 0)) },
		"General",
	);

	it.each([
		["his first form", 11, true],
		["his last form", 30, true],
		["somebody else", 99, false],
	])("are held by a role that has %s", (_, held, answer) => {
		// The role holds a single form, yet the answer must be the same for all three idents:
		// holding any form of the family counts as having the general. 99 is outside the family.
		const generalList = new Map([[held, {}]]);
		role({ general: { generalList, recruitList: new Map() } });
		for (const ident of [11, 12, 30])
			expect(reader.hasGeneral(ident)).toBe(answer);
	});

	it("form one family in table order", () => {
		expect(reader.getGeneralListByFamilyKey(30)).toEqual([11, 12, 30]);
		expect(reader.getGeneralByFamilyKeyAndQuality(30, 2)?.ident).toBe(12);
		// The form before is the one whose `nextId` points here: 11 leads to 12, and nothing leads
		// to 11.
		expect(reader.getPreGeneralByIdent(12)?.ident).toBe(11);
		expect(reader.getPreGeneralByIdent(11)).toBeUndefined();
	});

	it.each([
		["Wei", 1447, COUNTRY_TYPE.WEI],
		["Shu", 1490, COUNTRY_TYPE.SHU],
		["Wu", 1467, COUNTRY_TYPE.WU],
	])("count %s as the role does", (_, ident, country) => {
		const row = data.general.getGeneralById(ident);
		expect(row && new GeneralJsonData(row).country).toBe(country);
	});
});

describe("skills", () => {
	const skill = (ident: number, tooltip: string, effects: object) => ({
		ident,
		tooltip,
		Effect: {},
		...effects,
	});
	// Each text tries one case of filling placeholders: a percentage, two values in swapped order,
	// a number that no effect supplies, and a skill without a row in `skillUpgrade`.
	const skills = new SkillJson(
		{
			Skill: rows(
				skill(1, "{1%}", { Effect: { 1: { value: 2 } } }),
				skill(2, "{2}与{1}", { Buff: { 1: { effectValue: 10 } } }),
				skill(3, "{1}与{3}", { Effect: { 1: { value: 1 } } }),
				skill(4, "{1}", { Effect: { 1: { value: 1 } } }),
			),
		},
		"Skill",
	);
	const Level = [
		{ value1: 0.005, value2: -3 },
		{ value1: 0.04, value2: -4 },
	];
	// Only skills 1 to 3 get growth; skill 4 is left out on purpose, so its `{1}` must stay as it
	// is.
	const grown = (ident: number) => ({
		ident,
		Effect: [{ effectId: 1, Level }],
	});
	const skillUpgrade = new SkillUpgradeJson(
		{ SkillUpgrade: rows(grown(1), grown(2), grown(3)) },
		"SkillUpgrade",
	);

	// The numbers come out when levels 10 and 20 take the second row of `Level` and the others the
	// first. Level 25 gives 23 × 0.005 + 2 × 0.04 = 0.195, which is 19.5 percent, or 39 with the
	// base value 2. Level 10 gives 9 × 0.005 + 0.04 = 0.085, times 10 is 0.85, and 9 × 3 + 4 = 31
	// for the second value, its minus dropped.
	it.each([
		["a share of the base value", 1, 25, false, "39"],
		["a share by itself", 1, 25, true, "19.5"],
		["nothing at level 0", 1, 0, false, "0"],
		["both values of a buff without signs", 2, 10, false, "31与0.85"],
		["nothing after a missing effect", 3, 1, false, "0.005与{3}"],
		["no numbers without levels", 4, 9, false, "{1}"],
	])("tell %s", (_, id, level, raw, text) => {
		// The growth of a skill is looked up through the shared `app`, not handed to the reader,
		// so the small table has to stand there during the call.
		Object.assign(app, { staticData: { skillUpgrade } });
		expect(skills.getSkillDescById(id, level, raw)).toBe(text);
		Object.assign(app, { staticData: data });
	});

	it("come from the second set while the server plays by it", () => {
		const { skill: plain } = data;
		role({ supremacy: { isSupremacySkill: true } });
		// `data.skill` is chosen at each access by the role's flag. Going back must give the very
		// same reader as before, so `toBe` compares identity and not content.
		expect(data.skill).not.toBe(plain);
		expect(data.skill.getSkillNameById(1)).toBe(plain.getSkillNameById(1));
		role({ supremacy: { isSupremacySkill: false } });
		expect(data.skill).toBe(plain);
	});
});

describe("types", () => {
	// Wraps rows as a section of the types table: a list with one entry, whose `Type` numbers the
	// rows from 1. The position in the call is therefore the id that the tests ask for.
	const section = (...list: readonly object[]) => [
		{ Type: Object.fromEntries(list.map((row, i) => [i + 1, row])) },
	];
	const band = (ident: number, minValue: number, maxValue: number) => ({
		ident,
		name: `band ${ident}`,
		minValue,
		maxValue,
	});
	// The result of `JSON.parse` is untyped, which lets sections with only the fields needed here
	// pass as a whole table.
	const types = new CommonTypeJson(
		JSON.parse(
			JSON.stringify({
				AttackQuotiety: section(
					{ min: 0, max: 10, name: "D", color: "0x112233" },
					{ min: 10, max: 20, name: "C", color: "0x445566" },
				),
				Rate: section(
					{ min: 0, max: 0.1, name: "rare", ident: 1 },
					{ min: 0.1, max: 1, name: "often", ident: 2 },
				),
				ThreeValue: section(band(2, 0, 10), band(7, 20, 30)),
				ItemQuality: section({ color: "0xa4c7d9" }, {}, { color: "0x3ab683" }),
				CDGold: section({ value: 1, max: 5 }),
				Position: section({ right: "1,2,123" }, { right: "3,12" }),
				Cost: section({ icon96: "", icon72: "Item/b.png", name: "" }, {}),
			}),
		),
	);

	// The bounds differ by kind. An attack value of 10 already belongs to the grade that starts
	// there, while a rate of 0.1 still belongs to the one that ends there. A base value above all
	// bands takes the last band, but one in a gap, such as 15 between 10 and 20, has no name.
	it.each([
		["the upper bound opens the next grade", types.getAttackQuality(10), "C"],
		["beyond all grades", types.getAttackQuality(20).name, "E"],
		["a rate's upper bound is its own", types.getRateString(0.1), "rare"],
		["far above the bands", types.getBaseValueNameAndColor(999), "band 7"],
		["between two bands", types.getBaseValueNameAndColor(15), undefined],
	])("grade %s", (_, answer, name) => {
		expect(typeof answer === "string" ? answer : answer.name).toBe(name);
	});

	it("take the colour of a grade from the qualities", () => {
		// The bands have no colour of their own: ident 2 gets that of quality row 1, and ident 7
		// that of row 3. Quality 9 has no row and falls back to white, and the dialog style has a
		// colour that isn't in the table.
		expect(types.getBaseValueNameAndColor(5).color).toBe(0xa4c7d9);
		expect(types.getBaseValueNameAndColor(25).color).toBe(0x3ab683);
		expect(types.getQualityColor(9)).toBe(ColorConfig.WHITE);
		expect(types.getQualityColor(3, COLOR_STYLE.STYLE_DLG)).toBe(0x1a724c);
	});

	it("price a started minute whole, and an unknown cool-down not at all", () => {
		// With a value of 1 a minute, 60 seconds cost 1 and 61 cost 2. Type 2 has no row, so its
		// price is 0.
		expect(types.getKillCdCost(1, 60)).toBe(1);
		expect(types.getKillCdCost(1, 61)).toBe(2);
		expect(types.getKillCdCost(2, 61)).toBe(0);
	});

	it("don't take right 12 for a part of 123", () => {
		// The rights are one text, "1,2,123", in which a plain search for 12 would succeed inside
		// 123. They must be compared as whole entries.
		expect(types.isLegionRight(1, 12)).toBe(false);
		expect(types.isLegionRight(2, 12)).toBe(true);
	});

	it("find the best picture that there is", () => {
		// An empty path counts as no picture, so the search goes on from `icon96` to `icon72`. A
		// row without either gives an empty text.
		expect(types.getCostTypeIconPath(1)).toBe("Item/b.png");
		expect(types.getCostTypeIconPath(2)).toBe("");
	});
});

describe("official ranks", () => {
	it("follow experience from the first point to beyond the last", () => {
		const { prestigeConfig: ranks } = data;
		const [first, second] = ranks.official;
		// `needExp` is what a single rank takes, not a running total, so the last rank is full
		// only at the sum of all rows. Experience equal to the first row's need is already the
		// second rank, with 0 left over.
		const all = sum(ranks.official, (row) => row.needExp);
		const step = first?.needExp ?? 0;
		expect(ranks.getOfficerByExp(0)).toBe(first);
		expect(ranks.getOfficerByExp(step - 1)).toBe(first);
		expect(ranks.getOfficerByExp(step)).toBe(second);
		expect(ranks.getCurrentLevelExp(step + 3)).toBe(3);
		expect(ranks.isMax(step)).toBe(false);
		expect(ranks.isMax(all)).toBe(true);
		expect(ranks.getOfficerByExp(all)).toBe(ranks.official.at(-1));
	});
});

describe("tabs", () => {
	const { MOUDLE_EQUIP_WAR_FLAG, MOUDLE_EQUIP_PRIVATE_WEAPON } = MOUDLE_TYPE;
	const flags = (count: number) => ({
		flagsBagList: new Map(Array.from({ length: count }, (_, i) => [i, {}])),
	});

	// The war flag tab appears from level 220, or earlier for a role with at least one flag. The
	// private weapon tab is tried under supremacy skills and appears from level 240.
	it.each([
		["a flag below the level", 219, 1, false, MOUDLE_EQUIP_WAR_FLAG, true],
		["no flag below the level", 219, 0, false, MOUDLE_EQUIP_WAR_FLAG, false],
		["no flag at the level", 220, 0, false, MOUDLE_EQUIP_WAR_FLAG, true],
		["few levels", 239, 0, true, MOUDLE_EQUIP_PRIVATE_WEAPON, false],
		["enough levels", 240, 0, true, MOUDLE_EQUIP_PRIVATE_WEAPON, true],
	])("with %s", (_, level, flagCount, isSupremacySkill, tab, isShown) => {
		role({
			level,
			equipment: flags(flagCount),
			supremacy: { isSupremacySkill, isClosed: () => false },
		});
		const tabs = data.mainCityDialogConfig.getMenus(1);
		expect(tabs.includes(tab)).toBe(isShown);
	});

	it("belong to one window, and those without a window are their own", () => {
		const { mainCityDialogConfig: windows } = data;
		expect(windows.getGroupId(MOUDLE_EQUIP_WAR_FLAG)).toBe(1);
		// 4711 belongs to no window: it is a group of one, and even level 0 passes its check.
		expect(windows.getMenus(4711)).toEqual([4711]);
		expect(windows.checkLevel(4711, 0)).toBe(true);
	});
});

describe("marches", () => {
	// Two ways lead from S to T: S, A, Y, X, T with four roads and S, B, X, T with three. They
	// meet at X, and no road touches ALONE.
	const S = 1,
		A = 2,
		B = 3,
		Y = 4,
		X = 5,
		T = 6,
		ALONE = 7;
	const city = (ident: number, country = 1) => ({ ident, country, x: 0, y: 0 });
	const road = (fromCity: number, toCity: number) => ({
		fromCity,
		toCity,
		Point: { 1: { x: fromCity, y: 0 }, 2: { x: toCity, y: 0 } },
		Line: { 1: { pathType: 0 }, 2: { pathType: 1 } },
	});
	// A city that isn't in `countries` passes undefined and so gets the default country 1, while
	// an explicit 0 is kept.
	const map = (countries: Readonly<Record<number, number>> = {}) =>
		new RedLandMapJson(
			JSON.parse(
				JSON.stringify({
					Object: rows(
						...[S, A, B, Y, X, T, ALONE].map((id) => city(id, countries[id])),
					),
					Path: [
						road(S, A),
						road(S, B),
						road(A, Y),
						road(B, X),
						road(Y, X),
						road(X, T),
					],
				}),
			),
		);
	const stops = (from: number, to: number, countries = {}) =>
		map(countries)
			.getPath(from, to)
			.map((leg) => leg.toCity.ident);

	it("take the way that the search finds first", () => {
		// The longer way through A and Y is expected although B is shorter: the search takes the
		// first way it finds, not the one with the fewest roads. Without a way, or without a
		// distance to go, the list is empty.
		expect(stops(S, T)).toEqual([A, Y, X, T]);
		expect(stops(S, S)).toEqual([]);
		expect(stops(S, ALONE)).toEqual([]);
	});

	it("into another country pass only their own cities", () => {
		// Y in a third country closes the way through A, so the march goes by B. In the next case
		// X itself is foreign, and as both ways need it, none is left.
		expect(stops(S, T, { T: 2, [T]: 2, [Y]: 3 })).toEqual([B, X, T]);
		expect(stops(S, T, { [T]: 2, [X]: 0 })).toEqual([]);
	});

	it("walk a road back with its points and waters turned round", () => {
		// The table has this road only from S to A. The way back must be made from it, so the
		// points and the types 0, 1 both come in reverse.
		const [leg] = map().getPath(A, S);
		const [there] = map().getPath(S, A);
		expect(leg?.fromCity.ident).toBe(A);
		expect(leg?.path.map(({ x }) => x)).toEqual(
			there?.path.map(({ x }) => x).toReversed(),
		);
		expect(leg?.pathType).toEqual([1, 0]);
	});
});

describe("things that rise by ranks", () => {
	it("add up what every step has given", () => {
		const { exclusiveWeaponAttrs: weapons } = data;
		// From 1, 9 to 2, 0 is one step across a rank. The total after it must be the total before
		// plus what the step itself gives, effect by effect.
		const last = weapons.getTotalAttrs(2, 1, 9, 3, 4, 7);
		const next = weapons.getTotalAttrs(2, 2, 0, 3, 4, 7);
		const step = weapons.getLevelData(2, 2, 0, 3, 4, 7);
		for (const { EffectType, Value } of step) {
			// An effect that the earlier total lacks counts as 0, so one that begins with this
			// step is compared too.
			const sum = (list: typeof last) =>
				list.find((effect) => effect.EffectType === EffectType)?.Value ?? 0;
			expect(sum(next)).toBeCloseTo(sum(last) + Value);
		}
		// With an empty step the loop above would check nothing and still pass.
		expect(step.length).toBeGreaterThan(2);
	});

	it("tell a rank's last level from the very last one", () => {
		const { exclusiveWeaponStruct: weapons, soulSealStruct: seals } = data;
		// Level 9 ends rank 5, but only rank 10 at level 9 ends the weapon. Seals go one level
		// further, to 10.
		expect([weapons.isLevelFull(5, 9), weapons.isFull(5, 9)]).toEqual([
			true,
			false,
		]);
		expect(weapons.isFull(10, 9)).toBe(true);
		expect([seals.isLevelFull(4, 9), seals.isLevelFull(4, 10)]).toEqual([
			false,
			true,
		]);
		expect(seals.getBreakCostByRank(0)).toBe(seals.getItemById(1));
	});

	it("raise a military book only within its rank", () => {
		const { militaryBook: books } = data;
		const need = books.getExpByIdent(2);
		expect(books.getLevelByExpvalue(1, 1, 1, need + 1)).toBe(2);
		expect(books.getLeftExpByExpvalue(1, 1, 1, need + 1)).toBe(1);
		expect(books.getLevelByExpvalue(1, 1, 1, 1e9)).toBe(10);
		// Counts items worth 100 each from no experience to the top. It must be the smallest
		// number that is enough: one item fewer stops at level 9.
		const items = books.getMaxBookExpByBookId(1, 1, 1, 0, 100);
		expect(books.getLevelByExpvalue(1, 1, 1, items * 100)).toBe(10);
		expect(books.getLevelByExpvalue(1, 1, 1, (items - 1) * 100)).toBe(9);
	});
});

describe("campaigns", () => {
	it("follow one another on the main line and the hard one", () => {
		const { campaign } = data;
		expect(campaign.firstCampaign?.ident).toBe(1);
		expect(campaign.getNextCampagins(1).map(({ ident }) => ident)).toContain(2);
		expect(campaign.getPreCampagin(2)?.ident).toBe(1);
		expect(campaign.getNextHardCampagins(201)[0]?.ident).toBe(202);
		expect(campaign.getPreCampagin(202)?.ident).toBe(201);
	});

	it("are open to their own country", () => {
		const sides = (countryId: number) => {
			// The list of next campaigns is filtered by the role's country, so the role must be
			// set before asking. Campaign 29 shows up for Shu and not for Wei.
			role({ countryId });
			return [...data.campaign.campaigns.keys()].flatMap((id) =>
				data.campaign.getNextCampagins(id).map(({ ident }) => ident),
			);
		};
		expect(sides(COUNTRY_TYPE.SHU)).toContain(29);
		expect(sides(COUNTRY_TYPE.WEI)).not.toContain(29);
	});
});

it("opens features by fixed levels until the server plays by supremacy skills", () => {
	// Without supremacy skills the answer is a fixed level, 300, with an `obj` that lets
	// everything pass; with them, the same type comes without that `obj`.
	const type = SUPREMACY_FUNTION_TYPE.SOUL_SEAL_LV_1_2;
	const fixed = data.supremacy.getFunctionInfoByType(type);
	expect(fixed).toMatchObject({ limitLevel: 300, obj: { allways_pass: true } });
	role({ supremacy: { isSupremacySkill: true } });
	expect(data.supremacy.getFunctionInfoByType(type)?.obj).toBeUndefined();
});

it("reaches tournament grades at their first point", () => {
	const { qxIntegralReward: grades } = data;
	const [lowest, second] = grades.rows;
	// One point below the lowest grade there is no row, yet `getGradeIdent` still answers 1.
	// Beyond the last grade the next name is an empty text.
	expect(
		grades.getGradeByIntegral((lowest?.integralMin ?? 0) - 1),
	).toBeUndefined();
	expect(grades.getGradeIdent(-1)).toBe(1);
	expect(grades.getGradeByIntegral(second?.integralMin ?? 0)).toBe(second);
	expect(grades.getGradeNextName(lowest?.integralMin ?? 0)).toBe(second?.name);
	expect(grades.getGradeNextName(1e9)).toBe("");
});

it("reads tables that leave out effects or leave fields empty", () => {
	// `as never` lets rows through that lack fields their types demand. The skill has no `Effect`
	// and the growth no `value2`; at level 1 the text is still 3 × 2 = 6.
	const skills = new SkillJson(
		{
			Skill: { 1: { tooltip: "{1}", Buff: { 1: { effectValue: 2 } } } },
		} as never,
		"Skill",
	);
	const Effect = [{ effectId: 1, Level: [{ value1: 3 }, { value1: 0 }] }];
	const skillUpgrade = new SkillUpgradeJson(
		{ Up: { 1: { Effect } } } as never,
		"Up",
	);
	Object.assign(app, { staticData: { skillUpgrade } });
	const description = skills.getSkillDescById(1, 1);
	Object.assign(app, { staticData: data });
	expect(description).toBe("6");

	const types = new CommonTypeJson({
		Soldier: [{ Type: { 1: { name: "foot", soldierId: 7 } } }],
		RedLandCity: [{ Type: { 1: { isCity: 1 } } }],
		Building: [{ Type: { 1: { name: "" } } }],
	} as never);
	expect(types.getSoldierBysoldierId(7)?.name).toBe("foot");
	expect(types.isNewWorldCity(1)).toBe(true);
	// An empty name counts as none, so the reader gives undefined and not an empty text.
	expect(types.getBuildingType(1, "name")).toBeUndefined();
});
