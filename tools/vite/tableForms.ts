import { readFileSync } from "node:fs";
import { type ESTree, type Plugin, parseSync } from "vite";
import {
	type Field,
	type Form,
	type Forms,
	fieldsIn,
} from "../../src/static_data/convert.ts";

type Type = ESTree.TSType;
/** What the parameters of a generic type stand for. */
type Scope = ReadonlyMap<string, Form>;

/** The type whose members are the table files. */
const ROOT = "TableFiles";

/**
 * Lets the client know at run time what the types of its tables say: a module of types that is imported with
 * "?forms" holds the form of each file.
 */
export const tableForms = (): Plugin => ({
	name: "table-forms",
	enforce: "pre",
	transform: (code, id) =>
		id.endsWith("?forms")
			? { code: `export default ${JSON.stringify(formsOf(code))}`, map: null }
			: undefined,
});

/** The forms for tools, which run without plugins. */
export const readForms = (): Forms =>
	formsOf(readFileSync("src/static_data/Tables.ts", "utf8"));

/** What the module of types says of each file. */
function formsOf(code: string): Forms {
	const types = new Map<string, ESTree.Declaration>();
	for (const { declaration } of parseSync("types.ts", code).program
		.body as readonly ESTree.ExportNamedDeclaration[])
		if (declaration && "id" in declaration && declaration.id)
			types.set(nameOf(declaration.id), declaration);

	const fieldsOf = (
		members: readonly ESTree.TSSignature[],
		scope: Scope,
	): Field[] =>
		members.flatMap((member) => {
			if (member.type !== "TSPropertySignature") return [];
			const name = nameOf(member.key);
			const form = formOf(member.typeAnnotation?.typeAnnotation, scope);
			return [member.optional ? [name, form, 1] : [name, form]];
		});

	const formOf = (type: Type | undefined, scope: Scope): Form => {
		switch (type?.type) {
			case "TSNumberKeyword":
				return 0;
			case "TSStringKeyword":
				return "";
			case "TSTypeLiteral":
				return { fields: fieldsOf(type.members, scope) };
			case "TSTypeOperator":
				return formOf(type.typeAnnotation, scope);
			case "TSArrayType":
				return { list: formOf(type.elementType, scope) };
			case "TSIntersectionType":
				return together(type.types.map((one) => formOf(one, scope)));
			case "TSTypeReference": {
				const name = nameOf(type.typeName);
				const given = type.typeArguments?.params.map((t) => formOf(t, scope));
				return scope.has(name) ? (scope.get(name) ?? null) : named(name, given);
			}
			case "TSUnknownKeyword":
			case undefined:
				return null;
			default:
				throw new Error(`A table can't hold a ${type?.type}`);
		}
	};

	const named = (name: string, given: readonly Form[] = []): Form => {
		const [first = null, second = null] = given;
		if (name === "Readonly") return first;
		if (name === "Color") return "#";
		// What has numbers for its keys counts from 0.
		if (name === "Record") return { rows: second, first: first === 0 ? 0 : 1 };
		const type = types.get(name);
		if (type?.type === "TSTypeAliasDeclaration") {
			const names = type.typeParameters?.params ?? [];
			const scope = new Map(
				names.map((one, i) => [nameOf(one.name), given[i] ?? null]),
			);
			return formOf(type.typeAnnotation, scope);
		}
		if (type?.type !== "TSInterfaceDeclaration")
			throw new Error(`A table can't have the type ${name}`);
		return together([
			...type.extends.map(({ expression }) => named(nameOf(expression))),
			{ fields: fieldsOf(type.body.body, new Map()) },
		]);
	};

	return Object.fromEntries(fieldsIn(named(ROOT)));
}

/** Several types at once. */
const together = (forms: readonly Form[]): Form => ({
	fields: forms.flatMap(fieldsIn),
});

/** Of an identifier, or of a field's name in quotes. */
const nameOf = (node: object): string =>
	String(("name" in node && node.name) || ("value" in node && node.value));
