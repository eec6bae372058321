import { expect, it } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { play } from "../../../tools/test/contests";
import { textOf } from "../../../tools/test/generals";

it("shows on the page who has taken a field and given it up, though the server tells neither", async () => {
	const game = await play(ELDER);
	game.world.withhold(P.S_2_C_UPDATE_RES_NUMS);
	game.world.game.isQuiet = true;
	const page = await game.open(V.AREA_RESOURCE_VIEW);
	const free = page
		.need("scroll")
		.nodes.find(
			(node) => textOf(node, "plate/name") === lang("resource.farmland"),
		);
	if (!free) throw new Error("no farmland is free");
	const owner = () => textOf(free, "plate/name");
	const act = async (button: string) => {
		await game.tap(free);
		await game.tap(
			game.view(V.RESOURCE_ITEM_VIEW).node.need(`bg/btns/${button}`),
		);
	};

	await act("btn_1");
	expect(owner()).toBe(app.role.accName);
	await act("btn_2");
	await game.answer();
	expect(owner()).toBe(lang("resource.farmland"));
});
