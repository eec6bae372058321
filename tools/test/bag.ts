/*
 * Sets up bag items for a test and checks that client and server agree on what the role holds.
 * Items are made on the server's role and reach the client as messages, so a comparison holds only
 * once game time has passed. Both checks turn each side into plain tuples of matching fields, and
 * a mismatch fails the test.
 */
import { expect } from "vitest";
import { app } from "#framework/app";
import { type Item, strengthOf } from "#sandbox/server/bag/Item";
import {
	createItem,
	items,
	loadOf,
	usedCells,
} from "#sandbox/server/features/items";
import { Goods } from "#utils/Goods";
import type { TestGame } from "./TestGame";

/** Puts an item into the bag on both sides. */
export async function own(
	game: TestGame,
	kind: number,
	values: Partial<Item> = {},
): Promise<Item> {
	const item = createItem(game.role, kind, values);
	game.role.sendAll(loadOf(game.role));
	await game.pass(100);
	return item;
}

/** Opens a tab of the common window, with an item selected, and returns its node. */
export const openTab = (game: TestGame, tab: number, item?: Item) =>
	game.openTab(tab, item?.id);

export function expectSameBags({ role }: TestGame): void {
	// Only this side is sorted, so the server's list must already run by ascending id.
	const client = [...app.role.equipment.allEquipList.values()]
		.sort((a, b) => a.dbId - b.dbId)
		.map((item) => [
			item.dbId,
			item.id,
			item.level,
			item.generalId,
			item.leftNum,
			item.effectCurVal,
			item.isTemporary,
		]);
	const server = items
		.of(role)
		.list.map((item) => [
			item.id,
			item.kind,
			item.level,
			item.general,
			item.count,
			strengthOf(item).value,
			item.expiresAt !== undefined,
		]);
	expect(client).toEqual(server);
	expect(app.role.usedWarehouseNum).toBe(usedCells(role));
}

/** All other goods: resources, and items that are only counted. */
export function expectSameGoods({ role }: Pick<TestGame, "role">): void {
	const kinds = Object.keys(role.warehouse).map(Number);
	const client = kinds.map((kind) => {
		const stacks = app.role.material.getItemById(kind);
		return [
			kind,
			typeof stacks === "object" ? inOrder(stacks) : Goods.getResourceNum(kind),
		];
	});
	// A kind without stacks is compared by its plain amount.
	const server = kinds.map((kind) => {
		const stacks = role.items(kind);
		return [kind, stacks.length ? inOrder(stacks) : role.amount(kind)];
	});
	expect(client).toEqual(server);
}

/**
 * Empty stacks drop out and order stops mattering: [[7, 2], [3, 0], [5, 1]] becomes [[5, 1], [7,
 * 2]].
 */
const inOrder = (stacks: readonly (readonly [id: number, count: number])[]) =>
	stacks.filter(([, count]) => count > 0).sort(([a], [b]) => a - b);
