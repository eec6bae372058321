import { GeneralHead } from "#core/common/GeneralHead";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

/** One of the nine places of a formation. */
export interface LocationData {
	readonly formation_id: number;
	readonly location: number;
	/** The formation's level at which it opens; 0 where the formation has no such place. */
	readonly limit_lvl: number;
	readonly cur_lvl: number;
	/** 0 while nobody stands there. */
	readonly general_id: number;
}

const SUPPORTED = "#17e47d";
const UNSUPPORTED = "#c9d4db";

export const isOpen = ({ limit_lvl, cur_lvl }: LocationData) =>
	limit_lvl > 0 && limit_lvl <= cur_lvl;

/** A place of the formation: closed, empty, or with a general and his confidant's bonus. */
export class GeneralFormationGeneralItem extends Component {
	initItem(data: LocationData): void {
		const { node } = this;
		const general = app.role.general.getGeneralById(data.general_id);
		const open = node.need("haveNode");
		open.active = isOpen(data);
		node.need("noNode").active = !open.active;
		node.need("noNode/lock").active = data.limit_lvl > 0;
		node.part("noNode/lock/level", Label).text = `阵法${data.limit_lvl}级开启`;
		open.need("empty").active = !general;
		open.need("head").active = !!general;
		if (!general) return;
		const bonus = confidantBonus(data);
		open.part("head", GeneralHead).show(general);
		open.part("head/bonus", Label).setFields({
			text: bonus ?? lang("general.formation.tip.0"),
			color: bonus ? SUPPORTED : UNSUPPORTED,
		});
	}

	selectStatus(isSelected: boolean): void {
		this.node.need("haveNode/spSelected").active = isSelected;
	}
}

function confidantBonus({ formation_id, location }: LocationData) {
	const { formation, confidant } = app.role;
	const id = formation.beautyFormationList
		?.get(formation_id)
		?.beauties.get(location);
	return confidant.confidantsMap.get(id ?? 0)?.formationBonus;
}
