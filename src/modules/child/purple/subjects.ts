/*
 * Describes the subjects of the drill in one table and answers two questions from it: whether a
 * general can teach a subject, and what a lesson would add to the child's bars. canTeach compares
 * the kind of the general's skill with the table. gainsOf joins the table's bars with the raw
 * gains of a lesson and puts each through drillGain, which applies the cap. Nothing here changes
 * the child.
 */
import type { ChildData } from "#cache/child/ChildData";
import { cut, type PurpleValues } from "#cache/child/ChildPurpleData";
import type { GeneralData } from "#cache/general/GeneralData";
import { CHILD_PURPLE_TRAIN_TYPE as Subject } from "#core/enum/ChildEnum";
import { DAMAGE_TYPE, QUALITY_TYPE } from "#core/enum/TypeEnum";
import { skillKindOf } from "#modules/general/recruit/recruitFilter";
import { type DrillLesson, drillGain } from "#rules/childDrillRules";
import { lang } from "#static_data/lang";

interface SubjectFacts {
	/**
	 * A key for lang(), like the names in attribute and growth below; SUBJECTS holds no finished
	 * text.
	 */
	readonly title: string;
	/** Of the skills that its teachers have; helpers teach everything. */
	readonly skillKind: number;
	/** What it raises, each with the name in the toast. */
	readonly attribute: readonly [keyof PurpleValues, name: string];
	readonly growth: readonly [keyof PurpleValues, name: string];
	/** Effects of its beginning, its end and its success. */
	readonly effects: readonly [string, string, string];
}

/** What a child is drilled in. */
export const SUBJECTS: Readonly<Record<Subject, SubjectFacts>> = {
	[Subject.LEADER]: {
		title: "child.purple.text6",
		skillKind: DAMAGE_TYPE.PHYSICS,
		attribute: ["leader", "newhandbook.general6"],
		growth: ["leaderInc", "newhandbook.general10"],
		effects: ["QT266_1", "QT266_1_1", "PurpleLeaderUpEff"],
	},
	[Subject.STRENGTH]: {
		title: "child.purple.text7",
		skillKind: DAMAGE_TYPE.FIGHT_METHOD,
		attribute: ["strength", "newhandbook.general7"],
		growth: ["strengthInc", "newhandbook.general11"],
		effects: ["QT266_2", "QT266_2_1", "PurpleAttackUpEff"],
	},
	[Subject.INTELLECT]: {
		title: "child.purple.text8",
		skillKind: DAMAGE_TYPE.STRATEGY,
		attribute: ["intellect", "newhandbook.general8"],
		growth: ["intellInc", "newhandbook.general12"],
		effects: ["QT266_3", "QT266_3_1", "PurpleIntellUpEff"],
	},
};

/** What the next drill adds to a bar. */
export interface Gain {
	readonly bar: keyof PurpleValues;
	readonly name: string;
	readonly text: string;
	/** A part of it lies beyond the cap. */
	readonly isBeyond: boolean;
}

export function canTeach(
	{ isChild, quality_type, skill_id }: GeneralData,
	subject: Subject,
): boolean {
	// The general's own skill decides. One of the assist kind fits each subject, while children
	// and generals below QUALITY_2 are turned down whatever their skill.
	const kind = skillKindOf(skill_id);
	return (
		!isChild &&
		quality_type >= QUALITY_TYPE.QUALITY_2 &&
		(kind === SUBJECTS[subject].skillKind || kind === DAMAGE_TYPE.ASSIST)
	);
}

export function gainsOf(
	{ purple }: ChildData,
	subject: Subject,
	{ gains }: DrillLesson,
): Gain[] {
	const { attribute, growth } = SUBJECTS[subject];
	// Each row is a bar, the key of its name and the raw gain. Soldiers are raised in each
	// subject, so they stand here and not in the table.
	const raised = [
		[...attribute, gains.attribute],
		[...growth, gains.growth],
		["soldiers", "newhandbook.general9", gains.soldiers],
	] as const;
	// Rows without a gain are dropped before the cap is applied, so a bar left out had nothing to
	// gain.
	return raised
		.filter(([, , gain]) => gain > 0)
		.map(([bar, name, gain]) => {
			// The text shows what counts after the cap. A gain of 0.48 at 95.8 of 96 reads
			// "+0.228" and is marked as beyond, because 0.28 of it lies over the cap.
			const { gained, beyond } = drillGain(gain, purple[bar]);
			return {
				bar,
				name: lang(name),
				text: `+${cut(gained)}`,
				isBeyond: beyond > 0,
			};
		});
}
