/*
 * Holds what the HUD shows over each map, and finds the state for the map that is open. The states
 * are functions, so the role's level is read each time one is asked for. A state changes just the
 * controls it names, so what a change of map leaves on screen can depend on the state before it.
 */
import { MenuStateEnum } from "#core/enum/GameEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { isOpen } from "#utils/ui";

const RESOURCE_LEVEL = 11;

/** Controls by the bar that holds them, shown (true) or hidden; what isn't named stays as it is. */
interface MenuState {
	readonly left: Readonly<Record<string, boolean>>;
	readonly right: Readonly<Record<string, boolean>>;
}

/**
 * Paths are relative to the left bar; these two buttons lie in a layout inside it.
 */
const RESOURCES = "left_layout/resBtn";
const AREA = "left_layout/areaBtn";

/** Which controls the HUD offers over each map. */
export const menuStates: Readonly<Record<MenuStateEnum, () => MenuState>> = {
	[MenuStateEnum.MAIN_CITY]: () => ({
		left: { [AREA]: false, [RESOURCES]: false, build_team_btn: true },
		right: { fightBtn: true, rightMainCityBtn: false },
	}),
	[MenuStateEnum.CAMPAIGN]: () => ({
		left: { build_team_btn: false, mainCityBtn: false, worldBtn: true },
		right: { fightBtn: false, rightMainCityBtn: true },
	}),
	[MenuStateEnum.WORLD]: () => ({
		left: {
			[AREA]: true,
			[RESOURCES]: app.role.level >= RESOURCE_LEVEL,
			build_team_btn: false,
			mainCityBtn: true,
			worldBtn: false,
		},
		right: { rightMainCityBtn: false },
	}),
	[MenuStateEnum.RES]: () => ({
		left: {
			[AREA]: true,
			[RESOURCES]: false,
			build_team_btn: false,
			mainCityBtn: false,
			worldBtn: true,
		},
		right: { rightMainCityBtn: false },
	}),
	[MenuStateEnum.AREA]: () => ({
		left: {
			[AREA]: false,
			[RESOURCES]: true,
			build_team_btn: false,
			mainCityBtn: false,
			worldBtn: true,
		},
		right: { rightMainCityBtn: false },
	}),
};

/**
 * The first open map wins. The campaign isn't listed, so stateHere doesn't return it, and its
 * state has to be passed in.
 */
const MAPS = [
	[V.WORLD_MAP_VIEW, MenuStateEnum.WORLD],
	[V.AREA_MAP_VIEW, MenuStateEnum.AREA],
	[V.AREA_RESOURCE_VIEW, MenuStateEnum.RES],
] as const;

/** The state that belongs to the open map. */
export const stateHere = (): MenuStateEnum =>
	MAPS.find(([map]) => isOpen(map))?.[1] ?? MenuStateEnum.MAIN_CITY;
