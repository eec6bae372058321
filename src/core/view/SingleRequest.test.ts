/*
 * Checks when SingleRequest counts as pending, answered or given up, and what the player is told
 * each time. The helper enters a game whose simulated server has no handlers, so answers come just
 * from what a test sends, and silence lasts until PATIENCE runs out. The last test uses the normal
 * server instead and cuts the connection.
 */
import { expect, it, vi } from "vitest";
import { asWished } from "#engine/wishes";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { VETERAN } from "#sandbox/server/readyRoles";
import { CUT_OFF, NO_ANSWER, UNCONFIRMED, WAIT } from "#utils/refusal";
import { TestGame } from "../../../tools/test/TestGame";
import { SingleRequest } from "./SingleRequest";

const claim = () => Connection.get().send(P.C_2_S_MAIL_REWARD, { mail_id: 1 });
const look = () => Connection.get().send(P.C_2_S_SHOP_ITEM_INFO, {});

async function enter() {
	const game = await TestGame.enter(VETERAN);
	game.world.game.requests.handlerOf = () => undefined;
	const reload = vi.fn();
	// Without an owner nothing counts as closed, so an unanswered request does reach reload.
	return { game, reload, request: new SingleRequest(undefined, reload) };
}

it("is free again as soon as its own answer comes, whatever came before", async () => {
	const { game, reload, request } = await enter();
	const seen: boolean[][] = [];
	// Notes both flags while a message is being handled, because isAnswered holds only for the
	// message in hand.
	const note = () => seen.push([request.isPending, request.isAnswered]);
	Connection.get().on(P.S_2_C_SHOW_JADES_NUM, note, "test");
	Connection.get().on(P.S_2_C_GET_REWARD_REPLY, note, "test");
	request.run(claim);
	game.role.send(P.S_2_C_SHOW_JADES_NUM, { jades_mum: [0, 0] });
	await game.pass(300);
	// This tap comes while the claim is pending, so it sends nothing and brings up WAIT.
	request.run(claim);
	await game.pass(100);
	expect(game.toasts).toEqual([WAIT]);
	game.role.send(P.S_2_C_GET_REWARD_REPLY, { reply: 1 });
	// Waits far beyond the time limit: a request still held as unanswered would call reload by
	// then.
	await game.pass(2 * PATIENCE);
	expect(seen).toEqual([
		[true, false],
		[false, true],
	]);
	expect(reload).not.toHaveBeenCalled();
});

it("still waits for the first answer when the same is tapped again", async () => {
	const { game, request } = await enter();
	// The second send adds no request, and follow then keeps the first list. Storing the empty one
	// would make isPending false at once.
	for (const _tap of [1, 2])
		asWished(() => request.send(P.C_2_S_MAIL_REWARD, { mail_id: 1 }));
	expect(request.isPending).toBe(true);
	game.role.send(P.S_2_C_GET_REWARD_REPLY, { reply: 1 });
	await game.pass(100);
	expect(request.isPending).toBe(false);
});

it.each([
	["deed", claim, UNCONFIRMED],
	["query", look, NO_ANSWER],
])("tells of an unanswered %s, and loads anew", async (_, job, text) => {
	const { game, reload, request } = await enter();
	request.run(job);
	await game.pass(PATIENCE + 1000);
	expect(game.toasts).toEqual([text]);
	expect(reload).toHaveBeenCalledOnce();
	expect(request.isPending).toBe(false);
});

it("calls no deed unanswered that was answered, unlike the query behind it", async () => {
	const { game, request } = await enter();
	// Both requests belong to one job. The query's silence makes the outcome unanswered, but with
	// a deed in the list only a deed in doubt is reported, and this one has its answer.
	request.run(() => {
		claim();
		look();
	});
	game.role.send(P.S_2_C_GET_REWARD_REPLY, { reply: 1 });
	await game.pass(PATIENCE + 1000);
	expect(game.toasts).toEqual([]);
});

it("tells when a step of a run was cut off by a lost connection", async () => {
	const game = await TestGame.enter(VETERAN);
	await game.logInByPage();
	// Holds the reply back, so the claim is still under way when the connection is cut.
	game.world.withhold(P.S_2_C_GET_REWARD_REPLY);
	new SingleRequest().follow(claim);
	await game.pass(100);
	game.world.cut();
	await game.pass(2000);
	expect(game.toasts).toEqual([CUT_OFF]);
});
