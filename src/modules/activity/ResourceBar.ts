/*
 * Shows four of the role's amounts, draws them again whenever goods change, and lets a tap on each
 * lead further. Loading binds the buttons and the listener, then draws once, as no change may come
 * for a while.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { chipAmount } from "#core/look/amounts";
import { onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lordWays, mostOrders } from "#modules/menu/lord";
import { openView } from "#utils/ui";

/** Gold, silver, merit and orders at the top of an activity window. */
export class ResourceBar extends Component {
	override onLoad(): void {
		const { node } = this;
		// Read once, so the plus icon and the tap handler agree for as long as the bar lives.
		const canPay = app.role.pay.getCanPay();
		node.need("gold_btn/add_icon").active = canPay;
		node.part("gold_btn", Button).onClick(() => {
			if (canPay) openView(V.RES_WAY_VIEW, Kind.GOLD);
		});
		// The way is looked up at the tap; a name without one does nothing.
		for (const name of ["money_btn", "geste_btn", "military_node"])
			node.part(name, Button).onClick(() => lordWays[name]?.());
		onGoodsChange(this, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { gold, money, geste, militaryOrder } = app.role;
		// The keys are node names, so they must match the prefab. With 12 orders and a maximum of
		// 50, the last reads "12/50".
		const amounts = {
			gold_btn: chipAmount(gold),
			money_btn: chipAmount(money),
			geste_btn: chipAmount(geste),
			military_node: `${militaryOrder}/${mostOrders()}`,
		};
		for (const [name, amount] of Object.entries(amounts))
			this.node.need(name).part("res_value", Label).text = amount;
	}
}
