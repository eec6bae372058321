import type { ViewModule } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";

/** Explains a feature in a long text. */
export class CommonHelpView extends PopView {
	override init(title = "", content = ""): void {
		if (!title || !content) return;
		this.node.part("bg", PopupFrame).title = title;
		const text = this.node.part("bg/body/text", ScrollView);
		const detail = text.content.part("detail", RichText);
		detail.text = content;
		text.node.height = Math.min(text.node.height, detail.node.height);
		text.scrollToTop();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.COMMON_HELP_MIDDLE_UI]: CommonHelpView;
		[ViewModule.COMMON_HELP_SMALL_UI]: CommonHelpView;
	}
}
