/*
 * Plays hunts from tap to reward, with the client's window and the sandbox server in one process.
 * The tests act through taps and passing time, then compare what the window shows with what the
 * server's role holds. They cover payment, prices, waiting behind other windows, the last arrow,
 * and records or starts that arrive at awkward moments. Each test opens its own game through
 * openGround.
 */
import { expect, it } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { hunting } from "#sandbox/server/features/daily/hunting";
import type { NewRole } from "#sandbox/server/Game";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../tools/test/TestGame";

/**
 * Enters the game with the given role and opens the hunting window; body is the part that holds
 * the field, the kinds and the tallies.
 */
async function openGround(who: Partial<NewRole> = VETERAN) {
	const game = await TestGame.enter(who);
	const view = await game.open(V.HUNTING_VIEW);
	return { game, view, body: view.need("screen/body") };
}

it("pays for what is shot, also when the hunter leaves early", async () => {
	const { game, view, body } = await openGround();
	await game.tap(body.need("add"));
	await game.tap(view.need("choose_general_ui/bg/confirm"));
	expect(hunting.of(game.role).hunter).toBeGreaterThan(0);
	// Taken before the hunt, so that the difference at the end is the reward alone.
	const silver = game.role.amount(Kind.COIN);
	await game.tap(body.need("kinds/kind0/btn1"));
	await game.pass(2000);
	const quarry =
		table("Hunting").Hunting[app.role.hunting.animals[0]?.type ?? 0];
	// Takes the animal closest to the middle, which is well inside the field by now.
	const animal = body
		.need("game/animals")
		.nodes.reduce((a, b) => (Math.abs(a.x) < Math.abs(b.x) ? a : b));
	// As many taps as the animal takes hits, so the last one kills it; with 3 hits the quiver goes
	// from 70 to 67.
	for (let shot = 0; shot < (quarry?.hit ?? 0); shot++) game.screen.tap(animal);
	expect(body.part("quiver/count", Label).text).toBe(
		String(70 - (quarry?.hit ?? 0)),
	);
	await game.tap(view.need("screen/common_head_ui/close_btn"));
	// Confirms the question that leaving during a hunt brings up.
	await game.confirm();
	await game.pass(300);
	expect(hunting.of(game.role).hunt).toBeNull();
	expect(game.role.amount(Kind.COIN) - silver).toBe(
		(quarry?.silverCoin ?? 0) * 120,
	);
});

it("names what each hunt costs a newcomer", async () => {
	const { body } = await openGround({ level: 60 });
	const prices = [1, 2, 3].map((kind) => {
		// The line reads as what the role has, a slash, and the price. Without its markup, "0/10"
		// yields "10".
		const [line] = body.need(`kinds/kind${kind}/price`).all(RichText);
		return line?.text.replace(/<[^>]*>/g, "").split("/")[1];
	});
	expect(prices).toEqual(["10", "30", "60"]);
});

it("waits behind its own question, and behind other windows", async () => {
	const { game, view, body } = await openGround();
	await game.tap(body.need("kinds/kind2/btn3"));
	await game.confirm();
	await game.tap(view.need("screen/common_head_ui/close_btn"));
	const alive = () => hunting.of(game.role).hunt?.alive.length;
	// Counted on the server, which hears of every escape: had the hunt gone on behind the question
	// or the mail, the number would have dropped.
	const before = alive();
	await game.pass(60_000);
	await game.cancel();
	await game.open(V.ALL_MAIL_VIEW);
	await game.pass(60_000);
	expect(alive()).toBe(before);
	app.ui.hide(V.ALL_MAIL_VIEW);
	// With nothing above it any more, the hunt runs on, and a minute is enough for it to end.
	await game.pass(60_000);
	expect(body.need("game").active).toBe(false);
});

