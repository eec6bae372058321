/*
 * Opens a view with an empty list and checks that its node "empty" replaces the frame "bg", gives
 * it back when switched off, and closes the view by its button.
 */
import { expect, test } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { app } from "#framework/app";
import { TestGame } from "../../../tools/test/TestGame";

const { HIT_TANK_HISTORY_VIEW } = V;

test("a pop-up with nothing to show is as small as a message, and its button leads on", async () => {
	const game = await TestGame.enter({ level: 60 });
	const node = await game.open(HIT_TANK_HISTORY_VIEW, []);
	const standIn = node.need("empty");
	expect(node.need("bg").activeInTree).toBe(false);
	// `StandIn` copied this title from the hidden frame when it became active.
	expect(standIn.part("bg", PopupFrame).title).toBe("获奖记录");

	standIn.active = false;
	expect(node.need("bg").activeInTree).toBe(true);

	standIn.active = true;
	await game.tap(standIn.need("bg/body/lead"));
	expect(app.ui.getView(HIT_TANK_HISTORY_VIEW)).toBeUndefined();
});
