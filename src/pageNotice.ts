import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { isOpen } from "#utils/ui";

/**
 * Opens one of the notices in `index.html`. They need neither the stage nor a
 * file, so they can speak when loading has failed.
 */
export function showPageNotice(id: "start-failed" | "file-failed"): void {
	document.getElementById(id)?.removeAttribute("hidden");
}

/** The game can be seen: the page's own picture gives way to it. */
export function endStarting(): void {
	document.getElementById("starting")?.classList.add("over");
}

/** The game has begun, though so late that the page had given it up. */
export function hideStartNotice(): void {
	document.getElementById("start-failed")?.setAttribute("hidden", "");
}

/**
 * A script file did not come. A new deployment may have removed it, and browsers
 * don't ask twice for a module anyway: only a reload helps. In the game it is not
 * offered while the server can't be reached, since it would lose the page.
 */
export async function offerReload(): Promise<void> {
	const isPlaying = app.login.loginSuc && !isOpen(V.LOADING_RES_UI);
	if (!isPlaying) showPageNotice("start-failed");
	else if (await isServerThere()) showPageNotice("file-failed");
}

const isServerThere = () =>
	fetch(location.href, { method: "HEAD", cache: "no-store" }).then(
		({ ok }) => ok,
		() => false,
	);
