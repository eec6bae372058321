import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import {
	GUIDE_CONDITION_TYPE,
	GUIDE_TYPE,
	GuideStepResult as Result,
	SPE_GUIDE_KEY,
	TOUCH_GUIDE_TYPE,
} from "#core/enum/GuideEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { EffectNode, type FrameOrder } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { compareSteps } from "#static_data/NewGuideJson";
import type { NewGuideRow } from "#static_data/Tables";
import { Pictures } from "#utils/Pictures";
import { StringUtil } from "#utils/StringUtil";
import { isOpen } from "#utils/ui";
import { TalkOverlay, TouchOverlay } from "./guide/GuideOverlay";
import {
	conditionedNode,
	openView,
	targetNode,
	targetView,
} from "./guide/guideTargets";
import { LazyOverlay } from "./guide/LazyOverlay";
import { TempRelyData } from "./guide/TempRelyData";

/** Accounts are led since this moment; server seconds. */
const FIRST_LED = 1637625600;
/** Up to these levels a role is led: at its first step, and once it has begun. */
const BEGINNER_LEVEL = 10;
const LEARNER_LEVEL = 20;

/** Steps beside the sequence: since when accounts have them, which rows they are, what opens them. */
const SPECIAL_SINCE = new Date(2021, 0, 8).getTime() / 1000;
const SPECIAL_ROWS = "nw";
const SPECIAL_GENERAL_LEVEL = 20;

const TALKS_ON = "0";
const TEACHER = `${MavoPath.IMAGE_GUIDE}guideTeacher`;
/** The adviser as the panels show him, and the ground of his words, to be there before they are. */
const TEACHER_PICTURES = [
	[TEACHER, "atlas"],
	[`${MavoPath.UI}guide/speech`, "picture"],
	[`${MavoPath.IMAGE_GUIDE}guide_img_zhangbao1`, "picture"],
	[`${MavoPath.IMAGE_GUIDE}guide_img_zhangbao2`, "picture"],
] as const;

const SPLASHES: Readonly<Record<number, string>> = {
	[COUNTRY_TYPE.SHU]: V.NEW_GUIDE_ENTER_SHU,
	[COUNTRY_TYPE.WU]: V.NEW_GUIDE_ENTER_WU,
	[COUNTRY_TYPE.WEI]: V.NEW_GUIDE_ENTER_WEI,
};

/** Views that show a step by themselves, and what they are given. */
const PANELS: Readonly<
	Record<
		number,
		(row: NewGuideRow, node: SceneNode | null) => [string, ...unknown[]]
	>
> = {
	[GUIDE_TYPE.TALK_SKIP]: ({ desc }) => [V.NEW_GUIDE_SKIP_PANEL, desc],
	[GUIDE_TYPE.CAMPAIGN1_PANEL]: () => [V.NEW_GUIDE_CAMPAIGN1_PANEL],
	[GUIDE_TYPE.CAMPAIGN2_PANEL]: (_, node) => [
		V.NEW_GUIDE_CAMPAIGN2_PANEL,
		node,
	],
	[GUIDE_TYPE.CAMPAIGN3_PANEL]: () => [V.NEW_GUIDE_CAMPAIGN3_PANEL],
	[GUIDE_TYPE.REWARD_VIEW]: ({ desc, rewardId, showType }) => [
		V.NEW_GUIDE_REWARD_PANEL,
		desc,
		rewardId,
		showType,
	],
	[GUIDE_TYPE.REWARD_VIEW_NOR]: ({ desc, rewardId, showType }) => [
		V.NEW_GUIDE_REWARD_PANEL_NOR,
		desc,
		rewardId,
		showType,
	],
	[GUIDE_TYPE.IMG_PANEL]: (row) => [V.NEW_GUIDE_IMG_PANEL, row],
};

/** How a step comes to be shown. */
interface Occasion {
	/** Views that the step needs may be opened. */
	readonly createViews: boolean;
	/** Steps that lead back to it may come first. */
	readonly allowTempRely: boolean;
	readonly kind: Result;
}

