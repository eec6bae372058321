import { CommonConfig } from "#core/config/CommonConfig";
import { isClosed } from "#core/config/closedScreens";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen, onRise } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import { CommonHeadView } from "./CommonHeadView";
import { TabButton } from "./TabButton";

/** Most tabs of a window. */
const BTN_NUM = 10;
/** A second choice within this time is taken for a slip of the finger. */
const CHOICE_PAUSE = 300;
const LOAD_AFTER_FRAMES = 2;

/** Tabs that a server stage opens. */
const GATES = new Map<number, SUPREMACY_FUNTION_TYPE>([
	[MOUDLE_TYPE.MOUDLE_HARD_ACHIEVEMENT, SUPREMACY_FUNTION_TYPE.HARD_INSTANCE],
	[MOUDLE_TYPE.MODULE_EQUIP_REBUILD, SUPREMACY_FUNTION_TYPE.REBUILD],
]);

/** A view that shows several pages of one group by itself. */
interface PagedView extends ViewBase {
	_onBtnClick(page: number): void;
}

const isPaged = (view: ViewBase): view is PagedView => "_onBtnClick" in view;

/** A window whose tabs are the views of one group of the menu; most features are such tabs. */
export class CommonView extends ViewBase {
	/** Prefab of a tab's button. */
	_tabPrefab: Element | null = null;
	/** Called with the menu id whenever a tab has been loaded and shown. */
	onLoadSubFinish: ((menuId: number) => void) | null = null;

	/** What the window was opened with, unless it was given other tabs since. */
	private askedId: number | string | undefined;
	private shownId = 0;
	private group = 0;
	private menuIds: readonly number[] = [];
	private tabParams: readonly unknown[] = [];
	private readonly buttons = new Map<number, TabButton>();
	private readonly views = new Map<number, ViewBase>();
	private readonly loading = new Set<number>();
	private chosenId = -1;
	private lastChoice = Number.NEGATIVE_INFINITY;

	override init(
		menuId: number | string,
		_group?: unknown,
		...tabParams: readonly unknown[]
	): void {
		console.log("CommonView", menuId);
		this.askedId = menuId;
		this.tabParams = tabParams;
		this.menuIds = menu().getMenus(menuId);
		this.group = menu().getGroupId(menuId);
		this.shownId = this.firstTab(Math.trunc(Number(menuId)));
	}

	/** Menu id of the tab on show. */
	get defaultId(): number {
		return this.shownId;
	}

	/** The group that the window shows. */
	get groupId(): number {
		return this.group;
	}

	override matches(menuId: unknown): boolean {
		return this.group === menu().getGroupId(Math.trunc(Number(menuId)));
	}

	override onLoad(): void {
		listen(
			this,
			EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE,
			({ menu_id, is_show }) =>
				this.buttons.get(menu_id)?.showRedPoint(is_show),
		);
		onRise(this, () => this.offerAnew());
		for (const event of [
			EventEnum.CROPS_PERSON_INFO_UPDATE,
			EventEnum.NEW_WORLD_LEGION_INFO_UPDATE,
		] as const)
			listen(this, event, () => this.offerAnew());
	}

	override start(): void {
		const { COIN, GOLD, FOOD } = Kind;
		this.head.initData(() => this.disposeSelf());
		this.head.resTypeAry = [COIN, GOLD, FOOD];
		this.head.title =
			menu().getMenuGroup(this.group)?.label ??
			menu().getMenuItemById(this.shownId)?.label ??
			"";
		this.buildTabs();
		this.choose(this.shownId);
	}

	override onDestroy(): void {
		for (const id of [...this.views.keys()]) this.drop(id);
	}

	/** Shows another of its tabs: the open window was asked for with that one. */
	turnTo(menuId: number): void {
		if (menuId !== this.chosenId && this.buttons.has(menuId)) this.open(menuId);
	}

	/** Shows other tabs in the open window. */
	updateHeadMenu(newDefaultId: number, menuIds: readonly number[]): void {
		for (const id of this.menuIds) if (!menuIds.includes(id)) this.drop(id);
		this.askedId = undefined;
		this.shownId = newDefaultId;
		this.menuIds = menuIds;
		this.buildTabs();
		this.choose(newDefaultId);
	}

	override disposeSelf(): void {
		console.log("commonview dispose--->", this.shownId);
		// A tab may belong to several windows, so its id would not always find this one.
		app.ui.hide(V.COMMON_VIEW, this.group);
		app.guide.doNextGuide(1);
	}

	/** The tab that was asked for, offered or not. An id that names only a group, or a closed tab, means the group's first one. */
	private firstTab(menuId: number): number {
		const group = menu().getMenuGroup(menuId);
		return !group || (group.hasType(menuId) && !isClosed(menuId))
			? menuId
			: this.usualTab(group.default);
	}

