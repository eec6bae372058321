/*
 * Keeps a box of letters for each role, newest first. The client first gets a bare list of ids,
 * types and states, then asks for the contents of chosen letters, which go out in packets between
 * a begin and an end message. Other features and the players' own letters enter through post,
 * which numbers the letter, trims the box and tells the client. Rewards stay as JSON text until
 * claim turns them into goods, and isClaimed keeps them from being paid twice.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { escapeMarkup } from "#engine/richMarkup";
import { MailInfo } from "#network/protocol/mail";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { encode } from "#network/RecordCodec";
import people from "../../content/people.json";
import { Feature } from "../Feature";
import { withSampleReports } from "../fight/samples";
import { gameTimeAt } from "../gameTime";
import type { Goods } from "../goods";
import { findPlayer } from "../players";
import { type Reply, reply } from "../Reply";
import type { Role } from "../Role";

interface Letter {
	readonly id: number;
	readonly type: number;
	readonly from: string;
	readonly title: string;
	readonly content: string;
	/** JSON by kind of goods: an amount, or a list of [id, count]. */
	readonly reward: string;
	/** Server seconds. */
	readonly sent: number;
	isRead: boolean;
	isClaimed: boolean;
}

interface MailBox {
	letters: Letter[];
	/**
	 * Only rises, so the id of a deleted letter isn't given out again.
	 */
	nextId: number;
}

/** Most letters of one packet, so that none grows too large. */
const LETTERS_A_PACKET = 20;
const { HOUR, MINUTE } = CommonConfig;
const MOST = 60;
const READ = 2;

/** Letters of the court, of scouts and of other lords, with what lies in them. */
export const mail = new Feature("mail", { fresh: firstLetters });

mail.on(P.C_2_S_MAIL_INFO, (role) => listOf(role));

mail.on(P.C_2_S_RECV_MAIL, (role, { recvMailId }) => {
	const wanted = new Set(recvMailId.map(Number));
	const letters = mail.of(role).letters.filter(({ id }) => wanted.has(id));
	const packets: Reply[] = [];
	// 45 letters make packets of 20, 20 and 5. If none of the ids is found, the begin and end
	// messages still go out.
	for (let i = 0; i < letters.length; i += LETTERS_A_PACKET)
		packets.push(packetOf(role, letters.slice(i, i + LETTERS_A_PACKET)));
	return [
		reply(P.S_2_C_MAIL_BEGIN, {}),
		...packets,
		reply(P.S_2_C_MAIL_END, {}),
	];
});

mail.on(P.C_2_S_READL_MAIL, (role, { mail_id }) => {
	const letter = find(role, mail_id);
	if (letter) letter.isRead = true;
	return undefined;
});

mail.on(P.C_2_S_MAIL_REWARD, (role, { mail_id }) => {
	const letter = find(role, mail_id);
	// A missing letter, one without a reward and one already claimed all end in a reply of 0.
	const isThere = letter && claim(role, letter).length > 0;
	return reply(P.S_2_C_GET_REWARD_REPLY, { reply: isThere ? 1 : 0 });
});

mail.on(P.C_2_S_MAIL_DRAW_ALL_REWARD, (role) => {
	// One entry for each piece of goods, not for each letter: a letter with two kinds appears
	// twice in draw_mail_ids, which keeps that list in step with mail_rewards.
	const drawn = mail
		.of(role)
		.letters.flatMap((letter) =>
			claim(role, letter).map((goods) => ({ letter, goods })),
		);
	return reply(P.S_2_C_MAIL_DRAW_ALL_REWARD, {
		reward_count: drawn.length,
		draw_mail_ids: drawn.map(({ letter }) => letter.id),
		mail_rewards: drawn.map(({ goods }) => ({
			cost_type: goods.type,
			item_id: goods.id ?? 0,
			num: goods.num,
		})),
	});
});

mail.on(P.C_2_S_DEL_ALLMAIL, (role, { mail_type }) => {
	const box = mail.of(role);
	const isAll = mail_type === MAIL_TYPE.MAIL_TYPE_ALL;
	// The type alone decides, so letters with untaken rewards go too.
	box.letters = box.letters.filter(
		(letter) => !isAll && letter.type !== mail_type,
	);
	return reply(P.S_2_C_DELMAIL_RES, {});
});

mail.on(P.C_2_S_SEND_MAIL, (role, { recvName, title, content }) => {
	const type = MAIL_TYPE.MAIL_TYPE_PLAYER;
	const to = findPlayer(role.game, recvName);
	// A player without a role, such as a sample lord, has no box: the letter is then neither
	// delivered nor returned.
	if (to?.role) post(to.role, { type, from: role.name, title, content });
	// The sender has been told that it is on its way.
	if (!to)
		post(role, {
			type: MAIL_TYPE.MAIL_TYPE_SYS,
			from: "驿站",
			title: "查无此人",
			content: `没有名叫“${escapeMarkup(recvName)}”的主公，信件退回：\n${escapeMarkup(content)}`,
		});
	return undefined;
});

