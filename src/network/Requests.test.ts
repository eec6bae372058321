/*
 * Drives the client's Connection against a sandbox server and checks how its requests end. A
 * request's outcome is undefined while it is under way, then "answered" or "unanswered", and what
 * was handed to afterwards is told of it. Most tests replace the server's handlers, so that they
 * decide themselves which messages come, when and in what order, and then move the time on by
 * hand. The hard cases are messages that could belong to several requests, late answers and
 * requests that the server passes over. The same sandbox shows whether Asked and answeredRequest
 * connect a message with the right request.
 */
import { expect, it, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Dice } from "#sandbox/Dice";
import { reply } from "#sandbox/server/Reply";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { Asked, answeredRequest } from "./Asked";
import { Connection, type MessageId, type MessageValues } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";
import { PATIENCE } from "./Requests";

/**
 * The answer to a claim carries a reply code but no letter, so two claims under way can't be told
 * apart by what comes back. That makes it a good deed for these tests.
 */
const CLAIM = P.C_2_S_MAIL_REWARD;

/** A server that answers at once only claims of these letters, and others when the test does. */
function enter(prompt: readonly number[] = []) {
	const world = new SandboxWorld();
	// Answers shall come without a delay of the world's own; tests about slow deeds set another
	// value.
	world.deedDelay = 0;
	const role = world.enter();
	const { requests } = world.game;
	// Requests other than claims still need the usual handler. It is bound because it is called
	// without its object below.
	const handlerOf = requests.handlerOf.bind(requests);
	// The first value of the record is the letter's number, the one field that a claim sends. A
	// handler that returns undefined sends nothing, so the claim stays open until the test
	// answers.
	requests.handlerOf = (id, asker, record) =>
		id === CLAIM
			? () =>
					prompt.includes(Number(Object.values(record)[0]))
						? reply(P.S_2_C_GET_REWARD_REPLY, { reply: 1 })
						: undefined
			: handlerOf(id, asker, record);
	const claim = (mail_id: number) => Connection.get().send(CLAIM, { mail_id });
	// Sends a message from the server without regard to any request. The 100 ms let it arrive, so
	// callers may check the effect at once.
	const tell = <Id extends MessageId>(id: Id, values: MessageValues<Id>) => {
		role.send(id, values);
		world.time.pass(100);
	};
	const answer = () => tell(P.S_2_C_GET_REWARD_REPLY, { reply: 1 });
	return { world, claim, tell, answer };
}

it("ends a request with its own answer, not with the news that come meanwhile", () => {
	const { claim, tell, answer } = enter();
	const request = claim(1);
	const ended = vi.fn();
	request?.afterwards(ended);
	// This message comes while the claim is open, but has nothing to do with it. If any message
	// ended the oldest request, the claim would end here.
	tell(P.S_2_C_SHOW_JADES_NUM, { jades_mum: [0, 0] });
	expect(ended).not.toHaveBeenCalled();
	answer();
	expect(ended).toHaveBeenCalledWith("answered");
});

it("gives up a request once a heartbeat is answered and the request isn't, but still knows a late answer", () => {
	const { world, claim, answer } = enter();
	const request = claim(1);
	const ended = vi.fn();
	request?.afterwards(ended);
	// The delay holds back the heartbeat's answer, too. So 1000 ms after PATIENCE nothing has
	// ended yet, and 2000 ms later it has: time alone doesn't end a request.
	world.delay = 2000;
	world.time.pass(PATIENCE + 1000, 100);
	expect(ended).not.toHaveBeenCalled();
	world.time.pass(2000, 100);
	expect(ended.mock.calls).toEqual([["unanswered"]]);
	// Without this the late answer would still be on its way when the 100 ms of `tell` are over.
	world.delay = 0;
	answer();
	expect(request?.outcome).toBe("answered");
	// The outcome is corrected afterwards, but the callback isn't run a second time.
	expect(ended).toHaveBeenCalledOnce();
});

it("waits on while a server that does one deed after the other comes nearer", () => {
	const { world, claim, answer } = enter();
	const ended = vi.fn();
	const letters = [1, 2, 3];
	for (const letter of letters) claim(letter)?.afterwards(ended);
	// The answers come about 4, 8 and 12 seconds after the claims, which were all sent together.
	// Progress on the earlier ones has to keep the last from being given up.
	for (const _ of letters) {
		world.time.pass(4000, 100);
		answer();
	}
	expect(ended.mock.calls).toEqual(letters.map(() => ["answered"]));
});

