import {
	CommonDialogView,
	type DialogCallback,
} from "#core/common/CommonDialogView";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { DialogArgs } from "#core/view/Views";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

const { COMMON_DIALOG_VIEW } = V;

/** Opens views inside the framed dialog. Their `init` takes the dialog, then these arguments. */
export class DialogOpener {
	static show<Id extends string>(viewId: Id, ...params: DialogArgs<Id>): void {
		DialogOpener.showDialogWithCb(viewId, null, ...params);
	}

	/** The callback sets up the dialog before the view comes. */
	static showDialogWithCb<Id extends string>(
		viewId: Id,
		ready: DialogCallback | null,
		...params: DialogArgs<Id>
	): void {
		const open = app.ui.getView(COMMON_DIALOG_VIEW);
		if (open instanceof CommonDialogView) open.init(viewId, ready, ...params);
		openView(COMMON_DIALOG_VIEW, viewId, ready, ...params);
	}

	/** For views that bring their own buttons. */
	static showSpecialDialog<Id extends string>(
		viewId: Id,
		...params: DialogArgs<Id>
	): void {
		const setUp: DialogCallback = (dialog) => {
			dialog.showBottom = false;
		};
		DialogOpener.showDialogWithCb(viewId, setUp, ...params);
	}

	/** Closes the dialog if it shows this view. */
	static hide(viewId: string): void {
		const open = app.ui.getView(COMMON_DIALOG_VIEW);
		if (open instanceof CommonDialogView && open.shownId === viewId)
			open.close();
	}
}
