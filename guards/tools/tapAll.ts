import { vi } from "vitest";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { PushButton } from "#core/look/PushButton";
import { SingleRequest } from "#core/view/SingleRequest";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection, type MessageId } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { ActionLine } from "#utils/ActionLine";
import { MessageBoxOption } from "#utils/MessageBoxOption";
import { reaches } from "../../tools/test/reachable";
import type { TestGame } from "../../tools/test/TestGame";
import { shownNodes } from "./openAlone";
import { shownIn } from "./staleWindows";

/** Milliseconds between two taps: the second is no slip of the finger, and told anew that it must wait. */
const BETWEEN_TAPS = 10_000;

/** Fields that name somebody or something. */
const ID = /(^|_)id$|Id$/;
/** Here 0 means none, a resource or the main city. */
const MAY_BE_NONE =
	/CITY_LVLUP|MILITARY_BOOK_SET|REMOVEGENARAL|SACRIFICE_HEAVEN|SOUL_SEAL/;

/** What came of a tap. */
export interface Tap {
	readonly button: Button;
	/** It looks as if it could do something now. */
	readonly isOffered: boolean;
	/** The kinds of requests that it has sent. */
	readonly sent: readonly MessageId[];
	/** What the player may not expect. */
	readonly faults: readonly string[];
	/** The warnings that the player got. */
	readonly refusal: string;
	/** All that it has opened in the same window. */
	readonly opened: readonly SceneNode[];
}

/** Goes on from one window to the next: what was told lately isn't told again. */
let time = 0;

/**
 * Taps every button of a window, or only some, and confirms what it asks. It is a fault when a tap neither does nor
 * says anything, and when it sends a request for number 0. What they send, open or tell others is held back.
 */
export async function tapAll(
	game: TestGame,
	root: SceneNode,
	only?: readonly Button[],
): Promise<Tap[]> {
	let answers = 0;
	time = Math.max(time, clock.now);
	const hear = () => {
		answers++;
		return true;
	};
	const faults = new Set<string>();
	const refusals: string[] = [];
	const sent: MessageId[] = [];
	const waiting: (() => void)[] = [];
	const spies = [
		vi.spyOn(Connection.get(), "send").mockImplementation((id, values) => {
			const name = messageName(id);
			sent.push(id);
			for (const [field, value] of Object.entries(values ?? {}))
				if (ID.test(field) && value === 0 && !MAY_BE_NONE.test(name))
					faults.add(`sends ${name} for ${field} 0`);
			hear();
			return undefined;
		}),
		// A heartbeat that is held back would keep all others waiting.
		vi.spyOn(Connection.get().keepAlive, "behind").mockReturnValue(),
		// What is held back has been answered in the end.
		vi.spyOn(Connection.get().requests, "wait").mockImplementation((end) => {
			waiting.push(() => end("answered"));
			return () => {};
		}),
		// Otherwise each would wait for the one before.
		vi
			.spyOn(ActionLine.prototype, "start")
			.mockImplementation((_, run) => run()),
		vi
			.spyOn(SingleRequest.prototype, "run")
			.mockImplementation((send) => send()),
		vi.spyOn(events, "emit").mockImplementation(hear),
		vi.spyOn(app.ui, "show").mockImplementation((...args) => {
			const option = args[3];
			if (option instanceof MessageBoxOption) option.success?.();
			return hear();
		}),
		vi.spyOn(app.ui, "hide").mockImplementation(hear),
		vi.spyOn(app.ui, "showHyperText").mockImplementation((text, type) => {
			if (type === HYPER_TEXT_TYPE.WARNING) refusals.push(String(text));
			return hear();
		}),
		vi.spyOn(app.ui, "share").mockImplementation(async () => void hear()),
		vi.spyOn(clock, "now", "get").mockImplementation(() => time),
	];
	const look = () =>
		JSON.stringify([...shownIn(game, root.source ?? undefined)]);
	const taps: Tap[] = [];
	const buttons = shownNodes(root)
		.flatMap((node) => node.get(Button) ?? [])
		.filter((button) => only?.includes(button) ?? true)
		// The others may turn a page.
		.sort((a, b) => Number(isOffered(b)) - Number(isOffered(a)));
	for (const button of buttons) {
		const { node } = button;
		if (!node.isValid || !button.interactable) continue;
		if (!node.activeInTree || !reaches(game.screen, node)) continue;
		const before = look();
		const shown = new Set(shownNodes(root));
		const offered = isOffered(button);
		answers = 0;
		time += BETWEEN_TAPS;
		button.click();
		// A text may be checked first.
		await new Promise((go) => setImmediate(go));
		if (!answers && look() === before) faults.add("does nothing");
		const opened = shownNodes(root).filter((one) => !shown.has(one));
		taps.push({
			button,
			isOffered: offered,
			sent: sent.splice(0),
			faults: [...faults],
			refusal: refusals.splice(0).join(),
			opened,
		});
		// It may lie over the next buttons.
		for (const one of opened)
			if (one.parentNode && shown.has(one.parentNode)) one.active = false;
		faults.clear();
	}
	for (const spy of spies) spy.mockRestore();
	for (const job of waiting) job();
	return taps;
}

const isOffered = (button: Button): boolean =>
	button instanceof PushButton && button.isReady;
