import {
	RoundStage,
	CompetitionStatus as Status,
	CompetitionZone as Zone,
} from "#core/enum/CompetitionEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	cheerPrice,
	hasSet,
	setAt,
	setsOf,
	zoneOf,
} from "#rules/competitionRules";
import { sum } from "#utils/sum";
import { Feature } from "../../../Feature";
import type { Army } from "../../../fight/Army";
import { playerArmy } from "../../../fight/playerArmy";
import type { Game } from "../../../Game";
import { Phases } from "../../../Phases";
import { type Player, rivals } from "../../../players";
import { type Reply, reply } from "../../../Reply";
import type { Role } from "../../../Role";
import { duel, entrant } from "../duels";

export const MATCH_LEVEL = [81, 181, 251];
/** Seconds of a set's stages: ready, formation, rob, battle, rest. */
const STAGE_TIMES = [4, 4, 22, 4, 4];
const SET_SECONDS = sum(STAGE_TIMES);
const LEAVES = 32;
const HEROES = 16;
const POINTS_A_WIN = 60;

/** A phase of the cycle. The cross-server contest follows the local one. */
export interface Period {
	readonly isLocal: boolean;
	readonly status: number;
	readonly isSignUp?: boolean;
}

export interface Match {
	readonly stage: number;
	readonly zone: number;
	/** Player ids; 0 is an empty side. */
	readonly sides: readonly [number, number];
	/** Which side attacks, and the level that each has bid for it. */
	attacker: number;
	readonly bids: [number, number];
	readonly sets: { readonly winner: number; readonly reportId: string }[];
	/** The winning side. */
	winner?: number;
}

export interface Entrant {
	readonly id: number;
	readonly zone: number;
	/** The stage in which he was beaten; 0 while he is in. */
	out: number;
	/** His leaf of the bracket, from 1. */
	serial: number;
}

/** One contest, as far as it has been played. */
export interface Contest {
	readonly round: number;
	readonly isLocal: boolean;
	/** The stage whose matches were made last. */
	stage: number;
	readonly entrants: Entrant[];
	readonly matches: Match[];
	/** What roles have cheered: one entry a stage, with a bit a set. */
	readonly cheers: {
		readonly role: number;
		readonly stage: number;
		readonly player: number;
		sets: number;
	}[];
}

/** The knock-out contest. One that nobody takes part in is played only when somebody looks. */
export const competition = new Feature("competition", {
	fresh: () => ({
		/** The cycle for which the role has signed up. */
		signedFor: -1,
		signsByItself: false,
		army: null as Army | null,
		integral: 0,
		point: 0,
	}),
	today: () => ({ praised: 0, fought: 0 }),
	shared: () => ({
		contest: null as Contest | null,
		/** The best of the last cross-server contest, with the stage in which each was beaten. */
		heroes: rivals
			.slice(0, HEROES)
			.map(({ id }, i) => ({ id, out: Math.ceil(Math.log2(i + 1)) })),
		praises: {} as Record<number, number>,
	}),
});

const STAGES = [
	Status.First,
	Status.Top128,
	Status.Top64,
	Status.Top32,
	Status.Top16,
	Status.Top8,
	Status.Top4,
	Status.Final,
];

export const PERIODS = [true, false].flatMap((isLocal): [Period, number][] => [
	[{ isLocal, status: Status.First, isSignUp: true }, isLocal ? 300 : 30],
	...STAGES.map((status): [Period, number] => [
		{ isLocal, status },
		setsOf(status, isLocal) * SET_SECONDS,
	]),
	[{ isLocal, status: Status.Close }, 20],
]);

export const periods = new Phases(competition, {
	code: "MATCH",
	phases: PERIODS,
	onBegin: (game, { name, round }) => {
		if (name.isSignUp && name.isLocal)
			for (const role of game.allRoles)
				if (competition.of(role).signsByItself)
					competition.of(role).signedFor = round;
		if (isPlayed(game) || signedUp(game).length) contestOf(game);
		for (const role of game.players) role.sendAll(statusOf(role));
	},
});

