/*
 * Plays the resource page and the field's window against a simulated server and checks what the
 * player sees, what is sent and what is paid. Each test enters a game of its own, opens the page,
 * picks a free farmland and presses buttons by their path. The harder cases hold back, delay or
 * distort an answer, to show that the window copes with an owner who changes between tap and
 * request.
 */
import { expect, it, vi } from "vitest";
import { SeasonEnum } from "#core/enum/BuildEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { CHANGED, MAY_BE_DONE } from "#utils/spend";
import { switchTo } from "#utils/ui";
import { textOf } from "../../../tools/test/generals";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";

/**
 * A field without an owner bears its kind as its name, so this finds the first free farmland. Once
 * that is taken it bears the role's name, and the next call finds another.
 */
const freeFarmland = (page: SceneNode): SceneNode =>
	needed(
		page
			.need("scroll")
			.nodes.find(
				(node) => textOf(node, "plate/name") === lang("resource.farmland"),
			),
	);

it("shows on the page who has taken a field and given it up, though the server tells neither", async () => {
	const game = await TestGame.enter(ELDER);
	// With these messages held back and the world quiet, the page can learn of the change only by
	// asking again, which is what leave makes it do.
	game.world.withhold(P.S_2_C_UPDATE_RES_NUMS);
	game.world.game.isQuiet = true;
	const page = await game.open(V.AREA_RESOURCE_VIEW);
	const free = freeFarmland(page);
	const owner = () => textOf(free, "plate/name");
	// Taps the field anew each time, because taking it and giving it up both close the window.
	const act = async (button: string) => {
		await game.tap(free);
		await game.tapIn(V.RESOURCE_ITEM_VIEW, `bg/btns/${button}`);
	};

	await act("btn_1");
	expect(owner()).toBe(app.role.accName);
	await act("btn_2");
	await game.confirm();
	expect(owner()).toBe(lang("resource.farmland"));
});

it("asks how many fields the role holds only before it takes one", async () => {
	const game = await TestGame.enter(ELDER);
	const field = freeFarmland(await game.open(V.AREA_RESOURCE_VIEW));
	// Set up after the page has opened, so that queries from entering and opening don't count.
	const sent = vi.spyOn(Connection.get(), "send");
	const queries = () =>
		sent.mock.calls.filter(([id]) => id === P.C_2_S_RES_OCCUPANCY_INFO).length;
	await game.tap(field);
	// Looking at a field must not ask yet; the query belongs to the tap on btn_1.
	expect(queries()).toBe(0);
	await game.tapIn(V.RESOURCE_ITEM_VIEW, "bg/btns/btn_1");
	expect(queries()).toBe(1);
	expect(game.role.count("take a resource land")).toBe(1);
});

it("leads to the own fields from those of another area", async () => {
	const game = await TestGame.enter(ELDER);
	const own = app.role.worldAreaId;
	// The foreign area comes first, so that the second round finds a page already open for the
	// wrong area and has to replace it.
	for (const area of [own + 1, own]) {
		switchTo(V.AREA_RESOURCE_VIEW, area);
		await game.pass(1000);
		expect(game.view(V.AREA_RESOURCE_VIEW).areaId).toBe(area);
	}
});

it("follows office and season while a field is looked at", async () => {
	// The level has to reach OFFICE_LEVEL: below it the tip shows the fixed limit, which more
	// prestige would not change.
	const game = await TestGame.enter({ level: 100 });
	await game.tap(freeFarmland(await game.open(V.AREA_RESOURCE_VIEW)));
	const { node } = game.view(V.RESOURCE_ITEM_VIEW);
	const office = () => node.part("bg/limits/office/text", RichText).text;
	const before = office();
	game.role.gain({ type: Kind.PRESTIGE, num: 2000 });
	await game.pass(1100);
	expect(office()).not.toBe(before);

	const time = { year: 190, season: SeasonEnum.AUTUMN };
	// Sent while the window stays open, so the mark can appear only if the yield is redrawn on the
	// event.
	game.role.send(P.S_2_C_UPDATE_GAMETIME, time);
	await game.pass(100);
	expect(textOf(node, "bg/facts/yield/value")).toContain("X 2");
});

it("keeps a field open while the answer about another one comes", async () => {
	const game = await TestGame.enter(ELDER);
	const page = await game.open(V.AREA_RESOURCE_VIEW);
	const mine: SceneNode[] = [];
	const press = async (button: string) =>
		game.tapIn(V.RESOURCE_ITEM_VIEW, `bg/btns/${button}`);
	// Two fields are needed: one to send a request from, the other to be open when its answer
	// comes.
	for (let i = 0; i < 2; i++) {
		const field = freeFarmland(page);
		mine.push(field);
		await game.tap(field);
		await press("btn_1");
	}
	const [first, second] = mine;
	await game.tap(needed(first));
	// Patrolling is offered only on a doubled field, so the first one is doubled before.
	await press("btn_3");
	await game.confirm();
	// Holds the answer to the patrol back long enough to close this window and open the other
	// field.
	game.world.delay = 1500;
	await press("btn_4");
	app.ui.hide(V.RESOURCE_ITEM_VIEW);
	await game.tap(needed(second));
	// Well beyond the delay of 1500, so the late answer has come by the check. Had the second
	// window taken it for its own, it would have closed itself.
	await game.pass(5000);
	expect(app.ui.getView(V.RESOURCE_ITEM_VIEW)).toBeTruthy();
});

