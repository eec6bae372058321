import { MavoPath } from "#config/MavoPath";
import { resources } from "#engine/Resources";
import type { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { withoutExtension } from "#utils/withoutExtension";

/** "MapBg/FB171.swf" is "fb171". */
export const fileNameOf = (file: string): string =>
	withoutExtension(file.slice(file.lastIndexOf("/") + 1)).toLowerCase();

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
