import { app } from "#framework/app";
import { StaticData } from "#static_data/StaticData";
import { tables } from "./pack";

/** Files on their way, which take time that no test can turn. */
export const loadingTables = new Set<Promise<Uint8Array>>();

/** Fills `StaticData.instance` from the sandbox's tables, for tests. */
export async function loadTestTables(): Promise<StaticData> {
	const data = StaticData.instance;
	app.staticData = data;
	if (data.isLoaded) return data;
	data.load = (path) => {
		const loading = read(path);
		loadingTables.add(loading);
		const done = () => loadingTables.delete(loading);
		loading.then(done, done);
		return loading;
	};
	await data.preloadJsonRes();
	await data.loadTables();
	return data;
}

async function read(path: string): Promise<Uint8Array> {
	const file = await tables(path);
	if (!file) throw new Error(`no file ${path}`);
	return file.body;
}
