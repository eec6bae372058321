/*
 * Plays the solo weapon tab against a sandbox server, through taps and drags, and checks slots,
 * list, messages and requests. Each test enters a new game and opens the tab, so none depends on
 * what another did. Game time moves by explicit steps, and the delays set on `game.world` decide
 * whether an answer comes before or after the next action. Some tests end by logging in again, to
 * compare what the client had worked out with what the server holds.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { needed } from "#core/view/samples";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { createItem, loadOf } from "#sandbox/server/features/items";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { expectSameBags } from "../../../../tools/test/bag";
import { textOf } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";

let game: TestGame;
/**
 * Has to be fetched again when a test opens the tab anew after a log-in.
 */
let tab: SceneNode;
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
	tab = (await game.openTab(4)).need("body");
});

const cell = (index: number) =>
	tab.need(`listNode/list/content/listItem${index}`);
const slot = (group: string, index: number) =>
	needed(tab.need(`midNode/${group}/slots`).nodes[index]);

/**
 * The time that passes lets the answer arrive before the next step.
 */
async function tap(node: SceneNode): Promise<void> {
	await game.tap(node);
	await game.pass(500);
}

/** A new log-in brings the server's slots and weapons. */
async function expectSameAsServer(): Promise<void> {
	const state = () => [
		[...app.role.gfItemId],
		[...app.role.compItemId],
		app.role.soloWeapons.loose.map(({ dbId, id }) => [dbId, id]),
	];
	// Must be taken before the log-in, which replaces the state it reads.
	const mirrored = state();
	await game.logInAgain();
	expect(mirrored).toEqual(state());
}

it("composes two of a kind, refuses unlike ones, and composes the rest at once", async () => {
	// Read first, because the rows move up once a weapon leaves the list.
	const kind = needed(app.role.soloWeapons.loose[3]).id;
	await tap(tab.need("midNode/btn_group/tab1"));
	await tap(cell(3));
	await tap(tab.need("midNode/btnPutIn"));
	// The weapon just put in is no longer listed, so the pick falls back to the first row. That
	// one is of another kind, and the second slot refuses it.
	await tap(slot("compItemId", 1));
	await game.tap(tab.need("midNode/btnPutIn"));
	expect(game.toasts).toContain(lang("eq.utensils.notice2"));
	// Row 3 now holds the next weapon of the same kind, which does fit.
	await tap(cell(3));
	await tap(tab.need("midNode/btnPutIn"));
	await tap(tab.need("midNode/compItemId/btnCompose"));
	expect(
		app.role.soloWeapons.weaponIn({ group: "compItemId", index: 0 })?.id,
	).toBe(kind + 1);
	await tap(tab.need("listNode/btnComposeAll"));
	await game.confirm();
	// No kind is left twice in the list, or the set would be smaller than the array.
	const kinds = app.role.soloWeapons.loose.map(({ id }) => id);
	expect(new Set(kinds).size).toBe(kinds.length);
	// Only the server knows that nothing is left.
	await game.tap(tab.need("listNode/btnComposeAll"));
	await game.confirm();
	expect(game.toasts).toContain("没有可合成的装备");
	expectSameBags(game);
	await expectSameAsServer();
});

it("drags one weapon in while another is on its way, which goes into no second slot, and one out", async () => {
	const [first, second] = app.role.soloWeapons.loose.map(({ dbId }) => dbId);
	// The first weapon is still listed while its answer is on the way, so it can be dragged again.
	// That second drag must be refused, while another weapon may go to the same slot.
	game.world.delay = 2000;
	await game.carry(cell(0), slot("gfItemId", 1));
	await game.carry(cell(0), slot("gfItemId", 2));
	expect(game.toasts).toEqual([WAIT]);
	await game.carry(cell(1), slot("gfItemId", 2));
	await game.pass(5000);
	game.world.delay = 0;
	// A drop on the list empties slot 0, which then reads 0.
	await game.carry(slot("gfItemId", 0), cell(0));
	expect(app.role.gfItemId.slice(0, 3)).toEqual([0, first, second]);
	await expectSameAsServer();
});

