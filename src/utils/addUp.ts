/** So much of one kind of goods. */
export interface Amount {
	readonly type: number;
	/** 0 for a resource. */
	readonly ident: number;
	readonly num: number;
}

/** One entry for all equal goods; what is none of them is left out. */
export function addUp(list: readonly Amount[]): Amount[] {
	const sums = new Map<string, Amount>();
	for (const { type, ident, num } of list.filter((one) => one.num > 0)) {
		const key = `${type} ${ident}`;
		sums.set(key, { type, ident, num: num + (sums.get(key)?.num ?? 0) });
	}
	return [...sums.values()];
}
