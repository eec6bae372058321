import { StringUtil } from "#utils/StringUtil";
import type { Id } from "./protocol/RecordType";

const TWO_32 = 2 ** 32;

/**
 * Bytes that are written at the end and read from a position that moves along.
 * All numbers are little-endian: frames, records and battle reports alike.
 */
export class ByteBuffer {
	/** Where the next read begins, counted from the first byte. */
	position = 0;

	private bytes: Uint8Array;
	private view: DataView;
	private size: number;

	/** Reads the given bytes, or starts empty with room for some. */
	constructor(source: Uint8Array | number = 64) {
		this.bytes = typeof source === "number" ? new Uint8Array(source) : source;
		this.size = typeof source === "number" ? 0 : source.length;
		this.view = viewOf(this.bytes);
	}

	/** Where reading must stop. It can be drawn nearer, never beyond the bytes that are there. */
	get end(): number {
		return this.size;
	}

	set end(end: number) {
		this.size = Math.max(0, Math.min(end, this.size));
	}

	/** How many bytes are left to read. */
	get remaining(): number {
		return Math.max(0, this.size - this.position);
	}

	/** The bytes that are left to read, without copying them. */
	get rest(): Uint8Array {
		return this.bytes.subarray(this.position, this.size);
	}

	readChar(): number {
		return this.view.getInt8(this.step(1));
	}

	readUChar(): number {
		return this.view.getUint8(this.step(1));
	}

	readShort(): number {
		return this.view.getInt16(this.step(2), true);
	}

	readUShort(): number {
		return this.view.getUint16(this.step(2), true);
	}

	readInt(): number {
		return this.view.getInt32(this.step(4), true);
	}

	readUInt(): number {
		return this.view.getUint32(this.step(4), true);
	}

	/** A number while that is exact, else a bigint: equal values always have equal types. */
	readLongLong(): Id {
		const at = this.step(8);
		const value =
			this.view.getInt32(at + 4, true) * TWO_32 + this.view.getUint32(at, true);
		return Number.isSafeInteger(value)
			? value
			: this.view.getBigInt64(at, true);
	}

	readULongLong(): Id {
		const at = this.step(8);
		const value =
			this.view.getUint32(at + 4, true) * TWO_32 +
			this.view.getUint32(at, true);
		return Number.isSafeInteger(value)
			? value
			: this.view.getBigUint64(at, true);
	}

	readFloat(): number {
		return this.view.getFloat32(this.step(4), true);
	}

	readDouble(): number {
		return this.view.getFloat64(this.step(8), true);
	}

	/** Text of so many bytes. */
	readString(length: number): string {
		return length > 0 ? StringUtil.bytesToString(this.readBytes(length)) : "";
	}

	/** The next bytes, not copied. */
	readBytes(length: number): Uint8Array {
		const at = this.step(length);
		return this.bytes.subarray(at, at + length);
	}

	writeChar(value: number): void {
		const at = this.grow(1);
		this.view.setInt8(at, value);
	}

	writeShort(value: number): void {
		const at = this.grow(2);
		this.view.setInt16(at, value, true);
	}

	writeInt(value: number): void {
		const at = this.grow(4);
		this.view.setInt32(at, value, true);
	}

	writeLongLong(value: Id): void {
		const at = this.grow(8);
		this.view.setBigInt64(at, BigInt(value), true);
	}

	writeFloat(value: number): void {
		const at = this.grow(4);
		this.view.setFloat32(at, value, true);
	}

	writeDouble(value: number): void {
		const at = this.grow(8);
		this.view.setFloat64(at, value, true);
	}

	writeBytes(bytes: ArrayLike<number>): void {
		const at = this.grow(bytes.length);
		this.bytes.set(bytes, at);
	}

	writeString(text: string): void {
		this.writeBytes(StringUtil.stringToBytes(text));
	}

	/** Adds zero bytes. */
	writeZeros(count: number): void {
		const at = this.grow(count);
		this.bytes.fill(0, at, at + count);
	}

	/** Forgets what has been read, so that a buffer in steady use doesn't grow. */
	compact(): void {
		this.bytes.copyWithin(0, this.position, this.size);
		this.size = this.remaining;
		this.position = 0;
	}

	/** Moves on and returns the old position; a step past the end is refused, so that hostile lengths do no harm. */
	private step(length: number): number {
		const at = this.position;
		if (length < 0 || at + length > this.size)
			throw new RangeError(`${length} bytes at ${at} of ${this.size}`);
		this.position = at + length;
		return at;
	}

	private grow(length: number): number {
		const at = this.size;
		this.size += length;
		if (this.size > this.bytes.length) {
			const bytes = new Uint8Array(Math.max(this.size, this.bytes.length * 2));
			bytes.set(this.bytes.subarray(0, at));
			this.bytes = bytes;
			this.view = viewOf(bytes);
		}
		return at;
	}
}

function viewOf({ buffer, byteOffset, byteLength }: Uint8Array): DataView {
	return new DataView(buffer, byteOffset, byteLength);
}
