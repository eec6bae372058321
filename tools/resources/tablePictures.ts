/*
 * Derives from the tables which pictures and sounds the client may ask for. `tablePictures`
 * collects column values through `valuesOf` and sets folders and endings around them with `below`,
 * while `pathsIn` adds paths that stand whole in any text. `knownNumbers` gives the numbers for
 * paths that end in one; its reader takes the first beginning that fits, so a longer beginning
 * must stand before a shorter one that it contains. A table that is absent mostly yields no names
 * instead of an error.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { NewWorldCfg } from "#core/config/NewWorldCfg";
import { USUAL_TIERS } from "#core/config/payTiers";
import { EHolyBattleGuardType } from "#core/enum/HolyBattleEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { DAILY_CONFIG } from "#modules/daily/DailyConfig";
import { LEGION_FLAGS } from "#rules/seasonRules";
import type { Tables } from "#static_data/Tables";
import { fileNameOf } from "#utils/fileNameOf";

/** Tables, maps and activities by name, as they are served. */
export type Content = Tables &
	Readonly<Record<string, unknown>> & { readonly maps: object };

type Names = readonly (string | number)[];

/**
 * Each is a folder below `images/modules/main_city/`, in which every castle icon has two pictures,
 * `_1` and `_2`.
 */
const SEASONS = ["spring", "summer", "autumn", "winter"];
/** Battle fields, maps of campaigns, buildings and buffs, which the client looks for elsewhere. */
const ELSEWHERE = /^images\/(MapBg\/(fb|zc)|MainCity\/|Buff\/)/i;
/**
 * Serves the city pictures as well as several ranges in `knownNumbers`, so a change here moves all
 * of them.
 */
const COUNTRIES = [0, 1, 2, 3];
/** At which levels gifts may be offered. */
const GIFT_LEVELS = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 110, 120];
/** What players can put into a chat line, and the mark of the line's channel. */
const FACES = Array.from({ length: 20 }, (_, i) => `face_${10 + i}`).concat(
	"100",
);
const CITY_LOOKS = [1, 2, 3, 4, 5];
/**
 * Their product divided by 1e6 is the last number behind `season_map_`. `Array.from` cuts off a
 * fraction, so 2.5 would count as 2.
 */
const { MAP_WIDTH, MAP_HEIGHT } = NewWorldCfg;

/** From 1 on. */
const upTo = (last: number) => Array.from({ length: last }, (_, i) => i + 1);

