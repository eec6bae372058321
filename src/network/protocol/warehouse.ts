import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	result,
	size,
} from "./ProtocolBase";

export const AttStoneInfo = nested({
	ident: DT_INT,
	count: DT_INT,
});

export const ChestRewardInfo = nested({
	cost_type: DT_INT,
	value: DT_INT,
	num: DT_INT,
});

/** Buy the next warehouse cell for gold (from the 50th cell on). */
export const C_2_S_ADD_WAREHOUSE_NUM = ppclass(
	Protocol.C_2_S_ADD_WAREHOUSE_NUM,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ADD_WAREHOUSE_NUM],
);

/** Open boxes of one warehouse item; num how many. */
export const C_2_S_USE_CHEST = ppclass(
	Protocol.C_2_S_USE_CHEST,
	{
		ep_db_id: DT_UINT,
		num: DT_INT,
	},
	[
		Protocol.S_2_C_EQUIPMENT_DELETE,
		Protocol.S_2_C_ADD_NEW_EQUIPMENT,
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ACTIVITY_USE_CHEST,
	],
);

/** Open a box of attribute stones; index the chosen one of its rewards, from 0. */
export const C_2_S_USE_SELECT_CHEST = ppclass(
	Protocol.C_2_S_USE_SELECT_CHEST,
	{
		ep_db_id: DT_UINT,
		index: DT_INT,
	},
	[Protocol.S_2_C_EQUIPMENT_DELETE, Protocol.S_2_C_ACTIVITY_USE_CHEST],
);

/** Open a box of general skins; index the chosen one of its rewards, from 0. */
export const C_2_S_USE_GENERAL_SKIN_CHEST = ppclass(
	Protocol.C_2_S_USE_GENERAL_SKIN_CHEST,
	{ ep_db_id: DT_UINT, index: DT_INT },
	[Protocol.S_2_C_EQUIPMENT_DELETE, Protocol.S_2_C_ACTIVITY_USE_CHEST],
);

/** Open a box of generals; index the chosen one of its rewards, from 0. */
export const C_2_S_USE_GENERAL_CHEST = ppclass(
	Protocol.C_2_S_USE_GENERAL_CHEST,
	{ ep_db_id: DT_UINT, index: DT_INT },
	[Protocol.S_2_C_EQUIPMENT_DELETE, Protocol.S_2_C_ACTIVITY_USE_CHEST],
);

/** Open a box of soldier skins; index the chosen one of its rewards, from 0. */
export const C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE,
	{ ep_db_id: DT_UINT, index: DT_INT },
	[Protocol.S_2_C_EQUIPMENT_DELETE, Protocol.S_2_C_ACTIVITY_USE_CHEST],
);

/** Open a box of general tokens; index the chosen one of its rewards, from 0. */
export const C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE,
	{ ep_db_id: DT_UINT, index: DT_INT },
	[Protocol.S_2_C_EQUIPMENT_DELETE, Protocol.S_2_C_ACTIVITY_USE_CHEST],
);

/** Ask for the role's attribute stones. */
export const C_2_S_ATT_STONE_INFO = query(Protocol.C_2_S_ATT_STONE_INFO, {}, [
	Protocol.S_2_C_ATT_STONE_INFO,
]);

/** Combine attribute stones; id the lower stone, num how many stones of the next level to make. */
export const C_2_S_ATT_STONE_MIX = ppclass(
	Protocol.C_2_S_ATT_STONE_MIX,
	{
		id: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_ATT_STONE_INFO],
);

/** Ask for the tavern; the answer opens its screen. */
export const C_2_S_TAVERN_LOAD_TAVERN_INFO = query(
	Protocol.C_2_S_TAVERN_LOAD_TAVERN_INFO,
	{},
	[Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO],
);

/** Pay gold so that the next cell earned by online time counts as earned. */
export const C_2_S_ACCELERATE_WAREHOUSE_CELL = ppclass(
	Protocol.C_2_S_ACCELERATE_WAREHOUSE_CELL,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ACCELERATE_WAREHOUSE_CELL],
);

/** Open the cell that the online time has earned. */
export const C_2_S_UNBIND_WAREHOUSE_CELL = ppclass(
	Protocol.C_2_S_UNBIND_WAREHOUSE_CELL,
	{},
	[Protocol.S_2_C_UNBIND_WAREHOUSE_CELL],
);

/** Ask for all resources and materials outside the item bag. */
export const C_2_S_LOAD_RESOURCE_WAREHOUSE = query(
	Protocol.C_2_S_LOAD_RESOURCE_WAREHOUSE,
	{},
	[Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE],
);

/** Use a senior season-pass key; ep_id the key's database id. */
export const C_2_S_PASS_PORT_SENIOR_UNLOCK = ppclass(
	Protocol.C_2_S_PASS_PORT_SENIOR_UNLOCK,
	{
		ep_id: DT_UINT,
	},
	[Protocol.S_2_C_EQUIPMENT_DELETE, Protocol.S_2_C_PASS_PORT_SENIOR_UNLOCK],
);

/** All attribute stones that the role holds, by stone id. */
export const S_2_C_ATT_STONE_INFO = news(Protocol.S_2_C_ATT_STONE_INFO, {
	count: size(DT_SHORT),
	attStone: list(AttStoneInfo),
});

/** Ret 0: one cell more; any other value: refused. */
export const S_2_C_ADD_WAREHOUSE_NUM = ppclass(
	Protocol.S_2_C_ADD_WAREHOUSE_NUM,
	{
		ret: result(DT_CHAR),
	},
);

/** Goods won from opened boxes: cost_type the kind, value the id within the kind, num the amount. */
export const S_2_C_ACTIVITY_USE_CHEST = ppclass(
	Protocol.S_2_C_ACTIVITY_USE_CHEST,
	{
		count: size(DT_SHORT),
		rewards: list(ChestRewardInfo),
	},
);

/** The next online-time cell counts as earned; answered only when paid. */
export const S_2_C_ACCELERATE_WAREHOUSE_CELL = ppclass(
	Protocol.S_2_C_ACCELERATE_WAREHOUSE_CELL,
	{},
);

/** An earned cell was opened; next_id numbers the next cell to earn; answered only when opened. */
export const S_2_C_UNBIND_WAREHOUSE_CELL = ppclass(
	Protocol.S_2_C_UNBIND_WAREHOUSE_CELL,
	{
		next_id: DT_INT,
	},
);

/** Ep_id above 0: the senior season pass is unlocked, 0: refused. */
export const S_2_C_PASS_PORT_SENIOR_UNLOCK = ppclass(
	Protocol.S_2_C_PASS_PORT_SENIOR_UNLOCK,
	{
		ep_id: DT_UINT,
	},
);
