import { vi } from "vitest";
import { PushButton } from "#core/look/PushButton";
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { ActionLine } from "#utils/ActionLine";
import { MessageBoxOption } from "#utils/MessageBoxOption";
import { shownNodes } from "./openAlone";
import { reaches } from "./reachable";
import { shownIn } from "./staleWindows";
import type { TestGame } from "./TestGame";

/** Milliseconds between two taps: the second is no slip of the finger, and told anew that it must wait. */
const BETWEEN_TAPS = 10_000;

/** Fields that name somebody or something. */
const ID = /(^|_)id$|Id$/;
/** Here 0 means none, or a resource. */
const MAY_BE_NONE =
	/MILITARY_BOOK_SET|REMOVEGENARAL|SACRIFICE_HEAVEN|SOUL_SEAL/;

/** A tap that has not done what the player may expect. */
interface VainTap {
	readonly button: PushButton;
	readonly fault: string;
}

/** Goes on from one window to the next: what was told lately isn't told again. */
let time = 0;

/**
 * Taps every button of a window that looks ready, and confirms what it asks. Returns the taps that neither did nor
 * said anything, and those that sent a request for number 0. What they send, open or tell others is held back.
 */
export async function vainTaps(
	game: TestGame,
	root: SceneNode,
): Promise<VainTap[]> {
	let answers = 0;
	time = Math.max(time, clock.now);
	const hear = () => {
		answers++;
		return true;
	};
	const blind = new Set<string>();
	const spies = [
		vi.spyOn(Connection.get(), "send").mockImplementation((id, values) => {
			const name = messageName(id);
			for (const [field, value] of Object.entries(values ?? {}))
				if (ID.test(field) && value === 0 && !MAY_BE_NONE.test(name))
					blind.add(`sends ${name} for ${field} 0`);
			return hear();
		}),
		// Otherwise each would wait for the one before.
		vi
			.spyOn(ActionLine.prototype, "start")
			.mockImplementation((_, run) => run()),
		vi.spyOn(events, "emit").mockImplementation(hear),
		vi.spyOn(app.ui, "show").mockImplementation((...args) => {
			const option = args[3];
			if (option instanceof MessageBoxOption) option.success?.();
			return hear();
		}),
		vi.spyOn(app.ui, "hide").mockImplementation(hear),
		vi.spyOn(app.ui, "showHyperText").mockImplementation(hear),
		vi.spyOn(app.ui, "share").mockImplementation(async () => void hear()),
		vi.spyOn(clock, "now", "get").mockImplementation(() => time),
	];
	const look = () =>
		JSON.stringify([...shownIn(game, root.source ?? undefined)]);
	const vain: VainTap[] = [];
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
		if (!answers && look() === before) blind.add("does nothing");
		for (const fault of blind) vain.push({ button, fault });
		blind.clear();
	}
	for (const spy of spies) spy.mockRestore();
	return vain;
}
