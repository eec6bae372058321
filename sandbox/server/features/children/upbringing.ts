/*
 * Leads a child through the stages that lie around its schooling. Naming opens the first training
 * phase, choosing a look the second, and choosing a skill turns the child into a general, who
 * joins the members or the recruits. From then on child.generalId ties the child to its record in
 * the roster, so both must change together. The hooks given to influenceGenerals lay the child's
 * own values, name and skill over the general's. Studying again takes the general out and returns
 * the child to Section.TWO.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_REBUILD_TYPE,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import { DISCOUNT_TYPE, EFFECT_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { LONGEST_CHILD_NAME, RESTUDY_PRICE } from "#rules/childRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { discounted } from "../activities/discounts";
import { lockTime, turnLock } from "../confidants/household";
import { childAt, childOf, looksOf, offspring } from "../confidants/offspring";
import {
	changeGeneralId,
	generalInfo,
	removeGeneral,
	sendBonds,
	sendGenerals,
} from "../generals/changes";
import { mostGenerals } from "../generals/generals";
import { influenceGenerals } from "../generals/influences";
import {
	familyOf,
	generalRow,
	type Member,
	newMember,
} from "../generals/Member";
import { memberOf, membersOf, roster } from "../generals/roster";
import { type Child, childInfo, UNTRAINED } from "./Child";

const DONE = 0;
const REFUSED = 1;
const NAMES = {
	first: [..."承景怀明思子文清安若"],
	/** By `CHILD_SEX_TYPE`. */
	second: [[..."兰瑶宁婉月芷薇棠"], [..."远岳川钧朗毅昭衡"]],
};

/** A child's name, look, skill and lock, its way into the roster and back to school. */
export const upbringing = new Feature("upbringing");

upbringing.on(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, (role, { pos }) => {
	const child = childAt(role, pos);
	// The first look at a newborn moves it from ZERO to ONE; other stages stay as they are.
	if (child?.stage === Section.ZERO) child.stage = Section.ONE;
	return child && childInfo(child);
});

upbringing.on(P.C_2_S_GENERAL_SCHOOL_CHILD_BIND, (role, { pos }) => {
	const child = childAt(role, pos);
	if (child) turnLock(child);
	return child && childInfo(child);
});

// Names

const isFit = (role: Role, name: string) =>
	name.trim() !== "" &&
	[...name].length <= LONGEST_CHILD_NAME &&
	!offspring.of(role).children.some((child) => child.name === name);

upbringing.on(P.C_2_S_GENERAL_SCHOOL_CHILD_NAME, (role, { pos }) => {
	const second = NAMES.second[childAt(role, pos)?.sex ?? 0] ?? [];
	// Ten first and eight second characters make 80 names for each sex, less those the siblings
	// bear. If none is free, the name sent is empty. This is only a proposal; the child isn't
	// changed.
	const free = NAMES.first
		.flatMap((first) => second.map((last) => first + last))
		.filter((name) => isFit(role, name));
	const name = role.game.dice.pick(free) ?? "";
	return reply(P.S_2_C_GENERAL_SCHOOL_CHILD_NAME, { pos, name });
});

upbringing.on(P.C_2_S_GENERAL_SCHOOL_CHILD_CREATE, (role, { pos, name }) => {
	const child = childAt(role, pos, Section.ZERO, Section.ONE);
	// isFit counts whole characters, not UTF-16 units, and refuses blank names and those of any
	// child in the house. A refusal is answered too, with REFUSED.
	const isNamed = child && isFit(role, name);
	if (isNamed) Object.assign(child, { name, stage: Section.TWO });
	const ret = isNamed ? DONE : REFUSED;
	return reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CREATE, { pos, ret, name });
});

