import { type App, app } from "#framework/app";
import { StaticData } from "#static_data/StaticData";

type Some<T> = T extends (...args: never[]) => unknown
	? T
	: T extends ReadonlyMap<infer Key, infer Value>
		? ReadonlyMap<Key, Some<Value>>
		: T extends object
			? { [Key in keyof T]?: Some<T[Key]> }
			: T;

/** Lets the rules of the game read these tables alone. */
export async function giveTables(
	tables: Readonly<Record<string, unknown>>,
): Promise<void> {
	const staticData = new StaticData();
	const file = new TextEncoder().encode(JSON.stringify(tables));
	staticData.load = async () => file;
	await staticData.loadTables();
	app.staticData = staticData;
}

/** Puts a role in play that has only this much. */
export function giveRole(role: Some<App["role"]>): void {
	app.role = role as App["role"];
}
