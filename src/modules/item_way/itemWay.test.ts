/*
 * Plays the window of ways against the sandbox server. Each test enters a game of its own, opens
 * the window for an item, taps the buttons of its rows by path, and then checks toasts, the
 * button's state or what the role owns and has done. Time is moved by hand with pass() and skip(),
 * so that a silence longer than PATIENCE or a change of day can be reached at will.
 */
import { expect, it } from "vitest";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { REWARD_GOODS_TYPE as Kind, SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { SLOT_TYPES } from "#modules/general/equip/dressing";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { items, usedCells } from "#sandbox/server/features/items";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { expectSameBags } from "../../../tools/test/bag";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";

/**
 * Rows count from 0, so buttonOf(1) is the button of the second way:
 * bg/body/list/content/listItem1/go_btn.
 */
const wayOf = (row: number) => `bg/body/list/content/listItem${row}`;
const buttonOf = (row: number) => `${wayOf(row)}/go_btn`;
/**
 * Has no entry in ELITE_OF_MATERIAL, so its list is empty; 20 has one and gets a row to sweep.
 */
const IRON_ORE = 3;
const OBSIDIAN = 20;
const COPPER = 310;
/** A hard campaign brings it. */
const STEEL = 301;

/**
 * Set anew by each test; openSources() relies on it, so the game must be entered first.
 */
let game: TestGame;

/** Opens the list of where a material for casting comes from. */
const openSources = (material = STEEL) =>
	game.open(V.ITEM_WAY_VIEW, material, SWEEP_POP_TYPE.CAST_ITEM_TYPE);

// The last column is the foe's row. New equipment has the draws in row 0, so its first foe stands
// in row 1.
it.each([
	["a hard campaign", STEEL, SWEEP_POP_TYPE.CAST_ITEM_TYPE, 0],
	[
		"a main campaign",
		SLOT_TYPES.indexOf(ITEM_TYPE.ITEM_WEAPON),
		SWEEP_POP_TYPE.NEW_EQUIPMENT,
		1,
	],
])(
	"attacks a foe of %s once on a double tap, without a replay",
	async (_, id, type, row) => {
		game = await TestGame.enter(ELDER);
		const wins = game.role.count("win a fight");
		const button = (await game.open(V.ITEM_WAY_VIEW, id, type)).need(
			buttonOf(row),
		);
		// Not awaited, so that the second tap falls while the first is still being dealt with.
		game.screen.tap(button);
		await game.tap(button);
		expect(game.role.count("win a fight")).toBe(wins + 1);
		expect(app.ui.getView(V.BATTLE_VIEW)).toBeFalsy();
		expect(app.role.battle.skipReport).toBe(false);
	},
);

it("shows replays again once the answer to an attack is missing", async () => {
	game = await TestGame.enter(ELDER);
	const ways = await openSources();
	refuse(game, P.C_2_S_REQUEST_BATTLE_HARD_PVE);
	await game.tap(ways.need(buttonOf(0)));
	// Replays are still off while the answer is awaited; it is the end of the patience that brings
	// them back.
	expect(app.role.battle.skipReport).toBe(true);
	await game.pass(PATIENCE);
	expect(app.role.battle.skipReport).toBe(false);
});

it("offers the attacks of the new day in a window that was open at midnight", async () => {
	game = await TestGame.enter(ELDER);
	const ways = await openSources();
	const button = ways.part(buttonOf(0), PushButton);
	// The limit of 10 keeps the loop from running on forever if the count of attacks should fail
	// to go down.
	for (let attacks = 0; button.isReady && attacks < 10; attacks++)
		await game.tap(button.node);
	expect(button.isReady).toBe(false);
	// 24 × 60 × 60 × 1000 milliseconds are a whole day, so midnight is passed whatever the hour at
	// the start.
	await game.skip(86_400_000);
	expect(button.isReady).toBe(true);
});

it("counts an attack also when its outcome comes after a long silence", async () => {
	game = await TestGame.enter(ELDER);
	const ways = await openSources();
	const button = ways.part(buttonOf(0), PushButton);
	const wins = game.role.count("win a fight");
	// The outcome comes half a PATIENCE after the request has been given up. The row must still
	// take it as its own, or the count on the button would go stale.
	game.world.deedDelay = 1.5 * PATIENCE;
	let attacks = 0;
	for (; button.isReady && attacks < 10; attacks++) {
		await game.tap(button.node);
		await game.pass(1.5 * PATIENCE);
	}
	expect(game.role.count("win a fight") - wins).toBe(attacks);
});

it("leads to the campaigns for an ore that only their foes drop", async () => {
	game = await TestGame.enter(ELDER);
	const ways = await game.open(V.ITEM_WAY_VIEW, IRON_ORE, SWEEP_POP_TYPE.ELITE);
	expect(ways.part("bg/body/tips/text", Label).text).toContain("战役掉落");
});

it("names a hard campaign as such, and refuses its foe whom the role has not reached", async () => {
	// This role hasn't passed the campaign, so go() ends at its first check, with a warning.
	game = await TestGame.enter({ level: 60 });
	const ways = await openSources();
	const { text } = ways.part(`${wayOf(0)}/battleNode/campaignName`, Label);
	expect(text).toMatch(/^困难·/);
	await game.tap(ways.need(buttonOf(0)));
	expect(game.toasts).toContain(lang("lk.campass.text4"));
});

it("says what became of a purchase: refused for want of room, or late and made", async () => {
	game = await TestGame.enter(ELDER);
	const ways = await openSources(COPPER);
	const buy = async () => {
		await game.tap(ways.need(buttonOf(0)));
		await game.confirm();
	};
	const bag = items.of(game.role);
	// Server and client each hold the size of the bag. Both are set to the cells in use, which
	// leaves no room and keeps the two in agreement.
	bag.cells = app.role.warehouseNum = usedCells(game.role);
	await buy();
	expect(game.toasts).toContain(lang("eq.utensils.notice4"));

	bag.cells++;
	// The answer arrives after PATIENCE, but within the 2000 milliseconds that follow: first the
	// player is told to wait, then the purchase is announced.
	game.world.delay = 8000;
	await buy();
	await game.pass(PATIENCE);
	expect(game.toasts.at(-1)).toBe(WAIT);
	await game.pass(2000);
	expect(game.toasts.at(-1)).toBe("熟铜锭*1");
	expectSameBags(game);
});

it("sweeps the elite campaign of a material, and announces what has arrived", async () => {
	game = await TestGame.enter(ELDER);
	const before = game.role.amount(Kind.MATERIAL, OBSIDIAN);
	const ways = await game.open(V.ITEM_WAY_VIEW, OBSIDIAN, SWEEP_POP_TYPE.ELITE);
	await game.tap(ways.need(buttonOf(0)));
	await game.tapIn(V.ELITE_MAX_VIEW, "bg/body/buttons/btnConfirm");
	// Measured from what the role owns, so the announced amount is checked against what has really
	// arrived.
	const gained = game.role.amount(Kind.MATERIAL, OBSIDIAN) - before;
	expect(game.toasts).toContain(`黑曜石*${gained}`);
});

// The two levels lie on either side of the limit. At 99 the tap brings exactly one warning; at 100
// the delegation opens without a toast.
it.each([99, 100])(
	"offers the draws for an empty slot from level 100 on: %i",
	async (level) => {
		game = await TestGame.enter({ level });
		const slot = SLOT_TYPES.indexOf(ITEM_TYPE.ITEM_WEAPON);
		const type = SWEEP_POP_TYPE.NEW_EQUIPMENT;
		const ways = await game.open(V.ITEM_WAY_VIEW, slot, type);
		const button = ways.part(buttonOf(0), PushButton);
		expect(button.isReady).toBe(level >= 100);
		await game.tap(button.node);
		expect(game.toasts).toHaveLength(level >= 100 ? 0 : 1);
	},
);
