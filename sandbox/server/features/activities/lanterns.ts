/*
 * A role buys a wish, which gathers points from helpers until it reaches `WISH_POINTS` and drops
 * its reward. Help comes from other players' requests and from a timer that sends sample people,
 * and both go through `help`. A role has one wish at a time, and must finish it before buying
 * another. Nearly every change ends with a fresh record for the client.
 */
import { WISH_POINTS, WISH_PRICES } from "#core/config/lanterns";
import { LaternEnum as Wish } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Dice } from "#sandbox/Dice";
import { text } from "../../../content/activities/LATERN.json";
import type { Game } from "../../Game";
import { findPlayer, rivals } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "./ActivityFeature";
import { drop, type Listed } from "./rewards";

/**
 * First by the kind of wish, then by the reward index that the client chose.
 */
const REWARDS: Readonly<Record<number, Listed>> = {
	[Wish.ORDINARY]: text.ordinary,
	[Wish.SENIOR]: text.senior,
};
const POINTS_A_HELP = 20;
/** So many of the sample people follow a request, one every few seconds. */
const HELPERS = 3;
/**
 * The timer sends one helper a tick to each role, so three helpers need three ticks.
 */
const HELP_SECONDS = 2;
/** So often one of them asks for help. */
const ASK_SECONDS = 240;

interface RunningWish {
	readonly kind: number;
	readonly reward: number;
	points: number;
	/** Sample people who are about to help. */
	coming: number;
}

/** Wishes that come true with the help of other players. */
export const lanterns = new ActivityFeature(ACTIVITY_TYPE.LATERN, {
	// `ordinary` and `senior` count the wishes bought, and also pick the price of the next one.
	fresh: () => ({
		ordinary: 0,
		senior: 0,
		wish: null as RunningWish | null,
	}),
	// Ids of the players helped today; each can be helped once a day.
	today: () => ({ helped: [] as number[] }),
});

function record(role: Role) {
	const { ordinary, senior, wish } = lanterns.of(role);
	return reply(P.S_2_C_LATERN_INFO, {
		wish_num: ordinary,
		class_num: 1 - senior,
		use_class: senior,
		wish_type: wish?.kind ?? Wish.NONE,
		cd_time: wish ? (lanterns.roundOf(role)?.endTime ?? 0) : 0,
		wish_point: wish?.points ?? 0,
		reward_index: wish?.reward ?? 0,
	});
}

lanterns.on(P.C_2_S_LATERN_INFO, record);

lanterns.on(P.C_2_S_LATERN_SELECT, (role, request) => {
	const { wish_type: kind, reward_index: reward } = request;
	const state = lanterns.of(role);
	const line = kind === Wish.SENIOR ? "senior" : "ordinary";
	// The price depends on how many were bought before. The senior list has a single entry, so the
	// first is free and a second finds no price and is refused. Running past the end of
	// `WISH_PRICES` ends ordinary wishes likewise.
	const num = (kind === Wish.SENIOR ? [0] : WISH_PRICES)[state[line]];
	const isFree = !state.wish && REWARDS[kind]?.[reward];
	// Paying comes last, so that no gold is taken for a wish refused on other grounds. A price of
	// 0 is valid, hence the comparison with undefined.
	if (!isFree || num === undefined || !role.payGold(num)) return undefined;
	state[line]++;
	state.wish = { kind, reward, points: 0, coming: 0 };
	return record(role);
});

lanterns.on(P.C_2_S_LATERN_ASSIST_REQ, (role) => {
	const { wish } = lanterns.of(role);
	if (!wish) return undefined;
	// Set, not added: asking again refills the number to three but never piles up more.
	wish.coming = HELPERS;
	invite(role.game, role, wish.kind);
	return undefined;
});

lanterns.on(P.C_2_S_LATERN_ASSIST, (role, { acc_id }) => {
	const { helped } = lanterns.of(role);
	const other = findPlayer(role.game, Number(acc_id));
	// `help` changes the other role's wish, so it must stay behind the checks for oneself and for
	// repeats. A player without a role counts as helped at once; a role without a wish does not,
	// and may be tried again later.
	const isHelp =
		other &&
		other.id !== role.id &&
		!helped.includes(other.id) &&
		(!other.role || help(other.role, role.name));
	if (isHelp) helped.push(other.id);
	return reply(P.S_2_C_LATERN_ASSIST, {
		ret: isHelp ? 0 : 1,
		assist_num: helped.length,
	});
});

lanterns.every(HELP_SECONDS, (game) => {
	for (const role of game.players.filter((one) => lanterns.runsFor(one))) {
		const { wish } = lanterns.of(role);
		const helper = wish?.coming && game.dice.pick(rivals);
		if (!helper) continue;
		wish.coming--;
		help(role, helper.name);
	}
});

lanterns.every(ASK_SECONDS, (game) => {
	const asker = new Dice(`lantern ${clock.serverUTCTime}`).pick(rivals);
	if (asker) invite(game, asker, Wish.ORDINARY);
});

function invite(
	game: Game,
	{ id, name }: { readonly id: number; readonly name: string },
	wish_type: number,
): void {
	for (const role of game.players.filter((one) => lanterns.runsFor(one)))
		role.send(P.S_2_C_LATERN_PLAYER_INFO, {
			wish_type,
			acc_id: id,
			server_id: game.saved.server,
			name,
		});
}

/** False when the role has no wish. */
function help(role: Role, name: string): boolean {
	const state = lanterns.of(role);
	const { wish } = state;
	if (!wish) return false;
	wish.points += POINTS_A_HELP;
	role.send(P.S_2_C_LATERN_ASSIST_PlAYER_INFO, { name });
	// The wish is cleared first, so the record sent below shows none and a new one can be bought.
	// Surplus points are lost.
	if (wish.points >= WISH_POINTS) {
		state.wish = null;
		role.sendAll(drop(role, [REWARDS[wish.kind]?.[wish.reward] ?? []]));
	}
	role.sendAll(record(role));
	return true;
}
