import { resources } from "#engine/Resources";
import { frames } from "./frames";

let isAsked = false;

/** Fetches the pictures of the look once and keeps them, so that no window opens without its frame. */
export function loadLook(): void {
	if (isAsked) return;
	isAsked = true;
	for (const { path } of Object.values(frames))
		resources.preload(path, "picture");
}
