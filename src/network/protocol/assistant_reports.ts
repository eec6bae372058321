/*
 * Maps each chore id to the record layout of its report, so the bytes behind the finish message
 * can be read by the chore's ident. Fields stand in wire order, and those named unused still hold
 * their place, so dropping one would shift what follows. A list is counted by a size field or a
 * fixed number; the jar's prizes name theirs because board stands between.
 */
import { ASSISTANT_TYPE as Chore } from "#core/enum/TypeEnum";
import {
	DT_INT,
	DT_MONEY,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	type RecordType,
	size,
} from "./ProtocolBase";

/**
 * Left as plain fields, not nested, so that the levy report can spread them after its own coin and
 * gold.
 */
const gained = {
	count: size(DT_INT),
	goods: list(nested({ type: DT_INT, value: DT_MONEY })),
};

/** `value` is the id of an item of which there are `num`, or the amount of anything else. */
const item = { type: DT_INT, value: DT_UINT, num: DT_UINT };

/**
 * The tavern talk spreads these between its own fields; delegate needs its own list because its
 * entries end in an extra short.
 */
const items = { count: size(DT_INT), goods: list(nested(item)) };

/** What the assistant's finished chores report, behind `S_2_C_ASSISTANT_FINISH`. Chores without a row report nothing. */
export const CHORE_REPORTS = {
	[Chore.LEVY]: nested({ coin: DT_INT, gold: DT_INT, ...gained }),
	[Chore.FARM]: nested({ food: DT_INT, unused: DT_INT }),
	[Chore.PATROL]: nested(items),
	[Chore.SPIN]: nested({ result: DT_INT, coin: DT_INT }),
	[Chore.SALARY]: nested({ coin: DT_INT, orangeJade: DT_INT, gold: DT_INT }),
	[Chore.HUNT]: nested(gained),
	[Chore.INVEST]: nested(gained),
	[Chore.RICH]: nested(gained),
	[Chore.WORLD_BOSS]: nested(gained),
	[Chore.ARENA_REWARD]: nested(gained),
	[Chore.JAR]: nested({
		count: size(DT_INT),
		board: DT_INT,
		prizes: list(DT_INT, "count"),
	}),
	[Chore.SMELTING]: nested({ unused: list(DT_INT, 2), coin: DT_INT }),
	[Chore.DELEGATE]: nested({
		count: size(DT_INT),
		goods: list(nested({ ...item, unused: DT_SHORT })),
	}),
	[Chore.PIRATE]: nested({
		coin: DT_INT,
		merit: DT_INT,
		soulWill: DT_INT,
		items: list(nested({ num: DT_INT, id: DT_INT }), 2),
	}),
	[Chore.TRAIL_TOWER]: nested(items),
	[Chore.TAVERN_TALK]: nested({
		leader: DT_INT,
		strength: DT_INT,
		intellect: DT_INT,
		soldiers: DT_INT,
		...items,
		unusedCount: size(DT_INT),
		unused: list(DT_INT),
	}),
	[Chore.ELITE_CAMP]: nested({
		count: size(DT_INT),
		sweeps: list(nested({ card: DT_INT, merit: DT_INT, times: DT_INT })),
	}),
	[Chore.CITY_FIGHT]: nested({ exploit: DT_INT }),
	[Chore.TRAVELING]: nested(items),
	[Chore.BUY_FREE_ORDER]: nested({ orders: DT_INT }),
	[Chore.GET_REWARD]: nested({ armySoul: DT_INT }),
	[Chore.ANCIENT_BATTLE]: nested({
		coin: DT_INT,
		orangeJade: DT_INT,
		exploit: DT_INT,
	}),
} satisfies Readonly<Record<number, RecordType>>;

/**
 * Stays a union of the listed ids because satisfies checks the table without widening its keys to
 * number.
 */
export type ReportedChore = keyof typeof CHORE_REPORTS;
