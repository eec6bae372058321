import type { MainCity } from "#cache/MainCity";
import { BuildEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { openMap } from "#core/manager/playerSettings";
import { LoadingInfo } from "#core/manager/ui/LoadingInfo";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { events, type PayloadOf } from "#framework/events";
import { CityBuildings } from "./CityBuildings";
import { CityPeople } from "./CityPeople";
import { groundPictures } from "./cityPictures";
import { RedEnvelopes } from "./RedEnvelopes";
import { SeasonAir } from "./SeasonAir";
import { showVipButler } from "./vipButler";

/** The map's picture comes in so many pieces, row by row. */
const PIECES = [1, 2, 3, 4, 5, 6] as const;
const COLUMNS = 3;
/** How near the map is when the player's camera setting is off. */
const OTHER_SCALE = 0.8;
const HINT_DELAY = 0.2;

/** The player's home: the main city in its season, with the HUD over it. */
export class MainCityView extends ViewBase {
	/** The city whose HUD has stood since the log-in; another role brings another one. */
	private static greeted: MainCity | undefined;

	private season = -1;
	private isFitted = false;
	private hasAskedForFoes = false;
	/** Lights or hides the arrow over the main city, and again when the next builder is free: nothing tells of that. */
	private readonly checkLevelUp = () => {
		const { mainCity } = app.role;
		mainCity.checkBuildLevelUp(BuildEnum.MAIN_CITY, this.hasAskedForFoes);
		this.hasAskedForFoes = true;
		const busy = mainCity.getBuildTeamTime(mainCity.getBuildkillCdIndex());
		if (busy) this.scheduleOnce(this.checkLevelUp, busy);
	};

	static {
		const again = () => {
			MainCityView.greeted = undefined;
		};
		events.on(EventEnum.RELOGIN_SUCCESS, again, MainCityView);
	}

	override start(): void {
		// What changes in one of them then rebuilds no draw list but its own.
		for (const path of ["map", "map/air"])
			this.node.need(path).enableRenderGroup();
		for (const piece of this.pieces)
			piece.on(Sprite.SHOWN, () => this.fitMap());
		void this.showSeason();
		this.scheduleOnce(() => this.settle());
		this.scheduleOnce(this.checkLevelUp, HINT_DELAY);
		// The price needs silver, and the work a builder.
		for (const event of [
			EventEnum.CHARACTER_RES_UPDATE,
			EventEnum.UPDATE_BUILD_TEAM_TIME,
		] as const)
			listen(this, event, () =>
				this.scheduleOnce(this.checkLevelUp, HINT_DELAY),
			);
	}

	private get map(): SceneNode {
		return this.node.need("map");
	}

	private get pieces(): SceneNode[] {
		return PIECES.map((piece) => this.map.need(`map${piece}`));
	}

	/** Brings the city to life, a frame after its ground. */
	private settle(): void {
		listen(this, EventEnum.UPDATE_GAMETIME, () => void this.showSeason());
		listen(this, EventEnum.VIP_MANAGER, showVipButler);
		listen(this, EventEnum.SUPREMACY_ON_LIST_INFO, showNewStage);

		this.node.part("map", CityPeople).addRunNpc();
		this.node.part("map", CityBuildings).build();
		const { confidant, patFace, walletInfo } = app.role;
		if (walletInfo) this.node.part("map", RedEnvelopes).begin(walletInfo);
		this.showMenu();
		confidant.welcome.checkShowWelcome();
		patFace.checkShowPatface();
		// Its rules may have come while the city was still loading.
		showVipButler();
		reportRole();
	}

	private showMenu(): void {
		const menu = new LoadingInfo(V.MENU_VIEW);
		menu.loadCall = () => {
			app.guide.canDoForceGuide();
			const { mainCity } = app.role;
			const isFirst = MainCityView.greeted !== mainCity;
			MainCityView.greeted = mainCity;
			events.emit(EventEnum.MAINCITY_LOAD, isFirst);
		};
		app.ui.showByLoadingInfo(menu);
	}

	/** Changes to the pictures of the present season once all have loaded or failed: at once if they are there already. */
	private async showSeason(): Promise<void> {
		const { season } = calendar;
		if (season === this.season) return;
		this.season = season;
		const buildings = this.node.part("map", CityBuildings);
		const ground = groundPictures();
		const paths = [...ground, ...buildings.pictures];
		const missing = paths.filter((path) => !resources.peek(path, "picture"));
		const coming = missing.map((path) => resources.take(path, "picture"));
		const answers = coming.length ? await Promise.allSettled(coming) : [];
		const arrived = missing.filter(
			(_, i) => answers[i]?.status === "fulfilled",
		);
		if (this.isValid && season === this.season) {
			for (const [index, path] of ground.entries())
				this.map.part(`map${index + 1}`, Sprite).path = path;
			this.map.part("air", SeasonAir).show(season);
			buildings.changeSeason();
		}
		for (const path of arrived) resources.release(path, "picture");
	}

	/** The first piece that is there tells the size of all. */
	private fitMap(): void {
		if (this.isFitted) return;
		this.isFitted = true;
		const { map, pieces } = this;
		const width = Math.max(...pieces.map((piece) => piece.width));
		const height = Math.max(...pieces.map((piece) => piece.height));
		for (const [index, piece] of pieces.entries())
			piece.position.set(
				((index % COLUMNS) - 1) * width,
				(index < COLUMNS ? 0.5 : -0.5) * height,
			);
		map.resize(width * COLUMNS, height * 2);
		openMap(this.node.ensure(ScaleDrag), OTHER_SCALE);
	}
}

/** A stage of the server has begun, and the player isn't looking at the stages anyway. */
function showNewStage(
	list: PayloadOf<typeof EventEnum.SUPREMACY_ON_LIST_INFO>,
): void {
	const { COMMON_VIEW, SUPREMACY_READY_VIEW } = V;
	if (app.ui.getView(COMMON_VIEW, MOUDLE_TYPE.MODULE_SUPREMACY)) return;
	if (list.lastCurStateId === list.curStateId) return;
	if (!app.role.supremacy.isOpen()) return;
	// After the last stage there is nothing to announce.
	if (app.staticData.supremacy.getItemById(list.curStateId))
		app.ui.showInTurn(SUPREMACY_READY_VIEW, list.curStateId);
}

function reportRole(): void {
	const { accId, accName, countryId, level } = app.role;
	const role = {
		accid: accId,
		lvl: String(level),
		role: encodeURI(accName),
		country: countryId,
	};
	void app.server.getChannel.reportPlayerInfo({ array: [role] });
}

declare module "#framework/events" {
	interface EventPayloads {
		/** The main city stands with its HUD: for the first time since the log-in, or again. */
		[EventEnum.MAINCITY_LOAD]: boolean;
	}
}
