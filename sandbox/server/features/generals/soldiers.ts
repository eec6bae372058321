/*
 * Manages the two soldiers in each general's `pair` and what may replace them. A soldier's id
 * changes with transfer, rebuild, reinforcement and skin, so most steps here swap one id for
 * another. `plainOf` leads from any such id back to the basic soldier, under which reinforcements
 * are kept and skins are matched. A rebuild takes two requests: the first pays and stores an offer
 * in `rebuilt`, the second accepts or declines it.
 */
import { GENERAL_SOLDIER, GeneralUpdateEnum } from "#core/enum/GeneralEnum";
import {
	DISCOUNT_TYPE,
	REWARD_GOODS_TYPE as Kind,
	SOLDIER_LEVEL,
} from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	mayLockSoldier,
	rebuildPrice,
	TRANSFER_RULES,
} from "#rules/generalRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { discountOf } from "../activities/discounts";
import { floorsPassed } from "../tower/tower";
import { sendGenerals } from "./changes";
import { type Member, type Pair, soldierRow, soldiersOfKind } from "./Member";
import { memberOf, membersOf, roster } from "./roster";
import { recordOf } from "./values";

/** Why a transfer is refused. */
const Failure = { LEVEL: 1, REINCARNATIONS: 2, MONEY: 3, TOWER: 4, TOP: 5 };
/**
 * In this code and in the lock's, 0 is the affirmative answer.
 */
const TAKE_OVER = 0;
const NOT_TAKEN = 1;
const LOCKED = 0;
const UNLOCKED = 1;
/** Kind of the chapter tasks that ask for so many generals whose soldiers have reached a step. */
const TRANSFERS_TASK = 38;
/** Chance that a rebuilt soldier comes in his skin, where he has one. */
const SKIN_CHANCE = 0.05;

/** The two kinds of soldiers of each general: which one fights, and how they get better. */
export const soldiers = new Feature("soldiers");

// The first soldier is enough to tell the step, as a transfer moves both together.
soldiers.measure(
	TRANSFERS_TASK,
	(role, step) =>
		membersOf(role).filter(({ pair }) => soldierRow(pair[0]).level >= step)
			.length,
);

const reinforcements = () =>
	Object.values(table("ReinforcedSoldier").ReinforcedSoldier);

/** The soldier without skin and reinforcements. */
function plainOf(id: number): number {
	// A skin leads to the soldier it belongs to, and then the reinforcements are walked backwards.
	// If 1 is reinforced to 2 and skin 9 belongs to 2, then 9 gives 2, and 2 gives 1. The walk
	// ends at a soldier that no step leads to, so the steps in the table must not form a circle.
	const bare = soldierRow(id).connectSoldier || id;
	const step = reinforcements().find(({ toSoldierId }) => toSoldierId === bare);
	return step ? plainOf(step.oriSoldierId) : bare;
}

/**
 * Gives 0 when this very id has no skin.
 */
const skinOf = (id: number) =>
	Object.values(table("Soldier").Soldier).find(
		({ isSkin, connectSoldier }) =>
			isSkin === GENERAL_SOLDIER.SOLDIER_SKIN && connectSoldier === id,
	)?.ident ?? 0;

/** A plain soldier as this general leads him: reinforced, or in the skin that he has put on. */
const asLedBy = (member: Member, id: number): number =>
	member.activeSoldierSkins.find((skin) => plainOf(skin) === id) ??
	member.reinforced[id] ??
	id;

/**
 * The same id may stand in the pair, in a pending offer and in the lock. All three have to follow,
 * or an offer would bring back the old soldier and a lock would hold nobody.
 */
function replaceSoldier(member: Member, from: number, to: number): void {
	const replaced = (id: number) => (id === from ? to : id);
	member.pair = member.pair.map(replaced) as Pair;
	member.rebuilt = member.rebuilt.map(replaced) as Pair;
	member.locked = replaced(member.locked);
}

