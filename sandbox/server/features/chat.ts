import { CommonConfig } from "#core/config/CommonConfig";
import {
	ChatMsgType as Channel,
	PrivateMsgType,
	ChatShowType as Shown,
	TYPED,
} from "#core/enum/ChatEnum";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ALL_LEVEL, COUNTRY_LEVEL } from "#rules/chatRules";
import { refusedWords, table } from "#sandbox/content/pack";
import { SensitiveWords } from "#utils/SensitiveWords";
import people from "../../content/people.json";
import { refinedValues } from "../bag/messages";
import { Feature } from "../Feature";
import { withSampleReports } from "../fight/samples";
import type { Game } from "../Game";
import { findPlayer } from "../players";
import { type Reply, reply } from "../Reply";
import type { Role } from "../Role";
import { bondOf, isConfidant, isWife, personRow } from "./confidants/household";
import { memberOf } from "./generals/roster";
import { recordOf } from "./generals/values";
import { fellowshipOf, fellowshipOfRival } from "./guild/fellowships";
import { guildOf } from "./guild/guild";
import { itemOf } from "./items";
import { raidPartyOf } from "./raid/parties";
import { isOnMap } from "./season/presence";

/** Something that was said. */
interface Line {
	readonly channel: number;
	/** Id of a role or of another lord; 0: the game itself tells it. */
	readonly from: number;
	/** Whom a private line is for; left out, everybody gets it from his first day. */
	readonly to?: number;
	/** What the line holds: typed words, or a `ChatShowType`. */
	readonly type: number;
	readonly text: string;
	/** Server seconds. */
	readonly sent: number;
}

const MOST_LINES = 200;
const { MINUTE } = CommonConfig;
/** Seconds from one line of the other lords to the next. */
const TALK = 75;
/** Milliseconds that a lord thinks about his answer. */
const THINKING = 4000;

/** What players say to each other, and what the other lords of the land add to it. */
export const chat = new Feature("chat", {
	shared: () => ({
		lines: people.chat.map(lineOf),
		/** Place of the next line that the lords say, and of the next answer. */
		next: 0,
		answer: 0,
	}),
});

const OPEN_CHANNELS: readonly number[] = [
	Channel.CHAT_SYSTEM,
	Channel.CHAT_ALL,
	Channel.CHAT_COUNTRY,
];
/** News and small talk, which fit at any time. */
const talk = people.chat.filter(({ channel }) =>
	OPEN_CHANNELS.includes(channel),
);

const filter = new SensitiveWords();

// News are told when they happen, words can be read later too.
chat.onArrival((role) =>
	chat
		.ofAll(role.game)
		.lines.filter((line) => line.from && hears(role, line))
		.map((line) => recordFor(role, line)),
);

chat.every(TALK, (game) => {
	const state = chat.ofAll(game);
	const line = talk[state.next % talk.length];
	if (!game.online.size || !line) return;
	state.next++;
	say(game, { ...lineOf(line), sent: clock.serverUTCTime });
});

chat.on(P.C_2_S_CHAT_MSG, (role, record) => {
	const { msg_type: channel, type, contactPlayerName } = record;
	const isFit = type === TYPED || type === Shown.PERSONAL_REPORT;
	if (!isFit || !record.content || !maySpeak(role, channel)) return undefined;
	const line = {
		channel,
		from: role.id,
		type,
		text: masked(record.content),
		sent: clock.serverUTCTime,
	};
	if (channel !== Channel.CHAT_PRIVATE) say(role.game, line);
	else return whisper(role, line, contactPlayerName);
	return undefined;
});

