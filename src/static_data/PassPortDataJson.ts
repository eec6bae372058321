import { DataTable } from "./DataTable";
import type { PassPortDataTable } from "./Tables";

type Task = PassPortDataTable["DayTask"][string];

/** Levels and tasks of the season pass. */
export class PassPortDataJson extends DataTable<PassPortDataTable> {
	/** The last level that can be bought or reached. */
	get maxLevel(): number {
		return Object.values(this.data.Level ?? {}).at(-1)?.ident ?? 0;
	}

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
