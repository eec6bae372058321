/*
 * Leads a role through an ancient city: start counts an exploration and creates the run, moves
 * lead to a meeting and then to the troop, and pass hands out the layer's reward before the next
 * layer may be entered. Fights change the same layer object from fights.ts. At the end the secret
 * room may be repaired and the final treasure multiplied, until drawing it ends the run. Steps
 * asked for without a run are answered with the counters by onStep.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { AncientRewardType } from "#core/enum/AncientCityEnum";
import type { MessageId, ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	ANCIENT_LEVEL,
	BRIBE_PRICE,
	detourPrice,
	LAST_LAYER,
	MERCHANTS_A_DAY,
	Raise,
	REPAIR_PRICE,
	SECRET_PRICE,
	SMALL_RATE,
	SWEEP_FEE,
	SweepKind,
	TOP_RATE,
} from "#rules/ancientRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { goodsOf, multiplied } from "../../goods";
import { rivalsNear } from "../../players";
import { type Answer, type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import {
	cityRow,
	endRun,
	explorations,
	handOut,
	type Layer,
	listed,
	type Meeting,
	questTimes,
	type Run,
	timesLeft,
} from "./explorations";

/**
 * "nothing" stands twice and so has two of five chances.
 */
const MEETINGS = ["nothing", "nothing", "player", "jade", "gold"] as const;
const ROOM_CHANCE = 0.6;
const RIVALS = 12;

/** The way through an ancient city, layer by layer, to its final reward. */
export const layers = new Feature("ancient layers");

/** Answers a request within an exploration; without one, the counters tell that it is over. */
export function onStep<Id extends MessageId>(
	feature: Feature,
	id: Id,
	handler: (role: Role, run: Run, record: ReceivedRecord<Id>) => Answer,
): void {
	feature.on(id, (role, record) => {
		const { run } = explorations.of(role);
		return run ? handler(role, run, record) : endRun(role);
	});
}

const layerRow = (run: Run) => cityRow(run.city)?.Layer[run.layer.number];

/**
 * The one entry ahead is used up by the first move; the second move meets the troop. The secret
 * room gets "nothing", which still gives that first move, the one on which its find can be bought.
 */
const newLayer = ({ game }: Role, number: number): Layer => ({
	number,
	troop: game.dice.whole(1, 2),
	ahead: [number > LAST_LAYER ? "nothing" : game.dice.pick(MEETINGS)],
	at: "nothing",
	rival: "",
	inspiration: [0, 0],
	retries: 0,
});

const sceneOf = ({ layer, detours }: Run) =>
	reply(P.S_2_C_ANCIENT_CITY_ENTER_SCENE, {
		cur_layer: layer.number,
		detour_times: detours,
	});

const treasureOf = (run: Run, rate = 1) =>
	multiplied(goodsOf(cityRow(run.city)?.Treasure ?? []), rate);

const treasureRecord = (run: Run) =>
	reply(P.S_2_C_ANCIENT_CITY_MEET_TREASURE, {
		rewards: listed(treasureOf(run)),
	});

/**
 * Entering the secret room makes this false again, until that layer is passed too.
 */
const isAtEnd = ({ layer }: Run) =>
	layer.number >= LAST_LAYER && layer.at === "passed";

function start(role: Role, city: number, kind: Run["kind"]): Run | undefined {
	const state = explorations.of(role);
	// An unknown city gives NaN, and no level is >= NaN. The fee comes last, so it is taken only
	// when level and count allow the start.
	const isPaid =
		role.level >= (cityRow(city)?.levelLimit ?? Number.NaN) &&
		timesLeft(role) > 0 &&
		(kind !== "sweep" || role.payGold(SWEEP_FEE));
	if (!isPaid) return undefined;
	state.used++;
	state.run = {
		city,
		kind,
		layer: newLayer(role, 1),
		detours: 0,
		room: role.game.dice.chance(ROOM_CHANCE) ? "ruined" : "none",
		rate: 1,
		merchants: [],
		bought: {},
	};
	role.did("explore the ancient city");
	return state.run;
}

/** Hands out the layer's reward; a role that has passed it already is told again where it stands. */
function pass(role: Role, run: Run): Reply[] {
	const { layer } = run;
	const { best } = explorations.of(role);
	// Read before `at` is set below, so a second call gives no goods again.
	const goods = layer.at === "passed" ? [] : (layerRow(run)?.Reward ?? []);
	layer.at = "passed";
	best[run.city] = Math.max(best[run.city] ?? 0, layer.number);
	const reward = handOut(role, AncientRewardType.CUR, goodsOf(goods));
	if (layer.number < LAST_LAYER) return [treasureRecord(run), reward];
	// In the secret room itself the number is above LAST_LAYER, so no further room is told.
	const exists = Number(run.room !== "none" && layer.number === LAST_LAYER);
	return [
		reply(P.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM, { exists }),
		treasureRecord(run),
		reward,
	];
}

function meet(role: Role, run: Run, meeting: Meeting): Reply {
	const state = explorations.of(role);
	const { layer, merchants } = run;
	const rival = role.game.dice.pick(rivalsNear(role.level, RIVALS));
	// A merchant needs both a place in the day's limit and a first meeting in this run.
	const mayTrade =
		state.merchants < MERCHANTS_A_DAY && !merchants.includes(meeting);
	// Without a rival near the role's level this falls through to the plain move.
	if (meeting === "player" && rival) {
		const { name, level, power } = rival;
		Object.assign(layer, { at: meeting, rival: name });
		return reply(P.S_2_C_ANCIENT_CITY_MEET_PLAYER, { name, level, power });
	}
	if ((meeting !== "jade" && meeting !== "gold") || !mayTrade)
		return reply(P.S_2_C_ANCIENT_CITY_MOVE, {});
	layer.at = meeting;
	merchants.push(meeting);
	state.merchants++;
	return meeting === "jade"
		? reply(P.S_2_C_ANCIENT_CITY_MEET_MERCHANT, {})
		: reply(P.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, {});
}

