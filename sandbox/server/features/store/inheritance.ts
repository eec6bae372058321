/*
 * Replaces a general by another in the same place of the roster and refunds what went into him.
 * The handler checks the token and both generals, has inheritRefund work out the goods from
 * developmentOf and refundTables, and then lets startAnew pay them and clear what belonged to the
 * old general. Called on its own, startAnew takes no token and tests nothing, so its callers must
 * have done their checks before.
 */
import { GeneralTypeEnum } from "#core/enum/GeneralEnum";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	type Development,
	INHERIT_QUALITY,
	inheritRefund,
	type Refund,
	type RefundTables,
} from "#rules/inheritRefund";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { clearTavernPoints } from "../estate/tavernPoints";
import { changeGeneralId, knowsGeneral, sendBonds } from "../generals/changes";
import { expOfLevel } from "../generals/experience";
import { influences } from "../generals/influences";
import {
	familyOf,
	generalRow,
	type Member,
	newMember,
	soldierRow,
} from "../generals/Member";
import { memberOf, roster } from "../generals/roster";
import { recordOf, skillOf } from "../generals/values";
import {
	clearSoulSeal,
	soulSealLevel,
	soulSealList,
} from "../growth/soulSeals";
import { weaponEntry, weaponList, weapons } from "../growth/weapons";
import { tokenOf, useUp } from "../items";

/** An heir takes a general's place for a token, and what has gone into the general comes back. */
export const inheritance = new Feature("inheritance");

inheritance.on(P.C_2_S_GENERAL_REINFORCED_SOLDIER, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	return (
		member &&
		reply(P.S_2_C_GENERAL_REINFORCED_SOLDIER, {
			general_id,
			...soldiersOf(member),
		})
	);
});

inheritance.on(P.C_2_S_Inherit, (role, request) => {
	const { ep_db_id, demotion_general_id, inherit_general_id } = request;
	const token = tokenOf(role, ep_db_id, ITEM_TYPE.ITEM_INHERIT_TOKEN);
	const source = memberOf(role, demotion_general_id);
	// All checks come before the first change, so a refused request costs neither token nor
	// general.
	if (
		!token ||
		!source ||
		!mayHandOn(role, source) ||
		!mayInherit(role, inherit_general_id)
	)
		return undefined;

	// Must be worked out before startAnew, which wipes the seal, the weapon and the levels that it
	// is counted from.
	const refund = inheritRefund(
		developmentOf(role, source),
		inherit_general_id,
		refundTables(),
	);
	useUp(role, token, 1);
	const general = startAnew(role, source, inherit_general_id, refund);
	return reply(P.S_2_C_Inherit, {
		ep_db_id,
		demotion_general_id,
		inherit_general_id,
		general,
	});
});

/**
 * A single influence that holds the general is enough to refuse him; those without a `holds` have
 * no say.
 */
export const mayStartAnew = (role: Role, member: Member): boolean =>
	generalRow(member.id).type < GeneralTypeEnum.BOY_GENERAL &&
	!influences().some(({ holds }) => holds?.(role, member));

const mayHandOn = (role: Role, member: Member) =>
	mayStartAnew(role, member) &&
	generalRow(member.id).qualityType >= INHERIT_QUALITY;

/** Pays the refund and puts a new general of this id in his place. Returns the new one's record. */
export function startAnew(
	role: Role,
	source: Member,
	id: number,
	refund: readonly Refund[],
) {
	role.gain(
		...refund.map(({ type, ident, num }) => ({ type, id: ident, num })),
	);
	clearTavernPoints(role, source.id);
	clearSoulSeal(role, source);
	// The weapon is stored by family and not in the member, so replacing the member alone would
	// leave it behind.
	delete weapons.of(role).byFamily[familyOf(source.id)];
	// The new member bears the old id at first and is handed to changeGeneralId only once he
	// stands in the roster. When the id stays the same, sending the bonds is enough.
	const next = { ...newMember(id), id: source.id };
	const state = roster.of(role);
	// This keeps his position and matches by identity, so `source` must be the very object from
	// the roster, not a copy.
	state.members = state.members.map((member) =>
		member === source ? next : member,
	);
	if (id === source.id) sendBonds(role, id);
	else changeGeneralId(role, next, id);
	role.sendAll([weaponList(role), soulSealList(role)]);
	return recordOf(role, next);
}

/**
 * An heir must have an entry among the exclusive weapons and be new to the role.
 */
const mayInherit = (role: Role, id: number) =>
	Object.values(table("ExclusiveWeapon").ExclusiveWeapon).some(
		({ generalId }) => generalId === id,
	) && !knowsGeneral(role, id);

/**
 * The level comes from the first soldier of the pair alone.
 */
function soldiersOf({ pair, reinforced }: Member) {
	return {
		transfer_times: soldierRow(pair[0]).level,
		soldier_id: Object.values(reinforced),
	};
}

export const developmentOf = (role: Role, member: Member): Development => ({
	record: { ...recordOf(role, member), skill_id: skillOf(role, member) },
	soldiers: soldiersOf(member),
	command: { lvl: member.commandLevel, current_exp: member.commandExp },
	weapon: weaponEntry(role, member.id),
	sealLevel: soulSealLevel(role, member),
});

export const refundTables = (): RefundTables => ({
	items: table("Items").Items,
	generals: table("General").General,
	skills: table("SkillUpgrade").SkillUpgrade,
	skillCosts: table("SkillUpgradeCost").SkillUpgradeCost,
	soldiers: table("Soldier").Soldier,
	reinforcements: table("ReinforcedSoldier").ReinforcedSoldier,
	commandLevels: table("ArmiesLevel").ArmiesLevel,
	seniorLevels: table("SeniorArmiesLevel").SeniorArmiesLevel,
	weapons: table("ExclusiveWeapon").ExclusiveWeapon,
	weaponRanks: table("ExclusiveWeaponStruct").Rank,
	sealRanks: table("SoulSealStruct").Rank,
	expOfLevel,
});
