/*
 * Plays a contest whose round lasts 60 + 30 + 10 = 100 seconds under a clock moved by hand. Each
 * test reads the running phase with its seconds left, or the log of phases that have begun.
 */
import { expect, test } from "vitest";
import { clock } from "#engine/clock";
import { HandTime } from "#engine/HandTime";
import { Feature } from "./Feature";
import { emptyGame, Game } from "./Game";
import { Phases } from "./Phases";

function contest(runs?: () => boolean) {
	const time = HandTime.take();
	const begun: string[] = [];
	const feature = new Feature("cup");
	const phases: Phases<string> = new Phases<string>(feature, {
		code: "CUP",
		phases: [
			["sign-up", 60],
			["bets", 30],
			["final", 10],
		],
		// While a phase begins, `at` returns that phase and doesn't catch up again, so it can be
		// asked here.
		onBegin: (game, { round }) =>
			begun.push(`${round} ${phases.at(game).name}`),
		runs,
	});
	const game = new Game(emptyGame(), new Map(), [feature]);
	const running = (of = game) => {
		const { name, end } = phases.at(of);
		return [name, end - clock.serverUTCTime];
	};
	return { time, begun, feature, game, running };
}

test("phases begin by the clock, each once", () => {
	const { time, begun, running } = contest();
	// This first look also starts the cycle; until then the beat of every second passes it over.
	expect(running()).toEqual(["sign-up", 60]);
	time.pass(100_000, 1000);
	expect(begun).toEqual(["0 sign-up", "0 bets", "0 final", "1 sign-up"]);
});

test("after a long absence the old round is finished and the present one played from its start", () => {
	const { time, begun, running } = contest();
	running();
	// That is 1000 rounds and 70 seconds: bets began at 60 and end at 90, so 20 remain. Rounds 1
	// to 999 are left out.
	time.skip(100_070_000);
	expect(running()).toEqual(["bets", 20]);
	expect(begun.slice(1)).toEqual([
		"0 bets",
		"0 final",
		"1000 sign-up",
		"1000 bets",
	]);
});

test("the code ends the running phase, again and again and for good", () => {
	const { time, feature, game, running } = contest();
	time.skip(7000);
	// With 7 seconds gone, the origin moves back by the other 53, so bets start now.
	game.codes.get("CUP")?.(game);
	expect(running()).toEqual(["bets", 30]);
	game.codes.get("CUP")?.(game);
	const restarted = new Game(structuredClone(game.saved), new Map(), [feature]);
	expect(running(restarted)).toEqual(["final", 10]);
});

test("a cycle stands still while it doesn't run", () => {
	let runs = false;
	const { time, running } = contest(() => runs);
	time.skip(75_000);
	expect(running()).toEqual(["sign-up", 60]);
	time.pass(5000, 1000);
	runs = true;
	// The first of these seconds still counts as paused, since the beat before it found the cycle
	// stopped. Ten of the eleven run.
	time.pass(11_000, 1000);
	expect(running()).toEqual(["sign-up", 50]);
});
