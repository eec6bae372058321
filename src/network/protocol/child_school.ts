import {
	DT_CHAR,
	DT_DOUBLE,
	DT_INT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	object,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

export const ChildInfo = nested({
	pos: DT_INT,
	nameLen: size(DT_USHORT),
	name: text(),
	sex: DT_CHAR,
	characterId: DT_INT,
	hobbyId: DT_INT,
	teacherId: DT_INT,
	leader: DT_DOUBLE,
	attack: DT_DOUBLE,
	mentality: DT_DOUBLE,
	leaderIncrease: DT_DOUBLE,
	attackIncrease: DT_DOUBLE,
	mentalityIncrease: DT_DOUBLE,
	trainNum: DT_INT,
	stage: DT_CHAR,
	generalId: DT_INT,
	occupationId: DT_INT,
	skillId: DT_INT,
	oldOccupationId: DT_INT,
	oldSkillId: DT_INT,
	birthTime: DT_INT,
	lockTime: DT_INT,
	awakeSoldierNums: DT_INT,
	rebuildSign: DT_INT,
	weaponId: DT_INT,
});

/** Ask for a random name. */
export const C_2_S_GENERAL_SCHOOL_CHILD_NAME = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_NAME,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_SCHOOL_CHILD_NAME],
);

/** Give a child its first name, free. */
export const C_2_S_GENERAL_SCHOOL_CHILD_CREATE = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CREATE,
	{
		pos: DT_INT,
		nameLen: size(DT_USHORT),
		name: text(),
	},
	[Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CREATE],
);

/**
 * Choose the teacher general, or ask for the training with the present one; replacing a teacher costs 20
 * gold.
 */
export const C_2_S_GENERAL_SCHOOL_CHILD_TEACHER = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER,
	{
		pos: DT_INT,
		teacherId: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO],
);

/** Deal new training projects; the first time free, then 20 gold before discount. */
export const C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO],
);

/**
 * Train the attribute project on card projectPos 0 to 3; the result must come before the new projects,
 * which are left out once stage 3 is reached.
 */
export const C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN,
	{
		pos: DT_INT,
		projectPos: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN,
		Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO,
	],
);

/** Choose the child's look after attribute training; generalId is the general whose look it takes. */
export const C_2_S_GENERAL_SCHOOL_CHILD_HEAD = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_HEAD,
	{
		pos: DT_INT,
		generalId: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_SCHOOL_CHILD_HEAD],
);

/** Train the skill-series project ident; 30 a day are free. */
export const C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4 = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4,
	{
		pos: DT_INT,
		ident: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO],
);

/**
 * End the training with the chosen skill, which makes the child a general; isOld 1 keeps the skill and
 * occupation from before the re-education.
 */
export const C_2_S_GENERAL_SCHOOL_MAKE_GENERAL = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL,
	{
		pos: DT_INT,
		skillId: DT_INT,
		isOld: DT_CHAR,
	},
	[
		Protocol.S_2_C_ADD_GENARAL_CRUITED,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
	],
);

/**
 * BAttri 1 restart the training (200 gold before discount), 8 begin the awakening, 16 call a red child
 * home, 32 reset a purple child; the restart answer follows 1 alone.
 */
export const C_2_S_GENERAL_SCHOOL_CHILD_REBUILD = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD,
	{
		pos: DT_INT,
		bAttri: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD,
	],
);

/** Switch the god's blessing of the trainings on (1) or off (0). */
export const C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS = remark(
	Protocol.C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS,
	{
		pos: DT_INT,
		bUse: DT_CHAR,
	},
);

/** Ask for one child. */
export const C_2_S_GENERAL_SCHOOL_CHILD_INFO = query(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO],
);

/** Give a child a new name for 200 gold. */
export const C_2_S_GENERAL_SCHOOL_CHILD_RENAME = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_RENAME,
	{
		pos: DT_INT,
		nameLen: size(DT_USHORT),
		name: text(),
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GENERAL_SCHOOL_CHILD_RENAME],
);

/** Stop what the child is doing: awakening (10 gold), city term or purple drill. */
export const C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO],
);

/** Lock a free child, ask to unlock a locked one, or take that back. */
export const C_2_S_GENERAL_SCHOOL_CHILD_BIND = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_BIND,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO],
);

