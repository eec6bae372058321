import { http } from "#framework/HttpRequest";
import type { ByteBuffer } from "#network/ByteBuffer";
import { isPacked, unpack } from "./unpack";

/** Reports have some thousand bytes. Their files may come from anywhere, so they can't be trusted to. */
export const LARGEST_REPORT = 1_000_000;

/**
 * Downloads a report's file and parses it. Returns nothing when it doesn't come, is damaged, or
 * has more than `most` bytes.
 */
export async function loadReportFile<T>(
	address: string,
	parse: (bytes: Uint8Array, isCompress: boolean) => T,
	most = LARGEST_REPORT,
): Promise<T | undefined> {
	if (!address) return undefined;
	try {
		const file = await http.bytes(address, { most });
		return parse(unpack(file, most), isPacked(file));
	} catch (error) {
		console.log("battle report not loaded:", address, error);
		return undefined;
	}
}

export const readText = (buffer: ByteBuffer): string =>
	buffer.readString(buffer.readShort());

/** Reads a count, unless it is given, and then so many records. */
export const readList = <T>(
	buffer: ByteBuffer,
	read: (index: number) => T,
	length = buffer.readChar(),
): T[] => Array.from({ length }, (_, index) => read(index));
