/*
 * Hosts the panels of a family of activities in one window. `COMMON` says which types belong here,
 * and a table gives each type its prefab and its component. The base class drives the work, while
 * the overrides supply the types to list, the prefab to use and the component to add to it. A type
 * has to be in `COMMON` to be shown, and in the table to have a prefab.
 */
import { COMMON } from "#cache/activity/visibility";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { ComponentClass, SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { ActivityPanel } from "#modules/activity/ActivityPanel";
import { ActivityWindow } from "#modules/activity/ActivityWindow";
import { DecomposeActivityView } from "./DecomposeActivityView";
import { DiscountActivityView } from "./DiscountActivityView";
import { EpiphanyActivityView } from "./EpiphanyActivityView";
import { ExchangeActivityView } from "./ExchangeActivityView";
import { LevelUpActivityView } from "./LevelUpActivityView";
import { LoginActivityView } from "./LoginActivityView";
import { PayActivityView } from "./PayActivityView";
import { RulesActivityView } from "./RulesActivityView";
import { TowerActivityView } from "./TowerActivityView";

/**
 * Many types share one of these two prefabs, so the component added to it is what tells their
 * panels apart.
 */
const LIST = V.COMMON_ACTIVITY_DEFAULT_CONTENT;
const GRID = V.COMMON_ACTIVITY_GRID_CONTENT;

/** The prefab and the component of each activity's panel. */
const ACTIVITY_MOUDLE_DIC: Readonly<
	Record<
		number,
		readonly [prefab: string, panel: ComponentClass<ActivityPanel>]
	>
> = {
	[ACTIVITY_TYPE.ACCUMULATE]: [LIST, PayActivityView],
	[ACTIVITY_TYPE.FESTIVAL]: [LIST, RulesActivityView],
	[ACTIVITY_TYPE.MAIN_CITY_LEVEL]: [LIST, LevelUpActivityView],
	[ACTIVITY_TYPE.LOGIN_REWARD]: [LIST, LoginActivityView],
	[ACTIVITY_TYPE.TOWER_RANK]: [LIST, TowerActivityView],
	[ACTIVITY_TYPE.DISCOUNTS]: [GRID, DiscountActivityView],
	[ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW]: [LIST, ExchangeActivityView],
	[ACTIVITY_TYPE.CONSUME_NEW]: [LIST, RulesActivityView],
	[ACTIVITY_TYPE.EX_DROP]: [LIST, RulesActivityView],
	[ACTIVITY_TYPE.PAY]: [LIST, RulesActivityView],
	[ACTIVITY_TYPE.EPIPHANY]: [LIST, EpiphanyActivityView],
	[ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT]: [GRID, DecomposeActivityView],
	[ACTIVITY_TYPE.TIMING_SALARY]: [LIST, RulesActivityView],
};

/**
 * Types that are left out while the role can't pay.
 */
const PAID: readonly number[] = [ACTIVITY_TYPE.ACCUMULATE, ACTIVITY_TYPE.PAY];

/** The window of the activities that are lists of goals and offers. */
export class CommonActivityView extends ActivityWindow {
	static readonly SHOW_ACTIVITIES = COMMON;

	override onLoad(): void {
		// Both prefabs are requested whichever activity is opened first, and before the base class
		// does its own loading.
		for (const prefab of [LIST, GRID]) this.load(prefab);
		super.onLoad();
	}

	override changeActivity(type: number): void {
		// A type from outside the list is only logged, and the window stays as it is.
		if (COMMON.includes(type)) super.changeActivity(type);
		else console.error("活动不存在");
	}

	protected override listed(): number[] {
		const { activity, pay } = app.role;
		// Keeps the order of `COMMON`. A type must be running and its day value must not be
		// negative: -1 drops it, while missing information counts as 0 and keeps it. Those in
		// `PAID` also need payment to be possible.
		return CommonActivityView.SHOW_ACTIVITIES.filter(
			(type) =>
				activity.isRunning(type) &&
				(activity.getActivityDayInfo(type)?.value ?? 0) >= 0 &&
				(pay.getCanPay() || !PAID.includes(type)),
		);
	}

	protected override prefabOf(type: number): string | undefined {
		// A type without an entry gives `undefined`, and the base class has to cope with that.
		return ACTIVITY_MOUDLE_DIC[type]?.[0];
	}

	protected override panelOf(node: SceneNode, type: number): ActivityPanel {
		// Unlike the prefab, the component has a fallback, the panel for plain rules.
		return node.add(ACTIVITY_MOUDLE_DIC[type]?.[1] ?? RulesActivityView);
	}
}
