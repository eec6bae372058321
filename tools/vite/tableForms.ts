import { type ESTree, type Plugin, parseSync } from "vite";
import type { Form } from "../../src/static_data/convert.ts";

type Type = ESTree.TSType;
/** What the parameters of a generic type stand for. */
type Scope = ReadonlyMap<string, Form | undefined>;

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

function formsOf(code: string): Form {
	const types = new Map<string, ESTree.Declaration>();
	for (const { declaration } of parseSync("types.ts", code).program
		.body as readonly ESTree.ExportNamedDeclaration[])
		if (declaration && "id" in declaration && declaration.id)
			types.set(nameOf(declaration.id), declaration);

	const fields = (members: readonly ESTree.TSSignature[], scope: Scope) => {
		const form: Record<string, Form> = {};
		for (const member of members) {
			if (member.type !== "TSPropertySignature") continue;
			const value = formOf(member.typeAnnotation?.typeAnnotation, scope);
			if (value === undefined) continue;
			form[nameOf(member.key)] = value === 0 && member.optional ? 1 : value;
		}
		return form;
	};

	/** Nothing for what may be anything. */
	const formOf = (type: Type | undefined, scope: Scope): Form | undefined => {
		switch (type?.type) {
			case "TSNumberKeyword":
				return 0;
			case "TSStringKeyword":
				return "";
			case "TSTypeLiteral":
				return fields(type.members, scope);
			case "TSTypeOperator":
				return formOf(type.typeAnnotation, scope);
			case "TSArrayType":
				return each(formOf(type.elementType, scope));
			case "TSIntersectionType":
				return Object.assign({}, ...type.types.map((t) => formOf(t, scope)));
			case "TSTypeReference": {
				const name = nameOf(type.typeName);
				const given = type.typeArguments?.params.map((t) => formOf(t, scope));
				return scope.has(name) ? scope.get(name) : named(name, given);
			}
			case "TSUnknownKeyword":
			case undefined:
				return undefined;
			default:
				throw new Error(`A table can't hold a ${type?.type}`);
		}
	};

	const named = (
		name: string,
		given: readonly (Form | undefined)[] = [],
	): Form | undefined => {
		if (name === "Readonly") return given[0];
		if (name === "Record") return each(given[1]);
		const type = types.get(name);
		if (type?.type === "TSTypeAliasDeclaration") {
			const names = type.typeParameters?.params ?? [];
			const scope = new Map(
				names.map((one, i) => [nameOf(one.name), given[i]]),
			);
			return formOf(type.typeAnnotation, scope);
		}
		if (type?.type !== "TSInterfaceDeclaration")
			throw new Error(`A table can't have the type ${name}`);
		return Object.assign(
			{},
			...type.extends.map(({ expression }) => named(nameOf(expression))),
			fields(type.body.body, new Map()),
		);
	};

	return named(ROOT) ?? {};
}

/** Of an identifier, or of a field's name in quotes. */
const nameOf = (node: object): string =>
	String(("name" in node && node.name) || ("value" in node && node.value));

const each = (form: Form | undefined): Form | undefined =>
	form === undefined ? undefined : [form];
