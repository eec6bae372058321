import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import type { SceneNode } from "#engine/SceneNode";
import { ScrollView } from "#engine/ScrollView";

const PAGE_WIDTH = 825;
const SECONDS = 1;

/** Lets the buttons "pre_page" and "next_page" below the node turn the pages of a row of cards. */
export function turnPages(node: SceneNode, cards: ScrollView): void {
	const turn = (by: number) => () =>
		cards.scrollTo({ x: cards.scrollX + by }, SECONDS);
	const back = node.part("pre_page", Button).onClick(turn(-PAGE_WIDTH));
	const on = node.part("next_page", Button).onClick(turn(PAGE_WIDTH));
	const draw = () => {
		back.node.active = cards.scrollX > 1;
		on.node.active = cards.scrollX < cards.largestOffset.x - 1;
	};
	cards.node.on(ScrollView.SCROLLING, draw);
	cards.node.on(DataScrollList.BUILT, draw);
	draw();
}
