/*
 * Answers what clients ask about the contest that the knockout module runs: signing up, pairs,
 * bids for the attacking side, cheers and battle records. Most handlers begin with `contestOf`,
 * which first plays the sets that are due, so that the reply shows the contest as it stands now.
 * What has to last is kept in `competition`, either in the role's state or in the shared contest,
 * and handlers change it in place. `onBoth` ties one handler to two messages; the running period,
 * not the message, decides which edition is meant.
 */
import {
	RoundStage,
	CompetitionStatus as Status,
	CompetitionZone as Zone,
} from "#core/enum/CompetitionEnum";
import { ByteBuffer } from "#network/ByteBuffer";
import { BattleRecord } from "#network/protocol/competition";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Id } from "#network/protocol/RecordType";
import { encode } from "#network/RecordCodec";
import { cheerPrice, hasSet, setsOf, zoneOf } from "#rules/competitionRules";
import { Dice } from "#sandbox/Dice";
import { sum } from "#utils/sum";
import { Feature } from "../../../Feature";
import type { Game } from "../../../Game";
import { type Reply, reply } from "../../../Reply";
import type { Role } from "../../../Role";
import { armyOf } from "../../generals/army";
import { entrant, homeOf, inBothEditions, NO_REPORT } from "../duels";
import {
	addPoints,
	type Contest,
	competition,
	contestOf,
	fieldOf,
	hasSignedUp,
	MATCH_LEVEL,
	type Match,
	PERIODS,
	periods,
	runningSet,
	statusOf,
} from "./knockout";

const AUTO_SIGN_VIP = 10;
/**
 * `none` is for a set that was not fought.
 */
const RESULT = { won: 3, lost: 4, none: 7 };

/** What players ask of the running contest: sign-up, pairs, cheers and records. */
export const competitionMatches = new Feature("competition matches");

const onBoth = inBothEditions(competitionMatches);

// Sign-up

const autoSignUpOf = (role: Role) =>
	reply(P.S_2_C_COMPETITION_AUTOSIGNUP_INFO, {
		bAutoSignedUp: competition.of(role).signsByItself,
	});

competitionMatches.onArrival((role) => [statusOf(role), autoSignUpOf(role)]);
competitionMatches.on(P.C_2_S_COMPETITION_AUTOSIGNUP_INFO, autoSignUpOf);

competitionMatches.on(P.C_2_S_COMPETITION_SIGNUP, (role) => {
	const { name, round } = periods.at(role.game);
	// Storing the number of the cycle lets a sign-up lapse by itself when the next cycle begins.
	if (name.isSignUp && name.isLocal && zoneOf(role.level, MATCH_LEVEL))
		competition.of(role).signedFor = round;
	// Tells whether the role is signed up now, so a repeated or late request from one who signed
	// up in time still gets true.
	return reply(P.S_2_C_COMPETITION_SIGNUP_RES, { res: hasSignedUp(role) });
});

competitionMatches.on(P.C_2_S_COMPETITION_AUTOSIGNUP, (role) => {
	const state = competition.of(role);
	// Switching on needs the VIP level, switching off does not: at level 9 the result is false
	// whatever it was before.
	state.signsByItself = !state.signsByItself && role.saved.vip >= AUTO_SIGN_VIP;
	return reply(P.S_2_C_COMPETITION_AUTOSIGNUP, {
		bAutoSignedUp: state.signsByItself,
	});
});

onBoth(
	P.C_2_S_COMPETITION_GET_SIGNUP_NUM,
	P.C_2_S_CROSS_SERVER_COMPETITION_GET_SIGNUP_NUM,
	({ game }) => {
		// Counts the field itself, since during the sign-up `contestOf` gives a contest without
		// entrants. Rivals count along with roles.
		const count = (zone: number) =>
			fieldOf(game).filter((one) => one.zone === zone).length;
		return reply(P.S_2_C_COMPETITION_SIGNUP_NUM, {
			lowNum: count(Zone.LOW),
			middleNum: count(Zone.MIDDLE),
			highNum: count(Zone.HIGH),
		});
	},
);

