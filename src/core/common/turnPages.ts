import { Button } from "#engine/Button";
import type { SceneNode } from "#engine/SceneNode";
import type { ScrollView } from "#engine/ScrollView";

const PAGE_WIDTH = 825;
const SECONDS = 1;

/** Lets the buttons "pre_page" and "next_page" below the node turn the pages of a row of cards. */
export function turnPages(node: SceneNode, cards: ScrollView): void {
	const turn = (by: number) => () =>
		cards.scrollTo({ x: cards.scrollX + by }, SECONDS);
	node.part("pre_page", Button).onClick(turn(-PAGE_WIDTH));
	node.part("next_page", Button).onClick(turn(PAGE_WIDTH));
}
