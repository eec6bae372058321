import {
	DT_CHAR,
	DT_DOUBLE,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	list,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

/**
 * A child's purple state; a red child back from its city (stage 12) enters stage 13 with it; achievements
 * only count after the state.
 */
export const C_2_S_PURPLE_CHILD_POLITICS_INFO = query(
	Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO,
	{
		pos: DT_INT,
	},
	[
		Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO,
		Protocol.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO,
	],
);

/**
 * Drill with a teacher general for herbs and gold; attriType 5 leadership, 9 attack, 13 mentality; the
 * child record only with the first drill; a refusal brings the warning alone.
 */
export const C_2_S_PURPLE_CHILD_POLITICS_DRILL = ppclass(
	Protocol.C_2_S_PURPLE_CHILD_POLITICS_DRILL,
	{
		pos: DT_INT,
		teacherId: DT_INT,
		attriType: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
		Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO,
	],
);

/** Dig for treasure, 200 gold without free digs; finds either a skill or a treasure. */
export const C_2_S_PURPLE_CHILD_DIG = ppclass(
	Protocol.C_2_S_PURPLE_CHILD_DIG,
	{
		pos: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_PURPLE_CHILD_DIG_SKILL,
		Protocol.S_2_C_PURPLE_CHILD_DIG_REWARD,
		Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO,
		Protocol.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO,
	],
);

/** End the drill with the chosen skill and exclusive weapon (stage 14). */
export const C_2_S_PURPLE_CHILD_SELECT_SKILL = ppclass(
	Protocol.C_2_S_PURPLE_CHILD_SELECT_SKILL,
	{
		pos: DT_INT,
		skillId: DT_INT,
		weaponId: DT_INT,
	},
	[
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
		Protocol.S_2_C_GENERALINFOS,
		Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO,
	],
);

/** Ask which skills the child may choose. */
export const C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS = query(
	Protocol.C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS],
);

/** Give a finished purple child another exclusive weapon; starts a cool-down. */
export const C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON = ppclass(
	Protocol.C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON,
	{
		pos: DT_INT,
		weaponId: DT_INT,
	},
	[Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO],
);

/** End the weapon's cool-down for 1 gold per started 600 seconds. */
export const C_2_S_PURPLE_CHILDREN_REDUCE_CD = ppclass(
	Protocol.C_2_S_PURPLE_CHILDREN_REDUCE_CD,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PURPLE_CHILDREN_REDUCE_CD],
);

/**
 * Drills in this batch and in all (50 at most), free digs left and digs made, the values won by drilling,
 * the red ones those won in the city; weaponCd is the end of the weapon's cool-down in unix seconds.
 */
export const S_2_C_PURPLE_CHILD_POLITICS_INFO = ppclass(
	Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO,
	{
		pos: DT_INT,
		stage: DT_CHAR,
		trainNum: DT_INT,
		trainTotalNum: DT_INT,
		searchNum: DT_INT,
		searchTotalNum: DT_INT,
		achievementTotalNum: DT_INT,
		soldierNum: DT_INT,
		skillNum: size(DT_SHORT),
		skillId: list(DT_INT),
		leader: DT_DOUBLE,
		attack: DT_DOUBLE,
		mentality: DT_DOUBLE,
		leaderIncrease: DT_DOUBLE,
		attackIncrease: DT_DOUBLE,
		mentalityIncrease: DT_DOUBLE,
		redAttack: DT_DOUBLE,
		redLeader: DT_DOUBLE,
		redMentality: DT_DOUBLE,
		redAttackIncrease: DT_DOUBLE,
		redLeaderIncrease: DT_DOUBLE,
		redMentalityIncrease: DT_DOUBLE,
		redSoldierNum: DT_INT,
		weaponId: DT_INT,
		weaponCd: DT_UINT,
	},
);

/** Digging achievements won. */
export const S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO = ppclass(
	Protocol.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO,
	{
		pos: DT_INT,
		count: size(DT_SHORT),
		id: list(DT_INT),
	},
);

/** A dig found a skill. */
export const S_2_C_PURPLE_CHILD_DIG_SKILL = ppclass(
	Protocol.S_2_C_PURPLE_CHILD_DIG_SKILL,
	{
		skillId: DT_INT,
	},
);

/** A dig found row ident of the purple treasure table. */
export const S_2_C_PURPLE_CHILD_DIG_REWARD = ppclass(
	Protocol.S_2_C_PURPLE_CHILD_DIG_REWARD,
	{
		ident: DT_INT,
	},
);

/** The skills to choose from; none leads the player to digging. */
export const S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS = ppclass(
	Protocol.S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS,
	{
		count: size(DT_SHORT),
		skillId: list(DT_INT),
	},
);

/** The weapon's cool-down is over. */
export const S_2_C_PURPLE_CHILDREN_REDUCE_CD = ppclass(
	Protocol.S_2_C_PURPLE_CHILDREN_REDUCE_CD,
	{
		pos: DT_INT,
	},
);
