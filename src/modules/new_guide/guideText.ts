import type { SceneNode } from "#engine/SceneNode";

/** How texts of the tutorial stand out from what lies below. */
export const outlined = (text: string, color = "#124C2C") =>
	`<outline color=${color}  width=1>${text}</c></outline>`;

/** Places a box as a step tells: "x,y:flip". A mirrored box keeps its text readable. */
export function placeBox(
	box: SceneNode,
	label: SceneNode,
	position = "",
): void {
	const [place = "", turn = ""] = position.split(":");
	const [x = 0, y = 0] = place.split(",").map(whole);
	box.position.set(x, y);
	flip(box, label, whole(turn) || 1);
}

export function flip(box: SceneNode, label: SceneNode, by: number): void {
	box.scaleX = by;
	label.scaleX = by;
}

const whole = (text: string) => Number.parseInt(text, 10) || 0;
