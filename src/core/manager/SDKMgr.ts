import { MavoPath } from "#config/MavoPath";
import { settings } from "#config/settings";
import { UrlConfig } from "#core/config/UrlConfig";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { report } from "#engine/fault";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { Instance } from "#framework/Instance";
import { localStore } from "#framework/LocalStore";
import { type OperatingSystem, runtime } from "#framework/runtime";
import { lang } from "#static_data/lang";
import { openView, toast } from "#utils/ui";

/** How an operation reaches the app around the game. */
interface Way {
	/** Method of the Android tools. */
	readonly android?: string;
	/** Method of the iOS kit; one that takes a text ends in a colon. */
	readonly ios?: string;
	/** Answer outside an app. */
	readonly page?: string;
	/** Answer of every build that has no method for it. */
	readonly other?: string;
}

const {
	DOVI,
	DOVI99,
	DOVI1344,
	DOVI1344Pre,
	DOVI133499,
	DOVITRY,
	DOVI_APPSTORE,
	DOVI_APPSTORE_TEST,
	DOVI_TEST_IOS,
	LOCAL_TEST,
	MAVO,
	PC,
	SNORVEL_TAPTAP,
	SNORVEL_TOUTIAO,
	SNORVELUC,
	TEST,
	TW,
	TWJOLBRIX,
} = ChannelEnum;

/** Channels of the operator platform. */
const OPERATOR = [
	DOVI,
	DOVI_TEST_IOS,
	DOVI99,
	DOVI133499,
	DOVI_APPSTORE,
	DOVI_APPSTORE_TEST,
	TEST,
	LOCAL_TEST,
	DOVI1344,
	DOVI1344Pre,
	SNORVELUC,
	SNORVEL_TAPTAP,
	SNORVEL_TOUTIAO,
	DOVITRY,
	PC,
];

/** Channels whose players log in at an account service, not through a kit of the channel. */
const WITHOUT_KIT = [
	...OPERATOR.filter((channel) => channel !== SNORVELUC),
	MAVO,
	TW,
];

/** Reaches the app or page that the game runs in, and tells what is special about its channel. */
export class SDKMgr {
	static get instance(): SDKMgr {
		return Instance(SDKMgr);
	}

	/** Asked once on Android, where the answer never changes. */
	private m_platForm: string = ChannelEnum.NONE;

	// Channel and versions

	getPlatform(): string {
		if (isOn("ios") || isOn("osx"))
			return runtime.call("SDKInterface", "getPlatform") ?? "";
		if (!isOn("android")) return app.server.config.platform;
		if (this.m_platForm === ChannelEnum.NONE) {
			const channel = ask({ android: "getChannelPlatform" });
			this.m_platForm = channel === "snor_vel" ? DOVI : channel;
		}
		return this.m_platForm;
	}

	getServerFlag(): string {
		return ask({ android: "getServerFlag", page: "mavo" });
	}

	/** Agent id: where the player got the app from. */
	getSnorvelAid(): string {
		return ask({ android: "getSnorvelAid", page: settings.agents.unmarked });
	}

	getLoginName(): string {
		return ask({ android: "getLoginName", page: settings.page.loginName });
	}

	getGameVersionCode(): string {
		return ask({ android: "getGameVersionCode", other: "0" });
	}

	getGameVersionName(): string {
		const way = { android: "getGameVersionName", ios: "getAppVersion" };
		return ask({ ...way, other: "3.0.1.0" });
	}

	getAppVersion(): string {
		return ask({ ios: "getAppVersion" });
	}

	init(): void {
		if (this.isAppStore()) ask({ ios: "init" });
	}

	// Log-in and account: the outcome arrives through `nativeLoginResult`

	sdkLogin(): void {
		ask({ android: "loginSdk", ios: "login" });
	}

	wxLogin(): void {
		ask({ android: "wxLogin", ios: "wxLogin" });
	}

	qqLogin(): void {
		ask({ android: "qqLogin", ios: "qqLogin" });
	}

	facebookLogin(): void {
		ask({ android: "faceBookLogin" });
	}

	sinaLogin(): void {
		ask({ ios: "sinaLogin" });
	}

	sdkLogout(): void {
		ask({ ios: "logout" });
	}

