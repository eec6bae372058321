import { messageName } from "#network/protocol/messageName";
import { isNews } from "#network/protocol/outcomes";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import type { Reply } from "./Reply";

/** What every server sends by itself besides news, and why a client may count on it. A quiet one sends nothing else unasked. */
const PROMISED: Readonly<Record<string, readonly number[]>> = {
	"How many fields the role holds, and the tasks of its pass.": [
		P.S_2_C_UPDATE_RES_NUMS,
		P.S_2_C_PASSPORT_DAYLY_TASK_INFO,
		P.S_2_C_PASSPORT_WEEK_TASK_INFO,
	],
	"News for which there is no request: chat, the calendar, where the legion gathers, the end of the log-in.":
		[
			P.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY,
			P.S_2_C_CHAT_MSG,
			P.S_2_C_CHAT_MSG_BOSOM_FRIEND,
			P.S_2_C_BROAD_MSG,
			P.S_2_C_UPDATE_GAMETIME,
			P.S_2_C_CHAR_LOAD_END,
			P.S_2_C_GAME_CONFIG,
		],
	"What clients ask for only once, and what changes by itself: formations, technologies, troops, the server's stages.":
		[
			P.S_2_C_ALL_FORMATION_INFOS,
			P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
			P.S_2_C_SUPREMACY_LIST_INFO,
			P.S_2_C_TECHNOLOGY_LOAD,
		],
	"The course of a cup, to those who have entered it and not closed it.": [
		P.S_2_C_CHALLENGE_NAME_BEGIN,
		P.S_2_C_CHALLENGE_NAME,
		P.S_2_C_CHALLENGE_NAME_END,
		P.S_2_C_CHIP_IN_STAT,
		P.S_2_C_CUP_BATTLE_INFO_BEGIN,
		P.S_2_C_CUP_BATTLE_INFO,
		P.S_2_C_CUP_BATTLE_INFO_END,
	],
	"Into which guild somebody was taken: without one, he can't ask.": [
		P.S_2_C_LOAD_CROPS_PERSON_INFO,
	],
	"Activities and contests that open and close, and what was bought in them.": [
		P.S_2_C_ACTIVITY_DAY,
		P.S_2_C_LOAD_PLAYER_ACTIVITY_INFO,
		P.S_2_C_ACTIVITY_PUSH_GIFT_GAIN,
		P.S_2_C_ACTIVITY_PUSH_GIFT_INFO,
		P.S_2_C_PASSPORT_RECHARGE,
		P.S_2_C_COMPETITION_STATUS,
		P.S_2_C_UPDATE_CHALLENGE_CUP,
		P.S_2_C_ATHLETICS_STATUS,
	],
	"How a fight has ended.": [
		P.S_2_C_BATTLE_RES,
		P.S_2_C_BATTLE_DROPED_INFO,
		P.S_2_C_BATTLE_FAILED,
		P.S_2_C_MULTIBATTLE_GETREWARD,
		P.S_2_C_ADD_PASS_NPCID,
		P.S_2_C_ADD_NEW_INSTANCE,
		P.S_2_C_PASS_TRIALS_TOWER_LAYER,
	],
};

/** What only the log-in brings: the request of the same name changes it, or comes later or never. */
const AT_ARRIVAL: ReadonlySet<number> = new Set([
	P.S_2_C_ASSISTANT_SETTING,
	P.S_2_C_BACK_ACTIVITY_EVENT_INFO,
	P.S_2_C_COMPETITION_AUTOSIGNUP_INFO,
	P.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM,
	P.S_2_C_MASTER_SELECT_TAOLUE_SKILL,
	P.S_2_C_ONLINE_REWARD_INDEX,
]);

