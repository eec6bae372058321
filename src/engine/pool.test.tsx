/*
 * Takes nodes from a pool and puts them back, to check that they return empty, are used again and
 * end with the pool's owner.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Group } from "./Group";
import { ListItem } from "./ListItem";
import { NodePool } from "./NodePool";
import { TestScreen } from "./testing";

class Row extends ListItem<string> {
	shown = "";
	override setData(element: string): void {
		this.shown = element;
	}
	clearData(): void {
		this.shown = "";
	}
}

let screen: TestScreen;
beforeEach(() => {
	screen = new TestScreen();
});
afterEach(() => screen.close());

test("a pool gives back nodes without their data, and ends with its owner", () => {
	const view = screen.show(<Group />);
	const pool = new NodePool(<Row />, view.get(Group) ?? undefined);
	const node = view.addChild(pool.get());
	node.get(Row)?.setData("a");
	pool.put(node);
	pool.put(node);
	// The second `put` of the same node changes nothing, or two users could get one node.
	// `clearData` has emptied the row.
	expect([pool.size, node.parent, node.get(Row)?.shown]).toEqual([1, null, ""]);
	expect(pool.get()).toBe(node);
	// The pool is empty now, so it makes a new node.
	expect(pool.get()).not.toBe(node);
	pool.put(node);
	view.destroy();
	expect([node.isValid, pool.size]).toEqual([false, 0]);
});
