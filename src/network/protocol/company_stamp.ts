import {
	DT_INT,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const CompanyStampInfo = nested({
	equip_id: DT_UINT,
	type: DT_INT,
	id: DT_INT,
	level: DT_INT,
	num: DT_INT,
});

/** Ask for all company stamps of the role. */
export const C_2_S_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED = query(
	Protocol.C_2_S_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED,
	{},
	[Protocol.S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED],
);

/**
 * All stamps: database id of the item that carries it (0 none), type 29 attack, 30 defence, 31 soldiers,
 * stamp id, level and count.
 */
export const S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED = ppclass(
	Protocol.S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED,
	{
		count: size(DT_SHORT),
		stamps: list(CompanyStampInfo),
	},
);

/**
 * Raise a stamp by one level for silver and orange jade: carrying item (0 none), type and stamp id;
 * refusals stay unanswered.
 */
export const C_2_S_ETCHED_HOUSE_STAMP_UPGRADE = ppclass(
	Protocol.C_2_S_ETCHED_HOUSE_STAMP_UPGRADE,
	{
		epId: DT_UINT,
		etched_type: DT_INT,
		id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE,
	],
);

/** The stamp was raised and is new_id now; epId names the item that carries it, 0 for none. */
export const S_2_C_ETCHED_HOUSE_STAMP_UPGRADE = ppclass(
	Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE,
	{
		epId: DT_UINT,
		etched_type: DT_INT,
		new_id: DT_INT,
	},
);
