/*
 * Shows the day's tasks, the chests for the points they bring and the check-in, and claims any of
 * them singly or all at once. The record in app.role.vitailtyInfo is the shared state: messages
 * replace or amend it, and draw() then derives the whole window from it. Claims are small objects
 * that tell whether they are still due and how to ask for them, and claim() judges by the next
 * record what was granted. The answer for a single task may come before or after that record, so
 * onTaskClaimed takes care to count its points once.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { ProgressChest } from "#core/common/ProgressChest";
import { RunPrice } from "#core/common/RunPrice";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { keptByServer } from "#core/view/keptByServer";
import { fillPlaces, showNodes } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { followLevels, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { VitalityItem } from "#modules/vitality/VitalityItem";
import {
	type Claim,
	checkInOf,
	claim,
	lacksDoublePrice,
	livenessGoods,
	livenessTable,
	rewardsOfDay,
	stateOf,
	TaskState,
	toastGains,
	type VitalityInfo,
} from "#modules/vitality/vitalityState";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	CHECKIN_DAYS,
	CLAIMED,
	chestsOf,
	DOUBLE_PRICE,
	type LivenessTask,
	nextCheckinDay,
	tasksOf,
} from "#rules/livenessRules";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";

/** How full the bar is: the chests stand evenly on it, whatever the first one asks. */
function barProgress(credit: number, thresholds: readonly number[]): number {
	// Later chests are taken to lie as far apart as the first two. With thresholds 30, 60, 90 and
	// 120, a credit of 45 is 1 + 15 / 30 = 1.5 chests, and 1.5 / 4 fills 0.375 of the bar. A
	// single threshold gets twice its value as the second, so the step is not undefined.
	const [first = 1, second = 2 * first] = thresholds;
	const chests =
		credit <= first ? credit / first : 1 + (credit - first) / (second - first);
	return Math.min(1, chests / thresholds.length);
}

const isWar = (info: VitalityInfo) => info.inNationalWar === 1;
/**
 * One bit for each chest, counted from the lowest: a rewardTaken of 5 means that the chests at
 * places 0 and 2 are taken. The places must therefore follow the order of chestsOf.
 */
const isTaken = (info: VitalityInfo, chest: number) =>
	((info.rewardTaken >> chest) & 1) === 1;

const dueTasks = (info: VitalityInfo) =>
	tasksOf(livenessTable(), isWar(info)).filter(
		(task) => stateOf(info, task) === TaskState.DUE,
	);

/** The chests that can be claimed, by their place. */
const dueChests = (info: VitalityInfo) =>
	chestsOf(livenessTable(), isWar(info)).flatMap(({ credit }, chest) =>
		info.credit >= credit && !isTaken(info, chest) ? [{ chest, credit }] : [],
	);

/** Gold for doubling all rewards of due tasks, if that is switched on. */
const doublingPrice = (info?: VitalityInfo): number =>
	info?.selectDouble === 1 ? DOUBLE_PRICE * dueTasks(info).length : 0;

/**
 * Decides both whether the button for claiming all looks ready and whether a tap on it does
 * anything.
 */
const isAnythingDue = (info: VitalityInfo) =>
	info.needCheckin === 1 ||
	dueTasks(info).length > 0 ||
	dueChests(info).length > 0;

/**
 * Holds the task and not its state, so isDue judges each new record and the claim ends once the
 * task no longer stands as due there.
 */
const taskOf = (task: LivenessTask): Claim => ({
	isDue: (info) => stateOf(info, task) === TaskState.DUE,
	send: () => send(P.C_2_S_VITALITY_TASK_REWARD, { ident: task.ident }),
});

/**
 * The threshold is not asked here: dueChests filters by it, and drawChests tells the chest whether
 * it is reached.
 */
const chestOf = (chest: number, credit: number): Claim => ({
	isDue: (info) => !isTaken(info, chest),
	send: () => send(P.C_2_S_VITALITY_TAKE_REWARD, { credit }),
});

/** The day's tasks, their chests and the check-in. */
export class VitalityView extends ViewBase {
	override onLoad(): void {
		const { body } = this;
		body.part("oneKey", Button).onClick(() => this.claimAll());
		body.part("help", Button).onClick(() => openView(V.VITALITY_TIPS_VIEW));
		body
			.part("checkin/btn", Button)
			.onClick(() => openView(V.VITALITY_SIGNBOX));
		keptByServer(
			body.part("double", Toggle),
			() => this.info !== undefined,
			() => send(P.C_2_S_TASK_SELECT_DOUBLE_REWARD, {}),
		);
		// Passes a function, so the price follows the record; draw() calls refresh() to have it
		// worked out again.
		this.price.offer(() => doublingPrice(this.info));
		receive(this, P.S_2_C_VITALITY_INFO, () => this.draw());
		receive(this, P.S_2_C_VITALITY_TASK_REWARD, ({ ident }) =>
			this.onTaskClaimed(ident),
		);
		receive(this, P.S_2_C_TASK_SELECT_DOUBLE_REWARD, ({ select_double }) => {
			// The answer carries only the switch, so it is written into the record at hand, from
			// which draw() sets the toggle and the price.
			if (this.info) this.info.selectDouble = select_double;
			this.draw();
		});
		followLevels(this, () => this.draw());
		// Sent last, after the receivers above are in place to hear the answer.
		new SingleRequest(this).send(P.C_2_S_VITALITY_LOAD, {});
	}

