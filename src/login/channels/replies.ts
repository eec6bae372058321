/*
 * Turns the loosely typed answers of the account services into the records that the log-in works
 * with, and keeps the account's password in local secret storage. Every reader checks the shape of
 * the data before using it, so a malformed answer ends as a failed log-in or an empty list, not as
 * an exception.
 */
import { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { localStore } from "#framework/LocalStore";
import { lang } from "#static_data/lang";
import { isRecord } from "#utils/isRecord";
import { NO_ANSWER, type Reply } from "./AccountService";
import type { ChannelLoginRet, ServerRoleRow } from "./ChannelBase";

const { SUCCESS } = ServerRetStatusEnum;
const PASSWORD = "userPassword";

/** What the services take for the account's password: mostly its MD5. */
export const storedPassword = (): string => localStore.getSecret(PASSWORD);

export function storePassword(secret: string): void {
	void localStore.setSecret(PASSWORD, secret);
}

export const failedLogin = (msg = "", code = NO_ANSWER): ChannelLoginRet => ({
	code,
	msg: msg || lang("sdk.login.lbl.tips0"),
	loginName: "",
	accountUniqueId: "",
});

/** A log-in counts only with the names that the game needs. Some services answer 1 for success. */
export function readLogin(
	{ status, info, data }: Reply,
	success: number = SUCCESS,
): ChannelLoginRet {
	const { username, uid, password, servers } = isRecord(data) ? data : {};
	// A service that answers 1 for success may fail with 0; being falsy, that becomes NO_ANSWER
	// and is not passed on as a code.
	if (status !== success) return failedLogin(info, status || NO_ANSWER);
	if (!username || !uid) return failedLogin(info);
	return {
		code: SUCCESS,
		msg: info,
		loginName: String(username),
		accountUniqueId: String(uid),
		password: password ? String(password) : undefined,
		lastServers: servers,
	};
}

/** Log-ins list the account's servers as rows that begin with the id. */
export function lastServerOf({
	lastServers,
}: ChannelLoginRet): string | undefined {
	// readLogin passes the servers on unchecked, so their shape is tested here: [["51", 3]] gives
	// "51", while [], [[]] or a plain text give undefined.
	const [first] = Array.isArray(lastServers) ? lastServers : [];
	return Array.isArray(first) && first.length ? String(first[0]) : undefined;
}

export function readRoles(reply: Reply): Reply<readonly ServerRoleRow[]> {
	const rows = Array.isArray(reply.data) ? reply.data : [];
	return { ...reply, data: rows.filter(isRecord).map(readRole) };
}

export const readNotices = ({ status, data }: Reply): readonly unknown[] =>
	status === SUCCESS && Array.isArray(data) ? data : [];

function readRole(row: Record<string, unknown>): ServerRoleRow {
	const text = (key: string) => String(row[key] ?? "");
	// Text that is no number becomes NaN and then 0, as a missing field does; "12" becomes 12.
	const number = (key: string) => Number(row[key]) || 0;
	return {
		server_id: text("server_id"),
		user_name: text("user_name"),
		login_name: text("login_name"),
		acc_id: text("acc_id"),
		role_name: text("role_name"),
		level: number("level"),
		vip: number("vip"),
		power: number("power"),
		country_id: number("country_id"),
	};
}