upbringing.on(P.C_2_S_GENERAL_SCHOOL_CHILD_RENAME, (role, { pos, name }) => {
	const child = childAt(role, pos);
	// Payment is the last condition, so an unfit name costs nothing. The child's present name is
	// refused as well, since isFit compares with all children.
	const isNamed =
		child?.name &&
		isFit(role, name) &&
		role.payGold(CommonConfig.CHILD_CHANGE_NAME_COST);
	if (isNamed) child.name = name;
	const ret = isNamed ? DONE : REFUSED;
	return reply(P.S_2_C_GENERAL_SCHOOL_CHILD_RENAME, { pos, ret });
});

// The child as a general

export function takeLook(child: Child, generalId: number): void {
	child.generalId = generalId;
	child.occupationId = generalRow(generalId).occupationType;
	child.stage = Section.FOUR;
	// The second phase at school counts its lessons from zero.
	child.trainNum = 0;
}

upbringing.on(P.C_2_S_GENERAL_SCHOOL_CHILD_HEAD, (role, { pos, generalId }) => {
	const child = childAt(role, pos, Section.THREE);
	// A sibling may have moved on to a later general of the same family, so familyOf brings its id
	// back to the look that the request names.
	const isTaken = offspring
		.of(role)
		.children.some(
			(one) => one.generalId && familyOf(one.generalId) === generalId,
		);
	if (!child || isTaken || !looksOf(child.sex).includes(generalId))
		return undefined;
	takeLook(child, generalId);
	return reply(P.S_2_C_GENERAL_SCHOOL_CHILD_HEAD, { pos });
});

const mayLearn = ({ country }: Role, skillId: number) =>
	Object.values(table("ChildSkill").ChildSkill).some(
		(row) => row.countryId === country && row.skillId === skillId,
	);

upbringing.on(
	P.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL,
	(role, { pos, skillId, isOld }) => {
		const child = childAt(role, pos, Section.FIVE);
		// With isOld the skill from before the last schooling is taken and the requested skillId
		// is ignored. Otherwise the skill must belong to the role's country.
		if (!child || !(isOld ? child.oldSkillId : mayLearn(role, skillId)))
			return undefined;
		child.skillId = isOld ? child.oldSkillId : skillId;
		// Must come before enlist, which picks the general's soldiers by occupation. The old
		// occupation replaces the one that came with the look.
		if (isOld) child.occupationId = child.oldOccupationId;
		child.stage = Section.SIX;
		return [childInfo(child), ...enlist(role, child)];
	},
);

/** He joins the roster, or waits on the recruit list while it is full. */
function enlist(role: Role, { generalId, occupationId }: Child): Reply[] {
	const { members, recruits } = roster.of(role);
	// Measured before the new general is added, so he can take the last free place.
	const hasRoom = members.length < mostGenerals(role);
	const member = newMember(generalId);
	const kinds = table("Types").Occupation[0]?.Type[occupationId];
	if (kinds) member.pair = [kinds.soldierId1, kinds.soldierId2];
	(hasRoom ? members : recruits).push(member);
	// The offer is sent in both cases; the result of the hiring follows only if he has joined the
	// members.
	const offer = reply(P.S_2_C_ADD_GENARAL_CRUITED, { genaralId: generalId });
	if (!hasRoom) return [offer];
	sendBonds(role, generalId);
	const joined = { res: DONE, general_id: generalId };
	return [offer, reply(P.S_2_C_CRUITEGENERAL_RES, joined)];
}

/** The child takes on another quality; as a general it keeps its places and equipment. */
export function changeQuality(
	role: Role,
	child: Child,
	generalId: number,
): Reply[] {
	const { members, recruits } = roster.of(role);
	// Compares with child.generalId at the time of the call, so both searches must be done before
	// the id changes below; afterwards they would look for the new one.
	const isSelf = ({ id }: Member) => id === child.generalId;
	const member = members.find(isSelf);
	const recruit = recruits.find(isSelf);
	child.generalId = generalId;
	if (recruit) recruit.id = generalId;
	// A recruit only gets the new id, while a member goes through changeGeneralId.
	if (member) changeGeneralId(role, member, generalId);
	// On the recruit list, too, the client replaces him when his record comes.
	const self = member ?? recruit;
	return [childInfo(child), ...(self ? [generalInfo(role, self)] : [])];
}

