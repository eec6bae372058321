/*
 * Runs sea trade voyages: a role pays for goods and sails, others speed its ship up or rob it, and
 * what is left of the cargo is turned into goods on arrival. All ships, those of roles and of
 * rivals, lie in one fleet shared by the game, while the daily allowances belong to each role.
 * Ships have no state of their own beyond timestamps; land takes out those whose time has passed
 * and pays their owners. Robberies asked for by a role and attacks started by the timer both end
 * in raid, which fights, lightens the ship and tells both sides.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { BuildEnum } from "#core/enum/BuildEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { ByteBuffer } from "#network/ByteBuffer";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SeaShip } from "#network/protocol/sea_trade";
import { encode } from "#network/RecordCodec";
import {
	DOWNWIND_PRICE,
	SEA_SLOTS,
	SEA_TRADE_LEVEL,
	speedUpReward,
} from "#rules/seaTradeRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { type Army, strengthened } from "../../fight/Army";
import { fight } from "../../fight/fight";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import { secondsUntil } from "../../gameTime";
import type { Goods } from "../../goods";
import { findPlayer, type Player, playerOf, rivals } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { buildingLevel } from "../city";
import { legionNavyBonus } from "../season/legions";
import { navyBonus } from "./technologies";

interface Load {
	/**
	 * A row of SeaTradeGoods, not a kind of goods; yieldOf turns it into the kind that the owner
	 * or a robber receives.
	 */
	readonly goodId: number;
	/**
	 * Goes down by one step with each successful robbery, so it may reach 0 while the ship is
	 * still at sea.
	 */
	goodNums: number;
}

/** Times are the server's. */
interface Voyage {
	readonly owner: number;
	readonly loads: Load[];
	/**
	 * Speed-ups move this earlier; the ship stays in the fleet until land finds that the time has
	 * passed.
	 */
	arrives: number;
	protectedUntil: number;
	speedUps: number;
	/** When a rival will attack it; 0 for never. */
	raidAt: number;
}

/**
 * Goods are loaded, priced and robbed in whole steps; the maximum applies to a single load, not to
 * the ship.
 */
const { SEA_TRADE_GOOD_ADD_STEP: STEP, SEA_TRADE_GOOD_MAX_NUM } = CommonConfig;
/** Seconds. */
const VOYAGE = 360;
const PROTECTION = 120;
const SPEED_UP = 30;
const MOST_SPEED_UPS = 3;
const RAID_CHANCE = 1 / 3;
const RIVAL_SHIPS = 12;

const Start = { SAILED: 0, AT_SEA: 1, REFUSED: 2 };
const SpeedUp = { DONE: 0, NONE_LEFT: 2, ENOUGH: 3, GONE: 4 };
const Rob = { FOUGHT: 0, PROTECTED: 2, NONE_LEFT: 3, GONE: 4 };
const NO_ROBBERY = {
	ret: Rob.FOUGHT,
	isRobber: 0,
	robCDTime: 0,
	goodId: -1,
	objName: "",
	costType: 0,
	costValue: 0,
	reportId: "",
};

/** Voyages of roles and rivals, and what they do to each other's ships. */
export const seaTrade = new Feature("seaTrade", {
	// These count down to 0 during the day, unlike the counter on a ship, which counts up to its
	// limit.
	today: () => ({ voyages: 5, speedUps: 5, robberies: 5 }),
	shared: () => ({ fleet: [] as Voyage[] }),
});

const goodsRow = (id: number) => table("SeaTradeGoods").SeaTradeGoods[id];
const mayTrade = ({ level }: { level: number }) => level >= SEA_TRADE_LEVEL;

/** Strong and weak ones alike. */
function traders(): Player[] {
	// Takes every step-th rival, so the choice spreads over the whole list. With 100 rivals
	// allowed to trade, the step is 8 and the indexes 0, 8 to 96 make 13; the slice then drops the
	// first and keeps 12. With fewer than 12 the step is held at 1 and all of them trade.
	const all = rivals.filter(mayTrade);
	const step = Math.max(1, Math.floor(all.length / RIVAL_SHIPS));
	return all.filter((_, i) => i % step === 0).slice(-RIVAL_SHIPS);
}

function yieldOf({ goodId, goodNums }: Load): Goods {
	// Goods without a row yield 0 of kind 0 instead of failing.
	const { toType = 0, toValue = 0 } = goodsRow(goodId) ?? {};
	return { type: toType, num: toValue * goodNums };
}

