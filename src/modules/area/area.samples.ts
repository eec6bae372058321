/*
 * Opens the views of the areas with fitting data, one sample per key. Cities and fields are taken
 * from the server's answers and not made up, so each sample first asks, then picks the first one
 * that fits and opens it.
 */
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { AreaResourceItem } from "#modules/area_resource/AreaResourceItem";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";
import { type CityEntry, cityOf, isOwnCity } from "./AreaBuildItem";
import { skinPicture } from "./CityShapeItem";

/**
 * Loads one page without opening the map, so the pop-up gets an entry of its own that no marker
 * shares.
 */
async function openCity(part_id: number, fits: (city: CityEntry) => boolean) {
	const area_id = app.role.worldAreaId;
	send(P.C_2_S_AREA_PARTLOAD, { area_id, part_id });
	const { areaInfos } = await answer(P.S_2_C_AREA_REQUEST_PARTLOAD);
	const city = needed(areaInfos.map(cityOf).find(fits));
	openView(V.AREA_CITY_VIEW, city, area_id, part_id);
}

async function openField(isHeld: boolean) {
	const { worldAreaId } = app.role;
	app.ui.show(V.AREA_RESOURCE_VIEW, ViewShowType.PUSH, null, worldAreaId);
	const { res_infos } = await answer(P.S_2_C_AREA_RES_INFO);
	// The answer may come before the view exists, so this waits for the view before searching its
	// items.
	const { node } = await until(() => app.ui.getView(V.AREA_RESOURCE_VIEW));
	// With isHeld false this also accepts a field that the answer doesn't list at all.
	const fits = ({ ident }: AreaResourceItem) =>
		res_infos.some((one) => one.id === ident && one.plunderFlag) === isHeld;
	openView(V.RESOURCE_ITEM_VIEW, needed(node.all(AreaResourceItem).find(fits)));
}

export default {
	AREA_MAP_VIEW: () =>
		openView(V.AREA_MAP_VIEW, app.role.worldAreaId, app.role.areaPage),
	// The own city lies on the role's own page; an ally or an enemy is looked for on page 1.
	AREA_CITY_VIEW: () => openCity(app.role.areaPage, isOwnCity),
	"AREA_CITY_VIEW.ally": () =>
		openCity(1, ({ country_type }) => country_type === app.role.countryId),
	"AREA_CITY_VIEW.enemy": () =>
		openCity(1, ({ country_type }) => country_type !== app.role.countryId),
	AREA_CITY_CHANGE_FLAG: () =>
		openView(V.AREA_CITY_CHANGE_FLAG, "汉室", skinPicture(4)),
	RESOURCE_ITEM_VIEW: () => openField(false),
	"RESOURCE_ITEM_VIEW.doubled": () => openField(true),
} satisfies Samples;
