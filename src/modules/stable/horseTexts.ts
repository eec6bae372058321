import type { AttrMap, HorseData } from "#cache/stable/HorseData";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { langById } from "#static_data/lang";
import { effectName } from "#utils/effectName";
import { gainText } from "#utils/gainText";

export type Line = readonly [title: string, value: string];

/** The number of the first of six texts that name the stars' values. */
const STAR_TITLES = 6359;

/** Chances and shares have a shorter name. */
function attrName(type: number): string {
	const isShort =
		type >= EFFECT_TYPE.CRIT_PROBABILITY &&
		type <= EFFECT_TYPE.TACTICS_DEFENSE_PERCENT;
	return isShort
		? (app.staticData.types.getEffectTypeDisplay(type) ?? "")
		: effectName(type);
}

/** Values whose type is among the `rates` are written as percentages. */
export const attrLines = (values: AttrMap, rates?: AttrMap): Line[] =>
	[...values].map(([type, value]) => [
		attrName(type),
		gainText(value, rates?.has(type)),
	]);

export const stepLines = (horse: HorseData) =>
	attrLines(horse.attrMap, horse.getGeneralRateAttrMap());

export const starLines = (values: readonly number[]): Line[] =>
	values.map((value, i) => [langById(STAR_TITLES + i), gainText(value)]);

/** Fills the rows of a box, and hides those that are left over. */
export function writeLines(box: SceneNode, lines: readonly Line[]): void {
	for (const [i, row] of box.nodes.entries()) {
		const [title = "", value = ""] = lines[i] ?? [];
		row.active = i < lines.length;
		row.part("lbTitle", Label).text = title;
		row.part("lbVal", Label).text = value;
	}
}