/** The pictures that rows of tables name: whole, or in a folder that the client adds. */
export function tablePictures(content: Content): string[] {
	/** What stands under a name anywhere in a table, without folder and extension. */
	const namesIn = (table: unknown, name: string) => [
		...new Set(valuesOf(table, name)),
	];
	/** The same for "Soldier.file". */
	const of = (...columns: string[]) =>
		columns.flatMap((column) => {
			// "Soldier.file" becomes the table "Soldier" and the name "file". Only the first two
			// parts are used, so a table's name must not hold a dot; a slash, as in "raid/", does
			// no harm. A table that isn't there gives no names, so a misspelt column goes
			// unnoticed.
			const [table = "", name = ""] = column.split(".");
			return namesIn(content[table], name);
		});
	const { Assistant, ConfidantScene, Cost, Forward } = content.Types;
	const goods = namesIn(Cost, "ident");
	// Joins every name with every ending: two names with `["_1", "_2"]` give four paths. The usual
	// ending is empty, which gives one path per name.
	const below = (folder: string, names: Names, endings = [""]) =>
		names.flatMap((name) => endings.map((end) => folder + name + end));
	const soldiers = of("Soldier.file");
	// These get two army effects each, `_1` and `_2`, where other soldiers have a single one
	// without an ending. `soldiers` still holds both kinds, for the pictures below
	// `images/Soldier/`.
	const elite = soldiers.filter((file) => file.startsWith("elite"));
	const buildings = of("CastleMapH5.icon", "MainCityDialogConfig.icon");
	// The comparison is strict, so a row whose `ident` equals the base is left out.
	const beauties = Object.values(content.Women.Woman)
		.filter(({ ident }) => ident > CommonConfig.TONG_QUE_ID_BASE)
		.map(({ icon }) => fileNameOf(icon));
	const towerGrounds = Object.entries(content.maps)
		.filter(([name]) => name.startsWith("tower/"))
		.flatMap(([, map]) => [...valuesOf(map, "background")]);
	// `idsOf` takes the keys two levels down: a table like `{ rows: { 7: {}, 8: {} } }` gives "7"
	// and "8", not "rows".
	const weapons = idsOf(content.ExclusiveWeapon);
	const raids = Object.keys(content).filter((name) => name.startsWith("raid/"));
	// Four countries with five looks make 20 names, from `qycc_0_1` to `qycc_3_5`.
	const cities = COUNTRIES.flatMap((country) =>
		CITY_LOOKS.map((look) => `qycc_${country}_${look}`),
	);
	// The empty folder makes `below` add the endings only, so the 20 names above become 40, with
	// two more for each facade. The result is used in two folders, `images/MapBg/AreaIcon/` and
	// `images/Place/`.
	const cityPictures = below(
		"",
		[...cities, ...of("CityFacade.file")],
		["_1", "_2"],
	);
	// `ELSEWHERE` filters only the paths found whole in the content; what the lines after it build
	// is kept even if it would match. The same path may come up several times, which does no harm
	// because `neededFiles` puts the list into a set.
	return [
		...[...pathsIn(content)].filter((path) => !ELSEWHERE.test(path)),
		...below("anim/module/confidant/plist/", beauties),
		...below(
			"effect/battle/army/",
			soldiers.filter((file) => !elite.includes(file)),
		),
		...below("anim/module/push_gift/LvGiftTitle_", GIFT_LEVELS),
		...below("effect/battle/army/", elite, ["_1", "_2"]),
		...below("effect/battle/effect/", of("TxCfg.name")),
		...below("effect/knight_tower/", of("KingTower.mcName"), ["_2"]),
		...below("effect/ui/", of("SoulSeal.movie", "SoulSeal.uiMovie")),
		...below("effect/ui/city_area/", of("CityFacade.effer")),
		...below("effect/ui/patrol/npc", of("Patrol.iconClass"), [
			"_up",
			"_down",
			"_left",
			"_right",
		]),
		...below("images/", [
			...of("MilitaryBook.icon"),
			...namesIn(ConfidantScene, "icon"),
		]),
		...below("images/Beauty/", of("Women.icon")),
		...below("images/Child/CJ_", idsOf(content.RequirementIncident)),
		...below("images/ExWeapon/", of("ExclusiveWeaponDrawing.icon"), [
			"_01",
			"_01_1",
			"_02",
			"_03",
			"_04",
		]),
		...below(
			"images/ExWeapon/SB",
			["000", ...weapons],
			["/0", "/1", "/2", "/3", "/4"],
		),
		...below("images/ExclusiveWeaponName/d1131_", weapons),
		...below("images/GeneralBust/", of("General.icon", "GeneralSkin.icon")),
		...below("images/GeneralScroll/npc", of("Patrol.iconClass")),
		...below(
			"images/Guide/",
			of(
				"NewGuide.condition",
				"NewGuide.textFile",
				"VIP_MANAGEMENT.AndroidImgId",
			),
		),
		...below("images/Item/", of("Etcheds.icon", "MilitaryBook.icon")),
		...prizesOf(content.Jug).map((prize) => `images/Item/hittank/${prize}`),
		...below(
			"images/MapBg/",
			raids.flatMap((raid) => of(`${raid}.background`)),
		),
		`images/${content.RedLandAreaMap.background}`,
		...below("images/MapBg/AreaIcon/", cityPictures),
		...below("images/OrangeGeneral/", of("SoulSeal.icon", "SoulSeal.picName")),
		...below("images/Place/", [
			...cityPictures,
			...of(
				"AreaRes.icon",
				"RedLandMap.icon",
				"redlandres/RLRes1.icon",
				"redlandres/RLRes2.icon",
			),
			...upTo(LEGION_FLAGS).map((flag) => `ghjt${flag}`),
			...idsOf(content.CityFeature).map((feature) => `feature_${feature}`),
		]),
		...below(
			"images/Recharge/",
			USUAL_TIERS.map(({ icon }) => icon),
		),
		...below(
			"images/ResType/",
			of("Types.buffIcon").map((name) => `BUFF/${name.toUpperCase()}`),
		),
		...below(
			"images/Soldier/",
			soldiers.map((file) => file.toLowerCase()),
		),
		...below("images/Soldier/", soldiers, ["_U"]),
		...below("images/Tech/", of("MajestySkill.icon")),
		...below("images/battle_bg/", of("maps.battleBg", "WorldMap.battleBg")),
		...below("images/ResType/res_", goods),
		...below("images/common/icon/", FACES),
		...below("images/common/icon/res_", goods),
		...below("images/modules/campaign/bgs/", of("maps.background")),
		...below("images/modules/campaign/icon/", of("MapCfg.file")),
		...below(
			"images/modules/campaign/icon/",
			of("config.name").map((name) => name.replace(/_1$/, "")),
			["_1", "_2"],
		),
		...below("images/modules/military_book/", of("Material.icon")),
		...below("images/modules/main_city/build_btn/", buildings, ["_1", "_2"]),
		...below("images/modules/main_city/build_icon/", buildings, ["_1"]),
		...below("images/modules/main_city/shadow/", buildings, ["_3"]),
		...SEASONS.flatMap((season) =>
			below(`images/modules/main_city/${season}/`, of("CastleMapH5.icon"), [
				"_1",
				"_2",
			]),
		),
		...below("images/modules/res_way/", namesIn(Forward, "icon")),
		...below("images/material/", of("Material.icon")),
		...below("images/tower/", [...towerGrounds, ...of("TowerCfg.icon")]),
		...below("ui/activity/banner_", Object.values(ACTIVITY_TYPE)),
		...below("ui/activity/icon_", Object.values(ACTIVITY_TYPE)),
		...below("ui/assistant/chore_", namesIn(Assistant, "ident")),
		...below(
			"ui/daily/",
			DAILY_CONFIG.map(({ icon }) => icon),
		),
	];
}

