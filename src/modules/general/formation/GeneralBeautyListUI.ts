/*
 * Shows the confidants in a list that can be narrowed by attribute, and keeps one of them
 * selected. A change of the filter refills the list and selects its first entry; each selection
 * redraws the rows and emits an event on the node. The owner sets `dragOf`, registers through
 * `onSelect` and then reads `selected`, which the event doesn't carry.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { colors } from "#core/look/colors";
import { showFaint } from "#core/look/faint";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { type Drag, Draggable } from "#engine/Draggable";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { ConfidantHeadItem } from "#modules/confidant/ConfidantHeadItem";
import { lang } from "#static_data/lang";

/** The filter's toggles are the attributes 1 to 6, and then this one. */
const ALL = 7;

/** The role's confidants, all or those of one attribute. One of them is selected. */
export class GeneralBeautyListUI extends Component {
	private static readonly SELECTED = "beauty-selected";

	/**
	 * Undefined while the filtered list is empty.
	 */
	selected?: ConfidantData;
	/** What happens when one of them is pulled out of the list. */
	dragOf: ((beauty: ConfidantData) => Drag) | null = null;

	override onLoad(): void {
		// Rows are reused for other confidants, so each pass sets everything again, including a
		// null drag.
		this.list.onRow((row, beauty) => {
			row.ensure(ConfidantHeadItem).setData(beauty);
			row.ensure(RowFrame).isChosen = beauty === this.selected;
			row.ensure(Button).onClick(() => this.select(beauty));
			const draggable = row.ensure(Draggable);
			draggable.axis = "x";
			draggable.liftOutOf(this.list.node);
			draggable.offer(this.dragOf?.(beauty) ?? null);
		});
		const panel = this.node.need("tcbg");
		// The button opens the filter panel, and a tap on the button or the panel itself closes
		// it.
		const switchPanel = () => {
			panel.active = !panel.active;
		};
		this.node.part("selectBtn", Button).onClick(switchPanel);
		panel.ensure(Button).onClick(switchPanel);
		this.filter.onChange(() => {
			panel.active = false;
			this.fill();
		});
	}

	/**
	 * The first fill comes after `onLoad` has bound the row drawing and the filter.
	 */
	override start(): void {
		this.fill();
	}

	onSelect(handler: () => void): this {
		return this.handle(GeneralBeautyListUI.SELECTED, handler);
	}

	private get list(): RecyclingList<ConfidantData> {
		return this.node.part("svList", RecyclingList).of(ConfidantHeadItem);
	}

	private get filter(): ToggleGroup {
		return this.node.part("tcbg/tc", ToggleGroup);
	}

	private fill(): void {
		const { confidantsArr } = app.role.confidant;
		const ofType = (type: number) =>
			confidantsArr.filter(({ attrType }) => type === ALL || attrType === type);
		for (const [i, toggle] of this.filter.toggles.entries()) {
			// The toggle at index i stands for type i + 1, so index 6 is `ALL` and stays usable
			// even without confidants. An attribute nobody has is disabled and drawn faint.
			const isOffered = i + 1 === ALL || ofType(i + 1).length > 0;
			toggle.interactable = isOffered;
			showFaint(toggle.node, !isOffered);
			const label = toggle.node.getBelow(Label);
			if (label) label.color = isOffered ? colors.title : colors.quiet;
		}
		const type = this.filter.index + 1;
		const beauties = ofType(type);
		this.node.part("selectBtn", PushButton).text = lang(
			type === ALL
				? "childskillitem.country4"
				: `horse.attribute2.text0${type}`,
		);
		this.node.need("nobody").active = !beauties.length;
		this.list.setData(beauties);
		this.list.scrollToTop();
		// An empty list passes undefined, which clears the old selection and still tells the
		// listeners.
		this.select(beauties[0]);
	}

	private select(beauty?: ConfidantData): void {
		// Set before the redraw, because the rows compare themselves with `selected`, and before
		// the event, because listeners read it.
		this.selected = beauty;
		this.list.redraw();
		this.node.emit(GeneralBeautyListUI.SELECTED);
	}
}
