import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";

/** A node that a class asks for by a literal path below its own node. */
export interface Lookup {
	/** The class whose code it is. */
	readonly owner: string;
	readonly path: string;
	/** The class of the component that `part` expects there. */
	readonly kind?: string;
}

/** `from.need("path")` and `from.part("path", Kind)`. */
const CALL =
	/(?:(?:const|let) (\w+) = )?(?<![\w.])((?:this\.)?\w+)\s*\.(?:need|part)\(\s*"([^"]+)"(?:,\s*([A-Z]\w*))?\s*\)(;?)/g;
const GETTER =
	/^get (\w+)\(\) \{\s*return (this\.\w+)\.need\("([^"]+)"\);\s*\}$/;
const FROM_THIS = /const \{([^}:]*)\} = this;/g;
/** How the module loader writes an imported name that is an argument. */
const IMPORTED = /\(0,\s*__\w+__\.(\w+)\)/g;

const known = new Map<object, Lookup[]>();

/**
 * Reads the code of a component's class and of the classes that it extends. Paths
 * may begin at `this.node`, or at a constant or getter that holds a node below it.
 */
export const lookupsOf = (component: Component): Lookup[] =>
	prototypesOf(component).flatMap((prototype) => {
		const lookups = known.get(prototype) ?? readClass(prototype);
		known.set(prototype, lookups);
		return lookups;
	});

function readClass(prototype: object): Lookup[] {
	const members = sourcesOf(prototype);
	const starts = new Map([["this.node", ""]]);
	for (const code of members) {
		const [, name, from = "", path] = GETTER.exec(code) ?? [];
		if (starts.has(from))
			starts.set(`this.${name}`, `${starts.get(from)}${path}/`);
	}
	const owner = prototype.constructor.name;
	return members
		.flatMap((code) => lookupsIn(code, new Map(starts)))
		.map((lookup) => ({ owner, ...lookup }));
}

/** Whether the node has what the lookup asks for. */
export function fulfils(node: SceneNode, { path, kind }: Lookup): boolean {
	const found = node.find(path);
	if (!found || !kind) return found !== null;
	return found.components
		.flatMap(prototypesOf)
		.some((prototype) => prototype.constructor.name === kind);
}

function lookupsIn(code: string, starts: Map<string, string>) {
	for (const [, names = ""] of code.matchAll(FROM_THIS))
		for (const name of names.trim().split(/,\s*/)) {
			const start = starts.get(`this.${name}`);
			if (start !== undefined) starts.set(name, start);
		}
	const lookups: Omit<Lookup, "owner">[] = [];
	for (const [, name, from = "", below, kind, ends] of code.matchAll(CALL)) {
		const start = isHidden(from, code) ? undefined : starts.get(from);
		if (start === undefined) continue;
		lookups.push({ path: start + below, kind });
		if (name && ends && !kind) starts.set(name, `${start}${below}/`);
	}
	return lookups;
}

/** A second variable or a parameter of that name may stand for another node. */
function isHidden(name: string, code: string): boolean {
	if (name.startsWith("this.")) return false;
	const declared =
		code.match(new RegExp(`(const|let) (\\{[^}]*)?\\b${name}\\b`, "g")) ?? [];
	const isParameter = new RegExp(`\\b${name}\\b[^()]*\\) =>`).test(code);
	return isParameter || declared.length > 1;
}

function prototypesOf(component: Component): object[] {
	const chain: object[] = [];
	let at = Object.getPrototypeOf(component);
	for (; at !== Component.prototype; at = Object.getPrototypeOf(at))
		chain.push(at);
	return chain;
}

/** The code of each method and accessor, and that of the whole class for its fields. */
function sourcesOf(prototype: object): string[] {
	const { constructor: whole, ...members } =
		Object.getOwnPropertyDescriptors(prototype);
	const methods = Object.values(members)
		.flatMap(({ value, get, set }) => [value, get, set])
		.filter((member) => typeof member === "function")
		.map(String);
	const rest = methods.reduce(
		(code, method) => code.replace(method, ""),
		String((whole as PropertyDescriptor).value),
	);
	return [...methods, rest].map((code) => code.replace(IMPORTED, "$1"));
}
