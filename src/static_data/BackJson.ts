import { DataTable } from "./DataTable";
import type { BackActivityTable } from "./Tables";

/** What awaits players who come back after a long time. */
export class BackJson extends DataTable<BackActivityTable> {
	readonly dayList = this.data.Day ?? [];
	/** Tasks count from 1 to this. */
	readonly maxTask = Object.keys(this.data.Task ?? {}).length;

	getDayInfoByIndex(
		index: number,
	): BackActivityTable["Day"][number] | undefined {
		return this.dayList[index];
	}

	getTaskListByIdent(
		taskId: number,
	): BackActivityTable["Task"][string] | undefined {
		return this.data.Task?.[taskId];
	}
}
