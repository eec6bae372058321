import type { GeneralData } from "#cache/general/GeneralData";
import { app } from "#framework/app";
import { HeadList } from "./HeadList";

/** The list beside every tab of the general window. All of them keep the same general selected. */
export class GeneralListPanel extends HeadList {
	override sellsSlots = true;

	protected override pick(): GeneralData | undefined {
		const { general } = app.role;
		return (
			general.getGeneralById(general.selGeneralId) ?? general.allGenerals[0]
		);
	}

	protected override take(general: GeneralData): void {
		app.role.general.selGeneralId = general.id;
		super.take(general);
	}
}
