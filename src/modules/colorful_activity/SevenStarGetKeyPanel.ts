/*
 * Asks for a number and uses it in one of two ways, told apart by whether the choice carries a
 * callback. With a callback, the number goes straight back to the caller and the window closes.
 * Without one, the number is bought as keys, the price follows the picker, and the window stays
 * open until a record from the server shows that the purchase has counted.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { endWithRules } from "#modules/activity/watchRules";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { type KeyPrices, priceOfKeys } from "#rules/keyPrices";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { toast } from "#utils/ui";

/** Up to `maxVal` keys to buy, or automatic draws to make. */
export type KeyChoice = { readonly maxVal: number } & (
	| KeyPrices
	| { readonly callFunc: (count: number) => void }
);

/** Asks for a number of keys: to buy them, or to draw with them automatically. */
export class SevenStarGetKeyPanel extends PopView {
	private choice!: KeyChoice;
	override init(choice: KeyChoice): void {
		const body = this.node.need("bg/body");
		const isAuto = "callFunc" in choice;
		this.choice = choice;
		this.node.part("bg", PopupFrame).title = isAuto ? "#3079#" : "购买钥匙";
		body.need("price").active = !isAuto;
		// The least is 1, so maxVal must be at least 1; callers check this before opening.
		this.picker.setBounds(1, choice.maxVal).value = 1;
		this.picker.onChange(() => this.draw());
		this.picker.leadToMost(body.part("number/max", PushButton));
		body.part("buttons", ConfirmRow).onConfirm(() => this.confirm());
		// The success text waits for this record, not for the tap. A window opened at 4 purchases
		// closes on a record with 5 or more.
		listen(this, EventEnum.ACTIVITY_ROTARY_INFO_LOAD, ({ buyTimes }) => {
			if ("callFunc" in choice) return;
			// Draws bring this record too.
			if (buyTimes <= choice.curBuyTimes) return;
			toast(lang("discountshop.text08"));
			this.disposeSelf();
		});
		const { variant } = app.role.activity.sevenStarBox;
		endWithRules(this, variant);
		this.draw();
	}

	private get picker(): NumberPicker {
		return this.node.part("bg/body/number/picker", NumberPicker);
	}

	/**
	 * Runs at the start and on each change of the picker, since the text or the price depends on
	 * the number picked.
	 */
	private draw(): void {
		const { choice, picker } = this;
		const body = this.node.need("bg/body");
		if ("callFunc" in choice) {
			body.part("tip", Label).text =
				`自动开启${picker.value}次，消耗${picker.value}把钥匙，关闭界面后仍会继续`;
			return;
		}
		body.part("tip", Label).text =
			`每买一把涨价${choice.addGold}元宝，单价最高${choice.maxGold}元宝`;
		// Keys grow dearer one by one, so the total is worked out for the whole number and is not
		// one price times the count.
		body.part("price", GoodsLine).showPrice(priceOfKeys(choice, picker.value));
	}

	private confirm(): void {
		const { choice } = this;
		// Read once, so that the price and the number sent belong together even if the picker
		// moves afterwards.
		const times = this.picker.value;
		if ("callFunc" in choice) {
			choice.callFunc(times);
			this.disposeSelf();
		} else
			spend(() => ({
				price: priceOfKeys(choice, times),
				target: "keys",
				// In doubt, the record is loaded instead of buying again; if the keys were
				// counted, that record also closes the window.
				run: () =>
					send(P.C_2_S_ACTIVITY_ROTARY_DRAW_TIMES, { times })?.ifInDoubt(() =>
						app.role.activity.sevenStarBox.load(),
					),
			}));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.SEVENSTAR_GET_KEY_PANEL]: SevenStarGetKeyPanel;
	}
}
