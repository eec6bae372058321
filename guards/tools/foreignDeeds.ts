import { vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import type { LoneView } from "../../src/devViews";
import { loadPrefab } from "../../src/prefabs";
import type { TestGame } from "../../tools/test/TestGame";
import { buttonsOf, confirm, windowsOf } from "./onScreen";
import { type Opening, openAlone, openingsOf } from "./openAlone";
import { type Shown, shownIn } from "./staleWindows";

/** Some windows come out of clouds. */
const OPENING = 2500;
const CLOSING = 250;
/** Until a question stands. */
const REACTION = 750;
/** Milliseconds that the answers take, so that the other window stands by then. */
const LATE = 2000;
/** A fight that the player has asked for opens over everything. */
const NEWS: readonly string[] = [V.BATTLE_VIEW];

/** Taps what a view offers for one thing, opens it for another one before the answer comes, and returns where the answer changes or closes that one. `tried` has the buttons of earlier views. */
export async function foreignDeeds(
	game: TestGame,
	view: LoneView,
	tried: Set<string>,
): Promise<string[]> {
	const prefab = await loadPrefab(view.prefab);
	const openings = await openingsOf(view, async () => {
		await openAlone(game, view);
		await game.pass(OPENING);
	});
	const own = openings.at(-1);
	const other = own && otherThan(own);
	if (!other) return [];

	const open = async (opening: Opening) => {
		app.ui.hideAll();
		await game.pass(CLOSING);
		app.ui.show<string>(...opening);
	};
	/** Opens the other one while answers are late, and waits for them. */
	const lookAtOther = async (): Promise<Shown> => {
		game.world.delay = LATE;
		await open(other);
		await game.pass(LATE + OPENING);
		game.world.delay = 0;
		await game.pass(LATE + OPENING);
		return new Map([["", windowsOf(game, NEWS)], ...shownIn(game, prefab)]);
	};
	const found = new Map<string, string>();
	let before = await lookAtOther();
	await open(own);
	await game.pass(OPENING);
	// The first button often leads back, and leaves nothing to do for the others.
	for (const button of [...buttonsOf(game, view).keys()].reverse()) {
		const node = buttonsOf(game, view).get(button);
		if (!node || tried.has(button)) continue;
		tried.add(button);
		const { requests } = game.world.game;
		const handling = vi.spyOn(requests, "handlerOf");
		game.world.delay = LATE;
		game.screen.tap(node);
		await game.pass(REACTION);
		if (!handling.mock.calls.length) await confirm(game);
		const isDeed = handling.mock.calls.length > 0;
		handling.mockRestore();
		if (isDeed) {
			const disturbed = await lookAtOther();
			const after = await lookAtOther();
			for (const [place, usual] of after) {
				const shown = disturbed.get(place);
				if (shown && shown !== usual && before.get(place) === usual)
					found.set(
						place,
						`${view.name}: after ${button}, ${place || "the screen"} has ${shown}, not ${usual}`,
					);
			}
			before = after;
		}
		game.world.delay = 0;
		await open(own);
		await game.pass(OPENING);
	}
	return [...found.values()];
}

/** The same opening for another thing of the same kind, if the role has one. */
function otherThan(opening: Opening): Opening | undefined {
	const [id, type, parent, ...params] = opening;
	for (const [at, thing] of params.entries()) {
		const [other] = siblingsOf(thing)
			.filter((one) => one !== thing)
			.sort((a, b) => likeness(b, thing) - likeness(a, thing));
		if (other) return [id, type, parent, ...params.with(at, other)];
	}
	return undefined;
}

/** The same can be done with those that are much alike. */
const likeness = (one: unknown, other: unknown): number => {
	const values = Object.entries(Object(one));
	return values.filter(([key, value]) => Object(other)[key] === value).length;
};

/** All that stand in the same list of a cache. */
function siblingsOf(thing: unknown): readonly unknown[] {
	if (typeof thing !== "object" || !thing) return [];
	const seen = new Set<object>();
	const search = (value: unknown, depth: number): readonly unknown[] => {
		if (typeof value !== "object" || !value || seen.has(value)) return [];
		seen.add(value);
		const isList = Array.isArray(value) || value instanceof Map;
		const inner = isList ? [...value.values()] : Object.values(value);
		if (isList && inner.length > 1 && inner.includes(thing)) return inner;
		if (!depth) return [];
		for (const one of inner) {
			const found = search(one, depth - 1);
			if (found.length) return found;
		}
		return [];
	};
	return search(app.role, 5);
}
