import type { ChildData } from "#cache/child/ChildData";
import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { ButtonKind } from "#core/look/PushButton";
import type { SingleRequest } from "#core/view/SingleRequest";
import { app } from "#framework/app";
import { openView } from "#utils/ui";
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
	/** A request ends with the child's new record. */
	readonly go: (child: ChildData, request: SingleRequest) => void;
}

const during =
	(...sections: readonly number[]) =>
	({ section }: ChildData) =>
		sections.includes(section);

/** From left to right; a child is offered three at most. */
export const CAREER_STEPS: readonly CareerStep[] = [
	{
		name: "btnReStudy",
		text: "重新学习",
		kind: "cinnabar",
		isOffered: during(Section.SIX),
		price: restudyPrice,
		go: (child, request) => {
			if (app.role.child.checkCanEducate(child))
				askToRestudy(child, (job) => request.run(job));
		},
	},
	{
		name: "btnBeginDrill",
		text: "开始历练",
		kind: "gilt",
		isOffered: (child) =>
			child.section === Section.TWELVE &&
			app.role.level >= CommonConfig.PURPLE_CHILD_OPEN_LV,
		go: (child, request) =>
			request.run(() => {
				askForDrill(child);
				askForChild(child);
			}),
	},
	{
		name: "btnDrill",
		text: "历练",
		kind: "gilt",
		isOffered: ({ purpleData }) => !!purpleData,
		go: (child) => openView(V.CHILD_PURPLE_VIEW, child),
	},
];
