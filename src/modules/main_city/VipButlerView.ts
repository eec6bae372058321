import { MavoPath } from "#config/MavoPath";
import { PopView } from "#core/view/PopView";
import { Sprite } from "#engine/Sprite";

/** The butler of valued players pays his respects. */
export class VipButlerView extends PopView {
	private picture = "";

	override init(picture: string): void {
		this.picture = picture;
	}

	override onLoad(): void {
		super.onLoad();
		this.node.part("bg/picture", Sprite).path =
			MavoPath.IMAGE_GUIDE + this.picture;
	}
}
