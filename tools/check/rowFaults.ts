import { NpcTypeEnum } from "#core/enum/CampaignEnum";
import { mapNames, table } from "#sandbox/content/pack";
import type { CampaignMap, MapFile, Rows, Tables } from "#static_data/Tables";

type Own = ReadonlyMap<string, unknown>;

/** What rows of an operator's own tables name wrongly: themselves, a campaign's map, or a foe's troop. */
export const rowFaults = (own: Own): string[] => [
	...strayIds(own),
	...lostFights(own),
];

/** Whoever copies a row may forget the id in it. */
const strayIds = (own: Own): string[] =>
	[...own].flatMap(([name, table]) =>
		Object.entries(Object(table)).flatMap(([key, rows]) =>
			Array.isArray(rows)
				? []
				: line(
						`${name} ${key} has rows with the ident of others:`,
						Object.entries(Object(rows))
							.filter(([id, row]) => id !== String(Object(row).ident ?? id))
							.map(([id]) => id),
					),
		),
	);

/** Campaigns without a map, and foes without a troop. */
function lostFights(own: Own): string[] {
	const tableOf = <Name extends "MapCfg" | "CampaignCfg">(name: Name) =>
		(own.get(name) ?? table(name)) as Tables[Name];
	const { Campaign, Elite } = tableOf("MapCfg");
	const maps = Campaign[0]?.Map ?? {};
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

const line = (fault: string, where: readonly unknown[]): string[] =>
	where.length ? [`${fault} ${where.join(", ")}`] : [];

const unarmed = ({ Object: objects, Troop }: CampaignMap): number[] =>
	Object.values(objects)
		.filter(({ type }) => type !== NpcTypeEnum.HIDE)
		.filter(({ troops }) => !Troop[troops.split(",")[0] ?? ""])
		.map(({ ident }) => ident);
