/** Lists of rows by a number that they share, in table order. */
export function groupBy<Row>(
	rows: Iterable<Row>,
	key: (row: Row) => number,
): Map<number, Row[]> {
	const groups = new Map<number, Row[]>();
	for (const row of rows) {
		const group = groups.get(key(row));
		if (group) group.push(row);
		else groups.set(key(row), [row]);
	}
	return groups;
}

/** Rows by two numbers. */
export function byTwoKeys<Row, Value = Row>(
	rows: Iterable<Row>,
	first: (row: Row) => number,
	second: (row: Row) => number,
	value: (row: Row) => Value,
): Map<number, Map<number, Value>> {
	const maps = new Map<number, Map<number, Value>>();
	for (const [key, group] of groupBy(rows, first))
		maps.set(key, new Map(group.map((row) => [second(row), value(row)])));
	return maps;
}
