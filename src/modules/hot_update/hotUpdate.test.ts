/*
 * Runs the update on a simulated Android phone, from the first request to the restart, with
 * downloads that fail, forged files, bad manifests and a closed board. Each phone test installs an
 * app against a named update, runs it until an expected view opens, and then taps the buttons.
 * Files and storage outlast a run within a test, so a second run shows what the first has left
 * behind.
 */
import { afterEach, describe, expect, test } from "vitest";
import { CommonConfig } from "#core/config/CommonConfig";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { partOf } from "#core/view/lookup";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { platformStorage } from "#framework/PlatformStorage";
import { signManifest } from "#sandbox/accounts/updates";
import { PhoneApp } from "#sandbox/hosts/PhoneApp";
import { expectFault } from "../../../tools/test/faults";
import { TestDevice } from "../../../tools/test/TestDevice";
import { HotUpdate } from "./HotUpdate";
import { compareVersion } from "./manifest";

const { HOT_UPDATE_VIEW, LOGIN_AGREEMENT_VIEW, COMMON_DIALOG_VIEW } = V;
/**
 * The phone's writable folder, the update's storage and the version's number make up this path.
 */
const NEW_FOLDER = "/data/vere5-remote-asset/1.0.1/";

test.each([
	["1.2.10", "1.2.9", false],
	["2.0.9", "2.0.10", true],
	["1.0", "1.0.0", true],
	["1.0.0", "1.0", false],
])("against %s, is %s new: %s", (ours, theirs, isNew) => {
	expect(compareVersion(ours, theirs) < 0).toBe(isNew);
});

test("sizes change their unit above 1024 of it", () => {
	const sizes = [1536, 2 ** 20, 1.5 * 2 ** 20, 2 ** 30, 1.5 * 2 ** 30];
	expect(sizes.map(HotUpdate.computedSize).join(" ")).toBe(
		"2KB 1024KB 1.5MB 1024.0MB 1.50GB",
	);
});

