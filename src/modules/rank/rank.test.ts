/*
 * Plays the ranking window in a test game and reads its labels, above all when answers come late,
 * in another order or not at all. Several tests raise world.delay, so that pages, tabs or whole
 * windows change while requests are still under way. What counts is that the titles, rows and own
 * place on screen belong together in the end, and in some tests at each moment until then.
 */
import { expect, it, vi } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { RankTypeEnum } from "#core/enum/RankEnum";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { rivals } from "#sandbox/server/players";
import { VETERAN } from "#sandbox/server/readyRoles";
import { textOf } from "../../../tools/test/generals";
import { TestGame } from "../../../tools/test/TestGame";

it("turns pages with one request for two, and shows a card inside the screen", async () => {
	const game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	// Spied on after the window has opened, so its first request is not counted.
	const sent = vi.spyOn(Connection.get(), "send");
	const asked = () =>
		sent.mock.calls.filter(([id]) => id === P.C_2_S_LOAD_RANK_INFO).length;
	const nameIn = (row: number) =>
		textOf(tab, `body/board/item_layout/row${row}/who/texts/name`);
	// Way, index of the first rival shown, and requests so far. Page 2 comes from the twenty
	// entries at hand, page 3 needs a request, and going back needs another because the new reply
	// replaced the old entries.
	const turns = [
		["next", 10, 0],
		["next", 20, 1],
		["pre", 10, 2],
	] as const;
	for (const [way, first, requests] of turns) {
		await game.tap(tab.need(`body/board/${way}_btn`));
		expect([nameIn(0), asked()]).toEqual([rivals[first]?.name, requests]);
	}

	await game.tap(tab.need("body/board/item_layout/row9"));
	expect(textOf(tab, "tips/card/res_name")).toBe(nameIn(9));
	// The last row is the one most likely to push the card over the lower edge. Coordinates start
	// at the middle, so half the width and half the height are the limits.
	const { x, y, width } = tab.need("tips/card").boxInParent();
	expect(x + width).toBeLessThanOrEqual(1334 / 2);
	expect(y).toBeGreaterThanOrEqual(-tab.need("tips").height / 2);
});

it("keeps to its page when the player turns back before the next one has come", async () => {
	const game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	await game.tap(tab.need("body/board/next_btn"));
	// From here on replies are slow. The turn to page 3 asks for server page 2, the turn back for
	// page 1; the first reply must then be dropped.
	game.world.delay = 2000;
	await game.tap(tab.need("body/board/next_btn"));
	await game.tap(tab.need("body/board/pre_btn"));
	await game.pass(6000);
	expect(textOf(tab, "body/board/item_layout/row0/who/texts/name")).toBe(
		rivals[10]?.name,
	);
});

it("shows no page with the places of a later one", async () => {
	const game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	game.world.delay = 2000;
	// Goes from page 1 to 5. Page 2 is drawn at once, pages 3 and 4 both ask for server page 2,
	// and page 5 asks for page 3.
	for (let turn = 0; turn < 4; turn++) {
		game.screen.tap(tab.need("body/board/next_btn"));
		await game.pass(400);
	}
	const seen = new Set<string>();
	for (let i = 0; i < 40; i++) {
		await game.pass(100);
		seen.add(textOf(tab, "body/board/item_layout/row0/who/texts/name"));
	}
	// A set keeps the order of first sight, so this also proves that page 2 stayed until page 5
	// came, with nothing between.
	expect([...seen]).toEqual([rivals[10]?.name, rivals[40]?.name]);
});

it("shows the page that it was turned to, though queries are slower than heartbeats, and one has stayed unanswered", async () => {
	const game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	const { requests } = game.world.game;
	// Bound before it is replaced, so that the new handler can call the old one without calling
	// itself.
	const handlerOf = requests.handlerOf.bind(requests);
	let isSilent = false;
	requests.handlerOf = (id, role, record) => (_, request) => {
		const answer = () =>
			role.sendAll(handlerOf(id, role, record)?.(role, request));
		// Looked up when the request arrives: answers already waiting still go out after isSilent
		// is set.
		if (!isSilent) clock.after(900, answer);
		return undefined;
	};
	const turn = async (way: string, pages: number) => {
		for (let i = 0; i < pages; i++) {
			game.screen.tap(tab.need(`body/board/${way}_btn`));
			await game.pass(300);
		}
		await game.pass(2000);
		return textOf(tab, "body/board/item_layout/row0/who/texts/name");
	};
	// Eight turns lead to page 9. They are 300 ms apart and answers take 900, so several requests
	// are open at once.
	expect(await turn("next", 8)).toBe(rivals[79]?.name);
	isSilent = true;
	// Pages 8 and 7 both ask for server page 4 and get no answer.
	await turn("pre", 2);
	isSilent = false;
	await game.pass(PATIENCE);
	// Page 6 asks for server page 3, and its answer must not be taken for that of an earlier,
	// unanswered request.
	expect(await turn("pre", 1)).toBe(rivals[49]?.name);
});

