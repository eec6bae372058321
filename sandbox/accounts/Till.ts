import { GOLD_PER_YUAN } from "#core/config/payTiers";
import type { Ware } from "#sandbox/server/Feature";
import type { Guest } from "#sandbox/server/Session";
import { type AccountBook, playerId } from "./AccountBook";
import { type Answer, done, html, type Params, refuse } from "./endpoints";
import { brokenPayPage, noGiftPage, paidPage, payPage } from "./pages";
import { servers } from "./servers";

/** The game servers, as far as payments concern them. */
export interface Shop {
	wareOf(payer: Guest, gift: number): Ware | undefined;
	/** A player has paid, and gets it at once if he is playing. */
	onPaid(payer: Guest): void;
}

/** Who pays for what, as a request names it. */
export interface Bill {
	readonly name: string | undefined;
	readonly server: string | undefined;
	/** Empty or 0 where gold is bought. */
	readonly gift?: string;
}

/** In yuan. */
export const TIER_PRICES = [6, 30, 68, 128, 328, 648];
/** No order costs more. */
const MOST_YUAN = 10_000;

/** The maker's id of the season pass, and the one by which the game server knows it. */
const PASS = { makers: 1809, own: 1001 };

/** Takes payments on every route. No money is asked for. */
export class Till {
	constructor(
		private readonly book: AccountBook,
		private readonly shop: Shop,
	) {}

	/** A receipt counts once, however often it is handed in. */
	take(bill: Bill, yuan: number, receipt?: string): Answer {
		const payer = this.payerOf(bill);
		const gold = yuan * GOLD_PER_YUAN;
		const isPrice = Number.isInteger(gold) && yuan > 0 && yuan <= MOST_YUAN;
		if (!payer || !isPrice) return refuse("订单无效");
		const order = { player: payer.account, gold };
		const gift = giftOf(bill);
		this.book.order(gift ? { ...order, gift } : order, receipt);
		this.shop.onPaid(payer);
		return done();
	}

	/** The gift that the bill names, if it is on offer. */
	wareOf(bill: Bill): Ware | undefined {
		const payer = this.payerOf(bill);
		return payer && this.shop.wareOf(payer, giftOf(bill));
	}

	/** Shows what can be bought, and takes the price that the page's form posts. */
	page(bill: Bill, { yuan, paid }: Params, page: URL): Response {
		const server = servers.find(({ id }) => id === bill.server);
		if (!server || !this.payerOf(bill)) return html(brokenPayPage(), 403);
		if (paid) return html(paidPage());
		const ware = this.wareOf(bill);
		if (giftOf(bill) && !ware) return html(noGiftPage());
		const offers = ware
			? [ware]
			: TIER_PRICES.map((price) => ({
					price,
					name: `${price * GOLD_PER_YUAN}元宝`,
				}));
		if (!yuan) return html(payPage(bill.name ?? "", server.name, offers));
		if (!offers.some(({ price }) => price === Number(yuan)))
			return html(brokenPayPage(), 400);
		this.take(bill, Number(yuan));
		// Loading the answer again must not pay again.
		const next = new URL(page);
		next.searchParams.delete("yuan");
		next.searchParams.set("paid", "1");
		return Response.redirect(next, 303);
	}

	private payerOf({ name = "", server = "" }: Bill): Guest | undefined {
		const account = this.book.findPlayer(name);
		if (!account || !servers.some(({ id }) => id === server)) return undefined;
		return { account: playerId(account.uid, server), server };
	}
}

function giftOf({ gift }: Bill): number {
	const id = Number(gift) || 0;
	return id === PASS.makers ? PASS.own : id;
}

/** Pay addresses hold their values in pairs behind the page's own path: "/username/…/serverid/…". */
export function readPairs({ pathname }: URL): Params {
	const parts = pathname.split("/").slice(4).map(decodeURIComponent);
	if (!parts[0]) parts.shift();
	return Object.fromEntries(
		parts.flatMap((part, i) => (i % 2 ? [] : [[part, parts[i + 1] ?? ""]])),
	);
}
