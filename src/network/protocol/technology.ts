import {
	DT_INT,
	DT_SHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const TechData = nested({
	id: DT_INT,
	level: DT_INT,
});

/** Ask for the technologies; sent at arrival and when the screen opens. */
export const C_2_S_TECHNOLOGY_LOAD = query(Protocol.C_2_S_TECHNOLOGY_LOAD, {}, [
	Protocol.S_2_C_TECHNOLOGY_LOAD,
]);

/**
 * Raise one technology by one level for military merit; level is the current one; a refusal is not
 * answered.
 */
export const C_2_S_TECHNOLOGY_INTERSIFY = ppclass(
	Protocol.C_2_S_TECHNOLOGY_INTERSIFY,
	{
		id: DT_INT,
		level: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_TECHNOLOGY_INTERSIFY],
);

/** Raise the navy technology by one level for military merit. */
export const C_2_S_NAVY_LEVEL_UP = ppclass(Protocol.C_2_S_NAVY_LEVEL_UP, {}, [
	Protocol.S_2_C_UPDATE_BENEFIT,
	Protocol.S_2_C_NAVY_LEVEL_UP,
]);

/** All technologies of the role but the navy, in the order of the screen; the fight power waits for it. */
export const S_2_C_TECHNOLOGY_LOAD = ppclass(Protocol.S_2_C_TECHNOLOGY_LOAD, {
	tech_num: size(DT_SHORT),
	techs: list(TechData),
});

/** A technology has risen to level. */
export const S_2_C_TECHNOLOGY_INTERSIFY = ppclass(
	Protocol.S_2_C_TECHNOLOGY_INTERSIFY,
	{
		id: DT_INT,
		level: DT_INT,
	},
);

/** The new navy level. */
export const S_2_C_NAVY_LEVEL_UP = ppclass(Protocol.S_2_C_NAVY_LEVEL_UP, {
	level: DT_INT,
});
