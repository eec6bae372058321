/** `npcType` of the table of talking guests: ordinary 1, gods 3, activity guests 4, special generals 5 and 6; recruitable generals have no row there. */
export const TAVERN_NPC_TYPE = {
	NORMAL: 1,
	GENERAL: 2,
	GOD: 3,
	BACK: 4,
	PERMANENT: 5,
	ACTIVITY: 6,
} as const;
export type TAVERN_NPC_TYPE =
	(typeof TAVERN_NPC_TYPE)[keyof typeof TAVERN_NPC_TYPE];
