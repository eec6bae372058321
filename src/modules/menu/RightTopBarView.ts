/*
 * Runs the grid of activity buttons: it binds each button to its rule in activityButtons, redraws
 * it after events and taps, and folds the grid away beside its handle. The rules hold the
 * conditions, while this class keeps only the fold and the counter for the online reward. onLoad
 * binds everything, onEnable refreshes all buttons each time the grid comes back, and start sets
 * the counter going. The counter reports to showTime, which writes the time and, at zero, turns
 * the wait into a reward to take.
 */
import { EightTroops } from "#cache/EightTroops";
import { isClosed } from "#core/config/closedScreens";
import { EventEnum } from "#core/enum/EventEnum";
import {
	REWARD_DIALOG_TYPE as Reward,
	SHOW_DOWN_TIME_TYPE,
} from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MAPS_WITH_GOALS } from "#core/manager/ui/viewRules";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import {
	followLevels,
	listen,
	onNewDay,
	receive,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { ease, stopTweens, tween } from "#engine/Tween";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SEASON_LEVEL } from "#rules/seasonRules";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { isOpen } from "#utils/ui";
import {
	type ActivityButtonName,
	activityButtonNames,
	activityButtons,
} from "./activityButtons";
import { announceCompensation, announceVipReward } from "./drawnRewards";
import { OnlineCounter } from "./OnlineCounter";

const GRID = "topMenuMask/gridLayout";

const FOLDED_AWAY = 730;
const FOLD = 0.3;
const UNFOLD = 0.4;
/** Room for Douyin's own button at the screen's edge. */
const CONTACT_BUTTON = 70;
/** Room between the grid and the handle beside it. */
const HANDLE_GAP = 16;

/** The grid of buttons for activities and features, in the upper right corner of the main screen. */
export class RightTopBarView extends ViewBase {
	private isFolded = false;
	private readonly counter = new OnlineCounter((left) => this.showTime(left));

	override onLoad(): void {
		const { node, grid, counter } = this;
		const place = node.ensure(Align);
		// The gap is added to the margin set in the scene, so both count.
		place.top = (place.top ?? 0) + MinGameCtl.instance.miniGameGap;
		if (MinGameCtl.instance.isDouyin)
			place.right = (place.right ?? 0) + CONTACT_BUTTON;
		place.alignNow();
		// The buttons would hide foes and places there, so they begin folded away.
		this.fold(MAPS_WITH_GOALS.some(isOpen), true);
		for (const arrow of ["arrow_left_btn", "arrow_right_btn"])
			node.part(arrow, Button).onClick(() => this.fold(!this.isFolded));
		// The grid's width changes with its buttons, and the handle has to follow its left edge.
		grid.on(SceneNode.SIZE_CHANGED, () => this.placeHandle());
		this.placeHandle();
		for (const name of activityButtonNames) this.bind(name);
		if (!isReviewed())
			listen(this, EventEnum.MENU_BTN_ONLINE_REWARD, () => this.startCounter());
		listen(this, EventEnum.HIDE_BTN_ONLINE_REWARD, () => {
			counter.stop();
			this.button("btnOnline").active = false;
		});
		// The counter runs on the clock and not on this node, so it would go on calling showTime
		// after the view has ended.
		this.atEnd(() => counter.stop());
		onNewDay(this, () => this.refreshAll());
		// The rule of this button names no events, so this message is what refreshes it while the
		// grid stays on screen.
		receive(this, P.S_2_C_EIGHT_TROOS_ENTRY, () =>
			this.refreshButton("btnEightTroops"),
		);
		receive(this, P.S_2_C_DRAW_VIP_REWARD, ({ vip_lv }) => {
			this.button("btnVipReward").active = false;
			announceVipReward(vip_lv);
		});
		receive(this, P.S_2_C_GlOBAL_COMPENSATION_DRAW, (goods) => {
			this.button("btnCompensation").active = false;
			announceCompensation(goods);
		});
	}

	override onEnable(): void {
		this.refreshAll();
	}

	override start(): void {
		if (!isReviewed()) this.startCounter();
		// These are the same conditions under which btnNewWorld is shown.
		if (app.role.level >= SEASON_LEVEL && app.role.newWorld.isInSeason)
			send(P.C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, {});
		followLevels(this, () => EightTroops.instance.checkOpen());
	}

