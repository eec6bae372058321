import { tellActivityOver } from "#cache/activity/endedActivities";
import { isClosed } from "#core/config/closedScreens";
import { onNewDay, onRise } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { report } from "#engine/fault";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { ScrollView } from "#engine/ScrollView";
import { app } from "#framework/app";
import { ActivityEntry } from "./ActivityEntry";
import type { ActivityPanel } from "./ActivityPanel";
import { watchRules } from "./watchRules";

/** A list of activities on the left, and the panel of the selected one on the right. */
export abstract class ActivityWindow extends ViewBase {
	/** Prefab of one entry of the list. */
	entry!: Element;

	protected readonly panels = new Map<number, ActivityPanel>();
	private selected = -1;
	private shown: readonly number[] = [];
	private hasSameRules = () => true;

	/** The types in the list, in their order. */
	protected abstract listed(): number[];
	/** The view id of the type's panel, if it has one. */
	protected abstract prefabOf(type: number): string | undefined;
	/** The panel component of a node that was just made for the type. */
	protected abstract panelOf(node: SceneNode, type: number): ActivityPanel;

	override onLoad(): void {
		this.fill(this.listed());
		// Activities begin and end without a word.
		this.schedule(() => this.follow(), 1);
		onNewDay(this, () => this.redraw());
		// Rewards and offers depend on the role's levels.
		onRise(this, () => this.redraw());
	}

	/** Selects an activity. */
	changeActivity(type: number): void {
		if (type === this.selected || app.role.activity.isOver(type)) return;
		this.selected = type;
		this.hasSameRules = watchRules(type);
		for (const { node } of this.panels.values()) node.active = false;
		this.list.get(Layout)?.updateNow();
		for (const entry of this.list.all(ActivityEntry)) {
			entry.showSel(entry.ident === type);
			if (entry.ident === type) this.scroll.scrollToShow(entry.node);
		}
		this.showClosed(false);
		this.load(this.prefabOf(type), (prefab) => {
			if (type !== this.selected) return;
			if (prefab) this.showPanel(type, prefab);
			else this.showClosed(true);
		});
	}

	/** Whether the panel of this type is on the screen. */
	checkPanelActive(type: number): boolean {
		const panel = this.panels.get(type);
		return panel?.isValid === true && panel.node.active;
	}

	/** Loads a prefab and keeps it until the window closes. */
	protected load(
		path: string | undefined,
		take?: (prefab: Element | null) => void,
	): void {
		if (!path || isClosed(path)) {
			take?.(null);
			return;
		}
		resources.load(path, "prefab", (_error, prefab) => {
			const release = () => prefab && resources.release(path, "prefab");
			if (!this.isValid) release();
			else {
				this.atEnd(release);
				take?.(prefab ?? null);
			}
		});
	}

	private get scroll(): ScrollView {
		return this.node.part("screen/body/left/itemScroll", ScrollView);
	}

	private get list(): SceneNode {
		return this.scroll.content;
	}

	private fill(types: readonly number[]): void {
		const isOver = !app.role.activity.isRunning(this.selected);
		if (isOver && this.shown.includes(this.selected)) tellActivityOver();
		this.shown = types;
		this.list.clear();
		for (const type of types)
			this.list
				.addChild(instantiate(this.entry))
				.ensure(ActivityEntry)
				.initData(type, () => this.changeActivity(type));
		const selected = types.includes(this.selected) ? this.selected : types[0];
		this.selected = -1;
		if (selected !== undefined) this.changeActivity(selected);
		else {
			for (const { node } of this.panels.values()) node.active = false;
			this.showClosed(true);
		}
	}

	/** Keeps the list and the selected panel as the activities are now. */
	private follow(): void {
		const types = this.listed();
		if (types.join() !== this.shown.join()) this.fill(types);
		else if (!this.hasSameRules()) this.redraw();
		for (const entry of this.list.all(ActivityEntry)) entry.mark();
	}

	private redraw(): void {
		const { selected } = this;
		this.selected = -1;
		if (selected >= 0) this.changeActivity(selected);
	}

	private showPanel(type: number, prefab: Element): void {
		const right = this.node.need("screen/body/rightView");
		const panel =
			this.panels.get(type) ??
			this.panelOf(right.addChild(instantiate(prefab)), type);
		this.panels.set(type, panel);
		panel.node.label = `panel${type}`;
		panel.node.active = true;
		try {
			panel.initData(type);
		} catch (error) {
			report(`show activity ${type}`, error);
			panel.node.active = false;
			this.showClosed(true);
		}
	}

	private showClosed(isShown: boolean): void {
		this.node.need("screen/body/closed").active = isShown;
	}
}
