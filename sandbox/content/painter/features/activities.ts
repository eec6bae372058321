/*
 * Paints the pictures of the activities: list icons, banners, panel grounds, lanterns and the
 * parts of a star wheel. `rules` ties path patterns to painters, and the path then decides the
 * details, such as the sign or whether a lantern is lit. `view` is the common base of banners and
 * grounds: it paints a framed landscape and lets a callback draw over it before the frame is
 * closed.
 */
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import {
	Dice,
	downward,
	fade,
	inked,
	lined,
	outward,
	type Pen,
	picture,
	sideways,
	trace,
	traceCircle,
	traceNotched,
	traceOval,
} from "../brush";
import { drawWheel, glow } from "../kit/shapes";
import { giltLetters, write } from "../letters";
import type { Painter, PictureRule } from "../painters";
import { bronze, lacquer, material, warmLight } from "../palette";
import { Landscape, sceneOf } from "../places/maps/landscape";
import { drawPlain, type PlainSign } from "../treasures/treasure";
import { numberOf } from "../words";

/** What stands for each activity, in its list entry and on its banner. */
const SIGNS: Readonly<Record<number, PlainSign>> = {
	[ACTIVITY_TYPE.ACCUMULATE]: ["ingot", "gilt"],
	[ACTIVITY_TYPE.FESTIVAL]: ["firework-rocket", "cinnabar"],
	[ACTIVITY_TYPE.MAIN_CITY_LEVEL]: ["hall", "gilt"],
	[ACTIVITY_TYPE.LOGIN_REWARD]: ["calendar", "silk"],
	[ACTIVITY_TYPE.TOWER_RANK]: ["pagoda", "jade"],
	[ACTIVITY_TYPE.DISCOUNTS]: ["abacus", "wood"],
	[ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW]: ["scales", "bronze"],
	[ACTIVITY_TYPE.CONSUME_NEW]: ["swap-bag", "gilt"],
	[ACTIVITY_TYPE.EX_DROP]: ["treasure-map", "silk"],
	[ACTIVITY_TYPE.PAY]: ["coin", "gilt"],
	[ACTIVITY_TYPE.EPIPHANY]: ["lotus", "jade"],
	[ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT]: ["vest", "steel"],
	[ACTIVITY_TYPE.TIMING_SALARY]: ["sundial", "bronze"],
	[ACTIVITY_TYPE.SEVENSTAR_BOX]: ["locked-chest", "gilt"],
	[ACTIVITY_TYPE.SEVENSTAR_SPIN]: ["compass", "gilt"],
	[ACTIVITY_TYPE.DAILYRECHARGE]: ["ingot", "gilt"],
	[ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW]: ["calendar", "gilt"],
	[ACTIVITY_TYPE.SUPPRESS]: ["crossed-swords", "steel"],
	[ACTIVITY_TYPE.REBATE_SHOP]: ["present", "cinnabar"],
	[ACTIVITY_TYPE.CHEATING_BOAT]: ["sailboat", "wood"],
	[ACTIVITY_TYPE.LATERN]: ["asian-lantern", "cinnabar"],
	[ACTIVITY_TYPE.SACRIFICE]: ["ding", "bronze"],
};

/** Banners whose names don't end in their activity's type. */
const CODED: Readonly<Record<string, number>> = {
	"ui/common/a/img_banner_3": ACTIVITY_TYPE.ACCUMULATE,
	"ui/common/a/img_banner_4": ACTIVITY_TYPE.MAIN_CITY_LEVEL,
	"ui/common/a/ui_a_3091": ACTIVITY_TYPE.LOGIN_REWARD,
	"ui/common/a/a517": ACTIVITY_TYPE.EPIPHANY,
	"images/activity/img_banner_100": ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW,
};

function drawSign(pen: Pen, path: string, x: number, y: number, size: number) {
	// `CODED` goes first, because the number in such a path is not the activity's type:
	// `img_banner_3` stands for ACCUMULATE by its entry, not by its 3. A type without a sign gets
	// a gilt present.
	const type = CODED[path] ?? numberOf(path);
	drawPlain(pen, SIGNS[type] ?? ["present", "gilt"], x, y, size);
}

