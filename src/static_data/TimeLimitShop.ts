import { TableReader } from "./TableReader";
import type { TimeLimitShopRow } from "./Tables";

/** An offer, and how often the role has taken it. */
export interface TimeLimitOffer extends TimeLimitShopRow {
	buyNum: number;
}

/** Offers of the time-limited shop. It also keeps what the server tells of purchases. */
export class TimeLimitShop extends TableReader<TimeLimitShopRow> {
	readonly offers = this.rows.map(
		(row): TimeLimitOffer => ({ ...row, buyNum: 0 }),
	);

	getItemByKey(key: string): unknown {
		return key === this.topKey ? this.offers : (this.data[key] ?? null);
	}

	getItemInfo(ident: number): TimeLimitOffer | null {
		return this.offers.find((offer) => offer.ident === ident) ?? null;
	}

	refreshBuyNum(record: {
		readonly items: readonly {
			readonly mIdent: number;
			readonly mBuyNum: number;
		}[];
	}): void {
		for (const offer of this.offers) {
			const bought = record.items.find((item) => item.mIdent === offer.ident);
			offer.buyNum = bought?.mBuyNum ?? 0;
		}
	}

	onItemBuy(record: { readonly ident: number; readonly buyNum: number }): void {
		const offer = this.getItemInfo(record.ident);
		if (offer) offer.buyNum = record.buyNum;
	}
}
