/*
 * Checks what clients get by path, packed or single, and what the game server reads as parsed
 * tables and tower floors. Three tests need an operator's folder or a set edition: they change the
 * environment, empty the module registry and then import afresh, in that order, since loaded
 * modules keep their settings and parsed tables.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gunzipSync } from "node:zlib";
import { expect, it, onTestFinished, vi } from "vitest";
import { readers } from "#static_data/readers";
import { table, tables, towerMap } from "./pack";
import { traditional } from "./traditional";

/**
 * `size` counts compressed bytes. An absent answer becomes an empty body, which can't be parsed,
 * so the test fails.
 */
async function packed(edition: "cn" | "tw") {
	const answer = await tables(`static_data/${edition}/tables.gz`);
	const body = answer?.body ?? new Uint8Array();
	const text = gunzipSync(body).toString();
	return { size: body.length, text, content: Object.keys(JSON.parse(text)) };
}

it.each(["cn", "tw"] as const)(
	"packs all that clients of the edition %s read into 2 MB",
	async (edition) => {
		const { size, content } = await packed(edition);
		expect(size).toBeLessThan(2 * 1024 * 1024);
		// `PreLoaded` is served by itself and isn't put into the pack.
		const { preLoaded, ...later } = readers;
		for (const { table } of Object.values(later))
			expect(content).toContain(table());
	},
);

it("writes names and phrases as readers of traditional Chinese know them", async () => {
	const { text } = await packed("tw");
	for (const right of [
		"鍾會",
		"凌統",
		"于禁",
		"于小鸞",
		"徵收",
		"出征",
		"黃鬚破虜",
	])
		expect(text).toContain(right);
	// One occurrence anywhere in the pack fails. A letter can go both ways: 征 becomes 徵 in 徵收 but
	// stays in 出征.
	for (const wrong of [
		"鐘會",
		"淩統",
		"於禁",
		"征收",
		"出徵",
		"关羽",
		"蘆葦盪",
		"條路里",
		"踏鬥",
		"亦系",
		"制弓",
		"制鞍",
		"制甲",
	])
		expect(text).not.toContain(wrong);
	// Letters with several traditional forms: 里 becomes 裡, while 丑, 并 and 谷 stay, and 船只载 must not
	// turn into 船隻.
	const own =
		"满5天后方可领取，鼓舞后再闯，花费元宝历练，子丑寅卯，幽并游侠，尚书台，渡船只载，谷里热";
	expect(traditional(own)).toBe(
		"滿5天後方可領取，鼓舞後再闖，花費元寶歷練，子丑寅卯，幽并遊俠，尚書臺，渡船只載，谷裡熱",
	);
});

it("serves an operator's film as one, and nothing for a missing film or what lies hidden between his tables", async () => {
	const art = mkdtempSync(join(tmpdir(), "art-"));
	mkdirSync(join(art, "static_data/.git"), { recursive: true });
	writeFileSync(join(art, "static_data/.git/config"), "token");
	writeFileSync(join(art, "static_data/.env"), "token");
	mkdirSync(join(art, "video"));
	writeFileSync(join(art, "video/opening_1.mp4"), "film");
	vi.stubEnv("ART_DIR", art);
	vi.resetModules();
	// Runs after a failure too; the second reset drops modules that still point to the deleted
	// folder.
	onTestFinished(() => {
		vi.unstubAllEnvs();
		vi.resetModules();
		rmSync(art, { recursive: true });
	});
	const { resourceFile } = await import("../resources");
	for (const path of [
		"static_data/.git/config",
		"static_data/.env",
		"video/opening_2.mp4",
	])
		expect(await resourceFile(path)).toBeUndefined();
	const film = await resourceFile("video/opening_1.mp4");
	expect(film?.type).toBe("video/mp4");
});

it("packs an operator's tables in place of ours, one by one and as they are", async () => {
	const art = mkdtempSync(join(tmpdir(), "art-"));
	const folder = join(art, "static_data/tw/Area");
	mkdirSync(folder, { recursive: true });
	// `JSON.parse` alone refuses the leading byte order mark. The simplified name shows that
	// operators' texts aren't converted for tw.
	writeFileSync(join(folder, "DQ1.json"), '\ufeff{"Object":{"7":"关羽"}}');
	writeFileSync(join(folder, "../words.txt"), "禁词");
	// Its extension is one that gets packed, so the leading dot has to keep it out.
	writeFileSync(join(folder, "../.upload.json"), '{"password":"xK7-q"}');
	vi.stubEnv("ART_DIR", art);
	vi.resetModules();
	onTestFinished(() => {
		vi.unstubAllEnvs();
		vi.resetModules();
		rmSync(art, { recursive: true });
	});
	const { tables } = await import("./pack");
	const answer = await tables("static_data/tw/tables.gz");
	const content = JSON.parse(`${gunzipSync(answer?.body ?? "")}`);
	expect(content["Area/DQ1"]).toEqual({ Object: { 7: "关羽" } });
	expect(content.words).toBe("禁词");
	expect(JSON.stringify(content)).not.toContain("xK7-q");
	expect(Object.keys(content.Items.Items)).not.toEqual([]);
});

it("names people in traditional letters where the game server tells of them", async () => {
	vi.stubEnv("MAVO_LANG", "tw");
	vi.resetModules();
	onTestFinished(() => {
		vi.unstubAllEnvs();
		vi.resetModules();
	});
	const server = await import("./pack");
	const people = Object.values(server.table("General").General);
	expect(people.map(({ name }) => name)).toContain("關羽");
});

it("has four hundred floors, whose guards exist and grow stronger", () => {
	const soldiers = table("Soldier").Soldier;
	let before = 0;
	for (let floor = 1; floor <= 400; floor++) {
		const { Object: guards, Troop: troops } = towerMap(floor);
		const all = Object.values(guards);
		// On floor 12 they are 1201, 1202 and so on, without gaps.
		expect(all.map(({ ident }) => ident)).toEqual(
			all.map((_, place) => floor * 100 + place + 1),
		);
		for (const { troops: id, premiseObjectId } of all) {
			expect(premiseObjectId === 0 || guards[premiseObjectId]).toBeTruthy();
			for (const { soldierId } of troops[id]?.Army ?? [])
				expect(soldiers[soldierId]).toBeDefined();
		}
		const boss = troops[floor * 100 + 10]?.Army[0]?.soldierNum ?? 0;
		// Measured against the floor just below, not the highest so far: after 1000 soldiers, 900
		// pass and 899 fail.
		expect(boss).toBeGreaterThanOrEqual(before * 0.9);
		before = boss;
	}
});

it("serves maps one by one, and nothing outside its folder", async () => {
	const map = await tables("static_data/cn/instance/zhuojun.json");
	expect(map?.type).toBe("application/json");
	// There is a texts/start.json, but dots in a folder's name don't match the path pattern;
	// `constructor` would be found on `made` if inherited names counted.
	for (const path of ["nobody", "../texts/start", "constructor"])
		expect(await tables(`static_data/cn/${path}.json`)).toBeUndefined();
});
