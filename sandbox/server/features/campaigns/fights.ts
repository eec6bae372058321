/*
 * Answers a role's requests to look up, attack, sweep or reset a foe of a campaign. Requests that
 * cost something go through `reach` first, which turns the two ids into a row and a foe or into
 * nothing. Both attack requests then end in `march`, which checks, takes the price, fights and
 * books the result, while the sweep handler pays and rewards round by round without a battle. They
 * share counters kept by foe: `wins` uses up his limit, `paid` feeds the price of a paid attack
 * and bounds the resets.
 */
import { ReportFieldTypeEnum as Field } from "#core/enum/BattleReportEnum";
import {
	CampaignTypeEnum,
	SweepEndCauseEnum as End,
} from "#core/enum/CampaignEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { forceAttackPrice, ordersFor, RESET_PRICE } from "#rules/campaignRules";
import { Feature } from "../../Feature";
import { Refusal, refuseFight } from "../../fight/fight";
import { type Answer, reply } from "../../Reply";
import type { Role } from "../../Role";
import { roundOf } from "../activities/schedule";
import { coolDownList, startWait, waitOf } from "../coolDowns";
import { attack, checkArmy } from "./attack";
import {
	type CampaignRow,
	campaignRow,
	type Foe,
	isOnMainLine,
	mapOf,
} from "./maps";
import { beat, campaigns, hasBeaten, mayEnter } from "./progress";
import { dropsOf, reward, spoilsOf } from "./spoils";

const { GOLD, ORDERS } = Kind;
/** The attacks left on a foe without a limit. */
const PLENTY = 999;
/**
 * Sent for a foe who has no grade yet. Smaller grades are better, since `beat` keeps the minimum.
 */
const NO_GRADE = 8;
/** After so many attacks the army rests for so many seconds. Sweeps don't tire it. */
const ATTACKS_IN_A_ROW = 5;
const REST = 90;
/** The rows of the buffs that a campaign gives its foes. */
const ATTACK_BUFF = 1;
const DEFENCE_BUFF = 2;

/** Attacks on the foes of campaigns: ordinary, paid and swept. */
export const campaignFights = new Feature("campaign fights", {
	today: () => ({
		/** By foe: wins that count towards his limit, and paid attacks or resets. */
		wins: {} as Record<number, number>,
		paid: {} as Record<number, number>,
		attacks: 0,
	}),
});

interface Named {
	readonly instance_id: number;
	readonly npc_id: number;
}

interface Target {
	readonly row: CampaignRow;
	readonly foe: Foe;
}

campaignFights.on(P.C_2_S_LOOKUP_INSTANCE_NPC_INFO, foeInfo);

// The list of skill cards chooses between these two requests by the foe, so
// the price follows his campaign and not the request.
campaignFights.on(P.C_2_S_REQUEST_BATTLE_PVE, (role, request) => {
	const target = reach(role, request);
	if (!target) return refuseFight(Refusal.OUT_OF_REACH);
	const isPaid = !request.is_force_atk;
	return march(role, target, { isPaid, isShown: !!request.is_show });
});

campaignFights.on(P.C_2_S_REQUEST_BATTLE_HARD_PVE, (role, request) => {
	const target = reach(role, request);
	if (!target) return refuseFight(Refusal.OUT_OF_REACH);
	const isSweep = !!request.is_auto;
	// `march` returns undefined once the attack has taken place, so only then does the empty state
	// go out; a refusal passes through unchanged.
	return (
		march(role, target, { isShown: !isSweep, isSweep }) ??
		reply(P.S_2_C_BATTLE_DROPED_STATE, {})
	);
});

campaignFights.on(P.C_2_S_INSTANCE_SWEEP, (role, request) => {
	const target = reach(role, request);
	if (!target || target.foe.sweepType || !hasBeaten(role, request.npc_id))
		return refuseFight(Refusal.OUT_OF_REACH);
	const { row, foe } = target;
	const drop_items = [];
	let end: End | undefined;
	// Payment is the last test, so a round that fails an earlier one costs no orders. With
	// `fight_num` 5 and 2 attacks left, two rounds are rewarded and the third sets
	// `CUR_COUNT_FINISH`; what was won until then is still sent.
	while (drop_items.length < request.fight_num && end === undefined) {
		if (!attacksLeft(role, foe)) end = End.CUR_COUNT_FINISH;
		else if (checkArmy(role)) end = End.SOLDIER_CONSUMED;
		else if (!role.pay(ordersOf(row))) end = End.MILITARY_CONSUMED;
		else {
			const spoils = spoilsOf(role, foe, bonusOf(role, row));
			reward(role, foe, spoils);
			count(campaignFights.of(role).wins, foe);
			drop_items.push(dropsOf(spoils));
		}
	}
	const end_cause = end ?? End.MAX_COUNT_FINISH;
	return reply(P.S_2_C_INSTANCE_SWEEP_RES, { end_cause, drop_items });
});

campaignFights.on(P.C_2_S_LOOKUP_INSTANCE_NPC_RESET, (role, request) => {
	const { wins, paid } = campaignFights.of(role);
	const foe = reach(role, request)?.foe;
	// Paid attacks raise the same counter, so they use up resets too. At VIP 0 a reset needs a
	// count of 0, and the reset itself makes it 1, which bars the next.
	const isDue =
		foe && !attacksLeft(role, foe) && (paid[foe.ident] ?? 0) <= role.saved.vip;
	if (!isDue || !role.pay({ type: GOLD, num: RESET_PRICE })) return undefined;
	// Without an entry `attacksLeft` gives the full limit again, which the answer below then
	// reports.
	delete wins[foe.ident];
	count(paid, foe);
	return foeInfo(role, request);
});

