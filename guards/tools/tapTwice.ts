import type { TestGame } from "../../tools/test/TestGame";
import { dealt } from "./dealt";

/** Milliseconds by which answers are late: those to deeds alone, or all. */
const LATENESS = [
	{ deedDelay: 1200, delay: 0 },
	{ deedDelay: 3000, delay: 0 },
	{ deedDelay: 0, delay: 7000 },
];
const IN_TIME = { deedDelay: 0, delay: 0 };
/** So many behind a tap the next one follows, before any of these answers. */
const IMPATIENCE = 500;

/** Lets a player tap again before a late server has answered, and waits for that. The name decides how late it is, which is returned. */
export async function tapTwice(
	game: TestGame,
	name: string,
	tap: () => Promise<void>,
): Promise<string> {
	const { world } = game;
	const late = LATENESS[dealt(name, LATENESS.length) - 1] ?? IN_TIME;
	Object.assign(world, late);
	await tap();
	await game.pass(IMPATIENCE);
	await tap();
	await game.pass(late.delay + late.deedDelay);
	Object.assign(world, IN_TIME);
	return JSON.stringify(late);
}
