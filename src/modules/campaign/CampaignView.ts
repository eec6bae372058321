/*
 * Runs the map screen of one campaign. `init` turns an id and a type into `curId`, `kind` and
 * `title`, and `show` draws the whole screen from these, so `init` has to come first. Afterwards
 * the events subscribed to in `start` redraw just the foes or just the buttons. The id of a new
 * general is queued by its event, and `update` announces it once the views it waits for are
 * closed. On leaving, the role's campaign state is cleared if it still belongs to this map.
 */
import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MenuStateEnum } from "#core/enum/GameEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { openMap } from "#core/manager/playerSettings";
import { LoadingInfo } from "#core/manager/ui/LoadingInfo";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { listen, onRise } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { sound } from "#engine/Sound";
import { Sprite } from "#engine/Sprite";
import { stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { MathUtil } from "#utils/MathUtil";
import { isOpen, openView } from "#utils/ui";
import { CampaignButtons, captionOf, hasButtons } from "./CampaignButtons";
import { CampaignFoes } from "./CampaignFoes";
import { mapNameOf, showBackground } from "./pictures";

const MUSIC = "fuben";
const NEAR = 1.3;
/** Where the map lies while no arrow points at a foe: the lowest camps stay clear of the HUD. */
const OVERVIEW = { x: 0, y: 60 } as const;
/** To cover tablets and long phones the ground is stretched a little. If it were enlarged instead, camps would leave the screen at its edges. */
const GROUND = {
	least: { width: 1600, height: 960 },
	most: { width: 1750, height: 1001 },
} as const;
const CAPTION_SECONDS = 2;
/** While one of these is open, the news of a general waits. */
const BEFORE_NEWS = [V.BATTLE_VIEW, V.GENERAL_GOT_NEW_VIEW];

/** The map of the current campaign. Only the campaign cache opens it. */
export class CampaignView extends ViewBase {
	curId = 0;
	private kind: number = CampaignTypeEnum.NORMAL;
	private title = "";
	private hasNews = false;

	override init(id: number, type: number): void {
		const { campaign, eliteCfg } = app.staticData;
		// An unknown id falls back to the first campaign. An elite id is looked up in its own
		// table instead; without a row there, the id is kept and the title stays empty.
		const row = campaign.getById(id) ?? campaign.firstCampaign;
		const shown =
			type === CampaignTypeEnum.ELITE ? eliteCfg.getItemById(id) : row;
		// Outside elite campaigns the row's own type wins over the type passed in.
		this.kind = type === CampaignTypeEnum.ELITE ? type : (row?.type ?? type);
		this.curId = shown?.ident ?? id;
		this.title = shown?.name ?? "";
	}

	override updateView(id: number, type: number): void {
		// Read before `init` overwrites them. Only a changed id or kind rebuilds the screen; the
		// same campaign is refreshed in place, without moving the camera or flashing the caption
		// again.
		const { curId, kind } = this;
		this.init(id, type);
		if (curId !== this.curId || kind !== this.kind) this.show();
		else {
			this.drawFoes();
			this.drawButtons();
			this.showMenu();
		}
	}

	override centerView(): void {
		const { least, most } = GROUND;
		const { realWidth, realHeight } = app.ui;
		// The ground follows the screen only within its limits: 1334 × 750 gives 1600 × 960, 1700
		// × 980 is taken as it is, and 2000 × 1100 gives 1750 × 1001.
		this.foes.node.resize(
			MathUtil.clamp(realWidth, least.width, most.width),
			MathUtil.clamp(realHeight, least.height, most.height),
		);
		super.centerView();
		fixSafeArea(this.buttons.node);
		this.foes.fit();
	}

	override start(): void {
		listen(this, EventEnum.ADD_PASS_NPC_ID, ({ is_first }) => {
			this.drawFoes();
			this.buttons.hintsAtNext = is_first;
		});
		for (const event of [
			EventEnum.ELITE_ATTACK_UPDATE,
			EventEnum.SHI_BING_ADD_PASS_NPC,
		])
			listen(this, event, () => this.drawFoes());
		for (const event of [
			EventEnum.REPEAT_FIGHT_WIN,
			EventEnum.INSTANCE_UPDATE,
			EventEnum.MENU_VIEW_EYE,
			EventEnum.SUPREMACY_ON_LIST_INFO,
		])
			listen(this, event, () => this.drawButtons());
		onRise(this, () => this.drawButtons());
		listen(this, EventEnum.BATTLE_SINGLE_EXIT, () => {
			sound.playBgm(MUSIC);
			this.drawButtons();
		});
		listen(this, EventEnum.FORCE_GUIDE_END, () => {
			this.node.ensure(ScaleDrag).isDrag = true;
			this.drawFoes();
		});
		listen(this, EventEnum.GENERAL_GOT_NEW, (id) => {
			if (app.guide.isGuideStart) return;
			app.role.general.generalIdsNewGot.push(id);
			app.role.battle.afterReport(() => {
				this.hasNews = true;
			});
		});
		this.show();
	}

	/** Announces a new general, but not before the battle that won him is over. */
	override update(): void {
		if (!this.hasNews || BEFORE_NEWS.some(isOpen)) return;
		// Lowered before the view opens, so that the next frames do not announce again.
		this.hasNews = false;
		const id = app.role.general.generalIdsNewGot.shift();
		if (id) openView(V.GENERAL_GOT_NEW_VIEW, id);
	}

	override onDestroy(): void {
		const { campaign, troopTeam } = app.role;
		// The role may have entered another campaign by now, and clearing then would wipe the
		// state of that one.
		if (campaign.isIn(this.curId, this.kind)) campaign.clear();
		troopTeam.joinObj = null;
	}

	private get buttons(): CampaignButtons {
		return this.node.part("ui_group", CampaignButtons);
	}

	private get foes(): CampaignFoes {
		return this.node.part("bg", CampaignFoes);
	}

	private show(): void {
		const { campaign, troopTeam } = app.role;
		const name = mapNameOf(campaign.map.data.background);
		const path = `${MavoPath.MODULES_UI}campaign/bgs/${name.replace("fb141(1)", "fb141")}`;
		void showBackground(this.node.part("bg", Sprite), path);
		sound.playBgm(MUSIC);
		this.flashCaption();
		this.setCamera();
		this.foes.reset();
		this.buttons.reset();
		this.drawFoes();
		this.drawButtons();
		this.showMenu();
		if (this.kind !== CampaignTypeEnum.SHI_BING) app.guide.doNextGuide(2);
		troopTeam.checkAutoJoin();
	}

	private flashCaption(): void {
		const caption = this.node.need("scene_name");
		caption.part("text", Label).text = this.title;
		// A fade left over from the campaign before would otherwise hide the new caption too
		// early.
		stopTweens(caption);
		caption.active = true;
		caption.opacity = 255;
		// The fourth power keeps the caption readable for long and drops it at the end: after one
		// of the two seconds 0.5 ** 4 = 0.0625 of the fade is done, an opacity of about 239.
		tween(caption)
			.to(CAPTION_SECONDS, { opacity: 0 }, (time) => time ** 4)
			.call(() => {
				caption.active = false;
			})
			.start();
	}

	private setCamera(): void {
		const drag = this.node.ensure(ScaleDrag);
		openMap(drag, NEAR);
		drag.setMapPosi(OVERVIEW);
		// The map stays put during a guide; the end of a forced guide frees it again in `start`.
		drag.isDrag = !app.guide.isGuideStart;
	}

	private drawFoes(): void {
		const { map, curPassNpcAry } = app.role.campaign;
		this.foes.draw(this.kind);
		const caption = captionOf(
			this.title,
			map.getCampaignProgress(curPassNpcAry),
		);
		// The progress goes to both places, because `drawButtons` decides by kind whether the
		// button group or the plain title is visible.
		this.buttons.caption = caption;
		this.node.part("title/text", RichText).text = caption;
	}

	private drawButtons(): void {
		const { buttons, kind } = this;
		const hasWays = hasButtons(kind);
		buttons.node.active = hasWays && CommonConfig.IS_EYE;
		// The fronts have a title of their own.
		this.node.need("title").active =
			!hasWays && kind !== CampaignTypeEnum.SHI_BING && CommonConfig.IS_EYE;
		if (hasWays) buttons.draw(this.curId);
	}

	private showMenu(): void {
		if (this.kind === CampaignTypeEnum.SHI_BING) {
			openView(V.EIGHTTROOPS_MAP_UI_VIEW);
			app.ui.hide(V.MENU_VIEW);
			app.ui.hide(V.EIGHTTROOPS_ENTER_VIEW);
		} else if (!isOpen(V.MENU_VIEW)) {
			const menu = new LoadingInfo(
				V.MENU_VIEW,
				undefined,
				undefined,
				MenuStateEnum.CAMPAIGN,
			);
			// The HUD opens the eye that an earlier one may have left closed.
			menu.loadCall = () => this.isValid && this.drawButtons();
			app.ui.showByLoadingInfo(menu);
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CAMPAIGN_VIEW]: CampaignView;
	}
}
