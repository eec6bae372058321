import { report } from "#engine/fault";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** Waits for an answer from outside. Meanwhile nothing can be tapped; a failure is told, and answers nothing. */
export async function waitFor<T>(
	job: () => Promise<T>,
): Promise<T | undefined> {
	app.ui.showLoadingRing();
	try {
		return await job();
	} catch (error) {
		report("waiting for the channel", error);
		warn(lang("sdk.login.lbl.tips0"));
		return undefined;
	} finally {
		app.ui.hideLoadingRing();
	}
}