competition.every(1, (game) => {
	if (competition.ofAll(game).contest && isPlayed(game)) contestOf(game);
});

export const hasSignedUp = (role: Role): boolean =>
	competition.of(role).signedFor === periods.at(role.game).round;

const signedUp = (game: Game) => game.allRoles.filter(hasSignedUp);

/** The rivals of the zones, and the roles that have signed up. */
export const fieldOf = (game: Game): Entrant[] =>
	[...signedUp(game), ...rivals]
		.map(({ id, level }) => ({
			id,
			zone: zoneOf(level, MATCH_LEVEL),
			out: 0,
			serial: 0,
		}))
		.filter(({ zone }) => zone);

/** The contest is closed to those who are below its lowest zone. */
export function statusOf(role: Role): Reply {
	const { name, start, end } = periods.at(role.game);
	const { isLocal, status, isSignUp } = name;
	return reply(P.S_2_C_COMPETITION_STATUS, {
		status: zoneOf(role.level, MATCH_LEVEL) ? status : Status.Close,
		isLocal,
		hasSignedup: hasSignedUp(role),
		matchLevel: MATCH_LEVEL,
		// The next status ends the sign-up stage; a second more keeps the client from ending it earlier.
		signUpEndTime: isSignUp ? end + 1 : 0,
		startTime: isSignUp ? end + 1 : start,
		endTime: end,
		maxRound: setsOf(status, isLocal),
		stageTimes: STAGE_TIMES,
	});
}

export function runningSet(game: Game) {
	const { name, start } = periods.at(game);
	return setAt(
		name.isSignUp ? -1 : clock.serverUTCTime - start,
		STAGE_TIMES,
		setsOf(name.status, name.isLocal),
	);
}

export const pointsRecord = (role: Role): Reply => {
	const { integral, point } = competition.of(role);
	return reply(P.S_2_C_COMPETITION_POINTS_INFO, { integral, point });
};

/** Adds points of one edition, or takes them if the role has enough. */
export function addPoints(
	role: Role,
	isLocal: boolean,
	points: number,
): boolean {
	const state = competition.of(role);
	const kind = isLocal ? "integral" : "point";
	if (state[kind] + points < 0) return false;
	state[kind] += points;
	role.sendAll(pointsRecord(role));
	return true;
}

function isPlayed(game: Game): boolean {
	const { name, round } = periods.at(game);
	const { contest } = competition.ofAll(game);
	return contest?.round === round && contest.isLocal === name.isLocal;
}

/** The running contest, played up to this moment. During the sign-up it has nobody in it. */
export function contestOf(game: Game): Contest {
	const { name, round } = periods.at(game);
	const { isLocal, status } = name;
	const all = competition.ofAll(game);
	const blank = {
		round,
		isLocal,
		stage: Status.First + 1,
		entrants: [],
		matches: [],
		cheers: [],
	};
	if (name.isSignUp) return blank;
	const contest = (isPlayed(game) && all.contest) || {
		...blank,
		entrants: fieldOf(game),
	};
	all.contest = contest;
	while (contest.stage > status) {
		playSets(game, contest, Infinity);
		contest.stage--;
		if (contest.stage === Status.Close) honour(game, contest);
		else pair(game, contest);
	}
	const set = runningSet(game);
	playSets(
		game,
		contest,
		set.round - Number(set.roundStage !== RoundStage.REST),
	);
	return contest;
}

function pair(game: Game, contest: Contest): void {
	const { stage, entrants, matches } = contest;
	for (const zone of [Zone.LOW, Zone.MIDDLE, Zone.HIGH]) {
		// Roles first, then the rivals from the strongest on.
		const left = entrants.filter((one) => one.zone === zone && !one.out);
		if (stage === Status.Top32) seed(left);
		for (const sides of stage > Status.Top32
			? qualifiers(game, left, stage)
			: neighbours(left, stage))
			matches.push({
				stage,
				zone,
				sides,
				attacker: 0,
				bids: [0, 0],
				sets: [],
				winner: sides.includes(0) ? Number(!sides[0]) : undefined,
			});
	}
}

