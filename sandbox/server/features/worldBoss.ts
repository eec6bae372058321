/*
 * Runs the daily fight against a world boss for roles of level 220 and up. Single attacks, the
 * sweep and `fightBoss` all end in `attackBoss`, which fights once, uses up one attack and adds
 * the boss's losses to the day's `hurt`. That total then decides which achievement rewards
 * `drawAchievement` pays and where `records` ranks the role. Refused requests return undefined and
 * so change nothing.
 */
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	BOSS_ATTACK_PRICES,
	BOSS_ATTACKS_BOUGHT,
	BOSS_IS_OPEN,
	BOSS_SWEEP_VIP,
	damageGoal,
} from "#rules/worldBossRules";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../Feature";
import type { Army } from "../fight/Army";
import { bossArmy } from "../fight/bossArmy";
import { fight } from "../fight/fight";
import type { Game } from "../Game";
import { type Goods, goodsOf } from "../goods";
import { everybody, type Player, rankIn, ranking } from "../players";
import { type Reply, reply } from "../Reply";
import type { Role } from "../Role";
import { addToDailyRecord, dailyRecord } from "./daily/record";
import { armyOf } from "./generals/army";
import { serverNameOf } from "./reports";

const OPEN_LEVEL = 220;
const FREE_ATTACKS = 5;
/**
 * The boss has this many again at the start of every attack; the damage adds up only in the role's
 * `hurt`.
 */
const SOLDIERS = 100_000_000;
const ROUNDS = 10;
/** What a sample lord does to the boss in a day, at most, for each point of his level. */
const RIVAL_DAMAGE = 20_000;

/** The boss is open at every hour; damage and rewards begin anew each day. His fights cost no soldiers. */
export const worldBoss = new Feature("world boss", {
	fresh: () => ({
		/** The army that sweeps; without one, the present army does. */
		saved: null as Army | null,
	}),
	today: () => ({
		left: FREE_ATTACKS,
		purchases: 0,
		hurt: 0,
		sweeps: 0,
		drawn: [] as number[],
	}),
});

const isOpenTo = ({ level }: { level: number }) => level >= OPEN_LEVEL;

/**
 * Level 220 gives 2 and level 350 gives 3. This sets the damage goals and the level shown, while
 * the fight itself takes the role's own level.
 */
const bossLevelFor = (role: Role) => Math.max(1, Math.floor(role.level / 100));

function bossOf({ day }: Game) {
	const rows = Object.values(table("WorldBoss").WorldBoss);
	// The rows take turns by day, so everybody in a game meets the same boss. With an empty table
	// the index is NaN, which finds no row and leads to the error below.
	const row = rows[day % rows.length];
	if (!row) throw new Error("there is no world boss");
	return row;
}

addToDailyRecord((role) =>
	isOpenTo(role)
		? {
				world_boss_state: BOSS_IS_OPEN,
				world_boss_hit_left_time: worldBoss.of(role).left,
			}
		: {},
);

worldBoss.on(P.C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD, records);

worldBoss.on(P.C_2_S_CROSS_SERVER_WORLD_BOSS_LEAVE, () => undefined);

// The client takes every answer for a success, so refusals get none.
worldBoss.on(P.C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK, (role) => {
	if (!bossAttacksLeft(role)) return undefined;
	// The attack must come before `dailyRecord`, which reports how many are left.
	const battle_report_id = attackBoss(role, armyOf(role));
	return [
		reply(P.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE, { battle_report_id }),
		dailyRecord(role),
	];
});

worldBoss.on(P.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, (role) => {
	const state = worldBoss.of(role);
	const num = BOSS_ATTACK_PRICES[state.purchases];
	// Payment stands last, so that nobody pays for a refused purchase. Past the end of the price
	// list `num` is undefined, which ends the day's purchases.
	if (!isOpenTo(role) || !num || !role.payGold(num)) return undefined;
	state.left += BOSS_ATTACKS_BOUGHT;
	return [
		reply(P.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, {
			buy_times: ++state.purchases,
		}),
		dailyRecord(role),
	];
});

worldBoss.on(P.C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK, (role) => {
	const state = worldBoss.of(role);
	// Needs some damage done today, and works once a day. As `hurt` grows only through attacks,
	// this also keeps out roles for whom the boss is still closed.
	if (role.saved.vip < BOSS_SWEEP_VIP || !state.hurt || state.sweeps)
		return undefined;
	state.sweeps++;
	// As often as he may attack today, and he still may.
	const { left } = state;
	// `attackBoss` counts `left` down, so the day's full allowance is lent to it here: after two
	// purchases, 5 plus twice `BOSS_ATTACKS_BOUGHT`. The real number is put back after the loop.
	state.left = FREE_ATTACKS + BOSS_ATTACKS_BOUGHT * state.purchases;
	while (state.left) attackBoss(role, state.saved ?? armyOf(role));
	state.left = left;
	return [
		reply(P.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK, { hurt: state.hurt }),
		...records(role),
		dailyRecord(role),
	];
});

