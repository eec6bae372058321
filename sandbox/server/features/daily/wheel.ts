/*
 * Gives a role one draw a day from a board of cells, once it has recharged. The day's state goes
 * from TO_CHARGE to TO_GET by the recharge and to HAS_GET by the draw, while the cells drawn are
 * kept beyond the day. Two neighbouring cells form a sector; completing one, or the whole board,
 * adds its rewards to those of the cell.
 */
import { MATRIX_STATE } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { text } from "../../../content/activities/EIGHT_MATRIX.json";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "../activities/ActivityFeature";
import { listedGoods } from "../activities/rewards";

/**
 * Numbers start at 1, which leaves 0 free to mean no cell or no sector.
 */
const CELLS = text.common.map((_, place) => place + 1);
const SECTORS = text.extraRewards.map((_, place) => place + 1);

/** The day's first recharge brings a draw; full sectors and the full board bring more. */
export const wheel = new ActivityFeature(ACTIVITY_TYPE.EIGHT_MATRIX, {
	fresh: () => ({ cells: [] as number[] }),
	today: () => ({ drawState: MATRIX_STATE.TO_CHARGE as MATRIX_STATE }),
});

wheel.past((role) => {
	Object.assign(wheel.of(role), { cells: [3], drawState: MATRIX_STATE.TO_GET });
});

/**
 * Sector 3, for example, consists of cells 5 and 6.
 */
const isFull = (cells: readonly number[], sector: number) =>
	cells.includes(2 * sector - 1) && cells.includes(2 * sector);

function record(role: Role) {
	const { cells, drawState } = wheel.of(role);
	// A full board is shown as drawn, even if a new recharge has set the state to TO_GET.
	const isOver = cells.length === CELLS.length;
	return reply(P.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, {
		drawState: isOver ? MATRIX_STATE.HAS_GET : drawState,
		greatReward: Number(isOver),
		cell: [...cells],
		bigCell: SECTORS.filter((sector) => isFull(cells, sector)),
	});
}

wheel.on(P.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO, record);

wheel.onDeed("recharge", (role) => {
	const state = wheel.of(role);
	// Later recharges on the same day change nothing, so they can't bring back a draw already
	// used.
	if (state.drawState !== MATRIX_STATE.TO_CHARGE) return undefined;
	state.drawState = MATRIX_STATE.TO_GET;
	return record(role);
});

wheel.on(P.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW, (role) => {
	const state = wheel.of(role);
	const { cells } = state;
	const index = role.game.dice.pick(
		CELLS.filter((cell) => !cells.includes(cell)),
	);
	if (!index || state.drawState !== MATRIX_STATE.TO_GET) return undefined;
	state.drawState = MATRIX_STATE.HAS_GET;
	cells.push(index);
	// Cells 5 and 6 both give 3. The new cell is already in the list, so this draw can complete
	// its sector.
	const sector = Math.ceil(index / 2);
	const bigIndex = isFull(cells, sector) ? sector : 0;
	const isOver = cells.length === CELLS.length;
	// Without a full sector the index is -1, which finds no row and adds nothing.
	const rewards = [
		...(text.common[index - 1]?.rewards ?? []),
		...(text.extraRewards[bigIndex - 1] ?? []),
		...(isOver ? text.greatRewards.flat() : []),
	];
	role.gain(...listedGoods(rewards, role));
	return reply(P.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW, {
		index,
		bigIndex,
		greatReward: Number(isOver),
	});
});
