/*
 * Lets the assistant do a role's routine tasks by calling the features that own them. The client
 * first asks which chores can run, then finishes them one at a time, with the options of each as
 * raw bytes. `CHORES` pairs a check with a run for each chore, and the run reads its options and
 * returns a plain report. The finish handler encodes that report by the layout for the chore and
 * appends it to the answer. Options are read in sequence from one buffer, so the order of the
 * reads is part of the protocol.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { AppointType } from "#core/enum/AppointEnum";
import { TAVERN_NPC_TYPE } from "#core/enum/TavernEnum";
import { ASSISTANT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ByteBuffer } from "#network/ByteBuffer";
import {
	CHORE_REPORTS,
	type ReportedChore,
} from "#network/protocol/assistant_reports";
import {
	Protocol as P,
	type RecordType,
	type ValuesOf,
} from "#network/protocol/ProtocolBase";
import { encode } from "#network/RecordCodec";
import { Formula } from "#rules/Formula";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { hasBit } from "../activities/rewards";
import { exploreAll, mayExplore } from "../ancient/layers";
import { elite, sweepElite } from "../campaigns/elite";
import { hasFreeTalks, talkForFree } from "../confidants/talks";
import {
	arenaRewardsWaiting,
	drawArenaRewards,
} from "../contests/arena/rewards";
import { drawSalary, isSalaryDrawn } from "../contests/nobility";
import { coolDownList, waitOf } from "../coolDowns";
import { preyOf, robAll } from "../estate/seaTrade";
import * as tavern from "../estate/tavern";
import { canHarvest, harvestFarm } from "../farm";
import { buyOrders, ORDERS_AT_ONCE, orders } from "../orders";
import { meet, patrolRecord, walkers } from "../patrols";
import { drawFree, freeDrawsLeft } from "../store/draws";
import { canRush, rushAll, tryNextFloor } from "../tower/floors";
import { bossAttacksLeft, fightBoss } from "../worldBoss";
import { amountOf, amounts, items } from "./choreReports";
import { huntAll, hunting } from "./hunting";
import { invest } from "./investing";
import { jars, smashFreeJars } from "./jars";

/** The code of a chore that can't run. */
const REFUSED = 1;
/** Bytes of a report before its tail, less the two that its size leaves out. */
const HEAD_BYTES = 12;

const NO_ITEM = { num: 0, id: 0 };
/**
 * Used both for the check and for the robbing, so the two agree on what counts as prey.
 */
const LOOT: readonly number[] = [Kind.COIN, Kind.MILITARY, Kind.SOULWILL];
/**
 * These have fields of their own in the tavern report; the other gifts are listed as items.
 */
const POINTS: readonly number[] = [
	Kind.LEADERTAVERN,
	Kind.STRENGTHTAVERN,
	Kind.INTELLECTTAVERN,
	Kind.SOLDIERSTAVERN,
];

/**
 * The order matters: the request's bits for these follow directly after those of the hermits.
 */
const SPECIAL_GUESTS = [
	CommonConfig.SPECIAL_GENERAL,
	CommonConfig.SPECIAL_DIALOG_NPC,
	CommonConfig.SPECIAL_DIALOG_NPC_GM,
];
/** The tower's option for a further floor with inspirations; 1 is one without. */
const INSPIRED = 2;

/** What the assistant does for a role, at the same costs and limits as by hand. */
interface Chore<Report> {
	/**
	 * Is also asked right before a run, so it should change nothing.
	 */
	canRun(role: Role): boolean;
	/** Reads its options and returns its report; nothing when it is refused. */
	run(role: Role, options: ByteBuffer): Report | undefined;
}

/**
 * A chore with a layout must return just the values which that layout encodes; one without may
 * return any object, as a mere sign of success.
 */
type ReportOf<C> = C extends ReportedChore
	? ValuesOf<(typeof CHORE_REPORTS)[C]>
	: object;
type Chores = {
	readonly [C in (typeof ASSISTANT_TYPE)[keyof typeof ASSISTANT_TYPE]]?: Chore<
		ReportOf<C>
	>;
};

/** The tiers of draws, by their bit in the request. */
const TIERS = [
	AppointType.BT_SILVER,
	AppointType.BT_GOLD,
	AppointType.BT_FINAL,
];

/**
 * Bits 0 to 2 follow the order of `TIERS`: a value of 5 asks for silver and final. No prize at all
 * counts as a refusal.
 */
function drawAllFree(role: Role, options: ByteBuffer) {
	const bits = options.readUInt();
	const prizes = TIERS.filter((_, bit) => hasBit(bits, bit)).flatMap((tier) =>
		drawFree(role, tier),
	);
	if (!prizes.length) return undefined;
	return {
		goods: prizes.map(({ type, id = 0, num }) => ({
			type,
			value: id,
			num,
			unused: 0,
		})),
	};
}