worldBoss.on(P.C_2_S_CROSS_SERVER_WORLD_BOSS_SAVE, (role) => {
	// Kept beside the daily state, so the choice outlasts the day. Later changes to the role's
	// generals reach the sweep only after saving again.
	worldBoss.of(role).saved = armyOf(role);
	return reply(P.S_2_C_CROSS_SERVER_WORLD_BOSS_SAVE, {});
});

worldBoss.on(
	P.C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD,
	(role, { ident }) =>
		drawAchievement(role, ident) &&
		reply(P.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, { ident }),
);

/** Pays the reward for some damage and returns it; nothing before it is done, or a second time. */
function drawAchievement(role: Role, ident: number): Goods[] | undefined {
	// `drawn` is the array of the state itself, so the push below is what bars a second payment.
	const { hurt, drawn } = worldBoss.of(role);
	const row = table("WorldBossAchieveReward").WorldBossAchieveReward[ident];
	if (
		!row ||
		drawn.includes(ident) ||
		hurt <= damageGoal(row, bossLevelFor(role))
	)
		return undefined;
	// A row without a reward gives an empty list, which is still truthy: the client gets its
	// answer, and the row counts as drawn.
	const goods = goodsOf(row.Reward ?? []);
	drawn.push(ident);
	role.gain(...goods);
	return goods;
}

export const bossAttacksLeft = (role: Role): number =>
	isOpenTo(role) ? worldBoss.of(role).left : 0;

/** Makes the attacks that are left, and returns the rewards that they have earned. */
export function fightBoss(role: Role): Goods[] {
	// Ends because each attack lowers `left` by one. The army is built anew for each of them.
	while (bossAttacksLeft(role)) attackBoss(role, armyOf(role));
	// Tries every row; those not reached or already drawn add nothing to the list.
	const rewards = Object.values(
		table("WorldBossAchieveReward").WorldBossAchieveReward,
	).flatMap(({ ident }) => drawAchievement(role, ident) ?? []);
	role.sendAll([...records(role), dailyRecord(role)]);
	return rewards;
}

/** Returns the report's id. */
function attackBoss(role: Role, army: Army): string {
	const state = worldBoss.of(role);
	const boss = bossArmy({
		...bossOf(role.game),
		level: role.level,
		soldiers: SOLDIERS,
	});
	const { defender, reportId } = fight(role.game, army, boss, {
		fieldType: ReportFieldTypeEnum.PVE_WORLD_BOSS,
		mostRounds: ROUNDS,
	});
	// Not checked here: callers must make sure that an attack is left, since a count below zero
	// would keep their loops running.
	state.left--;
	state.hurt += defender.lost;
	role.did("fight the world boss");
	return reportId;
}

function records(role: Role): Reply[] {
	// Sample lords have no role, so their damage is worked out from the day, their id and their
	// level instead of being stored. At level 300 it lies between 600,000 and 6,000,000.
	const { game } = role;
	const { purchases, hurt, drawn, sweeps } = worldBoss.of(role);
	const damageOf = (player: Player) =>
		player.role
			? worldBoss.of(player.role).hurt
			: Math.round(
					new Dice(`boss ${game.day} ${player.id}`).between(0.1, 1) *
						RIVAL_DAMAGE *
						player.level,
				);
	// Players below the opening level and those without damage don't appear in the ranking.
	const places = ranking(everybody(game).filter(isOpenTo), damageOf).filter(
		({ value }) => value > 0,
	);
	const server_name = serverNameOf(game);
	return [
		reply(P.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO, {
			buy_times: purchases,
			hurt,
			max_hurt: hurt,
			reward_ident: [...drawn],
			auto_attack: sweeps,
		}),
		reply(P.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO, {
			id: bossOf(game).ident,
			level: bossLevelFor(role),
		}),
		reply(P.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO, {
			self_rank: rankIn(places, role.id),
			rank_ary: places.map(({ player, value }) => ({
				name: player.name,
				server_name,
				hurt: value,
			})),
		}),
	];
}

/**
 * Adds the deed's name to the known ones, so that `role.did` accepts it in `attackBoss`.
 */
declare module "#sandbox/server/deeds" {
	interface Deeds {
		"fight the world boss": true;
	}
}
