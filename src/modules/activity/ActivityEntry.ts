/*
 * Fills one row of an activity window's list with its name, icon and tap handler, and keeps its
 * red point current. The window calls initData right after making the row, then showSel at a
 * selection and mark once a second. These rely on the type that initData stores, so it must run
 * first.
 */
import { hasReward } from "#cache/activity/goals";
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";

/** An activity in the list of an activity window. */
export class ActivityEntry extends Component {
	/** The activity's type. */
	ident = 0;

	initData(type: number, onSelect: (type: number) => void): void {
		this.ident = type;
		this.node.label = `activity${type}`;
		this.node.part("name", Label).text =
			app.role.activity.getActivityDayInfo(type)?.activityName ?? "";
		this.node.part("icon", Sprite).path = `ui/activity/icon_${type}`;
		this.node.ensure(Button).onClick(() => onSelect(type));
		// Hearing the event moves the red point at once instead of at the window's next pass.
		listen(this, EventEnum.ACTIVITY_POINT_CHECK, () => this.mark());
		this.mark();
	}

	/** A red point tells that something can be done or taken there. */
	mark(): void {
		// Either source is enough; hasReward is asked only when the first check finds nothing.
		this.node.need("red_point").active =
			app.role.activity.checkShowActivityHint(this.ident) ||
			hasReward(this.ident);
	}

	showSel(isSelected: boolean): void {
		this.node.ensure(RowFrame).isChosen = isSelected;
		this.node.part("name", Label).color = isSelected
			? colors.title
			: colors.body;
	}
}
