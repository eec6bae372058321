import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { app } from "#framework/app";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { discounted } from "./discounted";
import { spend } from "./spend";

/** Sells military orders, wherever the player runs out of them. */
export class CommonLogic {
	static readonly instance = new CommonLogic();

	/** Whether more orders may be bought today; tells the player when not. */
	checkOrder(): boolean {
		const isOffered = app.role.isCanBuyOrder();
		if (!isOffered) warn(usedUp());
		return isOffered;
	}

	/** Asks whether the price is right and buys; the callback runs once the orders are there. */
	buyOrder(bought?: () => void, questionFor = orderQuestion): void {
		spend(() => {
			const { role } = app;
			if (!role.isCanBuyOrder()) return usedUp();
			const times = role.charInfo?.buy_military_times ?? 0;
			const price = discounted(Formula.getBuyOrderCost(times), ORDER_DISCOUNT);
			return {
				price,
				askFirst: true,
				refusal: lang("playerinfo.buyorder.error2"),
				question: questionFor(price),
				consumeTip: ConsumeTipEnum.BUY_ARMY_TOKEN,
				family: "orders",
				run: () => role.militaryOrders.buy(bought),
			};
		});
	}
}

const usedUp = () => lang("playerinfo.buyorder.error4");

/** Kind of discount that the price of orders falls under. */
const ORDER_DISCOUNT = 0;

/** The first purchase of a day is free. */
export function orderQuestion(price: number): string {
	const end = lang("playerinfo.benefit3");
	return price
		? `${lang("playerinfo.order.text41")}${price}${end}`
		: `是否免费${end.replace(lang("gold"), "")}`;
}
