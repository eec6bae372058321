import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	object,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const HorseInfo = nested({
	ident: DT_INT,
	exp: DT_INT,
	isTrain: DT_CHAR,
});

/** Unlock a horse whose condition is met. */
export const C_2_S_HORSE_UNLOCK = ppclass(
	Protocol.C_2_S_HORSE_UNLOCK,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_HORSE_UNLOCK],
);

/** Move a horse with a full step to its next step; no screen sends it. */
export const C_2_S_HORSE_LEVEL_UP = ppclass(
	Protocol.C_2_S_HORSE_LEVEL_UP,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_HORSE_LEVEL_UP],
);

/** Start or stop the training of a bloodline's horse (toggles). */
export const C_2_S_HORSE_TRAIN = ppclass(
	Protocol.C_2_S_HORSE_TRAIN,
	{
		blood: DT_INT,
	},
	[Protocol.S_2_C_HORSE_TRAIN],
);

/** Rush the training of a bloodline's horse for gold. */
export const C_2_S_HORSE_TRAIN_RUSH = ppclass(
	Protocol.C_2_S_HORSE_TRAIN_RUSH,
	{
		blood: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_HORSE_TRAIN_RUSH,
		Protocol.S_2_C_HORSE_SINGLE_INFO,
	],
);

/** Ask for the whole stable; sent at arrival and when the stable opens. */
export const C_2_S_HORSE_INFO = query(Protocol.C_2_S_HORSE_INFO, {}, [
	Protocol.S_2_C_HORSE_INFO,
	Protocol.S_2_C_HORSE_INSPIRE,
]);

/** Ask for one held horse; no screen sends it. */
export const C_2_S_HORSE_SINGLE_INFO = query(
	Protocol.C_2_S_HORSE_SINGLE_INFO,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_HORSE_SINGLE_INFO],
);

/** Buy the next training position: 1000, then 2500 gold. */
export const C_2_S_HORSE_BUY_TRAIN_NUM = ppclass(
	Protocol.C_2_S_HORSE_BUY_TRAIN_NUM,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_HORSE_BUY_TRAIN_NUM],
);

/** Start the timed buff of a bloodline for gold; uses one of the day's rushes. */
export const C_2_S_HORSE_INSPIRE = ppclass(
	Protocol.C_2_S_HORSE_INSPIRE,
	{
		blood: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_HORSE_INSPIRE],
);

/** Feed num forage, 700000 experience each. */
export const C_2_S_HORSE_FEED_FORAGE = ppclass(
	Protocol.C_2_S_HORSE_FEED_FORAGE,
	{
		blood: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_HORSE_FEED_FORAGE, Protocol.S_2_C_HORSE_SINGLE_INFO],
);

/** Feed num low-grade forage, 10000 experience each. */
export const C_2_S_HORSE_FEED_LOW_FORAGE = ppclass(
	Protocol.C_2_S_HORSE_FEED_LOW_FORAGE,
	{
		blood: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_HORSE_FEED_LOW_FORAGE, Protocol.S_2_C_HORSE_SINGLE_INFO],
);

/** The role now holds this horse. */
export const S_2_C_HORSE_UNLOCK = ppclass(Protocol.S_2_C_HORSE_UNLOCK, {
	ident: DT_INT,
});

/** Horse ident has become horse nextId, the next step of its bloodline. */
export const S_2_C_HORSE_LEVEL_UP = ppclass(Protocol.S_2_C_HORSE_LEVEL_UP, {
	ident: DT_INT,
	nextId: DT_INT,
});

/** IsTrain 1 in training, 0 not. */
export const S_2_C_HORSE_TRAIN = ppclass(Protocol.S_2_C_HORSE_TRAIN, {
	blood: DT_INT,
	isTrain: DT_CHAR,
});

/**
 * Ident is the horse after the rush (another one when its step changed), exp its experience, rate the
 * multiplier of the gain; rushes used today and in all.
 */
export const S_2_C_HORSE_TRAIN_RUSH = ppclass(Protocol.S_2_C_HORSE_TRAIN_RUSH, {
	ident: DT_INT,
	blood: DT_INT,
	exp: DT_INT,
	rushTrainNum: DT_INT,
	rushTotalNum: DT_INT,
	rate: DT_INT,
});

/**
 * Rushes today and in all, bought positions (trainNum), achievement score, both forages, and every held
 * horse; from level 80 on the fight power waits for it.
 */
export const S_2_C_HORSE_INFO = ppclass(Protocol.S_2_C_HORSE_INFO, {
	rushTrainNum: DT_INT,
	rushTotalNum: DT_INT,
	trainNum: DT_INT,
	achSorce: DT_INT,
	forageNum: DT_INT,
	lowForageNum: DT_INT,
	num: size(DT_SHORT),
	horseInfos: list(HorseInfo),
});

/** One held horse. */
export const S_2_C_HORSE_SINGLE_INFO = ppclass(
	Protocol.S_2_C_HORSE_SINGLE_INFO,
	{
		horseInfo: object(HorseInfo),
	},
);

/** Training positions bought so far, 0 to 2. */
export const S_2_C_HORSE_BUY_TRAIN_NUM = ppclass(
	Protocol.S_2_C_HORSE_BUY_TRAIN_NUM,
	{
		trainNum: DT_INT,
	},
);

/** EffectId is the bloodline of the buff, effectTime its end in unix seconds. */
export const S_2_C_HORSE_INSPIRE = ppclass(Protocol.S_2_C_HORSE_INSPIRE, {
	effectId: DT_INT,
	effectTime: DT_UINT,
});

/** Num is the forage left; ident the horse after feeding (another one when its step changed). */
export const S_2_C_HORSE_FEED_FORAGE = ppclass(
	Protocol.S_2_C_HORSE_FEED_FORAGE,
	{
		num: DT_INT,
		ident: DT_INT,
		blood: DT_INT,
		exp: DT_INT,
	},
);

/** Num is the low-grade forage left; ident the horse after feeding (another one when its step changed). */
export const S_2_C_HORSE_FEED_LOW_FORAGE = ppclass(
	Protocol.S_2_C_HORSE_FEED_LOW_FORAGE,
	{
		num: DT_INT,
		ident: DT_INT,
		blood: DT_INT,
		exp: DT_INT,
	},
);
