import type { Canvas } from "@napi-rs/canvas";
import { frames } from "#core/look/frames";
import { codedPainters } from "./coded";
import { paintFrame } from "./kit/frames";
import { placePainters } from "./places/painters";
import { paintFigure } from "./portrait/figure";
import { paintLargePortrait, paintPortrait } from "./portrait/portrait";
import { storyPainters } from "./story/painters";
import {
	paintFormation,
	paintKeepsake,
	paintLargeFormation,
	paintMedal,
	paintMenuGlyph,
	paintNothing,
	paintPressedMedal,
	paintThing,
	paintTile,
	paintWarFlag,
} from "./things";

/** Frames on one sheet, as PixiJS reads them. */
export interface Atlas {
	readonly sheet: Canvas;
	readonly frames: Readonly<
		Record<
			string,
			{
				readonly frame: Readonly<Record<"x" | "y" | "w" | "h", number>>;
				readonly anchor: Readonly<Record<"x" | "y", number>>;
			}
		>
	>;
	/** Names of the frames of each movement, in order. */
	readonly animations: Readonly<Record<string, readonly string[]>>;
	/** Pixels a unit; painters of large effects answer less than they are asked for. */
	readonly scale: number;
}

/**
 * Paints what a path names. The path is lower-case, without extension; `scale` is 1 or 2 pixels a unit.
 * The same path must always give the same picture.
 */
export type Painter = (path: string, scale: number) => Canvas | Atlas;

export type PictureRule = readonly [paths: RegExp, painter: Painter];

/** A feature brings its rules as `rules` of a module in `features/`. They come before the general ones. */
const featureRules = Object.values(
	import.meta.glob<readonly PictureRule[]>("./features/*.ts", {
		eager: true,
		import: "rules",
	}),
);

const oneOf = (folder: string, names: readonly string[]) =>
	new RegExp(`^${folder}/(${names.join("|")})$`);

/** For what some window shows so many times larger than lists do. */
const larger =
	(painter: Painter, times: number): Painter =>
	(path, scale) =>
		painter(path, times * scale);

/** Which paths belong to which painter; the first row that fits serves. */
const painters: readonly PictureRule[] = [
	[oneOf("ui/common", Object.keys(frames)), paintFrame],
	...codedPainters,
	[/^anim\/module\/confidant\//, paintFigure],
	[/\/tower\/ui_a_140_\w+$/, paintLargeFormation],
	[/\/formation\/ui_a_140_\w+$/, larger(paintFormation, 2.4)],
	[/\/(formation\/|formation_|ui_a_140_)\w+$/, paintFormation],
	...storyPainters,
	...placePainters,
	[
		/^images\/(guide\/(vip_butler_|herald$)|general\/(ancient_|merchant_)|child\/d1473_)/,
		paintLargePortrait,
	],
	[/^images\/general\/(lady_)?lord_\d+$/, larger(paintPortrait, 1.45)],
	[/^images\/(general|guide)\//, paintPortrait],
	[/\/flag_[a-z]+_[a-z]+$/, paintWarFlag],
	[/\/keepsake_(?!box)[a-z]+$/, paintKeepsake],
	[/\/empty$/, paintNothing],
	[/^images\/menuicon\//, paintMenuGlyph],
	[/^images\/tech\//, larger(paintMedal, 1.5)],
	[/^images\/item\/(guard|spear|helmet|champion)$/, larger(paintThing, 1.5)],
	[/^images\/(skillicon|skillcard|buff|restype|childtrain)\//, paintMedal],
	[/^images\/modules\/main_city\/build_btn\/\w+_2$/, paintPressedMedal],
	[/^images\/modules\/(main_city\/build_|res_way\/)/, paintMedal],
	[/^images\//, paintThing],
];

/** Every rule there is. */
export const allRules = [...featureRules.flat(), ...painters];

/** The rule that a path belongs to. Two features that both claim it are an error. */
export function ruleOf(path: string): PictureRule | undefined {
	const find = (rules: readonly PictureRule[]) =>
		rules.find(([paths]) => paths.test(path));
	const [own, rival] = featureRules.map(find).filter(Boolean);
	if (rival) throw new Error(`two features paint "${path}"`);
	return own ?? find(painters);
}

export const painterOf = (path: string): Painter =>
	ruleOf(path)?.[1] ?? paintTile;
