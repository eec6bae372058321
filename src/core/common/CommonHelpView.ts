/*
 * Fills a popup with a title and a text, then shrinks the frame and the scroll area where the text
 * leaves room. Both view ids at the end share this class.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";

/** A window no wider than a message; a longer line needs the whole width. */
const NARROW = 640;

/** Explains a feature in a long text. */
export class CommonHelpView extends PopView {
	override init(title = "", content = ""): void {
		if (!title || !content) return;
		this.node.part("bg", PopupFrame).title = title;
		const text = this.node.part("bg/body/text", ScrollView);
		const detail = text.content.part("detail", RichText);
		detail.text = content;
		this.fit(detail.node.width);
		text.node.height = Math.min(text.node.height, detail.node.height);
		text.scrollToTop();
	}

	/**
	 * Narrows only if the line still fits. In a frame of 900 with a text area of 840, 60 lie
	 * around it: a line of 500 needs 560, so the frame becomes 640 and the text area 580.
	 */
	private fit(line: number): void {
		const frame = this.node.need("bg");
		const body = frame.need("body");
		const around = frame.width - body.need("text").width;
		if (frame.width <= NARROW || line + around > NARROW) return;
		frame.width = NARROW;
		body.width = NARROW;
		body.need("text").width = NARROW - around;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMON_HELP_MIDDLE_UI]: CommonHelpView;
		[V.COMMON_HELP_SMALL_UI]: CommonHelpView;
	}
}
