import { resources } from "#engine/Resources";
import { type FrameName, frames } from "./frames";

/** What the first windows and the loading bar are made of. */
const FIRST: readonly FrameName[] = [
	"dim",
	"popup",
	"title_ornament",
	"button_gilt",
	"button_patina",
	"bar_groove",
	"bar_gilt",
];

let isAsked = false;

/** Settles when the first window can show its frame, or never will. */
export async function loadFirstLook(): Promise<void> {
	await Promise.allSettled(
		FIRST.map((name) => resources.take(frames[name].path, "picture")),
	);
}

/** Fetches the pictures of the look once and keeps them, so that no window opens without its frame. */
export function loadLook(): void {
	if (isAsked) return;
	isAsked = true;
	for (const { path } of Object.values(frames))
		resources.preload(path, "picture");
}
