/*
 * Shows a window with one picture, chosen by whoever opens it: `init` keeps the name, and `onLoad`
 * needs it there to put it after the guide pictures' path.
 */
import { MavoPath } from "#config/MavoPath";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Sprite } from "#engine/Sprite";

/** The butler of valued players pays his respects. */
export class VipButlerView extends PopView {
	private picture = "";

	override init(picture: string): void {
		this.picture = picture;
	}

	override onLoad(): void {
		this.node.part("bg/picture", Sprite).path =
			MavoPath.IMAGE_GUIDE + this.picture;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.VIP_MANAGEMENT]: VipButlerView;
	}
}
