import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	list,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

/** Asks for the board of the eight-matrix wheel. */
export const C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO = query(
	Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO,
	{},
	[Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO],
);

/**
 * The wheel's board: draw state (recharge needed, draw due, drawn), greatReward 1 once gained, the drawn
 * cells (1 to 16) and the completed sectors (1 to 8).
 */
export const S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO = ppclass(
	Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO,
	{
		drawState: DT_CHAR,
		greatReward: DT_CHAR,
		cellNum: size(DT_SHORT),
		cell: list(DT_INT),
		bigCellNum: size(DT_SHORT),
		bigCell: list(DT_INT),
	},
);

/** Draws once on the eight-matrix wheel; no answer when refused. */
export const C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW = ppclass(
	Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW,
	],
);

/**
 * The drawn cell (1 to 16), the sector that it completed (1 to 8, 0 none) and whether the great reward came
 * with it (1).
 */
export const S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW = ppclass(
	Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW,
	{
		index: DT_INT,
		bigIndex: DT_INT,
		greatReward: DT_CHAR,
	},
);
