/*
 * Alters a role's belongings from two sides. It first raises levels and values directly in the
 * sandbox server's state and pushes messages about them to the client. Then it sends requests as
 * the client would, for the same gear, the generals and the confidants. It returns without waiting
 * for answers, so the caller must let time pass.
 */
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { EQUIP_BIND_TYPE } from "#core/enum/ItemEnum";
import { isWearable } from "#core/enum/itemKinds";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { rowOf } from "#sandbox/server/bag/Item";
import { details } from "#sandbox/server/bag/messages";
import { childInfo } from "#sandbox/server/features/children/Child";
import { household } from "#sandbox/server/features/confidants/household";
import { offspring } from "#sandbox/server/features/confidants/offspring";
import { sendGenerals } from "#sandbox/server/features/generals/changes";
import { membersOf } from "#sandbox/server/features/generals/roster";
import { items } from "#sandbox/server/features/items";
import type { Role } from "#sandbox/server/Role";

/** Changes all items, generals, children and confidants, as the player does in other windows. */
export function workElsewhere(role: Role): void {
	const gear = items.of(role).list.filter((item) => isWearable(rowOf(item)));
	// Raised in place before the messages are built from the same objects: an item of level 4 is
	// told as 5.
	for (const item of gear) item.level++;
	role.sendAll(gear.map(details));
	sendGenerals(role, ...membersOf(role));
	for (const child of offspring.of(role).children) {
		// Children from this stage on are neither changed nor told.
		if (child.stage >= Section.SIX) continue;
		child.leader++;
		role.sendAll([childInfo(child)]);
	}
	// Each piece gets its own request, so without wearable items none is sent.
	for (const { id: eqid } of gear)
		send(P.C_2_S_EQUIP_BIND, { eqid, bind_type: EQUIP_BIND_TYPE.NORMAL });
	for (const { id: general_id } of membersOf(role))
		send(P.C_2_S_GENERAL_SKILL_LEVEL_UP, { general_id, is_spec: 1 });
	for (const npcId of household.of(role).confidants)
		send(P.C_2_S_CONFIDANT_BIND, { npcId });
}
