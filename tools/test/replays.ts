import { vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";

/** Records the reports that are replayed; each ends at once. */
export function watchReplays(): string[] {
	const reports: string[] = [];
	vi.spyOn(app.role.battle, "showBattle").mockImplementation((id) => {
		reports.push(id);
		events.emit(EventEnum.BATTLE_SINGLE_EXIT);
	});
	return reports;
}
