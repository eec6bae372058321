import { expect, it } from "vitest";
import { app } from "#framework/app";
import type { MessageId } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { takeFaults } from "../tools/test/faults";
import type { TestGame } from "../tools/test/TestGame";
import { enterForGuard, guardedViews, WINDOW } from "./tools/enterForGuard";
import { standAlone } from "./tools/openAlone";

const LONGEST = 600_000;
/** Milliseconds in which a window is opened, and has asked for all that it shows. */
const [OPENING, ASKING] = [5000, 6000];
const MINUTE = 60_000;

/** The animals that a hunter lets go, and the map of a running war. */
const STEADY: readonly MessageId[] = [
	P.C_2_S_HUNTING_ANIMAL_GETAWAY,
	P.C_2_S_NEWWORLD_REQUEST_CITY_STATUS,
];

it(
	`no ${WINDOW} asks for the same twice in a minute, nor changes anything by it`,
	async () => {
		const game = await enterForGuard();
		const found: string[] = [];
		for (const view of await guardedViews()) {
			const root = await standAlone(game, view, OPENING);
			await game.pass(ASKING);
			if (root?.activeInTree) {
				const faults = await faultsOfIdling(game);
				found.push(...faults.map((fault) => `${view.name} ${fault}`));
			}
			app.ui.hideAll();
			await game.pass(game.frame);
			// A sample that needs a state which the role has left says so.
			takeFaults();
		}
		expect(found).toEqual([]);
	},
	LONGEST,
);

/** What is asked while neither the player nor the server does anything. */
async function faultsOfIdling(game: TestGame): Promise<string[]> {
	const { role, world } = game;
	const { requests } = world.game;
	const faults = new Set<string>();
	const asked = new Set<number>();
	const handlerOf = requests.handlerOf.bind(requests);
	requests.handlerOf = (id, ...rest) => {
		const handler = handlerOf(id, ...rest);
		if (!handler || STEADY.includes(id as MessageId)) return handler;
		if (asked.has(id)) faults.add(`repeats ${messageName(id)}`);
		asked.add(id);
		return (...request) => {
			// The first time, the server also catches up with the clock.
			handler(...request);
			const before = `${world.game.saved.dice} ${role.world}`;
			const answer = handler(...request);
			if (`${world.game.saved.dice} ${role.world}` !== before)
				faults.add(`changes something by ${messageName(id)}`);
			return answer;
		};
	};
	world.game.isStill = true;
	await game.pass(MINUTE);
	world.game.isStill = false;
	requests.handlerOf = handlerOf;
	return [...faults];
}
