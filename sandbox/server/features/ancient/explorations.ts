import { AncientRewardType } from "#core/enum/AncientCityEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	ANCIENT_LEVEL,
	buyableExplorations,
	explorationPrice,
	FirstPass,
	freeExplorations,
	LAST_LAYER,
} from "#rules/ancientRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { type Goods, goodsOf } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { citySkinInfo } from "../citySkins";
import { addToDailyRecord } from "../daily/record";

export type Meeting = "nothing" | "player" | "jade" | "gold";

/** The role's way through one layer. */
export interface Layer {
	readonly number: number;
	/** Which of the layer's troops guards it. */
	readonly troop: number;
	/** What comes before the troop. */
	readonly ahead: Meeting[];
	at: Meeting | "troop" | "lost" | "won" | "passed";
	/** Name of the player who was met. */
	rival: string;
	inspiration: [attack: number, defence: number];
	/** Paid further attacks. */
	retries: number;
}

export interface Run {
	readonly city: number;
	readonly kind: "by hand" | "sweep" | "series";
	layer: Layer;
	detours: number;
	room: "none" | "ruined" | "repaired";
	rate: number;
	/** Merchants who were met; each comes once. */
	readonly merchants: Meeting[];
	/** Units bought, by merchant and good. */
	readonly bought: Record<string, number>;
}

/** The explorations of the ancient cities: how many are left, and how far the role has come. */
export const explorations = new Feature("explorations", {
	fresh: () => ({
		run: null as Run | null,
		/** The highest layer passed, by city. */
		best: {} as Record<number, number>,
		/** Cities whose first reward is drawn. */
		drawn: [] as number[],
	}),
	today: () => ({ used: 0, bought: 0, merchants: 0 }),
});

export const cityRow = (id: number) => table("AncientCity").City[id];

export function timesLeft(role: Role): number {
	const { used, bought } = explorations.of(role);
	return freeExplorations(role.saved.vip) + bought - used;
}

export const listed = (goods: readonly Goods[]) =>
	goods.map(({ type, id = 0, num }) => ({ cost_type: type, id, value: num }));

export function handOut(
	role: Role,
	reward_type: AncientRewardType,
	goods: readonly Goods[],
): Reply {
	role.gain(...goods);
	const rewards = listed(goods);
	return reply(P.S_2_C_ANCIENT_CITY_GET_REWARD, { reward_type, rewards });
}

function firstPassOf(role: Role, city: number): number {
	const { best, drawn } = explorations.of(role);
	if (drawn.includes(city)) return FirstPass.DRAWN;
	const hasPassed = (best[city] ?? 0) >= LAST_LAYER;
	return hasPassed ? FirstPass.WAITING : FirstPass.UNEARNED;
}

export const questTimes = (role: Role): Reply =>
	reply(P.S_2_C_ANCIENT_CITY_QUEST_TIMES, {
		left_quest_times: timesLeft(role),
	});

/** Ends the running exploration, if there is one, and tells the day's counters. */
export function endRun(role: Role): Reply[] {
	const state = explorations.of(role);
	state.run = null;
	return [
		questTimes(role),
		reply(P.S_2_C_ANCIENT_CITY_ENTER, {
			citys: Object.values(table("AncientCity").City).map(({ ident }) => ({
				id: ident,
				pass_layer: state.best[ident] ?? 0,
				first_pass: firstPassOf(role, ident),
			})),
			used_times: state.used,
			extra_times: state.bought,
			merchantNum: state.merchants,
		}),
	];
}

explorations.on(P.C_2_S_ANCIENT_CITY_ENTER, endRun);
// Whoever is on his way learns of it when he is back.

for (const id of [
	P.C_2_S_ANCIENT_CITY_ESCAPE,
	P.C_2_S_ANCIENT_CITY_QUIT_SCENE,
] as const)
	explorations.on(id, (role) => [
		handOut(role, AncientRewardType.ESCAPE, []),
		...endRun(role),
	]);

explorations.on(P.C_2_S_ANCIENT_CITY_BUY_TIMES, (role) => {
	const state = explorations.of(role);
	const isPaid =
		role.level >= ANCIENT_LEVEL &&
		state.bought < buyableExplorations(role.saved.vip) &&
		role.payGold(explorationPrice(state.bought));
	if (!isPaid) return undefined;
	const extra_times = ++state.bought;
	return reply(P.S_2_C_ANCIENT_CITY_BUY_TIMES, { extra_times });
});

explorations.on(P.C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD, (role, { city_id }) => {
	if (firstPassOf(role, city_id) !== FirstPass.WAITING) return undefined;
	const goods = goodsOf(cityRow(city_id)?.FirstReward ?? []);
	explorations.of(role).drawn.push(city_id);
	role.gain(...goods);
	const hasSkin = goods.some(({ type }) => type === Kind.CITYFACADE);
	return [
		...(hasSkin ? [citySkinInfo(role)] : []),
		reply(P.S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD, {
			city_id,
			rewards: listed(goods),
		}),
	];
});

addToDailyRecord((role) => ({ left_quest_times: timesLeft(role) }));
