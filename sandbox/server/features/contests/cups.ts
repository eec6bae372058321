/*
 * Sets up the two cups and answers the requests about them. A handler picks the cup by the type in
 * the message and leaves places, bets and records to `Cup`; what it decides itself is which place
 * a newcomer gets and how a dare runs. Watching and automatic betting are kept for each role in
 * `cups`, so the betting switch is common to both cups.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import {
	ChallengeResultEnum,
	ChallengeTypeEnum,
} from "#core/enum/ChallengeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PLACES } from "#rules/challengeRules";
import { playerArmy } from "../../fight/playerArmy";
import { playerOf, rivals } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { startWait, waitOf } from "../coolDowns";
import { addToDailyRecord } from "../daily/record";
import { roster } from "../generals/roster";
import { Cup, cups, infoOf } from "./Cup";
import { champion, duel, entrant, NO_REPORT } from "./duels";

const DARE_COOL_DOWN = 30;

export const challengeCup = new Cup({
	type: ChallengeTypeEnum.CHALLENGE_CUP,
	code: "CUP",
	title: "挑战杯",
	level: 1,
	field: rivals.slice(30, 30 + PLACES),
	// A role fights with its main general alone, a rival with his best one. If `champion` finds
	// nobody, the whole army steps in. The 0 for rivals has no effect, as `champion` reads the id
	// only for roles.
	armyFor: (player) =>
		champion(player, player.role ? roster.of(player.role).mainGeneral : 0) ??
		playerArmy(player),
});

/**
 * The field is four short of `PLACES`, which leaves places that can be joined without a fight.
 */
export const kingContest = new Cup({
	type: ChallengeTypeEnum.CHALLENGE_NATION,
	code: "KING",
	title: "王者争霸",
	level: CommonConfig.KING_CHALLENGE_OPEN_LEVEL,
	field: rivals.slice(0, PLACES - 4),
	armyFor: playerArmy,
});

/**
 * Any type other than the nation's falls to the challenge cup, so an unknown one raises no error.
 */
const cupOf = (type: number) =>
	type === ChallengeTypeEnum.CHALLENGE_NATION ? kingContest : challengeCup;

const autoBet = (role: Role) =>
	reply(P.S_2_C_AUTO_CHIP_MONEY_STATE, { state: cups.of(role).betsByItself });

// Nobody watches a cup on arrival; entering one sets `watches` to its type.
cups.onArrival((role) => {
	cups.of(role).watches = 0;
	return [challengeCup, kingContest].map((cup) =>
		reply(P.S_2_C_UPDATE_CHALLENGE_CUP, cup.record(role)),
	);
});

cups.on(P.C_2_S_ENTER_CHALLENGE_CUP, (role, { cup_type }) => {
	const cup = cupOf(cup_type);
	cup.course(role.game);
	cups.of(role).watches = cup_type;
	return [
		reply(P.S_2_C_ENTER_CHALLENGE_CUP, cup.record(role)),
		autoBet(role),
		...cup.bets(role),
		...cup.names(role.game),
	];
});

cups.on(P.C_2_S_LOAD_CUP_BATTLE, ({ game }, { cup_type }) =>
	cupOf(cup_type).battles(game),
);

cups.on(P.C_2_S_REQUEST_TOP64, (role, { cup_type }) => {
	const cup = cupOf(cup_type);
	const players = cup
		.course(role.game)
		.holders.map((holder) => infoOf(role.game, holder));
	return reply(P.S_2_C_REQUEST_TOP64, { ...cup.flagsOf(role), players });
});

cups.on(P.C_2_S_JOIN_CHALLENGE_CUP, (role, { cup_type }) => {
	const cup = cupOf(cup_type);
	const { holders } = cup.course(role.game);
	// Finds the lowest free place, counting from 1: with 1, 2 and 4 held it is 3. When all are
	// held it is undefined, and the request is answered as lost.
	const free = Array.from({ length: PLACES }, (_, i) => i + 1).find((pos) =>
		holders.every((one) => one.pos !== pos),
	);
	const isTaken = free !== undefined && cup.mayEnter(role);
	if (isTaken) {
		cup.seat(role, free);
		role.did("enter the cup");
	}
	return reply(P.S_2_C_JOIN_CHALLENGE_CUP, {
		cup_type,
		ret: isTaken ? ChallengeResultEnum.WIN : ChallengeResultEnum.LOSE,
	});
});

cups.on(P.C_2_S_DARE_CHALLENGER, (role, { cup_type, pos }) => {
	const { game } = role;
	const cup = cupOf(cup_type);
	const holder = cup.course(game).holders.find((one) => one.pos === pos);
	// Reads the wait at the moment of answering, so an answer given after `startWait` carries the
	// new cool-down.
	const answer = (ret: number, general_report_id = NO_REPORT) =>
		reply(P.S_2_C_DARE_CHALLENGER, {
			ret,
			cd_time: waitOf(role, "dare_chall_cd_time"),
			general_report_id,
		});
	if (waitOf(role, "dare_chall_cd_time"))
		return answer(ChallengeResultEnum.CD_TIME_COOLING);
	// Refusals return before the duel, so they neither start the cool-down nor count as a deed.
	if (!holder || !cup.mayEnter(role)) return answer(ChallengeResultEnum.LOSE);
	const { isWon, reportId } = duel(
		game,
		playerOf(role),
		entrant(game, holder.id),
		cup.rules.armyFor,
	);
	// The wait and the deed follow from the fight, won or lost; only a win brings the place.
	startWait(role, "dare_chall_cd_time", DARE_COOL_DOWN);
	role.did("enter the cup");
	if (isWon) cup.seat(role, pos);
	return answer(
		isWon ? ChallengeResultEnum.WIN : ChallengeResultEnum.LOSE,
		reportId,
	);
});

cups.on(P.C_2_S_CHIP_MONEY, (role, { cup_type, pos }) => {
	const cup = cupOf(cup_type);
	const ret = cup.bet(role, pos)
		? ChallengeResultEnum.WIN
		: ChallengeResultEnum.LOSE;
	// The bets are read after the attempt, so the client sees the new state.
	return [reply(P.S_2_C_CHIP_MONEY, { ret }), ...cup.bets(role)];
});

cups.on(P.C_2_S_AUTO_CHIP_MONEY, (role) => {
	const state = cups.of(role);
	state.betsByItself = !state.betsByItself;
	return autoBet(role);
});

// Prizes come by mail, so nothing is left to claim.
cups.on(P.C_2_S_GET_CHALLENGECUP_REWARD, () =>
	reply(P.S_2_C_GET_CHALLENGECUP_REWARD, {
		money: 0,
		geste: 0,
		gold: 0,
		credit: 0,
	}),
);

// The daily record covers the challenge cup alone, apart from the betting switch, which serves
// both.
addToDailyRecord((role) => {
	const { cc_type, remain_time, is_sign_up } = challengeCup.record(role);
	return {
		challenge_type: cc_type,
		challenge_remain_time: remain_time,
		is_exists_challenger: is_sign_up,
		is_chip_challenger: challengeCup.hasBet(role),
		is_chip_challenge_hang_up: cups.of(role).betsByItself,
	};
});

/**
 * Adds the deed's name to the shared interface, where `role.did` can be checked against it.
 */
declare module "#sandbox/server/deeds" {
	interface Deeds {
		"enter the cup": true;
	}
}