chat.on(P.C_2_S_SHOW_EQUIPMENT, (role, { type1, itemId }) => {
	const item = itemOf(role, itemId);
	const row = item && table("Items").Items[item.kind];
	if (!item || !row) return undefined;
	const isFlag = row.type === ITEM_TYPE.ITEM_FLAG;
	const kind = isFlag ? Shown.WAR_FLAG : Shown.GOODS;
	const { level, rates = [0, 0, 0], stamps = [0, 0, 0] } = item;
	const { attrid, attrtype, attrid2, attrtype2 } = refinedValues(item);
	const values = isFlag
		? (item.flagEffects ?? []).flatMap((e) => [e.effect_type, e.effect_value])
		: [...rates, ...stamps, attrid, attrtype, attrid2, attrtype2];
	return showInChat(role, type1, row, [kind, 0, item.kind, level, ...values]);
});

chat.on(P.C_2_S_SHOW_GENERAL, (role, { type1, itemId }) => {
	const member = memberOf(role, itemId);
	const row = member && table("General").General[member.id];
	if (!member || !row) return undefined;
	const { id, level, leader, attack, mental, max_soldiers } = recordOf(
		role,
		member,
	);
	const values = [level, leader, attack, mental, max_soldiers];
	return showInChat(role, type1, row, [Shown.GENERAL, id, ...values]);
});

chat.on(P.C_2_S_SHOW_BOSOM_FRIEND, (role, { type1, itemId }) => {
	const row = personRow(itemId);
	const isMarried = isWife(role, itemId);
	if (!row || !(isMarried || isConfidant(role, itemId))) return undefined;
	const { level, happy } = bondOf(role, itemId);
	const qualityType = GRADE_QUALITIES[row.iconType] ?? 0;
	const kind = isMarried ? Shown.WIFE : Shown.FRIEND;
	const fields = [kind, itemId, 0, level, happy];
	return showInChat(role, type1, { name: row.name, qualityType }, fields);
});

/** The quality in whose colour a beauty's name is written, by her grade. */
const GRADE_QUALITIES = [1, 6, 7, 5];

/** Colours of links, by quality. */
const COLORS = [
	"#FFFFFF",
	"#FFFFFF",
	"#33ccff",
	"#3ab683",
	"#feffaa",
	"#e73f5e",
	"#a750ff",
	"#f0803c",
	"#ff9933",
];

/** Lets others look at something that the role owns. */
export function showInChat(
	role: Role,
	channel: number,
	{ name, qualityType }: { name: string; qualityType: number },
	fields: readonly number[],
): undefined {
	if (!maySpeak(role, channel) || channel === Channel.CHAT_PRIVATE) return;
	const link = `<on click="_chatItemClick" param="${fields.join(",")}"><color=${COLORS[qualityType]}>[${name}]</color></on>`;
	say(role.game, {
		channel,
		from: role.id,
		type: fields[0] ?? 0,
		text: link,
		sent: clock.serverUTCTime,
	});
}

function lineOf(line: (typeof people.chat)[number]): Line {
	const { channel, from, text, ago } = line;
	const sent = clock.serverUTCTime - ago * MINUTE;
	const type = line.type ?? TYPED;
	return { channel, from, type, text: withSampleReports(text), sent };
}

/** A sample lord speaks to everybody. */
export function sayAsLord(game: Game, from: number, text: string): void {
	say(game, {
		channel: Channel.CHAT_ALL,
		from,
		type: TYPED,
		text,
		sent: clock.serverUTCTime,
	});
}

/** Keeps the line and tells it to all who hear it. */
function say(game: Game, line: Line): void {
	const state = chat.ofAll(game);
	state.lines = [...state.lines.slice(1 - MOST_LINES), line];
	for (const role of game.players)
		if (hears(role, line)) role.sendAll(recordFor(role, line));
}

/** Says it to one player or lord alone. */
function whisper(role: Role, line: Line, name: string): Reply | undefined {
	const { game } = role;
	const to = findPlayer(game, name);
	if (!to)
		return reply(P.S_2_C_BROAD_MSG, {
			msg_type: Channel.CHAT_PRIVATE,
			s_msg_type: Shown.SYSTEM_MSG_1,
			s_content: "查无此人，请核对名号",
		});
	say(game, { ...line, to: to.id });
	if (!to.role) clock.after(THINKING, () => answer(game, to.id, role.id));
	return undefined;
}

