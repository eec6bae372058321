import {
	RoundStage,
	CompetitionStatus as Status,
} from "#core/enum/CompetitionEnum";
import { sum } from "#utils/sum";

/** Points that a cheer takes from the second set on. */
export const cheerPrice = (isLocal: boolean): number => (isLocal ? 75 : 150);

/** The sets of a match in a stage. */
export const setsOf = (status: number, isLocal: boolean): number =>
	!isLocal && (status === Status.Final || status === Status.Top4) ? 5 : 3;

/** Each step of the attack level makes the attacker's side five percent dearer. */
export const robStep = (level: number): number =>
	2 * Math.floor(level / 5) + Number(level % 5 !== 0);

/** The zone of a level, by the first levels of the three. */
export const zoneOf = (level: number, matchLevel: readonly number[]): number =>
	matchLevel.filter((first) => level >= first).length;

/** The set, from 1, that runs so many seconds after a stage began, its `RoundStage`, and the seconds left of that. */
export function setAt(
	elapsed: number,
	stageTimes: readonly number[],
	sets: number,
): { round: number; roundStage: number; left: number } {
	const length = sum(stageTimes);
	if (elapsed < 0 || !length)
		return { round: 1, roundStage: RoundStage.NONE, left: 0 };
	if (elapsed >= length * sets)
		return { round: sets, roundStage: RoundStage.NONE, left: 0 };
	let left = -(elapsed % length);
	const index = stageTimes.findIndex((seconds) => {
		left += seconds;
		return left > 0;
	});
	return {
		round: Math.floor(elapsed / length) + 1,
		roundStage: RoundStage.READY + index,
		left,
	};
}

/** Whether the bit of a set, from 1, is on. */
export const hasSet = (bits: number, set: number): boolean =>
	((bits >> (set - 1)) & 1) === 1;

/** The goods of an exchange list: groups of entries, both by key. */
export type ExchangeRules = Readonly<
	Record<string, Readonly<Record<string, ExchangeEntry>>>
>;

export interface ExchangeEntry {
	/** The price, in either kind of points. */
	readonly integral: number;
	/** How often it may be bought. */
	readonly count: number;
	readonly reward: readonly [type: number, id: number, count: number];
}

export const exchangeEntry = (
	rules: ExchangeRules | null | undefined,
	ident: number,
	index: number,
): ExchangeEntry | undefined => Object.values(rules?.[ident] ?? {})[index];
