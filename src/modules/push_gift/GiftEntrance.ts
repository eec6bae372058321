import type { SceneNode } from "#engine/SceneNode";
import { tween } from "#engine/Tween";

/** Seconds until the picture moves in, and until the rest does. */
const FIRST = 0.1;
const SECOND = 0.3;
const SLIDE = 50;
const MOVING = [
	"picture",
	"discount",
	"time",
	"superBg",
	"superText",
	"btnBuy",
	"rewards",
];

/** How the parts of a gift's panel move in. */
export class GiftEntrance {
	/** Where each part rests. */
	private readonly homes: ReadonlyMap<SceneNode, number>;
	private running: { stop(): void }[] = [];

	constructor(private readonly panel: SceneNode) {
		const parts = MOVING.map((name) => panel.need(name));
		this.homes = new Map(parts.map((part) => [part, part.x]));
	}

	/** Stops all moves and puts every part in its place. */
	rest(): void {
		for (const move of this.running.splice(0)) move.stop();
		for (const [part, x] of this.homes) {
			Object.assign(part, { x, opacity: 255 });
			part.scale.set(1);
		}
		for (const row of this.rows) row.opacity = 255;
	}

	play(onBegin: () => void): void {
		this.rest();
		const { panel, rows } = this;
		const [rewards, buy] = [panel.need("rewards"), panel.need("btnBuy")];
		for (const part of [...this.homes.keys(), ...rows]) part.opacity = 0;
		rewards.scale.set(0.8);
		buy.scaleX = 0.5;
		const textHome = panel.need("superText").x;
		this.running = [
			tween(panel).delay(FIRST).call(onBegin),
			this.slide("picture", -SLIDE, FIRST, 0.3),
			this.slide("discount", SLIDE),
			this.slide("time", 0),
			this.slide("superBg", -SLIDE),
			this.slide("superText", -SLIDE, SECOND, 0.1, 20).to(0.02, {
				x: textHome,
			}),
			tween(buy).delay(SECOND).to(0.1, { scaleX: 1, opacity: 255 }),
			tween(rewards)
				.delay(SECOND)
				.to(0.2, { scale: 1.2, opacity: 255 })
				.to(0.1, { scale: 1 }),
			...rows.map((row, i) =>
				tween(row)
					.delay(SECOND + 0.2 + 0.02 * i)
					.to(0.04 * i, { opacity: 255 }),
			),
		].map((move) => move.start());
	}

	private get rows(): readonly SceneNode[] {
		return this.panel.need("rewards/list/content").nodes;
	}

	/** Fades a part in while it comes from the side; it may stop `beyond` its place. */
	private slide(
		name: string,
		from: number,
		delay = SECOND,
		seconds = 0.1,
		beyond = 0,
	) {
		const part = this.panel.need(name);
		const x = part.x + beyond;
		part.x += from;
		return tween(part).delay(delay).to(seconds, { x, opacity: 255 });
	}
}
