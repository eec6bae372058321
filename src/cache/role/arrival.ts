/*
 * Brings a role's data in once it has arrived and tells others of it. One function sends the fixed
 * list of load requests in a single pass, and another turns one record of time spans into
 * countdowns. The last two report the arrival to the SDK and the surrounding page, and write the
 * welcome line into the chat. They don't call each other and keep no state here; what they change
 * lies in the connection, the countdowns and the chat.
 */
import type { ChatMgr } from "#cache/ChatMgr";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { type CountdownKey, countdowns } from "#framework/countdowns";
import {
	Connection,
	type MessageId,
	type ReceivedRecord,
} from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { COOL_DOWN_KINDS } from "#rules/coolDownRules";
import { lang } from "#static_data/lang";
import { tellOfCut } from "#utils/refusal";

/**
 * The values may be left out for a request without fields. They are typed loosely, so the compiler
 * doesn't check field names in the list below.
 */
type Request = readonly [MessageId, Readonly<Record<string, unknown>>?];

/** What the role asks for at every arrival, in this order and without waiting for answers. */
const BURST: readonly Request[] = [
	[P.C_2_S_H5_TUTOR_INFO, { len: 0, key: "" }],
	[P.C_2_S_FORMATION_INFO],
	[P.C_2_S_EQUIPMENT_LOADALL],
	[P.C_2_S_ALLGENERAL_INFO],
	[P.C_2_S_LOAD_RESOURCE_WAREHOUSE],
	[P.C_2_S_SHOW_JADES_NUM],
	[P.C_2_S_LOAD_REWARD_RESOURCE_INFO],
	[P.C_2_S_LOAD_COLLECTION_INFO],
	[P.C_2_S_MASTER_LOAD_EXP],
	[P.C_2_S_GETRECRUIT_GENERAL_IDS],
	[P.C_2_S_CONFIDANT_INFO],
	[P.C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE],
	[P.C_2_S_EXCLUSIVE_WEAPON_LIST],
	[P.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST],
	[P.C_2_S_MASTER_LOAD_HEAD_PORTRAIT],
	[P.C_2_S_SEVEN_TASK_INFO],
	[P.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 }],
	[P.C_2_S_NEWWORLD_GETSTATUS],
	[P.C_2_S_LOAD_MARKET_INFO],
	[P.C_2_S_DRAFT_INFO],
	[P.C_2_S_NEWWORLD_LEGION_DETAILINFO],
	[P.C_2_S_NEWWORLD_LEGION_RANK, { pos: 0 }],
	[P.C_2_S_TECHNOLOGY_LOAD],
	[P.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST],
	[P.C_2_S_BATTLE_PROTECT_INFO],
	[P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY],
	[P.C_2_S_VITALITY_LOAD],
	[P.C_2_S_MAIL_INFO],
	[P.C_2_S_LOAD_FESTIVAL_INFO],
	[P.C_2_S_LOAD_TRIALS_TOWER_INFO],
	[P.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO],
	[P.C_2_S_GENERAL_SOUL_INFO],
	[P.C_2_S_MEDAL_INFO],
	[P.C_2_S_CITY_SKIN_INFO],
	[P.C_2_S_HORSE_INFO],
	[P.C_2_S_SUPREMACY_LIST_INFO],
	[
		P.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD,
		{ activityType: ACTIVITY_TYPE.SEVENSTAR_BOX },
	],
	[
		P.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD,
		{ activityType: ACTIVITY_TYPE.SEVENSTAR_SPIN },
	],
	[P.C_2_S_SHOW_DAILY_INFO],
	[P.C_2_S_PATROL_INFO],
	[P.C_2_S_PLAY_JAR_INFO],
	[P.C_2_S_LOAD_WORKSHOP],
	[P.C_2_S_MILITARY_BOOK_INFO],
	[P.C_2_S_CONFIDANT_SYS_INFO],
	[P.C_2_S_CONFIDANT_NPC_INFO],
];

/** Asks for the data of every feature. */
export function sendLoadBurst(): void {
	// An entry without values is sent with an empty record. The cast is needed because the loop
	// loses the tie between an id and its own fields.
	for (const [id, values = {}] of BURST) send(id, values as never);
	// Asked for apart from the list because it depends on a condition: a mini game goes without
	// it.
	if (!MinGameCtl.instance.isMiniGame) send(P.C_2_S_SOUL_SEAL_INFO, {});
	Connection.get().requests.renew(tellOfCut);
}

type TimeList = ReceivedRecord<typeof P.S_2_C_CHAR_TIMELIST_INFO>;

/** Those that have no kind run under their field's name. */
const KEYS: Readonly<Record<string, CountdownKey>> = COOL_DOWN_KINDS;

/** Sets all countdowns of the record from one moment. */
export function startCountdowns({ pp: _, ...spans }: TimeList): void {
	// Read once, so that equal spans also end together.
	const { now } = clock;
	// The packet field pp is taken out in the parameter, since each entry left here becomes a
	// countdown.
	for (const [span, seconds] of Object.entries(spans))
		countdowns.setCD(KEYS[span] ?? span, seconds, now);
}

/** Tells whoever runs the page or the app that the role is here. */
export function reportArrival(isNew: boolean): void {
	// A new role sends 1 and then 2, a returning one only 2.
	if (isNew) SDKMgr.instance.sendExtInfoToServer(1);
	SDKMgr.instance.sendExtInfoToServer(2);
	// The rest concerns the surrounding page, which is told only within the H5 SDK.
	if (!app.server.inH5Sdk) return;
	void app.parentPage.reportPlayerInfo();
	app.parentPage.requestFcmCertificate();
}

/** Welcomes the player in the chat. */
export function greet(
	chat: ChatMgr,
	line: ReceivedRecord<typeof P.S_2_C_CHAR_LOAD_END>,
): void {
	const welcome = SDKMgr.instance.isAppStore()
		? lang("sys.welcome.server4")
		: lang(
				"sys.welcome.server0",
				lang("sys.welcome.server1"),
				lang("sys.welcome.server2"),
				lang("sys.welcome.server3"),
			);
	// A copy with its own text, so the received record stays as it was.
	chat.appendMsg({ ...line, s_content: welcome + app.server.name });
}
