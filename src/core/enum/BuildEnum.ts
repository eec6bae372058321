/** Building ids and types at once: 0 is the main city, 33 to 35 are buildings that the client adds itself; pictures are chosen by the number. */
export const BuildEnum = {
	MAIN_CITY: 0,
	COIN_STORE: 1,
	BARN: 2,
	MINT: 3,
	NAVY_HALL: 4,
	CARGO_WHARF: 5,
	SHOP: 6,
	FIELD: 7,
	HOUSE: 8,
	FOREST: 9,
	GENERAL_STAGE: 10,
	HAVEN: 11,
	MARKET: 12,
	ARMY_OFFICE: 13,
	MILITARY: 14,
	WORK_SHOP: 15,
	CAMP: 16,
	GROUND: 17,
	TRIALS_TOWER: 19,
	MANSION: 33,
	ARENA: 34,
	PUB: 35,
} as const;
export type BuildEnum = (typeof BuildEnum)[keyof typeof BuildEnum];

/** The only kind of row in the build queue window. */
export const BuildTeamEnum = {
	BUILD: 1,
} as const;
export type BuildTeamEnum = (typeof BuildTeamEnum)[keyof typeof BuildTeamEnum];

/** One digit each; the texts of the lock states are keyed by it. */
export const MainCityLockEnum = {
	NONE: 0,
	LOCKING: 1,
	LOCKED: 2,
	UNLOCKING: 3,
} as const;
export type MainCityLockEnum =
	(typeof MainCityLockEnum)[keyof typeof MainCityLockEnum];

/** `lock_type` of an open city; any other number is locked. */
export const MainCityLockState = {
	UNLOCK: 0,
} as const;
export type MainCityLockState =
	(typeof MainCityLockState)[keyof typeof MainCityLockState];

export const SeasonEnum = {
	AUTUMN: 2,
} as const;
export type SeasonEnum = (typeof SeasonEnum)[keyof typeof SeasonEnum];

/** State of a red envelope; 0 is a taken or missing one. */
export const WALLET_STATUS = {
	WALLET_ONE: 1,
	WALLET_TOW: 2,
} as const;
export type WALLET_STATUS = (typeof WALLET_STATUS)[keyof typeof WALLET_STATUS];

/** Id of the second button in the dialog of the haven; the first leads to the port. */
export const SEA_TRADE = {
	AUTO_SEA_TRADE: 2,
} as const;
export type SEA_TRADE = (typeof SEA_TRADE)[keyof typeof SEA_TRADE];

export const NpcDirect = {
	UP: 0,
	DOWN: 1,
	LEFT: 2,
	RIGHT: 3,
} as const;
export type NpcDirect = (typeof NpcDirect)[keyof typeof NpcDirect];
