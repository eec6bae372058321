/*
 * Checks the table checker and the pack against operator's tables written to a temporary art
 * folder. The helper writes the files, points ART_DIR at them and only then imports the modules,
 * so these start afresh with that folder. The samples are made from our own tables, read through
 * the import at the top, with single fields removed or spoilt. One test expects faults, one
 * expects unusual but valid layouts to pass, and the last names a folder that doesn't exist.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { gunzipSync, gzipSync } from "node:zlib";
import { expect, it, onTestFinished, vi } from "vitest";
import { campaignMap, table } from "#sandbox/content/pack";

/** Lays an operator's tables into an art folder of their own, and loads what reads them. */
async function withTables(files: Readonly<Record<string, unknown>>) {
	const art = mkdtempSync(join(tmpdir(), "art-"));
	for (const [name, content] of Object.entries(files)) {
		// A name may lead out of the folder: "../tw/Token.json" lands in static_data/tw.
		const file = join(art, "static_data/cn", name);
		mkdirSync(dirname(file), { recursive: true });
		// Strings and buffers are written as they are, which allows broken JSON, other encodings
		// and gzip; anything else becomes JSON.
		writeFileSync(
			file,
			typeof content === "string" || Buffer.isBuffer(content)
				? content
				: JSON.stringify(content),
		);
	}
	vi.stubEnv("ART_DIR", art);
	// Without this, the imports below would return modules already loaded under the earlier
	// environment.
	vi.resetModules();
	// Modules are reset again here, so that a later test can't get ones bound to the deleted
	// folder.
	onTestFinished(() => {
		vi.unstubAllEnvs();
		vi.resetModules();
		rmSync(art, { recursive: true });
	});
	return {
		pack: await import("#sandbox/content/pack"),
		check: await import("./tables"),
	};
}

