/*
 * Makes the short sound effects of the game out of nothing but their names. A name is held against
 * a table of words, and the recipe found there lists instrument sounds with their starting times
 * and loudness. These are mixed into one stretch of samples, given some hall and levelled. One
 * Dice, made from the name, is handed through the whole recipe for whatever varies in it.
 */
import { Dice } from "../painter/brush";
import { bell, COIN, drum, pluck, rush, STEEL } from "./instruments";
import { inHall, levelled, type Part, together } from "./mixing";

/**
 * Nothing is computed until the recipe is called with a Dice, so looking one up costs no sound.
 * Each part starts at its own time within the length given first.
 */
type Recipe = (dice: Dice) => readonly [seconds: number, parts: Part[]];

/**
 * Falls quickly, then gently: 1 at the start, 0.25 halfway and 0 at the end.
 */
const fading = (share: number) => (1 - share) ** 2;

/** Metal on metal: a bright scrape, then the ring. */
function clash(pitch: number, at: number, loud: number, dice: Dice): Part[] {
	// Both parts start together at the same loudness; the scrape is so short, 0.06 against 0.55,
	// that the ring is left standing alone.
	return [
		[rush(3000, 5200, 0.06, dice, 0.4, (share) => 1 - share), at, loud],
		[bell(pitch, 0.55, STEEL, 2), at, loud],
	];
}

/** Plucked notes one after the other, in half tones above the first. */
const notesOf = (
	first: number,
	steps: readonly number[],
	pace: number,
	dice: Dice,
): Part[] =>
	steps.map(
		(step, i): Part => [
			pluck(first * 2 ** (step / 12), 1, dice, { bright: 0.65, ring: 1.3 }),
			i * pace,
			0.5,
		],
	);

/** The first row whose word stands in the name. */
const recipes: readonly (readonly [words: RegExp, recipe: Recipe])[] = [
	[
		/attack|rush|charge/,
		(dice) => [
			0.9,
			[
				[drum(66, 0.7, dice), 0, 1],
				[drum(66, 0.7, dice), 0.16, 0.7],
				...clash(620, 0.2, 0.35, dice),
			],
		],
	],
	[
		/fight|blade|slash/,
		(dice) => [
			0.75,
			[
				[rush(900, 3200, 0.16, dice), 0, 0.8],
				...clash(dice.between(640, 780), 0.1, 0.6, dice),
			],
		],
	],
	[
		/bomb|stone|machine|shock/,
		(dice) => [
			1,
			[
				[drum(48, 1, dice, 0.9), 0, 1],
				[rush(500, 90, 0.8, dice, 0.6, fading), 0.01, 1],
			],
		],
	],
	[
		/thunder/,
		(dice) => [
			1.4,
			[
				[
					rush(
						2600,
						70,
						1.3,
						dice,
						0.5,
						(share) => fading(share) * (0.6 + 0.4 * Math.sin(share * 60)),
					),
					0,
					1,
				],
				[drum(42, 1, dice, 0.6), 0.05, 0.8],
			],
		],
	],
	[
		/bow|arrow/,
		(dice) => [
			0.5,
			[
				[pluck(150, 0.2, dice, { bright: 0.8, ring: 0.15 }), 0, 0.7],
				[rush(2600, 900, 0.3, dice, 0.2), 0.05, 0.6],
			],
		],
	],
	[
		/fire/,
		(dice) => [
			0.9,
			[
				[
					rush(
						300,
						900,
						0.9,
						dice,
						0.8,
						(share) =>
							Math.sin(Math.PI * share) * (0.7 + 0.3 * Math.sin(share * 90)),
					),
					0,
					1,
				],
			],
		],
	],
	[
		/water|flood/,
		(dice) => [
			1,
			[
				[rush(1400, 350, 1, dice, 0.5), 0, 1],
				...[0.1, 0.27, 0.44, 0.61].map(
					(at): Part => [bell(dice.between(500, 900), 0.12, [1]), at, 0.12],
				),
			],
		],
	],
	[
		/drum/,
		(dice) => [
			0.9,
			[0, 0.17, 0.3].map(
				(at, i): Part => [drum(70 - i * 4, 0.6, dice), at, 0.6 + 0.2 * i],
			),
		],
	],
	[
		/spell|plan|reincarnation|transfer|rebuild/,
		(dice) => [
			1.5,
			[
				...notesOf(523, [0, 2, 4, 7, 9], 0.07, dice),
				[bell(784, 1.4), 0.3, 0.2],
			],
		],
	],
	[
		/levelup|with/,
		(dice) => [
			1.6,
			[
				...notesOf(392, [0, 4, 7, 9, 12, 16], 0.09, dice),
				[bell(784, 1), 0.5, 0.25],
			],
		],
	],
	[
		/reap|collect|coin|buy/,
		(dice) => [
			0.6,
			Array.from(
				{ length: 7 },
				(_, i): Part => [
					bell(dice.between(2100, 3200), 0.25, COIN),
					i * 0.05 + dice.between(0, 0.02),
					0.3,
				],
			),
		],
	],
	[
		/strengthen|forge/,
		(dice) => [
			0.8,
			[...clash(880, 0, 0.8, dice), [drum(150, 0.15, dice, 0.7), 0, 0.7]],
		],
	],
	[/talk/, (dice) => [0.8, notesOf(294, [0, 5], 0.09, dice)]],
	[
		/adorn|pitch|choose/,
		(dice) => [
			0.6,
			[...notesOf(440, [0], 0, dice), [bell(1319, 0.4), 0.06, 0.2]],
		],
	],
	[
		/move/,
		(dice) => [
			0.5,
			[0, 0.13, 0.26].map((at): Part => [drum(120, 0.1, dice, 0.9), at, 0.5]),
		],
	],
];

/** A tap on wood. */
const tap: Recipe = (dice) => [
	0.15,
	[
		[drum(420, 0.08, dice, 0.5), 0, 0.6],
		[bell(840, 0.1, [1, 2.7]), 0, 0.3],
	],
];

/** How to make the sound that a name tells of. */
export const recipeOf = (name: string): Recipe | undefined =>
	recipes.find(([words]) => words.test(name))?.[1];

/** The sound of a name; an unknown one taps on wood. */
export function effect(name: string): Float32Array {
	// Words match anywhere in a name, in lower case only, and the order of the rows decides
	// between several: "fire_attack" gets the recipe for attack, because that row stands above the
	// one for fire. A name without a match falls back to the tap.
	const [seconds, parts] = (recipeOf(name) ?? tap)(new Dice(name));
	// Levelling comes last, so that it takes in the hall as well as the mixed parts; done earlier,
	// the hall would change the level again.
	return levelled(inHall(together(seconds, parts), 0.12));
}
