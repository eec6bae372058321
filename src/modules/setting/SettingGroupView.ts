/*
 * A button that stands for one group of settings. It passes a click on to the settings view, which
 * may refuse the change and otherwise sets the highlight of the buttons itself.
 */
import type { SettingGroupEnum } from "#core/enum/SettingEnum";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { lang } from "#static_data/lang";
import type { SettingView } from "./SettingView";

export interface SettingGroup {
	readonly id: SettingGroupEnum;
	/** Key of its text. */
	readonly name: string;
}

/** A group's button at the left of the settings. */
export class SettingGroupView extends Component {
	info!: SettingGroup;
	private view!: SettingView;

	/**
	 * Has to run before a click or a look at the info, since neither field has a value until then.
	 */
	init(view: SettingView, info: SettingGroup): void {
		this.view = view;
		this.info = info;
		this.node.part("name", Label).text = lang(info.name);
		this.node.get(Button)?.onClick(() => this.onClick());
	}

	onClick(): void {
		this.view.onGroupChoose(this);
	}

	set isChosen(isChosen: boolean) {
		this.node.part("ground", RowFrame).isChosen = isChosen;
	}
}
