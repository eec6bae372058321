import { WHOLE_CHAPTER } from "#cache/NewTask";
import { MavoPath } from "#config/MavoPath";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Jumps } from "#utils/Jumps";
import { warn } from "#utils/ui";

/** Leads the player to where the task of the present chapter can be done; false when the way there is closed to him. */
export function goToTask(taskId: number): boolean {
	const row = app.role.newTask.taskRow(taskId);
	if (!row) return false;
	if (row.level > app.role.level) {
		warn(lang("bug.other17", row.level));
		return false;
	}
	return Jumps.forwardToUI(row.forward, row);
}

export function drawTask(chapter_id: number, task_id: number): void {
	send(P.C_2_S_CHAPTER_TASK_DRAW_REWARD, {
		chapter_id,
		task_id,
	});
}

/** Draws the chapter's own reward; the next chapter opens with its picture. */
export function drawChapter(chapter: number): void {
	const draw = () => drawTask(chapter, WHOLE_CHAPTER);
	const isUnderWay = Connection.get().requests.underWay(
		P.C_2_S_CHAPTER_TASK_DRAW_REWARD,
		{ chapter_id: chapter, task_id: WHOLE_CHAPTER },
	);
	// A second tap sends nothing, and only hears that he has to wait.
	if (isUnderWay || chapter >= app.staticData.taskSection.maxChapter) {
		draw();
		return;
	}
	app.ui.showLoadingRing();
	const picture = `${MavoPath.EFFECT_UI}task/task_${chapter + 1}`;
	app.ui.showScreenAnim(picture, () => {
		app.ui.hideLoadingRing();
		asWished(draw);
	});
}
