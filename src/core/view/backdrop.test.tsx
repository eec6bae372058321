/*
 * Shows two sibling pop-ups and checks that dimming follows whichever is in front as order and
 * visibility change.
 */
import { expect, onTestFinished, test } from "vitest";
import { Group } from "#engine/Group";
import { TestScreen } from "#engine/testing";
import { Backdrop } from "./Backdrop";

test("of several pop-ups only the one in front dims the screen", async () => {
	const screen = new TestScreen();
	onTestFinished(() => screen.close());
	const popup = (name: string) => <Group name={name} with={[<Backdrop />]} />;
	const root = screen.show(
		<Group>
			{popup("first")}
			{popup("second")}
		</Group>,
	);
	const first = root.need("first");
	const dimming = async () => {
		// Backdrop sets the opacity in its update, so time must pass before the result can be
		// read.
		await screen.time.live(50);
		return root.nodes
			.filter((node) => node.active && node.need("dim").opacity)
			.map(({ label }) => label);
	};
	expect(await dimming()).toEqual(["second"]);
	first.zIndex = 1;
	expect(await dimming()).toEqual(["first"]);
	// Hiding the front pop-up takes it out of the shared set, which lets the other one dim again.
	first.active = false;
	expect(await dimming()).toEqual(["second"]);
});
