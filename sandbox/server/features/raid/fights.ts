/*
 * Leads a raid team from setting out to the result of each fight. The handlers check a request,
 * change the shared party, tell all its members and answer the sender with a code. Setting out
 * marks the party as fighting; then generals are chosen and placed, and the leader starts fights
 * against the marked foe. A fight uses up the inspiration and attacks, and a win also records
 * progress, moves the mark and hands out drops.
 */
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	INSPIRATION,
	isBeaten,
	MOST_INSPIRATION,
	RAID_TEAM_SIZE,
} from "#rules/raidRules";
import { added, details } from "../../bag/messages";
import { Feature } from "../../Feature";
import { type Army, strengthened } from "../../fight/Army";
import { fight } from "../../fight/fight";
import { foeArmy } from "../../fight/foes";
import type { Game } from "../../Game";
import { playersIn, rolesIn, sendToParty } from "../../parties";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { memberOf } from "../generals/roster";
import { give } from "../items";
import { serverNameOf } from "../reports";
import { fighterOn, formationOf, PLACES, place, placeAll } from "./generals";
import { generalsRecord, sendStatus } from "./membership";
import {
	attackList,
	attacksLeft,
	codeOf,
	countWin,
	type Drop,
	foesOf,
	isLed,
	pause,
	progressOf,
	type RaidParty,
	raidPartyOf,
	raids,
	targetOf,
} from "./parties";
import { partyLedBy } from "./teams";

/** Seconds until the sample lords choose their generals. */
const PICK_SECONDS = 2;
/** A sample lord who leads lets the others watch a fight before the next one. */
const FIGHT_SECONDS = 60;

/** The fights of the raids. They cost no soldiers. */
export const raidFights = new Feature("raid fights");

raidFights.on(P.C_2_S_CROSSBATTLE_FIGHTUI_REQ, (role) => {
	const team = partyLedBy(role);
	const isDone = team && isReadyToGo(team);
	if (isDone) setOut(role.game, team);
	return reply(P.S_2_C_CROSSBATTLE_FIGHTUI_ACK, { err_code: codeOf(isDone) });
});

raidFights.on(P.C_2_S_CROSSBATTLE_MARK_REQ, (role, { npcIndex }) => {
	const team = partyLedBy(role);
	// Looking up the foe doubles as the range check of the index.
	const isDone = team && foesOf(team.raid)[npcIndex];
	if (isDone) {
		team.mark = npcIndex;
		const index = npcIndex;
		sendToParty(
			role.game,
			team,
			reply(P.S_2_C_CROSSBATTLE_MARK_NTF, { index }),
		);
	}
	return reply(P.S_2_C_CROSSBATTLE_MARK_ACK, { err_code: codeOf(isDone) });
});

raidFights.on(P.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ, (role, { generalId }) => {
	const team = raidPartyOf(role);
	const seat = team?.seats[role.id];
	// Only a general from the sender's own roster will do. A change leaves the seat's place on the
	// grid as it is.
	const isDone = seat && memberOf(role, generalId);
	if (isDone) {
		seat.general = generalId;
		sendToParty(role.game, team, generalsRecord(role.game, team));
	}
	return reply(P.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK, {
		err_code: codeOf(isDone),
	});
});

raidFights.on(P.C_2_S_CROSSBATTLE_OPENFORMATION_REQ, (role) => {
	const team = partyLedBy(role);
	if (team) showFormation(role.game, team);
	return reply(P.S_2_C_CROSSBATTLE_OPENFORMATION_ACK, {
		err_code: codeOf(team),
	});
});