	private get body(): SceneNode {
		return this.node.need("body");
	}

	private get price(): RunPrice {
		return this.body.part("price", RunPrice);
	}

	/**
	 * Read from the role at each use, because a new record can take the place of the old one.
	 */
	private get info(): VitalityInfo | undefined {
		return app.role.vitailtyInfo;
	}

	private draw(): void {
		const { body, info } = this;
		// Before the first record there is nothing to draw; its arrival calls this method again.
		if (!info) return;
		body.part("double", Toggle).isOn = info.selectDouble === 1;
		this.price.refresh();
		body.part("reset", Countdown).until(info.resetTime);
		this.drawChests(info);
		this.drawCheckin(info);
		body.part("oneKey", PushButton).isReady = isAnythingDue(info);
		// The values of TaskState give the order: due tasks first, then open ones, then claimed
		// ones. Sorting is stable, so tasks in the same state keep the order they came in.
		const rows = tasksOf(livenessTable(), isWar(info))
			.sort((a, b) => stateOf(info, a) - stateOf(info, b))
			.map((task) => ({ task, info, claim: () => claim(taskOf(task)) }));
		body.part("tasks", RecyclingList).of(VitalityItem).setData(rows);
	}

	private drawChests(info: VitalityInfo): void {
		const { body } = this;
		const chests = chestsOf(livenessTable(), isWar(info));
		body.part("credit", Label).text = info.credit;
		body.part("progress", ProgressBar).progress = barProgress(
			info.credit,
			chests.map(({ credit }) => credit),
		);
		// The place i is also the chest's bit in rewardTaken, so it is used both for isTaken and
		// for the claim.
		fillPlaces(body.need("livenessList").nodes, chests, (node, chest, i) => {
			const rewards = livenessGoods(chest.rewards);
			node.get(ProgressChest)?.show({
				threshold: chest.credit,
				isReached: info.credit >= chest.credit,
				isTaken: isTaken(info, i),
				rewards,
				// The gains are shown only when a record confirms the chest. They are worked out
				// at drawing time, so they match what the chest displayed.
				claim: () =>
					claim({
						...chestOf(i, chest.credit),
						onGranted: () => toastGains(rewards),
					}),
			});
		});
	}

	private drawCheckin({ checkinDays, needCheckin }: VitalityInfo): void {
		const box = this.body.need("checkin");
		const isDue = needCheckin === 1;
		// With a check-in due, the boxes read last time and today; once it is done, today and
		// tomorrow.
		const coming = isDue ? "今日" : "明日";
		const last = isDue ? "上次" : "今日";
		// After 3 check-ins this is 3, the day last taken. After 7 it is 0, as before the first,
		// which the lines below turn into the first day and its own label.
		const day = checkinDays % CHECKIN_DAYS;
		// Before the first check-in and after the seventh, both boxes show the first day.
		box.part("current", GoodsRow).show(rewardsOfDay(day || 1));
		box.part("current_day", Label).text = day ? last : "首日";
		box.part("next", GoodsRow).show(rewardsOfDay(nextCheckinDay(checkinDays)));
		box.part("next_day", Label).text = coming;
		box.part("btn", PushButton).text = isDue ? "签到" : "已签到";
		showNodes(box.need("btn"), { due: isDue, glow: isDue });
	}

	private onTaskClaimed(ident: number): void {
		const { info } = this;
		const state = info?.VitalityItem.find(({ id }) => id === ident);
		// A record that came before a late answer has counted the points already.
		if (!info || state?.num === CLAIMED) return;
		// Marks the task in the record at hand, so a repeated answer for it returns above and adds
		// no points. The points are added here because this message brings only the ident.
		if (state) state.num = CLAIMED;
		// A task that the table does not hold adds 0.
		info.credit +=
			livenessTable().ItemList?.[0]?.LivenessTask[ident]?.credit ?? 0;
		this.body.part("flash", Flash).play();
		this.draw();
	}

	/**
	 * Gathers everything due at this moment into one claim. The chests are chosen by the credit
	 * before the tasks are paid, so a chest that only their points open needs another tap.
	 */
	private claimAll(): void {
		const { info } = this;
		// A tap before the first record ends here, since nothing can be told to be due yet.
		if (!checkKnown(info)) return;
		if (!isAnythingDue(info)) warn("暂无可领取的奖励");
		else if (lacksDoublePrice(info))
			warn(lang("vitailty.text.gold", DOUBLE_PRICE));
		else
			claim(
				checkInOf(info),
				...dueTasks(info).map(taskOf),
				...dueChests(info).map(({ chest, credit }) => chestOf(chest, credit)),
			);
	}
}
