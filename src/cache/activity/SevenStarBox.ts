import type { Activity } from "#cache/Activity";
import { listedRewards } from "#cache/activity/rewards";
import type { Listen } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { clock, type Timer } from "#engine/clock";
import { asWished } from "#engine/wishes";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import type { ActivityReward } from "#utils/Goods";
import { goodsIcon, goodsText } from "#utils/goodsText";
import { afterQuestions } from "#utils/runs";
import { CHANGED } from "#utils/spend";
import { shownView, toastGain, warn } from "#utils/ui";

export type SevenStarLoad = ReceivedRecord<
	typeof P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD
>;
export type SevenStarResult = ReceivedRecord<
	typeof P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD
>;

export type ChestEntry = readonly [
	ident: number,
	threshold: number,
	...rewards: ActivityReward[],
];

export interface SevenStarRules {
	/** For each slot, an object whose first value is its weight and its candidates. */
	readonly reward: readonly Record<string, [number, ...ActivityReward[]]>[];
	/** Comes with every draw from the box. */
	readonly fixedaward?: readonly ActivityReward[];
	readonly cost_golden: number;
	readonly cost_golden_increase: number;
	readonly costlimit: number;
	readonly expend_num: readonly ChestEntry[];
	readonly integral: number;
}

/** Milliseconds from a result to the next draw while no panel shows them. */
const BACKGROUND_PAUSE = 1400;
const MOST_HINTS = 100;

/** The box, or wheel, of the seven stars. */
export class SevenStarBox {
	keyNum = 0;
	/** Bit n: chest n is reached and waits to be opened. */
	openIndex = 0;
	isSevenStarBoxAuto = false;
	/** Automatic draws that are left. */
	sevenStarBoxAutoTimes = 0;
	/** What the last draws brought, as lines of rich text, oldest first. */
	readonly rewardHintsList: string[] = [];

	/** The pause before the next automatic draw. */
	private nextDraw: Timer | undefined;
	/** Whether the round in which they began still runs: the keys of the next one are not theirs. */
	private isSameRound = () => true;

	constructor(
		on: Listen,
		private readonly activity: Activity,
	) {
		on(P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, (record) => {
			this.keyNum = record.times;
			this.openIndex = record.openIndex;
			events.emit(EventEnum.ACTIVITY_ROTARY_INFO_LOAD, record);
			activity.emitCheckPoint(ACTIVITY_TYPE.SEVENSTAR_BOX);
		});
		on(P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, (result) => {
			this.takeResult(result);
			activity.emitCheckPoint(ACTIVITY_TYPE.SEVENSTAR_BOX);
		});
	}

	/** The box while it is open, else the wheel. */
	get variant(): number {
		const { SEVENSTAR_BOX, SEVENSTAR_SPIN } = ACTIVITY_TYPE;
		return this.activity.isRunning(SEVENSTAR_BOX)
			? SEVENSTAR_BOX
			: SEVENSTAR_SPIN;
	}

	get activityInfo(): SevenStarRules | null {
		return this.activity.getActivityInfo<SevenStarRules>(this.variant);
	}

	/** The candidates of each slot. */
	get rewardList(): CostInfoData[][] {
		return (this.activityInfo?.reward ?? []).map((slot) => {
			const [, ...candidates] = Object.values(slot)[0] ?? [0];
			return listedRewards(candidates);
		});
	}

	/** Asks for keys, chests and slots. */
	load() {
		const { variant: activityType } = this;
		return send(P.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType });
	}

	getFixRewardStrs(): string[] | undefined {
		const fixed = this.activityInfo?.fixedaward;
		return fixed && listedRewards(fixed).map(({ desc }) => desc);
	}

	/** Toasts what a draw has brought, and returns its line of the history. */
	showRewardHint(slot: number, index: number): string {
		const reward = this.rewardList[slot]?.[index];
		if (!reward) return "";
		const isBox = this.variant === ACTIVITY_TYPE.SEVENSTAR_BOX;
		const fixed = (isBox && this.getFixRewardStrs()) || [];
		toastGain([...fixed, goodsText(reward)].join(","));
		const before = fixed.length
			? `${fixed.join(",")},${lang("lucydial.newseven.text4")}`
			: "";
		const line = `${lang("lucydial.getreward")}${before}${goodsIcon(reward)}<color=${colors.gain}>${reward.desc}</c>。`;
		this.rewardHintsList.push(`${line}\n`);
		if (this.rewardHintsList.length > MOST_HINTS) this.rewardHintsList.shift();
		return line;
	}

	/** Makes the next automatic draw after a pause, whether or not a panel is there by then. */
	drawLater(ms = BACKGROUND_PAUSE): void {
		this.nextDraw?.cancel();
		this.nextDraw = clock.after(ms, () =>
			afterQuestions(() => this.drawNext()),
		);
	}

	private drawNext(): void {
		// The player may have stopped it while he was asked something.
		if (!this.isSevenStarBoxAuto) return;
		if (!this.isSameRound()) this.giveUp(CHANGED);
		else if (this.keyNum <= 0) this.giveUp(lang("sevenstar.hint.desc2"));
		else
			asWished(() =>
				send(P.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, {})?.ifInDoubt(() => {
					if (this.isSevenStarBoxAuto) this.giveUp();
				}),
			);
	}

	startAuto(times: number, isSameRound: () => boolean): void {
		this.isSevenStarBoxAuto = true;
		this.sevenStarBoxAutoTimes = times;
		this.isSameRound = isSameRound;
	}

	stopAuto(): void {
		this.isSevenStarBoxAuto = false;
		this.sevenStarBoxAutoTimes = 0;
		this.nextDraw?.cancel();
	}

	private giveUp(reason?: string): void {
		if (reason) warn(reason);
		this.stopAuto();
		this.activity.emitCheckPoint(ACTIVITY_TYPE.SEVENSTAR_BOX);
	}

	private takeResult(result: SevenStarResult): void {
		this.nextDraw?.cancel();
		this.keyNum = Math.max(0, this.keyNum - 1);
		if (this.isSevenStarBoxAuto && --this.sevenStarBoxAutoTimes <= 0)
			this.stopAuto();
		if (this.isSevenStarBoxAuto && !isPanelShown()) {
			this.showRewardHint(result.index1, result.index2);
			this.drawLater();
		} else if (!events.emit(EventEnum.ACTIVITY_ROTARY_REWARD, result))
			this.showRewardHint(result.index1, result.index2);
	}
}

function isPanelShown(): boolean {
	const view = shownView(V.COLORFUL_ACTIVITY_VIEW);
	return [ACTIVITY_TYPE.SEVENSTAR_BOX, ACTIVITY_TYPE.SEVENSTAR_SPIN].some(
		(type) => view?.checkPanelActive(type),
	);
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ACTIVITY_ROTARY_INFO_LOAD]: SevenStarLoad;
		[EventEnum.ACTIVITY_ROTARY_REWARD]: SevenStarResult;
	}
}