/** Brings ships home whose time has come. */
function land(game: Game): Voyage[] {
	const state = seaTrade.ofAll(game);
	const arrived = state.fleet.filter(({ arrives }) => !secondsUntil(arrives));
	// The arrived ships leave the fleet before their owners are paid, so that selfInfo below finds
	// no voyage and reports the role as home. This puts a new array into the shared state: an
	// array fetched before this call is out of date, and callers that add ships must use the one
	// returned here.
	state.fleet = state.fleet.filter((voyage) => !arrived.includes(voyage));
	for (const { owner, loads } of arrived) {
		// Rivals have no role here, so their cargo simply vanishes with the ship.
		const role = game.role(owner);
		role?.gain(...loads.map(yieldOf));
		role?.sendAll(selfInfo(role));
	}
	return state.fleet;
}

/** All ships at sea, roles' first. A rival who has come home sails again at once. */
function fleetOf(game: Game): Voyage[] {
	const { dice } = game;
	const fleet = land(game);
	const now = clock.serverUTCTime;
	const goods = Object.values(table("SeaTradeGoods").SeaTradeGoods);
	// Rivals are topped up only when someone looks at the fleet, not by the timer. They are pushed
	// to the end while roles unshift theirs to the front, which keeps the roles' ships first.
	for (const { id } of traders())
		if (!fleet.some(({ owner }) => owner === id))
			fleet.push({
				owner: id,
				loads: [
					{
						goodId: dice.pick(goods)?.ident ?? 0,
						goodNums: SEA_TRADE_GOOD_MAX_NUM,
					},
				],
				arrives: now + dice.whole(VOYAGE / 2, 2 * VOYAGE),
				protectedUntil: dice.chance(0.25)
					? now + dice.whole(30, PROTECTION)
					: 0,
				speedUps: 0,
				raidAt: 0,
			});
	return fleet;
}

const voyageOf = (game: Game, id: number | bigint) =>
	seaTrade.ofAll(game).fleet.find(({ owner }) => owner === Number(id));

function selfInfo(role: Role) {
	const { voyages, speedUps, robberies } = seaTrade.of(role);
	const voyage = voyageOf(role.game, role.id);
	return reply(P.S_2_C_SEA_TRADE_LOAD_SELF_INFO, {
		accId: role.id,
		remainVoyageNums: mayTrade(role) ? voyages : 0,
		remainTime: secondsUntil(voyage?.arrives),
		cdTime: secondsUntil(voyage?.protectedUntil),
		remainAccelerateNums: speedUps,
		remainRobNums: robberies,
	});
}

function shipOf(game: Game, voyage: Voyage) {
	const owner = findPlayer(game, voyage.owner);
	return {
		accId: voyage.owner,
		remainTime: secondsUntil(voyage.arrives),
		level: owner?.level ?? 0,
		cdtime: secondsUntil(voyage.protectedUntil),
		name: owner?.name ?? "",
		pos: 0,
		countryId: owner?.country ?? 0,
		channelIndex: 0,
		isBeAccelerated: voyage.speedUps > 0,
	};
}

/** What the loads cost; nothing if they are not what the role's wharf can load. */
function priceOf(role: Role, loads: readonly Load[]): Goods[] | undefined {
	// A load that breaks a rule adds no cost, so there are fewer costs than loads and the whole
	// cargo is refused below. The price counts steps: a load of three steps costs three times
	// costValue.
	const wharf = buildingLevel(role, BuildEnum.CARGO_WHARF);
	const costs = loads.flatMap(({ goodId, goodNums }) => {
		const row = goodsRow(goodId);
		const isSize =
			goodNums > 0 &&
			goodNums <= SEA_TRADE_GOOD_MAX_NUM &&
			goodNums % STEP === 0;
		return row && row.level <= wharf && isSize
			? { type: row.costType, num: (row.costValue * goodNums) / STEP }
			: [];
	});
	const isSound = costs.length === loads.length && loads.length <= SEA_SLOTS;
	// An empty cargo passes the comparison of lengths, 0 against 0, and is refused here by the
	// second test.
	return isSound && costs.length ? costs : undefined;
}

function armyAtSea(player: Player): Army {
	const { role } = player;
	// The navy bonuses belong to roles; a rival's army fights at sea with a factor of 1.
	const bonus = role ? navyBonus(role) + legionNavyBonus(role) : 0;
	return strengthened(playerArmy(player), 1 + bonus, 1);
}

const firstLoad = ({ loads }: Voyage) =>
	loads.find(({ goodNums }) => goodNums > 0);

