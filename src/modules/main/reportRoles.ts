/*
 * Renames the fields of each role and passes the list to the app's channel inside a guard, with
 * nothing sent for an empty list.
 */
import { guard } from "#engine/fault";
import { app } from "#framework/app";

interface ListedRole {
	readonly acc_id: bigint | number | string;
	readonly name: string;
	readonly level: number | string;
	readonly country_id?: number;
}

/** Tells the channel which roles the player has. Nobody waits for it. */
export function reportRoles(
	roles: readonly ListedRole[],
	serverid?: string,
): void {
	if (!roles.length) return;
	// Names are percent-encoded, so "a b" becomes "a%20b"; the other values pass unchanged.
	const array = roles.map(({ acc_id, name, level, country_id }) => ({
		accid: acc_id,
		role: encodeURIComponent(name),
		lvl: level,
		country: country_id,
	}));
	guard("reporting roles", () => {
		void app.server.getChannel.reportPlayerInfo({ array, serverid });
	});
}
