/*
 * Compares an operator's tables with our own at rows that the client addresses by fixed numbers. A
 * list pairs each place with a function that fetches its rows and with the numbers that matter
 * there. The comparison runs that same function over both sets of tables and looks each number up
 * in the results. It collects nothing itself: whatever differs goes straight to the caller's
 * callback.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import { CHILD_CITY_ID } from "#core/enum/ChildEnum";
import { CONFIDANT_WOMEN_TYPE } from "#core/enum/ConfidantEnum";
import { VITALITY_TYPE } from "#core/enum/DailyEnum";
import { EMPEROR_EDICT_TYPE } from "#core/enum/EmperorEdictEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { LEGION_TECH } from "#core/enum/LegionEnum";
import { NEW_WORLD_CITY_TYPE } from "#core/enum/NewWorldEnum";
import { VipFuncEnum } from "#core/enum/RoleEnum";
import { TAVERN_NPC_TYPE } from "#core/enum/TavernEnum";
import { TroopTeamLimitEnum } from "#core/enum/TroopTeamEnum";
import { BOOK_EXP_ITEMS } from "#rules/bookRules";
import { COMMON_DRAWING, WISH_STONES } from "#rules/drawRules";
import { COMPANION, FIRST_RECRUIT } from "#rules/generalRules";
import { INHERIT_TOKEN } from "#rules/inheritRefund";
import { SKILL_MATERIALS, TALLY } from "#rules/troopRules";
import { COMMON_PIECES } from "#rules/weaponRules";
import { table } from "#sandbox/content/pack";

/**
 * Our accessor and the operator's share this type, so one function in the list can read from both.
 */
type Tables = typeof table;

/** The texts and types that tell what a row is. */
interface Row {
	/**
	 * Name and detail only word the message; a different name is never a fault.
	 */
	readonly name?: string;
	readonly detail?: string;
	/**
	 * The only field compared. Where neither row has a type, the two count as equal.
	 */
	readonly type?: number;
}

