import type { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ChannelBase, ChannelLoginRet } from "#login/channels/ChannelBase";
import { waitFor } from "#login/waitFor";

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
