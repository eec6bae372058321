import { clock } from "#engine/clock";
import { LAG } from "#network/Answers";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { NO_TEXT } from "#static_data/LocalTextData";
import { lang } from "#static_data/lang";
import { warn } from "./ui";

export const REFUSED = "操作失败，请稍后再试";
export const UNCONFIRMED = "此操作未获服务器确认，已刷新当前状态";

/** The connection on which the role is being loaded anew. The player is told once that is done, and of no refusal without a reason before. */
let loading: Connection | undefined;

/** Tells the player that the server has refused what he wanted; why, if its code has a text of that key. */
export function tellRefusal(key?: string): void {
	const reason = key ? lang(key) : NO_TEXT;
	if (reason !== NO_TEXT) warn(reason);
	else if (loading !== Connection.get()) warn(REFUSED);
}

/** Lets one of those through who come together, so that one sentence tells of them all. */
function oneAtATime(): () => boolean {
	const toldAt = new WeakMap<Connection, number>();
	return () => {
		const connection = Connection.get();
		const { now } = clock;
		if (now - (toldAt.get(connection) ?? -LAG) < LAG) return false;
		toldAt.set(connection, now);
		return true;
	};
}

const isFirstDelay = oneAtATime();
const isFirstSilence = oneAtATime();

/** Tells him that an answer is late. */
export function tellOfDelay(text: string): void {
	if (isFirstDelay()) warn(text);
}

/** Loads the role anew when the server has passed over something in silence, as it may know better, and tells the player. */
export function tellOfSilence(): void {
	if (!isFirstSilence()) return;
	const connection = Connection.get();
	const { socketCount } = connection;
	loading = connection;
	connection.send(P.C_2_S_LOAD_CHAR_INFO, {});
	connection.answers.after(() => {
		loading = undefined;
		if (connection.socketCount === socketCount) warn(UNCONFIRMED);
	});
}
