import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import type { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { Budget } from "./Budget";
import { timeOpening } from "./opening";
import { timeFrame } from "./timeFrame";

const FRAMES = 60;
/** A brisk flick: a new row every third frame. */
const SCROLL_A_FRAME = 30;

/** A tab of the common window that shows a long list. */
interface LongList {
	readonly name: string;
	readonly tab: number;
	/** Gives the client what the list shall show, unless it has it. */
	fill(): void;
	listIn(
		window: SceneNode,
	): Pick<RecyclingList, "rows" | "scrollY"> | null | undefined;
}

/** However long a list is, it opens in 50 ms and scrolls within 4 ms a frame. */
export const listBudgets = (long: LongList): Budget[] => [
	{
		name: `${long.name} opened and drawn`,
		limit: 50,
		run: async () => (await open(long)).time,
	},
	{
		name: "a frame in which it scrolls",
		limit: 4,
		async run() {
			const { list } = await open(long);
			let time = 0;
			for (let i = 0; i < FRAMES; i++) {
				list.scrollY += SCROLL_A_FRAME;
				time += await timeFrame();
			}
			return time / FRAMES;
		},
	},
];

/** Opens the window anew, and returns its list as soon as that has been drawn. */
async function open({ name, tab, fill, listIn }: LongList) {
	fill();
	app.ui.hideAll();
	let list: ReturnType<LongList["listIn"]>;
	const time = await timeOpening(
		name,
		() => app.ui.showMoudle(tab, null, null),
		() => {
			const window = app.ui.getView(V.COMMON_VIEW);
			list = window && listIn(window.node);
			return Boolean(list?.rows.size);
		},
	);
	return { list: needed(list), time };
}
