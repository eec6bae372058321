/*
 * Runs the fights against the eight troops, with their rewards, the daily reset and a ranking.
 * Each difficulty is known by its level and has its own lists of passed and taken fronts. A
 * victory only adds to the passed ones; the reward is taken by hand later, or mailed when the role
 * has outgrown the difficulty or resets it. Both ways go through one function that marks rewards
 * as taken while it collects them, so none is given twice.
 */
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FRONTS, isFrontOpen } from "#rules/frontRules";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import { Refusal, refuseFight } from "../../fight/fight";
import { goodsOf } from "../../goods";
import {
	everybody,
	type Player,
	playerOf,
	rankIn,
	ranking,
} from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { mailGoods } from "../activities/rewards";
import { serverNameOf } from "../reports";
import { attack, checkArmy } from "./attack";
import {
	allCampaigns,
	type CampaignRow,
	type Foe,
	mainLineOf,
	mapOf,
} from "./maps";

const RANKED = 50;
const REFUSED = 1;

/**
 * A front's reward is due while the front is in passed but not in taken.
 */
interface Fronts {
	passed: number[];
	/** Those whose reward has been taken. */
	taken: number[];
}

/** The eight troops. A role plays the highest difficulty whose foes are not above its level. */
export const eightTroops = new Feature("eight troops", {
	// Progress is kept by the level of the difficulty and outlasts the day, while the single reset
	// comes back daily.
	fresh: () => ({ byLevel: {} as Record<number, Fronts> }),
	today: () => ({ resets: 1 }),
});

const difficulties = () =>
	allCampaigns().filter(({ type }) => type === CampaignTypeEnum.SHI_BING);

/**
 * One foe within the level is enough to open a difficulty, and the last such row wins, so this
 * relies on the campaigns being listed in rising order. If the easiest foes of two rows are at 30
 * and 50, level 45 plays the first. Below 30 there is none.
 */
const difficultyFor = ({ level }: { level: number }): CampaignRow | undefined =>
	difficulties().findLast((row) =>
		mainLineOf(row).some((foe) => foe.level <= level),
	);

/**
 * Makes an empty record when there is none and returns the stored object itself, so what callers
 * push into its lists is kept.
 */
function frontsOf(role: Role, level: number): Fronts {
	const { byLevel } = eightTroops.of(role);
	byLevel[level] ??= { passed: [], taken: [] };
	return byLevel[level];
}

function entryRecord(role: Role): Reply {
	const level = difficultyFor(role)?.level ?? 0;
	// Whatever is left at other difficulties is mailed first. Doing this on each entry is
	// harmless, because mailed rewards count as taken and are not found again.
	for (const past of Object.keys(eightTroops.of(role).byLevel).map(Number))
		if (past !== level) postRewards(role, past);
	const { passed, taken } = frontsOf(role, level);
	// The lists are copied, so later victories don't change a reply that has already been made.
	// Level 0 stands for no difficulty and shows the feature as closed.
	return reply(P.S_2_C_EIGHT_TROOS_ENTRY, {
		isOpen: Number(level > 0),
		level,
		passFronts: [...passed],
		rewardFronts: [...taken],
	});
}

/** The campaign of a difficulty, if it is the role's. */
function playedAt(role: Role, level: number): CampaignRow | undefined {
	const row = difficultyFor(role);
	return row?.level === level ? row : undefined;
}

eightTroops.onArrival(entryRecord);
eightTroops.on(P.C_2_S_EIGHT_TROOS_ENTRY, entryRecord);

eightTroops.on(P.C_2_S_EIGHT_TROOS_BATTLE, (role, { level, fronts }) => {
	const row = playedAt(role, level);
	const foe = row && mainLineOf(row).find((one) => one.fronts === fronts);
	// Also refuses a difficulty that is no longer the role's, and does so before the army is
	// looked at.
	if (!row || !foe || !isFrontOpen(foe, frontsOf(role, level).passed))
		return refuseFight(Refusal.OUT_OF_REACH);
	const refusal = checkArmy(role);
	if (refusal) return refusal;
	const { isWon } = attack(role, {
		map: mapOf(row),
		// His reward is taken by hand.
		foe: { ...foe, Reward: [] },
		isShown: true,
		fieldType: ReportFieldTypeEnum.PVE,
		instanceId: row.ident,
		npcId: foe.ident,
	});
	if (isWon) frontsOf(role, level).passed.push(fronts);
	return reply(P.S_2_C_EIGHT_TROOS_BATTLE, {
		ret: Number(!isWon),
		level,
		fronts,
	});
});

