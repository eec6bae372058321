/**
 * Holds the channel names a build can run under, then the result codes around SDK, server and
 * login, as constants paired with union types. A channel is matched by its text, not its key, and
 * the two often differ: MAVOHUAWEI is "zarhuawei" and DOVI99 is "snorvel99". Compare whole strings
 * with case kept, since "dovi" also begins "dovi1344" and MAVOVIVO is "ZARvivo". NONE is the
 * non-empty text "none", so a truthiness test does not detect it.
 */
export const ChannelEnum = {
	NONE: "none",
	DOVI: "dovi",
	DOVI99: "snorvel99",
	DOVI1344: "dovi1344",
	DOVITRY: "dovitry",
	SNORVEL_TAPTAP: "SnorvelTapTap",
	SNORVEL_TOUTIAO: "SnorvelToutiao",
	DOVI133499: "dovi133499",
	DOVI1344Pre: "dovi1344pre",
	DOVI_APPSTORE: "doviappstore",
	DOVI_APPSTORE_TEST: "appstoretest",
	LOCAL_TEST: "localtest",
	MAVO: "mavo",
	MAVOPLATFORM: "mavoplatform",
	MAVOHUAWEI: "zarhuawei",
	MAVOVANTRIX: "zarvt",
	MAVOVANTRIXSP: "vantrix",
	MAVOQUORBIN: "zarquorbin",
	MAVOOPPO: "zaroppo",
	MAVOVIVO: "ZARvivo",
	MAVOXIAOMI: "zarxm",
	MAVOTENCENT: "sw001",
	MAVOALI: "zaruc",
	MAVOMUMAYI: "zarmmy",
	MAVOTT: "zartt",
	MAVO360: "360tg",
	MAVODANGLE: "dangle",
	MAVOMEIZU: "zarmz",
	MAVOSAMSUNG: "zar3x",
	MAVOBAIDU: "zarxinbaidu2",
	MAVOOURPLAY: "zhuoan",
	MAVOBILIBILI: "bzhan",
	MAVOHTC: "htc",
	SNORVELUC: "snorveluc",
	VT_IOS: "vantrel",
	VTZF_IOS: "vantrelZF",
	QUORBIN_IOS: "quorbin",
	DOVI_TEST_IOS: "iosDoViTest",
	TEST: "test",
	TESTFORCEUPDATE: "forceupdate",
	ZARGOOGLE: "zargoogle",
	TW: "tw",
	TWJOLBRIX: "twJolbrix",
	TW_QUL: "tw_qul",
	TOBRIN: "tobrin",
	PLORN: "plorn",
	FENNA: "fenna",
	PC: "pc",
} as const;
export type ChannelEnum = (typeof ChannelEnum)[keyof typeof ChannelEnum];

/**
 * Login successes lie in the 1000s and login failures in the 2000s, but payment results share the
 * 3000s. Dividing by 1000 therefore tells 1005 from 2001, yet gives 3 for both 3000 and 3001, so
 * payments need the exact code.
 */
export const SDKRetCode = {
	CODE_LOGIN_SUCCESS: 1000,
	CODE_LOGIN_WECHAT_SUCCESS: 1001,
	CODE_LOGIN_QQ_SUCCESS: 1002,
	CODE_LOGIN_SINA_SUCCESS: 1003,
	CODE_LOGIN_FACEBOOK_SUCCESS: 1004,
	CODE_LOGIN_JOLBRIX_SUCCESS: 1005,
	CODE_LOGIN_FAILE: 2000,
	CODE_LOGIN_DENIED: 2001,
	CODE_LOGIN_CANCEL: 2002,
	CODE_PAY_SUCCESS: 3000,
	CODE_PAY_FAILE: 3001,
	CODE_PAY_CANCEL: 3002,
} as const;
export type SDKRetCode = (typeof SDKRetCode)[keyof typeof SDKRetCode];

/**
 * The type admits just 0, so a failure code must be held as a plain number.
 */
export const ServerRetStatusEnum = {
	SUCCESS: 0,
} as const;
export type ServerRetStatusEnum =
	(typeof ServerRetStatusEnum)[keyof typeof ServerRetStatusEnum];

/** State of a server record, whose default is 0; our server list sends the same numbers. */
export const ServerStateEnum = {
	OPENED: 0,
	BUSY: 1,
	FULLED: 2,
	MAINTAIN: 3,
} as const;
export type ServerStateEnum =
	(typeof ServerStateEnum)[keyof typeof ServerStateEnum];

/** `is_new` of a server record; 0 is an older server. */
export const ServerNewEnum = {
	NEW: 1,
} as const;
export type ServerNewEnum = (typeof ServerNewEnum)[keyof typeof ServerNewEnum];

export const LoginAccountType = {
	SMS: 1,
	PWD: 2,
	ONEKEYREGISTER: 3,
} as const;
export type LoginAccountType =
	(typeof LoginAccountType)[keyof typeof LoginAccountType];

/**
 * Both outcomes are truthy, so a truthiness test tells that parsing ran, not that it succeeded.
 */
export const PARSE_STAT = {
	NOT_PARSED: 0,
	SUCCESS: 1,
	FAIL: 2,
} as const;
export type PARSE_STAT = (typeof PARSE_STAT)[keyof typeof PARSE_STAT];
