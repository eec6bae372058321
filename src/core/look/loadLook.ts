import { resources } from "#engine/Resources";
import { type Frame, frames } from "./frames";

/** What the first windows and the loading bar are made of. */
export const firstFrames: readonly Frame[] = [
	frames.dim,
	frames.popup,
	frames.title_ornament,
	frames.button_gilt,
	frames.button_patina,
	frames.bar_groove,
	frames.bar_gilt,
];

/** Fetches frames of the look, which then stay, so that no window opens without its own. Settles also when one doesn't come. */
export async function loadLook(
	wanted: readonly Frame[] = Object.values(frames),
): Promise<void> {
	await Promise.allSettled(
		wanted.map(({ path }) => resources.take(path, "picture")),
	);
}