soldiers.on(P.C_2_S_GENARAL_SET_BATTLE_SOLDIER, (role, request) => {
	const member = memberOf(role, request.general_id);
	if (!member) return undefined;
	// `fighting` is a position in the pair, not an id, so the choice outlasts a change of soldier.
	// An id outside the pair changes nothing, and the answer names the soldier who fights now.
	if (member.pair.includes(request.soldier_id))
		member.fighting = member.pair[0] === request.soldier_id ? 0 : 1;
	return reply(P.S_2_C_UPDATE_GENARALINFO, {
		values: [
			{
				general_id: member.id,
				type: GeneralUpdateEnum.BATTLE_SOLDIER,
				value: member.pair[member.fighting],
			},
		],
	});
});

soldiers.on(P.C_2_S_GENERAL_LIMIT_SOLDIER_NUM, (role, request) => {
	const { generalId, soldierNum } = request;
	const member = memberOf(role, generalId);
	if (!member) return undefined;
	// 0 stands for no limit. With a maximum of 5000, a wish for 4999 is kept, while 5000 or more
	// clears the limit.
	const isLimit =
		soldierNum > 0 && soldierNum < recordOf(role, member).max_soldiers;
	member.limit = isLimit ? soldierNum : 0;
	return reply(P.S_2_C_GENERAL_LIMIT_SOLDIER_NUM, {
		generalId,
		soldierNum: member.limit,
	});
});

// Transfer

soldiers.on(P.C_2_S_TRANSFER_SOLDIER, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	if (!member) return undefined;
	// The price has already been taken when this is 0, so the change below must follow.
	const failed_type = payTransfer(role, member);
	if (!failed_type) {
		// Each soldier keeps his position among those of his kind: the second of level 1 becomes
		// the second of level 2. If the next level has nobody at that position, he stays as he is.
		member.pair = member.pair.map((id) => {
			const { type, level } = soldierRow(id);
			const variant = soldiersOfKind(type, level).indexOf(id);
			return soldiersOfKind(type, level + 1)[variant] ?? id;
		}) as Pair;
		// A pending offer and a lock refer to soldiers of the old level, so both lapse.
		member.rebuilt = [0, 0];
		member.locked = 0;
		sendGenerals(role, member);
	}
	return reply(P.S_2_C_TRANSFER_SOLDIER_RES, {
		ret: Math.sign(failed_type),
		failed_type,
		general_id,
		soldier_id_1: member.pair[0],
		soldier_id_2: member.pair[1],
	});
});

/** 0 when it is paid, else a `Failure`. */
function payTransfer(role: Role, member: Member): number {
	// The rule is looked up by the present level; where there is none, the top is reached.
	const rule = TRANSFER_RULES[soldierRow(member.pair[0]).level];
	if (!rule) return Failure.TOP;
	if (member.level < rule.level) return Failure.LEVEL;
	if (member.reincarnations < rule.reincarnations)
		return Failure.REINCARNATIONS;
	if (floorsPassed(role) < rule.floors) return Failure.TOWER;
	// Money comes last, so a refusal for another reason costs nothing.
	return role.pay({ type: Kind.COIN, num: rule.money }) ? 0 : Failure.MONEY;
}

// Rebuild

soldiers.on(P.C_2_S_REBUILD_SOLDIER, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	// Soldiers of level 0 can't be rebuilt; a transfer has to come first.
	if (!member || !soldierRow(member.pair[0]).level) return undefined;
	const state = roster.of(role);
	// The price has to be worked out before the counters move, since it depends on them. A lock
	// counts only while its soldier is in the pair.
	const price = rebuildPrice(
		{ free: state.freeRebuilds, paid: state.paidRebuilds },
		member.pair.includes(member.locked),
		discountOf(role, DISCOUNT_TYPE.SOLDIER_REBUILD),
	);
	if (!role.payGold(price)) return undefined;
	// Free rebuilds are used up first: with three a day, the fourth is the first to raise
	// `paidRebuilds`.
	if (state.freeRebuilds > 0) state.freeRebuilds--;
	else state.paidRebuilds++;
	// Only an offer: the pair stays as it is until the client takes this over. A locked soldier is
	// offered unchanged.
	member.rebuilt = member.pair.map((id) =>
		id === member.locked ? id : drawSoldier(role, member, id),
	) as Pair;
	return reply(P.S_2_C_REBUILD_SOLDIER_IDS, {
		general_id,
		soldier_id_1: member.rebuilt[0],
		soldier_id_2: member.rebuilt[1],
	});
});

