/*
 * Holds the rules by which the activity grid shows, marks, names and opens its buttons, one entry
 * for each button. The entries only answer questions and start actions; RightTopBarView calls them
 * and changes the nodes. Nearly all conditions are functions that read app.role, static data and
 * the server's clock at the time of the call, so nothing is stored here that could grow old. An
 * entry must name in on the events that change its answers, or the button waits for a tap, the
 * grid's return or a new day.
 */
import { EightTroops } from "#cache/EightTroops";
import { CommonConfig } from "#core/config/CommonConfig";
import { MATRIX_STATE } from "#core/enum/ActivityEnum";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { KingState } from "#core/enum/ChallengeEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import {
	ACTIVITY_TYPE,
	RechargeGiftEnum as Gift,
	RED_BAG_STATUS_TYPE as RedBag,
	REWARD_DIALOG_TYPE as Reward,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SEASON_LEVEL } from "#rules/seasonRules";
import { openTab, openView } from "#utils/ui";
import { survey } from "./survey";

/** How a button of the activity grid behaves. Answers of nothing leave what is there. */
export interface ActivityButton {
	/**
	 * False hides the button, while undefined, or no function at all, leaves it as it is.
	 */
	readonly shows?: () => boolean | undefined;
	/** Whether it stays, once shown, until the grid comes back or a new day begins. */
	readonly lingers?: () => boolean;
	readonly redPoint?: () => boolean | undefined;
	/** Its name, where that changes. */
	readonly text?: () => string;
	/** What a tap does; `refresh` shows or hides the button again later, as its rule tells by then. */
	readonly tap?: (refresh: () => void) => void;
	/** The only screen that it leads to; while that is closed, the button is hidden. */
	readonly leadsTo?: V;
	/** Events after which it is refreshed. */
	readonly on?: readonly EventEnum[];
	/** Its feature is kept from the eyes of those who review the app. */
	readonly isSecret?: true;
}

const FIND_KINDS = 14;

/** Events that may open or close what depends on the role's level. */
const LEVEL = [EventEnum.BUILD_LEVEL_UP, EventEnum.ON_KING_CHALLENGE_STATE];

/**
 * These helpers must be called inside the functions of a rule and not while the table is built,
 * since the role's data change later.
 */
const isLevel = (level: number) => app.role.level >= level;
const canPay = () => app.role.pay.getCanPay();
const dayOf = (type: number) => app.role.activity.getActivityDayInfo(type);
/**
 * A missing activity ends at 0, so runs takes it for over.
 */
const endOf = (type: number) => dayOf(type)?.endTime ?? 0;
/**
 * The end itself no longer counts: with an end time of 1000 the activity runs at 999 and not at
 * 1000. It can also be marked as over before that.
 */
const runs = (type: number) =>
	endOf(type) > clock.serverUTCTime && !app.role.activity.isOver(type);
const hasReward = (kind: number) =>
	Boolean(app.role.activity.getOnlineRewardIndexData(kind));

const copy = (type: number): ActivityButton => ({
	shows: () => runs(type) && isLevel(CommonConfig.ACTIVITY_COPY_OPEN_LEVEL),
	// The instance to enter comes from the activity's value, read at the tap; -1 stands in when
	// there is no activity.
	tap: () =>
		app.role.campaign.enterInstance(
			dayOf(type)?.value ?? -1,
			CampaignTypeEnum.ACTIVITY,
		),
	on: [...LEVEL, EventEnum.ACTIVITY_DAY],
});

const hasContest = (isLocal: boolean) =>
	app.role.competition.isOpen() && app.role.competition.isLocal === isLocal;

/** The button of a contest that has ended makes room for that of the other one. */
const competition = (isLocal: boolean): ActivityButton => ({
	shows: () => hasContest(isLocal),
	// When the local contest ends and none is open, hasContest(false) is false, so the local
	// button stays. Once the other contest opens, lingers turns false and shows decides, which
	// hides it.
	lingers: () => !hasContest(!isLocal),
	tap: () => openView(V.COMPETITION_VIEW),
	on: [...LEVEL, EventEnum.COMPETITION_ON_STATUS],
});

const hasVipReward = () => {
	const { vipLevel, charInfo } = app.role;
	// No character info counts as nothing drawn. At VIP level 3 with 2 drawn there is a reward;
	// with 3 drawn there is none. The same answer serves the button and its red point, so they
	// come and go together.
	const drawn = charInfo?.vip_reward_level ?? 0;
	return canPay() && vipLevel > 0 && drawn < vipLevel;
};

