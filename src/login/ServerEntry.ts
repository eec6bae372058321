import { settings } from "#config/settings";
import { TWSDKConfig } from "#core/config/TWSDKConfig";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { clock, type Timer } from "#engine/clock";
import { report } from "#engine/fault";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { runtime } from "#framework/runtime";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { md5 } from "#utils/md5";
import { StringUtil } from "#utils/StringUtil";
import { openView } from "#utils/ui";
import type { ServerConfig } from "./ServerConfig";

const REGISTRATION_CLOSED = 5;
/** Sent to a role that plays: its account has logged in somewhere else. */
const ELSEWHERE = 1;
const NEW_ACCOUNT = 0;
const SEVERAL_ROLES = 2;
/** State of a socket. */
const CLOSED = 3;
/** Milliseconds after which a player may leave a game server that has not answered, or not sent the role with all that belongs to it. */
const PATIENCE = 15_000;
const ROLE_PATIENCE = 30_000;
/** Milliseconds that a server has to end the game of a player who leaves. */
const PARTING = 5000;
/** Milliseconds that it has to tell its time, which some servers do only after the log-in. */
const MOMENT = 1500;
const GONE = "与服务器的连接已中断，正在尝试重新连接。";
const SLOW = "服务器尚未响应，可能正忙。";
const WAIT_ON = "继续等待";
export const DRIVEN_OUT =
	"您进入游戏后多次被服务器断开，账号可能正在其他设备上使用。是否在本设备上继续游戏？";

/** Enters a game server: opens the socket, logs the account in there, and leads back when that fails. */
export class ServerEntry {
	/** Runs once the game has been loaded. */
	private loaded: (() => void) | undefined;
	private accepted = false;
	/** What has been asked for on the present socket, last. */
	private asked: "nothing" | "time" | "log-in" | "role" = "nothing";
	/** The log-in went out by the device's clock. If the server refuses it and has told its time since, the next one may do. */
	private isTimeGuessed = false;
	/** Tells of a server that does not answer, or gives it up. */
	private patience: Timer | undefined;
	/** How often the server has not answered since the role was last in the game. */
	private silences = 0;
	/** The last log-in has been answered well, even if its socket has closed meanwhile. */
	private isAnswered = false;
	/** The role has been in the game since the server was chosen, so it goes back there by itself. */
	private hasPlayed = false;
	/** The player knows that the server is gone, and waits for it. */
	private isPatient = false;
	/** The player has been told why he can't stay: whatever else the server says comes too late. */
	private isSentAway = false;

	/** The game server has let the role in. Whatever ends the socket sets it back. */
	get loginSuc(): boolean {
		return this.accepted;
	}

	set loginSuc(accepted: boolean) {
		this.accepted = accepted;
		if (accepted) return;
		this.asked = "nothing";
		this.endPatience();
	}

	/** The socket is open, and nobody has logged in on it. */
	get isAwaited(): boolean {
		return Connection.get().connected && this.asked === "nothing";
	}

	/** Leaves the game server and goes on once it has closed the socket. */
	logOut(then: () => void): void {
		const connection = Connection.get();
		if (connection.connected) {
			app.ui.showLoadingRing();
			connection.closeCB = () => {
				this.endWaiting();
				then();
			};
			connection.send(P.C_2_S_LOGOUT, {});
			// A line that is dead already says nothing either.
			this.endPatience();
			this.patience = clock.after(PARTING, () => connection.drop("left"));
		} else {
			this.hangUp();
			then();
		}
	}

	/** Gives up the socket, open or not, as somebody who knows where he goes. */
	protected hangUp(): void {
		const connection = Connection.get();
		if (connection.readyState !== CLOSED) this.endWaiting();
		connection.closeSocket();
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
		this.loginSuc = this.hasPlayed = this.isPatient = this.isSentAway = false;
		this.silences = 0;
		void this.askAppStoreSwitch();
		this.connect();
	}

	/** A new socket is open: the loading screen takes over and logs in once it is ready. */
	onConnectOpen(): void {
		app.role.clearFightLastRoleValue();
		Connection.get().keepAlive.setSocketClose();
		app.ui.show(
			V.LOADING_RES_UI,
			ViewShowType.NO_LOADING_REPLACE,
			null,
			this.loaded,
		);
	}

