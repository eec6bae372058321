import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { isBeaten, MOST_ASSISTS, RAID_ATTACKS } from "#rules/raidRules";
import { table } from "#sandbox/content/pack";
import type { Item } from "../../bag/Item";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { type Limits, playersIn } from "../../parties";
import type { Player } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { serverNameOf } from "../reports";
import { generalRecord } from "./generals";

/** A player's place in a team. */
export interface Seat {
	/** By which the others' clients know the player. */
	readonly index: number;
	isReady: boolean;
	/** Server seconds since which he is away; 0 while he plays. */
	awaySince: number;
	/** The general that he sends, 0 for none, and the general's place on the grid. */
	general: number;
	pos: number;
}

export interface RaidParty extends Limits {
	readonly id: number;
	readonly raid: number;
	/** The least level of its members. */
	readonly level: number;
	readonly isLocal: boolean;
	/** Ids of the players, the leader first. */
	members: number[];
	readonly seats: Record<number, Seat>;
	/** Who may not come back. */
	kicked: number[];
	/** Place of the target among the foes, and a bit for each beaten one. */
	mark: number;
	progress: number;
	isFighting: boolean;
	/** Percents that inspirations add to the next fight. */
	inspiration: number;
	/** The last place is being kept for a real player. */
	isHeld: boolean;
	/** Server seconds of the sample lords' next step. */
	due: number;
}

/** A flag that a win has brought to somebody. */
export interface Drop {
	readonly name: string;
	readonly serverName: string;
	readonly eqid: number;
	readonly effects: NonNullable<Item["flagEffects"]>;
}

interface Progress {
	beaten: number;
	/** Attacks made, by the foe's id. */
	attacks: Record<string, number>;
	/** The attacks were bought back. */
	isReset: boolean;
}

/** The `err_code` of an answer. */
export const codeOf = (isDone: unknown): number => Number(!isDone);

/** Seconds between two lords who join a role's team. */
const JOIN_SECONDS = 2;

const MAPS = { 1: "raid/shanyueshili", 2: "raid/shanyue2" } as const;
const RAIDS = Object.keys(MAPS).map(Number);

/** The raids, their teams, and how far each role is today. */
export const raids = new Feature("raids", {
	/** The raid whose teams the role looks at. */
	fresh: () => ({ watched: 0 }),
	today: () => ({
		progress: {} as Record<number, Progress>,
		assists: 0,
		/** Of the last win over each foe, by his place. */
		drops: {} as Record<number, Drop[]>,
	}),
	shared: () => ({ count: 0, teams: [] as RaidParty[] }),
});

export const raidRow = (raid: number) => table("RaidCfg").RaidCfg[raid];

const mapOf = (raid: number) => table(MAPS[raid as keyof typeof MAPS]);

export const foesOf = (raid: number) => Object.values(mapOf(raid).Object);

export function targetOf({ raid, mark }: RaidParty) {
	const foe = foesOf(raid)[mark];
	const troop = foe && mapOf(raid).Troop[foe.troops];
	return troop && { foe, troop };
}

export const raidPartyOf = (role: Role): RaidParty | undefined =>
	raids.ofAll(role.game).teams.find(({ members }) => members.includes(role.id));

export const isLed = ({ members }: RaidParty, { id }: { id: number }) =>
	members[0] === id;

export function progressOf(role: Role, raid: number): Progress {
	const { progress } = raids.of(role);
	progress[raid] ??= { beaten: 0, attacks: {}, isReset: false };
	return progress[raid];
}

export const attacksLeft = (role: Role, raid: number, foe: string): number =>
	RAID_ATTACKS - (progressOf(role, raid).attacks[foe] ?? 0);

export const attackList = (role: Role, raid: number) =>
	foesOf(raid).map(({ ident }) => ({
		npcId: Number(ident),
		num: attacksLeft(role, raid, ident),
	}));

/** Books a win. Whoever has beaten the foe before only helps; returns whether the win still pays. */
export function countWin(role: Role, raid: number, mark: number): boolean {
	const state = raids.of(role);
	const progress = progressOf(role, raid);
	const isAssist = isBeaten(progress.beaten, mark);
	progress.beaten |= 1 << mark;
	if (!isAssist) return true;
	if (state.assists >= MOST_ASSISTS) return false;
	state.assists++;
	return true;
}

export const progressRecord = (role: Role): Reply =>
	reply(P.S_2_C_CROSSBATTLE_PROGRESS_NTF, {
		battleProgress: RAIDS.map((raid) => ({
			battleId: raid,
			progress: progressOf(role, raid).beaten,
			reset: Number(progressOf(role, raid).isReset),
			npcAttackNum: attackList(role, raid),
		})),
		assistNum: raids.of(role).assists,
	});

export function teamRecord(game: Game, team: RaidParty) {
	const [leader] = playersIn(game, team);
	return {
		teamId: team.id,
		status: Number(team.isFighting),
		playerNum: team.members.length,
		accid: leader?.id ?? 0,
		serverName: serverNameOf(game),
		name: leader?.name ?? "",
		mark: team.mark,
		progress: team.progress,
		createStatus: Number(team.isLocal),
		countryId: team.country,
		cropsId: team.guild,
	};
}

export function memberRecord(game: Game, team: RaidParty, player: Player) {
	const { id, name, level, role } = player;
	const seat = team.seats[id];
	return {
		accid: id,
		serverName: serverNameOf(game),
		name,
		level,
		index: seat?.index ?? 0,
		ready: Number(seat?.isReady ?? false),
		offline: Number(Boolean(seat?.awaySince)),
		progress: role ? progressOf(role, team.raid).beaten : team.progress,
		general: generalRecord(game, player, seat),
	};
}

export const membersOfParty = (game: Game, team: RaidParty) =>
	playersIn(game, team).map((player) => memberRecord(game, team, player));

/** A player's place in a team that he has just joined. */
export function takeSeat(team: RaidParty, id: number): void {
	const taken = team.members.map((one) => team.seats[one]?.index);
	const free = [0, 1, 2, 3, 4].find((index) => !taken.includes(index)) ?? 0;
	team.members.push(id);
	team.isHeld = false;
	team.seats[id] = {
		index: free,
		isReady: false,
		awaySince: 0,
		general: 0,
		pos: 0,
	};
	pause(team, JOIN_SECONDS);
}

/** Lets the sample lords wait for so many seconds. */
export function pause(team: RaidParty, seconds: number): void {
	team.due = clock.serverUTCTime + seconds;
}
