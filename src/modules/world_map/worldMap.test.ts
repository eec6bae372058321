/*
 * Checks in a running game that a site's name fades out beneath the HUD and comes back once the
 * HUD is gone.
 */
import { expect, it } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FadeUnderHud } from "#core/look/FadeUnderHud";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { needed } from "#core/view/samples";
import { app } from "#framework/app";
import { VETERAN } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../tools/test/TestGame";

it("hides an area's name while the HUD lies on it", async () => {
	const game = await TestGame.enter(VETERAN);
	const map = await game.open(V.WORLD_MAP_VIEW);
	// The map moves to the own area first.
	await game.pass(1000);
	const { node: name } = needed(map.all(FadeUnderHud)[0]);
	const face = game.view(V.MENU_VIEW).node.need("leftTopBar/player_icon_node");
	const drag = map.ensure(ScaleDrag);
	// Brings the name under the player's icon; the second that follows leaves time for the move
	// and the fade.
	drag.moveToTarget(face.boxInWorld(), name.boxInWorld());
	await game.pass(1000);
	expect(name.alpha).toBe(0);
	app.ui.hide(V.MENU_VIEW);
	await game.pass(1000);
	expect(name.alpha).toBe(1);
});
