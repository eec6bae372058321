import { guard } from "#engine/fault";
import { app } from "#framework/app";
import type { RoleReport } from "#login/channels/ChannelBase";

/** Tells the channel which roles the player has. Nobody waits for it. */
export function reportRoles(
	array: readonly RoleReport[],
	serverid?: string,
): void {
	if (!array.length) return;
	guard("reporting roles", () => {
		void app.server.getChannel.reportPlayerInfo({ array, serverid });
	});
}
