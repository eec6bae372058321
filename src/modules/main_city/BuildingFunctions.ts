/*
 * Fills a fixed set of buttons with the entries of a building's dialog and decides where each of
 * them leads. An entry is shown only if the role's level, the season and the closed features allow
 * it. A tap then opens a view or tab, sends a request to the server or emits an event, depending
 * first on the building and then on the entry. Prefabs of the offered entries are loaded ahead,
 * one frame apart, and released when the component ends.
 */
import { isClosed } from "#core/config/closedScreens";
import { BuildEnum, SEA_TRADE } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { BUILD_MOUDLE_TYPE, TOWER_MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { resources } from "#engine/Resources";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import type {
	CastleMapH5Row,
	MainCityDialogConfigTable,
} from "#static_data/Tables";
import { openTab, openView, warn } from "#utils/ui";
import { functionPicture } from "./cityPictures";

type Dialog = MainCityDialogConfigTable["Dialog"][number];
type Entry = Dialog["Item"][number];

/**
 * Also the number of nodes looked up, func_btn_1 to func_btn_6; entries beyond the sixth are not
 * shown.
 */
const MOST = 6;
/** The country's office has no window of its own; the server opens it. */
const COUNTRY_OFFICE = 1000;

/** What can be done in a building: up to six ways into its features. */
export class BuildingFunctions extends Component {
	show(dialog: Dialog, row: CastleMapH5Row): void {
		for (let at = 0; at < MOST; at++) {
			const entry = dialog.Item[at];
			const node = this.node.need(`func_btn_${at + 1}`);
			// Runs for all six nodes, also those without an entry, so that spare buttons are
			// hidden.
			node.active = entry !== undefined && isOffered(entry);
			if (!entry || !node.active) continue;
			node.part("text", Label).text = entry.label;
			const button = node.ensure(Button);
			const normal = functionPicture(entry.icon);
			const pressed = functionPicture(entry.icon, true);
			button.face = node.part("picture", Sprite);
			button.face.path = normal;
			button.looks = { normal, hover: pressed, pressed };
			button.onClick(() => open(entry, dialog, row));
			// Staggered: the first button's prefab is requested after 1 frame and the sixth's
			// after 6, so that they don't all start in the same frame.
			scheduler.afterFrames(at + 1, () => this.preload(entry));
		}
	}

	/** So that its window opens at once. */
	private preload(entry: Entry): void {
		const path = app.staticData.mainCityDialogConfig.getMenuItemPathById(
			entry.default,
		);
		// The component may be gone by the time the delayed call comes; taking the prefab then
		// would leave nobody to release it.
		if (!path || isClosed(entry.default) || !this.isValid) return;
		// A failed preload is ignored, as it only serves to save time later.
		resources.take(path, "prefab").catch(() => {});
		this.atEnd(() => resources.release(path, "prefab"));
	}
}

function isOffered(entry: Entry): boolean {
	const { level, newWorld } = app.role;
	// The limit itself is enough: an entry with limit 30 appears at level 30.
	if (level < entry.lvlLimit) return false;
	const isVassals = entry.default === BUILD_MOUDLE_TYPE.MOUDLE_UNDERLINGS;
	if (isVassals && newWorld.isInSeason) return false;
	// The office is judged by the view it ends up in, all other entries by the dialog table.
	return entry.default === COUNTRY_OFFICE
		? !isClosed(V.NATION_MAIN_VIEW)
		: !app.staticData.mainCityDialogConfig.isClosed(entry.default);
}

function open(entry: Entry, dialog: Dialog, row: CastleMapH5Row): void {
	// The order of the cases matters: in a field or haven the building decides, whatever the
	// entry's default. The office has to come before the general case, which would otherwise take
	// its number for a tab. Entries with a default of 0 fall through to the event.
	const isSoulPouring =
		row.ident === BUILD_MOUDLE_TYPE.MOUDLE_TOWER &&
		entry.id === TOWER_MOUDLE_TYPE.MOUDLE_WEAPON_SOUL;
	if (isSoulPouring) openView(V.TOWER_WEAPON_SOUL_VIEW);
	else if (row.type === BuildEnum.FIELD) harvest();
	else if (row.type === BuildEnum.HAVEN) setSail(entry);
	else if (entry.default === COUNTRY_OFFICE) send(P.C_2_S_LOAD_MAIN_INFO, {});
	else if (entry.default) openTab(entry.default);
	else events.emit(EventEnum.ON_COMMON_EVENT, { json: dialog, id: entry.id });
}

function setSail(entry: Entry): void {
	if (entry.id === SEA_TRADE.AUTO_SEA_TRADE) openView(V.AUTO_SEA_TRADE_VIEW);
	else openTab(entry.default);
	// Either way the building's dialog is closed, after the new window has been asked for.
	app.ui.hide(V.BUILD_LEVEL_UP_VIEW);
}

function harvest(): void {
	// Asks the server only when there is something to harvest, the food isn't at its limit and no
	// cooldown runs; otherwise the first obstacle in that order is the one the player reads about.
	const { farmLandHarvestNum, food } = app.role;
	if (farmLandHarvestNum <= 0) warn(lang("build.panel.textfree15"));
	else if (food === Formula.foodUpLimit()) warn(lang("build.panel.text9"));
	else if (countdowns.getCDTime(CDTimeEnum.CITY_FIELD) > 0)
		warn(lang("maincity.dialog.error7"));
	else send(P.C_2_S_FRAM_HARVEST, {});
}

/**
 * Merges into the event types, so that emitting or listening to this event is checked against the
 * payload; it has no effect at run time.
 */
declare module "#framework/events" {
	interface EventPayloads {
		/** A function of a building without a window of its own: the building's dialog and the function's id. */
		[EventEnum.ON_COMMON_EVENT]: {
			readonly json: MainCityDialogConfigTable["Dialog"][number];
			readonly id: number;
		};
	}
}
