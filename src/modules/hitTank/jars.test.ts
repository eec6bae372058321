/*
 * The tests check the jar prices and then play the jar board through a TestGame, with a client and
 * a sandbox server in one process. They tap nodes, let game time pass, and compare what the board
 * shows with what the server's role has paid and kept. Some change the server's state directly
 * through jars.of, so that the client has to find out by itself. Delayed, withheld or refused
 * messages then show whether the two agree again.
 */
import { expect, it, vi } from "vitest";
import { DailyTypeEnum } from "#core/enum/DailyEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { bombPrice, hitPrice } from "#rules/jarRules";
import { jars } from "#sandbox/server/features/daily/jars";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { UNCONFIRMED, WAIT } from "#utils/refusal";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";

// Each row holds the free hits left, the paid hits so far, the discount, and the expected prices
// of a hit and of bombing 16 jars. A hit costs 10 + 5 per paid hit in these rows, so 5 paid hits
// give 35. With 17 free hits for 16 jars the bomb costs nothing. At 0.8 the bomb costs 421, as 527
// × 0.8 = 421.6 loses its fraction.
it.each([
	[0, 0, 1, 10, 527],
	[0, 5, 1, 35, 654],
	[0, 8, 1, 50, 680],
	[3, 0, 1, 0, 399],
	[0, 0, 0.8, 8, 421],
	[17, 0, 1, 0, 0],
])(
	"prices a full board with %i free and %i paid hits at %f",
	(hitCount, times, discount, hit, bomb) => {
		expect(hitPrice({ hitCount, times }, discount)).toBe(hit);
		expect(bombPrice({ hitCount, times }, 16, discount)).toBe(bomb);
	},
);

/**
 * The returned node belongs to the window now open, so a test that closes the window must fetch
 * the board again.
 */
async function openBoard(game: TestGame) {
	await game.open(V.HIT_TANK_VIEW);
	return game.view(V.HIT_TANK_VIEW).node.need("screen/body/board");
}

/**
 * Counts the sprites whose path contains "/jar_", which gives 16 for an untouched board.
 */
const intact = (board: SceneNode) =>
	board
		.need("jars")
		.all(Sprite)
		.filter(({ path }) => path.includes("/jar_")).length;

it("leads from the hub to free hits, a paid one and the bomb, which toasts only what it wins", async () => {
	const game = await TestGame.enter(VETERAN);
	const hub = await game.open(V.DAILY_ACTIVITY_VIEW);
	await game.tap(hub.need("screen/body/entries/boss"));
	expect(game.toasts).toContain("等级不足，尚未开放");
	expect(hub.need("screen/body/entries/jars/bg/red_point").active).toBe(true);
	await game.tap(hub.need("screen/body/entries/jars"));
	const board = game.view(V.HIT_TANK_VIEW).node.need("screen/body/board");
	const paid = game.role.count("pay gold");
	// Three hits are free, and the fourth asks for a price, which is why one confirmation follows
	// the loop. It costs 7 rather than the full 10 because a discount is on.
	for (const pos of [0, 1, 2, 3]) await game.tap(board.need(`jars/jar${pos}`));
	await game.confirm();
	expect(game.role.count("pay gold") - paid).toBe(7);
	expect(app.role.dailyActivity.hasRedPoint(DailyTypeEnum.SMASH_JAR)).toBe(
		false,
	);

	// The price is read before the bomb goes off, because the label may change with the new board.
	const price = Number(board.part("bomb_price/text", Label).text);
	// The spy starts after the four hits, so it hears only the bomb: 16 - 4 = 12 prizes.
	const toast = vi.spyOn(app.ui, "showHyperText");
	await game.tap(board.need("btn_bomb"));
	await game.confirm();
	for (let i = 0; i < 5; i++) await game.pass(1000);
	expect(toast.mock.calls.flatMap(([lines]) => lines)).toHaveLength(12);
	expect(game.role.count("pay gold") - paid).toBe(7 + price);
	expect(intact(board)).toBe(16);
});

it.each([0, 500, 1500, 3000])(
	"lays a new board behind a bomb when deeds are %i ms late, and asks nobody to wait",
	async (late) => {
		const game = await TestGame.enter(VETERAN);
		const board = await openBoard(game);
		// The delay is set only once the board is open, so that it affects the bomb and what
		// follows it. The wait below grows with it: 3000 ms late gives 5000 + 9000 = 14000 ms.
		game.world.deedDelay = late;
		await game.tap(board.need("btn_bomb"));
		await game.confirm();
		const told = vi.spyOn(app.ui, "showHyperText");
		await game.pass(5000 + 3 * late);
		expect(told.mock.calls.flat()).not.toContain(WAIT);
		expect(intact(board)).toBe(16);
	},
);

