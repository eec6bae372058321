import { readFileSync } from "node:fs";
import { PACKED_TABLES } from "#static_data/Tables";
import { unpack } from "#utils/unpack";

/** The table in an operator's file, or all that his packed one holds. */
export function readTables(name: string, file: string): [string, unknown][] {
	const content = readTable(file);
	return name === PACKED_TABLES
		? Object.entries(Object(content))
		: [[name, content]];
}

/** What is no JSON is named with its line. */
function readTable(file: string): unknown {
	const text = textIn(file);
	if (/txt$/i.test(file)) return text;
	try {
		return JSON.parse(text);
	} catch {
		const fault = faultIn(text)?.replace(/\s+/g, " ");
		throw new Error(`${file}, line ${faultyLine(text)}: ${fault}`);
	}
}

/** What is written in a file, also in a packed one. */
export function textIn(file: string): string {
	const bytes = unpack(readFileSync(file), Number.POSITIVE_INFINITY);
	try {
		return new TextDecoder("utf-8", { fatal: true }).decode(bytes);
	} catch {
		throw new Error(`${file} isn't written in UTF-8`);
	}
}

function faultIn(json: string): string | undefined {
	try {
		JSON.parse(json);
		return undefined;
	} catch (error) {
		return (error as Error).message;
	}
}

/** The engine tells the place of some faults only. The lines above lack nothing but their end. */
function faultyLine(text: string): number {
	const lines = text.split("\n");
	let [sound, faulty] = [0, lines.length];
	while (faulty - sound > 1) {
		const middle = (sound + faulty) >> 1;
		const above = lines.slice(0, middle).join("\n");
		const fault = faultIn(above) ?? "";
		const [, place = above.length] = /position (\d+)/.exec(fault) ?? [];
		const isSound =
			!/Unexpected token/.test(fault) && Number(place) >= above.length;
		if (isSound) sound = middle;
		else faulty = middle;
	}
	return faulty;
}