/** Get the cards of a child's awakening; refresh 1 deals new ones for gold, the first time free. */
export const C_2_S_GENERAL_SCHOOL_AWAKE_INFO = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO,
	{
		pos: DT_INT,
		refresh: DT_CHAR,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO],
);

/** Take awakening card index 0 to 2, or 3 for the extra card; the result must come before the new cards. */
export const C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN,
	{
		pos: DT_INT,
		index: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN,
		Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO,
	],
);

/**
 * Choose the child's skill after the awakening; the general record follows when the child became another
 * general.
 */
export const C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE,
	{
		pos: DT_INT,
		skillId: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, Protocol.S_2_C_GENERALINFOS],
);

/** All children of the role, unborn ones included. */
export const S_2_C_GENERAL_SCHOOL_CHILDREN_INFO = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO,
	{
		count: size(DT_SHORT),
		childs: list(ChildInfo),
	},
);

/** A random name. */
export const S_2_C_GENERAL_SCHOOL_CHILD_NAME = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_NAME,
	{
		pos: DT_INT,
		nameLen: size(DT_USHORT),
		name: text(),
	},
);

/** Result of the first naming: ret 0 success; the child is then in stage 2. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CREATE = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CREATE,
	{
		pos: DT_INT,
		ret: DT_CHAR,
		nameLen: size(DT_USHORT),
		name: text(),
	},
);

/**
 * The training of a child: four hobby ids, 0 for an empty card; refreshes and trainings done; blessing on
 * (1) or off.
 */
export const S_2_C_GENERAL_SCHOOL_PROJECT_INFO = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO,
	{
		pos: DT_INT,
		teacherId: DT_INT,
		projects: list(DT_INT, Protocol.MAX_TRAIN_PROJECT),
		refreshNum: DT_INT,
		tainNum: DT_INT,
		useGodBless: DT_CHAR,
	},
);

/** Stage after the attribute training; ret 1 success, anything else failure. */
export const S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN,
	{
		stage: DT_CHAR,
		ret: DT_CHAR,
	},
);

/** The child's look is chosen. */
export const S_2_C_GENERAL_SCHOOL_CHILD_HEAD = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_HEAD,
	{
		pos: DT_INT,
	},
);

/**
 * One child: stage 0 to 14; birthTime seconds until birth; lockTime negative locked, 0 free, else seconds
 * until unlocked; rebuildSign bits 4 awakened, 8 awakened again, 16 was a red child before, 32 in purple
 * drill.
 */
export const S_2_C_GENERAL_SCHOOL_CHILD_INFO = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
	{
		child: object(ChildInfo),
	},
);

/** The training starts again; leads the player to the choice of a teacher. */
export const S_2_C_GENERAL_SCHOOL_CHILD_REBUILD = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD,
	{},
);

/** Result of a renaming: ret 0 success. */
export const S_2_C_GENERAL_SCHOOL_CHILD_RENAME = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_RENAME,
	{
		pos: DT_INT,
		ret: DT_CHAR,
	},
);

/**
 * Awakening value 0 to 600, refreshes, awakenings and purchases, the combo chain, the event cards, the
 * extra card (skillId negative special event, positive a skill, 0 none) and the child's skills.
 */
export const S_2_C_GENERAL_SCHOOL_AWAKE_INFO = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO,
	{
		pos: DT_INT,
		awakeValue: DT_INT,
		refreshNum: DT_INT,
		tainNum: DT_INT,
		buyNum: DT_INT,
		eventId: DT_INT,
		hitNum: size(DT_SHORT),
		hitIndex: list(DT_INT),
		count: size(DT_SHORT),
		project: list(DT_INT),
		skillId: DT_INT,
		skillNum: size(DT_SHORT),
		hadSkill: list(DT_INT),
	},
);

/** The card taken; eventId the combo completed, specEvt the special event started, each 0 for none. */
export const S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN,
	{
		pos: DT_INT,
		index: DT_INT,
		eventId: DT_INT,
		specEvt: DT_INT,
	},
);

/** A purple child's request was refused; sent alone. */
export const S_2_C_GENERAL_SCHOOL_WRONG_TIP = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP,
	{},
);
