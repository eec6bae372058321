/*
 * Decides where the controls along the lower edge lead, by the role's level, the season and the
 * map that is open. The table menuActions ties node names to these ways. Ways that belong to the
 * tutorial also move the guide on, after the view has loaded if it has to load.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { LoadingInfo } from "#core/manager/ui/LoadingInfo";
import type { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { GUILD_LEVEL } from "#rules/guildRules";
import { lang } from "#static_data/lang";
import { toResourceLands, toWorld } from "#utils/taskJumps";
import {
	isOpen,
	openTab,
	openTabIfAllowed,
	openView,
	switchTo,
	warn,
} from "#utils/ui";

const FIRST_PAGE = 1;

/** A map that shows one area of the old world. */
interface AreaView extends ViewBase {
	readonly areaId: number;
}

const hasArea = (view: ViewBase | undefined): view is AreaView =>
	view !== undefined && "areaId" in view;

/**
 * Gives undefined when the view isn't open or has no areaId, so callers can fall back to the
 * role's own area.
 */
const areaOf = (id: string): number | undefined => {
	const view = app.ui.getView(id);
	return hasArea(view) ? view.areaId : undefined;
};

function toGenerals(): void {
	const info = new LoadingInfo(
		V.COMMON_VIEW,
		undefined,
		undefined,
		MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
	);
	// Set before the view is shown, so the guide goes on once it has loaded.
	info.loadCall = () => app.guide.doNextGuide();
	app.ui.showByLoadingInfo(info);
}

function toGuild(): void {
	// The level is checked before the season: too low a role gets a warning naming the level it
	// needs, whatever the season.
	if (app.role.level < GUILD_LEVEL) {
		const text = lang("bug.other16", lang("eq.limit_1"), GUILD_LEVEL);
		warn(text);
	} else if (!app.role.newWorld.isInSeason)
		openTabIfAllowed(MOUDLE_TYPE.MOUDLE_CROP_WORLD);
	else if (app.role.newWorld.hasLegion)
		openTabIfAllowed(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_INFO);
	else openTabIfAllowed(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_RANK);
}

function toFight(): void {
	if (isOpen(V.CAMPAIGN_VIEW)) openView(V.COPY_VIEW);
	else app.role.campaign.enterCurCampagin();
}

function toMainCity(): void {
	const goOn = () => app.guide.doNextGuide(1);
	switchTo(V.MAIN_CITY_VIEW);
	// With the HUD already open there is nothing to load, so the guide goes on at once.
	if (isOpen(V.MENU_VIEW)) {
		goOn();
		return;
	}
	const info = new LoadingInfo(V.MENU_VIEW);
	info.loadCall = goOn;
	app.ui.showByLoadingInfo(info);
}

function toResources(): void {
	if (app.role.newWorld.isInSeason) toResourceLands();
	else
		switchTo(
			V.AREA_RESOURCE_VIEW,
			areaOf(V.AREA_MAP_VIEW) ?? app.role.worldAreaId,
		);
}

/** The season's world has no areas. */
function toArea(): void {
	if (app.role.newWorld.isInSeason) return;
	// An area chosen in the resource view is kept and opens at page 1. Without that view the
	// role's own area and last page are used.
	const listed = areaOf(V.AREA_RESOURCE_VIEW);
	const { worldAreaId, areaPage } = app.role;
	if (listed === undefined) switchTo(V.AREA_MAP_VIEW, worldAreaId, areaPage);
	else switchTo(V.AREA_MAP_VIEW, listed, FIRST_PAGE);
}

/** What the controls along the lower edge do, by the names of their nodes. */
export const menuActions = {
	btnGeneral: toGenerals,
	btnEquip: () => openTab(MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE),
	btnStrengthen: () => openTab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY),
	btnTechnology: () => openTab(MOUDLE_TYPE.MOUDLE_TECHNOLOGY),
	btnCrops: toGuild,
	btnMansion: () => openView(V.MANSION_VIEW),
	add_point_btn: () => openTab(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK),
	fightBtn: toFight,
	worldBtn: toWorld,
	mainCityBtn: toMainCity,
	rightMainCityBtn: toMainCity,
	resBtn: toResources,
	areaBtn: toArea,
} satisfies Record<string, () => void>;
