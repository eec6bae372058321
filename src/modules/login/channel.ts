import type { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { report } from "#engine/fault";
import { app } from "#framework/app";
import type { ChannelBase, ChannelLoginRet } from "#login/channels/ChannelBase";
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

export const askChannel = <T>(
	question: (channel: ChannelBase) => Promise<T>,
): Promise<T | undefined> => waitFor(() => question(app.server.channelHandler));

/** Has the channel log an account in and goes on with it to the server choice. */
export const logIn = (
	type: LOGIN_TYPE,
	question: (channel: ChannelBase) => Promise<ChannelLoginRet | null>,
): Promise<boolean | undefined> =>
	askChannel(async (channel) =>
		app.login.loginResult(await question(channel), type),
	);
