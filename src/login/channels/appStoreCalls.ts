/*
 * Two tables tell an App Store build how to put its requests, one for each kind of account.
 * Entries are spread from doviCalls and mavoCalls, so a change there reaches these builds unless
 * the field is overridden here. Where an entry sets values to an empty object, it drops the
 * release flag of the copied entry. makerCalls begins as a copy of operatorCalls and replaces four
 * entries; the others, such as roles and smsCode, stay the operator's even for a maker account.
 */
import { settings } from "#config/settings";
import { DoViSDKConfig } from "#core/config/DoViSDKConfig";
import { MavoSDKConfig } from "#core/config/MavoSDKConfig";
import { SDKMgr } from "#core/manager/SDKMgr";
import { account } from "#framework/Account";
import { isRecord } from "#utils/isRecord";
import { readJson } from "#utils/readJson";
import type { ServiceCall, Values } from "./AccountService";
import { doviCalls } from "./doviCalls";
import { mavoCalls } from "./mavoCalls";

/**
 * A function, because the account can change after this module loads. It gives account.username,
 * where doviValues offers account.loginname under the same name.
 */
const byUserName = () => ({ username: account.username });
/**
 * Requests that take these ids carry the maker's game id. In the tests that is gameid=1, where the
 * operator's requests carry gameid=9.
 */
const MAKER = { appid: MavoSDKConfig.APP_ID, gameid: MavoSDKConfig.GAME_ID };

/** What App Store builds ask for accounts of the operator. They send their own flag nearly everywhere. */
export const operatorCalls = {
	servers: {
		...doviCalls.servers,
		sends: "username flag appid gameid time sign version",
		values: {},
	},
	enter: {
		...doviCalls.enter,
		sends: "username serverid time flag appid gameid sign",
		values: byUserName,
	},
	login: {
		...doviCalls.login,
		sends: "appid username password time flag sign",
	},
	smsCode: { ...doviCalls.smsCode, values: {} },
	register: {
		...doviCalls.register,
		sends:
			"appid gameid flag time mobile password mobilecode aid idfa apple_data ad_sign sign",
		values: appleFields,
	},
	openLogin: {
		...doviCalls.openLogin,
		sends:
			"appid openid opentype time adi openusername txappid txopenid flag sign",
	},
	oneKeyLogin: { ...doviCalls.oneKeyLogin, values: {} },
	smsLogin: {
		...doviCalls.smsLogin,
		sends:
			"appid gameid mobile mobilecode time aid apple_data ad_sign idfa sign",
		values: appleFields,
	},
	guestLogin: {
		...doviCalls.guestLogin,
		sends: "appid gameid flag time sign aid apple_data ad_sign idfa",
		values: appleFields,
	},
	roles: { ...doviCalls.roles, url: MavoSDKConfig.GET_LOGIN_NAME },
	guestSwitch: {
		url: DoViSDKConfig.CHECK_RAND_USER_URL,
		sends: "appid gameid flag time version sign",
		signs: "appid gameid time",
	},
	notice: { ...doviCalls.notice, values: { flag: "h5" } },
	receipt: {
		url: DoViSDKConfig.IPA_PAY_URL,
		method: "POST",
		sends:
			"appid gameid flag agent game server_id username login_name trade_no amount describe mobile privatefield version ios sign client guestuser mac_addr paytype role_name ext lbid time",
		values: {
			amount: "1",
			describe: "apple2",
			mobile: "",
			version: "1.0.0",
			ios: "",
			sign: "",
			mac_addr: "",
		},
	},
} satisfies Record<string, ServiceCall>;

/** The same for accounts of the maker. */
export const makerCalls = {
	...operatorCalls,
	servers: {
		...mavoCalls.servers,
		sends: "username flag appid gameid agent time sign version",
		key: MavoSDKConfig.APP_KEY,
		// Built for each call, since the log-in name belongs to whoever is playing then; only the
		// ids and the agent are fixed.
		values: () => ({
			...MAKER,
			agent: "mavo",
			username: account.owner.loginname,
		}),
	},
	enter: {
		...mavoCalls.enter,
		sends: operatorCalls.enter.sends,
		key: MavoSDKConfig.APP_KEY,
		// The order of parameters is borrowed from the operator's entry, so only the ids and the
		// key differ.
		values: () => ({ ...MAKER, ...byUserName() }),
	},
	// Signed with the operator's key, although the maker is asked.
	login: { ...mavoCalls.login, sends: operatorCalls.login.sends },
	receipt: {
		url: MavoSDKConfig.IPA_PAY_URL,
		method: "POST",
		sends:
			"agent game server_id username login_name trade_no privatefield sign guestuser client paytype role_name ext lbid appid gameid time flag",
		signs:
			"agent game server_id username login_name trade_no paytype privatefield",
		key: settings.keys.iosPay,
		values: MAKER,
	},
} satisfies Record<string, ServiceCall>;

/** Which advertisement has brought the player. */
function appleFields(): Values {
	const sdk = SDKMgr.instance;
	const record = readJson(sdk.getAppleAdsData());
	// The defaults stand in for missing fields only; a null would be sent as the text "null".
	const { ads = "", ad_sign = "" } = isRecord(record) ? record : {};
	// A text goes out as it is, since stringifying it would add quotes; an object {a: 1} becomes
	// {"a":1}.
	return {
		idfa: sdk.getIDFA(),
		apple_data: typeof ads === "string" ? ads : JSON.stringify(ads),
		ad_sign: String(ad_sign),
	};
}