it("knows an answer that comes just before the heartbeat", () => {
	const { world, claim, answer } = enter();
	const ended = vi.fn();
	claim(1)?.afterwards(ended);
	// The claim has 20 ms left, and `answer` passes 100, so the answer and the end of the patience
	// fall into the same stretch. The one call expected shows that the answer wins and that
	// nothing follows it.
	world.time.pass(PATIENCE - 20, 10);
	answer();
	expect(ended.mock.calls).toEqual([["answered"]]);
});

it.each([
	["is slow", [], ["first", "second"]],
	["has passed over the first", [2], ["second"]],
])(
	"knows what an answer is about when the server %s",
	(_, prompt, expected) => {
		const { world, claim, answer } = enter(prompt);
		const asked = new Asked<string>();
		const about: (string | undefined)[] = [];
		Connection.get().on(
			P.S_2_C_GET_REWARD_REPLY,
			() => about.push(asked.take()),
			"test",
		);
		// The claims are for letters 1 and 2. With a prompt list of [2] the first gets nothing and
		// the second is answered within its 500 ms, so `take` must skip "first".
		for (const [i, what] of ["first", "second"].entries()) {
			asked.add(what, claim(i + 1));
			world.time.pass(500);
		}
		// The slow server has answered neither claim yet, so two answers follow here in order. The
		// prompt one has nothing left to send.
		for (const _late of prompt.length ? [] : expected) answer();
		expect(about).toEqual(expected);
	},
);

it("still knows what an answer is about that comes after the player was told of silence", () => {
	const { world, claim, answer } = enter();
	const asked = new Asked<string>();
	asked.add("letter", claim(1));
	world.time.pass(PATIENCE + 1000, 100);
	// After the silence the entry no longer counts as pending, yet `take` must still find it for
	// the late answer.
	expect(asked.pending).toEqual([]);
	answer();
	expect(asked.take()).toBe("letter");
});

it("knows what the rest of an answer is about that comes a moment after its beginning", () => {
	const world = new SandboxWorld();
	const role = world.enter();
	world.game.requests.handlerOf = () => undefined;
	const asked = new Asked<string>();
	const page = { rank_type: 1, page_id: 1 };
	asked.add("page", Connection.get().send(P.C_2_S_LOAD_RANK_INFO, page));
	// This first message is the beginning of the answer. The list follows 500 ms later, and `take`
	// must still name the page then.
	role.send(P.S_2_C_RANK_SELF_INFO, { rank: 7, value: 80 });
	world.time.pass(500);
	const about = vi.fn(() => asked.take());
	Connection.get().on(P.S_2_C_LOAD_RANK_INFO, about, "test");
	const list = { rank_type: 1, player_total_num: 0, rank_info_ary: [] };
	role.send(P.S_2_C_LOAD_RANK_INFO, list);
	world.settle();
	expect(about).toHaveReturnedWith("page");
});

it.each([
	["unanswered", "only goods have come for it, as with an income", []],
	["unanswered", "they belong to another deed", [P.C_2_S_BUY_BUILD_LIST]],
	["unanswered", "nothing has come", undefined],
] as const)("calls a deed %s after a silence when %s", (outcome, _, others) => {
	const { world, claim, tell } = enter();
	const ended = vi.fn();
	claim(1)?.afterwards(ended);
	for (const id of others ?? []) Connection.get().send(id, {});
	// Goods come in the first two cases. In the second another deed is open as well, whose own
	// answer follows, so that the goods can be laid to it.
	if (others)
		world.game.rolesOf("tester")[0]?.gain({ type: Kind.COIN, num: 1 });
	if (others?.length)
		tell(P.S_2_C_BUY_BUILD_LIST_RES, { result: 0, build_list_num: 3 });
	// At most 100 ms have passed in `tell`, so this stops at least 400 ms short of PATIENCE, and
	// the next 1000 ms go beyond it.
	world.time.pass(PATIENCE - 500, 100);
	expect(ended).not.toHaveBeenCalled();
	world.time.pass(1000, 100);
	expect(ended).toHaveBeenCalledWith(outcome);
});

