import type { NewWorldCityData } from "#cache/new_world/NewWorldCityData";
import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { NEW_WORLD_CITY_TYPE as CityType } from "#core/enum/NewWorldEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { onTapAny } from "#core/view/lookup";
import type { ScaleDrag } from "#core/view/ScaleDrag";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { FIRST_RAID } from "#rules/raidRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { openView, warn } from "#utils/ui";
import { bannerOf, cityIcon, secondsUntil } from "./places";

const RAID_LEVEL = 220;
const TOWER_NAME_SHIFT = 50;
/** How far the middle of a city's ground lies below that of its picture. */
const REALM_DEPTH = 10;
/** Where the flag stands, from the middle of the picture's left edge, by the picture's name. */
const FLAG_PLACES: Readonly<Record<string, readonly [x: number, y: number]>> = {
	ducheng: [-1, -49],
	erji: [-1, -40],
	guan2: [1, -16],
	yiji: [-1, -26],
};

const isBetweenLandAndTower = (type: number) =>
	type > CityType.LAND_RES && type < CityType.WU_KUI;

/** What the places do that are no cities. */
const LANDMARKS: Readonly<Record<number, () => void>> = {
	[CityType.LAND_RES]: () => app.role.newWorld.enterResouceView(),
	[CityType.SHAN_YUE]: () => {
		if (app.role.crossBattle.canEnterBattle(FIRST_RAID))
			openView(V.CROSSBATTLE_CREATE_TEAM_VIEW);
	},
	[CityType.WU_KUI]: () => app.role.knightTower.enterKnightTower(),
};

/** One place on the season map, with its owner's flag and the marks of the war. */
export class NewWorldCity extends Component {
	/** The label with its name; the map takes it over, to keep it above the neighbours. */
	title!: SceneNode;
	/** Its ground in the owner's colour; the map takes it over too, to keep it below everything else. */
	realm!: SceneNode;
	/** Runs round the legion's own city; the map takes it over, or it would lie on the roofs. */
	ring!: SceneNode;
	private cityId = 0;
	private spyEnd = 0;

	get cityInfo(): NewWorldCityData {
		return app.role.newWorld.getCityInfo(this.cityId);
	}

	initData(cityId: number, scaleDrag: ScaleDrag): void {
		const { node } = this;
		this.cityId = cityId;
		this.title = node.need("title");
		this.realm = node.need("realm");
		this.ring = node.need("circleEff");
		node.part("title/plate/name", Label).text = this.cityInfo.name;
		node.ensure(Sprite).handle(Sprite.SHOWN, () => this.arrange()).path =
			cityIcon(cityId);
		onTapAny([node, this.title], () => {
			if (scaleDrag.isAtRest) this.open();
		});
		this.arrange();
	}

	moveNameToParent(): void {
		const { node, title, realm, ring } = this;
		for (const part of [title, realm, ring]) node.parentNode?.addChild(part);
		title.zIndex = node.zIndex + 1;
		ring.zIndex = realm.zIndex + 1;
		realm.position.set(node.x, node.y - REALM_DEPTH);
		ring.position.set(node.x, node.y - REALM_DEPTH);
		this.arrange();
	}

	/** Draws all that the cache knows of the city. */
	draw(): void {
		const { node } = this;
		const { newWorld } = app.role;
		const { ident, cityType, countryId } = this.cityInfo;
		node.active = this.title.active =
			cityType !== CityType.SHAN_YUE || app.role.level >= RAID_LEVEL;
		node.part("flag", Sprite).path = bannerOf(countryId);
		node.need("flag").active = isBetweenLandAndTower(cityType);
		this.realm.active =
			countryId >= COUNTRY_TYPE.SHU && countryId <= COUNTRY_TYPE.WEI;
		if (this.realm.active)
			this.realm.ensure(Sprite).path =
				`${MavoPath.UI}new_world/realm_${countryId}`;
		node.need("barLayout/mass").active =
			newWorld.isWarOpening && newWorld.assembleCityId === ident;
		const isUnderAttack = newWorld.isUnderAttack(ident);
		for (const [mark, clip, isOn] of [
			[
				node.need("barLayout/arrowEff"),
				"newWorldArrow",
				newWorld.curCityId === ident,
			],
			[this.ring, "newWorldCityCircle", newWorld.myCityId === ident],
			[node.need("attackEffNode/attackAni"), "zd_loop", isUnderAttack],
			[node.need("attackEffNode/fireAni"), "hsbwp", isUnderAttack],
		] as const)
			this.showEffect(mark, clip, isOn);
		this.drawWall();
		this.updateSpy(
			newWorld.spy.cityInfos.find(({ city_id }) => city_id === ident)
				?.end_time ?? 0,
		);
	}

	drawWall(): void {
		const { cityType, curDefend, maxDefend } = this.cityInfo;
		const bar = this.node.part("barLayout/wallStrength", ProgressBar);
		bar.node.active =
			curDefend < maxDefend && app.staticData.types.isNewWorldCity(cityType);
		if (!bar.node.active) return;
		bar.progress = curDefend / maxDefend;
		bar.node.part("label", Label).text =
			`${lang("eightMatrix.text13")}${StringUtil.toLocalNumeric(curDefend)}/${StringUtil.toLocalNumeric(maxDefend)}`;
	}

	showSpy(isOn: boolean): void {
		this.showEffect(this.node.need("spyEffNode"), "spy", isOn);
	}

	private updateSpy(end: number): void {
		if (end === this.spyEnd) return;
		this.spyEnd = end;
		this.schedule(this.drawSpy, 1);
		this.drawSpy();
	}

	private readonly drawSpy = () => {
		const left = secondsUntil(this.spyEnd);
		const bar = this.node.part("barLayout/spy", ProgressBar);
		bar.node.active = left >= 0;
		bar.progress = left / CommonConfig.NEW_WORLD_SPY_SINGLE_TIME;
		if (left >= 0) return;
		this.unschedule(this.drawSpy);
		this.showSpy(false);
	};

	private showEffect(mark: SceneNode, clip: string, isOn: boolean): void {
		mark.active = isOn;
		if (isOn) mark.ensure(EffectNode).path = MavoPath.EFFECT_NEW_WORLD + clip;
	}

	/** Places flag, marks and name round the picture. */
	private arrange(): void {
		const { node, title } = this;
		const flag = node.need("flag");
		const [x, y] = FLAG_PLACES[
			/(\w+)\.\w+$/.exec(cityIcon(this.cityId))?.[1] ?? ""
		] ?? [0, 0];
		const bottom = -node.height / 2;
		const origin = title.parentNode === node ? { x: 0, y: 0 } : node.position;
		flag.position.set(x - node.width / 2, y);
		node.need("barLayout").y = y + flag.height + 5;
		node.need("attackEffNode").y = bottom + 20;
		title.position.set(
			origin.x +
				(this.cityInfo.cityType === CityType.WU_KUI ? TOWER_NAME_SHIFT : 0),
			origin.y + bottom - 8,
		);
	}

	private open(): void {
		const { cityType } = this.cityInfo;
		const landmark = LANDMARKS[cityType];
		if (landmark) landmark();
		else if (isBetweenLandAndTower(cityType))
			openView(V.NEW_WORLD_CITY_INFO_VIEW, this.cityId);
		else warn("敬请期待");
	}
}
