import { readdirSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { type ESTree, parseSync, Visitor } from "vite";

export type Node = ESTree.Node;
export type Func = ESTree.Function | ESTree.ArrowFunctionExpression;

/** Leads from a value into it: names of members, "*" for any of them, "()" for what a function returns. */
export type Steps = readonly string[];

/** An expression, and where it stands. */
export interface Place {
	readonly node: Node;
	readonly scope: Scope;
}

/** Where a name has its value from. */
export type Origin =
	| (Place & { readonly steps: Steps })
	| {
			readonly parameterOf: Func;
			readonly index: number;
			readonly steps: Steps;
			readonly usual: Node | undefined;
	  }
	| { readonly path: string; readonly name: string };

/** A call of a function or, with `props`, the use of a component. */
interface Call {
	readonly name: string | undefined;
	/** The object whose method is called. */
	readonly on?: Node;
	/** For a component, whole sets of properties. */
	readonly args: readonly Node[];
	/** What a component is given one by one. */
	readonly props?: ReadonlyMap<string, Node>;
	readonly scope: Scope;
}

/** A module, or a function inside it. */
export class Scope {
	readonly names = new Map<string, Origin>();
	/** What the function may return. */
	readonly results: Node[] = [];

	constructor(
		readonly module: Module,
		readonly outer?: Scope,
	) {}

	find(name: string): readonly [Origin, Scope] | undefined {
		const origin = this.names.get(name);
		return origin ? [origin, this] : this.outer?.find(name);
	}
}

/** What is written in one file. */
export class Module {
	readonly scope = new Scope(this);
	/** The names by which functions are called, and what is inside them. */
	readonly functionNames = new Map<Node, string>();
	readonly functions = new Map<Node, Scope>();
	readonly calls: Call[] = [];
	/** The same by the functions, and names of functions, that are called or handed over. */
	readonly callsWith = new Map<Node | string, Call[]>();
	/** Whatever is set as a member of that name: in objects, classes, elements and by assignment. */
	readonly members = new Map<string, Place[]>();
	/** Texts, and expressions that put texts together. */
	readonly texts: Place[] = [];
	readonly importers: Module[] = [];
	readonly imported: Module[] = [];

	constructor(readonly path: string) {}

	addCall(call: Call): void {
		this.calls.push(call);
		const handed = call.args.map((arg) =>
			arg.type === "Identifier" ? arg.name : arg,
		);
		for (const key of new Set([call.name ?? "", ...handed])) {
			const calls = this.callsWith.get(key);
			if (calls) calls.push(call);
			else this.callsWith.set(key, [call]);
		}
	}

	/** The modules in which something may be handed to what this one holds. */
	get near(): readonly Module[] {
		return [this, ...this.importers];
	}
}

/** The modules of the client, ready to be asked where values come from. */
export function readModules(folder: string): ReadonlyMap<string, Module> {
	const modules = new Map(
		readdirSync(folder, { recursive: true, encoding: "utf8" })
			.filter((file) => /(?<!\.(test|samples))\.tsx?$/.test(file))
			.map((file) => {
				const path = join(folder, file).replaceAll("\\", "/");
				return [withoutEnding(path), new Module(path)];
			}),
	);
	for (const module of modules.values())
		for (const path of read(module)) {
			const imported = modules.get(path);
			if (!imported) continue;
			imported.importers.push(module);
			module.imported.push(imported);
		}
	return modules;
}

/** Paths of nodes may look like those of pictures. */
const FINDS_NODE = /^(find|need|part)$/;

const withoutEnding = (path: string) => path.replace(/\.tsx?$/, "");

/** Fills in what the module's file says, and returns the paths that it imports. */
function read(module: Module): Set<string> {
	const { path, functions, functionNames, members, texts } = module;
	const imports = new Set<string>();
	const nodePaths = new Set<Node>();
	let scope = module.scope;
	let textEnd = 0;

	const setMember = (key: Node | null, node: Node | null) => {
		const name = key && nameOf(key);
		if (!name || !node) return;
		members.set(name, [...(members.get(name) ?? []), { node, scope }]);
		if (isFunction(node)) functionNames.set(node, name);
	};
	const enter = (node: Func) => {
		const inner = new Scope(module, scope);
		functions.set(node, inner);
		if (node.id) {
			functionNames.set(node, node.id.name);
			scope.names.set(node.id.name, { node, scope, steps: [] });
		}
		if (node.body && node.body.type !== "BlockStatement")
			inner.results.push(node.body);
		for (const [index, parameter] of node.params.entries())
			bind(parameter, [], undefined, (name, steps, usual) =>
				inner.names.set(name, { parameterOf: node, index, steps, usual }),
			);
		scope = inner;
	};
	const leave = () => {
		scope = scope.outer ?? scope;
	};
	const call = (node: ESTree.CallExpression | ESTree.NewExpression) => {
		const { callee, arguments: args } = node;
		const on = callee.type === "MemberExpression" ? callee.object : undefined;
		const name = nameOf(callee);
		if (args[0] && FINDS_NODE.test(name ?? "")) nodePaths.add(args[0]);
		module.addCall({ name, on, args, scope });
	};
	const text = (node: Node) => {
		// The parts of an expression belong to it.
		if (node.start < textEnd || nodePaths.has(node)) return;
		textEnd = node.end;
		texts.push({ node, scope });
	};

	new Visitor({
		ImportDeclaration(node) {
			const from = resolve(path, node.source.value);
			imports.add(from);
			for (const { local, ...imported } of node.specifiers) {
				const name = "imported" in imported ? nameOf(imported.imported) : "";
				scope.names.set(local.name, { path: from, name: name ?? "" });
			}
		},
		VariableDeclarator({ id, init }) {
			if (!init) return;
			if (id.type === "Identifier" && isFunction(init))
				functionNames.set(init, id.name);
			bind(id, [], undefined, (name, steps) =>
				scope.names.set(name, { node: init, scope, steps }),
			);
		},
		ForOfStatement({ left, right }) {
			if (left.type === "VariableDeclaration" && left.declarations[0])
				bind(left.declarations[0].id, ["*"], undefined, (name, steps) =>
					scope.names.set(name, { node: right, scope, steps }),
				);
		},
		ClassDeclaration(node) {
			if (node.id) scope.names.set(node.id.name, { node, scope, steps: [] });
		},
		TSEnumDeclaration(node) {
			scope.names.set(node.id.name, { node, scope, steps: [] });
		},
		Property: ({ key, value }) => setMember(key, value),
		PropertyDefinition: ({ key, value }) => setMember(key, value),
		MethodDefinition: ({ key, value }) => setMember(key, value),
		AssignmentExpression: ({ left, right }) =>
			setMember(left.type === "MemberExpression" ? left.property : left, right),
		CallExpression: call,
		NewExpression: call,
		JSXOpeningElement(node) {
			const props = new Map<string, Node>();
			const spreads: Node[] = [];
			for (const attribute of node.attributes) {
				if (attribute.type === "JSXSpreadAttribute")
					spreads.push(attribute.argument);
				if (attribute.type !== "JSXAttribute") continue;
				const { name, value } = attribute;
				const given =
					value?.type === "JSXExpressionContainer" ? value.expression : value;
				setMember(name, given);
				if (given) props.set(String(name.name), given);
			}
			module.addCall({ name: nameOf(node.name), args: spreads, props, scope });
		},
		ReturnStatement({ argument }) {
			if (argument) scope.results.push(argument);
		},
		FunctionDeclaration: enter,
		"FunctionDeclaration:exit": leave,
		FunctionExpression: enter,
		"FunctionExpression:exit": leave,
		ArrowFunctionExpression: enter,
		"ArrowFunctionExpression:exit": leave,
		TemplateLiteral: text,
		Literal: text,
		BinaryExpression(node) {
			if (node.operator === "+") text(node);
		},
		MemberExpression(node) {
			if (node.object.type === "Identifier") text(node);
		},
	}).visit(parseSync(path, readFileSync(path, "utf8")).program);
	return imports;
}

/** "#utils/ui" and "../ui" as a path below the project. */
function resolve(from: string, source: string): string {
	if (source.startsWith("."))
		return withoutEnding(join(dirname(from), source).replaceAll("\\", "/"));
	return source.replace(/^#look/, "src/core/look").replace(/^#/, "src/");
}

/** Tells of each name in a pattern how it lies in the value. */
function bind(
	pattern: Node | null,
	steps: Steps,
	usual: Node | undefined,
	found: (name: string, steps: Steps, usual: Node | undefined) => void,
): void {
	switch (pattern?.type) {
		case "Identifier":
			found(pattern.name, steps, usual);
			break;
		case "AssignmentPattern":
			bind(pattern.left, steps, pattern.right, found);
			break;
		case "TSParameterProperty":
			bind(pattern.parameter, steps, usual, found);
			break;
		case "ArrayPattern":
			for (const [i, element] of pattern.elements.entries())
				bind(element, [...steps, String(i)], usual, found);
			break;
		case "ObjectPattern":
			for (const part of pattern.properties)
				if (part.type === "Property")
					bind(part.value, [...steps, nameOf(part.key) ?? "*"], usual, found);
				else bind(part.argument, steps, usual, found);
	}
}

const isFunction = (node: Node): node is Func =>
	/^(Function|ArrowFunction)/.test(node.type);

/** The name that a key, a callee or an element is written with. */
export function nameOf(node: Node): string | undefined {
	switch (node.type) {
		case "Identifier":
		case "JSXIdentifier":
		case "PrivateIdentifier":
			return node.name;
		case "Literal":
			return String(node.value);
		case "MemberExpression":
			return nameOf(node.property);
		case "ChainExpression":
			return nameOf(node.expression);
		default:
			return undefined;
	}
}
