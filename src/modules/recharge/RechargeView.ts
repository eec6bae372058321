/*
 * Builds a popup of recharge tiers and shows who is paying. `init` clones one template card for
 * each tier, sizes it for the grid and fills it through its RechargeItem and its Heap. `onLoad`
 * subscribes to changes of goods and account, and `draw` then renews the payer's line and the gold
 * but leaves the cards alone.
 */
import { MavoPath } from "#config/MavoPath";
import { type PayTier, USUAL_TIERS } from "#core/config/payTiers";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { app } from "#framework/app";
import { Heap } from "./Heap";
import { RechargeItem } from "./RechargeItem";

const ROWS = 2;

/** The tiers of gold that a channel sells inside the game. */
export class RechargeView extends PopView {
	/** A page around the game names no tiers: it takes any price. */
	override init(tiers: readonly PayTier[] = USUAL_TIERS): void {
		const list = partOf(this.node, "tiers", Layout);
		const template = list.node.need("tier");
		const columns = Math.ceil(tiers.length / ROWS);
		const gap = Number(list.gap);
		for (const [i, tier] of tiers.entries()) {
			const card = instantiate(template);
			card.label = `tier${i}`;
			// With a width of 620, a gap of 20 and 4 columns, a card gets 640 / 4 - 20 = 140, and
			// four cards with three gaps fill 620 again.
			card.width = Math.floor((list.node.width + gap) / columns) - gap;
			card.get(RechargeItem)?.refresh(tier);
			// Of three tiers with one icon and 60, 300 and 980 gold, the second shows 2 pictures,
			// sized as in a heap of 3.
			const alike = tiers.filter(({ icon }) => icon === tier.icon);
			card
				.part("icon", Heap)
				.show(
					`${MavoPath.IMAGES_UI}Recharge/${tier.icon}`,
					alike.filter(({ num }) => num <= tier.num).length,
					alike.length,
				);
			list.node.addChild(card);
		}
		// Removed only after the last clone; left in, it would stand among the cards.
		template.destroy();
	}

	override onLoad(): void {
		onGoodsChange(this, () => this.draw());
		listen(this, EventEnum.ACCOUNT_INFO_UPDATE, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { accName, vipLevel, gold } = app.role;
		partOf(this.node, "payer", Label).text = `${accName}　VIP ${vipLevel}`;
		partOf(this.node, "res_value", Label).text = gold;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.RECHARGE_VIEW]: RechargeView;
		[V.RECHARGE_APPSTORE_VIEW]: RechargeView;
	}
}
