/*
 * Checks the stages that lords reach together, once by playing and once by reading the tables. The
 * first test lets a role complete a stage and compares the replies in the order they were heard.
 * The second looks for features that would open later than their promised level.
 */
import { expect, test } from "vitest";
import { SupremacyRewardType } from "#core/enum/SupremacyEnum";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { rivals } from "../players";
import { SandboxWorld } from "../SandboxWorld";

test("the last lord that was missing ends a stage, and is among its first", () => {
	const world = new SandboxWorld();
	const role = world.enter({ level: 149 });
	const connection = Connection.get();
	const heard: unknown[] = [];
	connection.on(
		P.S_2_C_SUPREMACY_LIST_INFO,
		({ curStateId, lastCurStateId, stateInfos }) =>
			heard.push([lastCurStateId, curStateId, stateInfos[5]?.firstReward]),
		"test",
	);
	connection.on(
		P.S_2_C_SUPREMACY_DRAW_REWARD,
		({ rewards }) => heard.push(rewards.length > 0),
		"test",
	);
	const draw = () =>
		connection.send(P.C_2_S_SUPREMACY_DRAW_REWARD, {
			stateId: 6,
			rewardType: SupremacyRewardType.FIRST,
		});
	connection.send(P.C_2_S_SUPREMACY_LIST_INFO, {});
	draw();
	world.settle();
	// The level is set directly, and the time that passes lets the regular check notice it and
	// send a new list.
	role.saved.level = 150;
	world.time.pass(6000, 1000);
	draw();
	draw();
	world.settle();
	// Three draws are sent but one is answered: the first comes too early, the last repeats a
	// reward already taken.
	expect(heard).toEqual([[6, 6, 3], [6, 7, 1], true]);
});

test("features open at the level that is promised", () => {
	const promised = table("Types").Function[0]?.Type;
	const late = Object.values(table("Supremacy").Task).flatMap(
		({ value1, value2, Functions }) => {
			const others = rivals.filter(({ level }) => level >= value1).length;
			// The player may be the one whom the others wait for.
			const ends = others < value2 ? value1 : 0;
			// The rivals and a single player must suffice: a stage for 50 lords needs at least 49
			// rivals at its level.
			expect(others + 1).toBeGreaterThanOrEqual(value2);
			return (Functions?.[0]?.Function ?? [])
				.map(({ type }) => promised?.[type])
				.filter((feature) => feature && feature.level < ends);
		},
	);
	expect(late).toEqual([]);
});
