/*
 * Turns the lock state of an item into the one bind request that can follow from it, paired with
 * the question to put first. Nothing is sent until the returned `run` is called.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EQUIP_BIND_TYPE as Bind } from "#core/enum/ItemEnum";
import { EQUIPMENT_LOCK_TYPE as Lock } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { FreeAction } from "#utils/spend";
import { richName } from "./itemTexts";

/** Locks an item, begins to unlock it, or stops the unlocking. */
export function lockChangeOf(item: EquipmentData): FreeAction {
	const { dbId: eqid } = item;
	const change = (question: string, bind_type: Bind) => ({
		question,
		target: eqid,
		run: () => send(P.C_2_S_EQUIP_BIND, { eqid, bind_type }),
	});
	if (!item.isLocked)
		return change(lang("equipment.solo.lock.0", richName(item)), Bind.ADVANCE);
	// An item whose unlocking has begun still counts as locked, so `leaveType` has to tell the two
	// locked states apart.
	return item.leaveType === Lock.LOCKING
		? change(lang("eq.cancle.unlocking"), Bind.NORMAL)
		: change(lang("eq.ok.unlocking"), Bind.CANCEL);
}
