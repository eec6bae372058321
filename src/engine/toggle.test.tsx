/*
 * Checks how toggles in a group exclude each other and who is told about it, and how nested
 * buttons share a tap. Each test starts with three toggles in a row; on() gives their states as
 * digits, such as "010" for the middle one, and told collects the group's messages.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Button } from "./Button";
import { Group } from "./Group";
import type { SceneNode } from "./SceneNode";
import { Toggle } from "./Toggle";
import { ToggleGroup } from "./ToggleGroup";
import { TestScreen } from "./testing";

let screen: TestScreen;
let row: SceneNode;
let group: ToggleGroup;
let told: string[];

beforeEach(() => {
	screen = new TestScreen();
	row = screen.show(
		<ToggleGroup>
			{["a", "b", "c"].map((name, i) => (
				<Toggle name={name} x={i * 50} size={[40, 40]} isOn={i < 2}>
					<Group name="on" />
					<Group name="off" />
				</Toggle>
			))}
		</ToggleGroup>,
	);
	group = row.get(ToggleGroup) as ToggleGroup;
	told = [];
	group.onChange((toggle) =>
		told.push(`${toggle.node.label} ${toggle.isOn ? "on" : "off"}`),
	);
});
afterEach(() => screen.close());

const toggle = (name: string) => row.part(name, Toggle);
const on = () => group.toggles.map((t) => Number(t.isOn)).join("");

test("at most one is on, and the group tells which one was touched", () => {
	// Both a and b are built with isOn, and the first one keeps it.
	expect(on()).toBe("100");
	screen.tap(row.need("c"));
	expect([on(), group.index]).toEqual(["001", 2]);
	screen.tap(row.need("c"));
	// The group tells of the touched toggle, not of a, which went off for it. The second tap
	// changes nothing and is silent.
	expect([on(), told]).toEqual(["001", ["c on"]]);
	group.allowNone = true;
	screen.tap(row.need("c"));
	expect([on(), group.chosen, told]).toEqual(["000", null, ["c on", "c off"]]);
});

test("code is silent, check() is not, even for the one that is on", () => {
	let heard = 0;
	toggle("a").onToggle(() => (heard += 100));
	// Replaces the handler before it: two checks give 2, not 202.
	toggle("a").onToggle(() => heard++);
	toggle("a").isOn = true;
	group.index = 1;
	expect([on(), told, heard]).toEqual(["010", [], 0]);
	toggle("a").check();
	// Tells again although a is already on.
	toggle("a").check();
	expect([on(), told, heard]).toEqual(["100", ["a on", "a on"], 2]);
});

test("marks show the state, and a closed toggle keeps it", () => {
	const marks = () => ["on", "off"].map((name) => row.need(`a/${name}`).active);
	expect(marks()).toEqual([true, false]);
	// Switches a off through the group, so a's marks change places.
	toggle("b").isOn = true;
	expect(marks()).toEqual([false, true]);
	toggle("a").interactable = false;
	screen.tap(row.need("a"));
	expect(marks()).toEqual([false, true]);
	toggle("a").interactable = true;
	screen.tap(row.need("a"));
	expect(marks()).toEqual([true, false]);
});

test("a button on another one is clicked alone", () => {
	// The inner button spans x from 30 to 70, so a tap on the outer one's middle misses it.
	const outer = screen.show(
		<Button y={200} size={[200, 60]}>
			<Button name="inner" x={50} size={[40, 40]} />
		</Button>,
	);
	const clicks: string[] = [];
	const inner = outer.part("inner", Button);
	outer.get(Button)?.onClick(() => clicks.push("outer"));
	inner.onClick(() => clicks.push("inner"));
	screen.tap(inner.node);
	screen.tap(outer);
	inner.interactable = false;
	// A button that is not interactable leaves the tap to the one around it.
	screen.tap(inner.node);
	expect(clicks).toEqual(["inner", "outer", "outer"]);
});
