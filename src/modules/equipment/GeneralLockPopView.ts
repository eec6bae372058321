import { EQUIP_BIND_TYPE } from "#core/enum/ItemEnum";
import { EQUIPMENT_LOCK_TYPE as Lock } from "#core/enum/TypeEnum";
import type { ViewModule } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { qualityColor } from "#utils/qualityColor";
import { StringUtil } from "#utils/StringUtil";
import { EquipmentCell } from "./EquipmentCell";

const { CANCEL, NORMAL, ADVANCE } = EQUIP_BIND_TYPE;

/** Locks an item, begins to unlock it, or stops the unlocking. */
export class GeneralLockPopView extends PopView {
	private readonly request = new SingleRequest(this);

	override init(lock: { equip_id: number; lock_type: Lock }): void {
		const { equip_id: eqid } = lock;
		const item = app.role.equipment.allEquipList.get(eqid);
		// Unlocking may end while the question is open.
		const present = () => item?.leaveType ?? lock.lock_type;
		let asked = present();
		const draw = () => {
			asked = present();
			this.node.part("bg/body/cell", EquipmentCell).show(item);
			this.node.part("bg/body/question", RichText).text = stepFrom(
				asked,
				name ?? "",
			)[0];
		};
		const name =
			item && StringUtil.rich(item.name, qualityColor(item.qualityType));
		const refresh = () => {
			if (present() !== asked) draw();
		};
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			const [, bind_type] = stepFrom(asked, "");
			if (present() !== asked) draw();
			else
				this.request.run(() => send(P.C_2_S_EQUIP_BIND, { eqid, bind_type }));
		});
		this.schedule(refresh, 1);
		draw();
		receive(this, P.S_2_C_EQUIP_BIND, (answer) => {
			if (answer.eqid === eqid) this.disposeSelf();
		});
	}
}

/** What the player is asked in a state of the lock, and what confirming sends. */
function stepFrom(lock: Lock, name: string): [string, EQUIP_BIND_TYPE] {
	if (lock === Lock.UNLOCK)
		return [lang("equipment.solo.lock.0", name), ADVANCE];
	if (lock === Lock.LOCKING) return [lang("eq.cancle.unlocking"), NORMAL];
	return [lang("eq.ok.unlocking"), CANCEL];
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.GENERAL_LOCK_VIEW]: GeneralLockPopView;
	}
}
