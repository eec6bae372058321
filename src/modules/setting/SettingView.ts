/*
 * Builds a popup with a button for each group on offer and a place for one panel at a time. Once
 * started it chooses the first button; that and later clicks end in onGroupChoose, which moves the
 * highlight, creates the group's panel on first use and switches the others off. Panels stay in
 * the map once they are made, so coming back to a group shows the same panel again.
 */
import { SettingGroupEnum } from "#core/enum/SettingEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { changeAccount, chooseServer } from "./accountActions";
import { type SettingGroup, SettingGroupView } from "./SettingGroupView";

const GROUPS: readonly SettingGroup[] = [
	{ id: SettingGroupEnum.ACCOUNT, name: "setting.group.text1" },
	{ id: SettingGroupEnum.AUDIO, name: "setting.group.text2" },
	{ id: SettingGroupEnum.CONSUME, name: "setting.group.text3" },
	{ id: SettingGroupEnum.OTHER, name: "setting.group.text4" },
];
/** Milliseconds between two changes of the group. */
const PAUSE = 2;

/** The player's settings: groups at the left, the chosen one's panel at the right. */
export class SettingView extends PopView {
	/** Prefab of a group's button. */
	_groupButton: Element | null = null;
	/** Prefabs of the panels, by `SettingGroupEnum`. */
	_panels: readonly Element[] = [];

	private readonly buttons: SettingGroupView[] = [];
	private readonly panels = new Map<SettingGroupEnum, SceneNode>();
	/**
	 * Minus infinity lets the first choice through, whatever the clock shows.
	 */
	private changedAt = Number.NEGATIVE_INFINITY;

	override onLoad(): void {
		const version = this.node.part("bg/version", Label);
		version.node.active = runtime.isNative;
		version.text = app.hotUpdate?.currentVersion ?? "";
		this.node.need("bg/ways").active = app.server.isOwnPage;
		this.node.part("bg/ways/btn_server", Button).onClick(chooseServer);
		this.node.part("bg/ways/btn_account", Button).onClick(changeAccount);
	}

	override start(): void {
		this.centerView();
		// A browser page outside the small endpoint gets no account group, so there the audio
		// group is the first one and the one opened at the start.
		const isPage = runtime.isBrowser && !app.server.isSmallEndpoint;
		for (const group of GROUPS)
			if (!isPage || group.id !== SettingGroupEnum.ACCOUNT) this.offer(group);
		// Takes the same way as a tap, so highlight, panel and time of change are set together.
		// Without a button nothing is chosen.
		this.buttons[0]?.onClick();
	}

	/** Shows the panel of the button's group. False when the last change was only just now. */
	onGroupChoose(chosen: SettingGroupView): boolean {
		// After a change at 100, choices are refused until the clock shows 102. A refusal comes
		// before anything is touched, so button and panel still belong together.
		if (clock.now < this.changedAt + PAUSE) return false;
		this.changedAt = clock.now;
		for (const button of this.buttons) button.isChosen = button === chosen;
		const { id } = chosen.info;
		if (!this.panels.has(id)) this.addPanel(id);
		for (const [group, panel] of this.panels) panel.active = group === id;
		return true;
	}

	private offer(group: SettingGroup): void {
		if (!this._groupButton) return;
		const node = instantiate(this._groupButton);
		node.label = `group${group.id}`;
		const button = node.get(SettingGroupView);
		if (!button) return;
		button.init(this, group);
		this.buttons.push(button);
		this.node.need("bg/groups").addChild(node);
	}

	private addPanel(id: SettingGroupEnum): void {
		const prefab = this._panels[id];
		// Without a prefab nothing is remembered: the other panels are still switched off, and the
		// next choice of this group tries again.
		if (!prefab) return;
		const panel = instantiate(prefab);
		this.panels.set(id, panel);
		this.node.need("bg/panel").addChild(panel);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.SETTING_VIEW]: SettingView;
	}
}
