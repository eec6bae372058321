/*
 * Checks that a deed in a child's window sends its own request and no other besides the
 * keep-alive, such as a needless request for the record afterwards. Each case opens a window on a
 * child, clicks through the named buttons, confirms if a box appears, and compares the names of
 * the sent messages.
 */
import { expect, it, vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ELDER } from "#sandbox/server/readyRoles";
import { isOpen } from "#utils/ui";
import { seen } from "../../../tools/test/byName";
import { TestGame } from "../../../tools/test/TestGame";

/**
 * Positions of children that the ready role has, named by the state the cases need.
 */
const [DRILLED, GOVERNOR, PUPIL] = [1, 2, 5];

it.each([
	{
		deed: "C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN",
		view: V.CHILD_REBUILD_ATTR_VIEW,
		pos: PUPIL,
		taps: ["card1", "btnTrain"],
	},
	{
		deed: "C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH",
		view: V.CHILD_CITY_AFFAIRS_VIEW,
		pos: GOVERNOR,
		taps: ["btn1"],
	},
	{
		deed: "C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH",
		view: V.CHILD_CITY_DIG_VIEW,
		pos: GOVERNOR,
		taps: ["btn1"],
	},
	{
		deed: "C_2_S_PURPLE_CHILD_DIG",
		view: V.CHILD_PURPLE_DIG_VIEW,
		pos: DRILLED,
		taps: ["digBtn"],
	},
])("sends $deed alone", async ({ deed, view, pos, taps }) => {
	const game = await TestGame.enter(ELDER);
	// A quiet one has to be asked what a dig has changed.
	game.world.game.isQuiet = false;
	await game.open(view, needed(app.role.child.getChildByPos(pos)));
	// Set up after the window has opened, so the requests made by opening it do not count.
	const send = vi.spyOn(Connection.get(), "send");
	for (const name of taps) {
		needed(seen(game, view, name))
			.get(Button)
			?.click();
		await game.pass(500);
	}
	if (isOpen(V.MESSAGE_BOX_VIEW)) await game.confirm();
	// Leaves time for requests that an answer might set off, which would lengthen the list below.
	await game.pass(1000);
	const sent = send.mock.calls.map(([id]) => id);
	expect(
		sent.filter((id) => id !== P.C_2_S_KEEP_ALIVE).map(messageName),
	).toEqual([deed]);
});
