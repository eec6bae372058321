/*
 * Closes the windows that belong to activities which are over and warns the player about it once.
 * `WINDOWS` ties groups of activity types to the window ids that depend on them. `closeEnded`
 * picks the groups that have ended, reduces their ids to those now open, hides these and then
 * shows the notice, which `tellActivityOver` also offers to other modules.
 */
import type { Activity } from "#cache/Activity";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { isOpen, warn } from "#utils/ui";

/** Windows that are about certain activities alone. */
const WINDOWS: readonly {
	readonly types: readonly number[];
	readonly ids: readonly string[];
}[] = [
	{ types: [ACTIVITY_TYPE.NEW_SIGN], ids: [V.SIGN_IN] },
	{
		types: [ACTIVITY_TYPE.LOGIN],
		ids: [V.LOGIN_REWARD_VIEW, V.LOGIN_REWARD_DETAIL_VIEW],
	},
	{
		types: [ACTIVITY_TYPE.HONGBAO],
		ids: [V.RED_BAG_POP_VIEW, V.RED_BAG_DESC_VIEW],
	},
	{
		types: [ACTIVITY_TYPE.EIGHT_MATRIX],
		ids: [
			V.EIGHT_MATRIX_VIEW,
			V.EIGHT_MATRIX_REWARD_VIEW,
			V.EIGHT_MATRIX_DESC_VIEW,
		],
	},
	{
		types: [ACTIVITY_TYPE.PASSPORT],
		ids: [
			V.EMPEROR_EDICT_VIEW,
			V.EMPEROR_EDICT_ADVANCE_VIEW,
			V.EMPEROR_EDICT_BUYLV_VIEW,
			V.EMPEROR_EDICT_PREVIEW_VIEW,
		],
	},
	{ types: [ACTIVITY_TYPE.FIRST_CHARGE], ids: [V.RECHARGE_GIFT_VIEW] },
	{
		types: [ACTIVITY_TYPE.SEVENSTAR_LOGIN],
		ids: [V.SEVEN_DAY_REWARD_NEW_VIEW],
	},
	{ types: [ACTIVITY_TYPE.LATERN], ids: [V.LATERN_SELECT_VIEW] },
	{
		types: [ACTIVITY_TYPE.SEVENSTAR_BOX, ACTIVITY_TYPE.SEVENSTAR_SPIN],
		ids: [
			V.SEVENSTAR_GET_KEY_PANEL,
			V.SEVENSTAR_CHANGE_VIEW,
			V.SEVENSTAR_BOX_DESC_VIEW,
		],
	},
	{
		types: [ACTIVITY_TYPE.CHEATING_BOAT],
		ids: [
			V.BORROW_ARROW_EXCHANGE_VIEW,
			V.BORROW_ARROW_NOTICE_VIEW,
			V.BORROW_ARROW_RANK_VIEW,
		],
	},
	{
		types: [ACTIVITY_TYPE.SACRIFICE],
		ids: [
			V.SACRIFICE_DONATE_VIEW,
			V.SACRIFICE_ONE_KEY_EXCHANGE_VIEW,
			V.SACRIFICE_EXCHANGE_VIEW,
			V.SACRIFICE_RANK_VIEW,
			V.SACRIFICE_DESC_VIEW,
		],
	},
];

/** Closes the windows of activities that have ended, and says so. */
export function closeEnded(activity: Activity): void {
	const open = WINDOWS.filter(({ types }) => {
		const known = types.filter((type) => activity.getActivityDayInfo(type));
		// Types without day info don't count, and a group with none known is left alone: `every`
		// on an empty list would be true and close its windows. With two known types both must be
		// over, so the windows shared by SEVENSTAR_BOX and SEVENSTAR_SPIN stay while either still
		// runs.
		return known.length && known.every((type) => activity.isOver(type));
	})
		.flatMap(({ ids }) => ids)
		.filter(isOpen);
	for (const id of open) app.ui.hide(id);
	// One notice however many windows were closed, and none when nothing was open.
	if (open.length) tellActivityOver();
}

export const tellActivityOver = (): void =>
	warn(lang("allactivity.activityover"));