it.each([
	["at once", 0, 0],
	["in pieces, on a slow line", 400, 0],
	["only to some", 0, 0.3],
])(
	"knows which page of a ranking has come when the server answers %s",
	(_, gap, lost) => {
		const world = new SandboxWorld();
		const role = world.enter();
		const dice = new Dice("pages");
		const sent: number[] = [];
		const known: unknown[] = [];
		for (const id of [P.S_2_C_RANK_SELF_INFO, P.S_2_C_LOAD_RANK_INFO])
			Connection.get().on(
				id,
				() => known.push(answeredRequest(P.C_2_S_LOAD_RANK_INFO)?.page_id),
				"test",
			);
		world.game.requests.handlerOf =
			(_id, _role, { page_id }) =>
			() => {
				// A lost page is not noted in `sent`, so the client must not name it for any later
				// message either.
				if (dice.chance(lost)) return;
				const session = role.game.online.get(role.id);
				for (const answer of [
					reply(P.S_2_C_RANK_SELF_INFO, { rank: 1, value: 1 }),
					reply(P.S_2_C_LOAD_RANK_INFO, {
						rank_type: 1,
						player_total_num: 0,
						rank_info_ary: [],
					}),
				]) {
					// A page is noted once for each of its two messages, as the listeners do on
					// the other side. With nothing lost, 49 pages make 98 entries in both lists.
					sent.push(page_id);
					session?.send(answer);
					// The delay changes between the two messages, so with a gap of 400 they may
					// arrive apart while further pages are already being asked for.
					world.delay = dice.whole(0, gap);
				}
			};
		for (let page_id = 1; page_id < 50; page_id++) {
			Connection.get().send(P.C_2_S_LOAD_RANK_INFO, { rank_type: 1, page_id });
			world.time.pass(dice.whole(100, 500), 10);
		}
		world.time.pass(PATIENCE, 100);
		expect(known).toEqual(sent);
	},
);

it("leaves a deed under way when a query is answered by what may answer both", () => {
	const { world } = enter();
	// The deed needs 1000 ms and only 100 pass, so what arrives can't be its answer, although it
	// was sent first.
	world.deedDelay = 1000;
	const cup_type = 1;
	const requests = [
		Connection.get().send(P.C_2_S_CHIP_MONEY, { cup_type, pos: 1 }),
		Connection.get().send(P.C_2_S_ENTER_CHALLENGE_CUP, { cup_type }),
	];
	world.time.pass(100);
	expect(requests.map((request) => request?.outcome)).toEqual([
		undefined,
		"answered",
	]);
});

it("leaves a deed under way when queries are answered in another order", () => {
	const world = new SandboxWorld();
	const role = world.enter();
	world.game.requests.handlerOf = () => undefined;
	const requests = [
		Connection.get().send(P.C_2_S_SHOP_ITEM_REFRESH, {}),
		Connection.get().send(P.C_2_S_SHOP_ITEM_INFO, {}),
		Connection.get().send(P.C_2_S_ATHLETICS_GET_SERVER_TIME, {}),
	];
	world.settle();
	// The last query is answered first. That must not make the client take the shop's message,
	// which may answer the refresh too, for the deed's.
	role.send(P.S_2_C_ATHLETICS_GET_SERVER_TIME, { server_time: 1 });
	role.send(P.S_2_C_SHOP_ITEM_INFO, {
		buy_times: 0,
		item_list: [],
		discount_id: 0,
		discount_value: 0,
	});
	world.time.pass(100);
	expect(requests.map((request) => request?.outcome)).toEqual([
		undefined,
		"answered",
		"answered",
	]);
});

it.each([
	[0, "answered"],
	// Nobody can tell it from a late answer to the query.
	[2000, "unanswered"],
])(
	"knows the answer to a deed that is %i ms late behind a query that was passed over: %s",
	(late, outcome) => {
		const world = new SandboxWorld();
		world.enter();
		world.deedDelay = late;
		world.game.requests.handlerOf = (id) => () =>
			id === P.C_2_S_SHOP_ITEM_REFRESH
				? reply(P.S_2_C_SHOP_ITEM_INFO, {
						buy_times: 0,
						item_list: [],
						discount_id: 0,
						discount_value: 0,
					})
				: undefined;
		// The handler passes over this query. It is still open when the deed's answer comes, and
		// that is the very message that would have answered the query.
		Connection.get().send(P.C_2_S_SHOP_ITEM_INFO, {});
		world.time.pass(500);
		const ended = vi.fn();
		Connection.get().send(P.C_2_S_SHOP_ITEM_REFRESH, {})?.afterwards(ended);
		world.time.pass(PATIENCE + 1000, 100);
		expect(ended.mock.calls).toEqual([[outcome]]);
	},
);

