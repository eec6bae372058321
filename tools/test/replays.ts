import { vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { TestGame } from "./TestGame";

/** Records the reports that are replayed; each ends at once. */
export function watchReplays(): string[] {
	const reports: string[] = [];
	vi.spyOn(app.role.battle, "showBattle").mockImplementation((id) => {
		reports.push(id);
		events.emit(EventEnum.BATTLE_SINGLE_EXIT);
	});
	return reports;
}

/** Lets the server tell of a fight's report a second after all else, as on a slow line: what follows comes later still. */
export function delayReports({ world, role }: TestGame): void {
	const pass = world.pass.bind(world);
	world.pass = (message) => {
		if (message.id !== P.S_2_C_BATTLE_RES || world.delay) return pass(message);
		clock.soon(() => {
			world.delay = 1000;
			role.sendAll(message);
		});
		return undefined;
	};
}
