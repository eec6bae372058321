/*
 * Lets a role smash jars on several boards a day, with free hits to begin with and a gold price
 * worked out by the rules. The hits, single, bombed or free, all go through smash, which marks the
 * jar, draws a prize, counts the hit and hands over the goods. The hit and bomb handlers check the
 * board first, then take the gold, and only then smash. When they refuse, they answer with the
 * whole record, so that the client's picture matches the stored masks again.
 */
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	BOARD_LEVELS,
	BOMB_VIP,
	bombPrice,
	countHits,
	hitPrice,
	openPlaces,
} from "#rules/jarRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { goodsOf } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { discountOf } from "../activities/discounts";

const FREE_HITS = 3;
const JAR_TASK = 19;

/** Masks of the smashed jars and of the prizes won. */
interface Board {
	/**
	 * Bit n stands for place n, so 5 (binary 101) means that jars 0 and 2 are smashed.
	 */
	jars: number;
	/**
	 * Holds as many set bits as the jar mask, but at other places, since a prize is drawn apart
	 * from the jar hit.
	 */
	prizes: number;
}

/** Four boards of jars, each with a prize in it. */
export const jars = new Feature("jars", {
	today: () => ({
		hitCount: FREE_HITS,
		times: 0,
		boards: BOARD_LEVELS.map((): Board => ({ jars: 0, prizes: 0 })),
	}),
});

// The deed is reported once for each jar, so a bomb counts every jar it breaks.
jars.measure(JAR_TASK, (role) => role.count("smash a jar"));

function record(role: Role) {
	const { hitCount, times, boards } = jars.of(role);
	const [normal, advanced, superior, inherit] = boards;
	return reply(P.S_2_C_PLAY_JAR_INFO, {
		hitCount,
		times,
		jarInfo: normal?.jars ?? 0,
		rewardInfo: normal?.prizes ?? 0,
		jarInfoAd: advanced?.jars ?? 0,
		rewardInfoAd: advanced?.prizes ?? 0,
		jarInfoSp: superior?.jars ?? 0,
		rewardInfoSp: superior?.prizes ?? 0,
		jarInfoOrg: inherit?.jars ?? 0,
		rewardInfoOrg: inherit?.prizes ?? 0,
		rate: 0,
	});
}

jars.on(P.C_2_S_PLAY_JAR_INFO, record);
jars.on(P.C_2_S_PLAY_JAR_LEAVE, () => undefined);

jars.on(P.C_2_S_PLAY_JAR_HIT, (role, { pos, jarType }) => {
	const board = boardOf(role, jarType);
	// The price must be read before smash, which counts the hit and so changes what the price is
	// worked out from.
	const num = hitPrice(jars.of(role), discount(role));
	const isIntact = board && openPlaces(board.jars).includes(pos);
	// The client has broken the jar already; the board puts it right.
	if (!isIntact || !role.payGold(num)) return record(role);
	const index = smash(role, board, jarType, pos);
	return [
		reply(P.S_2_C_PLAY_JAR_HIT, { index, pos, jarType }),
		history(role, jarType, [index]),
	];
});

jars.on(P.C_2_S_PLAY_JAR_BOMB, (role, { jarType }) => {
	const board = boardOf(role, jarType);
	if (!board || role.saved.vip < BOMB_VIP) return record(role);
	// A list taken before the first smash; both the price and the loop below rely on it while the
	// mask changes.
	const intact = openPlaces(board.jars);
	const num = bombPrice(jars.of(role), intact.length, discount(role));
	if (!role.payGold(num)) return record(role);
	const won = intact.map((pos) => smash(role, board, jarType, pos));
	return [
		reply(P.S_2_C_PLAY_JAR_BOMB, { jarType }),
		history(role, jarType, won),
	];
});

jars.on(P.C_2_S_PLAY_JAR_RESET, (role, { jarType }) => {
	const board = boardOf(role, jarType);
	// Only the masks are cleared; the hits already counted stay counted.
	if (board) renew(board);
	return reply(P.S_2_C_PLAY_JAR_RESET, { jarType });
});

/** Uses up the free hits on a board, and returns the places of the prizes; nothing when the board isn't open. */
export function smashFreeJars(
	role: Role,
	jarType: number,
): number[] | undefined {
	const board = boardOf(role, jarType);
	if (!board) return undefined;
	// The number of hits is read once, before smash starts to count them. A board that runs out of
	// jars midway is renewed, so the next hit finds a jar.
	const won = Array.from({ length: jars.of(role).hitCount }, () => {
		renewIfEmpty(board);
		return smash(role, board, jarType, openPlaces(board.jars)[0] ?? 0);
	});
	// The caller gets only the places of the prizes, so the new state is sent to the client here.
	role.sendAll(record(role));
	return won;
}

/** Smashes a jar and returns the place of the prize that it held. */
function smash(role: Role, board: Board, jarType: number, pos: number): number {
	// Drawing only from places not yet won keeps a prize from coming twice before the board is
	// renewed.
	const index = role.game.dice.pick(openPlaces(board.prizes)) ?? 0;
	board.jars |= 1 << pos;
	board.prizes |= 1 << index;
	countHits(jars.of(role), 1);
	role.gain(...goodsOf(prizesAt(jarType, [index])));
	role.did("smash a jar");
	return index;
}

/** The board, if the role's level has opened it. */
function boardOf(role: Role, jarType: number): Board | undefined {
	// Jar types count from 0 but the rows of the table from 1: type 0 reads row 1 and board 0.
	const row = table("Jug").Jug[jarType + 1];
	return row && role.level >= row.beginLv
		? jars.of(role).boards[jarType]
		: undefined;
}

/**
 * Both masks go together; clearing only one would leave jars and prizes out of step.
 */
function renew(board: Board): void {
	board.jars = 0;
	board.prizes = 0;
}

function renewIfEmpty(board: Board): void {
	if (!openPlaces(board.jars).length) renew(board);
}

const prizesAt = (jarType: number, places: readonly number[]) =>
	places.flatMap((place) => table("Jug").Jug[jarType + 1]?.Reward[place] ?? []);

const history = (role: Role, jarType: number, won: readonly number[]) =>
	reply(P.S_2_C_PLAY_JAR_RECORD, {
		playJarRecord: prizesAt(jarType, won).map(({ costType, value }) => ({
			name: role.name,
			costType,
			value,
		})),
	});

const discount = (role: Role) => discountOf(role, DISCOUNT_TYPE.PLAY_JAR);
