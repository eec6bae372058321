/** What a type says at run time: a number 0, a text "", a colour "#", anything null. */
export type Form =
	| 0
	| ""
	| "#"
	| null
	| { readonly list: Form }
	/** By id. A list of them has the ids in it, or counts from `first`. */
	| { readonly rows: Form; readonly first: number }
	| { readonly fields: readonly Field[] };

export type Field = readonly [name: string, form: Form, isOptional?: 1];

/** A value that is missing, or of another type than its form says. */
export interface Slip {
	/** The way to it: fields by their names, rows by "#" and their ids. */
	readonly place: readonly string[];
	readonly form: Form;
	readonly value?: unknown;
	/** A row without sub-rows gives, shows or says nothing there. */
	readonly isHarmless?: boolean;
	/** Another row of the list has the same id: only the last one counts. */
	readonly isTwice?: boolean;
}

export type Tell = (slip: Slip) => void;

/** The form of each file. Files of one folder are alike, and have the folder's name. */
export type Forms = Readonly<Record<string, Form>>;

type Content = Record<string, unknown>;

/** Converts a whole file. */
export const convertFile = (
	name: string,
	content: unknown,
	forms: Forms,
	tell: Tell,
): unknown =>
	convert(
		content,
		forms[name] ?? forms[name.slice(0, name.indexOf("/") + 1)] ?? null,
		[name],
		tell,
	);

/**
 * Gives every value the type that the client expects: operators' tables write many numbers as texts, and
 * sub-rows as a list or by id. In place of a wrong or missing value comes an empty one.
 */
function convert(
	value: unknown,
	form: Form,
	place: string[],
	tell: Tell,
): unknown {
	if (form === null) return value;
	const typed = value === null ? undefined : read(value, form, place, tell);
	if (typed !== undefined) return typed;
	tell({ place, form, value: value ?? undefined });
	return emptyOf(form);
}

/** Nothing when it has another type. */
function read(
	value: unknown,
	form: NonNullable<Form>,
	place: string[],
	tell: Tell,
): unknown {
	if (value === undefined) return undefined;
	if (form === 0) return numberIn(value);
	if (form === "") return typeof value === "object" ? undefined : String(value);
	if (form === "#") return colorIn(value);
	if (value === "" && !("fields" in form)) return emptyOf(form);
	if (typeof value !== "object" || !value) return undefined;
	if ("fields" in form) {
		if (Array.isArray(value)) return undefined;
		return readFields(value as Content, form.fields, place, tell);
	}
	const isList = "list" in form;
	const inner = isList ? form.list : form.rows;
	const isSingleRow =
		isList &&
		!Array.isArray(value) &&
		fieldsIn(inner).some(([name]) => name in value);
	if (isSingleRow) return undefined;
	const rows = (
		isList === Array.isArray(value)
			? value
			: isList
				? Object.values(value as Content)
				: byId(value as readonly unknown[], form.first, (id) =>
						tell({ place: [...place, `#${id}`], form, isTwice: true }),
					)
	) as Content;
	if (inner === null) return rows;
	for (const key of Object.keys(rows)) {
		place.push(`#${key}`);
		rows[key] = convert(rows[key], inner, place, tell);
		place.pop();
	}
	return rows;
}

/** Nothing unless it is the form of a row. */
export const fieldsIn = (form: Form): readonly Field[] =>
	form && typeof form === "object" && "fields" in form ? form.fields : [];

function readFields(
	content: Content,
	fields: readonly Field[],
	place: string[],
	tell: Tell,
): Content {
	// What holds nothing else isn't a row, but the way to them.
	const isRow = place.length > 1 && fields.length > 1;
	for (const [name, form, isOptional] of fields) {
		const value = content[name] ?? undefined;
		const isEmpty = value === "" && (form === 0 || form === "#");
		if (isOptional && (isEmpty || value === undefined)) {
			if (name in content) content[name] = undefined;
			continue;
		}
		place.push(name);
		// Without a price, things would look free.
		const isHarmless = isRow && isOfRows(form) && name !== "Cost";
		if (value === undefined && isHarmless) {
			content[name] = emptyOf(form);
			tell({ place, form, isHarmless });
		} else content[name] = convert(value, form, place, tell);
		place.pop();
	}
	return content;
}

function byId(
	list: readonly unknown[],
	first: number,
	onTwice: (id: number) => void,
): Content {
	const rows: Content = {};
	for (const [i, row] of list.entries()) {
		const id = (row as { ident?: number } | null)?.ident ?? first + i;
		if (id in rows) onTwice(id);
		rows[id] = row;
	}
	return rows;
}

/** A text without a number in it is none, and an empty one 0. What is too large for a number is none either. */
function numberIn(value: unknown): number | undefined {
	const number = typeof value === "string" ? Number(value) : value;
	return Number.isFinite(number) ? (number as number) : undefined;
}

/** Some write "#" in place of "0x". */
function colorIn(value: unknown): string | undefined {
	const [, digits] = /^(?:0x|#)([\da-f]{6})$/i.exec(String(value)) ?? [];
	return digits && `0x${digits}`;
}

const isOfRows = (form: Form): boolean =>
	typeof form === "object" && form !== null && !("fields" in form);

function emptyOf(form: Form): unknown {
	if (form === "#") return "0xffffff";
	if (form === null || typeof form !== "object") return form;
	if ("list" in form) return [];
	if ("rows" in form) return {};
	return readFields({}, form.fields, [], () => {});
}
