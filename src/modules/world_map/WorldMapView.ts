/*
 * Builds the world map from the table of sites and moves it to one of them. start() places the
 * sites with what is known of their holders, centres the map and asks the server for the world's
 * data; the event that tells of loaded data refreshes the sites in place.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { MenuStateEnum } from "#core/enum/GameEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { openMap } from "#core/manager/playerSettings";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { standOn } from "#modules/area/maps";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";
import { WorldBuildItem } from "./WorldBuildItem";

const OWN_AREA = -1;
const NEAR = 1.3;
const CENTRING_SECONDS = 0.5;

/** The areas and other sites of the old world. */
export class WorldMapView extends ViewBase {
	item: Element | null = null;

	private gotoMapId = OWN_AREA;
	private readonly items: WorldBuildItem[] = [];

	override init(areaId = OWN_AREA): void {
		// Only kept for now, because the sites to move to are built in start().
		this.gotoMapId = areaId;
	}

	override start(): void {
		const drag = this.node.ensure(ScaleDrag);
		openMap(drag, NEAR);
		listen(this, EventEnum.ON_LOADWORLDDATA, () => this.updateView());
		openView(V.MENU_VIEW, MenuStateEnum.WORLD);
		events.emit(EventEnum.ON_WORLD_VIEW_START);
		for (const row of app.staticData.worldMap.rows) {
			// Without a template for the sites the map stays empty.
			if (!this.item) break;
			const node = standOn(drag.map, instantiate(this.item), row);
			const item = node.ensure(WorldBuildItem);
			item.init(row);
			this.items.push(item);
		}
		// Needs the finished items: it looks for the target among them and does nothing if it
		// isn't there.
		this.centre(drag);
		send(P.C_2_S_WORLD_DATA, {});
	}

	override updateView(): void {
		for (const item of this.items) item.refresh();
	}

	private centre(drag: ScaleDrag): void {
		const target =
			this.gotoMapId === OWN_AREA ? app.role.worldAreaId : this.gotoMapId;
		const node = this.items.find(({ ident }) => ident === target)?.node;
		if (!node) return;
		const scale = drag.map.scaleX;
		// The site's place is given in the map's own measure: at a scale of 1.3, x = 200 lies at
		// 260.
		const spot = { x: node.x * scale, y: node.y * scale };
		drag.moveToTarget({ x: 0, y: 0 }, spot, CENTRING_SECONDS);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.WORLD_MAP_VIEW]: WorldMapView;
	}
}