it("leaves no red point for free hits that a bomb has used, also when the board is closed at once", async () => {
	const game = await TestGame.enter(VETERAN);
	const board = await openBoard(game);
	const hasRedPoint = () =>
		app.role.dailyActivity.hasRedPoint(DailyTypeEnum.SMASH_JAR);
	expect(hasRedPoint()).toBe(true);
	await game.tap(board.need("btn_bomb"));
	await game.confirm();
	// The window goes right after the confirmation. The red point is read from app.role, so it has
	// to go out without a window to help.
	app.ui.hide(V.HIT_TANK_VIEW);
	await game.pass(1000);
	expect(hasRedPoint()).toBe(false);
});

it("mends a jar whose hit is refused, and gives free hits again at midnight", async () => {
	const game = await TestGame.enter(VETERAN);
	const board = await openBoard(game);
	// The free hits and the gold vanish on the server only, after the board was drawn. The client
	// still offers a free hit, which the server then refuses.
	Object.assign(jars.of(game.role), { hitCount: 0 });
	game.role.saved.goods[Kind.GOLD] = 0;
	await game.tap(board.need("jars/jar5"));
	// The jar is whole again, and the label has changed from free hits to the price of 7.
	expect(intact(board)).toBe(16);
	expect(board.part("hit_price/text", Label).text).toBe("7");
	// 86,400,000 ms is one whole day, so exactly one midnight is crossed wherever the clock
	// started.
	await game.skip(86_400_000);
	await game.pass(100);
	expect(board.part("hit_price/text", Label).text).toBe("免费次数：3");
});

// The title uses the row's index (%#), since the first column is a whole role. Both players tap
// "advanced", but only the ELDER gets it, and the VETERAN stays on "normal".
it.each([
	[VETERAN, "normal"],
	[ELDER, "advanced"],
])("keeps the chosen board if the level allows it (%#)", async (who, kept) => {
	const game = await TestGame.enter(who);
	const ticked = (board: SceneNode) =>
		board
			.need("lvl_select")
			.all(Toggle)
			.filter(({ isOn }) => isOn)
			.map(({ node }) => node.label);
	const board = await openBoard(game);
	await game.tap(board.need("lvl_select/advanced"));
	expect(ticked(board)).toEqual([kept]);
	// The choice has to outlast a new login, so it is read from a freshly opened board.
	await game.logInAgain();
	expect(ticked(await openBoard(game))).toEqual([kept]);
});

it.each([
	["hit", P.S_2_C_PLAY_JAR_HIT, "jars/jar5", 15],
	["bomb", P.S_2_C_PLAY_JAR_BOMB, "btn_bomb", 0],
] as const)(
	"shows what a %s has done whose answer was lost, and pays it once",
	async (_, answer, button, left) => {
		const game = await TestGame.enter(VETERAN);
		// Without free hits the deed costs gold, so paying twice would show.
		jars.of(game.role).hitCount = 0;
		const board = await openBoard(game);
		// Three kinds of message are held back until their release functions are called, after the
		// client's patience has run out.
		const releases = [
			game.world.withhold(answer),
			game.world.withhold(P.S_2_C_PLAY_JAR_RECORD),
			game.world.withhold(P.S_2_C_UPDATE_BENEFIT),
		];
		const paid = game.role.count("pay gold");
		await game.tap(board.need(button));
		await game.confirm();
		// This is what the server took for the first tap. The second tap comes while the answer is
		// still missing and must add nothing to it.
		const price = game.role.count("pay gold") - paid;
		await game.tap(board.need(button));
		await game.pass(PATIENCE);
		for (const release of releases) release();
		expect(game.toasts).toContain(UNCONFIRMED);
		expect(game.role.count("pay gold") - paid).toBe(price);
		// One hit leaves 16 - 1 = 15 jars, and the bomb leaves none.
		expect(intact(board)).toBe(left);
	},
);

it("keeps a board whose bomb the server has passed over", async () => {
	const game = await TestGame.enter(VETERAN);
	const board = await openBoard(game);
	await game.tap(board.need("jars/jar5"));
	// The refusal starts after the free hit, so that hit counts and 15 jars are left for the bomb.
	refuse(game, P.C_2_S_PLAY_JAR_BOMB);
	// A deep copy is needed, since comparing the live boards with themselves would always succeed.
	const before = structuredClone(jars.of(game.role).boards);
	await game.tap(board.need("btn_bomb"));
	await game.confirm();
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(jars.of(game.role).boards).toEqual(before);
	expect(intact(board)).toBe(15);
});

