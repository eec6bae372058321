import { EventEnum } from "#core/enum/EventEnum";
import { TIPS_POS_TYPE, TIPS_TRIGGER_MODE } from "#core/enum/TipsPathEnum";
import { ViewEnum } from "#core/enum/ViewModule";
import { Component } from "#engine/Component";
import { callRow } from "#engine/callRow";
import { clock } from "#engine/clock";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { LongPress } from "#engine/LongPress";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import type { Touch } from "#engine/Touch";
import { tween } from "#engine/Tween";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import { standBeside } from "./standBeside";

/** Over all views of its layer, below the toasts. */
const ABOVE_VIEWS = 9998;
/** A tip whose height has stayed the same for so many frames may be placed. */
const SETTLING = 4;
const FADE_IN = 0.1;

/** Explains its node in a small window beside it, until the player touches something else. */
export class CommonTips extends Component {
	/** Gives the path of the tip's prefab; without it nothing opens. */
	pfbFun: (() => string | null | undefined) | null = null;
	/** Gives what the tip's `init` takes. */
	paramFun: (() => readonly unknown[]) | null = null;
	posType: TIPS_POS_TYPE = TIPS_POS_TYPE.NORMAL;
	/** For `posType`s with a place of their own, from the middle of the screen. */
	permanentPos: { readonly x: number; readonly y: number } = { x: 0, y: 0 };
	/** Off: nothing opens. */
	shouldRun = true;

	private trigger: TIPS_TRIGGER_MODE = TIPS_TRIGGER_MODE.TOUCH;
	private tip: SceneNode | null = null;
	/** Path of the prefab that the tip was made from. */
	private held = "";
	/** Counts requests, so that a prefab that comes too late is told from the one that is waited for. */
	private request = 0;

	override onAdd(): void {
		this.node.onTouch("end", () => {
			if (this.trigger === TIPS_TRIGGER_MODE.TOUCH) this.open();
		});
		this.atEnd(() => this.close());
	}

	get triggerMode(): TIPS_TRIGGER_MODE {
		return this.trigger;
	}

	set triggerMode(mode: TIPS_TRIGGER_MODE) {
		this.trigger = mode;
		if (mode !== TIPS_TRIGGER_MODE.PRESS) return;
		this.node.ensure(LongPress);
		const isOn = () => this.trigger === TIPS_TRIGGER_MODE.PRESS;
		this.handle(LongPress.BEGAN, () => isOn() && this.open());
		this.handle(LongPress.ENDED, () => isOn() && this.close());
	}

	/** Opens a tip that no touch opens. */
	show(): void {
		if (this.trigger === TIPS_TRIGGER_MODE.MANUAL) this.open();
	}

	private open(): void {
		const path = this.shouldRun && !this.tip && this.pfbFun?.();
		if (!path) return;
		const request = ++this.request;
		events.on(EventEnum.ROOT_TOUCH_START, this.leave, this);
		resources.load(path, "prefab", (_error, prefab) => {
			if (!prefab) return;
			if (request === this.request) this.arrive(path, prefab);
			else resources.release(path, "prefab");
		});
	}

	private arrive(path: string, prefab: Element): void {
		this.held = path;
		const tip = instantiate(prefab);
		this.tip = tip;
		callRow(tip, "init", ...(this.paramFun?.() ?? []));
		const { opacity } = tip;
		tip.opacity = 0;
		tip.zIndex = ABOVE_VIEWS;
		app.ui.getTypeNode(ViewEnum.TIPS)?.addChild(tip);
		this.settle(tip, opacity);
	}

	/** The tip stays invisible until its own layout has come to rest. */
	private settle(tip: SceneNode, opacity: number): void {
		const { height } = tip;
		scheduler.afterFrames(SETTLING, () => {
			if (!tip.isValid) return;
			if (tip.height !== height) {
				this.settle(tip, opacity);
				return;
			}
			standBeside(tip, this.node, this.posType, this.permanentPos);
			tween(tip).to(FADE_IN, { opacity }).start();
		});
	}

	/** A touch on the tip itself closes it too, but reaches nothing that lies below. */
	private readonly leave = ({ point }: Touch) => {
		if (!this.node.coversWorld(point)) clock.soon(() => this.close());
	};

	private close(): void {
		this.request++;
		events.off(EventEnum.ROOT_TOUCH_START, this.leave, this);
		this.tip?.destroy();
		this.tip = null;
		if (this.held) resources.release(this.held, "prefab");
		this.held = "";
	}
}
