/*
 * Shows a cancel and a confirm button in three arrangements and checks that one stored setting
 * decides the side of confirm in all of them.
 */
import { afterEach, expect, onTestFinished, test } from "vitest";
import { SettingOpTypeEnum } from "#core/enum/SettingEnum";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { TestScreen } from "#engine/testing";
import { localStore } from "#framework/LocalStore";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ConfirmRow } from "./ConfirmRow";
import { ConfirmSide } from "./ConfirmSide";

const { RIGHT_ON_RIGHT } = SettingOpTypeEnum;

// The setting is kept outside the screen, so a 1 would otherwise carry over into the next test.
afterEach(() => localStore.set(RIGHT_ON_RIGHT, 0));

test.each([
	[0, "left"],
	[1, "right"],
])(
	"with the setting at %i every way to confirm stands at the %s",
	async (value, side) => {
		localStore.set(RIGHT_ON_RIGHT, value);
		const screen = new TestScreen();
		onTestFinished(() => screen.close());
		const pair = [
			<PatinaButton name="btnCancel" x={-140} />,
			<GiltButton
				name="btnConfirm"
				x={140}
				with={[<ConfirmSide beside="btnCancel" />]}
			/>,
		];
		// Both pairs are written with confirm at the right, x 140 against -140, so the case 0
		// passes only if they are swapped.
		const root = screen.show(
			<Group>
				<ConfirmRow />
				<Group>{pair}</Group>
				<Layout size={[500, 60]}>{pair}</Layout>
			</Group>,
		);
		await screen.time.live(50);
		const sides = root.nodes.map((row) =>
			row.need("btnConfirm").x < row.need("btnCancel").x ? "left" : "right",
		);
		expect(sides).toEqual([side, side, side]);
	},
);
