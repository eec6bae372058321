import { Role } from "#cache/Role";
import { NewGuideMgr } from "#core/manager/NewGuideMgr";
import type { UIManager } from "#core/manager/UIManager";
import { app } from "#framework/app";
import { ServerConfig } from "#login/ServerConfig";
import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import type { NewRole } from "#sandbox/server/Game";
import type { SandboxWorld } from "#sandbox/server/SandboxWorld";

/**
 * Brings a player into the game as the page does, up to the moment when all
 * data have arrived: for tests of caches and of views that read them.
 *
 *     const role = await arrive(new SandboxWorld(), { level: 30 });
 */
export async function arrive(
	world: SandboxWorld,
	who: Partial<NewRole> = {},
): Promise<Role> {
	await loadTestTables();
	app.server ??= new ServerConfig();
	app.guide ??= NewGuideMgr.instance;
	app.ui ??= quietUi();
	world.enter(who);
	const former = app.role instanceof Role ? app.role : new Role();
	former.resetVars();
	Connection.get().send(P.C_2_S_LOAD_CHAR_INFO, {});
	world.time.pass(1000);
	return app.role;
}

/** The server sends the role a message, of which some values may be left out. */
export function tell<Id extends MessageId>(
	world: SandboxWorld,
	id: Id,
	values: Partial<MessageValues<Id>>,
): void {
	const { accId } = app.role;
	world.game.role(Number(accId))?.send(id, values as MessageValues<Id>);
	world.settle();
}

/** Stands in for the screen where a test has none; it does only what the test gives it. */
export function quietUi(
	told: Partial<Record<keyof UIManager, unknown>> = {},
): UIManager {
	const ui = {
		getView: () => undefined,
		show: () => {},
		showHyperText: () => {},
		showChangeFightForce: () => {},
		showReconnectView: () => {},
		...told,
	};
	return ui as unknown as UIManager;
}
