import { vi } from "vitest";
import { PushButton } from "#core/look/PushButton";
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { shownNodes } from "./openAlone";
import { reaches } from "./reachable";
import { shownIn } from "./staleWindows";
import type { TestGame } from "./TestGame";

/** Milliseconds between two taps: the second is no slip of the finger, and told anew that it must wait. */
const BETWEEN_TAPS = 10_000;

/** Goes on from one window to the next: what was told lately isn't told again. */
let time = 0;

/** Taps every button of a window that looks ready, and returns those that neither do nor say anything. What they send, open or tell others is held back. */
export async function silentButtons(
	game: TestGame,
	root: SceneNode,
): Promise<PushButton[]> {
	let answers = 0;
	time = Math.max(time, clock.now);
	const hear = () => {
		answers++;
		return true;
	};
	const spies = [
		vi.spyOn(Connection.get(), "send").mockImplementation(hear),
		vi.spyOn(events, "emit").mockImplementation(hear),
		vi.spyOn(app.ui, "show").mockImplementation(hear),
		vi.spyOn(app.ui, "hide").mockImplementation(hear),
		vi.spyOn(app.ui, "showHyperText").mockImplementation(hear),
		vi.spyOn(app.ui, "share").mockImplementation(async () => void hear()),
		vi.spyOn(clock, "now", "get").mockImplementation(() => time),
	];
	const look = () =>
		JSON.stringify([...shownIn(game, root.source ?? undefined)]);
	const silent: PushButton[] = [];
	for (const node of shownNodes(root)) {
		const button = node.isValid ? node.get(PushButton) : null;
		if (!button?.isReady || !button.interactable) continue;
		if (!node.activeInTree || !reaches(game.screen, node)) continue;
		const before = look();
		answers = 0;
		time += BETWEEN_TAPS;
		button.click();
		// A text may be checked first.
		await new Promise((go) => setImmediate(go));
		if (!answers && look() === before) silent.push(button);
	}
	for (const spy of spies) spy.mockRestore();
	return silent;
}
