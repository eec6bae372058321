import { clock } from "#engine/clock";
import { Connection } from "#network/Connection";
import { NO_TEXT } from "#static_data/LocalTextData";
import { lang } from "#static_data/lang";
import { warn } from "./ui";

export const REFUSED = "操作失败，请稍后再试";
export const WAIT = "正在等待服务器回应，请稍候";
export const UNCONFIRMED = "服务器没有回应，请先查看是否已完成，再重试";
export const NO_ANSWER = "服务器没有回应，请稍后再试";
export const CUT_OFF = "连接曾中断，请查看刚才的操作是否已完成";
/** Milliseconds within which one sentence tells of all that fails at once. */
const TOGETHER = 500;

/** Tells the player that the server has refused what he wanted; why, if its code has a text of that key. */
export function tellRefusal(key?: string): void {
	const reason = key ? lang(key) : NO_TEXT;
	warn(reason === NO_TEXT ? REFUSED : reason);
}

/** Tells a sentence once, however many wait for the same. */
function onceAtATime(text: string): () => void {
	const toldAt = new WeakMap<Connection, number>();
	return () => {
		const connection = Connection.get();
		const { now } = clock;
		if (now - (toldAt.get(connection) ?? -TOGETHER) < TOGETHER) return;
		toldAt.set(connection, now);
		warn(text);
	};
}

/** Tells him that the answer to what he has tapped is still to come. */
export const tellOfDelay = onceAtATime(WAIT);
/** Tells him that the server hasn't answered: nobody knows whether it was done. */
export const tellOfSilence = onceAtATime(UNCONFIRMED);
/** Tells him the same of what he wanted when the connection was lost. */
export const tellOfCut = (): void => warn(CUT_OFF);