/** Before the last 32, each role meets one of the weakest rivals. Whoever the bracket needs is spared, except in the first stage, where nobody is beaten. */
function qualifiers(
	game: Game,
	left: readonly Entrant[],
	stage: number,
): [number, number][] {
	const spare = left
		.slice(stage === Status.First ? 0 : LEAVES)
		.filter(({ id }) => !game.role(id));
	return left
		.filter(({ id }) => game.role(id))
		.map(({ id }) => [spare.pop()?.id ?? 0, id]);
}

/** Places by strength, in the order in which they are taken: with the first six alone, the best player meets somebody in every stage. */
const PLACES = [...new Set([0, 1, 3, 7, 15, 31, ...Array(LEAVES).keys()])];

/** Spreads the players so that the first ones meet late. */
function seed(left: readonly Entrant[]): void {
	const places = PLACES.slice(0, left.length).sort((a, b) => a - b);
	let order = [0];
	while (order.length < LEAVES)
		order = order.flatMap((place, _, { length }) => [
			2 * length - 1 - place,
			place,
		]);
	for (const [i, one] of left.entries()) {
		one.serial = order.indexOf(places[i] ?? -1) + 1;
		if (!one.serial) one.out = Status.Top64;
	}
}

function neighbours(
	left: readonly Entrant[],
	stage: number,
): [number, number][] {
	const half = LEAVES / 2 ** stage;
	const idIn = (block: number) =>
		left.find(
			({ serial }) => serial && Math.floor((serial - 1) / half) === block,
		)?.id ?? 0;
	return Array.from({ length: 2 ** (stage - 1) }, (_, i): [number, number] => [
		idIn(2 * i),
		idIn(2 * i + 1),
	]).filter((sides) => sides.some(Boolean));
}

export const contestArmy = (player: Player): Army =>
	(player.role && competition.of(player.role).army) || playerArmy(player);

/** Fights the open matches of the stage up to this set. */
function playSets(game: Game, contest: Contest, due: number): void {
	for (const match of contest.matches)
		while (match.winner === undefined && match.sets.length < due)
			playSet(game, contest, match);
}

function playSet(game: Game, contest: Contest, match: Match): void {
	const { isLocal } = contest;
	const { sides, sets, stage } = match;
	const idOf = (side: number) => sides[side] ?? 0;
	const { isWon, reportId } = duel(
		game,
		entrant(game, idOf(match.attacker), isLocal),
		entrant(game, idOf(1 - match.attacker), isLocal),
		contestArmy,
	);
	const winner = isWon ? match.attacker : 1 - match.attacker;
	sets.push({ winner, reportId });
	match.attacker = 1 - match.attacker;
	for (const cheer of contest.cheers) {
		const backer =
			cheer.stage === stage &&
			cheer.player === idOf(winner) &&
			hasSet(cheer.sets, sets.length) &&
			game.role(cheer.role);
		if (backer) addPoints(backer, isLocal, 2 * cheerPrice(isLocal));
	}
	if (
		2 * sets.filter((set) => set.winner === winner).length <
		setsOf(stage, isLocal)
	)
		return;
	match.winner = winner;
	const role = game.role(idOf(winner));
	if (role) addPoints(role, isLocal, POINTS_A_WIN);
	// The first stage forgives a loss, and has only one match.
	const loser = contest.entrants.find(({ id }) => id === idOf(1 - winner));
	if (loser && stage !== Status.First) loser.out = stage;
}

function honour(game: Game, { isLocal, entrants }: Contest): void {
	if (isLocal) return;
	const best = entrants
		.toSorted((a, b) => a.out - b.out || b.zone - a.zone)
		.slice(0, HEROES);
	Object.assign(competition.ofAll(game), {
		heroes: best.map(({ id, out }) => ({ id, out })),
		praises: {},
	});
}
