import type { ViewModule as V } from "#core/enum/ViewModule";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { needed } from "#core/view/samples";
import { shownView } from "#utils/ui";
import type { Budget } from "./Budget";
import { timeFrame } from "./timeFrame";

const FRAMES = 120;

/** A map, and the HUD that comes over it last. */
interface OpenMap {
	readonly name: string;
	readonly map: V;
	readonly hud: V;
	open(): void;
}

/** The slowest frame while a map is dragged round. */
export function mapBudget({ name, map, hud, open }: OpenMap): Budget {
	/** Every run has the same frames, so the best time of each is free of what else the machine did. */
	const best: number[] = [];
	return {
		name: `the slowest frame of ${name}, dragged`,
		limit: 4,
		async run() {
			if (!shownView(map)) open();
			while (!shownView(hud)) {
				await timeFrame();
				await new Promise((goOn) => setTimeout(goOn));
			}
			const drag = needed(shownView(map)).node.ensure(ScaleDrag);
			for (let at = 0; at < FRAMES; at++) {
				const turn = (2 * Math.PI * at) / FRAMES;
				drag.setMapPosi({ x: 400 * Math.cos(turn), y: 300 * Math.sin(turn) });
				best[at] = Math.min(await timeFrame(), best[at] ?? Infinity);
			}
			return Math.max(...best);
		},
	};
}