/** Rows that the client knows by their numbers, since nothing in the tables tells them. `docs/tables.md` says what they are to it. */
const SHARED: readonly (readonly [
	place: string,
	rows: (tableOf: Tables) => object | undefined,
	numbers: object,
])[] = [
	[
		"AttStone AttStone",
		(t) => t("AttStone").AttStone,
		Object.values(WISH_STONES).flat(2),
	],
	[
		"CampaignCfg Campaign",
		(t) => t("CampaignCfg").Campaign,
		[3, 18, 19, 39, 147, 189],
	],
	["CastleMapH5", (t) => t("CastleMapH5").CastleMapH5, BuildEnum],
	["EliteCard EliteCard", (t) => t("EliteCard").EliteCard, [1, 2, 3, 4, 5, 6]],
	["EliteCfg EliteCfg", (t) => t("EliteCfg").EliteCfg, [1, 2, 3, 4, 5, 6]],
	[
		"ExclusiveWeaponDrawing ExclusiveWeaponDrawing",
		(t) => t("ExclusiveWeaponDrawing").ExclusiveWeaponDrawing,
		[COMMON_DRAWING, ...COMMON_PIECES],
	],
	[
		"General General",
		(t) => t("General").General,
		[FIRST_RECRUIT, 27, COMPANION],
	],
	[
		"HolyBattleMap HolyBattleMap",
		(t) => t("HolyBattleMap").HolyBattleMap,
		Array.from({ length: 20 }, (_, place) => place + 1),
	],
	["Items Items", (t) => t("Items").Items, [INHERIT_TOKEN]],
	[
		"Liveness LivenessTask",
		(t) => t("Liveness").ItemList[0]?.LivenessTask,
		VITALITY_TYPE,
	],
	[
		"Material Material",
		(t) => t("Material").Material,
		[TALLY, ...SKILL_MATERIALS, ...BOOK_EXP_ITEMS],
	],
	[
		"NPCDialog Dialog",
		(t) => t("NPCDialog").Dialog,
		[
			CommonConfig.SPECIAL_DIALOG_NPC,
			CommonConfig.SPECIAL_DIALOG_NPC_GM,
			CommonConfig.SPECIAL_GENERAL,
		],
	],
	[
		"PassPortData DayTask",
		(t) => t("PassPortData").DayTask,
		EMPEROR_EDICT_TYPE,
	],
	[
		"PassPortData WeekTask",
		(t) => t("PassPortData").WeekTask,
		EMPEROR_EDICT_TYPE,
	],
	["RaidCfg RaidCfg", (t) => t("RaidCfg").RaidCfg, [1, 2]],
	[
		"RedChildrenCity RedChildrenCity",
		(t) => t("RedChildrenCity").RedChildrenCity,
		CHILD_CITY_ID,
	],
	[
		"RequirementIncident RequirementIncident",
		(t) => t("RequirementIncident").RequirementIncident,
		CommonConfig.CHILD_ACHIEVE_IDS,
	],
	[
		"SkillCard SkillCard",
		(t) => t("SkillCard").SkillCard,
		[CommonConfig.COMMON_SKILL_BOOK_ID],
	],
	[
		"Tech Tech",
		(t) => t("Tech").Tech,
		[CommonConfig.NAVY_TECH_ID, ...Object.values(LEGION_TECH)],
	],
	["Types Building", (t) => t("Types").Building[0]?.Type, BuildEnum],
	["Types CDGold", (t) => t("Types").CDGold[0]?.Type, CDTimeEnum],
	[
		"Types RedLandCity",
		(t) => t("Types").RedLandCity[0]?.Type,
		NEW_WORLD_CITY_TYPE,
	],
	["Types TavernNpc", (t) => t("Types").TavernNpc[0]?.Type, TAVERN_NPC_TYPE],
	["Types Team", (t) => t("Types").Team[0]?.Type, TroopTeamLimitEnum],
	["VipFunc VipFunc", (t) => t("VipFunc").VipFunc, VipFuncEnum],
	["Women Woman", (t) => t("Women").Woman, CONFIDANT_WOMEN_TYPE],
];

/** An operator chooses among these. */
const OPTIONAL = /Task$/;

/** Tells of each such row that an operator's own table lacks, or gives another type; its name is his. */
export function compareShared(
	own: ReadonlyMap<string, unknown>,
	tableOf: Tables,
	tell: (place: readonly string[], line: string) => void,
): void {
	for (const [place, rowsIn, numbers] of SHARED) {
		// "Types CDGold" gives the file "Types" and the part "CDGold". The file alone decides
		// whether the operator has a table to compare.
		const [file = "", part = ""] = place.split(" ");
		// A list that isn't there counts as empty, so each of its rows is looked up as missing
		// instead of throwing.
		const rowIn = (tables: Tables, id: number) =>
			((rowsIn(tables) ?? {}) as Readonly<Record<number, Row>>)[id];
		// Tables that the operator doesn't bring are skipped whole. Object.values reads plain
		// lists and enum objects alike.
		for (const id of own.has(file) ? Object.values(numbers) : []) {
			const [ours, theirs] = [table, tableOf].map((t) => rowIn(t, id));
			// A number without a row of ours is passed over, since there is nothing to compare. A
			// missing row is forgiven only where the place ends in "Task": "PassPortData DayTask"
			// may lack one, "Tech Tech" may not. A task row that exists but has another type is
			// still told.
			if (!ours || (theirs ? theirs.type === ours.type : OPTIONAL.test(place)))
				continue;
			const fault = theirs ? `of type ${theirs.type}` : "missing";
			// The place goes along in parts so that the caller can group lines by field. The text
			// describes our row, by its name, else its detail, else its type: a VipFunc #1 of type
			// 9 is told with the name that ours has.
			tell(
				[file, part, `#${id}`],
				`${place} #${id} is ${fault}, and the client takes it for ${ours.name ?? ours.detail ?? ours.type}`,
			);
		}
	}
}
