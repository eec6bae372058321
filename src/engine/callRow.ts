import type { Component } from "./Component";
import { guard } from "./fault";
import type { SceneNode } from "./SceneNode";

/** What lists and pools call: here is your element; forget it. */
type Method = "setData" | "init" | "clearData";
type Callable = Component & Record<string, (...details: unknown[]) => void>;

const has = (c: Component, method: Method): c is Callable =>
	method in c && typeof c[method as keyof Component] === "function";

/**
 * Calls this method of a row's components, whatever classes they are. A row that
 * fails leaves the others alone.
 */
export function callRow(
	row: SceneNode,
	method: Method,
	...details: unknown[]
): void {
	for (const component of row.components)
		if (has(component, method))
			guard(
				() => `${row.path} ${method}`,
				() => component[method]?.(...details),
			);
}
