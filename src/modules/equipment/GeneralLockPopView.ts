/*
 * Puts the question about turning an item's lock and carries out the change on confirmation. The
 * question is derived from the item's present state and drawn anew on a schedule, because that
 * state can change while the window is open. The window closes when the server reports the change
 * for this very item.
 */
import type { EQUIPMENT_LOCK_TYPE } from "#core/enum/TypeEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { spend } from "#utils/spend";
import { EquipmentCell } from "./EquipmentCell";
import { lockChangeOf } from "./lockChange";

/** Asks whether an item's lock shall be turned, beside its picture. */
export class GeneralLockPopView extends PopView {
	override init(lock: {
		equip_id: number;
		lock_type: EQUIPMENT_LOCK_TYPE;
	}): void {
		const item = app.role.equipment.allEquipList.get(lock.equip_id);
		if (!item) throw new Error(`There is no item ${lock.equip_id}`);
		const text = this.node.part("bg/body/question", RichText);
		const draw = () => {
			this.node.part("bg/body/cell", EquipmentCell).show(item);
			text.text = lockChangeOf(item).question;
		};
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			// Derived again at the tap: if the question differs from the one displayed, nothing is
			// sent and the new question appears instead.
			const { question, target, run } = lockChangeOf(item);
			// The question that he has read is this window.
			if (question === text.text) spend(() => ({ target, run }));
			else draw();
		});
		// Unlocking may end meanwhile.
		this.schedule(draw, 1);
		draw();
		receive(this, P.S_2_C_EQUIP_BIND, ({ eqid }) => {
			if (eqid === item.dbId) this.disposeSelf();
		});
	}
}

/**
 * Merged into Views for the type checker, tying the view's id to this class.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_LOCK_VIEW]: GeneralLockPopView;
	}
}
