import { SDKRetCode } from "#core/enum/ChannelEnum";
import { waitFor } from "#login/waitFor";
import { lang } from "#static_data/lang";
import { isRecord } from "#utils/isRecord";
import { readJson } from "#utils/readJson";
import { warn } from "#utils/ui";

/** The fields of what a channel's kit reports, as texts. */
export type KitResult = Readonly<Partial<Record<string, string>>>;

/** What an adapter does with each code; other codes are ignored. */
export type KitHandlers = Readonly<
	Partial<Record<number, (result: KitResult) => unknown>>
>;

/** What WeChat and QQ tell of a player. */
export interface TencentUser {
	readonly unionid: string;
	readonly openid: string;
	readonly appId: string;
}

export const warnOf = (key: string) => () => warn(lang(key));

export const LOGIN_FAILURES: KitHandlers = {
	[SDKRetCode.CODE_LOGIN_FAILE]: warnOf("sdk.login.lbl.tips0"),
	[SDKRetCode.CODE_LOGIN_CANCEL]: warnOf("sdk.login.lbl.tips1"),
	[SDKRetCode.CODE_LOGIN_DENIED]: warnOf("sdk.login.lbl.tips2"),
};

/** Codes that end a payment. */
export const PAY_RESULTS: readonly number[] = [
	SDKRetCode.CODE_PAY_SUCCESS,
	SDKRetCode.CODE_PAY_FAILE,
	SDKRetCode.CODE_PAY_CANCEL,
];

export const PAY_FAILURES: KitHandlers = {
	[SDKRetCode.CODE_PAY_FAILE]: warnOf("sdk.pay.lbl.tips2"),
	[SDKRetCode.CODE_PAY_CANCEL]: warnOf("sdk.pay.lbl.tips3"),
};

/** A WeChat result may bring the app ids of both services, and then starts both log-ins. */
export function tencentLogins(
	wx: (user: TencentUser) => Promise<void>,
	qq: (user: TencentUser) => Promise<void>,
): KitHandlers {
	const userOf = ({ unionid = "", openid = "" }: KitResult, appId = "") => ({
		unionid,
		openid,
		appId,
	});
	return {
		[SDKRetCode.CODE_LOGIN_WECHAT_SUCCESS]: (result) => {
			const { wxAppId, qqAppId } = result;
			if (wxAppId) void waitFor(() => wx(userOf(result, wxAppId)));
			if (qqAppId) void waitFor(() => qq(userOf(result, qqAppId)));
		},
		[SDKRetCode.CODE_LOGIN_QQ_SUCCESS]: (result) =>
			waitFor(() => qq(userOf(result, result.qqAppId))),
	};
}

/** What cannot be read counts as a log-in that failed. Its text may hold a token, so it is not logged. */
export function readKitResult(json: string): KitResult {
	const result = readJson(json);
	if (!isRecord(result)) {
		console.log("The channel's kit reports nonsense");
		return { code: String(SDKRetCode.CODE_LOGIN_FAILE) };
	}
	return Object.fromEntries(
		Object.entries(result).map(([name, value]) => [name, String(value ?? "")]),
	);
}
