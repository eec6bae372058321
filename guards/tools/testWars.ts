import { expect, it, onTestFinished } from "vitest";
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { AutoWar } from "./AutoWar";

/** So many test files share the wars, to run side by side. */
const PARTS = 4;

/** A little less than a war fights. */
const FIGHTING = 590;
/** The army attacks every ten seconds, unless it marches or gathers new strength. */
const FEWEST_ATTACKS = 20;
/** Milliseconds that a war may take on a busy machine. */
const PATIENCE = 300_000;

interface Course {
	readonly name: string;
	/** How the player comes to switch auto-fight on, if not over the map at once. */
	readonly begin?: (war: AutoWar) => Promise<void>;
	readonly play: (war: AutoWar) => Promise<void>;
}

const COURSES: readonly Course[] = [
	{ name: "nothing else happens", play: (war) => war.pass(FIGHTING) },
	{
		name: "the legion gathers elsewhere every minute",
		async play(war) {
			for (let minute = 0; minute < 9; minute++) {
				war.gather();
				await war.pass(62);
			}
		},
	},
	{
		name: "the player logs in again",
		async play(war) {
			await war.pass(FIGHTING / 2);
			await war.logInAgain();
			await war.pass(FIGHTING / 2);
		},
	},
	{
		name: "another war follows",
		async play(war) {
			await war.pass(FIGHTING);
			await war.goTo(War.COUNTRY_WAR_RECUPERATION);
			app.ui.hide(V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW);
			await war.goTo(War.COUNTRY_WAR_READY);
			await war.switchOn();
			await war.goTo(War.COUNTRY_WAR_FIGHT);
			await war.pass(FIGHTING);
		},
	},
	{
		name: "the army is called home, and the connection breaks",
		async play(war) {
			for (let i = 0; i < 4; i++) {
				war.game.world.cut();
				await war.pass(70);
				app.role.newWorld.retreatCity();
				await war.pass(70);
			}
		},
	},
	{
		name: "answers are late",
		async play(war) {
			war.game.world.delay = 900;
			await war.pass(FIGHTING);
		},
	},
	{
		name: "the page is hidden",
		async play(war) {
			war.game.frame = 1000;
			await war.pass(FIGHTING);
		},
	},
	{
		name: "the player has just fought by hand",
		async begin(war) {
			await war.fightByHand();
			await war.switchOn();
		},
		play: (war) => war.pass(FIGHTING - 30),
	},
	{
		name: "the player looks at the city that he first fought for",
		async begin(war) {
			await war.fightByHand();
			await war.switchOnInCity();
		},
		play: (war) => war.pass(FIGHTING - 30),
	},
];

/** The first war and the number of wars of a long run: see docs/testing.md. */
const [first = 0, wars = COURSES.length] =
	process.env.WARS?.split(" ").map(Number) ?? [];

/** Tests one part of the wars. */
export function testWars(part: number): void {
	const numbers = Array.from({ length: wars }, (_, i) => first + i);
	it.each(
		numbers
			.filter((_, i) => i % PARTS === part - 1)
			.map((war) => {
				const course = COURSES[war % COURSES.length] as Course;
				const round = Math.floor(war / COURSES.length);
				return { ...course, war, country: 1 + ((war + round) % 3) };
			}),
	)(
		"auto-fight fights war $war for country $country while $name",
		async ({ war: seed, country, begin, play }) => {
			const war = await AutoWar.enter(country, seed);
			onTestFinished(() => war.close());
			await war.goTo(War.COUNTRY_WAR_FIGHT);
			await (begin?.(war) ?? war.switchOn());
			await play(war);
			expect(war.complaints).toEqual([]);
			expect(war.attacks).toBeGreaterThan(FEWEST_ATTACKS);
		},
		PATIENCE,
	);
}
