/*
 * Answers questions about the sections of one table, each holding rows keyed by id. Apart from the
 * dialog palette, lookups go through `getTypesByKey`; the methods then either index by id or scan
 * the rows for the band that contains a value. A miss gives undefined, an empty text or object,
 * zero or a default, depending on the method, and `sureName` and `sureValue` also report it
 * through `nameMissing`. No result is cached here, so each call reads the table again.
 */
import { ColorConfig } from "#core/config/ColorConfig";
import { CommonConfig } from "#core/config/CommonConfig";
import { COLOR_STYLE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { DataTable } from "./DataTable";
import { nameMissing } from "./missing";
import type { Rows, Section, TypesTable } from "./Tables";

type SectionName = keyof TypesTable;
/**
 * Takes the row type out of a section's `Section<Row>`, so that a section name passed as an
 * argument decides the type of the result. `NonNullable` drops the undefined of optional sections,
 * which would otherwise not match.
 */
type RowOf<Name extends SectionName> =
	NonNullable<TypesTable[Name]> extends Section<infer Row> ? Row : never;
type Id = number | string;

/** A grade's name in its colour; neither for a value outside all grades. */
export interface NameAndColor {
	readonly name?: string;
	readonly color?: number;
}

/** Colours of qualities on dialogs, which are lighter than windows. */
const DIALOG_PALETTE: readonly number[] = [
	0xffffff, 0x4b6262, 0x2e8aa8, 0x1a724c, 0x9c9e19, 0xc11e3c, 0x8938da,
	0xbd6632, 0xce881a, 0xc95c13, 0xd33d3d, 0xb48017, 0xbb982f, 0xac8d50,
	0xb29355, 0xaf8153,
];

/** The table "Types": many short lists, from goods and qualities to seasons. */
export class CommonTypeJson extends DataTable<TypesTable> {
	/** All records of a section by id. */
	getTypesByKey<Name extends SectionName>(section: Name): Rows<RowOf<Name>> {
		// The rows of each section have the type that its name tells.
		const rows: unknown = this.data[section]?.[0]?.Type ?? {};
		// An absent section gives an empty object, so an index gives undefined and a scan finds
		// nothing. A present one is handed out itself, not a copy, so callers share it with the
		// table.
		return rows as Rows<RowOf<Name>>;
	}

	getTypeInfo<Name extends SectionName>(section: Name): Rows<RowOf<Name>> {
		return this.getTypesByKey(section);
	}

	getTypesByKeyAndIdent<Name extends SectionName>(
		section: Name,
		id: Id,
	): RowOf<Name> | undefined {
		return this.getTypesByKey(section)[id];
	}

	/**
	 * The same lookup as `getTypesByKeyAndIdent`, with the arguments the other way round.
	 */
	getTypeInfoById<Name extends SectionName>(
		id: Id,
		section: Name,
	): RowOf<Name> | undefined {
		return this.getTypesByKey(section)[id];
	}

	// Qualities

	getQualityColor(
		quality: number,
		style: COLOR_STYLE = COLOR_STYLE.DEFAULT,
	): number {
		// Here the quality is an index into the palette, 0 to 15; 16 gives white. The table is not
		// read for this style.
		if (style === COLOR_STYLE.STYLE_DLG)
			return DIALOG_PALETTE[quality] ?? ColorConfig.WHITE;
		// `Number` reads the hexadecimal text, so "0xffcc66" becomes 16764006. White stands in
		// only for an absent row or colour.
		return Number(this.quality(quality)?.color ?? ColorConfig.WHITE);
	}

	getQualityColorLight(quality: number): number {
		return Number(this.quality(quality)?.colerlight ?? ColorConfig.WHITE);
	}

	getQualityColorLightHex(quality: number): string {
		return cssColor(this.quality(quality)?.colerlight ?? "0xFFFFFF");
	}

	getQualityHtmlColor(quality: number): string {
		// An unknown quality gives an empty text here, whereas `getQualityColorLightHex` gives
		// "#FFFFFF".
		return cssColor(this.quality(quality)?.color ?? "");
	}

	getQualityName(quality: number): string {
		return this.quality(quality)?.name ?? "";
	}

	getItemQuality(quality: number): Partial<RowOf<"ItemQuality">> {
		// The empty object lets callers read a field of an unknown quality without checking the
		// row first.
		return this.quality(quality) ?? {};
	}

	private quality(quality: number): RowOf<"ItemQuality"> | undefined {
		return this.getTypesByKeyAndIdent("ItemQuality", quality);
	}

	// Kinds of goods

	getCostTypeById(kind: Id): RowOf<"Cost"> | undefined;
	getCostTypeById<Field extends keyof RowOf<"Cost">>(
		kind: Id,
		field: Field,
	): RowOf<"Cost">[Field] | undefined;
	getCostTypeById(kind: Id, field?: keyof RowOf<"Cost">): unknown {
		return fieldOf(this.getTypesByKeyAndIdent("Cost", kind), field);
	}

	/** The field as text, empty when there is none. */
	getCostTypeAttrById(kind: Id, field: keyof RowOf<"Cost">): string {
		// `||` also empties falsy values: a field that holds 0 comes back as "", not "0".
		return String(this.getCostTypeById(kind, field) || "");
	}

	/** Below the root of all pictures. */
	getCostTypeIconPath(kind: Id): string {
		const cost = this.getCostTypeById(kind);
		// `||` rather than `??`, so that an empty path also falls through to the next picture.
		return cost?.icon96 || cost?.icon72 || cost?.icon || "";
	}

	// Values by their grade

	getAttackAndRecoveryQuality(
		value: number,
		section: "AttackQuotiety" | "RecoveryQuotiety" = "AttackQuotiety",
	): Required<NameAndColor> {
		// The upper end is excluded, so a value on a border belongs to the higher band: with bands
		// 0 to 10 and 10 to 20, 10 falls into the second. Values outside all bands get the white
		// "E" below.
		const band = Object.values(this.getTypesByKey(section)).find(
			({ min, max }) => min <= value && value < max,
		);
		return band
			? { name: band.name, color: Number(band.color) }
			: { name: "E", color: ColorConfig.WHITE };
	}

	getAttackQuality(value: number): Required<NameAndColor> {
		return this.getAttackAndRecoveryQuality(value);
	}

	getRecoveryQuality(value: number): Required<NameAndColor> {
		return this.getAttackAndRecoveryQuality(value, "RecoveryQuotiety");
	}

	getBaseValueNameAndColor(value: number): NameAndColor {
		return this.gradeOf(value, "ThreeValue");
	}

	getIncValueNameAndColor(value: number): NameAndColor {
		return this.gradeOf(value, "ThreeGrowUp");
	}

	private gradeOf(
		value: number,
		section: "ThreeValue" | "ThreeGrowUp",
	): NameAndColor {
		const bands = Object.values(this.getTypesByKey(section));
		// Integer keys come out in ascending order, so this is the row with the highest id. It has
		// to be the highest band too, because it takes every value from its `maxValue` upwards.
		const top = bands.at(-1);
		const band =
			top && value >= top.maxValue
				? top
				: bands.find(
						({ minValue, maxValue }) => minValue <= value && value <= maxValue,
					);
		// Reached with an empty section, a value below the bands or one in a gap between them.
		if (!band) return {};
		// Two neighbouring ids share a quality, and the lowest is raised to 1: ids 1 to 4 give 1,
		// 5 and 6 give 2, 7 and 8 give 3.
		const quality = Math.max(1, Math.floor((band.ident - 1) / 2));
		return { name: band.name, color: this.getQualityColor(quality) };
	}

	getRateString(value: number): string {
		return this.rate(value)?.name ?? "";
	}

	getRateIdent(value: number): number | "" {
		return this.rate(value)?.ident ?? "";
	}

	/**
	 * Both ends count, so where two bands share a border the first one in key order wins.
	 */
	private rate(value: number): RowOf<"Rate"> | undefined {
		return Object.values(this.getTypesByKey("Rate")).find(
			({ min, max }) => min <= value && value <= max,
		);
	}

	/**
	 * Both ends of a band count; a number of attacks outside all bands gives undefined.
	 */
	getNewWorldAttackObj(count: number): RowOf<"RedLandAttackCount"> | undefined {
		return Object.values(this.getTypesByKey("RedLandAttackCount")).find(
			({ minAttackCount, maxAttackCount }) =>
				minAttackCount <= count && count <= maxAttackCount,
		);
	}

	// Answers that take more than a look

	/** Gold that clears a cool-down, before discounts. */
	getKillCdCost(kind: number, seconds: number): number {
		const row = this.getTypesByKeyAndIdent("CDGold", kind);
		// `value` is the minutes that one gold clears, and a part begun costs a whole gold: 300
		// seconds at 2 minutes each are 2.5, so 3 gold. An unknown kind costs 0.
		return row ? Math.ceil(seconds / 60 / row.value) : 0;
	}

	/** The longest that a cool-down may grow, in minutes. */
	getCDGoldMax(kind: number): number {
		return this.getTypesByKeyAndIdent("CDGold", kind)?.max ?? 0;
	}

	/**
	 * A task without a row gets `CLOSE_LEVEL`, so the result is a number that can be compared in
	 * either case.
	 */
	getAssistantLvById(task: number): number {
		return this.getAssistantInfoById(task)?.level ?? CommonConfig.CLOSE_LEVEL;
	}

	getAssistantInfoById(task: number): RowOf<"Assistant"> | undefined {
		return this.getTypesByKeyAndIdent("Assistant", task);
	}

	getAssistantTypes(): Rows<RowOf<"Assistant">> {
		// A shallow copy: entries added or removed by the caller leave the table as it was, but
		// the rows themselves are shared.
		return { ...this.getTypesByKey("Assistant") };
	}

	getCityDevelopTypes(): Rows<RowOf<"CityDevelop">> {
		return { ...this.getTypesByKey("CityDevelop") };
	}

	/** Whether a post in a guild has a right. */
	isLegionRight(post: number, right: number): boolean {
		// The rights are a list in one text. Splitting compares whole numbers, so "1,12" grants 1
		// and 12 but not 2. An unknown post becomes the text "undefined", which matches no number.
		const rights = String(this.getPositionTypeById(post)?.right).split(",");
		return rights.includes(String(right));
	}

	getPositionTypeById(post?: number): RowOf<"Position"> | undefined {
		return post === undefined
			? undefined
			: this.getTypesByKeyAndIdent("Position", post);
	}

	/**
	 * An unknown type is simply no city and is not reported, unlike in `getNewWorldCity`.
	 */
	isNewWorldCity(cityType: number): boolean {
		const city = this.getTypesByKeyAndIdent("RedLandCity", cityType);
		return city?.isCity === 1;
	}

	getNewWorldCity(cityType: number): string {
		return this.sureName("RedLandCity", cityType);
	}

	getYearSeasonName(year: number, season: number): string {
		const word = app.staticData.localText.getLangByKey(
			"wifeandson.city.cityinfo9",
		);
		return `${year}${word}${this.getSeasonName(season)}`;
	}

	getSeasonName(season: number): string {
		return this.sureName("Season", season);
	}

	/**
	 * Searches by the field `soldierId`, while `getSoldierType` goes by the row's own id. The
	 * argument may be text, and `===` does not convert, hence `Number`.
	 */
	getSoldierBysoldierId(soldierId: Id): RowOf<"Soldier"> | undefined {
		return Object.values(this.getTypesByKey("Soldier")).find(
			(row) => row.soldierId === Number(soldierId),
		);
	}

	getDearTypes(): RowOf<"DearType">[] {
		return Object.values(this.getTypesByKey("DearType"));
	}

	// Names

	getEffectTypeName(type: Id): string | undefined {
		// An unknown effect stays undefined here, while the getters with `?? ""` below turn a miss
		// into an empty text.
		return this.getTypesByKeyAndIdent("Effect", type)?.name;
	}

	getEffectTypeDisplay(type: Id): string | undefined {
		return this.getTypesByKeyAndIdent("Effect", type)?.display;
	}

	getGeneralLinkTypeNameById(id: Id): string | undefined {
		return this.getTypesByKeyAndIdent("GeneralLinkType", id)?.name;
	}

	getTavernCityName(id: Id): string {
		return this.getTypesByKeyAndIdent("TavernScene", id)?.name ?? "";
	}

	getEventTypeRewardName(id: Id): string {
		return this.getTypesByKeyAndIdent("EventTypeReward", id)?.name ?? "";
	}

	getEventTypeName(id: Id): string {
		return this.getTypesByKeyAndIdent("EventType", id)?.name ?? "";
	}

	getHorseQualityName(id: Id): string {
		return this.getTypesByKeyAndIdent("HorseQuality", id)?.name ?? "";
	}

	getHorseGrowthName(id: Id): string {
		return this.getTypesByKeyAndIdent("HorseGrowth", id)?.name ?? "";
	}

	getSeriesNameByType(id: Id): string {
		return this.getTypesByKeyAndIdent("Series", id)?.name ?? "";
	}

	getWomanTemperaTypeName(id: Id): string {
		return this.sureName("WomanTemperaType", id);
	}

	getHobbyName(id: Id): string {
		return this.sureName("Hobby", id);
	}

	getTaskTypeNameById(id: Id): string {
		return this.sureName("Task", id);
	}

	getTavernNpcColorStr(kind: Id): string {
		const row = this.getTypesByKeyAndIdent("TavernNpc", kind);
		return cssColor(row?.color ?? "0xFFFFFF");
	}

	/**
	 * For names that ought to exist: a miss is reported as, say, "Season 5 of the table Types",
	 * and the caller still gets a text, the empty one.
	 */
	private sureName(
		section: "Hobby" | "RedLandCity" | "Season" | "Task" | "WomanTemperaType",
		id: Id,
	): string {
		const row = this.getTypesByKeyAndIdent(section, id);
		if (!row) nameMissing(`${section} ${id} of the table Types`);
		return row?.name ?? "";
	}

	// Numbers

	/** Price in gold of a `GOLD_PAY_TYPE`. */
	getGoldPayValByType(type: Id): number {
		return this.sureValue("GoldPay", type);
	}

	/** The material that the pages of a military book are. */
	getMilitaryBookFragsByIdent(bookId: Id): number {
		return this.sureValue("MilitaryBookFrags", bookId);
	}

	/** Experience that a material brings to a military book. */
	getMilitaryBooksByIdent(materialId: Id): number {
		return this.sureValue("MilitaryBooks", materialId);
	}

	/**
	 * The counterpart of `sureName` for numbers. The result 0 alone does not tell a missing row
	 * from a row whose value is 0; the report does.
	 */
	private sureValue(
		section: "GoldPay" | "MilitaryBookFrags" | "MilitaryBooks",
		id: Id,
	): number {
		const row = this.getTypesByKeyAndIdent(section, id);
		if (!row) nameMissing(`${section} ${id} of the table Types`);
		return row?.value ?? 0;
	}

	// Whole records

	getCountryTypeById(id: Id): RowOf<"Country"> | undefined {
		return this.getTypesByKeyAndIdent("Country", id);
	}

	getSoldierType(id: Id): RowOf<"Soldier"> | undefined {
		return this.getTypesByKeyAndIdent("Soldier", id);
	}

	getDamageDataById(id: Id): RowOf<"Damage"> | undefined {
		return this.getTypesByKeyAndIdent("Damage", id);
	}

	getFormationById(id: Id): RowOf<"Formation"> | undefined {
		return this.getTypesByKeyAndIdent("Formation", id);
	}

	getConfidantSceneInfo(id: Id): RowOf<"ConfidantScene"> | undefined {
		return this.getTypesByKeyAndIdent("ConfidantScene", id);
	}

	getMaxLimit(id: Id): RowOf<"MaxLimit"> | undefined {
		return this.getTypesByKeyAndIdent("MaxLimit", id);
	}

	getMaxLimitById(id: Id): RowOf<"MaxLimit"> | undefined {
		return this.getMaxLimit(id);
	}

	getTrainingIntensityById(id: Id): RowOf<"TrainingIntensity"> | undefined {
		return this.getTypesByKeyAndIdent("TrainingIntensity", id);
	}

	getFlagEffectById(id: Id): RowOf<"BattleFlagEffect"> | undefined {
		return this.getTypesByKeyAndIdent("BattleFlagEffect", id);
	}

	getTemperaTypeData(id: Id): RowOf<"TemperaType"> | undefined {
		return this.getTypesByKeyAndIdent("TemperaType", id);
	}

	geBuffTypeData(id: Id): RowOf<"Buff"> | undefined {
		return this.getTypesByKeyAndIdent("Buff", id);
	}

	getBoostTypeData(id: Id): RowOf<"Boost"> | undefined {
		return this.getTypesByKeyAndIdent("Boost", id);
	}

	getFindTypeDataByIdent(id: Id): RowOf<"FindType"> | undefined {
		return this.getTypesByKeyAndIdent("FindType", id);
	}

	/**
	 * Hands out the table's own object, unlike `getAssistantTypes`, which copies.
	 */
	getAllFindTypeData(): Rows<RowOf<"FindType">> {
		return this.getTypesByKey("FindType");
	}

	geFaceTypeData(id: Id): RowOf<"Face"> | undefined {
		return this.getTypesByKeyAndIdent("Face", id);
	}

	getLevelType(id: Id): RowOf<"Level"> | undefined {
		return this.getTypesByKeyAndIdent("Level", id);
	}

	getItemType(id: Id): Partial<RowOf<"Item">> {
		return this.getTypesByKeyAndIdent("Item", id) ?? {};
	}

	getOccupation(id: Id): Partial<RowOf<"Occupation">> {
		return this.getTypesByKeyAndIdent("Occupation", id) ?? {};
	}

	/**
	 * Without a field the whole row comes back. `||` turns a field of 0 or "" into undefined, so
	 * callers cannot tell these from a missing row.
	 */
	getBuildingType(id: Id, field?: keyof RowOf<"Building">): unknown {
		return (
			fieldOf(this.getTypesByKeyAndIdent("Building", id), field) || undefined
		);
	}

	getRecast(id: Id, field?: keyof RowOf<"Recast">): unknown {
		return (
			fieldOf(this.getTypesByKeyAndIdent("Recast", id), field) || undefined
		);
	}
}

/**
 * Serves the getters with an optional field: no field gives the row itself, and a missing row
 * gives undefined either way.
 */
function fieldOf<Row extends object>(
	row: Row | undefined,
	field: keyof Row | undefined,
): unknown {
	return field === undefined ? row : row?.[field];
}

/** "0xffcc66" as "#ffcc66". */
function cssColor(color: string): string {
	// A text without "0x" passes unchanged, so the empty default of `getQualityHtmlColor` stays
	// empty.
	return color.replace("0x", "#");
}
