/*
 * Carries a beauty's standing with the role from bond to confidant, and back again by parting,
 * forgetting or divorce. The requests check first and take payment last, then change the state
 * that `household` keeps. Each way of losing her ends in `part`, which clears her from the lists,
 * the formations and the welcome. Binding and parting also send the role's power anew, since
 * confidants and wife add to it.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { CONFIDANT_BREAK_TYPE as Deal } from "#core/enum/ConfidantEnum";
import { GOLD_PAY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { DIVORCE_LEVELS } from "#rules/confidantRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { servicePrice } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { sendPower } from "../generals/power";
import {
	bondOf,
	childLimit,
	confidantLimit,
	household,
	isConfidant,
	isOfTerrace,
	isWife,
	lockTime,
	newBond,
	release,
	turnLock,
} from "./household";
import { familyRecord, isPregnant } from "./offspring";

const { CONFIDANT_BASE_LV } = CommonConfig;
/** The row of the table of limits. */
const MOST_ORDERS = 3;

/** Binding, locking, parting and divorce, and who greets the player. */
export const bonds = new Feature("bonds");

bonds.on(P.C_2_S_CONFIDANT_SYS_INFO, familyRecord);

/** How dear each beauty is whom the role knows. */
export const bondsRecord = (role: Role) =>
	reply(P.S_2_C_CONFIDANT_NPC_INFO, {
		npcInfo: Object.entries(household.of(role).bonds)
			.map(([id, { level, exp }]) => `${id},${(exp << 8) | level}`)
			.join(";"),
	});

// Each entry holds two values in one number, the level in the low eight bits and `exp` above them:
// level 5 with `exp` 3 becomes 3 * 256 + 5 = 773. A level must therefore stay below 256.
bonds.on(P.C_2_S_CONFIDANT_NPC_INFO, bondsRecord);

bonds.on(P.C_2_S_CONFIDANT_PERSONAL_INFO, (role, { npcId }) => {
	// Doesn't use `bondOf`, which would make the beauty known to the role merely because the
	// client asked about her.
	const bond = household.of(role).bonds[npcId] ?? newBond();
	return reply(P.S_2_C_CONFIDANT_PERSONAL_INFO, {
		npcId,
		level: bond.level,
		exp: bond.exp,
		happyLevel: bond.happy,
		lockTime: lockTime(bond),
	});
});

bonds.on(P.C_2_S_MASTER_LOAD_OTHER_SKILL, (role) =>
	reply(P.S_2_C_MASTER_LOAD_OTHER_SKILL, {
		orderNumLimit: table("Types").MaxLimit[0]?.Type[MOST_ORDERS]?.value ?? 0,
		childNumLimit: childLimit(role),
		confidantNumLimit: confidantLimit(role),
	}),
);

bonds.on(P.C_2_S_CONFIDANT_BIND, (role, { npcId }) => {
	if (!isConfidant(role, npcId) && !isWife(role, npcId)) return undefined;
	const bond = bondOf(role, npcId);
	// A free or opening lock closes at once; a closed one starts its countdown. The answer is thus
	// -1 or the seconds until she is free.
	turnLock(bond);
	return reply(P.S_2_C_CONFIDANT_BIND, { npcId, lockTime: lockTime(bond) });
});

bonds.on(P.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, (role, { npcId, op }) =>
	(op === Deal.BE_CONFIDANT ? bind(role, npcId) : breakUp(role, npcId, op))
		? reply(P.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH, { npcId, op })
		: undefined,
);

bonds.on(P.C_2_S_CONFIDANT_DIVORCE, (role, { useGold }) => {
	const { wife } = household.of(role);
	const price = useGold ? GOLD_PAY_TYPE.DIVORCE_GOOD : GOLD_PAY_TYPE.DIVORCE;
	// With no wife the id is 0, which `isWife` rejects. The payment stands last, so a refused
	// divorce costs no gold.
	if (!isWife(role, wife) || !mayLeave(role, wife) || !payGold(role, price))
		return reply(P.S_2_C_CONFIDANT_DIVORCE, { flag: 1 });
	const bond = bondOf(role, wife);
	bond.exp = 0;
	// Paying the dearer way or not decides the level: with `useGold` she keeps it, otherwise she
	// loses `DIVORCE_LEVELS`. Her `exp` is gone either way.
	part(role, wife, bond.level - (useGold ? 0 : DIVORCE_LEVELS));
	return [reply(P.S_2_C_CONFIDANT_DIVORCE, { flag: 0 }), welcomeRecord(role)];
});

