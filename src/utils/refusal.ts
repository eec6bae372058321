import { clock } from "#engine/clock";
import { LAG } from "#network/Answers";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { NO_TEXT } from "#static_data/LocalTextData";
import { lang } from "#static_data/lang";
import { warn } from "./ui";

export const REFUSED = "操作失败，请稍后再试";
export const UNCONFIRMED = "此操作未获服务器确认，已刷新当前状态";

/** The connection on which the role is being loaded anew. */
let loading: Connection | undefined;
/** What was sent together is told by one sentence. */
const toldAt = new WeakMap<Connection, number>();

/** Tells the player that the server has refused what he wanted; why, if its code has a text of that key. */
export function tellRefusal(key?: string): void {
	const reason = key ? lang(key) : NO_TEXT;
	if (reason !== NO_TEXT) warn(reason);
	else if (loading !== Connection.get()) warn(REFUSED);
}

/** Loads the role anew when the server has passed over something in silence, as it may know better, and tells the player. */
export function tellOfSilence(): void {
	const connection = Connection.get();
	const { socketCount } = connection;
	const { now } = clock;
	if (now - (toldAt.get(connection) ?? -LAG) < LAG) return;
	toldAt.set(connection, now);
	loading = connection;
	connection.send(P.C_2_S_LOAD_CHAR_INFO, {});
	connection.answers.after(() => {
		loading = undefined;
		if (connection.socketCount === socketCount) warn(UNCONFIRMED);
	});
}
