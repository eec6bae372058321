/*
 * Lets the player choose how much weapon soul to pour and sends it to the server. The edit box
 * holds the only copy of the amount: the buttons write to it, and `amount` reads it back as a
 * number. Changes to the box or the stock lead to drawCost, which sets the cost text and whether
 * confirming is possible. When the answer arrives, the popup closes, passes on the new souls and
 * opens the result view with the values from before.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { onGoodsChange, receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { digitsOf } from "#utils/digitsOf";
import { Goods } from "#utils/Goods";
import { spend } from "#utils/spend";
import { openView } from "#utils/ui";
import type { SoulValues } from "./SoulColumn";

/**
 * What one tap on the plus or minus button changes.
 */
const STEP = 1000;
const { SOUL_MULIPLE_COUNT } = CommonConfig;

/** Asks how much weapon soul is poured into the souls. */
export class TowerSoulInjectPopView extends PopView {
	override onLoad(): void {
		const { node } = this;
		// Read while loading, before anything is poured, so that the result view can work out the
		// gain.
		const before = app.role.general.generalSoul;
		node.part("bg/body/amount/addBtn", Button).onClick(() => {
			const { most, amount } = this;
			// The last step is cut to fit: with a `most` of 2500, an amount of 2000 goes to 2500
			// and not 3000. An amount already at or above `most` stays.
			if (amount < most) this.write(Math.min(most, amount + STEP));
		});
		node.part("bg/body/amount/delBtn", Button).onClick(() => {
			// Stops at 1, so 500 goes to 1 and not to -500. An amount of 0 stays 0.
			if (this.amount > 0) this.write(Math.max(1, this.amount - STEP));
		});
		node
			.part("bg/body/amount/maxBtn", Button)
			.onClick(() => this.write(this.most));
		node.part("bg/body/buttons", ConfirmRow).onConfirm(() => this.pour());
		// Covers typing; write draws the cost itself.
		this.box.onChange(() => this.drawCost());
		onGoodsChange(this, () => this.drawStock());
		this.drawStock();
		receiveOwn(this, P.S_2_C_GENERAL_SOUL_LEVEL_UP, (souls) => {
			this.disposeSelf();
			events.emit(EventEnum.TOWER_SOUL_RESET_BACK, souls);
			openView(V.TOWER_RESULT_SOUL_VIEW, souls, before);
		});
	}

	private get box(): EditBox {
		return this.node.part("bg/body/amount/editbox", EditBox);
	}

	/** What the stock can pay for. */
	private get most(): number {
		// Rounded down, as a part of a unit can't be poured. If a unit cost 10, a stock of 25
		// would pay for 2.
		return Math.floor(app.role.weaponSoul / SOUL_MULIPLE_COUNT);
	}

	private get amount(): number {
		// Number turns an empty string into 0, which drawCost and pour both treat as nothing to
		// pour.
		return Number(digitsOf(this.box.text));
	}

	private write(amount: number): void {
		this.box.text = amount;
		this.drawCost();
	}

	private drawStock(): void {
		this.node
			.part("bg/body/stock", GoodsItem)
			.setData(Goods.getCostInfo(Kind.SOULWILL, app.role.weaponSoul));
		this.drawCost();
	}

	private drawCost(): void {
		const price = this.amount * SOUL_MULIPLE_COUNT;
		// A typed amount isn't cut to the stock. Too high a value stays in the box, with the
		// button not ready and the cost in the shortage colour.
		const isPossible = price > 0 && price <= app.role.weaponSoul;
		this.node.part("bg/body/buttons", ConfirmRow).confirm.isReady = isPossible;
		// An empty box shows no cost text at all, rather than a cost of 0.
		this.node.part("bg/body/cost/lbTip", Label).setFields({
			text: this.box.text
				? lang("generalsoul.inject2", price, this.amount)
				: "",
			color: price > app.role.weaponSoul ? colors.shortage : colors.body,
		});
	}

	private pour(): void {
		// Read once at the tap, so the price and the value sent come from the same amount.
		const value = this.amount;
		// Returning a text instead of a purchase tells the player to enter an amount first.
		spend(() =>
			value > 0
				? {
						price: { kind: Kind.SOULWILL, amount: value * SOUL_MULIPLE_COUNT },
						isOnlyNamed: true,
						run: () => send(P.C_2_S_GENERAL_SOUL_LEVELUP, { value }),
					}
				: "请输入注入的数量",
		);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.TOWER_SOUL_RESET_BACK]: SoulValues;
	}
}
