/*
 * Runs the climb of the tower, from entering a floor to the reward for passing it. The climb kept
 * in the role's tower state counts beaten guards and losses, and attackNext moves it on, both for
 * the client's single attacks and for tryNextFloor, which plays a floor in one go. Passing a floor
 * raises the role's record and adds his report to the guides that others can watch. Floors already
 * passed can be rushed for their rewards without a fight.
 */
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { BuildEnum } from "#core/enum/BuildEnum";
import { GOLD_PAY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	CONTINUE_PRICE,
	type FloorReward,
	FREE_CONTINUES,
	GUARDS_A_FLOOR,
	INSPIRATION_MERIT,
	Inspiration,
	MOST_INSPIRATION,
	rewardsBelow,
} from "#rules/towerRules";
import { table, towerMap } from "#sandbox/content/pack";
import { TOP_FLOOR } from "#sandbox/content/tower";
import { type Army, strengthened } from "../../fight/Army";
import { fight } from "../../fight/fight";
import { foeArmy } from "../../fight/foes";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import { type Goods, goodsOf, servicePrice } from "../../goods";
import { rivalsNear } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { buildingLevel } from "../city";
import { meritFor } from "../gains";
import { armyOf } from "../generals/army";
import { storedReport } from "../reports";
import {
	type Climb,
	floorRanking,
	floorsPassed,
	type Guide,
	OPEN_LEVEL,
	tower,
} from "./tower";

const RANKED = 30;
const GUIDES_KEPT = 9;
/** Levels by which the sample lords who show the way are above the guards. */
const GUIDE_LEAD = 20;
/** An inspiration for merit may fail. */
const INSPIRATION_CHANCE = 0.6;
/** What a step of inspiration adds to attack or defence. */
const INSPIRATION_SHARE = 0.04;
const REFUSED = { ret: 1 };

const record = (role: Role) =>
	reply(P.S_2_C_LOAD_TRIALS_TOWER_INFO, {
		leftfreeRushNum: tower.of(role).rushes,
		curMaxLayerNo: floorsPassed(role),
		rankInfo: floorRanking(role.game)
			.slice(0, RANKED)
			.map(({ player, value }) => ({
				curPassNo: value,
				playerName: player.name,
				countryId: player.country,
			})),
	});

tower.on(P.C_2_S_LOAD_TRIALS_TOWER_INFO, record);

// Entering again starts the floor over, with no guards beaten and no inspirations.
tower.on(P.C_2_S_ENTER_TRIALS_TOWER, (role, { layerId: floor }) => {
	const isNext = floor === floorsPassed(role) + 1;
	return reply(
		P.S_2_C_ENTER_TRIALS_TOWER,
		isNext && enter(role) ? { ret: 0 } : REFUSED,
	);
});

tower.on(P.C_2_S_LEAVE_TRIALS_TOWER, (role) => {
	tower.of(role).climb = null;
	return reply(P.S_2_C_LEAVE_TRIALS_TOWER, { ret: 0 });
});

tower.on(P.C_2_S_ATTACK_TRIALS_TOWER_NPC, (role, { layerId, npcId }) => {
	const { climb } = tower.of(role);
	// Every answer counts as a fight, so there is none for a refusal.
	if (climb?.floor !== layerId) return undefined;
	// The guard's place in the list is compared with the number beaten. With one beaten, place 0
	// repeats a won answer, place 1 is the next fight, and place 2 is out of turn.
	const place = guardsOf(layerId).findIndex(({ ident }) => ident === npcId);
	if (place < 0 || place > climb.beaten) return undefined;
	// A client that has missed an answer gets it again.
	if (place === climb.beaten && !climb.isStopped) attackNext(role, climb);
	// Read after the fight, since a win has raised beaten by then. After a loss place equals
	// beaten, and a repeated request gets the same lost report until the role continues.
	const isWon = place < climb.beaten;
	const { battleReport } = climb;
	const result = reply(P.S_2_C_ATTACK_TRIALS_TOWER_NPC, {
		ret: Number(!isWon),
		battleReport,
	});
	// The floor's reward was gained in attackNext already; this just shows it.
	return isWon && place === GUARDS_A_FLOOR - 1
		? [
				result,
				reply(P.S_2_C_PASS_TRIALS_TOWER_LAYER, {
					layReward: rewardsOf(layerId),
				}),
			]
		: result;
});

