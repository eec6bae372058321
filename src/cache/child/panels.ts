/*
 * Turns wishes to show something in the school into events, so that callers need no reference to
 * its view. Panel requests and spoken lines share one event and are told apart by their `type`,
 * while selecting a child has an event of its own. `panelOf` picks the panel that fits a child's
 * section; the caller adds the child itself to make a full request.
 */
import { ConfidantData } from "#cache/confidant/ConfidantData";
import {
	CHILD_SKILL_PANEL_TYPE,
	CHILD_PANEL_TYPE as Panel,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ChildData } from "./ChildData";

export interface ChildPanelRequest {
	/**
	 * Leaving out `TALK_PANEL` keeps the union below distinct: a check of `type` tells whether
	 * `data` is a child or a confidant.
	 */
	readonly type: Exclude<Panel, typeof Panel.TALK_PANEL>;
	readonly data: ChildData;
	readonly panelType?: CHILD_SKILL_PANEL_TYPE;
	/** The new skill, for the comparison with the old one. */
	readonly skillId?: number;
}

export type SchoolRequest =
	| ChildPanelRequest
	| {
			readonly type: typeof Panel.TALK_PANEL;
			readonly data: ConfidantData;
			/** 0 hides the school's bubble. */
			readonly isShow?: number;
	  };

/** Asks the school for one of its panels or windows. */
export const showInSchool = (request: SchoolRequest): void =>
	void events.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, request);

export const sayInSchool = (data: ConfidantData): void =>
	showInSchool({ type: Panel.TALK_PANEL, data });

/** Hides what was said last. */
export const hushSchool = (): void =>
	showInSchool({
		type: Panel.TALK_PANEL,
		data: new ConfidantData(),
		isShow: 0,
	});

export const selectChild = (child: ChildData): void =>
	void events.emit(EventEnum.CHILD_SCHOOL_SEL_ITEM, child);

/**
 * The child is left out because the table below is shared by all children.
 */
type SectionPanel = Omit<ChildPanelRequest, "data">;

/**
 * A section without an entry gives `undefined`, which the return type of `panelOf` admits although
 * this type doesn't show it. The entry for ELEVEN holds while the term runs; once `isTermOver` is
 * true, `panelOf` passes over it and returns the skill selection with the `CITY` panel type.
 */
const PANELS: Readonly<Record<number, SectionPanel>> = {
	[Section.ZERO]: { type: Panel.CHILD_BORN },
	[Section.ONE]: { type: Panel.SECTION_INFO },
	[Section.TWO]: { type: Panel.SECTION_INFO },
	[Section.THREE]: { type: Panel.SECTION_INFO },
	[Section.FOUR]: { type: Panel.SECTION_INFO },
	[Section.FIVE]: { type: Panel.CHOOSE_SKILL },
	[Section.SIX]: { type: Panel.CHILD_INFO },
	[Section.SEVEN]: { type: Panel.AWAKE_PANEL },
	[Section.EIGHT]: {
		type: Panel.AWAKE_FINISH,
		panelType: CHILD_SKILL_PANEL_TYPE.AWAKE,
	},
	[Section.NINE]: { type: Panel.CHILD_INFO },
	[Section.TEN]: { type: Panel.CHILD_CITY },
	[Section.ELEVEN]: { type: Panel.CHILD_CITY },
	[Section.TWELVE]: { type: Panel.CHILD_INFO },
	[Section.THIRTEEN]: { type: Panel.CHILD_INFO },
	[Section.FOURTEEN]: { type: Panel.CHILD_INFO },
};

/** The panel that belongs to the child's section. */
export const panelOf = (child: ChildData): SectionPanel | undefined =>
	child.section === Section.ELEVEN && child.isTermOver
		? {
				type: Panel.RED_CHILD_SELECT_SKILL,
				panelType: CHILD_SKILL_PANEL_TYPE.CITY,
			}
		: PANELS[child.section];

/**
 * Listeners of the panel event receive the whole request, not just its `data`.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_SCHOOL_SHOW_PANEL]: SchoolRequest;
		[EventEnum.CHILD_SCHOOL_SEL_ITEM]: ChildData;
	}
}
