/*
 * Builds the season map and keeps it up to date. The map starts at opacity 0 while cities are laid
 * a few per frame; after the last batch reveal waits for the whole picture, shows the map and
 * opens the menu. From then on events redraw cities, add or remove marching paths and move the map
 * with the minimap. Ground, cities and paths are all handed to MapCulling with the points where
 * they lie. The cities and paths maps are how later events find their nodes.
 */
import { type March, pathOf } from "#cache/new_world/Marches";
import { MavoPath } from "#config/MavoPath";
import { NewWorldCfg } from "#core/config/NewWorldCfg";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { openMap } from "#core/manager/playerSettings";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import type { Element } from "#engine/jsx-runtime";
import { instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";
import { MapCulling } from "./MapCulling";
import { NewWorldCity } from "./NewWorldCity";
import { PlayerPathItem } from "./path/PlayerPathItem";
import type { RoutePoint } from "./path/route";

/**
 * Cities are stacked by this plus their y, so they stay above the paths at PATH_Z while y is
 * greater than -3000.
 */
const CITY_Z = 4000;
const PATH_Z = 1000;
/** Laying all cities in one frame would make it stutter. */
const CITIES_A_FRAME = 4;
const GLIDE = 0.2;
const POLL = 10;
/**
 * Map units for one minimap unit; the reverse of SCALE in SmallMapView, so the two must change
 * together.
 */
const MINIMAP = NewWorldCfg.MAP_WIDTH / NewWorldCfg.SMALL_MAP_WIDTH;

/** After these, every city is drawn again. */
const REDRAWS = [
	EventEnum.NEW_WORLD_ALL_CITY_UPDATE,
	EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS,
	EventEnum.NEW_WORLD_CHANGE_CITY_MSG,
	EventEnum.NEW_WORLD_UPDATE_CITY_BATTLE_STATUS,
	EventEnum.NEW_WORLD_SET_ASSEMBLE,
	EventEnum.NEW_WORLD_MOVE_CITY_UPDATE,
	EventEnum.NEW_WORLD_SPY_SEEK_TIME,
] as const;

/** The season map, with its cities and the armies that march between them. */
export class NewWorldView extends ViewBase {
	_cityPfb: Element | null = null;
	_pathPfb: Element | null = null;

	private readonly cities = new Map<number, NewWorldCity>();
	private readonly paths = new Map<string, PlayerPathItem>();

	override onLoad(): void {
		const { drag } = this;
		// A drag then moves the map as a whole.
		drag.map.enableRenderGroup();
		// Hidden until reveal, so the cities aren't seen appearing batch by batch.
		drag.map.opacity = 0;
		openMap(drag, 1);
		this.followGround();
		this.moveToCity(app.role.newWorld.myCityId, 0);
	}

	override start(): void {
		app.ui.showLoading(true);
		this.listen();
		this.schedule(this.layCities);
		this.restartPoll();
		// Armies already under way get no new NEW_WORLD_MARCH event, so they are added here.
		for (const march of app.role.newWorld.marches.running) this.addMarch(march);
		app.ui.playBgmByType(V.NEW_WORLD_VIEW);
	}

	override onDestroy(): void {
		// The view may close before reveal has taken the loading picture away.
		app.ui.showLoading(false);
	}

	/** Brings a city to the middle of the screen. */
	moveToCity(cityId: number, seconds = GLIDE): void {
		const city = app.staticData.redLandMap.getMapObjectById(cityId);
		const { x, y, scaleX: scale } = this.drag.map;
		// The second point is where the city lies now: with the map at x 100, scale 0.5 and the
		// city at x 400, that is 100 + 200 = 300. An unknown id moves nothing.
		if (city)
			this.drag.moveToTarget(
				{ x: 0, y: 0 },
				{ x: x + city.x * scale, y: y + city.y * scale },
				seconds,
			);
	}

	/** Where the map lies, in its own units. */
	get offset(): RoutePoint {
		const { x, y, scaleX: scale } = this.drag.map;
		// Dividing takes the zoom out: a map at x -600 with scale 0.5 gives -1200. SmallMapView
		// relies on this to place its marker at any zoom.
		return { x: x / scale, y: y / scale };
	}

	private get drag(): ScaleDrag {
		return this.node.ensure(ScaleDrag);
	}

	private get culling(): MapCulling {
		return this.node.part("map", MapCulling);
	}

	/** The ground is large; each piece is loaded when it first comes into view. */
	private followGround(): void {
		for (const [i, piece] of this.node.need("map/ground").nodes.entries()) {
			const { x, y, width, height } = piece.boxInParent();
			this.culling.follow(
				piece,
				[
					{ x, y },
					{ x: x + width, y: y + height },
				],
				() => {
					piece.ensure(Sprite).path =
						`${MavoPath.NEW_WORLD_UI}season_map_${i + 1}`;
				},
			);
		}
	}

	private listen(): void {
		for (const event of REDRAWS) listen(this, event, () => this.drawCities());
		listen(
			this,
			EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH,
			({ city_def_ary }) => {
				// Only the walls are redrawn, and cities not laid yet are skipped; layCity draws
				// them in full later.
				for (const { city_id } of city_def_ary)
					this.cities.get(city_id)?.drawWall();
			},
		);
		listen(this, EventEnum.NEW_WORLD_SPY_SUCCESS, ({ city_id }) =>
			this.cities.get(city_id)?.showSpy(true),
		);
		listen(this, EventEnum.NEW_WORLD_ATTACK_SUC, () => {
			this.restartPoll();
			this.drawCities();
		});
		listen(this, EventEnum.NEW_WORLD_MARCH, (march) => this.addMarch(march));
		listen(this, EventEnum.NEW_WORLD_PATH_FINISH, ({ path_name }) => {
			// The entry goes along with its node, so a later march on the same road gets a new
			// path instead of a destroyed one.
			this.paths.get(path_name)?.node.destroy();
			this.paths.delete(path_name);
		});
		listen(this, EventEnum.SMALL_MAP_DRAG_DELTA, ({ data }) => {
			const { x, y, scaleX: scale } = this.drag.map;
			// The map goes against the marker: with a ratio of 10 and a scale of 0.5, dragging the
			// marker 3 to the right moves the map 15 to the left.
			this.drag.setMapPosi({
				x: x - data.x * MINIMAP * scale,
				y: y - data.y * MINIMAP * scale,
			});
		});
	}

	/**
	 * The size of cities marks how far the laying has come. With 10 cities the frames lay 4, 4 and
	 * 2, and the third unschedules this and reveals the map. It is a field because unschedule must
	 * be given the very function that was scheduled.
	 */
	private readonly layCities = () => {
		const rows = [...app.staticData.redLandMap.cityMap.values()].slice(
			this.cities.size,
		);
		for (const row of rows.slice(0, CITIES_A_FRAME)) this.layCity(row);
		if (rows.length > CITIES_A_FRAME) return;
		this.unschedule(this.layCities);
		void this.reveal();
	};

	/** Cities without ground would lie over the loading picture, so the map waits for it, unless it can't come. */
	private async reveal(): Promise<void> {
		const { path } = this.node.part("map/whole", Sprite);
		// Taken only to learn when the picture is ready, and released again at once. A failed load
		// is swallowed, so the player isn't left behind the loading picture.
		await resources.take(path, "picture").then(
			() => resources.release(path, "picture"),
			() => {},
		);
		// The view may have been destroyed during the wait; then no menu may be opened over
		// whatever is shown now.
		if (!this.isValid) return;
		this.drag.map.opacity = 255;
		app.ui.showLoading(false);
		openView(V.NEW_WORLD_MENU_VIEW);
		events.emit(EventEnum.NEW_WORLD_LOADED);
	}

	private layCity(row: RoutePoint & { readonly ident: number }): void {
		if (!this._cityPfb) return;
		const node = instantiate(this._cityPfb);
		const city = node.ensure(NewWorldCity);
		node.label = `city${row.ident}`;
		node.position.set(row.x, row.y);
		// Cities with a greater y are drawn over those with a smaller one.
		node.zIndex = CITY_Z + row.y;
		this.drag.map.addChild(node);
		city.initData(row.ident, this.drag);
		city.moveNameToParent();
		city.draw();
		// The title, realm and ring are followed apart from the city's own node, all by the city's
		// one point.
		for (const part of [node, city.title, city.realm, city.ring])
			this.culling.follow(part, [row]);
		this.cities.set(row.ident, city);
	}

	private drawCities(): void {
		for (const city of this.cities.values()) city.draw();
	}

	private addMarch(march: March): void {
		// Marches with the same pathOf share one path item. If no path can be made, the march is
		// simply not shown.
		(this.paths.get(pathOf(march)) ?? this.createPath(march))?.add(march);
	}

	private createPath(march: March): PlayerPathItem | undefined {
		if (!this._pathPfb) return undefined;
		const path = instantiate(this._pathPfb).ensure(PlayerPathItem);
		// The name must be pathOf(march), as both addMarch and NEW_WORLD_PATH_FINISH look the path
		// up by it.
		path.node.label = path.pathName = pathOf(march);
		path.node.zIndex = PATH_Z;
		path.init(
			app.staticData.redLandMap.getPath(march.from_city_id, march.to_city_id),
			march.country_id,
		);
		this.drag.map.addChild(path.node);
		this.culling.follow(path.node, path.route.points);
		this.paths.set(path.pathName, path);
		return path;
	}

	private restartPoll(): void {
		// Stopping the old timer first keeps a second call from leaving two running. During
		// fighting one request goes out at once and the next after POLL.
		this.unschedule(this.poll);
		if (!app.role.newWorld.isWarFighting) return;
		this.poll();
		this.schedule(this.poll, POLL);
	}

	private readonly poll = () => send(P.C_2_S_NEWWORLD_REQUEST_CITY_STATUS, {});
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_VIEW]: NewWorldView;
	}
}
