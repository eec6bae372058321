/** What lists can be filled with: the values of a map or of an object count. */
export type Elements<T> =
	Iterable<T> | ReadonlyMap<unknown, T> | Readonly<Record<string, T>>;

const isIterable = <T>(data: Elements<T>): data is Iterable<T> =>
	Symbol.iterator in data;

export function elementsOf<T>(data: Elements<T>): T[] {
	if (data instanceof Map) return [...data.values()];
	return isIterable(data) ? [...data] : Object.values(data);
}
