/*
 * Decides whether a tab is offered to the player. The constructor copies a `MenuItem` row into
 * fields, and the getters then combine three checks: the role's level, a rule looked up by the
 * tab's id, and whether that id is closed. They read `app.role` afresh each time, so an answer can
 * change while the object stays the same.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { isClosed } from "#core/config/closedScreens";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { MainCityDialogConfigTable } from "./Tables";

type ItemRow = MainCityDialogConfigTable["MenuItem"][number];

/** A tab of the tabbed windows. */
export class MenuItemData {
	/** A `MOUDLE_TYPE`. */
	readonly id: number;
	readonly label: string;
	readonly color: number;
	/** The role's level from which the tab is offered. */
	readonly lvl: number;
	readonly passcam: number;
	/** Path of the panel's prefab. */
	readonly path: string;
	/** Goods for the resource bar, separated by commas. */
	readonly resType: string;

	constructor(readonly jsonData: ItemRow) {
		this.id = Math.trunc(jsonData.id);
		this.label = jsonData.label;
		this.color = jsonData.color;
		this.lvl = Math.trunc(jsonData.lvlLimit);
		this.passcam = jsonData.passcam;
		this.path = jsonData.path;
		this.resType = jsonData.resType ?? "";
	}

	get isLevelQualified(): boolean {
		return app.role.level >= this.lvl;
	}

	get isExtraQualified(): boolean {
		// Most rules look at the role alone, but some read the raw row, where `lvlLimit` is not
		// truncated as `lvl` is. An id without a rule passes, while a rule's `false` survives the
		// `??`.
		return EXTRA_RULES[this.id]?.(this.jsonData) ?? true;
	}

	get isQualified(): boolean {
		// All three must hold, so an extra rule can narrow the level limit but never lift it.
		return this.isLevelQualified && this.isExtraQualified && !isClosed(this.id);
	}
}

type Rule = (row: ItemRow) => boolean;

/** The campaign that opens the hard ones. */
const BEFORE_HARD = 39;

const SUPREMACY_WEAPON_LEVEL = 240;

/**
 * The type is bound when the table below is built, the activity is looked up at each call. Missing
 * info and an object without keys both hide the tab.
 */
const knowsActivity =
	(type: number): Rule =>
	() =>
		Object.keys(app.role.activity.getActivityInfo(type) ?? {}).length > 0;

/**
 * With a `lvlLimit` of 100, a role at level 150 gets the tab, but once `isSupremacySkill` holds it
 * has to reach 240.
 */
const weapons: Rule = ({ lvlLimit }) =>
	app.role.level >=
	(app.role.supremacy.isSupremacySkill ? SUPREMACY_WEAPON_LEVEL : lvlLimit);

const guild: Rule = () => app.role.crops.hasCrop;
const legion: Rule = () => app.role.newWorld.hasLegion;

const EXTRA_RULES: Readonly<Record<number, Rule>> = {
	[MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG]: () =>
		app.role.level >= CommonConfig.BATTLE_FLAG_OPEN_LEVEL ||
		app.role.equipment.flagsBagList.size > 0,
	[MOUDLE_TYPE.COMPETITION_INTEGRAL_EXCHANGE]: knowsActivity(
		ACTIVITY_TYPE.FULL_CUP_INTEGRAL,
	),
	[MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE]: knowsActivity(
		ACTIVITY_TYPE.FULL_CUP_MATCHPOINT,
	),
	[MOUDLE_TYPE.MODULE_SUPREMACY]: () => !app.role.supremacy.isClosed(),
	[MOUDLE_TYPE.MOUDLE_HARD_ACHIEVEMENT]: () =>
		app.role.campaign.isPassInstance(BEFORE_HARD),
	[MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON]: weapons,
	[MOUDLE_TYPE.MOUDLE_EQUIP_PRIVATE_WEAPON]: weapons,
	// Unlike the weapon tabs, this one disappears at any level once `isSupremacySkill` holds.
	[MOUDLE_TYPE.MODULE_SOUL_SEAL]: ({ lvlLimit }) =>
		!app.role.supremacy.isSupremacySkill && app.role.level >= lvlLimit,
	[MOUDLE_TYPE.MOUDLE_CROP_INFO]: guild,
	[MOUDLE_TYPE.MOUDLE_CROP_TECHNOLOGY]: guild,
	[MOUDLE_TYPE.MOUDLE_CROP_APPLY]: guild,
	[MOUDLE_TYPE.MOUDLE_CORP_BATTLE_SIGN_IN]: guild,
	[MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_INFO]: legion,
	[MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_MEMBER]: legion,
	[MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_TECH]: legion,
	[MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_APPLY]: legion,
};