it("ends with the last arrow, and has no buttons until the next day once the hunts are used", async () => {
	const { game, body } = await openGround();
	await game.tap(body.need("kinds/kind3/btn4"));
	expect(game.toasts).toContain("VIP达到3级且主城达到140级后，方可进行此狩猎");
	// Set on the server, so that the next hunt uses up the last one of the day.
	hunting.of(game.role).left = 1;
	const gold = game.role.amount(Kind.GOLD);
	await game.tap(body.need("kinds/kind2/btn3"));
	await game.confirm();
	expect(gold - game.role.amount(Kind.GOLD)).toBe(30);
	// Each tap costs an arrow whether it hits or not, so 70 taps empty the quiver.
	for (let shot = 0; shot < 70; shot++) game.screen.tap(body.need("game"));
	await game.pass(300);
	const shown = () =>
		["game", "kinds", "timesZero"].filter((name) => body.need(name).active);
	expect(shown()).toEqual(["timesZero"]);
	// A day later the hunts are renewed, and the kinds take the place of the notice.
	await game.skip(86_400_000);
	await game.pass(100);
	expect(shown()).toEqual(["kinds"]);
});

it("plays a hunt that began after the ground was left, for the gold that it has cost", async () => {
	const { game, body } = await openGround();
	const gold = game.role.amount(Kind.GOLD);
	// The delay keeps the start on its way while the window is being closed, so that nobody is
	// there to hear it.
	game.world.delay = 1000;
	await game.tap(body.need("kinds/kind2/btn3"));
	await game.confirm();
	app.ui.hide(V.HUNTING_VIEW);
	await game.pass(2000);
	game.world.delay = 0;
	const again = (await game.open(V.HUNTING_VIEW)).need("screen/body");
	// The hunt is paid once: opening the window again takes up the same hunt with the server's
	// animals.
	expect(gold - game.role.amount(Kind.GOLD)).toBe(30);
	expect(again.need("game").active).toBe(true);
	expect(app.role.hunting.animals).toEqual(hunting.of(game.role).hunt?.alive);
	expect(app.role.hunting.leftTimes).toBe(2);
});

it("goes on with a hunt when the new day's record, which was asked for before it, comes late", async () => {
	const { game, body } = await openGround();
	const { leftTimes } = app.role.hunting;
	// Holds the server's record back, so that the request made at the change of day is still open
	// when the hunt begins.
	const tellAgain = game.world.withhold(P.S_2_C_HUNTING_COUNT_INFO);
	game.world.skip(86_400_000);
	// By then the record has been asked for; after a minute nobody would expect it any more.
	await game.pass(1000);
	await game.tap(body.need("kinds/kind2/btn3"));
	await game.confirm();
	await game.pass(100);
	tellAgain();
	const none = { generalId: 0, silverCoin: 0, geste: 0, order: 0 };
	// Arrives during the hunt as the late answer, with the count read before the day changed; it
	// may only redraw the tallies.
	game.role.send(P.S_2_C_HUNTING_COUNT_INFO, { leftTimes, ...none });
	await game.pass(100);
	expect(body.need("game").active).toBe(true);
});

it("goes on with a hunt over midnight, and then tells the new day's hunts", async () => {
	const { game, body } = await openGround();
	await game.tap(body.need("kinds/kind2/btn3"));
	await game.confirm();
	game.screen.tap(body.need("game"));
	game.world.skip(86_400_000);
	// The event makes the window note that a record is due, without asking for it while the hunt
	// is on.
	events.emit(EventEnum.NEW_DAY);
	await game.pass(5000);
	expect(body.need("game").active).toBe(true);
	// One arrow is gone already, so the quiver is empty after 69 taps and the last one does
	// nothing.
	for (let shot = 0; shot < 70; shot++) game.screen.tap(body.need("game"));
	await game.pass(300);
	// The 3 hunts show that the postponed record was fetched once the hunt had ended.
	expect([body.need("game").active, app.role.hunting.leftTimes]).toEqual([
		false,
		3,
	]);
});

it("writes the name that a player has given to his hunter as it is", async () => {
	const { game } = await openGround(ELDER);
	const { allGenerals } = app.role.general;
	const hunter = needed(allGenerals.find(({ isChild }) => isChild));
	// An open tag in the name would change the look of the toast if it were not escaped.
	hunter.name = "<b>子龙";
	game.role.send(P.S_2_C_HUNTING_EXP, { generalId: hunter.id, exp: 10 });
	await game.pass(100);
	expect(game.toasts[0]).toContain(escapeMarkup(hunter.name));
});
