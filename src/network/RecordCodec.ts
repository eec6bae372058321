import { StringUtil } from "#utils/StringUtil";
import { ByteBuffer } from "./ByteBuffer";
import { type FieldLayout, forms } from "./fieldForms";
import {
	type Field,
	ProtocolDataType,
	type RecordOf,
	type RecordType,
	type ValuesOf,
} from "./protocol/RecordType";

type Values = Readonly<Record<string, unknown>>;

/** A field with all that the codec would otherwise look up for each record. */
interface Step extends FieldLayout {
	readonly name: string;
	readonly type: ProtocolDataType;
	/** Holds several values. */
	readonly isList: boolean;
	readonly nested: RecordCodec | undefined;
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
	/** Reads one record. */
	readonly read: (buffer: ByteBuffer) => Values;

	private readonly steps: readonly Step[];
	/** For each field the one whose size it holds. */
	private readonly measured: readonly (Step | undefined)[];

	constructor({ fields, declared }: RecordType) {
		this.steps = fields.map((name, at) =>
			stepOf(name, at, fields, declared[name] as Field),
		);
		this.measured = fields.map((_, at) =>
			this.steps.find(({ sizedBy }) => sizedBy === at),
		);
		this.read = writtenReader(this.steps) ?? slowReader(this.steps);
	}

	write(values: Values, buffer: ByteBuffer): void {
		for (const [at, step] of this.steps.entries()) {
			const { write } = forms[step.type];
			const value = this.valueAt(at, values);
			if (!step.isList) write(buffer, value, step);
			else
				for (const one of this.elements(step, value, values))
					write(buffer, one, step);
		}
	}

	/** What is written for a field: a size is that of its text, or as given, or that of its list. */
	private valueAt(at: number, values: Values): unknown {
		const given = values[this.steps[at]?.name ?? ""];
		const measured = this.measured[at];
		if (!measured) return given;
		const value = values[measured.name];
		return measured.type === ProtocolDataType.DT_STRING
			? StringUtil.stringUTFLen(String(value ?? ""))
			: (given ?? listOf(value).length);
	}

	/** Of a fixed list so many, of nested records as many as their count says, of plain values all. */
	private elements(step: Step, value: unknown, values: Values): unknown[] {
		const { fixed, sizedBy, nested, name } = step;
		const list = listOf(value);
		const isCounted = nested !== undefined && sizedBy >= 0;
		const count = isCounted ? Number(this.valueAt(sizedBy, values)) : fixed;
		if (isCounted && count > list.length)
			throw new RangeError(`${name} holds ${list.length} of ${count}`);
		const length = isCounted || fixed ? count : list.length;
		return Array.from({ length }, (_, i) => list[i]);
	}
}

const listOf = (value: unknown) => (value ?? []) as readonly unknown[];

function stepOf(
	name: string,
	at: number,
	fields: readonly string[],
	{ type, length = 0, length_key, clazz, isAmount }: Field,
): Step {
	const isText = type === ProtocolDataType.DT_STRING;
	const before = length < 0 || (isText && length > 0) ? at - 1 : -1;
	return {
		name,
		type,
		fixed: Math.max(0, length),
		isList:
			!isText &&
			type !== ProtocolDataType.DT_BINARY &&
			(length !== 0 || length_key !== undefined),
		sizedBy: length_key ? fields.indexOf(length_key) : before,
		isAmount: isAmount === true,
		nested: clazz && codecOf(clazz),
	};
}

function readStep(buffer: ByteBuffer, step: Step, size: number): unknown {
	const { read } = forms[step.type];
	if (!step.isList) return read(buffer, step, size);
	// Each value takes a byte at least, so a hostile count ends here and not in a full memory.
	if (size > buffer.remaining)
		throw new RangeError(`${size} values of ${step.name} in fewer bytes`);
	const list: unknown[] = [];
	while (list.length < size) list.push(read(buffer, step, size));
	return list;
}

type Reader = (buffer: ByteBuffer) => Values;

/** Strict pages forbid code made from texts, and report each attempt. So a page has to say first that it is none. */
let isCodeAllowed = typeof document === "undefined";

/** Lets the records that are used from now on be read by code of their own. */
export function allowCode(): void {
	isCodeAllowed = true;
}

/** The reading of a record written out as code, field after field: ten times as fast. */
function writtenReader(steps: readonly Step[]): Reader | undefined {
	if (!isCodeAllowed) return undefined;
	const reads = steps.map(({ type, isList, sizedBy, fixed }, at) => {
		const { method } = forms[type];
		const size = sizedBy < 0 ? fixed : `v${sizedBy}`;
		return method && !isList
			? `const v${at} = buffer.${method}();`
			: `const v${at} = readStep(buffer, steps[${at}], ${size});`;
	});
	const record = steps.map(({ name }, at) => `${JSON.stringify(name)}: v${at}`);
	const code = `return (buffer) => { ${reads.join(" ")} return { ${record} }; }`;
	try {
		return new Function("steps", "readStep", code)(steps, readStep);
	} catch {
		isCodeAllowed = false;
		return undefined;
	}
}

/** Records begin as copies of an empty one: giving them their fields one by one would take longer. */
function slowReader(steps: readonly Step[]): Reader {
	const empty = Object.fromEntries(steps.map(({ name }) => [name, undefined]));
	const fields = steps.map((step) => ({
		step,
		read: step.isList ? readStep : forms[step.type].read,
		sizer: steps[step.sizedBy]?.name,
	}));
	return (buffer) => {
		const record: Record<string, unknown> = { ...empty };
		for (const { step, read, sizer } of fields) {
			const size = sizer === undefined ? step.fixed : Number(record[sizer]);
			record[step.name] = read(buffer, step, size);
		}
		return record;
	};
}
