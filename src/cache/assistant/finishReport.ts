/*
 * Turns the server's answer about a chore into a record that holds either an error code or a list
 * of rewards. `readFinishReport` bounds the buffer, and `rewardsOf` decodes it by the layout in
 * `CHORE_REPORTS` and hands the result to the function that `REWARDS` keeps under the same chore.
 * Those functions bring reports with different fields into the one shape of `FinishReward`, some
 * of them dropping empty amounts or adding up duplicates on the way.
 */
import {
	ASSISTANT_TYPE as Chore,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ByteBuffer } from "#network/ByteBuffer";
import type { ReceivedRecord } from "#network/Connection";
import {
	CHORE_REPORTS,
	type ReportedChore,
} from "#network/protocol/assistant_reports";
import type {
	Protocol as P,
	RecordOf,
	RecordType,
} from "#network/protocol/ProtocolBase";
import { decode } from "#network/RecordCodec";

/** `value` is the amount of a resource, or the id of an item of which there are `num`. */
export interface FinishReward {
	readonly type: number;
	value: number;
	num?: number;
}

/** What a chore has brought, or why it was refused; neither while the server hasn't answered. */
export type FinishRecord =
	| { readonly type: number; readonly rewards: readonly FinishReward[] }
	| { readonly type: number; readonly errorCode: number }
	| { readonly type: number; readonly isUnanswered: true };

/**
 * Derived from the chore's own layout, so a function in `REWARDS` can only use fields that its
 * report declares.
 */
type Report<C extends ReportedChore> = RecordOf<(typeof CHORE_REPORTS)[C]>;
type Rewards<C extends ReportedChore> = (
	report: Report<C>,
) => readonly FinishReward[];

const SPIN_DONE = 2;

/**
 * Drops amounts of 0 or less, so that the player isn't shown resources that didn't come.
 */
const gained = (rewards: readonly FinishReward[]) =>
	rewards.filter(({ value }) => value > 0);

/** Adds up resources of one kind, and items of one kind and id. */
function merged(rewards: readonly FinishReward[]): FinishReward[] {
	// Each sum starts as a copy, so adding to it leaves the rewards that were passed in unchanged.
	const sums = new Map<string, FinishReward>();
	for (const reward of rewards) {
		const { type, value, num } = reward;
		// Without `num` the value is an amount, so the type alone is the key; with it the value is
		// an id and belongs to the key. Two rewards of type 5 and id 101 with `num` 2 and 3 share
		// the key "5 101" and become one with 5, while a plain amount of type 5 stays apart under
		// "5".
		const key = num === undefined ? `${type}` : `${type} ${value}`;
		const sum = sums.get(key);
		if (!sum) sums.set(key, { ...reward });
		else if (num === undefined) sum.value += value;
		else sum.num = (sum.num ?? 0) + num;
	}
	// A map keeps the order of insertion, so the sums stand where their kind first appeared.
	return [...sums.values()];
}

/**
 * The prizes are positions on the board. One that is listed twice counts twice, and one without a
 * reward adds nothing.
 */
const jarPrizes: Rewards<typeof Chore.JAR> = ({ board, prizes }) => {
	const onBoard = app.staticData.hitTankJson.getRewardByState(board);
	const won = prizes.flatMap((position) => onBoard[position] ?? []);
	return merged(won.map(({ costType: type, value }) => ({ type, value })));
};

/**
 * Merit comes from two sources: each sweep's own, and the card's military reward times the count.
 * With merits of 10 and 20, counts of 3 and 0, and a card that gives 5, the total is 10 + 20 + 5 *
 * 3 = 45.
 */
const campPrizes: Rewards<typeof Chore.ELITE_CAMP> = ({ sweeps }) => {
	let military = 0;
	const rewards: FinishReward[] = [];
	for (const { card, merit, times: count } of sweeps) {
		military += merit;
		// The sweep's own merit has been added by now, so it counts even when the card gives
		// nothing.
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
				// Only plain amounts get here, so adding to a reward of the same type can't mix up
				// ids. Materials are pushed separately above and may appear more than once.
				const sum = rewards.find((reward) => reward.type === type);
				if (sum) sum.value += minValue * count;
				else rewards.push({ type, value: minValue * count });
			}
	}
	// Held back until all sweeps are added, so merit shows as one last entry, or not at all when
	// it is 0.
	return [...rewards, ...gained([{ type: Kind.MILITARY, value: military }])];
};

const listed = ({ goods }: { goods: FinishReward[] }) => goods;

