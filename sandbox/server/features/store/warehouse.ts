/*
 * Sells items out of the bag and opens further cells in it. Up to EARNED_CELLS a cell costs time
 * online: seconds are counted up, gold can fill in the rest, and a separate request then opens the
 * cell and starts the next count. Beyond that, cells are bought outright until MOST_CELLS.
 */
import { isFlag } from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	cellPrice,
	cellSeconds,
	EARNED_CELLS,
	MOST_CELLS,
} from "#rules/storeRules";
import { type Item, isLocked, rowOf } from "../../bag/Item";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { itemOf, items, useUp } from "../items";

const WATCH_SECONDS = 10;
/** The client counts by a clock of its own, which may be a little ahead. */
const LENIENCE = 5;

/** Sells items, and opens cells for time online or for gold. */
export const warehouse = new Feature("warehouse", {
	fresh: () => ({
		/** Number of the next cell that time earns, the seconds counted for it, and up to when. */
		next: 1,
		stayed: 0,
		seen: clock.serverUTCTime,
	}),
});

warehouse.onArrival((role) => {
	const state = warehouse.of(role);
	// Moves the mark to the present, so that the time away isn't counted as time online.
	state.seen = clock.serverUTCTime;
	return reply(P.S_2_C_LOAD_WAREHOUSE_CELL_INFO, {
		id: state.next,
		online_second: state.stayed,
	});
});

warehouse.every(WATCH_SECONDS, (game) => {
	for (const role of game.players) countTime(role);
});

warehouse.on(P.C_2_S_ADD_WAREHOUSE_NUM, (role) => {
	const bag = items.of(role);
	// The payment stands last, so no gold is taken when one of the other conditions fails. It must
	// also come before the cell is added, because the price depends on the present number.
	const isBought = !isByTime(role) && bag.cells < MOST_CELLS && payCell(role);
	if (isBought) bag.cells++;
	return reply(P.S_2_C_ADD_WAREHOUSE_NUM, {
		ret: isBought ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
	});
});

warehouse.on(P.C_2_S_ACCELERATE_WAREHOUSE_CELL, (role) => {
	// Gold is asked for when the time isn't enough yet. This fills up the time but opens nothing;
	// the unbind request does that.
	if (!isByTime(role) || !(isEarned(role) || payCell(role))) return undefined;
	const state = warehouse.of(role);
	state.stayed = cellSeconds(state.next);
	return reply(P.S_2_C_ACCELERATE_WAREHOUSE_CELL, {});
});

warehouse.on(P.C_2_S_UNBIND_WAREHOUSE_CELL, (role) => {
	if (!isByTime(role) || !isEarned(role)) return undefined;
	const state = warehouse.of(role);
	items.of(role).cells++;
	state.stayed = 0;
	return reply(P.S_2_C_UNBIND_WAREHOUSE_CELL, { next_id: ++state.next });
});

warehouse.on(
	P.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE,
	(role, { ep_db_id, num }) => {
		const item = itemOf(role, ep_db_id);
		const isSold = item && isForSale(item) && num > 0 && num <= item.count;
		if (isSold) {
			useUp(role, item, num);
			role.gain({ type: Kind.COIN, num: num * (rowOf(item).price ?? 0) });
		}
		return reply(P.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, {
			ret: isSold ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
			ep_db_id,
			left_num: item?.count ?? 0,
		});
	},
);

/**
 * An item with a slot stays, even in slot 0, hence the comparison with undefined. A stamp list of
 * nothing but zeros counts as unstamped.
 */
const isForSale = (item: Item) =>
	!item.general &&
	item.slot === undefined &&
	!isLocked(item) &&
	!isFlag(rowOf(item)) &&
	!item.stamps?.some(Boolean);

const isByTime = (role: Role) => items.of(role).cells < EARNED_CELLS;

const payCell = (role: Role) => role.payGold(cellPrice(items.of(role).cells));

function countTime(role: Role): void {
	const state = warehouse.of(role);
	// The mark must move along with the sum, or the same seconds would be counted again by the
	// next call.
	state.stayed += clock.serverUTCTime - state.seen;
	state.seen = clock.serverUTCTime;
}

/**
 * Brings the count up to the present first, since the last one by the clock may be seconds old. A
 * cell of 300 seconds is earned at 295.
 */
function isEarned(role: Role): boolean {
	countTime(role);
	const { stayed, next } = warehouse.of(role);
	return stayed + LENIENCE >= cellSeconds(next);
}
