/*
 * Draws the buttons and bars that lie over the season map or over an area's land, and ties them to
 * their actions. Buttons are bound once, while the war and move events lead back to redraws that
 * read app.role.newWorld afresh, so no copy of the war's state is kept here. Whether
 * NEW_WORLD_VIEW is open decides which way out is offered and whether the war bars may show. The
 * eye toggle goes through the same drawBars as the war events.
 */
import { CloudCurtain } from "#core/common/CloudCurtain";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { NewWorldMoveStateEnum as Move } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { askDaily, listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import type { Element } from "#engine/jsx-runtime";
import { instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { menuActions } from "#modules/menu/menuActions";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { GUILD_LEVEL } from "#rules/guildRules";
import { lang } from "#static_data/lang";
import { Jumps } from "#utils/Jumps";
import { isOpen, openView, warn } from "#utils/ui";

const STRENGTHEN_JUMP = 3;

/** What stays hidden while the player looks at the map alone, apart from the bars along the upper edge. */
const FURNITURE = [
	"leftBottomBar",
	"rightBottomBar",
	"leftBar",
	"bg_under",
	"descBtn",
	"saveBtn",
];

/** By the names of their nodes; during auto-fight each only offers to stop it. */
const WAYS: Readonly<Record<string, (() => void) | undefined>> = {
	btnGeneral: menuActions.btnGeneral,
	btnEquip: menuActions.btnEquip,
	btnTechnology: menuActions.btnTechnology,
	fightBtn: menuActions.fightBtn,
	mainCityBtn: menuActions.mainCityBtn,
	btnStrengthen: () => Jumps.forwardToUI(STRENGTHEN_JUMP),
	// The level must be above GUILD_LEVEL: a role exactly at it still gets the warning.
	btnCrops: () =>
		app.role.level > GUILD_LEVEL
			? menuActions.btnCrops?.()
			: warn(lang("bug.other16", lang("eq.limit_1"), GUILD_LEVEL)),
	worldBtn: () => app.role.newWorld.showMap(),
	descBtn: () => openView(V.NEW_WORLD_HELP_TEXT_VIEW),
	saveBtn: () => send(P.C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION, {}),
};

/**
 * Asked anew at each use, since the same menu is also opened over an area, where the map view may
 * be closed.
 */
const isOverMap = () => isOpen(V.NEW_WORLD_VIEW);

/**
 * Wraps an action so that autoFight is read at the click, not at binding. While it is on, the
 * click goes to cancelAutoMask and the action itself is dropped, so the player has to click again.
 */
const unlessAutoFighting = (way: () => void) => () => {
	const { autoFight } = app.role.newWorld;
	if (autoFight.isOn) autoFight.cancelAutoMask();
	else way();
};

/** The controls over the season map, its areas and its lands. */
export class NewWorldMenuView extends ViewBase {
	/** The minimap; it is made when the war first needs it. */
	_mapBarPfb: Element | null = null;
	/**
	 * Stays null until a war is first drawn over the map; afterwards the one node is kept and only
	 * shown or hidden.
	 */
	private mapBar: SceneNode | null = null;

	override centerView(): void {
		super.centerView();
		this.node.need("body").resize(this.node.width, this.node.height);
		fixSafeArea(this.node.need("body"));
	}

	override onLoad(): void {
		const { node } = this;
		node.enableRenderGroup();
		// The flag lives outside this view and would otherwise keep the value of an earlier menu
		// whose controls were hidden.
		CommonConfig.IS_EYE = true;
		askDaily(this, () => send(P.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO, {}));
		node.need("body/leftBottomBar/build_team_btn").active = false;
		// Just one of the two shows: mainCityBtn over the season map, worldBtn elsewhere.
		node.need("body/leftBottomBar/worldBtn").active = !isOverMap();
		node.need("body/leftBottomBar/mainCityBtn").active = isOverMap();
		this.bind();
		listen(this, EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, () => this.drawBars());
		listen(this, EventEnum.NEW_WORLD_MOVE_STATUS, () => this.drawRetreat());
		listen(this, EventEnum.NEW_WORLD_DESC_CLOSE_STATE, () => this.partClouds());
		this.drawBars();
	}

	override start(): void {
		const { newWorld } = app.role;
		events.emit(EventEnum.PRELOAD_BACKGROUND_HIDE);
		// The flag is cleared only over the map, so opening the menu over an area first doesn't
		// use up the introduction.
		if (!newWorld.isFirstEnter || !isOverMap()) return;
		newWorld.isFirstEnter = false;
		this.clouds.close(() => openView(V.NEW_WORLD_HELP_PREVIEW_VIEW));
	}

	private bind(): void {
		const { node } = this;
		for (const button of node.all(Button)) {
			// The node's name is the key into WAYS. Buttons without an entry are passed over here,
			// which is why report_btn and retreat_btn are bound by their paths below.
			const way = WAYS[button.node.label];
			if (way) button.onClick(unlessAutoFighting(way));
		}
		node
			.part("body/report_btn", Button)
			.onClick(() => openView(V.NEW_WORLD_FIGHT_HISTORY_VIEW));
		node
			.part("body/retreat_btn", Button)
			.onClick(unlessAutoFighting(() => app.role.newWorld.retreatCity()));
		// FURNITURE follows the toggle directly, but the upper bars also depend on the war, so
		// they are left to drawBars.
		node.part("body/eyeTog", Toggle).onToggle(({ isOn }) => {
			CommonConfig.IS_EYE = isOn;
			for (const name of FURNITURE) node.need(`body/${name}`).active = isOn;
			this.drawBars(isOn);
		});
	}

	/** A war that begins or ends shows them also to a player who has hidden them. */
	private drawBars(isShown = true): void {
		const body = this.node.need("body");
		const { isWarOpening } = app.role.newWorld;
		const isAtWar = isWarOpening && isOverMap();
		// The right side of ??= runs only while mapBar is null, so repeated war events don't add a
		// second minimap.
		if (isAtWar && this._mapBarPfb)
			this.mapBar ??= body.addChild(instantiate(this._mapBarPfb));
		if (this.mapBar) this.mapBar.active = isShown && isAtWar;
		body.need("warLeftTopBar").active = isShown && isAtWar;
		// These give way to the war bars: with the controls shown, either this group or
		// warLeftTopBar is visible, never both.
		for (const name of ["leftTopBar", "bg_top", "bg_year", "rightTopBar"])
			body.need(name).active = isShown && !isAtWar;
		// Leaves isShown aside, as drawRetreat does, so both battle buttons stay in reach when the
		// rest is hidden.
		body.need("report_btn").active = this.isBattlefield;
		this.drawRetreat();
	}

	private drawRetreat(): void {
		const { moveStatus } = app.role.newWorld;
		// Without a moveStatus the comparison is false and the button stays hidden.
		this.node.need("body/retreat_btn").active =
			this.isBattlefield && moveStatus?.status === Move.MOVING;
	}

	private get isBattlefield(): boolean {
		return app.role.newWorld.isWarFighting && isOverMap();
	}

	private get clouds(): CloudCurtain {
		return this.node.part("cloudAni", CloudCurtain);
	}

	private partClouds(): void {
		// The curtain is closed only on a first entry, so the help may also be shut with no clouds
		// to part.
		if (this.clouds.node.active) this.clouds.part();
	}
}
