/*
 * Turns the fields of a tapped chat link into an action. followLink reads the kind from field 0
 * and looks first among the invitations, which act and give nothing back, then among the shown
 * things, which open a view or a battle themselves or hand the caller a tip. A troop invitation
 * takes two steps: its handler only queries the server, and joinTroop goes on from the answer,
 * with the instance and NPC of the request that was answered.
 */
import { ChatShowType, InviteType as Invite } from "#core/enum/ChatEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SingleRequest } from "#core/view/SingleRequest";
import { app } from "#framework/app";
import { answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { getTipsPfb } from "#utils/goodsTips";
import type { TextArgument } from "#utils/StringUtil";
import { openTabIfAllowed, openView, warn } from "#utils/ui";
import { readReport, readReportOrId, readReports } from "./reportAddress";
import { flagOf, itemOf } from "./shownItems";

/** What a link holds: its kind, then the fields of that kind. */
export type LinkFields = readonly string[];

/** A small window that explains what was tapped: its prefab, and what its `init` takes. */
export interface LinkTip {
	readonly path: string;
	readonly params: readonly unknown[];
}

/**
 * Takes the whole list, kind included, so the positions in the handlers count from the kind at 0.
 */
type Invitation = (fields: LinkFields) => void;
/** Opens something, or gives the tip that explains the shown thing. */
type Showing = (fields: LinkFields, row: object) => LinkTip | undefined;

/**
 * Instance that must have been passed before a tower invitation is followed.
 */
const TOWER_CAMPAIGN = 19;
const CITY_BATTLE_LEVEL = 81;
/**
 * Lowest level that may assist: 100 itself passes, 99 is refused.
 */
const LANTERN_LEVEL = 100;

/** Refuses with a toast; false lets the checks of a link read as one condition. */
function refuse(key: string, ...values: readonly TextArgument[]): false {
	warn(lang(key, ...values));
	return false;
}

const INVITATIONS: Readonly<Record<number, Invitation>> = {
	// Only asks about the troop. Fields 1 to 4 are instance, server, create id and NPC; 5 to 7 are
	// the limits that mayJoinTroop reads.
	[Invite.COPY_BATTLE]: (fields) => {
		if (!mayJoinTroop(fields)) return;
		const [, instance, server_id = "", create, npc] = fields;
		new SingleRequest().send(P.C_2_S_MUTI_NPC_BATTLE_QUERY, {
			npc_id: Number(npc),
			instance_id: Number(instance),
			create_id: idOf(create),
			server_id,
		});
	},
	[Invite.CAMPASS_BATTLE]: ([, boss, , team]) => {
		const { campaign, level, knightTower } = app.role;
		const master = Number(boss);
		// A boss without static data counts as having no level limit, because the missing value
		// becomes 0.
		const needed = app.staticData.knightTower.getBossById(master)?.lvLimit ?? 0;
		if (!campaign.isPassInstance(TOWER_CAMPAIGN)) refuse("lk.campass.text8");
		else if (level < needed) refuse("lk.campass.text7");
		else {
			// Set before the tower is entered, so that the team id is already in place when
			// enterKnightTower runs.
			knightTower.chatAutoJoinTeamId = idOf(team);
			knightTower.enterKnightTower(master);
		}
	},
	[Invite.CITY_BATTLE]: () => {
		if (app.role.level < CITY_BATTLE_LEVEL) refuse("lk.campass.text7");
	},
	[Invite.CROSS_BATTLE]: (fields) => app.role.crossBattle.joinFromChat(fields),
	[Invite.REDLAND_LEGION_ADV]: ([, search]) =>
		openTabIfAllowed(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_RANK, {
			search,
		}),
	[Invite.LATERN]: ([, account, server_id = ""]) => {
		// The strict comparison below tells a number from a bigint, so it relies on accId having
		// the type that idOf gives for the same id.
		const acc_id = idOf(account);
		if (app.role.level < LANTERN_LEVEL) refuse("bug.other43");
		else if (acc_id === app.role.accId) refuse("lantern.new.tip.title.2");
		else send(P.C_2_S_LATERN_ASSIST, { acc_id, server_id });
	},
};

/**
 * The first check that fails gives the only toast. A limit of "0" or "" is open to everyone, "37"
 * only to id 37. A missing limit becomes NaN, which equals nothing and is never reached by a
 * level, so a link cut short is refused.
 */
function mayJoinTroop([, , , , , corps, country, level]: LinkFields): boolean {
	const { troopTeam, crops, countryId, level: own } = app.role;
	const isOpenTo = (limit: string | undefined, id: number) =>
		Number(limit) === 0 || Number(limit) === id;
	if (troopTeam.selfCreateId) return refuse("dialog.af.error1");
	if (!isOpenTo(corps, crops.cropsId))
		return refuse("milleniumprison.corpserrorlimit");
	if (!isOpenTo(country, countryId))
		return refuse("milleniumprison.countrylimit");
	return own >= Number(level) || refuse("crossBattle.text45", level ?? "");
}

/**
 * Gives undefined, so that a handler can be a single expression that opens a view and has no tip.
 */
const open = (view: string, ...params: readonly unknown[]): undefined => {
	openView(view, ...params);
};

/** Shows the battle that a link names, unless it leads to no server of the game. */
function showAt<Place>(
	place: Place | undefined,
	show: (place: Place) => void,
): undefined {
	if (place) show(place);
	else refuse("battle.download.error");
}

const showGroupReport: Showing = ([, address = ""]) =>
	showAt(readReport(address), ({ id, host }) =>
		app.role.battle.showBattleGroup(id, host),
	);

/**
 * A handler that gives undefined has either done its work already or found nothing to explain; the
 * caller can't tell which.
 */
const SHOWN: Readonly<Record<number, Showing>> = {
	[ChatShowType.GOODS]: (fields) => {
		const item = itemOf(fields);
		const { EQUIPMENT } = Kind;
		const path = getTipsPfb(EQUIPMENT, item.id);
		// Without a prefab for the item the missing path itself is returned, so there is no tip.
		return path && { path, params: [EQUIPMENT, item.id, 1, item] };
	},
	[ChatShowType.WAR_FLAG]: (fields) => {
		const flag = flagOf(fields);
		const params = [Kind.EQUIPMENT, flag.id, 1, flag];
		return { path: TIPS_PATH.FLAG, params };
	},
	[ChatShowType.GENERAL]: (fields) => ({
		path: TIPS_PATH.GENERAL,
		params: [fields],
	}),
	[ChatShowType.WIFE]: ([, id, , level]) => ({
		path: TIPS_PATH.WIFE,
		params: [Number(id), Number(level)],
	}),
	// Only the last field is cut at ">": "35>" is passed on as "35", while id and level stay as
	// they came.
	[ChatShowType.FRIEND]: ([, id, , level, last]) => ({
		path: TIPS_PATH.FRIEND,
		params: [id, level, whole(last)],
	}),
	// Needs exactly three fields: the kind, the id and the last one. With more or fewer there is
	// no tip.
	[ChatShowType.MEDAL]: ([, id, last, ...more]) =>
		last === undefined || more.length
			? undefined
			: { path: TIPS_PATH.MEDAL, params: [id, whole(last)] },
	[ChatShowType.HORSE]: ([, id, last]) => ({
		path: TIPS_PATH.HORSE,
		params: [id, whole(last)],
	}),
	// A missing address becomes "", which has no report folder in it, so showAt refuses with a
	// toast.
	[ChatShowType.PERSONAL_REPORT]: ([, address = ""]) =>
		showAt(readReport(address), ({ id, host }) =>
			app.role.battle.showBattle(id, host),
		),
	[ChatShowType.CORPS_REPORT]: showGroupReport,
	[ChatShowType.NEW_CORPS_REPORT]: showGroupReport,
	// Also accepts a mere id. The empty third argument is where a duel passes the id of its second
	// report.
	[ChatShowType.MATCH_REPORT]: ([, address = ""], row) =>
		showAt(readReportOrId(address), ({ id, host }) =>
			app.role.battle.showBattleChallenge(id, row, "", host),
		),
	[ChatShowType.SKILL_REPORT]: (fields, row) =>
		showAt(readReports(fields), ({ general, player, host }) =>
			app.role.battle.showBattleChallenge(general, row, player, host),
		),
	[ChatShowType.WEAPON]: ([, id]) =>
		open(
			V.CHILD_PURPLE_WEAPON_INFO_VIEW,
			app.staticData.exclusiveWeapon.getWeaponById(Number(id)),
		),
	[ChatShowType.SOUL_SEAL]: ([, id, level]) =>
		open(V.ORANGE_GENERAL_SKILL_SHOW_VIEW, {
			data: app.staticData.soulSeal.getSoulSealById(Number(id)),
			rank: app.role.soulSeal.calSoulSealRank(Number(level)),
		}),
};

/** Does what a link promises; what it shows is explained by the tip that comes back. */
export function followLink(
	fields: LinkFields,
	row: object,
): LinkTip | undefined {
	// A missing or non-numeric kind becomes NaN, which is in neither table, so nothing happens.
	const kind = Number(fields[0]);
	const invitation = INVITATIONS[kind];
	if (invitation) invitation(fields);
	else if (fields.length > 1) return SHOWN[kind]?.(fields, row);
	return undefined;
}

type Answer = ReceivedRecord<typeof P.S_2_C_MUTI_NPC_BATTLE_QUERY>;

/** Why a troop can't be joined, by the server's answer. */
const TROOP_REFUSALS: Readonly<Record<number, string>> = {
	0: "lk.campass.text5",
	2: "lk.campass.text4",
	3: "lk.campass.text9",
};

/** The server tells of the troop whose invitation was tapped: goes there if it has room. */
export async function joinTroop({ team_exists, count }: Answer): Promise<void> {
	// Taken before the map is awaited, so the troop stays the same one while the map loads.
	const troop = answeredRequest(P.C_2_S_MUTI_NPC_BATTLE_QUERY);
	// Only 0, 2 and 3 refuse; with any other value the lookup finds nothing and the join goes on.
	const refusal = TROOP_REFUSALS[team_exists];
	if (refusal) {
		refuse(refusal);
		return;
	}
	const { staticData } = app;
	if (!troop || !staticData.campaign.getById(troop.instance_id)) {
		refuse("lk.campass.text6");
		return;
	}
	const file = staticData.campaign.getCampaignMapNameById(troop.instance_id);
	const map = await staticData.getInstanceMap(`instance/${file}`);
	// The size limit applies only if the map, the NPC and its first Legion entry are all found;
	// otherwise the join goes on without it. With a maxPlayer of 5, a count of 4 passes and 5 is
	// refused.
	const legion = map?.getObjectById(troop.npc_id)?.Legion?.[0];
	if (legion && count >= legion.maxPlayer) {
		refuse("lk.campass.text5");
		return;
	}
	app.role.troopTeam.autoJoinCropsBattle(troop);
	// Reached only after the join was started; each refusal returns earlier and leaves the chat
	// open.
	app.ui.hide(V.CHAT_VIEW);
}

/** Ids may be larger than numbers can tell apart. */
function idOf(field = "0"): number | bigint {
	const id = Number(field);
	// "9007199254740993" would be rounded to ...992 as a number, so it becomes a bigint. Text with
	// anything but digits stays a number, possibly NaN, because BigInt would throw on text such as
	// "abc".
	return Number.isSafeInteger(id) || !/^\d+$/.test(field) ? id : BigInt(field);
}

/** Links that a server has written may end in the remains of a tag. */
const whole = (field = ""): string => field.split(">")[0] ?? "";
