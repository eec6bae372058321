/** How one field stands on the wire. */
export const ProtocolDataType = {
	DT_NONE: 0,
	DT_CHAR: 1,
	DT_UCHAR: 2,
	DT_SHORT: 3,
	DT_USHORT: 4,
	DT_INT: 5,
	DT_UINT: 6,
	DT_LONGLONG: 7,
	DT_ULONGLONG: 8,
	DT_FLOAT: 9,
	DT_DOUBLE: 10,
	DT_STRING: 11,
	DT_BINARY: 12,
	DT_OBJECT: 13,
	DT_REPORT: 14,
	DT_NUM: 15,
} as const;
export type ProtocolDataType =
	(typeof ProtocolDataType)[keyof typeof ProtocolDataType];

/** A 64-bit id: a number while that is exact. Compare it, print it, send it; don't calculate with it. */
export type Id = number | bigint;

/** A battle-report id as it is written: the counter, then six bytes. Received, it is the report's name. */
export type ReportId = readonly [
	counter: number,
	b1: number,
	b2: number,
	b3: number,
	b4: number,
	b5: number,
	b6: number,
];

/** One field of a record. `Out` is its value in a received record, `In` what may be sent for it. */
export interface Field<Out = unknown, In = unknown> {
	readonly type: ProtocolDataType;
	/** Absent: a single value. Above 0: a fixed count, or a text's fixed size in bytes. -1: the field before holds it. */
	readonly length?: number;
	/** The earlier field that holds the count, when that is not the one before. */
	readonly length_key?: string;
	/** The layout of nested records. */
	readonly clazz?: RecordType;
	/** 64 bits that are always a number, to calculate with. */
	readonly isAmount?: true;
	/** Only for the compiler. */
	readonly values?: { readonly received: Out; readonly sent: In };
}

/** A field that holds the size of a later one; whoever sends the record may leave it out. */
export interface SizeField extends Field<number, number> {
	readonly isSize: true;
}

/** The fields of a record by name, in wire order. */
export type Fields = Readonly<Record<string, Field>>;

type Received<F> = F extends Field<infer Out, unknown> ? Out : never;
type Sent<F> = F extends Field<unknown, infer In> ? In : never;
type Sizes<F> = { [K in keyof F]: F[K] extends SizeField ? K : never }[keyof F];

/** The values of a received record. */
export type RecordOf<T> =
	T extends RecordType<infer F>
		? { -readonly [K in keyof F]: Received<F[K]> }
		: never;

/** The values that a record is sent with. */
export type ValuesOf<T> =
	T extends RecordType<infer F>
		? { readonly [K in Exclude<keyof F, Sizes<F>>]: Sent<F[K]> } & {
				readonly [K in Sizes<F>]?: number;
			}
		: never;

/** The layout of one record: its fields in wire order. */
export class RecordType<F extends Fields = Fields> {
	/** Names of the fields in wire order. */
	readonly fields: readonly string[];

	constructor(readonly declared: F) {
		this.fields = Object.keys(declared);
	}
}

/**
 * What a request is. A server that agrees to a deed answers it, so silence means that it has passed over it. One
 * without the feature may keep silent to a query, and any server to a remark, also when it is done. News is what a
 * server sends.
 */
type Kind = "deed" | "query" | "remark" | "news";

/** The layout of a message: a record with an id of its own. */
export class MessageType<
	Id extends number = number,
	F extends Fields = Fields,
> extends RecordType<F> {
	constructor(
		/** The message id. */
		readonly type: Id,
		declared: F,
		/** What tells that it was done or refused. How things stand does so only where nothing else is sent. */
		readonly answers: readonly number[],
		readonly kind: Kind,
	) {
		super(declared);
	}
}

/** Every declared message by its id. */
export const PROTOCOL_STRUCTS = new Map<number, MessageType>();

