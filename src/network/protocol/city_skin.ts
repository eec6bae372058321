import {
	DT_INT,
	DT_LONGLONG,
	DT_UINT,
	DT_USHORT,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

/** Buy a city skin for gold. */
export const C_2_S_CITY_SKIN_COST = ppclass(
	Protocol.C_2_S_CITY_SKIN_COST,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_CITY_SKIN_ADD],
);

/** Use an owned skin; 0 takes the skin off. */
export const C_2_S_CITY_SKIN_SELECT = ppclass(
	Protocol.C_2_S_CITY_SKIN_SELECT,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_CITY_SKIN_SELECT],
);

/** Ask for the owned city skins. */
export const C_2_S_CITY_SKIN_INFO = query(Protocol.C_2_S_CITY_SKIN_INFO, {}, [
	Protocol.S_2_C_CITY_SKIN_INFO,
]);

/** Open a city-skin box; index the chosen one of its rewards, from 0. */
export const C_2_S_CITY_SKIN_CHEST_USE = ppclass(
	Protocol.C_2_S_CITY_SKIN_CHEST_USE,
	{
		ep_db_id: DT_UINT,
		index: DT_INT,
	},
	[Protocol.S_2_C_EQUIPMENT_DELETE, Protocol.S_2_C_CITY_SKIN_ADD],
);

/** The skin in use has run out; default_id the one now in use, 0 none. */
export const S_2_C_CITY_SKIN_RESET = ppclass(Protocol.S_2_C_CITY_SKIN_RESET, {
	default_id: DT_INT,
});

/** The role owns a new city skin. */
export const S_2_C_CITY_SKIN_ADD = ppclass(Protocol.S_2_C_CITY_SKIN_ADD, {
	ident: DT_INT,
});

/**
 * Role accid has changed its skin (0 none); area, page and slot of its city; pushed to roles looking at the
 * area.
 */
export const S_2_C_CITY_SKIN_SELECT = ppclass(Protocol.S_2_C_CITY_SKIN_SELECT, {
	accid: DT_LONGLONG,
	ident: DT_INT,
	area_id: DT_INT,
	area_page: DT_INT,
	seq_no: DT_INT,
});

/**
 * Skin in use (0 none) and the owned skins as ids joined by commas; always answered, since the fight power
 * waits for it.
 */
export const S_2_C_CITY_SKIN_INFO = ppclass(Protocol.S_2_C_CITY_SKIN_INFO, {
	default_id: DT_INT,
	len: size(DT_USHORT),
	skin_infos: text(),
});
