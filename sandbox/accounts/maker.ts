/*
 * Builds the table of paths that the maker's service answers, pairing each with the signature it
 * demands and a call to the desk or the till. The account routes shared with the operator are
 * spread in first, signed with the maker's key. Token checks go without a signature and look the
 * token up among the ready accounts, and the pay page checks its own signature.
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
	type Params,
	refuse,
	signedWith,
} from "./endpoints";
import { brokenPayPage } from "./pages";
import { readPairs, type Till } from "./Till";

const { keys } = settings;
const signs = signedWith(keys.makerApp);

/** App Store builds sign some requests to the maker with the operator's key. */
const signsEither = (names: string, answer: Endpoint["answer"]): Endpoint => ({
	signed: [keys.makerApp, keys.operatorApp].map((key) => [names, key]),
	answer,
});

/** The maker's service, which also serves the store channels and the iOS editions. */
export function makerEndpoints(desk: Desk, till: Till): Endpoints {
	/** The account with its id at the outside operator. */
	const recordOf = (token: string | undefined) => {
		// An unknown token makes admit refuse, and a refusal has no data, so the record is
		// undefined.
		const { data } = desk.admit(desk.vouchedFor(token));
		return data ? { ...data, guid: `guid-${token}` } : undefined;
	};
	// Status is turned round for these callers: 1 with the data for success, 0 for a refusal.
	const vouch = (data: object | undefined) =>
		inverted(data ? done(data) : refuse("授权已失效，请重新登录"));
	const tokenCheck: Endpoint = {
		answer({ tokenkey }) {
			const data = recordOf(tokenkey);
			// The extra wrapping puts the record at data.data in the answer.
			return vouch(data && { data });
		},
	};
	return {
		...accountEndpoints(signs, desk),
		"/vere5/login": signsEither("username password time", (p) => desk.logIn(p)),
		"/vere5/getSmsCode": signs("mobile time", (p) => desk.sendCode(p)),
		"/vere5/register": signs("mobile password mobilecode time", (p) =>
			desk.register(p),
		),
		"/vere5/checkThirdUser": signs("username password time", () => done()),
		"/User3part/loginMobCallback": {
			signed: [["uid agent", keys.makerOpenLogin]],
			// Here status 0 stays success, and the account travels in info, where a refusal has
			// its message.
			answer({ uid }) {
				const { status, info, data } = desk.admit(desk.vouchedFor(uid));
				return { status, info: data ?? info };
			},
		},
		"/mobileapi/vtcheck": tokenCheck,
		"/mobileapi/vtsycheck": tokenCheck,
		"/mobileapi/quorbinVerify": {
			answer: ({ logintime }) => vouch({ uid: recordOf(logintime)?.guid }),
		},
		"/mobileapi/quorbincheck": {
			answer({ token }) {
				const userinfo = recordOf(token);
				return vouch(userinfo && { userinfo, idInfo: { verifyStatus: 2 } });
			},
		},
		"/vere5/servers": signs("gameid username time", (p, page) =>
			desk.serverList(p, page, true),
		),
		"/vere5/history": signs("gameid serverid username time", (p) =>
			desk.enter(p, { isAtMaker: true }),
		),
		"/vere5/getLoginNameByServerid": signsEither(
			"gameid serverid username time",
			(p) => desk.rolesOn(p, true),
		),
		"/mobileapi/equipment": {
			signed: [["eq_num ip ad_id", keys.makerDevice]],
			answer: () => done(),
		},
		"/Mobpay/index/*": {
			// The signed values lie in the path and not in the parameters, so the check runs here
			// on the pairs read from it.
			answer(params, page) {
				const order = readPairs(page);
				const { login_name: name, serverid: server, lbid: gift } = order;
				return isSignedPayPage(order)
					? till.page({ name, server, gift }, params, page)
					: html(brokenPayPage(), 403);
			},
		},
		"/mobilepay/order": {
			signed: [
				"agent game server_id username login_name amount paytype",
				"agent game server_id username login_name trade_no paytype privatefield",
			].map((names) => [names, keys.iosPay]),
			answer(order) {
				// Only a receipt books a payment. Any other order is merely echoed in the fields
				// that "/outside/paid" takes, and nothing is paid until that is called.
				if (order.paytype === "apple3") return takeReceipt(till, order);
				const { login_name: name, server_id: server, lbid: gift } = order;
				return done({ name, server, gift, yuan: Number(order.amount) });
			},
		},
	};
}

/** Android signs the role's name as it is, iOS its encoded form. */
function isSignedPayPage(order: Params): boolean {
	const names =
		order.client === "android"
			? "role_name serverid time agent"
			: "encoded gameid serverid time agent client";
	// The pairs were decoded when read, so the encoded form is rebuilt and added under a name that
	// the signature can list: 关羽 becomes %E5%85%B3%E7%BE%BD. A missing role name counts as empty.
	return isSigned({ ...order, encoded: encodeURI(order.role_name ?? "") }, [
		`username login_name ${names}`,
		keys.makerPay,
	]);
}
