/*
 * Plays the book windows in a test game against the sandbox server, mostly by taps on the real
 * nodes. Before each test a ready role enters, opens the books tab and chooses the third book,
 * which is book 3 and not yet opened. Some tests then move to the first row, book 1, which can
 * gain levels at once. Results are read from the role, the server's side, the open windows or the
 * messages sent.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { bookForce } from "#rules/bookRules";
import { armyOf } from "#sandbox/server/features/generals/army";
import { powerOf } from "#sandbox/server/features/generals/power";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { isOpen } from "#utils/ui";
import { expectSamePower } from "../../../tools/test/generals";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { fragmentCount } from "./books";

let game: TestGame;
let tab: SceneNode;
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
	tab = (await game.openTab(91)).need("body");
	await game.tap(tab.need("books/list/content/listItem2"));
});

/**
 * The paths are taken from the window's bg node, so callers leave that part out.
 */
const tapIn = (view: string, path: string) => game.tapIn(view, `bg/${path}`);

it("opens a book, raises it through a rank and takes it into fights; the power follows", async () => {
	const power = powerOf(game.role);
	await game.tap(tab.need("info/btnMain"));
	// Opening the book has brought up the window that shows it, which is confirmed away before the
	// next tap.
	await tapIn(V.MILITARYBOOK_GET, "body/buttons/btnConfirm");
	await game.tap(tab.need("info/btnMain"));
	for (const path of ["items/item0", "count/btnMax", "buttons/btnConfirm"])
		await tapIn(V.MILITARYBOOK_LEVELUP, `body/${path}`);
	// The first item at its greatest count takes the book from level 1 to level 10 in one request.
	expect(app.role.militaryBook.curBookInfo(3)?.level).toBe(10);
	await game.tap(tab.need("info/btnMain"));
	// The button now stands for the rank-up, but with too few fragments its price keeps the window
	// shut.
	expect(app.ui.getView(V.MILITARYBOOK_RANKUP)).toBeFalsy();

	// Material 103 is the fragments of book 3. They are given on the server's side, so time has to
	// pass before the client knows of them.
	game.role.gain({ type: Kind.MILITARY_BOOK_FRAGS, id: 103, num: 100 });
	await game.pass(500);
	await game.tap(tab.need("info/btnMain"));
	await tapIn(V.MILITARYBOOK_RANKUP, "btnConfirm");
	await game.pass(500);
	await game.tap(tab.need("info/btnSet"));
	// The rank-up has put the level back to 1, and the server has the book in the army.
	expect(armyOf(game.role).book).toEqual({ id: 3, rank: 2, level: 1 });
	expect(powerOf(game.role)).toBeGreaterThan(power);
	await expectSamePower(game);
});

it("exchanges the fragments of the book that was picked", async () => {
	await game.tap(tab.need("info/btnExchange"));
	await tapIn(V.MILITARYBOOK_EXCHANGE, "body/stand/btnChoose");
	// The second row, and so not the book with the most fragments, which the exchange window had
	// chosen by itself.
	await tapIn(V.MilitaryBook_FRAGSCHOOSE, "body/list/content/listItem1");
	for (const path of ["count/btnMore", "buttons/btnConfirm"])
		await tapIn(V.MILITARYBOOK_EXCHANGE, `body/${path}`);
	// Held fragments of books 1, 2 and 3 after the exchange; a wrong paying book would change the
	// first two.
	expect([1, 2, 3].map(fragmentCount)).toEqual([45, 10, 25]);
});

it("casts no doubt on a book's other things while its experience is unanswered", async () => {
	await game.tap(tab.need("books/list/content/listItem0"));
	const levelUp = async () => {
		await game.tap(tab.need("info/btnMain"));
		// The button that opens the window must raise no question, even while an earlier request
		// is unanswered.
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
		await tapIn(V.MILITARYBOOK_LEVELUP, "body/buttons/btnConfirm");
	};
	refuse(game, P.C_2_S_MILITARY_BOOK_LEVEL_UP);
	await levelUp();
	// Waits out the time given to the request, after which its outcome is in doubt.
	await game.pass(PATIENCE);
	game.view(V.MILITARYBOOK_LEVELUP).disposeSelf();
	await game.tap(tab.need("info/btnExchange"));
	await tapIn(V.MILITARYBOOK_EXCHANGE, "body/buttons/btnConfirm");
	// The exchange for the same book goes through without a question, because its target differs
	// from that of the experience.
	expect(isOpen(V.MILITARYBOOK_EXCHANGE)).toBe(false);
	await levelUp();
	// Giving experience to the same book again does raise the question, as this is the target in
	// doubt.
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(true);
});

// The rate is 0.02 + 2 × 0.01 = 0.04, so type 54 is the one that counts double, and the 500 of
// type 7 appears nowhere in the result.
it("counts rates against the free lords double, and soldiers not at all", () => {
	expect(
		bookForce([
			{ type: 47, value: 0.02 },
			{ type: 54, value: 0.01 },
			{ type: 1, value: 300 },
			{ type: 7, value: 500 },
		]),
	).toEqual({ forceValue: 300, forceRate: 0.04 });
});

it("counts experience items down while the minus is held, and reads the digits of a typed number", async () => {
	await game.tap(tab.need("books/list/content/listItem0"));
	await game.tap(tab.need("info/btnMain"));
	await tapIn(V.MILITARYBOOK_LEVELUP, "body/count/btnMax");
	const body = game.view(V.MILITARYBOOK_LEVELUP).node.need("bg/body");
	const picker = body.part("count/picker", NumberPicker);
	const minus = picker.node.need("reduce");
	// The greatest count, just set by the button, from which the steps of the minus are counted.
	const most = picker.value;
	game.screen.press(minus);
	await game.pass(1600);
	game.screen.release(minus);
	// A hold of 1600 milliseconds makes two steps.
	expect(most - picker.value).toBe(2);
	// Characters other than digits are dropped, so 1x0 reads as 10. Too large a number is cut to
	// the greatest count, and text without digits gives the least.
	for (const [text, value] of [
		["1x0", 10],
		["9999z", most],
		["", picker.min],
		["x", picker.min],
	] as const) {
		game.screen.type(picker.node.need("num_editbox"), text);
		expect(picker.value).toBe(value);
	}
});

it("tells that no experience items are chosen, and leaves it to the server what comes of that", async () => {
	await game.tap(tab.need("books/list/content/listItem0"));
	await game.tap(tab.need("info/btnMain"));
	// One tap takes the count from its starting 1 to 0.
	await tapIn(V.MILITARYBOOK_LEVELUP, "body/count/picker/reduce");
	// Watched from here on, so that just the confirmation is seen.
	const sending = vi.spyOn(Connection.get(), "send");
	await tapIn(V.MILITARYBOOK_LEVELUP, "body/buttons/btnConfirm");
	expect(game.toasts).toEqual([lang("etched.zhuzao.text11")]);
	// The request goes out with a count of 0 in spite of the message, carrying the item chosen by
	// default.
	expect(sending).toHaveBeenCalledWith(P.C_2_S_MILITARY_BOOK_LEVEL_UP, {
		bookId: 1,
		itemType: 86,
		itemNum: 0,
	});
});
