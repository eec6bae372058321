import { app } from "#framework/app";
import { StaticData } from "#static_data/StaticData";
import { tables } from "./pack";

/** Fills `StaticData.instance` from the sandbox's tables, for tests. */
export async function loadTestTables(): Promise<StaticData> {
	const data = StaticData.instance;
	app.staticData = data;
	if (data.isLoaded) return data;
	data.load = async (path) => {
		const file = await tables(path);
		if (!file) throw new Error(`no file ${path}`);
		return file.body;
	};
	await data.preloadJsonRes();
	await data.loadTables();
	return data;
}
