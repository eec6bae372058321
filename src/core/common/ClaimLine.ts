import { PushButton } from "#core/look/PushButton";
import type { ShortList } from "#core/look/ShortList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { CostInfoData } from "#utils/CostInfoData";
import { warn } from "#utils/ui";
import { GoodsRow } from "./GoodsRow";

/** A goal with its reward. */
export interface Claim {
	readonly title: string;
	readonly note?: string;
	readonly goods: readonly CostInfoData[];
	readonly isReached: boolean;
	readonly isTaken: boolean;
	/** Asks the server for the reward. */
	readonly take: () => void;
}

/** Draws a row of a `ClaimList`. */
export class ClaimLine extends ListItem<Claim> {
	override setData({
		title,
		note = "",
		goods,
		isReached,
		isTaken,
		take,
	}: Claim): void {
		const { node } = this;
		node.part("title", Label).text = title;
		node.part("note", Label).text = note;
		node.part("goods", GoodsRow).show(goods);
		node.need("taken").active = isTaken;
		const button = node.part("btn_take", PushButton);
		button.node.active = !isTaken;
		button.isReady = isReached;
		button.onClick(isReached ? take : () => warn("尚未达成"));
	}
}

/** Fills a `ClaimList`: what can be taken comes first, what has been taken last. */
export function showClaims(list: ShortList, claims: readonly Claim[]): void {
	const order = ({ isReached, isTaken }: Claim) =>
		isTaken ? 2 : Number(!isReached);
	list.of(ClaimLine).setData(claims.toSorted((a, b) => order(a) - order(b)));
}