// Members move their own general, the leader moves all.
raidFights.on(P.C_2_S_CROSSBATTLE_MOVEGENERAL_REQ, (role, request) => {
	const { playerIndex, formationPos } = request;
	const team = raidPartyOf(role);
	// Players are addressed by the index of their seat here, not by their id.
	const seat = Object.values(team?.seats ?? {}).find(
		({ index }) => index === playerIndex,
	);
	// Place 0 is allowed and takes the general off the grid; otherwise it must be one of PLACES. A
	// seat without a general can't be moved.
	const isDone =
		seat?.general &&
		(!formationPos || PLACES.includes(formationPos)) &&
		team &&
		(isLed(team, role) || seat === team.seats[role.id]);
	if (isDone) {
		place(team, seat, formationPos);
		sendToParty(role.game, team, generalsRecord(role.game, team));
	}
	return reply(P.S_2_C_CROSSBATTLE_MOVEGENERAL_ACK, {
		err_code: codeOf(isDone),
	});
});

raidFights.on(P.C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ, (role) => {
	const team = partyLedBy(role);
	if (team) lineUpAll(role.game, team);
	return reply(P.S_2_C_CROSSBATTLE_QUICKONFORMATION_ACK, {
		err_code: codeOf(team),
	});
});

raidFights.on(P.C_2_S_CROSSBATTLE_INSPIRE_REQ, (role) => {
	const team = raidPartyOf(role);
	// Inspiration can be raised only once the team has set out, and it lasts until the next fight
	// is over.
	const isDone = team?.isFighting && team.inspiration < MOST_INSPIRATION;
	if (isDone) {
		team.inspiration += INSPIRATION;
		sendToParty(role.game, team, reply(P.S_2_C_CROSSBATTLE_INSPIRE_NTF, {}));
	}
	return reply(P.S_2_C_CROSSBATTLE_INSPIRE_ACK, { err_code: codeOf(isDone) });
});

raidFights.on(P.C_2_S_CROSSBATTLE_STARTFIGHT_REQ, (role) => {
	const team = partyLedBy(role);
	const foe = team && targetOf(team)?.foe;
	// Only the leader needs an attack left on this foe; the other members aren't asked.
	const isDone =
		foe && isReadyToFight(team) && attacksLeft(role, team.raid, foe.ident) > 0;
	if (isDone) fightTarget(role.game, team);
	return reply(P.S_2_C_CROSSBATTLE_STARTFIGHT_ACK, {
		err_code: codeOf(isDone),
	});
});

// A foe that has brought nothing yet gives an empty list, not an error.
raidFights.on(P.C_2_S_CROSSBATTLE_DROP_REQ, (role, { mark }) =>
	reply(P.S_2_C_CROSSBATTLE_DROP_ACK, {
		err_code: 0,
		drops: raids.of(role).drops[mark] ?? [],
	}),
);

/** The team is full, and all who follow its leader are ready. */
export const isReadyToGo = (team: RaidParty): boolean =>
	!team.isFighting &&
	team.members.length === RAID_TEAM_SIZE &&
	team.members.slice(1).every((id) => team.seats[id]?.isReady);

/** Everybody is there and has a general on the grid. */
export const isReadyToFight = (team: RaidParty): boolean =>
	team.isFighting &&
	team.members.length === RAID_TEAM_SIZE &&
	Object.values(team.seats).every(
		({ general, pos, awaySince }) => general && pos && !awaySince,
	);

/**
 * From here on isReadyToGo is false, so the same team can't set out again while it is fighting.
 */
export function setOut(game: Game, team: RaidParty): void {
	team.isFighting = true;
	pause(team, PICK_SECONDS);
	const teamId = team.id;
	sendToParty(game, team, reply(P.S_2_C_CROSSBATTLE_FIGHT_NTF, { teamId }));
	sendStatus(game, team);
}

export const showFormation = (game: Game, team: RaidParty): void =>
	sendToParty(game, team, reply(P.S_2_C_CROSSBATTLE_OPENFORMATION_NTF, {}));

export function lineUpAll(game: Game, team: RaidParty): void {
	placeAll(team);
	sendToParty(game, team, generalsRecord(game, team));
}

/**
 * Does nothing when the mark points to no foe. Readiness and attacks left are not checked here;
 * the request handler does that before it calls.
 */
