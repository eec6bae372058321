import { CompetitionStatus as Status } from "#core/enum/CompetitionEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

/** Keys by round number from 1, the final: the round's name, and the screen's title. */
const ROUNDS = [
	["dialog.competition.text26", "competition.tip.1"],
	["dialog.competition.text25", "competition.tip.2"],
	["dialog.competition.text24", "competition.tip.3"],
	["dialog.competition.text23", "competition.tip.4"],
	["dialog.competition.text22", "competition.tip.5"],
	["dialog.competition.text21", "competition.tip.6"],
	["dialog.competition.text20", "competition.tip.7"],
	["dialog.competition.text19", "competition.tip.87"],
] as const;

/** The first stage's matches have the numbers from 8 on. */
export function roundName(round: number): string {
	const key = ROUNDS[Math.min(round, Status.First) - 1]?.[0];
	return key ? lang(key) : "";
}

export const setName = (set: number): string => lang("competition.tip.10", set);

/** Empty while the contest is closed. */
export function competitionTitle(status: number, set: number): string {
	const key = ROUNDS[status - 1]?.[1];
	return key ? lang(key) + setName(set) : "";
}

/** The first and the last level of a zone; the high one has no end. */
export function zoneBounds(
	zone: number,
): [first: number | string, last: number | string] {
	const { matchLevel } = app.role.competition;
	const next = matchLevel[zone];
	return [matchLevel[zone - 1] ?? "", next === undefined ? "" : next - 1];
}