/** Spreads the attacks that are left over the camps asked for. */
function sweepCamps(role: Role, options: ByteBuffer) {
	const { cleared, left } = elite.of(role);
	// The first number is the count of camps. It is limited by the integers that remain in the
	// buffer, so a count that is too high doesn't read past the end.
	const asked = Array.from(
		{ length: Math.min(options.readInt(), options.remaining / 4) },
		() => options.readInt(),
	);
	// Filtering the cleared camps, rather than the request, drops unknown camps and repeated ones.
	const camps = cleared.filter((ident) => asked.includes(ident));
	const sweeps = camps.flatMap((card, i) => {
		// The shares differ by one at most and add up to what is left: 7 attacks over 3 camps make
		// 3, 2 and 2. With fewer attacks than camps the last ones get 0. `left` was read before
		// the first sweep, so the shares don't shift on the way.
		const times = Math.ceil((left - i) / camps.length);
		return sweepElite(role, card, times) ? [{ card, merit: 0, times }] : [];
	});
	return sweeps.length ? { sweeps } : undefined;
}

/** One bit for each hermit, then for the special guests. */
function talkInTavern(role: Role, options: ByteBuffer) {
	// These three reads must stay in this order, since each one moves the buffer on.
	const generals = options.readInt() !== 0;
	const bits = options.readUInt();
	const pays = options.readInt() !== 0;
	const hermits = Object.values(table("NPCDialog").Dialog)
		.filter(({ npcType }) => npcType === TAVERN_NPC_TYPE.GOD)
		.map(({ ident }) => ident);
	// The place in this joined list is the number of the bit, so a change in the hermits' order
	// would make requests pick other guests.
	const sought = [...hermits, ...SPECIAL_GUESTS].filter((_, bit) =>
		hasBit(bits, bit),
	);
	// Generals are chosen as a group by their flag, the others one by one by their id.
	const gifts = tavern.talkByItself(
		role,
		({ npcId, npcType }) =>
			npcType === TAVERN_NPC_TYPE.GENERAL ? generals : sought.includes(npcId),
		pays,
	);
	const others = gifts.filter(({ type }) => !POINTS.includes(type));
	return {
		leader: amountOf(gifts, Kind.LEADERTAVERN),
		strength: amountOf(gifts, Kind.STRENGTHTAVERN),
		intellect: amountOf(gifts, Kind.INTELLECTTAVERN),
		soldiers: amountOf(gifts, Kind.SOLDIERSTAVERN),
		...items(others),
		unused: [],
	};
}

