import { settings } from "#config/settings";
import { NpcTypeEnum } from "#core/enum/CampaignEnum";
import { mapNames, realTables, table, tableNames } from "#sandbox/content/pack";
import type { References } from "#sandbox/content/References";
import type { Forms } from "#static_data/convert";
import type { CampaignMap, MapFile, Rows } from "#static_data/Tables";

type Own = ReadonlyMap<string, unknown>;

/** So many things are named of each fault. */
const NAMED = 10;

/** What an operator's own tables name wrongly: themselves, their rows, a campaign's map, or a foe's troop. */
export const rowFaults = (own: Own, forms: Forms): string[] => [
	...strayTables(own, forms),
	...tablesOfOtherEdition(),
	...strayIds(own),
	...lostTexts(own),
	...lostFights(own),
];

/** The tables that a deployment has: the operator's own, and ours for the rest. */
export const tablesWith = (own: Own) =>
	((name) => own.get(name) ?? table(name)) as typeof table;

/** A misspelt name leaves our table in its place. */
const strayTables = (own: Own, forms: Forms): string[] => {
	const known = new Set([...Object.keys(forms), ...mapNames(), "words"]);
	return line(
		"The game reads no tables of these names:",
		[...own.keys()].filter((name) => !known.has(name)),
	);
};

/** Ours that stay beside an operator's may name what his lack: players would see blanks. */
export function staleTables(own: Own, references: References): string[] {
	const lost = new Map<string, Set<string>>();
	for (const name of own.size ? tableNames() : []) {
		// Maps are alike, and most have foes that drop the same.
		const [group = name] = name.split("/");
		const things = lost.get(group) ?? new Set();
		lost.set(group, things);
		if (!own.has(name))
			references.check(table(name as "Items"), [name], (_, what) =>
				things.add(what),
			);
	}
	return [...lost].flatMap(([name, things]) => {
		const more = things.size - NAMED;
		return line(`${name} is still ours, and names what isn't there:`, [
			...[...things].slice(0, NAMED),
			...(more > 0 ? [`${more} more`] : []),
		]);
	});
}

/** In an edition without them, players would find our tables. */
function tablesOfOtherEdition(): string[] {
	const { edition } = settings;
	const other = edition === "cn" ? "tw" : "cn";
	const here = realTables(edition);
	return line(
		`static_data/${other} has tables that static_data/${edition} lacks, so ours are taken:`,
		[...realTables(other).keys()].filter((name) => !here.has(name)),
	);
}

/** Whoever copies a row may forget the id in it. */
const strayIds = (own: Own): string[] =>
	[...own].flatMap(([name, table]) =>
		Object.entries(Object(table)).flatMap(([key, rows]) =>
			Array.isArray(rows)
				? []
				: line(
						`${name} ${key} has rows with the ident of others:`,
						Object.entries(Object(rows))
							.filter(([id, row]) => id !== String(Object(row).ident || id))
							.map(([id]) => id),
					),
		),
	);

/** Players see "#" in their place. */
const lostTexts = (own: Own): string[] =>
	(["Text", "PreLoaded"] as const).flatMap((name) =>
		(["Key", "Id"] as const).flatMap((kind) => {
			const texts = tablesWith(own)(name)[kind];
			const lost = Object.keys(table(name)[kind]).filter((key) => !texts[key]);
			return line(
				`${name} ${kind} lacks ${lost.length} texts that ours has:`,
				lost.slice(0, NAMED),
			);
		}),
	);

/** Campaigns without a map, and foes without a troop. */
function lostFights(own: Own): string[] {
	const tableOf = tablesWith(own);
	const { Campaign, Elite } = tableOf("MapCfg");
	const maps = Campaign[0]?.Map ?? {};
	const there = new Set(mapNames());
	const missing = (folder: string, files: Rows<MapFile> = {}) =>
		Object.entries(files)
			.filter(([, { file }]) => !there.has(`${folder}/${file}`))
			.map(([id, { file }]) => `${folder}/${file} (#${id})`);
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
