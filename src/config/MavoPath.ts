/*
 * Gives the starts of resource paths as constants, relative to the resource root that the loading
 * side puts in front, so that a path is made by plain joining. The constants are written out in
 * full and not derived from one another: whoever moves a folder has to change each constant that
 * begins with it. Only the folder of the tables is worked out, from the edition in the settings.
 */
import { settings } from "#config/settings";

/** Roots of resource paths. Callers append names as they are; roots without a closing slash are starts of file names. */
export class MavoPath {
	/**
	 * Names the folder itself. Whoever appends to it has to bring the slash, unlike with the
	 * constant below, which ends in one.
	 */
	static readonly ANIM_ROOT = "anim";
	static readonly ANIMATION = "anim/module/";
	static readonly PUSH_GIFT_ANIM = "anim/module/push_gift/";
	static readonly CONFIDANT_ANIM = "anim/module/confidant/";
	static readonly CONFIDANT_PLIST_ANIM = "anim/module/confidant/plist/";
	static readonly EFFECT_ROOT = "effect";
	static readonly EFFECT = "effect/";
	static readonly BATTLE_EFFECT = "effect/battle/effect/";
	static readonly BATTLE_ARMY = "effect/battle/army/";
	static readonly EFFECT_KNIGHT_TOWER = "effect/knight_tower/";
	static readonly EFFECT_UI = "effect/ui/";
	/**
	 * The same folder as `EFFECT_UI`; if one of them moves, the files of the other stay behind.
	 */
	static readonly SOUL_SEAL_ICON = "effect/ui/";
	static readonly EFFECT_HUNTING = "effect/ui/hunting/";
	static readonly EFFECT_CONFIDANT = "effect/ui/confidant/";
	static readonly EFFECT_NEW_WORLD = "effect/ui/new_world/";
	static readonly EFFECT_TAVERN = "effect/ui/tavern/";
	static readonly EFFECT_SUPPRESS_REBEL = "effect/ui/suppress_rebel/";
	static readonly EFFECT_SEVENSTAR_BOX = "effect/ui/seven_star_box/";
	static readonly EFFECT_UI_CHILD = "effect/ui/child/";
	static readonly IMAGE_ROOT = "images";
	static readonly IMAGES_UI = "images/";
	static readonly MODULES_UI = "images/modules/";
	static readonly ITEMS_UI = "images/Item/";
	static readonly ICON_UI = "images/Icon/";
	static readonly GENERAL_ICON = "images/modules/general/icon/";
	/**
	 * The start of a file name: appending "3" gives "icon_equipment3" in the icon folder. A slash
	 * added here would turn it into a folder and break each path made from it.
	 */
	static readonly GENERAL_EQUIP_STATUS_ICON =
		"images/modules/general/icon/icon_equipment";
	static readonly GENERAL_QUALITY = "images/modules/general/icon/d1028_";
	/**
	 * The underscore belongs to the file name, so callers append only what follows it: "2" gives
	 * "frame_general_2".
	 */
	static readonly GENERAL_QUALITY_COMMON =
		"images/modules/general/icon/frame_general_";
	static readonly IMAGE_PUSH_GIFT = "images/PushGift/";
	static readonly IMAGE_GUIDE = "images/Guide/";
	static readonly CONFIDANT_UI = "images/ConfidantScene/";
	static readonly CONFIDANT_TONGQUE_UI = "images/ConfidantScene/tongQue/";
	static readonly TECH_UI = "images/Tech/";
	static readonly GENERAL_IMG = "images/General/";
	static readonly GENERAL_BUST = "images/GeneralBust/";
	static readonly CHILD_UI = "images/Child/";
	static readonly MEDAL = "images/Medal/";
	static readonly BEAUTY_UI = "images/Beauty/";
	static readonly CHILD_TRAIN_UI = "images/ChildTrain/";
	static readonly CHILD_CITY_ICON_UI = "images/CityIcon/";
	static readonly IMAGES_SOLDIER_ICON = "images/Soldier/";
	static readonly HORSE_UI = "images/Horses/";
	static readonly IMAGES_RES_TYPE = "images/ResType/";
	static readonly BATTLE_BG = "images/battle_bg/";
	static readonly COMMAND_UI = "images/Command/";
	static readonly ACTIVITY_UI = "images/Activity/";
	static readonly NEW_WORLD_UI = "images/NewWorld/";
	/**
	 * Also the start of a file name: with "1" it becomes "ghjt1" inside `LegionIcon`.
	 */
	static readonly NEW_WORLD_LEGION_ICON = "images/NewWorld/LegionIcon/ghjt";
	static readonly EXCLUSIVE_WEAPON_NAME = "images/ExclusiveWeaponName/";
	static readonly EXCLUSIVE_WEAPON = "images/ExWeapon/";
	/** The places of all maps, twice as large, for windows. */
	static readonly PLACE = "images/Place/";
	static readonly ANCIENT_CITY = "images/AncientCity/";
	static readonly FALG = "images/Flag/";
	static readonly COUNTRY = "images/common/country/";
	/**
	 * Shares its folder with `ORANGE_GENERAL_UI`, so file names of the two must not clash.
	 */
	static readonly SOLDIER_TYPE_ICON = "images/OrangeGeneral/";
	static readonly ORANGE_GENERAL_UI = "images/OrangeGeneral/";
	/**
	 * Small letters here, capitals in most image folders above. The spelling has to match the
	 * folder exactly, since many hosts tell the cases apart.
	 */
	static readonly STABLE = "images/stable/";
	static readonly PREFAB_UI = "prefabs/modules/";
	static readonly COMMON_TIPS = "prefabs/modules/tips/";
	static readonly STATIC_DATA_BASE = "static_data/";
	static readonly UI = "ui/";
	static readonly UI_GENERAL = "ui/general/";
	static readonly RES_COMMON = "ui/common/";
	static readonly TOURNAMENT = "ui/tournament/";
	static readonly FONT = "font/";
	static readonly FONT_DIR = "font/fzysh";
	static readonly SOUND = "sound/";
	/**
	 * The opening film is found by appending its file name: "video/opening_1.mp4".
	 */
	static readonly VIDEO = "video/";
	static readonly MANIFEST = "manifest/";
	/** Folder of the edition's tables. */
	static get STATIC_DATA(): string {
		// Gives "static_data/tw/" for the edition "tw" and "static_data/cn/" otherwise, as the
		// settings know no third one. The class is named instead of `this`, so the getter doesn't
		// depend on how it is reached.
		return `${MavoPath.STATIC_DATA_BASE}${settings.edition}/`;
	}
}