it("leaves a field alone that a countryman has taken, also when the server tells of him last", async () => {
	const game = await TestGame.enter(ELDER);
	const page = await game.open(V.AREA_RESOURCE_VIEW);
	await game.tap(freeFarmland(page));
	// Keeps the owner's answer back, so that the tap on btn_1 waits for it even if the cooldown is
	// already known.
	const tellAgain = game.world.withhold(P.S_2_C_RES_OWNER_INFO);
	await game.tapIn(V.RESOURCE_ITEM_VIEW, "bg/btns/btn_1");
	tellAgain();
	// The countryman is of the role's own country, so the field is not foreign; only the
	// comparison with the name remembered at the tap can stop the march.
	game.role.send(P.S_2_C_RES_OWNER_INFO, {
		owner_name: "countryman",
		lvl: 100,
		countryId: game.role.country,
		area_id: app.role.worldAreaId,
		keep_time: 3600,
		plunderCdTime: 0,
		add_time_num: 0,
		plunderFlag: 0,
	});
	await game.pass(100);
	expect(game.toasts).toEqual([CHANGED]);
	expect(game.role.count("take a resource land")).toBe(0);
});

// The 2 stands for any value other than 1, as the window checks for 1 alone.
it.each([
	[1, "resource.notice.double.error"],
	[2, "resource.open.double"],
])(
	"takes a field for doubled unless the server says 1: %s",
	async (ret, text) => {
		const game = await TestGame.enter(ELDER);
		const field = freeFarmland(await game.open(V.AREA_RESOURCE_VIEW));
		await game.tap(field);
		await game.tapIn(V.RESOURCE_ITEM_VIEW, "bg/btns/btn_1");
		// Taking the field has closed the window, and btn_3 is shown only to the owner.
		await game.tap(field);
		game.world.distort(P.S_2_C_DOUBLE_RES_PRODUCT, { ret });
		await game.tapIn(V.RESOURCE_ITEM_VIEW, "bg/btns/btn_3");
		await game.confirm();
		expect(game.toasts).toContain(lang(text));
	},
);

it("sells the owner of a field nothing more for it once a countryman has taken it", async () => {
	const game = await TestGame.enter(ELDER);
	const field = freeFarmland(await game.open(V.AREA_RESOURCE_VIEW));
	await game.tap(field);
	await game.tapIn(V.RESOURCE_ITEM_VIEW, "bg/btns/btn_1");
	await game.tap(field);
	const extend = () =>
		game.tapIn(V.RESOURCE_ITEM_VIEW, "bg/facts/time/add_time");
	const { gold } = app.role;
	// Opens the question about the price; nothing is paid until it is confirmed.
	await extend();
	// Set between question and confirmation, so the owner was still the role when the question
	// appeared. The confirmation has to ask again to notice the countryman.
	game.world.distort(P.S_2_C_RES_OWNER_INFO, {
		owner_name: "countryman",
		lvl: 100,
		countryId: game.role.country,
		area_id: app.role.worldAreaId,
		keep_time: 3600,
		plunderCdTime: 0,
		add_time_num: 0,
		plunderFlag: 0,
	});
	await game.confirm();
	expect(game.toasts).toEqual([CHANGED]);
	// The refusal must come before the payment, not after it.
	expect(app.role.gold).toBe(gold);
});

it("warns who pays for a field once more without an answer, also from a new window", async () => {
	const game = await TestGame.enter(ELDER);
	const field = freeFarmland(await game.open(V.AREA_RESOURCE_VIEW));
	const press = async (button: string) => {
		await game.tap(field);
		await game.tapIn(V.RESOURCE_ITEM_VIEW, `bg/btns/${button}`);
	};
	await press("btn_1");
	// The doubling is sent but gets no success, so the button for it is still there in the next
	// window.
	refuse(game, P.C_2_S_DOUBLE_RES_PRODUCT);
	await press("btn_3");
	await game.confirm();
	app.ui.hide(V.RESOURCE_ITEM_VIEW);
	// Waits until the first request has run out of patience, so the second press meets a payment
	// whose outcome is unknown.
	await game.pass(PATIENCE + 100);
	await press("btn_3");
	const { node } = game.view(V.MESSAGE_BOX_VIEW);
	// The warning outlives the closed window because the target names the field, not the window.
	expect(node.part("bg/body/layout/tips", RichText).text).toContain(
		MAY_BE_DONE,
	);
});
