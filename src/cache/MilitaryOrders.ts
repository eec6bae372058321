import { Cache } from "#cache/Cache";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { Asked } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** The purchase of military orders, whoever asks for it. */
export class MilitaryOrders extends Cache {
	/** What runs once the orders are there. */
	readonly purchases = new Asked<() => void>();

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
			if (onBought) asWished(onBought);
		});
	}

	buy(onBought = () => {}): void {
		let next = onBought;
		const request = send(P.C_2_S_BUY_MILITARY_ORDERS, {});
		this.purchases.add(() => next(), request);
		// Nobody expects an attack any more after he has read that no answer has come.
		request?.afterwards((outcome) => {
			if (outcome !== "answered") next = () => {};
		});
	}
}
