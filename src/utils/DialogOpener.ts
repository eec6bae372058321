import {
	CommonDialogView,
	type DialogCallback,
} from "#core/common/CommonDialogView";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

const { COMMON_DIALOG_VIEW } = ViewModule;

/** Opens views inside the framed dialog. Their `init` takes the dialog, then these arguments. */
export class DialogOpener {
	static show(viewId: string, ...params: readonly unknown[]): void {
		DialogOpener.showDialogWithCb(viewId, null, ...params);
	}

	/** The callback sets up the dialog before the view comes. */
	static showDialogWithCb(
		viewId: string,
		ready: DialogCallback | null,
		...params: readonly unknown[]
	): void {
		const open = app.ui.getView(COMMON_DIALOG_VIEW);
		if (open instanceof CommonDialogView) open.init(viewId, ready, ...params);
		openView(COMMON_DIALOG_VIEW, viewId, ready, ...params);
	}

	/** For views that bring their own buttons. */
	static showSpecialDialog(
		viewId: string,
		...params: readonly unknown[]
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
