/*
 * Wakes soul seals, raises them and lets generals wear them. `awake` holds the steps and the
 * wearer of each seal by its id, while the owner is not saved but found by ownRow from the
 * general's family. Owner and wearer are independent: the attributes go to the owner through
 * `values`, the skill goes to the wearer through `fighter`. Families, not general ids, are stored
 * as wearers, with 0 for nobody, and putting a seal on first frees the one worn before.
 */
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { sum } from "#utils/sum";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { sendGenerals } from "../generals/changes";
import { influenceGenerals } from "../generals/influences";
import {
	familyOf,
	generalRow,
	type Member,
	soldierRow,
} from "../generals/Member";
import { memberOf, membersOf } from "../generals/roster";
import { createItem } from "../items";
import { standOf, stepEffects } from "./steps";
import { drawings } from "./weapons";
import "../generals/past";
import type { Effect } from "../generals/influences";

interface Awake {
	/** Over all ranks. */
	level: number;
	/** The family that wears it, 0 for none. */
	wearer: number;
}

/** A soul seal adds attributes to its own orange general, and its skill to whoever wears it. A refusal gets no answer. */
export const soulSeals = new Feature("soul seals", {
	fresh: () => ({ awake: {} as Record<number, Awake> }),
});

const isOrange = ({ id }: Member) =>
	generalRow(id).qualityType >= QUALITY_TYPE.QUALITY_7;

function ownRow(member: Member) {
	return isOrange(member)
		? Object.values(table("SoulSeal").Seal).find(
				({ generalId }) => generalId === familyOf(member.id),
			)
		: undefined;
}

/**
 * A general without a seal of his own looks up id 0, which is never woken, and so gets level 0.
 */
export const soulSealLevel = (role: Role, member: Member): number =>
	soulSeals.of(role).awake[ownRow(member)?.ident ?? 0]?.level ?? 0;

/**
 * Hands out the saved objects themselves, so setting `wearer` on a result changes the state of the
 * role.
 */
const listed = (role: Role) =>
	Object.entries(soulSeals.of(role).awake).map(([id, seal]) => ({
		id: Number(id),
		seal,
	}));
const wornBy = (role: Role, { id }: Member) =>
	listed(role).find(({ seal }) => seal.wearer === familyOf(id));

/**
 * The skill is read from the first level of the rank, so it changes with a new rank and not with
 * the levels between.
 */
function skillOf(id: number, level: number) {
	const skillId =
		table("SoulSeal").Seal[id]?.Rank[standOf(level).rank]?.Level[0]?.skillId ??
		0;
	const soldiers = table("SoulSkill").SoulSkill[skillId]?.Soldier ?? [];
	return {
		skillId,
		serves: (soldier: number) =>
			soldiers.some(({ type }) => type === soldierRow(soldier).type),
	};
}

export const soulSealList = (role: Role): Reply =>
	reply(P.S_2_C_SOUL_SEAL_INFO, {
		soulSealInfo: listed(role).map(({ id, seal }) => ({
			id,
			userid: seal.wearer,
			level: seal.level,
			isrecruited: 1,
		})),
	});

/** His own seal sleeps again, and he takes off the one that he wears. */
export function clearSoulSeal(role: Role, member: Member): void {
	const worn = wornBy(role, member);
	if (worn) worn.seal.wearer = 0;
	// The entry goes with its `wearer`, so another general who wore this seal loses it too.
	delete soulSeals.of(role).awake[ownRow(member)?.ident ?? 0];
}

soulSeals.on(P.C_2_S_SOUL_SEAL_INFO, soulSealList);

