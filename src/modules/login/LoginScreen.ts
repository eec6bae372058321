import { SDKMgr } from "#core/manager/SDKMgr";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";

/** A screen before the game: the painted scene, and in front of it a content that keeps clear of notches. */
export abstract class LoginScreen extends ViewBase {
	override onLoad(): void {
		fixSafeArea(this.node.need("container"));
		void app.ui.initPool();
		if (SDKMgr.instance.isAppStore())
			this.node.need("mainBg/signin_logo").active = false;
	}
}
