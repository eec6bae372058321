/*
 * Holds a table of entries, each a function that brings the running client to one window, or to
 * one state of it named after the dot. An entry opens its window, waits where it must for a server
 * answer or for a node to appear, and only then switches panels or puts words on show. People,
 * children and teachers are read from the role's live data when an entry runs, not when the table
 * is built.
 */
import { famousOf } from "#cache/confidant/FamousData";
import { say, showPanel, speakerOf } from "#cache/confidant/speakers";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import {
	CONFIDANT_PANEL_KEY as Key,
	CONFIDANT_SHOW_TYPE as Show,
	CONFIDANT_TALK_EVENT as TalkEvent,
} from "#core/enum/ConfidantEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { Button } from "#engine/Button";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { askForChild } from "#modules/child/SchoolPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { picturePath } from "#utils/picturePath";
import { openTabIfAllowed, openView, switchTo } from "#utils/ui";
import type { ConfidantUI } from "./ConfidantUI";

const [BOUND, OF_TERRACE, STRANGER] = [67, 106, 101];
const PUPIL = 5;

const person = (id: number) => needed(app.role.confidant.personOf(id));

async function openWindow(): Promise<ConfidantUI> {
	// The view is fetched only after this answer has come, so callers can switch its panels at
	// once.
	openView(V.CONFIDANT_VIEW);
	await answer(P.S_2_C_MASTER_LOAD_OTHER_SKILL);
	return needed(app.ui.getView(V.CONFIDANT_VIEW)) as ConfidantUI;
}

function openHome() {
	openView(V.CONFIDANT_WIFE_VIEW);
	return until(() => app.ui.getView(V.CONFIDANT_WIFE_VIEW));
}

/**
 * Returns a function instead of acting at once, because the table is built on import, when there
 * may be no person to look up yet. The person is read after the window has opened.
 */
const visiting = (id: number, type: Show) => async () => {
	await openWindow();
	showPanel({ key: Key.BEAUTY_INFO, params: { data: person(id), type } });
};

export default {
	"CONFIDANT_VIEW.terrace": async () => (await openWindow()).showTongQue(),
	"CONFIDANT_VIEW.talking": async () => {
		// The second pair of parentheses runs the function that visiting returns. Her panel has to
		// be up before the words are said.
		await visiting(BOUND, Show.CONFIDANT)();
		// The new object has the live person as its prototype, so whatever is not given here, such
		// as her name, is read through to her.
		say(
			Object.assign(Object.create(person(BOUND)), {
				talkDesc: "主公远来辛苦，请先饮一盏热茶。",
				// It waits for a tap, and so for the picture.
				talkEvent: TalkEvent.BATTLE_FAIL,
			}),
		);
	},
	"CONFIDANT_VIEW.figure": visiting(OF_TERRACE, Show.CONFIDANT),
	"CONFIDANT_VIEW.courting": visiting(STRANGER, Show.TONG_QUE),
	"CONFIDANT_VIEW.wedding": async () => {
		await openWindow();
		showPanel({ key: Key.MARRY_PANEL });
	},
	/** Once all children have been greeted. */
	CONFIDANT_WIFE_VIEW: () => {
		// A child that already has a section keeps it. This has to happen before the window opens
		// and looks at the children.
		for (const child of app.role.child.childDataArr)
			child.section ||= Section.ONE;
		return openHome();
	},
	"CONFIDANT_WIFE_VIEW.birth": async () => {
		await openHome();
		showPanel({ key: Key.BORN_PANEL });
	},
	"tab15.confidants": async () => {
		openTabIfAllowed(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION);
		// While the common view is not there yet, the optional chaining yields undefined and the
		// waiting goes on.
		const tab = await until(() =>
			app.ui.getView(V.COMMON_VIEW)?.node.find("container/15"),
		);
		tab.part("body/toggles/tab1", Toggle).check();
		// The button belongs to the editor of the tab checked just before. The entry ends only
		// when the filled formation has come back from the server.
		tab.part("body/editors/beauties/formationInfoNode/btnAuto", Button).click();
		await answer(P.S_2_C_BOSOM_FRIEND_BATTLE);
	},
	/** By itself it speaks only over the school's windows. */
	CONFIDANT_TALK_VIEW: async () => {
		const pupil = needed(app.role.child.getChildByPos(PUPIL));
		// The school does so whenever it shows a child.
		askForChild(pupil);
		openView(V.CHILD_REBUILD_ATTR_VIEW, pupil);
		await answer(P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO);
		// The lookup may find no teacher, hence the optional access to the icon below.
		const teacher = app.staticData.general.getItemById(pupil.teacherId);
		openView(
			V.CONFIDANT_TALK_VIEW,
			speakerOf(undefined, {
				filePath: picturePath(teacher?.icon),
				talkDesc: "勿以善小而不为。今日先从修身讲起。",
				talkEvent: TalkEvent.CHILD_SKILL_TALK_CONTINUE,
			}),
		);
	},
	CONFIDANT_BREAK_VIEW: () => {
		// The answer is not awaited: the window opens with the person as she is cached at this
		// moment.
		app.role.confidant.getPersonalInfo(BOUND);
		openView(V.CONFIDANT_BREAK_VIEW, person(BOUND));
	},
	CONFIDANT_BEAUTY_VIEW: () =>
		openView(V.CONFIDANT_BEAUTY_VIEW, person(STRANGER)),
	CONFIDANT_WELCOME_VIEW: async () => {
		switchTo(V.MAIN_CITY_VIEW);
		await until(() => app.ui.getView(V.MENU_VIEW));
		// The greeter is set before the window opens, and the city with its menu has to stand
		// first.
		app.role.confidant.welcome.welcomeId = OF_TERRACE;
		openView(V.CONFIDANT_WELCOME_VIEW);
	},
	CONFIDANT_FAMOUS_PANEL: () =>
		openView(V.CONFIDANT_FAMOUS_PANEL, person(OF_TERRACE)),
	CONFIDANT_ONE_KEY_FAMOUS: () => {
		// Three made-up stocks of 30 go in as arguments, so the window does not depend on what the
		// role holds. The first of them is the one it opens with.
		const gifts = famousOf([3, 8, 14].map((ident) => ({ ident, count: 30 })));
		openView(
			V.CONFIDANT_ONE_KEY_FAMOUS,
			needed(gifts[0]),
			gifts,
			person(BOUND),
		);
	},
} satisfies Samples;
