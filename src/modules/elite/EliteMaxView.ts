/*
 * Lets the player pick a number and reports it through the callbacks of an EliteMaxInfo. init must
 * store that info before onLoad reads it, or the default one is used. Each change passes through
 * take, which writes the number into the info and redraws the tip and goods from it; confirm later
 * reads it from there. The caller's object is thus changed in place, even if the player cancels.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { Backdrop } from "#core/view/Backdrop";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { EliteMaxInfo } from "#utils/EliteMaxInfo";
import { ask } from "#utils/spend";

/** Lets the player choose a number within bounds. */
export class EliteMaxView extends PopView {
	private info = new EliteMaxInfo();

	override init(info: EliteMaxInfo): void {
		this.info = info;
	}

	override onLoad(): void {
		const { node, info } = this;
		const picker = partOf(node, "input", NumberPicker);
		// Reads the number back after setting it, so the info gets what the picker holds and not
		// what it was asked to hold. The bounds are set before the first call.
		const take = (value: number) => {
			picker.value = value;
			this.take(picker.value);
		};
		node.part("bg/title", Label).text = info.title;
		picker.setBounds(info.min_value, info.max_value);
		picker.onChange((value) => this.take(value));
		take(info.cur_value);
		// A tap on the backdrop closes the window without cancel_callback, which belongs to the
		// cancel button alone.
		node.ensure(Backdrop).onTap = () => this.disposeSelf();
		picker.leadToMost(partOf(node, "max_btn", PushButton));
		partOf(node, "buttons", ConfirmRow)
			.onConfirm(() => this.confirm())
			.onCancel(() => {
				info.cancel_callback?.();
				this.disposeSelf();
			});
	}

	private get tips(): Label {
		return partOf(this.node, "tips", Label);
	}

	private take(value: number): void {
		const { info, tips } = this;
		info.cur_value = value;
		// The tip and the goods are each hidden when their callback is missing or gives nothing.
		tips.text = info.tips_callback?.(info) ?? "";
		tips.node.active = tips.text !== "";
		const goods = info.goods_callback?.(info) ?? [];
		const row = partOf(this.node, "goods", GoodsRow);
		row.show(goods);
		row.node.active = goods.length > 0;
	}

	private confirm(): void {
		const { info } = this;
		const choose = () => {
			info.ok_callback?.(String(info.cur_value), info);
			this.disposeSelf();
		};
		// AT_ONCE chooses without a further question. Other types ask first, with the shown tip as
		// the question, and the window closes only when choose runs.
		if (info.type === EliteMaxInfo.AT_ONCE) choose();
		else {
			const question = this.tips.text;
			ask(() => ({ question, target: info, run: choose }));
		}
	}
}

/**
 * Adds this window to the Views interface, so that the types know which class belongs to the key.
 * It has no effect at run time.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.ELITE_MAX_VIEW]: EliteMaxView;
	}
}
