/*
 * Lets the player pick a number in a popup and hands it, with the total cost, to a callback that
 * decides whether the popup closes. The picker holds the chosen number; the cost and the line
 * below it are worked out from it at each refresh. Callers call init first, then adjust bounds,
 * texts or goods, for which its last argument gives them the window.
 */
import { drawGoods } from "#core/common/drawGoods";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors, colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { StaticDataUtil } from "#utils/StaticDataUtil";
import { StringUtil } from "#utils/StringUtil";

/** What is bought: kind and row of the goods, how many one purchase brings, what they are paid with. */
export interface ItemDetail {
	readonly type: number;
	readonly ident: number;
	readonly value?: number;
	readonly costIcon?: string;
}

/** Asks how many times something is to be bought, and tells what that costs. */
export class CommonAdjustItemNumView extends PopView {
	private price = 0;
	/**
	 * Unless replaced, tells how many more could still be chosen: with a maximum of 10 and 3
	 * chosen, it passes 7 to the text.
	 */
	private describe: (value: number) => string = (value) =>
		lang(
			"common.ui.adjust.text_1",
			StringUtil.rich(String(this.picker.max - value), colors.gain),
		);
	/** Buys; the window closes when it says so. */
	private buy: (value: number, cost: number) => boolean = () => true;

	override init(
		max: number,
		price: number,
		buy: (value: number, cost: number) => boolean,
		ready: ((picker: CommonAdjustItemNumView) => void) | null = null,
	): void {
		// A negative price counts as 0, so the total cannot turn into a gain.
		this.price = Math.max(0, price);
		this.buy = buy;
		this.picker.setBounds(0, max).value = 1;
		this.bind();
		this.refresh();
		// Runs last, so that what the caller sets here overrides the bounds and texts prepared
		// above.
		ready?.(this);
	}

	setTitle(text: string, color?: string): void {
		const title = this.node.part("bg/title", Label);
		title.text = text;
		if (color) title.color = color;
	}

	setMin(min: number): void {
		this.picker.min = min;
		this.refresh();
	}

	setMax(max: number): void {
		this.picker.max = max;
		this.refresh();
	}

	setStep(step: number): void {
		this.picker.step = Math.max(1, step);
	}

	/** Gives the line below the number. */
	setTipsFun(describe: (value: number) => string): void {
		this.describe = describe;
		this.refresh();
	}

	/**
	 * Optional; shows the goods in the title and the cell. The cell gets a count only above 1, and
	 * without costIcon the cost picture stays as it was.
	 */
	setItemDetail({ type, ident, value = 1, costIcon }: ItemDetail): void {
		const goods = Goods.getCostInfo(type, ident);
		this.setTitle(goods.name, colorText(goods.color));
		const area = this.frame.need("item_info_parent");
		area.active = true;
		const cell = area.part("item_icon", ItemCell);
		drawGoods(cell, goods);
		cell.count = value > 1 ? value : "";
		goods.num = value;
		StaticDataUtil.registTipsByCostInfo(goods, cell.node);
		if (costIcon) this.frame.part("cost/cost_icon", Sprite).path = costIcon;
	}

	private get frame(): SceneNode {
		return this.node.need("bg/body");
	}

	private get picker(): NumberPicker {
		return this.frame.part("number/picker", NumberPicker);
	}

	private get cost(): number {
		return this.picker.value * this.price;
	}

	private bind(): void {
		const { frame, picker } = this;
		picker.onChange(() => this.refresh());
		picker.leadToMost(frame.part("number/max", PushButton));
		frame.part("buttons", ConfirmRow).onConfirm(() => {
			// At 0 nothing is bought and the window stays. With 3 chosen at a price of 20, buy
			// receives 3 and 60; if it returns false, the window stays open for another try.
			if (picker.value > 0 && this.buy(picker.value, this.cost))
				this.disposeSelf();
		});
	}

	private refresh(): void {
		this.frame.part("cost/cost_value", Label).text = this.cost;
		this.frame.part("tip", RichText).text = this.describe(this.picker.value);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMON_ADJUST_ITEM_NUM_VIEW]: CommonAdjustItemNumView;
	}
}
