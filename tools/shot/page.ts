// What `npm run shot` runs inside the page.
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { showPage, showView } from "../../src/devTools";
import { loneViews } from "../../src/devViews";
import { audit } from "./audit";

const FRAME = 1 / 60;
/** Windows and rows have moved in after this many frames. */
const MOVING_IN = 45;

let galleryPage: SceneNode | undefined;

/** The views that a word stands for: all, one with its further states, or those whose prefab has it in its path. */
export async function namesOf(word: string): Promise<string[]> {
	const isName = /^([A-Z\d_]+|[A-Z]\w*_\w+|tab\d+)(\.|$)/.test(word);
	const views = await loneViews(({ name, prefab }) =>
		isName
			? `${name}.`.startsWith(`${word}.`)
			: word === "all" || prefab.includes(word),
	);
	return views.map(({ name }) => name);
}

export const openView = (name: string, search: string) =>
	showView(name, new URLSearchParams(search));

export async function openPage(name: string): Promise<void> {
	galleryPage = await showPage(name);
}

/** Runs the opening movements to their end without waiting for them. */
export function hurry(): void {
	for (let frame = 0; frame < MOVING_IN; frame++) clock.frame(FRAME);
}

/** Draws the scene and returns what is wrong with it. */
export function look(): string[] {
	stage.draw();
	return audit(stage.scene);
}

/** Empties the screen. Returns whether the page can show a further view. */
export function clear(): boolean {
	app.ui.hideAll();
	galleryPage?.destroy();
	galleryPage = undefined;
	const errorPanel = stage.scene.search("UIRoot")?.find("error");
	if (errorPanel) errorPanel.active = false;
	hurry();
	return Connection.get().connected;
}
