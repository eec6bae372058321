/*
 * Carries a sandbox game over midnight and checks what the client resets by itself, what it asks
 * the server for, and when. A test enters the game, spies on the connection or spoils the role's
 * counts, skips to the end of the day and lets time pass. Where the moment of the request matters,
 * Math.random is fixed, because the client spreads that request over the first minute of the day.
 */
import { expect, it, vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { jars } from "#sandbox/server/features/daily/jars";
import { ELDER } from "#sandbox/server/readyRoles";
import { TestGame } from "../../tools/test/TestGame";

const MINUTE = 60_000;

it.each([0.1, 0.9])(
	"asks once for the counts of a new day, within a minute and not before the role's turn (%s)",
	async (chance) => {
		// The chance sets the delay after midnight: 0.1 of a minute is 6 seconds, 0.9 is 54.
		vi.spyOn(Math, "random").mockReturnValue(chance);
		const game = await TestGame.enter({ level: 60 });
		const { role } = app;
		// A count other than zero, so that the reset at midnight shows. The harvest number below
		// starts at zero for the opposite reason: the new day fills it up.
		Object.assign(role.charInfo ?? {}, { buy_military_times: 7 });
		role.farmLandHarvestNum = 0;
		const send = vi.spyOn(Connection.get(), "send");
		const asked = () =>
			send.mock.calls.filter(([id]) => id === P.C_2_S_VITALITY_LOAD).length;
		game.world.game.isQuiet = true;
		game.frame = 250;
		// Hour 24 rolls over to the next midnight and gives milliseconds, while the server time is
		// in seconds. The difference is what is left of the day.
		game.world.time.skip(
			clock.serverDate.setHours(24, 0, 0, 0) - clock.serverUTCTime * 1000,
		);
		// Stops short of the role's turn: 3 seconds after midnight for 0.1, 51 for 0.9. The
		// further minute ends at 63 and 111 seconds, past the turn in both cases.
		await game.pass(chance * MINUTE - 3000);
		expect(asked()).toBe(0);
		await game.pass(MINUTE);
		expect(asked()).toBe(1);
		// The counts below must therefore be right without the client loading the whole character
		// again.
		expect(send.mock.calls.map(([id]) => id)).not.toContain(
			P.C_2_S_LOAD_CHAR_INFO,
		);
		expect(role.charInfo?.buy_military_times).toBe(0);
		expect(role.farmLandHarvestNum).toBeGreaterThan(0);
		expect(role.activity.loginDay).toBe(2);
	},
);

it("counts what is done in the first minute of a new day, before it has asked for the counts", async () => {
	// Puts the request about 54 seconds after midnight, so that the purchase at 2 seconds comes
	// well before it.
	vi.spyOn(Math, "random").mockReturnValue(0.9);
	const game = await TestGame.enter(ELDER);
	Object.assign(app.role.charInfo ?? {}, { buy_military_times: 7 });
	game.frame = 250;
	game.world.time.skip(
		clock.serverDate.setHours(24, 0, 0, 0) - clock.serverUTCTime * 1000,
	);
	await game.pass(2000);
	app.role.militaryOrders.buy();
	await game.pass(MINUTE);
	// The 7 falls to 0 at midnight and the purchase makes it 1. An 8 would mean that the reset was
	// missed, a 0 that the later answer wiped out the purchase.
	expect(app.role.charInfo?.buy_military_times).toBe(1);
});

it("asks for the counts only once the server's day has begun, too, though its clock is behind", async () => {
	vi.spyOn(Math, "random").mockReturnValue(0);
	const game = await TestGame.enter({ level: 60 });
	const fresh = app.role.jar.hitCount;
	// Only the sandbox's count is used up. The client gets the fresh number back only if it asks
	// after the sandbox has begun its new day.
	Object.assign(jars.of(game.role), { hitCount: 0 });
	game.frame = 250;
	// The sandbox ends its day by the device's clock.
	clock.serverUTCTime += 2;
	// The client's clock is now 2 seconds ahead, so its midnight comes while the sandbox still has
	// 2 seconds of the old day.
	game.world.time.skip(
		clock.serverDate.setHours(24, 0, 0, 0) - clock.serverUTCTime * 1000,
	);
	await game.pass(MINUTE);
	expect(app.role.jar.hitCount).toBe(fresh);
});

it("logs in before all else when a device wakes on a new day without its connection", async () => {
	const game = await TestGame.enter({ level: 60 });
	await game.logInByPage();
	const send = vi.spyOn(Connection.get(), "send");
	game.world.distort(P.S_2_C_KEEP_ALIVE, {
		cur_time: clock.serverUTCTime + 24 * 3600,
		time_diff: 0,
	});
	game.world.cut();
	await game.pass(5000);
	// Keep-alives are left out, since they say nothing about the order of the real requests.
	const [first] = send.mock.calls
		.map(([id]) => id)
		.filter((id) => id !== P.C_2_S_KEEP_ALIVE);
	expect(first).toBe(P.C_2_S_LOGIN);
});

it("begins the new day when the server's old one ends, wherever the player has midnight", async () => {
	const HOUR = 60 * MINUTE;
	const game = await TestGame.enter({ level: 60 });
	const { role } = app;
	const toMidnight = (role.vitailtyInfo?.resetTime ?? 0) - clock.serverUTCTime;
	// Moves the server's reset to 5 hours after the one it had announced.
	const resetTime = clock.serverUTCTime + toMidnight + 5 * 3600;
	game.role.send(P.S_2_C_VITALITY_INFO, {
		...needed(role.vitailtyInfo),
		resetTime,
	});
	await game.pass(100);
	Object.assign(role.charInfo ?? {}, { buy_military_times: 7 });
	game.frame = 250;
	// One hour after the old reset, 4 hours before the new one: the 7 must still stand. The next
	// skip of 4 hours goes beyond the new reset.
	game.world.time.skip(1000 * toMidnight + HOUR);
	await game.pass(MINUTE);
	expect(role.charInfo?.buy_military_times).toBe(7);
	game.world.time.skip(4 * HOUR);
	await game.pass(MINUTE);
	expect(role.charInfo?.buy_military_times).toBe(0);
});

it.each([
	"ARENA_VIEW",
	"ANCIENT_CITY",
	"CROSSBATTLE_CREATE_TEAM_VIEW",
] as const)(
	"doesn't enter %s once more when a new day begins",
	async (name) => {
		const game = await TestGame.enter(ELDER);
		await game.open(V[name]);
		const send = vi.spyOn(Connection.get(), "send");
		// A full day contains one midnight, whatever the hour at which the test starts.
		await game.skip(24 * 60 * MINUTE);
		const sent = send.mock.calls.map(([id]) => messageName(id));
		// Proves that the new day was noticed; without it, the empty list below could simply mean
		// that nothing happened.
		expect(sent).toContain("C_2_S_VITALITY_LOAD");
		expect(sent.filter((id) => id.includes("ENTER"))).toEqual([]);
	},
);
