/*
 * Fetches resource files by path and puts together the content of the configured edition. `make`
 * turns a missing file from `find` into an error, and `readContent` relies on that, so one absent
 * table or map fails the whole read. Tables and maps pass through `convertFile`, while activities
 * are taken just as they were parsed.
 */
import { readdir, readFile } from "node:fs/promises";
import { join, parse } from "node:path";
import { settings } from "#config/settings";
import { mapNames } from "#sandbox/content/pack";
import { resourceFile } from "#sandbox/resources";
import { convertFile } from "#static_data/convert";
import { unpack } from "#utils/unpack";
import { readForms } from "../vite/tableForms";
import type { Content } from "./tablePictures";

const ACTIVITIES = "sandbox/content/activities";
const TABLES = `static_data/${settings.edition}/`;

/** The files of the edition's tables, texts and maps. */
export const tableFiles = (): string[] =>
	[
		"PreLoaded.json",
		"words.txt",
		"tables.gz",
		...mapNames().map((name) => `${name}.json`),
	].map((file) => TABLES + file);

/** What a resource path leads to. */
export async function find(path: string): Promise<Buffer | undefined> {
	const file = await resourceFile(path);
	return file && Buffer.from(file.body);
}

/** The same, for what somebody must make. */
export async function make(path: string): Promise<Buffer> {
	const file = await find(path);
	if (!file) throw new Error(`nobody makes ${path}`);
	return file;
}

/** All tables and maps as the client reads them, and the activities that a server may announce. */
export async function readContent(): Promise<Content> {
	// Takes a read that has already begun, so those in one `Promise.all` overlap. The pair of name
	// and parsed value is what `Object.fromEntries` needs.
	const entry = async (name: string, text: Promise<Buffer>) =>
		[name, jsonIn(await text)] as const;
	const forms = readForms();
	const typed = (files: object) =>
		Object.fromEntries(
			Object.entries(files).map(([name, file]) => [
				name,
				convertFile(name, file, forms, () => {}),
			]),
		);
	const tables = jsonIn(await make(`${TABLES}tables.gz`));
	const maps = await Promise.all(
		mapNames().map((name) => entry(name, make(`${TABLES}${name}.json`))),
	);
	const activities = await Promise.all(
		(await readdir(ACTIVITIES)).map((file) =>
			entry(parse(file).name, readFile(join(ACTIVITIES, file))),
		),
	);
	// Later spreads win: an activity named like a table replaces it, and `maps` replaces whatever
	// else had that name.
	return {
		...typed(tables),
		...Object.fromEntries(activities),
		maps: typed(Object.fromEntries(maps)),
	} as Content;
}

const jsonIn = (file: Uint8Array) =>
	JSON.parse(new TextDecoder().decode(unpack(file, Number.POSITIVE_INFINITY)));