competitionMatches.on(P.C_2_S_COMPETITION_GET_CONFIG, ({ game }) => {
	const { name, start } = periods.at(game);
	const offsetOf = (index: number) =>
		sum(PERIODS.slice(0, index), ([, seconds]) => seconds);
	// Works back to the start of the cycle: if the first local fighting stage began at 1000, the
	// 300 seconds of sign-up before it give 700. Periods are compared by identity, so `name` has
	// to be the very object from `PERIODS`.
	const begun =
		start - offsetOf(PERIODS.findIndex(([period]) => period === name));
	// Start times of the running edition's stages, by status. The sign-up shares its status with
	// the first stage and is left out, as is a status of 0.
	const schedule = Object.fromEntries(
		PERIODS.flatMap(([{ isLocal, isSignUp, status }], i) =>
			isLocal === name.isLocal && status && !isSignUp
				? [[status, begun + offsetOf(i)]]
				: [],
		),
	);
	return reply(P.S_2_C_COMPETITION_CONFIGJSON, {
		config: JSON.stringify({ schedule }),
		index: -1,
	});
});

onBoth(
	P.C_2_S_COMPETITION_SAVE,
	P.C_2_S_CROSS_SERVER_COMPETITION_SAVE,
	(role) => {
		const army = armyOf(role);
		// An empty army does not replace the one saved before. Both editions share this one saved
		// army.
		if (army.fighters.length) competition.of(role).army = army;
		return reply(P.S_2_C_COMPETITION_SAVE_RES, {
			res: army.fighters.length > 0,
		});
	},
);

// Pairs

const lastMatchOf = ({ matches }: Contest, id: Id) =>
	matches.findLast(({ sides }) => id && sides.includes(Number(id)));

/**
 * An empty side, id 0, gets blank texts; any other id must belong to a player, or `entrant`
 * throws.
 */
function whoIs(game: Game, { isLocal }: Contest, id: number) {
	const player = id ? entrant(game, id, isLocal) : undefined;
	return {
		accid: id,
		name: player?.name ?? "",
		serverID: player ? homeOf(game, player, isLocal) : "",
	};
}

/** Below 0 where nobody can cheer: outside the open matches of the last 32. */
function cheersFor(
	contest: Contest,
	match: Match | undefined,
	id: number,
): number {
	// Stage numbers fall as the contest goes on, so a larger number is an earlier stage.
	if (!match || match.stage > Status.Top32 || match.winner !== undefined)
		return -1;
	// A role has one entry a stage, so it counts once however many sets it backs.
	const own = contest.cheers.filter(
		({ stage, player }) => stage === match.stage && player === id,
	);
	return (
		new Dice(`cheers ${contest.round} ${match.stage} ${id}`).whole(0, 40) +
		own.length
	);
}

/**
 * Describes the latest match of a player. Without one, both sides come out empty.
 */
function pairRecord(game: Game, id: Id): Reply {
	const contest = contestOf(game);
	const match = lastMatchOf(contest, id);
	const sets = match?.sets ?? [];
	const sideOf = (side: number) => {
		const own = match?.sides[side] ?? 0;
		const { level = 0, power = 0 } = own ? entrant(game, own) : {};
		// Only decided matches count, without the one on display. A walkover has its winner from
		// the pairing on, so it adds a win.
		const earlier = contest.matches.filter(
			(one) =>
				one !== match && one.winner !== undefined && one.sides.includes(own),
		);
		const wins = earlier.filter(
			({ sides, winner = 0 }) => sides[winner] === own,
		).length;
		// `roundStatus` ends with the first set in the highest bit: won, won, lost gives 1, 3, 6.
		// Leading losses leave no trace, so it can be read only together with `setCount`.
		return {
			...whoIs(game, contest, own),
			level,
			power,
			winHistory: wins,
			loseHistory: earlier.length - wins,
			round: own && match?.winner === 1 - side ? match.stage : 0,
			attackLevel: match?.bids[side] ?? 0,
			isAttacker: match?.attacker === side,
			setCount: sets.length,
			roundStatus: sets.reduce(
				(bits, { winner }) => 2 * bits + Number(winner === side),
				0,
			),
			cheerNum: cheersFor(contest, match, own),
		};
	};
	return reply(P.S_2_C_COMPETITION_FIGHT_PAIR, {
		firstPlayer: sideOf(0),
		secondPlayer: sideOf(1),
		battleReportId: sets.map(({ reportId }) => reportId),
	});
}

