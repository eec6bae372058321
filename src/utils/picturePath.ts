import { MavoPath } from "#config/MavoPath";
import { withoutExtension } from "./withoutExtension";

/** The path of a picture that a table names; empty without one. */
export const picturePath = (file = ""): string =>
	file && MavoPath.IMAGES_UI + withoutExtension(file);
