/*
 * Shows the power, soldiers and six combat values of the selected general, and opens the detail
 * window for a tapped item. Selecting a general stores it in `general`, which both the drawing and
 * the comparison read. Slots and bag rows never call this class: they emit
 * `GENERAL_EQUIP_ITEM_END_CLICK`, and `isEquip` tells which of the two was tapped.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { GeneralData } from "#cache/general/GeneralData";
import { RolePower } from "#cache/role/RolePower";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { shortAmount } from "#core/look/amounts";
import { listen, onGeneralsChange } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { Formula } from "#rules/Formula";
import { langById } from "#static_data/lang";
import { effectName } from "#utils/effectName";
import { openView } from "#utils/ui";
import { wornItem } from "./dressing";

const { GENERAL_EQUIP } = HEAD_MODULE_TYPE;

/** The values of a general that equipment raises. */
const VALUES = [
	[EFFECT_TYPE.PHYSICS_ATTACK, "leader_atk"],
	[EFFECT_TYPE.PLAN_ATTACK, "attack_atk"],
	[EFFECT_TYPE.TACTICS_ATTACK, "policy_atk"],
	[EFFECT_TYPE.PHYSICS_DEFENSE, "leader_atk_def"],
	[EFFECT_TYPE.PLAN_DEFENSE, "attack_atk_def"],
	[EFFECT_TYPE.TACTICS_DEFENSE, "policy_atk_def"],
] as const;

/** The tab in which generals are equipped. Its panels follow each other by events. */
export class GeneralEquipUI extends ViewBase {
	private general: GeneralData | null = null;

	override onLoad(): void {
		onGeneralSelected(this, GENERAL_EQUIP, (general) => {
			this.general = general;
			this.drawValues();
		});
		// The same general may have new values, so they are read again from the stored object
		// without a new selection.
		onGeneralsChange(this, () => this.drawValues());
		listen(
			this,
			EventEnum.GENERAL_EQUIP_ITEM_END_CLICK,
			({ equipData, isEquip }) => {
				// A tap on an empty slot arrives with null and opens no window.
				if (equipData) this.openDetail(equipData, isEquip);
			},
			GENERAL_EQUIP,
		);
		app.guide.doNextGuide(4);
	}

	override onEnable(): void {
		this.drawValues();
	}

	override onDestroy(): void {
		RolePower.instance.computeTotalPower();
	}

	private drawValues(): void {
		const { node, general } = this;
		// `onEnable` or a change of generals can come before the first selection; then nothing is
		// drawn.
		if (!general) return;
		const power = shortAmount(Formula.computeGeneralPower(general.id));
		const soldiers = shortAmount(general.max_soldiers);
		node.part("body/nodeBody/totals", Label).text =
			`战力 ${power}　${langById(50)} ${soldiers}`;
		// Rows are matched to `VALUES` by position, so the order of the nodes must follow that
		// table. A value without a row is skipped.
		const rows = node.need("body/nodeBody/values").nodes;
		for (const [i, [type, field]] of VALUES.entries()) {
			const title = effectName(type);
			rows[i]?.part("title", Label).setFields({ text: title });
			rows[i]?.part("value", Label).setFields({ text: general[field] });
		}
	}

	/** An item of the bag stands beside the one that it would replace. */
	private openDetail(item: EquipmentData, isEquip: boolean): void {
		const selectGeneralId = this.general?.id ?? 0;
		// Only an item of the bag is compared. For a worn item `worn` stays null, which also keeps
		// `isCompare` false.
		const worn = isEquip ? null : wornItem(selectGeneralId, item.type);
		// Builds the arguments of one panel. In a comparison, `equipData === worn` marks the left
		// item as worn although the tap came from the bag.
		const side = (equipData: EquipmentData) => ({
			equipData,
			isCompare: worn !== null,
			isEquip: isEquip || equipData === worn,
			selectGeneralId,
		});
		// A worn item stands alone on the right. A bag item stands alone on the left if its slot
		// is empty; otherwise the worn item takes the left and the bag item moves to the right.
		const argLeft = isEquip ? null : side(worn ?? item);
		const argRight = isEquip || worn ? side(item) : null;
		openView(V.GENERAL_EQUIP_DETAIL_VIEW, {
			isLeftShow: argLeft !== null,
			isRightShow: argRight !== null,
			argLeft,
			argRight,
		});
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** A single tap on a worn slot or on an item of the bag. */
		[EventEnum.GENERAL_EQUIP_ITEM_END_CLICK]: {
			readonly equipData: EquipmentData | null;
			readonly isEquip: boolean;
		};
	}
}