/** Puts a letter into a role's box and tells the player. */
export function post(
	role: Role,
	letter: Pick<Letter, "type" | "from" | "title" | "content"> & {
		reward?: string;
	},
): void {
	const box = mail.of(role);
	const id = box.nextId++;
	// Spread after the caller's fields below, so the state and the id are always those set here.
	// The new letter goes to place 0, and what stands at place 60 or later stays only with an
	// untaken reward.
	const state = { isRead: false, isClaimed: false, sent: clock.serverUTCTime };
	// A full box loses its oldest letters, but never a reward.
	box.letters = [
		{ reward: "", ...letter, ...state, id },
		...box.letters,
	].filter((one, place) => place < MOST || hasReward(one));
	role.send(P.S_2_C_NEW_MAIL, { mail_id: id, mail_type: letter.type });
	role.sendAll(listOf(role));
}

/** Who has just arrived has neither fought nor made friends: only the court has written to him. */
function firstLetters({ saved }: Role): MailBox {
	const now = clock.serverUTCTime;
	// Leaves out samples older than the account. For one created 24 hours ago, a letter from 10
	// hours ago stays and one from 30 hours ago goes.
	const samples = people.mails.filter(
		({ ago }) => now - ago * HOUR >= saved.createTime,
	);
	// Ids fall along the list so that the first letter has the highest, as in a box filled by
	// post. Three letters get 3, 2 and 1, and nextId is 4.
	const letters = samples.map((letter, i) => ({
		id: samples.length - i,
		type: letter.type,
		from: letter.from,
		title: letter.title,
		content: withSampleReports(letter.content),
		reward: "reward" in letter ? JSON.stringify(letter.reward) : "",
		sent: now - letter.ago * HOUR,
		isRead: false,
		isClaimed: false,
	}));
	return { letters, nextId: letters.length + 1 };
}

/**
 * The protocol may hand over the id as a bigint, which never strictly equals a number, so it is
 * converted first.
 */
const find = (role: Role, id: number | bigint) =>
	mail.of(role).letters.find((letter) => letter.id === Number(id));

const hasReward = ({ reward, isClaimed }: Letter) =>
	reward !== "" && !isClaimed;

/** Hands over what lies in the letter, once. */
function claim(role: Role, letter: Letter): Goods[] {
	if (!hasReward(letter)) return [];
	const goods = goodsIn(letter.reward);
	role.gain(...goods);
	// Taking the reward also marks the letter as read, even if it was never opened.
	letter.isClaimed = letter.isRead = true;
	return goods;
}

/**
 * Two shapes are read: {"1":5,"7":[[12,3]]} gives 5 of type 1 without an id, and 3 of item 12 of
 * type 7. The text must be valid JSON, so claim turns away empty rewards first.
 */
function goodsIn(reward: string): Goods[] {
	const kinds = JSON.parse(reward) as Record<string, number | number[][]>;
	return Object.entries(kinds).flatMap(([kind, held]) => {
		const type = Number(kind);
		if (typeof held === "number") return [{ type, num: held }];
		return held.map(([id = 0, num = 0]) => ({ type, id, num }));
	});
}

function listOf(role: Role): Reply {
	const { letters } = mail.of(role);
	return reply(P.S_2_C_MAILLIST_ID, {
		mailNum: letters.length,
		mailList: letters.map(({ id, type, isRead }) => ({
			mail_id: id,
			mail_type: type,
			state: isRead ? READ : 0,
		})),
	});
}

function packetOf(role: Role, letters: readonly Letter[]): Reply {
	// The encoded letters are joined byte by byte into one tail behind the size field.
	const tail = letters.flatMap((letter) => [
		...encode(MailInfo, recordOf(role, letter)).rest,
	]);
	// The size counts the size field itself and what follows it.
	const data_len = tail.length + 4;
	return reply(P.S_2_C_MAIL_INFO, { data_len }, Uint8Array.from(tail));
}

function recordOf({ game }: Role, letter: Letter) {
	const { year, season } = gameTimeAt(game, letter.sent);
	// Dates count milliseconds, hence the 1000. The client gets only the seconds since midnight in
	// the server's time zone: 14:05:09 becomes 50709. The day is told by the game's year and
	// season.
	const date = new Date(letter.sent * 1000);
	return {
		id: letter.id,
		senderName: letter.from,
		state: letter.isRead ? READ : 0,
		get_state: letter.isClaimed ? 1 : 0,
		type: letter.type,
		title: letter.title,
		content: letter.content,
		reward: letter.reward,
		year,
		season,
		send_time:
			date.getHours() * HOUR + date.getMinutes() * MINUTE + date.getSeconds(),
	};
}
