/*
 * Fills a DataScrollList and checks which rows exist, what they show and when the list reports
 * itself built. Setting data makes the first rows at once, and the rest come as the test passes
 * time. The shared counter tells how often the built event came, and each test starts with an
 * empty list and a count of 0.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { DataScrollList } from "./DataScrollList";
import { Group } from "./Group";
import { ListItem } from "./ListItem";
import { TestScreen } from "./testing";

class Row extends ListItem<string> {
	shown = "";

	override setData(element: string): void {
		if (element === "bad") throw new Error(element);
		// Keeps the label as it was when the element came, so an expectation covers the row's
		// index and its data together.
		this.shown = `${this.node.label} ${element}`;
	}
}

let screen: TestScreen;
let list: DataScrollList<string>;
let built: number;

beforeEach(() => {
	screen = new TestScreen();
	const node = screen.show(
		<DataScrollList row={<Row size={[100, 20]} />} gap={5} size={[100, 190]} />,
	);
	list = node.get(DataScrollList) as DataScrollList<string>;
	built = 0;
	list.onBuilt(() => built++);
});
afterEach(() => screen.close());

const shown = () => list.rows.map((row) => row.get(Row)?.shown);
/**
 * Gives the numbers from 0 as strings: letters(3) is "0", "1", "2".
 */
const letters = (n: number) => Array.from({ length: n }, (_, i) => `${i}`);

test("fills the view at once and builds the rest over several frames", () => {
	list.setData(letters(100));
	// Rows take 20 plus a gap of 5. Seven reach 7 * 25 - 5 = 170, short of the view's 190, and
	// eight reach 195.
	expect([list.rows.length, list.isBuilding, built]).toEqual([8, true, 0]);
	screen.time.pass(48);
	expect([list.rows.length, list.isBuilding, built]).toEqual([32, true, 0]);
	screen.time.pass(200);
	expect([list.rows.length, list.isBuilding, built]).toEqual([100, false, 1]);
	expect(list.content.height).toBe(100 * 25 - 5);
	expect(shown()[99]).toBe("listItem99 99");
});

test("takes maps and objects; an empty list is built too", () => {
	list.setData(
		new Map([
			[7, "a"],
			[3, "b"],
		]),
	);
	// Rows follow the map's insertion order, not its keys.
	expect(shown()).toEqual(["listItem0 a", "listItem1 b"]);
	list.setData({ x: "c" });
	expect(shown()).toEqual(["listItem0 c"]);
	list.setData([]);
	expect(built).toBe(0);
	screen.time.pass(32);
	// Three fillings in a row count as built once, and only after time has passed.
	expect([list.content.nodes.length, built]).toEqual([0, 1]);
});

test("rows come and go, also while the list is still building", () => {
	list.setData(letters(20));
	list.appendItem("end");
	list.insertItem(1, "new");
	list.removeItem(0);
	screen.time.pass(100);
	const names = list.content.nodes.map((row) => row.label);
	// 20 elements, two added and one removed leave 21; labels are numbered anew by position.
	expect(names).toEqual(letters(21).map((i) => `listItem${i}`));
	expect(list.data).toEqual(["new", ...letters(20).slice(1), "end"]);
	expect(shown().at(-1)).toBe("listItem20 end");
	list.appendItem("last");
	expect(shown().at(-1)).toBe("listItem21 last");
	list.release();
	screen.time.pass(32);
	// The 1 is from the first build: neither the late append nor the release reports another.
	expect([list.content.nodes.length, list.content.height, built]).toEqual([
		0, 0, 1,
	]);
});

test("places rows that come one by one", () => {
	for (const letter of letters(2)) list.appendItem(letter);
	expect(list.content.height).toBe(2 * 25 - 5);
});

test("scrolls to rows that aren't there yet, and new data keeps the place", () => {
	list.setData(letters(100));
	list.scrollToItem(50);
	// Row 50 starts at 50 * 25 = 1250. A view down to 1440 needs 58 rows, and 64 is the next
	// multiple of eight.
	expect([list.offset.y, list.rows.length]).toEqual([1250, 64]);
	list.setData(letters(90));
	expect([list.offset.y, list.rows.length]).toEqual([1250, 64]);
	list.setData(letters(10));
	// Ten rows are 245 high, so the old offset is cut to 245 - 190 = 55.
	expect(list.offset.y).toBe(55);
});

test("a list can be filled before its window opens", () => {
	const node = screen.show(<Group active={false} />);
	node.addChild(list.node);
	list.setData(letters(30));
	expect(list.rows.length).toBe(8);
	// Under an inactive parent the list stays at its first eight rows, however long it waits.
	screen.time.pass(500);
	expect(built).toBe(0);
	node.active = true;
	screen.time.pass(100);
	expect([list.rows.length, built]).toEqual([30, 1]);
});
