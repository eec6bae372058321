/*
 * Works out the cap on military orders from the lord's skills, and ties node names of the lord's
 * bar to what a tap does. A tap opens a view or a tab, hands over to the purchase of orders, or
 * shows one shared warning.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { ORDERS_SKILL, ordersKept } from "#rules/campaignRules";
import { lang } from "#static_data/lang";
import { CommonLogic } from "#utils/CommonLogic";
import { sum } from "#utils/sum";
import { openTab, openView, warn } from "#utils/ui";

/** The most military orders that the role keeps. */
export function mostOrders(): number {
	// Without master info the list is empty, so ordersKept gets a sum over nothing instead of the
	// call failing. Points below 0 count as 0, so they can't lower the cap.
	const skills = app.role.master.masterInfo?.skill_info_ary ?? [];
	return ordersKept(
		sum(
			skills.filter(({ effect_type }) => effect_type === ORDERS_SKILL),
			({ point }) => Math.max(0, point),
		),
	);
}

const warnUnopened = () => warn(lang("button.unstart"));

/** What the controls of the lord's bar do, by the names of their nodes. */
export const lordWays: Readonly<Record<string, () => void>> = {
	player_icon_node: () => openView(V.ROLE_ATTR_VIEW),
	vip_level_btn: () => openView(V.PAY_VIEW),
	fight_force_btn: () => openView(V.RANK_POWER_VIEW),
	email_btn: () => openView(V.ALL_MAIL_VIEW),
	achievement_btn: () => openTab(MOUDLE_TYPE.MOUDLE_ACHIEVEMENT),
	rank_btn: () => openTab(MOUDLE_TYPE.MODULE_RANK),
	activity_btn: () => openTab(MOUDLE_TYPE.MODULE_ACTIVITY),
	// The second argument tells the view which goods the player wants more of.
	money_btn: () => openView(V.RES_WAY_VIEW, Kind.COIN),
	geste_btn: () => openView(V.RES_WAY_VIEW, Kind.MILITARY),
	military_node: () => CommonLogic.instance.buyOrder(),
	help_btn: warnUnopened,
	active_btn: warnUnopened,
};
