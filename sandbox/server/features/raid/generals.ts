/*
 * Shows, places and arms the generals of a raid team. A player with a role brings the general from
 * that role's roster; for one without, the values are worked out from the general's table row and
 * the player's level. Places live in the seats, where 0 means off the grid, and the formation is
 * derived from them whenever it is needed.
 */
import { table } from "#sandbox/content/pack";
import type { Fighter } from "../../fight/Army";
import { foeArmy } from "../../fight/foes";
import type { Game } from "../../Game";
import type { Player } from "../../players";
import { fighterOf } from "../generals/army";
import { placesOf } from "../generals/formationLevels";
import { generalRow } from "../generals/Member";
import { memberOf } from "../generals/roster";
import { recordOf } from "../generals/values";
import { serverNameOf } from "../reports";
import type { RaidParty, Seat } from "./parties";

/** Those of the grid. */
export const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** A general as his team sees him. */
export function generalRecord(game: Game, player: Player, seat?: Seat) {
	// Without a seat or a chosen general the zeros below remain, because spreading 0 adds nothing.
	const { general = 0, pos = 0 } = seat ?? {};
	return {
		accid: player.id,
		serverName: serverNameOf(game),
		name: "",
		generalId: general,
		generalLevel: 0,
		formationPos: pos,
		soldierId: 0,
		skillId: 0,
		leader: 0,
		attack: 0,
		policy: 0,
		curSlodierNums: 0,
		navyLevel: 0,
		...(general && valuesOf(player, general)),
	};
}

/** The general of a player as he goes into a fight. */
export function fighterOn(
	{ name, level, role }: Player,
	{ general, pos }: Seat,
	formationId: number,
): Fighter | undefined {
	if (role) {
		const member = memberOf(role, general);
		return member && fighterOf(role, member, pos, formationId);
	}
	const unit = { index: pos, generalId: general };
	// foeArmy builds whole armies, so the general goes in as an army of one and its only fighter
	// is taken out.
	return foeArmy({ name, level, formationId, Army: [unit] }).fighters[0];
}

/** The formation whose places the team's generals take; 0 for none. */
export function formationOf(team: RaidParty): number {
	const taken = placesTaken(team);
	// The match must be exact: a formation of places 2, 5 and 8 counts only when these three and
	// no others are taken.
	const formation = allFormations().find(
		({ places }) =>
			taken.length === places.length &&
			places.every((place) => taken.includes(place)),
	);
	return formation?.ident ?? 0;
}

/** Puts all generals who stand nowhere onto free places, if possible so that they form something. */
export function placeAll(team: RaidParty): void {
	const taken = placesTaken(team);
	// Here a partial match is enough: any formation that contains all taken places can still be
	// completed. If there is none, the whole grid is open.
	const formation = allFormations().find(({ places }) =>
		taken.every((place) => places.includes(place)),
	);
	const free = (formation?.places ?? PLACES).filter(
		(place) => !taken.includes(place),
	);
	// With places 2, 5 and 8 and 5 taken, the next two generals get 2 and 8. Each place is handed
	// out once; when they run out, a general stays at 0.
	for (const seat of Object.values(team.seats))
		if (seat.general && !seat.pos) seat.pos = free.shift() ?? 0;
}

/** Moves a player's general; whoever stands there takes his place. */
export function place(team: RaidParty, seat: Seat, pos: number): void {
	// Several generals may stand at 0, so a move to 0 must not look for somebody to swap with.
	const other = Object.values(team.seats).find(
		(one) => pos && one !== seat && one.pos === pos,
	);
	// Comes before the seat's own change, or its old place would be lost. A general who comes from
	// off the grid sends the other one off it.
	if (other) other.pos = seat.pos;
	seat.pos = pos;
}

/**
 * Turns 0 into an empty list, which flatMap drops.
 */
const placesTaken = ({ seats }: RaidParty): number[] =>
	Object.values(seats).flatMap(({ pos }) => pos || []);

const allFormations = () =>
	Object.values(table("Formation").Formation).map(({ ident }) => ({
		ident,
		places: placesOf(ident),
	}));

function valuesOf(player: Player, general: number) {
	const member = player.role && memberOf(player.role, general);
	// A role that doesn't have this general falls through to the values from the table.
	if (player.role && member) {
		const record = recordOf(player.role, member);
		return {
			name: record.name,
			generalLevel: record.level,
			soldierId: record.battle_soldier_id,
			skillId: record.skill_id,
			leader: record.leader,
			attack: record.attack,
			policy: record.mental,
			curSlodierNums: record.current_soldiers,
			navyLevel: record.navy_level,
		};
	}
	const row = generalRow(general);
	const { level } = player;
	// Only the soldiers are read from this fighter, so it gets a fixed place and no formation.
	const [fighter] = foeArmy({
		name: player.name,
		level,
		formationId: 0,
		Army: [{ index: 1, generalId: general }],
	}).fighters;
	// Level 1 has the base values: 50 with an increase of 2 makes 70 at level 11. navyLevel is
	// left out and keeps the 0 from generalRecord.
	return {
		name: row.name,
		generalLevel: level,
		soldierId: fighter?.soldierId ?? 0,
		skillId: row.skillId,
		leader: row.leader + row.leaderIncrease * (level - 1),
		attack: row.strength + row.strengthIncrease * (level - 1),
		policy: row.intellect + row.intellectIncrease * (level - 1),
		curSlodierNums: fighter?.soldiers ?? 0,
	};
}
