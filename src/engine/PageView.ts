import { Layout } from "./Layout";
import type { SceneNode } from "./SceneNode";
import { type Offset, ScrollView } from "./ScrollView";

/** A finger this fast turns the page, however short its way. */
const FLICK = 300;

/** Shows one page at a time: the children of "content", each as wide as the view. */
export class PageView extends ScrollView {
	/** Another page has come to rest; emitted on the node with its number. */
	static readonly TURNED: string = "page-turned";

	override horizontal = true;
	override vertical = false;
	override inertia = false;
	/** Seconds for turning a page. */
	override returnTime = 0.3;
	private shown = 0;

	override onAdd(): void {
		super.onAdd();
		this.node.on(ScrollView.ENDED, () => this.arrive());
	}

	override get content(): SceneNode {
		const content = super.content;
		if (!content.get(Layout))
			content.add(Layout).setFields({ direction: "row", hug: "width" });
		return content;
	}

	get pages(): SceneNode[] {
		return this.content.nodes.filter((page) => page.active);
	}

	/** The number of the page that shows, from 0. */
	get page(): number {
		return Math.round(this.offset.x / (this.node.width || 1));
	}

	/** Shows a page at once and without an event. */
	set page(page: number) {
		this.content.get(Layout)?.updateNow();
		this.scrollTo({ x: page * this.node.width });
		this.shown = this.page;
	}

	turnTo(page: number, seconds = this.returnTime): void {
		this.scrollTo({ x: page * this.node.width }, seconds);
	}

	/** What another page does. A new handler takes the place of the old one. */
	onTurn(handler: ((page: number) => void) | null): this {
		return this.handle(PageView.TURNED, handler);
	}

	protected override restingPlace(speed: Offset): Offset {
		const at = this.offset.x / this.node.width;
		const towards = speed.x > 0 ? Math.ceil(at) : Math.floor(at);
		const page = Math.abs(speed.x) > FLICK ? towards : Math.round(at);
		const last = this.largestOffset.x;
		return { x: Math.min(last, Math.max(0, page * this.node.width)), y: 0 };
	}

	private arrive(): void {
		if (this.page === this.shown) return;
		this.shown = this.page;
		this.node.emit(PageView.TURNED, this.shown);
	}
}
