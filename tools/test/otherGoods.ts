import { allActivities } from "#sandbox/server/features/activities/schedule";

/** Days of the longest rounds; what runs longer never has a next one. */
const LONGEST_ROUND = 28;

/** Lets the next rounds of all activities offer their goods in other places. */
export function exchangeGoods(): void {
	for (const { days, text } of allActivities.values())
		if (days <= LONGEST_ROUND) moveOn(text);
}

/** Moves the entries of a table by one place, or of the tables that it names. */
function moveOn(value: unknown): void {
	if (!isTable(value)) return;
	const keys = Object.keys(value);
	const parts = Object.values(value);
	const isList = Array.isArray(value)
		? parts.every(isTable)
		: keys.every((key) => /^\d+$/.test(key)) && parts.every(hasTables);
	if (isList)
		for (const [i, key] of keys.entries())
			value[key] = parts[(i + 1) % parts.length];
	else for (const part of parts) moveOn(part);
}

const isTable = (value: unknown): value is Record<string, unknown> =>
	typeof value === "object" && value !== null;

/** Amounts by their kinds have lists of numbers, and stay what they are. */
const hasTables = (value: unknown): boolean =>
	isTable(value) &&
	!(Array.isArray(value) && value.every((part) => !isTable(part)));
