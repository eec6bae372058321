import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { GoodsLine } from "#core/common/GoodsLine";
import { EQUIP_ACTION } from "#core/enum/ItemEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import {
	asGoods,
	changeLevel,
	pricingOf,
} from "#modules/equipment/strengthening";
import { Protocol } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { Formula } from "#utils/Formula";
import { Goods } from "#utils/Goods";
import { demotionRefund } from "#utils/intensifyCost";
import { MessageBox } from "#utils/MessageBox";
import { warn } from "#utils/ui";

/** Takes one level or all levels off an item, and shows what comes back. */
export class DemotePanel extends Component {
	private readonly request = new SingleRequest(this);

	override onLoad(): void {
		receive(this, Protocol.S_2_C_EQUIPMENT_ACTION, () =>
			this.request.answered(),
		);
	}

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
		const { confirm } = this.buttons.onConfirm(() => this.confirm(item));
		confirm.kind = item.level > 1 ? "cinnabar" : "clay";
		confirm.interactable = item.level > 1;
	}

	private confirm(item: EquipmentData): void {
		if (this.node.part("choices/tg_down/toggle", Toggle).isOn)
			this.demote(item, EQUIP_ACTION.DEMOTION);
		else
			MessageBox.Show(lang("equipment.onekey.down"), null, () =>
				this.demote(item, EQUIP_ACTION.DEMOTION_ALL),
			);
	}

	private demote(item: EquipmentData, action: EQUIP_ACTION): void {
		const { coin } = refundOf(item, item.level - 1);
		if (app.role.money + coin > Formula.getMaxCoin())
			warn(lang("dialog.intensify.error3"));
		else if (item.isLocked) warn(lang("eq.locking.error1"));
		else this.request.run(() => changeLevel(item.dbId, action));
	}
}

const refundOf = (item: EquipmentData, level: number) =>
	demotionRefund(pricingOf(item), item.level, level);
