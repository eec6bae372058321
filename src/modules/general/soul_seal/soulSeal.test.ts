/*
 * Plays the soul seal tab against the sandbox server and checks the cache, the role's goods and
 * the toasts. Each test enters a fresh game and starts from the open tab, then works through taps
 * as a player would. The three cover waking and wearing, breaking and raising, and recovery from a
 * lost answer.
 */
import { beforeEach, expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PickList } from "#core/look/PickList";
import { ShortList } from "#core/look/ShortList";
import { needed } from "#core/view/samples";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { soulSealList } from "#sandbox/server/features/growth/soulSeals";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import type { SoulSealData } from "#static_data/SoulSealData";
import { expectSamePower } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";
import { OrangeGeneralChooseSkillCell } from "./OrangeGeneralChooseSkillCell";

/**
 * Both are replaced before each test, so no goods or worn seals carry over.
 */
let game: TestGame;
let tab: SceneNode;
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
	tab = (await game.openTab(107)).need("body");
});

/**
 * Searches by ident because the list is sorted by whether the general is present, so a seal's
 * place is not fixed.
 */
function pick(id: number): void {
	const list = tab.part("heads/list", PickList<SoulSealData>);
	list.select(list.data.findIndex(({ ident }) => ident === id));
}

it("wakes a seal, which then must be worn, and takes another general's", async () => {
	const { soulSeal } = app.role;
	pick(16);
	await game.tap(tab.need("left/btnStep"));
	// A fresh seal has level 1. Since nobody wears it yet, the check that all seals are worn turns
	// false.
	expect([
		soulSeal.getSoulSealInfo(16)?.level,
		game.role.amount(Kind.SOULJADE),
		soulSeal.isAllEquipSoulSeal(),
	]).toEqual([1, 360, false]);
	await expectSamePower(game);

	pick(2);
	await game.tap(tab.need("left/worn/btnChange"));
	const list = game
		.view(V.ORANGE_GENERAL_CHOOSE_SKILL_VIEW)
		.node.part("bg/body/usable/list", ShortList)
		.of(OrangeGeneralChooseSkillCell);
	// The general's own worn seal weighs 50, more than any other, so it leads the list.
	expect(list.data[0]?.record.id).toBe(2);
	// Rows and data share their order, so the index found in the data also finds the row.
	await game.tap(
		needed(
			list.rows[list.data.findIndex(({ record }) => record.id === 1)],
		).need("cell"),
	);
	await game.tapIn(V.ORANGE_GENERAL_SKILL_DETAIL_VIEW, "bg/body/btnWear");
	// A general wears one seal at a time: putting on seal 1 frees seal 2, whose userid goes back
	// to 0.
	expect([1, 2].map((id) => soulSeal.getSoulSealInfo(id)?.userid)).toEqual([
		1489, 0,
	]);
	// The cache must end up equal to what the server would send, not just right in the two seals
	// checked above.
	expect([...soulSeal.soulSealInfoMap.values()]).toEqual(
		soulSealList(game.role).values.soulSealInfo,
	);
});

it("breaks a rank with exactly what was counted out, then raises a level", async () => {
	pick(2);
	await game.tap(tab.need("left/btnBreak"));
	const view = game.view(V.ORANGE_GENERAL_SKILL_BREAK_VIEW).node.need("bg");
	// Taps twice: the first takes the single drawing held, the second goes beyond it and brings
	// the warning.
	for (let held = 1; held >= 0; held--)
		await game.tap(view.need("drawings/content/listItem1/picker/add"));
	expect(game.toasts).toEqual([lang("soulseal.txt.20140")]);
	await game.tap(view.need("btnBreak"));
	// One of 5 drawings is counted out, so 4 are missing, and the break is refused before anything
	// is sent.
	expect(game.toasts).toContain(lang("soulseal.txt.20135", 4));
	// "Most" fills up only what is still missing: 4 from the first drawing row, although more are
	// held, and then the jade.
	for (const list of ["drawings", "jade"])
		await game.tap(view.need(`${list}/content/listItem0/btnMax`));
	await game.tap(view.need("btnBreak"));
	await game.pass(500);
	await game.tap(tab.need("left/btnStep"));
	const { role } = game;
	// Drawing 104 was the single one held and is used up, while drawing 2 gave just 4 and keeps
	// 10. The stone is the price of the raise that followed.
	expect([
		role.amount(Kind.EX_DRAWING, 2),
		role.amount(Kind.EX_DRAWING, 104),
		role.amount(Kind.SOULJADE),
		role.amount(Kind.EW_STONE),
	]).toEqual([10, 0, 330, 8970]);
	expect(app.role.soulSeal.getSoulSealInfo(2)?.level).toBe(12);
});

it("learns that a seal was taken off although the answer is lost", async () => {
	pick(2);
	await game.tap(tab.need("left/worn/btnChange"));
	// Holds back the server's answer, so the client has to find out by itself what became of its
	// request.
	game.world.withhold(P.S_2_C_SOUL_SEAL_EQUIP);
	// The first row is seal 2, because the seal he wears sorts to the top.
	await game.tapIn(
		V.ORANGE_GENERAL_CHOOSE_SKILL_VIEW,
		"bg/body/usable/list/content/listItem0/btnUnEquip",
	);
	// Waits out the time that the client gives an answer, after which it must have learned the
	// true state.
	await game.pass(PATIENCE);
	const wearer = () => app.role.soulSeal.getSoulSealInfo(2)?.userid;
	expect(wearer()).toBe(0);
	// The panel has to follow as well: "add" shows only when the general wears nothing.
	expect(tab.need("left/worn/add").active).toBe(true);
});
