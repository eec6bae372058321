import { stepTo } from "#static_data/missing";

/** The ways to what JSON names twice in one object: only the last of the two is ever read. */
export function repeatedKeys(json: string): string[][] {
	const repeated: string[][] = [];
	const open: { readonly keys: Set<string>; last: string }[] = [];
	for (const [token] of json.matchAll(/"(?:[^"\\]|\\.)*"\s*:?|[{}]/g)) {
		if (token === "{") open.push({ keys: new Set(), last: "" });
		if (token === "}") open.pop();
		const object = open.at(-1);
		if (!object || !token.endsWith(":")) continue;
		object.last = JSON.parse(token.slice(0, -1));
		if (object.keys.has(object.last))
			repeated.push(open.map(({ last }) => stepTo(last)));
		object.keys.add(object.last);
	}
	return repeated;
}
