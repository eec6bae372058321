import { StringUtil } from "#utils/StringUtil";
import { ByteBuffer } from "./ByteBuffer";
import {
	type Field,
	type Id,
	type RecordOf,
	type RecordType,
	type ReportId,
	ProtocolDataType as Type,
	type ValuesOf,
} from "./protocol/RecordType";

type Values = Readonly<Record<string, unknown>>;

/** A field with all that the codec would otherwise look up for each record. */
interface Step extends Field {
	readonly name: string;
	/** Its place in wire order. */
	readonly at: number;
	/** Fixed count or byte size; 0 when there is none. */
	readonly fixed: number;
	/** Holds several values. */
	readonly isList: boolean;
	/** Place of the field that tells the count or byte size; -1 when none does. */
	readonly sizedBy: number;
	readonly nested?: RecordCodec;
}

const codecs = new Map<RecordType, RecordCodec>();

function codecOf(type: RecordType): RecordCodec {
	let codec = codecs.get(type);
	if (!codec) {
		codec = new RecordCodec(type);
		codecs.set(type, codec);
	}
	return codec;
}

/** Reads one record and leaves the buffer behind its last declared field. */
export function decode<T extends RecordType>(
	type: T,
	buffer: ByteBuffer,
): RecordOf<T> {
	return codecOf(type).read(buffer) as RecordOf<T>;
}

/** Writes one record. The sizes of texts are always counted here, those of lists when they are left out. */
export function encode<T extends RecordType>(
	type: T,
	values: ValuesOf<T>,
	buffer = new ByteBuffer(),
): ByteBuffer {
	codecOf(type).write(values as Values, buffer);
	return buffer;
}

/** Turns the records of one layout into bytes and back. */
class RecordCodec {
	private readonly steps: readonly Step[];
	/** For each field the one whose size it tells. */
	private readonly measured: readonly (Step | undefined)[];

	/**
	 * Naming a property to write it costs more than all the rest. So a record is filled in here, where
	 * only values that differ from the record before need writing, and then copied whole.
	 */
	private readonly draft: Record<string, unknown>;
	private readonly last: unknown[];
	private readonly heavy: readonly Step[];

	constructor({ fields, declared }: RecordType) {
		this.steps = fields.map((name, at) =>
			stepOf(name, at, fields, declared[name] as Field),
		);
		this.measured = fields.map((_, at) =>
			this.steps.find(({ sizedBy }) => sizedBy === at),
		);
		this.heavy = this.steps.filter((step) => step.isList || step.nested);
		this.last = this.steps.map((step) =>
			step.type === Type.DT_STRING ? "" : 0,
		);
		this.draft = Object.fromEntries(
			fields.map((name, at) => [name, this.last[at]]),
		);
	}

	read(buffer: ByteBuffer): Values {
		const { draft, last } = this;
		for (const step of this.steps) {
			const value = step.isList
				? this.readList(step, buffer)
				: this.readOne(step, buffer);
			if (value === last[step.at]) continue;
			last[step.at] = value;
			draft[step.name] = value;
		}
		const record = { ...draft };
		for (const { at, name } of this.heavy) last[at] = draft[name] = undefined;
		return record;
	}

	write(values: Values, buffer: ByteBuffer): void {
		for (const step of this.steps) {
			const value = this.valueOf(step, values);
			if (step.isList) this.writeList(step, value, values, buffer);
			else writeOne[step.type](buffer, value, step);
		}
	}

	private readOne(step: Step, buffer: ByteBuffer): unknown {
		switch (step.type) {
			case Type.DT_CHAR:
				return buffer.readChar();
			case Type.DT_UCHAR:
				return buffer.readUChar();
			case Type.DT_SHORT:
				return buffer.readShort();
			case Type.DT_USHORT:
				return buffer.readUShort();
			case Type.DT_INT:
				return buffer.readInt();
			case Type.DT_UINT:
				return buffer.readUInt();
			case Type.DT_LONGLONG:
				return step.isAmount
					? Number(buffer.readLongLong())
					: buffer.readLongLong();
			case Type.DT_ULONGLONG:
				return buffer.readULongLong();
			case Type.DT_FLOAT:
				return buffer.readFloat();
			case Type.DT_DOUBLE:
				return buffer.readDouble();
			case Type.DT_STRING:
				return this.readText(step, buffer);
			case Type.DT_BINARY:
				return [...buffer.readBytes(this.sizeOf(step))];
			case Type.DT_REPORT:
				return StringUtil.getReportStr(buffer);
			default:
				return step.nested?.read(buffer);
		}
	}

	private readText(step: Step, buffer: ByteBuffer): string {
		if (!step.fixed) return buffer.readString(this.sizeOf(step));
		const block = buffer.readBytes(step.fixed);
		const end = step.sizedBy < 0 ? block.indexOf(0) : this.sizeOf(step);
		return StringUtil.bytesToString(end < 0 ? block : block.subarray(0, end));
	}

