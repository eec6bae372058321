/*
 * Lists the steps open to a grown child as data: when each is offered, what it costs, what is
 * asked first and what it does. The conditions look at the child's section, and some at its
 * achievements or its drill, so several steps can be on offer together. An action gets the child
 * as it is at the tap, and sends a request, opens a view or asks further.
 */
import type { ChildData } from "#cache/child/ChildData";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_REBUILD_TYPE,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { ButtonKind } from "#core/look/PushButton";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { discounted } from "#utils/discounted";
import { openView, warn } from "#utils/ui";
import { askForDrill } from "./purple/askForDrill";
import { askToRestudy, restudyPrice } from "./restudy";
import { askForChild } from "./SchoolPanel";

/** Something that a grown child can do next. */
export interface CareerStep {
	/** Of the button's node. */
	readonly name: string;
	/** At most four characters, on the button. */
	readonly text: string;
	/** Gilt for the step that leads on. */
	readonly kind: ButtonKind;
	readonly isOffered: (child: ChildData) => boolean;
	/** In gold; shown above the button. */
	readonly price?: () => number;
	/** Asked first where the step shuts another one out. */
	readonly question?: string;
	readonly go: (child: ChildData) => void;
}

/**
 * Builds a condition that holds in the given sections; being a function, it is checked against the
 * child anew each time.
 */
const during =
	(...sections: readonly number[]) =>
	({ section }: ChildData) =>
		sections.includes(section);

const chooseCity: CareerStep["go"] = ({ pos }) =>
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH, { pos });

/** From left to right; a child is offered three at most. */
export const CAREER_STEPS: readonly CareerStep[] = [
	{
		name: "btnReStudy",
		text: "重新学习",
		kind: "cinnabar",
		isOffered: during(Section.SIX),
		price: restudyPrice,
		// A locked child gets only the warning; one that fails the check is not asked about
		// studying again.
		go: (child) => {
			if (child.lockTime) warn(lang("wifeandson.advance.text26"));
			else if (app.role.child.checkCanEducate(child)) askToRestudy(child);
		},
	},
	{
		name: "btnAwake",
		text: "觉醒",
		kind: "gilt",
		isOffered: during(Section.SIX),
		// A function, because the discount may begin or end while the game runs; a number would be
		// fixed when the table is loaded.
		price: () =>
			discounted(
				CommonConfig.CHILD_AWAKE_COST,
				DISCOUNT_TYPE.CHILD_EDUCATE_AWAKE,
			),
		// The child is asked for after the deed has been sent, so that the answer can show the new
		// section.
		go: (child) => {
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, {
				pos: child.pos,
				bAttri: CHILD_REBUILD_TYPE.AWAKE,
			});
			askForChild(child);
		},
	},
	{
		name: "btnAwakeOn",
		text: "继续觉醒",
		kind: "gilt",
		isOffered: during(Section.SEVEN),
		go: (child) => openView(V.CHILD_AWAKE_PANEL, child),
	},
	{
		name: "btnAchieve",
		text: "成就",
		kind: "patina",
		// Stays on offer across sections, as it depends on what the child has and not on where it
		// stands.
		isOffered: ({ accomplishMap, purpleData }) =>
			accomplishMap.size > 0 || !!purpleData,
		go: (child) => openView(V.CHILD_ACHIEVEMENT_VIEW, child),
	},
	{
		name: "btnCity",
		text: "治理城池",
		kind: "gilt",
		isOffered: during(Section.NINE),
		go: chooseCity,
	},
	{
		name: "btnCityAgain",
		text: "再治城池",
		kind: "patina",
		isOffered: during(Section.TWELVE),
		question: "再治城池后，须付过一季花费才能召回，其间不能历练。确定前往吗？",
		go: chooseCity,
	},
	{
		name: "btnBeginDrill",
		text: "开始历练",
		kind: "gilt",
		// Gives way to `btnDrill` as soon as there is `purpleData`, so the two never show
		// together. In section twelve that leaves achievements, the city and one of the drill
		// steps: three at most.
		isOffered: (child) =>
			child.section === Section.TWELVE &&
			!child.purpleData &&
			app.role.level >= CommonConfig.PURPLE_CHILD_OPEN_LV,
		question: "开始历练后不能再治理城池，确定开始吗？",
		go: (child) => {
			askForDrill(child);
			askForChild(child);
		},
	},
	{
		name: "btnDrill",
		text: "历练",
		kind: "gilt",
		isOffered: ({ purpleData }) => !!purpleData,
		go: (child) => openView(V.CHILD_PURPLE_VIEW, child),
	},
];