function canFindAny(): boolean {
	const { types } = app.staticData;
	// Kinds are numbered from 1, and the last one is included.
	for (let kind = 1; kind <= FIND_KINDS; kind++) {
		const row = types.getFindTypeDataByIdent(kind);
		// A kind without a row is passed over, and the role is asked only about kinds that its
		// level has reached. The first hit ends the search.
		if (row && isLevel(row.level) && app.role._isCouldFind(kind)) return true;
	}
	return false;
}

/** The gifts for the first recharges that can be taken, and those that can't; other states tell nothing. */
const RECHARGE_POINTS: Readonly<Record<number, boolean>> = {
	[Gift.UN_GIFT]: false,
	[Gift.FIRST_GIFT]: true,
	[Gift.FIRST_GIFT_REWARD]: false,
	[Gift.SUPER_GIFT]: true,
	[Gift.GIFT_FINISH]: false,
};

/**
 * A status that is not listed gives undefined, which leaves the button as it is.
 */
const RED_BAG_SHOWS: Readonly<Record<number, boolean>> = {
	[RedBag.NOT_OPEN]: false,
	[RedBag.OPEN_CANT_GET]: true,
	[RedBag.OPEN_CAN_GET]: true,
};

/**
 * The satisfies at the end checks each entry but keeps the exact keys, from which
 * ActivityButtonName is derived. A key must match a node's name in the grid, because the view
 * looks its button up by it.
 */
