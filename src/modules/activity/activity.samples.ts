/*
 * Maps sample names to functions that each bring one view to the screen in a state worth looking
 * at. The activity windows share one helper that opens the window and selects a type, while the
 * pop-ups are opened directly with their arguments. Some samples first send a request or change
 * the role's data, so that order matters within them.
 */
import { LaternEnum } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { ActivityReward } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { openView } from "#utils/ui";
import { ActivityWindow } from "./ActivityWindow";

type Window = typeof V.COMMON_ACTIVITY_VIEW | typeof V.COLORFUL_ACTIVITY_VIEW;

/**
 * The outer call only fixes the window and the type; nothing opens until the returned function
 * runs. The view may not be there right after openView, so it is awaited. The instanceof check
 * gives access to changeActivity, which ignores a type that is over or already selected.
 */
const panel = (id: Window, type: number) => async () => {
	openView(id);
	const view = await until(() => app.ui.getView(id));
	if (view instanceof ActivityWindow) view.changeActivity(type);
};

const common = (type: number) => panel(V.COMMON_ACTIVITY_VIEW, type);
const colourful = (type: number) => panel(V.COLORFUL_ACTIVITY_VIEW, type);

/**
 * A function, so that the role's data is read when a sample runs and not when this module loads.
 */
const stars = () => app.role.activity.sevenStarBox;

/**
 * With satisfies the entries are checked against Samples while the object keeps its exact keys.
 */
export default {
	"COMMON_ACTIVITY_VIEW.festival": common(ACTIVITY_TYPE.FESTIVAL),
	"COMMON_ACTIVITY_VIEW.level": common(ACTIVITY_TYPE.MAIN_CITY_LEVEL),
	"COMMON_ACTIVITY_VIEW.login": common(ACTIVITY_TYPE.LOGIN_REWARD),
	"COMMON_ACTIVITY_VIEW.discounts": common(ACTIVITY_TYPE.DISCOUNTS),
	"COMMON_ACTIVITY_VIEW.spending": common(ACTIVITY_TYPE.CONSUME_NEW),
	"COMMON_ACTIVITY_VIEW.tower": common(ACTIVITY_TYPE.TOWER_RANK),
	"COMMON_ACTIVITY_VIEW.exchange": common(ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW),
	"COMMON_ACTIVITY_VIEW.drops": common(ACTIVITY_TYPE.EX_DROP),
	"COMMON_ACTIVITY_VIEW.generals": common(ACTIVITY_TYPE.EPIPHANY),
	"COMMON_ACTIVITY_VIEW.decompose": common(
		ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT,
	),
	"COLORFUL_ACTIVITY_VIEW.daily": colourful(ACTIVITY_TYPE.DAILYRECHARGE),
	"COLORFUL_ACTIVITY_VIEW.rebels": colourful(ACTIVITY_TYPE.SUPPRESS),
	"COLORFUL_ACTIVITY_VIEW.market": colourful(ACTIVITY_TYPE.REBATE_SHOP),
	"COLORFUL_ACTIVITY_VIEW.successive": colourful(
		ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW,
	),
	"COLORFUL_ACTIVITY_VIEW.wheel": async () => {
		const turn = () =>
			send(P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, { giftTicket: "TURN" });
		const type = ACTIVITY_TYPE.SEVENSTAR_SPIN;
		turn();
		// The window opens only once the activity's rules are in the cache, so the panel has them
		// at its first drawing.
		await until(() => app.role.activity.getActivityInfo(type));
		await colourful(type)();
		// The same request goes out a second time when the window ends. The view is looked up
		// again because the helper returns nothing, and it may be gone by now.
		app.ui.getView(V.COLORFUL_ACTIVITY_VIEW)?.atEnd(turn);
	},
	"COLORFUL_ACTIVITY_VIEW.boat": colourful(ACTIVITY_TYPE.CHEATING_BOAT),
	"COLORFUL_ACTIVITY_VIEW.sacrifice": colourful(ACTIVITY_TYPE.SACRIFICE),
	"COLORFUL_ACTIVITY_VIEW.lanterns": () => {
		// The choice is sent before the window opens, but no answer is awaited.
		send(P.C_2_S_LATERN_SELECT, {
			wish_type: LaternEnum.ORDINARY,
			reward_index: 2,
		});
		return colourful(ACTIVITY_TYPE.LATERN)();
	},
	BORROW_ARROW_EXCHANGE_VIEW: () => {
		// Enough for some of the goods, but not for all.
		app.role.borrowArrow.intergate = 680;
		openView(V.BORROW_ARROW_EXCHANGE_VIEW);
	},
	LATERN_SELECT_VIEW: () => {
		const rules = app.role.activity.getActivityInfo<{
			ordinary: ActivityReward[];
		}>(ACTIVITY_TYPE.LATERN);
		openView(V.LATERN_SELECT_VIEW, needed(rules).ordinary, LaternEnum.ORDINARY);
	},
	// The 1 after the rewards is the index they were taken from, so both must change together.
	SEVENSTAR_CHANGE_VIEW: () =>
		openView(
			V.SEVENSTAR_CHANGE_VIEW,
			needed(stars().rewardList[1]),
			1,
			[],
			() => {},
		),
	SEVENSTAR_BOX_DESC_VIEW: () => {
		const { startTime, endTime } = needed(
			app.role.activity.getActivityTotalData(stars().variant),
		);
		openView(
			V.SEVENSTAR_BOX_DESC_VIEW,
			startTime,
			endTime,
			needed(stars().activityInfo).expend_num,
		);
	},
	SEVENSTAR_SAVE_VIEW: () => {
		const { rewardList, rewardHintsList } = stars();
		// The lines go onto the role's own list, not a copy, and must be there before the view
		// opens. Groups of 2 and 3 rewards are flattened into 5 lines.
		rewardHintsList.push(
			...rewardList.flat().map((info) => `获得${goodsText(info)}。\n`),
		);
		openView(V.SEVENSTAR_SAVE_VIEW);
	},
	SEVENSTAR_GET_KEY_PANEL: () =>
		openView(V.SEVENSTAR_GET_KEY_PANEL, {
			maxVal: 99,
			baseGold: 10,
			addGold: 1,
			maxGold: 50,
			curBuyTimes: 0,
		}),
	PATFACE_VIEW: () =>
		openView(V.PATFACE_VIEW, 1, {
			imgId: "images/patface/star_box.png",
		}),
	"SECRET_BUSINESSMAN_VIEW.stones": () =>
		openView(V.SECRET_BUSINESSMAN_VIEW, 2),
	EXCHANGE_VIEW: () =>
		openView(
			V.EXCHANGE_VIEW,
			needed(app.staticData.businessExchange.data.Materials?.[1]),
			false,
		),
} satisfies Samples;
