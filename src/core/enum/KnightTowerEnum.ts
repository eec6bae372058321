/** Own state in a knight tower team; only the client uses it. */
export const KnightTowerTeamEnum = {
	NONE: 0,
	TEAM_LEADER: 1,
	TEAM_MEMBER: 2,
} as const;
export type KnightTowerTeamEnum =
	(typeof KnightTowerTeamEnum)[keyof typeof KnightTowerTeamEnum];

/** Panel that the knight tower screen shows; the boss choice is the first. */
export const KnightTowerShowEnum = {
	SHOW_MASTER: 0,
	SHOW_TEAM: 1,
} as const;
export type KnightTowerShowEnum =
	(typeof KnightTowerShowEnum)[keyof typeof KnightTowerShowEnum];

/** Who may join a new team: anybody, the same country, the same guild, as in troop teams. */
export const KnightTowerTeamCountryLimitEnum = {
	NO_LIMIT: 0,
	COUNTRY_LIMIT: 1,
	CORP_LIMIT: 2,
} as const;
export type KnightTowerTeamCountryLimitEnum =
	(typeof KnightTowerTeamCountryLimitEnum)[keyof typeof KnightTowerTeamCountryLimitEnum];
