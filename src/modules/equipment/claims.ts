import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

type Waiting = () => readonly EquipmentData[];
export type Claim = (waiting: Waiting) => void;

/** Returns what claims the items that `waiting` names, as they have found no room, one after the other. `draw` runs at each answer. */
export function claimsOf(owner: Component, draw: () => void): Claim {
	const request = new SingleRequest(owner);
	/** Claimed without an answer. They come last: if the role has one already, the server refuses it, which ends the claims. */
	const inDoubt = new Set<number>();
	let waiting: Waiting;
	const claim = () => {
		const items = waiting();
		const next = items.find(({ dbId }) => !inDoubt.has(dbId)) ?? items[0];
		if (!next) return draw();
		const { dbId } = next;
		send(P.C_2_S_DRAW_EQUIPMENT, { ep_db_id: dbId })?.ifInDoubt(() =>
			inDoubt.add(dbId),
		);
	};
	receive(owner, P.S_2_C_DRAW_EQUIPMENT, ({ ret }) => {
		if (request.isAnswered && ret === ServerRetEnum.SUCCESS)
			request.follow(claim);
		draw();
	});
	return (chosen) =>
		request.run(() => {
			waiting = chosen;
			claim();
		});
}
