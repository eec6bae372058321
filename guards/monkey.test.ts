import { expect, it } from "vitest";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { Monkey } from "./tools/Monkey";

/** The first seed and the number of games of a long run: see docs/testing.md. */
const { MONKEY } = process.env;
const [first = 0, games = 1] = (MONKEY ?? "0 2").split(" ").map(Number);
const FEATURES = MONKEY ? 50 : 4;
const LONGEST_GAME = 600_000;

it.each(Array.from({ length: games }, (_, game) => first + game))(
	"stands whatever monkey %i does",
	async (seed) => {
		const monkey = await Monkey.enter(seed % 2 ? ELDER : VETERAN, seed);
		await monkey.play(FEATURES);
		const ignorance = monkey.ignorance();
		await monkey.depart();
		expect(ignorance).toEqual(new Map());
	},
	LONGEST_GAME,
);