eightTroops.on(P.C_2_S_EIGHT_TROOS_REWARD, (role, { level, fronts }) => {
	const taken = takeRewards(role, level, (front) => front === fronts);
	return reply(P.S_2_C_EIGHT_TROOS_REWARD, {
		ret: taken.length ? 0 : REFUSED,
		level,
		fronts,
	});
});

eightTroops.on(P.C_2_S_EIGHT_TROOS_REWARD_ONEKEY, (role, { level }) => {
	const rewardFronts = takeRewards(role, level, () => true);
	return reply(P.S_2_C_EIGHT_TROOS_REWARD_ONEKEY, {
		ret: rewardFronts.length ? 0 : REFUSED,
		level,
		rewardFronts,
	});
});

eightTroops.on(P.C_2_S_EIGHT_TROOS_RESET, (role, { level }) => {
	const state = eightTroops.of(role);
	// A reset with no passed front is refused, so the day's only one isn't spent on nothing.
	if (!state.resets || !state.byLevel[level]?.passed.length)
		return reply(P.S_2_C_EIGHT_TROOS_RESET, { ret: REFUSED, level });
	state.resets--;
	// Must come before the deletion, since the passed fronts tell which rewards are still owed.
	postRewards(role, level);
	delete state.byLevel[level];
	return reply(P.S_2_C_EIGHT_TROOS_RESET, { ret: 0, level });
});

eightTroops.on(P.C_2_S_EIGHT_TROOS_LOAD_RANK, (role, { level }) => {
	const { game } = role;
	// Sample people have no record, so their number is drawn from dice named after the day and the
	// player.
	const brokenBy = (player: Player) =>
		player.role
			? frontsOf(player.role, level).passed.length
			: new Dice(`fronts ${game.day} ${player.id}`).whole(1, FRONTS);
	const players = everybody(game).filter(
		(player) => difficultyFor(player)?.level === level,
	);
	// Whoever has passed nothing is left out. The role's own rank is looked up in this full list
	// and not in the 50 that are sent, so a role in place 60 still learns its rank.
	const places = ranking(players, brokenBy).filter(({ value }) => value > 0);
	const ranks = places.slice(0, RANKED).map(({ player, value }) => ({
		name: player.name,
		serverName: serverNameOf(game),
		countryId: player.country,
		value,
	}));
	return [
		reply(P.S_2_C_EIGHT_TROOS_RANK_BEGIN, { level }),
		reply(P.S_2_C_EIGHT_TROOS_SUB_RANK, { ranks }),
		reply(P.S_2_C_EIGHT_TROOS_RANK_END, {
			selfRank: rankIn(places, role.id),
			selfValue: brokenBy(playerOf(role)),
		}),
	];
});

/** Returns the fronts whose rewards were due. */
function takeRewards(
	role: Role,
	level: number,
	isWanted: (front: number) => boolean,
): number[] {
	// By hand, rewards can be taken only at the present difficulty; those of outgrown ones come by
	// mail.
	if (!playedAt(role, level)) return [];
	const due = dueAt(role, level, isWanted);
	role.gain(...due.flatMap(({ Reward }) => goodsOf(Reward)));
	return due.map(({ fronts = 0 }) => fronts);
}

/** What was left at a difficulty that begins anew, or that the role has outgrown. */
function postRewards(role: Role, level: number): void {
	// With nothing due there is no mail, so this can be called for any past difficulty.
	const goods = dueAt(role, level).flatMap(({ Reward }) => goodsOf(Reward));
	if (goods.length)
		mailGoods(role, "八阵图奖励", "主公尚未领取的破阵奖励随信奉上。", goods);
}

/** The foes whose rewards are due; from now on they count as taken. */
function dueAt(
	role: Role,
	level: number,
	isWanted: (front: number) => boolean = () => true,
): Foe[] {
	// Looks among all difficulties and not just the role's present one, or outgrown ones could not
	// be settled. An unknown level gives no foes and so nothing due.
	const row = difficulties().find((one) => one.level === level);
	const { passed, taken } = frontsOf(role, level);
	const due = (row ? mainLineOf(row) : []).filter(
		({ fronts = 0 }) =>
			passed.includes(fronts) && !taken.includes(fronts) && isWanted(fronts),
	);
	// With 1, 2 and 3 passed, 1 taken and only 2 wanted, 2 is returned and taken becomes 1 and 2,
	// while 3 stays due. Callers must hand out what they get, as it won't be returned again.
	taken.push(...due.map(({ fronts = 0 }) => fronts));
	return due;
}
