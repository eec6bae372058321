/*
 * Fills the detail panel with one weapon, or shows its empty state. Each `show` ties the lock and
 * sale buttons to the weapon given. A tap hands `ask` a function, so the question, or the refusal,
 * is worked out from the weapon's state at that moment and not from the time of drawing.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { generalColor } from "#core/common/GeneralHead";
import { FactRows } from "#core/look/FactRows";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { EquipmentLock } from "#modules/equipment/EquipmentLock";
import { richName } from "#modules/equipment/itemTexts";
import { lockChangeOf } from "#modules/equipment/lockChange";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang, langById } from "#static_data/lang";
import { gainText } from "#utils/gainText";
import { ask, type FreeAction } from "#utils/spend";
import { EquipmentSoloWeaponItem } from "./EquipmentSoloWeaponItem";

/**
 * Higher qualities take the color of this one: quality 7 is drawn as 6.
 */
const BEST_NAMED_QUALITY = 6;

/** One solo weapon, with its lock and its sale. */
export class SoloWeaponDetail extends Component {
	/**
	 * Without an item it returns before the content is touched, which is hidden by then.
	 */
	show(item: EquipmentData | undefined, maySell: boolean): void {
		const content = this.node.need("content");
		content.active = !!item;
		this.node.need("empty").active = !item;
		if (!item) return;
		content.part("stand/cell", EquipmentSoloWeaponItem).show(item);
		content.part("stand/name", Label).setFields({
			text: item.name,
			color: generalColor(Math.min(item.qualityType, BEST_NAMED_QUALITY)),
		});
		content.part("facts", FactRows).show([
			[langById(46), item.jsonLevel],
			[item.effectName, gainText(item.effectJsonVal)],
		]);
		content.part("desc", Label).text = item.description;
		content.part("lock", EquipmentLock).show(item);
		content
			.part("lock/btnLock", Button)
			.onClick(() => ask(() => lockChangeOf(item)));
		const sell = content.part("btnSell", Button);
		sell.node.active = maySell;
		sell.onClick(() => ask(() => saleOf(item)));
	}
}

/**
 * A locked weapon yields a plain string, the reason for refusing, in place of an action that could
 * be run.
 */
const saleOf = (item: EquipmentData): FreeAction | string =>
	item.isLocked
		? lang("eq.locking.error1")
		: {
				question:
					lang("lk.appiont.text1") + richName(item) + lang("lk.appiont.text2"),
				target: item.dbId,
				run: () =>
					send(P.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE, {
						ep_db_id: item.dbId,
						num: 1,
					}),
			};
