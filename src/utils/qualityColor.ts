import { colorText } from "#core/look/colors";
import { app } from "#framework/app";

/** The colour in which the names of such goods, generals and cards are written. */
export const qualityColor = (quality: number): string =>
	colorText(app.staticData.types.getQualityColor(quality));
