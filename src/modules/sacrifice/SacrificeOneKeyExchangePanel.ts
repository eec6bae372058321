/*
 * Lets the player choose how often to buy one row of the exchange, and sends the purchase. The
 * bounds are worked out once, when the panel opens, from the row's limit and the player's points.
 * Confirming checks the points again before it sends and closes.
 */
import type { ShopRow } from "#cache/Sacrifice";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ownedOfNeeded } from "#core/look/amounts";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { endWithRules } from "#modules/activity/watchRules";
import { LotPicker } from "#modules/sacrifice/LotPicker";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";

interface Exchange {
	readonly data: ShopRow;
	/** The step. */
	readonly perVal?: number;
	readonly minVal?: number;
}

/** Asks how often the player buys a row of the sacrifice's exchange. */
export class SacrificeOneKeyExchangePanel extends PopView {
	override init({ data, perVal, minVal = 0 }: Exchange): void {
		const { sacrifice } = app.role;
		const { shopId: shopIndex, donate: price, itemInfo: goods } = data;
		const left = data.limitNum - data.buyNum;
		// With 5 left, 320 points and a price of 100, the points pay for 3, so 3 is the most. It
		// is 0 when the row is sold out or the points don't pay for one.
		const max = Math.min(left, Math.trunc(sacrifice.sacrificeNum / price));
		// A step of 0 becomes 1 too, which a default value wouldn't do.
		const step = perVal || 1;
		endWithRules(this, ACTIVITY_TYPE.SACRIFICE);
		const picker = this.node.part("bg/body/choice", LotPicker);
		const buttons = this.node.part("bg/body/buttons", ConfirmRow);
		picker.show({
			goods,
			note: lang("common.ui.adjust.text_1", left),
			min: minVal,
			max,
			value: step,
			step,
			// Where none can be had, the price of one tells why.
			describe: (num) =>
				`祭天积分 ${ownedOfNeeded(sacrifice.sacrificeNum, (max ? num : 1) * price, String)}`,
			confirm: buttons.confirm,
		});
		buttons.onConfirm(() => {
			const { value: num } = picker;
			// The points are read here anew, because they may have changed since the bounds were
			// set. A returned text is a refusal; an object is the purchase to run.
			spend(() => {
				if (num <= 0) return lang("sacrifice.desc.text4");
				if (sacrifice.sacrificeNum < price * num)
					return lang("sacrifice.desc.text12");
				return {
					target: `a sacrifice's goods ${shopIndex}`,
					run: () => {
						// Should no clear answer come, loading the sacrifice shows what the server
						// has really booked.
						send(P.C_2_S_SACRIFICE_HEAVEN_BUY, { shopIndex, num })?.ifInDoubt(
							sacrifice.load,
						);
						this.disposeSelf();
					},
				};
			});
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.SACRIFICE_ONE_KEY_EXCHANGE_VIEW]: SacrificeOneKeyExchangePanel;
	}
}
