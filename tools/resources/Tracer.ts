import type { ESTree } from "vite";
import {
	type Func,
	type Module,
	type Node,
	nameOf,
	type Origin,
	type Scope,
	type Steps,
} from "./Sources";

/** Stands for whatever the source doesn't tell: a row's field, a number from the server. */
export const UNKNOWN = "*";

/** The step from a function to what it returns. */
const RESULT = "()";

/** The step from an object to the names of its members. */
const NAMES = "{}";

/** Kinds, grades, levels: a number that nobody knows is mostly a small one. */
export const SMALL: readonly string[] = Array.from(
	{ length: 20 },
	(_, number) => String(number),
);

/** A value comes from near by. */
const FARTHEST = 18;
/** What may be so much may be anything. */
const TOO_MANY = 200;
/** What can be a part of a path. */
const PART = /^[\w./-]*$/;

/** What pictures and atlases begin with. */
export const ROOT = /^(anim|effect|enterEffect|images|ui)\//;
/** The start of a path, a whole path that comes from a table, or two that met by chance. */
const NO_PATH =
	/\/$|\/_|\.(?!png$)|^images\/\*|(?<=.)images\/|(?<!^images\/)MapBg\/|(?<!^|^effect\/)ui\//;

/** These give back a part of what they are called on, or the same in another form. */
const HANDS_ON =
	/^(filter|join|padStart|replace|replaceAll|slice|sort|toReversed|toSorted|toString|trim)$/;

type Found = Iterable<string>;

/** Follows values through the source, back to the texts and numbers that are written there. */
export class Tracer {
	private depth = 0;

	constructor(private readonly modules: ReadonlyMap<string, Module>) {}

	/** All that an expression may be as a text; parts that nobody knows are `UNKNOWN`. */
	textsOf(node: Node, scope: Scope): readonly string[] {
		const found = [...this.reach(node, scope, [])];
		return found.length && found.length < TOO_MANY ? found : [UNKNOWN];
	}

	/** The resource paths that an expression may come to; none when it is anything else. */
	pathsIn(node: Node, scope: Scope): readonly string[] {
		if (!ROOT.test(this.beginning(node, scope))) return [];
		return this.textsOf(node, scope).filter(
			(path) => ROOT.test(path) && !NO_PATH.test(path),
		);
	}

	/** What a text begins with, as far as that is written out. */
	private beginning(node: Node | undefined, scope: Scope, far = 0): string {
		if (far > FARTHEST) return "";
		switch (node?.type) {
			case "Literal":
				return String(node.value);
			case "TemplateLiteral":
				return (
					node.quasis[0]?.value.cooked ||
					this.beginning(node.expressions[0], scope, far + 1)
				);
			case "BinaryExpression":
				return this.beginning(node.left, scope, far + 1);
			case "Identifier": {
				const [origin] = scope.find(node.name) ?? [];
				if (origin && "node" in origin && nameOf(origin.node) === "MavoPath")
					return this.textsOf(node, scope)[0] ?? "";
				return origin && "node" in origin && !origin.steps.length
					? this.beginning(origin.node, origin.scope, far + 1)
					: "";
			}
			case "CallExpression": {
				const [origin] = scope.find(nameOf(node.callee) ?? "") ?? [];
				const inner =
					origin && "node" in origin
						? scope.module.functions.get(origin.node)
						: undefined;
				return inner ? this.beginning(inner.results[0], inner, far + 1) : "";
			}
			case "MemberExpression":
				return nameOf(node.object) === "MavoPath"
					? (this.textsOf(node, scope)[0] ?? "")
					: "";
			default:
				return "";
		}
	}

	/** What lies at the end of the steps, from the value of an expression on. */
	private reach(
		node: Node | null | undefined,
		scope: Scope,
		steps: Steps,
	): Found {
		if (!node || this.depth === FARTHEST) return [];
		this.depth++;
		const found = new Set(this.follow(node, scope, steps));
		this.depth--;
		return found;
	}

