/*
 * Fills the window's text once on loading, turning each written \n of the language entry into a
 * real line break.
 */
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { lang } from "#static_data/lang";

/** Explains liveness. */
export class VitailtyTips extends PopView {
	override onLoad(): void {
		this.node.part("bg/body/text", RichText).text = lang(
			"dailyactive.text13",
		).replaceAll("\\n", "\n");
	}
}