/** The answers to deeds that neither bear their names nor come first. */
const ANSWERS = new Map<number, readonly Reply["id"][]>([
	[P.C_2_S_AREA_MOVECITY, [P.S_2_C_MOVEIN_RES]],
	[
		P.C_2_S_LOAD_CROPS_INFO,
		[
			P.S_2_C_LOAD_CROPS_PERSON_INFO,
			P.S_2_C_LOAD_ALL_CROPS_MEMBER_ID,
			P.S_2_C_UPDATE_CROPS_INFO,
		],
	],
	[
		P.C_2_S_RED_PACKETS_GRAB,
		[P.S_2_C_RED_PACKETS_GRAB, P.S_2_C_RED_PACKETS_REWARD_INFO],
	],
	[
		P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD,
		[P.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD],
	],
	[
		P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET,
		[P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET],
	],
	[
		P.C_2_S_USE_ELITE_TROOPS_RESET,
		[P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET],
	],
	[
		P.C_2_S_BACK_ACTIVITY_INFO,
		[P.S_2_C_BACK_ACTIVITY_EVENT_INFO, P.S_2_C_BACK_ACTIVITY_DAYS_INFO],
	],
	[P.C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON, [P.S_2_C_PURPLE_CHILD_POLITICS_INFO]],
	[
		P.C_2_S_SEA_TRADE_ENTER_PORT,
		[P.S_2_C_SEA_TRADE_ENTER_PORT, P.S_2_C_SEA_TRADE_LOAD_SHIPS],
	],
	[P.C_2_S_LATERN_ASSIST_REQ, [P.S_2_C_LATERN_PLAYER_INFO]],
	[P.C_2_S_HUNTING_ANIMAL_GETAWAY, [P.S_2_C_HUNTING_COUNT_INFO]],
	[
		P.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
		[P.S_2_C_ACTIVITY_REWAERD_INFO],
	],
	// Each lesson, search and card leads on by the record behind its answer.
	[
		P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN,
		[P.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN, P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO],
	],
	[
		P.C_2_S_CONFIDANT_ADVANCED_SEARCH,
		[P.S_2_C_CONFIDANT_ADVANCED_SEARCH, P.S_2_C_CONFIDANT_INFO],
	],
	[
		P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN,
		[P.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN, P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO],
	],
	// A governed city and a drilled child are shown as the values behind each deed tell.
	[
		P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
		[
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		],
	],
	[
		P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
		[
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		],
	],
	[
		P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH,
		[
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH,
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		],
	],
	// What a dig has changed has to be asked for.
	[
		P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH,
		[
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD,
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL,
		],
	],
	[
		P.C_2_S_PURPLE_CHILD_DIG,
		[P.S_2_C_PURPLE_CHILD_DIG_REWARD, P.S_2_C_PURPLE_CHILD_DIG_SKILL],
	],
]);

/** Messages about what other players do and how their war stands, by their names. */
const OTHERS =
	/^S_2_C_(AREA_ZONE_ADD|AREA_PLAYER_DEL|MUTI_NPC_BATTLE|KNIGHT_TOWER|CROSSBATTLE|NEWWORLD_(STATUS|PLAYER_MOVE|COUNTRY_WAR|ATTACK_ENEMY|ATTACK_CITY|LEGION_MOVE|NOTICE))/;

/** What a deed has met or brought. No request asks for it later. */
const RESULTS =
	/^S_2_C_(ANCIENT_CITY_(MEET|ENTER|GET_REWARD|BATTLE)|GENERAL_SCHOOL_CHILD_CITY_(EVENT|SEARCH|SELECT)|PURPLE_CHILD_DIG|CONFIDANT_(PREGNANCY|MARRY_PROMISE|SEND_WELCOME)|PASSPORT_(ADDEXP|REWARD_TIP)|APPOINT_EXWEAPON|BORROW_ARROWS_BACK|HUNTING_(EXP|FINISH)|OVER_GENERAL_RES|MEDAL_GET|GENERAL_EXTRA_SKIN_ACTIVITE|LATERN_ASSIST_PlAYER_INFO|BATTLE_PROTECT_PRESTIGE_UPDATE|ATHLETICS_BATTLE_DATA)/;

const promised: ReadonlySet<number> = new Set(Object.values(PROMISED).flat());

/** Whether a client may count on the message although nothing of its own asks for it. */
export const isPromised = ({ id }: Reply): boolean =>
	isNews(id) ||
	promised.has(id) ||
	OTHERS.test(messageName(id)) ||
	RESULTS.test(messageName(id));

/** Whether every server tells it to an arriving role: what has a request of its own waits for that. */
export const isToldAtArrival = (message: Reply): boolean => {
	const request = messageName(message.id).replace("S_2_C_", "C_2_S_");
	const isAskedFor =
		request in P || [...ANSWERS.values()].flat().includes(message.id);
	return isPromised(message) || AT_ARRIVAL.has(message.id) || !isAskedFor;
};

/** Whether the request asks for a whole state. Some leave a mark by it. */
export const isQuery = (request: number): boolean =>
	PROTOCOL_STRUCTS.get(request)?.kind === "query";

/** Whether the message is what the request asks for, by its name or by the list. */
export function isAnswer(request: number, { id }: Reply): boolean {
	const asked = messageName(request);
	const own = ANSWERS.get(request)?.map(messageName) ?? [
		asked.replace("C_2_S_", "S_2_C_"),
	];
	return isQuery(request) || own.some((name) => isOf(name, id));
}

/** What a handler returns that has changed something, without what nobody promises. */
export function withoutExtras(
	request: number,
	replies: readonly Reply[],
	/** The answer has been sent before. */
	isAnswered: boolean,
): readonly Reply[] {
	const isNamed =
		isAnswered ||
		ANSWERS.has(request) ||
		replies.some((one) => isAnswer(request, one));
	// An answer of another name comes first.
	const first = isNamed ? undefined : replies.find((one) => !isPromised(one));
	return replies.filter(
		(one) =>
			isPromised(one) ||
			isAnswer(request, one) ||
			(first && isOf(messageName(first.id), one.id)),
	);
}

/** The message bears this name, or is another piece of the same list. */
const isOf = (name: string, id: number) =>
	pieceless(messageName(id)) === pieceless(name);

const pieceless = (name: string) => name.replace(/_(BEGIN|END|RES)$/, "");
