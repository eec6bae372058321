import { strFromU8 } from "fflate";
import { MavoPath } from "#config/MavoPath";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { Silence } from "#engine/Resources";
import { app } from "#framework/app";
import { type SensitiveVo, SensitiveWords } from "#utils/SensitiveWords";
import { unpack } from "#utils/unpack";
import { convertFile } from "./convert";
import { InstanceMap } from "./InstanceMap";
import { nameSlip } from "./missing";
import { TableError } from "./TableError";
import { type TableContent, TableReaders } from "./TableStore";
import { type CampaignMap, PACKED_TABLES } from "./Tables";
import forms from "./Tables.ts?forms";

const ATTEMPTS = 3;
/** All tables together have some megabytes. */
const MOST = 100_000_000;

/**
 * The game's tables and texts. Before log-in it holds a few texts, after the
 * server was entered everything; maps come when they are opened.
 */
export class StaticData extends TableReaders {
	static readonly instance = new StaticData();

	/** How files come, by resource path; the start of the program hands it in. */
	load: (path: string) => Promise<Uint8Array> = (path) =>
		Promise.reject(new Error(`nobody loads ${path}`));

	/** The map that `checkInstanceMap` loaded last. */
	readonly instanceMap = new InstanceMap();
	private readonly words = new SensitiveWords();

	/** Loads what the screens before log-in need. Fails with a `TableError`. */
	async preloadJsonRes(): Promise<void> {
		this.keep("PreLoaded", await this.loadFile<TableContent>("PreLoaded"));
	}

	/** Loads all tables of the edition in one file. Fails with a `TableError`; it may then be tried again. */
	async loadTables(): Promise<void> {
		const path = `${MavoPath.STATIC_DATA}${PACKED_TABLES}.gz`;
		const { words, ...tables } = await this.fetch<{
			readonly words?: string;
			readonly [path: string]: unknown;
		}>(path);
		this.makeSensitiveMap(words?.split("\n") ?? []);
		for (const [name, table] of Object.entries(tables))
			this.keep(
				name.slice(name.lastIndexOf("/") + 1),
				typed(name, table) as TableContent,
			);
		this.isLoaded = true;
	}

	/** A single file of the edition, "tower/lv_3" for example. */
	async loadFile<Shape extends object>(name: string): Promise<Shape> {
		const file = await this.fetch(`${MavoPath.STATIC_DATA}${name}.json`);
		return typed(name, file) as Shape;
	}

	/** Points the shared `instanceMap` at a map file; nothing when the file does not come. */
	async checkInstanceMap(name: string): Promise<InstanceMap | undefined> {
		const map = await this.loadMap(name);
		if (map) this.instanceMap.setMapjson(map);
		return map && this.instanceMap;
	}

	/** A map of the caller's own, for those who look at several. */
	async getInstanceMap(name: string): Promise<InstanceMap | undefined> {
		const map = await this.loadMap(name);
		return map && new InstanceMap(map);
	}

	/** Takes the words that names and letters may not contain; the first list with words stays. */
	makeSensitiveMap(lines: readonly string[]): void {
		this.words.sensitiveMap = this.words.makeSensitiveMap(lines);
	}

	checkSensitiveWord(text: string, start?: number): SensitiveVo {
		return this.words.checkSensitiveWord(text, start);
	}

	checkAsyncSensitiveWord(text: string, start?: number): Promise<SensitiveVo> {
		return this.words.checkAsyncSensitiveWord(text, start);
	}

	checkUnicode(text: string): boolean {
		return this.words.checkUnicode(text);
	}

	private async loadMap(name: string): Promise<CampaignMap | undefined> {
		try {
			const map = await this.loadFile<CampaignMap>(name);
			this.keep(MavoPath.STATIC_DATA + name, { ...map });
			return map;
		} catch (error) {
			report(`load the map ${name}`, error);
			return;
		}
	}

	/** Asks again at once when a file fails; after a long silence the player has waited enough and is asked first. */
	private async fetch<Shape extends object>(path: string): Promise<Shape> {
		for (let attempt = 1; ; attempt++) {
			try {
				return parse(await this.load(path));
			} catch (error) {
				if (attempt === ATTEMPTS || error instanceof Silence)
					throw new TableError(path, error);
				await new Promise<void>((done) => clock.after(attempt * 1000, done));
			}
		}
	}
}

app.staticData = StaticData.instance;

const typed = (name: string, content: unknown): unknown =>
	convertFile(name, content, forms, nameSlip);

/** Hosts that unpack files on the way hand over plain text. */
function parse<Shape extends object>(file: Uint8Array): Shape {
	return JSON.parse(strFromU8(unpack(file, MOST)));
}
