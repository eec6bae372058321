import {
	DT_INT,
	DT_SHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	remark,
	size,
} from "./ProtocolBase";

export const HuntingAnimalInfo = nested({
	id: DT_INT,
	type: DT_INT,
});

/** Asks for hunting times, tallies and hunter. */
export const C_2_S_HUNTING_COUNT_INFO = query(
	Protocol.C_2_S_HUNTING_COUNT_INFO,
	{},
	[Protocol.S_2_C_HUNTING_COUNT_INFO],
);

/**
 * Hunting times left, the appointed hunter (0 none) and the tallies of silver, merit and military orders
 * gained by hunting.
 */
export const S_2_C_HUNTING_COUNT_INFO = ppclass(
	Protocol.S_2_C_HUNTING_COUNT_INFO,
	{
		leftTimes: DT_INT,
		generalId: DT_INT,
		silverCoin: DT_INT,
		geste: DT_INT,
		order: DT_INT,
	},
);

/** Starts a hunt of that kind (the free one or one of three better ones, some for gold). */
export const C_2_S_HUNTING_START = ppclass(
	Protocol.C_2_S_HUNTING_START,
	{
		huntingType: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_HUNTING_START],
);

/** The hunt begins: its kind, hunting times left, and the animals that will appear, in order. */
export const S_2_C_HUNTING_START = ppclass(Protocol.S_2_C_HUNTING_START, {
	huntingType: DT_INT,
	leftTimes: DT_INT,
	animalNum: size(DT_SHORT),
	animals: list(HuntingAnimalInfo),
});

/** An animal was shot; answered only after the last animal of the hunt. */
export const C_2_S_HUNTING_ANIMAL_KILL = remark(
	Protocol.C_2_S_HUNTING_ANIMAL_KILL,
	{
		id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_UPDATE_GENARALINFO,
		Protocol.S_2_C_HUNTING_EXP,
		Protocol.S_2_C_HUNTING_FINISH,
	],
);

/**
 * An animal escaped, also every one left when the arrows are used up; answered only after the last animal
 * of the hunt.
 */
export const C_2_S_HUNTING_ANIMAL_GETAWAY = remark(
	Protocol.C_2_S_HUNTING_ANIMAL_GETAWAY,
	{
		id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_UPDATE_GENARALINFO,
		Protocol.S_2_C_HUNTING_EXP,
		Protocol.S_2_C_HUNTING_FINISH,
	],
);

/** Experience that the hunter gained; 0 gives a warning instead. */
export const S_2_C_HUNTING_EXP = ppclass(Protocol.S_2_C_HUNTING_EXP, {
	generalId: DT_INT,
	exp: DT_INT,
});

/** The hunt is over: silver, merit and military orders gained. */
export const S_2_C_HUNTING_FINISH = ppclass(Protocol.S_2_C_HUNTING_FINISH, {
	silverCoin: DT_INT,
	geste: DT_INT,
	order: DT_INT,
});

/** Appoints an owned general as hunter. */
export const C_2_S_HUNTING_SELECT_HUNTER = ppclass(
	Protocol.C_2_S_HUNTING_SELECT_HUNTER,
	{
		generalId: DT_INT,
	},
	[Protocol.S_2_C_HUNTING_SELECT_HUNTER],
);

/** The new hunter. */
export const S_2_C_HUNTING_SELECT_HUNTER = ppclass(
	Protocol.S_2_C_HUNTING_SELECT_HUNTER,
	{
		generalId: DT_INT,
	},
);
