import { ChannelEnum } from "#core/enum/ChannelEnum";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { Login } from "#login/Login";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { md5 } from "#utils/md5";

const KEY = "devEntry";
const NEW_ACCOUNT = 0;

/** Logs in on every new socket without the loading screen. */
class DirectLogin extends Login {
	override onConnectOpen(): void {
		Connection.get().keepAlive.setSocketClose();
		this.loginServer();
	}
}

/** Leads a ready account past the log-in screens; from the loading screen on, all is as usual. */
export class ReadyLogin extends Login {
	constructor(private readonly name: string) {
		super();
	}

	override async showGameLogin(): Promise<void> {
		app.server.entryServer(await logIn(this.name));
	}

	/** Nobody has chosen this account, so none is remembered to go on with. */
	override gotoLogin(): void {
		const goesOn = account.needAutoLogin && account.loginname === this.name;
		if (goesOn) void this.showGameLogin();
		else super.gotoLogin();
	}
}

/**
 * Enters the game as a ready account, past all screens on the way. Ends when
 * the role has arrived; an account without a role gets one.
 */
export async function enterGame(name: string): Promise<void> {
	app.login = new DirectLogin();
	const first = await logIn(name);
	await app.staticData.loadTables();
	app.server.entryServer(first);
	await arrival();
}

/** Sends gift codes one after the other; those of the sandbox's contests end their running phase. */
export async function useCodes(codes: readonly string[]): Promise<void> {
	const connection = Connection.get();
	for (const giftTicket of codes)
		await new Promise((answered) => {
			connection.on(P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, answered, KEY);
			connection.send(P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, { giftTicket });
		});
}

/** Logs in one of the sandbox's ready accounts, whose password is its name, and returns its first server. */
async function logIn(name: string) {
	const { server } = app;
	server.platform = ChannelEnum.PC;
	const ret = await server.channelHandler.login(name, md5(name));
	if (!ret?.loginName) throw new Error(`no account "${name}": ${ret?.msg}`);
	const { loginName: loginname, accountUniqueId } = ret;
	account.logIn({ loginname, accountUniqueId });
	const first = await server.getFirstServer();
	if (!first) throw new Error("there is no server");
	return first;
}

function arrival(): Promise<void> {
	const connection = Connection.get();
	const askForRole = () => connection.send(P.C_2_S_LOAD_CHAR_INFO, {});
	connection.on(
		P.S_2_C_LOGIN_RESULT,
		(record) => {
			if (record.is_new !== NEW_ACCOUNT) askForRole();
			else
				connection.send(P.C_2_S_ACCOUNT_CREATE, {
					name: record.name,
					country_id: 1,
					appearance_id: 0,
				});
		},
		KEY,
	);
	connection.on(P.S_2_C_ACCOUNT_CREATE, askForRole, KEY);
	return new Promise((arrived) =>
		connection.on(P.S_2_C_CHAR_LOAD_END, () => arrived(), KEY),
	);
}
