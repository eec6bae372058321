/*
 * Finds chapter rows, which callers pass back in to read or count their tasks.
 */
import { TableReader } from "./TableReader";
import type { TaskSectionRow } from "./Tables";

/** Chapters of tasks. */
export class TaskSection extends TableReader<TaskSectionRow> {
	/**
	 * Read from the last row without comparing, so the table must end with its highest chapter.
	 */
	readonly maxChapter = this.rows.at(-1)?.ident ?? 0;

	getSelectionById(chapter: number): TaskSectionRow | undefined {
		return this.getItemById(chapter);
	}

	getTaskInfo(
		chapter: TaskSectionRow,
		taskId: number,
	): TaskSectionRow["Task"][string] | undefined {
		return chapter.Task[taskId];
	}

	getTaskCountBySection(chapter: TaskSectionRow): number {
		return Object.keys(chapter.Task).length;
	}
}
