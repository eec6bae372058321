import { expect, it } from "vitest";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { LoneView } from "../src/devViews";
import { loadPrefab } from "../src/prefabs";
import { takeFaults } from "../tools/test/faults";
import { reaches, touchable } from "../tools/test/reachable";
import type { TestGame } from "../tools/test/TestGame";
import {
	enterForGuard,
	expectSome,
	guardedViews,
	WINDOW,
} from "./tools/enterForGuard";
import { windowsOf } from "./tools/onScreen";
import { OUTSIDE, openAlone } from "./tools/openAlone";
import { shownIn } from "./tools/staleWindows";

const LONGEST = 600_000;
const OPENING = 1250;
/** By then all has come that a load of the role brings. */
const LOADING = 2000;
const SECOND_ROW = /\/listItem1(\/|$)/;
/** Of these rows only the frame shows a tap. */
const LEFT_OUT = /MonthSignInView|rank_list/;

it(
	`no ${WINDOW} forgets what the player has picked when the role is loaded anew, as behind each refusal without an answer`,
	async () => {
		const game = await enterForGuard();
		const found: string[] = [];
		let picks = 0;
		const views = await guardedViews(({ prefab }) => !OUTSIDE.test(prefab));
		for (const view of views) {
			const forgotten = await forgottenPick(game, view);
			if (forgotten) picks++;
			found.push(...(forgotten ?? []));
		}
		takeFaults();
		expectSome(picks);
		expect(found).toEqual([]);
	},
	LONGEST,
);

/** Picks the second row of a list, and returns what of that is gone after a load of the role; nothing where nothing can be picked. */
async function forgottenPick(
	game: TestGame,
	view: LoneView,
): Promise<string[] | undefined> {
	const prefab = await loadPrefab(view.prefab);
	const look = () => shownIn(game, prefab);
	const server = game.world.game;
	server.isStill = false;
	await openAlone(game, view);
	await game.pass(OPENING);
	// Nobody else joins or leaves meanwhile.
	server.isStill = true;
	const row = touchable(game.screen.scene).find(
		(node) =>
			SECOND_ROW.test(node.path) &&
			!LEFT_OUT.test(node.path) &&
			reaches(game.screen, node),
	);
	if (!row) return undefined;
	const windows = windowsOf(game);
	const before = look();
	game.screen.tap(row);
	await game.pass(OPENING);
	const picked = look();
	const changed = [...picked.keys()].filter(
		(place) => picked.get(place) !== before.get(place),
	);
	if (!changed.length || windowsOf(game) !== windows) return undefined;
	Connection.get().send(P.C_2_S_LOAD_CHAR_INFO, {});
	await game.pass(LOADING);
	const after = look();
	return changed
		.filter((place) => after.get(place) === before.get(place))
		.map((place) => `${view.name}: ${place} shows ${after.get(place)} again`);
}
