import type { Component } from "./Component";
import { guard } from "./fault";
import type { SceneNode } from "./SceneNode";

/** What lists and pools say to a row: here is your element; forget it. */
type Message = "setData" | "init" | "clearData";
type Hearer = Component & Record<string, (...details: unknown[]) => void>;

const hears = (c: Component, message: Message): c is Hearer =>
	message in c && typeof c[message as keyof Component] === "function";

/**
 * Calls this method of a row's components, whatever classes they are. A row that
 * fails leaves the others alone.
 */
export function tellRow(
	row: SceneNode,
	message: Message,
	...details: unknown[]
): void {
	for (const component of row.components)
		if (hears(component, message))
			guard(
				() => `${row.path} ${message}`,
				() => component[message]?.(...details),
			);
}
