import { DISPATCH_STATUS_TYPE as Status } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import type { DispatchTaskItem } from "#network/protocol/elite_troops";
import type { RecordOf } from "#network/protocol/ProtocolBase";

/** One place of a task: the soldier type that it asks for (0: unused), and who holds it (0: nobody). */
export interface DispatchGeneralInfo {
	readonly needType: number;
	readonly gernalId: number;
	readonly isFit: boolean;
}

/** Finished tasks come first. */
const FIRST = -1;

/** A task on the dispatch board. */
export class DispatchTaskInfo {
	readonly id: number;
	/** Its grade, which is also the number of generals that it takes. */
	readonly ident: number;
	readonly name: string;
	readonly fitNum: number;
	/** The amounts of its two rewards, and the chance of the second in percent. */
	readonly rewardNums: readonly number[];
	readonly rewardRate: number;
	generals: readonly DispatchGeneralInfo[];
	/** Its place in the list's order, which stays while the task goes on. */
	newStatus: number;
	/** The server time at which it ends. */
	cdTime: number;

	private state: number;

	constructor(record: RecordOf<typeof DispatchTaskItem>) {
		const { disptachInfo, dispatchTaskName } = app.staticData;
		const rewards = disptachInfo.findItem(record.ident)?.Reward ?? [];
		this.id = record.id;
		this.ident = record.ident;
		this.name = dispatchTaskName.findItem(record.name_id)?.name ?? "";
		this.fitNum = record.fitNum;
		this.rewardNums = rewards.map(({ num }) => num);
		this.rewardRate = 100 * (rewards[1]?.rate ?? 0);
		this.generals = record.generals.map((place) => ({
			needType: place.soldier_type,
			gernalId: place.general_id,
			isFit: place.isFitGeneral !== 0,
		}));
		this.state = record.state;
		this.newStatus = record.state === Status.GET ? FIRST : record.state;
		this.cdTime = record.cd_time;
	}

	/** A `DISPATCH_STATUS_TYPE`; a task on its way is finished once its time is up. */
	get status(): number {
		return this.state === Status.ING && this.timeLeft <= 0
			? Status.GET
			: this.state;
	}

	get timeLeft(): number {
		return this.cdTime - clock.serverUTCTime;
	}

	start(endTime: number): void {
		this.state = Status.ING;
		this.cdTime = endTime;
	}

	recall(): void {
		this.state = Status.WILL;
		this.newStatus = Status.WILL;
		this.generals = this.generals.map(({ needType }) => ({
			needType,
			gernalId: 0,
			isFit: false,
		}));
	}
}
