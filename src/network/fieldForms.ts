import { StringUtil } from "#utils/StringUtil";
import type { ByteBuffer } from "./ByteBuffer";
import {
	type Id,
	ProtocolDataType,
	type ReportId,
} from "./protocol/RecordType";

/** What reading and writing of a value need to know of its field. */
export interface FieldLayout {
	/** Byte size of a text's block; 0 when there is none. */
	readonly fixed: number;
	/** Place of the field that holds the size; -1 when none does. */
	readonly sizedBy: number;
	/** 64 bits that are always a number. */
	readonly isAmount: boolean;
	readonly nested:
		| {
				read(buffer: ByteBuffer): object;
				write(values: object, buffer: ByteBuffer): void;
		  }
		| undefined;
}

/** How a single value of a field type stands on the wire. */
interface Form {
	read(buffer: ByteBuffer, layout: FieldLayout, size: number): unknown;
	write(buffer: ByteBuffer, value: unknown, layout: FieldLayout): void;
	/** The buffer's own method, where reading takes no more. */
	readonly method?: string;
}

type NumberReader =
	| "readChar"
	| "readUChar"
	| "readShort"
	| "readUShort"
	| "readInt"
	| "readUInt"
	| "readFloat"
	| "readDouble";
type NumberWriter =
	"writeChar" | "writeShort" | "writeInt" | "writeFloat" | "writeDouble";

/** Signs make no difference to what is written. */
const number = (method: NumberReader, writer: NumberWriter): Form => ({
	method,
	read: (buffer) => buffer[method](),
	write: (buffer, value) => buffer[writer](Number(value ?? 0)),
});

const long = (method: "readLongLong" | "readULongLong"): Form => ({
	read: (buffer, { isAmount }) =>
		isAmount ? Number(buffer[method]()) : buffer[method](),
	write: (buffer, value) => buffer.writeLongLong((value ?? 0) as Id),
});

const nothing: Form = { read: () => undefined, write() {} };

export const forms: Readonly<Record<ProtocolDataType, Form>> = {
	[ProtocolDataType.DT_NONE]: nothing,
	[ProtocolDataType.DT_CHAR]: number("readChar", "writeChar"),
	[ProtocolDataType.DT_UCHAR]: number("readUChar", "writeChar"),
	[ProtocolDataType.DT_SHORT]: number("readShort", "writeShort"),
	[ProtocolDataType.DT_USHORT]: number("readUShort", "writeShort"),
	[ProtocolDataType.DT_INT]: number("readInt", "writeInt"),
	[ProtocolDataType.DT_UINT]: number("readUInt", "writeInt"),
	[ProtocolDataType.DT_LONGLONG]: long("readLongLong"),
	[ProtocolDataType.DT_ULONGLONG]: long("readULongLong"),
	[ProtocolDataType.DT_FLOAT]: number("readFloat", "writeFloat"),
	[ProtocolDataType.DT_DOUBLE]: number("readDouble", "writeDouble"),
	[ProtocolDataType.DT_STRING]: { read: readText, write: writeText },
	[ProtocolDataType.DT_BINARY]: {
		read: (buffer, _, size) => [...buffer.readBytes(Math.max(0, size))],
		write: (buffer, value) =>
			buffer.writeBytes((value ?? []) as ArrayLike<number>),
	},
	[ProtocolDataType.DT_OBJECT]: {
		read: (buffer, { nested }) => nested?.read(buffer),
		write: (buffer, value, { nested }) =>
			nested?.write((value ?? {}) as object, buffer),
	},
	[ProtocolDataType.DT_REPORT]: {
		read: (buffer) => StringUtil.getReportStr(buffer),
		write: writeReportId,
	},
	[ProtocolDataType.DT_NUM]: nothing,
};

function readText(
	buffer: ByteBuffer,
	{ fixed, sizedBy }: FieldLayout,
	size: number,
): string {
	if (!fixed) return buffer.readString(size);
	const block = buffer.readBytes(fixed);
	const end = sizedBy < 0 ? block.indexOf(0) : Math.max(0, size);
	return StringUtil.bytesToString(end < 0 ? block : block.subarray(0, end));
}

/** A text that is longer than its block is written whole; whoever sends it keeps it within. */
function writeText(
	buffer: ByteBuffer,
	value: unknown,
	{ fixed }: FieldLayout,
): void {
	const end = buffer.end + fixed;
	buffer.writeString(String(value ?? ""));
	buffer.writeZeros(Math.max(0, end - buffer.end));
}

function writeReportId(buffer: ByteBuffer, value: unknown): void {
	const id = (value ?? "") as ReportId | string;
	const [counter, ...bytes] = typeof id === "string" ? reportIdOf(id) : id;
	buffer.writeShort(counter || 0);
	for (let i = 0; i < 6; i++) buffer.writeChar(bytes[i] || 0);
}

/** The name of a report holds its id as long as each of the six bytes has two digits. */
function reportIdOf(name: string): readonly number[] {
	const pairs = name.slice(0, 12).match(/../g) ?? [];
	const bytes = pairs.map((pair, i) =>
		Number.parseInt(pair, i === 1 ? 16 : 10),
	);
	return [Number(name.slice(12)), ...bytes.reverse()];
}
