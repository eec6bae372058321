import { expect, test } from "vitest";
import { SupremacyRewardType } from "#core/enum/SupremacyEnum";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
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
	role.saved.level = 150;
	world.time.pass(6000, 1000);
	draw();
	draw();
	world.settle();
	expect(heard).toEqual([[6, 6, 3], [6, 7, 1], true]);
});
