import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { isThere } from "./Jumps";
import { isOpen, openTab, openView, switchTo } from "./ui";

/** Takes the player from a task to the feature that advances it. The task has checked the role's level. */
export type TaskJump = () => void;

/** Finds a kind's jump in rows that each name a jump and the kinds of task that share it. */
export const jumpTable = (
	rows: readonly (readonly [TaskJump, ...kinds: number[]])[],
): ReadonlyMap<number, TaskJump> =>
	new Map(
		rows.flatMap(([jump, ...kinds]) => kinds.map((kind) => [kind, jump])),
	);

export const toTab =
	(module: number): TaskJump =>
	() => {
		if (isThere(module)) openTab(module);
	};

export const toView =
	(view: string): TaskJump =>
	() =>
		openView(view);

export const toTavern: TaskJump = () => app.role.tavern.enter();

/** The map of the world that the role lives in. */
export function toWorld(): void {
	const { newWorld } = app.role;
	if (newWorld.isInSeason) newWorld.enterNewWorld();
	else switchTo(V.WORLD_MAP_VIEW);
}

/** The fields and mines of the world that the role lives in. */
export function toResourceLands(): void {
	const { newWorld, worldAreaId } = app.role;
	if (!newWorld.isInSeason) switchTo(V.AREA_RESOURCE_VIEW, worldAreaId);
	else if (isOpen(V.NEW_WORLD_RESOURCE_VIEW) || isOpen(V.NEW_WORLD_VIEW))
		newWorld.enterResouceView();
	else if (newWorld.canEnterNewWorld()) {
		events.on(EventEnum.NEW_WORLD_LOADED, newWorld.enterResouceView, newWorld);
		send(P.C_2_S_NEWWORLD_ENTER, {});
	}
}