/**
 * Leads new players through their first steps. A step waits until the player,
 * or the feature that it is about, asks for the next one.
 */
export class NewGuideMgr {
	static readonly instance = new NewGuideMgr();

	/** The last step that is done. */
	curFinishKey = "";

	private layer: SceneNode | null = null;
	private readonly talk = new LazyOverlay(
		V.NEW_GUIDE_TALK_ITEM,
		TalkOverlay,
		() => this.layer,
	);
	private readonly pointer = new LazyOverlay(
		V.NEW_GUIDE_TOUCH_ITEM,
		TouchOverlay,
		() => this.layer,
		(isWaiting) => app.ui.showLoading(isWaiting),
	);
	private readonly mask = new LazyOverlay(
		V.NEW_GUIDE_MASK_ITEM,
		Group,
		() => this.layer,
	);

	private shownKey = "";
	private isRunning = false;
	/** The socket on which the player began to be led. */
	private ledOn = 0;
	private isSpecialRunning = false;
	/** The server has told how far the role is. */
	private hasKey = false;
	/** The main city stands with its HUD. */
	private mayStart = false;
	private chain: TempRelyData | null = null;
	private startCallbacks: (() => void)[] = [];
	/** A role is on its way into the game, and with it the key. */
	private isKeyDue = false;
	/** What waits until nobody is led. */
	private postponed: (() => void)[] = [];
	/** Steps whose rewards a skip has asked for, and whether they have come. */
	private readonly skipped = new Map<string, boolean>();
	/** The last step that is done, by special group. */
	private readonly specialKeys = new Map<string, string>();

	get isGuideStart(): boolean {
		return this.isRunning;
	}

	get isSpeGuideStart(): boolean {
		return this.isSpecialRunning;
	}

	/** The step on the screen. */
	get curGuideKey(): string {
		return this.shownKey;
	}

	init(layer: SceneNode): void {
		this.layer = layer;
		const connection = Connection.get();
		connection.on(
			P.S_2_C_H5_TUTOR_INFO,
			({ key }) => this.takeKey(key),
			"NewGuideMgr._s2cH5GuideKey",
		);
		connection.on(
			P.S_2_C_H5GUIDE_DRAW_ALL_REWARD,
			({ key }) => this.takeReward(key),
			"NewGuideMgr._s2cGuideReward",
		);
	}

	/** Forgets the role; the next one's progress has to arrive first. */
	resetGuide(): void {
		this.rest();
		this.isKeyDue = false;
		this.postponed = [];
		this.skipped.clear();
		this.specialKeys.clear();
	}

	/** The same for a role that is about to enter the game. */
	expectRole(): void {
		this.resetGuide();
		this.isKeyDue = true;
	}

	/** Leads nobody until the server tells again how far the role is. */
	private rest(): void {
		this.hideOverlays();
		this.isRunning = this.isSpecialRunning = false;
		this.hasKey = this.mayStart = false;
		this.chain = null;
		this.startCallbacks = [];
		this.curFinishKey = "";
	}

	// When it starts

	/** The main city stands with its HUD, where the first steps lead. */
	canDoForceGuide(): void {
		this.mayStart = true;
		this.checkStart();
		// A server that leads nobody may never tell how far the role is.
		if (this.isKeyDue)
			Connection.get().requests.wait(() => {
				this.isKeyDue = false;
				this.makeWay();
			});
	}

	/** The role is a beginner who has steps before him. */
	needStartGuide(): boolean {
		if (!this.hasKey) return false;
		const { account, level } = app.role;
		if ((account?.create_time ?? 0) < FIRST_LED) {
			console.log("old account no guide");
			return false;
		}
		const isDone = this.curFinishKey === this.table.forceEndKey;
		if (level > (this.curFinishKey ? LEARNER_LEVEL : BEGINNER_LEVEL))
			return false;
		if (isDone) this.isRunning = false;
		return !isDone;
	}

