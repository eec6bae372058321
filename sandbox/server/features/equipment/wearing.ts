/*
 * Moves equipment between the bag and the generals. An item's wearer is kept in its general field,
 * with 0 for nobody, so putting on, taking off and exchanging are all writes to that field. Each
 * handler finishes its writes before it calls sendWearers, so that the values sent count the new
 * equipment. The callbacks given to influenceGenerals supply what worn items add to a general.
 */
import { EQUIP_CHANGE_RES as Change } from "#core/enum/ItemEnum";
import { isFlag, isWearable } from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { sum } from "#utils/sum";
import { effectsInFight, effectsOf } from "../../bag/effects";
import { type Item, rowOf } from "../../bag/Item";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { sendGenerals } from "../generals/changes";
import { influenceGenerals } from "../generals/influences";
import { memberOf, membersOf } from "../generals/roster";
import { hasRoom, itemOf, wornBy } from "../items";

/** Kind of the tasks that ask for so many items on generals, whoever wears them. */
const WORN_ITEMS = 14;

/** Generals put equipment on, take it off and exchange it. */
export const wearing = new Feature("wearing");

influenceGenerals("equipment", {
	values: (role, { id }) => wornBy(role, id).flatMap(effectsOf),
	inFight: (role, { id }) => wornBy(role, id).flatMap(effectsInFight),
	// Names the kind of the worn flag, or undefined when the general has none.
	fighter: (role, { id }) => ({
		flag: wornBy(role, id).find((item) => isFlag(rowOf(item)))?.kind,
	}),
	// Hands all items of one general to another; with 0 as the new one, nobody wears them.
	follow: (role, from, to) => {
		for (const item of wornBy(role, from)) item.general = to;
	},
});

wearing.measure(WORN_ITEMS, (role) =>
	sum(membersOf(role), ({ id }) => wornBy(role, id).length),
);

wearing.on(P.C_2_S_EQUIP_ITEM, (role, { genaral_id, item_id }) => {
	const item = itemOf(role, item_id);
	if (!item || !memberOf(role, genaral_id) || !canWear(role, item))
		return undefined;
	const { type } = rowOf(item);
	// A general wears one item of each type. The former one is looked up before the new one is
	// assigned, or the search could find the new one itself.
	const former = wornBy(role, genaral_id).find(
		(worn) => rowOf(worn).type === type,
	);
	if (former) former.general = 0;
	item.general = genaral_id;
	sendWearers(role, genaral_id);
	return changed(Change.EQUIP, genaral_id, item, former);
});

wearing.on(P.C_2_S_UNEQUIP_ITEM, (role, { genaral_id, item_id }) => {
	// Searches only what this general wears, so an item on somebody else is ignored.
	const item = wornBy(role, genaral_id).find(({ id }) => id === item_id);
	if (!item) return undefined;
	// Without room the item stays on, and the answer says so.
	if (!hasRoom(role, item.kind))
		return changed(Change.FULL_2, genaral_id, item);
	item.general = 0;
	sendWearers(role, genaral_id);
	return changed(Change.UN_EQUIP, genaral_id, item);
});

wearing.on(P.C_2_S_EXCHANGE_ITEM, (role, request) => {
	const { generalId1: left, generalId2: right, exchangeFlag } = request;
	if (left === right || !memberOf(role, left) || !memberOf(role, right))
		return reply(P.S_2_C_EXCHANGE_ITEM, { ret: ServerRetEnum.FAILED });
	// Both lists are gathered before any item moves; read later, the right one would include items
	// just handed over. Flags stay where they are unless exchangeFlag is set.
	for (const item of [...wornBy(role, left), ...wornBy(role, right)])
		if (exchangeFlag || !isFlag(rowOf(item)))
			item.general = item.general === left ? right : left;
	sendWearers(role, left, right);
	return reply(P.S_2_C_EXCHANGE_ITEM, { ret: ServerRetEnum.SUCCESS });
});

/** Sends the values of the generals whose equipment has changed; 0 is nobody. */
export function sendWearers(role: Role, ...ids: readonly number[]): void {
	// Ids without a member drop out, so callers may pass the general of an unworn item.
	const members = ids.flatMap((id) => memberOf(role, id) ?? []);
	if (members.length) sendGenerals(role, ...members);
}

function canWear(role: Role, item: Item): boolean {
	const row = rowOf(item);
	// An item on another general must be taken off first.
	const isFree = !item.general && !item.expiresAt;
	return isFree && isWearable(row) && row.needLevel <= role.level;
}

const changed = (ret: Change, general: number, item: Item, former?: Item) =>
	reply(P.S_2_C_ITEM_CHAGE_RES, {
		ret,
		genaral_id: general,
		req_item_id: item.id,
		res_item_pos: rowOf(item).type,
		effect_item_id: former?.id ?? 0,
		effect_item_pos: 0,
	});
