import { Cache } from "#cache/Cache";
import {
	BIG_OVERFLOW,
	BIG_STEP,
	levelsBetween,
	PassLevels,
	type PassRules,
	type SingleReward,
	SMALL_OVERFLOW,
} from "#cache/emperor_edict/PassLevels";
import { passGoods } from "#cache/emperor_edict/passGoods";
import { GET_STATUS } from "#core/enum/EmperorEdictEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { PassPortDataTable } from "#static_data/Tables";
import { goodsText } from "#utils/goodsText";
import { toast, warn } from "#utils/ui";

type Tasks = ReceivedRecord<typeof P.S_2_C_PASSPORT_DAYLY_TASK_INFO>;

/** A task's row of the table, and how far the role is with it. */
export type PassTask = PassPortDataTable["DayTask"][string] & {
	readonly isDaily: boolean;
	readonly progress: number;
	readonly isTaken: boolean;
	/** Its reward waits to be claimed. */
	readonly isFinished: boolean;
};

/** A task's progress once its reward is taken. */
const TAKEN = -1;
const NO_KEY_LEVELS = -10;

/** The season pass: its levels, tasks and rewards. */
export class EmperorEditct extends Cache {
	levels = new PassLevels({});
	/** Gold that the senior line costs. */
	costGold = 0;
	/** Gold that one level costs. */
	costMark = 0;
	passportInfo?: ReceivedRecord<typeof P.S_2_C_PASSPORT_INFO>;
	dayTaskInfo?: Tasks;
	weekTaskInfo?: Tasks;
	/** The server says that something can be claimed. */
	private isDraw = false;

	constructor() {
		super("EmperorEditct");
		this.listen(EventEnum.PASSPORT, () => this.readRules());
		this.on(P.S_2_C_PASSPORT_INFO, (record) => {
			this.passportInfo = record;
			this.isDraw = false;
			this.emitRecord();
		});
		this.on(P.S_2_C_PASSPORT_RECHARGE, ({ senior }) => {
			if (!this.passportInfo) return;
			this.passportInfo.senior = senior;
			this.emitRecord();
		});
		this.on(P.S_2_C_PASS_PORT_SENIOR_UNLOCK, ({ ep_id }) => {
			if (ep_id > 0) toast(lang("passport.unlock.success"));
			else warn(lang("passport.unlock.fail"));
		});
		this.on(P.S_2_C_PASSPORT_GET_LEVEL_REWARD, ({ drawLevel }) =>
			this.takeLevelRewards(drawLevel),
		);
		this.on(P.S_2_C_PASSPORT_DAYLY_TASK_INFO, (tasks) => {
			this.dayTaskInfo = tasks;
			events.emit(EventEnum.PASSPORT_HAVE_CANGET);
		});
		this.on(P.S_2_C_PASSPORT_WEEK_TASK_INFO, (tasks) => {
			this.weekTaskInfo = tasks;
			events.emit(EventEnum.PASSPORT_HAVE_CANGET);
		});
		this.on(P.S_2_C_PASSPORT_REWARD_TIP, ({ isDraw }) => {
			this.isDraw = isDraw === 1;
			if (this.isDraw) events.emit(EventEnum.PASSPORT_HAVE_CANGET);
		});
	}

	get level(): number {
		return this.passportInfo?.level ?? 0;
	}

	get isSenior(): boolean {
		return (this.passportInfo?.senior ?? 0) > 0;
	}

	/** The highest level whose rewards were claimed. */
	private get claimedLevel(): number {
		return (this.passportInfo?.drawLevel ?? 0) >> 1;
	}

	/** Whether the senior rewards up to that level were claimed too. */
	private get isSeniorClaimed(): boolean {
		return ((this.passportInfo?.drawLevel ?? 0) & 1) === 1;
	}

	// Levels

	/** The next level at which the reward of an overflow row is due. */
	getNextOverLv(senior: boolean, row: number): number {
		const claimed = senior && !this.isSenior ? 0 : this.claimedLevel;
		const base = Math.max(this.levels.maxLv, claimed);
		if (row === SMALL_OVERFLOW) return base + 1;
		return row === BIG_OVERFLOW ? base - (base % BIG_STEP) + BIG_STEP : base;
	}

	/** The state of a level, or of an overflow row, on one line. */
	getGetState(senior: boolean, row: number): GET_STATUS {
		const level = row < 0 ? this.getNextOverLv(senior, row) : row;
		if (this.level < level) return GET_STATUS.LV_NOT_ENOUGH;
		const isOpen = senior && !this.isSeniorClaimed;
		return isOpen || level > this.claimedLevel
			? GET_STATUS.CAN_GET
			: GET_STATUS.HAS_GET;
	}

