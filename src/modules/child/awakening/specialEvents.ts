/*
 * Opens the story of a special event as a talk in the school, starting with the first of its
 * lines.
 */
import { sayInSchool } from "#cache/child/panels";
import { speakerOf } from "#cache/confidant/speakers";
import { MavoPath } from "#config/MavoPath";
import { CONFIDANT_TALK_EVENT } from "#core/enum/ConfidantEnum";
import { app } from "#framework/app";

/** Begins to tell it line by line; at its end `CHILD_AWAKE_SPE_FINISH` is emitted. */
export function tellEvent(id: number): void {
	const { speicalEvtJson } = app.staticData;
	// Without lines this is undefined, and the talk opens with no text.
	const [line] = speicalEvtJson.getContentList(id);
	sayInSchool(
		speakerOf(undefined, {
			id,
			name: speicalEvtJson.getItemById(id)?.name,
			filePath: `${MavoPath.CHILD_TRAIN_UI}xl049`,
			talkDesc: line?.content,
			event: line,
			talkEvent: CONFIDANT_TALK_EVENT.CHILD_AWAKE_SPE,
		}),
	);
}