/** Chores that have no row here can't run. */
const CHORES: Chores = {
	[ASSISTANT_TYPE.FARM]: {
		canRun: canHarvest,
		run(role) {
			// The harvest's own result goes to the client, so the report takes the food from the
			// difference in the role's stock.
			const food = role.amount(Kind.FOOD);
			role.sendAll(harvestFarm(role));
			return { food: role.amount(Kind.FOOD) - food, unused: 0 };
		},
	},
	[ASSISTANT_TYPE.PATROL]: {
		canRun: (role) => walkers(role).length > 0,
		run(role) {
			// A meeting that yields nothing adds no goods and doesn't stop the rest.
			const goods = walkers(role).flatMap((ident) => meet(role, ident) ?? []);
			role.sendAll(patrolRecord(role));
			return items(goods);
		},
	},
	[ASSISTANT_TYPE.HUNT]: {
		canRun: (role) => hunting.of(role).left > 0,
		run: (role, options) => amounts(huntAll(role, options.readInt() !== 0)),
	},
	[ASSISTANT_TYPE.JAR]: {
		canRun: (role) => jars.of(role).hitCount > 0,
		run(role, options) {
			const board = options.readInt();
			const prizes = smashFreeJars(role, board);
			// The report counts the boards from 1.
			return prizes && { board: board + 1, prizes };
		},
	},
	[ASSISTANT_TYPE.BUY_FREE_ORDER]: {
		// Runs while the next purchase costs nothing, so the assistant doesn't spend gold on
		// orders.
		canRun: (role) => Formula.getBuyOrderCost(orders.of(role).bought) === 0,
		run(role) {
			role.sendAll(buyOrders(role));
			return { orders: ORDERS_AT_ONCE };
		},
	},
	[ASSISTANT_TYPE.DELEGATE]: {
		canRun: (role) => TIERS.some((tier) => freeDrawsLeft(role, tier) > 0),
		run: drawAllFree,
	},
	[ASSISTANT_TYPE.ELITE_CAMP]: {
		canRun: (role) =>
			elite.of(role).left > 0 && elite.of(role).cleared.length > 0,
		run: sweepCamps,
	},
	[ASSISTANT_TYPE.INVEST]: {
		canRun: (role) => !waitOf(role, "invest_cd_time"),
		run(role, options) {
			// Arguments are evaluated from left to right, so the two options are read in the order
			// in which they were sent.
			const gained = invest(role, options.readInt(), options.readInt());
			// Sent even when the investment is refused, so the client sees the waits as they now
			// stand.
			role.sendAll(coolDownList(role));
			return gained && amounts([gained]);
		},
	},
	[ASSISTANT_TYPE.SALARY]: {
		canRun: (role) => !isSalaryDrawn(role),
		run(role) {
			const salary = drawSalary(role) ?? [];
			return {
				coin: amountOf(salary, Kind.COIN),
				orangeJade: amountOf(salary, Kind.ORANGE_JADE),
				gold: amountOf(salary, Kind.GOLD),
			};
		},
	},
	[ASSISTANT_TYPE.PIRATE]: {
		canRun: (role) => preyOf(role, LOOT).length > 0,
		run(role, options) {
			const loot = robAll(role, LOOT, options.readInt() !== 0);
			if (!loot.length) return undefined;
			return {
				coin: amountOf(loot, Kind.COIN),
				merit: amountOf(loot, Kind.MILITARY),
				soulWill: amountOf(loot, Kind.SOULWILL),
				items: [NO_ITEM, NO_ITEM],
			};
		},
	},
	[ASSISTANT_TYPE.TRAIL_TOWER]: {
		canRun: canRush,
		run(role, options) {
			const climbs = options.readUInt();
			const rewards = rushAll(role);
			// 0 stops after the floors that can be rushed, 1 tries one more floor without
			// inspirations and 2 tries it with them.
			if (climbs) rewards.push(...tryNextFloor(role, climbs === INSPIRED));
			return items(rewards);
		},
	},
	[ASSISTANT_TYPE.TAVERN_TALK]: {
		canRun: tavern.hasFreeTalks,
		run: talkInTavern,
	},
	[ASSISTANT_TYPE.CONFIDANT_TALK]: {
		canRun: hasFreeTalks,
		run(role) {
			talkForFree(role);
			// An empty object still counts as a report; undefined would tell the client that the
			// chore was refused.
			return {};
		},
	},
	[ASSISTANT_TYPE.WORLD_BOSS]: {
		canRun: (role) => bossAttacksLeft(role) > 0,
		run: (role) => amounts(fightBoss(role)),
	},
	[ASSISTANT_TYPE.ARENA_REWARD]: {
		canRun: (role) => arenaRewardsWaiting(role) > 0,
		run: (role) => amounts(drawArenaRewards(role)),
	},
	[ASSISTANT_TYPE.ANCIENT_BATTLE]: {
		canRun: mayExplore,
		run(role) {
			// Exploring hands back no list here, so the gains are measured as the stock afterwards
			// less the stock before: 500 coins that become 800 are reported as 300.
			const owned = () => ({
				coin: role.amount(Kind.COIN),
				orangeJade: role.amount(Kind.ORANGE_JADE),
				exploit: role.amount(Kind.EXPLOIT),
			});
			const before = owned();
			exploreAll(role);
			const after = owned();
			return {
				coin: after.coin - before.coin,
				orangeJade: after.orangeJade - before.orangeJade,
				exploit: after.exploit - before.exploit,
			};
		},
	},
};

/**
 * The ident comes from the client and may be any number, hence the wider type and the possible
 * undefined.
 */
const choreOf = (ident: number): Chore<object> | undefined =>
	(CHORES as Readonly<Record<number, Chore<object>>>)[ident];

const layoutOf = (ident: number): RecordType | undefined =>
	(CHORE_REPORTS as Readonly<Record<number, RecordType>>)[ident];

function canRun(role: Role, ident: number): boolean {
	// Without a row the level becomes NaN, and comparing with it gives false, so an unknown chore
	// can't run.
	const level = table("Types").Assistant[0]?.Type[ident]?.level;
	return role.level >= Number(level) && (choreOf(ident)?.canRun(role) ?? false);
}

/** The assistant's runs. */
export const chores = new Feature("chores");

chores.on(P.C_2_S_ASSISTANT_EXECUTABLE_INFO, (role, { ids }) =>
	reply(P.S_2_C_ASSISTANT_EXECUTABLE_INFO, {
		err: 0,
		errCodes: ids.map((ident) => (canRun(role, ident) ? 0 : REFUSED)),
	}),
);

// The check is made again here, because the role may have changed since the client asked what can
// run.
chores.on(P.C_2_S_ASSISTANT_FINISH, (role, { ident, pp }) => {
	const report = canRun(role, ident)
		? choreOf(ident)?.run(role, pp)
		: undefined;
	const layout = layoutOf(ident);
	const tail = new ByteBuffer();
	// A refused chore, or one without a layout, leaves the tail empty.
	if (report && layout) encode(layout, { ...report }, tail);
	const values = {
		ident,
		errCode: report ? 0 : REFUSED,
		data_len: HEAD_BYTES + tail.rest.length,
	};
	return reply(P.S_2_C_ASSISTANT_FINISH, values, tail.rest);
});
