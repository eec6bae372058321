/*
 * Checks in a test game that raising a stamp changes the one that was confirmed. Both cases let an
 * answer come late and select another stamp or raise a second one meanwhile, then compare the
 * stamps the sword carries.
 */
import { expect, it } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { openTab, own } from "../../../tools/test/bag";
import { TestGame } from "../../../tools/test/TestGame";

it("raises the stamp that was confirmed, whatever is selected when the answer comes", async () => {
	const game = await TestGame.enter({ level: 100 });
	const { role } = game;
	const sword = await own(game, 91, { stamps: [0, 2, 0] });
	role.gain({ type: Kind.ATTACK, id: 1, num: 2 });
	const tab = await openTab(game, MOUDLE_TYPE.MOUDLE_ETCHED);
	const button = tab.need("work/btnStripe");
	await game.tap(button);
	// The role has no orange jade yet, so the button must refuse with the text for jade.
	expect(game.toasts).toContain(lang("etched.zhuzao.text12"));

	role.gain({ type: Kind.ORANGE_JADE, num: 30 });
	await game.pass(100);
	await game.tap(button);
	// The delay leaves time to pick the other row before the answer. The sword's stamp must still
	// go from 2 to 3.
	game.world.delay = 1000;
	await game.confirm();
	await game.tap(tab.need("stamps/list/content/listItem1"));
	await game.pass(2000);
	expect(app.role.equipment.equipList.get(sword.id)?.stampsData).toEqual([
		0, 3, 0,
	]);

	game.world.delay = 0;
	// Now the loose stamp is selected. One of the two at level 1 is raised, which leaves one at
	// each level, and the two raises together use up the 30 jade.
	await game.tap(button);
	await game.confirm();
	expect(role.items(Kind.ATTACK)).toEqual([
		[1, 1],
		[2, 1],
	]);
	expect(role.amount(Kind.ORANGE_JADE)).toBe(0);
});

it("raises a second stamp of the same price while the first is late", async () => {
	const game = await TestGame.enter({ level: 100 });
	const sword = await own(game, 91, { stamps: [2, 2, 0] });
	game.role.gain(
		{ type: Kind.ORANGE_JADE, num: 1000 },
		{ type: Kind.COIN, num: 1_000_000 },
	);
	const tab = await openTab(game, MOUDLE_TYPE.MOUDLE_ETCHED);
	// Both raises are confirmed before the first has taken effect, and both must go through
	// although their prices are equal.
	game.world.deedDelay = 3000;
	for (const row of [0, 1]) {
		await game.tap(tab.need(`stamps/list/content/listItem${row}`));
		await game.tap(tab.need("work/btnStripe"));
		await game.confirm();
	}
	await game.pass(7000);
	expect(sword.stamps).toEqual([3, 3, 0]);
});