/** A landscape in a frame; `over` draws on it. */
const view =
	(
		[width, height]: readonly [number, number],
		horizon: number,
		over?: (pen: Pen, path: string) => void,
		sceneFor = sceneOf,
	): Painter =>
	(path, scale) =>
		picture(width, height, scale, (pen) => {
			pen.save();
			traceNotched(pen, 1, 1, width - 2, height - 2, 8);
			pen.clip();
			// Seeded by the path, so each path has its own landscape and keeps it. The scene is
			// chosen with this dice before the landscape goes on with it; another order would
			// change the pictures.
			const dice = new Dice(path);
			const frame = { width, height, horizon };
			new Landscape(pen, dice, sceneFor(path, dice), frame).draw();
			over?.(pen, path);
			pen.restore();
			// The outline is traced again after the clip is lifted, as the clip would cut off the
			// outer half of the line.
			traceNotched(pen, 1, 1, width - 2, height - 2, 8);
			lined(pen, 2, bronze.normal);
		});

const BANNER = [1060, 170] as const;

/** Dark on the left, where the texts stand. */
function drawBanner(pen: Pen, path: string) {
	pen.fillStyle = sideways(pen, 0, 900, [
		fade(lacquer.shade, 0.92),
		fade(lacquer.shade, 0.74),
		fade(lacquer.shade, 0),
	]);
	pen.fillRect(0, 0, 900, 170);
	glow(pen, 930, 86, 120, warmLight, 0.8);
	drawSign(pen, path, 930, 86, 140);
}

const onLand = view(BANNER, 140, drawBanner);
/**
 * The overrides come after the spread, so water and hills win over whatever the usual scene has
 * chosen.
 */
const onWater = view(BANNER, 100, drawBanner, (path, dice) => ({
	...sceneOf(path, dice),
	ground: "water",
	landmark: "hills",
}));

/**
 * The view depends on the number in the path alone; `CODED` is asked later, when the sign is
 * drawn.
 */
const banner: Painter = (path, scale) =>
	(numberOf(path) === ACTIVITY_TYPE.CHEATING_BOAT ? onWater : onLand)(
		path,
		scale,
	);

const icon: Painter = (path, scale) =>
	picture(52, 52, scale, (pen) => drawSign(pen, path, 26, 25, 44));

/** The ground of a whole panel, dimmed so that goods and texts stand out. */
const ground = (
	width: number,
	height: number,
	shade: number,
	over?: (pen: Pen) => void,
) =>
	view([width, height], height * 0.6, (pen) => {
		// The lower edge is darker by 0.25, so `shade` must not exceed 0.75 if the opacity is to
		// stay within 1; 0.68 gives 0.93. What `over` draws comes later and isn't dimmed.
		pen.fillStyle = downward(pen, 0, height, [
			fade(lacquer.shade, shade),
			fade(lacquer.shade, shade + 0.25),
		]);
		pen.fillRect(0, 0, width, height);
		over?.(pen);
	});

/** A lacquered post with an arm, from whose tip a lantern hangs. */
function drawArm(pen: Pen, foot: number, tip: number) {
	// Is 1 when the arm points right and -1 when it points left, which mirrors the brace. Equal
	// `foot` and `tip` would give 0 and a brace without width.
	const side = Math.sign(tip - foot);
	// Hides the imported `lacquer` within this function.
	const lacquer = ["#b5392a", "#6d2018"];
	trace(pen, [
		[foot + 8 * side, 140],
		[foot + 56 * side, 90],
		[foot + 72 * side, 90],
		[foot + 8 * side, 158],
	]);
	inked(pen, "#8c2a1e", 1.6);
	// Painted after the brace to cover its ends. The arm reaches 6 units past both ends: from 48
	// to 222 it spans 42 to 228, whichever of the two is the foot.
	for (const [x, y, width, height] of [
		[foot - 8, 70, 16, 494],
		[Math.min(foot, tip) - 6, 78, Math.abs(tip - foot) + 12, 12],
	] as const) {
		traceNotched(pen, x, y, width, height, 3);
		inked(pen, downward(pen, y, y + height, lacquer), 1.6);
	}
	traceCircle(pen, foot, 62, 11);
	inked(pen, outward(pen, foot - 3, 59, 12, material.gilt), 1.6);
}

