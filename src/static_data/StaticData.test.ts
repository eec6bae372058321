/*
 * Runs the table registry against prepared answers instead of real files, through its loading
 * methods and its readers. Each answer is turned into JSON bytes, so unpacking, parsing and
 * conversion run as they do for a file. The tests share `app.staticData`, the clock and the
 * console; `dataFrom` puts in a fresh registry, and the hook after each test restores the spies
 * and the clock. Retries wait on that clock, so a test that needs them takes it over first.
 */
import { afterEach, expect, it, vi } from "vitest";
import { clock } from "#engine/clock";
import { HandTime } from "#engine/HandTime";
import { Silence } from "#engine/Resources";
import { app } from "#framework/app";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { expectFault } from "../../tools/test/faults";
import { StaticData } from "./StaticData";
import { TableError } from "./TableError";

/** A registry that gets one answer after another; the last one again and again. */
function dataFrom(...answers: readonly object[]): StaticData {
	const left = [...answers];
	const data = new StaticData();
	data.load = async () => {
		// The last answer stays in the list, so a single `lost` fails all three attempts.
		const answer = left.length > 1 ? left.shift() : left[0];
		if (answer instanceof Error) throw answer;
		return new TextEncoder().encode(JSON.stringify(answer));
	};
	// Readers such as `SoulSealJson` reach other tables through `app.staticData`, so the new
	// registry has to stand there too.
	app.staticData = data;
	return data;
}

const lost = new Error("no network");

afterEach(() => {
	vi.restoreAllMocks();
	clock.follow();
});

it("asks again for tables that don't come, then tells which are missing", async () => {
	const time = HandTime.take();
	const later = dataFrom(lost, lost, {
		Famous: { Famous: { 1: { name: "枪" } } },
	});
	const loading = later.loadTables();
	// The waits before the second and third attempt are 1000 and 2000, so 5000 covers both.
	await time.live(5000);
	await loading;
	expect(later.famous.getItemById(1)?.name).toBe("枪");

	const never = dataFrom(lost);
	// Caught before the clock moves; otherwise the rejection could come up unhandled while `live`
	// is still running.
	const failure = never.loadTables().catch((error: unknown) => error);
	await time.live(5000);
	expect(await failure).toMatchObject({ path: "static_data/cn/tables.gz" });
	expect(await failure).toBeInstanceOf(TableError);
	expect(never.isLoaded).toBe(false);
});

it("tells at once of tables that nobody sends, as the player has waited for them already", async () => {
	const silent = dataFrom(new Silence("nothing comes"));
	// No clock is moved here: `Silence` ends the loading on the first attempt, without a wait.
	await expect(silent.loadTables()).rejects.toBeInstanceOf(TableError);
});

it("answers with the first texts until all have come", async () => {
	const data = dataFrom({ Key: { "login.name": { text: "{0}，请登录" } } });
	await data.preloadJsonRes();
	expect(data.localText.getLangByKey("login.name", "关羽")).toBe(
		"关羽，请登录",
	);
	await loadInto(data, { Text: { Key: { "login.name": { text: "登录" } } } });
	expect(data.localText.getLangByKey("login.name")).toBe("登录");
});

it("names a missing text or row once and goes on", async () => {
	const warn = vi.spyOn(console, "warn").mockReturnValue();
	const data = dataFrom({
		Text: { Key: { "rule.1": { text: "规则" } } },
		Items: { Items: {} },
	});
	await data.loadTables();
	for (let i = 0; i < 3; i++) {
		expect(data.localText.getLangByKey("nobody.wrote.this")).toBe("#");
		expect(data.equipment.getItemById(4711)).toBeUndefined();
		expect(data.types.getGoldPayValByType(5)).toBe(0);
		// Callers walk numbered keys until one is missing.
		expect(data.localText.getLangByKey("rule.2")).toBe("#");
	}
	const named = warn.mock.calls.flat();
	// A set as large as the list means that no warning came twice in the three rounds.
	expect(new Set(named).size).toBe(named.length);
	for (const what of ["text nobody.wrote.this", "Items 4711", "GoldPay 5"])
		expect(named.join()).toContain(what);
	expect(named.join()).not.toContain("rule.2");
});

it("takes tables whose numbers are texts and the other way round, and names the first row of each slip", async () => {
	const warn = vi.spyOn(console, "warn").mockReturnValue();
	const sound = { name: 7, icon: "0012", level: " 12 ", price: "" };
	// Both rows have a cost that is no number; the check below expects a warning for row 1 alone.
	const data = dataFrom({
		Items: {
			Items: { 1: { ...sound, cost: "dear" }, 2: { ...sound, cost: {} } },
		},
	});
	await data.loadTables();
	expect(data.equipment.getItemById(1)).toMatchObject({
		name: "7",
		icon: "0012",
		level: 12,
		price: undefined,
		cost: 0,
		needLevel: 0,
		SubEffect: [],
	});
	const told = warn.mock.calls.flat().join("\n");
	expect(told.match(/Items.* cost .*/g)).toEqual([
		'Items Items #1 cost is "dear", not a number',
	]);
	expect(told.match(/Items.* SubEffect .*/g)).toEqual([
		"Items Items #1 SubEffect is missing",
	]);
	expect(told).not.toContain("price");
});

it("gives new readers with new tables, but none when a map comes", async () => {
	const data = await loadTestTables();
	const shop = data.timeLimitShop;
	// The count is kept by the reader and not by the table, so it shows later whether the same
	// reader is still in use.
	shop.onItemBuy({ ident: 1, buyNum: 2 });
	const map = await data.checkInstanceMap("instance/zhuojun");
	expect(map?.getObjectById(101)?.name).toBeTruthy();
	expect(data.getByName("static_data/cn/instance/zhuojun")).toBeDefined();
	expect(data.getByName("instance/zhuojun")).toBeUndefined();
	expect(data.timeLimitShop.getItemInfo(1)?.buyNum).toBe(2);
	await data.loadTables();
	expect(data.timeLimitShop).not.toBe(shop);
});

it("keeps the last map when another one doesn't come", async () => {
	const time = HandTime.take();
	// The first map uses up the first answer; the attempts at the second one all get `lost`.
	const data = dataFrom({ Object: { 7: { name: "程远志" } } }, lost);
	await data.checkInstanceMap("instance/first");
	const second = data.checkInstanceMap("instance/second");
	await time.live(5000);
	expect(await second).toBeUndefined();
	expectFault("instance/second");
	expect(data.instanceMap.getObjectById(7)?.name).toBe("程远志");
});

async function loadInto(data: StaticData, tables: object): Promise<void> {
	data.load = async () => new TextEncoder().encode(JSON.stringify(tables));
	await data.loadTables();
}
