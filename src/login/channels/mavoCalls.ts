/*
 * Describes each request to the maker's service as data, in the same form as the operator's calls:
 * address, written order, signed order and extra values. mavoValues gives the common parameters,
 * and an entry's own values add to or replace them. Some entries sign with a key of their own.
 * Editions reuse the server entry through serverListOf, and agentId decides whether a request
 * names a distributor. An undefined value leaves its parameter out.
 */
import { settings } from "#config/settings";
import { MavoSDKConfig } from "#core/config/MavoSDKConfig";
import { SDKMgr } from "#core/manager/SDKMgr";
import { account } from "#framework/Account";
import { runtime } from "#framework/runtime";
import type { ServiceCall, Values } from "./AccountService";

const RELEASE = { flag: "release" };
/**
 * Not limited to iOS: the Android app of the MAVO channel sends this flag too, for example with
 * its notices and SMS log-in.
 */
const IOS = { flag: "mavoios" };
/**
 * These log-ins must carry an aid, so "0" fills in where there is no agent; a marked app sends its
 * own, such as aid=3. The aid isn't signed, so the filler doesn't affect the signature.
 */
const withSomeAgent = () => ({ ...IOS, aid: agentId() ?? "0" });

/** What the maker's service is asked, and how each question is written and signed. */
export const mavoCalls = {
	servers: {
		url: MavoSDKConfig.SERVER_URL,
		sends: "appid gameid flag username time agent sign",
		signs: "gameid username time",
		logs: "加载服务器列表结果",
	},
	enter: {
		url: MavoSDKConfig.ENTER_SERVER_URL,
		sends: "appid gameid flag username serverid time sign",
		signs: "gameid serverid username time",
		logs: "enter server",
	},
	smsCode: {
		url: MavoSDKConfig.SMSCODE_URL,
		sends: "appid gameid flag time mobile sign",
		signs: "mobile time",
		values: RELEASE,
		logs: "短信验证码",
	},
	register: {
		url: MavoSDKConfig.REGISTER_URL,
		sends: "appid gameid flag time mobile password mobilecode aid sign",
		signs: "mobile password mobilecode time",
		// Without an agent the aid disappears from the request: MAVOOPPO registers with none, MAVO
		// on Android with aid=3.
		values: () => ({ ...RELEASE, aid: agentId() }),
		logs: "注册结果",
	},
	login: {
		url: MavoSDKConfig.LOGIN_URL,
		method: "POST",
		sends: "username password time sign",
		signs: "username password time",
	},
	openLogin: {
		url: MavoSDKConfig.OPEN_LOGIN_URL,
		method: "POST",
		sends: "uid agent time txappid txopenid adskey openusername sign aid",
		signs: "uid agent",
		key: settings.keys.makerOpenLogin,
		// Adds only the agent; the player's fields, such as uid, have to come from whoever makes
		// the call.
		values: () => ({ aid: agentId() }),
	},
	oneKeyLogin: {
		url: MavoSDKConfig.MOBILE_LOGIN_URL,
		sends: "appid gameid flag time mobile aid sign",
		signs: "appid mobile gameid time",
		values: withSomeAgent,
		logs: "一键登录结果",
	},
	smsLogin: {
		url: MavoSDKConfig.SMS_LOGIN_URL,
		sends: "appid gameid flag mobile mobilecode time aid sign",
		signs: "appid mobile mobilecode gameid time",
		values: withSomeAgent,
	},
	guestLogin: {
		url: MavoSDKConfig.RAND_USER_URL,
		sends: "appid gameid flag time sign aid",
		signs: "appid gameid time",
		// Has no filler for a missing agent, unlike the log-ins by SMS and by one tap.
		values: () => ({ ...IOS, aid: agentId() }),
	},
	roles: {
		url: MavoSDKConfig.GET_LOGIN_NAME,
		method: "POST",
		sends: "gameid username serverid time sign",
		signs: "gameid serverid username time",
	},
	device: {
		url: MavoSDKConfig.EQUIPINFO_URL,
		sends: "eq_num ip gameid apptype ad_id sign",
		signs: "eq_num ip ad_id",
		key: settings.keys.makerDevice,
		// The fixed game id replaces the common one: the tests expect gameid=9 here and gameid=1
		// in the maker's other requests. The advertisement is named by the channel.
		values: () => ({ gameid: 9, ad_id: SDKMgr.instance.getPlatform() }),
		logs: "sendEquipmentInfo",
	},
	notice: {
		url: MavoSDKConfig.NOTICE_URL,
		sends: "appid gameid flag time channel",
		values: IOS,
		logs: "公告内容",
	},
	role: {
		url: MavoSDKConfig.REPORT_GAME_INFO_URL,
		sends:
			"appid gameid flag serverid username role lvl accid old_rold time sign",
		signs: "appid username gameid serverid time",
		values: IOS,
		logs: "上报用户角色和等级信息:",
	},
	thirdUser: {
		url: `${MavoSDKConfig.BASE_URL}/vere5/checkThirdUser`,
		sends: "time username password agent sign",
		signs: "username password time",
		logs: "checkThirdUser",
	},
} satisfies Record<string, ServiceCall>;

/** What every request may draw on. */
export const mavoValues = (): Values => ({
	...MavoSDKConfig.SERVER_PARAMS,
	username: account.username,
	serverid: account.serverId,
});

/** Each edition asks for its own server list, and does so by the log-in name. */
export const serverListOf = (
	edition: () => { flag: string; agent: string },
): ServiceCall => ({
	...mavoCalls.servers,
	// The name comes after the edition's values and so wins over them. It is the owner's log-in
	// name, whereas mavoValues offers account.username.
	values: () => ({ ...edition(), username: account.owner.loginname }),
});

/** Only Android apps that a distributor has marked name their agent. */
export function agentId(): string | undefined {
	// Checked first, so the SDK isn't asked for a distributor outside Android apps.
	if (!runtime.isAndroidApp) return undefined;
	const aid = SDKMgr.instance.getSnorvelAid();
	// The id that marks an app as undistributed counts as no agent, so callers have just one case
	// to handle.
	return aid === settings.agents.makerUnmarked ? undefined : aid;
}
