/*
 * Lets another player act between the moment a window shows something and the player's own tap.
 * OtherPlayer follows while the window is opened and gets its answers, then does the deed first.
 * The tap must then bring the CHANGED toast and leave the world, or the player's gold, as it was.
 */
import { expect, it } from "vitest";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { CHANGED } from "#utils/spend";
import { isOpen } from "#utils/ui";
import { loneViews } from "../src/devViews";
import { TestGame } from "../tools/test/TestGame";
import { OtherPlayer } from "./tools/OtherPlayer";
import { standAlone } from "./tools/openAlone";

const OPENING = 5000;
const ANSWER = 2500;

await loadTestTables();

it.each([
	["RESOURCE_ITEM_VIEW", P.C_2_S_REQUEST_OOCCUPY_RES, "bg/btns/btn_1"],
	[
		"tab104",
		P.C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY,
		"body/list/content/listItem1/btn",
	],
] as const)(
	"%s does nothing unseen when another player has been quicker",
	async (name, deed, button) => {
		const game = await TestGame.enter(ELDER);
		const [view] = await loneViews((one) => one.name === name);
		const other = new OtherPlayer(game);
		let window: SceneNode | undefined;
		await other.follow(async () => {
			window = await standAlone(game, needed(view), OPENING);
			await game.pass(ANSWER);
		});
		game.world.game.isStill = true;
		// If the other player's deed failed, the tap would meet an unchanged world and the checks
		// below would prove nothing.
		expect(other.does(deed)).toBe(true);
		// Taken after the other's deed and while the game is held still, so that a difference can
		// only stem from the tap.
		const before = game.role.world;
		await game.tap(needed(window).need(button));
		expect(game.toasts).toContain(CHANGED);
		expect(game.role.world).toBe(before);
	},
);

it.each([
	["before the tap", false],
	["while the price stands on the screen", true],
])(
	"no end of the army's rest is sold for a field that was taken %s",
	async (_when, isLate) => {
		const game = await TestGame.enter(ELDER);
		const [view] = await loneViews(({ name }) => name === "RESOURCE_ITEM_VIEW");
		const other = new OtherPlayer(game);
		let window: SceneNode | undefined;
		await other.follow(async () => {
			window = await standAlone(game, needed(view), OPENING);
			await game.pass(ANSWER);
		});
		// The army must be resting, or there would be no end of its rest to sell.
		countdowns.setCD(CDTimeEnum.MILITARY, 300);
		const { gold } = app.role;
		const occupy = () => game.tap(needed(window).need("bg/btns/btn_1"));
		// When late, the tap comes first and its question stays open while the field is taken, so
		// only the confirmation remains. Otherwise the tap itself meets the taken field.
		if (isLate) await occupy();
		other.does(P.C_2_S_REQUEST_OOCCUPY_RES);
		if (isLate) await game.confirm();
		else await occupy();
		expect(game.toasts).toContain(CHANGED);
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
		expect(app.role.gold).toBe(gold);
	},
);