it("says so when the server lays no new board", async () => {
	const game = await TestGame.enter(VETERAN);
	const board = await openBoard(game);
	refuse(game, P.C_2_S_PLAY_JAR_RESET);
	await game.tap(board.need("btn_reset"));
	await game.confirm();
	await game.pass(2000 + PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
});

it("asks for nothing when a hit has become free at midnight", async () => {
	const game = await TestGame.enter(VETERAN);
	jars.of(game.role).hitCount = 0;
	const board = await openBoard(game);
	// No hit is free, so the tap asks for a price. That question is still open when the day turns,
	// and the confirmation after midnight must still break the jar.
	await game.tap(board.need("jars/jar5"));
	await game.skip(86_400_000);
	await game.pass(100);
	await game.confirm();
	expect(intact(board)).toBe(15);
});

it("names the full price as soon as the server ends the discount", async () => {
	const game = await TestGame.enter(VETERAN);
	const board = await openBoard(game);
	const price = () => Number(board.part("bomb_price/text", Label).text);
	const discounted = price();
	const announce = async (value: number) => {
		game.role.send(P.S_2_C_ACTIVITY_DAY, {
			activityType: ACTIVITY_TYPE.DISCOUNTS,
			activityName: "",
			value,
			startTime: 0,
			endTime: clock.serverUTCTime + 1,
		});
		await game.pass(3000);
	};
	// A value of 0 leaves the discount as it is, and only -1 ends it.
	await announce(0);
	expect(price()).toBe(discounted);
	await announce(-1);
	expect(price()).toBeGreaterThan(discounted);
});

it("knows what a window that has closed has done to the board", async () => {
	const game = await TestGame.enter(ELDER);
	jars.of(game.role).hitCount = 1;
	const paid = game.role.count("pay gold");
	// Answers take 3000 ms, so the window is closed and opened again while the first hit is still
	// on its way.
	game.world.deedDelay = 3000;
	const reopen = () => {
		app.ui.hideAll();
		return openBoard(game);
	};
	let board = await openBoard(game);
	await game.tap(board.need("jars/jar0"));
	board = await reopen();
	// That was the last free one.
	await game.tap(board.need("jars/jar1"));
	await game.pass(4000);
	// The free hit is spent by now, so this tap asks for a price. Cancelling it leaves the gold
	// untouched.
	await game.tap(board.need("jars/jar1"));
	await game.cancel();
	expect(game.role.count("pay gold")).toBe(paid);

	await game.tap(board.need("btn_bomb"));
	await game.confirm();
	// The bomb's window closes before the answer. After 7000 ms the reopened board must name the
	// price that the server really takes for the next bomb.
	board = await reopen();
	await game.pass(7000);
	const price = Number(board.part("bomb_price/text", Label).text);
	const before = game.role.count("pay gold");
	await game.tap(board.need("btn_bomb"));
	await game.confirm();
	await game.pass(4000);
	expect(game.role.count("pay gold") - before).toBe(price);
});

it("counts a free hit for the board that the player has turned to before its answer", async () => {
	const game = await TestGame.enter(ELDER);
	jars.of(game.role).hitCount = 1;
	const board = await openBoard(game);
	const paid = game.role.count("pay gold");
	game.world.deedDelay = 1500;
	await game.tap(board.need("jars/jar0"));
	await game.tap(board.need("lvl_select/normal"));
	expect(intact(board)).toBe(16);
	await game.pass(1000);
	// Both boards share the one free hit. It went to the first board, so a tap on this one asks
	// for a price, and cancelling must cost nothing.
	await game.tap(board.need("jars/jar1"));
	await game.cancel();
	expect(game.role.count("pay gold")).toBe(paid);
});

it("hits no jar of a board that the player has turned to while his taps waited", async () => {
	const game = await TestGame.enter(ELDER);
	jars.of(game.role).hitCount = 3;
	const board = await openBoard(game);
	game.world.deedDelay = 2000;
	for (const pos of [0, 1, 2]) {
		// The raw screen tap is used with short pauses of 250 ms, so all three taps fall within
		// the first answer's 2000 ms.
		game.screen.tap(board.need(`jars/jar${pos}`));
		await game.pass(250);
	}
	await game.tap(board.need("lvl_select/normal"));
	await game.pass(8000);
	expect(intact(board)).toBe(16);
	// Only the first tap reached the server, 3 - 1 = 2. The two that waited are dropped when the
	// board changes, and do not strike the new one.
	expect(jars.of(game.role).hitCount).toBe(2);
});

it("lays a new board behind the last jar, also when somebody else wins a prize before the answer", async () => {
	const game = await TestGame.enter(VETERAN);
	// 0x7fff sets bits 0 to 14, which leaves jar 15 as the last one standing.
	Object.assign(needed(jars.of(game.role).boards[0]), { jars: 0x7fff });
	const board = await openBoard(game);
	game.world.deedDelay = 1000;
	await game.tap(board.need("jars/jar15"));
	// The record of another winner arrives while the hit is unanswered, and must not keep the new
	// board from being laid.
	game.role.send(P.S_2_C_PLAY_JAR_RECORD, {
		playJarRecord: [{ name: "阿福", costType: Kind.COIN, value: 1 }],
	});
	await game.pass(4000);
	expect(intact(board)).toBe(16);
});