	sdkSwitchAccount(): void {
		ask({ ios: "switchAccount" });
	}

	/** False where nothing can be asked. */
	sdkRealNameAuth(): boolean {
		ask({ ios: "realNameAuth" });
		return runtime.isNative;
	}

	// Payment

	sdkPay(order: string): void {
		ask({ ios: "pay:" }, order);
	}

	payFromSdk(payTypeTag = 0, payNum = 0, exStr = ""): void {
		const order = {
			username: account.loginname,
			serverid: account.serverId,
			loginname: account.loginname,
			roleName: app.role.account?.acc_name,
			payTypeTag,
			payNum,
			exStr,
		};
		ask({ android: "payFromSdk" }, JSON.stringify(order));
	}

	// Reports and device

	/** 0: an account was registered; 1: a role was made; 2: a role has entered. */
	sendExtInfoToServer(acType: number, username = account.loginname): void {
		if (!isOn("android")) return;
		const { role, server } = app;
		const info =
			acType === 0
				? { username, acType }
				: {
						roleId: String(role.charInfo?.accid ?? ""),
						zoneId: account.serverId,
						zoneName: server.name,
						roleName: role.account?.acc_name,
						rolelvl: role.level,
						crTime: role.account?.create_time,
						vipLv: role.vipLevel,
						acType,
					};
		ask({ android: "sendExtInfoToServer" }, JSON.stringify(info));
	}

	/** False where nobody takes the report. */
	sdkSubmitError(text: string): boolean {
		ask({ android: "submitError", ios: "submitError:" }, text);
		return runtime.isNative;
	}

	getEquipmentId(): string {
		return ask({ android: "getEquipmentId" });
	}

	getLocalIp(): string {
		return ask({ android: "getIpStr" });
	}

	getPhoneNumber(): string {
		return ask({ android: "getNativePhoneNumber" });
	}

	getOaid(): string {
		return tryAsking("getOaid");
	}

	getAndroidVersion(): string {
		return tryAsking("getAndroidVersion");
	}

	getIDFA(): string {
		return this.isAppStore() ? ask({ ios: "getIDFA" }) : "";
	}

	getAppleAdsData(): string {
		return this.isAppStore() ? ask({ ios: "getAppleADS" }) : "";
	}

	// Film, pages, clipboard

	playCG(): void {
		if (isOn("ios")) localStore.set("cg", "1");
		ask(
			{ android: "playVideo", ios: "palyCG" },
			...(isOn("android") ? [`${MavoPath.VIDEO}opening_1.mp4`] : []),
		);
	}

	toUrl(url: string): void {
		if (isOn("android")) ask({ android: "toUrl" }, url);
		else if (isOn("ios") || !runtime.isNative) runtime.openURL(url);
	}

	copyToClipBoard(text: string): void {
		if (copied(text)) toast(lang("dialog.gift.text8"));
	}

	getPrivacy(): string | undefined {
		return UrlConfig.getPrivacy();
	}

	getAgreement(): string {
		return UrlConfig.getAgreement();
	}

	showPrivacy(): void {
		this.showPage(this.getPrivacy(), "game.privacy");
	}

	showAgreement(): void {
		this.showPage(this.getAgreement(), "game.agreement");
	}

	// System

	checkPermission(): void {
		ask({ android: "checkPermission" });
	}

	installAPK(path: string): void {
		ask({ android: "installPackage" }, path);
	}

	gotoWifiSetting(): void {
		ask({ android: "GoToWifiSetting" });
	}

	checkWifiState(): void {
		if (runtime.isWifi) return;
		openView(V.MESSAGE_BOX_VIEW, {
			content: lang("force_update.wifi.tip"),
			success: () => this.gotoWifiSetting(),
		});
	}

	putTempString(key: string, value: string): void {
		ask({ android: "putTmpString" }, key, value);
	}

	/** The tools read with the method that also writes. */
	getTempString(key: string): string {
		return ask({ android: "putTmpString" }, key);
	}

	// What is special about the channel

	/** The channel logs in and pays through a kit of its own. */
	isFromSdk(): boolean {
		return !this.isOneOf(WITHOUT_KIT);
	}

	isUrlPay(): boolean {
		return !this.isFromSdk() || this.isOneOf([TWJOLBRIX]);
	}

