import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead } from "#core/common/GeneralHead";
import { ListItem } from "#engine/ListItem";

/** A general in the list of the one-page screen. */
export class GeneralLogic extends ListItem<GeneralData> {
	override setData(general: GeneralData): void {
		this.node.part("head", GeneralHead).show(general);
	}
}
