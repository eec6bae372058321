import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { ease, stopTweens, tween } from "#engine/Tween";
import { type Country, countryOf } from "./countries";

/** A country on the map: its land takes colour, then its banner rises. */
export class CountryArea extends Component {
	override onAdd(): void {
		this.node.active = false;
	}

	/** The one that its button names. */
	get country(): Country {
		return countryOf(String(this.node.get(Button)?.data));
	}

	set isSeen(isSeen: boolean) {
		tween(this.node)
			.to(0.3, { opacity: isSeen ? 255 : 0 })
			.start();
	}

	appear(then: () => void): void {
		const { node } = this;
		const [land, flag] = [node.need("land"), node.need("flag")];
		node.active = true;
		land.opacity = 0;
		flag.scale.set(0);
		tween(node)
			.together(tween(land).to(0.3, { opacity: 255 }))
			.together(tween(flag).to(0.25, { scale: 1 }, ease.backOut))
			.call(then)
			.call(() => this.beckon())
			.start();
	}

	/** The land glows and fades as long as nothing is chosen. */
	private beckon(): void {
		const land = this.node.need("land");
		stopTweens(land);
		tween(land)
			.to(1.4, { opacity: 150 }, ease.sineInOut)
			.to(1.4, { opacity: 255 }, ease.sineInOut)
			.repeat()
			.start();
	}
}
