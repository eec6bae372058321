import { nameWrong } from "./missing";

/**
 * What a type says at run time: a number 0, one that may be missing 1, a text "", rows or a list [their form],
 * fields by name. What may be anything has no form.
 */
export type Form =
	0 | 1 | "" | readonly [Form] | { readonly [field: string]: Form };

/** Gives every value the type that the client expects: operators' tables write many numbers as texts. The place grows to table, row and field. */
export function convert(value: unknown, form: Form, place: string[]): unknown {
	if (form === "") return typeof value === "number" ? String(value) : value;
	if (typeof form === "number") return numberOf(value, form === 1, place);
	if (typeof value !== "object" || value === null) return value;
	const isAlike = Array.isArray(form);
	const content = value as Record<string, unknown>;
	for (const key of Object.keys(content)) {
		const inner = isAlike ? form[0] : (form as Record<string, Form>)[key];
		if (inner === undefined) continue;
		place.push(key);
		content[key] = convert(content[key], inner, place);
		place.pop();
	}
	return content;
}

function numberOf(
	value: unknown,
	isOptional: boolean,
	place: readonly string[],
): unknown {
	if (typeof value !== "string") return value;
	const number = value.trim() ? Number(value) : Number.NaN;
	if (!Number.isNaN(number)) return number;
	if (value.trim()) nameWrong(place.join(" "), value);
	return isOptional ? undefined : 0;
}
