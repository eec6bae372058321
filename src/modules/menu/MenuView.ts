import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { MenuStateEnum } from "#core/enum/GameEnum";
import { RED_BAG_STATUS_TYPE as RedBag } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import { Pictures } from "#utils/Pictures";
import { isOpen, openView } from "#utils/ui";
import { LeftTopBar } from "./LeftTopBar";
import { menuActions } from "./menuActions";
import { menuStates, stateHere } from "./menuStates";
import { PushGiftPlace } from "./PushGiftPlace";

const GRID_AFTER_FRAMES = 2;
const QUEUE_CHECK_SECONDS = 2;
/** Until this campaign is won, new players are shown the way into battle. */
const FIRST_WAR = 3;

/** What the player may hide to see the map alone. */
const FURNITURE = [
	"bg_top",
	"bg_under",
	"bg_year",
	"leftTopBar",
	"midBottomBar",
	"pushGiftPosNode",
	"leftBottomBar",
	"rightBottomBar",
];

/** The controls over the main city and the maps of the old world. */
export class MenuView extends ViewBase {
	/** The bars that the HUD is made of. */
	_leftBottomBar: Element | null = null;
	_rightBottomBar: Element | null = null;
	_rightTopBar: Element | null = null;
	/** The eye's pictures: with the HUD hidden, and with it shown. */
	_eyeIcons: readonly string[] = [];

	private state: MenuStateEnum = MenuStateEnum.MAIN_CITY;
	private isEyeOn = true;
	/** The player has opened the list of build queues here. */
	private isBuildListShown = false;
	private grid: SceneNode | null = null;

	/** The city asks for the HUD without a state, and may have been left by then. */
	override init(state = stateHere()): void {
		this.state = state;
	}

	override updateView(state?: MenuStateEnum): void {
		this.init(state);
		this.drawState();
	}

	/** Stays clear of notches, however the device is held. */
	override centerView(): void {
		super.centerView();
		fixSafeArea(this.node);
	}

	override onLoad(): void {
		// A counting second then rebuilds no draw list but the HUD's own.
		this.node.enableRenderGroup();
		for (const bar of [this._rightBottomBar, this._leftBottomBar])
			if (bar) this.node.addChild(instantiate(bar));
		CommonConfig.IS_EYE = true;
		this.bindWays();
		this.listen();
	}

	override start(): void {
		this.drawTechnology();
		this.drawState();
		this.checkCampaign();
		this.drawQueues();
		app.ui.startUpdate();
		scheduler.afterFrames(GRID_AFTER_FRAMES, () => {
			if (!this.isValid || !this._rightTopBar) return;
			this.grid = this.node.addChild(instantiate(this._rightTopBar));
			this.grid.active = this.isEyeOn;
			this.drawFightHint();
		});
		this.schedule(() => this.drawQueues(), QUEUE_CHECK_SECONDS);
	}

	/** Where the menu of push gifts has its entries; null while there is none. */
	get levelPushGiftWorldPos() {
		return this.pushGifts?.levelWorldPos ?? null;
	}

	get rulePushGiftWorldPos() {
		return this.pushGifts?.ruleWorldPos ?? null;
	}

	private get pushGifts() {
		return this.node.part("pushGiftPosNode", PushGiftPlace).menu;
	}

	private get left(): SceneNode {
		return this.node.need("leftBottomBar");
	}

	private get right(): SceneNode {
		return this.node.need("rightBottomBar");
	}

	private get redBag(): SceneNode {
		return this.node.need("midBottomBar/btnRedBag");
	}

	private listen(): void {
		for (const event of [
			EventEnum.BUILD_LEVEL_UP,
			EventEnum.ON_KING_CHALLENGE_STATE,
		])
			listen(this, event, () => this.drawTechnology());
		listen(this, EventEnum.ENTER_INSTANCE_INFO, () => this.checkCampaign());
		listen(this, EventEnum.UPDATE_BUILD_TEAM_TIME, () => this.drawQueues());
		listen(this, EventEnum.BUILD_TEAM_VIEW_CHANGE, () =>
			this.toggleBuildList(),
		);
		listen(this, EventEnum.FORCE_GUIDE_END, () => this.drawFightHint());
		listen(this, EventEnum.RED_BAG_STATUS_EVENT, ({ status }) => {
			this.redBag.active = status === RedBag.OPEN_CAN_GET;
		});
	}

