/*
 * Shows whether an item is locked and, while the lock opens, how long that still takes. An owner
 * passes the item to show, which asks the server for the leave time if it is needed and binds the
 * button. After that draw repeats itself on the two lock and load events and when the countdown
 * ends.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { EQUIPMENT_LOCK_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PushButton } from "#core/look/PushButton";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

/** An item's lock: the button that changes it, and the time left while it opens. */
export class EquipmentLock extends Component {
	private item: EquipmentData | null = null;

	override onLoad(): void {
		listen(this, EventEnum.EQUIP_BIND_EQUIPMENT, () => this.draw());
		listen(this, EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, () => this.draw());
	}

	show(item: EquipmentData): void {
		const isNew = item !== this.item;
		this.item = item;
		// Showing the same object again sends no second request while the first is still
		// unanswered.
		if (isNew && item.needsLeaveTime)
			send(P.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, { ep_db_id: item.dbId });
		this.node.part("btnLock", PushButton).onClick(() =>
			openView(V.GENERAL_LOCK_VIEW, {
				equip_id: item.dbId,
				lock_type: item.leaveType,
			}),
		);
		this.draw();
	}

	private draw(): void {
		const { item } = this;
		// The events may arrive before show has been called.
		if (!item) return;
		const isOpening = item.leaveType === EQUIPMENT_LOCK_TYPE.LOCKING;
		const locked = isOpening ? "解锁中" : "解锁";
		this.node.part("btnLock", PushButton).text = item.isLocked
			? locked
			: "锁定";
		const time = this.node.part("lbTime", Countdown);
		// Until the leave time is loaded there is nothing to count down to; the load event draws
		// again.
		if (!isOpening || item.needsLeaveTime) time.stop();
		else
			time.until(item.leaveTime, {
				onEnd: () => this.draw(),
			});
	}
}
