/*
 * Plays through activities over a real connection to a sandbox world, with time moved by hand. One
 * test follows which activities are announced as running; the other draws the rewards for being
 * online, for coming once and for being away. After each cut a test has to connect and, where it
 * reads messages, listen again before it calls `arrive`, since the announcements come in answer to
 * that request.
 */
import { beforeEach, expect, test } from "vitest";
import {
	ACTIVITY_TYPE,
	REWARD_DIALOG_TYPE as Reward,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SandboxWorld } from "../../SandboxWorld";

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

let world: SandboxWorld;

beforeEach(() => {
	world = new SandboxWorld();
});

const arrive = () => {
	Connection.get().send(P.C_2_S_LOAD_CHAR_INFO, {});
	world.settle();
};

test("activities open by level, take turns, and begin anew", () => {
	const role = world.enter({ level: 19 });
	const running = new Set<number>();
	const listen = () =>
		Connection.get().on(
			P.S_2_C_ACTIVITY_DAY,
			({ activityType, value, startTime, endTime }) => {
				const now = clock.serverUTCTime;
				const runs = value >= 0 && startTime <= now && now < endTime;
				// A closing record carries a negative value and so removes the type, as does one
				// whose time is over.
				running[runs ? "add" : "delete"](activityType);
			},
			"test",
		);
	listen();
	arrive();
	const seen = [ACTIVITY_TYPE.LOGIN, ACTIVITY_TYPE.NEW_SIGN].map((type) =>
		running.has(type),
	);
	expect(seen).toEqual([true, false]);
	role.saved.level = 20;
	// Six seconds, because news of activities is checked for every five.
	world.time.pass(6_000);
	expect(running.has(ACTIVITY_TYPE.NEW_SIGN)).toBe(true);

	let turns = "";
	for (let day = 0; day < 28; day++) {
		world.cut();
		world.time.pass(DAY, HOUR);
		running.clear();
		world.connect();
		listen();
		arrive();
		for (const type of [
			ACTIVITY_TYPE.SEVENSTAR_BOX,
			ACTIVITY_TYPE.SEVENSTAR_SPIN,
		])
			if (running.has(type))
				turns += type === ACTIVITY_TYPE.SEVENSTAR_BOX ? "b" : "s";
	}
	expect(turns).toHaveLength(28);
	// 28 days are two full cycles of seven days each. The start may fall anywhere in a cycle, and
	// three repeats contain every such stretch. A day with both or neither running would already
	// spoil the length.
	expect("bbbbbbbsssssss".repeat(3)).toContain(turns);

	const boxRuns = () => running.has(ACTIVITY_TYPE.SEVENSTAR_BOX);
	const ranBefore = boxRuns();
	Connection.get().send(P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, {
		giftTicket: "TURN",
	});
	world.settle();
	// The code swaps the two activities for players who are present, without a new arrival.
	expect(boxRuns()).toBe(!ranBefore);
	expect(running.has(ACTIVITY_TYPE.SEVENSTAR_SPIN)).toBe(ranBefore);
});

test("staying, being away and coming back are rewarded, once each", () => {
	const role = world.enter({ level: 100 });
	const left = new Map<number, number>();
	const granted: number[] = [];
	const listen = () => {
		const connection = Connection.get();
		left.clear();
		connection.on(
			P.S_2_C_ONLINE_REWARD_INDEX,
			({ rewardType, leaveTime }) => left.set(rewardType, leaveTime),
			"test",
		);
		connection.on(
			P.S_2_C_ONLINE_REWARD_OK,
			({ rewardType }) => granted.push(rewardType),
			"test",
		);
	};
	const draw = (rewardType: number) => {
		Connection.get().send(P.C_2_S_ONLINE_REWARD, { rewardType });
		world.settle();
	};
	listen();
	arrive();
	expect([...left]).toEqual([
		[Reward.ONLINE, 60],
		[Reward.ONCE, 0],
	]);

	draw(Reward.ONLINE);
	expect(granted).toEqual([]);
	// The first draw came too early and granted nothing; once the 60 seconds are over, only the
	// first of two draws counts.
	world.time.pass(60_000);
	draw(Reward.ONLINE);
	draw(Reward.ONLINE);
	draw(Reward.ONCE);
	draw(Reward.ONCE);
	expect(granted).toEqual([Reward.ONLINE, Reward.ONCE]);

	world.cut();
	world.time.pass(5 * HOUR, HOUR);
	world.connect();
	listen();
	arrive();
	expect(left.get(Reward.OFFLINE)).toBe(5);
	expect(left.get(Reward.ONLINE)).toBeGreaterThan(60);
	const silver = role.amount(1);
	draw(Reward.OFFLINE);
	draw(Reward.OFFLINE);
	// This is 25,000 for five hours away, and the second draw must add nothing to it.
	const paid = (10_000 * 5 * 100) / 200;
	expect(role.amount(1) - silver).toBe(paid);

	// A clock that is set back takes nothing away.
	world.cut();
	// Three hours back puts the clock before the last draw, which must neither pay again nor take
	// silver back.
	world.skip(-3 * HOUR);
	world.connect();
	arrive();
	draw(Reward.OFFLINE);
	expect(role.amount(1) - silver).toBe(paid);
});