it("shows its first page when the answer to a window that has closed comes late", async () => {
	const game = await TestGame.enter(VETERAN);
	const former = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	const first = (tab: SceneNode) =>
		textOf(tab, "body/board/item_layout/row0/who/texts/name");
	const best = first(former);
	await game.tap(former.need("body/board/next_btn"));
	game.world.delay = 2000;
	// Asks for server page 2 just before the window closes; the new window wants page 1 and must
	// not draw that answer.
	game.screen.tap(former.need("body/board/next_btn"));
	app.ui.hideAll();
	const tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	await game.pass(5000);
	expect(first(tab)).toBe(best);
});

it("shows no rank of another tab or of a closed window under its own titles", async () => {
	const game = await TestGame.enter(VETERAN);
	let tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	// Reads tab at each call, so it follows when a new window is put there below.
	const own = () =>
		[0, 1].map((i) => textOf(tab, `body/side/detail_group/value_${i}`));
	const level = own();
	const choose = (name: string) => {
		game.screen.tap(tab.need(`body/side/tabs/${name}`));
		return game.pass(1000);
	};
	game.world.delay = 3000;
	await choose("beat_btn");
	await choose("level_btn");
	const seen = new Set<string>();
	// Watches for 4 s, in which the slow answers to both tab changes arrive; the values of the
	// beat tab must not appear even briefly.
	for (let i = 0; i < 40; i++) {
		await game.pass(100);
		seen.add(own().join());
	}
	expect([...seen]).toEqual([level.join()]);

	await choose("beat_btn");
	app.ui.hideAll();
	tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	await game.pass(1200);
	// The new window has no answer of its own yet, and must stay empty rather than take the one
	// meant for the closed window.
	expect(own()).toEqual(["", ""]);
	await game.pass(3000);
	expect(own()).toEqual(level);
});

it("lists each legion once, however often the list is asked for", async () => {
	const game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
	const choose = (name: string) => game.tap(tab.need(`body/side/tabs/${name}`));
	const pages = () => textOf(tab, "body/board/page_txt");
	await choose("legion_btn");
	const once = pages();
	game.world.delay = 2000;
	// Switching faster than the answers come leaves pieces of an earlier list on their way.
	// Legions listed twice would raise the number of pages.
	for (const name of ["level_btn", "legion_btn", "level_btn", "legion_btn"])
		await choose(name);
	await game.pass(6000);
	expect(pages()).toBe(once);

	const [points, rank] = [0, 1].map((i) =>
		textOf(tab, `body/side/detail_group/value_${i}`),
	);
	// Rank 1 stands in row0. The points beside the tabs must match those in the row at the
	// player's own rank.
	const row = tab.need(`body/board/item_layout/row${Number(rank) - 1}`);
	expect(row.need("values").all(Label)[0]?.text).toBe(points);
});

it("shows the list and the own place also when one of them comes long after the other", async () => {
	const game = await TestGame.enter(VETERAN);
	const list = {
		rank_type: RankTypeEnum.LEVEL,
		player_total_num: 1,
		rank_info_ary: [{ player_name: "赵云", country_id: 1, attack_value: 90 }],
	};
	const own = { rank: 7, value: 80 };
	for (const late of [
		P.S_2_C_LOAD_RANK_INFO,
		P.S_2_C_RANK_SELF_INFO,
	] as const) {
		// Held back from before the window opens, so that just the other message arrives at first;
		// the missing one is then sent by hand. The loop tries both orders.
		const release = game.world.withhold(late);
		const tab = await game.openTab(MOUDLE_TYPE.MODULE_RANK);
		release();
		if (late === P.S_2_C_LOAD_RANK_INFO) game.role.send(late, list);
		else game.role.send(late, own);
		await game.pass(100);
		const { active } = tab.need("body/board/item_layout/row0");
		const place = textOf(tab, "body/side/detail_group/value_1");
		expect([active, place !== ""]).toEqual([true, true]);
		app.ui.hideAll();
	}
});
