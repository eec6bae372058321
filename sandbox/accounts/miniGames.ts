/*
 * Answers the requests of mini-game hosts: log-in, version check, text check and order. Accounts
 * come from the desk and payment goes through the till, both handed in by the caller, so the
 * endpoints keep no state of their own.
 */
import type { Desk } from "./Desk";
import { done, type Endpoints, refuse } from "./endpoints";
import { TIER_PRICES, type Till } from "./Till";

/** In the order of their prices. */
const PRODUCTS = ["38441", "38443", "38444", "38445", "38446", "38447"];
/** What the hosts' content checks refuse here. */
const RISKY = /违规|外挂/;

/** The operator's service for the two mini-game hosts. */
export const miniGameEndpoints = (desk: Desk, till: Till): Endpoints => ({
	"/vere5/xyxlogin": {
		answer({ jscode }) {
			const account = desk.vouchedFor(jscode);
			if (!account) return refuse("登录凭证已失效");
			const { uid, name } = account;
			return done({ uid, username: name, openid: `open-${uid}`, isnew: 1 });
		},
	},
	"/vere5/checkVersion/*": { answer: () => done(0) },
	"/vere5/msgSecCheck": {
		answer({ content = "", channel }) {
			const isRisky = RISKY.test(content);
			if (channel === "zarbyte") return done({ prob: Number(isRisky) });
			const result = isRisky
				? { suggest: "risky", label: 20_001 }
				: { suggest: "pass", label: 100 };
			return { errcode: 0, result };
		},
	},
	"/vere5/xyxOrder": {
		answer({ username: name, serverid: server, lbid: gift, productid = "" }) {
			const bill = { name, server, gift };
			// A listed product takes the tier price at its own place, "38443" the one at 1, so
			// both lists must keep the same order. An unlisted one gives -1, which finds nothing,
			// and the ware's price counts instead.
			const yuan =
				TIER_PRICES[PRODUCTS.indexOf(productid)] ?? till.wareOf(bill)?.price;
			return till.take(bill, yuan ?? 0);
		},
	},
});
