/*
 * Shows one page at a time out of those laid out under one node, with `page` as the index of the
 * one in sight. Both buttons and the first drawing go through `turn`, which moves the index,
 * closes the popup past the end and otherwise redraws pages, count and buttons.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { events } from "#framework/events";

/** The season map in a few pictured pages. */
export class HelpPreviewView extends PopView {
	private page = 0;

	override onLoad(): void {
		this.node.part("bg/btn_previous", Button).onClick(() => this.turn(-1));
		this.node.part("bg/btn_next", Button).onClick(() => this.turn(1));
		// The rules number their chapters, of which only some stand here.
		for (const page of this.node.need("bg/pages").nodes) {
			const title = page.part("words/chapter", Label);
			// Drops a single character and the mark after it, so 三、地图 becomes 地图, while a title
			// that starts with 十一、 stays whole.
			title.text = title.text.replace(/^.、/, "");
		}
		this.turn(0);
	}

	override disposeSelf(): void {
		super.disposeSelf();
		events.emit(EventEnum.NEW_WORLD_DESC_CLOSE_STATE);
	}

	private turn(by: number): void {
		const { node } = this;
		const pages = node.need("bg/pages").nodes;
		this.page += by;
		// With 4 pages a turn from index 3 gives 4, which closes the popup; the return keeps the
		// drawing from an index without a page.
		if (this.page === pages.length) {
			this.disposeSelf();
			return;
		}
		for (const [i, page] of pages.entries()) page.active = i === this.page;
		node.part("bg/count", Label).text = `${this.page + 1}/${pages.length}`;
		node.part("bg/btn_previous", PushButton).interactable = this.page > 0;
		node.part("bg/btn_next", PushButton).text =
			this.page < pages.length - 1 ? "#4860#" : "#8#";
	}
}
