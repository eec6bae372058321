import { app } from "#framework/app";
import { Instance } from "#framework/Instance";
import { CommonSdk } from "#login/pc/CommonSdk";
import type { ChannelBase } from "./ChannelBase";
import { Dovi } from "./Dovi";

/** Finds the adapter of a distribution channel. All channels that this build serves log in at the operator platform. */
export class ChannelFactory {
	/** For what comes from the channel's kit, and for reports about the player. */
	static getChannel(_id: string): ChannelBase {
		return parentPage() ?? Instance(Dovi);
	}

	/** For log-in, server lists and payment. */
	static getChannelHandler(_id: string): ChannelBase {
		return parentPage() ?? Instance(Dovi);
	}
}

/** A page around the game takes the place of every channel. */
function parentPage(): ChannelBase | undefined {
	return app.server.inH5Sdk ? Instance(CommonSdk) : undefined;
}
