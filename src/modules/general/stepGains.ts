import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import type { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import type { StepEffects } from "#static_data/StepEffects";
import { effectName } from "#utils/effectName";
import { picturePath } from "#utils/picturePath";
import { toast } from "#utils/ui";

/** Something that rises by ranks and levels: a weapon or a soul seal. */
interface Rising {
	readonly attackType: number;
	readonly attr1: number;
	readonly attr2: number;
	readonly attr3: number;
}

export const attrsOf = ({ attr1, attr2, attr3 }: Rising) =>
	[attr1, attr2, attr3] as const;

/** One toast for each gain of the step that was reached. */
export function toastStepGains(
	table: StepEffects,
	thing: Rising,
	rank: number,
	level: number,
): void {
	const gains = [
		...(table.getAttr(rank, level, ...attrsOf(thing)) ?? []),
		...(table.getEff(thing.attackType, rank, level) ?? []),
	];
	for (const { EffectType, Value } of gains)
		toast(`${effectName(EffectType)} +${Value}`);
}

/** Draws the skill of a weapon or a soul seal into a cell that has a label "name". */
export function drawSkill(
	cell: ItemCell,
	skill?: { readonly skillId: number; readonly skillIcon: string },
): void {
	cell.setFields({
		quality: skill ? QUALITY_TYPE.QUALITY_7 : 0,
		picture: picturePath(skill?.skillIcon),
	});
	cell.node.part("name", Label).text = skill
		? app.staticData.skill.getSkillNameById(skill.skillId)
		: "";
}
