import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";

// The drill of purple children, as the screens and the server share it. Prices are gold.

/** A day. */
export const FREE_DRILLS = 5;
/** Of each further drill, on top of what the teacher takes. */
export const FORCED_DRILL_PRICE = 50;
/** Without a free dig. */
export const PURPLE_DIG_PRICE = 200;
/** So many digs bring an achievement at the latest. */
export const DIGS_TO_ACHIEVEMENT = 240;

/** What ends the weapon's cool-down. */
export const weaponCdPrice = (seconds: number): number =>
	Math.ceil(seconds / 600);

/** What a drill takes and brings. */
const lesson = (
	quality: number,
	[gold, lotus, ganoderma, polygonum]: readonly [
		number,
		number,
		number,
		number,
	],
	[attribute, growth, soldiers]: readonly [number, number, number],
) => ({
	quality,
	gold,
	herbs: [
		{ kind: Kind.SNOW_LOTUS, amount: lotus },
		{ kind: Kind.GANODERMA, amount: ganoderma },
		{ kind: Kind.POLYGONUM_MULTIFLORUM, amount: polygonum },
	],
	gains: { attribute, growth, soldiers },
});
export type DrillLesson = ReturnType<typeof lesson>;

const BEST = [
	[100, 480, 192, 56],
	[0.48, 0.012, 200],
] as const;
const LESSONS: readonly DrillLesson[] = [
	lesson(QUALITY_TYPE.QUALITY_7, ...BEST),
	lesson(QUALITY_TYPE.QUALITY_6, ...BEST),
	lesson(QUALITY_TYPE.QUALITY_5, [0, 240, 96, 28], [0.36, 0.009, 0]),
	lesson(QUALITY_TYPE.QUALITY_3, [0, 120, 48, 14], [0.288, 0.0072, 0]),
	lesson(QUALITY_TYPE.QUALITY_2, [0, 60, 24, 7], [0.24, 0.006, 0]),
];

/** By the quality of the teacher. What others take and bring, only the server knows. */
export const lessonOf = (quality: number): DrillLesson | undefined =>
	LESSONS.find((one) => one.quality === quality);

/** As far as it is known: the drill after so many today, with what it costs beyond the free ones. */
export const drillPrice = (lesson: DrillLesson | undefined, today: number) => [
	{
		kind: Kind.GOLD,
		amount:
			(lesson?.gold ?? 0) + (today < FREE_DRILLS ? 0 : FORCED_DRILL_PRICE),
	},
	...(lesson?.herbs ?? []),
];

/** Of what passes the cap, so much counts. */
const BEYOND_CAP = 0.1;

/** How much of a gain counts, and how much of it lies beyond the cap. */
export function drillGain(
	gain: number,
	{ cur, max }: { readonly cur: number; readonly max: number },
): { gained: number; beyond: number } {
	const excess = Number((gain + cur - max).toFixed(5));
	const beyond = Math.min(gain, Math.max(0, excess));
	return { gained: gain - beyond * (1 - BEYOND_CAP), beyond };
}
