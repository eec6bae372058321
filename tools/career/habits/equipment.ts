import { BuildEnum } from "#core/enum/BuildEnum";
import { EQUIP_ACTION } from "#core/enum/ItemEnum";
import { isEquipment } from "#core/enum/itemKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { type Item, rowOf } from "#sandbox/server/bag/Item";
import { buildingLevel } from "#sandbox/server/features/city";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { items, usedCells, wornBy } from "#sandbox/server/features/items";
import type { Role } from "#sandbox/server/Role";
import type { Habit } from "./Habit";

/** Kinds of equipment that a general wears. */
const TYPES = [1, 2, 3, 4, 5, 6, 7];
/** Cells of the warehouse that stay free for what comes next. */
const FREE_CELLS = 10;
/** The part of the silver that stays for buildings. */
const SAVED = 0.3;

/** Equipment of a set is better than any of the set before. */
const setOf = (item: Item) => Math.floor(item.kind / 10);

const spareOf = (role: Role) =>
	items
		.of(role)
		.list.filter(
			(item) =>
				!item.general &&
				!item.expiresAt &&
				isEquipment(rowOf(item)) &&
				rowOf(item).needLevel <= role.level,
		)
		.sort((a, b) => setOf(b) - setOf(a));

const demote = (item: Item) => ({
	ep_db_id: item.id,
	action_id: EQUIP_ACTION.DEMOTION_ALL,
	up_level: 0,
	is_force: 0,
});

/** Each fighter gets the best that is there; what was put into the old item comes back. */
export const wear: Habit = ({ role, ask }) => {
	for (const { member } of lineUp(role))
		for (const type of TYPES) {
			const worn = wornBy(role, member.id).find(
				(item) => rowOf(item).type === type,
			);
			const best = spareOf(role).find((item) => rowOf(item).type === type);
			if (!best || (worn && setOf(worn) >= setOf(best))) continue;
			if (worn && worn.level > 1) ask(P.C_2_S_EQUIPMENT_ACTION, demote(worn));
			ask(P.C_2_S_EQUIP_ITEM, { genaral_id: member.id, item_id: best.id });
		}
};

/** Always the lowest item, until the silver is needed elsewhere. */
export const strengthen: Habit = ({ role, ask }) => {
	const saved = role.amount(Kind.COIN) * SAVED;
	const worn = lineUp(role).flatMap(({ member }) => wornBy(role, member.id));
	const cap = buildingLevel(role, BuildEnum.SHOP);
	for (;;) {
		const [lowest] = worn
			.filter((item) => isEquipment(rowOf(item)) && item.level < cap)
			.sort((a, b) => a.level - b.level);
		if (!lowest || role.amount(Kind.COIN) <= saved) return;
		const { level } = lowest;
		ask(P.C_2_S_EQUIPMENT_ACTION, {
			ep_db_id: lowest.id,
			action_id: EQUIP_ACTION.UPGRADE,
			up_level: Math.min(cap - level, Math.max(1, Math.floor(level / 10))),
			is_force: 0,
		});
		if (lowest.level === level) return;
	}
};

/** Sells the oldest equipment that nobody wears. */
export const sell: Habit = ({ role, ask }) => {
	const rest = spareOf(role).reverse();
	while (usedCells(role) > items.of(role).cells - FREE_CELLS) {
		const item = rest.shift();
		if (!item) return;
		if (item.level > 1) ask(P.C_2_S_EQUIPMENT_ACTION, demote(item));
		ask(P.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE, { ep_db_id: item.id, num: 1 });
	}
};

/** Equipment of the finer sets becomes one of the next set, where the materials are there. */
export const cast: Habit = ({ role, ask }) => {
	const spare = (kind: number) =>
		items.of(role).list.find((item) => item.kind === kind && !item.expiresAt);
	for (const item of lineUp(role).flatMap(({ member }) =>
		wornBy(role, member.id),
	)) {
		const row = table("ItemCast").Cast.find(
			({ originItemId }) => originItemId === item.kind,
		);
		const [first, second] = [row?.itemId1, row?.itemId2].map((kind = 0) =>
			spare(kind),
		);
		if (first && second)
			ask(P.C_2_S_ETCHED_HOUSE_CASTING, {
				srcEqid: item.id,
				materialId1: first.id,
				materialId2: second.id,
			});
	}
};