	/** Runs the callback if the player needs no leading, as soon as that is known. */
	addGuideStartEvt(callback: () => void): void {
		if (!this.hasKey) this.startCallbacks.push(callback);
		else if (!this.needStartGuide()) callback();
	}

	/** Runs the job while nobody is led: at once, or after the last step. For all that comes by itself, which would lie below the mask. */
	postpone(job: () => void): void {
		this.postponed.push(job);
		this.makeWay();
	}

	private makeWay(): void {
		if (this.isKeyDue || this.isRunning || this.needStartGuide()) return;
		for (const job of this.postponed.splice(0)) job();
	}

	private takeKey(key: string): void {
		console.log("_s2cH5GuideKey:", key);
		this.hasKey = true;
		this.isKeyDue = false;
		// A server may tell of the role once more, while the windows that it is led through stay.
		if (this.isRunning && this.ledOn === Connection.get().socketCount) return;
		this.curFinishKey = key.split(":")[0] ?? "";
		this.checkStart();
		const waiting = this.startCallbacks.splice(0);
		if (!this.needStartGuide()) for (const callback of waiting) callback();
		this.makeWay();
	}

	private checkStart(): void {
		if (!this.mayStart || !this.needStartGuide()) return;
		for (const [path, type] of TEACHER_PICTURES)
			if (!resources.peek(path, type)) resources.preload(path, type);
		this.shownKey = this.curFinishKey;
		this.chain = null;
		this.isRunning = true;
		this.ledOn = Connection.get().socketCount;
		this.advance(true, true);
	}

	// How it goes on

	/** Goes on to the next step, at once or so many frames later. */
	doNextGuide(delayFrames = 0): void {
		if (!delayFrames) {
			this.advance();
			return;
		}
		this.mask.show();
		scheduler.afterFrames(delayFrames, () => {
			this.mask.hide();
			this.advance();
		});
	}

	/** Goes on if that step is on the screen. */
	doNextByCurKey(key: string, createViews = false): void {
		if (key === this.shownKey) this.advance(createViews);
	}

	/** Goes on if the step waits for something to reach this level. */
	doTimesNextGuide(level: number): void {
		const row = this.table.dataMap.get(this.shownKey);
		if (!this.isRunning || !row) return;
		if (!row.condition) {
			console.log("没有此condition，id:", this.shownKey);
			return;
		}
		const [kind, wanted] = row.condition.split("-").map(Number);
		if (kind === GUIDE_CONDITION_TYPE.LV_GUIDE && level >= Number(wanted))
			this.doNextGuide();
	}

	/** The last step that is done comes after this one. */
	isCurStrongGuideHigherThan(key: string): boolean {
		return compareSteps(this.curFinishKey, key) > 0;
	}

	/** Takes the adviser and the hand away; the mask may keep all touches from the screen meanwhile. */
	hideGuide(keepMask = false): void {
		if (!this.isRunning) return;
		this.hideOverlays();
		if (keepMask) this.mask.show();
	}

	/** Skips all that is left, and has the rewards of the way sent. */
	sendForceEnd(): void {
		this.shownKey = this.table.forceEndKey;
		for (const key of this.table.rewardKeys) {
			this.save(key);
			this.skipped.set(key, false);
		}
		this.end();
	}

	private advance(createViews = false, allowTempRely = false): void {
		if (!this.isRunning) return;
		const link = this.nextLink();
		if (!link && this.curFinishKey !== this.shownKey) {
			this.curFinishKey = this.shownKey;
			this.save(this.shownKey);
		}
		const keys = this.table.allForceKeys;
		const key = link?.key ?? keys[keys.indexOf(this.shownKey) + 1];
		this.hideGuide();
		if (key) {
			const kind = link?.kind ?? Result.START;
			this.go(key, { createViews, allowTempRely, kind });
			return;
		}
		console.log("无需引导，引导已完成");
		this.end();
	}

	private end(): void {
		this.rest();
		events.emit(EventEnum.FORCE_GUIDE_END);
		this.makeWay();
	}

