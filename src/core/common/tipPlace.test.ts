/*
 * Checks the rules of `placeTip` with plain numbers, without a game. The screen's middle is 0, so
 * its edges lie at ±667 and ±375; an expected point is the middle of the tip's lower edge.
 */
import { expect, test } from "vitest";
import { TIPS_POS_TYPE } from "#core/enum/TipsPathEnum";
import { placeTip } from "./tipPlace";

const { NORMAL, LEFT_INSIDE, PERMANENT, SCREEN_POS, RIGHT_UP_POS } =
	TIPS_POS_TYPE;

/** A cell of 80 units around this point, a tip of 300 by 200, a screen of 1334 by 750. */
const place = (rule: TIPS_POS_TYPE, x: number, y: number, width = 300) =>
	placeTip(rule, {
		owner: { x: x - 40, y: y - 40, width: 80, height: 80 },
		anchor: { x, y },
		tip: { width, height: 200, anchorX: 0.5, anchorY: 0 },
		screen: { width: 1334, height: 750 },
		fixed: { x: 7, y: 9 },
	});

// At x = 327 the tip would end at 327 + 40 + 300 = 667, right on the edge, so it goes left: 327 -
// 40 - 150 = 137.
test.each([
	["hangs down at the right", NORMAL, 0, 0, { x: 190, y: -160 }],
	["stands at the right", NORMAL, 0, -335, { x: 190, y: -295 }],
	["hangs down at the left", NORMAL, 400, 0, { x: 210, y: -160 }],
	["stands at the left", NORMAL, 400, -335, { x: 210, y: -295 }],
	["may not touch the edge", NORMAL, 327, 0, { x: 137, y: -160 }],
	["hangs down over the owner", LEFT_INSIDE, 0, 0, { x: -110, y: -160 }],
	["stands on the owner", LEFT_INSIDE, 0, -335, { x: -110, y: -295 }],
	["goes to its own place", LEFT_INSIDE, -500, 0, { x: 7, y: -91 }],
	["always has its place", PERMANENT, 400, 0, { x: 7, y: 9 }],
	["lies on the owner", SCREEN_POS, 400, 50, { x: 400, y: 50 }],
	["may leave the screen", RIGHT_UP_POS, 600, 300, { x: 790, y: 340 }],
] as const)("%s", (_, rule, x, y, expected) => {
	expect(place(rule, x, y)).toEqual(expected);
});

test("lies on the owner when no side has room", () => {
	// The right side would need 30 + 40 + 800 = 870, the left -810; both pass 667.
	expect(place(NORMAL, 30, 40, 800)).toEqual({ x: 30, y: 40 });
});
