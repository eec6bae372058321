import type { Feature } from "./Feature";

/** Collects what the features claim for themselves. Two claims of the same key are an error. */
export function claims<Key, Value>(
	features: readonly Feature[],
	claimsOf: (feature: Feature) => readonly (readonly [Key, Value])[],
	describe: (key: Key) => string,
): Map<Key, Value> {
	const owners = new Map<Key, string>();
	const values = new Map<Key, Value>();
	for (const feature of features)
		for (const [key, value] of claimsOf(feature)) {
			if (owners.has(key))
				throw new Error(
					`"${owners.get(key)}" and "${feature.name}" both claim ${describe(key)}`,
				);
			owners.set(key, feature.name);
			values.set(key, value);
		}
	return values;
}
