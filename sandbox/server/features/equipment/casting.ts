/*
 * Handles two requests: casting an item into the one its cast row names, and buying an item for
 * exploit. In both, payment is the last condition checked, so nothing is paid when an earlier one
 * fails. Casting then builds the new item before the old one and the materials are used up,
 * because the new item is made from the old one's fields.
 */
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { jadeBetween } from "#rules/intensifyCost";
import { table } from "#sandbox/content/pack";
import type { Item } from "../../bag/Item";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { createItem, give, hasRoom, itemOf, spareOf, useUp } from "../items";
import { sendWearers } from "./wearing";

/** Kind of the tasks that ask for castings. */
const CASTINGS = 26;
/** The part of its levels that an item keeps when it is cast. */
const KEPT = 0.9;

/** An item becomes one of the next set; some of the materials are sold for merit. */
export const casting = new Feature("casting");

casting.measure(CASTINGS, (role) => role.count("cast"));

casting.on(P.C_2_S_ETCHED_HOUSE_CASTING, (role, request) => {
	const { srcEqid, materialId1, materialId2 } = request;
	const source = itemOf(role, srcEqid);
	const cast = table("ItemCast").Cast.find(
		({ originItemId }) => originItemId === source?.kind,
	);
	// Items that expire can't be cast, and the row also sets the least role level.
	if (!source || source.expiresAt || !cast || cast.levelLimit > role.level)
		return undefined;
	const stacks = materials(role, [
		[cast.itemId1, materialId1],
		[cast.itemId2, materialId2],
	]);
	if (!stacks || !role.pay({ type: cast.costType, num: cast.costValue }))
		return undefined;

	// Only id and kind are left out. All else carries over, general included, so the new item
	// stays with the same wearer.
	const { id: _id, kind: _kind, ...kept } = source;
	// Rounds up: level 25 gives 22.5 and so 23, and level 1 stays 1.
	const level = Math.ceil(source.level * KEPT);
	const item = createItem(role, cast.toItemId, { ...kept, level });
	for (const used of [source, ...stacks]) useUp(role, used, 1);
	role.gain({ type: Kind.ORANGE_JADE, num: jadeBetween(level, source.level) });
	role.did("cast");
	sendWearers(role, item.general);
	return reply(P.S_2_C_ETCHED_HOUSE_CASTING, {
		materialId1: cast.itemId1 > 0 ? materialId1 : 0,
		materialId2: cast.itemId2 > 0 ? materialId2 : 0,
		srcEqid,
		epId: item.id,
		epTemplateId: item.kind,
		epLevel: level,
	});
});

casting.on(P.C_2_S_BUY_EQUIPMENT, (role, { equipmentTypeId: kind }) => {
	const price = table("Items").Items[kind]?.cost;
	// An item without a price isn't for sale. A spare stack of the kind will do in place of free
	// room.
	const isBought =
		price &&
		(spareOf(role, kind).length || hasRoom(role, kind)) &&
		role.pay({ type: Kind.EXPLOIT, num: price });
	const [stack] = isBought ? give(role, kind, 1) : [];
	return reply(P.S_2_C_BUY_EQUIPMENT, {
		ret: stack ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
		op: 0,
		equipmentId: stack?.id ?? 0,
		equipmentTypeId: kind,
		left_num: stack?.count ?? 0,
		epCritRate: 0,
		epBeatBackRate: 0,
		epDecInjureRate: 0,
	});
});

/** The stack for each material that is needed, or null when one is wrong or too small. */
function materials(
	role: Role,
	named: readonly (readonly [kind: number, id: number])[],
): Item[] | null {
	// A kind of 0 means that the recipe has no such material.
	const needed = named.filter(([kind]) => kind > 0);
	const stacks = needed.flatMap(([kind, id]) =>
		spareOf(role, kind).filter((stack) => stack.id === id),
	);
	// Both materials may name the same stack, which is then listed twice and must hold at least 2.
	const isEnough = (stack: Item) =>
		stack.count >= stacks.filter((other) => other === stack).length;
	return stacks.length === needed.length && stacks.every(isEnough)
		? stacks
		: null;
}
