import { MavoPath } from "#config/MavoPath";
import { ChatBtnFullScreen } from "#core/common/ChatBtnFullScreen";
import { ReconnectUI } from "#core/common/ReconnectUI";
import { CommonConfig } from "#core/config/CommonConfig";
import { MIN_GAME_CONTACT_TYPE } from "#core/enum/MinGameEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import type { UIManager } from "#core/manager/UIManager";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { isOverDimmed } from "#core/view/Backdrop";
import type { ViewBase } from "#core/view/ViewBase";
import { Align } from "#engine/Align";
import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { EffectNode } from "#engine/EffectNode";
import { instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import { type ComponentClass, SceneNode } from "#engine/SceneNode";
import type { Touch } from "#engine/Touch";
import { stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { scheduler } from "#framework/scheduler";
import { notches } from "./notches";
import {
	BATTLES,
	LOGIN_VIEWS,
	VIEWS_WITH_FREE_TOP,
	VIEWS_WITHOUT_CHAT,
} from "./viewRules";

const CHAT_CHECK_FRAMES = 60;
const RING_DELAY = 0.2;
const SCREEN_ANIM = "screen_anim";
/** Where the chat button lies: beside the title in a head bar, in the free part of other upper edges, at the left edge of a map, or below a battle. */
const IN_HEAD_BAR = { left: 246, top: 5, middleY: null, bottom: null };
const AT_TOP = { ...IN_HEAD_BAR, left: 408 };
const AT_EDGE = { left: 8, top: null, middleY: -28, bottom: null };
const IN_CORNER = { left: 12, top: null, middleY: null, bottom: 8 };
/** In the head bar it is as large as the way back, and beside a pop-up it leaves the widest ones room. */
const SMALL = 0.8;
/** It can be used beside a pop-up, but doesn't outshine it. */
const DIMMED = 90;

/** These never decide about the contact button, whatever lies below them. */
const NO_CONTACT_SAY: readonly string[] = [
	V.MESSAGE_BOX_VIEW,
	V.CONFIDANT_WELCOME_VIEW,
	V.CONFIDANT_WELCOME_SET_VIEW,
];

/** What lies over the whole screen without being a view. */
export class Overlays {
	private root: SceneNode | null = null;
	private readonly panels = new Map<string, Promise<SceneNode | null>>();
	private wantsReconnect = true;
	private isReconnectShown = false;

	constructor(private readonly ui: UIManager) {}

	init(uiRoot: SceneNode): void {
		this.root = uiRoot;
		uiRoot.need("chat/chatBtn").active = false;
		const area = uiRoot.need("clickNode");
		area.letsThrough = () => true;
		area.onTouch("end", (touch) => this.showClickAni(touch));
	}

	startUpdate(): void {
		scheduler.registerUpdate("uimanager_update", () => {
			if (clock.frames % CHAT_CHECK_FRAMES === 0) this.updateChatBtn();
		});
	}

	/** A panel that is made at its first use and then stays; null when it can't be had. */
	async panel<C extends Component>(
		id: string,
		type: ComponentClass<C>,
	): Promise<C | null> {
		let making = this.panels.get(id);
		if (!making) {
			making = this.make(id);
			this.panels.set(id, making);
		}
		const node = await making;
		if (node?.isValid) return node.get(type);
		this.panels.delete(id);
		return null;
	}

	showLoadingRing(): void {
		const ring = this.root?.find("loading_ring");
		if (!ring || ring.active) return;
		ring.active = true;
		// Short waits don't flicker.
		ring.opacity = 0;
		stopTweens(ring);
		tween(ring).delay(RING_DELAY).to(RING_DELAY, { opacity: 255 }).start();
		const place = ring.need("effect");
		if (place.get(EffectNode)) return;
		const effect = place.add(EffectNode);
		effect.loop = true;
		effect.path = `${MavoPath.EFFECT}loading/LoadNewEff`;
	}

	hideLoadingRing(): void {
		const ring = this.root?.find("loading_ring");
		if (ring) ring.active = false;
	}

	async showReconnectView(show: boolean): Promise<void> {
		this.wantsReconnect = show;
		if (!show && !this.panels.has(V.RECONNECT_VIEW)) return;
		const view = await this.panel(V.RECONNECT_VIEW, ReconnectUI);
		if (!view) return;
		// Questions that are open lie below it; one that comes meanwhile is about the lost connection.
		if (!this.isReconnectShown) view.node.zIndex = this.ui.nextZIndex();
		this.isReconnectShown = view.node.active = this.wantsReconnect;
		if (this.wantsReconnect) view.showConnecting();
	}

	/** An effect plays over the screen. */
	get isAnimating(): boolean {
		return Boolean(this.ui.pop?.find(SCREEN_ANIM));
	}

	showScreenAnim(
		path: string,
		callback: (() => void) | undefined,
		speed: number,
	): void {
		// The animation itself fills the wait; a ring that is up only goes on blocking touches.
		const ring = this.root?.find("loading_ring");
		if (ring) {
			stopTweens(ring);
			ring.opacity = 0;
		}
		const node = new SceneNode(SCREEN_ANIM);
		const effect = node.add(EffectNode);
		effect.speed = speed;
		effect.onFinish(() => {
			node.destroy();
			callback?.();
		});
		effect.path = path;
		this.ui.pop?.addChild(node);
	}

	/** Views have come or gone: a chat button that shows moves at once. */
	followViews(open: readonly ViewBase[]): void {
		if (this.root?.find("chat/chatBtn")?.active) this.updateChatBtn();
		this.checkContactButton(open);
	}

	/** Mini-game hosts offer a contact button on some screens; the topmost full view decides. */
	private checkContactButton(open: readonly ViewBase[]): void {
		const host = MinGameCtl.instance;
		if (!host.isMiniGame) return;
		const view = open.findLast(
			({ viewType, viewModule }) =>
				viewType === ViewEnum.UI && !NO_CONTACT_SAY.includes(viewModule),
		);
		if (!view) return;
		const { viewModule } = view;
		const isCity =
			viewModule === V.MAIN_CITY_VIEW || viewModule === V.MENU_VIEW;
		if (LOGIN_VIEWS.has(viewModule))
			host.showContactBtn(true, MIN_GAME_CONTACT_TYPE.LOGIN);
		else if (isCity) host.showContactBtn(true, MIN_GAME_CONTACT_TYPE.MAIN_CITY);
		else host.showContactBtn(false);
	}

	private updateChatBtn(): void {
		const button = this.root?.find("chat/chatBtn");
		if (!button) return;
		button.active =
			CommonConfig.IS_EYE &&
			!app.guide.isGuideStart &&
			!VIEWS_WITHOUT_CHAT.some((id) => this.ui.getView(id));
		if (!button.active) return;
		button.ensure(ChatBtnFullScreen);
		const place = this.chatPlace;
		const isAtTop = place.top !== null;
		const isPopOpen = !!this.ui.getTypeNode(ViewEnum.POP)?.nodes.length;
		button.scale.set(isAtTop || isPopOpen ? SMALL : 1);
		button.opacity = isOverDimmed(button) ? DIMMED : 255;
		const left = place.left + notches().left;
		button.get(Align)?.setFields({ ...place, left });
	}

	private get chatPlace() {
		const isOpen = (id: string) => this.ui.getView(id) !== undefined;
		if (this.ui.headedWindow) return IN_HEAD_BAR;
		if (VIEWS_WITH_FREE_TOP.some(isOpen)) return AT_TOP;
		return BATTLES.some(isOpen) ? IN_CORNER : AT_EDGE;
	}

	private showClickAni(touch: Touch): void {
		const place = this.root?.need("clickNode/clickPos");
		if (!place?.parentNode) return;
		place.position.copyFrom(place.parentNode.fromWorld(touch.point));
		const known = place.get(EffectNode);
		if (known) {
			known.play();
			return;
		}
		const effect = place.add(EffectNode);
		effect.sample = 10;
		effect.speed = 2;
		effect.onFinish(() => effect.stop());
		effect.path = "enterEffect/QT_007";
	}

	private async make(id: string): Promise<SceneNode | null> {
		try {
			const node = instantiate(await resources.take(id, "prefab"));
			this.ui.getTypeNode(ViewEnum.TIPS)?.addChild(node);
			return node;
		} catch {
			return null;
		}
	}
}
