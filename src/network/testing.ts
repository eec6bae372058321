/*
 * Makes test data for the network code out of the protocol's own layouts. `sampleOf` fills one
 * record, going down into nested ones through `sampleFor`. `spoiltPackets` encodes such a sample
 * for each known message and then yields damaged copies, steered by `dice`, so that a failing run
 * can be repeated with the same seed.
 */
import { ByteBuffer } from "./ByteBuffer";
import {
	type Field,
	PROTOCOL_STRUCTS,
	ProtocolDataType,
	type RecordType,
} from "./protocol/ProtocolBase";
import "./protocol/records";
import { encode } from "./RecordCodec";

type Values = Record<string, unknown>;

/**
 * Mostly the ends of each range. The 64-bit ones stop at 2^53 - 1 either way, the last whole
 * number up to which a JavaScript number is exact.
 */
const SINGLE: Partial<Record<ProtocolDataType, unknown>> = {
	[ProtocolDataType.DT_CHAR]: -128,
	[ProtocolDataType.DT_UCHAR]: 255,
	[ProtocolDataType.DT_SHORT]: -32768,
	[ProtocolDataType.DT_USHORT]: 65535,
	[ProtocolDataType.DT_INT]: -(2 ** 31),
	[ProtocolDataType.DT_UINT]: 2 ** 32 - 1,
	[ProtocolDataType.DT_LONGLONG]: -9007199254740991,
	[ProtocolDataType.DT_ULONGLONG]: 9007199254740991,
	[ProtocolDataType.DT_FLOAT]: 0.5,
	[ProtocolDataType.DT_DOUBLE]: -0.1,
	[ProtocolDataType.DT_STRING]: "赵云",
	[ProtocolDataType.DT_REPORT]: "220b040302017",
};

/** A record of this layout, as it is received: far values, lists of three, texts of two characters. */
export function sampleOf(type: RecordType, length = 3): Values {
	const values: Values = {};
	type.fields.forEach((name, at) => {
		const field = type.declared[name] as Field;
		const size = field.length_key ?? type.fields[at - 1] ?? "";
		if (field.type === ProtocolDataType.DT_STRING) {
			values[name] = SINGLE[field.type];
			if (size) values[size] = 6;
		} else if (field.length || field.length_key) {
			// A negative or missing length becomes 0, which stands for a list of variable size: it
			// gets `length` entries.
			const fixed = Math.max(0, field.length ?? 0);
			values[name] = Array.from({ length: fixed || length }, () =>
				sampleFor(field, length),
			);
			// Replaces the far value that the count field got on its own turn, say 255, by the
			// true 3. If the count comes after the list, `??=` above keeps this 3.
			if (!fixed) values[size] = length;
		} else values[name] ??= sampleFor(field, length);
	});
	return values;
}

const sampleFor = ({ type, clazz }: Field, length: number): unknown =>
	clazz ? sampleOf(clazz, length) : SINGLE[type];

/** Packets as a broken or hostile server might send them: real ones cut short, made longer, or with wrong bytes. */
export function* spoiltPackets(count: number, seed = 1): Generator<Uint8Array> {
	const random = dice(seed);
	const types = [...PROTOCOL_STRUCTS.values()];
	const packets = types.map((type) => {
		const packet = new ByteBuffer();
		packet.writeInt(type.type);
		return encode(type, sampleOf(type), packet).rest;
	});
	// Up to 39 bytes longer than the real packet, with zeros behind it, or cut anywhere down to
	// nothing. Up to three bytes are then overwritten, none of them in the leading message number;
	// a typed array ignores writes past its end.
	for (let i = 0; i < count; i++) {
		const packet = packets[random(packets.length)] as Uint8Array;
		const spoilt = new Uint8Array(random(packet.length + 40));
		spoilt.set(packet.subarray(0, spoilt.length));
		for (let wrong = random(4); wrong > 0; wrong--)
			spoilt[4 + random(spoilt.length)] = [0, 127, 128, 255][random(4)] ?? 0;
		yield spoilt;
	}
}

/** Throws the same numbers from 0 to below `sides` every time. */
function dice(seed: number): (sides: number) => number {
	// Kept as an unsigned 32-bit number, so the quotient stays below 1 and the throw below
	// `sides`. Seed 1 gives 1015568748, about 0.236 of the range: 2 of 10 sides.
	let state = seed;
	return (sides) => {
		state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
		return Math.floor((state / 2 ** 32) * sides);
	};
}
