import { settings } from "#config/settings";
import {
	ChannelEnum,
	LoginAccountType,
	ServerRetStatusEnum,
} from "#core/enum/ChannelEnum";
import { APPSTORE_LOGIN_TYPE, LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { resources } from "#engine/Resources";
import { type AccountData, account } from "#framework/Account";
import { app } from "#framework/app";
import { Instance } from "#framework/Instance";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { lang } from "#static_data/lang";
import { md5 } from "#utils/md5";
import { StringUtil } from "#utils/StringUtil";
import { isOpen, openView, warn } from "#utils/ui";
import { hasAgreed } from "./agreement";
import type { ChannelLoginRet } from "./channels/ChannelBase";
import { CommonLogin } from "./pc/CommonLogin";
import { ServerEntry, showBox } from "./ServerEntry";

/** Where the names of the present account are remembered; the third one is that of older versions. */
const NAMES = ["accountUniqueId", "loginName", "userName", "username"];

/** Leads the player from the first screen to the game server: consent, account, choice of a server, entry. */
export class Login extends ServerEntry {
	static get instance(): Login {
		return Instance(Login);
	}

	/** What the page's address or its launcher tells of the player. */
	get launchParams(): Readonly<Record<string, unknown>> {
		return CommonLogin.instance.requestParams;
	}

	// The first screen

	/** Film, consent, and then the last account again or a log-in screen. */
	async showGameLogin(): Promise<void> {
		await localStore.open();
		if (runtime.isNative && !localStore.get("cg")) {
			localStore.set("cg", "1");
			SDKMgr.instance.playCG();
		}
		if (SDKMgr.instance.needPrivacy() && !hasAgreed()) {
			openView(V.LOGIN_AGREEMENT_VIEW);
			return;
		}
		if (!runtime.isBrowser && (await this.autoLogin())) return;
		this.gotoLogin();
	}

	/** The first log-in screen of this build; also the way back from the game. */
	gotoLogin(): void {
		if (runtime.isBrowser) this.showPageLogin();
		else this.showAppLogin();
	}

	private showPageLogin(): void {
		CommonLogin.instance.checkParams(
			(server) =>
				server
					? app.server.entryServer(server, () => void this.showNoticeOnce())
					: openView(V.MAIN_WAIT_FOR),
			() => {
				if (app.server.platform === ChannelEnum.PC) void this.goOnOrLogIn();
				// Nothing else stands on the page.
				else showBox("非法登陆", () => this.showPageLogin());
			},
		);
	}

	private async goOnOrLogIn(): Promise<void> {
		app.ui.showLoadingRing();
		const goesOn = await this.autoLogin();
		app.ui.hideLoadingRing();
		if (!goesOn) this.showAccounts();
	}

	/** Shows the notices, if there are any, to players who have not seen them yet. The screen that asks stays, so that they can be read. */
	async showNoticeOnce(): Promise<void> {
		if (SDKMgr.instance.isAppStore()) return;
		if (localStore.get("notice_key2") === "notice") return;
		const { channelHandler, platform } = app.server;
		const notices = await channelHandler
			.getNotice(platform)
			.catch((error: unknown) => report("asking for the notices", error));
		// The loading screen would take them along when it closes.
		if (notices?.length && !isOpen(V.LOADING_RES_UI))
			app.ui.showInTurn(V.NOTICE_UI, notices);
	}

	private showAppLogin(): void {
		for (const view of [V.MAIN_VIEW, V.LOADING_RES_UI])
			resources.preload(view, "prefab");
		const { REPLACE_ALL, PUSH } = ViewShowType;
		if (SDKMgr.instance.isFromSdk())
			app.ui.show(V.LOGIN_BY_SDK_VIEW, REPLACE_ALL);
		else if (
			SDKMgr.instance.hasOnekeyRegister() &&
			!account.getLoginAccountList().length
		)
			app.ui.show(
				V.LOGIN_BY_ACCOUNT_VIEW,
				PUSH,
				null,
				LoginAccountType.ONEKEYREGISTER,
			);
		else this.showAccounts();
	}

	private showAccounts(): void {
		const view = account.getLoginAccountList().length
			? V.LOGIN_ACCOUNT_LIST_VIEW
			: V.LOGIN_FIRST_VIEW;
		app.ui.show(view, ViewShowType.REPLACE_ALL);
	}

	// The account

	/** Goes on with the account that played last; false when the player has to log in himself. */
	private async autoLogin(): Promise<boolean> {
		if (SDKMgr.instance.isFromSdk()) return false;
		if (!account.needAutoLogin) {
			account.needAutoLogin = true;
			return false;
		}
		const record = account.getCurAccountData();
		if (!record) return runtime.isBrowser && this.logInFirstAccount();
		if (!record.loginName || !record.uid) return false;
		if (!isAppAccount(record)) return this.resume(record);
		return SDKMgr.instance.isAppStore() && this.logInByPassword(record);
	}

	/** A device without accounts may have one set up for it, which leads straight into the game. */
	private async logInFirstAccount(): Promise<boolean> {
		const [name, password] = settings.page.firstAccount.split(":");
		if (!name || !password || account.getLoginAccountList().length)
			return false;
		const ret = await app.server.channelHandler.login(name, md5(password));
		return this.loginResult(ret, LOGIN_TYPE.ACCOUNT, true);
	}

	/** Logs in an account that the player has chosen among the saved ones. */
	async logInSaved(record: AccountData | undefined): Promise<boolean> {
		if (!record?.loginName || !record.uid) return false;
		if (isAppAccount(record)) return this.logInByPassword(record);
		this.keepCredential(record);
		return this.loginResult(
			{
				code: ServerRetStatusEnum.SUCCESS,
				msg: "",
				loginName: record.loginName,
				accountUniqueId: record.uid,
				userName: record.userName,
			},
			LOGIN_TYPE.ACCOUNT,
		);
	}

	/**
	 * Takes over the outcome of a log-in at a channel; a channel that offers no such log-in gives none.
	 * The player then chooses a server, unless he goes on at once. False when he stays where he is.
	 */
	async loginResult(
		ret: ChannelLoginRet | null,
		loginType: LOGIN_TYPE,
		goesOn = false,
	): Promise<boolean> {
		if (!ret) return false;
		if (ret.code !== ServerRetStatusEnum.SUCCESS) {
			refuse(ret.msg);
			return false;
		}
		const { loginName } = ret;
		const uid = String(ret.accountUniqueId);
		this.become(loginName, uid, SDKMgr.instance.isTW() ? ret.userName : "");
		rememberNames();
		const { date } = clock;
		const record: AccountData = {
			type: loginType,
			uid,
			loginName,
			userName: account.username,
			password: localStore.getSecret("userPassword"),
			time: date.getTime(),
			time2: StringUtil.timeFormat(date, "MM-DD HH:mm:ss"),
			appstore: account.loginType,
		};
		account.saveAccountData(uid, record);
		account.saveCurAccountData(record);
		return this.showServers(goesOn);
	}

	/** Goes on to the server choice with an account that a channel's kit logs in anew at every start. */
	goOnAs(
		loginName: string,
		uid = loginName,
		lastServer?: string,
	): Promise<boolean> {
		this.become(loginName, uid, loginName, lastServer);
		rememberNames();
		return this.showServers();
	}

	/** The player has changed the password: pay pages and the saved log-in need the new one. */
	takeNewPassword(typed: string): void {
		const password = md5(typed);
		void localStore.setSecret("userPassword", password);
		const record = account.getCurAccountData();
		if (record) account.saveAccountData(record.uid, { ...record, password });
	}

	private resume(record: AccountData): Promise<boolean> {
		this.keepCredential(record);
		this.become(record.loginName, record.uid, record.userName);
		return this.showServers();
	}

	/** App Store builds keep the form of the log-in, and with an unknown one only that changes. */
	private async logInByPassword(record: AccountData): Promise<boolean> {
		if (SDKMgr.instance.isAppStore()) {
			const form = Object.values(APPSTORE_LOGIN_TYPE).find(
				(type) => type === record.appstore,
			);
			account.loginType = form ?? APPSTORE_LOGIN_TYPE.APPSTORE;
			if (!form) return false;
		}
		const mark = record.loginName.lastIndexOf("@ios");
		const name = mark < 0 ? record.loginName : record.loginName.slice(0, mark);
		const { channelHandler } = app.server;
		const ret = await channelHandler.login(name, record.password);
		return this.loginResult(ret, LOGIN_TYPE.ACCOUNT);
	}

	/** The channels read it there, where it may still be that of another account. */
	private keepCredential({ password }: AccountData): void {
		void localStore.setSecret("userPassword", password);
	}

	/** Somebody has logged in. Kits and pages let him do so in the middle of a game, which then is over. */
	become(
		loginname: string,
		accountUniqueId: string,
		userName = "",
		lastServer?: string,
	): void {
		this.hangUp();
		const username = userName || loginname;
		account.logIn({ loginname, username, accountUniqueId }, lastServer);
	}

	/** Without a server list the player stays where he is and may try again. Kits and hosts have no button for that, so a box offers it. */
	async showServers(goesOn = false): Promise<boolean> {
		try {
			await app.server.isFirstLogin();
		} catch (error) {
			report("asking for the server list", error);
			const text = lang("sdk.login.lbl.tips0");
			if (SDKMgr.instance.isFromSdk() || runtime.isMiniGame)
				showBox(text, () => void this.showServers(goesOn));
			else warn(text);
			return false;
		}
		app.ui.show(V.MAIN_VIEW, ViewShowType.REPLACE_ALL, null, goesOn);
		return true;
	}

	/** Shows the accounts, without going on with one by itself. */
	backToAccounts(): void {
		account.needAutoLogin = false;
		this.gotoLogin();
	}

	/** Lets the player log in as somebody else. */
	changeAccount(): void {
		if (app.server.isSmallEndpoint) runtime.post("miniClientSwitchAccount", "");
		else if (SDKMgr.instance.needSDKSwitchAccount())
			SDKMgr.instance.sdkSwitchAccount();
		else this.forgetAccount();
	}

	/** Back to the log-in: nobody is logged in any more. */
	forgetAccount(): void {
		for (const name of NAMES) localStore.remove(name);
		app.server.clearServers();
		this.backToAccounts();
	}
}

/** Accounts with a password log in anew in apps; pages go on with the names alone. */
function isAppAccount({ type }: AccountData): boolean {
	return runtime.isNative && type === LOGIN_TYPE.ACCOUNT;
}

function rememberNames(): void {
	localStore.set("loginName", account.loginname);
	localStore.set("username", account.username);
	localStore.set("accountUniqueId", account.accountUniqueId);
}

function refuse(message: string): void {
	const isAppStoreForm = account.loginType === APPSTORE_LOGIN_TYPE.APPSTORE;
	if (SDKMgr.instance.isAppStore() && isAppStoreForm)
		openView(V.LOGIN_ERROR_TIPS_VIEW);
	else warn(message);
}
