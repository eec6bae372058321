import { PushButton } from "#core/look/PushButton";
import { onGoodsChange } from "#core/view/subscriptions";
import { Align } from "#engine/Align";
import { SceneNode } from "#engine/SceneNode";
import { canPay, goodsOf } from "#utils/price";
import { type Offer, spend } from "#utils/spend";
import { GoodsLine } from "./GoodsLine";

const GAP = 8;

/** A button with its price as "owned/needed". It is clay while the role can't pay. */
export class PayButton extends PushButton {
	/** Where the price stands, outside the button's box. */
	priceAt: "above" | "left" = "above";

	private what: Offer | null = null;
	private isPayable = true;
	private price!: GoodsLine;

	override onAdd(): void {
		super.onAdd();
		if (!this.node.width) this.node.resize(200, 60);
		this.price = this.node.addChild(new SceneNode("price")).add(GoodsLine);
		this.price.explains = false;
		this.kind = "gilt";
		onGoodsChange(this, () => this.refresh());
	}

	override get isReady(): boolean {
		return super.isReady && this.isPayable;
	}

	override set isReady(isReady: boolean) {
		super.isReady = isReady;
	}

	/** What a tap buys. It is looked at again at every tap and redraw. */
	offer(offer: Offer): void {
		this.what = offer;
		this.onClick(() => spend(offer));
		this.refresh();
	}

	/** Redraws; the button does so itself when the role's resources change. */
	refresh(): void {
		if (!this.what) return;
		const action = this.what();
		const price = typeof action === "object" && action ? action.price : null;
		this.isPayable = price !== null && canPay(price);
		this.dress();
		this.price.showPrice(
			goodsOf(price ?? []).filter(({ amount }) => amount > 0),
		);
		const { width, height } = this.price.node;
		this.price.node
			.ensure(Align)
			.setFields(
				this.priceAt === "above"
					? { middleX: 0, top: -height - GAP }
					: { middleY: 0, left: -width - 2 * GAP },
			);
	}
}