/** How far numbers go that the client puts behind these beginnings of paths. */
export const knownNumbers = (
	content: Content,
): readonly (readonly [beginning: string, numbers: Names])[] => [
	["anim/module/crossbattle/enter_battle_", idsOf(content.RaidCfg)],
	["effect/new_world/country_", COUNTRIES],
	[
		"effect/ui/holy_battle/holybattle_enemy",
		Object.values(EHolyBattleGuardType),
	],
	["effect/ui/task/task_", idsOf(content.TaskSection)],
	[
		"images/Activity/LB00",
		[...valuesOf(content.REBATE_SHOP, "bag")].map((bag) => 3 + Number(bag)),
	],
	["images/BorrowArrow/ship/ui_boat_", idsOf(content.CheatingBoatLevel)],
	["images/Child/city", upTo(3)],
	["images/NewWorld/season_map_", upTo((MAP_WIDTH * MAP_HEIGHT) / 1e6)],
	[
		"images/modules/militarybook/",
		[0, ...valuesOf(content.MilitaryBook, "bookId")],
	],
	["images/modules/Supremacy/", idsOf(content.Supremacy)],
	// Positions; the rest are hats and classes.
	["images/protect/ui_d_3022_", upTo(26)],
	["images/protect/", [0, ...upTo(9)]],
	["ui/battle/grade_", upTo(8)],
	["ui/jars/", idsOf(content.Jug)],
	["ui/new_world/realm_", COUNTRIES],
	["ui/new_world/flag_", COUNTRIES],
	["ui/tournament/ui_level-", idsOf(content.QxIntegralReward)],
];

/** The names of sounds that skills make. */
export const tableSounds = (content: Content): string[] =>
	["Skill", "HegemonySkill"].flatMap((table) =>
		["launchSound", "effectSound"].flatMap((name) => [
			...valuesOf(content[table], name),
		]),
	);

/** "Item/gold_ingot.png" lies below "images/". */
function* pathsIn(value: unknown): Iterable<string> {
	if (typeof value === "string") {
		// Drops whatever stands before "images/" and the extension: "res/images/Item/a.png" gives
		// "images/Item/a". The extension may be missing here, whereas a path without "images/"
		// needs .png or .jpg, so that other texts with a slash aren't taken for pictures.
		const [, whole] = /(?:^|\/)(images\/[\w/]+)(\.\w+)?$/.exec(value) ?? [];
		if (whole) yield whole;
		else if (/^\w+\/[\w/-]+\.(png|jpg)$/.test(value))
			yield `images/${value.replace(/\.\w+$/, "")}`;
	} else if (typeof value === "object" && value !== null)
		for (const inner of Object.values(value)) yield* pathsIn(inner);
}

/**
 * Searches at any depth, so callers needn't know how a table nests its rows. Plain values and null
 * end the descent.
 */
function* valuesOf(value: unknown, name: string): Iterable<string> {
	if (typeof value !== "object" || value === null) return;
	// An object under the wanted name is searched further and not yielded itself, so a list of
	// plain texts there adds nothing. Empty texts are skipped, but a 0 counts and comes out as
	// "0".
	for (const [key, inner] of Object.entries(value))
		if (key !== name || typeof inner === "object") yield* valuesOf(inner, name);
		else if (inner !== "" && inner !== undefined)
			yield fileNameOf(String(inner));
}

/** The ids of a table's rows. */
const idsOf = (table: unknown) =>
	Object.values(table ?? {}).flatMap((rows) => Object.keys(rows));

/** Goods with their amounts, as the pictures of jars are named: "1_20000". */
function prizesOf(value: unknown): string[] {
	if (typeof value !== "object" || value === null) return [];
	// A row with both fields ends the descent: `{ costType: 1, value: 20000 }` gives "1_20000".
	// Anything else is searched through its values, and plain values add nothing.
	if ("costType" in value && "value" in value)
		return [`${value.costType}_${value.value}`];
	return Object.values(value).flatMap(prizesOf);
}