	private usualTab(usual: number): number {
		return this.menuIds.includes(usual) ? usual : (this.menuIds[0] ?? usual);
	}

	private get head(): CommonHeadView {
		return this.node.part("common_head_ui", CommonHeadView);
	}

	private get container(): SceneNode {
		return this.node.need("container");
	}

	private buildTabs(): void {
		for (const { node } of this.buttons.values()) node.destroy();
		this.buttons.clear();
		const row = this.node.need("btn_group/content");
		for (const id of this.offeredIds()) {
			if (!this._tabPrefab) return;
			const node = instantiate(this._tabPrefab);
			node.label = `btn_${this.buttons.size}`;
			row.addChild(node);
			const button = node.get(TabButton);
			if (!button) return;
			button.text = menu().getMenuItemById(id)?.label ?? "";
			button.isChosen = id === this.shownId;
			button.onClick(() => this.choose(id));
			this.buttons.set(id, button);
			events.emit(EventEnum.ON_COMMON_MENU_CREATE, id);
		}
	}

	/** A new level, a guild or a legion brings tabs to the open window, and takes them along when it is lost. */
	private offerAnew(): void {
		if (this.askedId === undefined) return;
		const before = this.menuIds;
		this.menuIds = menu().getMenus(this.askedId);
		if (String(before) === String(this.menuIds)) return;
		this.buildTabs();
		const isLost =
			before.includes(this.chosenId) && !this.menuIds.includes(this.chosenId);
		const group = menu().getMenuGroup(this.group);
		if (isLost && group) this.open(this.usualTab(group.default));
		for (const [id, button] of this.buttons)
			button.isChosen = id === this.chosenId;
	}

	private offeredIds(): readonly number[] {
		const { isInSeason } = app.role.newWorld;
		return this.menuIds
			.filter((id) => id !== CommonConfig.UNDERLINGS_PANEL || !isInSeason)
			.filter((id) => !isClosed(id))
			.slice(0, BTN_NUM);
	}

	private choose(id: number): void {
		if (clock.now - this.lastChoice < CHOICE_PAUSE) return;
		this.lastChoice = clock.now;
		this.open(id);
	}

	private open(id: number): void {
		const gate = GATES.get(id);
		if (gate !== undefined && !app.role.supremacy.isFunctionOpen(gate)) return;
		this.chosenId = id;
		for (const [other, button] of this.buttons) button.isChosen = other === id;
		if (this.views.has(id)) this.showTab(id);
		else scheduler.afterFrames(LOAD_AFTER_FRAMES, () => void this.load(id));
		const { resType } = menu().getMenuItemById(id) ?? {};
		if (resType) this.head.resTypeAry = resType.split(",");
	}

	/** Also for a tab that the player has left meanwhile: it waits, hidden, until it is chosen. */
	private async load(id: number): Promise<void> {
		const path = menu().getMenuItemPathById(id);
		if (!path) console.log("commonview 加载空路径   id =", id);
		if (!path || !this.isValid || this.loading.has(id)) return;
		console.log("commonview load prefab path:", path);
		this.loading.add(id);
		app.ui.showLoadingRing();
		try {
			const prefab = await resources.take(path, "prefab");
			const isWanted = id === this.chosenId || this.menuIds.includes(id);
			if (this.isValid && isWanted) this.addTab(id, prefab);
			else resources.release(path, "prefab");
		} catch (error) {
			report(`open tab ${path}`, error);
		} finally {
			this.loading.delete(id);
			if (!this.loading.size) app.ui.hideLoadingRing();
		}
	}

	private addTab(id: number, prefab: Element): void {
		const node = instantiate(prefab);
		const view = node.get(ViewBase);
		if (!view) throw new Error("the tab has no view");
		node.label = String(id);
		view.viewModule = menu().getMenuItemPathById(id);
		this.views.set(id, view);
		node.active = false;
		this.container.addChild(node);
		view.init?.(...(this.tabParams as never[]));
		if (id !== this.chosenId) return;
		this.showTab(id);
		this.onLoadSubFinish?.(id);
	}

	private showTab(id: number): void {
		for (const [other, { node }] of this.views) node.active = other === id;
		const view = this.views.get(id);
		const pages =
			menu().getMenuGroup(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK)?.menuIdList ?? [];
		if (view && isPaged(view) && pages.includes(id))
			view._onBtnClick(pages.indexOf(id) + 1);
		this.shownId = id;
	}

	private drop(id: number): void {
		const view = this.views.get(id);
		if (!view) return;
		this.views.delete(id);
		view.node.destroy();
		resources.release(menu().getMenuItemPathById(id), "prefab");
	}
}

const menu = () => app.staticData.mainCityDialogConfig;

declare module "#core/view/Views" {
	interface Views {
		[V.COMMON_VIEW]: CommonView;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** A tab of the common window stands; its menu id. */
		[EventEnum.ON_COMMON_MENU_CREATE]: number;
	}
}
