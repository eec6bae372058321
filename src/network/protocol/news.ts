import { messageName } from "./messageName";
import { Protocol as P } from "./ProtocolBase";
import type { MessageType } from "./RecordType";

/** Goods are told whenever their amounts change, whatever has changed them. */
export const GOODS: ReadonlySet<number> = new Set([
	P.S_2_C_UPDATE_BENEFIT,
	P.S_2_C_RESOURCES_INFO,
	P.S_2_C_MATERIALS_COUNT,
	P.S_2_C_MATERIALS_DEITYSTONES_INFO,
	P.S_2_C_LOAD_RESOURCE_WAREHOUSE,
	P.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
	P.S_2_C_SHOW_JADES_NUM,
	P.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
	P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO,
	P.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS,
	P.S_2_C_SKILL_CARD_INFO,
	P.S_2_C_ATT_STONE_INFO,
	P.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT,
	P.S_2_C_ADD_NEW_EQUIPMENT,
	P.S_2_C_EQUIPMENT_DELETE,
	P.S_2_C_ACTIVITY_DAY_ITEM_DROP,
]);

/** What else a server tells by itself. */
export const NEWS: ReadonlySet<number> = new Set([
	// Queues, countdowns and buildings that grow with another one
	P.S_2_C_CITY_BUILD_TIME,
	P.S_2_C_CITY_INFO,
	P.S_2_C_CHAR_TIMELIST_INFO,
	P.S_2_C_MAIN_CITY_LOCK,
	P.S_2_C_TAVERN_FREE_EXPIRE_TIME,
	// Generals, the lord and what he has to do
	P.S_2_C_GENERALINFOS,
	P.S_2_C_UPDATE_GENARALINFO,
	P.S_2_C_ADD_GENARAL_CRUITED,
	P.S_2_CREINCARNATION_RES,
	P.S_2_C_MASTER_LOAD_EXP,
	P.S_2_C_LOAD_NEW_TASK,
	P.S_2_C_CHAPTER_TASK_LOAD_INFO,
	P.S_2_C_PROMPT_POINT_UPDATE,
	P.S_2_C_PROMPT_INFO,
	P.S_2_C_ACCOUNT_INFO,
	P.S_2_C_NEW_MAIL,
	P.S_2_C_LOAD_WALLET_INFO,
	// How far an activity has got
	P.S_2_C_ACTIVITY_STATUS_INFO,
	// What others have bought, on whom they bet, which places they hold, and which team they have joined
	P.S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM,
	P.S_2_C_CHIP_IN_COUNT,
	P.S_2_C_CHALLENGE_COUNT,
	P.S_2_C_KNIGHT_TOWER_PLAYER_COUNT,
]);

/** What other players do, by the names of its messages. */
const OTHERS = /_(NTF|REFRESH|INFORM|NOTICE|BROADCAST|NOTIFY)$/;

/** These refuse what was asked for, and don't name it: most likely a request of such a name, the likeliest first. */
const REFUSALS: ReadonlyMap<number, readonly RegExp[]> = new Map([
	[
		P.S_2_C_BATTLE_FAILED,
		[
			/BATT?LE|ATTACK|CHALLENGE|CONQUER|OCCUPY|PLUNDER|SWEEP/,
			// Entries are seldom refused.
			/INSTANCE/,
		],
	],
	[P.S_2_C_GENERAL_SCHOOL_WRONG_TIP, [/SCHOOL|PURPLE/]],
]);

/** Whether a server also tells it to who has asked for nothing. */
export const isNews = (id: number): boolean =>
	GOODS.has(id) || NEWS.has(id) || OTHERS.test(messageName(id));

/** Whether the message tells what became of such a request: news does only if it has no other answer, and goods only if it has no news. */
export function tellsOutcome(
	{ answers, kind }: MessageType,
	id: number,
): boolean {
	if (REFUSALS.has(id)) return kind === "deed";
	const own = answers.filter((answer) => !isNews(answer));
	const told = answers.filter((answer) => !GOODS.has(answer));
	const outcomes = [own, told].find(({ length }) => length) ?? answers;
	return outcomes.includes(id);
}

/** How unlikely it is that the message, if it refuses, refuses such a request. */
export function doubtOfRefusal({ type }: MessageType, id: number): number {
	const names = REFUSALS.get(id) ?? [];
	const place = names.findIndex((name) => name.test(messageName(type)));
	return place < 0 ? names.length : place;
}
