/*
 * Scrolls lists of 20-unit rows through a 100-unit window and checks which elements have a row,
 * which nodes serve again and what a selection tells. Each test gets a fresh screen; recycling()
 * mounts a list there, setData fills it, and shownBy reads back what the Row components were
 * given. With the gap of 5 a row takes 25 units, from which the expected offsets follow.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { expectFault } from "../../tools/test/faults";
import { BoundList } from "./BoundList";
import { Button } from "./Button";
import { ListItem } from "./ListItem";
import { RecyclingList } from "./RecyclingList";
import type { SceneNode } from "./SceneNode";
import { TestScreen } from "./testing";

/**
 * Remembers the element it was given last: undefined means it never accepted one, null that it was
 * told to forget it.
 */
class Row extends ListItem<number> {
	shown: unknown;
	override setData(element: number): void {
		// Thrown before shown is written, so a refused element leaves the row as it was.
		if (element < 0) throw new Error("bad element");
		this.shown = element;
	}
	clearData(): void {
		this.shown = null;
	}
}

let screen: TestScreen;
beforeEach(() => {
	screen = new TestScreen();
});
afterEach(() => screen.close());

const numbers = (n: number) => Array.from({ length: n }, (_, i) => i);
/**
 * Sorted by index, because a Map yields its entries in the order they were put in.
 */
const shownBy = (list: RecyclingList<unknown>) =>
	[...list.rows]
		.sort(([a], [b]) => a - b)
		.map(([, row]) => row.get(Row)?.shown);
/**
 * y points up, so the upper edge is y plus height.
 */
const top = (node: SceneNode) => {
	const { y, height } = node.boxInWorld();
	return y + height;
};

const recycling = (fields: object = {}) =>
	screen
		.show(
			<RecyclingList
				size={[100, 100]}
				gap={5}
				row={<Row size={[40, 20]} />}
				{...fields}
			/>,
		)
		.get(RecyclingList) as RecyclingList<unknown>;

test("only visible rows exist, and they serve other elements later", () => {
	const list = recycling();
	list.setData(numbers(1000));
	expect(shownBy(list)).toEqual([0, 1, 2, 3]);
	// No gap follows the last row, hence the 5 taken off.
	expect(list.content.height).toBe(1000 * 25 - 5);
	list.scrollTo({ y: 10 });
	// The window spans 10 to 110: row 0 (0 to 20) still shows and row 4 (100 to 120) begins to.
	expect(shownBy(list)).toEqual([0, 1, 2, 3, 4]);
	list.scrollToItem(500);
	expect(shownBy(list)).toEqual([500, 501, 502, 503]);
	const row = list.content.need("listItem500");
	expect(top(row)).toBe(top(list.node));
	screen.drag(list.node, 0, 300);
	screen.time.pass(2000);
	// A window of 100 touches at most five rows of 25 units; the sixth is leeway.
	expect(list.content.children.length).toBeLessThanOrEqual(6);
});

test("a row is shown whole by the shortest way", () => {
	const list = recycling();
	list.setData(numbers(100));
	// Row 4 ends at 120, so 20 is enough. Row 50 ends at 1270, giving 1170, and row 48 (1200 to
	// 1220) is then already whole. Index 100 is past the last row and moves nothing.
	const offsets = [3, 4, 50, 48, 0, 100].map((index) => {
		list.scrollToShowItem(index);
		return list.offset.y;
	});
	expect(offsets).toEqual([0, 20, 1170, 1170, 0, 0]);
});

test("new data keeps the place, unless there is less of it", () => {
	const list = recycling();
	list.setData(numbers(100));
	list.scrollTo({ y: 1000 });
	const rows = [...list.rows.values()];
	list.setData(numbers(100).map((n) => n + 7));
	// 1000 / 25 = 40, so rows 40 to 43 stay in view and show their index plus 7.
	expect(shownBy(list)).toEqual([47, 48, 49, 50]);
	expect([...list.rows.values()]).toEqual(rows);
	list.setData([1]);
	expect([shownBy(list), list.offset.y]).toEqual([[1], 0]);
	list.setData([]);
	expect(list.rows.size).toBe(0);
	expect(rows.map((row) => row.get(Row)?.shown)).toEqual(rows.map(() => null));
});

// The grid's four lines start at 10, 35, 60 and 85, so all eight elements reach into the window.
// The strip's step is 40 + 5 = 45: at offset 50 element 0 is gone, and element 3 starts at 135,
// before the window ends at 150.
test.each([
	["a grid", { columns: 2, padding: 10 }, 100, [0, 1, 2, 3, 4, 5, 6, 7]],
	["a strip", { horizontal: true, vertical: false }, 50, [1, 2, 3]],
])("%s", (_, fields, offset, seen) => {
	const list = recycling(fields);
	list.setData(numbers(8));
	list.scrollTo({ x: offset, y: 0 });
	expect(shownBy(list)).toEqual(seen);
	const across = [0, 1].map((i) => list.content.find(`listItem${i + 1}`)?.x);
	expect(new Set(across).size).toBe(2);
});

test("a handler may draw the rows; one that fails leaves the others", () => {
	const list = recycling();
	list.setData([1, -1, 3]);
	expect(shownBy(list)).toEqual([1, undefined, 3]);
	expectFault("listItem1 setData: bad element");
	const drawn: string[] = [];
	list.onRow((row, element, index) =>
		drawn.push(`${row.label} ${element} ${index}`),
	);
	list.setData(["a", "b"]);
	// Registering the handler draws nothing by itself; it is called from the next setData on.
	expect(drawn).toEqual(["listItem0 a 0", "listItem1 b 1"]);
	list.redraw();
	expect(drawn).toHaveLength(4);
});

test("a tap selects a row, which survives new data; code is silent", () => {
	const node = screen.show(
		<BoundList
			size={[100, 100]}
			row={
				<Row size={[100, 20]}>
					<Button name="buy" x={40} size={[20, 20]} />
				</Row>
			}
		/>,
	);
	const list = node.get(BoundList) as BoundList<number>;
	const told: string[] = [];
	list.onSelect((index, row, element) =>
		told.push(`${index} ${row?.label} ${element}`),
	);
	list.setData([10, 11, 12]);
	const row = () => list.content.need("listItem2");
	screen.tap(row());
	// Neither a tap on the row already selected nor one on the button inside another row tells
	// anything.
	screen.tap(row());
	screen.tap(list.content.need("listItem1/buy"));
	list.setData([20, 21, 22]);
	expect([list.selectedIndex, told]).toEqual([2, ["2 listItem2 12"]]);
	// Assigning selectedIndex is silent, while select() tells the listeners.
	list.selectedIndex = 0;
	list.select(1);
	expect(told.slice(1)).toEqual(["1 listItem1 21"]);
	list.setData([1]);
	expect(list.selectedIndex).toBe(-1);
});
