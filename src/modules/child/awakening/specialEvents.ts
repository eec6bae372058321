import type { ChildData } from "#cache/child/ChildData";
import { sayInSchool } from "#cache/child/panels";
import { speakerOf } from "#cache/confidant/speakers";
import { MavoPath } from "#config/MavoPath";
import { CONFIDANT_TALK_EVENT } from "#core/enum/ConfidantEnum";
import { app } from "#framework/app";
import type { SpeicalEvtRow } from "#static_data/Tables";

export type Outcome = SpeicalEvtRow["Type"][string];

/** How a special event ends for the child. */
export const outcomeOf = (
	id: number,
	{ characterId }: ChildData,
): Outcome | undefined =>
	app.staticData.speicalEvtJson.getTypeMap(id).get(characterId);

/** Begins to tell it line by line; at its end `CHILD_AWAKE_SPE_FINISH` is emitted. */
export function tellEvent(id: number): void {
	const { speicalEvtJson } = app.staticData;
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
