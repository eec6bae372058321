const known = new Map<string, readonly string[]>();

/** The entries of a table's list, "3|5|8". Each list is split once. */
export function entriesOf(list: string): readonly string[] {
	let entries = known.get(list);
	if (!entries) {
		entries = String(list).split("|");
		known.set(list, entries);
	}
	return entries;
}
