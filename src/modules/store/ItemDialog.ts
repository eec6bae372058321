import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { CommonDialogView } from "#core/common/CommonDialogView";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { spend } from "#utils/spend";

/** A dialog that spends pieces of one item, and closes once they are gone. */
export abstract class ItemDialog extends ViewBase {
	private dialog?: CommonDialogView;
	private dbId = 0;

	override onLoad(): void {
		listen(this, EventEnum.EQUIP_DELETE_FINISHED, (item) => this.close(item));
		listen(this, EventEnum.EQUIP_SOLD, ({ item }) => this.close(item));
	}

	/** Sets the frame up with one button. */
	protected frame(
		dialog: CommonDialogView,
		item: EquipmentData,
		confirmTitle: string,
		confirm: () => void,
	): void {
		this.dialog = dialog;
		this.dbId = item.dbId;
		dialog.title = item.name;
		dialog.singleBtn = true;
		dialog.confirmTitle = confirmTitle;
		dialog.confirmCallback = confirm;
	}

	/** Runs what spends the pieces: only once, also from a dialog that was opened anew meanwhile. */
	protected use(run: () => void): void {
		const { dbId: target } = this;
		spend(() => ({ target, run }));
	}

	/** The server has taken the pieces. */
	protected onSpent?(): void;

	private close({ dbId }: EquipmentData): void {
		if (dbId !== this.dbId) return;
		this.dbId = 0;
		this.onSpent?.();
		// The dialog may have gone on to the next box.
		if (this.dialog?.shownId === this.viewModule) this.dialog.close();
	}
}
