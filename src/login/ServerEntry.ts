import { settings } from "#config/settings";
import { TWSDKConfig } from "#core/config/TWSDKConfig";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ViewModule, ViewShowType } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { clock, type Timer } from "#engine/clock";
import { report } from "#engine/fault";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { runtime } from "#framework/runtime";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { md5 } from "#utils/md5";
import { StringUtil } from "#utils/StringUtil";
import { openView } from "#utils/ui";
import type { ServerConfig } from "./ServerConfig";

const REGISTRATION_CLOSED = 5;
const NEW_ACCOUNT = 0;
const SEVERAL_ROLES = 2;
/** Milliseconds in which a game server has to answer. */
const PATIENCE = 15_000;

/** Enters a game server: opens the socket, logs the account in there, and leads back when that fails. */
export class ServerEntry {
	/** Runs once the game has been loaded. */
	private loaded: (() => void) | undefined;
	private accepted = false;
	/** The log-in record has gone out on the present socket. */
	private asked = false;
	/** Gives up a server that does not answer. */
	private patience: Timer | undefined;

	/** The game server has let the role in. Whatever ends the socket sets it back. */
	get loginSuc(): boolean {
		return this.accepted;
	}

	set loginSuc(accepted: boolean) {
		this.accepted = accepted;
		if (!accepted) this.asked = false;
	}

	/** The socket is open, and nobody has logged in on it. */
	get isAwaited(): boolean {
		return Connection.get().connected && !this.asked;
	}

	/** Leaves the game server and goes on once it has closed the socket. */
	logOut(then: () => void): void {
		const connection = Connection.get();
		if (connection.connected) {
			connection.closeCB = then;
			connection.send(Protocol.C_2_S_LOGOUT, {});
		} else {
			connection.closeSocket();
			then();
		}
	}

	/** Connects to a game server. */
	start(
		loginname: string,
		serverId: string | number = "0",
		fcm = 0,
		address: { readonly server: string; readonly port: number },
		callback?: () => void,
	): void {
		const { server } = app;
		this.loaded = callback;
		console.debug(
			loginname,
			serverId,
			fcm,
			address.server,
			address.port,
			"登陆参数",
		);
		server.platform ||= ChannelEnum.DOVI;
		server.host = address.server;
		server.port = address.port;
		account.play({ loginname, serverId: String(serverId) });
		account.reportAddr = address.server;
		account.fcm = fcm;
		app.role.isRelogin = false;
		this.loginSuc = false;
		void this.askAppStoreSwitch();
		this.connect();
	}

	/** A new socket is open: the loading screen takes over and logs in once it is ready. */
	onConnectOpen(): void {
		app.role.clearFightLastRoleValue();
		Connection.get().keepAlive.setSocketClose();
		app.ui.show(
			ViewModule.LOADING_RES_UI,
			ViewShowType.NO_LOADING_REPLACE,
			null,
			this.loaded,
		);
	}

	/** Sends the log-in record, once a socket. */
	loginServer(): void {
		const connection = Connection.get();
		if (this.asked || !connection.connected) return;
		this.asked = true;
		const { isNative } = runtime;
		const loginname =
			isNative && SDKMgr.instance.isTW() ? account.username : account.loginname;
		const unique_id = String(account.accountUniqueId) || loginname;
		if (
			StringUtil.stringUTFLen(loginname) > Protocol.MAX_LOGIN_NAME_LEN ||
			StringUtil.stringUTFLen(unique_id) > Protocol.MAX_UNIQUE_ID_LEN
		) {
			this._loginServerFail();
			return;
		}
		const timestamp = clock.deviceSeconds;
		const [acc_id, server_id, fcm] = [0, "0", 1];
		const ticket = md5(
			`${acc_id}${loginname}${server_id}${timestamp}${fcm}${settings.loginSalt}`,
		);
		connection.send(Protocol.C_2_S_LOGIN, {
			acc_id,
			loginname,
			server_id,
			source: "",
			timestamp,
			unique_id,
			fcm,
			ticket: [...StringUtil.stringToBytes(ticket)],
			version: 0,
		});
	}