it.each([
	["late with deeds", 3000, 0, 0],
	// Some late answers can't be told from those to the queries.
	["late with deeds and silent to some queries", 3000, 0.3, 5],
	["silent to some queries", 0, 0.3, 0],
])(
	"ends no deed before it is done, and calls none of 29 unanswered that it can know, when the server is %s",
	(_, late, lost, most) => {
		const world = new SandboxWorld();
		world.enter();
		const dice = new Dice("deeds");
		const state = reply(P.S_2_C_SHOP_ITEM_INFO, {
			buy_times: 0,
			item_list: [],
			discount_id: 0,
			discount_value: 0,
		});
		let done = 0;
		world.game.requests.handlerOf = (id) => () => {
			// Deeds are never lost, only queries. `done` counts the deeds that the server has
			// really carried out.
			if (id === P.C_2_S_SHOP_ITEM_REFRESH) done++;
			else if (dice.chance(lost)) return undefined;
			return state;
		};
		const outcomes: unknown[] = [];
		world.delay = 100;
		for (let i = 1; i < 30; i++) {
			world.deedDelay = dice.whole(0, late);
			// Notes false if the deed of round i ends too early: in round 5, with `done` still at
			// 4, a query's answer would have been taken for the deed's.
			Connection.get()
				.send(P.C_2_S_SHOP_ITEM_REFRESH, {})
				?.afterwards((outcome) => outcomes.push(done >= i && outcome));
			for (let queries = dice.whole(0, 2); queries > 0; queries--) {
				Connection.get().send(P.C_2_S_SHOP_ITEM_INFO, {});
				world.time.pass(dice.whole(300, 1500), 10);
			}
			// Long enough for the deed to end before the next round, so that `done` and i stay in
			// step.
			world.time.pass(2 * PATIENCE, 50);
		}
		expect(outcomes).toHaveLength(29);
		expect(outcomes).not.toContain(false);
		const unanswered = outcomes.filter((one) => one === "unanswered");
		expect(unanswered.length).toBeLessThanOrEqual(most);
	},
);

it("leaves a purchase under way when the same one before is answered by several messages", () => {
	const { world, tell } = enter();
	world.game.requests.handlerOf = () => undefined;
	const [role] = world.game.rolesOf("tester");
	const buy = () => Connection.get().send(P.C_2_S_BUY_MEDAL_POS, {});
	const purchases = [buy(), buy()];
	world.time.pass(100);
	// Both messages belong to the first purchase. Were they counted one for one, the second
	// purchase would end without having been answered.
	role?.send(P.S_2_C_BUY_MEDAL_POS, { maxNum: 8 });
	tell(P.S_2_C_MEDAL_INFO, {
		num: 8,
		cd_time: 0,
		medalInfo: [],
		new_medal_info: [],
	});
	expect(purchases.map((one) => one?.outcome)).toEqual(["answered", undefined]);
});

const enterCampaign = () =>
	Connection.get().send(P.C_2_S_ENTER_INSTANCE, {
		battle_type: 0,
		instance_id: 1,
	});
const attack = () =>
	Connection.get().send(P.C_2_S_REQUEST_BATLE_PVP, { attacked_name: "nobody" });
const sweep = () =>
	Connection.get().send(P.C_2_S_INSTANCE_SWEEP, {
		instance_id: 1,
		npc_id: 1,
		fight_num: 1,
	});
const purchase = () => Connection.get().send(P.C_2_S_BUY_MEDAL_POS, {});

// The refusal belongs to the second job in every row, though the first is older. An entry takes it
// when a purchase is the rival, but leaves it to an attack or a sweep, so neither age nor the kind
// alone decides.
it.each([
	["a purchase", "an attack", purchase, attack],
	["a purchase", "an entry", purchase, enterCampaign],
	["an entry", "an attack", enterCampaign, attack],
	["an entry", "a sweep", enterCampaign, sweep],
])("leaves %s under way when %s is refused", (_, _refused, ...jobs) => {
	const { world, tell } = enter();
	world.game.requests.handlerOf = () => undefined;
	const requests = jobs.map((job) => job());
	tell(P.S_2_C_BATTLE_FAILED, { failed_res: 1 });
	expect(requests.map((one) => one?.outcome)).toEqual([undefined, "answered"]);
});