	/** Logs in, once a socket. By a device's clock that is wrong, the ticket would look too old to the server, so that tells its time first. */
	loginServer(): void {
		if (!this.isAwaited) return;
		this.asked = "time";
		this.isAnswered = false;
		const { keepAlive } = Connection.get();
		if (keepAlive.isTimeKnown) this.sendLogIn();
		else {
			keepAlive.behind(() => this.sendLogIn());
			this.patience = clock.after(MOMENT, () => this.sendLogIn());
		}
	}

	private sendLogIn(): void {
		if (this.asked !== "time") return;
		this.asked = "log-in";
		const connection = Connection.get();
		const { isNative } = runtime;
		const loginname =
			isNative && SDKMgr.instance.isTW() ? account.username : account.loginname;
		const unique_id = String(account.accountUniqueId);
		if (
			StringUtil.stringUTFLen(loginname) > P.MAX_LOGIN_NAME_LEN ||
			StringUtil.stringUTFLen(unique_id) > P.MAX_UNIQUE_ID_LEN
		) {
			this._loginServerFail();
			return;
		}
		this.isTimeGuessed = !connection.keepAlive.isTimeKnown;
		const timestamp = clock.serverUTCTime;
		const [acc_id, server_id, fcm] = [0, "0", 1];
		const ticket = md5(
			`${acc_id}${loginname}${server_id}${timestamp}${fcm}${settings.loginSalt}`,
		);
		connection.send(P.C_2_S_LOGIN, {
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
		this.expectAnswer(PATIENCE);
	}

	/** Enters the game with one of the account's roles. */
	enterRole(name: string): void {
		account.play({ lastLoginRoleName: name });
		send(P.C_2_S_ENTER_GAME, { name });
		this.expectAnswer(PATIENCE);
	}

	/** Asks for the role and its city, once a socket. */
	askForRole(): void {
		if (this.asked === "role") return;
		this.asked = "role";
		send(P.C_2_S_LOAD_CHAR_INFO, {});
		this.expectAnswer(ROLE_PATIENCE);
	}

	/** The role is there, and its city can open. */
	onArrival(): void {
		this.endPatience();
		this.hasPlayed = true;
		this.isPatient = false;
		this.silences = 0;
		// A newcomer whose connection was lost on the way is still marked.
		app.role.isRelogin = false;
		Connection.get().keepAlive.arrived();
	}

	private connect(): void {
		const { server } = app;
		const connection = Connection.get();
		connection.openCB = () => {
			connection.closeCB = undefined;
			this.endWaiting();
			// A role that comes back has already been led on.
			if (!app.role.isRelogin) this.onConnectOpen();
		};
		connection.on(
			P.S_2_C_LOGIN_RESULT,
			(record) => this._onLoginRet(record),
			"Login._onLoginRet",
		);
		connection.on(
			P.S_2_C_ACCOUNT_MULTI_INFO,
			({ count }) => count && this.endPatience(),
			"Login._onRoles",
		);
		connection.on(
			P.S_2_C_ENTER_GAME,
			(record) => this._onEnterGameSuccess(record),
			"Login._onEnterGameSuccess",
		);
		app.ui.showLoadingRing();
		try {
			connection.connect(socketAddress(server));
			this.patience = clock.afterAwake(PATIENCE, () =>
				connection.drop("no answer"),
			);
			// Until it has opened, a socket that closes is a server that cannot be reached.
			connection.closeCB = () => this._loginServerFail();
		} catch (error) {
			report("connecting to the game server", error);
			this._loginServerFail();
		}
	}

	/** Who has been in the game tries again, each time with more patience; who has never got there may wait on, or choose another server. */
	private expectAnswer(ms: number): void {
		this.endPatience();
		this.patience = clock.afterAwake(ms * (1 + this.silences), () => {
			if (this.hasPlayed) {
				this.silences++;
				Connection.get().drop("no answer");
			} else this.offerToLeave(SLOW, WAIT_ON, () => this.expectAnswer(ms));
		});
	}

	private endPatience(): void {
		this.patience?.cancel();
		app.ui.hide(V.MESSAGE_BOX_VIEW, SLOW);
	}

	private endWaiting(): void {
		this.endPatience();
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
		record: ReceivedRecord<typeof P.S_2_C_LOGIN_RESULT>,
	): void {
		const { result, is_new, name } = record;
		const isUnasked = this.isAnswered;
		// A second welcome would lead a role that plays back to where it came from.
		if (this.isSentAway || (isUnasked && result === 0)) return;
		this.endPatience();
		this.isAnswered = result === 0;
		const { keepAlive } = Connection.get();
		if (result !== 0 && isUnasked) {
			this.leaveServer(
				result === ELSEWHERE
					? "您的账号已在别处登录。"
					: "服务器已结束本次登录，请重新登录。",
			);
		} else if (result !== 0 && this.isTimeGuessed && keepAlive.isTimeKnown) {
			this.asked = "time";
			this.sendLogIn();
		} else if (result !== 0) {
			console.warn("the game server refuses the log-in, result", result);
			this._loginServerFail(result);
		} else if (is_new === NEW_ACCOUNT) {
			account.randName = name;
			openView(V.NEW_ROLE_VIEW);
		} else if (is_new === SEVERAL_ROLES) this.chooseRole();
		else {
			// Otherwise the loading screen asks for the role, once its tables are there.
			this.loginSuc = true;
			if (app.role.isRelogin && app.staticData.isLoaded) this.askForRole();
			this.endRelogin();
		}
	}

	/** After a lost connection the role that played goes on by itself. */
	private chooseRole(): void {
		const name = account.lastLoginRoleName;
		if (app.role.isRelogin && name) this.enterRole(name);
		else {
			openView(V.CHOOSE_ACCOUNT_VIEW);
			// It asks for the list, and offers nothing without one.
			this.expectAnswer(PATIENCE);
		}
		this.endRelogin();
	}

	private endRelogin(): void {
		if (!app.role.isRelogin) return;
		app.role.isRelogin = false;
		events.emit(EventEnum.RELOGIN_SUCCESS);
	}

	private _onEnterGameSuccess({
		ret,
	}: ReceivedRecord<typeof P.S_2_C_ENTER_GAME>): void {
		this.endPatience();
		if (ret === ServerRetEnum.SUCCESS) this.loginSuc = true;
		else this._loginServerFail();
	}

	/** Tells what went wrong; from there the way leads back to the server choice, which shows how the servers are by now. */
	private _loginServerFail(code = 1): void {
		app.server.askForServers().catch(() => {});
		const isClosed = code === REGISTRATION_CLOSED;
		this.leaveServer(
			lang(isClosed ? "server.register.close" : "server.login.fail"),
		);
	}

	private leaveServer(reason: string): void {
		if (this.isSentAway) return;
		this.isSentAway = true;
		this.endWaiting();
		Connection.get().closeSocket();
		showBox(reason, () => this.backToServers());
	}

	/** The server has been gone for a while: the player may wait on, or choose another one. */
	offerOtherServers(): void {
		if (this.isPatient) return;
		this.offerToLeave(GONE, WAIT_ON, () => {
			this.isPatient = true;
		});
	}

	/** The server throws the role out again and again, soon after it has arrived. */
	askToStay(stay: () => void): void {
		this.offerToLeave(DRIVEN_OUT, "继续游戏", stay);
	}

	/** A server that takes sockets and drops them brings up the loading screen, which closes the question: it may be asked again. */
	private offerToLeave(
		content: string,
		confirmLabel: string,
		success: () => void,
	): void {
		const { MESSAGE_BOX_VIEW } = V;
		if (app.ui.getView(MESSAGE_BOX_VIEW, content)) return;
		openView(MESSAGE_BOX_VIEW, {
			content,
			confirmLabel,
			cancelLabel: "返回选服",
			success,
			fail: () => this.backToServers(),
		});
	}

	/** Leaves whatever is open for the server choice. */
	backToServers(): void {
		Connection.get().closeSocket();
		app.ui.show(V.MAIN_VIEW, ViewShowType.REPLACE_ALL);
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
	openView(V.MESSAGE_BOX_VIEW, option);
}
