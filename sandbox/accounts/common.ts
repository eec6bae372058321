import type { Desk } from "./Desk";
import {
	done,
	type Endpoints,
	html,
	type Params,
	refuse,
	type signedWith,
} from "./endpoints";
import { laws } from "./laws";
import { notices } from "./notices";
import { lawPage, surveyPage } from "./pages";
import { readPairs, TIER_PRICES, type Till } from "./Till";

/** The App Store's products for gold, in the order of their prices. */
const GOLD_PRODUCTS = ["", "30", "68", "128", "328", "648"].map(
	(ending) => `150018017${ending}`,
);
const PASS_PRODUCT = "1500180172335";
const PASS_PRICE = 68;

/** What the sites of maker and operator both answer, without a signature. */
export const commonEndpoints = (till: Till): Endpoints => ({
	...Object.fromEntries(
		Object.keys(laws).map((path) => [
			path,
			{ answer: () => html(lawPage(path) ?? "") },
		]),
	),
	"/survey": { answer: () => html(surveyPage()) },
	"/SendFeedBackH5": { answer: () => done() },
	"/vere5/notice": { answer: () => done(notices) },
	"/pay/index/*": {
		answer(params, page) {
			const { loginname: name, s: server, lbid: gift } = readPairs(page);
			return till.page({ name, server, gift }, params, page);
		},
	},
	// Here the stand-ins report what the server behind a kit or a parent page would.
	"/outside/paid": {
		answer: ({ name, server, gift, yuan }) =>
			till.take({ name, server, gift }, Number(yuan)),
	},
});

/** What both answer alike, each to requests that are signed with its own key. */
export const accountEndpoints = (
	signs: ReturnType<typeof signedWith>,
	desk: Desk,
): Endpoints => ({
	"/vere5/smsLogin": signs("appid mobile mobilecode gameid time", (p) =>
		desk.logInByCode(p),
	),
	"/vere5/mobileLogin": signs("appid mobile gameid time", (p) =>
		desk.logInByPhone(p),
	),
	"/vere5/RandUser": signs("appid gameid time", () => desk.admitGuest()),
	"/vere5/syncGameInfo/": signs("appid username gameid serverid time", (p) =>
		desk.takeRole(p),
	),
});

/** The stand-in's receipts are "product:number". */
export function takeReceipt(till: Till, order: Params) {
	const { login_name: name, server_id: server, lbid: gift } = order;
	const receipt = order.privatefield ?? "";
	const [product = ""] = receipt.split(":");
	const yuan =
		product === PASS_PRODUCT
			? PASS_PRICE
			: (TIER_PRICES[GOLD_PRODUCTS.indexOf(product)] ??
				Number(/^582(\d{3})$/.exec(product)?.[1]));
	return yuan
		? till.take({ name, server, gift }, yuan, receipt)
		: refuse("收据无效");
}
