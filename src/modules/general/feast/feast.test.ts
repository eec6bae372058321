/*
 * Plays feasts through the interface against the sandbox server and checks levels, stocks, toasts
 * and the visible parts of the panel. Each test assigns the shared `game` first, then calls
 * `open`, which sets the first general's command level and opens the tab.
 */
import { afterEach, expect, test } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { powerOf } from "#sandbox/server/features/generals/power";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { amend, expectSameGenerals } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";

let game: TestGame;

// Uses the game of the test that has just run, so a test has to set `game` before it can fail on
// anything else.
afterEach(() => expectSameGenerals(game));

async function open(commandLevel: number) {
	const { id } = app.role.general.allGenerals[0] ?? { id: 0 };
	// The level is changed before the tab opens, so the first draw already shows it.
	const member = await amend(game, id, { commandLevel });
	return {
		member,
		panel: (await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST)).need(
			"body/feast",
		),
	};
}

test("each food fills the rest of a command level, up to the role's own level", async () => {
	game = await TestGame.enter(VETERAN);
	const { member, panel } = await open(0);
	// The levels take 75, 80, 85, 90 and 95; what a serving gives too much is kept.
	const served = [
		[0, Kind.BUN, 25],
		[1, Kind.MEAT, 9],
		[2, Kind.WINE, 4],
		[3, Kind.COIN, 74 * 70],
		[4, Kind.KAOSHANG, 10],
	] as const;
	// The foods run in the order of their types from level 0, so food 0 leads to level 1 and food
	// 4 to level 5.
	for (const [type, kind, amount] of served) {
		const stock = game.role.amount(kind);
		await game.tap(panel.need(`ordinary/foods/food${type}`));
		await game.tap(panel.need("ordinary/btnFeast"));
		await game.confirm();
		expect([member.commandLevel, Goods.getResourceNum(kind)]).toEqual([
			type + 1,
			stock - amount,
		]);
	}
	await game.pass(3000);
	expect(app.role.fightForce).toBe(powerOf(game.role));

	// At the role's own level the feast is refused at once, so no question has to be confirmed.
	await amend(game, member.id, { commandLevel: VETERAN.level });
	await game.tap(panel.need("ordinary/btnFeast"));
	expect(game.toasts).toContain(lang("general.feast.tip"));
});

test("a senior feast asks until it is told not to, and takes finer materials above 300", async () => {
	game = await TestGame.enter(ELDER);
	// From 299 the first feast leads to 300 with the ordinary materials and the second to 301 with
	// the finer ones.
	const { member, panel } = await open(299);
	const books = () =>
		[Kind.IRON_VOUCHER, Kind.JIU_XI].map((kind) => game.role.amount(kind));
	const [vouchers = 0, honours = 0] = books();
	const buns = app.role.general.costItemsData?.bun_num;
	const feast = panel.need("senior/offer/btnFeast");
	await game.tap(feast);
	const tips = game.view(V.GENERAL_FEAST_TIPS).node.need("bg/body");
	// The toggle is set before confirming, so the next tap on the feast button holds the feast
	// without a question.
	await game.tap(tips.need("toggle"));
	await game.tap(tips.need("buttons/btnConfirm"));
	await game.tap(feast);
	// Two feasts cost only one `JIU_XI`, because just the second takes it.
	expect([member.commandLevel, books()[1]]).toEqual([301, honours - 1]);
	expect(books()[0]).toBeLessThan(vouchers);
	expect(app.role.general.costItemsData?.bun_num).toBe(buns);

	// One was spent above, so paying `honours - 1` leaves none and the next feast must be refused.
	game.role.pay({ type: Kind.JIU_XI, num: honours - 1 });
	await game.pass(100);
	await game.tap(feast);
	expect(game.toasts).toContain(lang("dialog.awardNew.text5"));
});

test("offers no feast at the last level", async () => {
	game = await TestGame.enter(ELDER);
	// Level 351 has no row, which makes 350 the last level.
	const { panel } = await open(350);
	expect([
		panel.need("senior/full").active,
		panel.need("senior/offer").active,
	]).toEqual([true, false]);
});

test("a senior feast takes what its question shows, however late the one before is answered", async () => {
	game = await TestGame.enter(ELDER);
	const { member, panel } = await open(299);
	const feast = panel.need("senior/offer/btnFeast");
	const tips = () => game.view(V.GENERAL_FEAST_TIPS).node.need("bg/body");
	const question = () => tips().part("question", Label).text;
	// Answers now take 2000, so the second question opens while the first feast is still
	// unanswered.
	game.world.delay = 2000;
	await game.tap(feast);
	await game.tap(tips().need("buttons/btnConfirm"));
	await game.tap(feast);
	expect(question()).toContain("300级");
	await game.pass(2000);
	// This question was drawn for level 300, which has been reached meanwhile. Confirming it must
	// hold no feast but bring up the question for 301.
	await game.tap(tips().need("buttons/btnConfirm"));
	expect([member.commandLevel, question()]).toEqual([
		300,
		expect.stringContaining("301级"),
	]);
	await game.tap(tips().need("buttons/btnConfirm"));
	await game.pass(3000);
	expect(member.commandLevel).toBe(301);
});
