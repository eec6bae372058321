import { DataTable } from "./DataTable";
import type { PassPortDataTable } from "./Tables";

type Task = PassPortDataTable["DayTask"][string];

/** Levels and tasks of the season pass. */
export class PassPortDataJson extends DataTable<PassPortDataTable> {
	getDayTaskInfoByIdent(taskId: number): Task | undefined {
		return this.data.DayTask?.[taskId];
	}

	getWeekTaskInfoByIdent(taskId: number): Task | undefined {
		return this.data.WeekTask?.[taskId];
	}

	getLevelInfoByLvl(
		level: number,
	): PassPortDataTable["Level"][string] | undefined {
		return this.data.Level?.[level];
	}
}
