/*
 * Drags a view of three pages, each 200 wide, and checks where it comes to rest and which turns it
 * reports. `turned` collects what `onTurn` tells.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Group } from "./Group";
import { PageView } from "./PageView";
import type { SceneNode } from "./SceneNode";
import { TestScreen } from "./testing";

let screen: TestScreen;
let node: SceneNode;
let pages: PageView;
let turned: number[];

beforeEach(() => {
	screen = new TestScreen();
	node = screen.show(
		<PageView size={[200, 100]}>
			<Group name="content">
				{["a", "b", "c"].map((name) => (
					<Group name={name} size={[200, 100]} />
				))}
			</Group>
		</PageView>,
	);
	pages = node.get(PageView) as PageView;
	turned = [];
	pages.onTurn((page) => turned.push(page));
});
afterEach(() => screen.close());

test.each([
	["a short pull falls back", -60, 0],
	["half a page turns it", -130, 1],
	["the first one stays", 150, 0],
])("%s", (_, x, page) => {
	screen.press(node);
	const { y } = node;
	screen.move({ x: node.x + x, y });
	// Holding still before the release takes the speed out of the pull, so distance alone decides:
	// 130 is more than half of 200, 60 is not.
	screen.time.pass(500);
	screen.release({ x: node.x + x, y });
	screen.time.pass(500);
	expect([pages.offset.x, pages.page]).toEqual([page * 200, page]);
	expect(turned).toEqual(page ? [page] : []);
});

test("a flick turns one page, code jumps silently or turns in time", () => {
	// Only a fifth of a page, but released without a rest, so it turns.
	screen.drag(node, -40, 0);
	screen.time.pass(500);
	expect([pages.page, turned]).toEqual([1, [1]]);
	pages.page = 2;
	expect([pages.page, turned]).toEqual([2, [1]]);
	pages.turnTo(0);
	screen.time.pass(150);
	// After 150 ms the view is still on its way.
	expect(pages.offset.x).toBeGreaterThan(0);
	screen.time.pass(500);
	expect([pages.page, turned]).toEqual([0, [1, 0]]);
});
