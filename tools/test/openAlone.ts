import { app } from "#framework/app";
import type { LoneView } from "../../src/devViews";
import type { TestGame } from "./TestGame";

/** Opens a view once all others have closed. Its sample may need a state that has ended; then nothing opens. */
export async function openAlone(
	game: TestGame,
	view: LoneView,
	closing = game.frame,
): Promise<void> {
	app.ui.hideAll();
	await game.pass(closing);
	new Promise((done) => done(view.open())).catch(() => {});
}
