import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";

/** Gold and silver, as head bars show them. */
export const MONEY: readonly number[] = [Kind.GOLD, Kind.COIN];

/** Stamps that strengthen a general's attack, defence or troops. */
export const STAMPS: readonly number[] = [
	Kind.ATTACK,
	Kind.DEFENSE,
	Kind.PRIVATES,
];

export const ELITE_FORCES: readonly number[] = [
	Kind.ELITE_FORCE1,
	Kind.ELITE_FORCE2,
	Kind.ELITE_FORCE3,
];

/** Materials that belong to the military books. */
export const BOOK_MATERIALS: readonly number[] = [
	Kind.MILITARY_BOOK_EXP,
	Kind.MILITARY_BOOK_FRAGS,
];

/** Materials of the common kind; all lie in the table of materials, as those of the books do. */
export const COMMON_MATERIALS: readonly number[] = [
	Kind.MATERIAL,
	Kind.DRAWING,
	Kind.REINFORCED,
	Kind.SEAFOOD,
	Kind.STONE,
	...ELITE_FORCES,
];

export const MATERIALS: readonly number[] = [
	...COMMON_MATERIALS,
	...BOOK_MATERIALS,
];

/** Kinds whose goods are rows of a table of their own; of all others a role has just an amount. */
export const ITEMS: readonly number[] = [
	...MATERIALS,
	...STAMPS,
	Kind.EQUIPMENT,
	Kind.GENERAL,
	Kind.WEAPON,
	Kind.RARE,
	Kind.ATTSTONE,
	Kind.SKILL_CARD,
	Kind.SUPER_GENERAL,
	Kind.MAJESTY_HEAD,
	Kind.SOLDIER_SKIN,
	Kind.TOKEN,
	Kind.CITYFACADE,
	Kind.GENERAL_SKIN,
];
