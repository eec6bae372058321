/*
 * Shows the wife in the info panel and plays the family's events over it. A child still in section
 * ZERO counts as not yet announced: choosing it shows the birth and moves it on to ONE. Talks wait
 * until an event's picture has been tapped away, while births and pregnancies are put up at once.
 * The wife is drawn anew when the confidants' data change or are cleared.
 */
import type { ChildData } from "#cache/child/ChildData";
import type { PanelRequest } from "#cache/confidant/speakers";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import {
	CONFIDANT_SHOW_TYPE,
	CONFIDANT_PANEL_KEY as Key,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";
import { ConfidantAppearEventPanel } from "./ConfidantAppearEventPanel";
import { hideBubbles, speakIn } from "./ConfidantTalkPanel";
import { enterHousehold } from "./household";
import { ConfidantInfoPanel } from "./info/ConfidantInfoPanel";

const isNewborn = ({ section }: ChildData) => section === Section.ZERO;

/** The wife, the children, and the way to the school. */
export class ConfidantWifeUI extends ViewBase {
	override onLoad(): void {
		enterHousehold(this);
		onTaps(this.node, {
			btnSchool: () => {
				// This view closes before the school opens, so the two don't lie over each other.
				this.disposeSelf();
				openView(V.CHILD_SCHOOL_VIEW);
			},
			btnBreak: () => {
				const wife = app.role.confidant.getWifeData();
				if (wife) openView(V.CONFIDANT_BREAK_VIEW, wife);
			},
		});
		// It follows a talk or divorce whose answer was lost.
		listen(this, EventEnum.CONFIDANT_INFO_UPDATE, () => this.draw());
		listen(this, EventEnum.CONFIDANT_HIDE_TALK_PANEL, () =>
			hideBubbles(this.node),
		);
		listen(this, EventEnum.CONFIDANT_SHOW_PANEL, (request) =>
			this.showPanel(request),
		);
		listen(this, EventEnum.CHILD_SCHOOL_SEL_ITEM, (child) =>
			this.choose(child),
		);
		listen(this, EventEnum.CONFIDANT_PERSONINFO_CLEAR, () => this.draw());
		// The children's records may arrive after the view has started, so the search for a
		// newborn is repeated with them.
		receive(this, P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, () =>
			this.greetNewborn(),
		);
	}

	override start(): void {
		const { confidant } = app.role;
		// Draws what is already known, so that the view isn't empty until the answer to the
		// request below.
		this.draw();
		// Her lock and her happiness come with no other record.
		if (confidant.wifeId > 0) confidant.getPersonalInfo(confidant.wifeId);
		this.greetNewborn();
	}

	/** One after the other: the second of two is shown at the next chance, or when it is chosen. */
	private greetNewborn(): void {
		const newborn = app.role.child.childDataArr.find(isNewborn);
		const { node } = partOf(this.node, "event", ConfidantAppearEventPanel);
		// A picture still on show isn't replaced by the next birth.
		if (newborn && !node.active) this.choose(newborn);
	}

	/**
	 * The child is requested before the picture opens, because the tap on the picture reads the
	 * sex of the current child. An older child stops after the request.
	 */
	private choose(child: ChildData): void {
		app.role.child.requestChildDataChanged(child);
		if (!isNewborn(child)) return;
		this.showPanel({ key: Key.BORN_PANEL });
		// Without this step the next children's info would find the same child and announce its
		// birth again.
		child.section = Section.ONE;
	}

	/**
	 * Without a wife the panel is still called, with undefined, so that it doesn't keep showing
	 * her after a divorce; the break button gives way to the noWife node.
	 */
	private draw(): void {
		const wife = app.role.confidant.getWifeData();
		showNodes(this.node, { btnBreak: !!wife, noWife: !wife });
		partOf(this.node, "info", ConfidantInfoPanel).showByType(
			wife,
			CONFIDANT_SHOW_TYPE.WIFE,
		);
	}

	/**
	 * Handles talks, births and pregnancies and passes over other keys. For a talk, the person on
	 * stage is read when the job runs, which may be after the tap, so the bubble suits whoever is
	 * shown by then.
	 */
	private showPanel(request: PanelRequest): void {
		const event = partOf(this.node, "event", ConfidantAppearEventPanel);
		const info = partOf(this.node, "info", ConfidantInfoPanel);
		if (request.key === Key.TALK_PANEL)
			event.afterwards(() =>
				speakIn(this.node, request.params.data, info.curConfidantData),
			);
		if (request.key === Key.BORN_PANEL || request.key === Key.PREGNANT_PANEL)
			event.initData(request.key);
	}
}
