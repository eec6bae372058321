/*
 * Makes the ten draws that were agreed to before the window opened, then reveals what they
 * brought. Loading starts the fall of the chest, its landing sends the request, and the event of
 * the answer hands the rewards to reveal, which calls itself for one after another. The button for
 * ten more goes through spend to the same drawing method. Closing is possible at any point, so
 * isOpening and hidden record what the player has still to be told.
 */
import { MavoPath } from "#config/MavoPath";
import { GoodsLine } from "#core/common/GoodsLine";
import { AppointType } from "#core/enum/AppointEnum";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { tween } from "#engine/Tween";
import { app } from "#framework/app";
import { TEN } from "#rules/drawRules";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { Pictures } from "#utils/Pictures";
import { canPay } from "#utils/price";
import { describeDrawn, showGain } from "#utils/rewardNotice";
import { CLOSED, type PaidAction, sendConfirmed, spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { AppointTenItem } from "./AppointTenItem";
import { drawsOf, priceOf } from "./draws";

/** Pictures of the chest, while it falls and when it rests. */
const CHESTS = {
	[AppointType.BT_SILVER]: ["d926", "d928"],
	[AppointType.BT_GOLD]: ["d927", "d929"],
	[AppointType.BT_FINAL]: ["d927_1", "d929"],
} as const;
const FALL_SECONDS = 0.2;
const FLIGHT_SECONDS = 0.3;

/** Ten draws at once: a chest falls, and the rewards fly out of it one by one. */
export class AppointTen extends PopView {
	private tier: AppointType = AppointType.BT_SILVER;
	/** The draws that were paid for before it opened are still to be made. */
	private isOpening = true;
	/** Drawn, but not revealed yet. */
	private hidden: readonly CostInfoData[] = [];

	/**
	 * Loading picks the chest and the price by the tier, so this has to come first.
	 */
	override init(tier: AppointType): void {
		this.tier = tier;
	}

	override onLoad(): void {
		const frame = this.node.need("bg");
		frame.part("skip/text", Label).text = lang("politics.skipAnimal");
		const more = frame.part("continue", PushButton);
		more.text = lang("dialog.appoint.text12");
		more.onClick(() => {
			if (app.role.appoint.canTenAppoint(this.tier))
				spend(() => this.drawing());
		});
		const confirm = frame.part("confirm", PushButton);
		confirm.text = lang("dialog.appoint.ok");
		confirm.onClick(() => this.disposeSelf());
		listen(this, EventEnum.ON_APPIONT_ITEM, () => {
			// Rewards of the ten before would otherwise stay in the grid, and their reveal would
			// run on beside the new one.
			this.grid.setData([]);
			this.reveal(app.role.appoint.items.map(describeDrawn));
			this.drawPrice();
		});
		onGoodsChange(this, () => this.drawPrice());
		// A closed window still tells what was drawn.
		this.atEnd(() => {
			// While isOpening holds, no request has gone out, so the player learns that the draws
			// were not made. Rewards left in hidden have not been through showGain yet.
			if (this.isOpening) warn(CLOSED);
			for (const reward of this.hidden) showGain(reward);
		});
		this.drawPrice();
		this.dropChest();
	}

	private get grid(): DataScrollList<CostInfoData> {
		return this.node.part("bg/list", DataScrollList).of(AppointTenItem);
	}

	private drawing(): PaidAction | string {
		// The flag falls when the action runs, not when it is priced, so draws that never get sent
		// still count as outstanding. The continue button clears it too, which keeps a late chest
		// from sending a second request.
		return drawsOf(this.tier, TEN, () => {
			this.isOpening = false;
			// The 1 stands for ten draws; the panel's single draw passes 0.
			app.role.appoint.appointItemReq(this.tier, 1);
		});
	}

	private drawPrice(): void {
		const price = priceOf(this.tier, TEN);
		this.node.part("bg/continue/cost", GoodsLine).showPrice(price);
		this.node.part("bg/continue", PushButton).isReady = canPay(price);
	}

	private dropChest(): void {
		const [falling, resting] = CHESTS[this.tier];
		const moving = this.node.part("bg/moving", Sprite);
		const chest = this.node.part("bg/chest", Sprite);
		chest.path = `${MavoPath.UI}common/d/${resting}`;
		Pictures.showAsyncImage(moving, `${MavoPath.UI}common/d/${falling}`, () =>
			tween(moving.node)
				.to(FALL_SECONDS, { y: chest.node.y })
				.call(() => {
					// The falling chest has reached the height of the resting one, so they can
					// change places without a jump.
					moving.node.active = false;
					chest.node.active = true;
					// The chest may come late, and the player have drawn meanwhile.
					if (this.isOpening) sendConfirmed(() => this.drawing());
				})
				.start(),
		);
	}

	/** The flight belongs to its cell, so clearing the grid ends the reveal. */
	private reveal([reward, ...rest]: readonly CostInfoData[]): void {
		// The reward leaves hidden in the same call that announces it, so closing midway announces
		// each of the others once: after three of ten, seven are left.
		this.hidden = rest;
		// An empty list ends the chain, and also covers an answer without items.
		if (!reward) return;
		const { grid } = this;
		grid.appendItem(reward);
		grid.scrollToItem(grid.data.length - 1);
		showGain(reward);
		const place = grid.rows.at(-1);
		// The toggle is read anew for each reward, so switching it on during the reveal brings the
		// rest at once, without flights.
		if (!place || this.node.part("bg/skip", Toggle).isOn) {
			this.reveal(rest);
			return;
		}
		const goods = place.need("goods");
		// The resting place is read before the goods are moved away, as the tween has to bring
		// them back to it.
		const { x, y } = goods;
		// Positions count from the cell, so taking off its x lets flights from all columns start
		// at the same spot: in a cell at x 300 the goods start at -300.
		goods.position.set(-place.x, y + grid.node.height);
		tween(goods)
			.to(FLIGHT_SECONDS, { x, y })
			.call(() => this.reveal(rest))
			.start();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.APPOINT_TEN]: AppointTen;
	}
}
