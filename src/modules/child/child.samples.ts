/*
 * Puts windows of the children's school into a chosen state, keyed by window name with a variant
 * after a dot where there are several. Most entries open a window on a child found by its
 * position. The school entries go through `openSchool`, which waits for the server's answer before
 * a panel is laid over the school or the record is altered. The child is looked up again after
 * that answer, so later steps work on the record as the cache then holds it.
 */
import type { ChildData } from "#cache/child/ChildData";
import type { ChildPanelRequest } from "#cache/child/panels";
import { showInSchool } from "#cache/child/panels";
import {
	CHILD_SECTION as Section,
	CHILD_PANEL_TYPE as Shown,
} from "#core/enum/ChildEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { answer, needed, until } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";
import { askForChild } from "./SchoolPanel";
import { childSays } from "./training/lines";

/**
 * Positions to look children up by, not an order of age: AWAKENING is 3.
 */
const [GRADUATE, STUDENT, PUPIL, NEWBORN, AWAKENING] = [0, 4, 5, 6, 3];

const childAt = (pos: number) => needed(app.role.child.getChildByPos(pos));

/** As the school leads to its windows: it asks for each child that it shows. */
function chosen(pos: number): ChildData {
	askForChild(childAt(pos));
	// A second lookup, so that the window gets what the cache holds once the request is sent; the
	// answer is not awaited.
	return childAt(pos);
}

async function openSchool(pos: number): Promise<ChildData> {
	openView(V.CHILD_SCHOOL_VIEW, childAt(pos));
	await answer(P.S_2_C_GENERAL_SCHOOL_CHILD_INFO);
	return childAt(pos);
}

/**
 * Returns a function, so nothing opens until the sample is run.
 */
const showing = (pos: number, type: ChildPanelRequest["type"]) => async () =>
	showInSchool({ type, data: await openSchool(pos), skillId: 3 });

export default {
	"CHILD_SCHOOL_VIEW.pupil": () => openSchool(PUPIL),
	"CHILD_SCHOOL_VIEW.look": showing(PUPIL, Shown.CHOOSE_HEAD),
	"CHILD_SCHOOL_VIEW.compare": showing(GRADUATE, Shown.COMPARE_OLD),
	"CHILD_SCHOOL_VIEW.grown": async () => {
		const child = await openSchool(GRADUATE);
		// Written straight into the cached record: the sample shows section six without the server
		// having put the child there.
		Object.assign(child, { skillId: child.oldSkill, section: Section.SIX });
		app.role.child.requestChildDataChanged(child);
	},
	"CHILD_SCHOOL_VIEW.awakening": () => openSchool(AWAKENING),
	"CHILD_SCHOOL_VIEW.skills": async () => {
		const child = await openSchool(AWAKENING);
		// The skills are set after this second answer, so that whatever it writes comes before
		// them.
		await answer(P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO);
		child.hasSkillIds = [20, 40, 43, 73];
		showInSchool({ type: Shown.AWAKE_FINISH, data: child });
	},
	CHILD_AWAKE_PANEL: async () => {
		openView(V.CHILD_AWAKE_PANEL, childAt(AWAKENING));
		await answer(P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO);
	},
	CHILD_DOUBLE_HIT_VIEW: () => openView(V.CHILD_DOUBLE_HIT_VIEW, [41, 32]),
	"CHILD_REBUILD_ATTR_VIEW.talking": async () => {
		showInSchool({ type: Shown.REBUILD_ATTR, data: await openSchool(PUPIL) });
		await answer(P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO);
		await until(() => app.ui.getView(V.CHILD_REBUILD_ATTR_VIEW));
		childSays(childAt(PUPIL), "今天的功课我都做完了，一处也没有错！");
	},
	CHILD_CHANGE_NAME_VIEW: () =>
		openView(V.CHILD_CHANGE_NAME_VIEW, childAt(NEWBORN), false),
	CHILD_TEACHER_VIEW: () => openView(V.CHILD_TEACHER_VIEW, childAt(PUPIL)),
	CHILD_REBUILD_ATTR_VIEW: () =>
		openView(V.CHILD_REBUILD_ATTR_VIEW, chosen(PUPIL)),
	CHILD_REBUILD_SKILL_VIEW: () =>
		openView(V.CHILD_REBUILD_SKILL_VIEW, chosen(STUDENT)),
	CHILD_FINISH_PREVIEW: () =>
		openView(V.CHILD_FINISH_PREVIEW, childAt(STUDENT)),
} satisfies Samples;