	/** The next step on the way back to where the player stopped, at last that one itself. */
	private nextLink(): { key: string; kind: Result } | null {
		const { chain } = this;
		if (!chain) return null;
		if (!chain.isLastStep)
			return { key: chain.getNextKey(), kind: Result.TEMP_RELY };
		this.chain = null;
		return { key: chain.baseStepKey, kind: Result.START };
	}

	private save(key: string): void {
		const len = StringUtil.stringUTFLen(key);
		send(P.C_2_S_H5_TUTOR_INFO, { len, key });
	}

	// How a step is shown

	private go(key: string, occasion: Occasion): void {
		const result = this.showStep(key, occasion);
		// On the way back nothing counts as reached.
		if (occasion.kind === Result.TEMP_RELY || result === Result.TEMP_RELY)
			console.log("临时引导进行", this.chain?.curStepKey);
		else if (result === Result.FAILD) console.warn("引导失败：", key);
		else if (result === Result.FINISH) this.shownKey = this.table.forceEndKey;
		else if (result !== undefined) {
			if (result === Result.SUC) this.shownKey = key;
			console.log("引导步骤进行：", this.shownKey);
		}
	}

	/** Nothing comes back when a view holds the step up: it is tried again later. */
	private showStep(key: string, occasion: Occasion): Result | undefined {
		const { createViews, allowTempRely, kind } = occasion;
		const known = this.table.dataMap.get(key);
		if (!known) return Result.FAILD;
		const desc = kind === Result.TEMP_RELY && this.chain?.stepDescs.get(key);
		const row = desc ? { ...known, desc } : known;
		if (allowTempRely && row.tempRelys) {
			this.chain = new TempRelyData(key, row);
			this.showStep(this.chain.curStepKey, {
				createViews: false,
				allowTempRely: false,
				kind: Result.TEMP_RELY,
			});
			return Result.TEMP_RELY;
		}
		if (createViews && row.relyId && kind !== Result.RELY_SUC) {
			if (row.relyId === "end") return Result.FINISH;
			this.shownKey = row.relyId;
			this.showStep(row.relyId, { ...occasion, kind: Result.RELY_SUC });
			return Result.RELY_SUC;
		}
		if (row.noneView && isOpen(row.noneView)) {
			console.log(`存在界面：${row.noneView}, 引导不执行`);
			return undefined;
		}
		return this.present(row, createViews) ? Result.SUC : Result.FAILD;
	}

	/** False when something that the step needs is missing. */
	private present(row: NewGuideRow, createViews: boolean): boolean {
		const view = targetView(row, createViews);
		if (!view) {
			console.warn("--本次引导失败，找不到节点", row.views);
			return false;
		}
		const found = targetNode(view, row);
		const node =
			found && row.condition ? conditionedNode(found, row.condition) : found;
		if (node === undefined) return false;
		const panel = PANELS[row.showType];
		if (panel) {
			const [id, ...values] = panel(row, node);
			app.ui.show(id, null, null, ...values);
			return true;
		}
		switch (row.showType) {
			case GUIDE_TYPE.ENTER_VIEW:
				this.showNewEnter();
				return true;
			case GUIDE_TYPE.TALK_GUIDE:
				if (!row.desc) {
					console.warn("对话类显示失败，key:", row.ident);
					return false;
				}
				this.showTalkGuide(
					row.desc,
					row.descPos,
					row.condition === TALKS_ON,
					node,
				);
				return true;
			case GUIDE_TYPE.TOUCH_CIRCLE_DESC:
			case GUIDE_TYPE.TOUCH_OBLONG_DESC:
				if (!node) {
					console.warn(
						`--找寻引导节点失败，无此节点:view:${view.node.label}, nodeKey:${row.btn}, key:${row.ident}`,
					);
					return false;
				}
				if (row.showType === GUIDE_TYPE.TOUCH_CIRCLE_DESC)
					this.showCircleGuide(node, row);
				else this.showOblongGuide(node, row);
				return true;
			default:
				return true;
		}
	}