	private *follow(node: Node, scope: Scope, steps: Steps): Found {
		const go = (next: Node | null | undefined, way = steps) =>
			this.reach(next, scope, way);
		const [step, ...rest] = steps;
		switch (node.type) {
			case "Literal":
				if (!steps.length && PART.test(String(node.value)))
					yield String(node.value);
				return;
			case "TemplateLiteral":
				yield* this.joined(
					node.quasis.flatMap((text, i) => [
						[text.value.cooked ?? ""],
						...(node.expressions[i]
							? [this.textsOf(node.expressions[i], scope)]
							: []),
					]),
				);
				return;
			case "BinaryExpression": {
				if (node.operator !== "+") return;
				const [left, right] = [node.left, node.right].map((part) =>
					this.textsOf(part, scope),
				) as [readonly string[], readonly string[]];
				yield* isNumber(left) && isNumber(right)
					? left.flatMap((a) => right.flatMap((b) => sums(a, b)))
					: this.joined([left, right]);
				return;
			}
			case "ConditionalExpression":
				yield* this.orUnknown(go(node.consequent), steps);
				yield* this.orUnknown(go(node.alternate), steps);
				return;
			case "LogicalExpression":
				if (node.operator !== "&&") yield* go(node.left);
				if (!isEmpty(node.right)) yield* go(node.right);
				return;
			case "AwaitExpression":
				yield* go(node.argument);
				return;
			case "ParenthesizedExpression":
			case "ChainExpression":
			case "TSAsExpression":
			case "TSNonNullExpression":
			case "TSSatisfiesExpression":
				yield* go(node.expression);
				return;
			case "Identifier": {
				const [origin, at] = scope.find(node.name) ?? [];
				if (origin && at) yield* this.from(origin, at, steps);
				return;
			}
			case "ObjectExpression":
				for (const part of node.properties)
					if (part.type === "SpreadElement") yield* go(part.argument);
					else if (step === NAMES) yield nameOf(part.key) ?? UNKNOWN;
					else if (part.computed || fits(nameOf(part.key), step))
						yield* go(part.value, rest);
				return;
			case "ArrayExpression":
				for (const [i, part] of node.elements.entries())
					if (part?.type === "SpreadElement") yield* go(part.argument);
					else if (fits(String(i), step)) yield* go(part, rest);
				return;
			case "TSEnumDeclaration":
				for (const [i, { id, initializer }] of node.body.members.entries())
					if (fits(nameOf(id), step))
						yield* initializer ? go(initializer, rest) : [String(i)];
				return;
			case "ClassDeclaration":
				for (const part of node.body.body)
					if ("key" in part && fits(nameOf(part.key), step))
						yield* go(
							part.value,
							part.type === "MethodDefinition" && part.kind === "get"
								? [RESULT, ...rest]
								: rest,
						);
				return;
			case "MemberExpression": {
				const isKnown = !node.computed || node.property.type === "Literal";
				const name = (isKnown && nameOf(node.property)) || "*";
				const found = new Set(go(node.object, [name, ...steps]));
				yield* found;
				if (!found.size && !node.computed)
					yield* this.members(name, scope, steps);
				return;
			}
			case "NewExpression":
				yield* go(node.arguments[0]);
				return;
			case "CallExpression":
				yield* this.resultOf(node, scope, steps);
				return;
			case "FunctionDeclaration":
			case "FunctionExpression":
			case "ArrowFunctionExpression": {
				const inner = scope.module.functions.get(node);
				if (inner && step === RESULT)
					for (const result of inner.results)
						yield* this.reach(result, inner, rest);
			}
		}
	}

