/*
 * Plays demotions through the views against the sandbox server, then compares what the preview
 * promised with what the role holds. Edits to game.role happen on the server's side, so a new
 * login follows them before a view is opened. openFor sets up the token cases, while the gold case
 * and the picker case enter the game themselves. The table test calls fixedRefund directly, with
 * no game at all.
 */
import { expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { app } from "#framework/app";
import { RefundPreview } from "#modules/store/inherit/RefundPreview";
import { PATIENCE } from "#network/Requests";
import { FIXED_GOODS, fixedRefund } from "#rules/demotionRefund";
import { newMember } from "#sandbox/server/features/generals/Member";
import { memberOf, roster } from "#sandbox/server/features/generals/roster";
import { weaponEntry } from "#sandbox/server/features/growth/weapons";
import { items } from "#sandbox/server/features/items";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { sum } from "#utils/sum";
import { expectSameBags } from "../../../../tools/test/bag";
import {
	expectSameGenerals,
	expectSamePower,
	textOf,
} from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";

/**
 * Item 322 is the demotion token here. The open function that comes back can be called again, also
 * for another general.
 */
async function openFor(generalId: number) {
	const game = await TestGame.enter(ELDER);
	const token = [...app.role.equipment.itemList.values()].find(
		({ id }) => id === 322,
	);
	return {
		game,
		open: async (id = generalId) =>
			(await game.open(V.DEMOTION_TOKEN_CONFIRM_VIEW, needed(token), id)).need(
				"bg",
			),
	};
}

it("gives back what it showed, and the general starts anew without weapon and seal", async () => {
	const { game, open } = await openFor(2017);
	// This skin has a skill of its own, with cards of its own.
	needed(memberOf(game.role, 2017)).skin = 20001;
	// One of two tokens stays.
	game.role.gain({ type: Kind.EQUIPMENT, id: 322, num: 1 });
	await game.logInAgain();
	const view = await open();
	await game.pass(200);
	const shown = view.part("refund", RefundPreview).goods;
	// A refund of RANDOM_EX_WEAPON reaches the role as EX_DRAWING items with ids above 1000, so
	// their total is what can be compared.
	const pieces = () =>
		sum(game.role.items(Kind.EX_DRAWING), ([id, num]) => (id > 1000 ? num : 0));
	const amounts = () =>
		shown.map(({ type, ident }) =>
			type === Kind.RANDOM_EX_WEAPON ? pieces() : game.role.amount(type, ident),
		);
	// Taken before the tap, as the same function runs again afterwards and the difference has to
	// equal each number shown.
	const before = amounts();
	await game.tap(view.need("buttons/btnConfirm"));
	await game.confirm();
	expect(shown.map(({ type }) => type)).toEqual(
		expect.arrayContaining([...FIXED_GOODS]),
	);
	// The skill of skin 20001 decides the card, so the ident has to be 31.
	expect(shown.find(({ type }) => type === Kind.SKILL_CARD)?.ident).toBe(31);
	expect(amounts().map((amount, i) => amount - (before[i] ?? 0))).toEqual(
		shown.map(({ num }) => num),
	);
	expect(app.role.general.getGeneralById(1490)?.level).toBe(1);
	expect([
		app.role.soulSeal.getSoulSealInfo(1),
		weaponEntry(game.role, 1490),
	]).toEqual([undefined, undefined]);
	await expectSamePower(game);
	expectSameGenerals(game);
	expectSameBags(game);
});

it("takes a general of level 1 too, who may have cost much all the same", async () => {
	const { game, open } = await openFor(2017);
	needed(memberOf(game.role, 2017)).level = 1;
	await game.logInAgain();
	await game.tap((await open()).need("buttons/btnConfirm"));
	await game.confirm();
	expect(memberOf(game.role, 1490)).toBeDefined();
});

it("lists at once what is known, and adds what late answers tell", async () => {
	const { game, open } = await openFor(2017);
	// Set before the view opens, so the first look at the list comes ahead of the answers.
	// KAOSHANG depends on the answer about command, so it can join only after the 4000 have
	// passed.
	game.world.delay = 4000;
	const preview = (await open()).part("refund", RefundPreview);
	const early = preview.goods.map(({ type }) => type);
	expect(early).toContain(Kind.MILITARY);
	expect(early).not.toContain(Kind.KAOSHANG);
	await game.pass(4000);
	expect(preview.goods.map(({ type }) => type)).toContain(Kind.KAOSHANG);
});

it("keeps a general while his things find no room, but not one without any", async () => {
	const { game, open } = await openFor(2017);
	// With no cell free, his equipment can't be put away, so the tap ends in a toast and no
	// message box.
	items.of(game.role).cells = 0;
	await game.logInAgain();
	await game.tap((await open()).need("buttons/btnConfirm"));
	expect(game.toasts).toContain(lang("inherit.text17"));
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeFalsy();

	const { equipment, general } = app.role;
	const bare = general.allGenerals.find(
		({ id }) => !equipment.getEquipsByGeneralID(id)?.size,
	);
	// If no such general were found, the undefined id would fall back to 2017, who is refused, and
	// the test would fail.
	await game.tap((await open(bare?.id)).need("buttons/btnConfirm"));
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeTruthy();
});

// Counts stand in the order of FIXED_GOODS. Without a token at rate 80, drawings stay 10 and
// stones 1000, while jade drops from 100 to 80. With a token at rate 100 the same input gives 1,
// 840 and 80, plus 27 of a good that otherwise counts 0.
it.each([
	[true, 100, [1, 27, 840, 80]],
	[false, 100, [10, 0, 1000, 100]],
	[true, 80, [0, 27, 700, 51]],
	[true, 50, [0, 20, 470, 24]],
	[false, 80, [10, 0, 1000, 80]],
])("works out the fixed goods: token %s, rate %i", (hasToken, rate, counts) => {
	const refund = fixedRefund(
		{ drawings: 10, stones: 1000, jade: 100 },
		{ rate, hasToken },
	);
	expect(
		FIXED_GOODS.map(
			(kind) => refund.find(({ type }) => type === kind)?.num ?? 0,
		),
	).toEqual(counts);
});

it("takes gold during the activity, once for a general", async () => {
	const game = await TestGame.enter(ELDER);
	roster.of(game.role).members.push(newMember(2315, 40));
	await game.logInAgain();
	const { gold } = app.role;
	// null takes the token's place, so the price is 100 gold.
	const view = await game.open(V.DEMOTION_TOKEN_CONFIRM_VIEW, null, 2315);
	await game.tap(view.need("bg/buttons/btnConfirm"));
	await game.confirm();
	expect(gold - app.role.gold).toBe(100);
	expect(app.role.activity.getActivityDecomposeData()?.generalId).toEqual([
		2315,
	]);
	expectSameGenerals(game);
});

it("demotes the general who was picked, also when the answer comes after a long silence", async () => {
	const game = await TestGame.enter(ELDER);
	const token = needed(
		[...app.role.equipment.itemList.values()].find(({ id }) => id === 322),
	);
	const picker = (await game.open(V.DEMOTION_TOKEN_VIEW, token)).need("bg");
	// Items count from 0, so this is the second general, and a view that fell back on the first
	// would be caught.
	await game.tap(picker.need("left/list/content/listItem1"));
	const [name] = picker.need("right/details/facts").nodes;
	const picked = name && textOf(name, "value");
	await game.tap(picker.need("buttons/btnConfirm"));
	const view = game.view(V.DEMOTION_TOKEN_CONFIRM_VIEW).node.need("bg");
	expect(textOf(view, "stand/now/name")).toBe(picked);
	// The answer comes 1000 after the first wait below ends: the view has to be closed by then,
	// and the second wait lets the answer in.
	game.world.deedDelay = PATIENCE + 2000;
	await game.tap(view.need("buttons/btnConfirm"));
	await game.confirm();
	await game.pass(PATIENCE + 1000);
	expect(app.ui.getView(V.DEMOTION_TOKEN_CONFIRM_VIEW)).toBeFalsy();
	await game.pass(2000);
	expect(
		app.role.general.allGenerals.find(({ name }) => name === picked)?.level,
	).toBe(1);
	expectSameGenerals(game);
	expectSameBags(game);
});
