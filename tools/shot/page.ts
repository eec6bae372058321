// What `npm run shot` runs inside the page.
import { answer, isToasting } from "#core/view/samples";
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { scheduler } from "#framework/scheduler";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { showPage, showView } from "../../src/devTools";
import { type LoneView, loneViews } from "../../src/devViews";
import { audit } from "./audit";

const FRAME = 1 / 60;
/** Windows and rows have moved in after this many frames. */
const MOVING_IN = 45;

/** Even many toasts have come and gone after so many times `MOVING_IN`. */
const TOASTS = 30;

let galleryPage: SceneNode | undefined;

/** The views that the words stand for, in an order in which none spoils another. */
export async function namesOf(words: readonly string[]): Promise<string[]> {
	const views = await loneViews((view) =>
		words.some((word) => fits(view, word)),
	);
	const idle = words.find((word) => !views.some((view) => fits(view, word)));
	if (idle) throw new Error(`No view fits "${idle}".`);
	return views.map(({ name }) => name);
}

/** A word stands for all views, one with its further states, or those whose prefab has it in its path. */
function fits({ name, prefab }: LoneView, word: string): boolean {
	const isName = /^([A-Z\d_]+|[A-Z]\w*_\w+|tab\d+)(\.|$)/.test(word);
	return isName
		? `${name}.`.startsWith(`${word}.`)
		: word === "all" || prefab.includes(word);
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

/** The same, until no toast is left that tells of a view before, or of what a sample has done. */
export async function calm(): Promise<void> {
	hurry();
	for (let wait = 0; wait < TOASTS && isToasting(); wait++) {
		hurry();
		// The next toast comes between two frames.
		await new Promise((go) => setTimeout(go));
	}
}

/** What the page says over all views, such as that a file did not come. */
const alerts = () =>
	[...document.querySelectorAll("[role=alert]:not([hidden])")].map(
		({ id }) => `the page shows its notice "${id}"`,
	);

/** Draws the scene and returns what is wrong with the page. */
export function look(): string[] {
	stage.draw();
	return [...alerts(), ...audit(stage.scene)];
}

/** Waits for what the server says to the closing of a view, or its toast would float over the next one. */
async function hearAll(): Promise<void> {
	if (!Connection.get().connected) return;
	send(P.C_2_S_KEEP_ALIVE, {});
	await answer(P.S_2_C_KEEP_ALIVE);
}

/** Empties the screen. Returns whether the page can show a further view. */
export async function clear(): Promise<boolean> {
	app.ui.hideAll();
	// The chat button comes with the city, and would stay.
	scheduler.unRegisterUpdate("uimanager_update");
	const chat = stage.scene.search("UIRoot")?.find("chat/chatBtn");
	if (chat) chat.active = false;
	galleryPage?.destroy();
	galleryPage = undefined;
	const errorPanel = stage.scene.search("UIRoot")?.find("error");
	if (errorPanel) errorPanel.active = false;
	await hearAll();
	await calm();
	return Connection.get().connected && !alerts().length;
}
