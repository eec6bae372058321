/*
 * Turns the records of the country war's fights into lines of rich text, and hands finished lines
 * to the chat. The formatter puts the time and the city in brackets, sets apart the records
 * without an opponent by their report number, and chooses one of four texts by side and outcome
 * for the others. The two steps are separate: formatting sends nothing, and the chat takes any
 * text as it is given.
 */
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { colors } from "#core/look/colors";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";

export type FightRecord = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN
>["history_ary"][number];

const WON = `<color=${colors.good}>`;
const LOST = `<color=${colors.bad}>`;
const END = "</color>";

const bracketed = (text: string) => `<color=#C9dfdb>[${text}]${END}`;

/** 0 when nobody was fought, NaN for an id of another form. */
export const reportNumber = (reportId: string): number =>
	Number.parseInt(reportId.slice(0, 6), 10);

/** One fight of the country war as a line of rich text. */
export function getFightHistoryStr(record: FightRecord): string {
	const { is_atk, is_win } = record;
	// `battle_time` counts seconds and `Date` takes milliseconds. The hours are local and
	// unpadded, so five past nine reads 9:05.
	const at = new Date(record.battle_time * 1000);
	const time = bracketed(
		`${at.getHours()}:${String(at.getMinutes()).padStart(2, "0")}`,
	);
	const city = bracketed(
		app.staticData.redLandMap.getMapObjectById(record.city_id)?.name ?? "",
	);
	// The name lands inside markup, so it is escaped first, or its characters could be read as
	// tags.
	const name = escapeMarkup(record.name);
	// NaN is not <= 0, so an id of another form is told as a fight.
	if (reportNumber(record.report_id) <= 0)
		return is_atk
			? lang("newworld.countrywar.enemyinfo10", time, city)
			: lang("newworld.countrywar.enemyinfo37", time, city, name);
	const attack = is_win
		? "newworld.countrywar.enemyinfo11"
		: "newworld.countrywar.enemyinfo12";
	const defence = is_win
		? "newworld.countrywar.enemyinfo35"
		: "newworld.countrywar.enemyinfo36";
	// The arguments go by position, so their order must suit all four texts. The first colour
	// follows the outcome, the second is the same for both.
	return lang(
		is_atk ? attack : defence,
		time,
		city,
		name,
		name,
		is_win ? WON : LOST,
		END,
		WON,
		END,
	);
}

/** Adds a line to the season map's chat. */
export function writeToChat(s_content: string): void {
	app.role.chatMgr.appendMsg({
		s_content,
		msg_type: Channel.CHAT_REDLAND_WORLD,
	});
}
