/*
 * Puts a node on the map for each building it can show and keeps the resulting `BuildItem` by
 * building id. `build` subscribes first and then makes the first pass; UPDATE_CITY repeats that
 * pass, which creates what is absent and hands only the level to what already stands. Shadows
 * follow the same pass but have their own set of ids. A level-up goes straight to the one item
 * concerned, without a pass.
 */
import type { Building } from "#cache/MainCity";
import { BuildEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { FrontLayer } from "#engine/FrontLayer";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { BuildItem } from "./BuildItem";
import { shadowPicture } from "./cityPictures";
import { BUILDINGS, SHADOWS } from "./layers";

/** Types that throw no shadow. */
const FLAT: readonly number[] = [BuildEnum.FIELD, BuildEnum.HOUSE];

/** Places the role's buildings on the map, and keeps them as the server tells. */
export class CityBuildings extends Component {
	/** Prefab of one building. */
	_buildItemPrefab: Element | null = null;

	private readonly items = new Map<number, BuildItem>();
	/** The buildings whose shadows lie on the map. */
	private readonly shaded = new Set<number>();
	/**
	 * Starts at 0, so the first `update` sees a change for any other scale and sets the plates.
	 */
	private mapScale = 0;

	build(): void {
		listen(this, EventEnum.UPDATE_CITY, () => this.placeAll());
		listen(this, EventEnum.BUILD_LEVEL_UP, () => this.levelUp());
		this.placeAll();
	}

	/** Plates keep their size on the screen. */
	override update(): void {
		const { scaleX } = this.node;
		if (scaleX === this.mapScale) return;
		this.mapScale = scaleX;
		// The inverse cancels the map's scale: on a map at 0.5 a plate gets 2, and 0.5 × 2 is 1.
		for (const item of this.items.values()) item.plateScale = 1 / scaleX;
	}

	/** The buildings as they look in the present season. */
	get pictures(): string[] {
		return [...this.items.values()].map((item) => item.picture);
	}

	changeSeason(): void {
		for (const item of this.items.values()) item.changeSeason();
	}

	private placeAll(): void {
		for (const building of app.role.mainCity.buildMap.values()) {
			this.shade(building);
			this.place(building);
		}
	}

	private place(building: Building): void {
		const { id, cur_level } = building;
		const { castleMap, h5Cfg } = app.staticData;
		const known = this.items.get(id);
		const row = castleMap.getBuildById(id);
		if (known) known.updateLevel(cur_level);
		else if (!row) console.log("不存在的建筑id = ", id);
		else if (this._buildItemPrefab && !this.isFurtherHouse(row.type)) {
			const node = instantiate(this._buildItemPrefab);
			node.label = `Build_${id}`;
			// The position from `h5Cfg` wins; the `castleMap` row serves only where that has none.
			const { x, y } = h5Cfg.getBuildById(id) ?? row;
			node.position.set(x, y);
			const item = node.ensure(BuildItem);
			item.setBuilding(building, row, BUILDINGS);
			item.scaleDrag = this.node.getAbove(ScaleDrag);
			// Needed here as well, because `update` touches plates only when the map's scale
			// changes.
			item.plateScale = 1 / this.node.scaleX;
			this.items.set(id, item);
			this.node.addChild(node);
			this.node.ensure(FrontLayer).lift(...item.signs);
		}
	}

	/** One house stands for all. */
	private isFurtherHouse(type: number): boolean {
		// Only items already placed count, so the first house in `buildMap` order is shown and
		// later ones get no item.
		const isHouse = (item: BuildItem) => item.buildType === BuildEnum.HOUSE;
		return type === BuildEnum.HOUSE && [...this.items.values()].some(isHouse);
	}

	private shade({ id }: Building): void {
		if (this.shaded.has(id)) return;
		// Marked before the rows are read, so a building that gets no shadow isn't looked up again
		// at the next pass.
		this.shaded.add(id);
		const row = app.staticData.castleMap.getBuildById(id);
		const spot = app.staticData.h5Cfg.getBuildById(id);
		if (!row || !spot || FLAT.includes(row.type)) return;
		const shadow = new SceneNode("shadow");
		shadow.zIndex = SHADOWS;
		shadow.position.set(spot.shadow_x, spot.shadow_y);
		shadow.add(Sprite).path = shadowPicture(row.icon);
		this.node.addChild(shadow);
	}

	private levelUp(): void {
		const { buildMap, cityLvlUpInfo: info } = app.role.mainCity;
		if (!info) return;
		// An owned building may still have no item, such as a second house; its level-up then
		// changes nothing on the map.
		if (info.result !== 0) console.log("level-up refused:", info.result);
		else if (!buildMap.has(info.build_id)) console.log("找不到升级的建筑了");
		else this.items.get(info.build_id)?.updateLevel(info.level);
	}
}