layers.on(P.C_2_S_ANCIENT_CITY_SWEEP, (role, { city_id, type }) => {
	const run = start(
		role,
		city_id,
		type === SweepKind.SWEEP ? "sweep" : "series",
	);
	const answer = reply(P.S_2_C_ANCIENT_CITY_SWEEP, { ret: run ? 0 : 1 });
	return [answer, ...(run ? [sceneOf(run)] : endRun(role))];
});

layers.on(P.C_2_S_ANCIENT_CITY_ENTER_SCENE, (role, { city_id, layer }) => {
	if (layer === 1) {
		const run = start(role, city_id, "by hand");
		return run ? sceneOf(run) : endRun(role);
	}
	const { run } = explorations.of(role);
	if (run?.city !== city_id) return undefined;
	const last = run.room === "repaired" ? LAST_LAYER + 1 : LAST_LAYER;
	const { at, number } = run.layer;
	// The next layer opens only from a passed one: from a passed layer 3, 4 is entered and 5 gets
	// no answer. Asking for the current layer shows it again and changes nothing.
	if (at === "passed" && layer === number + 1 && layer <= last)
		run.layer = newLayer(role, layer);
	return layer === run.layer.number ? sceneOf(run) : undefined;
});

onStep(layers, P.C_2_S_ANCIENT_CITY_MOVE, (role, run, { flag }) => {
	const { layer } = run;
	if (layer.at === "won" || layer.at === "passed") return pass(role, run);
	const meeting = layer.ahead.shift();
	if (!meeting) {
		// "lost" is kept, or walking up again would make the next attack free.
		if (layer.at !== "lost") layer.at = "troop";
		return reply(P.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: layer.troop });
	}
	// Only the secret room lies above LAST_LAYER; payGold is asked last, so elsewhere no gold is
	// taken.
	const buys = flag && layer.number > LAST_LAYER && role.payGold(SECRET_PRICE);
	const goods = goodsOf(layerRow(run)?.Reward ?? []);
	return [
		...(buys ? [handOut(role, AncientRewardType.FIND, goods)] : []),
		meet(role, run, meeting),
	];
});

onStep(layers, P.C_2_S_ANCIENT_CITY_DETOUR, (role, run, { bribe }) => {
	const { at, number } = run.layer;
	const price = bribe ? BRIBE_PRICE : detourPrice(run.detours);
	// A bribe needs a lost fight above layer 1, a detour a troop not yet fought. Sweeps and series
	// go free, because payGold is asked only of a run by hand.
	const isPaid =
		(bribe ? at === "lost" && number > 1 : at === "troop") &&
		(run.kind !== "by hand" || role.payGold(price));
	if (!isPaid) return undefined;
	if (!bribe) run.detours++;
	return [
		reply(P.S_2_C_ANCIENT_CITY_DETOUR, { detour_times: run.detours }),
		...pass(role, run),
	];
});

onStep(layers, P.C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM, (role, run) => {
	// A room already repaired is confirmed without a second payment.
	const isRepaired =
		isAtEnd(run) &&
		(run.room === "repaired" ||
			(run.room === "ruined" && role.payGold(REPAIR_PRICE)));
	if (!isRepaired) return undefined;
	run.room = "repaired";
	const answer = reply(P.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM, {});
	return run.kind === "series" ? [answer, treasureRecord(run)] : answer;
});

onStep(layers, P.C_2_S_ANCIENT_CITY_CHANGE_REWARD, (role, run, { type }) => {
	const [top, price] =
		type === Raise.SMALL
			? [SMALL_RATE, CommonConfig.EXPLORE_SECRETS_SMALL_RATE_COST]
			: [TOP_RATE, CommonConfig.EXPLORE_SECRETS_BIG_RATE_COST];
	if (!isAtEnd(run)) return undefined;
	// At a rate of 4 and a top of 5, a roll of 3 is capped to 5. A rate that is at the top already
	// is told without payment.
	if (run.rate < top) {
		if (!role.payGold(price)) return undefined;
		run.rate = Math.min(top, run.rate + role.game.dice.whole(1, 3));
	}
	return reply(P.S_2_C_ANCIENT_CITY_CHANGE_REWARD, { rate: run.rate });
});

onStep(layers, P.C_2_S_ANCIENT_CITY_GET_REWARD, (role, run) => {
	if (!isAtEnd(run)) return undefined;
	const goods = treasureOf(run, run.rate);
	// endRun clears the run, so a second request finds nothing to draw.
	return [handOut(role, AncientRewardType.FINAL, goods), ...endRun(role)];
});

export const mayExplore = (role: Role): boolean =>
	role.level >= ANCIENT_LEVEL &&
	timesLeft(role) > 0 &&
	!explorations.of(role).run;

/** Uses up the explorations that are left, each a series through the last city that is open to the role. */
export function exploreAll(role: Role): void {
	const city = Object.values(table("AncientCity").City).findLast(
		({ levelLimit }) => role.level >= levelLimit,
	);
	// Each start uses up one exploration, so the loop ends; clearing the run below is what lets
	// mayExplore allow the next one.
	while (city && mayExplore(role)) {
		const run = start(role, city.ident, "series");
		if (!run) return;
		pass(role, run);
		while (!isAtEnd(run)) {
			run.layer = newLayer(role, run.layer.number + 1);
			pass(role, run);
		}
		role.gain(...treasureOf(run));
		explorations.of(role).run = null;
	}
	role.sendAll(questTimes(role));
}

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"explore the ancient city": true;
	}
}
