import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { ScrollView } from "#engine/ScrollView";
import { openView } from "#utils/ui";

/** Rows this far outside are drawn already, so that none is seen to appear. */
const MARGIN = 75;

/** The rules of the season map. Of their many rows only those in sight are drawn. */
export class HelpTextView extends PopView {
	override onLoad(): void {
		this.node
			.part("bg/btn_preview", Button)
			.onClick(() => openView(V.NEW_WORLD_HELP_PREVIEW_VIEW));
		this.text.handle(ScrollView.SCROLLING, () => this.drawRows());
	}

	override start(): void {
		this.drawRows();
	}

	private get text(): ScrollView {
		return this.node.part("bg/svg_content", ScrollView);
	}

	private drawRows(): void {
		const { node, content, scrollY } = this.text;
		const top = scrollY - MARGIN;
		const bottom = scrollY + node.height + MARGIN;
		for (const row of content.nodes) {
			const { y, height } = row.boxInParent();
			const opacity = -y < top || -y - height > bottom ? 0 : 255;
			if (row.opacity !== opacity) row.opacity = opacity;
		}
	}
}
