import type { ViewModule as V } from "#core/enum/ViewModule";
import { ViewEnum } from "#core/enum/ViewModule";
import { notches } from "#core/manager/ui/ScreenFit";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { ViewBase } from "#core/view/ViewBase";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { common, middleOf } from "#engine/boxes";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { TouchRouter } from "#engine/Touch";
import { stopTweens, tween } from "#engine/Tween";
import { HyperTextItem } from "./HyperTextItem";

const SLIDE = 0.5;
const STAY = 5;
/** Seconds between two looks at what the bar covers. */
const LOOK = 1;
/** A button higher than this can be tapped beside the bar. */
const LARGE = 200;
/** Where it may lie: in a head bar, beside the medals of the city, below the panel of the season map, or above the chat. */
const PLACES = [
	{ left: 478, top: 16, bottom: null, width: 306 },
	{ left: 350, top: 66, bottom: null, width: 384 },
	{ left: 252, top: 148, bottom: null, width: 712 },
	{ left: 356, top: null, bottom: 76, width: 384 },
] as const;

/** Slides announcements across a bar at the top of the screen, one after the other. */
export class TopLanternBar extends ViewBase {
	/** What waits to be shown; it outlives the bar. */
	static readonly dataList: string[] = [];

	override viewType: ViewEnum = ViewEnum.TIPS;
	/** Prefab of an announcement. */
	_itemNode: Element | null = null;

	private started = false;
	private movingItem: SceneNode | null = null;
	private isCovered = false;

	override start(): void {
		this.started = true;
		this.schedule(this.makeWay, LOOK);
		this.check();
	}

	/** A long toast may need the bar's place; the text is read anew after it. */
	override update(): void {
		const { bar, movingItem } = this;
		const box = bar.boxInWorld();
		const isCovered = [...HyperTextItem.shown].some(({ node }) =>
			common(node.boxInWorld(), box),
		);
		if (!movingItem || isCovered === this.isCovered) return;
		this.isCovered = isCovered;
		bar.opacity = isCovered ? 0 : 255;
		if (isCovered) stopTweens(movingItem);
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
		if (!this.node.active || this.isCovered) return;
		const { width } = this.container;
		this.place();
		if (this.movingItem && this.container.width < width)
			this.read(this.movingItem);
	};

	/** Puts the bar where it lies on nothing that can be tapped. */
	private place(): void {
		const { left: notch } = notches();
		for (const { left, width, ...place } of PLACES) {
			this.bar.resize(width, this.bar.height);
			this.bar.ensure(Align).setFields({ left: left + notch, ...place });
			if (!this.coversButton()) return;
		}
	}

	private get container(): SceneNode {
		return this.node.need("bar/container");
	}

	private get bar(): SceneNode {
		return this.node.need("bar");
	}

	/** What lies on a map may be covered: the player can drag it from below the bar. */
	private coversButton(): boolean {
		let scene: SceneNode = this.node;
		while (scene.parentNode) scene = scene.parentNode;
		const touches = new TouchRouter(scene);
		const bar = this.bar.boxInWorld();
		return scene.all(Button).some(({ node }) => {
			if (!node.activeInTree || node.height > LARGE) return false;
			const shared = common(bar, node.boxInWorld());
			return (
				shared !== null &&
				touches.pathAt(middleOf(shared)).includes(node) &&
				!node.getAbove(ScaleDrag)
			);
		});
	}

	private slide(text: string): void {
		if (!this._itemNode) return;
		this.place();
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