/**
 * Also answers for ids that lead to no foe, with zeros for attacks left and for the right to
 * attack. It asks `isWayFree` and not `reach`, so a foe off the main line can show as open here
 * and still be refused.
 */
function foeInfo(role: Role, named: Named) {
	const { instance_id, npc_id } = named;
	const row = campaignRow(instance_id);
	const foe = row && mapOf(row).Object[npc_id];
	return reply(P.S_2_C_INSTANCE_NPCINFO, {
		instance_id,
		npc_id,
		is_pass: Number(hasBeaten(role, npc_id)),
		is_can_atk: Number(!!row && !!foe && isWayFree(role, row, foe)),
		counts: foe ? attacksLeft(role, foe) : 0,
		force_couts: campaignFights.of(role).paid[npc_id] ?? 0,
		evaluate: campaigns.of(role).grades[npc_id] ?? NO_GRADE,
	});
}

export const isWayFree = (
	role: Role,
	row: CampaignRow,
	{ premiseObjectId }: Foe,
) =>
	mayEnter(role, row) && (!premiseObjectId || hasBeaten(role, premiseObjectId));

/** The foe, if the role may attack him alone. */
function reach(role: Role, { instance_id, npc_id }: Named): Target | undefined {
	const row = campaignRow(instance_id);
	const foe = row && mapOf(row).Object[npc_id];
	// `mayEnter` admits this type without a condition, so it has to be turned away here.
	if (!row || !foe || row.type === CampaignTypeEnum.SHI_BING) return undefined;
	return isOnMainLine(foe) && isWayFree(role, row, foe)
		? { row, foe }
		: undefined;
}

/** Pays and attacks; returns only a refusal. */
function march(
	role: Role,
	{ row, foe }: Target,
	{ isShown = false, isPaid = false, isSweep = false },
): Answer {
	const state = campaignFights.of(role);
	if (!isSweep && waitOf(role, "fight_time"))
		return refuseFight(Refusal.COOLING_DOWN);
	if (!isPaid && !attacksLeft(role, foe))
		return refuseFight(Refusal.OUT_OF_REACH);
	// Tested apart from the payment so that missing orders get their own refusal; the payment
	// below takes orders and gold in one call.
	if (!role.has(ordersOf(row))) return refuseFight(Refusal.NO_ORDERS);
	const refusal = checkArmy(role);
	if (refusal) return refusal;
	const gold = isPaid ? forceAttackPrice(state.paid[foe.ident] ?? 0) : 0;
	if (!role.pay(ordersOf(row), { type: GOLD, num: gold }))
		return refuseFight(Refusal.OTHER);

	// `isFirst` has to be read before `beat` runs, because `beat` writes the grade that
	// `hasBeaten` looks for.
	const { isWon, grade } = attack(role, {
		map: mapOf(row),
		foe,
		isShown,
		might: {
			attack: buffed(row, ATTACK_BUFF),
			defence: buffed(row, DEFENCE_BUFF),
		},
		bonus: bonusOf(role, row),
		fieldType: Field.PVE,
		instanceId: row.ident,
		npcId: foe.ident,
		isFirst: !hasBeaten(role, foe.ident),
	});
	if (row.type === CampaignTypeEnum.HARD) role.did("fight a hard campaign");
	// A paid attack counts even when lost, and leaves the foe's limit alone. An ordinary one
	// counts only when won, so a defeat costs orders but no attempt.
	if (isPaid) count(state.paid, foe);
	else if (isWon) count(state.wins, foe);
	if (isWon) beat(role, row.ident, foe.ident, grade);
	// The count runs across all foes and includes paid and lost attacks: the 5th and the 10th each
	// start a rest.
	if (!isSweep && ++state.attacks % ATTACKS_IN_A_ROW === 0) {
		startWait(role, "fight_time", REST);
		role.sendAll(coolDownList(role));
	}
	return undefined;
}

/**
 * A limit of 5 with 2 counted wins leaves 3; a limit of 0 counts as none.
 */
export const attacksLeft = (role: Role, { ident, qtyLimit }: Foe) =>
	qtyLimit ? qtyLimit - (campaignFights.of(role).wins[ident] ?? 0) : PLENTY;

const ordersOf = (row: CampaignRow) => ({
	type: ORDERS,
	num: ordersFor(row.type),
});

/**
 * The factor reaches only the rolled drops in `spoilsOf`; coin, food and merit stay as they are.
 */
const bonusOf = (role: Role, { type }: CampaignRow) =>
	type === CampaignTypeEnum.HARD && roundOf(ACTIVITY_TYPE.HARD_DOUBLE, role)
		? 2
		: 1;

/**
 * Turns a buff into a factor: a value of 0.2 gives 1.2, and no matching buff gives 1. Only the
 * first entry of `Buffs` is read.
 */
const buffed = ({ Buffs }: CampaignRow, type: number) =>
	1 + (Buffs[0]?.Buff.find(({ buffType }) => buffType === type)?.value ?? 0);

/** Counts a win towards the foe's daily limit. */
export const countWin = (role: Role, foe: Foe): void =>
	count(campaignFights.of(role).wins, foe);

function count(counts: Record<number, number>, { ident }: Foe): void {
	counts[ident] = (counts[ident] ?? 0) + 1;
}