it("names every slip in an operator's tables at once, and makes up for missing lists only", async () => {
	// Keeps the expected warnings off the console and records them for the second half of the
	// test.
	const warn = vi.spyOn(console, "warn").mockReturnValue();
	// Effect may be missing and is only warned of, while the missing Cost of the next row is a
	// slip.
	const { Effect, ...idle } = table("Tech").Tech[1] ?? {};
	const { Cost, ...free } = table("Tech").Tech[2] ?? {};
	// The row is used twice in a list below, so ident 11 appears twice, both times without a name.
	const { name, ...nameless } = table("Horses").Horses[11] ?? {};
	const card = table("SkillCard").SkillCard[1];
	const guards = table("HolyBattleMap").HolyBattleMap;
	const orders = table("VipFunc").VipFunc[1];
	const map = campaignMap("zhuojun");
	// Campaign 1 will name a file that doesn't exist. Campaign 2 is set to undefined, which
	// JSON.stringify leaves out, so it has no map at all.
	const { Map: files } = table("MapCfg").Campaign[0] ?? {};
	const { check } = await withTables({
		"General.json": Buffer.from("关羽", "utf16le"),
		"MapCfg.json": {
			Campaign: [{ Map: { ...files, 1: { file: "lost" }, 2: undefined } }],
			Elite: [],
			Raid: [],
		},
		"instance/yangcheng.json": { ...map, Troop: {} },
		"Tech.json": { Tech: { 1: idle, 2: free, 3: free } },
		"Horses.json": { Horses: [nameless, { ...nameless, star: "viele" }] },
		"Jug.json":
			'{"Jug":{"1":{},"2":{"ident":1e999,"Reward":{"value":1}},"1":{}}}',
		"Coexist.json": { Coexist: { 1: { ident: 1, skillId: 9999 } } },
		"SkillCard.json": {
			SkillCard: {
				1: { ...card, color: "gold" },
				2: { ...card, color: "#ffcc66" },
			},
		},
		"Famuos.json": {},
		"../tw/Token.json": {},
		"Text.json": { Key: {}, Id: table("Text").Id },
		"Famous.json": { famous: {} },
		"Souls.json": '{"Souls":{\n"1":{"ident":1,\n"level":}}}',
		"instance/new.json": { ...map, Object: { 7: { ident: 7 } } },
		"HolyBattleMap.json": {
			HolyBattleMap: { ...guards, 1: { ...guards[1], name: "甲" } },
		},
		"VipFunc.json": { VipFunc: { 1: { ...orders, type: 9 } } },
		"words.txt": "禁词",
		"tables.gz": gzipSync('{"Medal":{}}'),
	});
	// Joined into one text, so that the patterns with the m flag can match whole lines in any
	// order.
	const slips = check.slipsInTables().join("\n");
	for (const slip of [
		/Souls\.json, line 3: /,
		/General\.json isn't written in UTF-8/,
		/^Tech Tech #2 Cost is missing$/m,
		/^Horses Horses #11 is there twice$/m,
		/^Horses Horses #11 name is missing$/m,
		/^Horses Horses #11 star is "viele", not a number$/m,
		/^Famous Famous is missing$/m,
		/^Jug Jug #1 is there twice$/m,
		/^Jug Jug #2 ident is Infinity, not a number$/m,
		/^Jug Jug #2 Reward is {"value":1}, not rows$/m,
		/^Medal Medal is missing$/m,
		/^SkillCard SkillCard #1 color is "gold", not a colour like "0xffcc66"$/m,
		/^instance\/new Object #7 name is missing$/m,
	])
		expect(slips).toMatch(slip);
	// A missing list is no slip, words.txt isn't read as a table, and "#ffcc66" passes as a
	// colour.
	expect(slips).not.toMatch(/Tech #1|words|SkillCard #2/);
	// Must come after slipsInTables, which gives its warnings while it runs.
	const told = warn.mock.calls.flat().join("\n");
	for (const gap of [
		/^Tech Tech #1 Effect is missing, so it is empty$/m,
		/^Tech Tech has rows with the ident of others: 3$/m,
		/^Coexist Coexist #1 skillId names skill 9999, which isn't there$/m,
		/^The game reads no tables of these names: Famuos$/m,
		/^static_data\/tw has tables that static_data\/cn lacks, .*: Token$/m,
		/^Text Key lacks \d+ texts that ours has: \w/m,
		/^MapCfg has no map for the campaigns 2$/m,
		/^MapCfg names maps that have no file: instance\/lost \(#1\)$/m,
		/^instance\/yangcheng has no troop for the foes 101, 102, /m,
		/^Tech Tech #50 is missing, and the client takes it for 军团等级$/m,
		/^VipFunc VipFunc #1 is of type 9, and the client takes it for 购买军令$/m,
		/^Formation is still ours, and names what isn't there: technology \d/m,
	])
		expect(told).toMatch(gap);
	// Names are the operator's own.
	expect(told).not.toMatch(/HolyBattleMap/);
});

it("takes an operator's tables in either case of letters and with rows in lists, and knows his maps", async () => {
	const { CityFeature: features } = table("CityFeature");
	// Items stands both in a file of its own, in small letters, and in the bundle tables.json; the
	// two differ, so the test can tell which one wins.
	const { pack, check } = await withTables({
		"items.json": { Items: {} },
		"tables.json": { Items: table("Items"), Medal: { Medal: {} } },
		"Instance/new.json": gzipSync(JSON.stringify(campaignMap("zhuojun"))),
		"CityFeature.json": { CityFeature: Object.values(features) },
	});
	// The folder was written as "Instance" and the map gzipped, yet it is known by its name in
	// small letters.
	expect(pack.mapNames()).toContain("instance/new");
	expect(check.slipsInTables()).toEqual([]);
	const packed = await pack.tables("static_data/cn/tables.gz");
	const content = JSON.parse(`${gunzipSync(packed?.body ?? "")}`);
	// The single file wins over the bundle, and its table goes by the name "Items" alone.
	expect(content.Items).toEqual({ Items: {} });
	expect(content.items).toBeUndefined();
	expect(content.Medal).toEqual({ Medal: {} });
	// Imported only now, so that it reads the same art folder. The rows given as a list must come
	// back under the keys that ours have.
	const { readContent } = await import("../resources/content");
	const { CityFeature } = await readContent();
	expect(CityFeature.CityFeature).toEqual(features);
});

it("tells that there is no art folder where one is named", async () => {
	vi.stubEnv("ART_DIR", "nowhere");
	onTestFinished(() => void vi.unstubAllEnvs());
	// Makes the checker load anew with the folder that doesn't exist.
	vi.resetModules();
	const { slipsInTables } = await import("./tables");
	expect(slipsInTables()).toEqual([expect.stringContaining("nowhere")]);
});
