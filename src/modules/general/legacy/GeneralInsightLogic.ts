/*
 * Opens the insight of one general and shows a slot for each material that his config row asks
 * for. Drawing happens in the callback given to followStocks, which gets the current insightInfo
 * and hands it to the slots; these do the feeding themselves.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { instantiate } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import { InsightConfig } from "#modules/general/insight/InsightConfig";
import { followStocks } from "#modules/general/insight/insightStocks";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { InsightUseMaterialItemLogic } from "./InsightUseMaterialItemLogic";

/** The older insight screen, on which a general is given his materials one by one. */
export class GeneralInsightLogic extends PopView {
	override init(general_id: number): void {
		const general = app.role.general.getGeneralById(general_id);
		// The materials come from the config row, so a general without one can't be shown.
		if (!general?.general_json) throw new Error(`no general ${general_id}`);
		const materials = InsightConfig.getInsightConfig(general.general_json);
		const grid = this.node.need("bg/body/slots");
		followStocks(this, general_id, (insightInfo) => {
			for (const [i, material] of materials.entries()) {
				// The callback can run again: slot i is then reused, and the template is copied
				// for a missing index alone.
				const slot =
					grid.nodes[i] ?? grid.addChild(instantiate(this.node.need("slot")));
				slot.active = true;
				slot
					.ensure(InsightUseMaterialItemLogic)
					.init(material, { general, insightInfo });
			}
		});
		// Sent last, when the callback is already in place.
		send(P.C_2_S_GENERAL_EPIPHANY_INFO, { general_id });
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.INSIGHT_VIEW]: GeneralInsightLogic;
	}
}
