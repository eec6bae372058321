/*
 * Runs a merchant's window, where the player picks a good, chooses a number of lots and pays in
 * orange jade, or in gold when `takesGold` is set. Purchases go out as requests. When a merchant
 * event arrives, the lots left are compared with those remembered in `lots` to work out what was
 * bought, which is then shown before the list and the offer are redrawn.
 */
import { PayButton } from "#core/common/PayButton";
import { AncientShopType } from "#core/enum/AncientCityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { NumberPicker } from "#core/look/NumberPicker";
import { PickList } from "#core/look/PickList";
import { listen } from "#core/view/subscriptions";
import type { AncientTradeRow } from "#static_data/Tables";
import { showGain } from "#utils/rewardNotice";
import { StringUtil } from "#utils/StringUtil";
import type { PaidAction } from "#utils/spend";
import { sum } from "#utils/sum";
import { warn } from "#utils/ui";
import { Encounter } from "./Encounter";
import { lotsLeft, MerchantGood } from "./MerchantGood";
import { goodsOfRow, goodsOnOffer } from "./steps";

const SOLD_OUT = "已经售罄";

/** A merchant who takes orange jade, or one who takes gold. */
export class MeetMerchant extends Encounter {
	/**
	 * Must be set before `onLoad`, which picks the shop type and the table of goods from it once.
	 */
	takesGold = false;

	private goods: readonly AncientTradeRow[] = [];
	/** Lots that were left at the last redraw, by the place in the list. */
	private lots: readonly number[] = [];

	override onLoad(): void {
		super.onLoad();
		const { takesGold, list } = this;
		const { GOLD, JADE } = AncientShopType;
		this.state.meetshopType = takesGold ? GOLD : JADE;
		this.goods = goodsOnOffer(takesGold ? "AncientGoldTrade" : "AncientTrade");
		list.selectedIndex = 0;
		list.onSelect(() => this.drawOffer());
		list.setData(this.goods);
		this.count.onChange(() => this.drawOffer());
		this.onTap("btn_leave", () => this.disposeSelf());
		this.node.need("bg/btn_all").active = takesGold;
		listen(this, EventEnum.ON_ANCIENT_MERCHANT_CHANGE, () => this.showBought());
		listen(this, EventEnum.ON_ANCIENT_GOLD_MERCHANT_CHANGE_ALL, () =>
			this.showBought(),
		);
		this.lots = this.goods.map(lotsLeft);
		this.drawOffer();
		this.moveOnAfterwards();
	}

	private get list(): PickList<AncientTradeRow> {
		return this.node.part("bg/list", PickList).of(MerchantGood);
	}

	private get count(): NumberPicker {
		return this.node.part("bg/count", NumberPicker);
	}

	private showBought(): void {
		for (const [i, good] of this.goods.entries()) {
			// The fall in lots since the last redraw is the purchase. With 5 lots before, 3 now
			// and an `exchange` of 10, 2 lots were bought and each entry of `Reward` is shown with
			// 20. Where nothing fell, the loop below runs over an empty list.
			const lots = (this.lots[i] ?? 0) - lotsLeft(good);
			for (const unit of lots > 0 ? good.Reward : []) {
				showGain(goodsOfRow(unit, lots * good.exchange));
			}
		}
		// Renewed after the loop, which still needs the old counts; without this the next event
		// would show the same purchase again.
		this.lots = this.goods.map(lotsLeft);
		this.list.setData(this.goods);
		this.drawOffer();
	}

	private drawOffer(): void {
		const { node, count, list } = this;
		const good = list.picked;
		if (!good) return;
		count.setBounds(1, lotsLeft(good));
		const buy = node.part("bg/btn_buy", PayButton);
		buy.isReady = lotsLeft(good) > 0;
		// The number of lots is read when the action is asked for, not when the button is drawn.
		buy.offer(() => this.buy(good, count.value));
		node.part("bg/btn_all", PayButton).offer(() => this.buyAll());
	}

	private buy(good: AncientTradeRow, lots: number): PaidAction {
		const kind = this.takesGold ? Kind.GOLD : Kind.ORANGE_JADE;
		const { msg } = this.state;
		return {
			price: { kind, amount: good.cost * lots },
			target: good.ident,
			// The price counts lots but the request counts units: 3 lots with an `exchange` of 10
			// cost three times `cost` and ask for 30 units. With 0 lots the price is 0 and a
			// warning takes the place of the request.
			run: () =>
				lots
					? msg.exchangeReq(good.ident, lots * good.exchange)
					: warn(SOLD_OUT),
		};
	}

	private buyAll(): PaidAction {
		const price = sum(this.goods, (good) => good.cost * lotsLeft(good));
		// A total of 0 means there is nothing to pay for, so no question is put and no request
		// goes out.
		if (!price) return { price, run: () => warn(SOLD_OUT) };
		return {
			price,
			question: `是否花费${StringUtil.goldstr(price)}买下全部货物？`,
			run: () => this.state.msg.goldBuyAllReq(),
		};
	}
}
