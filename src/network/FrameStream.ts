import { ByteBuffer } from "./ByteBuffer";

/** A frame's length, which counts itself. */
const HEAD = 4;
/** No real frame comes near it: a greater length means that the stream is broken. */
const LARGEST = 16 * 1024 * 1024;

/** Cuts arriving bytes into frames, however they were split on their way. */
export class FrameStream {
	private readonly buffer: ByteBuffer;

	constructor(capacity = 1024 * 1024) {
		this.buffer = new ByteBuffer(capacity);
	}

	append(bytes: Uint8Array): void {
		this.buffer.compact();
		this.buffer.writeBytes(bytes);
	}

	/** The next whole frame without its length, or nothing yet. Throws when no frame can follow any more. */
	next(): Uint8Array | undefined {
		const { buffer } = this;
		if (buffer.remaining < HEAD) return undefined;
		const length = buffer.readInt();
		if (length < HEAD || length > LARGEST)
			throw new RangeError(`frame of ${length} bytes`);
		if (buffer.remaining < length - HEAD) {
			buffer.position -= HEAD;
			return undefined;
		}
		return buffer.readBytes(length - HEAD).slice();
	}
}

/** Puts the length in front of a frame's content. */
export function frame(content: Uint8Array): Uint8Array {
	const buffer = new ByteBuffer(HEAD + content.length);
	buffer.writeInt(HEAD + content.length);
	buffer.writeBytes(content);
	return buffer.rest;
}
