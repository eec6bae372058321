import { settings } from "#config/settings";
import type { Id } from "#network/protocol/ProtocolBase";
import { md5 } from "#utils/md5";

/** What the log-in ticket vouches for. */
interface Claim {
	readonly acc_id: Id;
	readonly loginname: string;
	readonly server_id: string;
	readonly timestamp: number;
	readonly fcm: number;
}

/** The codes of the 32 characters that prove that client and server share the log-in salt. */
export function ticketOf(claim: Claim): number[] {
	const { acc_id, loginname, server_id, timestamp, fcm } = claim;
	const text = [acc_id, loginname, server_id, timestamp, fcm].join("");
	return [...Buffer.from(md5(text + settings.loginSalt))];
}
