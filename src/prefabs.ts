import type { Element } from "#engine/jsx-runtime";

const files = import.meta.glob<Element>("./prefabs/**/*.tsx", {
	import: "default",
});

/** Loads a prefab by its id, which is its path without the extension; each is a file of its own. */
export function loadPrefab(id: string): Promise<Element> {
	return (
		files[`./${id}.tsx`]?.() ?? Promise.reject(new Error(`no prefab ${id}`))
	);
}

/** The ids of all files below "prefabs"; some of them only hold parts for others. */
export const prefabIds = (): string[] =>
	Object.keys(files).map((path) => path.slice("./".length, -".tsx".length));

/** Whether somebody has written the prefab of that id. */
export const hasPrefab = (id: string): boolean => `./${id}.tsx` in files;
