import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { REWARD_GOODS_TYPE } from "#core/enum/TypeEnum";
import { ByteBuffer } from "#network/ByteBuffer";
import { Protocol } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { type Reply, reply } from "../Reply";
import type { Role } from "../Role";

/** An item of the role. Things to wear stand alone, all else is stacked. */
export interface Item {
	/** The number under which this very item is known. */
	readonly id: number;
	/** Its row in the table of items. */
	readonly kind: number;
	level: number;
	/** The general who wears it, 0 for none. */
	general: number;
	count: number;
}

/** The bag of a new role: its first weapon and armour. */
const FIRST_KINDS = [11, 12];
/** Time of an item that is there for good. */
const FOR_GOOD = -1;
/** Items of one packet, so that its length fits into its field. */
const A_PACKET = 1000;
/** Bytes of an item in such a packet, and of what stands before the first. */
const ENTRY = 20;
const HEAD = 4;

/** All items of a role. */
export const items = new Feature("items", {
	fresh: () => ({
		next: FIRST_KINDS.length + 1,
		list: FIRST_KINDS.map((kind, i) => newItem(i + 1, kind)),
	}),
});

items.describe((role) => ({
	used_warehouse_num: items.of(role).list.filter(({ kind }) => !isWorn(kind))
		.length,
}));

items.keep(REWARD_GOODS_TYPE.EQUIPMENT, {
	amount: (role, kind) =>
		items
			.of(role)
			.list.filter((item) => item.kind === kind && !item.general)
			.reduce((sum, { count }) => sum + count, 0),
	add: (role, kind, num) =>
		num < 0 ? take(role, kind, -num) : give(role, kind, num),
});

items.on(Protocol.C_2_S_EQUIPMENT_LOADALL, (role) => {
	const { list } = items.of(role);
	const packets: Reply[] = [];
	for (let at = 0; at < list.length; at += A_PACKET)
		packets.push(packetOf(list.slice(at, at + A_PACKET)));
	return [
		reply(Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN, {}),
		...packets,
		reply(Protocol.S_2_C_EQUIPMENT_LOADALL_END, {}),
		...list.filter((item) => isWorn(item.kind)).map(details),
	];
});

items.on(Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, (role, { ep_db_id }) => {
	const item = items.of(role).list.find(({ id }) => id === ep_db_id);
	return item && details(item);
});

function newItem(id: number, kind: number, count = 1): Item {
	return { id, kind, level: 1, general: 0, count };
}

/** Whether generals wear items of this kind. */
function isWorn(kind: number): boolean {
	const type = table("Items").Items[kind]?.type ?? ITEM_TYPE.NONE;
	return type <= ITEM_TYPE.ITEM_FLAG;
}

function give(role: Role, kind: number, num: number): Reply[] {
	const bag = items.of(role);
	const stack = bag.list.find((item) => item.kind === kind);
	if (stack && !isWorn(kind)) {
		stack.count += num;
		return [told(stack)];
	}
	const added = isWorn(kind)
		? Array.from({ length: num }, () => newItem(bag.next++, kind))
		: [newItem(bag.next++, kind, num)];
	bag.list.push(...added);
	return added.map(told);
}

function take(role: Role, kind: number, num: number): Reply[] {
	const bag = items.of(role);
	const told: Reply[] = [];
	let left = num;
	for (const item of bag.list) {
		if (item.kind !== kind || item.general || !left) continue;
		const taken = Math.min(left, item.count);
		left -= taken;
		item.count -= taken;
		told.push(
			reply(Protocol.S_2_C_EQUIPMENT_DELETE, {
				ep_db_id: item.id,
				left_num: item.count,
			}),
		);
	}
	bag.list = bag.list.filter(({ count }) => count > 0);
	return told;
}

function packetOf(list: readonly Item[]): Reply {
	const entries = new ByteBuffer(list.length * ENTRY);
	for (const { id, kind, general, level, count } of list) {
		entries.writeInt(id);
		entries.writeShort(kind);
		entries.writeShort(general);
		entries.writeInt(FOR_GOOD);
		entries.writeChar(0);
		entries.writeShort(level);
		entries.writeChar(0);
		entries.writeInt(count);
	}
	const data_len = HEAD + entries.end;
	return reply(Protocol.S_2_C_EQUIPMENT_LOADALL, { data_len }, entries.rest);
}

/** What an item gives its wearer, by its level. */
function strengthOf({ kind, level }: Item) {
	const row = table("Items").Items[kind];
	const soldiers = row?.SubEffect[0];
	return {
		ep_value: (row?.effectValue ?? 0) + (row?.increase ?? 0) * (level - 1),
		ep_soldier_num:
			(soldiers?.value ?? 0) + (soldiers?.increase ?? 0) * (level - 1),
		ep_crit_rate: 0,
		ep_beat_back_rate: 0,
		ep_dec_injure_rate: 0,
		etched_attack: 0,
		etched_defense: 0,
		etched_soldier_num: 0,
		flag_effect: [],
	};
}

function told(item: Item): Reply {
	return reply(Protocol.S_2_C_ADD_NEW_EQUIPMENT, {
		...strengthOf(item),
		ep_db_id: item.id,
		ep_id: item.kind,
		ep_level: item.level,
		ep_fighter_id: item.general,
		ep_expire_time: FOR_GOOD,
		left_num: item.count,
	});
}

function details(item: Item): Reply {
	return reply(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, {
		...strengthOf(item),
		ep_db_id: item.id,
		ep_level: item.level,
		leave_time: 0,
		bind_type: 0,
		is_new: 0,
		attr_id: 0,
		attr_type: 0,
		attr_id2: 0,
		attr_type2: 0,
		replace_id: 0,
		replace_type: 0,
		lock_attr: 0,
	});
}
