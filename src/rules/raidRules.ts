import { InviteType } from "#core/enum/ChatEnum";
import type { Id } from "#network/protocol/RecordType";

export const FIRST_RAID = 1;
export const RAID_TEAM_SIZE = 5;
/** Attacks on each foe of a raid, and gold to have them all back. */
export const RAID_ATTACKS = 3;
export const RAID_ATTACKS_PRICE = 100;
/** Wins over foes whom the role has beaten before. */
export const MOST_ASSISTS = 4;
/** Percents that an inspiration adds to a team's might, and all of them together. */
export const INSPIRATION = 2;
export const MOST_INSPIRATION = 10;

/** Names a player across servers. */
interface Owner {
	readonly accid: Id;
	readonly serverName: string;
}

export const isSameOwner = (one: Owner, other: Owner): boolean =>
	one.accid === other.accid && one.serverName === other.serverName;

/** Whom a new team takes in. */
export interface RaidLimits {
	readonly level: number;
	readonly isCountry: boolean;
	readonly isCorps: boolean;
	readonly isServer: boolean;
}

const [LEVEL, COUNTRY, CORPS, SERVER] = [0xffff, 1 << 16, 1 << 17, 1 << 18];

/** The limits in the one number that the server gets. */
export const foldLimits = (limits: RaidLimits): number =>
	(limits.level & LEVEL) |
	(limits.isCountry ? COUNTRY : 0) |
	(limits.isCorps ? CORPS : 0) |
	(limits.isServer ? SERVER : 0);

export const unfoldLimits = (limit: number): RaidLimits => ({
	level: limit & LEVEL,
	isCountry: (limit & COUNTRY) !== 0,
	isCorps: (limit & CORPS) !== 0,
	isServer: (limit & SERVER) !== 0,
});

/** Whether a mask of beaten foes has the foe with this place on the map. */
export const isBeaten = (mask: number, index: number): boolean =>
	(mask & (1 << index)) !== 0;

export function countBeaten(mask: number): number {
	let count = 0;
	// Each step clears the lowest bit.
	for (let left = mask; left; left &= left - 1) count++;
	return count;
}

/** The end of a chat message that others can tap to join. */
export const raidTeamLink = (team: {
	readonly raid: number;
	readonly serverName: string;
	readonly teamId: number;
	readonly mark: number;
	readonly foes: number;
}): string =>
	`multibattle.label.attackLink${InviteType.CROSS_BATTLE},${team.raid},${team.serverName},${team.teamId},0,${team.mark},${team.foes},1`;