bonds.on(P.C_2_S_CONFIDANT_WIFE_RESET, (role, { npcId, useHeliBook }) => {
	if (!mayForget(role, npcId)) return undefined;
	if (useHeliBook && !role.pay({ type: Kind.BREAK_BOOK, num: 1 }))
		return undefined;
	forget(role, npcId);
	const heliBook = role.amount(Kind.BREAK_BOOK);
	return reply(P.S_2_C_CONFIDANT_WIFE_RESET, { npcId, useHeliBook, heliBook });
});

// Works above its definition because `welcomeRecord` is a function declaration; a `const` arrow
// could not be passed here yet.
bonds.onArrival(welcomeRecord);

bonds.on(P.C_2_S_CONFIDANT_SET_WELCOME, (role, { id }) => {
	if (!greeters(role).includes(id)) return undefined;
	household.of(role).welcome = id;
	return reply(P.S_2_C_CONFIDANT_SET_WELCOME, { id });
});

function greeters(role: Role): number[] {
	const { confidants, wife } = household.of(role);
	return [wife, ...confidants].filter(isOfTerrace);
}

function welcomeRecord(role: Role) {
	return reply(P.S_2_C_CONFIDANT_SEND_WELCOME, {
		setId: household.of(role).welcome,
		ids: greeters(role),
	});
}

/**
 * A beauty unknown to the role counts as level 0. With a limit of 5 the fifth is still taken, at a
 * length of 4, and the sixth refused.
 */
function bind(role: Role, id: number): boolean {
	const { confidants, bonds } = household.of(role);
	const mayBind =
		(bonds[id]?.level ?? 0) >= CONFIDANT_BASE_LV &&
		!isConfidant(role, id) &&
		!isWife(role, id) &&
		confidants.length < confidantLimit(role);
	if (!mayBind) return false;
	confidants.push(id);
	sendPower(role);
	return true;
}

/**
 * Three ways to let a confidant go: `BREAK` costs one level, `MO_LU` throws her back to the base
 * level without `exp`, and `ZHI_CHI` costs gold but keeps the level. Any other `op` changes
 * nothing.
 */
function breakUp(role: Role, id: number, op: number): boolean {
	if (!isConfidant(role, id) || !mayLeave(role, id)) return false;
	const { level } = bondOf(role, id);
	if (op === Deal.BREAK) part(role, id, level - 1);
	else if (op === Deal.MO_LU && mayForget(role, id)) forget(role, id);
	else if (op === Deal.ZHI_CHI && payGold(role, GOLD_PAY_TYPE.BREAK_ZHI_CHI))
		part(role, id, level);
	else return false;
	return true;
}

/**
 * `lockTime` is -1 while locked and positive while the lock is lifting, so she can't leave until
 * the countdown is over.
 */
const mayLeave = (role: Role, id: number) =>
	(isWife(role, id) ? !isPregnant(role) : isConfidant(role, id)) &&
	!lockTime(bondOf(role, id));

/**
 * A confidant must be above the base level, since `forget` sets exactly that level and would
 * otherwise take nothing or even raise her.
 */
const mayForget = (role: Role, id: number) =>
	mayLeave(role, id) &&
	!isOfTerrace(id) &&
	(isWife(role, id) || bondOf(role, id).level > CONFIDANT_BASE_LV);

function forget(role: Role, id: number): void {
	bondOf(role, id).exp = 0;
	part(role, id, CONFIDANT_BASE_LV);
}

function part(role: Role, id: number, level: number): void {
	const state = household.of(role);
	const bond = bondOf(role, id);
	bond.level = level;
	// `happy` may not exceed the level: at 25 it falls to 20 when the level drops to 20.
	bond.happy = Math.min(bond.happy, level);
	release(role, id);
	if (state.wife === id) state.wife = 0;
	if (state.welcome === id) state.welcome = 0;
	sendPower(role);
}

const payGold = (role: Role, price: number) =>
	role.payGold(servicePrice(price));
