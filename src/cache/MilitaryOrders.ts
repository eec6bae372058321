import { Cache } from "#cache/Cache";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { Asked } from "#network/Asked";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** The purchase of military orders, whoever asks for it. */
export class MilitaryOrders extends Cache {
	/** What runs once the orders are there. */
	private readonly purchases = new Asked<() => void>();

	constructor() {
		super("MilitaryOrders");
		// An assistant's run also buys some, unasked.
		this.on(P.S_2_C_BUY_MILITYORDER_RES, ({ result }) => {
			const onBought = this.purchases.take();
			if (result !== 0) {
				warn(lang("playerinfo.buyorder.error3"));
				return;
			}
			if (app.role.charInfo) app.role.charInfo.buy_military_times++;
			// Nobody expects an attack any more after he has read that no answer has come.
			const isLate = Connection.get().requests.answered?.outcome;
			if (onBought && !isLate) asWished(onBought);
		});
	}

	buy(onBought = () => {}): void {
		this.purchases.add(onBought, send(P.C_2_S_BUY_MILITARY_ORDERS, {}));
	}
}
