import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Reply } from "./Reply";

/** What every server sends by itself, and why a client may count on it. A quiet one sends nothing else unasked. */
const PROMISED: Readonly<Record<string, readonly Reply["id"][]>> = {
	"Goods are told whenever their amounts change.": [
		P.S_2_C_UPDATE_BENEFIT,
		P.S_2_C_RESOURCES_INFO,
		P.S_2_C_MATERIALS_COUNT,
		P.S_2_C_MATERIALS_DEITYSTONES_INFO,
		P.S_2_C_LOAD_RESOURCE_WAREHOUSE,
		P.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		P.S_2_C_SHOW_JADES_NUM,
		P.S_2_C_SKILL_CARD_INFO,
		P.S_2_C_ATT_STONE_INFO,
		P.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT,
		P.S_2_C_ADD_NEW_EQUIPMENT,
		P.S_2_C_EQUIPMENT_DELETE,
		P.S_2_C_ACTIVITY_DAY_ITEM_DROP,
	],
	"Build queues, cool-downs and the buildings that grow with another one.": [
		P.S_2_C_CITY_BUILD_TIME,
		P.S_2_C_CITY_INFO,
		P.S_2_C_CHAR_TIMELIST_INFO,
		P.S_2_C_MAIN_CITY_LOCK,
	],
	"Generals who have come or changed.": [
		P.S_2_C_GENERALINFOS,
		P.S_2_C_UPDATE_GENARALINFO,
		P.S_2_C_ADD_GENARAL_CRUITED,
		P.S_2_CREINCARNATION_RES,
	],
	"Tasks, red points and what the account has paid.": [
		P.S_2_C_LOAD_NEW_TASK,
		P.S_2_C_CHAPTER_TASK_LOAD_INFO,
		P.S_2_C_PASSPORT_DAYLY_TASK_INFO,
		P.S_2_C_PASSPORT_WEEK_TASK_INFO,
		P.S_2_C_PROMPT_POINT_UPDATE,
		P.S_2_C_PROMPT_INFO,
		P.S_2_C_ACCOUNT_INFO,
	],
	"News for which there is no request: mail, chat, the calendar, the end of the log-in.":
		[
			P.S_2_C_NEW_MAIL,
			P.S_2_C_TAVERN_FREE_EXPIRE_TIME,
			P.S_2_C_CHAT_MSG,
			P.S_2_C_BROAD_MSG,
			P.S_2_C_UPDATE_GAMETIME,
			P.S_2_C_CHAR_LOAD_END,
			P.S_2_C_GAME_CONFIG,
			P.S_2_C_GLOBAL_MAIL_COMPENSATION_NOTICE,
		],
	"Activities that open and close, and how far the role is in them.": [
		P.S_2_C_ACTIVITY_DAY,
		P.S_2_C_ACTIVITY_STATUS_INFO,
		P.S_2_C_ACTIVITY_PUSH_GIFT_INFO,
		P.S_2_C_ACTIVITY_PUSH_GIFT_GAIN,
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
		P.S_2_C_PASS_TRIALS_TOWER_LAYER,
	],
};

/** They ask for a whole state, and leave a mark by it. */
const QUESTIONS: readonly number[] = [P.C_2_S_LOAD_CHAR_INFO];

/** Messages about what other players do, by their names. */
const OTHERS =
	/_(NTF|REFRESH|INFORM|NOTICE|BROADCAST|NOTIFY)$|^S_2_C_(MUTI_NPC_BATTLE|KNIGHT_TOWER|CROSSBATTLE|NEWWORLD_(PLAYER_MOVE|COUNTRY_WAR|ATTACK_ENEMY|ATTACK_CITY|LEGION_MOVE|NOTICE))/;

/** What a deed has met or brought. No request asks for it later. */
const RESULTS =
	/^S_2_C_(ANCIENT_CITY_(MEET|GET_REWARD|BATTLE)|GENERAL_SCHOOL_CHILD_CITY_(EVENT|SEARCH|SELECT)|PURPLE_CHILD_DIG|CONFIDANT_(PREGNANCY|MARRY_PROMISE|SEND_WELCOME)|PASSPORT_(ADDEXP|REWARD_TIP)|APPOINT_EXWEAPON|BORROW_ARROWS_BACK|HUNTING_(EXP|FINISH)|BATTLE_PROTECT_PRESTIGE_UPDATE|ATHLETICS_BATTLE_DATA)/;

const promised: ReadonlySet<number> = new Set(Object.values(PROMISED).flat());

/** Whether a client may count on the message although nothing of its own asks for it. */
export const isPromised = ({ id }: Reply): boolean =>
	promised.has(id) ||
	OTHERS.test(messageName(id)) ||
	RESULTS.test(messageName(id));

/** What is left behind a request that has changed something: its own answer, and what is promised. */
export function withoutExtras(
	request: number,
	replies: readonly Reply[],
): readonly Reply[] {
	if (QUESTIONS.includes(request)) return replies;
	const name = messageName(request).replace("C_2_S_", "S_2_C_");
	const own =
		replies.find(({ id }) => messageName(id) === name) ??
		replies.find((one) => !isPromised(one));
	const stem = own && messageName(own.id).replace(/_(BEGIN|END)$/, "");
	return replies.filter(
		(one) => isPromised(one) || (stem && messageName(one.id).startsWith(stem)),
	);
}
