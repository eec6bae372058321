/*
 * Checks the talk and touch overlays alone, on a test screen with a fresh guide manager for each
 * test. guideTo lays the touch item over a target, and the tests read where hand and text landed
 * or which taps came through. The talk tests pass time by hand, since its taps depend on
 * DOUBLE_TAP and SAME_TAP.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { TOUCH_GUIDE_TYPE } from "#core/enum/GuideEnum";
import { NewGuideMgr } from "#core/manager/NewGuideMgr";
import { Group } from "#engine/Group";
import { instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { onTap } from "#engine/tap";
import { TestScreen } from "#engine/testing";
import { app } from "#framework/app";
import type { NewGuideRow } from "#static_data/Tables";
import { quietUi } from "../../../tools/test/arrive";
import talkItem from "../../prefabs/modules/new_guide/new_guide_talk_item";
import touchItem from "../../prefabs/modules/new_guide/new_guide_touch_item";
import { NewGuideTalkItem } from "./NewGuideTalkItem";
import { NewGuideTouchItem } from "./NewGuideTouchItem";

let screen: TestScreen;

beforeEach(() => {
	app.guide = new NewGuideMgr();
	// This size decides what counts as an edge: the hand turns at x = 667 and at y above 175.
	app.ui = quietUi({ realWidth: 1334, realHeight: 750 });
	screen = new TestScreen();
	return () => screen.close();
});

/** Points at a square of 80 units whose middle lies there, seen from the middle of the screen. */
const pointAt = (x: number, y: number, row: Partial<NewGuideRow> = {}) =>
	guideTo(screen.show(<Group x={x} y={y} size={[80, 80]} />), row);

function guideTo(target: SceneNode, row: Partial<NewGuideRow> = {}) {
	const layer = screen.show(<Group size={[1334, 750]} />);
	const node = layer.addChild(instantiate(touchItem));
	node.get(NewGuideTouchItem)?.showTouchGuide(target, TOUCH_GUIDE_TYPE.OBLONG, {
		desc: "看",
		...row,
	} as NewGuideRow);
	return node;
}

const pose = ({ x, y, angle, scaleY }: SceneNode) => [x, y, angle, scaleY];

// The square reaches 40 from its middle, so the hand stands at y = 40 above it, or at x = -667 +
// 40 = -627 beside it at the left edge.
test.each([
	["from above", 0, 0, "", [0, 40, 0, 1]],
	["from below near the upper edge", 0, 200, "", [0, 160, 0, -1]],
	["from the right at the left edge", -667, 0, "", [-627, 0, -90, 1]],
	["from the left at the right edge", 667, 0, "", [627, 0, 90, 1]],
	["from the left when told so", 0, 0, "left_hor", [-40, 0, 90, 1]],
])("the hand points %s", (_, x, y, arrowDir, wanted) => {
	const hand = pointAt(x, y, { arrowDir }).need("arrowNode");
	expect(pose(hand)).toEqual(wanted);
});

// At 400 the opening spans 347 to 453 and a box 520 wide at 0 ends at 260, so nothing is covered.
test.each([
	["steps aside for what it would hide", -30, {}, [333, 0, -1]],
	["stays where it hides nothing", 400, {}, [0, 0, 1]],
	[
		"stands where the step wants it",
		0,
		{ descPos: "-90,60:-1" },
		[-90, 60, -1],
	],
])("the text %s", (_, x, row, wanted) => {
	const box = pointAt(x, 0, row).need("descNode");
	expect([box.x, box.y, box.scaleX]).toEqual(wanted);
	expect(box.scaleX * box.need("descLb").scaleX).toBe(1);
});

test("one tap goes on by one step only, even when the next step says the same", () => {
	const node = screen.show(talkItem);
	const next = vi.fn();
	const say = (text: string) =>
		node.get(NewGuideTalkItem)?.showTalk(text, "", next);
	const tapAfter = (ms: number) => {
		screen.time.pass(ms);
		screen.tap({ x: 100, y: 100 });
		return next.mock.calls.length;
	};
	// The tap at 50 ms comes before taps are heard, the one at 250 counts, and the one at 750
	// falls within 2000 ms of it.
	say("一");
	expect([tapAfter(50), tapAfter(200), tapAfter(500)]).toEqual([0, 1, 1]);
	say("二");
	expect(tapAfter(250)).toBe(2);
	// Other words in between do not help: at 1250 the same text was tapped 1000 ms ago, at 3250 it
	// was 3000.
	say("一");
	expect([tapAfter(250), tapAfter(2000)]).toEqual([2, 3]);
});

test("a double tap leaves the words that its first tap has brought", () => {
	const node = screen.show(talkItem);
	const talk = node.ensure(NewGuideTalkItem);
	const said = vi.spyOn(talk, "showTalk");
	talk.showTalk("一", "", () =>
		talk.showTalk("二", "", () => talk.showTalk("三")),
	);
	const tapAfter = (ms: number) => {
		screen.time.pass(ms);
		screen.tap({ x: 100, y: 100 });
		return node.active && said.mock.lastCall?.[0];
	};
	// A tap 150 ms after new words is not yet heard and leaves them; the next one, at 300, goes
	// on. The last text has no next, so its tap hides the node.
	const taps = [300, 150, 150, 150, 150];
	expect(taps.map(tapAfter)).toEqual(["二", "二", "三", "三", false]);
});

test("a thumb hits what the tutorial points at from beside, and no neighbour", () => {
	screen.touches.unit = 2;
	const button = (x: number) => {
		const node = screen.show(<Group x={x} size={[40, 40]} />);
		const tapped = vi.fn();
		onTap(node, tapped);
		return { node, tapped };
	};
	const [target, neighbour] = [button(0), button(100)];
	guideTo(target.node);
	// Screen x 667 is the middle, so this tap lands on the neighbour at 100 and must be stopped.
	screen.tap({ x: 667 + 100, y: 375 });
	// Longer than SAME_TOUCH, or the next tap would count as a slip. That one lands 20 beside the
	// target's edge and still has to reach it.
	screen.time.pass(600);
	screen.tap({ x: 667 + 40, y: 375 });
	expect(target.tapped).toHaveBeenCalledOnce();
	expect(neighbour.tapped).not.toHaveBeenCalled();
});
