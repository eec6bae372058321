import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

type Next = () => EquipmentData | undefined;
export type Claim = (next: Next) => void;

/** Returns what claims items that have found no room, one after the other, for as long as `next` names one. `draw` runs at each answer. */
export function claimsOf(owner: Component, draw: () => void): Claim {
	const request = new SingleRequest(owner);
	let next: Next;
	const claim = () => {
		const item = next();
		if (item) send(P.C_2_S_DRAW_EQUIPMENT, { ep_db_id: item.dbId });
	};
	receive(owner, P.S_2_C_DRAW_EQUIPMENT, ({ ret }) => {
		if (request.isAnswered && ret === ServerRetEnum.SUCCESS)
			request.follow(claim);
		draw();
	});
	return (chosen) =>
		request.run(() => {
			next = chosen;
			claim();
		});
}
