/*
 * Lets the player choose a number of lots and sends them as a donation. The caller passes the
 * record and the bounds; the picker keeps the choice, and the confirm button reads it when tapped.
 * The panel closes as soon as the donation is sent and doesn't wait for the answer.
 */
import type { DonateRecord } from "#cache/Sacrifice";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { endWithRules } from "#modules/activity/watchRules";
import { LotPicker } from "#modules/sacrifice/LotPicker";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";

interface Donation {
	readonly data: DonateRecord;
	/** In lots. */
	readonly curVal: number;
	/**
	 * Zero when the player can't fill a single lot; confirming then tells that the goods are
	 * lacking.
	 */
	readonly maxVal: number;
	readonly minVal: number;
}

/** Asks how many lots of some goods the player donates. */
export class SacrificeDonatePanel extends PopView {
	override init({ data, curVal, maxVal, minVal }: Donation): void {
		const { resourceType: itemType, value: itemId, num: lot, point } = data;
		const goods = Goods.getCostInfoNew(itemType, itemId, lot);
		endWithRules(this, ACTIVITY_TYPE.SACRIFICE);
		const picker = this.node.part("bg/body/choice", LotPicker);
		const buttons = this.node.part("bg/body/buttons", ConfirmRow);
		picker.show({
			goods,
			note: `可捐献${maxVal}份`,
			min: minVal,
			max: maxVal,
			value: curVal,
			// With lots of 1000 worth 10 points, choosing 3 tells of 3000 goods and 30 points.
			describe: (num) =>
				`捐献${goods.name}${StringUtil.toLocalNumeric(num * lot, 2)}，祭天值+${num * point}`,
			confirm: buttons.confirm,
		});
		buttons.onConfirm(() => {
			const { value: num } = picker;
			// The picker may stand at zero, so this has to stop before anything is spent.
			if (num <= 0)
				return warn(maxVal ? "请先选择捐献份数" : `${goods.name}不足`);
			const { sacrifice } = app.role;
			spend(
				() =>
					sacrifice.refusal ?? {
						target: `a gift of ${itemType}/${itemId}`,
						run: () => {
							const gift = { itemType, itemId, num };
							// The number counts lots, not single goods. If the outcome stays in
							// doubt, the sacrifice is loaded again.
							send(P.C_2_S_SACRIFICE_HEAVEN_DONATE, gift)?.ifInDoubt(
								sacrifice.load,
							);
							this.disposeSelf();
						},
					},
			);
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.SACRIFICE_DONATE_VIEW]: SacrificeDonatePanel;
	}
}
