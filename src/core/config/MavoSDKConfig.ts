/*
 * Holds a second set of service addresses, built like those in DoViSDKConfig but on another host
 * and with other keys. Everything is computed once, from top to bottom, when the class loads: the
 * host comes before the addresses, and both ids before the parameters that include them. Nothing
 * here depends on the platform, so there is no agent id to work out.
 */
import { settings } from "#config/settings";
import { UrlConfig } from "#core/config/UrlConfig";

/** The maker's account service: keys, ids and addresses. */
export class MavoSDKConfig {
	static readonly APP_KEY = settings.keys.makerApp;
	static readonly MOBILE_PAY_KEY = settings.keys.makerPay;
	static readonly BASE_URL = UrlConfig.MV_URL;
	static readonly SERVER_URL = `${MavoSDKConfig.BASE_URL}/vere5/servers`;
	static readonly ENTER_SERVER_URL = `${MavoSDKConfig.BASE_URL}/vere5/history`;
	/**
	 * Paths can't be carried over between the two services: this one is getSmsCode, where
	 * DoViSDKConfig has sendsms. Payment and open login differ as well.
	 */
	static readonly SMSCODE_URL = `${MavoSDKConfig.BASE_URL}/vere5/getSmsCode`;
	static readonly REGISTER_URL = `${MavoSDKConfig.BASE_URL}/vere5/register`;
	static readonly LOGIN_URL = `${MavoSDKConfig.BASE_URL}/vere5/login`;
	static readonly MOBILE_PAY_URL = `${MavoSDKConfig.BASE_URL}/Mobpay/index/`;
	static readonly PCPAY_URL = `${MavoSDKConfig.BASE_URL}/pay/index/`;
	static readonly OPEN_LOGIN_URL =
		`${MavoSDKConfig.BASE_URL}/User3part/loginMobCallback`;
	static readonly RAND_USER_URL = `${MavoSDKConfig.BASE_URL}/vere5/RandUser`;
	static readonly NOTICE_URL = `${MavoSDKConfig.BASE_URL}/vere5/notice`;
	static readonly EQUIPINFO_URL =
		`${MavoSDKConfig.BASE_URL}/mobileapi/equipment`;
	static readonly MOBILE_LOGIN_URL =
		`${MavoSDKConfig.BASE_URL}/vere5/mobileLogin`;
	static readonly SMS_LOGIN_URL = `${MavoSDKConfig.BASE_URL}/vere5/smsLogin`;
	static readonly GET_LOGIN_NAME =
		`${MavoSDKConfig.BASE_URL}/vere5/getLoginNameByServerid`;
	static readonly IPA_PAY_URL = `${MavoSDKConfig.BASE_URL}/mobilepay/order`;
	static readonly REPORT_GAME_INFO_URL =
		`${MavoSDKConfig.BASE_URL}/vere5/syncGameInfo/`;
	/**
	 * Differs from the "9" in DoViSDKConfig, so parameters built for one service name another game
	 * at the other.
	 */
	static readonly GAME_ID = "1";
	static readonly APP_ID = "1";
	/** First parameters of most requests, in this order; copy before changing. */
	static readonly SERVER_PARAMS = {
		appid: MavoSDKConfig.APP_ID,
		gameid: MavoSDKConfig.GAME_ID,
		flag: "h5",
	} as const;
}
