import { MavoPath } from "#config/MavoPath";
import { resources } from "#engine/Resources";
import type { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { fileNameOf } from "#utils/fileNameOf";
import { warn } from "#utils/ui";

/** The name of a campaign's map; its pictures are named alike. */
export const mapNameOf = (file = ""): string => fileNameOf(file).toLowerCase();

/** A place on a campaign's map. */
export const placePicture = (name: string): string =>
	`${MavoPath.MODULES_UI}campaign/icon/${name}`;

/** Shows the loading ring until a screen's ground is there. The screen works without it. */
export async function showBackground(
	sprite: Sprite,
	path: string,
): Promise<void> {
	sprite.path = path;
	app.ui.showLoadingRing();
	try {
		await resources.take(path, "picture");
		resources.release(path, "picture");
	} catch {
		if (sprite.isValid) warn(lang("download.texttext1"));
	} finally {
		app.ui.hideLoadingRing();
	}
}
