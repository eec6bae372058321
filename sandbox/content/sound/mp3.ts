import { createMp3Encoder } from "wasm-media-encoders";
import { RATE } from "./instruments";

/** Samples of a frame at this rate, and those that the encoder puts before the first one. */
const FRAME = 576;
const DELAY = 576;
/** It goes on for at least as many after the last one. */
const SPARE = 576;
/** The first frame: 64 kbit/s, so that the tag has room in its 192 bytes. */
const TAG_HEADER = [0xff, 0xf3, 0x84, 0xc4];
const TAG_FRAME = (72 * 64_000) / RATE;
/** Where the tag begins, behind the empty description of the frame's own sound. */
const TAG = 13;
const VERSION = "LAME3.100";
const VARIABLE = 4;

/**
 * The samples as an MP3 file, one channel. Its tag tells how much silence the encoder has added
 * on both ends, so that players cut it off: a loop has no gap.
 */
export async function mp3(sound: Float32Array): Promise<Uint8Array> {
	const encoder = await createMp3Encoder();
	encoder.configure({ channels: 1, sampleRate: RATE, vbrQuality: 4 });
	// The encoder uses the memory of each answer again.
	const body = Buffer.concat([
		Buffer.from(encoder.encode([sound])),
		Buffer.from(encoder.finalize()),
	]);
	const frames = Math.ceil((DELAY + sound.length + SPARE) / FRAME);
	const padding = frames * FRAME - DELAY - sound.length;
	const tag = Buffer.alloc(TAG_FRAME);
	tag.set(TAG_HEADER);
	tag.write("Xing", TAG);
	tag.writeUInt32BE(3, TAG + 4); // Two numbers follow: frames and bytes.
	tag.writeUInt32BE(frames, TAG + 8);
	tag.writeUInt32BE(tag.length + body.length, TAG + 12);
	tag.write(VERSION, TAG + 16);
	tag.writeUInt8(VARIABLE, TAG + 25);
	tag.writeUIntBE(DELAY * 0x1000 + padding, TAG + 37, 3);
	return Buffer.concat([tag, body]);
}
