import { Protocol } from "./ProtocolBase";

let names: ReadonlyMap<number, string> | undefined;

/** The name of a message for the log. */
export function messageName(id: number): string {
	// Sizes and block borders come first in the table, so that a message of equal value wins.
	names ??= new Map(
		Object.entries(Protocol).map(([name, value]) => [value, name]),
	);
	return names.get(id) ?? String(id);
}