	private readList(step: Step, buffer: ByteBuffer): unknown[] {
		const count = this.sizeOf(step);
		if (count > buffer.remaining)
			throw new RangeError(`${count} values of ${step.name} in fewer bytes`);
		const list: unknown[] = [];
		while (list.length < count) list.push(this.readOne(step, buffer));
		return list;
	}

	private sizeOf({ sizedBy, fixed }: Step): number {
		return sizedBy < 0 ? fixed : Math.max(0, Number(this.last[sizedBy]));
	}

	/** What is written for a field: a size is that of its text, or as given, or that of its list. */
	private valueOf({ at, name }: Step, values: Values): unknown {
		const measured = this.measured[at];
		if (!measured) return values[name];
		const value = values[measured.name];
		return measured.type === Type.DT_STRING
			? StringUtil.stringUTFLen(textOf(value))
			: (values[name] ?? listOf(value).length);
	}

	private writeList(
		step: Step,
		value: unknown,
		values: Values,
		buffer: ByteBuffer,
	): void {
		const list = listOf(value);
		const count = step.fixed || this.countOf(step, list, values);
		for (let i = 0; i < count; i++) writeOne[step.type](buffer, list[i], step);
	}

	/** Of nested records as many are sent as their count tells, of plain values all. */
	private countOf(step: Step, list: ArrayLike<number>, values: Values): number {
		const counter = this.steps[step.sizedBy];
		if (!step.nested || !counter) return list.length;
		const count = Number(this.valueOf(counter, values));
		if (count > list.length)
			throw new RangeError(`${step.name} holds ${list.length} of ${count}`);
		return count;
	}
}

type Write = (buffer: ByteBuffer, value: unknown, step: Step) => void;

const writeNothing: Write = () => {};
const writeByte: Write = (buffer, value) => buffer.writeChar(numberOf(value));
const writeShort: Write = (buffer, value) => buffer.writeShort(numberOf(value));
const writeInt: Write = (buffer, value) => buffer.writeInt(numberOf(value));
const writeLong: Write = (buffer, value) =>
	buffer.writeLongLong((value ?? 0) as Id);

const writeOne: Readonly<Record<Type, Write>> = {
	[Type.DT_NONE]: writeNothing,
	[Type.DT_CHAR]: writeByte,
	[Type.DT_UCHAR]: writeByte,
	[Type.DT_SHORT]: writeShort,
	[Type.DT_USHORT]: writeShort,
	[Type.DT_INT]: writeInt,
	[Type.DT_UINT]: writeInt,
	[Type.DT_LONGLONG]: writeLong,
	[Type.DT_ULONGLONG]: writeLong,
	[Type.DT_FLOAT]: (buffer, value) => buffer.writeFloat(numberOf(value)),
	[Type.DT_DOUBLE]: (buffer, value) => buffer.writeDouble(numberOf(value)),
	[Type.DT_STRING]: (buffer, value, { fixed }) =>
		writeText(buffer, textOf(value), fixed),
	[Type.DT_BINARY]: (buffer, value) => buffer.writeBytes(listOf(value)),
	[Type.DT_OBJECT]: (buffer, value, { nested }) =>
		nested?.write((value ?? {}) as Values, buffer),
	[Type.DT_REPORT]: (buffer, value) =>
		writeReportId(buffer, (value ?? "") as ReportId | string),
	[Type.DT_NUM]: writeNothing,
};

/** A text that is longer than its block is written whole; whoever sends it keeps it within. */
function writeText(buffer: ByteBuffer, text: string, fixed: number): void {
	const end = buffer.end + fixed;
	buffer.writeString(text);
	buffer.writeZeros(Math.max(0, end - buffer.end));
}

/** The name of a report holds its id as long as each of the six bytes has two digits. */
function writeReportId(buffer: ByteBuffer, id: ReportId | string): void {
	const [counter = 0, ...bytes] = typeof id === "string" ? reportIdOf(id) : id;
	buffer.writeShort(counter);
	buffer.writeBytes(bytes);
}

function reportIdOf(name: string): readonly number[] {
	const pairs = name.slice(0, 12).match(/../g) ?? [];
	const bytes = pairs.map((pair, i) =>
		Number.parseInt(pair, i === 1 ? 16 : 10),
	);
	return [Number(name.slice(12)), ...bytes.reverse()];
}

const numberOf = (value: unknown) => Number(value ?? 0);
const textOf = (value: unknown) => String(value ?? "");
const listOf = (value: unknown) => (value ?? []) as readonly number[];

function stepOf(
	name: string,
	at: number,
	fields: readonly string[],
	field: Field,
): Step {
	const { type, length = 0, length_key, clazz } = field;
	const isRun = type === Type.DT_STRING || type === Type.DT_BINARY;
	const sizedBy = length_key
		? fields.indexOf(length_key)
		: length < 0 || (type === Type.DT_STRING && length > 0)
			? at - 1
			: -1;
	return {
		...field,
		name,
		at,
		sizedBy,
		fixed: Math.max(0, length),
		isList: !isRun && (length !== 0 || length_key !== undefined),
		nested: clazz && codecOf(clazz),
	};
}
