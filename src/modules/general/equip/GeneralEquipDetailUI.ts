import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Layout } from "#engine/Layout";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { EquipmentCard } from "#modules/equipment/EquipmentCard";
import { openAnew } from "#modules/equipment/openTabs";
import { isTakenBy } from "#modules/intensify/EquipHandleList";
import { putOn, takeOff } from "./dressing";

interface Side {
	readonly equipData: EquipmentData;
	/** It stands beside another item. */
	readonly isCompare: boolean;
	/** It is worn. */
	readonly isEquip: boolean;
	readonly selectGeneralId: number;
}

interface Sides {
	readonly isLeftShow: boolean;
	readonly isRightShow: boolean;
	readonly argLeft: Side | null;
	readonly argRight: Side | null;
}

/** Buttons that lead to a tab of the equipment window. */
const WAYS = {
	btnIntensify: MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY,
	btnCast: MOUDLE_TYPE.MODULE_EQUIP_CAST,
	btnRefine: MOUDLE_TYPE.MODULE_EQUIP_REFINE,
};
const MARGIN = 38;

/** An item with all that can be done with it, or two side by side. */
export class GeneralEquipDetailUI extends PopView {
	override init({ isLeftShow, isRightShow, argLeft, argRight }: Sides): void {
		const panels = this.node.part("bg/body/panels", Layout);
		this.draw(
			panels.node.need("nodeEquipDetailLeft"),
			isLeftShow ? argLeft : null,
		);
		this.draw(
			panels.node.need("nodeEquipDetailRight"),
			isRightShow ? argRight : null,
		);
		panels.updateNow();
		this.node.need("bg").width = panels.node.width + 2 * MARGIN;
	}

	private draw(panel: SceneNode, side: Side | null): void {
		panel.active = side !== null;
		if (!side) return;
		const { equipData: item, isEquip, selectGeneralId } = side;
		const offer = (name: string, isOffered: boolean, action: () => void) => {
			const button = panel.part(`buttons/${name}`, Button).onClick(() => {
				this.disposeSelf();
				action();
			});
			button.node.active = isOffered;
		};
		const { generalId } = item;
		endWithout(
			this,
			() => item.generalId === generalId,
			EventEnum.EQUIP_INSTALL_EQUIPMENT,
			EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
		);
		panel.part("card", EquipmentCard).show(item);
		offer("btnUnequip", isEquip, () => takeOff(item));
		offer("btnEquip", !isEquip && selectGeneralId > 0, () =>
			putOn(item, selectGeneralId),
		);
		const menu = app.staticData.mainCityDialogConfig;
		for (const [name, tab] of Object.entries(WAYS)) {
			const isOpen =
				menu.checkLevel(tab, app.role.level) && isTakenBy(tab, item);
			offer(name, isOpen, () => openAnew(tab, item.dbId));
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_EQUIP_DETAIL_VIEW]: GeneralEquipDetailUI;
	}
}
