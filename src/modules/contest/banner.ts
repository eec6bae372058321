import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";

/** Raises a lord's flag with the first character of his name; nobody has none. */
export function raiseBanner(flag: SceneNode, name = ""): void {
	flag.active = name !== "";
	flag.part("letter", Label).text = [...name][0] ?? "";
}
