import type { ViewModule as V } from "#core/enum/ViewModule";
import { ViewEnum } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";

const SLIDE = 0.5;
const STAY = 5;
/** Seconds between two looks at what the bar covers. */
const LOOK = 0.25;

/** Slides announcements across a bar at the top of the screen, one after the other. */
export class TopLanternBar extends ViewBase {
	/** What waits to be shown; it outlives the bar. */
	static readonly dataList: string[] = [];

	override viewType: ViewEnum = ViewEnum.TIPS;
	/** Prefab of an announcement. */
	_itemNode: Element | null = null;

	private started = false;
	private movingItem: SceneNode | null = null;
	private isWaiting = false;
	private place!: (bar: SceneNode) => void;

	/** Takes what puts the bar in its place. */
	override init(place: (bar: SceneNode) => void): void {
		this.place = place;
	}

	override start(): void {
		this.started = true;
		this.schedule(this.makeWay, LOOK);
		this.check();
	}

	/** A toast may need the bar's place for a while; the text is read anew after it. */
	wait(isWaiting: boolean): void {
		const { bar, movingItem } = this;
		if (!movingItem || isWaiting === this.isWaiting) return;
		this.isWaiting = isWaiting;
		bar.opacity = isWaiting ? 0 : 255;
		if (isWaiting) stopTweens(movingItem);
		else this.read(movingItem);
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

	/** What has opened meanwhile may need its place: a button there, or a title. */
	private readonly makeWay = () => {
		if (!this.node.active || this.isWaiting) return;
		const { width } = this.container;
		this.place(this.bar);
		if (this.movingItem && this.container.width < width)
			this.read(this.movingItem);
	};

	private get container(): SceneNode {
		return this.node.need("bar/container");
	}

	get bar(): SceneNode {
		return this.node.need("bar");
	}

	private slide(text: string): void {
		if (!this._itemNode) return;
		this.place(this.bar);
		const item = instantiate(this._itemNode);
		this.movingItem = item;
		this.container.addChild(item);
		item.get(RichText)?.setFields({ text });
		item.x = this.container.width;
		this.read(item);
	}

	/** A long text is read from its beginning to its end. */
	private read(item: SceneNode): void {
		const tooLong = Math.max(0, item.width - this.container.width);
		stopTweens(item);
		tween(item)
			.to(SLIDE, { x: 0 })
			.delay(STAY / 4)
			.to(STAY / 2, { x: -tooLong })
			.delay(STAY / 4)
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
		[V.TOP_LANTERN_BAR_UI]: TopLanternBar;
	}
}