	private bindWays(): void {
		const ways: Readonly<Record<string, () => void>> = {
			...menuActions,
			build_team_btn: () => this.toggleBuildList(),
			eyeBtn: () => this.toggleEye(),
			btnRedBag: () => {
				this.redBag.active = false;
				openView(V.RED_BAG_POP_VIEW);
			},
		};
		for (const button of this.node.all(Button)) {
			const way = ways[button.node.label];
			if (way) button.onClick(way);
		}
	}

	// What is on offer

	private drawState(): void {
		const { left, right } = menuStates[this.state]();
		for (const [name, shown] of Object.entries(left))
			this.left.need(name).active = shown;
		for (const [name, shown] of Object.entries(right))
			this.right.need(name).active = shown;
	}

	/** Over a campaign's map the HUD offers what it does there, whoever opened it. */
	private checkCampaign(): void {
		const { campaign } = app.staticData;
		const isThere = isOpen(V.CAMPAIGN_VIEW);
		if (isThere && campaign.getById(app.role.currentInstanceId))
			this.updateView(MenuStateEnum.CAMPAIGN);
	}

	private drawTechnology(): void {
		this.right.need("hLayout/btnTechnology").active =
			app.role.level >= CommonConfig.TECH_OPEN_LEVEL;
	}

	/** Shows beginners the way into their first war, once nobody leads them any more. */
	private drawFightHint(): void {
		const fight = this.right.need("fightBtn");
		if (!fight.active) return;
		const hint = fight.part("effNode", EffectNode);
		const isNeeded =
			!app.role.campaign.isPassInstance(FIRST_WAR) && !app.guide.isGuideStart;
		hint.node.active = isNeeded;
		if (isNeeded)
			Pictures.playAsyncAni(hint, `${MavoPath.EFFECT_UI}guide/guideCircleEff`);
	}

	// Build queues

	private drawQueues(): void {
		const { mainCity } = app.role;
		const [busy, all] = [
			mainCity.getBuildTeamCdCount(),
			mainCity.getBuildQueueCount(),
		];
		this.left.part("build_team_btn/f30/count_label", Label).text =
			`${busy}/${all}`;
	}

	private toggleBuildList(): void {
		const { BUILD_TEAM_VIEW } = V;
		const wasOpen = isOpen(BUILD_TEAM_VIEW);
		if (wasOpen) app.ui.hide(BUILD_TEAM_VIEW);
		else openView(BUILD_TEAM_VIEW);
		this.left.need("build_team_btn").active = wasOpen;
		this.isBuildListShown = !wasOpen;
		this.makeWay();
	}

	/** What the list of build queues would only cover in part is hidden under it. */
	private makeWay(): void {
		const { isBuildListShown } = this;
		this.node.part("leftTopBar", LeftTopBar).clearTasks(isBuildListShown);
		this.node.need("pushGiftPosNode").active =
			this.isEyeOn && !isBuildListShown;
	}

	// The eye

	private toggleEye(): void {
		const isOn = !this.isEyeOn;
		this.isEyeOn = CommonConfig.IS_EYE = isOn;
		this.node.part("eyeBtn/icon", Sprite).path =
			this._eyeIcons[isOn ? 1 : 0] ?? "";
		for (const name of FURNITURE) this.node.need(name).active = isOn;
		if (this.grid) this.grid.active = isOn;
		this.makeWay();
		if (!isOn) app.ui.hide(V.BUILD_TEAM_VIEW);
		else if (this.isBuildListShown) openView(V.BUILD_TEAM_VIEW);
		events.emit(EventEnum.MENU_VIEW_EYE);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MENU_VIEW]: MenuView;
	}
}
