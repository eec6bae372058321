import { APPSTORE_LOGIN_TYPE } from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { type AccountNames, account } from "#framework/Account";
import { app } from "#framework/app";
import type { ServerRoleRow } from "#login/channels/ChannelBase";
import type { ListedServer } from "#login/ServerList";
import { askChannel } from "#modules/login/channel";

/** Where a player may go, and as whom. It changes nothing until he enters the server. */
export interface Choice {
	readonly server: ListedServer;
	/** Names under which a role of his logs in there, where it has its own. */
	readonly names?: Partial<AccountNames> | undefined;
}

/** Whether each role logs in under a name of its own, which the channel must be asked for. */
export function haveRolesOwnNames(): boolean {
	const sdk = SDKMgr.instance;
	return (
		!(sdk.isDovi() || sdk.isTW()) ||
		account.loginType === APPSTORE_LOGIN_TYPE.MAVO
	);
}

/** The account's roles there; nothing when the channel could not be asked, which the player has been told. */
export async function askForRoles(
	server: ListedServer,
): Promise<readonly ServerRoleRow[] | undefined> {
	const reply = await askChannel((channel) => channel.getServerRoles(server));
	return reply && (reply.data ?? []);
}

export const namesOf = ({
	login_name: loginname,
}: ServerRoleRow): Partial<AccountNames> | undefined =>
	loginname ? { loginname } : undefined;

/** The names of the role that has played there last, else of the account's first one; nothing where all go by the account's. */
export function ownNames(
	roles: readonly ServerRoleRow[],
	{ id }: ListedServer,
): Partial<AccountNames> | undefined {
	if (!haveRolesOwnNames()) return undefined;
	// Some services write the account's name in small letters.
	const owner = account.owner.loginname.toLowerCase();
	const own = roles.filter(
		({ server_id, user_name }) =>
			server_id === id && user_name.toLowerCase() === owner,
	);
	const last = own.find(({ login_name }) => login_name === account.loginname);
	const role = last ?? own[0];
	return role && namesOf(role);
}

/** Servers without registration let in those who have a role there, which the list or the channel knows. */
export function isClosed(
	server: ListedServer,
	roles: readonly ServerRoleRow[],
): boolean {
	const { role_name, role_level = 0 } = server;
	if (server.isnoreg !== 1 || roles.length || role_name || role_level > 0)
		return false;
	// A parent page tells of roles nowhere else. Where it leaves a doubt the game server decides.
	const { inH5Sdk, servers } = app.server;
	const hasPlayed = servers?.last_servers.includes(server.id);
	return !(inH5Sdk && (hasPlayed || role_name === undefined));
}
