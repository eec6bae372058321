/*
 * Both helpers put one line of speech into the school scene through sayInSchool. They differ in
 * the picture: teacherSays finds it by the general's id, childSays takes the headFile of the
 * child's own record.
 */
import type { ChildData } from "#cache/child/ChildData";
import { sayInSchool } from "#cache/child/panels";
import { speakerOf } from "#cache/confidant/speakers";
import type { CONFIDANT_TALK_EVENT } from "#core/enum/ConfidantEnum";
import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";

export function teacherSays(
	teacherId: number,
	talkDesc: string,
	talkEvent: CONFIDANT_TALK_EVENT,
): void {
	const filePath = picturePath(
		app.staticData.general.getItemById(teacherId)?.icon,
	);
	sayInSchool(speakerOf(undefined, { filePath, talkDesc, talkEvent }));
}

export const childSays = (child: ChildData, talkDesc = ""): void =>
	sayInSchool(speakerOf(undefined, { filePath: child.headFile, talkDesc }));
