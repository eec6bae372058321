import { isClosed } from "#core/config/closedScreens";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SUPREMACY_FUNTION_TYPE as F } from "#core/enum/SupremacyEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** Views that a server stage opens, with the function that it opens. */
const gates: ReadonlyMap<string, F> = new Map<string, F>([
	[V.HIT_TANK_VIEW, F.PLAY_JAR],
	[V.MANSION_VIEW, F.RACETRACK],
	[V.STABLE_VIEW, F.RACETRACK],
	[V.CONFIDANT_VIEW, F.CONFIDANT],
	[V.CHILD_SCHOOL_VIEW, F.CONFIDANT],
	[V.CONFIDANT_WIFE_VIEW, F.CONFIDANT],
	[V.GENERAL_SKILL_UPGRADE_VIEW, F.SKILL_UPREADE],
	[V.ROLE_ATTR_POINT_VIEW, F.MAIN_CITY_LEVEL],
]);

/** The same for tabs of the common window, by module. */
const moduleGates: ReadonlyMap<number, F> = new Map<number, F>([
	[MOUDLE_TYPE.MODULE_TOWER, F.TOWER],
	[MOUDLE_TYPE.MOUDLE_HARD_ACHIEVEMENT, F.HARD_INSTANCE],
	[MOUDLE_TYPE.MOUDLE_MASTER_STRATEGY, F.MAIN_CITY_LEVEL],
]);

/** Whether the server lets the view open; tells the player when not. */
export function isOffered(viewModule: string, param?: unknown): boolean {
	if (viewModule === V.ARENA_VIEW && app.role.arena.isClosed) {
		warn(lang("button.unstart"));
		return false;
	}
	const gate =
		viewModule === V.COMMON_VIEW
			? moduleGates.get(Number(param))
			: gates.get(viewModule);
	return gate === undefined || app.role.supremacy.isFunctionOpen(gate);
}

/** Whether this client lacks the view, or the tab that the common window is asked for. */
export const leadsToClosed = (viewModule: string, param: unknown): boolean =>
	viewModule === V.COMMON_VIEW
		? app.staticData.mainCityDialogConfig.isClosed(Number(param))
		: isClosed(viewModule);

/** The screens before the game: they have no chat, and phones play their own music. */
export const LOGIN_VIEWS: ReadonlySet<string> = new Set([
	V.LOGIN_FIRST_VIEW,
	V.LOGIN_BY_ONE_KEY_VIEW,
	V.LOGIN_BY_ACCOUNT_VIEW,
	V.LOGIN_BY_SDK_VIEW,
	V.LOGIN_ACCOUNT_LIST_VIEW,
	V.LOADING_RES_UI,
	V.MAIN_VIEW,
	V.REGISTER_VIEW,
]);

export const LOGIN_MUSIC = "startgame";

/** Music by view; any other view that replaces all stops it. */
export const MUSIC: ReadonlyMap<string, string> = new Map([
	[V.MAIN_CITY_VIEW, "zhucheng"],
	[V.NEW_WORLD_VIEW, "bgm_fb"],
	[V.WORLD_MAP_VIEW, "bgm_fb"],
	[V.NEW_WORLD_RESOURCE_VIEW, "bgm_fb"],
	[V.NEW_WORLD_AREA_VIEW, "bgm_fb"],
	[V.KNIGHT_TOWER_VIEW, "bgm_maincity_3"],
	[V.KNIGHT_FIGHT_VIEW, "bgm_maincity_3"],
	[V.CROSSBATTLE_FIGHT_VIEW, "bgm_maincity_1"],
]);

/** Maps in whose middle lies what the player taps next. */
export const MAPS_WITH_GOALS: readonly V[] = [
	V.CAMPAIGN_VIEW,
	V.WORLD_MAP_VIEW,
	V.AREA_MAP_VIEW,
	V.AREA_RESOURCE_VIEW,
	V.NEW_WORLD_VIEW,
	V.NEW_WORLD_RESOURCE_VIEW,
	V.NEW_WORLD_AREA_VIEW,
];

/** Full screens without a head bar that leave its middle free for the floating chat button. */
export const VIEWS_WITH_FREE_TOP: readonly string[] = [
	V.PRE_FIGHT_FORMATION_VIEW,
];

/** In these armies stand up to the left edge. */
export const BATTLES: readonly string[] = [
	V.BATTLE_VIEW,
	V.BATTLE_GROUP_VIEW,
	V.ARENA_CHALLENGE_UI,
];

/** While one of these is open, the floating chat button stays away. */
export const VIEWS_WITHOUT_CHAT: readonly string[] = [
	V.MAIN_VIEW,
	V.MAIN_CITY_VIEW,
	V.LOGIN_GUEST_TIPS_VIEW,
	V.LOGIN_FIRST_VIEW,
	V.LOGIN_BY_ONE_KEY_VIEW,
	V.LOGIN_BY_ACCOUNT_VIEW,
	V.LOGIN_BY_SDK_VIEW,
	V.LOGIN_ACCOUNT_LIST_VIEW,
	V.LOGIN_HELP_VIEW,
	V.LOADING_RES_UI,
	V.REGISTER_VIEW,
	V.MAIN_WAIT_FOR,
	V.PRELOADING_UI,
	V.NEW_ROLE_VIEW,
	V.NEW_WORLD_MENU_VIEW,
	V.EIGHTTROOPS_MAP_UI_VIEW,
	V.CHAT_VIEW,
	V.BUILD_TEAM_VIEW,
];
