import { colorText } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import type { SoldierRow } from "#static_data/Tables";

/** Attack and defence in ordinary blows, tactics and stratagems. */
export const RATES = [
	"leaderAtkRate",
	"leaderDefRate",
	"strengthAtkRate",
	"strengthDefRate",
	"intellectAtkRate",
	"intellectDefRate",
] as const;

export type Rates = Pick<SoldierRow, (typeof RATES)[number]>;

/** The six rates of a soldier in the colours of their grades, a row for each. */
export class SoldierRates extends Component {
	/** Beside each rate stands its grade, or else what it has gained over `base`. */
	show(rates: Rates | undefined, base?: Rates): void {
		const { types } = app.staticData;
		this.node.active = !!rates;
		if (!rates) return;
		for (const name of RATES) {
			const value = rates[name];
			const grade = name.includes("Atk")
				? types.getAttackQuality(value)
				: types.getRecoveryQuality(value);
			const color = colorText(grade.color);
			const row = this.node.need(name);
			row.part("lbVal", Label).setFields({ text: value.toFixed(2), color });
			row.find("lbGrade")?.get(Label)?.setFields({ text: grade.name, color });
			const gain = value - (base ?? rates)[name];
			const bonus = row.find("lbBonus")?.get(Label);
			if (bonus) bonus.text = gain > 0 ? `+${gain.toFixed(2)}` : "";
		}
	}
}
