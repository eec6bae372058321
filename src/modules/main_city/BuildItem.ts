import type { Building } from "#cache/MainCity";
import { BuildEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { ScaleDrag } from "#core/view/ScaleDrag";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import type { CastleMapH5Row } from "#static_data/Tables";
import { openTab, openView } from "#utils/ui";
import { buildingPicture } from "./cityPictures";

/** Beside the name on its plate. */
const PADDING = 9;
const ARROW_GAP = 15;
/** Width of a level; a third digit needs more room. */
const levelWidth = (level: number) => (level > 99 ? 40 : 34);

/** Buildings without levels, by type, and where they lead. All others open their dialog. */
const PLACES: ReadonlyMap<number, () => void> = new Map<number, () => void>([
	[BuildEnum.MANSION, () => openView(V.MANSION_VIEW)],
	[BuildEnum.ARENA, () => openView(V.ARENA_VIEW)],
	[BuildEnum.FOREST, () => openView(V.HUNTING_VIEW)],
	[BuildEnum.PUB, () => app.role.tavern.enter()],
	[BuildEnum.GENERAL_STAGE, () => openTab(MOUDLE_TYPE.MOUDLE_GENERAL_POINT)],
]);

/** One building on the map of the main city: its picture by season, its plate, and what a tap opens. */
export class BuildItem extends Component {
	/** Tells a tap from the end of a drag. */
	scaleDrag: ScaleDrag | null = null;

	private building: Building | null = null;
	private row: CastleMapH5Row | null = null;
	private level = 0;
	private plateSize = 1;

	get ident(): number {
		return this.building?.id ?? -1;
	}

	get buildType(): number {
		return this.building?.build_type ?? -1;
	}

	get curLevel(): number {
		return this.level;
	}

	setBuilding(building: Building, row: CastleMapH5Row, baseZ: number): void {
		const { h5Cfg, mainCityDialogConfig } = app.staticData;
		this.building = building;
		this.row = row;
		this.node.zIndex = baseZ + h5Cfg.getBuildZindexById(building.id);

		const title = mainCityDialogConfig.getDialogById(building.id)?.title;
		this.plate.active = Boolean(title);
		this.node.part("name_bg/name", Label).text = title ?? "";
		this.node.need("level").active = !PLACES.has(row.type);
		this.updateLevel(building.cur_level);
		this.changeSeason();
	}

	/** Magnifies the plate: it stays readable however far the map is. */
	set plateScale(scale: number) {
		this.plateSize = scale;
		this.arrange();
	}

	updateLevel(level: number): void {
		this.level = level;
		this.node.part("level/text", Label).text = level;
		this.node.need("level/ground").width = levelWidth(level);
		this.arrange();
	}

	/** The building as it looks in the present season. */
	get picture(): string {
		return buildingPicture(this.row?.icon ?? "");
	}

	changeSeason(): void {
		if (!this.row) return;
		this.node.ensure(Sprite).path = this.picture;
		this.node.part("pressed", Sprite).path = buildingPicture(
			this.row.icon,
			true,
		);
	}

	override onLoad(): void {
		this.node.onTouch("start", () =>
			this.press(this.scaleDrag?.isAtRest === true),
		);
		this.node.onTouch("cancel", () => this.press(false));
		this.node.onTouch("end", () => {
			this.press(false);
			if (this.scaleDrag?.isAtRest) this.open();
		});
		listen(this, EventEnum.SCALE_DRAG_CHANGE, () => this.press(false));
		if (this.buildType === BuildEnum.MAIN_CITY)
			listen(this, EventEnum.IS_BUILD_LEVEL_UP, ({ is_level_up }) =>
				this.showArrow(is_level_up),
			);
	}

	private press(isPressed: boolean): void {
		this.node.need("pressed").active = isPressed;
	}

	private open(): void {
		const { row, level } = this;
		if (!row) return;
		const place = PLACES.get(row.type);
		const { TOWER } = SUPREMACY_FUNTION_TYPE;
		if (place) place();
		else if (
			row.type !== BuildEnum.TRIALS_TOWER ||
			app.role.supremacy.isFunctionOpen(TOWER)
		)
			openView(V.BUILD_LEVEL_UP_VIEW, level, row);
	}

	/** What neighbours must not hide: the plate, the level, the arrow. */
	get signs(): SceneNode[] {
		return ["name_bg", "level", "arrow"].map((name) => this.node.need(name));
	}

	private get plate(): SceneNode {
		return this.node.need("name_bg");
	}

	/** The plate is as wide as the name, and reaches out to the left for the level. */
	private arrange(): void {
		const { plate, plateSize: scale } = this;
		const { name_x: x, name_y: y } = app.staticData.h5Cfg.getBuildById(
			this.ident,
		) ?? { name_x: 0, name_y: 0 };
		const level = this.node.need("level");
		const ground = plate.need("ground");
		const room = level.active ? levelWidth(this.level) : 0;
		plate.width = plate.need("name").width + 2 * PADDING;
		ground.resize(plate.width + room, plate.height);
		ground.x = -room / 2;
		const right = plate.width / 2 + ARROW_GAP;
		for (const [node, offset] of [
			[plate, 0],
			[level, 2 - (plate.width + room) / 2],
			[this.node.need("arrow"), right],
		] as const) {
			node.position.set(x + offset * scale, y);
			node.scale.set(scale);
		}
	}

	/** Beckons while the main city could level up. */
	private showArrow(isShown: boolean): void {
		const arrow = this.node.need("arrow/level_up");
		stopTweens(arrow);
		arrow.active = isShown;
		if (isShown)
			tween(arrow)
				.to(0.3, { scale: 1 })
				.to(0.3, { scale: 1.3 })
				.delay(0.3)
				.repeat()
				.start();
	}
}
