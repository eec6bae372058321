import { app } from "#framework/app";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { LoneView } from "../../src/devViews";
import { HeldState, PASSING } from "../../tools/test/HeldState";
import type { TestGame } from "../../tools/test/TestGame";
import { buttonsOf, confirm, REACTION, windowsOf } from "./onScreen";
import { openAlone } from "./openAlone";

const OPENING = 750;
/** What the assistant does in other windows: they ask for it when they open. Of the farm the server refuses one harvest too many. */
const CHORES = /^(confidant|jar|seaTradeInfo|farmLandHarvestNum)\b/;
/** Milliseconds that the answers take, long after the window has closed. */
const LATE = 1000;

/**
 * Taps every button of a view, closes all windows before the answer comes, and
 * returns for each what the client then doesn't know.
 */
export async function unseenAnswers(
	game: TestGame,
	view: LoneView,
): Promise<string[]> {
	const state = new HeldState(game);
	const found = new Map<string, string>();
	/** The answer to the same kind of request is booked in the same way. */
	const tried = new Set<number>();
	await open(game, view);
	for (const button of buttonsOf(game, view).keys()) {
		const node = buttonsOf(game, view).get(button);
		if (!node) continue;
		const { requests } = state;
		state.deeds.clear();
		const windows = windowsOf(game);
		game.world.delay = LATE;
		game.screen.tap(node);
		await game.pass(REACTION);
		if (requests === state.requests) await confirm(game);
		game.world.delay = 0;
		// Nothing has happened: the next button can be tried at once.
		if (requests === state.requests && windows === windowsOf(game)) continue;
		app.ui.hideAll();
		await game.pass(LATE + OPENING);
		const kinds = [...state.deeds].filter((kind) => !tried.has(kind));
		for (const kind of kinds) tried.add(kind);
		const isChore = (path: string) =>
			kinds.includes(P.C_2_S_ASSISTANT_FINISH) && CHORES.test(path);
		if (kinds.length)
			for (const [path, values] of state.compare())
				if (!found.has(path) && !values.endsWith(PASSING) && !isChore(path))
					found.set(
						path,
						`${button} (${kinds.map(messageName)}): ${path} is ${values} as after a new log-in`,
					);
		await open(game, view);
	}
	state.end();
	return [...found.values()];
}

async function open(game: TestGame, view: LoneView): Promise<void> {
	await openAlone(game, view);
	await game.pass(OPENING);
}