	override get coversScreen(): boolean {
		return false;
	}

	// Buttons

	private get grid(): SceneNode {
		return this.node.need(GRID);
	}

	private button(name: string): SceneNode {
		return this.grid.need(name);
	}

	private bind(name: ActivityButtonName): void {
		const rule = activityButtons[name];
		// A tap may hand this function on and have it called much later, as btnDouyin does, so it
		// first checks that the view still exists.
		const refresh = () => {
			if (this.isValid) this.refreshButton(name);
		};
		this.grid.part(name, Button).onClick(() => {
			rule.tap?.(refresh);
			// Refreshing right after the tap lets a button vanish by its own action: btnVipUpgrade
			// clears its flag in tap and is hidden here.
			refresh();
		});
		if (!rule.isSecret || !isReviewed())
			for (const event of rule.on ?? []) listen(this, event, refresh);
	}

	/** Some offers end without a word, so the grid looks again whenever it comes back, and each day. */
	private refreshAll(): void {
		for (const name of activityButtonNames) {
			// Lingering buttons are switched off first, because refreshButton keeps one that is
			// active. Without this btnBack, whose lingers is always true, would stay after its end
			// time.
			if (activityButtons[name].lingers) this.button(name).active = false;
			this.refreshButton(name);
		}
	}

	/** Shows or hides the button and its red point, as its rule tells. */
	private refreshButton(name: ActivityButtonName): void {
		const rule = activityButtons[name];
		if (rule.isSecret && isReviewed()) return;
		const button = this.button(name);
		// Only a button already on screen can linger; a hidden one has to pass shows.
		const stays = button.active && rule.lingers?.();
		// An undefined answer keeps the present state, while false hides the button.
		const shows = stays || (rule.shows?.() ?? button.active);
		// A closed screen outweighs both shows and lingers.
		button.active = shows && !(rule.leadsTo && isClosed(rule.leadsTo));
		const point = button.find("red_point");
		if (point) point.active = rule.redPoint?.() ?? point.active;
		const label = button.find("desc")?.get(Label);
		if (label && rule.text) label.text = rule.text();
	}

	// The reward for staying online

	private startCounter(): void {
		const reward = app.role.activity.getOnlineRewardIndexData(Reward.ONLINE);
		// Without a reward to wait for, a count begun earlier must not go on.
		if (!reward) {
			this.counter.stop();
			return;
		}
		this.button("btnOnline/red_point").active = false;
		// The counter beats once within start, so the time is written at once and not a second
		// later. The point is therefore hidden first: with 0 seconds left, that beat shows it
		// again.
		this.counter.start(reward.leaveTime);
	}

	private showTime(left: number): void {
		const button = this.button("btnOnline");
		button.part("time_down", Label).text = left
			? DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.COLON)
			: "";
		// Only the beat at zero gets further, and the counter has stopped itself by then.
		if (left) return;
		app.role.activity.endOnlineWait();
		button.need("red_point").active = true;
		events.emit(EventEnum.SET_ONLINE_BTN_STATUS);
	}

	// The handle

	private fold(isFolded: boolean, atOnce = false): void {
		const { grid, node } = this;
		this.isFolded = isFolded;
		node.need("arrow_left_btn").active = !isFolded;
		node.need("arrow_right_btn").active = isFolded;
		const place = { x: isFolded ? FOLDED_AWAY : 0, y: 0 };
		stopTweens(grid);
		// Folding at once also makes the grid transparent; the next animated fold or unfold sets
		// it back to 255.
		grid.opacity = atOnce && isFolded ? 0 : 255;
		if (atOnce) grid.position.copyFrom(place);
		else if (isFolded) tween(grid).to(FOLD, place, ease.sineIn).start();
		else tween(grid).to(UNFOLD, place, ease.sineOut).start();
	}

	private placeHandle(): void {
		// The handle stands left of the grid: a width of 300 puts it at -316.
		this.node.need("arrow_left_btn").x = -this.grid.width - HANDLE_GAP;
	}
}

/** Whoever reviews the app for its store sees a part of it only. */
const isReviewed = () =>
	SDKMgr.instance.isAppStore() && account.isAppStoreSwitch;
