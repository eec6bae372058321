import { resources } from "#engine/Resources";
import { frames } from "./frames";

/** Fetches the pictures of the look, which then stay, so that no window opens without its frame. */
export function loadLook(): void {
	for (const { path } of Object.values(frames))
		resources.preload(path, "picture");
}
