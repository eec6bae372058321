/*
 * Finds the action for the use button of some goods, such as opening a tab or sending a request. A
 * table by kind is asked first and a table by category second, so the entry of a kind wins over
 * that of its category. Conditions such as a closed tab or an activity that has ended are checked
 * when the action runs, not when it is looked up, so a button may be there and still lead to a
 * warning.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ResourceTypeEnum as Category } from "#core/enum/StoreEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { LoadingInfo } from "#core/manager/ui/LoadingInfo";
import type { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { openTab, openTabIfAllowed, openView, warn } from "#utils/ui";

type Use = () => void;

/** The page of the secret merchant that takes the stones. */
const STONE_PAGE = 2;

/** Leads to where the goods are used; nothing for goods that have no such place. */
export const useOf = (category: Category, kind: number): Use | undefined =>
	BY_KIND[kind] ?? BY_CATEGORY[category];

/**
 * Makes the action for one tab. The check sits in the inner function, so it runs at each press and
 * not once when the tables are built.
 */
const tab =
	(id: number): Use =>
	() => {
		if (app.staticData.mainCityDialogConfig.isClosed(id))
			warn(lang("notice.not.open"));
		else openTab(id);
	};

/**
 * Gives the activity's day only while its end lies ahead of the server's clock. A missing endTime
 * counts as 0 and therefore as over, and so does an end equal to the present time.
 */
function running(activity: number) {
	const day = app.role.activity.getActivityDayInfo(activity);
	return day && (day.endTime ?? 0) > clock.serverUTCTime ? day : null;
}

function toPass(): void {
	if (running(ACTIVITY_TYPE.PASSPORT)) openView(V.EMPEROR_EDICT_VIEW);
	else warn(lang("dialog.activity.noactivity"));
}

function toSea(): void {
	const day = running(ACTIVITY_TYPE.INSTANCE_ACTIVITY);
	const { ACTIVITY_COPY_OPEN_LEVEL } = CommonConfig;
	// A day without a value names no instance to enter, so it is treated like an activity that is
	// not running. This goes before the level, so a low player is not told of a level for
	// something that is closed.
	if (!day?.value) warn(lang("dialog.activity.noactivity"));
	else if (app.role.level < ACTIVITY_COPY_OPEN_LEVEL)
		warn(lang("dailyMission.text", ACTIVITY_COPY_OPEN_LEVEL));
	else app.role.campaign.enterInstance(day.value, CampaignTypeEnum.ACTIVITY);
}

/**
 * While the function is closed the press ends here, without a message from this code.
 */
function toTavern(): void {
	if (app.role.supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.TAVERN_GOD))
		app.role.tavern.enter();
}

/**
 * loadCall gets a plain ViewBase. The check for the method narrows its type, so the class of the
 * view need not be imported here.
 */
const hasTerrace = (
	view: ViewBase,
): view is ViewBase & { showTongQue(): void } => "showTongQue" in view;

function toTerrace(): void {
	send(P.C_2_S_CONFIDANT_SYS_INFO, {});
	send(P.C_2_S_CONFIDANT_NPC_INFO, {});
	const info = new LoadingInfo(V.CONFIDANT_VIEW);
	// The page can only be switched on an existing view, so this waits for the one that the
	// callback is given.
	info.loadCall = (view) => {
		if (hasTerrace(view)) view.showTongQue();
	};
	app.ui.showByLoadingInfo(info);
}

const toCasting = () => openTabIfAllowed(MOUDLE_TYPE.MODULE_EQUIP_CAST);

/**
 * The tables call tab and read toCasting while the module loads, so they must stay below those
 * constants. useOf can stand above the tables because it reads them only when it is called.
 */
const BY_KIND: Readonly<Record<number, Use>> = {
	[Kind.PASSPORT_POINT]: toPass,
	[Kind.SEAFOOD]: toSea,
	[Kind.REINFORCED]: tab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL),
	[Kind.LEADERTAVERN]: toTavern,
	[Kind.STRENGTHTAVERN]: toTavern,
	[Kind.INTELLECTTAVERN]: toTavern,
	[Kind.SOLDIERSTAVERN]: toTavern,
	[Kind.KAOSHANG]: tab(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST),
	[Kind.PURPLE_JADE]: toCasting,
	[Kind.ORANGE_JADE]: toCasting,
	[Kind.EXPLOIT]: tab(MOUDLE_TYPE.MODULE_EXCHANGE),
	[Kind.RARE]: toTerrace,
	[Kind.BREAK_BOOK]: () => openView(V.MANSION_VIEW, V.CONFIDANT_VIEW),
};

/**
 * Asked only for kinds that have no entry above. LIMIT_TIME, REINFORCE and RED_CONFIDANT_FAMOUS
 * are absent because each of their kinds has its own entry. TOKEN and SUPER_GENERAL are in neither
 * table, so their goods get no use button.
 */
const BY_CATEGORY: Readonly<Partial<Record<Category, Use>>> = {
	[Category.FLAG]: tab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY),
	[Category.TOWER]: () =>
		app.role.mainCity.showBuildLevelView(BuildEnum.TRIALS_TOWER),
	[Category.EPIPHANY]: tab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL),
	[Category.QUNXIONG]: tab(MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL),
	[Category.RECAST]: tab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY),
	[Category.ARENA]: tab(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT),
	[Category.SKILL_BOOK]: tab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL),
	// Sends at once, without a question; the resource view tells the result when the answer
	// arrives.
	[Category.CASH_GIFT]: () => send(P.C_2_S_USE_CASH_GIFT, {}),
	[Category.STONE]: () => openView(V.SECRET_BUSINESSMAN_VIEW, STONE_PAGE),
	[Category.ELITE_FORCE]: tab(MOUDLE_TYPE.MOUDLE_COMMAND),
	[Category.MILITARY_BOOK]: tab(MOUDLE_TYPE.MODULE_MILITARYBOOK),
	[Category.FORAGE]: () => openView(V.STABLE_VIEW),
	[Category.SOULJADE]: tab(MOUDLE_TYPE.MODULE_SOUL_SEAL),
};