describe("an Android app", () => {
	let device: TestDevice;
	let phone: PhoneApp;
	afterEach(() => device.close());

	async function install(update: string): Promise<void> {
		device = await TestDevice.start((it) => {
			phone = new PhoneApp(it, "android", ChannelEnum.DOVI, update);
			return phone;
		});
	}

	/** Starts the app, and waits for the view in which that ends. */
	async function run(view: string): Promise<void> {
		app.ui.hideAll();
		// Without the old instance the getter below makes a new one, as after a real start: the
		// retries begin at 0 and the manifests are read from the files again.
		app.hotUpdate = undefined;
		void HotUpdate.instance;
		// The view may open only after several requests and pauses, so time is passed in small
		// steps until it is there.
		while (!app.ui.getView(view)) await device.game.pass(100);
		await device.game.pass(300);
	}

	const screen = () => device.game.view(HOT_UPDATE_VIEW).node;
	const textOf = (name: string) => partOf(screen(), name, Label).text;
	const tap = (name: string) =>
		device.game.tap(screen().search(name) ?? screen());

	// The change is applied after the signing, so altering the manifest text there leaves a
	// signature that no longer fits.
	function publish(manifest: object, change = (signed: object) => signed) {
		const name = "project_Android_dovi";
		const signed = signManifest({
			name,
			version: "1.0.1",
			assets: {},
			...manifest,
		});
		device.interfere = (path) =>
			path.endsWith("manifest") ? Response.json(change(signed)) : undefined;
	}

	test("survives a file that fails, downloads nothing twice, and restarts with the new version", async () => {
		await install("flaky");
		await run(HOT_UPDATE_VIEW);
		expect(["current", "newest", "size"].map(textOf).join(" ")).toBe(
			"1.0.0 1.0.1 479KB",
		);
		await tap("btnGo");
		expect(textOf("label")).toBe("401KB / 479KB");
		// One file is still missing, so the new folder must not be searched yet.
		expect(phone.files.searchPaths).toEqual(["/app/"]);

		// Emptying the list leaves only the requests of the retry, which must fetch the one failed
		// file and nothing else.
		device.requests.length = 0;
		await tap("btnGo");
		expect(device.requests).toEqual(["GET /updates/flaky/res/city.bin"]);
		expect(platformStorage.get(CommonConfig.HOT_UPDATE_CACHE_KEY)).toBe(
			JSON.stringify([NEW_FOLDER, "/app/"]),
		);
		await tap("btnGo");
		expect(device.restarts).toBe(1);

		// The installed version now equals the newest, so this run ends in the log-in and not in
		// the update view.
		await run(LOGIN_AGREEMENT_VIEW);
		expect(HotUpdate.instance.currentVersion).toBe("1.0.1");
	});

	test("refuses a file with a wrong digest, tries three more times, and plays on with the old version", async () => {
		await install("forged");
		await run(HOT_UPDATE_VIEW);
		// The first tap downloads and the next three retry, which uses up the retries.
		for (let i = 0; i < 4; i++) await tap("btnGo");
		expect(device.requests.filter((line) => /city/.test(line))).toHaveLength(4);
		expect(HotUpdate.instance.canRetry).toBe(false);
		expect(phone.files.read(`${NEW_FOLDER}res/city.bin`)).toBeUndefined();
		await tap("btnLater");
		expect(app.ui.getView(LOGIN_AGREEMENT_VIEW)).toBeDefined();

		// The new run still finds the old version, but the files that were proved are on the disk
		// and count as downloaded, so the label starts at 401KB.
		await run(HOT_UPDATE_VIEW);
		expect(phone.files.searchPaths).toEqual(["/app/"]);
		expect([textOf("current"), textOf("label")]).toEqual([
			"1.0.0",
			"401KB / 479KB",
		]);
	});

	// The first entry is a piece of the expected fault's message. The last two are signed
	// correctly and fail later, in the reading: one has an asset path that leads upwards, the
	// other a version that is not made of numbers and dots.
	test.each<[string, object, ((signed: object) => object)?]>([
		["signature", {}, (signed) => ({ ...signed, manifest: "{}" })],
		["another app", { name: "project_iOS_dovi" }],
		["cannot be read", { assets: { "../../game.js": {} } }],
		["cannot be read", { version: "2/../.." }],
	])(
		"takes no manifest with the fault: %s",
		async (fault, manifest, change = undefined) => {
			await install("good");
			publish(manifest, change);
			await run(LOGIN_AGREEMENT_VIEW);
			expectFault(fault);
		},
	);

	test("downloads nothing without TLS", async () => {
		await install("good");
		// The digest need not fit, because the address is refused before a request is made.
		const assets = { "a.js": { size: 1, sha256: "0" } };
		publish({ packageUrl: "http://example.com/", assets });
		await run(HOT_UPDATE_VIEW);
		device.requests.length = 0;
		await tap("btnGo");
		expect([HotUpdate.instance.state, device.requests]).toEqual(["failed", []]);
	});

	test("searches and tidies only its own folders, whatever the manifest names", async () => {
		await install("good");
		const { files } = phone;
		const strays = ["/data/private/", `${NEW_FOLDER}src/`].map(
			(folder) => `${folder}old.manifest`,
		);
		for (const path of strays) files.write(path, new Uint8Array(1));
		// Of these only src remains: none has no folder, /data/private lies outside the allowed
		// roots, and the last leads upwards. src exists because a stray manifest was written into
		// it. With no assets to fetch, the update is complete at once.
		publish({ searchPaths: ["src", "none", "/data/private", "../../private"] });
		await run(HOT_UPDATE_VIEW);
		await tap("btnGo");
		expect(files.searchPaths).toEqual([
			`${NEW_FOLDER}src/`,
			NEW_FOLDER,
			"/app/",
		]);
		// The stray outside the update's folders stays, and the one in a searched folder is
		// removed.
		expect(strays.map((path) => Boolean(files.read(path)))).toEqual([
			true,
			false,
		]);
	});

	test("waits for a board that cannot be read, shows one that is closed, and goes on when it opens", async () => {
		await install("closed");
		// The handler replaces itself at its first call, so one request fails and the board's next
		// answer, after the pause, says closed.
		device.interfere = () => {
			device.interfere = () => undefined;
			return new Response("", { status: 502 });
		};
		await run(COMMON_DIALOG_VIEW);
		expectFault("502");
		// An answer without the closed field means that the board is open, so the confirm button's
		// new question leads on to the update.
		device.interfere = (path) =>
			path.endsWith("board") ? Response.json({}) : undefined;
		const dialog = device.game.view(COMMON_DIALOG_VIEW).node;
		await device.game.tap(dialog.need("bg/bottom/btnConfirm"));
		while (!app.ui.getView(HOT_UPDATE_VIEW)) await device.game.pass(100);
		expect(textOf("current")).toBe("0.9.0");
	});
});