it("puts one weapon into a slot by a double tap, not the next one", async () => {
	const { dbId } = needed(app.role.soloWeapons.loose[0]);
	game.world.deedDelay = 0;
	// After the first tap the next weapon may already be the first row and thus the pick. The
	// second tap must not put it into the slot.
	for (const _ of [1, 2]) {
		game.screen.tap(tab.need("midNode/btnPutIn"));
		await game.pass(100);
	}
	await game.pass(500);
	expect(app.role.gfItemId[0]).toBe(dbId);
});

it("sells a weapon, but not a locked one", async () => {
	// The sale comes first, so the lock falls on the weapon shown after it, and the last tap tries
	// to sell that one.
	for (const button of ["btnSell", "lock/btnLock"]) {
		await tap(tab.need(`nodeInfo/content/${button}`));
		await game.confirm();
	}
	await game.tap(tab.need("nodeInfo/content/btnSell"));
	expect(game.toasts).toContain(lang("eq.locking.error1"));
	expect(textOf(tab, "listNode/count")).toBe("17/190");
});

it("goes on unlocking a weapon after a new log-in", async () => {
	const weapon = needed(app.role.soloWeapons.loose[0]).dbId;
	// The same button does both: the first tap locks, the second begins the unlocking.
	for (const _ of ["lock", "unlock"]) {
		await tap(tab.need("nodeInfo/content/lock/btnLock"));
		await game.confirm();
	}
	await game.logInAgain();
	// Looked up at each call, so that the item is the one held after the log-in.
	const item = () => needed(app.role.equipment.soloWeaponsBagList.get(weapon));
	expect(item().isLocked).toBe(true);
	tab = (await game.openTab(4)).need("body");
	await game.pass(700);
	// Between nine and ten minutes remain, so skipping 600,000 milliseconds, ten minutes, ends the
	// unlocking.
	expect(textOf(tab, "nodeInfo/content/lock/lbTime")).toMatch(/09:\d\d$/);
	await game.skip(600_000);
	expect(item().isLocked).toBe(false);
});

it("puts each weapon into its own slot, however late the answers are, and loads nothing for it", async () => {
	const [first, second] = app.role.soloWeapons.loose.map(({ dbId }) => dbId);
	const sending = vi.spyOn(Connection.get(), "send");
	// Each answer comes 3000 later than `PATIENCE`. The second drag starts at about `PATIENCE` +
	// 500, before the first answer, so row 1 still holds the second weapon.
	game.world.deedDelay = PATIENCE + 3000;
	for (const index of [0, 1]) {
		await game.carry(cell(index), slot("gfItemId", index));
		await game.pass(PATIENCE + 500);
	}
	await game.pass(PATIENCE + 3000);
	expect(app.role.gfItemId.slice(0, 2)).toEqual([first, second]);
	// Late answers must be matched to their requests without loading the whole character again.
	expect(sending).not.toHaveBeenCalledWith(P.C_2_S_LOAD_CHAR_INFO, {});
});

it("claims as many of the weapons that found no room as fit in", async () => {
	const { role } = game;
	const kind = needed(app.role.soloWeapons.loose[0]).id;
	// The role starts with 18 weapons, so 170 more make 188. Of the 5 gained next, 2 fill the bag
	// to 190 and 3 stay unclaimed.
	for (let i = 0; i < 170; i++) createItem(role, kind);
	role.gain({ type: Kind.EQUIPMENT, id: kind, num: 5 });
	role.sendAll(loadOf(role));
	await game.pass(500);
	expect(textOf(tab, "listNode/count")).toBe("190/190");
	await game.tap(tab.need("listNode/btnClaim"));
	expect(game.toasts).toContain(lang("eq.utensils.notice4"));
	// Two sales make room for two of the three, so claiming fills the bag again and leaves one.
	for (const _ of [1, 2]) {
		await tap(tab.need("nodeInfo/content/btnSell"));
		await game.confirm();
	}
	await tap(tab.need("listNode/btnClaim"));
	expect(textOf(tab, "listNode/count")).toBe("190/190");
	expect(
		app.role.soloWeapons.loose.filter(({ isTemporary }) => isTemporary),
	).toHaveLength(1);
	await expectSameAsServer();
});
