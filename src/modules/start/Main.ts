import { SDKMgr } from "#core/manager/SDKMgr";
import { Component } from "#engine/Component";

/** The root of everything that is drawn. */
export class Main extends Component {
	override onLoad(): void {
		const logo = this.node.find("mainBg/signin_logo");
		if (logo && SDKMgr.instance.isAppStore()) logo.active = false;
	}
}