soulSeals.on(P.C_2_S_SOUL_SEAL_LEVEL_UP, (role, { owerId, materialInfo }) => {
	const member = memberOf(role, owerId);
	const row = member && ownRow(member);
	if (!member || !row) return undefined;
	const { awake } = soulSeals.of(role);
	// A sleeping seal gets an entry for the time being; it is stored after the payment, so a
	// refusal leaves it asleep.
	const seal = awake[row.ident] ?? { level: 0, wearer: 0 };
	// The stand that the next step would reach. Level 0 there means that the step opens a rank.
	const { rank, level } = standOf(seal.level + 1);
	const step = table("SoulSealStruct").Rank[rank];
	const accepted = row.brokenMaterial.split("|").map(Number);
	const offered = sum(materialInfo, ({ num }) => num);
	// Materials are due when a rank after the first is opened. Waking the seal and the levels
	// within a rank take none, and then offering some is refused, since the sum must match
	// exactly.
	const needed = level || !seal.level ? 0 : step?.unlockCost2;
	if (
		!step ||
		offered !== needed ||
		materialInfo.some(({ id }) => !accepted.includes(id))
	)
		return undefined;
	// Levels within a rank cost stones; opening a rank costs soul jade.
	const price = level
		? { type: Kind.EW_STONE, num: step.Level[level]?.cost ?? 0 }
		: { type: Kind.SOULJADE, num: step.unlockCost };
	if (!role.pay(price, ...materialInfo.map(({ id, num }) => drawings(id, num))))
		return undefined;
	seal.level++;
	awake[row.ident] = seal;
	sendGenerals(role, member);
	return reply(P.S_2_C_SOUL_SEAL_LEVEL_UP, {
		soulSealId: row.ident,
		userId: seal.wearer,
		level: seal.level,
	});
});

soulSeals.on(P.C_2_S_SOUL_SEAL_EQUIP, (role, { soulSealId, userId }) => {
	const member = memberOf(role, userId);
	const seal = soulSeals.of(role).awake[soulSealId];
	if (!member || !isOrange(member)) return undefined;
	// A `soulSealId` of 0 skips this check and just takes off what the general wears. Otherwise
	// the seal must be awake, and its skill must suit at least one of his two soldiers.
	if (
		soulSealId &&
		!(seal && member.pair.some(skillOf(soulSealId, seal.level).serves))
	)
		return undefined;
	const former = wornBy(role, member);
	// Read before the wearer is overwritten, as the client has to be told who loses the seal.
	const rmFamilyId = seal?.wearer ?? 0;
	// When he wears this very seal already, it is freed here and given back on the next line; in
	// the opposite order he would end up without it.
	if (former) former.seal.wearer = 0;
	if (seal) seal.wearer = familyOf(userId);
	return reply(P.S_2_C_SOUL_SEAL_EQUIP, {
		soulSealId,
		userId,
		rmSoulSealId: former?.id ?? 0,
		rmFamilyId,
	});
});

influenceGenerals("soul seals", {
	source: "soul seal",
	// A sleeping seal has 0 steps, for which stepEffects returns an empty list.
	values: (role, member): Effect[] => {
		const row = ownRow(member);
		return row
			? stepEffects(table("SoulSealAttrs"), row, soulSealLevel(role, member))
			: [];
	},
	// Narrower than the check at putting on: the skill counts while the soldier that he fights
	// with is one that it serves, not the other of the pair.
	fighter: (role, member) => {
		const worn = wornBy(role, member);
		const skill = worn && skillOf(worn.id, worn.seal.level);
		return skill?.serves(member.pair[member.fighting])
			? { extraSkills: [skill.skillId] }
			: {};
	},
});

/** Levels of the seals of the first orange generals. */
const PAST_LEVELS = [24, 10, 0, 7];
const DEMOTION_TOKENS = [321, 322];

soulSeals.past((role) => {
	const members = membersOf(role).filter(ownRow);
	// Without a general who has a seal of his own, the jade and the tokens below are left out too.
	if (!members.length) return;
	for (const [rank, member] of members.entries()) {
		// A level of 0, as for the third general, or none, as from the fifth on, leaves the seal
		// asleep.
		const [id = 0, level] = [ownRow(member)?.ident, PAST_LEVELS[rank]];
		// One that didn't serve its general would keep him from campaigns.
		if (level && skillOf(id, level).serves(member.pair[member.fighting]))
			soulSeals.of(role).awake[id] = { level, wearer: familyOf(member.id) };
	}
	role.gain({ type: Kind.SOULJADE, num: 420 });
	for (const kind of DEMOTION_TOKENS) createItem(role, kind);
});
