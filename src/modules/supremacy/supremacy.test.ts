import { afterEach, expect, test } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { TestGame } from "../../../tools/test/TestGame";

let game: TestGame;

afterEach(() => game.close());

test("whoever is among the first of a stage takes the reward for it, once", async () => {
	game = await TestGame.enter({ level: 150 });
	const { MODULE_SUPREMACY } = MOUDLE_TYPE;
	const view = await game.open(ViewModule.COMMON_VIEW, MODULE_SUPREMACY);
	await game.pass(1000);
	const panel = view.need(`container/${MODULE_SUPREMACY}/supremacy_task_item`);
	const first = panel.need("list/content/first");
	expect(app.role.supremacy.curChooseState).toBe(6);
	expect(
		panel.part("list/content/first_names/first_list_bg/name_1", Label).text,
	).not.toBe("");

	const gold = game.role.amount(Kind.GOLD);
	await game.tap(first.need("take_btn"));
	expect(game.role.amount(Kind.GOLD)).toBe(gold + 400);
	expect(game.toasts).toContain("元宝*400");
	expect(first.need("take_btn").active).toBe(false);
	expect(first.need("finished").active).toBe(true);
	expect(app.role.supremacy.hasTotalRedPoint()).toBe(false);
});