/** Another soldier of the same kind and level; now and then he brings his skin. */
function drawSoldier(role: Role, member: Member, present: number): number {
	const { dice } = role.game;
	// The draw is made among plain soldiers, so that a skin or a reinforcement of the present one
	// can't come up as somebody new.
	const plain = plainOf(present);
	const { type, level } = soldierRow(plain);
	// If the level has no other soldier of this kind, the present one is drawn again. Either way
	// he comes as this general leads him.
	const drawn = asLedBy(
		member,
		dice.pick(soldiersOfKind(type, level).filter((id) => id !== plain)) ??
			plain,
	);
	const skin = skinOf(drawn);
	if (!skin || !dice.chance(SKIN_CHANCE)) return drawn;
	// The skin belongs to the general from the draw on, even if he declines the soldier.
	if (!member.soldierSkins.includes(skin)) member.soldierSkins.push(skin);
	return skin;
}

soldiers.on(P.C_2_S_REBUILD_SOLDIER_RES, (role, { general_id, op }) => {
	const member = memberOf(role, general_id);
	if (!member) return undefined;
	// An offer of two zeros means that none was made or that a transfer has ended it, and can't be
	// taken over.
	const isTaken = op === TAKE_OVER && member.rebuilt.every(Boolean);
	if (isTaken) {
		// A copy, so that the pair and the offer don't share one array.
		member.pair = [...member.rebuilt];
		if (!member.pair.includes(member.locked)) member.locked = 0;
		// A skin that came with the draw counts as worn, or `undress` wouldn't find it later.
		const skins = member.pair.filter((id) => soldierRow(id).isSkin);
		member.activeSoldierSkins = [
			...new Set([...member.activeSoldierSkins, ...skins]),
		];
		sendGenerals(role, member);
	}
	return reply(P.S_2_C_REBUILD_SOLDIER_RES, {
		general_id,
		op: isTaken ? TAKE_OVER : NOT_TAKEN,
		soldier_id_1: member.pair[0],
		soldier_id_2: member.pair[1],
	});
});

soldiers.on(P.C_2_S_GENERAL_EXTRA_SET_SOLDIER_LOCK, (role, request) => {
	const { general_id, soldier_id, state } = request;
	const member = memberOf(role, general_id);
	if (!member) return undefined;
	// A general has one lock, so a new one replaces the old. Any request that fails a condition
	// here removes the lock, and the answer says so.
	const isLocked =
		state === LOCKED &&
		member.pair.includes(soldier_id) &&
		mayLockSoldier(role.saved.vip, role.level);
	member.locked = isLocked ? soldier_id : 0;
	return reply(P.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK, {
		general_id,
		soldier_id,
		state: isLocked ? LOCKED : UNLOCKED,
	});
});

// Reinforcement

/** A role whose soldiers can be at their top has saved materials for a few reinforcements. */
soldiers.past((role) => {
	const isDue = membersOf(role).some(
		({ pair }) => soldierRow(pair[0]).level >= SOLDIER_LEVEL.LVL_MAX,
	);
	if (!isDue) return;
	// Holds the highest price of a single step for each material. If steps ask for 10, 30 and 20
	// of it, the role gets 2 * 30 = 60.
	const dearest = new Map<number, number>();
	for (const { ident, num } of reinforcements().flatMap(({ Item }) =>
		Object.values(Item),
	))
		dearest.set(ident, Math.max(num, dearest.get(ident) ?? 0));
	for (const [id, num] of dearest)
		role.gain({ type: Kind.MATERIAL, id, num: 2 * num });
});

// The list goes out as text, plain id before present id: 11 turned into 21 and 12 into 22 reads
// "11,21|12,22".
soldiers.on(P.C_2_S_REINFORCED_SOLDIER_INFO, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	return (
		member &&
		reply(P.S_2_C_REINFORCED_SOLDIER_INFO, {
			general_id,
			reinforced_soldiers: Object.entries(member.reinforced)
				.map((pair) => pair.join(","))
				.join("|"),
		})
	);
});

