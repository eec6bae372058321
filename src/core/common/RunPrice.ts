import { colors } from "#core/look/colors";
import { onGoodsChange } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import type { Price } from "#utils/price";
import { mostText } from "#utils/runs";

/** Tells what a run takes at most, in the window where it is set up. */
export class RunPrice extends Component {
	/** Lines break at this width; 0 never. */
	maxWidth = 0;
	private priceOf?: () => Price;
	private risingOf?: () => readonly string[];

	override onLoad(): void {
		onGoodsChange(this, () => this.refresh());
	}

	/** The price of what is chosen, and the names of what costs more each time; call `refresh` when the player has chosen something else. */
	offer(priceOf: () => Price, risingOf?: () => readonly string[]): void {
		this.priceOf = priceOf;
		this.risingOf = risingOf;
		this.refresh();
	}

	refresh(): void {
		if (this.priceOf)
			this.node.ensure(RichText).setFields({
				fontSize: 20,
				color: colors.title,
				maxWidth: this.maxWidth,
				text: mostText(this.priceOf(), this.risingOf?.()),
			});
	}
}