/** Sends the record of a child who is in the roster, after its values have changed. */
export function sendAsGeneral(role: Role, { generalId }: Child): void {
	const general = memberOf(role, generalId);
	if (general) sendGenerals(role, general);
}

influenceGenerals("children", {
	// What he has more, or less, than his row of the table.
	values: (role, { id, level }) => {
		const child = childOf(role, id);
		if (!child) return [];
		const row = generalRow(id);
		// Both sides are rounded down on their own, so the table's value plus this difference
		// gives exactly the child's value. At level 10, 71.4 with growth 1.96 gives 89 and a row
		// of 60 with growth 1.5 gives 73, so 16; rounding the difference at the end would give 15.
		const beyond = (
			own: "leader" | "attack" | "mentality",
			listed: "leader" | "strength" | "intellect",
		) =>
			Math.floor(child[own] + child[`${own}Increase`] * (level - 1)) -
			Math.floor(row[listed] + row[`${listed}Increase`] * (level - 1));
		return [
			{ effectType: EFFECT_TYPE.LEADER, value: beyond("leader", "leader") },
			{ effectType: EFFECT_TYPE.ATTACK, value: beyond("attack", "strength") },
			{
				effectType: EFFECT_TYPE.MENTAL,
				value: beyond("mentality", "intellect"),
			},
			{
				effectType: EFFECT_TYPE.MILITARY_STRENGTH,
				value: child.soldiers + child.awakeSoldierNums,
			},
		];
	},
	// Replaces name and skill in the general's record. For a general who is no child nothing is
	// replaced.
	record: (role, { id }) => {
		const child = childOf(role, id);
		return child ? { name: child.name, skill_id: child.skillId } : {};
	},
});

upbringing.onIf(
	P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD,
	(_role, { bAttri }) => bAttri === CHILD_REBUILD_TYPE.EDUCATE,
	(role, { pos }) => {
		const child = childAt(role, pos, Section.TWO, Section.FOUR, Section.SIX);
		// The lock holds back only a child who is already a general; at the earlier stages it
		// isn't looked at.
		const isKept = child?.stage === Section.SIX && lockTime(child) !== 0;
		if (!child || isKept) return undefined;
		const member = memberOf(role, child.generalId);
		const price = discounted(
			role,
			RESTUDY_PRICE,
			DISCOUNT_TYPE.CHILD_EDUCATE_RESTUDY,
		);
		// The only member of the roster can't leave it. This is tested before the payment; a child
		// on the recruit list is not held back by it.
		if ((member && membersOf(role).length === 1) || !role.payGold(price))
			return undefined;
		const state = roster.of(role);
		state.recruits = state.recruits.filter(({ id }) => id !== child.generalId);
		if (member) removeGeneral(role, member);
		// Must come last, since it clears the generalId by which the general was found and
		// removed.
		beginAgain(child);
		return [childInfo(child), reply(P.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD, {})];
	},
);

function beginAgain(child: Child): void {
	// Only a child who had a skill stores a new old one. A child sent back before that has skillId
	// 0, which would wipe out the skill kept from an earlier schooling.
	if (child.skillId) {
		child.oldSkillId = child.skillId;
		child.oldOccupationId = child.occupationId;
	}
	// The zeros come after UNTRAINED and win over it. Skill and occupation are cleared here, so
	// they must have been stored above.
	Object.assign(child, UNTRAINED, {
		stage: Section.TWO,
		trainNum: 0,
		soldiers: 0,
		generalId: 0,
		occupationId: 0,
		skillId: 0,
		isTeacherFree: true,
	} satisfies Partial<Child>);
}