	/** How many rewards of an overflow row are due below the present level. */
	getOverLvRewardNum(senior: boolean, row: number): number {
		const first = this.getNextOverLv(senior, row);
		return levelsBetween(first - 1, this.level - 1).filter(
			(level) => (level % BIG_STEP === 0) === (row === BIG_OVERFLOW),
		).length;
	}

	/** The lists of rewards that so many more levels bring. */
	getRewardsBuyGet(count: number): (readonly SingleReward[])[] {
		const { levels, level } = this;
		const lines = [
			levels.oRewards,
			...(this.isSenior ? [levels.sRewards] : []),
		];
		return levelsBetween(level, level + count)
			.flatMap((next) => levels.rowsOf(next))
			.flatMap((row) => lines.map((line) => line.get(row) ?? []));
	}

	/** The next key level, if one lies ahead. */
	getNextSpecialLv(): number | undefined {
		if (!this.levels.specialRewards.size) return NO_KEY_LEVELS;
		const row = this.nextKeyRow;
		if (row === SMALL_OVERFLOW) return this.level + 1;
		return row === BIG_OVERFLOW ? this.getNextOverLv(true, row) : row;
	}

	/** The senior reward that stands for the next key level. */
	getNextSpecialReward(): SingleReward | undefined {
		const row = this.nextKeyRow;
		if (row === undefined) return undefined;
		const [first, second] = this.levels.specialRewards.get(row) ?? [];
		return row < 0 ? first : (second ?? first);
	}

	private get nextKeyRow(): number | undefined {
		const { specialRewards, maxLv } = this.levels;
		return this.level > maxLv
			? [SMALL_OVERFLOW, BIG_OVERFLOW].find((row) => specialRewards.has(row))
			: [...specialRewards.keys()].find((row) => row > this.level);
	}

	// Tasks

	/** The daily or the weekly tasks: finished ones first, taken ones last. */
	getTasks(isDaily: boolean): PassTask[] {
		const { passPortData: table } = app.staticData;
		const list = isDaily ? this.dayTaskInfo : this.weekTaskInfo;
		return (list?.PassPortTaskInfo ?? [])
			.flatMap(({ ident, progress }) => {
				const row = isDaily
					? table.getDayTaskInfoByIdent(ident)
					: table.getWeekTaskInfoByIdent(ident);
				if (!row) return [];
				const isFinished = progress >= row.taskData;
				const isTaken = progress === TAKEN;
				return { ...row, isDaily, progress, isFinished, isTaken };
			})
			.sort((a, b) => placeOf(a) - placeOf(b) || a.ident - b.ident);
	}

	// Red points

	checkHasLevelReward(): boolean {
		return (
			this.isSeniorClaimed !== this.isSenior || this.level !== this.claimedLevel
		);
	}

	checkHasDayTaskReward(): boolean {
		return this.getTasks(true).some(({ isFinished }) => isFinished);
	}

	checkHasWeekTaskReward(): boolean {
		return this.getTasks(false).some(({ isFinished }) => isFinished);
	}

	checkMainCityRedPoint(): boolean {
		return (
			this.isDraw ||
			this.checkHasLevelReward() ||
			this.checkHasDayTaskReward() ||
			this.checkHasWeekTaskReward()
		);
	}

	// Messages

	private readRules(): void {
		const { activity } = app.role;
		const rules = activity.getActivityInfo<PassRules>(ACTIVITY_TYPE.PASSPORT);
		this.levels = new PassLevels(rules ?? {});
		this.costGold = Number(rules?.costgold ?? 0);
		this.costMark = Number(rules?.costmark ?? 0);
		send(P.C_2_S_PASSPORT_INFO, {});
	}

	/** Only the ordinary rewards of levels that have a row are toasted. */
	private takeLevelRewards(drawLevel: number): void {
		const { oRewards, maxLv } = this.levels;
		const last = Math.min(drawLevel >> 1, maxLv);
		const rewards = levelsBetween(this.claimedLevel, last).flatMap(
			(level) => oRewards.get(level) ?? [],
		);
		toast(lang("passport.text34"));
		for (const info of passGoods(rewards))
			toast(lang("passport.onekey.get") + goodsText(info));
		if (this.passportInfo) {
			this.passportInfo.drawLevel = drawLevel;
			this.emitRecord();
		}
		send(P.C_2_S_PASSPORT_INFO, {});
	}

	private emitRecord(): void {
		events.emit(EventEnum.PASSPORT_INFO);
		events.emit(EventEnum.PASSPORT_HAVE_CANGET);
	}
}

const placeOf = ({ isFinished, isTaken }: PassTask) =>
	Number(isTaken) - Number(isFinished);
