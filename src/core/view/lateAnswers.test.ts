/*
 * Checks what a late answer does to a window that was closed and opened again while the request
 * was under way. In the first table the successor has to stay open, in the second it has to close
 * once the answer is there. Both tests enter the game anew, delay the world before the tap that
 * sends the request, swap the window and let more time pass than the delay.
 */
import { expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { ELDER } from "#sandbox/server/readyRoles";
import { Goods } from "#utils/Goods";
import { isOpen } from "#utils/ui";
import { tapSeen } from "../../../tools/test/byName";
import { TestGame } from "../../../tools/test/TestGame";
import { loneViews } from "../../devViews";
import { needed } from "./samples";

/**
 * Has to exceed the 1500 that the second test waits after reopening: it looks once before the
 * answer, at about 1500, and once after it, at about 5500.
 */
const LATE = 4000;

const troopAt = (place: number) =>
	needed(
		[...app.role.command.soldiersMap.values()].filter(({ level }) => level > 1)[
			place
		],
	);
/**
 * With no tokens in stock the list is empty, its first entry is undefined, and `needed` throws.
 */
const keepsake = () => {
	const stocks = app.role.material.getItemById(Kind.TOKEN);
	const [id] = needed([...(typeof stocks === "object" ? stocks : [])][0]);
	return Goods.getCostInfoNew(Kind.TOKEN, id, 1);
};

/** Each window, what it is opened for first and then, and what is tapped in it. */
const WINDOWS: readonly (readonly [
	view: string,
	first: () => unknown,
	second: () => unknown,
	choice: string,
])[] = [
	[V.MILITARYBOOK_LEVELUP, () => 1, () => 2, "count/btnMax"],
	[V.COMMAND_RESET_REWARD_VIEW, () => troopAt(0), () => troopAt(1), ""],
	[V.TOKEN_BOX_SELL_VIEW, keepsake, keepsake, ""],
	[V.TOWER_INJECT_SOUL_VIEW, () => 0, () => 0, "amount/addBtn"],
];

it.each(WINDOWS)(
	"%s stays open when the answer to its predecessor comes",
	async (view, first, second, choice) => {
		const game = await TestGame.enter(ELDER);
		const body = (await game.open(view, first())).need("bg/body");
		// Set after the first opening, so that this one isn't delayed.
		game.world.delay = LATE;
		if (choice) await game.tap(body.need(choice));
		await game.tap(body.need("buttons/btnConfirm"));
		app.ui.hide(view);
		await game.open(view, second());
		await game.pass(LATE + 1000);
		expect(app.ui.getView(view)).toBeTruthy();
	},
);

/** Each window's sample, and the button that does what it is for. */
const OFFERS = [
	["COMMAND_RESET_REWARD_VIEW", "btnConfirm"],
	["COMMAND_SKILL_UPGRADE_VIEW", "btnUpgrade"],
	["DEMOTION_TOKEN_CONFIRM_VIEW", "btnConfirm"],
	["ElITE_TROOPS_RESET_VIEW", "btnConfirm"],
	["GENERAL_EQUIP_DETAIL_VIEW", "btnUnequip"],
	["GENERAL_INSIGHT_VIEW", "btnInsight"],
	["GENERAL_POINT_DOWN_GENERAL_VIEW", "btnConfirm"],
	["GENERAL_SEAL_DEMOTION_VIEW", "btnConfirm"],
	["MILITARYBOOK_RANKUP", "btnConfirm"],
	["USE_INHERIT_TOKEN_VIEW.chosen", "inherit"],
] as const;

it.each(OFFERS)(
	"%s closes when its predecessor has done what it offers",
	async (name, button) => {
		const game = await TestGame.enter(ELDER);
		const [sample] = await loneViews((one) => one.name === name);
		const { prefab, open } = needed(sample);
		open();
		await game.pass(1500);
		game.world.delay = LATE;
		await tapSeen(game, prefab, button);
		if (app.ui.getView(V.MESSAGE_BOX_VIEW)) await game.confirm();
		// The answer under way keeps its delay, while what the second window asks is answered at
		// once.
		game.world.delay = 0;
		app.ui.hide(prefab);
		open();
		await game.pass(1500);
		// Proves that the window did open; otherwise finding it closed at the end would say
		// nothing.
		expect(isOpen(prefab)).toBe(true);
		await game.pass(LATE);
		expect(isOpen(prefab)).toBe(false);
	},
);
