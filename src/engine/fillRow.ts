import type { Component } from "./Component";
import { guard } from "./fault";
import type { SceneNode } from "./SceneNode";

type Taker = Component & Record<string, (...details: unknown[]) => void>;
const hasMethod = (c: Component, method: string): c is Taker =>
	method in c && typeof c[method as keyof Component] === "function";

/**
 * Hands an element to the component of a row that takes it, whatever class that
 * is. A row that fails leaves the others alone.
 */
export function fillRow(
	row: SceneNode,
	method: "setData" | "init",
	...details: unknown[]
): void {
	const taker = row.components.find((c) => hasMethod(c, method));
	guard(
		() => `${row.path} ${method}`,
		() => taker?.[method]?.(...details),
	);
}
