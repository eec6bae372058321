import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { brothersOf, swornRecord } from "./bonds";
import { type Effect, influences } from "./influences";
import { familyOf, type Member, newMember } from "./Member";
import { sendPower } from "./power";
import { membersOf, roster } from "./roster";
import { effectsForAll, recordOf } from "./values";

export const generalInfo = (
	role: Role,
	member: Member,
	forAll?: Effect[],
): Reply =>
	reply(P.S_2_C_GENERALINFOS, { res: 0, data: recordOf(role, member, forAll) });

/** Call it after changing the values of generals: their records go out before the answer, the power after it. */
export function sendGenerals(role: Role, ...members: readonly Member[]): void {
	const forAll = effectsForAll(role);
	role.sendAll(members.map((member) => generalInfo(role, member, forAll)));
	sendPower(role);
}

/** Whether the role has this general or may recruit him, in any quality. */
export function knowsGeneral(role: Role, id: number): boolean {
	const { members, recruits } = roster.of(role);
	return [...members, ...recruits].some(
		(member) => familyOf(member.id) === familyOf(id),
	);
}

/** Puts a general on the recruit list. False when the role knows him already. */
export function offerGeneral(role: Role, id: number): boolean {
	if (knowsGeneral(role, id)) return false;
	roster.of(role).recruits.push(newMember(id));
	role.send(P.S_2_C_ADD_GENARAL_CRUITED, { genaralId: id });
	return true;
}

/** Makes him another general, as an insight does; his places and equipment stay his. The caller's answer carries his record. */
export function changeGeneralId(role: Role, member: Member, id: number): void {
	const from = member.id;
	if (from === id) return;
	member.id = id;
	handOver(role, from, id);
}

/** Takes him out of the roster and of every formation. */
export function removeGeneral(role: Role, member: Member): void {
	const state = roster.of(role);
	state.members = state.members.filter((other) => other !== member);
	handOver(role, member.id, 0);
}

function handOver(role: Role, from: number, to: number): void {
	const state = roster.of(role);
	for (const places of Object.values(state.formations))
		for (const [pos, id] of Object.entries(places)) {
			if (id !== from) continue;
			if (to) places[Number(pos)] = to;
			else delete places[Number(pos)];
		}
	if (state.mainGeneral === from)
		state.mainGeneral = to || (state.members[0]?.id ?? 0);
	for (const { follow } of influences()) follow?.(role, from, to);
	if (to) sendBonds(role, to);
	if (!to || familyOf(to) !== familyOf(from)) sendBonds(role, from);
}

/** After the answer that is under way, sends what a general's coming, going or change does to his sworn group. */
export function sendBonds(role: Role, id: number): void {
	clock.soon(() => {
		const brothers = brothersOf(role, id);
		const himself = membersOf(role).filter((member) => member.id === id);
		sendGenerals(role, ...brothers);
		role.sendAll(
			[...himself, ...brothers].flatMap((one) => swornRecord(role, one)),
		);
	});
}
