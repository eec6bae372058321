import { TIPS_POS_TYPE } from "#core/enum/TipsPathEnum";
import type { Box } from "#engine/SceneNode";

interface Point {
	readonly x: number;
	readonly y: number;
}

interface Size {
	readonly width: number;
	readonly height: number;
}

/** A tip and what it explains. Points are told from the middle of the screen. */
export interface TipPlace {
	readonly owner: Box;
	/** The owner's own position. */
	readonly anchor: Point;
	readonly tip: Size & { readonly anchorX: number; readonly anchorY: number };
	readonly screen: Size;
	/** Where tips stand that have a place of their own. */
	readonly fixed: Point;
}

/** Position of the tip by its rule. */
export function placeTip(rule: TIPS_POS_TYPE, place: TipPlace): Point {
	const { owner, anchor, tip, fixed } = place;
	const right = owner.x + owner.width;
	const top = owner.y + owner.height;
	switch (rule) {
		case TIPS_POS_TYPE.NORMAL:
			return (
				upOrDown(place, right, right + tip.width < place.screen.width / 2) ??
				leftOf(place, owner.x) ??
				anchor
			);
		case TIPS_POS_TYPE.LEFT_INSIDE:
			return (
				leftOf(place, right) ?? {
					x: fixed.x,
					y: fixed.y + tip.height * (tip.anchorY - 0.5),
				}
			);
		case TIPS_POS_TYPE.PERMANENT:
			return fixed;
		case TIPS_POS_TYPE.SCREEN_POS:
			return anchor;
		case TIPS_POS_TYPE.RIGHT_UP_POS:
			return fromCorner(place, right, top);
	}
}

const leftOf = (place: TipPlace, edge: number) => {
	const left = edge - place.tip.width;
	return upOrDown(place, left, left > -place.screen.width / 2);
};

/** Hangs down from the owner's top if there is room, else stands on it. */
function upOrDown(
	place: TipPlace,
	left: number,
	fits: boolean,
): Point | undefined {
	const { owner, tip, screen } = place;
	const top = owner.y + owner.height;
	if (fits && top - tip.height > -screen.height / 2)
		return fromCorner(place, left, top - tip.height);
	if (fits && top + tip.height < screen.height / 2)
		return fromCorner(place, left, top);
	return undefined;
}

/** The position that puts the tip's lower left corner here. */
const fromCorner = ({ tip }: TipPlace, x: number, y: number): Point => ({
	x: x + tip.width * tip.anchorX,
	y: y + tip.height * tip.anchorY,
});
