/*
 * Decides which activities the window lists and which prefab belongs to each. On loading it
 * fetches the prefabs of the listed types ahead of time, except those kept for selection, and has
 * the red point of each type checked. After that a timer gives the visible panels their tick.
 * ActivityWindow calls the three overrides; a new activity needs an entry in PANELS and a prefab
 * whose root holds an ActivityPanel.
 */
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { ActivityPanel } from "#modules/activity/ActivityPanel";
import { ActivityWindow } from "#modules/activity/ActivityWindow";

/** The prefab of each activity; its root holds an `ActivityPanel`. */
const PANELS: Readonly<Record<number, string>> = {
	[ACTIVITY_TYPE.SEVENSTAR_BOX]: V.SEVENSTAR_BOX_PANEL,
	[ACTIVITY_TYPE.SEVENSTAR_SPIN]: V.SEVENSTAR_TURN_PANEL,
	[ACTIVITY_TYPE.SUPPRESS]: V.SUPPRESS_REBEL_PANEL,
	[ACTIVITY_TYPE.KIT]: V.SILK_BAG_PANEL,
	[ACTIVITY_TYPE.REBATE_SHOP]: V.MARKET_PANEL,
	[ACTIVITY_TYPE.DAILYRECHARGE]: V.EVERY_DAY_ACTIVITY,
	[ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW]: V.SUCCESSION_PAY_ACTIVITY,
	[ACTIVITY_TYPE.CHEATING_BOAT]: V.BORROW_ARROW_PANEL,
	[ACTIVITY_TYPE.SACRIFICE]: V.SACRIFICE_ACTIVITY,
	[ACTIVITY_TYPE.INVEST_MONEY]: V.INVEST_MONEY_VIEW,
	[ACTIVITY_TYPE.LATERN]: V.LATERN_VIEW,
};

/** Their panels are loaded only when they are selected. */
const ON_DEMAND: readonly number[] = [
	ACTIVITY_TYPE.SACRIFICE,
	ACTIVITY_TYPE.INVEST_MONEY,
	ACTIVITY_TYPE.LATERN,
];

/**
 * The KIT activity gets its panel on these platforms and no others.
 */
const KIT_CHANNELS: readonly string[] = [
	ChannelEnum.DOVI,
	ChannelEnum.DOVI_TEST_IOS,
];

/** The window of the activities that are games and shops of their own. */
export class ColorfulActivityUI extends ActivityWindow {
	override onLoad(): void {
		super.onLoad();
		for (const type of this.listed()) {
			if (!ON_DEMAND.includes(type)) this.load(this.prefabOf(type));
			app.role.activity.emitCheckPoint(type);
		}
		// Hidden panels are passed over, and doSchedule is optional, so a panel without a clock
		// need not have one.
		this.schedule(() => {
			for (const panel of this.panels.values())
				if (panel.node.active) panel.doSchedule?.(1);
		}, 1);
	}

	protected override listed(): number[] {
		const { activity } = app.role;
		return activity.openActivitys.filter(
			(type) =>
				activity.isRunning(type) &&
				(type === ACTIVITY_TYPE.SACRIFICE ||
					activity.checkActivityIsShow(type)),
		);
	}

	protected override prefabOf(type: number): string | undefined {
		// The channel matters for KIT alone. The result is undefined there on a foreign channel,
		// and also for a type that PANELS does not know.
		const isSold =
			type !== ACTIVITY_TYPE.KIT || KIT_CHANNELS.includes(app.server.platform);
		return isSold ? PANELS[type] : undefined;
	}

	protected override panelOf(node: SceneNode, type: number): ActivityPanel {
		const panel = node.get(ActivityPanel);
		// Fails at once with the type in the message, as the window could do nothing with a prefab
		// that has no panel at its root.
		if (!panel) throw new Error(`the prefab of activity ${type} has no panel`);
		return panel;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COLORFUL_ACTIVITY_VIEW]: ColorfulActivityUI;
	}
}
