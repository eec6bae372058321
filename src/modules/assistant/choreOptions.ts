/*
 * Describes the options that the settings panel of each chore offers, and which view shows them.
 * The entries of CHORE_OPTIONS are functions because texts, locks and hidden boxes depend on
 * app.role and app.staticData, which are read anew at each call. Two helpers build the groups:
 * choice numbers its options so that one slot tells which holds, while switches gives each box the
 * value OPEN and leaves the slot to the caller.
 */
import type { SlotName } from "#cache/assistant/AssistantData";
import { campSlot } from "#cache/assistant/finishRequest";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	ASSISTANT_SET_STATE,
	ASSISTANT_TYPE as Chore,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { langById } from "#static_data/lang";

const { CLOSE, OPEN } = ASSISTANT_SET_STATE;
const FINAL_DRAW_LEVEL = 230;

/** A box to tick. Ticked, it puts `value` into its slot; a slot of which none is ticked gets 0. */
export interface Option {
	readonly text: string;
	readonly picture?: string;
	/** Without one, the choice isn't stored. */
	readonly slot?: SlotName;
	readonly value: number;
	/** What the slot counts as while it is unset. */
	readonly unset?: number;
	readonly isHidden?: boolean;
	readonly isLocked?: boolean;
}

export interface OptionGroup {
	readonly title: string;
	/** Exactly one of its options holds. */
	readonly isChoice: boolean;
	readonly options: readonly Option[];
}

/**
 * The value of an option is `first` plus its place. LEVY passes 1 for both numbers, so its four
 * texts store 1 to 4 and an unset slot counts as 1, the first text. With the defaults, values
 * begin at 0 and the first option holds while nothing is stored.
 */
const choice = (
	title: string,
	slot: SlotName | undefined,
	texts: readonly string[],
	unset = 0,
	first = 0,
): OptionGroup => ({
	title,
	isChoice: true,
	options: texts.map((text, i) => ({ text, slot, value: first + i, unset })),
});

/**
 * Callers can't pass a value, as a ticked box here stands for OPEN.
 */
const switches = (
	title: string,
	...options: Omit<Option, "value">[]
): OptionGroup => ({
	title,
	isChoice: false,
	options: options.map((option) => ({ ...option, value: OPEN })),
});

const namesOf = (rows: readonly { readonly name: string }[]) =>
	rows.map(({ name }) => name);

function delegate(): OptionGroup[] {
	const { level, purpleGeneralStatus, supremacy } = app.role;
	// The level that the third box needs depends on the supremacy skill. Without the skill it is
	// 230: at 229 the box is locked, at 230 it is open unless purpleGeneralStatus locks it.
	const finalLevel = supremacy.isSupremacySkill
		? CommonConfig.FINAL_APPOINT_LIMIT_LEVEL
		: FINAL_DRAW_LEVEL;
	return [
		switches(
			"委任",
			{ text: langById(3006), slot: "s0" },
			{ text: langById(3005), slot: "s1" },
			{
				text: langById(3007),
				slot: "s3",
				isLocked: purpleGeneralStatus || level < finalLevel,
			},
		),
		choice(
			langById(7357),
			undefined,
			[7358, 7359, 7360].map((id) => langById(id)),
		),
	];
}

function jar(): OptionGroup[] {
	const { level, purpleGeneralStatus, supremacy } = app.role;
	// Matched to the texts by place, so both lists must keep the same order and length.
	const locks = [false, false, purpleGeneralStatus, supremacy.isSupremacySkill];
	const group = choice(
		"陶罐",
		"s0",
		[7379, 7380, 7381, 30044].map((id) => langById(id)),
	);
	// Option i belongs to table row i + 1. If that row is missing, its level counts as 0 and
	// doesn't hide the option.
	const options = group.options.map((option, i) => ({
		...option,
		picture: `ui/jars/jar_${i}`,
		isLocked: locks[i],
		isHidden:
			level < (app.staticData.hitTankJson.getItemById(i + 1)?.beginLv ?? 0) ||
			(i === 3 && supremacy.isSupremacySkill),
	}));
	return [{ ...group, options }];
}

/** What the settings panel of each chore offers. */
export const CHORE_OPTIONS: Readonly<Record<number, () => OptionGroup[]>> = {
	[Chore.LEVY]: () => [
		choice("征收次数", "s0", ["一次", "两次", "三次", "四次"], 1, 1),
	],
	[Chore.PATROL]: () => [
		choice("刷新行人", "s0", ["不刷新", "免费时刷新"]),
		choice("行人请主公定夺时", "s1", ["选第一项", "选第二项", "选第三项"]),
	],
	[Chore.HUNT]: () => [
		switches("狩猎", { text: "免费时改为林间行猎", slot: "s0", unset: OPEN }),
	],
	[Chore.JAR]: jar,
	// Both slots store a place in the list, not an id, so a change in the order of the rows would
	// change what a stored choice means.
	[Chore.INVEST]: () => [
		choice("开发项目", "s0", namesOf(app.staticData.cityDevelopJson.rows)),
		choice(
			"投资规模",
			"s1",
			namesOf(Object.values(app.staticData.types.getCityDevelopTypes())),
		),
	],
	[Chore.DELEGATE]: delegate,
	// While the slot is unset, the box counts as ticked.
	[Chore.PIRATE]: () => [
		switches("劫掠", { text: "只劫战力低于自己的", slot: "s0", unset: OPEN }),
	],
	// Unset counts as 1, which is the second text.
	[Chore.TRAIL_TOWER]: () => [
		choice("扫荡之后", "s0", ["到此为止", "再闯一层", "鼓舞后再闯一层"], 1),
	],
	// One box for each row of the table. Only an explicit false in eliteCanAttackMap locks a camp;
	// one without an entry is judged by level alone.
	[Chore.ELITE_CAMP]: () => [
		switches(
			"扫荡的战役",
			...app.staticData.eliteCfg.rows.map(({ ident, name, needLevel }) => ({
				text: name,
				slot: campSlot(ident),
				isLocked:
					app.role.level < needLevel ||
					app.role.assistant.eliteCanAttackMap.get(ident) === false,
			})),
		),
	],
	[Chore.CITY_FIGHT]: () => [
		switches("城池争夺", { text: "自动参战", slot: "s0", unset: CLOSE }),
	],
	[Chore.TRAVELING]: () => [
		switches(
			"游历",
			{ text: "次数用完后购买", slot: "s0" },
			{ text: "花元宝刷新", slot: "s1" },
		),
		choice("路程", "s2", ["近途", "中途", "远途"]),
	],
};

/** The panel of a chore that has options. */
export function panelOf(chore: number) {
	// Chores without a panel of their own get the common one, even those that CHORE_OPTIONS
	// doesn't list, so a caller has to know already that there are options.
	if (chore === Chore.DELEGATE) return V.ASSISTANT_SET_DELEGATE;
	return chore === Chore.JAR ? V.ASSISTANT_SET_JAR : V.ASSISTANT_SET_VIEW;
}
