/*
 * Brings the page from its start notice to the running game. `connect` goes first, because the
 * resource loads that follow pass through the hooks it sets. `start` then opens the stage and
 * builds the main scene on it, after which the first window and the first pictures load side by
 * side. The shared `resources`, `stage` and `app` objects tie these steps together.
 */
import { Role } from "#cache/Role";
import { settings } from "#config/settings";
import { EventEnum } from "#core/enum/EventEnum";
import { firstFrames } from "#core/look/frames";
import { BundleMgr } from "#core/manager/BundleMgr";
import { loadFonts, loadUsedLetters } from "#core/manager/fonts";
import { NewGuideMgr } from "#core/manager/NewGuideMgr";
import { UIManager } from "#core/manager/UIManager";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { instantiate } from "#engine/jsx-runtime";
import { language } from "#engine/Label";
import { PictureOnDemand } from "#engine/PictureOnDemand";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import type { Touch } from "#engine/Touch";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { Instance } from "#framework/Instance";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { Login } from "#login/Login";
import { CommonSdk } from "#login/pc/CommonSdk";
import { ServerConfig } from "#login/ServerConfig";
import { EasyBattleMgr } from "#modules/battle/EasyBattleMgr";
import { Init } from "#modules/start/Init";
import { MinGameEnter } from "#modules/start/MinGameEnter";
import { allowCode } from "#network/RecordCodec";
import { StaticData } from "#static_data/StaticData";
import { headPicture } from "#utils/headPicture";
import { StringUtil } from "#utils/StringUtil";
import { endStarting, hideStartNotice, offerReload } from "./pageNotice";
import { hasPrefab, loadPrefab } from "./prefabs";

const MAIN_SCENE = "prefabs/scene/main";

/** Puts the running instances into the hub, opens the screen and starts the game on it. */
export async function start(): Promise<void> {
	connect();
	// This takes a while, and the first screen needs it.
	void localStore.open();
	// `allowCode` runs only when the check finds no policy. Nothing waits for the answer, so the
	// start goes on meanwhile.
	void hasStrictPolicy().then((isStrict) => isStrict || allowCode());
	await stage.open(document.body);
	hideStartNotice();
	addEventListener("error", ({ error, message }) =>
		report("page", error ?? message),
	);
	addEventListener("unhandledrejection", ({ reason }) =>
		report("page", reason),
	);
	UIManager.instance.adapterGameSize();
	if (runtime.isMiniGame) await MinGameEnter.enter();
	const fonts = loadFonts();
	// Only an automated browser in development waits for the fonts, and then for the used letters,
	// before the scene is built. Otherwise they load in the background.
	if (import.meta.env.DEV && navigator.webdriver)
		await fonts.then(loadUsedLetters);
	const canvas = instantiate(await resources.take(MAIN_SCENE, "prefab"));
	stage.scene.addChild(canvas);
	// Neither waits for the other: `endStarting` follows the pictures even while the first window
	// is still opening. A rejection of either one rejects `start`.
	await Promise.all([
		openFirst(canvas),
		loadFirstPictures(canvas).then(endStarting),
	]);
}

async function openFirst(canvas: SceneNode): Promise<void> {
	// Also in a build for the sandbox, so that tests can play it.
	if (import.meta.env.MODE === "development") {
		const { openForTools } = await import("./devTools");
		// A truthy answer takes the place of the usual `Init` start.
		if (await openForTools(canvas)) return;
	}
	await new Init(canvas.need("UIRoot")).start();
}

/** Settles when the main scene and the first window have their pictures, or never will. */
async function loadFirstPictures(canvas: SceneNode): Promise<void> {
	const scene = canvas.need("mainBg").all(PictureOnDemand);
	const paths = [...scene, ...firstFrames].map(({ path }) => path);
	// A picture that fails counts as settled too, so one missing file can't hold back
	// `endStarting`.
	await Promise.allSettled(
		paths.map((path) => resources.take(path, "picture")),
	);
	// Each take above has its one release here, also for a path that is listed twice.
	for (const path of paths) resources.release(path, "picture");
}

/** Whether the page may forbid to make code. An attempt would tell, too, but would be reported to the operator. */
async function hasStrictPolicy(): Promise<boolean> {
	const { pathname } = location;
	// A failed request becomes undefined instead of a rejection. The result below then counts as
	// strict, as it does for a status such as 404.
	const page = await fetch(pathname, { method: "HEAD" }).catch(() => undefined);
	const policy = page?.headers.get("content-security-policy") ?? "";
	const isNamedInPage = document.querySelector(
		'meta[http-equiv="Content-Security-Policy"]',
	);
	return !page?.ok || policy !== "" || isNamedInPage !== null;
}

function connect(): void {
	resources.root = settings.resources;
	resources.rootOf = (path) => BundleMgr.instance.rootOf(path);
	resources.substituteOf = headPicture;
	resources.stays = (path) => path.startsWith("ui/common/");
	// Read once, at the start: a ratio of 1.25 or 3 gives 2, and a ratio of 1 gives 1.
	resources.density = devicePixelRatio > 1 ? 2 : 1;
	// The spread keeps the host's other loaders and replaces only the one for prefabs.
	resources.host = { ...resources.host, prefab: loadPrefab };
	resources.onMissing = (path) => {
		if (hasPrefab(path)) void offerReload();
	};
	// The hold on the file ends as soon as the bytes are here. If the take rejects, nothing is
	// released and the caller gets the rejection.
	StaticData.instance.load = async (path) => {
		const bytes = await resources.take(path, "binary");
		resources.release(path, "binary");
		return bytes;
	};
	countdowns.start();
	language.translate = (text) => StringUtil.localise(text);
	stage.onTouchStart = (touch) =>
		events.emit(EventEnum.ROOT_TOUCH_START, touch);
	document.addEventListener("visibilitychange", () =>
		events.emit(document.hidden ? EventEnum.APP_HIDE : EventEnum.APP_SHOW),
	);
	// Fills the existing object instead of replacing it, so modules that imported `app` earlier
	// see these members as well.
	Object.assign(app, {
		clock,
		ui: UIManager.instance,
		easyBattle: EasyBattleMgr.instance,
		guide: NewGuideMgr.instance,
		staticData: StaticData.instance,
		login: Login.instance,
		server: new ServerConfig(),
		role: new Role(),
		parentPage: Instance(CommonSdk),
	});
}

/**
 * Merges into the interface of the events module, for the type checker only: it ties the event's
 * payload to `Touch`.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ROOT_TOUCH_START]: Touch;
	}
}