	private connect(): void {
		const { server } = app;
		const connection = Connection.get();
		connection.openCB = () => {
			connection.closeCB = undefined;
			this.endWaiting();
			this.onConnectOpen();
		};
		connection.on(
			Protocol.S_2_C_LOGIN_RESULT,
			(record) => this._onLoginRet(record),
			"Login._onLoginRet",
		);
		connection.on(
			Protocol.S_2_C_ENTER_GAME,
			(record) => this._onEnterGameSuccess(record),
			"Login._onEnterGameSuccess",
		);
		app.ui.showLoadingRing();
		this.patience?.cancel();
		this.patience = clock.after(PATIENCE, () => connection.drop("no answer"));
		try {
			connection.connect(socketAddress(server));
			// Until it has opened, a socket that closes is a server that cannot be reached.
			connection.closeCB = () => this._loginServerFail();
		} catch (error) {
			report("connecting to the game server", error);
			this._loginServerFail();
		}
	}

	private endWaiting(): void {
		this.patience?.cancel();
		app.ui.hideLoadingRing();
	}

	/** App Store builds hide some buttons while the channel says so. */
	private async askAppStoreSwitch(): Promise<void> {
		account.isAppStoreSwitch = false;
		if (!SDKMgr.instance.isAppStore()) return;
		const shown = await app.server.getChannel.isShowGuestOrAccount();
		account.isAppStoreSwitch = Boolean(shown);
	}

	private _onLoginRet(
		record: ReceivedRecord<typeof Protocol.S_2_C_LOGIN_RESULT>,
	): void {
		const { result, is_new, name } = record;
		if (result !== 0) {
			console.debug("Login error!!", result);
			this._loginServerFail(result);
		} else if (is_new === NEW_ACCOUNT) {
			account.randName = name;
			openView(ViewModule.NEW_ROLE_VIEW);
		} else if (is_new === SEVERAL_ROLES) this.chooseRole();
		else if (app.role.isRelogin && app.staticData.isLoaded) {
			send(Protocol.C_2_S_LOAD_CHAR_INFO, {});
			this.endRelogin();
		} else {
			// The loading screen asks for the role once its tables are there.
			this.loginSuc = true;
			this.endRelogin();
		}
	}

	/** After a lost connection the role that played goes on by itself. */
	private chooseRole(): void {
		const name = account.lastLoginRoleName;
		const again = app.role.isRelogin && name;
		if (again) send(Protocol.C_2_S_ENTER_GAME, { name });
		else openView(ViewModule.CHOOSE_ACCOUNT_VIEW);
		this.endRelogin();
	}

	private endRelogin(): void {
		if (!app.role.isRelogin) return;
		app.role.isRelogin = false;
		events.emit(EventEnum.RELOGIN_SUCCESS);
	}

	private _onEnterGameSuccess({
		ret,
	}: ReceivedRecord<typeof Protocol.S_2_C_ENTER_GAME>): void {
		if (ret === ServerRetEnum.SUCCESS) this.loginSuc = true;
		else this._loginServerFail();
	}

	/** Tells what went wrong; from there the way leads back to the server choice. */
	private _loginServerFail(code = 1): void {
		this.endWaiting();
		Connection.get().closeSocket();
		showBox(
			lang(
				code === REGISTRATION_CLOSED
					? "server.register.close"
					: "server.login.fail",
			),
			() => this.backToServers(),
		);
	}

	/** The server has been gone for a while: the player may wait on, or choose another one. */
	offerOtherServers(): void {
		const option = {
			content: "与服务器的连接已中断，正在尝试重新连接。",
			confirmLabel: "继续等待",
			cancelLabel: "返回选服",
			fail: () => this.backToServers(),
		};
		openView(ViewModule.MESSAGE_BOX_VIEW, option);
	}

	/** Leaves whatever is open for the server choice. */
	backToServers(): void {
		Connection.get().closeSocket();
		app.ui.show(ViewModule.MAIN_VIEW, ViewShowType.REPLACE_ALL);
	}
}

/** "ws://" to the server itself, or over TLS through the host that all servers stand behind. */
function socketAddress(server: ServerConfig): string {
	const port = SDKMgr.instance.isTW() ? TWSDKConfig.GAME_PORT : server.port;
	const { sslHost } = server.channelHandler;
	if (!server.isSsl || !sslHost) return `ws://${server.host}:${port}`;
	const inner = encodeURIComponent(server.host);
	return `wss://${sslHost}:${port}?MAVO_INTERNAL_HOST=${inner}`;
}

/** Tells something that the player can only confirm. */
export function showBox(content: string, success?: () => void): void {
	const option = { content, success, noCancel: true };
	openView(ViewModule.MESSAGE_BOX_VIEW, option);
}
