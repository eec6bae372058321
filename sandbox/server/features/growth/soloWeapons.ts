/*
 * Lets a role wear solo weapons and merge two of a kind into the next kind of their chain. No
 * state is kept here: the place of a weapon is the `slot` of the item in the bag, so putting in
 * and taking out just change that field, and inSlot searches the bag for it. The handlers turn a
 * client's position into a slot through WORN or COMPOSING, and a position outside them becomes
 * undefined and is refused. Both ways of composing, by pair and by one key, go through compose.
 */
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { isLocked, rowOf } from "../../bag/Item";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { influenceGenerals } from "../generals/influences";
import { createItem, isLooseSoloWeapon, itemOf, items, useUp } from "../items";
import "../equipment/past";
import type { Item } from "../../bag/Item";

/** An item's `slot` counts through the worn slots, then those for composing. */
const WORN = [0, 1, 2];
const COMPOSING = [3, 4];

/** Solo weapons are worn in three slots, and two of a kind make a better one. */
export const soloWeapons = new Feature("solo weapons");

/**
 * An undefined slot must be caught first. Loose items have no slot either, so the search would
 * return one of them.
 */
const inSlot = (role: Role, slot: number | undefined) =>
	slot === undefined
		? undefined
		: items.of(role).list.find((item) => item.slot === slot);
const nextKind = (kind: number) =>
	table("ItemComposite").Composite.find(({ itemId1 }) => itemId1 === kind)
		?.toItemId;
const result = (isDone: boolean) => ({
	ret: isDone ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
});

soloWeapons.describe((role) => {
	// An empty slot is told as 0, which keeps the other ids at their own positions.
	const ids = (slots: number[]) =>
		slots.map((slot) => inSlot(role, slot)?.id ?? 0);
	return { gf_item_id: ids(WORN), comp_item_id: ids(COMPOSING) };
});

function takeOut(role: Role, slot: number | undefined): boolean {
	const item = inSlot(role, slot);
	if (item) item.slot = undefined;
	return !!item;
}

function putIn(role: Role, slot: number | undefined, id: number): boolean {
	const item = itemOf(role, id);
	// Checked before the slot is emptied, so a refused item leaves the former one in its place.
	if (slot === undefined || !item || !isLooseSoloWeapon(item)) return false;
	takeOut(role, slot);
	item.slot = slot;
	return true;
}

/** Nothing when the two don't make one. */
function compose(role: Role, first?: Item, second?: Item): Item | undefined {
	// The last kind of a chain has no next one, so two of it are refused. Nothing is used up until
	// all checks have passed.
	const kind = first && nextKind(first.kind);
	if (
		!first ||
		!second ||
		!kind ||
		first.kind !== second.kind ||
		isLocked(first) ||
		isLocked(second)
	)
		return undefined;
	useUp(role, first);
	useUp(role, second);
	// The new weapon takes over the slot of the first: a pair from slots 3 and 4 puts it into slot
	// 3.
	return createItem(role, kind, { slot: first.slot });
}

soloWeapons.on(P.C_2_S_EQUIP_GF_ITEM, (role, { destPos, newItemId }) =>
	reply(P.S_2_C_EQUIP_GF_ITEM, result(putIn(role, WORN[destPos], newItemId))),
);

soloWeapons.on(P.C_2_S_UNEQUIP_GF_ITEM, (role, { pos }) =>
	reply(P.S_2_C_UNEQUIP_GF_ITEM, result(takeOut(role, WORN[pos]))),
);

soloWeapons.on(
	P.C_2_S_COMPOSITE_PUTIN_ITEM,
	(role, { destPosType, newItemId }) =>
		reply(
			P.S_2_C_COMPOSITE_PUTIN_ITEM,
			result(putIn(role, COMPOSING[destPosType], newItemId)),
		),
);

soloWeapons.on(P.C_2_S_COMPOSITE_TAKEOUT_ITEM, (role, { posType }) =>
	reply(
		P.S_2_C_COMPOSITE_TAKEOUT_ITEM,
		result(takeOut(role, COMPOSING[posType])),
	),
);

soloWeapons.on(P.C_2_S_COMPOSITE_ITEM, (role, { itemId1, itemId2 }) => {
	const [first, second] = COMPOSING.map((slot) => inSlot(role, slot));
	// The ids sent must be those that lie in the slots, so a request that is out of date composes
	// nothing.
	const made =
		first?.id === itemId1 && second?.id === itemId2
			? compose(role, first, second)
			: undefined;
	return reply(P.S_2_C_COMPOSITE_ITEM, {
		...result(!!made),
		epDBId: made?.id ?? 0,
	});
});

soloWeapons.on(P.C_2_S_ONE_KEY_COMPOSITE_ITEM, (role) => {
	// A function, not a list, because the bag changes with each composition and has to be read
	// anew.
	const free = () =>
		items
			.of(role)
			.list.filter((item) => isLooseSoloWeapon(item) && !isLocked(item));
	const before = free();
	// The table lists every chain from its lowest step on, so what is made is composed again.
	for (const { itemId1 } of table("ItemComposite").Composite) {
		const same = free().filter(({ kind }) => kind === itemId1);
		// Each round takes two off the list whatever compose returns, so the loop ends: five of a
		// kind make two, and one is left.
		while (same.length > 1) compose(role, same.pop(), same.pop());
	}
	const after = free();
	// Compares the bag before and after by the item objects. What was made on the way and used up
	// again is in neither list and is not reported.
	const used = before
		.filter((item) => !after.includes(item))
		.map(({ id }) => id);
	const made = after
		.filter((item) => !before.includes(item))
		.flatMap(({ id, kind }) => [id, kind]);
	// Both lists are joined by commas: items 11 and 12 that became item 40 of kind 7 read
	// "11,12;40,7".
	return reply(P.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM, {
		packetNum: 1,
		item: `${used};${made}`,
	});
});

influenceGenerals("solo weapons", {
	source: "unlisted",
	forAll: (role) =>
		WORN.flatMap((slot) => inSlot(role, slot) ?? [])
			.map(rowOf)
			.filter(({ effectType }) => effectType === EFFECT_TYPE.SOLO_FORCE)
			.map(({ effectValue }) => ({
				effectType: EFFECT_TYPE.ATTACK,
				value: effectValue,
			})),
});

/** The first step of each chain. */
const CHAINS = [225, 245, 265];

soloWeapons.past((role) => {
	// At level 90 this is 4, so kinds 229 and 269 are worn. At level 40 it is 2, and Math.max
	// keeps the loose ones from falling below the first step: one of 226 and five of 225 in the
	// first chain.
	const best = Math.floor(role.level / 20);
	for (const [slot, first] of CHAINS.entries()) {
		// One slot is left for the player to fill.
		if (slot !== 1) createItem(role, first + best, { slot });
		for (const below of [1, 2, 2, 3, 4, 4])
			createItem(role, first + Math.max(0, best - below));
	}
});
