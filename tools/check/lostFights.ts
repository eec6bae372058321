/*
 * Looks through campaign tables for places where a fight could not start, and returns one line for
 * each kind of fault. An operator's table replaces the built-in one of the same name as a whole,
 * and the check runs on that mixture. Foes are examined only in the maps that the operator
 * supplies.
 */
import { NpcTypeEnum } from "#core/enum/CampaignEnum";
import { mapNames, table } from "#sandbox/content/pack";
import type { CampaignMap, MapFile, Rows, Tables } from "#static_data/Tables";

/** Where nobody could fight with an operator's own tables: campaigns without a map, and foes without a troop. */
export function lostFights(own: ReadonlyMap<string, unknown>): string[] {
	const tableOf = <Name extends "MapCfg" | "CampaignCfg">(name: Name) =>
		(own.get(name) ?? table(name)) as Tables[Name];
	const { Campaign, Elite } = tableOf("MapCfg");
	const maps = Campaign[0]?.Map ?? {};
	// Holds names with their folder, such as "instance/" followed by the file, which is the form
	// that `missing` builds.
	const there = new Set(mapNames());
	const missing = (folder: string, files: Rows<MapFile> = {}) =>
		Object.values(files)
			.map(({ file }) => `${folder}/${file}`)
			.filter((name) => !there.has(name));
	return [
		...line(
			"MapCfg has no map for the campaigns",
			Object.values(tableOf("CampaignCfg").Campaign)
				.filter(({ mapId }) => !maps[mapId])
				.map(({ ident }) => ident),
		),
		...line("MapCfg names maps that have no file:", [
			...missing("instance", maps),
			...missing("elite", Elite[0]?.Map),
		]),
		...[...own].flatMap(([name, map]) =>
			there.has(name)
				? line(`${name} has no troop for the foes`, unarmed(map as CampaignMap))
				: [],
		),
	];
}

/**
 * Without findings it gives an empty list, so that spreading it adds no line.
 */
const line = (fault: string, where: readonly unknown[]): string[] =>
	where.length ? [`${fault} ${where.join(", ")}`] : [];

/**
 * Only the first troop counts: of "12,13" just 12 is looked up. Hidden foes need none.
 */
const unarmed = ({ Object: objects, Troop }: CampaignMap): number[] =>
	Object.values(objects)
		.filter(({ type }) => type !== NpcTypeEnum.HIDE)
		.filter(({ troops }) => !Troop[troops.split(",")[0] ?? ""])
		.map(({ ident }) => ident);
