import { Component } from "#engine/Component";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { CountryArea } from "./CountryArea";
import { type Country, points } from "./countries";

const WIDTH = 1100;
/** The title comes down from above the scroll. */
const TITLE = { from: 430, to: 315 };
/** The countries appear in this order. */
const AREAS = ["shu", "wei", "wu"] as const;
const NEAR = 1.5;

/** The map of the three countries, on a scroll that is unrolled before the player. */
export class RealmMap extends Component {
	/** Rolled up and far away. */
	roll(): void {
		this.node.scale.set(0.24, 0.1);
		this.node.need("map_bg").width = 0;
		this.node.need("map_bg/title").y = TITLE.from;
	}

	/** `opened` is called while the silk spreads, `then` when all countries have appeared. */
	unroll(opened: () => void, then: () => void): void {
		const { node } = this;
		const silk = node.need("map_bg");
		const title = silk.need("title");
		tween(node)
			.to(0.15, { scale: 1, x: 0, y: 0 })
			.call(opened)
			.together(tween(silk).to(0.8, { width: WIDTH }, ease.sineOut))
			.together(tween(title).to(0.8, { y: TITLE.to }, ease.sineOut))
			.call(() => this.showAreas(then))
			.start();
	}

	/** Comes nearer to a country and leaves the others out; 0 shows all of them again. */
	look(country: Country): void {
		const { x, y } = points[country];
		// On a tall screen the edge of the silk would show.
		const { ratioY } = app.ui;
		const scale = country ? NEAR * ratioY : 1;
		for (const area of this.node.all(CountryArea))
			area.isSeen = !country || area.country === country;
		this.node.need("map_bg/title").active = !country;
		stopTweens(this.node);
		tween(this.node)
			.to(0.4, { scale, x: x * ratioY, y: y * ratioY }, ease.sineInOut)
			.start();
	}

	private showAreas(
		then: () => void,
		[next, ...rest]: readonly string[] = AREAS,
	): void {
		if (next)
			this.node
				.part(next, CountryArea)
				.appear(() => this.showAreas(then, rest));
		else then();
	}
}
