import { GeneralUpdateEnum as Update } from "#core/enum/GeneralEnum";
import { MAX_LIMIT } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import type { Role } from "../../Role";
import { sendGenerals } from "./changes";
import type { Member } from "./Member";
import { membersOf } from "./roster";
import { nextReincarnation } from "./values";

/** Experience that fills a level. */
export function expOfLevel(level: number): number {
	const limits = table("Types").MaxLimit[0]?.Type;
	return level * level * (limits?.[MAX_LIMIT.GENERAL_UP_EXP_RATE]?.value ?? 0);
}

/** Gives experience and sends what it changes. No general outgrows his lord. */
export function gainExp(role: Role, member: Member, exp: number): void {
	const before = member.level;
	member.exp += Math.floor(exp);
	while (member.level < role.level && member.exp >= expOfLevel(member.level))
		member.exp -= expOfLevel(member.level++);
	member.exp = Math.min(member.exp, expOfLevel(member.level));
	if (member.level > before) {
		reincarnate(role, member);
		sendGenerals(role, member);
	}
	role.send(P.S_2_C_UPDATE_GENARALINFO, {
		values: [
			{ general_id: member.id, type: Update.LEVEL, value: member.level },
			{ general_id: member.id, type: Update.EXP, value: member.exp },
		],
	});
}

/** Lets generals rise who had enough experience, but a lord of no higher level. */
export function riseWithLord(role: Role): void {
	for (const member of membersOf(role))
		if (member.level < role.level && member.exp >= expOfLevel(member.level))
			gainExp(role, member, 0);
}

/** The client adds the gains of a rebirth by itself, so his whole record must follow. */
function reincarnate(role: Role, member: Member): void {
	while (nextReincarnation(member) <= member.level) {
		member.reincarnations++;
		role.did("reincarnate");
		role.send(P.S_2_CREINCARNATION_RES, {
			general_id: member.id,
			reincarnation_nums: member.reincarnations,
			next_lvl: nextReincarnation(member),
			style: 0,
		});
	}
}
