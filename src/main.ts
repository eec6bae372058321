// Without it PixiJS makes code at run time, which strict pages forbid.
import "pixi.js/unsafe-eval";
import { showPageNotice } from "./pageNotice";
import { start } from "./start";

start().catch((error: unknown) => {
	console.error("the game could not start:", error);
	showPageNotice("start-failed");
});
