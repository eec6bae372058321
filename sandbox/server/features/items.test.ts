/*
 * Checks the server's items through the messages that a client receives. The first test changes
 * the role's goods on the server, lets the world settle and then reads the client's own bag; the
 * second mixes stones by message and counts the result on the server.
 */
import { expect, test } from "vitest";
import { Equipment } from "#cache/Equipment";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { SandboxWorld } from "../SandboxWorld";

const BOX = 721;
const SWORD = 11;
const goods = (id: number, num: number) => ({
	type: Kind.EQUIPMENT,
	id,
	num,
});

test("the client's bag follows what the role gets and spends", async () => {
	await loadTestTables();
	const world = new SandboxWorld();
	const role = world.enter();
	Object.assign(app, { role: { gfItemId: [], compItemId: [] } });
	const bag = new Equipment();
	// The Map keeps one entry for each key, so an item found in both lists under the same key
	// counts once.
	const held = (kind: number) =>
		[...new Map([...bag.storeItemsList, ...bag.equipList]).values()]
			.filter((item) => item.id === kind)
			.map((item) => item.leftNum);

	Connection.get().send(P.C_2_S_EQUIPMENT_LOADALL, {});
	world.settle();
	expect(held(SWORD)).toEqual([1]);

	role.gain(goods(BOX, 2), goods(SWORD, 1));
	role.gain(goods(BOX, 3));
	world.settle();
	// Boxes stack, so 2 and 3 become one item of 5; the second sword is an item of its own.
	expect([held(BOX), held(SWORD)]).toEqual([[5], [1, 1]]);

	// Six of five boxes are refused as a whole: the next payment of 4 still leaves 1.
	expect(role.pay(goods(BOX, 6))).toBe(false);
	expect(role.pay(goods(BOX, 4))).toBe(true);
	world.settle();
	expect(held(BOX)).toEqual([1]);
	expect(role.pay(goods(BOX, 1))).toBe(true);
	world.settle();
	expect(held(BOX)).toEqual([]);
});

test("stones that make no others are not turned into better ones for nothing", async () => {
	await loadTestTables();
	const world = new SandboxWorld();
	const role = world.enter();
	role.saved.level = 240;
	const mix = (id: number) => {
		role.gain({ type: Kind.ATTSTONE, id, num: 3 });
		Connection.get().send(P.C_2_S_ATT_STONE_MIX, { id, num: 1 });
		world.settle();
		return role.amount(Kind.ATTSTONE, id + 1);
	};
	// At the second mix the role holds four stones of kind 5, one made and three given, and still
	// gets none of kind 6.
	expect([mix(4), mix(5)]).toEqual([1, 0]);
});
