/*
 * Compares label heights on a test screen: line breaks in a name add no lines at a room of 200,
 * but do at room 0.
 */
import { expect, test } from "vitest";
import { Label } from "./Label";
import { TestScreen } from "./testing";

test("a name full of line breaks stays where one line has room", () => {
	const screen = new TestScreen();
	const heightOf = (text: string, room: number) =>
		screen.show(<Label text={text} room={room} />).height;
	const name = `赵${"\n".repeat(30)}云`;
	expect(heightOf(name, 200)).toBe(heightOf("赵 云", 200));
	expect(heightOf(name, 0)).toBeGreaterThan(10 * heightOf("赵", 0));
	screen.close();
});
