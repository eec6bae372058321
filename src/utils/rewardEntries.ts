import { isItemKind } from "./GoodsItems";
import { isRecord } from "./isRecord";

/** Some goods that an activity gives or takes. */
export interface RewardEntry {
	readonly type: number;
	/** The item's row; 0 for a resource. */
	readonly id: number;
	readonly num: number;
	/** The amount counts once for each level of the role. */
	readonly perLevel: boolean;
}

/**
 * Reads rewards that are keyed by their kind of goods. Each kind has a pair, or
 * a list of pairs or of `{id, count}`. An item's pair is [id, count]; a
 * resource's begins with the amount, and with `flagged` a 1 behind it means "per level".
 */
export function keyedEntries(rewards: object, flagged = false): RewardEntry[] {
	return Object.entries(rewards).flatMap(([kind, value]) => {
		const parts: unknown[] = typeof value[0] === "number" ? [value] : value;
		return parts.map((part) => entryOf(Number(kind), part, flagged));
	});
}

/** Reads [kind, id, amount, per-level flag], of which the last ones may be missing. */
export function fullEntry(entry: readonly number[]): RewardEntry {
	const [type = 0, id = 0, num = 0, flag = 0] = entry;
	return { type, id, num, perLevel: flag === 1 };
}

function entryOf(type: number, part: unknown, flagged: boolean): RewardEntry {
	if (isRecord(part))
		return fullEntry([type, Number(part.id), Number(part.count ?? 1)]);
	const numbers = part as readonly number[];
	if (numbers.length > 2) return fullEntry(numbers);
	const [first = 0, second = 0] = numbers;
	return isItemKind(type)
		? fullEntry([type, first, second || 1])
		: fullEntry([type, 0, first, flagged ? second : 0]);
}