tower.on(P.C_2_S_CONTINUE_RUSH_TOWER, (role) => {
	const { climb } = tower.of(role);
	// The loss that stopped the climb is counted already, so the first FREE_CONTINUES losses are
	// forgiven for nothing and later ones cost gold. A climb that isn't stopped goes on without
	// payment.
	const isPaid = climb?.isStopped && climb.losses > FREE_CONTINUES;
	if (!climb || (isPaid && !role.payGold(CONTINUE_PRICE)))
		return reply(P.S_2_C_CONTINUE_RUSH_TOWER, REFUSED);
	climb.isStopped = false;
	return reply(P.S_2_C_CONTINUE_RUSH_TOWER, { ret: 0 });
});

tower.on(P.C_2_S_TOWER_INSPIRE, (role, { inspireType }) => {
	const { climb } = tower.of(role);
	const isDone = climb && inspire(role, climb, inspireType);
	return reply(P.S_2_C_TOWER_INSPIRE, {
		...(isDone ? { ret: 0 } : REFUSED),
		atkVal: climb?.atkVal ?? 0,
		defVal: climb?.defVal ?? 0,
	});
});

tower.on(P.C_2_S_AUTORUSH_TOWER_EXCHANGE, (role, { layerId }) => {
	const layReward = rush(role, layerId);
	return reply(P.S_2_C_AUTORUSH_TOWER_EXCHANGE, {
		...(layReward ? { ret: 0 } : REFUSED),
		leftfreeRushNum: tower.of(role).rushes,
		layReward: layReward ?? [],
	});
});

tower.on(P.C_2_S_TOWER_NPC_GUIDE, ({ game }, { layerId, npcId }) => {
	const guideInfo =
		layerId >= 1 && layerId <= TOP_FLOOR ? guidesOf(game, layerId) : [];
	return reply(P.S_2_C_TOWER_NPC_GUIDE, { layerId, npcId, guideInfo });
});

export const canRush = (role: Role): boolean =>
	tower.of(role).rushes > 0 && floorsPassed(role) > 0;

/** Pays the floors up to this one once more; nothing when that can't be done. */
function rush(role: Role, floor: number): FloorReward[] | undefined {
	// The floor must be one that the role has passed, and a rush must be left.
	if (!canRush(role) || floor < 1 || floor > floorsPassed(role))
		return undefined;
	// The bound is one higher so that the chosen floor is paid too.
	const rewards = rewardsBelow(
		floor + 1,
		Object.values(table("TowerCfg").Layer),
		buildingLevel(role, BuildEnum.TRIALS_TOWER),
	);
	// One rush is used up, however many floors it pays.
	tower.of(role).rushes--;
	role.gain(...goodsOf(rewards));
	role.did("climb the tower", floor);
	return rewards;
}

/** Rushes all floors that are passed, and returns what they pay. */
export const rushAll = (role: Role): Goods[] =>
	goodsOf(rush(role, floorsPassed(role)) ?? []);

/** Tries the next floor once, with or without inspirations for merit, and returns what that brings. */
export function tryNextFloor(role: Role, isInspired: boolean): Goods[] {
	// This replaces a climb that the role may have under way.
	const climb = enter(role);
	if (!climb) return [];
	// Two values can rise to MOST_INSPIRATION each, hence twice as many tries. Failed ones count
	// as well, so the climb may begin below the maximum.
	for (let tries = 0; isInspired && tries < 2 * MOST_INSPIRATION; tries++)
		inspire(role, climb, Inspiration.NORMAL);
	const goods: Goods[] = [];
	// Each fight either beats a guard or stops the climb, so the loop comes to an end.
	while (!climb.isStopped && climb.beaten < GUARDS_A_FLOOR)
		goods.push(...attackNext(role, climb));
	tower.of(role).climb = null;
	return goods;
}

/** Begins with the floor above those passed; nothing when the role may not. */
function enter(role: Role): Climb | undefined {
	const floor = floorsPassed(role) + 1;
	if (role.level < OPEN_LEVEL || floor > TOP_FLOOR) return undefined;
	const climb = {
		floor,
		beaten: 0,
		losses: 0,
		isStopped: false,
		atkVal: 0,
		defVal: 0,
		battleReport: "",
	};
	// The stored climb and the returned one are the same object, so changes by the caller show in
	// the role's state.
	tower.of(role).climb = climb;
	return climb;
}