function answer(game: Game, from: number, to: number): void {
	const state = chat.ofAll(game);
	const text = people.answers[state.answer++ % people.answers.length] ?? "";
	const sent = clock.serverUTCTime;
	say(game, {
		channel: Channel.CHAT_PRIVATE,
		from,
		to,
		type: TYPED,
		text,
		sent,
	});
}

const CHANNELS: Readonly<Record<number, (role: Role) => boolean>> = {
	[Channel.CHAT_ALL]: ({ level }) => level >= ALL_LEVEL,
	[Channel.CHAT_COUNTRY]: ({ level }) => level >= COUNTRY_LEVEL,
	[Channel.CHAT_AREA]: () => true,
	[Channel.CHAT_PRIVATE]: () => true,
	[Channel.CHAT_CROPS]: (role) => !!guildOf(role),
	[Channel.CHAT_TEAM]: (role) => !!raidPartyOf(role),
	[Channel.CHAT_REDLAND_WORLD]: isOnMap,
	[Channel.CHAT_REDLAND_COUNTRY]: isOnMap,
	[Channel.CHAT_REDLAND_LEGION]: isOnMap,
};

const maySpeak = (role: Role, channel: number): boolean =>
	CHANNELS[channel]?.(role) ?? false;

function hears(role: Role, { channel, from, to, sent }: Line): boolean {
	if (channel === Channel.CHAT_SYSTEM || channel === Channel.CHAT_ALL)
		return true;
	// The lords' first whispers are for everybody who was there by then.
	if (channel === Channel.CHAT_PRIVATE)
		return to === undefined
			? sent >= role.saved.createTime
			: to === role.id || from === role.id;
	if (channel !== Channel.CHAT_COUNTRY && !maySpeak(role, channel))
		return false;
	if (channel === Channel.CHAT_REDLAND_WORLD) return true;
	if (channel === Channel.CHAT_TEAM)
		return raidPartyOf(role)?.members.includes(from) ?? false;
	// A country's roles share their start area, their guild and their legion.
	const speaker = findPlayer(role.game, from);
	const isFellow =
		speaker?.role || fellowshipOfRival(from) === fellowshipOf(role.country);
	const isPrivy =
		channel === Channel.CHAT_CROPS || channel === Channel.CHAT_REDLAND_LEGION;
	return speaker?.country === role.country && (!isPrivy || !!isFellow);
}

function recordFor(role: Role, line: Line): Reply {
	const { channel, from, to, type, text, sent } = line;
	const speaker = findPlayer(role.game, from);
	if (!speaker)
		return reply(P.S_2_C_BROAD_MSG, {
			msg_type: channel,
			s_msg_type: Shown.SYSTEM_MSG_1,
			s_content: text,
		});
	const isOwn = from === role.id && channel === Channel.CHAT_PRIVATE;
	const named = isOwn ? findPlayer(role.game, to ?? 0) : speaker;
	const isBeauty = type === Shown.WIFE || type === Shown.FRIEND;
	return reply(isBeauty ? P.S_2_C_CHAT_MSG_BOSOM_FRIEND : P.S_2_C_CHAT_MSG, {
		msg_type: channel,
		playerType: isOwn ? PrivateMsgType.YOU_SAY : PrivateMsgType.SAY,
		acc_id: speaker.id,
		server_id: "",
		server_name: "",
		playerName: named?.name ?? "",
		country_id: speaker.country,
		img_type: speaker.imgType,
		img_id: speaker.imgId,
		title_type: 0,
		officer: 0,
		send_time: sent,
		type,
		content: text,
	});
}

function masked(text: string): string {
	filter.sensitiveMap = filter.makeSensitiveMap(refusedWords());
	return filter.checkSensitiveWord(text).str;
}