/** What a robber gets: one step of the first load. */
function lootOf(voyage: Voyage): Goods | undefined {
	const load = firstLoad(voyage);
	return load && yieldOf({ ...load, goodNums: STEP });
}

/** A fight for a ship. Returns the loot. */
function raid(
	game: Game,
	robber: Player,
	voyage: Voyage,
	owner: Player,
): Goods[] {
	// Load and loot are fixed before the fight. Both are undefined when earlier robberies have
	// emptied the ship; a win then still protects it, but brings nothing and leaves goodId at -1.
	const load = firstLoad(voyage);
	const loot = lootOf(voyage);
	const { isWon, rewards, reportId } = fight(
		game,
		armyAtSea(robber),
		armyAtSea(owner),
		{
			fieldType: ReportFieldTypeEnum.PVP_SEA_ROB,
			rewards: (outcome) => (outcome.isWon && loot ? [loot] : []),
		},
	);
	const result = { ...NO_ROBBERY, reportId, robCDTime: isWon ? PROTECTION : 0 };
	// Only a lost fight protects the ship, for 120 seconds; after repelling a robber it can be
	// attacked again at once.
	if (isWon) voyage.protectedUntil = clock.serverUTCTime + PROTECTION;
	if (isWon && load && loot) {
		// Changes the load inside the shared fleet, so the owner lands with one step less. A
		// role's loads are multiples of the step, as priceOf demands, and cannot fall below 0
		// here.
		load.goodNums -= STEP;
		result.goodId = load.goodId;
		result.costType = loot.type;
		result.costValue = loot.num;
	}
	if (!isWon) owner.role?.did("repel a pirate");
	robber.role?.gain(...rewards);
	// Both sides get the same result; only isRobber and the opponent's name differ.
	robber.role?.send(P.S_2_C_SEA_TRADE_ROB, { ...result, objName: owner.name });
	owner.role?.send(P.S_2_C_SEA_TRADE_ROB, {
		...result,
		isRobber: 1,
		objName: robber.name,
	});
	return [...rewards];
}

seaTrade.every(1, (game) => {
	for (const voyage of seaTrade.ofAll(game).fleet) {
		if (!voyage.raidAt || secondsUntil(voyage.raidAt)) continue;
		// Cleared before the other checks, so a voyage has one planned attack at most. If the ship
		// is protected at that moment, the attack is dropped and not put off.
		voyage.raidAt = 0;
		const robber = game.dice.pick(traders());
		const owner = findPlayer(game, voyage.owner);
		if (robber && owner && !secondsUntil(voyage.protectedUntil))
			raid(game, robber, voyage, owner);
	}
	// Comes after the attacks: a ship whose attack and arrival have both fallen due is raided
	// first and lands with what remains.
	land(game);
});

seaTrade.on(P.C_2_S_SEA_TRADE_LOAD_SELF_INFO, selfInfo);

seaTrade.on(P.C_2_S_SEA_TRADE_ENTER_PORT, ({ game }) => {
	// The ships are encoded one after another into a single buffer, which goes out as raw bytes
	// behind the message that gives their total length.
	const ships = new ByteBuffer();
	for (const voyage of fleetOf(game))
		encode(SeaShip, shipOf(game, voyage), ships);
	const bytes = ships.rest;
	return [
		reply(P.S_2_C_SEA_TRADE_ENTER_PORT, { ret: 0 }),
		reply(P.S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN, {}),
		reply(P.S_2_C_SEA_TRADE_LOAD_SHIPS, { dataLen: bytes.length }, bytes),
		reply(P.S_2_C_SEA_TRADE_LOAD_SHIPS_END, {}),
	];
});

seaTrade.on(P.C_2_S_SEA_TRADE_START, (role, { isDownWind, goods }) => {
	const answer = (ret: number) => reply(P.S_2_C_SEA_TRADE_START, { ret });
	const { game } = role;
	const state = seaTrade.of(role);
	// Ships that are due come home first; otherwise a finished voyage would still answer AT_SEA
	// and block the new one.
	const fleet = land(game);
	const price = priceOf(role, goods);
	const wind = { type: Kind.GOLD, num: isDownWind ? DOWNWIND_PRICE : 0 };
	if (voyageOf(game, role.id)) return answer(Start.AT_SEA);
	// Payment stands last in the chain, so a refusal for any other reason takes nothing from the
	// role.
	if (state.voyages <= 0 || !price || !role.pay(wind, ...price))
		return answer(Start.REFUSED);
	const seconds = isDownWind ? VOYAGE / 2 : VOYAGE;
	const now = clock.serverUTCTime;
	state.voyages--;
	// Downwind the trip takes 180 seconds instead of 360, and a planned attack comes at half of
	// it, after 90 instead of 180. The loads are copied because robberies change them.
	fleet.unshift({
		owner: role.id,
		loads: goods.map(({ goodId, goodNums }) => ({ goodId, goodNums })),
		arrives: now + seconds,
		protectedUntil: 0,
		speedUps: 0,
		raidAt: game.dice.chance(RAID_CHANCE) ? now + seconds / 2 : 0,
	});
	role.did("sail");
	return [answer(Start.SAILED), selfInfo(role)];
});