soldiers.on(P.C_2_S_REINFORCED_SOLDIER, (role, { general_id, soldier_id }) => {
	const member = memberOf(role, general_id);
	const step = reinforcements().find((row) => row.oriSoldierId === soldier_id);
	if (!member || !step) return undefined;
	const plain = plainOf(soldier_id);
	const { type, level } = soldierRow(plain);
	// The step must start from the soldier's present state, so none can be skipped or paid twice.
	// One of the pair must also be of his kind and at least of his level, though it needn't be
	// this very soldier.
	const isDue =
		(member.reinforced[plain] ?? plain) === soldier_id &&
		member.pair
			.map(soldierRow)
			.some((own) => own.type === type && own.level >= level);
	const costs = Object.values(step.Item).map(({ ident, num }) => ({
		type: Kind.MATERIAL,
		id: ident,
		num,
	}));
	if (!isDue || !role.pay(...costs)) return undefined;
	// Else he would fight on in his skin, and nobody would see what was paid for.
	const undressed = undress(member, plain);
	// Kept under the plain id, so a second step overwrites the first. `undress` had to run before
	// this: it puts back the id from before the step, which is the one that `replaceSoldier` looks
	// for next.
	member.reinforced[plain] = step.toSoldierId;
	replaceSoldier(member, soldier_id, step.toSoldierId);
	sendGenerals(role, member);
	return [
		...undressed,
		reply(P.S_2_C_REINFORCED_SOLDIER, {
			general_id,
			origin_soldier_id: soldier_id,
			current_soldier_id: step.toSoldierId,
			skin_id: 0,
		}),
	];
});

// Skins

/** A skin that came as goods may be worn by the soldiers of every general. */
const skinsOf = (role: Role, member: Member) => [
	...new Set([
		...member.soldierSkins,
		...role.items(Kind.SOLDIER_SKIN).map(([id]) => id),
	]),
];

soldiers.on(
	P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO,
	(role, { general_id }) => {
		const member = memberOf(role, general_id);
		return (
			member && [
				reply(P.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, {
					general_id,
					skins: skinsOf(role, member),
				}),
				reply(P.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, {
					general_id,
					skins: member.activeSoldierSkins,
				}),
			]
		);
	},
);

soldiers.on(P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION, (role, request) => {
	const { general_id, skin_id } = request;
	const member = memberOf(role, general_id);
	// The skin must be among his own or among the role's goods, or there is no answer.
	if (!member || !skinsOf(role, member).includes(skin_id)) return undefined;
	const plain = plainOf(skin_id);
	// A soldier wears one skin at a time. Taking the old one off first also brings back the id
	// that `dress` replaces below.
	const undressed = undress(member, plain);
	member.activeSoldierSkins.push(skin_id);
	const dressed = dress(member, asWithoutSkin(member, plain), skin_id, true);
	// The answer alone dresses only a soldier who isn't reinforced.
	if (member.reinforced[plain]) sendGenerals(role, member);
	// In this order the client takes the old skin off before it puts the new one on.
	return [...undressed, dressed];
});

soldiers.on(P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL, (role, request) => {
	const { general_id, skin_id } = request;
	const member = memberOf(role, general_id);
	if (!member?.activeSoldierSkins.includes(skin_id)) return undefined;
	return undress(member, plainOf(skin_id));
});

/**
 * What a soldier falls back to without a skin: his latest reinforcement, or else the plain one.
 */
const asWithoutSkin = (member: Member, plain: number) =>
	member.reinforced[plain] ?? plain;

/** Takes off whatever skin this soldier wears. */
function undress(member: Member, plain: number): Reply[] {
	// Compared by plain soldier, so this also finds a skin that belongs to one of his reinforced
	// forms.
	const worn = member.activeSoldierSkins.filter((id) => plainOf(id) === plain);
	member.activeSoldierSkins = member.activeSoldierSkins.filter(
		(id) => !worn.includes(id),
	);
	// One reply for each skin taken off, and an empty list if he wore none, so callers can spread
	// the result unchecked.
	return worn.map((skin) =>
		dress(member, skin, asWithoutSkin(member, plain), false),
	);
}

function dress(member: Member, from: number, to: number, isOn: boolean) {
	// Has to come before the reply, whose `battle_id` is read from the changed pair.
	replaceSoldier(member, from, to);
	return reply(P.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, {
		general_id: member.id,
		skin_id: to,
		origin_skin_id: from,
		battle_id: member.pair[member.fighting],
		b_action: Number(isOn),
	});
}