/** Raises attack or defence; an inspiration for merit may fail. */
function inspire(role: Role, climb: Climb, type: number): boolean {
	const { dice } = role.game;
	const isGold = type === Inspiration.GOLD;
	// Whatever isn't the gold type is treated as an inspiration for merit.
	const price = isGold
		? { type: Kind.GOLD, num: servicePrice(GOLD_PAY_TYPE.TOWER_INSPIRE) }
		: { type: Kind.MILITARY, num: INSPIRATION_MERIT };
	// The side is drawn before payment, so nothing is charged when both values are at their
	// maximum.
	const side = dice.pick(
		(["atkVal", "defVal"] as const).filter(
			(one) => climb[one] < MOST_INSPIRATION,
		),
	);
	if (!side || !role.pay(price)) return false;
	// The merit is spent by now, also when the inspiration fails. One for gold succeeds without a
	// draw.
	if (!isGold && !dice.chance(INSPIRATION_CHANCE)) return false;
	climb[side]++;
	return true;
}

/**
 * The order of this list is the order of the fights: climb.beaten is the index of the next guard.
 */
const guardsOf = (floor: number) => Object.values(towerMap(floor).Object);

const rewardsOf = (floor: number) => [
	...(table("TowerCfg").Layer[floor]?.Reward ?? []),
];

/** Only a role is paid. */
function fightGuard(
	game: Game,
	army: Army,
	floor: number,
	place: number,
	role?: Role,
) {
	const guard = guardsOf(floor)[place];
	const troop = guard && towerMap(floor).Troop[guard.troops];
	if (!troop) throw new Error(`floor ${floor} has no guard ${place}`);
	const merit = role ? [meritFor(role, guard.baseMerit)] : [];
	return fight(game, army, foeArmy(troop), {
		fieldType: ReportFieldTypeEnum.PVE_TRIALS_TOWER,
		instanceId: floor,
		npcId: guard.ident,
		rewards: ({ isWon }) => (isWon ? merit : []),
	});
}

/** Returns what a win brings. */
function attackNext(role: Role, climb: Climb): Goods[] {
	// Inspirations strengthen the army for this fight alone: five steps of attack make a factor of
	// 1 + 0.04 * 5 = 1.2.
	const army = strengthened(
		armyOf(role),
		1 + INSPIRATION_SHARE * climb.atkVal,
		1 + INSPIRATION_SHARE * climb.defVal,
	);
	const fought = fightGuard(role.game, army, climb.floor, climb.beaten, role);
	// Kept for a loss too, because the answer to the client reads the report from the climb.
	climb.battleReport = fought.reportId;
	if (!fought.isWon) {
		climb.losses++;
		climb.isStopped = true;
		role.did("lose in the tower");
		return [];
	}
	// Counted up before the comparison, so the win over the last guard passes the floor.
	const isPassed = ++climb.beaten === GUARDS_A_FLOOR;
	const goods = [
		...fought.rewards,
		...(isPassed ? goodsOf(rewardsOf(climb.floor)) : []),
	];
	// The goods are credited here. Callers get them to show and must not give them out again.
	role.gain(...goods);
	if (isPassed) passFloor(role, climb);
	return goods;
}

function passFloor(role: Role, { floor, battleReport }: Climb): void {
	tower.of(role).passed = floor;
	role.did("climb the tower");
	const { guides } = tower.ofAll(role.game);
	const own = { playerName: role.name, countryId: role.country, battleReport };
	// The newest win comes first, and the oldest drops out beyond GUIDES_KEPT.
	guides[floor] = [own, ...(guides[floor] ?? [])].slice(0, GUIDES_KEPT);
}

/** Wins whose reports are still stored. Without any, sample lords fight the floor. */
function guidesOf(game: Game, floor: number): Guide[] {
	const { guides } = tower.ofAll(game);
	// A guide is of use only while its report can still be replayed.
	const kept = (guides[floor] ?? []).filter(({ battleReport }) =>
		storedReport(game, battleReport),
	);
	if (kept.length) return kept;
	// The results are stored, so the sample fights aren't repeated while one of their reports is
	// kept. For a first guard of level 30, lords near level 50 are asked.
	guides[floor] = rivalsNear(
		(guardsOf(floor)[0]?.level ?? 0) + GUIDE_LEAD,
		GUIDES_KEPT,
	).flatMap((lord) => {
		// They fight just the last guard of the floor, and losers are left out. If all lose, the
		// list stays empty and the next request tries again.
		const { isWon, reportId } = fightGuard(
			game,
			playerArmy(lord),
			floor,
			GUARDS_A_FLOOR - 1,
		);
		return isWon
			? [
					{
						playerName: lord.name,
						countryId: lord.country,
						battleReport: reportId,
					},
				]
			: [];
	});
	return guides[floor];
}
