/*
 * Draws the summed values of the stable in three boxes, for steps, stars and rates, and draws them
 * anew on stable events.
 */
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { attrLines, starLines, writeLines } from "./horseTexts";
import { onHorseChange } from "./onHorseChange";

/** What all horses together give every general. */
export class StableAttrInfoUI extends PopView {
	override init(): void {
		onHorseChange(this, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { stable } = app.role;
		const totals = this.node.need("bg/body/totals");
		const stars = stable.getTotalEqAttrs();
		const rates = stable.getTotalRateAttrs();
		// Undefined star totals stand for having nothing to show: the boxes give way to the empty
		// notice.
		totals.active = stars !== undefined;
		this.node.need("empty").active = !stars;
		writeLines(totals.need("steps"), attrLines(stable.getTotalHorseLvMap()));
		writeLines(totals.need("stars"), starLines(stars ?? []));
		// The rates serve as their own list of percentage types, so each of these lines is written
		// as a percentage.
		writeLines(totals.need("rates"), attrLines(rates, rates));
	}
}