it("leaves a late deed its answer when a query that may bring the same was answered before", () => {
	const world = new SandboxWorld();
	const role = world.enter();
	world.game.requests.handlerOf = () => undefined;
	const deed = Connection.get().send(P.C_2_S_HORSE_INSPIRE, { blood: 1 });
	world.time.pass(PATIENCE + 100, 100);
	Connection.get().send(P.C_2_S_HORSE_INFO, {});
	// The heartbeats are answered sooner.
	world.time.pass(500, 100);
	// The deed has been open for longer than PATIENCE, and this message might belong to it as well
	// as to the query. It must not use up the deed's claim to the answer that comes 2000 ms later.
	role.send(P.S_2_C_HORSE_INFO, {
		rushTrainNum: 0,
		rushTotalNum: 0,
		trainNum: 0,
		achSorce: 0,
		forageNum: 0,
		lowForageNum: 0,
		horseInfos: [],
	});
	world.time.pass(2000, 100);
	role.send(P.S_2_C_HORSE_INSPIRE, { effectId: 1, effectTime: 1 });
	world.time.pass(100);
	expect(deed?.outcome).toBe("answered");
});

it("leaves a query under way when a deed is answered by what may answer both", () => {
	const world = new SandboxWorld();
	const role = world.enter();
	world.deedDelay = 0;
	world.game.requests.handlerOf = () => undefined;
	const pos = 1;
	const requests = [
		Connection.get().send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, {
			pos,
			status: 1,
		}),
		Connection.get().send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos }),
	];
	role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD, { ident: 1 });
	// The second message would suit the query, but comes right behind the deed's reward and is
	// taken as the rest of that answer.
	role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO, {
		pos,
		affairInfo: [],
	});
	world.time.pass(100);
	expect(requests.map((request) => request?.outcome)).toEqual([
		"answered",
		undefined,
	]);
});

it.each([
	[0, 1],
	[200, 2],
	[2 * PATIENCE, 2],
])("asks what a deed that is %i ms late has changed (%i)", (late, times) => {
	const world = new SandboxWorld();
	world.enter();
	world.deedDelay = late;
	const pos = 1;
	// Both tell of events.
	const events = reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT, {
		pos,
		events: [],
	});
	const done = reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, {
		pos,
		quarter: 1,
	});
	world.game.requests.handlerOf = (id) => () =>
		id === P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO ? events : [events, done];
	// The spy is set before the test's own query, which is therefore counted: 1 means that the
	// client asked nothing more, 2 that it asked again after the deed.
	const sent = vi.spyOn(Connection.get(), "send");
	Connection.get().send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, {
		pos,
	});
	Connection.get().send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos });
	world.time.pass(late + 200);
	const queries = sent.mock.calls.filter(
		([id]) => id === P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO,
	);
	expect(queries).toHaveLength(times);
});

it("ends each step of a chain by its own answer, however soon that comes, and whatever got none", () => {
	const { world } = enter();
	const [role] = world.game.rolesOf("tester");
	// It refuses all these requests.
	world.withhold(P.S_2_C_ANCIENT_CITY_QUEST_TIMES);
	world.withhold(P.S_2_C_ANCIENT_CITY_ENTER);
	const connection = Connection.get();
	const move = () => connection.send(P.C_2_S_ANCIENT_CITY_MOVE, { flag: 0 });
	const enterLayer = (layer: number) =>
		connection.send(P.C_2_S_ANCIENT_CITY_ENTER_SCENE, { city_id: 1, layer });
	// Sent first and never answered. It is of the same kind as the last step, so the answer with
	// layer 2 must go past this request for layer 8.
	const missing = enterLayer(8);
	const steps = [move()];
	role?.send(P.S_2_C_ANCIENT_CITY_MOVE, {});
	world.settle();
	steps.push(move());
	// A move may also be answered by a meeting, without the message that ended the first move.
	role?.send(P.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: 0 });
	world.settle();
	steps.push(enterLayer(2));
	role?.send(P.S_2_C_ANCIENT_CITY_ENTER_SCENE, {
		cur_layer: 2,
		detour_times: 0,
	});
	world.time.pass(100);
	expect(steps.map((step) => step?.outcome)).toEqual(
		steps.map(() => "answered"),
	);
	expect(missing?.outcome).toBeUndefined();
});
