import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { localStore } from "#framework/LocalStore";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";
import { enterGame, ReadyLogin, useCodes } from "./devEntry";
import { drawSeldom } from "./drawSeldom";
import { loadPrefab } from "./prefabs";

/**
 * What development pages offer besides the game: the running scene for tools
 * and tests, single pages of the gallery ("?gallery=kit"), and any view as a
 * player in the game sees it ("?view=BUILD_TEAM_VIEW&role=veteran&args=[1]"),
 * with "&over=city" over the main city and with "&code=CUP" after that gift
 * code. An empty "?view=" only logs in, and draws nothing until a tool does.
 * "?role=elder" alone plays the game as that account.
 * True when such a page has been opened in place of the game.
 */
export async function openForTools(canvas: SceneNode): Promise<boolean> {
	const search = new URLSearchParams(location.search);
	const [page, view] = [search.get("gallery"), search.get("view")];
	// Tools wait for the hook: then the view is on its way.
	const hook = {
		__game: { scene: stage.scene, app, resources, send, P },
	};
	if (view === "") stage.isDrawing = false;
	else if (navigator.webdriver) drawSeldom();
	const role = search.get("role");
	if (role) app.login = new ReadyLogin(role);
	if (page) await showPage(page);
	if (view !== null) {
		await logIn(canvas, role ?? "elder");
		await useCodes(search.getAll("code"));
	}
	if (view) await showView(view, search);
	const isOpened = page !== null || view !== null;
	if (isOpened) canvas.need("mainBg").active = false;
	Object.assign(globalThis, hook);
	return isOpened;
}

/** Shows a page of the gallery. */
export async function showPage(page: string): Promise<SceneNode> {
	await app.staticData.preloadJsonRes();
	if (!app.staticData.isLoaded) await app.staticData.loadTables();
	const node = instantiate(await loadPrefab(`prefabs/gallery/${page}`));
	stage.scene.search("UIRoot")?.need("ui").addChild(node);
	return node;
}

async function logIn(canvas: SceneNode, account: string): Promise<void> {
	await localStore.open();
	app.ui.init(canvas.need("UIRoot"));
	app.guide.init(canvas.need("UIRoot/guide"));
	await app.staticData.preloadJsonRes();
	await enterGame(account);
	// They would cover the view that is asked for.
	app.role.patFace.skipAll();
	app.role.confidant.welcome.checkShowWelcome = () => {};
	app.role.vipButler = undefined;
}

/** Opens a view with the arguments of the address, or else as its sample does. */
export async function showView(
	name: string,
	search: URLSearchParams,
): Promise<void> {
	const { loneViews } = await import("./devViews");
	const [view] = await loneViews((view) => view.name === name);
	if (!view) throw new Error(`there is no view ${name}`);
	if (search.get("over") === "city") await showCity();
	const args = search.get("args");
	if (args) openView(view.prefab, ...[JSON.parse(args)].flat());
	else await view.open();
}

/** Ends when the city stands with its HUD. */
function showCity(): Promise<void> {
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	return new Promise((stands) => {
		const target = {};
		events.on(
			EventEnum.MAINCITY_LOAD,
			() => {
				events.offTarget(target);
				stands();
			},
			target,
		);
	});
}
