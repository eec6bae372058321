/*
 * Draws a spot for each city of the map and a marker for the part now in view. Spots are laid once
 * at the start from the city info of that moment. The marker and the large map drive each other:
 * SCALE_DRAG_DELTA places the marker from NewWorldView's offset, and dragging the marker emits
 * SMALL_MAP_DRAG_DELTA, which NewWorldView turns into a move of the map.
 */
import { MavoPath } from "#config/MavoPath";
import { NewWorldCfg } from "#core/config/NewWorldCfg";
import { EventEnum } from "#core/enum/EventEnum";
import {
	NEW_WORLD_CITY_TYPE as CityType,
	RANK_TAB,
} from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import type { Touch } from "#engine/Touch";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { MathUtil } from "#utils/MathUtil";
import { openView, shownView } from "#utils/ui";
import type { RoutePoint } from "./path/route";

const SCALE = NewWorldCfg.SMALL_MAP_WIDTH / NewWorldCfg.MAP_WIDTH;
const CAPITAL = 5;
/** The pictures from 0 to 3 are towns by their owner. */
const Spot = { CAPITALS: 4, ORIGIN: 8 };
const LANDMARK_SPOTS: Readonly<Record<number, number>> = {
	[CityType.LAND_RES]: 9,
	[CityType.SHAN_YUE]: 10,
	[CityType.WU_KUI]: 11,
};

const { clamp } = MathUtil;

/** The whole season map in small. Its marker follows the map, and dragging it moves the map. */
export class SmallMapView extends Component {
	override start(): void {
		for (const city of app.staticData.redLandMap.cityMap.values())
			this.addSpot(city);
		this.node
			.part("rank_btn", Button)
			.onClick(() => openView(V.NEW_WORLD_RANK_VIEW, RANK_TAB.LEGION));
		listen(this, EventEnum.SCALE_DRAG_DELTA, () => this.followMap());
		this.followMap();
		this.bindMarker();
	}

	private get marker(): SceneNode {
		return this.node.need("map/flag");
	}

	private addSpot({
		ident,
		x,
		y,
		origin,
		cityType,
	}: Record<"ident" | "x" | "y" | "origin" | "cityType", number>): void {
		const { countryId } = app.role.newWorld.getCityInfo(ident);
		// For country 2 a town gets picture 2 and a capital 2 + 4 = 6. An origin of 1 overrides
		// this with 8, and landmarks have pictures of their own whoever holds them.
		const owned = countryId + (cityType === CAPITAL ? Spot.CAPITALS : 0);
		const spot = this.node.need("map").addChild(new SceneNode(`city${ident}`));
		spot.add(Sprite).path =
			`${MavoPath.UI}new_world/spot_${origin === 1 ? Spot.ORIGIN : (LANDMARK_SPOTS[cityType] ?? owned)}`;
		spot.position.set(x * SCALE, y * SCALE);
		// Types above CAPITAL are drawn at half size, unless their origin is 1.
		if (origin !== 1 && cityType > CAPITAL) spot.scale.set(0.5);
	}

	private followMap(): void {
		const map = shownView(V.NEW_WORLD_VIEW)?.offset;
		// The signs are turned because the map moves against the view: an offset of x -1200 means
		// that the view is at 1200 on the map. With no map view shown, the marker stays where it
		// is.
		if (map) this.marker.position.set(-map.x * SCALE, -map.y * SCALE);
	}

	private bindMarker(): void {
		const { marker } = this;
		const bounds = NewWorldCfg.SMALL_DRAG_RECT;
		const pointOf = ({ point }: Touch) =>
			this.node.need("map").fromWorld(point);
		let last = { x: 0, y: 0 };
		marker.onTouch("start", (touch) => {
			last = pointOf(touch);
		});
		marker.onTouch("move", (touch) => {
			const point = pointOf(touch);
			const [dx, dy] = [point.x - last.x, point.y - last.y];
			// Returns without touching last, so slow drags add up: two moves of 0.6 in one
			// direction count as 1.2 at the second.
			if (Math.hypot(dx, dy) < 1) return;
			last = point;
			const { x, y } = marker;
			marker.position.set(
				clamp(x + dx, bounds.x, bounds.xMax),
				clamp(y + dy, bounds.y, bounds.yMax),
			);
			// Sends what the marker really moved after clamping, not what the finger did: with 5
			// left to the edge, a drag of 8 sends 5, and the map doesn't run ahead of the marker.
			events.emit(EventEnum.SMALL_MAP_DRAG_DELTA, {
				data: { x: marker.x - x, y: marker.y - y },
			});
		});
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** How far the minimap's marker was moved. */
		[EventEnum.SMALL_MAP_DRAG_DELTA]: { readonly data: RoutePoint };
	}
}
