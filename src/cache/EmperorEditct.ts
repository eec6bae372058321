import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

type Tasks = ReceivedRecord<typeof P.S_2_C_PASSPORT_DAYLY_TASK_INFO>;

/** The season pass: its levels, tasks and rewards. */
export class EmperorEditct extends Cache {
	/** Gold that the senior line costs. */
	costGold = 0;
	passportInfo?: ReceivedRecord<typeof P.S_2_C_PASSPORT_INFO>;
	dayTaskInfo?: Tasks;
	weekTaskInfo?: Tasks;
	/** The server says that something can be claimed. */
	private isDraw = false;

	constructor() {
		super("EmperorEditct");
		this.listen(EventEnum.PASSPORT, () => {
			const rules = app.role.activity.getActivityInfo(ACTIVITY_TYPE.PASSPORT);
			this.costGold = Number(rules?.costgold ?? 0);
			send(P.C_2_S_PASSPORT_INFO, {});
		});
		this.on(P.S_2_C_PASSPORT_INFO, (record) => {
			this.passportInfo = record;
			this.isDraw = false;
			events.emit(EventEnum.PASSPORT_INFO);
			events.emit(EventEnum.PASSPORT_HAVE_CANGET);
		});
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

	checkHasLevelReward(): boolean {
		if (!this.passportInfo) return false;
		// The low bit tells that senior rewards are taken, the rest up to which level.
		const { drawLevel, senior, level } = this.passportInfo;
		const isSeniorTaken = (drawLevel & 1) === 1;
		return isSeniorTaken !== senior > 0 || level !== drawLevel >> 1;
	}

	checkHasDayTaskReward(): boolean {
		const { passPortData } = app.staticData;
		return hasFinished(
			this.dayTaskInfo,
			(ident) => passPortData.getDayTaskInfoByIdent(ident)?.taskData,
		);
	}

	checkHasWeekTaskReward(): boolean {
		const { passPortData } = app.staticData;
		return hasFinished(
			this.weekTaskInfo,
			(ident) => passPortData.getWeekTaskInfoByIdent(ident)?.taskData,
		);
	}

	checkMainCityRedPoint(): boolean {
		return (
			this.isDraw ||
			this.checkHasLevelReward() ||
			this.checkHasDayTaskReward() ||
			this.checkHasWeekTaskReward()
		);
	}
}

/** Whether a task has reached what its row asks for; those whose reward is taken have no progress any more. */
function hasFinished(
	tasks: Tasks | undefined,
	goalOf: (ident: number) => number | undefined,
): boolean {
	return (tasks?.PassPortTaskInfo ?? []).some(
		({ ident, progress }) =>
			progress >= (goalOf(ident) ?? Number.POSITIVE_INFINITY),
	);
}
