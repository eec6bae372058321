/*
 * Puts a text and two buttons before the player, and each button disposes of the popup before it
 * tells the guide: btnGo asks for the next step, btnSkip ends the tutorial through sendForceEnd.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ViewEnum } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";

/** Asks whether the player wants to be led, or knows his way. */
export class GuideSkipPanel extends PopView {
	override viewType: ViewEnum = ViewEnum.GUIDE;

	override init(text: string): void {
		// Written straight to the label, so the node must exist before init.
		this.node.part("bg/desc", RichText).text = text;
	}

	override onLoad(): void {
		const { node } = this;
		node.part("bg/btnGo", Button).onClick(() => {
			this.disposeSelf();
			app.guide.doNextGuide();
		});
		node.part("bg/btnSkip", Button).onClick(() => {
			this.disposeSelf();
			app.guide.sendForceEnd();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_GUIDE_SKIP_PANEL]: GuideSkipPanel;
	}
}
