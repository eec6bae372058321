import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead, generalColor } from "#core/common/GeneralHead";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { RowFrame } from "#core/look/RowFrame";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { POINT_FIELDS, type PointKind } from "#rules/tavernRules";

/** For each kind of points: its column, the general's value with and without them, and a press's step. */
export const ATTRIBUTES = [
	{
		kind: EFFECT_TYPE.LEADER,
		title: "dialog.awardNew.text2",
		column: "leader",
		total: "tavernTotalLeader",
		base: "leader",
		step: 1,
	},
	{
		kind: EFFECT_TYPE.ATTACK,
		title: "dialog.awardNew.text3",
		column: "power",
		total: "tavernTotalAttack",
		base: "attack",
		step: 1,
	},
	{
		kind: EFFECT_TYPE.MENTAL,
		title: "dialog.awardNew.text4",
		column: "wit",
		total: "tavernTotalMental",
		base: "mental",
		step: 1,
	},
	{
		kind: EFFECT_TYPE.MILITARY_STRENGTH,
		title: "dialog.awardNew.text1",
		column: "solider",
		total: "max_soldiers",
		base: "max_soldiers",
		step: 100,
	},
] as const;

/** A general's attributes, each with what the tavern has added. */
export class TavernGeneralItem extends Component {
	/** Only the selected row has a `press`: the points that are being gathered for him. */
	show(
		general: GeneralData,
		press?: { kind: PointKind; points: number },
	): void {
		const { node } = this;
		node.ensure(RowFrame).isChosen = press !== undefined;
		node.part("head", GeneralHead).show(general);
		node.part("generalName", Label).setFields({
			text: general.name,
			color: generalColor(general.quality_type),
		});
		node.part("relife", Label).text = general.reincarnation_times;
		for (const { kind, column, total } of ATTRIBUTES) {
			const more = press?.kind === kind ? press.points : 0;
			node.part(column, Label).text = Math.floor(general[total] + more);
			node.part(`${column}Add`, Label).text =
				`[+${general[POINT_FIELDS[kind]] + more}]`;
		}
	}
}
