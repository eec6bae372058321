/*
 * Measures how fast incoming data is read, in two parts: decoding one large roster, and passing
 * many small frames through a `Connection` that has no network behind it. The roster and the whole
 * frames are made once on import, outside the measured time. Spoilt packets are framed during the
 * run instead. Some comparisons have a second implementation as their plain way, others just a
 * span of time.
 */
import { Packr } from "msgpackr";
import { settings } from "#config/settings";
import { clock } from "#engine/clock";
import { HandTime } from "#engine/HandTime";
import { ByteBuffer } from "#network/ByteBuffer";
import { Connection } from "#network/Connection";
import { frame } from "#network/FrameStream";
import { PacketCipher } from "#network/PacketCipher";
import { GeneralInfo } from "#network/protocol/general";
import {
	DT_INT,
	list,
	nested,
	Protocol as P,
	type RecordType,
	size,
} from "#network/protocol/ProtocolBase";
import { allowCode, decode, encode } from "#network/RecordCodec";
import type { TransportEvents } from "#network/Transport";
import { sampleOf, spoiltPackets } from "#network/testing";
import type { Comparison } from "./Comparison";

const MESSAGES = 2000;
/** All runs together spoil a million. */
const SPOILT = 72_000;

// As on most pages
allowCode();

// A roster of one megabyte
const roster: RecordType = nested({
	count: size(DT_INT),
	generals: list(GeneralInfo),
});
const generals = Array.from({ length: 5433 }, (_, i) => {
	const general = sampleOf(GeneralInfo);
	// Numbers vary from general to general but stay within 0 to 119: for the general at 50, a
	// field whose name has 7 letters gets 350 % 120 = 110. The name and `name_len` keep their
	// sample values.
	for (const name of GeneralInfo.fields)
		if (name !== "name" && name !== "name_len")
			general[name] = (i * name.length) % 120;
	return general;
});
const bytes = encode(roster, { generals }).rest;
/**
 * Given `structures`, msgpackr keeps the keys of objects there instead of repeating them in each
 * one, so the same `packr` has to do the unpacking.
 */
const packr = new Packr({ structures: [] });
const packed = packr.pack({ count: generals.length, generals });
const decodeRoster = () => void decode(roster, new ByteBuffer(bytes));

/** A connection that has received these frames and called its handlers. */
function receive(frames: Iterable<Uint8Array>, secure: boolean): void {
	const time = HandTime.take();
	let socket: TransportEvents | undefined;
	const connection = new Connection(
		(_, events) => {
			// Keeping the events lets the code below play the part of the network. A `readyState`
			// of 1 means open, as in a WebSocket.
			socket = events;
			return { readyState: 1, send() {}, close() {} };
		},
		() => {},
	);
	// The handler is empty, so the time is that of the connection and not of what a message sets
	// off.
	connection.on(P.S_2_C_UPDATE_BENEFIT, () => {}, "bench");
	connection.connect("");
	socket?.open();
	// Has to fit the frames, and be set before the first of them: true for sealed packets, false
	// for bare ones.
	connection.secure = secure;
	for (const one of frames) socket?.message(one);
	time.settle();
	connection.closeSocket();
	clock.follow();
}

const packet = new ByteBuffer();
packet.writeInt(P.S_2_C_UPDATE_BENEFIT);
packet.writeZeros(44);
const { sessionKey } = settings;
const sealed = frame(new PacketCipher(sessionKey).seal(packet.rest));
/**
 * Every place holds the same array, so 2,000 messages need the memory of one.
 */
const small = Array<Uint8Array>(MESSAGES).fill(sealed);
const whole = Array<Uint8Array>(SPOILT).fill(frame(packet.rest));

let seed = 0;
function receiveSpoilt(): void {
	// Drops what is logged as an error meanwhile, so that printing doesn't count as time of the
	// connection.
	const { error } = console;
	console.error = () => {};
	// A new seed for each run, so that no two runs ask for the same one.
	receive(framed(spoiltPackets(SPOILT, ++seed)), false);
	console.error = error;
}

/**
 * Frames a packet only when the receiver takes it, so no second list of them builds up.
 */
function* framed(packets: Iterable<Uint8Array>): Generator<Uint8Array> {
	for (const one of packets) yield frame(one);
}

/** For work that has a time of its own to keep: the plain way takes exactly that long. */
const wait = (milliseconds: number) => () => {
	// Keeps the thread busy instead of setting a timer, because `timeOf` stops as soon as the job
	// returns. With a limit of 1, ours passes if it needs no longer than this: for 2,000 messages,
	// 2,000 / 20,000 × 1000 = 100 ms.
	const end = performance.now() + milliseconds;
	while (performance.now() < end);
};

export default [
	{
		name: "reading a roster of 1 MB, beside msgpackr",
		limit: 2,
		ours: decodeRoster,
		plain: () => void packr.unpack(packed),
	},
	{
		name: "reading a roster of 1 MB, in 20 ms",
		limit: 1,
		ours: decodeRoster,
		plain: wait(20),
	},
	{
		name: `receiving ${MESSAGES} messages, at 20,000 a second`,
		limit: 1,
		ours: () => receive(small, true),
		plain: wait((MESSAGES / 20_000) * 1000),
	},
	{
		name: `surviving ${SPOILT} spoilt messages, beside whole ones`,
		limit: 20,
		ours: receiveSpoilt,
		plain: () => receive(whole, false),
	},
] satisfies Comparison[];
