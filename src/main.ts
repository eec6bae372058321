import { showPageNotice } from "./pageNotice";
import { start } from "./start";

start().catch((error: unknown) => {
	console.error("the game could not start:", error);
	showPageNotice("start-failed");
});
