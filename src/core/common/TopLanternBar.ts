import type { ViewModule } from "#core/enum/ViewModule";
import { ViewEnum } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { tween } from "#engine/Tween";

const SLIDE = 0.5;
const STAY = 5;

/** Slides announcements across a bar at the top of the screen, one after the other. */
export class TopLanternBar extends ViewBase {
	/** What waits to be shown; it outlives the bar. */
	static readonly dataList: string[] = [];

	override viewType: ViewEnum = ViewEnum.TIPS;
	/** Prefab of an announcement. */
	_itemNode: Element | null = null;

	private started = false;
	private movingItem: SceneNode | null = null;

	override start(): void {
		this.started = true;
		this.check();
	}

	play(texts: string | readonly string[]): void {
		TopLanternBar.dataList.push(...[texts].flat());
		if (this.started) this.check();
	}

	/** The announcement on show finishes. */
	clearAll(): void {
		TopLanternBar.dataList.length = 0;
	}

	private check(): void {
		if (this.movingItem) return;
		const text = TopLanternBar.dataList.shift();
		this.node.active = text !== undefined;
		if (text !== undefined) this.slide(text);
	}

	private slide(text: string): void {
		if (!this._itemNode) return;
		const item = instantiate(this._itemNode);
		this.movingItem = item;
		const container = this.node.need("bar/container");
		container.addChild(item);
		item.get(RichText)?.setFields({ text });
		item.x = container.width;
		tween(item)
			.to(SLIDE, { x: 0 })
			.delay(STAY)
			.to(SLIDE, { x: -item.width })
			.call(() => {
				item.destroy();
				this.movingItem = null;
				this.check();
			})
			.start();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.TOP_LANTERN_BAR_UI]: TopLanternBar;
	}
}