const rules = {
	btnLogin: {
		shows: () => app.role.activity.checkShowLoginReward(),
		tap: () => openView(V.LOGIN_REWARD_VIEW),
		on: [EventEnum.MENU_BTN_LOGIN_REWARD, EventEnum.ACTIVITY_DAY],
	},
	btnActive: {
		shows: () => isLevel(40),
		// Without the info this is NaN, which does not equal 1, so no point is shown. Number also
		// accepts the flag as text.
		redPoint: () => Number(app.role.vitailtyInfo?.needCheckin) === 1,
		tap: () => openTab(MOUDLE_TYPE.MODULE_VITALITY),
		on: [...LEVEL, EventEnum.MENU_GET_TIPS],
	},
	btnOffline: {
		shows: () => hasReward(Reward.OFFLINE),
		tap: () => openView(V.REWARD_DIALOG_VIEW, Reward.OFFLINE),
		on: [EventEnum.MENU_BTN_OFFLINE_REWARD],
	},
	btnAssistant: {
		shows: () => isLevel(CommonConfig.ASSISTANT_SHOW_LV),
		tap: () => openView(V.ASSISTANT_VIEW),
		on: LEVEL,
	},
	btnDaily: {
		shows: () => isLevel(CommonConfig.SMASH_OPEN_LEVEL),
		redPoint: () => app.role.dailyActivity.hasTotalRedPoint(),
		tap: () => openView(V.DAILY_ACTIVITY_VIEW),
		on: [...LEVEL, EventEnum.DAILY_ACTIVITY_UPDATE],
	},
	btnActivity: {
		shows: () => app.role.activity.checkShowActivityBtn(),
		tap: () => openView(V.COMMON_ACTIVITY_VIEW),
		on: [...LEVEL, EventEnum.ACTIVITY_DAY],
	},
	btnArena: {},
	btnKing: {
		// Both conditions can change on their own, and LEVEL holds an event for each of them.
		shows: () =>
			isLevel(CommonConfig.KING_CHALLENGE_OPEN_LEVEL) &&
			app.role.challenge.kingState === KingState.SHOW,
		tap: () => openView(V.CHALLENGE_NATION_VIEW),
		on: LEVEL,
	},
	btnLargress: {
		shows: () => app.role.nation.isShowLagress,
		tap: () => send(P.C_2_S_DRAW_LARGESS_REWARD, {}),
		on: [EventEnum.MENU_BTN_SHOW_LARGRESS],
	},
	cropsGift: {
		// There is no shows here, so a refresh keeps the present state unless the screen is
		// closed.
		tap: () => openView(V.CROPS_GIFT_VIEW),
		leadsTo: V.CROPS_GIFT_VIEW,
	},
	btnCompetition: competition(true),
	btnCompetitionKuafu: competition(false),
	btnColorfulActivity: {
		shows: () => app.role.activity.checkShowColorfulBtn(),
		redPoint: () => app.role.activity.checkShowActivityHintAll(),
		tap: () => openView(V.COLORFUL_ACTIVITY_VIEW),
		on: [EventEnum.ACTIVITY_DAY, EventEnum.ACTIVITY_POINT_CHECK],
	},
	btnRedBag: {
		// The table can answer undefined, so a button already shown stays through an unlisted
		// status.
		shows: () => RED_BAG_SHOWS[app.role.activity.redBagStatus],
		tap: () => openView(V.RED_BAG_POP_VIEW),
		on: [EventEnum.RED_BAG_STATUS_EVENT],
	},
	btnSignIn: {
		shows: () => runs(ACTIVITY_TYPE.NEW_SIGN),
		tap: () => openView(V.SIGN_IN),
		on: [EventEnum.ACTIVITY_DAY],
	},
	btnSevenDayReward: {
		shows: () => app.role.activity.checkShowOnceReward(),
		redPoint: () => {
			// With 7 days of rewards, 9 days of login and 7 drawn, the test is 7 < 7 and no point
			// is shown; with 6 drawn it is 6 < 7 and the point appears.
			const { getDayNum, loginDay } = app.role.activity;
			const days = app.staticData.onlineRewardJson.getAllSevenDayData();
			// Further days are counted, too, but bring nothing.
			return getDayNum < Math.min(loginDay, Object.keys(days).length);
		},
		tap: () => openView(V.SEVEN_DAY_REWARD_VIEW),
		on: [EventEnum.SEVEN_DAY_UPDATE],
		isSecret: true,
	},
	btnEmperorEdict: {
		shows: () => canPay() && runs(ACTIVITY_TYPE.PASSPORT),
		redPoint: () => app.role.emperorEdict.checkMainCityRedPoint(),
		tap: () => openView(V.EMPEROR_EDICT_VIEW),
		on: [EventEnum.ACTIVITY_DAY, EventEnum.PASSPORT_HAVE_CANGET],
	},
	btnSkillCopy: copy(ACTIVITY_TYPE.JINENGSHU_CAMPAIGN),
	btnNewWorld: {
		shows: () => isLevel(SEASON_LEVEL) && app.role.newWorld.isInSeason,
		// While no city reward is known this compares undefined with 0, so the point stays off.
		redPoint: () => app.role.newWorld.getCityReward?.is_draw === 0,
		tap: () => openView(V.NEW_WORLD_REWARD_POP_VIEW),
		on: [EventEnum.NEW_WORLD_GET_CITY_REWARD],
	},
	btnEightMatrix: {
		// A value of 0 is enough to show the button, which is why a missing activity falls back to
		// -1 and not to 0.
		shows: () =>
			canPay() && (dayOf(ACTIVITY_TYPE.EIGHT_MATRIX)?.value ?? -1) >= 0,
		redPoint: () =>
			canPay() &&
			app.role.activity.getEightMatrixInfo()?.drawState === MATRIX_STATE.TO_GET,
		tap: () => openView(V.EIGHT_MATRIX_VIEW),
		on: [EventEnum.ACTIVITY_DAY, EventEnum.ACTIVITY_EIGHT_MATRIX],
	},
	btnEightTroops: {
		// No events are listed, as RightTopBarView refreshes this button itself when the server's
		// entry message comes.
		shows: () => EightTroops.instance.isOpen(),
		tap: () => openView(V.EIGHTTROOPS_ENTER_VIEW),
	},
	btnSupremacy: {
		// A red point alone is enough, so what waits there can still be reached when the feature
		// is not open.
		shows: () =>
			app.role.supremacy.hasTotalRedPoint() || app.role.supremacy.isOpen(),
		redPoint: () => app.role.supremacy.hasTotalRedPoint(),
		tap: () => openTab(MOUDLE_TYPE.MODULE_SUPREMACY),
		on: [
			EventEnum.SUPREMACY_ON_LIST_INFO,
			EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE,
		],
		isSecret: true,
	},
	btnOnline: {
		shows: () => hasReward(Reward.ONLINE),
		tap: () => openView(V.REWARD_DIALOG_VIEW, Reward.ONLINE),
		on: [EventEnum.MENU_BTN_ONLINE_REWARD],
		isSecret: true,
	},
	btnCorpBattle: {
		// A key may remain with an empty list, so the lists are looked into rather than the map's
		// size.
		shows: () =>
			[...app.role.corpBattle.corpBattles.values()].some(
				(battles) => battles.length > 0,
			),
		tap: () => openView(V.CORP_BATTLE_CITY_VIEW),
		on: [EventEnum.CORP_BATTLE_STATE_UPDATE],
	},
	btnRechargeGift: {
		// The gift states are compared as numbers, so the offer shows only for states below
		// GIFT_FINISH. A state added to that enum has to keep to this order.
		shows: () =>
			(app.role.activity.getRechargeGift()?.endTime ?? 0) >
				clock.serverUTCTime &&
			app.role.activity.firstPayReward < Gift.GIFT_FINISH &&
			canPay(),
		// States outside the table leave the red point unchanged.
		redPoint: () => RECHARGE_POINTS[app.role.activity.firstPayReward],
		tap: () => openView(V.RECHARGE_GIFT_VIEW),
		on: [
			EventEnum.ACTIVITY_DAY,
			EventEnum.RECHARGE_GIFT_UPDATE,
			EventEnum.ACCOUNT_INFO_UPDATE,
		],
	},
	btnVipReward: {
		shows: hasVipReward,
		redPoint: hasVipReward,
		// The tap only sends the request. The server's answer reaches RightTopBarView, which hides
		// the button and announces the reward.
		tap: () => send(P.C_2_S_DRAW_VIP_REWARD, {}),
		on: [EventEnum.ACCOUNT_INFO_UPDATE],
	},
	btnCompensation: {
		// Here the deadline itself still counts, unlike in runs: with a deadline of 1000 the
		// button still shows at 1000. Without any info the deadline is 0 and the button is hidden.
		shows: () =>
			(app.role.compensationInfo?.deadline ?? 0) >= clock.serverUTCTime,
		tap: () => send(P.C_2_S_GlOBAL_COMPENSATION_DRAW, {}),
	},
	btnActiveCopy: copy(ACTIVITY_TYPE.INSTANCE_ACTIVITY),
	btnFind: {
		shows: canFindAny,
		tap: () => openView(V.FIND_UI_VIEW),
		leadsTo: V.FIND_UI_VIEW,
		on: [EventEnum.FIND_UI_UPDATE],
	},
	btnCollectReward: {
		// Exactly 0 is asked for, so a missing activity, which gives undefined, hides the button.
		shows: () => dayOf(ACTIVITY_TYPE.COLLECT_REWARD)?.value === 0,
		// The point needs no condition of its own, as it is seen only while the button is.
		redPoint: () => true,
		tap: () => openView(V.COLLECT_REWARD_VIEW),
		leadsTo: V.COLLECT_REWARD_VIEW,
		on: [EventEnum.ACTIVITY_DAY],
	},
	btnInvestigate: {
		shows: () => runs(ACTIVITY_TYPE.LINK),
		redPoint: () => survey.isNew(),
		tap: () => survey.open(),
		on: [EventEnum.ACTIVITY_DAY, EventEnum.ACTIVITY_LINK],
	},
	btnSevenLogin: {
		shows: () =>
			runs(ACTIVITY_TYPE.SEVENSTAR_LOGIN) &&
			app.role.activity.checkShowSevenDay1334(),
		tap: () => openView(V.SEVEN_DAY_REWARD_NEW_VIEW),
		on: [EventEnum.ACTIVITY_DAY, EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE],
	},
	btnVipUpgrade: {
		shows: () => canPay() && app.role.vipUpflag,
		tap: () => {
			// Cleared before the view opens, so the refresh after the tap already finds false and
			// hides the button. It comes back when the flag is set again and VIP_UPGRADE is heard.
			app.role.vipUpflag = false;
			openView(V.VIP_UPGRADE);
		},
		on: [EventEnum.VIP_UPGRADE],
	},
	btnBack: {
		shows: () => {
			// Without the event's info, or below its level limit, the end time is not looked at.
			const { backActivityEventInfo: back } = app.role;
			if (!back || !isLevel(back.limitLv)) return false;
			return back.endTime > clock.serverUTCTime;
		},
		// Once shown, the button outlasts the end time until the whole grid is refreshed, which
		// switches it off first and asks shows anew.
		lingers: () => true,
		tap: () => openView(V.BACK_UI_VIEW),
		on: [...LEVEL, EventEnum.MENU_GET_TIPS],
	},
	btnDouyin: {
		shows: () => MinGameCtl.instance.isDouyin,
		// The name is read again at each refresh, so it follows the state of the video.
		text: () =>
			MinGameCtl.instance.douyinBase?.hasMainViewVideo() ? "分享" : "录像",
		// The refresh is passed on because the action may finish after the tap has returned; the
		// name can then be brought up to date.
		tap: (refresh) =>
			MinGameCtl.instance.douyinBase?.doClickActivityBtn(refresh),
	},
} satisfies Record<string, ActivityButton>;

/** The name of a button's node. */
export type ActivityButtonName = keyof typeof rules;

/** All buttons of the grid. The prefab of the grid draws one for each name. */
export const activityButtons: Readonly<
	Record<ActivityButtonName, ActivityButton>
> = rules;

/**
 * Object.keys gives plain strings, and the cast holds because rules has exactly these keys. They
 * come in the order written above, in which the grid binds and refreshes its buttons.
 */
export const activityButtonNames = Object.keys(rules) as ActivityButtonName[];
