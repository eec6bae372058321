/*
 * Shows what an item gives back when levels are taken off, and carries out the choice. The owner
 * passes the item to show, which fills both refunds and binds the confirm button; a click then
 * goes through demotionOf to spend.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { GoodsLine } from "#core/common/GoodsLine";
import { EQUIP_ACTION } from "#core/enum/ItemEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Component } from "#engine/Component";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import {
	asGoods,
	changeLevel,
	pricingOf,
} from "#modules/equipment/strengthening";
import { Formula } from "#rules/Formula";
import { demotionRefund } from "#rules/intensifyCost";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { type PaidAction, spend } from "#utils/spend";

/** Takes one level or all levels off an item, and shows what comes back. */
export class DemotePanel extends Component {
	get buttons(): ConfirmRow {
		return this.node.part("buttons", ConfirmRow);
	}

	/** Without an item the panel is hidden. */
	show(item: EquipmentData | null): void {
		this.node.active = item !== null;
		if (!item) return;
		for (const [choice, level] of [
			["tg_down", item.level - 1],
			["tg_one_key_down", 1],
		] as const)
			this.node
				.part(`choices/${choice}/refund`, GoodsLine)
				.show(
					asGoods(refundOf(item, level)).map(({ kind, amount }) =>
						Object.assign(Goods.getCostInfo(kind, 0), { num: amount }),
					),
				);
		const { confirm } = this.buttons.onConfirm(() => {
			// Read at the click, so the toggle's latest position counts, not the one it had when
			// the panel was filled.
			const isOne = this.node.part("choices/tg_down/toggle", Toggle).isOn;
			spend(() => demotionOf(item, isOne));
		});
		// Level 1 is the lowest, so there is nothing to take off.
		confirm.interactable = item.level > 1;
	}
}

/** Takes one level off, or after a question all of them. */
function demotionOf(item: EquipmentData, isOne: boolean): PaidAction | string {
	const { coin } = refundOf(item, item.level - 1);
	// Coins beyond the role's limit are not accepted; a sum that just equals the limit still
	// passes.
	if (app.role.money + coin > Formula.getMaxCoin())
		return lang("dialog.intensify.error3");
	if (item.isLocked) return lang("eq.locking.error1");
	const action = isOne ? EQUIP_ACTION.DEMOTION : EQUIP_ACTION.DEMOTION_ALL;
	return {
		question: isOne ? undefined : lang("equipment.onekey.down"),
		target: item.dbId,
		run: () => changeLevel(item.dbId, action),
	};
}

/**
 * For an item of level 10, level 9 gives the refund of one step and level 1 that of all nine.
 */
const refundOf = (item: EquipmentData, level: number) =>
	demotionRefund(pricingOf(item), item.level, level);
