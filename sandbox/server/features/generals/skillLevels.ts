/*
 * Lets a role pay cards to raise a general's skill, and stages a short fight that shows a skill.
 * The `SkillUpgrade` table names the card for a skill and `SkillUpgradeCost` the number for a
 * level; a raise changes the member in place and then sends him out. The demonstration builds both
 * armies from tables and constants and returns only the replay.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { fight, replayOf } from "../../fight/fight";
import { fairArmy, foeArmy } from "../../fight/foes";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { sendGenerals } from "./changes";
import type { Member } from "./Member";
import { lineUp, memberOf } from "./roster";
import { skillOf } from "./values";

const { COMMON_SKILL_BOOK_ID } = CommonConfig;
/** A demonstration is fought against rebels who hold out until the skill has been seen. */
const DEMO = { level: 50, rounds: 5, place: 5, formationId: 1 };
const SPARRING = {
	name: "陪练",
	level: DEMO.level,
	generals: [9001, 9002, 9001],
};

/** Raises skills with cards, and shows them in a fight. */
export const skillLevels = new Feature("skill levels");

/** The card of his skill; none for a skill that has one level only. */
const cardOf = (role: Role, member: Member): number | undefined =>
	table("SkillUpgrade").SkillUpgrade[skillOf(role, member)]?.type;

skillLevels.past((role) => {
	const cards = lineUp(role).flatMap(
		({ member }) => cardOf(role, member) ?? [],
	);
	// The set gives a card once even if two generals in the line-up use it. At level 50 each kind
	// comes to ceil(50 / 6) = 9.
	for (const id of new Set([...cards, COMMON_SKILL_BOOK_ID]))
		role.gain({ type: Kind.SKILL_CARD, id, num: Math.ceil(role.level / 6) });
});

skillLevels.on(
	P.C_2_S_GENERAL_SKILL_LEVEL_UP,
	(role, { general_id, is_spec }) => {
		const member = memberOf(role, general_id);
		const card = member && cardOf(role, member);
		if (!member || !card) return undefined;
		// The price stands in the row of the level to be reached: going from 4 to 5 reads row 5.
		// Where there is no such row, the skill can't rise further.
		const num =
			table("SkillUpgradeCost").SkillUpgradeCost[member.skillLevel + 1]?.num;
		// The common book replaces the skill's own card at the same number, but only for a skill
		// that has a card at all.
		const id = is_spec ? COMMON_SKILL_BOOK_ID : card;
		if (!num || !role.pay({ type: Kind.SKILL_CARD, id, num })) return undefined;
		member.skillLevel++;
		role.did("raise a skill");
		sendGenerals(role, member);
		return reply(P.S_2_C_GENERAL_SKILL_LEVEL_UP, {
			general_id,
			skill_level: member.skillLevel,
			is_spec,
		});
	},
);

// The role needn't have this general; it is enough that the table knows him. He fights alone, with
// a skill level of at least 1.
skillLevels.on(P.C_2_S_GENERAL_BATTLE_DEMO, (role, { generalId, level }) => {
	const row = table("General").General[generalId];
	if (!row) return undefined;
	const hero = foeArmy({
		name: row.name,
		level: DEMO.level,
		formationId: DEMO.formationId,
		skillLevel: Math.max(1, level),
		Army: [{ index: DEMO.place, generalId }],
	});
	const foes = fairArmy(SPARRING, { attack: 0.1, soldiers: 0.6 });
	const { reportId } = fight(role.game, hero, foes, {
		fieldType: ReportFieldTypeEnum.PVP,
		mostRounds: DEMO.rounds,
	});
	return replayOf(reportId);
});
