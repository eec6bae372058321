import { legions, people } from "../../../content/people.json";
import type { Player } from "../../players";

/** The sample people's fellowships serve as guilds in the old world and as legions on the season map. */
export type Fellowship = (typeof legions)[number];

export const fellowships: readonly Fellowship[] = legions;

/** The best one of a country, which its roles belong to. */
export const fellowshipOf = (country: number): Fellowship =>
	legions.find((one) => one.country === country) ?? (legions[0] as Fellowship);

/** The fellowship of one of the sample people. */
export function fellowshipOfRival(id: number): Fellowship | undefined {
	const { legion } = people.find((one) => one.id === id) ?? {};
	return legions.find((one) => one.id === legion);
}

export const fellowsOf = ({ id }: Fellowship): Player[] =>
	people.filter(({ legion }) => legion === id);