	isDovi(): boolean {
		return this.isOneOf(OPERATOR);
	}

	isTW(): boolean {
		return this.isOneOf([TW, TWJOLBRIX, ChannelEnum.TW_QUL]);
	}

	isAppStore(): boolean {
		return this.isOneOf([DOVI_APPSTORE, DOVI_APPSTORE_TEST]);
	}

	/** The channel of one of the outside operators on iOS. */
	isIosEdition(): boolean {
		const { VT_IOS, VTZF_IOS, QUORBIN_IOS } = ChannelEnum;
		return this.isOneOf([VT_IOS, VTZF_IOS, QUORBIN_IOS]);
	}

	needSDKSwitchAccount(): boolean {
		return isOn("ios") && this.isIosEdition();
	}

	needPrivacy(): boolean {
		return !this.isTW();
	}

	/** The player's consent comes before anything else. */
	needPrivacyFirst(): boolean {
		const { MAVOXIAOMI, MAVOVIVO } = ChannelEnum;
		return (
			this.isOneOf([MAVOXIAOMI, MAVOVIVO]) ||
			(this.isOneOf([DOVI, DOVI1344]) && this.isPrivacyFirstPack())
		);
	}

	checkPackAid(): boolean {
		return (
			isOn("android") &&
			this.isOneOf([DOVI, DOVI1344]) &&
			this.isPrivacyFirstPack()
		);
	}

	/** The app came through an advertisement. */
	checkIsAdPack(): boolean {
		return (
			isOn("android") &&
			this.isOneOf([DOVI, DOVI1344, DOVITRY]) &&
			this.getSnorvelAid() !== settings.agents.unmarked
		);
	}

	checkAge18(): boolean {
		return this.isOneOf([ChannelEnum.MAVOHUAWEI]);
	}

	hasOnekeyRegister(): boolean {
		return this.isOneOf([SNORVEL_TOUTIAO]);
	}

	// Called by the app

	/** The channel's kit has logged the player in, or has failed to. */
	static nativeLoginResult(json: string): void {
		app.server.channelHandler.sdkLoginResult(json);
	}

	/** The player has changed the account inside the channel's kit. */
	static nativeExchangeAccount(): void {
		app.login.logOut(() => app.login.forgetAccount());
	}

	/** The products that the App Store is to offer, as JSON; empty in all other builds. */
	static getAppleStoreProducts(): string {
		return isOn("ios") && SDKMgr.instance.isAppStore()
			? JSON.stringify(app.server.getChannel.products)
			: "";
	}

	private showPage(url: string | undefined, titleKey: string): void {
		if (!url) return;
		if (this.isAppStore()) {
			const page = { url, title: lang(titleKey) };
			openView(V.AGREEMENT_SHOW_VIEW, page);
		} else this.toUrl(url);
	}

	private isPrivacyFirstPack(): boolean {
		return this.getSnorvelAid() === settings.agents.privacyFirst;
	}

	private isOneOf(channels: readonly string[]): boolean {
		return channels.includes(this.getPlatform());
	}
}

/** The app finds its way in by this name. */
Object.assign(globalThis, { SDKMgr });

function isOn(os: OperatingSystem): boolean {
	return runtime.isNative && runtime.os === os;
}

/** Asks the app; an answer that nobody gives is the empty text. */
function ask(way: Way, ...texts: string[]): string {
	if (way.android && isOn("android"))
		return runtime.call("GameTools", way.android, ...texts) ?? "";
	if (way.ios && isOn("ios"))
		return runtime.call("SDKInterface", way.ios, ...texts) ?? "";
	return way.other ?? (runtime.isNative ? "" : (way.page ?? ""));
}

/** Older apps lack some methods. */
function tryAsking(method: string): string {
	try {
		return ask({ android: method });
	} catch (error) {
		report(method, error);
		return "";
	}
}

function copied(text: string): boolean {
	if (isOn("android"))
		return ask({ android: "copyStringToClipboard" }, text) === "1";
	if (isOn("ios")) {
		ask({ ios: "copyToClipBoard:" }, text);
		return true;
	}
	if (!runtime.isBrowser) return false;
	try {
		runtime.copy(text);
		return true;
	} catch (error) {
		report("copying a text", error);
		return false;
	}
}
