import { Gunzip } from "fflate";

/** Packed bytes that are taken in at once: they become a thousand times as many at most. */
const SLICE = 2048;

export const isPacked = (file: Uint8Array): boolean =>
	file[0] === 0x1f && file[1] === 0x8b;

/** Unpacks a file; one that isn't packed stays as it is. Throws as soon as it has become longer than `most` bytes. */
export function unpack(file: Uint8Array, most: number): Uint8Array {
	if (!isPacked(file)) return file;
	const parts: Uint8Array[] = [];
	let length = 0;
	const gunzip = new Gunzip((part) => {
		length += part.length;
		if (length > most) throw new RangeError(`more than ${most} bytes`);
		parts.push(part);
	});
	for (let at = 0; at < file.length; at += SLICE) {
		const end = at + SLICE;
		gunzip.push(file.subarray(at, end), end >= file.length);
	}
	const whole = new Uint8Array(length);
	let at = 0;
	for (const part of parts) {
		whole.set(part, at);
		at += part.length;
	}
	return whole;
}
