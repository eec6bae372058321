import { createHash } from "node:crypto";
import {
	existsSync,
	mkdirSync,
	readdirSync,
	readFileSync,
	renameSync,
	writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { gzipSync } from "node:zlib";
import { settings } from "#config/settings";
import { PACKED_TABLES, type TowerMap } from "#static_data/Tables";
import { artFolder, isHidden } from "./ArtFolder";
import { readTables } from "./readTables";
import type { SandboxMap, SandboxTables } from "./SandboxTables";
import { DRAWN_FLOORS, raise, TOP_FLOOR } from "./tower";
import { traditional } from "./traditional";

type Edition = typeof settings.edition;
type Texts = Readonly<Record<string, string>>;

const content = fileURLToPath(new URL("./", import.meta.url));
const cache = fileURLToPath(new URL("../../.sandbox/tables/", import.meta.url));

interface TableFile {
	readonly body: Uint8Array;
	readonly type: string;
}

/** Answers a resource path below "static_data/"; nothing when there is no such table. */
export async function tables(path: string): Promise<TableFile | undefined> {
	const [, edition, name] =
		/^\/?static_data\/(cn|tw)\/([\w/]+)(?:\.\w+)?$/.exec(path) ?? [];
	if (!name || (edition !== "cn" && edition !== "tw")) return;
	if (name === PACKED_TABLES) return packed(edition);
	const text = source(name);
	if (text === undefined) return;
	const written = inEdition(text, edition);
	return name === "words"
		? { body: Buffer.from(written), type: "text/plain" }
		: { body: Buffer.from(asOperatorsDo(written)), type: "application/json" };
}

/** Operators' tables write numbers as texts. Clients get them that way, so that everything is played and tested with it. */
const asOperatorsDo = (table: string): string =>
	JSON.stringify(JSON.parse(table), (_, value) =>
		typeof value === "number" ? String(value) : value,
	);

const inEdition = (text: string, edition: Edition) =>
	edition === "tw" ? traditional(text) : text;

const parsed = new Map<string, unknown>();

/** A whole table for the game server, in the letters of its edition. */
export function table<Name extends keyof SandboxTables>(
	name: Name,
): SandboxTables[Name] {
	return read(name) as SandboxTables[Name];
}

/** A campaign's map; `folder` tells the elite maps from the others. */
export function campaignMap(
	file: string,
	folder: "instance" | "elite" | "raid" = "instance",
): SandboxMap {
	return read(`${folder}/${file}`) as SandboxMap;
}

/** A floor of the trial tower, 1 to 400. */
export function towerMap(floor: number): TowerMap {
	return read(`tower/lv_${floor}`) as TowerMap;
}

function read(name: string): unknown {
	if (!parsed.has(name)) {
		const text = source(name);
		if (text === undefined) throw new Error(`no table ${name}`);
		parsed.set(name, JSON.parse(inEdition(text, settings.edition)));
	}
	return parsed.get(name);
}

/** Words that names and messages may not contain. */
export const refusedWords = (): readonly string[] =>
	file("texts/words.cn.txt").split("\n");

/** Tables that are made from others or from texts, and the list of refused names. */
const made: Readonly<Record<string, () => string>> = {
	Text: textTable,
	PreLoaded: startTable,
	words: () => file("texts/words.cn.txt"),
};

function source(name: string): string | undefined {
	if (Object.hasOwn(made, name)) return made[name]?.();
	const path = `tables/${name}.json`;
	return existsSync(join(content, path)) ? file(path) : higherFloor(name);
}

/** Floors of the tower beyond those that have files. */
function higherFloor(name: string): string | undefined {
	const floor = Number(/^tower\/lv_(\d+)$/.exec(name)?.[1]);
	if (!(floor > DRAWN_FLOORS && floor <= TOP_FLOOR)) return;
	return JSON.stringify(
		raise(towerMap(((floor - 1) % DRAWN_FLOORS) + 1), floor),
	);
}

function file(path: string): string {
	return readFileSync(join(content, path), "utf8");
}

function json<Shape>(path: string): Shape {
	return JSON.parse(file(path));
}

function textTable(): string {
	const colors = json<Texts>("texts/colors.json");
	const Key = Object.entries(json<Texts>("texts/keys.cn.json")).map(
		([key, text]) => [key, { text, color: colors[key] }],
	);
	return JSON.stringify({
		Key: Object.fromEntries(Key),
		Id: withText(json("texts/numbers.cn.json")),
	});
}

/** What the screens before log-in show: some texts, and the heroes to choose from. */
export function startTable(): string {
	const { keys, numbers, generals } = json<{
		keys: string[];
		numbers: number[];
		generals: number[];
	}>("texts/start.json");
	const heroes = table("General").General;
	const General = generals.map((id) => {
		const { ident, name, icon } = heroes[id] ?? {};
		return [id, { ident, name, icon }];
	});
	return JSON.stringify({
		Key: withText(pick(json("texts/keys.cn.json"), keys)),
		Id: withText(pick(json("texts/numbers.cn.json"), numbers)),
		General: Object.fromEntries(General),
	});
}

function pick(texts: Texts, keys: readonly (string | number)[]): Texts {
	return Object.fromEntries(keys.map((key) => [key, texts[key] ?? "#"]));
}

function withText(texts: Texts): Record<string, { text: string }> {
	return Object.fromEntries(
		Object.entries(texts).map(([key, text]) => [key, { text }]),
	);
}

/** A player opens one map at a time, so maps are no part of the packed file. */
const ofMaps = /^(instance|elite|tower)\b/i;

/** "instance/zhuojun", "tower/lv_400": what is served beside the packed tables. */
export const mapNames = (): string[] => [
	...new Set([
		...[...tableNames(), ...realTables(settings.edition).keys()].filter(
			(name) => ofMaps.test(name),
		),
		...Array.from({ length: TOP_FLOOR }, (_, i) => `tower/lv_${i + 1}`),
	]),
];

/** Of all tables and maps that have a file of their own here. */
export const tableNames = () =>
	readdirSync(join(content, "tables"), { recursive: true })
		.map((path) => String(path).replaceAll("\\", "/"))
		.filter((path) => path.endsWith(".json"))
		.map((path) => path.slice(0, -".json".length))
		.sort();

/**
 * Where an operator's own tables lie in the art folder, by the names under which clients ask for them. They
 * take the place of ours one by one, in either case of letters.
 */
export function realTables(edition: Edition): ReadonlyMap<string, string> {
	const folder = join(artFolder, "static_data", edition);
	if (!existsSync(folder)) return new Map();
	const names = [...tableNames(), ...Object.keys(made)];
	const known = new Map(names.map((name) => [name.toLowerCase(), name]));
	const files = readdirSync(folder, { recursive: true, encoding: "utf8" });
	const tables = files.sort().flatMap((path) => {
		if (isHidden(path) || !/\.(json|txt|gz)$/i.test(path)) return [];
		const name = path
			.replaceAll("\\", "/")
			.replace(/\.\w+$/, "")
			.replace(ofMaps, (folder) => folder.toLowerCase());
		const file = join(folder, path);
		return [[known.get(name.toLowerCase()) ?? name, file] as const];
	});
	// Single files replace what the packed one holds.
	return new Map([
		...tables.filter(([name]) => name === PACKED_TABLES),
		...tables,
	]);
}

/** All tables in one compressed answer; kept until a source changes. */
function packed(edition: Edition): TableFile {
	const names = tableNames().filter((name) => !ofMaps.test(name));
	const parts = [...names, "Text"].map((name) => `"${name}":${source(name)}`);
	parts.push(`"words":${JSON.stringify(source("words"))}`);
	const text = `{${parts.join(",\n")}}`;
	const real = new Map<string, unknown>();
	for (const [name, file] of realTables(edition))
		if (!ofMaps.test(name) && name !== "PreLoaded")
			for (const entry of readTables(name, file)) real.set(...entry);

	const version = createHash("md5")
		.update(text)
		.update(JSON.stringify([...real]))
		.update(file("traditional.ts"))
		.update(file("pack.ts"))
		.digest("hex")
		.slice(0, 12);
	const kept = join(cache, `${edition}-${version}.gz`);
	const type = "application/gzip";
	if (existsSync(kept)) return { body: readFileSync(kept), type };
	const ours = JSON.parse(asOperatorsDo(inEdition(text, edition)));
	const all = JSON.stringify({ ...ours, ...Object.fromEntries(real) });
	const body = gzipSync(all, { level: 9 });
	mkdirSync(cache, { recursive: true });
	writeFileSync(`${kept}.${process.pid}`, body);
	renameSync(`${kept}.${process.pid}`, kept);
	return { body, type };
}