	/** What lies in the result of a call. The methods of texts, lists and maps are known by their names. */
	private *resultOf(
		{ callee, arguments: args }: ESTree.CallExpression,
		scope: Scope,
		steps: Steps,
	): Found {
		const go = (next: Node | undefined, way = steps) =>
			this.reach(next, scope, way);
		const rest = steps.slice(1);
		const name = nameOf(callee) ?? "";
		const on = callee.type === "MemberExpression" ? callee.object : args[0];
		if (on && /^(toLowerCase|toUpperCase)$/.test(name))
			for (const text of this.textsOf(on, scope))
				yield name === "toLowerCase" ? text.toLowerCase() : text.toUpperCase();
		else if (on && nameOf(on) === "Object") {
			// An entry is a name and a value.
			const [, part, ...further] = steps;
			if (name === "keys" || (name === "entries" && part === "0"))
				yield* go(args[0], [NAMES]);
			else if (name === "entries") yield* go(args[0], ["*", ...further]);
			else yield* go(args[0]);
		} else if (name === "from") yield* go(args[1], [RESULT, ...rest]);
		else if (/^(map|flatMap)$/.test(name))
			yield* go(args[0], [RESULT, ...rest]);
		else if (name === "get") yield* go(on, ["*", "1", ...steps]);
		else if (name === "split") yield* go(on, rest);
		else if (/^(at|find)$/.test(name)) yield* go(on, ["*", ...steps]);
		else if (name === "pick") yield* go(args[0], ["*", ...steps]);
		else if (/^(String|withoutExtension)$/.test(name)) yield* go(args[0]);
		else if (HANDS_ON.test(name)) yield* go(on);
		else yield* go(callee, [RESULT, ...steps]);
	}

	private *from(origin: Origin, at: Scope, steps: Steps): Found {
		if ("path" in origin) {
			const scope = this.modules.get(origin.path)?.scope;
			const [there] = scope?.find(origin.name) ?? [];
			if (scope && there) yield* this.from(there, scope, steps);
			return;
		}
		const all = [...origin.steps, ...steps];
		if ("node" in origin) {
			yield* this.reach(origin.node, origin.scope, all);
			return;
		}
		if (origin.usual && !isEmpty(origin.usual))
			yield* this.reach(origin.usual, at, steps);
		yield* this.given(origin.parameterOf, origin.index, at, all);
	}

	/** What callers hand to a parameter. */
	private *given(
		fn: Func,
		index: number,
		{ module }: Scope,
		steps: Steps,
	): Found {
		const name = module.functionNames.get(fn);
		const [step = "", ...rest] = steps;
		for (const { callsWith } of name ? module.near : [module]) {
			const calls = [fn, name ?? fn].flatMap((one) => callsWith.get(one) ?? []);
			for (const { args, name: called, on, props, scope } of new Set(calls)) {
				const handed = args.some((arg) => arg === fn || isNamed(arg, name));
				// A list hands its elements to the function.
				if (handed && on && index === 0)
					yield* this.reach(on, scope, ["*", ...steps]);
				if (!name || called !== name) continue;
				// A method of the same name is another one.
				if (on && fn.type === "FunctionDeclaration") continue;
				const given = props ? props.get(step) : args[index];
				const left = props ? rest : steps;
				if (given) yield* this.orUnknown(this.reach(given, scope, left), left);
				else if (props)
					for (const all of args) yield* this.reach(all, scope, steps);
			}
		}
	}

	/** One of several values: what nobody knows counts as well. */
	private orUnknown(found: Found, steps: Steps): Found {
		return steps.length || new Set(found).size ? found : [UNKNOWN];
	}

	/** Members of that name, wherever somebody may have set them. */
	private *members(name: string, { module }: Scope, steps: Steps): Found {
		for (const { members } of module.near)
			for (const { node, scope } of members.get(name) ?? [])
				if (!isEmpty(node)) yield* this.reach(node, scope, steps);
	}

	private joined(parts: readonly (readonly string[])[]): readonly string[] {
		return parts.reduce((before, next) =>
			before.flatMap((start) => next.map((end) => start + end)),
		);
	}
}

const fits = (name: string | undefined, step: string | undefined) =>
	step !== undefined && (step === "*" || step === name);

const isNumber = (texts: readonly string[]) =>
	texts.every((text) => text === UNKNOWN || /^\d+$/.test(text));

/** Numbers that count on from a large one are known by it. */
function sums(a: string, b: string): readonly string[] {
	if (a !== UNKNOWN && b !== UNKNOWN) return [String(+a + +b)];
	const first = Number(a === UNKNOWN ? b : a);
	return first >= SMALL.length
		? SMALL.map((number) => String(first + +number))
		: [UNKNOWN];
}

const isNamed = (node: Node, name?: string) =>
	node.type === "Identifier" && node.name === name;

/** A text that only stands in until there is another. */
const isEmpty = (node: Node) => node.type === "Literal" && node.value === "";
