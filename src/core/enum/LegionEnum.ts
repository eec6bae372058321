/** Ids of two legion technologies in the technology table, apart from the navy (40). */
export const LEGION_TECH = {
	LEGION_LVL: 50,
	SEA_TECH: 51,
} as const;
export type LEGION_TECH = (typeof LEGION_TECH)[keyof typeof LEGION_TECH];

export const LEGION_TECH_MAX = {
	LEGION_LVL: 30,
	LEGION_OTHER_LVL: 200,
} as const;
export type LEGION_TECH_MAX =
	(typeof LEGION_TECH_MAX)[keyof typeof LEGION_TECH_MAX];

/** Type of the legion technologies in the technology table. */
export const LEGION_TECHNOLOGY_TYPE = {
	TYPE: 4,
} as const;
export type LEGION_TECHNOLOGY_TYPE =
	(typeof LEGION_TECHNOLOGY_TYPE)[keyof typeof LEGION_TECHNOLOGY_TYPE];

/** Gold for one recruiting notice; the server takes the same. */
export const LEGION_COST = {
	ADVERTISEMENT: 100,
} as const;
export type LEGION_COST = (typeof LEGION_COST)[keyof typeof LEGION_COST];
