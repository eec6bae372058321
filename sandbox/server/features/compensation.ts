/*
 * Hands out a compensation in two separate ways, goods drawn by request and a mail with orders.
 * The shared `id` counts the compensations given so far, and each role remembers the `id` it last
 * took in either way. A code raises the `id` and tells the players; arriving roles hear the same
 * news, and a request is granted while `isDue` holds.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { post } from "./mail";

const { DAY } = CommonConfig;
const LASTS = 7 * DAY;
const GOLD = 100;
const SILVER = 50_000;
const ORDERS = 20;

/** Makes up to all lords for a fault of the server: with goods to draw in the main city, and by mail. */
export const compensation = new Feature("compensation", {
	/** The last one that the role has drawn, and that it has got by mail. */
	fresh: () => ({ drawn: 0, mailed: 0 }),
	shared: () => ({ id: 0, deadline: 0 }),
});

/**
 * A role that last took 1 while the `id` is 3 may take once and then stands at 3, so the second
 * one is lost to it. Before the first compensation both are 0 and nothing is due.
 */
function isDue(role: Role, last: number): boolean {
	const { id, deadline } = compensation.ofAll(role.game);
	return last < id && clock.serverUTCTime <= deadline;
}

function news(role: Role) {
	const { id, deadline } = compensation.ofAll(role.game);
	const { drawn, mailed } = compensation.of(role);
	const info = reply(P.S_2_C_GlOBAL_COMPENSATION_INFO, {
		deadline: isDue(role, drawn) ? deadline : 0,
	});
	return isDue(role, mailed)
		? [info, reply(P.S_2_C_GLOBAL_MAIL_COMPENSATION_NOTICE, { id })]
		: info;
}

compensation.onArrival(news);

compensation.code("SORRY", (game) => {
	const state = compensation.ofAll(game);
	// Makes the goods and the mail due again even to those who took the last ones; the new
	// deadline replaces the old.
	state.id++;
	state.deadline = clock.serverUTCTime + LASTS;
	for (const role of game.players) role.sendAll(news(role));
});

compensation.on(P.C_2_S_GlOBAL_COMPENSATION_DRAW, (role) => {
	const state = compensation.of(role);
	if (!isDue(role, state.drawn)) return undefined;
	// From here on the same request finds nothing due. `mailed` stays as it is, so the mail can
	// still be fetched.
	state.drawn = compensation.ofAll(role.game).id;
	role.gain({ type: Kind.GOLD, num: GOLD }, { type: Kind.COIN, num: SILVER });
	return {
		id: P.S_2_C_GlOBAL_COMPENSATION_DRAW,
		values: { gold: GOLD, silver: SILVER },
	};
});

compensation.on(P.C_2_S_GET_GLOBAL_COMPENSATION_MAIL, (role) => {
	const state = compensation.of(role);
	if (!isDue(role, state.mailed)) return undefined;
	state.mailed = compensation.ofAll(role.game).id;
	post(role, {
		type: MAIL_TYPE.MAIL_TYPE_SYSTEM,
		from: "郡府主簿",
		title: "致歉补偿",
		content: "近日驿路不畅，多有怠慢。谨备薄礼，望主公海涵。",
		reward: JSON.stringify({ [Kind.ORDERS]: ORDERS }),
	});
	return undefined;
});
