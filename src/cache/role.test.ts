import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { RolePower } from "#cache/role/RolePower";
import { EventEnum } from "#core/enum/EventEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { runtime } from "#framework/runtime";
import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { arrive } from "../../tools/test/arrive";
import type { Role } from "./Role";

let world: SandboxWorld;
let role: Role;
/** Changes of the fight power that the player was shown. */
let shown: number[][] = [];

beforeEach(async () => {
	shown = [];
	app.ui = {
		getView: () => undefined,
		show: () => {},
		showHyperText: () => {},
		showChangeFightForce: (...change: number[]) => void shown.push(change),
	} as never;
	world = new SandboxWorld();
	role = await arrive(world, { level: 90 });
});
afterEach(() => {
	events.offTarget(heard);
	runtime.pose();
});

/** The server tells the role something. */
function tell<Id extends MessageId>(
	id: Id,
	values: Partial<MessageValues<Id>>,
): void {
	world.game.role(Number(role.accId))?.send(id, values as MessageValues<Id>);
	world.settle();
}

const heard: unknown[][] = [];

/** All that these events tell from now on. */
function hear(...names: (keyof typeof EventEnum)[]): unknown[][] {
	heard.length = 0;
	for (const name of names)
		events.on(
			EventEnum[name] as string,
			(payload) => heard.push(payload === undefined ? [name] : [name, payload]),
			heard,
		);
	return heard;
}

describe("a role that arrives", () => {
	it("knows who it is, what it has and what waits", () => {
		expect(role).toMatchObject({
			level: 90,
			accName: "tester",
			gold: 500,
			militaryOrder: 100,
		});
		expect([...role.general.generalList.keys()]).toEqual([1490, 519]);
		expect(role.formation.getDefaultFormation()?.generals.get(5)).toBe(1490);
		expect(role.material.getItemById(Kind.FOOD)).toBe(20_000);
		expect(role.chatMgr.getMsgByChannel(0).at(-1)?.show_content).toContain(
			app.server.name,
		);
	});

	it("has a fight power, which is the same when the client works it out", () => {
		const { fightForce } = role;
		expect(fightForce).toBeGreaterThan(1000);
		RolePower.instance.computeTotalPower();
		world.time.pass(100);
		expect(shown).toEqual([]);
		expect(role.fightForce).toBe(fightForce);
	});

	it.each([
		["browser", 46, P.C_2_S_SOUL_SEAL_INFO],
		["minigame", 45, P.C_2_S_CONFIDANT_NPC_INFO],
	] as const)("asks for everything again in a %s", (kind, count, last) => {
		runtime.pose({ kind, os: "other" });
		const send = vi.spyOn(Connection.get(), "send");
		tell(P.S_2_C_CHAR_INFO, { accid: role.accId });
		const asked = send.mock.calls.slice(0, count);
		expect(asked.at(-1)?.[0]).toBe(last);
		expect(
			asked
				.filter(([id]) => id === P.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD)
				.map(([, values]) => values),
		).toEqual([{ activityType: 43 }, { activityType: 35 }]);
	});
});

it("leaves nothing behind when another server is entered", () => {
	const old = { ...role };
	const listeners = events.size;
	role.setDiscountInfo(3, 25);
	countdowns.setCDTime(CDTimeEnum.TRAVEL, 60);
	role.resetVars();
	expect(events.size).toBe(listeners);
	tell(P.S_2_C_PLAY_JAR_INFO, { hitCount: 7 });
	tell(P.S_2_C_MASTER_LOAD_EXP, { level: 8 });

	expect([old.jar.hitCount, role.jar.hitCount]).toEqual([0, 7]);
	expect([old.master.level, role.master.level]).toEqual([0, 8]);
	expect(role.level).toBe(0);
	expect(countdowns.getCDTime(CDTimeEnum.TRAVEL)).toBe(0);
	expect([role.gold, role.getDiscountById(3)]).toEqual([500, 0.25]);
});

describe("goods", () => {
	it("tell how much silver and gold have changed, and once of the warehouse", () => {
		const told = hear("CHARACTER_RES_UPDATE", "GENERAL_FEAST_RESOURCES_INFO");
		tell(P.S_2_C_UPDATE_BENEFIT, { money: 20_500, goldenCoins: 470 });
		expect(told).toEqual([
			["CHARACTER_RES_UPDATE", { money: 500, gold: -30 }],
			["GENERAL_FEAST_RESOURCES_INFO"],
		]);
	});

	it("name only the stones that have changed", () => {
		role.material.updateResourceById(Kind.STONE, [
			[3, 10],
			[5, 2],
		]);
		const told = hear("GENERAL_FEAST_RESOURCES_INFO");
		const stones = (...materials: { mType: number; mCount: number }[]) =>
			tell(P.S_2_C_MATERIALS_DEITYSTONES_INFO, { materials });
		stones({ mType: 5, mCount: 7 }, { mType: 8, mCount: 1 });
		stones();
		expect(role.material.getItemById(Kind.STONE)).toEqual([
			[3, 10],
			[5, 7],
			[8, 1],
		]);
		expect(role.material.getResourceCount(Kind.STONE, 5)).toBe(7);
		expect(role.material.getResourceCount(Kind.STONE, 6)).toBe(0);
		expect(told).toHaveLength(1);
	});

	it("stay as they are when the warehouse cannot be read", () => {
		tell(P.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '{"10":5' });
		expect(role.material.getItemById(Kind.FOOD)).toBe(20_000);
		tell(P.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '{"24":[[6,2]]}' });
		expect(role.material.getItemById(Kind.FOOD)).toBe(0);
		expect(role.material.getMaterialCountById(6)).toBe(2);
	});
});
