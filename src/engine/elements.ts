/** What lists can be filled with: the values of a map or of an object count. */
export type Elements =
	| Iterable<unknown>
	| ReadonlyMap<unknown, unknown>
	| Readonly<Record<string, unknown>>;

const isIterable = (data: Elements): data is Iterable<unknown> =>
	Symbol.iterator in data;

export function elementsOf(data: Elements): unknown[] {
	if (data instanceof Map) return [...data.values()];
	return isIterable(data) ? [...data] : Object.values(data);
}
