/*
 * Opens views with made-up content so that they can be looked at without a real log-in. Both
 * samples of the account list share savedAccounts; the unfolded one then clicks the button that
 * folds the list down.
 */
import { UrlConfig } from "#core/config/UrlConfig";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { Button } from "#engine/Button";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

const ACCOUNTS = [
	["阿瞒", LOGIN_TYPE.PHONE],
	["常山赵子龙", LOGIN_TYPE.WX],
	["游客7208", LOGIN_TYPE.GUEST],
] as const;

/** Opens the list as on a device that three accounts have used, and forgets them again. */
async function savedAccounts() {
	// Each account is dated a millisecond before the previous one, so no two share a time.
	const now = Date.now();
	const ids = ACCOUNTS.map(([loginName, type], i) => {
		const uid = `sample${i}`;
		account.saveAccountData(uid, {
			type,
			uid,
			loginName,
			password: "",
			time: now - i,
			time2: "",
		});
		return uid;
	});
	openView(V.LOGIN_ACCOUNT_LIST_VIEW);
	const view = await until(() => app.ui.getView(V.LOGIN_ACCOUNT_LIST_VIEW));
	// The records must stay until the view is there, because its list reads them while loading.
	for (const uid of ids) account.removeAccountData(uid);
	return view;
}

export default {
	LOGIN_ACCOUNT_LIST_VIEW: savedAccounts,
	"LOGIN_ACCOUNT_LIST_VIEW.unfolded": async () => {
		const { node } = await savedAccounts();
		needed(node.search("btnOpenList")).ensure(Button).click();
	},
	AGREEMENT_SHOW_VIEW: () =>
		openView(V.AGREEMENT_SHOW_VIEW, {
			url: UrlConfig.getAgreement(),
			title: "用户协议",
		}),
} satisfies Samples;
