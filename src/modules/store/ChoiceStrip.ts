import { BoundList } from "#engine/BoundList";
import { Component } from "#engine/Component";
import { type CardFace, ChoiceCard } from "./ChoiceCard";

/** Cards side by side of which one is picked; put it on their list. */
export class ChoiceStrip extends Component {
	static readonly CARD_WIDTH = 184;

	/** Index of the picked card, -1 for none. */
	get picked(): number {
		return this.list.selectedIndex;
	}

	show(cards: readonly CardFace[], picked: number): void {
		const { list, node } = this;
		const step = ChoiceStrip.CARD_WIDTH + list.gap;
		list.padding = Math.max(
			0,
			(node.width - cards.length * step + list.gap) / 2,
		);
		list.selectedIndex = picked;
		list
			.onRow((row, card, index) =>
				row.get(ChoiceCard)?.setData(card, index === this.picked),
			)
			.onSelect(() => list.redraw())
			.setData(cards);
	}

	private get list(): BoundList<CardFace> {
		return this.node.ensure(BoundList).of(ChoiceCard);
	}
}
