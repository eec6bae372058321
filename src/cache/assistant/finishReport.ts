import {
	ASSISTANT_TYPE as Chore,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ByteBuffer } from "#network/ByteBuffer";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

/** `value` is the amount of a resource, or the id of an item of which there are `num`. */
export interface FinishReward {
	readonly type: number;
	value: number;
	num?: number;
}

/** What a chore has brought, or why it was refused. */
export type FinishRecord =
	| { readonly type: number; readonly rewards: readonly FinishReward[] }
	| { readonly type: number; readonly errorCode: number };

type Reader = (pp: ByteBuffer) => FinishReward[];

const SPIN_DONE = 2;

/** A count, then so many entries. */
const counted = <T>(pp: ByteBuffer, read: (pp: ByteBuffer) => T): T[] =>
	Array.from({ length: Math.min(pp.readInt(), pp.remaining) }, () => read(pp));

/** One amount for each of the kinds. */
const amounts = (pp: ByteBuffer, ...kinds: number[]): FinishReward[] =>
	kinds.map((type) => ({ type, value: pp.readInt() }));

const gained = (rewards: FinishReward[]) =>
	rewards.filter(({ value }) => value > 0);

const pairs: Reader = (pp) =>
	counted(pp, () => ({ type: pp.readInt(), value: Number(pp.readLongLong()) }));

const triple = (pp: ByteBuffer): FinishReward => ({
	type: pp.readInt(),
	value: pp.readUInt(),
	num: pp.readUInt(),
});

/** Adds up resources of one kind, and items of one kind and id. */
function merged(rewards: readonly FinishReward[]): FinishReward[] {
	const sums = new Map<string, FinishReward>();
	for (const reward of rewards) {
		const { type, value, num } = reward;
		const key = num === undefined ? `${type}` : `${type} ${value}`;
		const sum = sums.get(key);
		if (!sum) sums.set(key, { ...reward });
		else if (num === undefined) sum.value += value;
		else sum.num = (sum.num ?? 0) + num;
	}
	return [...sums.values()];
}

const jar: Reader = (pp) => {
	const count = pp.readInt();
	const prizes = app.staticData.hitTankJson.getRewardByState(pp.readInt());
	const won = Array.from(
		{ length: Math.min(count, pp.remaining) },
		() => prizes[pp.readInt()] ?? [],
	).flat();
	return merged(won.map(({ costType: type, value }) => ({ type, value })));
};

const eliteCamps: Reader = (pp) => {
	let military = 0;
	const rewards: FinishReward[] = [];
	const sweeps = counted(pp, () => ({
		card: pp.readInt(),
		merit: pp.readInt(),
		count: pp.readInt(),
	}));
	for (const { card, merit, count } of sweeps) {
		military += merit;
		if (count <= 0) continue;
		for (const {
			costType: type,
			value,
			minValue,
			maxValue,
		} of app.staticData.eliteCard.getItemById(card)?.Reward ?? [])
			if (type === Kind.MILITARY) military += minValue * count;
			else if (type === Kind.MATERIAL || type === Kind.REINFORCED)
				rewards.push({ type, value, num: maxValue * count });
			else {
				const sum = rewards.find((reward) => reward.type === type);
				if (sum) sum.value += minValue * count;
				else rewards.push({ type, value: minValue * count });
			}
	}
	return [...rewards, ...gained([{ type: Kind.MILITARY, value: military }])];
};

const READERS: Readonly<Record<number, Reader>> = {
	[Chore.LEVY]: (pp) => [
		...gained(amounts(pp, Kind.COIN, Kind.GOLD)),
		...pairs(pp),
	],
	[Chore.FARM]: (pp) => amounts(pp, Kind.FOOD),
	[Chore.PATROL]: (pp) => counted(pp, triple),
	[Chore.SPIN]: (pp) =>
		pp.readInt() === SPIN_DONE ? amounts(pp, Kind.COIN) : [],
	[Chore.SALARY]: (pp) =>
		gained(amounts(pp, Kind.COIN, Kind.ORANGE_JADE, Kind.GOLD)),
	[Chore.HUNT]: pairs,
	[Chore.INVEST]: pairs,
	[Chore.RICH]: pairs,
	[Chore.WORLD_BOSS]: pairs,
	[Chore.ARENA_REWARD]: pairs,
	[Chore.JAR]: jar,
	[Chore.SMELTING]: (pp) => {
		pp.readBytes(8); // two unused numbers
		return gained(amounts(pp, Kind.COIN));
	},
	[Chore.DELEGATE]: (pp) =>
		merged(
			counted(pp, () => {
				const reward = triple(pp);
				pp.readShort(); // unused
				return reward;
			}),
		),
	[Chore.PIRATE]: (pp) => {
		const item = () => ({
			type: Kind.EQUIPMENT,
			num: pp.readInt(),
			value: pp.readInt(),
		});
		return [
			...amounts(pp, Kind.COIN, Kind.MILITARY, Kind.SOULWILL),
			item(),
			item(),
		];
	},
	[Chore.TRAIL_TOWER]: (pp) => counted(pp, triple),
	[Chore.TAVERN_TALK]: (pp) => [
		...gained(
			amounts(
				pp,
				Kind.LEADERTAVERN,
				Kind.STRENGTHTAVERN,
				Kind.INTELLECTTAVERN,
				Kind.SOLDIERSTAVERN,
			),
		),
		...counted(pp, triple),
	],
	[Chore.ELITE_CAMP]: eliteCamps,
	[Chore.CITY_FIGHT]: (pp) => amounts(pp, Kind.EXPLOIT),
	[Chore.TRAVELING]: (pp) => merged(counted(pp, triple)),
	[Chore.BUY_FREE_ORDER]: (pp) => amounts(pp, Kind.ORDERS),
	[Chore.GET_REWARD]: (pp) => amounts(pp, Kind.ARMYSOUL),
	[Chore.ANCIENT_BATTLE]: (pp) =>
		amounts(pp, Kind.COIN, Kind.ORANGE_JADE, Kind.EXPLOIT),
};

/** Reads the report of a chore, which follows the declared fields. */
export function readFinishReport({
	ident: type,
	errCode,
	data_len,
	pp,
}: ReceivedRecord<typeof P.S_2_C_ASSISTANT_FINISH>): FinishRecord {
	if (errCode > 0) return { type, errorCode: errCode };
	pp.end = data_len + 2;
	return { type, rewards: READERS[type]?.(pp) ?? [] };
}
