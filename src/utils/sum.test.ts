/*
 * Checks sum with and without a callback.
 */
import { expect, test } from "vitest";
import { sum } from "./sum";

test("adds up numbers, and what is there of each entry", () => {
	expect(sum([1, 2.5])).toBe(3.5);
	expect(sum(new Set<number>())).toBe(0);
	// 1 + 0 + 2: the empty text gives undefined, which counts as 0.
	expect(sum(["2", "", "30"], (text) => text.length || undefined)).toBe(3);
});
