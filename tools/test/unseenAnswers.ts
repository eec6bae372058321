import { ConfirmRow } from "#core/look/ConfirmRow";
import { ViewBase } from "#core/view/ViewBase";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { messageName } from "#network/protocol/messageName";
import type { LoneView } from "../../src/devViews";
import { HeldState } from "./HeldState";
import { openAlone } from "./openAlone";
import { reaches, touchable } from "./reachable";
import type { TestGame } from "./TestGame";

const FRAME = 250;
const OPENING = 750;
/** Milliseconds that the answers take, long after the window has closed. */
const LATE = 1000;
/** Until a tap has led to its request or question. */
const REACTION = 250;
/** On many screens, and the same everywhere. */
const SHARED = /\/common_head_ui\/|^MenuUI\/|^chatBtn/;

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
		await game.pass(LATE + FRAME);
		const kinds = [...state.deeds].filter((kind) => !tried.has(kind));
		for (const kind of kinds) tried.add(kind);
		if (kinds.length)
			for (const [path, values] of state.compare())
				if (!found.has(path))
					found.set(
						path,
						`${button} (${kinds.map(messageName)}): ${path} is ${values}`,
					);
		await open(game, view);
	}
	state.end();
	return [...found.values()];
}

export const windowsOf = ({ screen }: TestGame): string =>
	screen.scene
		.all(ViewBase)
		.filter(({ node }) => node.activeInTree)
		.map(({ viewModule }) => viewModule)
		.join();

export async function open(game: TestGame, view: LoneView): Promise<void> {
	await openAlone(game, view);
	await game.pass(OPENING);
}

/** What can be tapped now, by its place; of the rows of a list only the first. */
export function buttonsOf(
	{ screen }: TestGame,
	{ prefab }: LoneView,
): Map<string, SceneNode> {
	const buttons = new Map<string, SceneNode>();
	for (const node of touchable(screen.scene)) {
		const place = node.path.replace(
			/^.*UIRoot\/\w+\/|\/\d+(?=\/|$)/g,
			(part) => (part.startsWith("/") ? "/*" : ""),
		);
		const isShared = SHARED.test(place) && !/MenuUI/.test(prefab);
		if (!isShared && !buttons.has(place) && reaches(screen, node))
			buttons.set(place, node);
	}
	return buttons;
}

/** Says yes to whatever the game asks back. */
export async function confirm(game: TestGame): Promise<void> {
	const question = game.screen.scene
		.all(ConfirmRow)
		.filter(({ node }) => node.activeInTree)
		.map((row) => row.confirm.node)
		.findLast((node) => reaches(game.screen, node));
	if (!question) return;
	game.screen.tap(question);
	await game.pass(REACTION);
}
