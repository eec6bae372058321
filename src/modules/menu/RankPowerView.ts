/*
 * Lists the generals of the default formation by fight power, strongest first, with the role's
 * total above. Each upgrade of a general's power rebuilds the whole list, and PowerRow draws the
 * entries.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Formula } from "#rules/Formula";
import { PowerRow } from "./PowerRow";

/** A general of the army, and what he adds to its power. */
export interface PowerShare {
	readonly general: GeneralData;
	readonly power: number;
	/** Beside the strongest one, from 0 to 1. */
	readonly part: number;
}

/** Where the role's fight power comes from. */
export class RankPowerView extends PopView {
	override onLoad(): void {
		listen(this, EventEnum.GENERAL_POWER_UPGRADE, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { general, formation, fightForce } = app.role;
		// The filter makes a new array, so the sort leaves allGenerals in its own order.
		const army = general.allGenerals
			.filter(({ id }) => formation.generalInDefaultFormation(id))
			.map((one) => ({
				general: one,
				power: Formula.computeGeneralPower(one.id),
			}))
			.sort((a, b) => b.power - a.power);
		// The list is sorted, so the first entry is the measure for the others: powers of 800 and
		// 200 give parts of 1 and 0.25. With a most of 0 the parts are 0 instead of NaN.
		const most = army[0]?.power ?? 0;
		const shares: PowerShare[] = army.map((one) => ({
			...one,
			part: most && one.power / most,
		}));
		this.node.part("bg/body/sum/total", Label).text = Math.max(0, fightForce);
		this.node.part("bg/body/list", DataScrollList).of(PowerRow).setData(shares);
		this.node.need("bg/body/none").active = !shares.length;
	}
}
