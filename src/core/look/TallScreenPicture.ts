import { PictureOnDemand } from "#engine/PictureOnDemand";
import { app } from "#framework/app";

/** From here on, the height of a screen over that of the design leaves room beside a window's content. */
const TALL = 1.08;

/** A picture that other screens would hide, and don't load. */
export class TallScreenPicture extends PictureOnDemand {
	override onEnable(): void {
		if (app.ui.ratioY > TALL) super.onEnable();
	}
}
