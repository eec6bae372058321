import { TableReader } from "./TableReader";
import type { NewGuideRow } from "./Tables";

/** Steps outside the sequence that every new player walks through. */
const SPECIAL = "nw";

/** Steps of the tutorial, named "group-step". */
export class NewGuideJson extends TableReader<NewGuideRow> {
	readonly dataMap: ReadonlyMap<string, NewGuideRow> = new Map(
		this.rows.map((row) => [row.ident, row]),
	);
	/** The sequence for new players in its order. */
	readonly allForceKeys: readonly string[] = [...this.dataMap.keys()]
		.filter((key) => groupOf(key) !== SPECIAL)
		.sort(compareSteps);
	readonly forceEndKey = this.allForceKeys.at(-1) ?? "";
	/** Steps of the sequence that bring rewards, in table order. */
	readonly rewardKeys: readonly string[] = this.rows
		.filter((row) => groupOf(row.ident) !== SPECIAL && row.rewardId)
		.map((row) => row.ident);
	/** Steps outside the sequence by their group. */
	readonly spedGuideConfigKeys: ReadonlyMap<string, readonly string[]> =
		new Map([
			[
				SPECIAL,
				[...this.dataMap.keys()].filter((key) => groupOf(key) === SPECIAL),
			],
		]);

	getLastSpeKey(group: string): string | undefined {
		return this.spedGuideConfigKeys.get(group)?.at(-1);
	}
}

const groupOf = (key: string) => key.split("-")[0];

const numbers = (key: string) =>
	key.split("-").map((part) => Number.parseInt(part, 10) || 0);

/** Above 0 when the first step comes after the second one. */
export function compareSteps(a: string, b: string): number {
	const [groupA = 0, stepA = 0] = numbers(a);
	const [groupB = 0, stepB = 0] = numbers(b);
	return groupA - groupB || stepA - stepB;
}
