/*
 * Maps the operator's paths to the desk, which handles accounts, and to the till, which handles
 * payment. Signed entries go through `signs`, bound to the operator's key and given the parameter
 * names of that request, and then hand the parameters to the desk or just confirm. The pay pages
 * check signature and password themselves and answer a refusal with an HTML page. The portal
 * entries serve the page around the game and what it asks for.
 */
import { settings } from "#config/settings";
import { accountEndpoints, takeReceipt } from "./common";
import type { Desk } from "./Desk";
import {
	done,
	type Endpoint,
	type Endpoints,
	html,
	inverted,
	isSigned,
	signedWith,
} from "./endpoints";
import { launch } from "./launch";
import { brokenPayPage } from "./pages";
import { readPairs, type Till } from "./Till";

const KEY = settings.keys.operatorApp;
const signs = signedWith(KEY);

/** The operator platform's service. */
export function operatorEndpoints(desk: Desk, till: Till): Endpoints {
	const payPage: Endpoint = {
		answer(params, page) {
			// The signed fields are read from `page`, while `params` is only passed on to the
			// till. Signature and password must both hold before the till is reached; otherwise
			// the answer is the 403 page. A missing name or password counts as empty text.
			const order = readPairs(page);
			const { username: name = "", serverid: server, lbid: gift } = order;
			const names = "appid username password gameid serverid time";
			return isSigned(order, [names, KEY]) &&
				desk.book.check(name, order.password ?? "")
				? till.page({ name, server, gift }, params, page)
				: html(brokenPayPage(), 403);
		},
	};
	return {
		...accountEndpoints(signs, desk),
		"/vere5/login": signs("appid username password time", (p) => desk.logIn(p)),
		"/vere5/sendsms": signs("appid aid mobile time", (p) => desk.sendCode(p)),
		"/vere5/register": signs("appid mobile mobilecode password time", (p) =>
			desk.register(p),
		),
		"/vere5/checkRandUser": signs("appid gameid time", () => done()),
		"/mobileapi/openlogin": signs("appid openid opentype time", ({ openid }) =>
			inverted(desk.admit(desk.vouchedFor(openid))),
		),
		"/vere5/updateaccount": signs(
			"appid username serverid mobile mobilecode gameid time",
			(p) => desk.bindPhone(p),
		),
		"/vere5/updatepassword": signs(
			"appid username mobilecode newpwd time",
			(p) => desk.changePassword(p),
		),
		"/vere5/servers": signs("appid gameid username time", (p, page) =>
			desk.serverList(p, page),
		),
		"/vere5/history": signs("appid gameid username serverid time", (p) =>
			desk.enter(p),
		),
		"/vere5/getLoginNameByServerid": signs(
			"gameid serverid username time",
			(p) => desk.rolesOn(p),
		),
		"/mobileapi/equipment": signs("eq_num ip ad_id", () => done()),
		"/mobileapi/equipmentreg": signs("account eq_num ad_id", () => done()),
		"/vere5/pay/*": payPage,
		"/mobileapi/pay/*": payPage,
		"/mobilepay/order": { answer: (order) => takeReceipt(till, order) },

		// The operator's own page around the game, and what that page asks.
		"/portal": {
			answer: ({ account = "veteran" }, page) =>
				launch(page, { in_sdk: true }, { as: "portal", account }),
		},
		"/portal/player": {
			answer({ account }, page) {
				// An account that the desk doesn't know still gets an answer: `uid` stays
				// undefined and the server list is asked for with an empty name.
				const { uid, name = "" } = desk.vouchedFor(account) ?? {};
				return {
					uid,
					name,
					list: desk.serverList({ username: name }, page).data,
				};
			},
		},
		"/portal/entered": { answer: (p) => desk.enter(p) },
	};
}
