/*
 * Lists a role's stamps and raises one of them by a level. The position of a type in STAMPS is
 * also its slot in an item's own list, which ties loose stamps and fixed ones together. Each
 * successful upgrade is answered with the new id and then the full list.
 */
import { STAMPS } from "#core/enum/goodsKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { sendWearers } from "../equipment/wearing";
import { itemOf, items } from "../items";

/** Raises stamps: loose ones, which are goods, and those on items. A stamp's id is its level. */
export const stamps = new Feature("stamps");

stamps.on(P.C_2_S_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED, (role) => allOf(role));

stamps.on(
	P.C_2_S_ETCHED_HOUSE_STAMP_UPGRADE,
	(role, { epId, etched_type: type, id }) => {
		const slot = STAMPS.indexOf(type);
		// The table counts slots from 1. A stamp of slot 2 and level 3 looks up entry 3, level 4,
		// and pays the cost listed under 3. At the highest level there is no next row, and the
		// request is dropped.
		const next = table("Etcheds").Etched[slot + 1]?.Level[id + 1];
		const cost = table("EtchedUpgradeCost").EtchedUpgradeCost[id];
		const item = itemOf(role, epId);
		// With an item named, its slot must hold just this level; an item that isn't found fails
		// the same comparison.
		if (!next || !cost || (epId && item?.stamps?.[slot] !== id))
			return undefined;
		const price = [
			{ type: Kind.COIN, num: cost.coin },
			{ type: Kind.ORANGE_JADE, num: cost.jade },
		];
		// A loose stamp is part of its own price and comes back a level higher; one on an item is
		// overwritten in place.
		if (!role.pay(...price, ...(item ? [] : [{ type, id, num: 1 }])))
			return undefined;
		if (item?.stamps) {
			item.stamps[slot] = next.ident;
			sendWearers(role, item.general);
		} else role.gain({ type, id: next.ident, num: 1 });
		return [
			reply(P.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE, {
				epId,
				etched_type: type,
				new_id: next.ident,
			}),
			allOf(role),
		];
	},
);

function allOf(role: Role) {
	const list = STAMPS.flatMap((type, slot) => [
		...role
			.items(type)
			.map(([id, num]) => ({ equip_id: 0, type, id, level: id, num })),
		...items.of(role).list.flatMap((item) => {
			const id = item.stamps?.[slot];
			return id ? { equip_id: item.id, type, id, level: id, num: 1 } : [];
		}),
	]);
	return reply(P.S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED, { stamps: list });
}
