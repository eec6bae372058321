import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule, ViewShowType } from "#core/enum/ViewModule";
import { instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { localStore } from "#framework/LocalStore";
import { enterGame, ReadyLogin, useCodes } from "./devEntry";
import { loadPrefab } from "./prefabs";

/** Milliseconds between two frames. */
const SELDOM = 250;

/**
 * What development pages offer besides the game: the running scene for tools
 * and tests, single pages of the gallery ("?gallery=kit"), and any view as a
 * player in the game sees it ("?view=BUILD_TEAM_VIEW&role=veteran&args=[1]"),
 * with "&over=city" over the main city and with "&code=CUP" after that gift
 * code. "?role=elder" alone plays the game as that account.
 * True when such a page has been opened in place of the game.
 */
export async function openForTools(canvas: SceneNode): Promise<boolean> {
	if (navigator.webdriver) drawSeldom();
	const hook = { __game: { scene: stage.scene, app } };
	const search = new URLSearchParams(location.search);
	const [page, view] = [search.get("gallery"), search.get("view")];
	const role = search.get("role");
	if (role) app.login = new ReadyLogin(role);
	if (page) await showPage(canvas, page);
	// Tools wait for the hook: then the view is on its way.
	if (view) await showView(canvas, view, search);
	Object.assign(globalThis, hook);
	return Boolean(page ?? view);
}

async function showPage(canvas: SceneNode, page: string): Promise<void> {
	await app.staticData.preloadJsonRes();
	await app.staticData.loadTables();
	canvas.need("mainBg").active = false;
	const node = instantiate(await loadPrefab(`prefabs/gallery/${page}`));
	canvas.need("UIRoot/ui").addChild(node);
}

async function showView(
	canvas: SceneNode,
	view: string,
	search: URLSearchParams,
): Promise<void> {
	await localStore.open();
	app.ui.init(canvas.need("UIRoot"));
	app.guide.init(canvas.need("UIRoot/guide"));
	await app.staticData.preloadJsonRes();
	await enterGame(search.get("role") ?? "player");
	await useCodes(search.getAll("code"));
	canvas.need("mainBg").active = false;
	const id = ViewModule[view as keyof typeof ViewModule];
	const args = [JSON.parse(search.get("args") ?? "[]")].flat();
	const isOver = search.get("over") === "city";
	if (isOver) await showCity();
	const { PUSH, REPLACE_ALL } = ViewShowType;
	app.ui.show(id, isOver ? PUSH : REPLACE_ALL, null, ...args);
}

/** Ends when the city stands with its HUD. */
function showCity(): Promise<void> {
	app.ui.show(ViewModule.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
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

/** Pages that programs look at draw without a graphics card, which takes all of the processor. */
function drawSeldom(): void {
	const draw = window.requestAnimationFrame.bind(window);
	window.requestAnimationFrame = (frame) =>
		window.setTimeout(() => draw(frame), SELDOM);
}
