import { DT_CHAR, DT_INT, Protocol, ppclass } from "./ProtocolBase";

/** Productions left today and the critical-hit choice: 0 none, 1 single, 2 triple. */
export const S_2_C_LOAD_WORKSHOP = ppclass(Protocol.S_2_C_LOAD_WORKSHOP, {
	leftCount: DT_INT,
	selCrit: DT_CHAR,
});

/** The workshop's new critical-hit choice: 0 none, 1 single, 2 triple. */
export const S_2_C_WORKSHOP_SELECT_CRIT = ppclass(
	Protocol.S_2_C_WORKSHOP_SELECT_CRIT,
	{
		selCrit: DT_CHAR,
	},
);

/** The smelting options, 1 on and 0 off: critical hits and gold. */
export const S_2_C_LOAD_SMELT_INFO = ppclass(Protocol.S_2_C_LOAD_SMELT_INFO, {
	selCrit: DT_CHAR,
	selGold: DT_CHAR,
});

/** Smelting with critical hits: 1 on, 0 off. */
export const S_2_C_SMELT_SELECT_CRIT = ppclass(
	Protocol.S_2_C_SMELT_SELECT_CRIT,
	{
		selCrit: DT_CHAR,
	},
);

/** Smelting with gold: 1 on, 0 off. */
export const S_2_C_SMELT_SELECT_GOLD = ppclass(
	Protocol.S_2_C_SMELT_SELECT_GOLD,
	{
		selGold: DT_CHAR,
	},
);
