/*
 * Moves a talk forward one tap at a time. The speaker's `talkEvent` is the state: `nextStep` looks
 * up the step for it, and the step usually writes the next event and line into the speaker before
 * it shows the bubble again. A talk is thus a chain of table entries rather than one function, and
 * an event without an entry ends it. Steps about a child go through `withChild` or
 * `whileAwakening`, which supply the current child or decide what happens without one.
 */
import type { ChildData } from "#cache/child/ChildData";
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { lineOf, showPanel, speakerOf } from "#cache/confidant/speakers";
import {
	CHILD_PANEL_TYPE,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import {
	CONFIDANT_PANEL_KEY,
	CONFIDANT_TALK_EVENT as E,
	CONFIDANT_WOMEN_TALK_TYPE as Talk,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import type { SpeicalEvtRow } from "#static_data/Tables";
import type { WomenTalk } from "#static_data/WomenTalkJson";
import { openView, toast } from "#utils/ui";

/** What a step of a talk can do with its bubble. */
export interface Bubble {
	showTalk(speaker: ConfidantData): void;
	hide(): void;
	/** Also ends it as a view. */
	close(): void;
}

type Step = (bubble: Bubble, speaker: ConfidantData) => void;
/**
 * Takes its first parameters from `Step`, so a change there carries over to the steps with a
 * child.
 */
type ChildStep = (...args: [...Parameters<Step>, child: ChildData]) => void;

/**
 * Clears the speaker as well as the bubble, since the speaker outlives it and would otherwise keep
 * its old line and event.
 */
const finish: Step = (bubble, speaker) => {
	speaker.talkDesc = "";
	speaker.talkEvent = E.NONE;
	bubble.hide();
};

/**
 * The child is looked up at the tap, not when the table is built, so it is the one current at that
 * moment. Without a child the talk ends.
 */
const withChild =
	(step: ChildStep): Step =>
	(bubble, speaker) => {
		const child = app.role.child.curChildInfo;
		if (child) step(bubble, speaker, child);
		else finish(bubble, speaker);
	};

/**
 * Up to and including section six the tap does nothing and the bubble stays; only the lack of a
 * child ends the talk.
 */
const whileAwakening = (step: ChildStep): Step =>
	withChild((bubble, speaker, child) => {
		if (child.section > Section.SIX) step(bubble, speaker, child);
	});

/** A row's picture and its line, with the child's name in it. */
const about = (child: ChildData, talk: WomenTalk | undefined) => ({
	filePath: speakerOf(talk).filePath,
	talkDesc: lineOf(talk).replace("XX", () => child.name),
});

const firstTalk = (type: Talk) =>
	app.staticData.womenTalkJson.getTalkListByType(type)[0];

const STEPS: Readonly<Partial<Record<E, Step>>> = {
	// Only sets up the next tap: the bubble shows the line now, and `SHOW_MARRY_ANI` opens the
	// marriage panel when it is tapped again.
	[E.MARRY_SUCCESS]: (bubble, speaker) => {
		speaker.talkDesc = lang("confidant.hint.text27");
		speaker.talkEvent = E.SHOW_MARRY_ANI;
		bubble.showTalk(speaker);
	},
	[E.BATTLE_FAIL]: (bubble, speaker) => {
		toast(lang("eightMatrix.text19"));
		finish(bubble, speaker);
	},
	[E.SHOW_MARRY_ANI]: () => showPanel({ key: CONFIDANT_PANEL_KEY.MARRY_PANEL }),
	[E.MARRY_END_HINT]: () => {
		app.ui.hide(V.CONFIDANT_VIEW);
		openView(V.CONFIDANT_WIFE_VIEW);
	},
	// Shows a speaker built from the table row instead of the one passed in; the tap on that
	// bubble leads to naming the child.
	[E.CHILD_BORN]: (bubble) =>
		bubble.showTalk(
			speakerOf(firstTalk(Talk.TYPE_5), {
				name: lang("wifeandson.city.teacher1"),
				talkEvent: E.CHILD_SET_NAME,
			}),
		),
	[E.CHILD_SET_NAME]: withChild((bubble, speaker, child) => {
		finish(bubble, speaker);
		app.role.child.showChildPanelBySection(child);
	}),
	[E.CHILD_AWAKE_SPE]: whileAwakening((bubble, speaker, child) => {
		// Zero stands for nothing told yet. The first row in list order with a higher `ident`
		// comes next: after 2, a list of 1, 2, 3 gives 3.
		const told = speaker.event?.ident ?? 0;
		const next = app.staticData.speicalEvtJson
			.getContentList(speaker.id)
			.find(({ ident }) => ident > told);
		if (next) speaker.event = next;
		else {
			// All rows are told, so the line becomes the outcome, under the child's own picture,
			// and the next tap goes to the finishing step.
			speaker.talkEvent = E.CHILD_AWAKE_SPE_FINISH;
			speaker.filePath = child.headFile;
		}
		speaker.talkDesc = (next ?? child.outcomeOf(speaker.id))?.content ?? "";
		bubble.showTalk(speaker);
	}),
	[E.CHILD_AWAKE_SPE_FINISH]: whileAwakening((bubble, speaker, child) => {
		const ending = child.outcomeOf(speaker.id);
		bubble.hide();
		// The bubble hides in either case, but listeners hear of the ending only if there is an
		// outcome to pass on.
		if (ending) events.emit(EventEnum.CHILD_AWAKE_SPE_FINISH, ending);
	}),
	[E.CHILD_SKILL_TALK_CONTINUE]: (bubble) => {
		bubble.hide();
		events.emit(EventEnum.CHILD_SKILL_TALK_CONTINUE);
	},
	[E.CHILD_TO_SECTION_FOUR]: withChild((bubble, speaker, child) => {
		const talk = app.staticData.womenTalkJson.getTalksByDearAndTypeAndSendTo(
			0,
			Talk.TYPE_8,
			1,
		);
		speaker.talkEvent = E.NONE;
		// `Object.assign` writes the picture and the line into the speaker itself. Its event was
		// cleared above, so the next tap ends the talk.
		bubble.showTalk(Object.assign(speaker, about(child, talk)));
		app.ui.hide(V.CHILD_REBUILD_ATTR_VIEW);
	}),
	[E.CHILD_FIRST_STUDY]: withChild((bubble, speaker, data) => {
		// The bubble stays up while the event asks for the teacher panel; a tap on it then closes
		// it for good.
		speaker.talkEvent = E.CHILD_CHOOSE_TEACHER;
		bubble.showTalk(
			Object.assign(speaker, about(data, firstTalk(Talk.TYPE_7))),
		);
		const type = CHILD_PANEL_TYPE.CHOOSE_TEACHER;
		events.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, { type, data });
	}),
	[E.CHILD_CHOOSE_TEACHER]: (bubble) => bubble.close(),
};

/** What a tap on the bubble does at this point of a talk. */
export const nextStep = (event: E): Step => STEPS[event] ?? finish;

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_AWAKE_SPE_FINISH]: SpeicalEvtRow["Type"][string];
	}
}
