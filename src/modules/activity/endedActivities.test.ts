/*
 * Plays the server's closing of an activity while the player is looking at it, and checks what the
 * client shows afterwards. The window shared by several activities stays and offers the rest, a
 * window of its own closes with the notice that the activity is over, and an open purchase
 * question vanishes. Each case enters a fresh game, opens the view, sends the message from
 * closingOf and lets game time pass before it looks.
 */
import { expect, it } from "vitest";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { closingOf } from "#sandbox/server/features/activities/activities";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { isOpen } from "#utils/ui";
import { openPanel } from "../../../tools/test/activities";
import { TestGame } from "../../../tools/test/TestGame";
import { loneViews } from "../../devViews";

const over = () => lang("allactivity.activityover");

it("leads from an exchange that the server closes to the activities that are left", async () => {
	const game = await TestGame.enter(ELDER);
	const type = ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW;
	const panel = await openPanel(game, V.COMMON_ACTIVITY_VIEW, type);
	game.role.sendAll([closingOf(type)]);
	await game.pass(1500);
	expect([panel.active, game.toasts]).toEqual([false, [over()]]);
	const { node } = game.view(V.COMMON_ACTIVITY_VIEW);
	expect(node.need("screen/body/closed").active).toBe(false);
});

it.each([
	[ACTIVITY_TYPE.NEW_SIGN, V.SIGN_IN],
	[ACTIVITY_TYPE.EIGHT_MATRIX, V.EIGHT_MATRIX_VIEW],
	[ACTIVITY_TYPE.LOGIN, V.LOGIN_REWARD_VIEW],
	[ACTIVITY_TYPE.HONGBAO, V.RED_BAG_POP_VIEW],
])("closes the window of activity %i with it", async (type, view) => {
	const game = await TestGame.enter(ELDER);
	await game.open(view);
	// Another activity ends first and must leave this window open without a toast, which shows
	// that the window heeds its own type.
	game.role.sendAll([closingOf(ACTIVITY_TYPE.CHEATING_BOAT)]);
	await game.pass(500);
	expect([isOpen(view), game.toasts]).toEqual([true, []]);
	game.role.sendAll([closingOf(type)]);
	await game.pass(500);
	expect([isOpen(view), game.toasts]).toEqual([false, [over()]]);
});

it.each([
	[ACTIVITY_TYPE.CHEATING_BOAT, "COLORFUL_ACTIVITY_VIEW.boat", "btnDivine"],
	[ACTIVITY_TYPE.PASSPORT, "EMPEROR_EDICT_VIEW.tasks", "btn_refresh"],
])(
	"asks for no more gold for activity %i once it is over",
	async (type, name, button) => {
		const game = await TestGame.enter(ELDER);
		const [view] = await loneViews((one) => one.name === name);
		void needed(view).open();
		await game.pass(3000);
		await game.tap(needed(game.screen.scene.search(button)));
		// The question has to be open first, or its absence after the closing would prove nothing.
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(true);
		game.role.sendAll([closingOf(type)]);
		await game.pass(1500);
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
	},
);
