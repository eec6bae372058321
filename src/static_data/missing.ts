import type { Form, Slip } from "./convert";

const named = new Set<string>();

/** Tells once that the tables lack something; whoever asked for it goes on without. */
export const nameMissing = (what: string): void =>
	tellOnce(what, `the tables lack ${what}`);

/** Tells of the first row in which a field is missing or has another type. */
export const nameSlip = (slip: Slip): void =>
	tellOnce(fieldOf(slip), `a slip in the tables: ${textOf(slip)}`);

function tellOnce(what: string, fault: string): void {
	if (named.has(what)) return;
	named.add(what);
	console.warn(fault);
}

/** How a place names a row by its id, or a field. */
export const stepTo = (key: string): string =>
	/^\d/.test(key) ? `#${key}` : key;

/** The same for all rows. */
export const fieldOf = ({ place }: Pick<Slip, "place">): string =>
	place.filter((step) => !step.startsWith("#")).join(" ");

export const textOf = (slip: Slip): string =>
	`${slip.place.join(" ")} is ${faultOf(slip)}`;

function faultOf({ form, value, isTwice }: Slip): string {
	if (isTwice) return "there twice";
	if (value === undefined) return "missing";
	const told = typeof value === "number" ? `${value}` : JSON.stringify(value);
	return `${told.slice(0, 40)}, not ${typeName(form)}`;
}

function typeName(form: Form): string {
	if (form === 0) return "a number";
	if (form === "") return "a text";
	if (form === "#") return 'a colour like "0xffcc66"';
	return form && "fields" in form ? "a row" : "rows";
}