export function fightTarget(game: Game, team: RaidParty): void {
	const target = targetOf(team);
	if (!target) return;
	// Kept from before the fight, because team.mark moves on after a win while progress, drops and
	// the result still concern this foe.
	const { mark, raid } = team;
	const { isWon, reportId } = fight(
		game,
		armyOfParty(game, team),
		foeArmy(target.troop),
		{ fieldType: ReportFieldTypeEnum.PVP_CROSS_INS },
	);
	// Cleared only after the fight, since armyOfParty reads it for the strength of the team.
	team.inspiration = 0;
	pause(team, FIGHT_SECONDS);
	const roles = rolesIn(game, team);
	// Win or lose, the attack is spent.
	for (const role of roles) useAttack(role, raid, target.foe.ident);
	if (isWon) {
		// Progress has one bit for each foe: beating index 2 adds 4, so 1 becomes 5. This has to
		// precede nextTarget, which would otherwise find the same foe again.
		team.progress |= 1 << mark;
		team.mark = nextTarget(team);
		// Only roles whose win is counted get flags, one for each reward of the foe: 3 winners and
		// 2 rewards make 6 drops.
		const winners = roles.filter((role) => countWin(role, raid, mark));
		const drops = winners.flatMap((role) =>
			target.foe.Reward.map(({ value }) => dropFlag(role, value)),
		);
		// Everyone keeps the whole list, also those who got nothing, so that each can look up what
		// the team received.
		for (const role of roles) raids.of(role).drops[mark] = drops;
	}
	sendToParty(
		game,
		team,
		reply(P.S_2_C_CROSSBATTLE_BATTLERESULT_NTF, {
			isWin: Number(isWon),
			mark,
			nextMark: team.mark,
			reportId,
			address: "",
		}),
	);
}

function armyOfParty(game: Game, team: RaidParty): Army {
	const players = playersIn(game, team);
	const formationId = formationOf(team);
	// Players without a seat or a usable general are simply left out of the army.
	const fighters = players.flatMap((player) => {
		const seat = team.seats[player.id];
		return (seat && fighterOn(player, seat, formationId)) ?? [];
	});
	// The army bears the name and level of the first player in the party.
	const { name = "", level = 0 } = players[0] ?? {};
	// Inspiration is a percentage: 20 gives a factor of 1.2, used for both strengths.
	const factor = 1 + team.inspiration / 100;
	return strengthened({ name, level, formationId, fighters }, factor, factor);
}

/** The next foe whom the team has not beaten; the same one when all are. */
function nextTarget({ raid, mark, progress }: RaidParty): number {
	const foes = foesOf(raid).map((_, index) => index);
	// Searches from the mark to the end and then from the start: with 4 foes and mark 2 the order
	// is 2, 3, 0, 1.
	const order = [...foes.slice(mark), ...foes.slice(0, mark)];
	return order.find((index) => !isBeaten(progress, index)) ?? mark;
}

/** Whoever has no attack left on the foe fights along all the same. */
function useAttack(role: Role, raid: number, foe: string): void {
	const { attacks } = progressOf(role, raid);
	// A missing entry counts as 0. The list sent below is built afterwards, so it reflects this
	// attack.
	if (attacksLeft(role, raid, foe) > 0) attacks[foe] = (attacks[foe] ?? 0) + 1;
	const npc = attackList(role, raid);
	role.send(P.S_2_C_CROSSBATTLE_ATTACKNUM_NTF, { npc });
}

function dropFlag(role: Role, eqid: number): Drop {
	// If no flag comes back, the bag messages are skipped, but the drop is still listed, without
	// effects.
	const [flag] = give(role, eqid, 1);
	if (flag) role.sendAll([added(flag), details(flag)]);
	return {
		name: role.name,
		serverName: serverNameOf(role.game),
		eqid,
		effects: flag?.flagEffects ?? [],
	};
}
