/*
 * Draws one place of a generals' formation, with the general's head and the bonus from the
 * confidant who supports him. She is looked up in the confidants' formation with the same id, at
 * the same location.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { drawCell, type Place } from "./field";

export interface LocationData extends Place {
	/** 0 while nobody stands there. */
	readonly general_id: number;
}

const SUPPORTED = "#17e47d";
const UNSUPPORTED = "#c9d4db";

/** A place of the formation: closed, empty, or with a general and his confidant's bonus. */
export class GeneralFormationGeneralItem extends Component {
	initItem(data: LocationData): void {
		const { node } = this;
		const general = app.role.general.getGeneralById(data.general_id);
		const open = node.need("haveNode");
		drawCell(node, data, !!general);
		if (!general) return;
		const bonus = confidantBonus(data);
		open.part("head", GeneralHead).show(general);
		// Without a supporting confidant, a text in the paler colour takes the bonus's place.
		open.part("head/bonus", Label).setFields({
			text: bonus ?? lang("general.formation.tip.0"),
			color: bonus ? SUPPORTED : UNSUPPORTED,
		});
	}
}

function confidantBonus({ formation_id, location }: LocationData) {
	const { formation, confidant } = app.role;
	// A missing list, formation or confidant ends in undefined instead of an error.
	const id = formation.beautyFormationList
		?.get(formation_id)
		?.beauties.get(location);
	return confidant.confidantsMap.get(id ?? 0)?.formationBonus;
}
