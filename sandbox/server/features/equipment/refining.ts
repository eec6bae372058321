/*
 * Rolls further attributes for items and lets the player swap them. Enchanting fills empty places;
 * washing rolls an offer that waits in offered until it is dropped or put in place of an
 * attribute. Those requests pass through refine, which checks the levels, creates the record when
 * it is first needed and answers with the item's values. In all four fields of that record 0 means
 * none.
 */
import { isJewelry } from "#core/enum/itemKinds";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { type Item, type Refined, refiningOf, rowOf } from "../../bag/Item";
import { refinedValues } from "../../bag/messages";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { itemOf, spareOf, useUp } from "../items";
import { sendWearers } from "./wearing";

const ROLE_LEVEL = 240;
const ITEM_LEVEL = 130;

/** Items get further attributes by chance: jewellery two, all others one. */
export const refining = new Feature("refining");

refining.on(P.C_2_S_EQUIPMENT_EXTRA_ENCHANTING, (role, { eqId }) =>
	refine(role, eqId, (item, refined) => {
		// One place is filled for each request, and the second is tried only once the first is
		// there.
		if (!refined.first) refined.first = roll(role, item);
		else if (!refined.second && isJewelry(rowOf(item)))
			refined.second = roll(role, item);
	}),
);

refining.on(P.C_2_S_EQUIPMENT_EXTRA_WASHING, (role, { eqId }) =>
	refine(role, eqId, (item, refined) => {
		// Jewellery must have one place locked before washing, so that it is clear which attribute
		// the offer replaces.
		const isReady = isJewelry(rowOf(item)) ? refined.locked : refined.first;
		if (isReady && !refined.offered) refined.offered = roll(role, item);
	}),
);

refining.on(P.C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD, (role, { eqId }) =>
	refine(role, eqId, (_item, refined) => {
		refined.offered = 0;
	}),
);

refining.on(P.C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE, (role, { eqId }) =>
	refine(role, eqId, (_item, refined) => {
		if (!refined.offered) return;
		// A lock on 1 keeps the first, so the second is replaced; otherwise the first is.
		refined[refined.locked === 1 ? "second" : "first"] = refined.offered;
		refined.offered = 0;
	}),
);

refining.on(P.C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK, (role, { eqId, pos }) => {
	const refined = itemOf(role, eqId)?.refined;
	if (!refined) return undefined;
	// The lock can't move while an offer waits, or the offer would replace the other attribute.
	if (refined.second && !refined.offered && (pos === 1 || pos === 2))
		refined.locked = pos;
	return reply(P.S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK, {
		eqId,
		num: refined.locked,
	});
});

/** Changes an item that may be refined, and answers with its attributes. */
function refine(
	role: Role,
	id: number,
	change: (item: Item, refined: Refined) => void,
) {
	const item = itemOf(role, id);
	if (!item || !refiningOf(item)) return undefined;
	// Below either level nothing changes, but the current values are still sent.
	if (role.level >= ROLE_LEVEL && item.level >= ITEM_LEVEL) {
		item.refined ??= { first: 0, second: 0, offered: 0, locked: 0 };
		change(item, item.refined);
		sendWearers(role, item.general);
	}
	return reply(P.S_2_C_EQUIPMENT_EXTRA_ENCHANTING, refinedValues(item));
}

/** Takes the material and returns an attribute that the item lacks; 0 when there is too little. */
function roll(role: Role, item: Item): number {
	const row = refiningOf(item);
	// Only the last spare stack counts, and it must cover the whole amount alone.
	const stack = row && spareOf(role, row.itemId1).at(-1);
	if (!stack || stack.count < row.itemNum1) return 0;
	useUp(role, stack, row.itemNum1);
	role.send(P.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS, {
		item: [{ eqId: stack.kind, num: stack.count }],
	});
	// Leaves out what the item already has, so neither a second attribute nor an offer repeats
	// one.
	const { first, second } = item.refined ?? {};
	const others = Object.values(row.Attr).filter(
		({ ident }) => ident !== first && ident !== second,
	);
	return role.game.dice.pick(others)?.ident ?? 0;
}