	/** Greets the player in the name of his country. */
	showNewEnter(): void {
		const splash = SPLASHES[app.role.countryId];
		if (splash) app.ui.show(splash);
	}

	/** Lets the adviser speak, beside the node if there is one. */
	showTalkGuide(
		text: string,
		position: string,
		tapAdvances: boolean,
		target: SceneNode | null,
	): void {
		const next = tapAdvances ? () => this.doNextGuide() : null;
		this.talk.show((overlay) => overlay.showTalk(text, position, next, target));
	}

	showCircleGuide(node: SceneNode, row: NewGuideRow): void {
		this.pointer.show((overlay) =>
			overlay.showTouchGuide(node, TOUCH_GUIDE_TYPE.CIRCLE, row),
		);
	}

	showOblongGuide(node: SceneNode, row: NewGuideRow): void {
		this.pointer.show((overlay) =>
			overlay.showTouchGuide(node, TOUCH_GUIDE_TYPE.OBLONG, row),
		);
	}

	/** Lets the adviser blink now and then. */
	playTeacherAni(node: SceneNode): void {
		const effect = node.get(EffectNode);
		if (!effect) return;
		const play = (order: FrameOrder) => () =>
			Pictures.playPlistAsyncAni(effect, TEACHER, null, {
				order,
				loop: false,
			});
		const blink = (pause: number) =>
			tween(node)
				.delay(pause)
				.call(play("forward"))
				.delay(0.2)
				.call(play("reverse"));
		stopTweens(node);
		tween(node).together(blink(2)).together(blink(5).repeat()).start();
	}

	private hideOverlays(): void {
		this.talk.hide();
		this.pointer.hide();
		this.mask.hide();
	}

	// Rewards

	private takeReward(key: string): void {
		console.log("_s2cGuideReward:", key);
		if (!this.skipped.size) {
			this.showRewards([key]);
			return;
		}
		this.skipped.set(key, true);
		if ([...this.skipped.values()].includes(false)) return;
		this.showRewards([...this.skipped.keys()]);
		this.skipped.clear();
	}

	private showRewards(keys: readonly string[]): void {
		const { h5GuideReward } = app.staticData;
		const rewards = keys.flatMap((key) => {
			const { rewardId } = this.table.dataMap.get(key) ?? {};
			return h5GuideReward.getRewardsByKey(rewardId || key);
		});
		const { COMMON_REWARD_UI } = V;
		app.ui.show(COMMON_REWARD_UI, ViewShowType.NO_LOADING_PUSH, null, rewards);
	}

	// Steps beside the sequence; their progress is not kept

	checkCanOpenSpeGuide(group: string): boolean {
		const { account, general } = app.role;
		if ((account?.create_time ?? 0) < SPECIAL_SINCE) {
			console.log("old account no nw1 guide");
			return false;
		}
		if (group !== SPE_GUIDE_KEY.NW1) return false;
		const keys = this.table.spedGuideConfigKeys.get(SPECIAL_ROWS) ?? [];
		const first = this.table.dataMap.get(keys[0] ?? "");
		const isDone = this.specialKeys.get(SPECIAL_ROWS) === keys.at(-1);
		if (!first || isDone || first.views.some(openView)) return false;
		return [...general.generalList.values()].some(
			({ level }) => level >= SPECIAL_GENERAL_LEVEL,
		);
	}

	doNextSpeOpenGuide(finishedKey: string, createViews = false): void {
		if (!this.isSpecialRunning) return;
		const [group = ""] = finishedKey.split("-");
		const link = this.nextLink();
		if (!link) this.specialKeys.set(group, finishedKey);
		const keys = this.table.spedGuideConfigKeys.get(group) ?? [];
		const key = link?.key ?? keys[keys.indexOf(this.shownKey) + 1];
		this.hideOverlays();
		if (key) {
			const kind = link?.kind ?? Result.START;
			this.go(key, { createViews, allowTempRely: true, kind });
			return;
		}
		console.log("当前条件引导已完成");
		this.isSpecialRunning = false;
	}

	private get table() {
		return app.staticData.newGuide;
	}
}