/**
 * Oldest first, as entries are appended. They are the contest's own objects, so changing one
 * changes the contest.
 */
const cheersOf = (role: Role) =>
	contestOf(role.game).cheers.filter((cheer) => cheer.role === role.id);

onBoth(
	P.C_2_S_COMPETITION_GET_FIGHT_PAIR,
	P.C_2_S_CROSS_SERVER_COMPETITION_GET_FIGHT_PAIR,
	({ game, id }) => pairRecord(game, id),
);

onBoth(
	P.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR,
	P.C_2_S_CROSS_SERVER_COMPETITION_CHANGE_FIGHT_PAIR,
	({ game }, { accid }) => pairRecord(game, accid),
);

// Shows the player cheered last; without a cheer, id 0 finds no match.
onBoth(
	P.C_2_S_COMPETITION_GET_CHEER_PAIR,
	P.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR,
	(role) => pairRecord(role.game, cheersOf(role).at(-1)?.player ?? 0),
);

onBoth(
	P.C_2_S_COMPETITION_GET_32FIGHT_PAIR,
	P.C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR,
	({ game }, { type1 }) => {
		const contest = contestOf(game);
		// Serials are 0 until the last 32 are seeded, so the list is empty before that, and those
		// left without a leaf stay off it.
		const players = contest.entrants
			.filter(({ zone, serial }) => zone === type1 && serial)
			.map(({ id, serial, out }) => ({
				...whoIs(game, contest, id),
				serialNO: serial,
				round: out,
				cheerNum: cheersFor(contest, lastMatchOf(contest, id), id),
			}));
		return [
			reply(P.S_2_C_COMPETITION_FIGHT_PLAYERS, { players }),
			reply(P.S_2_C_COMPETITION_FIGHT_PLAYERS_END, {}),
		];
	},
);

onBoth(
	P.C_2_S_COMPETITION_ROB_ATTACK_SIDE,
	P.C_2_S_CROSS_SERVER_COMPETITION_ROB_ATTACK_SIDE,
	({ game, id }) => {
		const contest = contestOf(game);
		const match = lastMatchOf(contest, id);
		const { round, roundStage } = runningSet(game);
		const notice = reply(P.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE, {});
		// The side can be taken only before the first and the last possible set: with five sets,
		// in 1 and 5.
		const isTime =
			roundStage === RoundStage.ROB &&
			[1, setsOf(contest.stage, contest.isLocal)].includes(round);
		// This also refuses a player who is out, for his last match has a winner.
		if (
			!match ||
			match.winner !== undefined ||
			!isTime ||
			match.sides[match.attacker] === id
		)
			return notice;
		// The new bid has to top both old ones. Starting from 0, bids run 1, 5, 6, 10, 11.
		const level = Math.max(...match.bids);
		// Comes before the swap, while `attacker` still points to the one who loses the side.
		game.role(match.sides[match.attacker] ?? 0)?.sendAll(notice);
		match.attacker = 1 - match.attacker;
		// The next level at which the rate rises.
		match.bids[match.attacker] =
			level % 5 ? 5 * Math.ceil(level / 5) : level + 1;
		return notice;
	},
);

// Cheers

onBoth(
	P.C_2_S_COMPETITION_CHEER,
	P.C_2_S_CROSS_SERVER_COMPETITION_CHEER,
	(role, { accid }) => {
		const contest = contestOf(role.game);
		const { stage, isLocal } = contest;
		const player = Number(accid);
		const { round, roundStage } = runningSet(role.game);
		const known = cheersOf(role).find((one) => one.stage === stage);
		// A new entry joins the contest only after payment, so a refused cheer leaves nothing
		// behind.
		const cheer = known ?? { role: role.id, stage, player, sets: 0 };
		const isOffered =
			cheersFor(contest, lastMatchOf(contest, player), player) >= 0 &&
			roundStage > RoundStage.NONE &&
			roundStage < RoundStage.BATTLE;
		// `addPoints` stands last because it spends the points: all other conditions must hold by
		// then. The first set is free, and a role backs one player a stage.
		if (
			isOffered &&
			cheer.player === player &&
			!hasSet(cheer.sets, round) &&
			addPoints(role, isLocal, round > 1 ? -cheerPrice(isLocal) : 0)
		) {
			// Set 1 is the lowest bit: cheers for sets 1 and 3 make 5.
			cheer.sets |= 1 << (round - 1);
			if (!known) contest.cheers.push(cheer);
		}
		return reply(P.S_2_C_COMPETITION_CHEER_RES, { status: cheer.sets });
	},
);

