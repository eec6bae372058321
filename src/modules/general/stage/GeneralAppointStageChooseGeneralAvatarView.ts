/*
 * Draws one candidate as a head with a level, and marks it through the head's state. The item
 * keeps no record of the choice itself, so the list has to set isChosen whenever it draws a row.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead } from "#core/common/GeneralHead";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { lang } from "#static_data/lang";

/** A general who may take a position. */
export class GeneralAppointStageChooseGeneralAvatarView extends ListItem<GeneralData> {
	override setData(general: GeneralData): void {
		const head = this.node.part("head", GeneralHead);
		head.show(general);
		head.node.part("grade", Label).text = lang(
			"general.handbook.text8",
			general.level,
		);
	}

	set isChosen(isChosen: boolean) {
		this.node.part("head", GeneralHead).state = isChosen
			? "selected"
			: "normal";
	}
}
