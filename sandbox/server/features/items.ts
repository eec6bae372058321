import { CommonConfig } from "#core/config/CommonConfig";
import type { ITEM_TYPE } from "#core/enum/ItemEnum";
import {
	isFlag,
	isSoloWeapon,
	isStacked,
	isWearable,
} from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import { soloCapacity } from "#rules/weaponRules";
import { sum } from "#utils/sum";
import { rollFlagEffects } from "../bag/flagEffects";
import { type Item, isLocked, rowOf } from "../bag/Item";
import { added, details, taken, wholeBag } from "../bag/messages";
import { Feature } from "../Feature";
import { type Reply, reply } from "../Reply";
import type { Role } from "../Role";

/** The bag of a new role: its first weapon and armour. */
const FIRST_KINDS = [11, 12];
const FIRST_CELLS = 40;
/** Seconds in which an item that found no room can be claimed. */
const CLAIM_TIME = CommonConfig.DAY;
const CHECK_SECONDS = 10;

/** All items of a role. */
export const items = new Feature("items", {
	fresh: () => ({
		next: FIRST_KINDS.length + 1,
		list: FIRST_KINDS.map(
			(kind, i): Item => ({ id: i + 1, kind, level: 1, general: 0, count: 1 }),
		),
		/** Cells of the warehouse. */
		cells: FIRST_CELLS,
	}),
});

items.describe((role) => ({
	warehouse_num: items.of(role).cells,
	used_warehouse_num: usedCells(role),
}));

items.keep(Kind.EQUIPMENT, {
	amount: (role, kind) => sum(spareOf(role, kind), ({ count }) => count),
	add: (role, kind, num) =>
		num < 0 ? take(role, kind, -num) : give(role, kind, num).map(added),
});

items.on(P.C_2_S_EQUIPMENT_LOADALL, (role) => {
	dropExpired(role);
	return loadOf(role);
});

items.on(P.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, (role, { ep_db_id }) => {
	const item = itemOf(role, ep_db_id);
	return item && details(item);
});

items.on(P.C_2_S_DRAW_EQUIPMENT, (role, { ep_db_id }) => {
	const item = itemOf(role, ep_db_id);
	const isClaimed = item?.expiresAt && hasRoom(role, item.kind);
	if (isClaimed) item.expiresAt = undefined;
	const ret = isClaimed ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
	return reply(P.S_2_C_DRAW_EQUIPMENT, { ret, ep_db_id });
});

items.every(CHECK_SECONDS, (game) => {
	for (const role of game.players) {
		const lost = dropExpired(role);
		// Only warehouse items have a message that takes them away.
		if (!lost.every(isStored)) role.sendAll(loadOf(role));
		else if (lost.length) role.sendAll(lost.map(taken));
	}
});

export const itemOf = (role: Role, id: number): Item | undefined =>
	items.of(role).list.find((item) => item.id === id);

/** An item of this type that the role may use up; one that still waits to be claimed is none. */
export function tokenOf(
	role: Role,
	id: number,
	type: ITEM_TYPE,
): Item | undefined {
	const item = itemOf(role, id);
	return item && !item.expiresAt && rowOf(item).type === type
		? item
		: undefined;
}

export const wornBy = (role: Role, general: number): Item[] =>
	general ? items.of(role).list.filter((item) => item.general === general) : [];

/** Cells of the warehouse that are taken; temporary items take none. */
export const usedCells = (role: Role): number =>
	items.of(role).list.filter((item) => isStored(item) && !item.expiresAt)
		.length;

export const isLooseSoloWeapon = (item: Item) =>
	isSoloWeapon(rowOf(item)) && item.slot === undefined && !item.expiresAt;

/** Whether one more item of this kind finds a place of its own: in the warehouse, among the flags or among the solo weapons. */
export function hasRoom(role: Role, kind: number): boolean {
	const row = rowOf({ kind });
	const { list, cells } = items.of(role);
	if (isSoloWeapon(row))
		return list.filter(isLooseSoloWeapon).length < soloCapacity(role.level);
	if (!isFlag(row)) return usedCells(role) < cells;
	const flags = list.filter(
		(item) => isFlag(rowOf(item)) && !item.general && !item.expiresAt,
	);
	return flags.length < Formula.maxFlagNum(role.level);
}

/** Puts one item into the bag, with or without room, and sends nothing. */
export function createItem(
	role: Role,
	kind: number,
	values: Partial<Omit<Item, "id" | "kind">> = {},
): Item {
	const bag = items.of(role);
	const item: Item = { id: bag.next++, kind, level: 1, general: 0, count: 1 };
	if (isFlag(rowOf(item))) {
		item.level = 0;
		item.flagEffects = rollFlagEffects(item, role.game.dice);
	}
	bag.list.push(Object.assign(item, values));
	return item;
}

/** Gives items and returns what has changed; sends nothing. What finds no room is temporary. */
export function give(role: Role, kind: number, num: number): Item[] {
	const row = rowOf({ kind });
	const store = (count: number) =>
		createItem(role, kind, {
			count,
			isNew: isFlag(row),
			expiresAt: hasRoom(role, kind)
				? undefined
				: clock.serverUTCTime + CLAIM_TIME,
		});
	if (!isStacked(row)) return Array.from({ length: num }, () => store(1));
	const stack = spareOf(role, kind).at(-1);
	if (stack) stack.count += num;
	return num > 0 ? [stack ?? store(num)] : [];
}

/** Takes pieces of one item, all by default; sends nothing. */
export function useUp(role: Role, item: Item, num = item.count): void {
	const bag = items.of(role);
	item.count -= num;
	bag.list = bag.list.filter(({ count }) => count > 0);
}

/** Items of a kind that may be spent. */
export const spareOf = (role: Role, kind: number): Item[] =>
	items
		.of(role)
		.list.filter(
			(item) =>
				item.kind === kind &&
				!item.general &&
				!item.expiresAt &&
				!isLocked(item),
		);

function isStored(item: Item): boolean {
	const row = rowOf(item);
	return !item.general && !isFlag(row) && !isSoloWeapon(row);
}

function take(role: Role, kind: number, num: number): Reply[] {
	let left = num;
	return spareOf(role, kind).flatMap((item) => {
		const some = Math.min(left, item.count);
		left -= some;
		useUp(role, item, some);
		return some ? [taken(item)] : [];
	});
}

function dropExpired(role: Role): Item[] {
	const lost = items
		.of(role)
		.list.filter(
			({ expiresAt }) => expiresAt && expiresAt <= clock.serverUTCTime,
		);
	for (const item of lost) useUp(role, item);
	return lost;
}

/** The whole bag, then the values of what can be worn. */
export function loadOf(role: Role): Reply[] {
	const { list } = items.of(role);
	const wearable = list.filter((item) => isWearable(rowOf(item)));
	return [...wholeBag(list), ...wearable.map(details)];
}
