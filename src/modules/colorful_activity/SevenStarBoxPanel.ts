/*
 * Runs a draw of prizes from slots, shown as a box or as a turning wheel depending on the node
 * tree. The server's answers arrive as events: a load brings progress, score and chosen
 * candidates, and a result is shown at once or after the wheel has stopped. Showing a result also
 * schedules the next automatic draw, which keeps that loop going. A changed candidate is shown and
 * sent immediately, then held against older records until a later load tells whether the server
 * took it.
 */
import type {
	SevenStarLoad,
	SevenStarResult,
	SevenStarRules,
} from "#cache/activity/SevenStarBox";
import { drawGoods } from "#core/common/drawGoods";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { chipAmount } from "#core/look/amounts";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { ease, type Tween, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { timeLeftText } from "#modules/activity/ActivityBanner";
import { ActivityPanel } from "#modules/activity/ActivityPanel";
import { watchRules } from "#modules/activity/watchRules";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { keysFor } from "#rules/keyPrices";
import { lang } from "#static_data/lang";
import { tellOfSilence } from "#utils/refusal";
import { StringUtil } from "#utils/StringUtil";
import { spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import {
	SEVENSTAR_BOX_CHEST_STARE as ChestState,
	SevenStarBoxChestItem,
} from "./SevenStarBoxChestItem";

/**
 * Degrees from one slot to the next; ten of them make the full circle.
 */
const SLOT_ANGLE = 36;
/** The wheel turns twice before it stops on a slot. */
const IDLE_SLOTS = 20;
const TURN_SECONDS = 5;
/** Milliseconds for which a result of the box shows before the next automatic draw. */
const BOX_PAUSE = 500;
/** Seconds within which a late server has taken a change. */
const TO_BOOK = PATIENCE / 1000;

/**
 * Looked up at each use and not kept, so the panel works with whatever the role's data holds at
 * that moment.
 */
const box = () => app.role.activity.sevenStarBox;

const DRAW = {
	target: "a draw",
	// A draw in doubt is not repeated, which could use a second key; the record is loaded instead.
	run: () =>
		send(P.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, {})?.ifInDoubt(() => box().load()),
};

/** The seven stars, as a box or as a wheel: draws for keys from ten slots. */
export class SevenStarBoxPanel extends ActivityPanel {
	/**
	 * Null while the activity has no info; then there are no chests to list and keys cannot be
	 * bought.
	 */
	private rules: SevenStarRules | null = null;
	private progress = { exp: 0, buyTimes: 0 };
	/** The chosen candidate of each slot. */
	private cfgList: number[] = [];
	/** The same while a change may still be under way. */
	private chosen: readonly number[] | null = null;
	/** The result that the wheel is turning to. */
	private turning: { result: SevenStarResult; turn: Tween<SceneNode> } | null =
		null;

	override onLoad(): void {
		onTaps(this.node, {
			// While automatic draws run, a tap on the box does nothing.
			boxBtn: () => box().isSevenStarBoxAuto || this.drawOnce(),
			buyBtn: () => this.buyKeys(),
			autoOpenBtn: () => this.switchAuto(),
			saveBtn: () => openView(V.SEVENSTAR_SAVE_VIEW),
			infoBtn: () => this.explain(),
			shopBtn: () => openView(V.SEVENSTAR_SHOP_VIEW),
		});
		// The position of a cell among its siblings is its slot number, used for the reward lists,
		// the choices and the results alike, so the order of the nodes matters.
		for (const [slot, cell] of this.slots.entries())
			cell.node.ensure(Button).onClick(() => this.change(slot));
		this.node.need("shopBtn").active =
			this.isWheel &&
			app.role.activity.getActivityInfo(ACTIVITY_TYPE.SEVENSTAR_EXCHANGE) !==
				null;
		listen(this, EventEnum.ACTIVITY_POINT_CHECK, () => this.writeAuto());
		listen(this, EventEnum.ACTIVITY_ROTARY_INFO_LOAD, (record) =>
			this.takeLoad(record),
		);
		listen(this, EventEnum.ACTIVITY_ROTARY_REWARD, (result) =>
			this.takeResult(result),
		);
	}

	/** A wheel that is no longer seen stops at once, so that its result shows and automatic draws go on. */
	override onDisable(): void {
		this.stopWheel();
	}

	override initData(): void {
		const { variant, activityInfo } = box();
		this.rules = activityInfo;
		if (!activityInfo) return;
		const day = app.role.activity.getActivityDayInfo(variant);
		this.node.part("name", Label).text = day?.activityName ?? "";
		this.node.part("leftTimeLb", Countdown).until(day?.endTime ?? 0, {
			format: (seconds) => timeLeftText(seconds, lang("discountshop.text02")),
		});
		this.writeScore(activityInfo.integral);
		this.writeAuto();
		this.drawState();
		// What is already known has been drawn by now; the answer to this comes as an event and
		// draws over it.
		box().load();
	}

	private get isWheel(): boolean {
		return this.node.find("ring/effNode") !== null;
	}

	private get slots(): ItemCell[] {
		return this.node.need("ring/slots").all(ItemCell);
	}

	/**
	 * A choice that is still under way wins over the record, which may be older than it. The list
	 * is copied because a later change writes into it, and must alter neither the record nor the
	 * pending choice.
	 */
	private takeLoad({ exp, buyTimes, integral, cfgList }: SevenStarLoad): void {
		this.progress = { exp, buyTimes };
		this.cfgList = [...(this.chosen ?? cfgList)];
		this.writeScore(integral);
		this.drawState();
	}

	private takeResult(result: SevenStarResult): void {
		this.writeScore(result.integral);
		this.writeKeys();
		this.markSlot(-1);
		// With no wheel, or one that is not in view, there is nothing to wait for.
		if (!this.isWheel || !this.node.activeInTree) {
			this.showResult(result);
			return;
		}
		const plate = this.node.need("ring/effNode");
		// Each turn starts from 0, so the end angle depends on the slot alone: slot 3 gives -36 *
		// 23 = -828, which is two turns and 108 degrees.
		plate.angle = 0;
		const turn = tween(plate)
			.to(
				TURN_SECONDS,
				{ angle: -SLOT_ANGLE * (IDLE_SLOTS + result.index1) },
				ease.quintOut,
			)
			.call(() => this.stopWheel());
		this.turning = { result, turn };
		turn.start();
	}

	/**
	 * Called both when the turn ends and when the panel is hidden; whichever comes second finds
	 * nothing turning and returns, so a result is shown once.
	 */
	private stopWheel(): void {
		if (!this.turning) return;
		const { result, turn } = this.turning;
		// Cleared before the result is shown, so that the panel no longer counts as turning when
		// the next draw is planned.
		this.turning = null;
		turn.stop();
		// A turn cut short leaves the plate anywhere, so the final angle is set outright.
		this.node.need("ring/effNode").angle =
			-SLOT_ANGLE * (IDLE_SLOTS + result.index1);
		this.showResult(result);
	}

	private showResult({ index1: slot, index2: index }: SevenStarResult): void {
		box().showRewardHint(slot, index);
		this.markSlot(slot);
		// This is the step that carries automatic draws on: a result that was never shown would
		// end them.
		if (box().isSevenStarBoxAuto) box().drawLater(BOX_PAUSE);
	}

	/**
	 * Passing -1 matches no slot and so clears the mark.
	 */
	private markSlot(slot: number): void {
		for (const [i, cell] of this.slots.entries())
			cell.state = i === slot ? "selected" : "normal";
	}

	private drawState(): void {
		const { rewardList } = box();
		for (const [slot, cell] of this.slots.entries()) {
			// A slot without a stored choice offers its first candidate, and one without any
			// reward is hidden.
			const reward = rewardList[slot]?.[this.cfgList[slot] ?? 0];
			cell.node.active = reward !== undefined;
			if (!reward) continue;
			drawGoods(cell, reward);
			cell.count = chipAmount(reward.num);
			cell.node.need("more").active = (rewardList[slot]?.length ?? 0) > 1;
		}
		this.writeKeys();
		this.drawChests();
	}

	private drawChests(): void {
		const { exp } = this.progress;
		const entries = this.rules?.expend_num ?? [];
		// Finds the nearest goal only if thresholds rise along the list. With 10 and 30 and an exp
		// of 12, the next is 30 and the hint says 18.
		const next = entries.find(([, threshold]) => exp < threshold);
		const stateOf = (threshold: number, index: number) => {
			if (exp < threshold) return ChestState.CLOSE;
			// A set bit means the chest still waits to be opened. With openIndex 5, binary 101,
			// chests 0 and 2 can be opened and chest 1 has been. The threshold must be tested
			// first, or an unreached chest with a clear bit would look opened.
			return (box().openIndex >> index) & 1
				? ChestState.CAN_OPEN
				: ChestState.HAS_OPEN;
		};
		this.node.part("leftbg/exp", Label).text = exp;
		this.node.part("leftbg/costHintLb", RichText).text = next
			? lang("sevenstar.hint.desc1", next[1] - exp)
			: "";
		this.node
			.part("leftbg/chestsNode", RecyclingList)
			.of(SevenStarBoxChestItem)
			.setData(
				entries.map((entry, index) => ({
					entry,
					state: stateOf(entry[1], index),
					// The server gets the chest's place in the list, the same number that selects
					// its bit.
					open: () => send(P.C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST, { index }),
				})),
			);
	}

	private writeKeys(): void {
		this.node.part("keys/res_value", Label).text =
			`X${Math.max(0, box().keyNum)}`;
	}

	private writeScore(score: number): void {
		this.node.part("myScore", RichText).text = this.isWheel
			? lang("sevenstar.box.help.tip.14") +
				StringUtil.rich(String(score), colors.title)
			: "";
	}

	private drawOnce(): void {
		// No draw starts while the wheel turns. The keys are counted inside the callback, and null
		// means there is nothing to carry out.
		if (!this.turning) spend(() => (hasKeys() ? DRAW : null));
	}

	private switchAuto(): void {
		if (box().isSevenStarBoxAuto) {
			box().stopAuto();
			this.writeAuto();
		} else if (hasKeys())
			openView(V.SEVENSTAR_GET_KEY_PANEL, {
				maxVal: box().keyNum,
				// Runs when the player confirms the number, which may be well after the tap, so
				// the state of the wheel is read here and not earlier.
				callFunc: (count) => {
					box().startAuto(count, watchRules(box().variant));
					this.writeAuto();
					// A turning wheel draws again by itself when it stops.
					if (!this.turning) box().drawLater(0);
				},
			});
	}

	private writeAuto(): void {
		this.node.part("autoOpenBtn", PushButton).text = box().isSevenStarBoxAuto
			? lang("lucydial.autoopenbox.close")
			: lang("lucydial.autoopenbox.open");
	}

	private buyKeys(): void {
		if (!this.rules) return;
		const prices = {
			baseGold: this.rules.cost_golden,
			addGold: this.rules.cost_golden_increase,
			maxGold: this.rules.costlimit,
			curBuyTimes: this.progress.buyTimes,
		};
		// 0 means that the gold does not pay for even one key. The picker starts at 1, so the
		// window must not open then.
		const maxVal = keysFor(prices, app.role.gold);
		if (maxVal) openView(V.SEVENSTAR_GET_KEY_PANEL, { ...prices, maxVal });
		else warn(lang("politics.notgoal"));
	}

	private change(slot: number): void {
		const candidates = box().rewardList[slot] ?? [];
		if (candidates.length <= 1) {
			warn(lang("sevenstar.box.help.tip.9"));
			return;
		}
		openView(
			V.SEVENSTAR_CHANGE_VIEW,
			candidates,
			slot,
			this.cfgList,
			(changed, index) => {
				// The choice shows before the server has it. The full list is sent, not just the
				// changed slot, with 0 for slots that have no choice yet.
				this.cfgList[changed] = index;
				this.drawState();
				const posInfo = this.slots.map((_, i) => this.cfgList[i] ?? 0);
				send(P.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG, { posInfo });
				this.chosen = posInfo;
				// Each change starts its own check, and those of earlier changes give up when they
				// see a newer list.
				this.scheduleOnce(() => this.checkChoice(posInfo), TO_BOOK);
			},
		);
	}

	/** Nothing answers a choice: whether the server has taken it, only its next record tells, and it may still do so later. */
	private checkChoice(posInfo: readonly number[]): void {
		// Compares the array itself, not its contents: a later change has put another one here and
		// brings its own check.
		if (this.chosen !== posInfo) return;
		// Must be cleared before loading, or takeLoad would keep the local choice and the
		// comparison below would prove nothing.
		this.chosen = null;
		box()
			.load()
			?.afterwards((outcome) => {
				// Reads the choices as the load has left them. The player is told only if the
				// server answered, no newer change is pending and some slot differs.
				const isTaken = posInfo.every((index, i) => this.cfgList[i] === index);
				if (outcome === "answered" && !this.chosen && !isTaken) tellOfSilence();
			});
	}

	private explain(): void {
		const { startTime = 0, endTime = 0 } =
			app.role.activity.getActivityTotalData(box().variant) ?? {};
		openView(
			V.SEVENSTAR_BOX_DESC_VIEW,
			startTime,
			endTime,
			this.rules?.expend_num ?? [],
		);
	}
}

/**
 * Warns as well as answers, so call it only when the player has asked for a draw.
 */
function hasKeys(): boolean {
	if (box().keyNum <= 0) warn(lang("sevenstar.hint.desc2"));
	return box().keyNum > 0;
}