/** Declares a message, so that it can be sent and received; for a request also its answers. */
export function ppclass<Id extends number, F extends Fields>(
	id: Id,
	fields: F,
	answers: readonly number[] = [],
	kind: Kind = "deed",
): MessageType<Id, F> {
	const message = new MessageType(id, fields, answers, kind);
	PROTOCOL_STRUCTS.set(id, message);
	return message;
}

/** Declares a request that only asks for something. */
export const query = <Id extends number, F extends Fields>(
	id: Id,
	fields: F,
	answers: readonly number[],
) => ppclass(id, fields, answers, "query");

/** Declares a request that may stay unanswered also when it is done. */
export const remark = <Id extends number, F extends Fields>(
	id: Id,
	fields: F,
	answers: readonly number[] = [],
) => ppclass(id, fields, answers, "remark");

/** Declares what a server also tells by itself, such as amounts of goods whenever they change. */
export const news = <Id extends number, F extends Fields>(id: Id, fields: F) =>
	ppclass(id, fields, [], "news");

/** Declares a record that stands only inside others. */
export function nested<F extends Fields>(fields: F): RecordType<F> {
	return new RecordType(fields);
}

type Small = Field<number, number | boolean>;
type Long = Field<Id, Id | string>;

export const DT_CHAR: Small = { type: ProtocolDataType.DT_CHAR };
export const DT_UCHAR: Small = { type: ProtocolDataType.DT_UCHAR };
export const DT_SHORT: Small = { type: ProtocolDataType.DT_SHORT };
export const DT_USHORT: Small = { type: ProtocolDataType.DT_USHORT };
export const DT_INT: Small = { type: ProtocolDataType.DT_INT };
export const DT_UINT: Small = { type: ProtocolDataType.DT_UINT };
export const DT_LONGLONG: Long = { type: ProtocolDataType.DT_LONGLONG };
export const DT_ULONGLONG: Long = { type: ProtocolDataType.DT_ULONGLONG };
export const DT_FLOAT: Small = { type: ProtocolDataType.DT_FLOAT };
export const DT_DOUBLE: Small = { type: ProtocolDataType.DT_DOUBLE };
export const DT_REPORT: Field<string, ReportId | string> = {
	type: ProtocolDataType.DT_REPORT,
};

/** Money: 64 bits on the wire, and always a number to calculate with. */
export const DT_MONEY: Field<number, number> = {
	type: ProtocolDataType.DT_LONGLONG,
	isAmount: true,
};

/** The size or count of a field that follows. */
export function size(field: Small): SizeField {
	return { type: field.type, isSize: true };
}

/** The result of a request: 0 when it is done. Any other refuses it without a reason, and the player is told. */
export const result = (field: Small) => ({ ...field, isResult: true });

/** A text of as many bytes as the field before tells, or in a block of fixed size. */
export function text(length = -1): Field<string, string | number> {
	return { type: ProtocolDataType.DT_STRING, length };
}

/** Raw bytes, as many as the field before tells, or a fixed number. */
export function binary(length = -1): Field<number[], ArrayLike<number>> {
	return { type: ProtocolDataType.DT_BINARY, length };
}

/** One nested record. */
export function object<F extends Fields>(
	clazz: RecordType<F>,
): Field<RecordOf<RecordType<F>>, ValuesOf<RecordType<F>>> {
	return { type: ProtocolDataType.DT_OBJECT, clazz };
}

/** A list of values or nested records: as many as the field before tells, a fixed number, or as many as a named field tells. */
export function list<Out, In>(
	of: Field<Out, In>,
	count?: number | string,
): Field<Out[], readonly In[]>;
export function list<F extends Fields>(
	of: RecordType<F>,
	count?: number | string,
): Field<RecordOf<RecordType<F>>[], readonly ValuesOf<RecordType<F>>[]>;
export function list(
	of: Field | RecordType,
	count: number | string = -1,
): Field<never, never> {
	const field =
		of instanceof RecordType
			? { type: ProtocolDataType.DT_OBJECT, clazz: of }
			: { type: of.type };
	return typeof count === "string"
		? { ...field, length_key: count }
		: { ...field, length: count };
}