/** What the player is shown of each report. */
const REWARDS: { readonly [C in ReportedChore]: Rewards<C> } = {
	// Only the two resources are filtered; the goods pass as they came.
	[Chore.LEVY]: ({ coin, gold, goods }) => [
		...gained([
			{ type: Kind.COIN, value: coin },
			{ type: Kind.GOLD, value: gold },
		]),
		...goods,
	],
	// Not filtered, so a harvest of 0 is still listed.
	[Chore.FARM]: ({ food }) => [{ type: Kind.FOOD, value: food }],
	[Chore.PATROL]: listed,
	// Any other result gives an empty list, whatever `coin` says.
	[Chore.SPIN]: ({ result, coin }) =>
		result === SPIN_DONE ? [{ type: Kind.COIN, value: coin }] : [],
	[Chore.SALARY]: ({ coin, orangeJade, gold }) =>
		gained([
			{ type: Kind.COIN, value: coin },
			{ type: Kind.ORANGE_JADE, value: orangeJade },
			{ type: Kind.GOLD, value: gold },
		]),
	[Chore.HUNT]: listed,
	[Chore.INVEST]: listed,
	[Chore.RICH]: listed,
	[Chore.WORLD_BOSS]: listed,
	[Chore.ARENA_REWARD]: listed,
	[Chore.JAR]: jarPrizes,
	[Chore.SMELTING]: ({ coin }) => gained([{ type: Kind.COIN, value: coin }]),
	[Chore.DELEGATE]: ({ goods }) =>
		merged(goods.map(({ type, value, num }) => ({ type, value, num }))),
	// For items the id goes into `value` and the count into `num`, as `FinishReward` demands.
	[Chore.PIRATE]: ({ coin, merit, soulWill, items }) => [
		{ type: Kind.COIN, value: coin },
		{ type: Kind.MILITARY, value: merit },
		{ type: Kind.SOULWILL, value: soulWill },
		...items.map(({ num, id }) => ({ type: Kind.EQUIPMENT, num, value: id })),
	],
	[Chore.TRAIL_TOWER]: listed,
	[Chore.TAVERN_TALK]: ({ leader, strength, intellect, soldiers, goods }) => [
		...gained([
			{ type: Kind.LEADERTAVERN, value: leader },
			{ type: Kind.STRENGTHTAVERN, value: strength },
			{ type: Kind.INTELLECTTAVERN, value: intellect },
			{ type: Kind.SOLDIERSTAVERN, value: soldiers },
		]),
		...goods,
	],
	[Chore.ELITE_CAMP]: campPrizes,
	[Chore.CITY_FIGHT]: ({ exploit }) => [{ type: Kind.EXPLOIT, value: exploit }],
	[Chore.TRAVELING]: ({ goods }) => merged(goods),
	[Chore.BUY_FREE_ORDER]: ({ orders }) => [
		{ type: Kind.ORDERS, value: orders },
	],
	[Chore.GET_REWARD]: ({ armySoul }) => [
		{ type: Kind.ARMYSOUL, value: armySoul },
	],
	[Chore.ANCIENT_BATTLE]: ({ coin, orangeJade, exploit }) => [
		{ type: Kind.COIN, value: coin },
		{ type: Kind.ORANGE_JADE, value: orangeJade },
		{ type: Kind.EXPLOIT, value: exploit },
	],
};

const isReported = (chore: number): chore is ReportedChore =>
	chore in CHORE_REPORTS;

/**
 * The cast holds because layout and function are picked by the same `chore`; changing one table
 * means changing the other.
 */
function rewardsOf<C extends ReportedChore>(
	chore: C,
	pp: ByteBuffer,
): readonly FinishReward[] {
	const layout: RecordType = CHORE_REPORTS[chore];
	return REWARDS[chore](decode(layout, pp) as Report<C>);
}

/** Reads the report of a chore, which follows the declared fields. */
export function readFinishReport({
	ident: type,
	errCode,
	data_len,
	pp,
}: ReceivedRecord<typeof P.S_2_C_ASSISTANT_FINISH>): FinishRecord {
	// A refusal returns before the buffer is touched.
	if (errCode > 0) return { type, errorCode: errCode };
	// Has to be set before decoding, which reads from this buffer; a `data_len` of 40 puts the end
	// at 42.
	pp.end = data_len + 2;
	// A chore without a layout still gives a record, with no rewards, and its bytes stay unread.
	return { type, rewards: isReported(type) ? rewardsOf(type, pp) : [] };
}
