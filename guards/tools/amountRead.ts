import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Goods } from "#utils/Goods";
import { goodsIcon } from "#utils/goodsText";
import { shownNodes } from "./openAlone";

/** What the node itself says, as rich text. */
export const textOf = (node: SceneNode): string | [] =>
	node.get(RichText)?.text ?? node.get(Label)?.text ?? [];

/** All that is to be read below the node. */
export const textsOn = (scene: SceneNode): string =>
	shownNodes(scene).flatMap(textOf).join("\n");

/** The most of these goods that a run may take, as its text says: the amount stands behind their icon or before their name. */
export function amountRead(text: string, kind: number): number {
	const info = Goods.getCostInfo(kind, 0);
	const [icon = ""] = goodsIcon(info).split(" width");
	const prices = [...text.matchAll(/花费.*/g)].join("\n");
	const amounts = prices
		.split(icon)
		.slice(1)
		.map((part) => Number(/^[^>]*>(\d+)/.exec(part)?.[1] ?? 0));
	const named = new RegExp(`(\\d+)${info.name}`).exec(prices)?.[1] ?? 0;
	return Math.max(Number(named), ...amounts);
}
