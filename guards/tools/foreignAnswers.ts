import { vi } from "vitest";
import { needed } from "#core/view/samples";
import { app } from "#framework/app";
import { Connection, type MessageId } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { rivals } from "#sandbox/server/players";
import { isQuery } from "#sandbox/server/promises";
import type { LoneView } from "../../src/devViews";
import { loadPrefab } from "../../src/prefabs";
import type { TestGame } from "../../tools/test/TestGame";
import { openAlone, openingsOf } from "./openAlone";
import { type Shown, shownIn } from "./staleWindows";

const OPENING = 1250;
/** Milliseconds that answers take, so that every view stands by then, and by which the other window has asked earlier. */
const [LATE, LEAD] = [3000, 500];
const FRAME = 250;

/** Deeds, and queries whose answers the cache tells apart by counting its own queries (`Asked`). */
const LEFT_OUT: readonly number[] = [
	P.C_2_S_APPOINT_ITEM,
	P.C_2_S_COMPETITION_GET_32FIGHT_PAIR,
	P.C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR,
	P.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ,
	// The client always asks from the first place on.
	P.C_2_S_NEWWORLD_LEGION_RANK,
	// It counts what it lists.
	P.C_2_S_RECV_MAIL,
	// The layer changes only with an answer, which comes behind those to earlier queries.
	P.C_2_S_ANCIENT_CITY_LOOKUP_GUIDE,
];

type Query = readonly [id: MessageId, values: object];

/** What else a query can name, by the key of the value; the first that fits. */
const KINDS: readonly (readonly [RegExp, (value: unknown) => unknown[]])[] = [
	[/name$/i, () => rivals.slice(0, 2).map(({ name }) => name)],
	[/general/i, () => [...app.role.general.generalList.keys()].slice(0, 3)],
	[/^/, (value) => [-1, 1, 2].map((step) => Number(value) + step)],
];

/** Opens a view while answers to the same queries about other things are on their way, and returns where it shows them as its own; nothing for a view that asks about no such things. */
export async function foreignAnswers(
	game: TestGame,
	view: LoneView,
): Promise<string[] | undefined> {
	const prefab = await loadPrefab(view.prefab);
	const sending = vi.spyOn(Connection.get(), "send");
	const openings = await openingsOf(view, async () => {
		await openAlone(game, view);
		await game.pass(OPENING);
	});
	const asked = (sending.mock.calls as unknown as Query[]).filter(
		([id]) => !LEFT_OUT.includes(id),
	);
	sending.mockRestore();
	// The last answer is what shows, so one value is changed at a time.
	const rounds = [0, 1, 2, 3]
		.map((at) => asked.flatMap((query) => otherwise(query, at)))
		.filter((queries) => queries.length);
	if (!openings.length || !rounds.length) return undefined;

	const look = async (
		queries: readonly Query[],
	): Promise<[early: Shown, own: Shown]> => {
		app.ui.hideAll();
		await game.pass(FRAME);
		game.world.delay = LATE;
		for (const [id, values] of queries)
			Connection.get().send(id, values as never);
		await game.pass(LEAD);
		for (const opening of openings) app.ui.show<string>(...opening);
		await game.pass(LATE - LEAD / 2);
		const early = shownIn(game, prefab);
		game.world.delay = 0;
		await game.pass(LATE + LEAD);
		return [early, shownIn(game, prefab)];
	};
	const [empty, usual] = await look([]);
	const found = new Set<string>();
	for (const queries of rounds) {
		const [early, own] = await look(queries);
		const names = [...new Set(queries.map(([id]) => messageName(id)))];
		const note = (place: string, wrong?: string) =>
			found.add(
				`${view.name}: ${place} shows ${wrong}, not ${usual.get(place)}, after ${names}`,
			);
		for (const [place, text] of early)
			if (
				own.has(place) &&
				text !== own.get(place) &&
				text !== empty.get(place) &&
				own.get(place) === usual.get(place)
			)
				note(place, text);
		// A deed among them has changed what there is.
		const changed = queries.every(([id]) => isQuery(id))
			? [...usual].filter(([place, text]) => own.get(place) !== text)
			: [];
		if (!changed.length) continue;
		// Some windows show something else each time.
		const [, again] = await look([]);
		for (const [place, text] of changed)
			if (again.get(place) === text) note(place, own.get(place));
	}
	return [...found];
}

/** The same query with other values in one place. */
function otherwise([id, values]: Query, at: number): Query[] {
	const [key, value] = Object.entries(values)[at] ?? [""];
	const [, others] = needed(KINDS.find(([keys]) => keys.test(key)));
	return others(value)
		.filter((other) => typeof other === typeof value && other !== value)
		.filter((other) => !(Number(other) < 0))
		.map((other) => [id, { ...values, [key]: other }]);
}
