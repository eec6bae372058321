import { onGoodsChange } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { CommonHeadItem } from "./CommonHeadItem";

/** From the way back to the title, edge to edge. */
const TITLE_AFTER_BUTTON = 62;

/** The bar at the top of a window: the way back, its title, the resources that matter there. */
export class CommonHeadView extends Component {
	/** Prefab of one resource. */
	_headItemPrefab: Element | null = null;
	/** Kinds of goods whose amounts it shows, in their order. */
	goods: readonly number[] = [];

	/** Without `initData`, the way back closes the window. */
	private closeCallback = () => this.node.getAbove(ViewBase)?.disposeSelf();
	private readonly items = new Map<number, CommonHeadItem>();
	private started = false;

	override onLoad(): void {
		this.closeBtn.ensure(Button).onClick(() => this.closeCallback());
	}

	override start(): void {
		this.started = true;
		this.refresh();
		onGoodsChange(this, this.refresh);
		app.ui.checkDoMainCityShow(false);
	}

	override onDestroy(): void {
		if (this.started) app.ui.checkDoMainCityShow(true);
	}

	get title(): string {
		return this.node.part("title", Label).text;
	}

	set title(title: string) {
		this.node.part("title", Label).text = title;
	}

	get closeBtn(): SceneNode {
		return this.node.need("close_btn");
	}

	/** Without the way back, the title takes its place. */
	set hasWayBack(has: boolean) {
		this.closeBtn.active = has;
		const place = this.closeBtn.ensure(Align);
		const title = this.node.need("title").ensure(Align);
		title.left = (place.left ?? 0) + (has ? TITLE_AFTER_BUTTON : 0);
		title.alignNow();
	}

	/** Sets the way back, and other goods than the prefab's. */
	initData(
		closeCallback: () => void,
		types: readonly number[] = this.goods,
	): void {
		this.closeCallback = closeCallback;
		this.show(types);
	}

	/** Shows the types from the last to the first. */
	set resTypeAry(types: readonly (number | string)[]) {
		this.show(types.map(Number).reverse());
	}

	setGetBtnEnabel(flag: boolean): void {
		for (const item of this.items.values()) item.setTouchEnabel(flag);
	}

	private show(types: readonly number[]): void {
		if (types.join() === this.goods.join()) return;
		this.goods = types;
		for (const item of this.items.values()) item.node.destroy();
		this.items.clear();
		this.refresh();
	}

	private readonly refresh = () => {
		if (!this.started || !this._headItemPrefab) return;
		for (const type of this.goods) {
			const known = this.items.get(type);
			if (known) known.updateResVal();
			else this.addItem(type, this._headItemPrefab);
		}
	};

	private addItem(type: number, prefab: Element): void {
		const node = instantiate(prefab);
		const item = node.get(CommonHeadItem);
		if (!item) return;
		this.node.need("item_layout").addChild(node);
		this.items.set(type, item);
		item.initData(type);
	}
}
