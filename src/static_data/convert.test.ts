/*
 * Checks `convertFile` in two ways. Each sandbox table is read as it is and once more with its
 * sub-rows reshaped by `turned`; both must give the same result and tell no slip. A small row then
 * shows how null and an empty number are taken.
 */
import { expect, it } from "vitest";
import { table, tableNames } from "#sandbox/content/pack";
import { convertFile, type Form, type Tell } from "./convert";
import { textOf } from "./missing";
import type { Tables } from "./Tables";
import forms from "./Tables.ts?forms";

interface Row {
	readonly ident?: number;
}

/** Writes lists by id, and rows in lists unless their keys tell what is nowhere else. */
function turned(value: unknown, form: Form): unknown {
	if (typeof value !== "object" || !value) return value;
	if (typeof form !== "object" || !form) return value;
	if ("fields" in form)
		return Object.fromEntries(
			Object.entries(value).map(([name, inner]) => {
				const [, field = null] =
					form.fields.find(([one]) => one === name) ?? [];
				return [name, turned(inner, field)];
			}),
		);
	const inner = "list" in form ? form.list : form.rows;
	const rows = Object.entries(value).map(
		([key, row]) => [key, turned(row, inner)] as const,
	);
	// `byId` gives a listed row its `ident`, or else `first` plus its position, so a list is
	// written only when that gives back the same keys. Keys 1 and 3 without idents stay an object,
	// as 3 would be read as 2.
	const isCounted =
		"rows" in form &&
		rows.every(
			([key, row], i) => key === String((row as Row)?.ident ?? form.first + i),
		);
	return isCounted ? rows.map(([, row]) => row) : Object.fromEntries(rows);
}

it("reads sub-rows in lists and by id, in every table", () => {
	const slips: string[] = [];
	const tell: Tell = (slip) => slips.push(textOf(slip));
	for (const name of tableNames()) {
		// Conversion writes into the content it gets, so each reading parses its own copy.
		const text = JSON.stringify(table(name as "Items"));
		const read = (content: unknown) => convertFile(name, content, forms, tell);
		const form = forms[name] ?? null;
		expect(read(turned(JSON.parse(text), form))).toEqual(
			read(JSON.parse(text)),
		);
	}
	expect(slips).toEqual([]);
});

it("takes null and an empty number for what may be missing", () => {
	const tell: Tell = (slip) => expect(textOf(slip)).toMatch(/ is missing$/);
	const row = { price: null, increase: "", Reward: null };
	const read = convertFile("Items", { Items: { 1: row } }, forms, tell);
	const { price, increase, Reward } = (read as Tables["Items"]).Items[1] ?? {};
	expect([price, increase, Reward]).toEqual([undefined, undefined, undefined]);
});
