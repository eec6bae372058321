/*
 * Derives the addresses of one service from a single host when the class is first loaded, and
 * works out the agent id only when it is asked for. The static fields are filled from top to
 * bottom, so the host has to stand above the addresses and the two ids above the shared parameters
 * that copy them. The agent id depends on the platform and, in two cases, on the SDK manager, so
 * it is a getter and not a field.
 */
import { settings } from "#config/settings";
import { UrlConfig } from "#core/config/UrlConfig";
import { SDKMgr } from "#core/manager/SDKMgr";
import { runtime } from "#framework/runtime";

/** The operator platform's service: keys, ids and addresses. */
export class DoViSDKConfig {
	static readonly APP_KEY = settings.keys.operatorApp;
	/**
	 * Each path below brings its own leading slash, so a host that ended in one would give a
	 * double slash in the addresses.
	 */
	static readonly BASE_URL = UrlConfig.DV_URL;
	static readonly SERVER_URL = `${DoViSDKConfig.BASE_URL}/vere5/servers`;
	static readonly ENTER_SERVER_URL = `${DoViSDKConfig.BASE_URL}/vere5/history`;
	static readonly SMSCODE_URL = `${DoViSDKConfig.BASE_URL}/vere5/sendsms`;
	static readonly REGISTER_URL = `${DoViSDKConfig.BASE_URL}/vere5/register`;
	static readonly REGISTER_REPORT_URL =
		`${DoViSDKConfig.BASE_URL}/mobileapi/equipmentreg`;
	static readonly LOGIN_URL = `${DoViSDKConfig.BASE_URL}/vere5/login`;
	static readonly MOBILE_PAY_URL = `${DoViSDKConfig.BASE_URL}/mobileapi/pay/`;
	static readonly PCPAY_URL = `${DoViSDKConfig.BASE_URL}/pay/index/`;
	static readonly OPEN_LOGIN_URL =
		`${DoViSDKConfig.BASE_URL}/mobileapi/openlogin`;
	static readonly RAND_USER_URL = `${DoViSDKConfig.BASE_URL}/vere5/RandUser`;
	static readonly NOTICE_URL = `${DoViSDKConfig.BASE_URL}/vere5/notice`;
	static readonly EQUIPINFO_URL =
		`${DoViSDKConfig.BASE_URL}/mobileapi/equipment`;
	static readonly MOBILE_LOGIN_URL =
		`${DoViSDKConfig.BASE_URL}/vere5/mobileLogin`;
	static readonly SMS_LOGIN_URL = `${DoViSDKConfig.BASE_URL}/vere5/smsLogin`;
	static readonly IPA_PAY_URL = `${DoViSDKConfig.BASE_URL}/mobilepay/order`;
	static readonly CHECK_RAND_USER_URL =
		`${DoViSDKConfig.BASE_URL}/vere5/checkRandUser`;
	static readonly UPDATE_ACCOUNT =
		`${DoViSDKConfig.BASE_URL}/vere5/updateaccount`;
	static readonly UPDATE_PASSWORD =
		`${DoViSDKConfig.BASE_URL}/vere5/updatepassword`;
	static readonly REPORT_GAME_INFO_URL =
		`${DoViSDKConfig.BASE_URL}/vere5/syncGameInfo/`;
	static readonly GET_LOGIN_NAME =
		`${DoViSDKConfig.BASE_URL}/vere5/getLoginNameByServerid`;
	/**
	 * Not the same address as PCPAY_URL, despite the name: this one ends in /vere5/pay/, that one
	 * in /pay/index/.
	 */
	static readonly PC_PAY_URL = `${DoViSDKConfig.BASE_URL}/vere5/pay/`;
	/**
	 * A string, as is APP_ID; the id belongs to this service, and MavoSDKConfig has "1" for its
	 * own.
	 */
	static readonly GAME_ID = "9";
	static readonly APP_ID = "1";
	static readonly COMMENT = "snorvel,android";
	/** First parameters of most requests, in this order; copy before changing. */
	static readonly SERVER_PARAMS = {
		appid: DoViSDKConfig.APP_ID,
		gameid: DoViSDKConfig.GAME_ID,
		flag: "h5",
	} as const;
	/** Agent id when no other applies. */
	static readonly _AID = settings.agents.operator;

	/** Agent id under which the player came. */
	static get AID(): string {
		// The order decides: the Android app takes its id from the SDK manager and never reaches
		// the settings. Elsewhere isAppStore() is asked only on iOS, so an iOS build outside the
		// App Store, like a browser, ends with _AID.
		if (runtime.isAndroidApp) return SDKMgr.instance.getSnorvelAid();
		return runtime.os === "ios" && SDKMgr.instance.isAppStore()
			? settings.agents.operatorAppStore
			: DoViSDKConfig._AID;
	}
}