seaTrade.on(P.C_2_S_SEA_TRADE_ACCELERATE, (role, { accId }) => {
	const answer = (ret: number) => reply(P.S_2_C_SEA_TRADE_ACCELERATE, { ret });
	const state = seaTrade.of(role);
	const voyage = voyageOf(role.game, accId);
	if (!mayTrade(role) || state.speedUps <= 0) return answer(SpeedUp.NONE_LEFT);
	// A role cannot speed up its own ship; such a request is answered as if the ship were gone.
	if (!voyage || voyage.owner === role.id) return answer(SpeedUp.GONE);
	if (voyage.speedUps >= MOST_SPEED_UPS) return answer(SpeedUp.ENOUGH);
	state.speedUps--;
	voyage.speedUps++;
	role.did("speed up a ship");
	// Three speed-ups of 30 seconds are the most a ship can get, which shortens a voyage of 360
	// seconds to 270. The reward goes to the helper.
	voyage.arrives -= SPEED_UP;
	role.gain({ type: Kind.MILITARY, num: speedUpReward(role.level) });
	const news = reply(P.S_2_C_SEA_TRADE_SHIP_INFO, {
		ship: shipOf(role.game, voyage),
	});
	role.game.role(voyage.owner)?.sendAll(news);
	return [answer(SpeedUp.DONE), news];
});

seaTrade.on(P.C_2_S_SEA_TRADE_ROB, (role, { accId }) => {
	const refuse = (ret: number) =>
		reply(P.S_2_C_SEA_TRADE_ROB, { ...NO_ROBBERY, ret });
	const voyage = voyageOf(role.game, accId);
	const owner = voyage && findPlayer(role.game, voyage.owner);
	if (!robberiesLeft(role)) return refuse(Rob.NONE_LEFT);
	if (!voyage || !owner || owner.role === role) return refuse(Rob.GONE);
	if (secondsUntil(voyage.protectedUntil)) return refuse(Rob.PROTECTED);
	rob(role, voyage, owner);
	// No answer is returned here because raid has already sent the result to the robber.
	return undefined;
});

const robberiesLeft = (role: Role): number =>
	mayTrade(role) ? seaTrade.of(role).robberies : 0;

function rob(role: Role, voyage: Voyage, owner: Player): Goods[] {
	// Spent before the fight, so a defeat costs a robbery too.
	seaTrade.of(role).robberies--;
	return raid(role.game, playerOf(role), voyage, owner);
}

/** Ships that the role may rob of goods of these kinds. */
export function preyOf(role: Role, kinds: readonly number[]) {
	if (!robberiesLeft(role)) return [];
	// Goes through fleetOf so that ships already due are gone and rivals have sailed before the
	// choice is made. The kinds are compared with what the first load yields; an emptied ship
	// counts as kind 0.
	return fleetOf(role.game).flatMap((voyage) => {
		const owner = findPlayer(role.game, voyage.owner);
		const isPrey =
			!secondsUntil(voyage.protectedUntil) &&
			kinds.includes(lootOf(voyage)?.type ?? 0);
		return isPrey && owner && owner.role !== role ? [{ voyage, owner }] : [];
	});
}

/** Makes the robberies that are left on such ships, or only on those of weaker lords, and returns the loot. */
export const robAll = (
	role: Role,
	kinds: readonly number[],
	onlyWeaker: boolean,
): Goods[] =>
	preyOf(role, kinds)
		.filter(({ owner }) => !onlyWeaker || owner.power < playerOf(role).power)
		.slice(0, robberiesLeft(role))
		.flatMap(({ voyage, owner }) => rob(role, voyage, owner));

declare module "#sandbox/server/deeds" {
	interface Deeds {
		sail: true;
		"speed up a ship": true;
		"repel a pirate": true;
	}
}