onBoth(
	P.C_2_S_COMPETITION_GET_CHEER_HISTORY,
	P.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY,
	(role) => {
		const contest = contestOf(role.game);
		const records = cheersOf(role).map(({ stage, player, sets }) => {
			const match = contest.matches.find(
				(one) => one.stage === stage && one.sides.includes(player),
			);
			// Same bit order as `sets`, so the two can be laid over each other: cheers 5 and wins
			// 3 share bit 1, meaning that only the cheer for set 1 paid off.
			const winStatus = (match?.sets ?? []).reduce(
				(bits, { winner }, i) =>
					bits | (Number(match?.sides[winner] === player) << i),
				0,
			);
			return {
				...whoIs(role.game, contest, player),
				roundNumber: stage,
				status: sets,
				winStatus,
			};
		});
		return reply(P.S_2_C_COMPETITION_CHEER_HISTORY, { records });
	},
);

// Records

onBoth(
	P.C_2_S_COMPETITION_GET_BATTLE_RECORD,
	P.C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD,
	({ game }, { type1 }) => {
		const contest = contestOf(game);
		// Records of all sets are written back to back into one buffer, which follows the reply as
		// raw bytes. A walkover has no sets and adds nothing.
		const entries = new ByteBuffer();
		for (const { stage, sides, sets } of contest.matches.filter(
			({ zone }) => zone === type1,
		)) {
			const [first, second] = [
				whoIs(game, contest, sides[0]),
				whoIs(game, contest, sides[1]),
			];
			for (const [i, { winner, reportId }] of sets.entries())
				encode(
					BattleRecord,
					{
						roundNumber: stage,
						setNumber: i + 1,
						firstName: first.name,
						firstServerID: first.serverID,
						secondName: second.name,
						secondServerID: second.serverID,
						isFirstWin: winner === 0,
						reportId,
					},
					entries,
				);
		}
		const bytes = entries.rest;
		return [
			reply(
				P.S_2_C_COMPETITION_BATTLE_RECORD,
				{ dataLen: bytes.length },
				bytes,
			),
			reply(P.S_2_C_COMPETITION_BATTLE_RECORD_END, {}),
		];
	},
);

onBoth(
	P.C_2_S_COMPETITION_GET_SELF_FIGHT_HISTORY,
	P.C_2_S_CROSS_SERVER_COMPETITION_GET_SELF_FIGHT_HISTORY,
	({ game, id }) => {
		const contest = contestOf(game);
		// `filter` makes a new array, so `reverse` leaves the contest's own order alone, on which
		// `lastMatchOf` relies.
		const records = contest.matches
			.filter(({ sides }) => sides.includes(id))
			.reverse()
			.map(({ stage, sides, sets }) => {
				const side = sides.indexOf(id);
				const other = whoIs(game, contest, sides[1 - side] ?? 0);
				// The record has room for five sets; those beyond the last one fought get `none`
				// and an empty report.
				const result = (i: number) =>
					sets[i]
						? sets[i].winner === side
							? RESULT.won
							: RESULT.lost
						: RESULT.none;
				const report = (i: number) => sets[i]?.reportId ?? NO_REPORT;
				return {
					roundNumber: stage,
					accountName: other.name,
					serverID: other.serverID,
					firstBattleResult: result(0),
					firstBattleReportId: report(0),
					secondBattleResult: result(1),
					secondBattleReportId: report(1),
					thirdBattleResult: result(2),
					thirdBattleReportId: report(2),
					forthBattleResult: result(3),
					forthBattleReportId: report(3),
					fifthBattleResult: result(4),
					fifthBattleReportId: report(4),
				};
			});
		return reply(P.S_2_C_COMPETITION_FIGHT_HISTORY, { records });
	},
);