const digit: Painter = (path, scale) =>
	picture(54, 90, scale, (pen) =>
		write(pen, path.slice(-1), 27, 45, {
			size: 88,
			align: "center",
			...giltLetters,
			outline: 4,
		}),
	);

const lantern: Painter = (path, scale) =>
	picture(320, 320, scale, (pen) => {
		// The underscore matters: a name in `_unlit` also ends in `lit`, but not in `_lit`.
		const isLit = path.endsWith("_lit");
		const [light, middle, dark] = path.includes("_high_")
			? material.plum
			: material.cinnabar;
		if (isLit) glow(pen, 160, 158, 160, warmLight, 0.8);
		pen.fillStyle = bronze.gilt;
		pen.fillRect(158, 0, 4, 70);
		// Five threads of the tassel, painted before the gilt caps so that the lower cap hides
		// their upper ends.
		for (let x = 144; x <= 176; x += 8) {
			trace(pen, [
				[x - 2, 250],
				[x + 2, 250],
				[x + 3, 312],
				[x - 3, 312],
			]);
			inked(pen, middle, 1);
		}
		for (const y of [56, 232]) {
			traceNotched(pen, 116, y, 88, 28, 5);
			inked(pen, downward(pen, y, y + 28, material.gilt), 2);
		}
		const paper = isLit
			? ["#fff6cf", light, middle]
			: [middle, dark, lacquer.shade];
		// All three ovals share one height and one gradient, so the narrower ones show just by
		// their outlines, as ribs in the paper.
		for (const width of [112, 84, 46]) {
			traceOval(pen, 160, 158, width, 84);
			inked(
				pen,
				outward(pen, 150, 148, isLit ? 120 : 170, paper),
				width > 100 ? 2.5 : 1,
			);
		}
	});

const starBox: Painter = (_path, scale) =>
	picture(320, 320, scale, (pen) => {
		glow(pen, 160, 160, 160, warmLight, 0.8);
		// Hands over the type as text in place of a path, from which `drawSign` reads the number
		// back.
		drawSign(pen, String(ACTIVITY_TYPE.SEVENSTAR_BOX), 160, 160, 180);
	});

const starWheel: Painter = (_path, scale) =>
	picture(520, 520, scale, (pen) => drawWheel(pen, 260, 10));

/** The wheel's pointer; it points up. */
const starHand: Painter = (_path, scale) =>
	picture(300, 300, scale, (pen) => {
		// The lowest corner is at 150, 150, the middle of the picture, so turning the picture
		// around its middle swings the pointer around its foot.
		trace(pen, [
			[150, 6],
			[176, 110],
			[150, 150],
			[124, 110],
		]);
		inked(pen, sideways(pen, 124, 176, material.gilt), 2);
	});

/**
 * The last pattern is built from the keys of `CODED`, so a new entry there is matched without
 * further change. The keys go in unescaped and must stay free of characters with a meaning in
 * patterns.
 */
export const rules: readonly PictureRule[] = [
	[/^ui\/activity\/daily_\d+$/, ground(1060, 480, 0.68)],
	[/^ui\/activity\/stars_\d+$/, ground(754, 660, 0.3)],
	[
		/^ui\/activity\/lanterns_\d+$/,
		ground(1060, 660, 0.25, (pen) => {
			for (const [foot, tip] of [
				[48, 222],
				[1012, 838],
			] as const)
				drawArm(pen, foot, tip);
		}),
	],
	[/^ui\/activity\/lantern_(normal|high)_(un)?lit$/, lantern],
	[/^ui\/activity\/star_box$/, starBox],
	[/^ui\/activity\/star_wheel$/, starWheel],
	[/^ui\/activity\/star_hand$/, starHand],
	[/^images\/activity\/ui_d_1109_\d$/, digit],
	[/^ui\/activity\/icon_\d+$/, icon],
	[/^ui\/activity\/banner_\d+$/, banner],
	[new RegExp(`^(${Object.keys(CODED).join("|")})$`), banner],
];
