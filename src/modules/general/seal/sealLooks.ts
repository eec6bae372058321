/*
 * Turns a seal's id, level and effects into what the screens show. `sealLook` picks the static
 * table by the kind of id and gathers name, picture, quality and effects, and `drawSeal` puts that
 * look into a cell. The effect functions build on each other: `shortFact` pairs a short name with
 * a value, `longFact` sets the technology before it, and `fullText` uses the whole name. Nothing
 * is kept between calls; all names come from `app.staticData`.
 */
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import type { Fact } from "#core/look/FactRows";
import type { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import {
	isPercentEffect,
	isSeniorSeal,
	type SealEffect,
	seniorEffects,
} from "#rules/sealRules";
import { gainText } from "#utils/gainText";
import { picturePath } from "#utils/picturePath";
import { qualityColor } from "#utils/qualityColor";
import { StringUtil } from "#utils/StringUtil";

/**
 * Quality follows from the kind of seal alone, not from its table row.
 */
const ORDINARY_QUALITY = 3;
const SENIOR_QUALITY = 7;

/** What is shown of a seal of either kind. */
export interface SealLook {
	readonly name: string;
	readonly picture: string;
	readonly quality: number;
	readonly effects: readonly SealEffect[];
}

/**
 * The level matters only to senior seals; an ordinary one has the effects of its first entry at
 * any level. An id its table doesn't know gives a look without effects and with the ordinary
 * quality, not an error.
 */
export function sealLook(id: number, level = 1): SealLook {
	const { medal, seniorMedal } = app.staticData;
	const senior = isSeniorSeal(id) ? seniorMedal.getItemById(id) : undefined;
	const plain = isSeniorSeal(id) ? undefined : medal.getItemById(id);
	const { name = "", icon = "" } = senior ?? plain ?? {};
	return {
		name,
		picture: picturePath(icon),
		quality: senior ? SENIOR_QUALITY : ORDINARY_QUALITY,
		effects: senior
			? seniorEffects(senior, level || 1)
			: (plain?.Effects[0]?.Effect ?? []),
	};
}

/** Draws a seal into a cell that has a label "name". */
export function drawSeal(
	cell: ItemCell,
	id: number,
	level?: number,
	isOwned = true,
): SealLook {
	const look = sealLook(id, level);
	cell.setFields({
		quality: isOwned ? look.quality : 0,
		picture: look.picture,
		level: level ? `Lv.${level}` : "",
	});
	// Set for owned seals too, since the same cell may have been drawn grey before. A cell that
	// lacks the picture or the name is simply not drawn there.
	cell.node.find("picture")?.get(Sprite)?.setFields({ grey: !isOwned });
	cell.node
		.find("name")
		?.get(Label)
		?.setFields({
			text: look.name,
			color: isOwned ? qualityColor(look.quality) : colors.quiet,
		});
	return look;
}

/** The effect's name, without the remark that those of percentages have. */
function sealEffectName(type: number): string {
	// A percentage effect's name is cut at its first bracket, so "abc(x)" becomes "abc"; other
	// names keep their brackets.
	const name = app.staticData.types.getEffectTypeDisplay(type) ?? "";
	return (isPercentEffect(type) ? (name.split("(")[0] ?? "") : name).replace(
		"\n",
		"",
	);
}

/** Long names shrink to two characters. */
function shortName(type: number): string {
	// Names of up to three characters stay whole. Of "ABCD" the first and third remain, "AC", but
	// for the two plan effects the second and third, "BC".
	const name = sealEffectName(type);
	if (name.length < 4) return name;
	const isPlan =
		type === EFFECT_TYPE.PLAN_ATTACK_PERCENT ||
		type === EFFECT_TYPE.PLAN_DEFENSE_PERCENT;
	return name.charAt(isPlan ? 1 : 0) + name.charAt(2);
}

export const sealValue = ({ effectType, value }: SealEffect): string =>
	gainText(value, isPercentEffect(effectType));

export const shortFact = (effect: SealEffect): Fact => [
	shortName(effect.effectType),
	sealValue(effect),
];

/** The technology that the effect belongs to, if any. */
function techMark({ techId }: SealEffect): string {
	// An effect with no technology, or with one the table lacks, gets no mark.
	const tech = techId && app.staticData.tech.getItemById(techId);
	return tech ? `(${tech.name})` : "";
}

/** With the effect's technology. */
export function longFact(effect: SealEffect): Fact {
	const [name, value] = shortFact(effect);
	return [techMark(effect) + name, value];
}

/** The same with the whole name, for tips, which have the room. */
export function fullText(effect: SealEffect): string {
	// The mark takes a line of its own here, while `longFact` joins it to the name.
	const mark = techMark(effect);
	const value = StringUtil.rich(sealValue(effect), colors.gain);
	return `${mark && `${mark}\n`}${sealEffectName(effect.effectType)} ${value}`;
}
