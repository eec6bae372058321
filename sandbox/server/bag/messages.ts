/*
 * Builds the replies that tell a client about the items of its bag. The whole bag goes out as a
 * begin message, binary packets from `packetOf` and an end message, while later changes go out as
 * single records. `valuesOf` supplies the fields that a new item and a detailed one have in
 * common. These functions only read the items and return replies, so a change must be made to the
 * item before its message is built.
 */
import { clock } from "#engine/clock";
import { ByteBuffer } from "#network/ByteBuffer";
import { BagEntry } from "#network/protocol/equipment";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { encode } from "#network/RecordCodec";
import { type Reply, reply } from "../Reply";
import { type Item, lockOf, refiningOf, strengthOf } from "./Item";

const PERMANENT = -1;
/** Items of one packet, so that its length fits into its field. */
const A_PACKET = 1000;
/** Bytes of such a packet before its first item. */
const HEAD = 4;

/** All items in short; the client forgets those that it knew. */
export function wholeBag(list: readonly Item[]): Reply[] {
	const packets: Reply[] = [];
	// 2,500 items make packets of 1,000, 1,000 and 500. An empty list makes none, yet begin and
	// end are still returned, so an empty bag is announced too.
	for (let at = 0; at < list.length; at += A_PACKET)
		packets.push(packetOf(list.slice(at, at + A_PACKET)));
	return [
		reply(P.S_2_C_EQUIPMENT_LOADALL_BEGIN, {}),
		...packets,
		reply(P.S_2_C_EQUIPMENT_LOADALL_END, {}),
	];
}

/** A new item, or a stack that has grown. */
export function added(item: Item): Reply {
	return reply(P.S_2_C_ADD_NEW_EQUIPMENT, {
		...valuesOf(item),
		ep_id: item.kind,
		ep_fighter_id: item.general,
		ep_expire_time: secondsLeft(item),
		left_num: item.count,
	});
}

/** An item that is gone from the warehouse, or a stack that has shrunk. */
export function taken({ id, count }: Item): Reply {
	return reply(P.S_2_C_EQUIPMENT_DELETE, { ep_db_id: id, left_num: count });
}

/** All values of an item. */
export function details(item: Item): Reply {
	const refined = refinedValues(item);
	return reply(P.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, {
		...valuesOf(item),
		leave_time: item.unlocksAt ?? 0,
		bind_type: lockOf(item),
		is_new: Number(item.isNew ?? false),
		attr_id: refined.attrid,
		attr_type: refined.attrtype,
		attr_id2: refined.attrid2,
		attr_type2: refined.attrtype2,
		replace_id: refined.replaceid,
		replace_type: refined.replacetype,
		lock_attr: refined.lock_attr,
	});
}

export function refinedValues(item: Item) {
	const { first = 0, second = 0, offered = 0, locked = 0 } = item.refined ?? {};
	// Id 0 stands in for a slot that isn't filled. An id without an entry, or an item without a
	// refining row, gets type 0.
	const typeOf = (id: number) => refiningOf(item)?.Attr[id]?.effectType ?? 0;
	return {
		eqId: item.id,
		attrid: first,
		attrtype: typeOf(first),
		attrid2: second,
		attrtype2: typeOf(second),
		replaceid: offered,
		replacetype: typeOf(offered),
		lock_attr: locked,
	};
}

function valuesOf(item: Item) {
	const { value, soldiers } = strengthOf(item);
	const { rates = [0, 0, 0], stamps = [0, 0, 0] } = item;
	return {
		ep_db_id: item.id,
		ep_level: item.level,
		ep_value: value,
		ep_soldier_num: soldiers,
		ep_crit_rate: rates[0],
		ep_beat_back_rate: rates[1],
		ep_dec_injure_rate: rates[2],
		etched_attack: stamps[0],
		etched_defense: stamps[1],
		etched_soldier_num: stamps[2],
		flag_effect: item.flagEffects ?? [],
	};
}

/**
 * An item past its time still reports 1: one second late would otherwise give -1, which means
 * permanent.
 */
const secondsLeft = ({ expiresAt }: Item) =>
	expiresAt ? Math.max(1, expiresAt - clock.serverUTCTime) : PERMANENT;

function packetOf(list: readonly Item[]): Reply {
	const entries = new ByteBuffer();
	for (const item of list)
		encode(
			BagEntry,
			{
				ep_db_id: item.id,
				ep_id: item.kind,
				ep_fighter_id: item.general,
				ep_expire_time: secondsLeft(item),
				bind_type: lockOf(item),
				ep_level: item.level,
				is_new: item.isNew ?? false,
				left_num: item.count,
			},
			entries,
		);
	// The length counts the four leading bytes as well: 300 bytes of entries give 304.
	const data_len = HEAD + entries.end;
	return reply(P.S_2_C_EQUIPMENT_LOADALL, { data_len }, entries.rest);
}
